using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

internal sealed class SeasonPassRewardWrapper(SeasonPassReward reward) : IMessageWrapper
{
    public uint DateTime => reward.DateTime;

    public ChatDisplayer GetChatDisplayer() => new ChatDisplayerSeasonPassReward(reward);
}

/// <summary>Somebody has got the season pass, and there is something in it for everybody who was there.</summary>
internal sealed class ChatDisplayerSeasonPassReward : ChatDisplayer
{
    private const float heightWithPanel = 164;
    private const float heightWithoutPanel = 74;

    private readonly SeasonPassReward reward;
    private readonly TextPlayerName textPlayerName;
    private readonly BlockButton buttonClaimReward = Kit.Gold(Words.TakeIt, Treasure.Gold);
    private readonly ClanErrand claiming;
    private bool isClaimed;

    public ChatDisplayerSeasonPassReward(SeasonPassReward reward)
    {
        this.reward = reward;
        claiming = new(this, ClanServiceMessage.Types.ClanMessageTypes.ClaimSeasonPassReward, Refresh);
        isClaimed = reward.Claimed;
        var isLate = reward.DateTime < ServiceProvider.gameService.ProfileData.ClanJoinDate;
        var isOwn = IsOwn(reward.PlayerId);
        Lie(isLate ? heightWithoutPanel : heightWithPanel, Talk.Feast);
        textPlayerName = Called(reward.PlayerName, hasPass: true);
        var width = Math.Min(textPlayerName.PreferredWidth + 4, 240);
        Add(Kit.Icon(Signs.Ticket).Place(16, 6, 62, 62), textPlayerName.Place(88, 18, width, 38), Kit.Text(Words.HasGotThePass, 26).On(SKTextAlign.Left).Place(98 + width, 18, 350, 38));
        if (isLate)
            return;

        Add(new ImageHSBA(Sprites.Row(Palette.Violet)).Place(16, 68, RowWidth - 32, 82), Kit.Icon(Hoards.GoldSack).Place(isOwn ? RowWidth - 118 : 26, 60, 88, 88),
            Kit.Title(isOwn ? Words.EverybodyHasYourGift : Words.AGiftForEverybody, 26).On(SKTextAlign.Left).Place(isOwn ? 40 : 126, 84, 430, 46));
        if (!isOwn)
            Add(buttonClaimReward.Place(468, 72, 204, 72));
        buttonClaimReward.Label.FontSize = 30;
        buttonClaimReward.onClick += OnClickClaimReward;
        Refresh();
    }

    public override void OnAdded() => this.Listen<ClanServiceMessage>(MessageTypes.ClanGiftTaken, OnTaken);

    public override void OnPlayerLeft(ProfileData player)
    {
        if (reward.PlayerId.Equals(player.PlayerId))
            Destroy();
    }

    protected override void OpenMenu(PointerEvent e) => ShowMenu(textPlayerName, reward.PlayerId, reward.PlayerName);

    private void OnClickClaimReward()
    {
        claiming.Begin();
        ServiceProvider.gameService.ClaimClanSeasonPassReward(reward.PlayerId);
    }

    private void OnTaken(ClanServiceMessage answer)
    {
        if (!reward.PlayerId.Equals(answer.TargetMember))
            return;
        claiming.End();
        isClaimed = true;
        // At once, so that the counter still has its old number.
        MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, transform = buttonClaimReward }, now: true);
        Refresh();
    }

    private void Refresh()
    {
        buttonClaimReward.Label.Word = isClaimed ? Words.Taken : Words.TakeIt;
        buttonClaimReward.Interactable = reward.CanClaim && !isClaimed && !claiming.IsOpen;
    }
}
