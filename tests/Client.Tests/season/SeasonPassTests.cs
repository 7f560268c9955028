using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;
using Simulation.Seasons;

namespace Client.Tests.Seasons;

/// <summary>The pass with its window and home's button, and a server that answers when the test says so.</summary>
public sealed class SeasonPassTests : IDisposable
{
    private Opened? opened;

    private Opened Screen => opened!;
    private TestHost Host => Screen.Host;
    private SampleGame Game => Screen.Game;
    private CanvasVelkinPass Pass => Host.Find<CanvasVelkinPass>();

    public void Dispose() => opened?.Dispose();

    [Theory]
    [InlineData(5, 3, 2, StateButtonVP.ClaimReward)]
    [InlineData(5, 3, 3, StateButtonVP.TimerTier)]
    [InlineData(2, 5, 2, StateButtonVP.SliderTier)]
    [InlineData(40, 29, 28, StateButtonVP.ClaimReward)]
    [InlineData(40, 29, 29, StateButtonVP.SliderBank)]
    [InlineData(40, 29, 29, StateButtonVP.TimerSeason, 2000)]
    public void Home_tells_what_comes_next(int reached, int unlocked, int free, StateButtonVP expected, int bank = 0)
    {
        Open(reached, unlocked, free, bank: bank);

        Assert.Equal(expected, PassProgress.State);
    }

    [Theory]
    [InlineData(4, -1, false, 5)]
    [InlineData(4, 2, true, 3)]
    [InlineData(-1, -1, false, 0)]
    // Below the last one stands when there is more.
    [InlineData(12, -1, false, 12)]
    public void Home_leads_to_the_first_reward_that_was_not_taken(int free, int pass, bool hasPass, int tier)
    {
        Open(reached: 12, unlocked: 12, free, pass, hasPass);
        var shown = Screen.Hear<IntMessage>(MessageTypes.ShowCanvasVelkinPass);

        Host.Tap(Host.Find<ButtonVelkinPass>());
        Host.Seconds(1);

        Assert.Equal(tier + 1, shown.Single().value);
        Assert.InRange(Below(Row(tier)), 0, 30);
    }

    [Fact]
    public void The_cloth_ends_after_the_last_tier_that_is_reached_and_open()
    {
        Open(reached: 5, unlocked: 3, free: 3);
        Show(tier: 2);

        var separator = Host.Find<TierSeparator>();
        Assert.Equal(Row(3).Corners.LowerLeft.Y, separator.Corners.UpperLeft.Y, 0.1);
        Assert.Equal(separator.Corners.LowerLeft.Y, Row(4).Corners.UpperLeft.Y, 0.1);

        Host.Tap(separator.Find<BlockButton>()!);
        Host.Seconds(5);
        var note = Host.Find<Hint>();
        Assert.StartsWith("Tier 4 opens in\n7h", note.Text.Text);

        Host.Tap(360, 60);
        Assert.False(note.Active);
    }

    [Theory]
    [InlineData(4, 7, null)]
    [InlineData(5, 7, "claim")]
    [InlineData(6, 7, "earlier")]
    [InlineData(8, 7, "time")]
    [InlineData(8, 9, "crowns")]
    public void A_press_takes_a_reward_or_tells_what_is_missing(int tier, int unlocked, string? expected)
    {
        Open(reached: 7, unlocked, free: 4);
        var prizes = Screen.Hear<RewardMessage>(MessageTypes.ShowCollectedPrize);
        Show(tier);

        Host.Tap(Row(tier).RectFree);

        Assert.Equal(expected == "claim" ? 1 : 0, prizes.Count);
        Words? words = expected switch { "earlier" => Words.ClaimEarlierRewards, "time" => Words.TierNeedsTime, "crowns" => Words.GetMoreCrowns, _ => null };
        if (words != null)
            Host.Find(words.GetText());
    }

    [Fact]
    public void Why_a_chest_has_to_wait_hides_nothing_of_what_is_in_it()
    {
        Open(reached: 0, unlocked: 0, free: 0);
        Show(tier: 4);

        Host.Tap(Row(4).RectFree);
        Host.Seconds(0.5f);

        Assert.True(Host.Find<FloatingText>().Corners.LowerLeft.Y > Host.Find<PopUpChestInfo>().Corners.UpperLeft.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_is_taken_once_and_is_there_again_when_it_is_refused_or_never_answered(bool isRefused)
    {
        Open(reached: 7, unlocked: 7, free: 4);
        Show(tier: 5);
        var prizes = Screen.Hear<RewardMessage>(MessageTypes.ShowCollectedPrize);
        Host.Tap(Row(5).RectFree);

        prizes[0].onClaimReward!(-1);
        Host.Frames();
        Assert.Equal("ClaimSeasonReward(False, 5, 0, -1)", $"{Game.Requests[^1]}");

        // From before the claim.
        Screen.Send(MessageTypes.UpdateData);
        Assert.True(IsTaken());
        Host.Tap(Row(5).RectFree);
        Assert.Single(prizes);

        if (isRefused)
            Screen.Send(MessageTypes.OpenChestContent);
        Host.Seconds(isRefused ? 0.1f : 20);
        Assert.False(IsTaken());

        bool IsTaken() => Row(5).RectFree.Find<Node>(static node => node.Name == "Collected") is { ActiveInTree: true };
    }

    [Fact]
    public void A_cell_keeps_its_reward_until_it_is_cleared()
    {
        Open(reached: 7, unlocked: 7, free: 4);
        Show(tier: 5);
        var (cell, first) = ((TierRewardContainer)Row(5).RectFree, Row(5).FreePotentialReward);
        var other = SeasonData.Current.Tiers[6].FreeRewards;

        cell.Initialize(other, 6, isPass: false);
        Assert.Same(first, cell.Reward);

        cell.Clear();
        Assert.Equal((null, null), (cell.Reward, cell.Find<RewardBase>()));

        cell.Initialize(other, 6, isPass: false);
        Assert.Equal(Row(6).FreePotentialReward, cell.Reward);
    }

    [Fact]
    public void A_choice_shows_both_of_its_rewards()
    {
        Open(reached: 14, unlocked: 14, free: 14);
        Show(tier: 14);

        var cards = new List<string>();
        Row(14).RectPass.Find<RewardCardDisplayer>(card =>
        {
            cards.Add($"{card.Find<CardDisplayer>()!.Card!.Type}");
            return false;
        });

        Assert.Equal(2, cards.Distinct().Count());
    }

    [Fact]
    public void A_button_leads_on_to_what_only_the_pass_brings()
    {
        Open(reached: 6, unlocked: 8, free: 6);
        Show(tier: 0);
        List<string> offered = [];

        var button = Pass.Find<ButtonShortcutVP>()!.Find<BlockButton>()!;
        Host.While(() => button.ActiveInTree, () =>
        {
            offered.Add(button.Find<LanguageUpdater>(static text => text.Word == Words.Tier)!.Text.Split(':')[0]);
            Host.Tap(button);
            Host.Seconds(1.5f);
        });

        Assert.Equal(["Tier 9", "Tier 19", "Tier 29"], offered);
    }

    [Fact]
    public void Who_takes_the_list_in_hand_stops_it()
    {
        Open(reached: 20, unlocked: 20, free: 18);
        Show(tier: 0);
        Pass.ScrollToTier(19);
        Host.Frames(6);
        var list = Host.Find<ScrollView>();

        Host.Press(new(360, 500));
        Host.Move(new(360, 540));
        Host.Frames();
        var held = list.Content.AnchoredPosition.Y;
        Host.Seconds(1);

        Assert.InRange(held, 100, 1500);
        Assert.Equal(held, list.Content.AnchoredPosition.Y, 0.1);
    }

    [Theory]
    [InlineData(-1, false, false)]
    [InlineData(0, true, false)]
    [InlineData(0, true, true)]
    public void One_more_tier_costs_gems(int more, bool isAsked, bool isSold)
    {
        Open(reached: 6, unlocked: 8, free: 6);
        var price = ConfigData.config.GemPerTier;
        Game.PlayerData.Gems = price + more;
        var shortage = Screen.Hear<IntMessage>(MessageTypes.NotEnoughGems);
        Show(tier: 6);
        Host.Tap(Host.Find<TierSeparator>().Find<BlockButton>()!);
        Host.Seconds(0.5f);

        var button = Host.Find<PopUpBuyTier>().Find<PriceButton>()!;
        Host.Tap(button);
        Host.Frames();

        Assert.Equal(isAsked, Screen.Asked.Contains("BuyTier"));
        Assert.Equal(isAsked ? [] : [price], shortage.Select(static message => message.value));
        Assert.Equal(isAsked, !button.Interactable);
        if (!isAsked)
            return;

        // A refusal may come in the same words.
        if (isSold)
            Game.Season.TotalCrowns += ConfigData.config.CrownsPerTier;
        Screen.Send(MessageTypes.TierUnlocked);
        Screen.Send(MessageTypes.UpdateData);

        Assert.True(button.Interactable);
        Assert.Equal((!isSold, isSold), (button.ActiveInTree, IsCelebrating));
    }

    [Fact]
    public void A_tier_is_paid_once_though_its_window_is_opened_again_before_the_answer()
    {
        Open(reached: 6, unlocked: 8, free: 6);
        Game.PlayerData.Gems = 1000;
        var button = Offer();
        Host.Tap(button);
        Window.CloseWindow();
        Screen.Send(MessageTypes.UpdateData);

        Host.Tap(Offer());
        Assert.Single(Screen.Asked, "BuyTier");

        Host.Seconds(20);
        Host.Tap(button);
        Assert.Equal(2, Screen.Asked.Count(static request => request == "BuyTier"));

        // The tier is sold, and the window is about to close.
        Game.Season.TotalCrowns += ConfigData.config.CrownsPerTier;
        Screen.Send(MessageTypes.TierUnlocked);
        Host.Tap(button);
        Assert.Equal(2, Screen.Asked.Count(static request => request == "BuyTier"));
    }

    [Fact]
    public void A_tier_of_the_season_that_has_just_ended_is_refused_in_words()
    {
        Open(reached: 6, unlocked: 8, free: 6);
        Game.PlayerData.Gems = 1000;
        Host.Tap(Offer());

        Game.Season.SeasonNumber++;
        Screen.Send(MessageTypes.UpdateData);

        Host.Find("This offer has changed. You haven't paid anything.");
    }

    [Fact]
    public void The_new_pass_is_celebrated_once_and_then_the_locks_fall()
    {
        Open(reached: 6, unlocked: 8, free: 6);
        Show(tier: 5);
        Assert.True(IsLocked());

        Game.ProfileData.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        Screen.Send(MessageTypes.UpdateData);
        // The menu puts all windows away then, and opens this one.
        Window.CloseAll();
        Show(tier: 5);
        Assert.True(IsCelebrating && IsLocked());
        Host.Seconds(4);
        Assert.False(IsCelebrating || IsLocked());

        Screen.Send(MessageTypes.UpdateData);
        Assert.False(IsCelebrating);

        bool IsLocked() => Row(5).RectPass.Find<Node>(static node => node.Name == "Lock") is { ActiveInTree: true };
    }

    [Fact]
    public void The_new_pass_leads_to_its_first_reward()
    {
        Open(reached: 12, unlocked: 12, free: 11);
        Show(tier: 12);

        Game.ProfileData.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        Screen.Send(MessageTypes.UpdateData);
        Host.Seconds(1);

        Assert.True(IsCelebrating);
        Assert.InRange(Below(Row(0)), 0, 30);
    }

    [Theory]
    [InlineData(true, "You have won more crowns:\n25 gold for the pot!")]
    [InlineData(false, "25 gold for the pot!\nIt comes with the season pass.")]
    public void The_pot_says_what_it_comes_with(bool hasPass, string text)
    {
        Open(reached: 40, unlocked: 29, free: 29, pass: 29, hasPass: hasPass);
        ConfigData.config.BankGoldTier = 25;
        Screen.Send(MessageTypes.BankGoldAcquired, new EventMessage { Date = 1 });
        Show(tier: 29);
        Host.Find(text);
    }

    [Theory]
    [InlineData(0, 1, "200")]
    [InlineData(0, 3, "600")]
    [InlineData(900, 1, "1000")]
    [InlineData(1000, 1, "1000")]
    public void All_gold_of_an_evening_goes_into_the_pot_at_once(int bank, int steps, string shown)
    {
        Open(reached: 40, unlocked: 29, free: 29, bank: bank);
        (ConfigData.config.BankGoldTier, ConfigData.config.MaxBankGold) = (200, 1000);
        for (var i = 1; i <= steps; i++)
            Screen.Send(MessageTypes.BankGoldAcquired, new EventMessage { Date = (ulong)i });
        Screen.Send(MessageTypes.SeasonTierUnlocked, new EventMessage { Date = 9 });
        Show(tier: 29);
        Host.Seconds(2);

        Host.Find(shown);
        Game.PlayerData.AvailableBankGold = 0;
        Host.Tap(Words.Done.GetText());
        Host.Seconds(4);

        // Nothing is left for the next login.
        Assert.Equal([.. Enumerable.Range(1, steps), 9], Game.Requests.Where(static request => request.Name == "SendAck").Select(static request => (int)(ulong)request.Arguments[1]!));
        Assert.Throws<InvalidOperationException>(() => Host.Find<PopUpBonusBank>());
    }

    [Fact]
    public void Gold_of_the_last_season_is_handed_over_after_the_news()
    {
        Open(reached: 1, unlocked: 8, free: 1);
        Game.PlayerData.AvailableBankGold = 1500;
        Screen.Send(MessageTypes.BankGoldAcquired, new EventMessage { Date = 1 });
        Show(tier: 0);
        Host.Tap(Words.Done.GetText());
        Host.Seconds(2);

        Host.Find("1500");
        Host.Tap(Words.Collect.GetText());
        Host.Seconds(1);

        Assert.Equal(["SendAck", "ClaimAvailableBankGold"], Screen.Asked.TakeLast(2));
        Assert.Throws<InvalidOperationException>(() => Host.Find<PopUpBonusBank>());

        // A state from before the press still has the gold.
        Game.PlayerData.AvailableBankGold = 1500;
        Window.CloseWindow();
        Show(tier: 0);
        Assert.Throws<InvalidOperationException>(() => Host.Find<PopUpBonusBank>());
    }

    [Fact]
    public void A_new_season_closes_the_pass_and_loads_the_menu_anew_when_nobody_writes_or_watches()
    {
        Open(reached: 1, unlocked: 8, free: 1);
        var isLoaded = false;
        OrvClient.MessageSystem.MessageManager.AttachListener(MessageTypes.Reload, _ => isLoaded = true);
        Show(tier: 0);

        Game.Season = new Season { SeasonNumber = Game.Season.SeasonNumber + 1, Free = new() { LastReward = -1 } };
        Screen.Send(MessageTypes.UpdateData);
        Assert.Null(Window.Current);
        Show(tier: 0);
        Assert.Null(Window.Current);

        var field = new InputField(Words.Name) { Text = "Otters" }.Place(100, 100, 400, 84);
        Host.Find<SeasonWatch>().Parent!.Add(field);
        Host.Seconds(3);
        Assert.False(isLoaded);

        // As a film does it.
        Window.Block(field);
        field.Text = "";
        Host.Seconds(3);
        Assert.False(isLoaded);

        Window.Release(field);
        Host.Seconds(3);
        Assert.True(isLoaded);
    }

    [Theory]
    [InlineData(MessageTypes.OnMenuBlockStateChange, true)]
    [InlineData(MessageTypes.LoadingBattle, false)]
    public void A_new_season_waits_for_a_battle_that_no_window_tells_of(MessageTypes coming, bool canBeCalledOff)
    {
        Open(reached: 1, unlocked: 8, free: 1);
        var isLoaded = false;
        OrvClient.MessageSystem.MessageManager.AttachListener(MessageTypes.Reload, _ => isLoaded = true);
        Screen.Send(coming, BoolMessage.trueMessage);

        Game.Season = new Season { SeasonNumber = Game.Season.SeasonNumber + 1, Free = new() { LastReward = -1 } };
        Screen.Send(MessageTypes.UpdateData);
        Host.Seconds(3);
        Assert.False(isLoaded);

        Screen.Send(MessageTypes.OnMenuBlockStateChange, BoolMessage.falseMessage);
        Host.Seconds(3);
        Assert.Equal(canBeCalledOff, isLoaded);
    }

    [Fact]
    public void A_new_season_takes_nobody_back_from_another_device()
    {
        Open(reached: 1, unlocked: 8, free: 1);
        var isLoaded = false;
        OrvClient.MessageSystem.MessageManager.AttachListener(MessageTypes.Reload, _ => isLoaded = true);
        Game.Season = new Season { SeasonNumber = Game.Season.SeasonNumber + 1, Free = new() { LastReward = -1 } };
        Screen.Send(MessageTypes.UpdateData);

        // The server ends the link when the player logs in elsewhere.
        Game.IsLoggedIn = false;
        Host.Seconds(3);

        Assert.False(isLoaded);
    }

    private bool IsCelebrating => Pass.Find<PopUpAnimationsVP>() is { ActiveInTree: true };

    private void Open(int reached, int unlocked, int free, int pass = -1, bool hasPass = false, int bank = 0)
    {
        opened = Opened.With(game =>
        {
            game.Season = new Season
            {
                SeasonNumber = SeasonData.Current.SeasonNumber,
                TotalCrowns = reached * ConfigData.config.CrownsPerTier,
                Free = new() { LastReward = free, Unlocked = unlocked },
                Pass = new() { LastReward = pass },
                BankGold = bank,
            };
            game.ProfileData.PassSeasonNumber = hasPass ? SeasonData.Current.SeasonNumber : 0;
            var menu = new Node { Name = "Menu" };
            menu.Add(new ButtonVelkinPass().Place(10, 220, 108, 106), new CanvasVelkinPass(), new SeasonWatch());
            return menu;
        });
        Screen.Send(MessageTypes.LoginSucceeded);
        Screen.Send(MessageTypes.UpdateData);
    }

    private void Show(int tier)
    {
        Screen.Send(MessageTypes.ShowCanvasVelkinPass, new IntMessage { value = tier + 1 });
        Host.Seconds(1);
    }

    /// <summary>Opens the window that sells one more tier.</summary>
    private PriceButton Offer()
    {
        Show(tier: 6);
        Host.Tap(Host.Find<TierSeparator>().Find<BlockButton>()!);
        Host.Seconds(0.5f);
        return Host.Find<PopUpBuyTier>().Find<PriceButton>()!;
    }

    private TierDisplayer Row(int tier) => Host.Find<TierDisplayer>(row => row.TierNumber == tier);

    /// <summary>How far a row lies below the upper edge of the list.</summary>
    private float Below(Node row) => Host.Find<ScrollView>().Corners.UpperLeft.Y - row.Corners.UpperLeft.Y;
}
