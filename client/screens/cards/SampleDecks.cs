using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The section with the windows that it opens, as a player who has been around for a while sees it.</summary>
internal sealed class SampleDecks : Node
{
    private readonly CanvasDecks decks = new();

    public SampleDecks()
    {
        var game = Prepare();
        var profile = game.ProfileData;
        // Two decks are still to come.
        profile.Level = 7;
        foreach (var card in CardData.List.TakeLast(3))
            profile.Cards.Remove(card.Type);
        foreach (var card in profile.Cards.Values.Where(static card => card.Type % 5 == 0))
            card.Amount = RarityData.AmountToUpgrade(card.Level) + 3;
        foreach (var deck in profile.Decks)
        {
            for (var i = 0; i < deck.Cards.Count; i++)
            {
                if (!profile.Cards.ContainsKey(deck.Cards[i]))
                    deck.Cards[i] = CardData.NONE;
            }
        }

        game.PlayerData.InventoryTowerSkins.Add([(int)TowerSkinTypes.Default, (int)TowerSkinTypes.Ice]);
        Add(decks, new CanvasTopMenu(), new CanvasCardInfo(), new CanvasLevelUp());
    }

    /// <summary>What is done once the player is known.</summary>
    public Action<SampleDecks>? Opens { get; init; }

    public static Node CardInfo(CardTypes type) => new Shown<CanvasCardInfo>(new CanvasCardInfo(), window =>
    {
        var profile = Prepare().ProfileData;
        if (!profile.Cards.TryGetValue((int)type, out var card))
            card = profile.Cards.Values.First();
        card.Amount = RarityData.AmountToUpgrade(card.Level) + 3;
        window.OnShow(card, canUpgrade: true);
    });

    public static Node FromFriends() => new Shown<Node>(new Node(), static page =>
    {
        var cards = ServiceProvider.gameService.ProfileData.Cards.Keys.Take(2).ToArray();
        CanvasCardReceived.Show(page, [new("Bramble", cards[0], 2), new("Old Moss", cards[0], 1), new("Pip", cards[0], 1), new("Hazel", cards[1], 3)]);
    });

    public void ChooseFirst()
    {
        Arrange();
        decks.Find<CardGrid>()!.onClicked!(decks.Find<CardGrid>()!.Tiles.First(static tile => tile.Active));
    }

    public void ShowEmotes() => decks.Find<TabControllerPro>()!.ChangeTab(1);

    /// <summary>Agrees to everything that the rules allow.</summary>
    internal static void AnswerLikeAServer(SampleGame game)
    {
        game.Answer("UpgradeCard", arguments =>
        {
            if (!GameLogic.UpgradeCard(game.PlayerData, game.ProfileData, (int)arguments[0]!, (bool)arguments[1]!))
                return;
            MessageManager.SendMessage(MessageTypes.CardUpgraded);
            MessageManager.SendMessage(MessageTypes.UpdateData);
        });
        game.Answer("ChangeTowerSkin", arguments =>
        {
            game.PlayerData.TowerSkin = (int)arguments[0]!;
            MessageManager.SendMessage(MessageTypes.UpdateData);
        });
        game.Answer("SaveDecks", arguments =>
        {
            game.ProfileData.ActiveDeck = (int)arguments[0]!;
            game.ProfileData.Decks.Clear();
            game.ProfileData.Decks.Add((IReadOnlyList<Deck>)arguments[1]!);
        });
        game.Answer("SaveEmoteDeck", arguments =>
        {
            int[] deck = [.. (IReadOnlyList<int>)arguments[0]!];
            game.PlayerData.EmoteDeck.Clear();
            game.PlayerData.EmoteDeck.Add(deck);
        });
    }

    protected override void Started()
    {
        SampleGame.Update(MessageTypes.LoginSucceeded);
        SampleGame.Update();
        Opens?.Invoke(this);
    }

    private static SampleGame Prepare()
    {
        var game = (SampleGame)(object)ServiceProvider.gameService;
        AnswerLikeAServer(game);
        return game;
    }
}
