using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The end of a battle: the crowns of both sides, and what follows from them. Both sides keep their places.</summary>
public sealed class PanelBattleResult : Node, IPointerDown
{
    private const float OtherTop = 252;
    private const float OwnTop = 642;

    /// <summary>From a plate up to its crowns. On the winner's lies a ribbon, and the crowns are higher.</summary>
    private const float CrownRise = 142;
    private const float WinnerCrownRise = 230;
    private const float RibbonRise = 78;

    /// <summary>The last tower falls, and the winners jump for joy.</summary>
    private const float JoySeconds = 1.4f;
    private const float CrownSeconds = 0.28f;
    private const float CountSeconds = 0.8f;
    private const float DropSeconds = 0.7f;
    private const float DropHeight = 620;
    private const float Hurry = 6;

    private static readonly SKRect below = SKRect.Create(84, 802, 552, 240);

    private readonly Fog curtain = new(Palette.Ink.WithAlpha(190)) { Opacity = 0 };
    private readonly List<(Node Part, Action? Landing)> arriving = [];
    private readonly Homecoming? homecoming;
    private float pace = 1;

    /// <param name="match">What the battle was for.</param>
    /// <param name="freeSlot">Where a chest goes; -1 without room.</param>
    public PanelBattleResult(
        BattleResultMessage result, PlayerInfo team0, PlayerInfo team1, TeamColorPrefabData color0, TeamColorPrefabData color1, MatchData match, int freeSlot, bool isReplay)
    {
        Name = "Result";
        Order = Layers.Panels;
        Touchable = true;
        IsWin = result.result == (int)BattleResults.Win;
        IsDraw = result.result == (int)BattleResults.Draw;
        Add(curtain);
        if (!IsDraw)
            Shine(IsWin ? OwnTop : OtherTop);

        var rating = result.ratingDelta;
        // A battle for its own sake, as among friends, says nothing of trophies.
        var text = !match.AffectsRating ? null : IsWin ? string.Create(CultureInfo.InvariantCulture, $"+{rating}") : IsDraw ? "0" : rating.ToString(CultureInfo.InvariantCulture);
        var own = new ContainerPlayerInfo(team0, color0, text, isLarge: false);
        Side(new ContainerPlayerInfo(team1, color1, null, isLarge: false), color1, OtherTop, result.team1Point, isWinner: !IsWin && !IsDraw);
        Side(own, color0, OwnTop, result.team0Point, IsWin, IsWin && match.AffectsRating ? () => Run(CountUp(own.TextTropiesNumber, rating)) : null);
        if (IsWin)
            Cheerers(team0, color0.customColor.rgbColor);
        if (IsDraw)
            Proclaim(Words.Draw, Palette.Blue, 440);
        else
            Proclaim(IsWin ? Words.Winner : Words.OtherWinner, Palette.Green, (IsWin ? OwnTop : OtherTop) - RibbonRise);

        if (!IsWin)
            Arrive(new ImageHSBA(Postcard(IsDraw, color0.customColor.rgbColor, color1.customColor.rgbColor)).Place(below.Left, below.Top, below.Width, below.Height));
        if (!IsWin && !IsDraw)
            Arrive(Consolation(result).Place(30, below.Bottom + 4, 660, 40));
        if (IsWin && !isReplay)
            Rewards(result, match.GivesChest);

        var buttonMenu = Kit.Gold(Words.Continue);
        homecoming = isReplay ? null : new(rating, result.gold, result.chestType == 0 ? -1 : freeSlot);
        buttonMenu.onClick += Continue;
        if (!isReplay)
        {
            Arrive(buttonMenu.Place(180, 1092, 360, 112));
            return;
        }

        var buttonReplay = Kit.Button(Words.WatchAgain, Signs.Replay);
        buttonReplay.onClick += BattleManagerBase.Instance.Restart;
        Arrive(buttonReplay.Place(40, 1092, 330, 112));
        Arrive(buttonMenu.Place(390, 1092, 290, 112));
    }

    private bool IsWin { get; }
    private bool IsDraw { get; }

    /// <summary>A press shows everything at once.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        if (curtain.Opacity == 1)
            pace = Hurry;
    }

    protected override void Created()
    {
        var sound = Singleton.Instance.SoundPlayer;
        sound.PlaySound(IsWin ? Sounds.Victory : IsDraw ? Sounds.Draw : Sounds.Defeat, duckMusic: true);
        foreach (var (part, _) in arriving)
            part.Opacity = 0;
        Run(Appear());
    }

    protected override void Destroyed() => Stage.Back -= Continue;

    /// <summary>The towers fall first; then one part after the other.</summary>
    private IEnumerator Appear()
    {
        yield return Wait.RealSeconds(JoySeconds);
        for (var time = 0f; time < 0.35f; time += Stage.RealDelta)
        {
            curtain.Opacity = time / 0.35f;
            yield return null;
        }

        curtain.Opacity = 1;
        foreach (var (part, landing) in arriving)
        {
            part.Opacity = 1;
            part.Pop();
            landing?.Invoke();
            if (part.Name == "Crown")
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.Crown, 0.7f);
            yield return Wait.RealSeconds((part.Name == "Crown" ? CrownSeconds : 0.12f) / pace);
        }

        // Like the button that has come last.
        Stage.Back += Continue;
    }

    private void Continue()
    {
        Singleton.Instance.Homecoming = homecoming;
        BattleManagerBase.Instance.Menu();
    }

    /// <summary>Trophies and gold run up to what was won.</summary>
    private IEnumerator CountUp(Label label, int amount)
    {
        for (var time = 0f; time < CountSeconds; time += Stage.RealDelta * pace)
        {
            label.Text = string.Create(CultureInfo.InvariantCulture, $"+{(int)(amount * Ease.Out(time / CountSeconds))}");
            yield return null;
        }

        label.Text = string.Create(CultureInfo.InvariantCulture, $"+{amount}");
        label.Pop(1.4f);
    }

    private void Arrive(Node part, Action? landing = null)
    {
        arriving.Add((part, landing));
        Add(part);
    }

    private void Shine(float top)
    {
        Arrive(new ImageHSBA(Sprites.Rays(Palette.Gold.Light.WithAlpha(170), SKRect.Create(200, 640 - top, 720, 1280))).Place(-200, top - 640, 1120, 1120));
        if (IsWin)
            Add(new Confetti());
    }

    /// <summary>Two of those who have won the battle hop on their player's plate.</summary>
    private void Cheerers(PlayerInfo player, SKColor team)
    {
        var troops = player.Deck
            .SelectMany(static card => ConfigExtraData.TryGetCard(card.Type, out var look) ? look.unitsSpawned.Take(1) : [])
            .Select(static unit => ConfigExtraData.TryGetUnit(unit, out var data) ? data.figure : null)
            .OfType<Troop>().Where(static figure => !figure.Stays).Take(2);
        foreach (var (i, troop) in troops.Index())
        {
            var figure = new ImageHSBA(new Sprite((canvas, rect) =>
                Portrait.Stand(canvas, troop, rect.MidX, rect.Bottom - 14, 2, team, new Pose(Motion.Spawn, 0.4f, 0))) { IsCostly = true }) { Name = "Cheerer" };
            Arrive(figure.Place(i == 0 ? 34 : 536, OwnTop - 142, 150, 160), () => Run(Hop(figure, i * 0.5f)));
        }
    }

    private static IEnumerator Hop(Node figure, float turn)
    {
        const float height = 26;
        var ground = figure.AnchoredPosition;
        for (;; turn += figure.Stage.RealDelta * 1.6f)
        {
            figure.AnchoredPosition = ground + new Vector2(0, height * MathF.Abs(MathF.Sin(turn * MathF.PI)));
            yield return null;
        }
    }

    private void Proclaim(Words word, Tone tone, float y)
    {
        var ribbon = new Ribbon(word, tone, 52);
        ribbon.AnchoredPosition = new(0, -y);
        Arrive(ribbon);
    }

    private void Side(ContainerPlayerInfo info, TeamColorPrefabData color, float top, int score, bool isWinner, Action? landing = null)
    {
        var crowns = top - (isWinner ? WinnerCrownRise : CrownRise);
        Arrive(info.Place(60, top, 600, 124), landing);
        for (var i = 0; i < score; i++)
        {
            var place = i - (score - 1) / 2f;
            Arrive(new ImageHSBA(color.crown) { Name = "Crown" }.Place(296 + place * 142, crowns + MathF.Abs(place) * 16, 128, 128));
        }
    }

    private void Rewards(BattleResultMessage result, bool givesChest)
    {
        var parts = new List<(Node Paper, Action? Landing)>();
        if (result.chestType != 0 && ConfigExtraData.TryGetChest(result.chestType, out var chest))
            parts.Add(Reward(chest.closed, Kit.Text(chest.chestName, 34), (icon, _) => Run(icon.Fall(DropHeight, DropSeconds, pace: () => pace).GetEnumerator())));
        else if (givesChest && result.gold != 0)
            parts.Add(NoRoom());
        if (result.gold != 0)
            parts.Add(Reward(Sprite.Icon(Treasure.Gold), Kit.Value($"+{result.gold}", 34), (_, amount) => Run(CountUp(amount, result.gold))));

        var width = 268f;
        for (var i = 0; i < parts.Count; i++)
            Arrive(parts[i].Paper.Place(360 - parts.Count * (width + 16) / 2 + 8 + i * (width + 16), below.Top, width, below.Height), parts[i].Landing);
    }

    private static (Node Paper, Action? Landing) NoRoom()
    {
        var reward = Reward(Sprite.Icon(Chests.Empty), Kit.Text(Words.SlotsFull, 28));
        reward.Paper.Add(Kit.Icon(Signs.Warning).Place(164, 90, 76, 76));
        return reward;
    }

    private static (Node Paper, Action? Landing) Reward(Sprite sprite, Label text, Action<Node, Label>? landing = null)
    {
        var paper = new ImageHSBA(Sprites.Paper) { Name = "Reward" };
        var icon = Kit.Icon(sprite, 140).Place(64, 22, 140, 140);
        paper.Add(icon, text.Place(14, 172, 240, 54));
        return (paper, landing == null ? null : () => landing(icon, text));
    }

    /// <summary>A player who has lost by one crown hears how little was missing.</summary>
    private static LanguageUpdater Consolation(BattleResultMessage result)
    {
        var isClose = result.closestTower > 0 && result.team1Point - result.team0Point == 1;
        var text = Kit.Title(isClose ? Words.SoClose : Words.TowerMended, 28);
        text.SetValue(0, $"{result.closestTower}");
        return text;
    }

    /// <summary>Nothing is won, but nobody gives up: the tower is already being mended, or both sides cheer.</summary>
    private static Sprite Postcard(bool isDraw, SKColor own, SKColor other) => new((canvas, rect) =>
    {
        Panels.Paper(canvas, rect);
        var picture = SKRect.Inflate(rect, -14, -14);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(picture, 14), antialias: true);
        Grounds.Morning(canvas, picture, horizon: picture.Top + 130);
        canvas.Translate(-below.Left, -below.Top);
        if (isDraw)
        {
            foreach (var (mirror, color) in new[] { (1, own), (-1, other) })
            {
                canvas.Save();
                canvas.Scale(mirror, 1, 360, 0);
                Portrait.Stand(canvas, Troops.Acornling, 190, 996, 1.8f, color, new Pose(Motion.Spawn, 0.4f, 45));
                Portrait.Stand(canvas, Troops.Squire, 302, 1006, 2.3f, color, new Pose(Motion.Spawn, 0.4f, 45));
                canvas.Restore();
            }
        }
        else
        {
            Portrait.Stand(canvas, Towers.CentralRuin, 360, 972, 1.8f, own);
            Portrait.Stand(canvas, Troops.Ovenback, 176, 1002, 1.7f, own, new Pose(Motion.Spawn, 0.4f, 0));
            Portrait.Stand(canvas, Troops.Sproutling, 520, 1006, 2, own, new Pose(Motion.Attack, 0.3f, 0));
            Portrait.Stand(canvas, Troops.Acornling, 262, 1012, 1.6f, own, new Pose(Motion.Walk, 0.2f, 45));
        }

        canvas.Restore();
    });
}
