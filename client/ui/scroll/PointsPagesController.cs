using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Dots that tell how many pages there are, and which one is open.</summary>
public sealed class PointsPagesController : UI
{
    private const float Dot = 20;

    private readonly Row row = new() { Spacing = 10, Alignment = Alignment.MiddleCenter };
    private int pointActive;

    public PointsPagesController() => Add(row);

    public void SetAmountPoints(int pointsCount)
    {
        while (row.Children.Count < pointsCount)
            row.Add(Kit.Icon((Sprite?)null, Dot));
        Refresh();
    }

    public void SetNewPointActive(int newPointActive)
    {
        if (newPointActive < 0 || newPointActive >= row.Children.Count)
            return;
        pointActive = newPointActive;
        Refresh();
    }

    private void Refresh()
    {
        for (var i = 0; i < row.Children.Count; i++)
            ((ImageHSBA)row.Children[i]).Sprite = Sprites.Dot(i == pointActive ? Palette.Gold : Palette.Night);
    }
}
