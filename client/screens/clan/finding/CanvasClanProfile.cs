using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Messages.ClanData.Types;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>One clan with its members. What can be done depends on who looks.</summary>
public sealed class CanvasClanProfile : Window
{
    private readonly Stack<ClanData> clanHistory = [];
    private readonly Frame frame;
    private readonly Node loading = new Node { Name = "Loading" }.High(500);
    private readonly Column panelData;
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly Label textDescription = Kit.Written(size: 25);
    private readonly Label textShortId = Kit.Value("", 24).On(SKTextAlign.Left);
    private readonly ImageHSBA flag = new() { Name = "Flag" };
    private readonly Label textCountry = Kit.Value("", 24).On(SKTextAlign.Left);
    private readonly Label textRating = Fact();
    private readonly Label textMembers = Fact();
    private readonly Label textDonations = Fact();
    private readonly LanguageUpdater textAccess = new(null, 28, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };
    private readonly Label textRequiredRating = Fact();
    private readonly BlockButton buttonJoin = Kit.Gold(Words.JoinThisClan, Signs.Friends);
    private readonly LanguageUpdater textWhyNot = Kit.QuietText(null, 26);
    private readonly Row panelMember;
    private readonly BlockButton buttonLeave = Kit.Cancel(Words.Leave, Signs.Leave);
    private readonly BlockButton buttonMessage = Kit.Button(Words.LetterToAll, Signs.Megaphone);
    private readonly BlockButton buttonEdit = Kit.Button(Words.Change, Signs.Edit);
    private readonly Countdown textTimeLeft = Kit.Countdown(22);
    private readonly BlockButton buttonBack = new(Palette.Sky, null, Signs.Back, isRound: true) { Name = "Back", IgnoresLayout = true };
    private readonly RowList<ClanProfileData> members = Kit.List(570, static () => new ButtonClanMember(), spacing: 5);
    private readonly PopUp panelEditor = new() { Name = "Editor" };
    private readonly ClanEditor clanEditor = new(isNew: false);
    private readonly CanvasRequestJoin canvasRequestJoin = new();
    private readonly CanvasClanBroadcast panelClanBroadcast = new();
    private readonly PopupConfirmation leavePopup = new(Words.LeaveTheClan, Words.Stay, Words.Leave);

    // Clans that have a letter from the player and haven't answered it.
    private readonly HashSet<Guid> asked = [];
    private readonly ClanErrand joining;
    private readonly ClanErrand leaving;
    private readonly ClanErrand writing;
    private readonly ClanErrand editing;
    private ClanData? clanData;

    /// <summary>What the player has last made of the clan.</summary>
    private ClanData edited = new();
    private (Words Warning, string Name) toldOfLeaving;

    public CanvasClanProfile()
    {
        joining = new(this, ClanMessageTypes.RequestJoin, UpdatePanelActions);
        leaving = new(this, ClanMessageTypes.Leave, UpdatePanelActions);
        writing = new(this, ClanMessageTypes.BroadcastMessage, UpdatePanelActions);
        editing = new(this, ClanMessageTypes.ClanEdit, UpdatePanelActions);
        var head = new Node { Name = "Head" }.High(146);
        head.Add(new ImageHSBA(Sprites.Tray).Place(0, 0, 146, 146), clanEmblemDisplayer.Place(9, 8, 128, 128), textDescription.Place(164, 0, 490, 100),
            textShortId.Place(164, 108, 170, 34), flag.Place(342, 112, 42, 28), textCountry.Place(394, 108, 258, 34));
        textShortId.Color = textCountry.Color = Palette.QuietOnPaper;
        textDescription.FitsBox = true;

        panelMember = Kit.Row(buttonLeave, buttonMessage, buttonEdit);
        foreach (var button in new[] { buttonLeave, buttonMessage, buttonEdit, buttonJoin })
            button.High(90);
        buttonLeave.Label.FontSize = buttonMessage.Label.FontSize = buttonEdit.Label.FontSize = 28;
        buttonJoin.Label.FontSize = 40;
        buttonMessage.Add(textTimeLeft.Place(0, -30, 213, 26));
        (textTimeLeft.Color, textTimeLeft.Outline) = (Palette.White, Palette.Ink);

        var dots = Kit.Text(null, 80);
        loading.Add(dots, new AnimThreePoints(dots));
        panelData = Kit.Column(head, Facts(), buttonJoin, textWhyNot, panelMember, members);
        panelData.Spacing = 14;
        frame = Kit.Frame(Words.Clan, loading, panelData);
        (frame.Width, frame.Padding) = (708, new(24, 66, 24, 36));
        frame.Title.Literal = true;
        buttonBack.AnchorMin = buttonBack.AnchorMax = new(0, 1);
        (buttonBack.Size, buttonBack.AnchoredPosition) = (new(58, 62), new(22, -18));
        frame.Add(buttonBack);
        Add(frame);

        var save = Kit.Confirm(Words.Save, Signs.Check);
        var form = Kit.Frame(Words.ChangeTheClan, clanEditor, save);
        (form.Width, form.Padding) = (692, new(32, 80, 32, 42));
        panelEditor.Add(form);
        var front = new SubCanvasOrderer(5);
        front.Add(panelEditor);
        Add(front);

        frame.ButtonClose.onClick = OnClickClose;
        buttonBack.onClick += Hide;
        buttonJoin.onClick += OnClickJoin;
        buttonJoin.onClickDisabled += () =>
        {
            if (asked.Contains(clanData!.ClanId))
                buttonJoin.Refuse(Words.TheyHaveYourLetter);
            else
                buttonJoin.Refuse();
        };
        buttonLeave.onClick += OnClickLeave;
        buttonMessage.onClick += () => panelClanBroadcast.Show(clanData!, writing.Begin);
        buttonEdit.onClick += OnClickEdit;
        save.onClick += SaveProfile;
    }

    /// <summary>A member's profile that was opened from a clan leads back to it.</summary>
    protected override bool StaysBelow => true;

    /// <summary>Closes the editor first. While a clan is on its way, the player may give up.</summary>
    public override void Hide()
    {
        if (panelEditor.ActiveInTree)
        {
            panelEditor.Hide();
            return;
        }

        // A clan that hasn't come yet isn't in the history.
        if (!loading.Active)
            clanHistory.TryPop(out _);
        base.Hide();
    }

    /// <summary>A window in front has closed: the clan that was shown before it comes back.</summary>
    public override void Restore()
    {
        if (!clanHistory.TryPeek(out var before))
        {
            Hide();
            return;
        }

        var isSame = before.ClanId.Equals(clanData?.ClanId);
        clanData = before;
        Refresh(isSame);
        base.Restore();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoadingClanProfile, OnLoadingClanProfile);
        this.Listen<ClanData>(MessageTypes.ShowClanProfile, OnShowClanProfile);
        this.Listen(MessageTypes.RefreshClan, OnRefreshClan);
        this.Listen(MessageTypes.RefreshSocial, OnRefreshSocial);
        this.Listen<ClanServiceMessage>(MessageTypes.OnReciveClanBroadcastMessange, OnReciveClanBroadcast);
        this.Listen<ClanServiceMessage>(MessageTypes.ClanLetterSent, OnLetterSent);
        this.Listen<ClanServiceMessage>(MessageTypes.ResponseJoinRequest, OnLetterAnswered);
        canvasRequestJoin.AddOver(this);
        panelClanBroadcast.AddOver(this);
        leavePopup.AddOver(this);
    }

    private static Label Fact() => new("", 28, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };

    private Node Facts()
    {
        var facts = new Node { Name = "Facts" }.High(146);
        Place(0, Treasure.Trophy, Words.Trophies, textRating);
        Place(1, Signs.Friends, Words.Members, textMembers);
        Place(2, Signs.Give, Words.GivenThisWeek, textDonations);
        Place(3, Stats.Shield, Words.WhoMayJoin, textAccess);
        Place(4, Signs.Lock, Words.TrophiesNeeded, textRequiredRating, columns: 2);
        return facts;

        void Place(int index, Action<Brush> icon, Words name, Label value, int columns = 1)
        {
            const float width = 212, gap = 12;
            var (x, y) = (index % 3 * (width + gap), index / 3 * 76);
            var wide = columns * width + (columns - 1) * gap;
            var title = Kit.QuietText(name, 19).On(SKTextAlign.Left);
            (title.Wraps, title.FitsBox) = (false, true);
            facts.Add(new ImageHSBA(Sprites.Tray).Place(x, y, wide, 70), Kit.Icon(icon).Place(x + 10, y + 10, 50, 50),
                title.Place(x + 70, y + 6, wide - 78, 24), value.Place(x + 70, y + 28, wide - 78, 36));
        }
    }

    private void OnLoadingClanProfile()
    {
        // All windows at once may have been closed meanwhile.
        if (!IsOpen)
            clanHistory.Clear();
        (loading.Active, panelData.Active, buttonBack.Active) = (true, false, false);
        frame.Title.Word = Words.Clan;
        frame.Title.PostText = "";
        Show();
    }

    private void OnShowClanProfile(ClanData? clan)
    {
        // The player has given up waiting, or there is no such clan.
        if (!IsOpen)
            return;
        if (clan == null)
        {
            base.Hide();
            return;
        }

        clanData = clan;
        clanHistory.Push(clan);
        Refresh(keepsPlace: false);
    }

    private void Refresh(bool keepsPlace)
    {
        if (clanData is not { } clan)
            return;

        (loading.Active, panelData.Active, buttonBack.Active) = (false, true, HasHistory);
        frame.Title.Word = null;
        frame.Title.PostText = clan.Name;
        clanEmblemDisplayer.Show(clan.EmblemIcon, clan.EmblemColor);
        textDescription.Text = clan.Description;
        textShortId.Text = $"#{clan.ShortId}";
        var country = ConfigExtraData.CountryOf(clan.CountryCode);
        (flag.Sprite, textCountry.Text) = (country?.m_flag, country?.m_name ?? "");
        textRating.Text = $"{clan.Rating}";
        textMembers.Text = $"{clan.MemberCount}/{ConfigData.config.ClanMaxMembers}";
        textDonations.Text = $"{clan.WeekDonations}";
        textAccess.Word = ClanEditor.accessWords[(int)clan.AccessType];
        textRequiredRating.Text = $"{ArenaData.arenasByLevel[Math.Clamp(clan.RequiredArenaLevel, 0, ArenaData.arenasByLevel.Count - 1)].Trophies}";
        members.Show(clan.Members.OrderByDescending(static member => member.Profile.Rating), from: keepsPlace ? null : 0);
        UpdatePanelActions();
    }

    private void UpdatePanelActions()
    {
        panelMember.Active = buttonJoin.Active = textWhyNot.Active = false;
        textTimeLeft.Stop();
        if (clanData is not { } clan)
            return;

        var game = ServiceProvider.gameService;
        if (game.ClanData is not { } own)
        {
            ShowWhyNot(
                clan.AccessType == AccessTypes.Private ? Words.ClanRequestJoinNotAllowed
                : clan.MemberCount >= ConfigData.config.ClanMaxMembers ? Words.ClanIsFull
                : game.ProfileData.ArenaLevel < clan.RequiredArenaLevel ? Words.ClanRequestJoinReqsNotMet
                : null);
            buttonJoin.Active = !textWhyNot.Active;
            var hasLetter = clan.AccessType == AccessTypes.InviteOnly && asked.Contains(clan.ClanId);
            buttonJoin.Interactable = !hasLetter && !joining.IsOpen;
            buttonJoin.Label.Word = hasLetter ? Words.LetterSent : clan.AccessType == AccessTypes.Public ? Words.JoinThisClan : Words.AskToJoin;
            return;
        }

        if (!own.ClanId.Equals(clan.ClanId))
        {
            ShowWhyNot(Words.OneClanAtATime);
            return;
        }

        panelMember.Active = true;
        buttonEdit.Active = ClanLogic.CanEditClanProfile(game.ProfileData.ClanMemberType);
        buttonMessage.Active = ClanLogic.CanSendBroadcast(game.ProfileData.ClanMemberType);
        (buttonLeave.Interactable, buttonEdit.Interactable) = (!leaving.IsOpen, !editing.IsOpen);

        var left = TimerUtils.PauseLeft(clan.LastBroadcastMessage, ConfigData.config.ClanMinBroadcastIntervalSeconds);
        buttonMessage.Interactable = left <= 0 && !writing.IsOpen;
        textTimeLeft.Active = left > 0;
        // The countdown stands above its button, which only some members have.
        panelMember.Padding = new(0, left > 0 && buttonMessage.Active ? 20 : 0, 0, 0);
        if (left > 0)
            textTimeLeft.Start(left, UpdatePanelActions);
    }

    private void ShowWhyNot(Words? reason)
    {
        textWhyNot.Word = reason;
        textWhyNot.Active = reason != null;
    }

    private void OnRefreshClan()
    {
        if (!ActiveInTree || ServiceProvider.gameService.ClanData is not { } own || !own.ClanId.Equals(clanData?.ClanId))
            return;
        clanData = own;
        if (editing.IsOpen && IsEdited(own))
            editing.End();
        // The player has agreed to something else.
        if (leavePopup.IsOpen && WarnOfLeaving() != toldOfLeaving)
            leavePopup.Hide();
        Refresh(keepsPlace: true);
    }

    /// <summary>The player has been let in or sent away while looking at a clan.</summary>
    private void OnRefreshSocial()
    {
        // When a player joins a clan, all other requests to join are withdrawn.
        if (ServiceProvider.gameService.ClanData != null)
            asked.Clear();
        joining.End();
        leaving.End();
        if (leavePopup.IsOpen)
            leavePopup.Hide();
        OnRefreshClan();
        if (panelData.ActiveInTree)
            Refresh(keepsPlace: true);
    }

    private void OnReciveClanBroadcast(ClanServiceMessage message)
    {
        if (clanData == null)
            return;
        clanData.LastBroadcastMessage = message.ClanData?.LastBroadcastMessage ?? clanData.LastBroadcastMessage;
        writing.End();
        UpdatePanelActions();
    }

    private void OnLetterSent(ClanServiceMessage letter)
    {
        if (letter.Type != ClanMessageTypes.RequestJoin)
            return;
        asked.Add(letter.ClanId);
        joining.End();
        if (!panelData.ActiveInTree)
            return;
        UpdatePanelActions();
        Singleton.Instance.FloatingTextManager.Show(Words.TheyHaveYourLetter, buttonJoin.Position);
    }

    /// <summary>The clan has said no, so the player may ask it again.</summary>
    private void OnLetterAnswered(ClanServiceMessage answer)
    {
        if (answer.ClanId is { } clan && asked.Remove(clan) && panelData.ActiveInTree)
            UpdatePanelActions();
    }

    private void OnClickClose()
    {
        if (HasHistory && !panelEditor.ActiveInTree)
        {
            CloseAllClans();
        }
        else
        {
            Hide();
        }
    }

    private void CloseAllClans()
    {
        clanHistory.Clear();
        CloseAll();
    }

    private void OnClickJoin()
    {
        if (clanData!.AccessType == AccessTypes.InviteOnly)
        {
            canvasRequestJoin.Show(clanData, joining.Begin);
            return;
        }

        joining.Begin();
        ServiceProvider.gameService.RequestJoinClan(clanData.ClanId, "");
        CloseAllClans();
    }

    private void OnClickLeave()
    {
        toldOfLeaving = WarnOfLeaving();
        leavePopup.Show(clanData!.EmblemIcon, clanData.EmblemColor, toldOfLeaving.Warning, toldOfLeaving.Name, () =>
        {
            leaving.Begin();
            ServiceProvider.gameService.LeaveClan();
            CloseAllClans();
        });
    }

    /// <summary>What becomes of the clan, and who leads it then.</summary>
    private (Words Warning, string Name) WarnOfLeaving()
    {
        // The highest rank follows the leader, and within it who has been there longest.
        var me = ServiceProvider.gameService.ProfileData;
        var next = clanData!.Members.Select(static member => member.Profile).Where(member => !me.PlayerId.Equals(member.PlayerId))
            .OrderBy(static member => member.ClanMemberType).ThenBy(static member => member.ClanJoinDate).FirstOrDefault();
        return next == null ? (Words.ClanEndsWithYou, "")
            : ClanLogic.MemberTypesIsUnique(me.ClanMemberType) ? (Words.LeadsWithoutYou, next.Name)
            : (Words.WishesEnd, "");
    }

    private void OnClickEdit()
    {
        panelEditor.ShowPopUp();
        clanEditor.Show(clanData!.Clone());
    }

    private void SaveProfile()
    {
        edited = clanEditor.Save();
        editing.Begin();
        ServiceProvider.gameService.EditClan(edited);
        panelEditor.Hide();
    }

    private bool IsEdited(ClanData clan)
    {
        var wanted = clan.Clone();
        wanted.EditProfile(edited);
        return wanted.Equals(clan);
    }
}
