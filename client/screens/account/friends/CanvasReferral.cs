using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An invitation has worked: a friend has come, or the player is the one who came. Several are told one after the other.</summary>
public sealed class CanvasReferral : Window
{
    private readonly Queue<EventMessage> pendingReferrals = [];
    private readonly Frame frame = Kit.Frame(Words.AFriendHasCome);
    private readonly AvatarDisplayer avatar = new();
    private readonly ImageHSBA heart = Kit.Icon(Stats.Heart);
    private readonly LanguageUpdater textDescription = Kit.Text(null, 32);
    private readonly LanguageUpdater subInfoText = Kit.QuietText(Words.ForEveryFriend, 22);
    private readonly Label textGemsReferrer = Kit.BrightValue("", 48).On(SKTextAlign.Left);

    public CanvasReferral()
    {
        var picture = new Node { Name = "Friends" }.High(300);
        picture.Add(new ImageHSBA(MenuPictures.ChestRays).Place(92, -50, 400, 400), avatar.Place(132, 60, 130, 130),
            Kit.Icon(Signs.Friends).Place(322, 60, 130, 130), heart.Place(252, 86, 80, 80), textDescription.Place(0, 216, 584, 76));
        textGemsReferrer.Color = Palette.Pink.Light;
        var gems = new Node { Name = "Gems" }.High(190);
        gems.Add(new ImageHSBA(Sprites.Tray), Kit.Icon(Hoards.GemPile).Place(172, 10, 150, 150), textGemsReferrer.Place(334, 62, 160, 60), subInfoText.Place(0, 150, 584, 32));
        frame.AddContent(picture, gems);
        Add(frame);
    }

    public override bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        if (IsOpen || !base.Show(hideCurrent, exclusive))
            return false;
        if (pendingReferrals.TryDequeue(out var news))
        {
            Fill(news.Referral);
            // News of being invited oneself needn't be acknowledged: the server doesn't keep them.
            if (!news.Referral.IsReferred)
                ServiceProvider.gameService.SendAck(news, news.Date);
        }

        return true;
    }

    public override void Hide()
    {
        base.Hide();
        if (pendingReferrals.Count > 0)
            Show(exclusive: true);
    }

    protected override void Created() => this.Listen<EventMessage>(MessageTypes.ReferralReward, ShowReward);

    private void ShowReward(EventMessage news)
    {
        pendingReferrals.Enqueue(news);
        Show(exclusive: true);
    }

    private void Fill(Referral referral)
    {
        var (player, profile, config) = (ServiceProvider.gameService.PlayerData, ServiceProvider.gameService.ProfileData, ConfigData.config);
        avatar.Initialize(null, profile.Avatar, profile.TeamColor);
        frame.Title.Word = referral.IsReferred ? Words.GoodToSeeYou : Words.AFriendHasCome;
        textDescription.Word = referral.IsReferred ? Words.AFriendBroughtYou : Words.PlaysBecauseOfYou;
        textDescription.SetValue(0, Singleton.Instance.GetPlayerName(referral.HasPass, null, referral.ReferredName));
        subInfoText.Active = !referral.IsReferred;

        // The friend is counted already.
        var gems = referral.IsReferred ? config.ReferredReward : player.ReferredCount <= config.ReferrerRewardLimit ? config.ReferrerReward : 0;
        textGemsReferrer.Text = $"+{gems}";
        this.Won(new PotentialReward { Content = ContentTypes.Gems, Amount = gems }, isClaimed: true);
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Love);
        heart.Pop();
    }
}
