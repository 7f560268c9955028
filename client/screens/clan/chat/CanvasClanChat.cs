using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>The talk of the player's clan: the clan above, what was said, and below that what one can do.</summary>
public sealed partial class CanvasClanChat : TabPanel
{
    private const float HeaderHeight = 106;
    private const float BarHeight = 128;
    private const float Slide = 0.2f;

    private readonly ButtonClanInfoChat buttonClanInfoChat = new();
    private readonly ChatMessageList messages = new();
    private readonly ClipPlayer rising;
    private readonly Node panelButtons = new() { Name = "Actions" };
    private readonly Node panelSendText = new() { Name = "Writing", Active = false };
    private readonly ReboundButton buttonShowText;
    private readonly BlockButton buttonShowEmote = new(Palette.Ivory, null, SocialSigns.Smile);
    private readonly BlockButton buttonRequestCard = Kit.Button(null, SocialSigns.Wish);
    private readonly Node timeLeftContainer = new() { Name = "Next wish", Active = false };
    private readonly Countdown textTimeLeftRequestCard = Kit.Countdown(22);
    private readonly BlockButton buttonFriendlyBattle = new(Palette.Orange, Words.Battle, Stats.Battle);
    private readonly RTLInput inputTextChat = new(Words.SaySomething);
    private readonly ClanChatEmotes clanChatEmotes = new();
    private readonly ClanErrand wishing;
    private bool isSocialFocused;
    private Routine? clock;

    public CanvasClanChat()
    {
        // Hidden, and yet listening: the clan's history comes before the login is announced.
        StartsHidden = true;
        rising = new(messages) { UsesRealTime = true };
        wishing = new(this, ClanMessageTypes.CardRequest, UpdateRequestCardTimer);
        challenge = new(this, ClanMessageTypes.FriendlyMatch, UpdateFriendlyBattle);
        var placeholder = Kit.QuietText(Words.SaySomething, 25).On(SKTextAlign.Left);
        (placeholder.Wraps, placeholder.FitsBox) = (false, true);
        var field = new ImageHSBA(Sprites.Field);
        buttonShowText = new(field, Kit.Icon(Signs.Chat).Place(14, 17, 50, 50), placeholder.Place(74, 18, 180, 46))
        {
            TargetGraphic = field,
            TmpText = placeholder,
            spriteButtonDisable = Sprites.Row(Buttons.Disabled),
        };
        buttonFriendlyBattle.Label.FontSize = 26;
        timeLeftContainer.Add(new ImageHSBA(Sprites.Toast), textTimeLeftRequestCard.Fill(left: 8, right: 8, bottom: 3));
        (textTimeLeftRequestCard.Color, textTimeLeftRequestCard.Outline) = (Palette.White, Palette.Ink);
        panelButtons.Add(buttonShowText.Place(12, 14, 268, 84), buttonShowEmote.Place(290, 12, 100, 90), buttonRequestCard.Place(400, 12, 120, 90),
            buttonFriendlyBattle.Place(530, 12, 178, 90), timeLeftContainer.Place(398, -14, 124, 38));
        var (buttonCloseText, buttonSendText) = (Kit.Close(), Kit.Confirm(null, SocialSigns.Send));
        panelSendText.Add(buttonCloseText.Place(14, 22, 64, 68), inputTextChat.Place(92, 14, 484, 84), buttonSendText.Place(590, 12, 118, 90));

        var bar = new Node { Name = "Bar" };
        bar.Add(new ImageHSBA(MenuPictures.Shelf), panelButtons, panelSendText);
        (bar.AnchorMin, bar.AnchorMax, bar.Pivot, bar.SizeDelta) = (new(0, 0), new(1, 0), new(0.5f, 0), new(0, BarHeight));
        Add(messages.Fill(top: HeaderHeight, bottom: BarHeight), Kit.Planks(HeaderHeight).Place(-20, 0, 760, HeaderHeight), buttonClanInfoChat.Place(12, 4, 696, 92), OwnOffer(), bar,
            clanChatEmotes, new PopupMessageMenu(), new PopupMessageLimitDonations());

        buttonShowText.onClick += OnShowText;
        buttonCloseText.onClick += OnHideText;
        buttonSendText.onClick += SendText;
        inputTextChat.Submitted += _ => SendText();
        inputTextChat.EditEnded += _ =>
        {
            // The back key closes the field. After a press elsewhere it stays: the player may want to send the text or read on.
            if (!Stage.Pointers.Touches.Any(static touch => touch.Began))
                OnHideText();
        };
        buttonShowEmote.onClick += OnShowEmotes;
        clanChatEmotes.onSend += emote => Send(new Chat { MessageType = Chat.Types.ChatMessageTypes.Emote, Emote = emote });
        clanChatEmotes.onHide += () =>
        {
            ShowButtons();
            rising.Stop();
            messages.Fill(top: HeaderHeight, bottom: BarHeight);
        };
        _ = new ButtonSendMessage(buttonRequestCard, MessageTypes.ShowRequestCard);
        // A press on the disabled button only shakes it: the countdown beside it says why.
        buttonRequestCard.onClickDisabled += buttonRequestCard.Refuse;
        buttonFriendlyBattle.onClick += OnFriendlyBattle;
    }

    /// <summary>The player looks at the section, or has left it.</summary>
    public void SetFocus(bool focusSocial)
    {
        isSocialFocused = focusSocial;
        var focused = ActiveInTree && isSocialFocused;
        messages.SetFocused(focused);
        clock?.Stop();
        clock = focused ? Run(Clock()) : null;
        if (focused)
            UpdateRequestCardTimer();
    }

    public override void Toggle(bool active)
    {
        base.Toggle(active);
        SetFocus(isSocialFocused);
        if (active)
            messages.GoToSeparator();
    }

    /// <summary>The player has just founded the clan.</summary>
    public void Celebrate(ClanData clan) => Add(new FoundedClan(clan, buttonClanInfoChat));

    /// <summary>The player has joined this clan, or it has changed.</summary>
    public void SetClan(ClanData clan)
    {
        buttonClanInfoChat.Init(clan);
        SetFriedlyMembersData(clan);
    }

    /// <summary>The player is in no clan any more.</summary>
    public void LeaveClan()
    {
        EndFriendlyBattle();
        messages.DestroyChatDisplayers();
    }

    protected override void Created()
    {
        this.Listen<ClanServiceMessage>(MessageTypes.Chat, OnChat);
        this.Listen<ClanEvents>(MessageTypes.FullChat, messages.OnFullChat);
        this.Listen<ProfileData>(MessageTypes.ClanPlayerLeft, messages.OnPlayerLeft);
        this.Listen(MessageTypes.RefreshClan, OnRefreshClan);
        this.Listen(MessageTypes.UpdateData, UpdateRequestCardTimer);
        this.Listen<IntMessage>(MessageTypes.OnRequestCard, _ => wishing.Begin());
        this.Listen<ClanServiceMessage>(MessageTypes.OnFriendlyMatchRequest, OnFriendlyMatchRequest);
        this.Listen<FriendlyMatchResult>(MessageTypes.OnFriendlyMatchResult, OnFriendlyMatchResult);
        this.Listen<BoolMessage>(MessageTypes.ClanChatBlock, OnClanChatBlock);
    }

    private IEnumerator Clock()
    {
        while (true)
        {
            messages.ShowAges();
            yield return Wait.RealSeconds(5);
        }
    }

    private void OnChat(ClanServiceMessage message)
    {
        if (ServiceProvider.gameService.PlayerData.PlayerId.Equals(message.CardRequest?.PlayerId))
            wishing.End();
        messages.ReceiveChatMessage(message);
    }

    private void OnRefreshClan()
    {
        if (ServiceProvider.gameService.ClanData is not { } clan)
            return;
        SetClan(clan);
        messages.ShowMembers();
    }

    /// <summary>Shows how long it takes until the player may ask for the next card.</summary>
    private void UpdateRequestCardTimer()
    {
        if (!ActiveInTree)
            return;
        var left = TimerUtils.PauseLeft(ServiceProvider.gameService.PlayerData.LastDonationRequest, ConfigData.config.RequestDonationPeriod);
        timeLeftContainer.Active = left > 0;
        buttonRequestCard.Interactable = left <= 0 && !isBlocked && !wishing.IsOpen;
        if (left > 0)
            textTimeLeftRequestCard.Start(left, UpdateRequestCardTimer);
        else
            textTimeLeftRequestCard.Stop();
    }

    private void OnShowText()
    {
        inputTextChat.Limit = ConfigData.config.ClanMaxChatMessageCharacters;
        (panelButtons.Active, panelSendText.Active) = (false, true);
        SlideIn(panelSendText);
        inputTextChat.Edit();
    }

    private void OnHideText()
    {
        if (!panelSendText.Active)
            return;
        panelSendText.Active = false;
        ShowButtons();
        SlideIn(panelButtons);
    }

    private void ShowButtons()
    {
        panelButtons.Active = true;
        // Its countdown has stood still meanwhile.
        UpdateRequestCardTimer();
    }

    /// <summary>The text appears in the chat when the server sends it to the clan.</summary>
    private void SendText()
    {
        var text = RTLTextDetector.Tidy(inputTextChat.Text).Trim();
        if (text != "")
            Send(new Chat { Text = text });
        inputTextChat.InitValues("");
        OnHideText();
    }

    private void Send(Chat chat)
    {
        ServiceProvider.gameService.SendChat(chat);
        messages.GoToLastMessage();
    }

    private void OnShowEmotes()
    {
        panelButtons.Active = false;
        clanChatEmotes.Show();
        // The talk rises with them.
        rising.Play(new Clip(Slide).Move((float bottom) => messages.Fill(top: HeaderHeight, bottom: bottom), (0, BarHeight), (Slide, clanChatEmotes.Height, Ease.Out)));
    }

    private static void SlideIn(Node panel) => new ClipPlayer(panel) { UsesRealTime = true }.Play(
        new Clip(Slide).Move((float x) => panel.AnchoredPosition = new(x, 0), (0, 120), (Slide, 0, Ease.Out)));
}
