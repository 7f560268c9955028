using SkiaSharp;

namespace Look.Sheets;

/// <summary>Cards of every rarity, size and state.</summary>
public static class CardSheet
{
    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Sample.Deck.Count; i++)
            CardPicture.Draw(canvas, SKRect.Create(22 + i % 5 * 138, 14 + i / 5 * 172, 126, 160), Sample.Deck[i]);
        for (var i = 0; i < Sample.Deck.Count; i++)
            CardPicture.Draw(canvas, SKRect.Create(8 + i % 10 * 71, 712 + i / 10 * 92, 66, 84), Sample.Deck[i]);

        var epic = Sample.Stargazer with { Level = 0, Needed = 0 };
        CardPicture.Draw(canvas, SKRect.Create(24, 960, 150, 190), Sample.Squire with { IsDisabled = true });
        CardPicture.Draw(canvas, SKRect.Create(190, 960, 150, 190), epic with { IsComingSoon = true });
        CardPicture.Draw(canvas, SKRect.Create(356, 960, 150, 190), epic with { Missing = 0.4f });
        CardPicture.Draw(canvas, SKRect.Create(520, 960, 84, 106), Sample.Squire with { IsDisabled = true });
        CardPicture.Draw(canvas, SKRect.Create(612, 960, 84, 106), epic with { IsComingSoon = true });
        for (var i = 0; i < 4; i++)
            CardFrame.Back(canvas, SKRect.Create(524 + i * 46, 1084, 40, 52), (Rarity)i);
    }
}
