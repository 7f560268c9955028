using Engine;
using Language;
using Look;
using Simulation.Arenas;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>This season's league and its end; below it the last season and the best one. Only for players in a league.</summary>
public sealed class DisplayPlayerLeague : UI
{
    private const float minHeight = 140;
    private const float maxHeight = 216;

    private readonly ImageHSBA iconCurrentLeague = new() { Name = "League" };
    private readonly Label textTrophiesSeasonHighest = Kit.Value("", 38).On(SKTextAlign.Left);
    private readonly Season previous = new(Words.LastSeason);
    private readonly Season best = new(Words.BestSeason);
    private readonly Row previousAndBestSeasonParent;

    public DisplayPlayerLeague()
    {
        previousAndBestSeasonParent = Kit.Row(previous, best);
        Add(new ImageHSBA(Sprites.Tray), iconCurrentLeague.Place(20, 14, 112, 112),
            Kit.QuietText(Words.ThisSeason, 23).On(SKTextAlign.Left).Place(150, 20, 220, 30),
            Kit.Icon(Treasure.Trophy).Place(144, 56, 51, 51), textTrophiesSeasonHighest.Place(203, 52, 150, 58),
            Kit.QuietText(Words.EndsIn, 23).On(SKTextAlign.Left).Place(400, 20, 220, 30),
            Kit.Icon(Signs.Clock).Place(394, 58, 46, 46), DateCountdown.ToSeasonEnd(34).On(SKTextAlign.Left).Place(448, 52, 190, 58),
            previousAndBestSeasonParent);
    }

    public void Refresh(ProfileData profile)
    {
        Active = ShowLeague(iconCurrentLeague, profile.Rating);
        if (!Active)
            return;

        textTrophiesSeasonHighest.Text = $"{profile.RatingMaxCurrentSeason}";
        var hasPast = previous.Show(profile.RatingPreviousSeason) & best.Show(profile.RatingMax);
        previousAndBestSeasonParent.Active = hasPast;
        this.High(hasPast ? maxHeight : minHeight);
    }

    protected override void Resized() => previousAndBestSeasonParent.Place(12, 132, Width - 24, 72);

    /// <returns>False below the first league.</returns>
    private static bool ShowLeague(ImageHSBA image, int trophies)
    {
        var league = LeagueData.GetIndexFromTrophies(trophies);
        if (league == -1)
            return false;
        if (ConfigExtraData.TryGetLeague(LeagueData.List[league].PrefabDataID, out var looks))
            image.Sprite = looks.leagueImage;
        return true;
    }

    private sealed class Season : Node
    {
        private readonly ImageHSBA icon = new() { Name = "League" };
        private readonly LanguageUpdater name;
        private readonly Label textTrophies = Kit.Value("", 28).On(SKTextAlign.Right);

        public Season(Words word)
        {
            Grow = 1;
            this.High(72);
            name = Kit.QuietText(word, 22).On(SKTextAlign.Left);
            (name.Wraps, name.FitsBox) = (false, true);
            Add(new ImageHSBA(Sprites.Row()), icon.Place(14, 6, 56, 56), name, textTrophies);
        }

        public bool Show(int trophies)
        {
            textTrophies.Text = $"{trophies}";
            return ShowLeague(icon, trophies);
        }

        protected override void Resized()
        {
            name.Fill(left: 82, right: 106, bottom: 8);
            textTrophies.Fill(left: Width - 104, right: 18, bottom: 8);
        }
    }
}
