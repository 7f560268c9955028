using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

public enum MemberConfirmationAction
{
    Promote = 0,
    Demote = 1,
    Expell = 2,
    Invite = 3,
}

/// <summary>A player's clan, with what the viewer may do about the membership.</summary>
public sealed class DisplayPlayerClan : UI
{
    private const float minHeight = 84;
    private const float maxHeight = 172;

    private readonly ReboundButton buttonClan;
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly Label textClanName = Kit.Written();
    private readonly LanguageUpdater textNoClan = Kit.QuietText(Words.NoClan, 28);
    private readonly LanguageUpdater languageMemberType = Kit.QuietText(null);
    private readonly Row buttons;
    private readonly BlockButton buttonInvite = Kit.Confirm(Words.Invite);
    private readonly BlockButton buttonPromote = Kit.Confirm(Words.Promote);
    private readonly BlockButton buttonDemote = Kit.Cancel(Words.Demote);
    private readonly ClanErrand inviting;
    private ProfileData? profileData;

    // The profile, not the player: when it comes anew, he may have said no, or have joined and left again.
    private ProfileData? invited;
    private CanvasMemberConfirmation? canvasMemberConfirmation;

    public DisplayPlayerClan()
    {
        inviting = new(this, ClanServiceMessage.Types.ClanMessageTypes.Invite, () => Refresh(profileData!));
        var strip = Kit.Strip(clanEmblemDisplayer.Sized(60, 60), textClanName, textNoClan, Kit.Space(), languageMemberType);
        buttonClan = new ReboundButton(strip.Fill()).High(minHeight);
        buttons = Kit.Row(buttonInvite, buttonPromote, buttonDemote);
        foreach (var button in new[] { buttonInvite, buttonPromote, buttonDemote })
            button.High(80).Label.FontSize = 30;
        this.High(minHeight);
        Add(buttonClan, buttons);
        buttons.High(80).AnchoredPosition = new(0, -minHeight - 48);

        buttonClan.onClick += () =>
        {
            if (profileData?.ClanId is { IsEmpty: false } clan)
                ServiceProvider.gameService.ShowClanProfile(clan.Guid);
        };
        buttonInvite.onClick += () => Ask(MemberConfirmationAction.Invite);
        buttonInvite.onClickDisabled += () =>
        {
            if (inviting.IsOpen)
                buttonInvite.Refuse();
            else
                buttonInvite.Refuse(Words.TheyHaveYourLetter);
        };
        buttonPromote.onClick += () => Ask(MemberConfirmationAction.Promote);
        buttonDemote.onClick += () => Ask(
            ClanLogic.ExpelledIfDemoted(profileData!.ClanMemberType) ? MemberConfirmationAction.Expell : MemberConfirmationAction.Demote);
    }

    public void Refresh(ProfileData shown)
    {
        profileData = shown;
        var viewer = ServiceProvider.gameService.ProfileData;
        var hasClan = shown.ClanId is { IsEmpty: false };
        var viewerHasClan = viewer.ClanId is { IsEmpty: false };

        textNoClan.Active = !hasClan;
        textClanName.Active = languageMemberType.Active = hasClan;
        if (hasClan)
        {
            clanEmblemDisplayer.Show(shown.EmblemIcon, shown.EmblemColor);
            textClanName.Text = shown.ClanName;
            languageMemberType.Word = ConfigExtraData.memberTypesWords[(int)shown.ClanMemberType];
        }
        else
        {
            clanEmblemDisplayer.SetEmpty();
        }

        var isClanmate = hasClan && viewerHasClan && !viewer.PlayerId.Equals(shown.PlayerId) && viewer.ClanId!.Equals(shown.ClanId);
        buttonInvite.Active = !hasClan && ServiceProvider.gameService.ClanData != null && ClanLogic.CanInvite(viewer.ClanMemberType);
        var hasLetter = shown == invited;
        buttonInvite.Interactable = !hasLetter && !inviting.IsOpen;
        buttonInvite.Label.Word = hasLetter ? Words.LetterSent : Words.Invite;
        buttonPromote.Active = isClanmate && ClanLogic.CanPromote(viewer.ClanMemberType, shown.ClanMemberType, out _, out _);
        buttonDemote.Active = isClanmate && ClanLogic.CanDemote(viewer.ClanMemberType, shown.ClanMemberType, out _, out _);
        buttonDemote.Label.Word = ClanLogic.ExpelledIfDemoted(shown.ClanMemberType) ? Words.SendAway : Words.Demote;
        buttons.Active = buttonInvite.Active || buttonPromote.Active || buttonDemote.Active;
        Height = buttons.Active ? maxHeight : minHeight;
    }

    /// <summary>Since the profile came, the player may have joined the viewer's clan, left it or got another rank there.</summary>
    public void FollowClan()
    {
        if (profileData == null)
            return;

        if (ServiceProvider.gameService.ClanData is { } clan)
        {
            if (clan.TryGetMemberProfile(profileData.PlayerId, out var member))
                (profileData.ClanId, profileData.ClanName, profileData.ClanIcon, profileData.ClanMemberType) = (clan.ClanId, clan.Name, clan.Icon, member.ClanMemberType);
            else if (clan.ClanId.Equals(profileData.ClanId))
                profileData.LeaveClan();
        }

        Refresh(profileData);
    }

    protected override void Created()
    {
        this.Listen<ClanServiceMessage>(MessageTypes.ClanLetterSent, OnLetterSent);
        this.Listen(MessageTypes.RefreshClan, () =>
        {
            if (ActiveInTree)
                FollowClan();
        });
    }

    private void OnLetterSent(ClanServiceMessage letter)
    {
        if (letter.Type != ClanServiceMessage.Types.ClanMessageTypes.Invite || profileData == null)
            return;
        if (profileData.PlayerId.Equals(letter.TargetMember))
            invited = profileData;
        inviting.End();
        Refresh(profileData);
        Singleton.Instance.FloatingTextManager.Show(Words.TheyHaveYourLetter, buttonInvite.Position);
    }

    /// <summary>Is the viewer sure?</summary>
    private void Ask(MemberConfirmationAction action)
    {
        if (canvasMemberConfirmation == null)
        {
            canvasMemberConfirmation = new();
            canvasMemberConfirmation.AddOver(this);
        }

        canvasMemberConfirmation.Show(action, profileData!, inviting.Begin);
    }
}
