using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;

namespace Client.Tests.Cards;

public class DeckTests
{
    [Fact]
    public void A_card_takes_the_place_of_another()
    {
        using var screen = Open();
        var before = screen.Game.ProfileData.CurrentDeck.Cards.ToArray();
        var chosen = Others(screen)[0];

        screen.Host.Tap(Tile(screen, $"card {chosen}"));
        screen.Host.Seconds(0.4f);
        screen.Host.Tap("Use");
        screen.Host.Seconds(0.4f);
        screen.Host.Tap(Tile(screen, "deck 2"));
        screen.Host.Seconds(0.5f);

        int[] after = [.. before];
        after[2] = chosen;
        var saved = Assert.Single(screen.Game.Requests, static request => request.Name == "SaveDecks");
        Assert.Equal(after, ((IReadOnlyList<Deck>)saved.Arguments[1]!)[0].Cards);
        Assert.Contains(before[2], Others(screen));
        Assert.DoesNotContain(chosen, Others(screen));
    }

    [Fact]
    public void What_a_deck_costs_is_written_as_the_language_does()
    {
        using var screen = Open();
        var cost = screen.Host.Find<DeckSlots>().Find<Label>(static label => label.Text.Contains('.', StringComparison.Ordinal))!;
        var expected = cost.Text.Replace('.', ',');

        LanguageConfig.Instance.SetLanguage(1);

        Assert.Equal(expected, cost.Text);
    }

    [Fact]
    public void A_press_beside_keeps_everything_as_it_was()
    {
        using var screen = Open();
        var others = Others(screen);

        screen.Host.Tap(Tile(screen, $"card {others[0]}"));
        screen.Host.Seconds(0.4f);
        screen.Host.Tap("Use");
        screen.Host.Seconds(0.4f);
        Assert.Empty(Others(screen));
        screen.Host.Tap(30, 1100);
        screen.Host.Frames(2);

        Assert.Equal(others, Others(screen));
        Assert.DoesNotContain("SaveDecks", screen.Asked);
    }

    [Fact]
    public void Five_presses_come_back_to_the_first_order_and_each_is_kept()
    {
        using var screen = Open();
        var first = Others(screen);
        var orders = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            screen.Host.Tap(screen.Host.Find<BlockButton>(static button => button.Icon != null && button.Width == 240));
            // The second press comes while tiles still glide.
            screen.Host.Frames(3);
            orders.Add(ServiceProvider.host.Platform.Preferences.GetInt("OrderCardType"));
        }

        screen.Host.Seconds(0.5f);
        Assert.Equal([1, 2, 3, 4, 0], orders);
        Assert.Equal(first, Others(screen));
    }

    [Fact]
    public void Decks_that_can_not_be_are_mended_once()
    {
        using var screen = Open(static profile =>
        {
            profile.ActiveDeck = 7;
            profile.Decks[0].Cards[1] = 9999;
            for (var i = 0; i < 3; i++)
                profile.Decks[1].Cards.RemoveAt(5);
        });

        var (active, decks) = Saved(screen);
        Assert.Equal(0, active);
        Assert.All(decks, static deck => Assert.Equal(8, deck.Cards.Count));
        Assert.Equal((0, 0), (decks[0].Cards[1], decks[1].Cards[7]));
    }

    [Fact]
    public void The_server_knows_better()
    {
        using var screen = Open();
        screen.Host.Tap("2");
        Assert.Equal(1, Saved(screen).Active);

        screen.Game.ProfileData.ActiveDeck = 0;
        screen.Game.ProfileData.Decks[0].Cards[0] = Others(screen)[0];
        screen.Send(MessageTypes.UpdateData);

        Assert.Equal(screen.Game.ProfileData.CurrentDeck.Cards, Board(screen));
        Assert.Single(screen.Asked, static name => name == "SaveDecks");
    }

    [Fact]
    public void A_card_that_is_found_while_tiles_glide_joins_the_others()
    {
        Given.Start();
        var found = CardData.List.Last().Type;
        using var screen = Open(profile => profile.Cards.Remove(found));
        Assert.DoesNotContain(found, Others(screen));
        screen.Host.Tap(screen.Host.Find<BlockButton>(static button => button.Icon != null && button.Width == 240));

        screen.Game.ProfileData.Cards[found] = new Card { Type = found, Level = 1, Amount = 1 };
        screen.Send(MessageTypes.UpdateData);
        screen.Host.Seconds(0.5f);

        Assert.Contains(found, Others(screen));
        screen.Host.Find($"Found: {CardData.List.Count}/{CardData.List.Count}");
        screen.Host.Find("New!");
    }

    [Theory]
    [InlineData(2, 2, 3)]
    [InlineData(4, 0, 4)]
    public void An_emote_fills_a_free_place_or_takes_one(int had, int place, int count)
    {
        using var screen = Open(emotes: had);
        var emote = screen.Game.PlayerData.InventoryEmotes[5];
        OpenEmotes(screen);

        screen.Host.Tap(screen.Host.Find<EmoteDisplayer>(tile => tile.EmoteId == emote));
        screen.Host.Seconds(0.4f);
        screen.Host.Tap("Use");
        screen.Host.Seconds(0.4f);
        if (had == 4)
            screen.Host.Tap(screen.Host.Find<EmoteDisplayer>(tile => tile.EmoteId == screen.Game.PlayerData.EmoteDeck[0]));

        Assert.Equal((count, emote), (screen.Game.PlayerData.EmoteDeck.Count, screen.Game.PlayerData.EmoteDeck[place]));
    }

    [Fact]
    public void The_note_about_the_first_emote_keeps_its_outline()
    {
        using var screen = Open(emotes: 2);
        OpenEmotes(screen);

        screen.Host.Tap(screen.Host.Find<EmoteDisplayer>(tile => tile.EmoteId == screen.Game.PlayerData.InventoryEmotes[2]));
        screen.Host.Seconds(0.5f);

        Assert.InRange(screen.Host.Find<EmoteSelection>().Corners.LowerLeft.X, 4, 50);
    }

    [Fact]
    public void A_tower_is_chosen_or_leads_to_the_pass()
    {
        using var screen = Open();
        var passes = screen.Hear<IntMessage>(MessageTypes.ShowCanvasVelkinPass);
        OpenEmotes(screen);

        screen.Host.Tap(Tower(TowerSkinTypes.Ice));
        Assert.Equal("ChangeTowerSkin(3)", screen.Game.Requests[^1].ToString());
        var other = screen.Host.Find<TowerSkinDisplayer>(tile => !screen.Game.PlayerData.InventoryTowerSkins.Contains(tile.Type));
        screen.Host.Tap(other);

        var tier = Simulation.Seasons.SeasonData.Current.Tiers[Assert.Single(passes).value - 1];
        Assert.Contains(tier.PassRewards[0].PotentialRewards, reward => reward.Type == other.Type);

        TowerSkinDisplayer Tower(TowerSkinTypes type) => screen.Host.Find<TowerSkinDisplayer>(tile => tile.Type == (int)type);
    }

    private static void OpenEmotes(Opened screen)
    {
        screen.Host.Tap("Emotes and towers");
        screen.Host.Frames(2);
    }

    private static Node Tile(Opened screen, string landmark) => Landmark.Find(screen.Host.Stage, landmark)!.Target;

    private static int[] Board(Opened screen) => [.. screen.Host.Find<DeckBoard>().Cards.Select(static tile => tile.Card?.Type ?? 0)];

    /// <summary>Who is shown below the board, in that order.</summary>
    private static int[] Others(Opened screen)
    {
        var grid = screen.Host.Find<CanvasDecks>().Find<CardGrid>()!;
        return grid.ActiveInTree ? [.. grid.Tiles.Where(static tile => tile.Active).Select(static tile => tile.Card!.Type)] : [];
    }

    private static (int Active, IReadOnlyList<Deck> Decks) Saved(Opened screen)
    {
        var request = Assert.Single(screen.Game.Requests, static request => request.Name == "SaveDecks");
        return ((int)request.Arguments[0]!, (IReadOnlyList<Deck>)request.Arguments[1]!);
    }

    private static Opened Open(Action<ProfileData>? prepare = null, int emotes = 4)
    {
        var screen = Opened.With(game =>
        {
            prepare?.Invoke(game.ProfileData);
            while (game.PlayerData.EmoteDeck.Count > emotes)
                game.PlayerData.EmoteDeck.RemoveAt(emotes);
            game.PlayerData.InventoryTowerSkins.Add([(int)TowerSkinTypes.Default, (int)TowerSkinTypes.Ice]);
            SampleDecks.AnswerLikeAServer(game);
            return new CanvasDecks();
        });
        screen.Send(MessageTypes.LoginSucceeded);
        return screen;
    }
}
