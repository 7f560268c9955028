using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The cards that may be wished for now. A press opens the small menu that all cards have.</summary>
public sealed class CanvasRequestCard : Window
{
    private readonly LanguageUpdater requestCardsArena = Kit.QuietText(Words.YouMayWishFor, 23);
    private readonly Row amounts = Kit.Row();
    private readonly LanguageUpdater textNothing = Kit.QuietText(Words.NothingToWishFor, 28);
    private readonly CardGrid cardsContainer = new() { Padding = new(8, 36, 8, 16) };
    private readonly CardSelection cardSelection = new(Words.Wish, allowUpgrade: false);

    public CanvasRequestCard()
    {
        cardsContainer.Add(cardSelection);
        var view = new ScrollView(cardsContainer).High(800);
        var glide = new ScrollGlide(view);
        view.Add(glide);
        var frame = Kit.Frame(Words.WhatDoYouNeed, Kit.Tray(requestCardsArena, amounts, textNothing), Kit.Scroll(view));
        (frame.Width, frame.Padding) = (690, new(30, 72, 30, 40));
        Add(frame);
        cardSelection.Initialize(
            static tile => MessageManager.SendMessage(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(tile.Card!, canUpgrade: false)), OnClickRequest,
            () => glide.Reveal(cardSelection), glide.Stop);
        cardsContainer.onClicked += tile => cardSelection.Show(tile, activeButtonUse: true);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowRequestCard, () =>
        {
            Refresh();
            Show();
        });
        this.Listen(MessageTypes.UpdateData, RefreshIfOpen);
        this.Listen(MessageTypes.DayCycle, RefreshIfOpen);
        this.Listen<IntMessage>(MessageTypes.OnRequestCard, card =>
        {
            ServiceProvider.gameService.ClanRequestCard(card.value);
            Hide();
        });
    }

    private void RefreshIfOpen()
    {
        if (ActiveInTree)
            Refresh();
    }

    private void Refresh()
    {
        var game = ServiceProvider.gameService;
        var (player, profile, now) = (game.PlayerData, game.ProfileData, game.Date);
        requestCardsArena.SetValue(0, $"{profile.ArenaLevel + 1}");
        // How many copies one request brings, for each rarity.
        amounts.Clear();
        foreach (var rarity in RarityData.List)
        {
            if (GameLogic.CanRequestRarity(player, profile, rarity.Type, now) && ArenaData.TryGetDonationData(profile.ArenaLevel, rarity.Type, out var donation))
                amounts.Add(Plate(rarity.Type, donation.RequestAmount));
        }

        foreach (var tile in cardsContainer.Tiles)
            tile.Active = false;
        foreach (var card in profile.Cards.Values)
        {
            if (CanRequest(card.Type))
                cardsContainer.Show(card).Active = true;
        }

        cardsContainer.Sort(CompareWishes);
        var hasAny = cardsContainer.Tiles.Any(static tile => tile.Active);
        (textNothing.Active, requestCardsArena.Active, amounts.Active) = (!hasAny, hasAny, hasAny);
    }

    private static bool CanRequest(int cardType)
    {
        var game = ServiceProvider.gameService;
        return CardData.TryGet(cardType, out var card) && GameLogic.CanRequestCard(game.PlayerData, game.ProfileData, cardType, card.RarityType, game.Date);
    }

    /// <summary>The common cards first, and among them those that cost most elixir.</summary>
    private static int CompareWishes(CardDisplayer x, CardDisplayer y)
    {
        var byRarity = RarityOf(x) - RarityOf(y);
        return byRarity != 0 ? byRarity : CardDisplayer.CompareByMana(x, y);

        static int RarityOf(CardDisplayer tile) => CardData.Data[tile.Card!.Type].RarityType;
    }

    private static Node Plate(int rarity, int amount)
    {
        var text = Kit.Title(ConfigExtraData.TryGetRarity(rarity, out var look) ? look.rarityName : null, 25);
        (text.PostText, text.FitsBox) = ($" x{amount}", true);
        var plate = new Node { Name = "Rarity" }.Place(0, 0, 190, 46);
        plate.Add(new ImageHSBA(Sprites.Row(CardFrame.Of((Rarity)rarity))), text.Fill(10, 0, 10, 4));
        return plate;
    }

    /// <summary>The rules may have changed their answer since the card was chosen. Then its tile goes, and the window stays.</summary>
    private void OnClickRequest(CardDisplayer tile)
    {
        var cardType = tile.Card!.Type;
        if (CanRequest(cardType))
        {
            MessageManager.SendMessage(MessageTypes.OnRequestCard, new IntMessage { value = cardType }, now: true);
            return;
        }

        Log.Exception(new InvalidOperationException($"[OnClickRequest] Invalid Request Card: {cardType}"));
        Refresh();
    }
}
