using Look.Sheets;

namespace Look.Tests;

public class SheetTests
{
    public static TheoryData<string> Names => [.. Sheet.All.Select(sheet => sheet.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_sheet_draws_the_same_picture_again(string name)
    {
        var sheet = Sheet.All.Single(sheet => sheet.Name == name);

        using var first = sheet.Paint();
        using var second = sheet.Paint();

        using var pixels = first.PeekPixels();
        using var again = second.PeekPixels();
        Assert.True(pixels.GetPixelSpan().SequenceEqual(again.GetPixelSpan()));
        Assert.True(pixels.GetPixelSpan<uint>().ToArray().Distinct().Count() > 100, "The sheet is nearly empty.");
    }
}
