using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Arenas;

namespace OrvClient.UI;

/// <summary>A season is over: what was won, and where the new one begins. The first press moves on, the second closes.</summary>
public sealed class CanvasLeagueReset : Window
{
    private const float Drain = 1.2f;

    /// <summary>How much is seen of the league that comes next, before the press.</summary>
    private const float Waiting = 0.65f;

    private readonly ClipPlayer player;
    private readonly AnimatedSliderAndText trophiesPreviousLeague = Kit.Bar(Palette.Gold);
    private readonly AnimatedSliderAndText trophiesCurrentLeague = Kit.Bar(Palette.Gold);
    private readonly Node news = new() { Name = "News" };
    private readonly Node currentLeagueDisplayer;
    private readonly TurningRays rays = new(Sprites.Rays(Palette.Gold.Light.WithAlpha(120)));
    private readonly int ended = ServiceProvider.gameService.ProfileData.RatingPreviousSeason;
    private readonly int begun = ServiceProvider.gameService.ProfileData.Rating;
    private readonly LanguageUpdater textGoOn = Kit.Title(Words.TapToGoOn, 28);
    private State state = State.WaitingTap;

    public CanvasLeagueReset(int previousLeague, int currentLeague)
    {
        closeOnClickOutside = executeAnimation = false;
        player = new(this) { UsesRealTime = true };
        var arrow = Kit.Icon(Signs.Arrow);
        arrow.Rotation = -90;
        currentLeagueDisplayer = Side(Words.StartsNow, currentLeague, trophiesCurrentLeague);
        news.Add(new Ribbon(Words.NewSeason, Palette.Violet, 52) { AnchoredPosition = new(0, -100) },
            Side(Words.EndedSeason, previousLeague, trophiesPreviousLeague).Place(110, 190, 500, 440), arrow.Place(305, 648, 110, 110), currentLeagueDisplayer.Place(110, 772, 500, 440),
            textGoOn.Place(60, 1222, 600, 44));
        Add(new ImageHSBA(MenuPictures.Room(Palette.Sky, 420)) { Name = "Room" }, rays.Place(-200, -150, 1120, 1120), news);
        textGoOn.Color = Palette.Paper.Light;
        Fill(trophiesPreviousLeague, 1, ended);
        Fill(trophiesCurrentLeague, 0, begun);
    }

    /// <summary>Called once, when the player has seen it.</summary>
    public Action? onSeen;

    private enum State
    {
        WaitingTap = 1,
        Closing = 2,
        WaitingTapToClose = 3,
        Close = 4,
    }

    public override void ShowPopUp()
    {
        base.ShowPopUp();
        news.Pop(0.85f);
    }

    /// <summary>The back key is a press like any other.</summary>
    public override void Hide() => OnClickAnywhere();

    protected override void Appeared()
    {
        base.Appeared();
        onSeen?.Invoke();
        onSeen = null;
        currentLeagueDisplayer.Opacity = Waiting;
    }

    protected override void OnClickAnywhere()
    {
        switch (state)
        {
            case State.WaitingTap:
                state = State.Closing;
                textGoOn.Active = false;
                // The bar runs out, but its number stays what was reached.
                player.Play(new Clip(Drain + 0.4f)
                    .Move((float left) => trophiesPreviousLeague.BarProgress.FillAmount = left, (0, 1), (Drain, 0, Ease.InOut))
                    .Move((float part) => Fill(trophiesCurrentLeague, part, begun), (0, 0), (0.2f, 0), (Drain + 0.2f, 1, Ease.InOut))
                    .Move((float opacity) => currentLeagueDisplayer.Opacity = opacity, (0, Waiting), (0.4f, 1))
                    .At(0.1f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Coins))
                    .At(Drain + 0.2f, () =>
                    {
                        currentLeagueDisplayer.Pop(0.85f);
                        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Crown);
                    })
                    .At(Drain + 0.4f, () =>
                    {
                        state = State.WaitingTapToClose;
                        textGoOn.Active = true;
                    }));
                break;
            case State.WaitingTapToClose:
                state = State.Close;
                base.Hide();
                Destroy();
                break;
        }
    }

    /// <summary>The bar shows what lies above the first league.</summary>
    private static void Fill(AnimatedSliderAndText bar, float part, int trophies)
    {
        bar.BarProgress.FillAmount = part;
        var first = LeagueData.List[0].Trophies;
        bar.TextMesh.Text = $"{first + (int)((trophies - first) * part)}";
    }

    private static Node Side(Words when, int league, AnimatedSliderAndText bar)
    {
        var side = new Node { Name = "League" };
        bar.Initialized(0, 1, 0, 0, 1, "", useColorBar: true);
        side.Add(new ImageHSBA(Sprites.Window), Kit.QuietText(when, 28).Place(20, 20, 460, 44));
        if (ConfigExtraData.TryGetLeague(LeagueData.List[league].PrefabDataID, out var look))
        {
            var name = Kit.Text(look.leagueName, 42);
            name.PostText = look.postName;
            var threshold = Kit.QuietText(Words.LeagueFrom, 26);
            threshold.SetValues([$"{league + 1}", $"{LeagueData.List[league].Trophies}"]);
            side.Add(Kit.Icon(look.leagueImage).Place(155, 56, 190, 190), name.Place(20, 238, 460, 60), threshold.Place(20, 294, 460, 40));
        }

        side.Add(bar.Place(76, 346, 360, 56), Kit.Icon(Treasure.Trophy).Place(44, 337, 70, 70));
        return side;
    }
}
