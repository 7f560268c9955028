using SkiaSharp;

namespace Look.Sheets;

/// <summary>Every card in every size, and their backs.</summary>
public static class CardSheet
{
    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Cards.All.Count; i++)
        {
            Card(canvas, SKRect.Create(22 + i % 10 * 138, 14 + i / 10 * 172, 126, 160), i);
            Card(canvas, SKRect.Create(8 + i % 19 * 73, 884 + i / 19 * 92, 66, 84), i);
        }

        canvas.SaveLayer(Icon.Grey);
        Card(canvas, SKRect.Create(24, 1170, 150, 190), 0);
        Card(canvas, SKRect.Create(190, 1170, 150, 190), 3);
        canvas.Restore();
        for (var i = 0; i < 4; i++)
            CardFrame.Back(canvas, SKRect.Create(360 + i * 88, 1170, 80, 102), (Rarity)i);
    }

    public static void Card(SKCanvas canvas, SKRect rect, int number)
    {
        var plan = new CardPlan(rect, hasBar: false);
        var rarity = (Rarity)(number * 7 % 10 / 3);
        CardFrame.Draw(canvas, plan.Body, plan.Window, rarity, plan.Unit);
        CardPicture.Scene(canvas, plan.Window, Cards.All[number], plan.Unit);
        CardFrame.DrawOrnament(canvas, plan.Body, rarity, plan.Unit);
    }
}
