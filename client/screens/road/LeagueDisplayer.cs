using Engine;
using Language;
using Look;
using Simulation.Arenas;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A league on the road.</summary>
internal sealed class LeagueDisplayer : Node, ITrophyRoadDisplayer
{
    private readonly Node banner = new() { Name = "Banner" };

    public LeagueDisplayer(int leagueIndex, LeagueData league, LeaguePrefabData look)
    {
        Trophies = league.Trophies;
        this.High(206);
        var name = Kit.Text(look.leagueName, 42).On(SKTextAlign.Left);
        (name.PostText, name.FitsBox) = (look.postName, true);
        var number = Kit.QuietText(Words.League, 28).On(SKTextAlign.Left);
        number.PostText = $" {leagueIndex + 1}";
        banner.Add(new ImageHSBA(Sprites.Window), new ImageHSBA(MenuPictures.ChestRays).Place(-20, -50, 300, 300), Kit.Icon(look.leagueImage).Place(24, -4, 210, 210),
            name.Place(262, 30, 400, 70), number.Place(262, 118, 160, 44),
            Kit.Icon(Treasure.Trophy).Place(424, 112, 56, 56), Kit.Value($"{league.Trophies}", 42).On(SKTextAlign.Left).Place(494, 114, 160, 52));
        Add(new ImageHSBA(RoadPictures.Meadow(Theme.Clouds, league.Trophies)).Place(0, 0, 720, Height + 1), banner.Place(16, 0, 688, Height));
    }

    public int Trophies { get; }

    public float OffsetPivote => Height;

    public float PlayAnimation()
    {
        banner.Pop(0.8f);
        return 1;
    }
}
