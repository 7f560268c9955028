using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>The foot of the battle screen: the next card, the four in hand and the elixir that pays for them.</summary>
public static class HandStrip
{
    public const float Height = 200;
    public const float ReplayHeight = 112;

    /// <summary>A card that has left the hand leaves a hollow.</summary>
    public static void Draw(SKCanvas canvas, SKRect rect, CardLook?[] hand, CardLook next, float elixir, int selected = -1)
    {
        using var board = Brush.Box(new SKRect(rect.Left - 30, rect.Top + 10, rect.Right + 30, rect.Bottom + 40), 4);
        new Brush(canvas).SoftShadow(board, drop: -5, blur: 6);
        Grounds.Planks(canvas, board, plank: 48, light: 4, shade: 0);

        Lettering.Outlined(canvas, "Next", rect.Left + 56, rect.Top + 29, 22);
        CardPicture.Draw(canvas, SKRect.Create(rect.Left + 12, rect.Top + 40, 84, 106), InHand(next, 10));

        for (var i = 0; i < hand.Length; i++)
        {
            var place = Place(rect, i);
            if (hand[i] is not { } card)
            {
                Hollow(canvas, place);
                continue;
            }

            if (i == selected)
            {
                place.Offset(0, -15);
                using var glow = Brush.Box(new SKRect(place.Left - 2, place.Top + 4, place.Right + 4, place.Bottom + 3), 24);
                new Brush(canvas).Shape(glow, Palette.Gold, 0, 0);
            }

            CardPicture.Draw(canvas, place, InHand(card, elixir));
        }

        Bars.Elixir(canvas, new SKRect(rect.Left + 60, rect.Top + 157, rect.Right - 16, rect.Top + 191), elixir);
        Icon.Draw(canvas, Treasure.Elixir, rect.Left + 42, rect.Top + 170, 62);
        Lettering.Outlined(canvas, Invariant($"{(int)elixir}"), rect.Left + 42, rect.Top + 177, 32);
    }

    /// <summary>
    /// In a replay each side has a lower strip with its player: ours at the foot, the other one at the head.
    /// </summary>
    public static void DrawReplay(SKCanvas canvas, SKRect rect, PlayerLook player, int score, CardLook[] hand, CardLook next, float elixir)
    {
        var isHead = rect.Top == 0;
        using var board = Brush.Box(new SKRect(rect.Left - 30, isHead ? -40 : rect.Top, rect.Right + 30, isHead ? rect.Bottom : rect.Bottom + 40), 4);
        new Brush(canvas).SoftShadow(board, drop: isHead ? 5 : -5, blur: 6);
        Grounds.Planks(canvas, board, plank: 38, light: isHead ? 0 : 4, shade: isHead ? 6 : 0);
        BattleHud.Player(canvas, rect.Left + 6, rect.Top + 4, player, score);

        CardPicture.Draw(canvas, SKRect.Create(rect.Left + 302, rect.Top + 12, 62, 68), InHand(next, 10));
        for (var i = 0; i < hand.Length; i++)
            CardPicture.Draw(canvas, SKRect.Create(rect.Left + 372 + i * 86, rect.Top, 82, 82), InHand(hand[i], elixir));

        Bars.Elixir(canvas, SKRect.Create(rect.Left + 332, rect.Top + 84, 380, 20), elixir);
        Icon.Draw(canvas, Treasure.Elixir, rect.Left + 322, rect.Top + 88, 44);
        Lettering.Outlined(canvas, Invariant($"{(int)elixir}"), rect.Left + 322, rect.Top + 93, 24);
    }

    private static SKRect Place(SKRect rect, int index) => SKRect.Create(rect.Left + 108 + index * 151, rect.Top + 1, 146, 148);

    private static void Hollow(SKCanvas canvas, SKRect place)
    {
        var brush = new Brush(canvas);
        using var hole = Brush.Box(SKRect.Inflate(place, -10, -14), 16);
        brush.Fill(hole, Palette.Wood.Deep);
        brush.Edge(hole, Palette.Ink.WithAlpha(120), 6);
        brush.Edge(hole, Palette.Wood.Light.WithAlpha(150), -3);
    }

    private static CardLook InHand(CardLook look, float elixir) =>
        look with { Level = 0, Needed = 0, Missing = Math.Max(0, (look.Cost - elixir) / look.Cost) };
}
