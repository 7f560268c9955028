using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Look;
using OrvClient;
using OrvClient.Battles;
using OrvClient.Services;
using OrvClient.Tutorial;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Ids;

namespace Match.Tests;

/// <summary>The whole way from a first start to an own account, by a player who only does what is shown.</summary>
public sealed class FirstStepsTests : IDisposable
{
    private readonly GameFixture game = new(isFirstStart: true);

    private TestHost Host => game.Host;

    private int Step => ServiceProvider.gameService?.PlayerData?.TutorialStep ?? 0;

    [Fact]
    public void Whoever_follows_the_hand_gets_an_account()
    {
        for (var step = 0; step < 7; step++)
        {
            // Ended at any step and started again, the game goes on from there.
            game.Reopen();
            Host.Until(() => Step == step && game.Seen<PointingHand>() > 0);
            Follow(() => Step > step);
        }

        Host.Until(() => game.Seen<PanelBattleResult>() > 0 || game.Seen<CanvasSignUp>() > 0);
        BattleManagerBase.Instance.Menu();
        var found = ServiceProvider.gameService.ProfileData.Cards.Clone();
        game.SignUp("Willow");

        var profile = ServiceProvider.gameService.ProfileData;
        Assert.Equal(found, profile.Cards);
        Assert.Equal((2, 4), (profile.Cards[(int)CardTypes.Riflemen].Level, profile.Experience));

        // The new cards, and still the two that are worth saving up for.
        Assert.All([CardTypes.Bats, CardTypes.Pikemen, CardTypes.Water_Golem, CardTypes.Fireball], card => Assert.Contains((int)card, profile.CurrentDeck.Cards));
        Assert.Equal((int)ChestTypes.TutorialBasic, ServiceProvider.gameService.PlayerData.Slots[0].Type);
        Assert.False(Singleton.Instance.IsTutorialRunning);
    }

    [Fact]
    public void Whoever_leaves_or_loses_fights_again()
    {
        Host.Until(() => game.Seen<PointingHand>() > 0);
        Follow(() => game.Seen<CanvasBattleTutorial>() > 0);
        BattleManagerBase.Instance.Menu();
        Host.Until(() => game.Seen<PointingHand>() > 0);
        Follow(() => Step > 0);

        ServiceProvider.gameService.PlayerData.TutorialStep = 6;
        ServiceProvider.gameService.SaveLocal();
        game.Reopen();
        for (var loss = 0; loss < 2; loss++)
        {
            Host.Until(() => game.Seen<PointingHand>() > 0);
            Follow(() => game.Seen<PanelBattleResult>() > 0, fights: false);
            Assert.Equal(6, Step);
            BattleManagerBase.Instance.Menu();
        }

        Follow(() => Step > 6);
    }

    [Fact]
    public void A_card_dropped_under_the_reminder_sends_the_guide_away_until_the_next_long_wait()
    {
        Host.Until(() => game.Seen<PointingHand>() > 0);
        ServiceProvider.gameService.PlayerData.TutorialStep = 6;
        ServiceProvider.gameService.SaveLocal();
        game.Reopen();
        Follow(() => game.Seen<CanvasDialogTutorial>() > 0 && !game.IsLoading, fights: false);
        game.HearGuide();

        var card = Host.Find<BattleCardButton>();
        var place = new Vector2(200, 480);
        Host.Press(card.Position);
        Host.Move(place);
        game.UntilSeen<CanvasDialogTutorial>();
        Assert.False(BattleManagerBase.Instance.IsRunning());

        Host.Release(place);
        var played = Host.Stage.Time;
        Host.Seconds(0.5f);
        Assert.Equal((0, true), (game.Seen<CanvasDialogTutorial>(), BattleManagerBase.Instance.IsRunning()));

        game.UntilSeen<CanvasDialogTutorial>();
        Assert.InRange(Host.Stage.Time - played, 14.9, 15.2);
        Assert.False(BattleManagerBase.Instance.IsRunning());
    }

    public void Dispose() => game.Dispose();

    /// <summary>Goes on as far as a player comes in a whole battle and the way to it.</summary>
    private void Follow(Func<bool> isDone, bool fights = true, [CallerArgumentExpression(nameof(isDone))] string awaited = "") => Host.Until(() =>
    {
        Host.Seconds(0.5f);
        if (isDone())
            return true;
        Act(fights);
        return false;
    }, seconds: 600, awaited);

    /// <summary>Presses what the hand points at, listens to the guide, drags free cards onto the board, goes on through chests.</summary>
    private void Act(bool fights)
    {
        if (game.IsLoading)
            return;
        if (TryFind<CanvasTopMenu>(out var counters))
            Assert.Null(counters.Find<Label>(static label => label.Text.StartsWith('-')));
        // A paused battle would keep them.
        if (TryFind<CanvasBattleTutorial>(out _))
        {
            Assert.False(TryFind<GhostContainer>(out _, static ghost => ghost.IsShown));
            Assert.False(TryFind<FilmView>(out _, static film => film.Film == Films.ElixirSplash));
        }

        if (TryFind<CanvasDialogTutorial>(out var dialog))
        {
            dialog.OnClick();
        }
        else if (TryFind<PanelBattleResult>(out _))
        {
            BattleManagerBase.Instance.Menu();
        }
        else if (TryFind<PointingHand>(out var hand) && hand.Target is { } target)
        {
            // Its section may still be on its way.
            if (target.ToView(target.Size / 2).X is > 0 and < 720)
                Host.Tap(target);
        }
        else if (fights && TryFind<BattleCardButton>(out var card, card => card.CurrentMana >= CardData.Data[card.CardType].ElixirCost && !IsLocked(card)))
        {
            Host.Drag(card, card.Position.X < 360 ? 60 : -60, -450);
        }
        else if (Window.Current != null)
        {
            Host.Tap(360, 200);
        }
    }

    private bool IsLocked(Node card) =>
        TryFind<Node>(out _, node => node.Name == "CardLock" && node.Contains(card.ToView(card.Size / 2)));

    private bool TryFind<T>([NotNullWhen(true)] out T? found, Func<T, bool>? match = null) where T : Node
    {
        found = Host.Stage.Roots.Select(root => root.Find<T>(node => node.ActiveInTree && node.Visible && match?.Invoke(node) != false)).FirstOrDefault(static node => node != null);
        return found != null;
    }
}
