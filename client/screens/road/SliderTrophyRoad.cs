using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>The golden line in the middle of the road, which has grown as far as the player has come.</summary>
internal sealed class SliderTrophyRoad : Node
{
    private const float LineWidth = 44;

    private readonly List<(int Trophies, float Place)> marks = [];
    private readonly Node fillMaxTrophies = new() { Name = "Best" };
    private readonly Node fillCurrentTrophies = new() { Name = "Now" };

    public SliderTrophyRoad()
    {
        fillMaxTrophies.Add(new Picture(Palette.Gold.Deep).Fill(left: 3, right: 3));
        fillCurrentTrophies.Add(new Picture(Palette.Gold.Face).Fill(left: 3, right: 3), new Picture(Palette.Gold.Light) { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = new(9, 0), AnchoredPosition = new(9, 0) },
            new Picture(Palette.Gold.Shade) { AnchorMin = new(1, 0), AnchorMax = new(1, 1), Pivot = new(1, 0.5f), SizeDelta = new(8, 0), AnchoredPosition = new(-3, 0) });
        Add(new ImageHSBA(Sprites.Trough), fillMaxTrophies, fillCurrentTrophies);
    }

    /// <summary>The highest place that is known.</summary>
    public float End => marks.Count > 0 ? marks[^1].Place : 0;

    /// <summary>Says where on the line so many trophies are; from the lowest up.</summary>
    public void Mark(int trophies, float place) => marks.Add((trophies, place));

    /// <summary>From the road's lower end.</summary>
    public float PlaceOf(int trophies)
    {
        for (var i = 1; i < marks.Count; i++)
        {
            if (trophies >= marks[i].Trophies)
                continue;
            var (below, above) = (marks[i - 1], marks[i]);
            return below.Place + (above.Place - below.Place) * RoadProgress.Part(trophies, below.Trophies, above.Trophies);
        }

        return End;
    }

    public void Show(int now, int best)
    {
        Reach(fillCurrentTrophies, PlaceOf(now));
        Reach(fillMaxTrophies, PlaceOf(best));
    }

    public void Lie(float length) => this.Place(360 - LineWidth / 2, 0, LineWidth, length);

    private static void Reach(Node fill, float length)
    {
        (fill.AnchorMin, fill.AnchorMax, fill.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        (fill.SizeDelta, fill.AnchoredPosition) = (new(0, length), default);
    }
}
