using Engine;
using Language;
using Look;
using Simulation.Arenas;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// What the end of the season takes. It lies below the first league and rides along on the lower panel while its place is
/// further down.
/// </summary>
internal sealed class LeagueSeparator : Node
{
    public const float StripHeight = 76;

    /// <summary>Below it, chests look out over their place.</summary>
    public const float Room = StripHeight + 32;

    private readonly Label textTrophies = Kit.BrightValue("", 30).On(SKTextAlign.Left);
    private readonly Hint infoSeason = Kit.Hint(Words.HowSeasonsEnd);

    public LeagueSeparator()
    {
        var buttonInfo = Kit.Round(Signs.Info);
        buttonInfo.onClick += () => infoSeason.Toggle(buttonInfo);
        var timer = DateCountdown.ToSeasonEnd(30).On(SKTextAlign.Left);
        (timer.Outline, timer.Color) = (Palette.Ink, Palette.White);
        infoSeason.Text.SetValues(["", ""]);
        timer.onUpdate = time => infoSeason.Text.SetValue(1, time);
        Add(new ImageHSBA(Sprites.Row(Palette.Violet)), Kit.Icon(Signs.Clock).Place(14, 8, 56, 56),
            Kit.Title(Words.SeasonEnds, 24).On(SKTextAlign.Left).Place(80, 4, 250, 32), timer.Place(80, 32, 250, 38),
            Kit.Title(Words.ThenYouHave, 24).On(SKTextAlign.Left).Place(340, 4, 260, 32), Kit.Icon(Treasure.Trophy).Place(340, 33, 34, 34), textTrophies.Place(382, 32, 200, 38),
            buttonInfo.Place(612, 4, 64, 66), infoSeason);
    }

    /// <summary>Half of what lies above the first league stays.</summary>
    public static int AfterReset(int trophies)
    {
        var first = LeagueData.List.Count > 0 ? LeagueData.List[0].Trophies : int.MaxValue;
        return trophies > first ? first + (trophies - first + 1) / 2 : trophies;
    }

    public void Initialized(int trophies)
    {
        textTrophies.Text = $"{AfterReset(trophies)}";
        infoSeason.Text.SetValue(0, $"{AfterReset(trophies)}");
    }
}
