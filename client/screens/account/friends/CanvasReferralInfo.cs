using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Invites a friend: both get gems.</summary>
public sealed class CanvasReferralInfo : Window
{
    private readonly GemsForTwo gems = new();
    private readonly BlockButton buttonShare = Kit.Gold(Words.SendInvitation, SocialSigns.Share);

    private readonly LanguageUpdater textJoin = Kit.QuietText(null, 26);

    public CanvasReferralInfo()
    {
        buttonShare.Label.FontSize = 38;
        buttonShare.onClick += () => _ = OnClickShare();
        Add(Kit.Frame(Words.BringAFriend, gems, Kit.Text(Words.BringAFriendText), buttonShare, textJoin));
    }

    protected override void Created() => this.Listen(MessageTypes.ReferralShare, ShowShare);

    private void ShowShare()
    {
        Singleton.Instance.Analytics.LogEvent("referral_click");
        var config = ConfigData.config;
        var isRewarded = ServiceProvider.gameService.PlayerData.ReferredCount < config.ReferrerRewardLimit;
        gems.Show(isRewarded ? config.ReferrerReward : 0, config.ReferredReward);
        buttonShare.Active = Singleton.Instance.DynamicLinks.WriteLink("") != "";
        ShowHowToJoin();
        Show(exclusive: true);
    }

    /// <summary>For those who sit beside the player, and needn't be sent anything.</summary>
    private void ShowHowToJoin()
    {
        var settings = Singleton.Instance.Settings;
        var address = settings.FindOpenAddress();
        textJoin.Word = address != "" ? Words.FriendsConnect : Words.FriendsNeedListen;
        textJoin.SetValue(0, address);
        textJoin.Active = address != "" || settings.IsAtHome;
    }

    private async Task OnClickShare()
    {
        Singleton.Instance.Analytics.LogEvent("referral_share");
        await Singleton.Instance.DynamicLinks.SendInviteAsync(ServiceProvider.gameService.ProfileData.ShortId);
        if (IsAlive && IsOpen)
            Hide();
    }
}
