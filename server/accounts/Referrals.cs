using Simulation.Messages;
using static Simulation.Messages.Referral.Types;
using static Simulation.Store.StoreState.Types;

namespace Server.Accounts;

/// <summary>Thanks players for bringing others along.</summary>
internal sealed class Referrals(World world, Mailbox mailbox)
{
    /// <summary>A player tells who invited them: once, and only with a sign-in, which can't be made up.</summary>
    public void Claim(Account account, EventMessage claim)
    {
        var config = ConfigData.config;
        var referrer = world.Accounts.FindByShortId(claim.Referral.ReferrerShortId);
        var isValid = referrer != null && referrer != account && account.Player.GoogleId.Length > 0 && !account.Player.WasReferred;
        if (isValid)
        {
            account.Player.WasReferred = true;
            account.Player.ReferralShortId = claim.Referral.ReferrerShortId;
            account.Player.Gems += config.ReferredReward;
        }

        // Sent, but not kept until the client acknowledges it: it never does.
        var told = Mailbox.Wrap(new EventMessage
        {
            Referral = new Referral
            {
                ReferrerShortId = claim.Referral.ReferrerShortId,
                ReferredName = account.Profile.Name,
                ReferredPassSeasonNumber = account.Profile.PassSeasonNumber,
                IsReferred = true,
                IsValid = isValid,
            },
        });
        told.PlayerData = account.Player;
        mailbox.Push(account.Id, told);
        if (!isValid || referrer!.Player.ReferredCount >= config.ReferrerRewardLimit)
            return;

        referrer.Player.ReferredCount++;
        referrer.Player.Gems += config.ReferrerReward;
        mailbox.Post(referrer, new EventMessage
        {
            Referral = new Referral
            {
                Type = ReferralTypes.Login,
                ReferrerShortId = claim.Referral.ReferrerShortId,
                ReferredName = account.Profile.Name,
                ReferredPassSeasonNumber = account.Profile.PassSeasonNumber,
                IsValid = true,
            },
        });
    }

    /// <summary>A gem pack holds something for whoever has invited its buyer.</summary>
    public void Reward(Account buyer, StoreProductState pack)
    {
        var gems = pack.ItemStates.Sum(item => item.Reward);
        if (gems == 0 || buyer.Player.ReferralShortId.Length == 0 || world.Accounts.FindByShortId(buyer.Player.ReferralShortId) is not { } referrer)
            return;

        referrer.Player.Gems += gems;
        mailbox.Post(referrer, new EventMessage
        {
            Referral = new Referral
            {
                Type = ReferralTypes.Reward,
                ReferrerShortId = buyer.Player.ReferralShortId,
                ReferredName = buyer.Profile.Name,
                ReferredPassSeasonNumber = buyer.Profile.PassSeasonNumber,
                IsValid = true,
                RewardItem = pack.Type,
            },
        });
    }
}
