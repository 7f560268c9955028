using Client.Tests.UI;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Units;
using Simulation.Utils;

namespace Client.Tests.Cards;

public class UpgradeTests
{
    private const int Type = (int)CardTypes.Footman;

    [Fact]
    public void The_level_rises_after_the_answer()
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = 1000 });
        var playing = screen.Hear<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying);
        var flights = screen.Hear<TranslateEffectMessage>(MessageTypes.ShowTranslateEffect);
        var gold = screen.Game.PlayerData.Gold;

        screen.Host.Tap("Upgrade");
        screen.Host.Seconds(2);
        Assert.True(screen.Game.PlayerData.Gold < gold);
        Assert.Equal("2", LevelShown(screen));
        // However often the player closes it, the window waits for the server.
        Window.CloseWindow();
        Assert.Equal([true], Values(playing));

        screen.Send(MessageTypes.CardUpgraded);
        screen.Send(MessageTypes.UpdateData);
        screen.Host.Seconds(1.5f);
        Assert.Equal("3", LevelShown(screen));
        screen.Host.Seconds(4);
        Assert.Equal([true, false], Values(playing));
        Assert.Equal(ParticleTypes.Exp, Assert.Single(flights).particleTypes);
        Window.CloseWindow();
        Assert.Null(Window.Current);
    }

    [Fact]
    public void Taps_that_end_the_celebration_pay_for_nothing_more()
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = 1000 });
        var playing = screen.Hear<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying);
        screen.Host.Tap("Upgrade");
        screen.Send(MessageTypes.CardUpgraded);

        for (var i = 0; i < 6; i++)
        {
            screen.Host.Seconds(0.2f);
            screen.Host.Tap(450, 962);
        }

        Assert.Equal([true, false], Values(playing));
        Assert.Equal(["UpgradeCard"], screen.Asked);
        screen.Host.Seconds(1);
        screen.Host.Tap("Upgrade");
        Assert.Equal(["UpgradeCard", "UpgradeCard"], screen.Asked);
    }

    /// <summary>As when the season pass arrives, which shows itself.</summary>
    [Fact]
    public void Cards_can_be_opened_after_an_upgrade_was_put_away()
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = 1000 });
        var playing = screen.Hear<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying);
        screen.Host.Tap("Upgrade");
        screen.Host.Seconds(0.5f);

        Window.CloseAll();
        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(new Card { Type = Type }, canUpgrade: true));

        Assert.IsType<CanvasCardInfo>(Window.Current);
        Assert.Equal([true, false], Values(playing));
    }

    [Fact]
    public void A_refused_upgrade_is_not_celebrated()
    {
        var card = new Card { Type = Type, Level = 2, Amount = 1000 };
        using var screen = Open(card);
        var playing = screen.Hear<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying);
        var flights = screen.Hear<TranslateEffectMessage>(MessageTypes.ShowTranslateEffect);

        screen.Host.Tap("Upgrade");
        screen.Host.Seconds(0.5f);
        screen.Game.ProfileData.Cards[Type] = card;
        screen.Send(MessageTypes.UpdateData);
        screen.Host.Seconds(0.5f);

        Assert.Equal([true, false], Values(playing));
        Assert.Empty(flights);
        screen.Host.Tap("Upgrade");
        Assert.Equal(["UpgradeCard", "UpgradeCard"], screen.Asked);
    }

    [Theory]
    [InlineData(0, 1000, true, "")]
    [InlineData(0, 0, true, "")]
    [InlineData(100_000, 0, true, "")]
    [InlineData(100_000, 1000, false, "UpgradeCard")]
    public void A_card_needs_copies_and_gold(int gold, int copies, bool asksForGold, string asked)
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = copies }, gold);
        var shortages = screen.Hear<GoldInsufficientMessage>(MessageTypes.NotEnoughGold);
        screen.Send(MessageTypes.UpdateData);
        Assert.Equal(gold == 0 && copies > 0, screen.Host.Find<PriceButton>().Value.Color == PriceButton.TooDear);

        screen.Host.Tap("Upgrade");

        Assert.Equal(asked, string.Join(' ', screen.Asked));
        if (copies == 0)
            screen.Host.Find("You need more copies of this card");
        if (asksForGold && copies > 0)
            Assert.Equal(RarityData.Data[0].UpgradeCost[2], Assert.Single(shortages).gold);
        else
            Assert.Empty(shortages);
    }

    [Fact]
    public void What_one_card_lacks_is_not_said_of_the_next()
    {
        const string lack = "You need more copies of this card";
        using var screen = Open(new Card { Type = Type, Level = 2 });
        screen.Host.Tap("Upgrade");
        screen.Host.Frames();
        screen.Host.Find(lack);
        Window.CloseWindow();

        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(new Card { Type = (int)CardTypes.Bowman }, canUpgrade: true));

        Assert.False(screen.Shows(lack));
    }

    [Fact]
    public void A_card_that_is_not_found_yet_shows_its_first_level()
    {
        using var screen = Open(card: null);

        screen.Host.Find($"{HitPoints(1)}");
        Assert.Equal("1", screen.Host.Find<CardFace>().TextLevel.Text);
        Assert.False(screen.Shows("Upgrade"));
        screen.Host.Tap("At level 9");
        screen.Host.Seconds(0.5f);
        screen.Host.Find($"{HitPoints(9)}");
        Window.CloseWindow();

        Assert.False(screen.Game.ProfileData.Cards.ContainsKey(Type));
    }

    [Fact]
    public void A_legendary_card_begins_where_friends_fight()
    {
        using var screen = Opened.With(static () => new CanvasCardInfo());
        var legendary = CardData.List.First(static card => card.RarityType == (int)RarityTypes.Legendary).Type;
        screen.Game.ProfileData.Cards.Remove(legendary);

        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(new Card { Type = legendary }, canUpgrade: false));

        Assert.False(screen.Host.Find<BlockButton>(static button => button.Label.Text == "At level 9").Interactable);
    }

    [Fact]
    public void A_new_level_waits_until_the_card_has_been_admired()
    {
        using var screen = Opened.With(static () => new CanvasLevelUp());

        screen.Send(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.trueMessage);
        screen.Send(MessageTypes.PlayerLevelUp);
        screen.Send(MessageTypes.PlayerLevelUp);
        Assert.Null(Window.Current);
        screen.Send(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.falseMessage);
        screen.Host.Seconds(2.5f);
        screen.Host.Find($"{screen.Game.ProfileData.Level}");
        screen.Host.Tap(10, 1200);
        screen.Host.Tap("Great!");

        Assert.Null(Window.Current);
        screen.Send(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.falseMessage);
        Assert.Null(Window.Current);
    }

    [Fact]
    public void A_new_level_follows_the_card_without_a_glimpse_of_its_window()
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = 1000 });
        screen.Host.Stage.Add(new CanvasLevelUp());
        screen.Host.Tap("Upgrade");
        var celebration = screen.Host.Find<CardUpgrade>();
        screen.Send(MessageTypes.CardUpgraded);
        screen.Send(MessageTypes.PlayerLevelUp);

        while (celebration.IsPlaying)
            screen.Host.Frames();

        Assert.IsType<CanvasLevelUp>(Window.Current);
    }

    /// <summary>During the first steps there is no server: only the card's own news come.</summary>
    [Fact]
    public void Experience_never_falls_when_a_card_gets_better()
    {
        using var screen = Opened.With(game =>
        {
            (game.ProfileData.Level, game.ProfileData.Experience) = (1, 0);
            game.PlayerData.Gold = 100_000;
            game.ProfileData.Cards[Type] = new Card { Type = Type, Level = 2, Amount = 1000 };
            game.Answer("UpgradeCard", arguments => GameLogic.UpgradeCard(game.PlayerData, game.ProfileData, (int)arguments[0]!, (bool)arguments[1]!));
            var node = new Engine.Node();
            node.Add(new CanvasTopMenu(), new CanvasCardInfo());
            return node;
        });
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(new Card { Type = Type }, canUpgrade: true));
        screen.Host.Seconds(0.5f);
        var bar = screen.Host.Find<ExperienceCounter>().Find<AnimatedSliderAndText>()!;
        screen.Host.Tap("Upgrade");
        screen.Send(MessageTypes.CardUpgraded);

        var shown = new List<string> { bar.TextMesh.Text };
        for (var i = 0; i < 600; i++)
        {
            screen.Host.Frames();
            if (shown[^1] != bar.TextMesh.Text)
                shown.Add(bar.TextMesh.Text);
        }

        Assert.Equal(["0/20", "1/20", "2/20", "3/20", "4/20", "5/20"], shown);
    }

    private static int HitPoints(int level) => UnitData.Data[(int)UnitTypes.Footman].HpMax[level - 1];

    private static IEnumerable<bool> Values(List<BoolMessage> messages) => messages.Select(static message => message.value);

    private static string LevelShown(Opened screen) => screen.Host.Find<CardFace>(static face => face.Width > 250).TextLevel.Text;

    /// <summary>Roads and lists show kinds of cards. How many of one the player has stands in its window all the same.</summary>
    [Fact]
    public void A_kind_of_card_shows_the_copies_of_the_player()
    {
        using var screen = Open(new Card { Type = Type, Level = 2, Amount = 3 });
        Window.CloseWindow();

        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(new Card { Type = Type }, canUpgrade: false));

        screen.Host.Find("3/4");
        Assert.False(screen.Shows("Upgrade"));
    }

    /// <summary>The window of a card that the player owns, or doesn't, as the deck editor opens it.</summary>
    private static Opened Open(Card? card, int gold = 100_000)
    {
        var screen = Opened.With(game =>
        {
            game.PlayerData.Gold = gold;
            game.ProfileData.Cards.Remove(Type);
            if (card != null)
                game.ProfileData.Cards[Type] = card.Clone();
            game.Answer("UpgradeCard", arguments => GameLogic.UpgradeCard(game.PlayerData, game.ProfileData, (int)arguments[0]!, (bool)arguments[1]!));
            return new CanvasCardInfo();
        });
        screen.Send(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(card ?? new Card { Type = Type }, canUpgrade: true));
        screen.Host.Seconds(0.5f);
        return screen;
    }
}
