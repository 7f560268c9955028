using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI.Cards;
using OrvClient.Utils;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

internal sealed class CardRequestWrapper(ClanCardRequest cardRequest) : IMessageWrapper
{
    public uint DateTime => cardRequest.DateTime;

    /// <summary>None for a card that this game doesn't know, or for somebody who has left.</summary>
    public ChatDisplayer? GetChatDisplayer()
    {
        if (ChatDisplayer.Member(cardRequest.PlayerId) == null)
        {
            ServiceProvider.host.Platform.CrashReports.Report(new InvalidOperationException("Invalid CardRequest: member not in clan."));
            return null;
        }

        return CardData.TryGet(cardRequest.CardType, out var card) ? new ChatDisplayerRequestCard(cardRequest, card) : null;
    }
}

/// <summary>A member wishes for a card. The others may give their copies.</summary>
internal sealed class ChatDisplayerRequestCard : ChatDisplayer
{
    private readonly ClanCardRequest request;
    private readonly CardData cardData;
    private readonly TextPlayerName textPlayerName = new(28);
    private readonly LanguageUpdater textWishes = Kit.QuietText(Words.WishesFor, 22).On(SKTextAlign.Left);
    private readonly CardDisplay cardDisplay = new();
    private readonly LanguageUpdater textInfoSlider = Kit.QuietText(Words.Received, 20).On(SKTextAlign.Left);
    private readonly AnimatedSliderAndText sliderCardReceived = Kit.Bar();
    private readonly Countdown timeUntilGiving = Kit.Countdown(24);
    private readonly BlockButton buttonDonate = Kit.Confirm(Words.Give, Signs.Give);
    private readonly BlockButton buttonInfoLimit = new(Palette.Sky, null, Exclamation, isRound: true);
    private readonly ClanErrand giving;
    private int myDonationAmount;

    public ChatDisplayerRequestCard(ClanCardRequest request, CardData cardData)
    {
        (this.request, this.cardData) = (request, cardData);
        giving = new(this, ClanServiceMessage.Types.ClanMessageTypes.CardDonation, Refresh);
        myDonationAmount = request.Donations.Where(static donation => IsOwn(donation.PlayerId)).Sum(static donation => donation.Amount);
        Lie(164, Talk.Wish);
        var cardName = Kit.Text(ConfigExtraData.TryGetCard(cardData.Type, out var look) ? look.cardName : null, 30).On(SKTextAlign.Left);
        (cardName.Wraps, cardName.FitsBox, textInfoSlider.Wraps) = (false, true, false);
        (timeUntilGiving.Color, timeUntilGiving.Outline) = (Palette.White, Palette.Ink);
        Add(cardDisplay.Place(18, 10, 108, 138), textPlayerName, textWishes,
            cardName.Place(144, 44, 310, 36), textInfoSlider.Place(144, 79, 300, 24), sliderCardReceived.Place(146, 108, 300, 36), timeUntilGiving.Place(146, 106, 300, 36),
            buttonDonate.Place(474, 42, 204, 92), buttonInfoLimit.Place(640, 0, 44, 47));
        cardDisplay.Init(cardData, canUpgrade: true, locked: false, setActive: true);
        sliderCardReceived.Show(request.CurrentAmount, request.TotalAmount);
        ShowMembers();
        buttonDonate.onClick += OnClickDonate;
        buttonDonate.onClickDisabled += () =>
        {
            if (WhyNot() is { } reason)
                buttonDonate.Refuse(reason);
        };
        buttonInfoLimit.onClick += () => MessageManager.SendMessage(MessageTypes.ShowClanDonationLimit, new PopupMessageMenuData { rectTransform = buttonInfoLimit });
    }

    private static ProfileData Profile => ServiceProvider.gameService.ProfileData;

    /// <summary>Seconds before a newcomer may give for wishes that are older than the membership.</summary>
    private int Wait => request.DateTime < Profile.ClanJoinDate ? TimerUtils.PauseLeft(Profile.ClanJoinDate, ConfigData.config.ClanMinCoolDownDonationSeconds) : 0;

    private Card OwnCard => Profile.Cards.TryGetValue(request.CardType, out var card) ? card : new Card { Type = request.CardType };

    public override void OnAdded()
    {
        // A member has one wish at a time.
        MessageManager.SendMessage(MessageTypes.NewRequestCard, request, now: true);
        this.Listen<ClanCardRequest>(MessageTypes.NewRequestCard, newer =>
        {
            if (newer.PlayerId.Equals(request.PlayerId))
                Destroy();
        });
        this.Listen<ClanServiceMessage>(MessageTypes.ClanDonation, OnClanDonation);
        this.Listen(MessageTypes.UpdateData, Refresh);
    }

    public override void ShowMembers()
    {
        if (Member(request.PlayerId) is not { } member)
            return;

        textPlayerName.SetName(member.Name, member.HasPass);
        var width = Math.Min(textPlayerName.PreferredWidth + 4, 190);
        textPlayerName.Place(144, 12, width, 34);
        textWishes.Place(152 + width, 14, 130, 32);
    }

    public override void OnPlayerLeft(ProfileData player)
    {
        if (request.PlayerId.Equals(player.PlayerId))
            Destroy();
    }

    // A countdown ends while the talk is hidden.
    protected override void Appeared() => Refresh();

    /// <summary>The player has just chosen it in the window above.</summary>
    protected override void Started()
    {
        if (IsOwn(request.PlayerId) && TimerUtils.SecondsSince(request.DateTime) < 2)
            cardDisplay.FlyFrom(Engine.Stage.View / 2, 168);
    }

    protected override void OnBlocked() => Refresh();

    protected override void OpenMenu(PointerEvent e) => ShowMenu(textPlayerName, request.PlayerId, textPlayerName.Text);

    /// <summary>Shows the viewer's own copies, and whether they may be given.</summary>
    private void Refresh()
    {
        var own = OwnCard;
        cardDisplay.Refresh(own, disableOnLevel0: true, maxLevel: RarityData.TryGet(cardData.RarityType, out var rarity) && own.Level >= rarity.MaxLevel, plusAmount: 0);

        var isOpen = Wait <= 0;
        textInfoSlider.Word = isOpen ? Words.Received : Words.YouCanGiveIn;
        timeUntilGiving.Active = !isOpen;
        sliderCardReceived.TextMesh.Visible = isOpen;
        sliderCardReceived.BarProgress.Visible = isOpen;
        if (isOpen)
            timeUntilGiving.Stop();
        else if (ActiveInTree)
            timeUntilGiving.Start(Wait, Refresh);

        var canGive = WhyNot() == null;
        cardDisplay.SetActiveCard(canGive || IsOwn(request.PlayerId));
        buttonDonate.Interactable = canGive && !giving.IsOpen;
    }

    /// <summary>What keeps the viewer from giving now; null when nothing does.</summary>
    private Words? WhyNot()
    {
        if (IsOwn(request.PlayerId))
            return Words.OwnWish;
        if (ChatBlockState)
            return Words.BattleIsArranged;
        if (Wait > 0)
            return Words.ClanDonationCoolDown;
        if (request.CurrentAmount >= request.TotalAmount)
            return Words.ClanCardDonationFull;
        if (!ClanLogic.GetArenaDonationData(request.CardType, Profile.ArenaLevel, out var donation))
            return Words.ClanCardDonationInvalid;
        if (myDonationAmount >= donation.DonateAmount)
            return Words.ClanCardDonationLimitExceeded;
        if (OwnCard.Amount <= 0)
            return Words.NoCopyToGive;
        var value = RarityData.TryGet(cardData.RarityType, out var rarity) ? rarity.DonationValue : 0;
        return Profile.DayDonations + value > ArenaData.arenasByLevel[Profile.ArenaLevel].DailyDonationLimit ? Words.GivenEnoughToday : null;
    }

    private void OnClickDonate()
    {
        giving.Begin();
        ServiceProvider.gameService.ClanDonateCard(request.PlayerId, request.CardType);
    }

    private void OnClanDonation(ClanServiceMessage gift)
    {
        if (!request.PlayerId.Equals(gift.TargetMember) || gift.CardDonation?.CardType != request.CardType)
            return;

        request.CurrentAmount++;
        sliderCardReceived.Show(request.CurrentAmount, request.TotalAmount);
        sliderCardReceived.Pop(0.9f);
        if (IsOwn(gift.PlayerId))
        {
            giving.End();
            myDonationAmount++;
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, transform = sliderCardReceived });
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Exp, transform = cardDisplay });
        }

        Refresh();
        if (request.CurrentAmount < request.TotalAmount)
            return;
        PlaySound(Sounds.Reward);
        var height = Height;
        Clips = true;
        new ClipPlayer(this) { UsesRealTime = true }.Play(new Clip(1).Move(value => this.High(value), (0, height), (0.8f, height), (1, 0, Ease.In)));
        Destroy(1);
    }

    private static void Exclamation(Brush brush) => brush.Cord("M40 14 L40 44 M40 62 L40 63", Palette.Ivory, 13);
}
