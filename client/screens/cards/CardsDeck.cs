using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The deck editor: on the board the eight cards that fight, below them everybody else. Each change goes to the server at
/// once. When the server knows better, its decks are shown.
/// </summary>
internal sealed class CardsDeck : Node
{
    private static readonly Padding gridPadding = new(14, 0, 14, 0);

    private readonly DeckSlots slots = new();
    private readonly DeckBoard board = new();
    private readonly LanguageUpdater languageCardsFound = Kit.Title(Words.Found, 30).On(SKTextAlign.Left);
    private readonly BlockButton buttonOrderCards = Kit.Button(Words.Level, Signs.Sort);
    private readonly CardGrid collection = new() { ShowsUpgrades = true, Padding = gridPadding };
    private readonly CardGrid missing = new() { Padding = gridPadding };
    private readonly Node missingTitle = new Node { Name = "Missing" }.High(56);
    private readonly Column parentContainers = new() { Name = "Others", Spacing = 14, FitsHeight = true };
    private readonly CardSelection cardSelection = new();
    private readonly LanguageUpdater whereTo = Kit.Title(Words.WhereTo, 36).High(100);
    private readonly CardToUse cardToUse;
    private readonly Column content = new() { Name = "Content", Padding = new(12, 8, 12, 40) };
    private readonly ScrollView view;
    private readonly ScrollGlide glide;

    private readonly List<Deck> cardsDecks = [];

    /// <summary>The tiles below the board, of all cards that there are.</summary>
    private readonly Dictionary<int, CardDisplayer> cardDisplayersDict = [];

    /// <summary>New cards that the player hasn't looked at.</summary>
    private readonly HashSet<int> notifications = [];

    private int activeDeck;
    private bool initialized;

    public CardsDeck()
    {
        cardToUse = new(board);
        whereTo.Active = false;
        buttonOrderCards.Label.FontSize = 28;
        missingTitle.Add(Kit.Title(Words.NotFoundYet, 30).On(SKTextAlign.Left).Fill(left: 16));
        var header = new Node { Name = "Header" }.High(90);
        header.Add(languageCardsFound.Place(16, 18, 400, 56), buttonOrderCards.Place(456, 12, 240, 76));
        parentContainers.Add(header, collection, missingTitle, missing);
        content.Add(slots, board, parentContainers, whereTo, cardToUse, cardSelection);
        view = new(content);
        glide = new(view);
        Add(view, glide);
    }

    /// <summary>The section's button tells how many cards are new.</summary>
    public Action<int>? onNotifications;

    private static ProfileData Profile => ServiceProvider.gameService.ProfileData;
    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    private IList<int> Deck => cardsDecks[activeDeck].Cards;

    /// <summary>Once, when the player is known.</summary>
    public void Initialize()
    {
        if (initialized)
            return;
        initialized = true;

        foreach (var definition in CardData.List)
            AddTile(definition.Type);
        var isRepaired = TakeDecks();
        foreach (var deck in cardsDecks)
        {
            for (var i = 0; i < deck.Cards.Count; i++)
            {
                if (deck.Cards[i] == CardData.NONE || Profile.Cards.ContainsKey(deck.Cards[i]))
                    continue;
                deck.Cards[i] = CardData.NONE;
                isRepaired = true;
            }
        }

        slots.onClicked = OnClickSlotButton;
        buttonOrderCards.onClick += OnClickOrderCards;
        collection.onClicked = OnClickCardCollection;
        missing.onClicked = OnClickCardMissing;
        cardSelection.Initialize(OnClickInfoCard, OnClickUseCard, () => glide.Reveal(cardSelection), glide.Stop);
        cardToUse.Initialize(OnShowCardToUse, OnHideCardToUse);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);

        Sort((OrderTypes)Math.Clamp(Preferences.GetInt(PreferenceKeys.CardOrder), 0, (int)OrderTypes.Count - 1));
        ShowDeck();
        foreach (var type in ServiceProvider.userHistory.cards.GetNew())
        {
            if (!cardDisplayersDict.TryGetValue(type, out var tile))
                continue;
            if (tile.Active)
                ShowNotification(type);
            else
                ServiceProvider.userHistory.cards.SetViewed(type);
        }

        if (isRepaired)
            Save();
    }

    private void AddTile(int type)
    {
        var isOwned = Profile.Cards.TryGetValue(type, out var card);
        var tile = (isOwned ? collection : missing).Show(card ?? new Card { Type = type });
        if (!isOwned)
            tile.Lock(interactive: true);
        tile.Button.Landmark($"card {type}");
        cardDisplayersDict[type] = tile;
    }

    /// <summary>Takes over the profile's decks, each with a place for every card. True when something was missing.</summary>
    private bool TakeDecks()
    {
        var isRepaired = false;
        cardsDecks.Clear();
        cardsDecks.AddRange(Profile.Decks.Select(static deck => deck.Clone()));
        if (cardsDecks.Count == 0)
            cardsDecks.Add(new Deck());
        foreach (var deck in cardsDecks)
        {
            while (deck.Cards.Count < Const.DECK_SIZE)
            {
                deck.Cards.Add(CardData.NONE);
                isRepaired = true;
            }
        }

        activeDeck = Profile.ActiveDeck;
        if (activeDeck >= 0 && activeDeck < cardsDecks.Count)
            return isRepaired;
        activeDeck = 0;
        return true;
    }

    /// <summary>The service keeps what it gets, and this list goes on changing.</summary>
    private void Save() => ServiceProvider.gameService.SaveDecks(activeDeck, [.. cardsDecks.Select(static deck => deck.Clone())]);

    /// <summary>Lays the open deck on the board, and everybody else below it.</summary>
    private void ShowDeck()
    {
        var (cost, cards) = (0, 0);
        for (var i = 0; i < board.Cards.Count; i++)
        {
            var tile = board.Cards[i];
            var card = Profile.Cards.GetValueOrDefault(Deck[i]);
            if (!Equals(tile.Card, card) || tile.onClicked == null)
                tile.Initialize(OnClickCardDeck, card);
            if (tile.CardData is not { } data)
                continue;
            cost += data.ElixirCost;
            cards++;
        }

        slots.Show(cardsDecks.Count, activeDeck);
        slots.ShowCost(cost, cards);
        ShowOthers();
    }

    private void ShowOthers()
    {
        var isAnybodyLeft = false;
        foreach (var tile in collection.Tiles)
        {
            tile.Active = !Deck.Contains(tile.Card!.Type);
            isAnybodyLeft |= tile.Active;
        }

        collection.Active = isAnybodyLeft;
        missing.Active = missingTitle.Active = missing.Tiles.Count > 0;
        languageCardsFound.PostText = $": {collection.Tiles.Count}/{cardDisplayersDict.Count}";
    }

    private void Sort(OrderTypes order, bool glides = false)
    {
        buttonOrderCards.Label.Word = order.Name();
        collection.Sort(order, glides);
        missing.Sort(order, glides);
    }

    private void OnClickOrderCards()
    {
        var order = collection.OrderType.Next();
        Preferences.Set(PreferenceKeys.CardOrder, (int)order);
        Sort(order, glides: true);
    }

    private void OnClickSlotButton(int index)
    {
        if (glide.IsScrolling || collection.IsSortingOut || missing.IsSortingOut)
            return;
        Singleton.Instance.SoundPlayer.PlayChangeTab();
        if (index == activeDeck)
            return;

        activeDeck = index;
        ShowDeck();
        board.Pop();
        Save();
    }

    private void OnClickCardDeck(CardDisplayer tile)
    {
        if (cardToUse.Active)
            PlaceCard(tile);
        else
            cardSelection.Show(tile, activeButtonUse: false);
    }

    private void OnClickCardCollection(CardDisplayer tile)
    {
        RemoveNotification(tile.Card!.Type);
        cardSelection.Show(tile, activeButtonUse: true);
    }

    private void OnClickCardMissing(CardDisplayer tile) => cardSelection.Show(tile, activeButtonUse: false);

    private static void OnClickInfoCard(CardDisplayer tile) =>
        MessageManager.SendMessage(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(tile.Card!, canUpgrade: true), now: true);

    private void OnClickUseCard(CardDisplayer tile) => cardToUse.Show(tile.Card!, cardDisplayersDict[tile.Card!.Type]);

    private void OnShowCardToUse()
    {
        (parentContainers.Active, whereTo.Active) = (false, true);
        slots.Block(true, activeDeck);
        board.Sways = true;
        glide.ToTop();
    }

    private void OnHideCardToUse()
    {
        (parentContainers.Active, whereTo.Active) = (true, false);
        slots.Block(false, activeDeck);
        board.Sways = false;
    }

    /// <summary>Both cards fly past each other.</summary>
    private void PlaceCard(CardDisplayer tile)
    {
        var place = board.Cards.Index().First(card => card.Item == tile).Index;
        var (arriving, leaving) = (cardToUse.card!.Type, Deck[place]);
        var (from, to) = (Where(cardToUse.CardDisplayer), Where(tile));
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardPlace);
        Deck[place] = arriving;
        cardToUse.Hide();
        ShowDeck();
        Save();

        content.Arrange();
        tile.FlyFrom(from.Middle, from.Width);
        if (cardDisplayersDict.TryGetValue(leaving, out var returned))
            returned.FlyFrom(to.Middle, to.Width);
    }

    private void OnUpdateData()
    {
        var (isFound, isChanged) = (false, false);
        foreach (var card in Profile.Cards.Values)
        {
            if (!cardDisplayersDict.TryGetValue(card.Type, out var tile) || tile.Above<CardGrid>() == collection && Equals(tile.Card, card))
                continue;
            isChanged = true;
            if (tile.Above<CardGrid>() == missing)
            {
                isFound = true;
                tile.Unlock();
                tile.Face.ShowUpgrades();
                collection.Take(tile);
                ShowNotification(card.Type);
            }

            tile.Refresh(card, 0);
        }

        var isOther = IsOtherDeck();
        if (isOther)
        {
            TakeDecks();
            if (cardToUse.Active)
                cardToUse.Hide();
        }

        if (!isFound && !isChanged && !isOther)
            return;
        if (isFound || collection.OrderType == OrderTypes.ByLevel)
            Sort(collection.OrderType);
        ShowDeck();
    }

    /// <summary>The server has refused a change, or the player has got another deck.</summary>
    private bool IsOtherDeck()
    {
        var decks = Profile.Decks;
        if (decks.Count != cardsDecks.Count || Profile.ActiveDeck != activeDeck)
            return decks.Count > 0;
        for (var i = 0; i < decks.Count; i++)
        {
            for (var place = 0; place < cardsDecks[i].Cards.Count; place++)
            {
                if (cardsDecks[i].Cards[place] != (place < decks[i].Cards.Count ? decks[i].Cards[place] : CardData.NONE))
                    return true;
            }
        }

        return false;
    }

    private void ShowNotification(int type)
    {
        notifications.Add(type);
        cardDisplayersDict[type].IsNew = true;
        onNotifications?.Invoke(notifications.Count);
    }

    private void RemoveNotification(int type)
    {
        if (!notifications.Remove(type))
            return;
        cardDisplayersDict[type].IsNew = false;
        ServiceProvider.userHistory.cards.SetViewed(type);
        onNotifications?.Invoke(notifications.Count);
    }

    private static (Vector2 Middle, float Width) Where(CardDisplayer tile) => (tile.ToView(tile.Size / 2), tile.Width);
}
