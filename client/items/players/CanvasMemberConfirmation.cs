using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Asks before a player's place in a clan changes. Sending away and inviting come with a few words.</summary>
public sealed class CanvasMemberConfirmation : Window
{
    private readonly AvatarDisplayer avatar = new();
    private readonly TextPlayerName textName = new(30) { Align = SKTextAlign.Center };
    private readonly Label textFrom = Kit.Value("", 26);
    private readonly Label textTo = Kit.Value("", 28);
    private readonly ImageHSBA arrow = new() { Name = "Arrow" };
    private readonly LanguageUpdater textDescription = Kit.Text(null);
    private readonly RTLInput textMessage = new RTLInput(Words.ComeAndPlay) { Wraps = true }.High(150);
    private readonly BlockButton buttonCancel = Kit.Button(Words.Cancel);
    private readonly BlockButton buttonOk = Kit.Confirm(Words.Promote);
    private readonly Frame frame;
    private MemberConfirmationAction action;
    private ProfileData profileData = new();
    private Action? callback;

    public CanvasMemberConfirmation()
    {
        var tray = new Node().High(196);
        textFrom.Color = Palette.QuietOnPaper;
        textFrom.FitsBox = textTo.FitsBox = true;
        tray.Add(new ImageHSBA(Sprites.Tray), avatar.Place(237, 16, 110, 110), textName.Place(142, 134, 300, 40),
            textFrom.Place(16, 62, 200, 40), arrow.Place(366, 48, 56, 56), textTo.Place(424, 56, 152, 40));
        buttonCancel.Label.FontSize = buttonOk.Label.FontSize = 34;
        frame = Kit.Frame(Words.Promote, tray, textDescription, textMessage, Kit.Row(buttonCancel, buttonOk));
        Add(frame);
        buttonCancel.onClick += Hide;
        buttonOk.onClick += OnClickOK;
    }

    private static Words RankOf(ClanMemberTypes type) => ConfigExtraData.memberTypesWords[(int)type];

    /// <param name="sending">Hears that an invitation is about to go.</param>
    public void Show(MemberConfirmationAction asked, ProfileData target, Action? sending = null)
    {
        // A copy: the profile below follows the clan, and this window only holds for the rank that it names.
        (action, profileData, callback) = (asked, target.Clone(), sending);
        avatar.Initialize(null, target.Avatar, target.TeamColor);
        textName.SetName(target.Name, target.HasPass);
        textDescription.SetValue(0, Kit.InText(target.Name));
        switch (asked)
        {
            case MemberConfirmationAction.Promote:
                ShowRank(Words.Promote, Signs.Up, Permissions(target).NextRank);
                if (ClanLogic.MemberTypesIsUnique(Permissions(target).NextRank))
                    WarnOfStepDown();
                break;
            case MemberConfirmationAction.Demote:
                ShowRank(Words.Demote, Signs.Down, Permissions(target).PreviousRank);
                break;
            case MemberConfirmationAction.Expell:
                ShowWriting(Words.SendAway, Signs.Leave, Words.HasToFindAnother, Words.WeNeedGivers, RankOf(target.ClanMemberType).GetText(), Words.Gone.GetText());
                break;
            case MemberConfirmationAction.Invite:
                ShowWriting(Words.Invite, Signs.Arrow, Words.GetsALetter, Words.ComeAndPlay, Words.NoClan.GetText(), ServiceProvider.gameService.ClanData?.Name ?? "");
                break;
        }

        Show();
    }

    /// <summary>Closes when the rank changes meanwhile: the button would now do something else than the window says.</summary>
    protected override void Created() => this.Listen(MessageTypes.RefreshClan, () =>
    {
        if (IsOpen && action != MemberConfirmationAction.Invite && ServiceProvider.gameService.ClanData is { } clan
            && (!clan.TryGetMemberProfile(profileData.PlayerId, out var member) || member.ClanMemberType != profileData.ClanMemberType))
        {
            Hide();
        }
    });

    private static ClanPermissions Permissions(ProfileData target) => ConfigData.config.ClanPermissionsByType[(int)target.ClanMemberType];

    private void ShowRank(Words title, Action<Brush> sign, ClanMemberTypes rank)
    {
        textDescription.SetWord(0, RankOf(rank));
        ShowWindow(title, sign, Words.BecomesRank, RankOf(profileData.ClanMemberType).GetText(), RankOf(rank).GetText());
        textMessage.Active = false;
    }

    /// <summary>Warns a leader who hands the clan over: there is only one.</summary>
    private void WarnOfStepDown()
    {
        textDescription.SetWord(0, RankOf(Permissions(ServiceProvider.gameService.ProfileData).PreviousRank));
        textDescription.Word = Words.LeadsInYourPlace;
    }

    private void ShowWriting(Words title, Action<Brush> sign, Words description, Words message, string from, string to)
    {
        ShowWindow(title, sign, description, from, to);
        textMessage.InitValues(message.GetText(), ConfigData.config.ClanMaxChatMessageCharacters);
        textMessage.Active = true;
    }

    private void ShowWindow(Words title, Action<Brush> sign, Words description, string from, string to)
    {
        (frame.Title.Word, textDescription.Word, buttonOk.Label.Word) = (title, description, title);
        (textFrom.Text, textTo.Text) = (Kit.InText(from), Kit.InText(to));
        arrow.Sprite = Sprite.Icon(sign);
        // What takes something away is red.
        buttonOk.Tone = action is MemberConfirmationAction.Demote or MemberConfirmationAction.Expell ? Buttons.Cancel : Buttons.Confirm;
    }

    private void OnClickOK()
    {
        var (game, player, text) = (ServiceProvider.gameService, profileData.PlayerId, textMessage.bufferInput.Trim());
        switch (action)
        {
            case MemberConfirmationAction.Promote:
                game.ClanPromoteMemeber(player);
                break;
            case MemberConfirmationAction.Demote:
                game.ClanDemoteMember(player);
                break;
            case MemberConfirmationAction.Expell:
                game.ClanExpellMember(player, text);
                break;
            case MemberConfirmationAction.Invite:
                callback?.Invoke();
                game.ClanInviteMember(player, text);
                Hide();
                return;
        }

        CloseAll();
    }
}
