using System.Globalization;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Matches;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>What stands around the board: both players, the clock with its announcements, and in the end the result.</summary>
public sealed class BattleHudController : Node
{
    private const int Minute = 600;

    private static readonly SKColor secondsLeft60 = Palette.Gold.Light;
    private static readonly SKColor secondsLeft30 = Palette.Orange.Light;
    private static readonly SKColor extraTime = Palette.Teal.Light;
    private static readonly SKColor colorTimerNormal = SKColors.White;
    private static readonly SKColor colorTimerRed = Palette.Red.Light;
    private static readonly SKColor[] colorCountdown = [Palette.Gold.Light, Palette.Gold.Face, Palette.Orange.Face, Palette.Red.Light, Palette.Red.Face];

    private static readonly Sprite clockGround = new(static (canvas, rect) =>
    {
        using var plate = Brush.Box(rect, 18);
        new Brush(canvas).SoftShadow(plate, drop: 3, blur: 3);
        Grounds.Planks(canvas, plate, plank: 31);
    });

    private readonly bool isReplay;
    private readonly Label timerText = Kit.BrightValue("", 40);
    private readonly ImageHSBA manaX2 = new(Treasure.Elixir) { Name = "Double elixir", Active = false };
    private readonly BattleAnnouncer announcer = new();
    private MatchData matchData = new();
    private PlayerInfo team0 = new();
    private PlayerInfo team1 = new();
    private ArenaPrefabData? arena;
    private int arenaType;
    private (int Bottom, int Top) points;
    private bool gameOver;
    private int freeSlot;

    public BattleHudController(bool isReplay)
    {
        this.isReplay = isReplay;
        Name = "Hud";
    }

    /// <summary>The colours of both sides, which can always be told apart.</summary>
    public TeamColorPrefabData teamColor0 { get; private set; } = null!;
    public TeamColorPrefabData teamColor1 { get; private set; } = null!;

    public PanelPlayer panelTeam0 { get; private set; } = null!;
    public PanelPlayer panelTeam1 { get; private set; } = null!;

    /// <summary>What the clock shows.</summary>
    public string Time => timerText.Text;

    public void Init(MatchData match, int type, ArenaPrefabData? arenaPrefabData, PlayerInfo playerInfo0, PlayerInfo playerInfo1)
    {
        (matchData, arenaType, arena, team0, team1) = (match, type, arenaPrefabData, playerInfo0, playerInfo1);
        (teamColor0, teamColor1) = ColorsOf(team0, team1);

        var top = isReplay ? 122 : 8;
        panelTeam0 = new(team0, teamColor0) { Name = "Player 0" };
        panelTeam1 = new(team1, teamColor1) { Name = "Player 1" };
        var clock = new Node { Name = "Clock" };
        clock.Add(new ImageHSBA(clockGround), timerText.Fill(bottom: 3));
        manaX2.Add(Kit.BrightValue("x2", 28).Fill(top: 16));
        Add(
            isReplay ? panelTeam1.Place(6, 4, 290, 104) : panelTeam1.Place(8, 8, 290, 104),
            isReplay ? panelTeam0.Place(6, 1172, 290, 104) : panelTeam0.Place(8, 966, 290, 104),
            clock.Place(584, top, 128, 62), manaX2.Place(519, top - 5, 66, 66), announcer);
        panelTeam0.Add(new IngameChatReceiver(0));
        panelTeam1.Add(new IngameChatReceiver(1));
    }

    /// <summary>A battle that is joined late has no time for greetings.</summary>
    public void SetFirstStep(int currentStep)
    {
        SetCurrentTime(currentStep);
        if (matchData.TotalSteps - currentStep < Minute)
            manaX2.Active = true;
        if (currentStep <= 100 && !isReplay)
            Add(new BattleIntro(team0, team1, teamColor0, teamColor1, arena, arenaType));
    }

    /// <summary>Moves the clock; called once a second of the battle.</summary>
    public void SetCurrentTime(int currentStep)
    {
        var left = matchData.TotalSteps - currentStep;
        var isExtraTime = left < 0;
        if (isExtraTime)
            left += matchData.ExtraSteps;
        var (minutes, seconds) = (left / Minute, left / 10 % 60);
        timerText.Text = string.Create(CultureInfo.InvariantCulture, $"{minutes}:{seconds:00}");
        if (gameOver || Singleton.Instance.IsTutorialRunning)
            return;

        if (isExtraTime)
        {
            timerText.Color = colorTimerNormal;
            if (left == matchData.ExtraSteps - 20)
            {
                announcer.Show($"+{matchData.ExtraSteps / 10} s", Words.ExtraTime, extraTime);
            }
            else if (left <= 0)
            {
                gameOver = true;
                timerText.Color = colorTimerRed;
                return;
            }
        }
        else if (minutes == 1 && seconds == 0)
        {
            announcer.Show("60", Words.SecondsLeft, secondsLeft60);
            manaX2.Active = true;
            manaX2.Pop();
            return;
        }

        if (minutes != 0)
            return;
        if (!isExtraTime && seconds == 0)
            announcer.Show("", Words.SuddenDeath, secondsLeft30, 2.2f);
        else if (!isExtraTime && seconds == 58)
            announcer.Show("", Words.DoubleElixir, Palette.Teal.Light);
        if (seconds <= 30)
            CountDown(seconds);
    }

    /// <summary>Crowns of the bottom and of the top player.</summary>
    /// <param name="atOnce">Otherwise the new ones are still flying here.</param>
    public void ShowPoints(int bottom, int top, bool atOnce)
    {
        if (points == (bottom, top))
            return;
        points = (bottom, top);
        if (atOnce)
        {
            (panelTeam0.Score, panelTeam1.Score) = points;
        }
        else
        {
            // Each crown counts when it lands, unless its tower stands again.
            Stage.After(TowerDeath.FallTime + ScoreAnimation.Seconds, () =>
                (panelTeam0.Score, panelTeam1.Score) = (Math.Min(bottom, points.Bottom), Math.Min(top, points.Top)));
        }
    }

    /// <summary>What both players wear on the screen of the first one.</summary>
    public static (TeamColorPrefabData Own, TeamColorPrefabData Other) ColorsOf(PlayerInfo player, PlayerInfo opponent)
    {
        var own = ConfigExtraData.TryGetTeamColor(player.TeamColor, out var chosen) ? chosen : Fallback(0);
        // An opponent whose colour looks like the player's gets another one on this screen.
        var other = ConfigExtraData.TryGetTeamColor(opponent.TeamColor, out var worn) && !Sight.TakesForAnother(own.customColor.rgbColor, worn.customColor.rgbColor)
            ? worn
            : Fallback(own.alternativeColorIndex);
        return (own, other);

        static TeamColorPrefabData Fallback(int index) => ConfigExtraData.TryGetTeamColor(index, out var color) ? color : throw new InvalidOperationException($"There is no team colour {index}.");
    }

    protected override void Created()
    {
        // The server puts a won chest there, too. In the first steps, which have no server, it lies there before the result is shown.
        freeSlot = ServiceProvider.gameService.PlayerData.Slots.ToList().FindIndex(static slot => !slot.HasChest);
        this.Listen<BattleResultMessage>(MessageTypes.BattleResult, PlayEndBattle);
    }

    private void CountDown(int seconds)
    {
        timerText.Color = seconds % 2 == 1 ? colorTimerNormal : colorTimerRed;
        if (seconds == 30)
            announcer.Show("30", Words.SecondsLeft, secondsLeft30);
        else if (seconds == 12)
            announcer.Show("", Words.BattleEndsIn, SKColors.White, 1.9f);
        if (seconds is < 1 or > 10)
            return;

        var count = colorCountdown.Length;
        var color = colorCountdown[count - (int)MathF.Ceiling(seconds * count / 10f)];
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Countdown[seconds - 1]);
        announcer.Show(seconds.ToString(CultureInfo.InvariantCulture), null, color, 0.95f);
    }

    private void PlayEndBattle(BattleResultMessage result)
    {
        if (timerText.Text == "0:01")
            timerText.Text = "0:00";
        if (result.result is < 0 or > 2)
            Log.Error($"Resultado no reconocido: {result.result}");
        gameOver = true;
        Add(new PanelBattleResult(result, team0, team1, teamColor0, teamColor1, matchData, freeSlot, isReplay));
    }
}
