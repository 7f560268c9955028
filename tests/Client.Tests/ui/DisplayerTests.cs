using Engine;
using Language;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using OrvClient.UI.Cards;
using OrvClient.Utils;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;

namespace Client.Tests.UI;

public class DisplayerTests
{
    public DisplayerTests() => Given.Start();

    [Theory]
    [InlineData(CardTypes.Footman, 0, 0, "", "0/1", false)]
    [InlineData(CardTypes.Footman, 4, 19, "4", "19/20", false)]
    [InlineData(CardTypes.Footman, 4, 20, "4", "20/20", true)]
    [InlineData(CardTypes.Centaur, 1, 0, "3", "0/2", false)]
    [InlineData(CardTypes.Footman, 13, 9000, "13", "9000", false)]
    public void A_card_tells_its_level_and_whether_it_can_be_upgraded(CardTypes type, int level, int amount, string seenLevel, string seenAmount, bool canUpgrade)
    {
        var tile = new CardDisplayer();
        using var host = Given.Stage(tile);

        tile.Initialize(null, new Card { Type = (int)type, Level = level, Amount = amount });

        Assert.Equal(seenLevel != "", tile.Face.Level.Active);
        Assert.Equal((seenLevel == "" ? "0" : seenLevel, seenAmount, canUpgrade), (tile.Face.TextLevel.Text, tile.Face.Bar.TextMesh.Text, tile.CanUpgrade));
    }

    [Fact]
    public void A_locked_card_stays_grey_and_a_chest_keeps_its_texts_back()
    {
        var (tile, small) = (new CardDisplay { textName = Kit.Text(null) }, new BasicCardDisplay());
        using var host = Given.Stage(tile, small);
        Assert.True(CardData.TryGet((int)CardTypes.Footman, out var squire));
        tile.Init(squire, canUpgrade: false, locked: true, setActive: true);
        tile.SetActiveCard(true);
        tile.Refresh(new Card { Type = squire.Type, Level = 3 }, disableOnLevel0: false, maxLevel: false, 0);
        Assert.Equal(ImageHSBA.PaleGrey, tile.Face.Scene.Shift);

        tile.SetAppearanceAndSaveTexts(TypeItem.Gold, small, totalAmount: 500, plusAmount: 30, rarity: 0, typeCard: -1, level: -1, maxLevel: true);
        Assert.Equal(("+30", "Squire"), (small.Text.Text, tile.textName!.Text));
        tile.SetTexts();
        Assert.Equal("Gold", tile.textName.Text);
    }

    [Fact]
    public void A_locked_card_takes_on_its_colours_while_it_hops_unless_it_is_locked_again()
    {
        var tile = new CardDisplayer();
        using var host = Given.Stage(tile);
        tile.Initialize(null, new Card { Type = (int)CardTypes.Footman });
        tile.Lock(interactive: true);

        tile.PlayAnimation();
        host.Seconds(0.15f);
        Assert.InRange(tile.Face.Border.Shift.Saturation, 0.15f, 0.4f);

        tile.Lock(interactive: true);
        host.Seconds(1);
        Assert.Equal(ImageHSBA.PaleGrey, tile.Face.Scene.Shift);

        tile.PlayAnimation();
        host.Seconds(1);
        Assert.Equal((ImageHSBA.COLOR_NORMAL, ImageHSBA.COLOR_NORMAL), (tile.Face.Scene.Shift, tile.Face.Border.Shift));
    }

    [Fact]
    public void A_pool_hands_out_first_what_has_waited_longest()
    {
        var parent = new Node();
        using var host = Given.Stage(parent);
        var pool = new Pooling<PoolObject>(2, static () => new PoolObject(), parent);

        var (first, second, third) = (pool.Get()!, pool.Get()!, pool.Get()!);
        pool.Release(second);
        pool.Release(first);
        third.Destroy();
        pool.Release(third);

        Assert.Equal(["0", "1", "2"], [first.Name, second.Name, third.Name]);
        Assert.Equal((second, first, true), (pool.Get(), pool.Get(), second.Active));
        pool.createMoreIfNeeded = false;
        Assert.Null(pool.Get());
    }

    [Fact]
    public void A_pool_of_several_kinds_hands_out_the_kind_that_is_wanted()
    {
        var rows = new Node();
        using var host = Given.Stage(rows);
        var pool = new ComponetPool<Node>();
        var (picture, text) = (pool.Get(static () => new ImageHSBA(), rows), pool.Get(static () => new LanguageUpdater(), rows));
        pool.ReleaseAll();
        Assert.Equal((2, false, false), (pool.Count, picture.Active, text.Active));

        var plain = pool.Get(typeof(Label), static () => new Label(), rows);
        Assert.NotSame(text, plain);
        Assert.Same(text, pool.Get(static () => new Label(), rows));
        Assert.Equal([picture, plain, text], rows.Children);
        Assert.Equal((1, true), (pool.Count, text.Active));

        pool.ReleaseAll();
        pool.Clear();
        Assert.Empty(rows.Children);
        Assert.StartsWith("obj cannot be null", Assert.Throws<ArgumentNullException>("obj", () => pool.Release(null!)).Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_message_sets_a_badge_and_takes_it_away()
    {
        var button = Kit.Round(Look.Signs.Mail);
        button.Add(new NotificationDisplayer(MessageTypes.ChatMessageCount));
        using var host = Given.Stage(button);

        foreach (var (message, badge) in new (MessageBase, string?)[]
        {
            (new IntMessage { value = 3 }, "3"), (new IntMessage { value = 120 }, "+99"), (new IntMessage(), null),
            (BoolMessage.trueMessage, "!"), (BoolMessage.falseMessage, null),
        })
        {
            MessageManager.SendMessage(MessageTypes.ChatMessageCount, message, now: true);
            Assert.Equal(badge, button.Find<Notification>()?.Text);
        }
    }

    [Fact]
    public void The_dearest_cards_come_last_because_lists_are_placed_in_reverse()
    {
        var tiles = new[] { CardTypes.Freeze_Potion, CardTypes.Footman, CardTypes.Centaur }.Select(static type =>
        {
            var tile = new CardDisplayer();
            tile.Initialize(null, new Card { Type = (int)type, Level = 1 });
            return tile;
        }).ToList();

        tiles.Sort(CardDisplayer.CompareByRarity);
        Assert.Equal([3, 1, 0], tiles.Select(static tile => tile.CardData!.RarityType));
        tiles.Sort(CardDisplayer.CompareByRarityDescending);
        Assert.Equal([0, 1, 3], tiles.Select(static tile => tile.CardData!.RarityType));
        Assert.Equal(0, CardDisplayer.CompareByMana(tiles[0], tiles[0]));
    }

    [Fact]
    public void Every_number_of_the_content_has_a_look()
    {
        using var host = Given.Stage();
        Assert.All(CardData.List, static card => Assert.True(
            ConfigExtraData.TryGetCard(card.Type, out _) && ConfigExtraData.TryGetRarity(card.RarityType, out _)));
        Assert.All(Simulation.Units.UnitData.List, static unit => Assert.True(ConfigExtraData.TryGetUnit(unit.Type, out _)));
        Assert.All(Simulation.Chests.ChestData.Data.Keys, static chest => Assert.True(ConfigExtraData.TryGetChest(chest, out _)));
        Assert.All(Simulation.Arenas.ArenaData.List, static arena => Assert.True(ConfigExtraData.TryGetArena(arena.Type, out _)));
        Assert.All(Simulation.TrophyRoad.TrophyRoadData.Current.Rewards, static step => Assert.True(ConfigExtraData.TryGetTrophyRoad(step.PrefabDataID, out _)));
        Assert.All(Simulation.Inventory.AvatarData.List, static avatar => Assert.True(ConfigExtraData.TryGetAvatar(avatar.Type, out _)));
        Assert.All(Simulation.Inventory.EmoteData.List, static emote => Assert.True(ConfigExtraData.TryGetEmote(emote.Type, out _)));
        Assert.All(Simulation.Inventory.TeamColorData.List, static color => Assert.True(ConfigExtraData.TryGetTeamColor(color.Type, out _)));
        Assert.All(Simulation.Inventory.TowerSkinData.List, static skin => Assert.True(ConfigExtraData.TryGetTowerSkin(skin.Type, out _)));

        host.AllowsErrors = true;
        Assert.False(ConfigExtraData.TryGetCard(999, out _));
        Assert.Equal(["CardPrefabData Not Found in dicitionary. Type: 999"], host.Errors);
    }

    [Fact]
    public void An_emote_that_is_replaced_while_it_plays_leaves_the_button_free()
    {
        var emote = new EmoteDisplayer().Sized(100, 100);
        using var host = Given.Stage(emote);
        emote.Initialize(static pressed => pressed.PlayMain(), (int)EmoteTypes.Mage_Happy);

        host.Tap(emote);
        Assert.True(emote.Playing);
        emote.Initialize(static pressed => pressed.PlayMain(), (int)EmoteTypes.Bowman_sad);
        Assert.False(emote.Playing);

        host.Tap(emote);
        Assert.True(emote.Playing);
        host.Until(() => !emote.Playing);
    }

    [Fact]
    public void A_clans_name_is_already_in_the_order_in_which_it_is_seen()
    {
        var own = SampleGame.Start().Service.ProfileData;
        own.ClanName = "םולש";
        var (clan, battle, line) = (new DisplayPlayerClan(), new BattleResult(), new ClanLine(new PlayerInfo { ClanName = own.ClanName }, size: 20));
        using var host = Given.Stage(clan, battle, line);
        clan.Refresh(own);
        battle.Init(new MatchEnded { Results = { new MatchResult { Profile = own }, new MatchResult { Profile = own } } }, setPlayerLeftSide: true);

        Assert.NotNull(clan.Find<Label>(label => label.Text == own.ClanName));
        Assert.NotNull(battle.Find<Label>(label => label.Text == own.ClanName));
        Assert.NotNull(line.Find<Label>(label => label.Text == own.ClanName));
    }

    [Fact]
    public void The_widest_name_stays_in_its_half_of_the_battle_log()
    {
        var own = SampleGame.Start().Service.ProfileData;
        own.Name = "WWWWWWWWWWWWWWW";
        var battle = new BattleResult().Place(0, 0, 620, 346);
        using var host = Given.Stage(battle);
        battle.Init(new MatchEnded { Results = { new MatchResult { Profile = own }, new MatchResult { Profile = own } } }, setPlayerLeftSide: true);
        host.Frames();

        var left = battle.Find<TextPlayerName>()!;
        Assert.True(left.Corners.LowerLeft.X + left.PlaceOf(own.Name.Length).X < host.Find("Draw").Corners.LowerLeft.X);
    }

    [Fact]
    public void A_badge_grows_over_its_own_button_in_every_language()
    {
        var button = Kit.Round(Look.Signs.Mail);
        using var host = Given.Stage(button);

        var badge = Singleton.Instance.DrawNotification(button, new(-6, -8));
        badge.Word = Words.New;
        host.Seconds(0.5f);
        var width = badge.Width;
        LanguageConfig.Instance.SetLanguage(1);

        Assert.Equal("¡Nuevo!", badge.Text);
        Assert.True(badge.Width > width);
        Assert.Equal(12, badge.Corners.UpperRight.X - button.Corners.UpperRight.X, 0.01);
    }

    [Fact]
    public void The_free_chest_ignores_news_before_the_login_and_then_counts_down()
    {
        var chest = new FreeChestController();
        using var host = Given.Stage(chest);
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);

        var game = SampleGame.Start();
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        host.Tap(chest);
        Assert.Equal(1, game.Service.PlayerData.FreeChestAmount);
        Assert.Single(game.Requests, static request => $"{request}" == "OpenChest(1)");

        game.Later = TimeSpan.FromSeconds(Simulation.Chests.ChestData.SecondsBetweenFreeChests - 3500);
        host.Seconds(0.5f);
        Assert.Equal(2, game.Service.PlayerData.FreeChestAmount);
    }

    [Fact]
    public void Free_chests_that_came_while_the_player_was_away_are_counted_once()
    {
        var game = SampleGame.Start();
        var (player, interval) = (game.Service.PlayerData, Simulation.Chests.ChestData.SecondsBetweenFreeChests);
        (player.FreeChestAmount, player.FreeChestNextTime) = (0, Simulation.Utils.Const.DateTimeToSeconds(SampleGame.Now.AddSeconds(-1.5 * interval)));
        using var host = Given.Stage(new FreeChestController());
        Assert.Equal(1, player.FreeChestAmount);

        player.FreeChestAmount = 3;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        game.Later = TimeSpan.FromSeconds(interval);
        host.Seconds(0.5f);
        Assert.Equal(3, player.FreeChestAmount);
    }

    [Fact]
    public void An_amount_grows_when_the_screen_that_showed_it_is_put_away_and_the_first_coins_arrive()
    {
        var (chest, gold, gems, experience) = (new Node(), Kit.Counter(Look.Treasure.Gold), Kit.Counter(Look.Treasure.Gems), new ExperienceCounter());
        using var host = Given.Stage(gold, gems, experience, chest, new TranslateEffectListener(gold, gems, experience));
        (gold.Value, gems.Value) = (100, 7);

        // The state came long before the chest was opened; that of the prize comes while it is shown.
        gold.Value = 150;
        host.Seconds(2);
        host.Find("150");
        chest.Won(new ChestContents { Gold = 50 });
        chest.Won(new PotentialReward { Content = ContentTypes.Gems, Amount = 3 });
        gems.Value = 10;
        host.Seconds(2);
        host.Find("100");
        host.Find("7");

        chest.Active = false;
        host.Seconds(0.5f);
        host.Find("100");
        host.Seconds(1);
        host.Find("150");
        host.Find("10");
    }

    [Fact]
    public void Experience_counts_through_the_levels()
    {
        var experience = new ExperienceCounter();
        using var host = Given.Stage(experience);
        experience.Show(new ProfileData { Level = 2, Experience = 40 });
        host.Find("40/50");

        experience.Show(new ProfileData { Level = 3, Experience = 5 });
        host.Seconds(1);
        host.Find("5/100");
        host.Find("3");
    }

    [Theory]
    [InlineData(1, 19, 1, 19, 20)]
    [InlineData(1, 75, 3, 5, 100)]
    [InlineData(12, 80000, 13, 80000, 80000)]
    [InlineData(13, 5, 13, 80000, 80000)]
    public void Experience_leads_to_the_next_level_and_fills_the_last(int level, int experience, int fixLevel, int current, int next)
    {
        new ProfileData { Level = level, Experience = experience }.GetFixLevel(out var shownLevel, out var shown, out var needed);
        Assert.Equal((fixLevel, current, next), (shownLevel, shown, needed));
    }
}
