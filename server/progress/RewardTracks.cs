using Server.Accounts;
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.TrophyRoad;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.RewardResponse.Types;

namespace Server.Progress;

/// <summary>Rewards that wait to be claimed: the trophy road, the season's two tracks and the day's challenges.</summary>
internal sealed class RewardTracks(World world, Gifts gifts)
{
    public bool ClaimRoad(Account account, DataMessage request, DataMessage answer)
    {
        var reward = request.RewardRequest.Reward;
        var road = TrophyRoadData.Current;
        var isReached = road.IsValid(reward) && road.Rewards[reward].Trophies <= account.Profile.RatingMax;
        return Claim(account, request, answer, road, account.Player.TrophyRoadState, isReached);
    }

    public bool ClaimSeason(Account account, DataMessage request, DataMessage answer)
    {
        var pass = request.Type == DataMessageTypes.SeasonPassRequest;
        var reward = request.RewardRequest.Reward;
        var state = pass ? account.Season.Pass : account.Season.Free;
        var isReached = account.Season.CurrentTier >= reward
            && account.Season.Free.Unlocked >= reward
            && (!pass || account.Profile.HasPass);
        return Claim(account, request, answer, SeasonData.Current.GetRewardList(pass), state, isReached);
    }

    public bool ClaimChallenge(Account account, DataMessage request, DataMessage answer)
    {
        answer.StoreState = account.Store;
        var challenge = account.Player.DailyChallengesState.DailyChallenges.FirstOrDefault(challenge => challenge.Id == request.DailyChallenge);
        return challenge != null && Claim(account, challenge, answer);
    }

    /// <summary>Gives what the player has reached and not claimed in a season that is over. Of a choice, the first.</summary>
    public void CollectSeason(Account account)
    {
        var season = account.Season;
        Collect(season.Free, pass: false);
        if (account.Profile.PassSeasonNumber == season.SeasonNumber)
            Collect(season.Pass, pass: true);

        void Collect(RewardState state, bool pass)
        {
            // At the end of a season, every tier is open.
            var track = new SeasonRewardList(pass, SeasonKeeper.TiersOf(season.SeasonNumber));
            for (var reward = state.LastReward + 1; reward <= season.CurrentTier && track.IsValid(reward); reward++)
                Take(account, new DataMessage(), track, state, reward, pickedElement: 0);
        }
    }

    /// <summary>Gives the road's rewards that the player has reached, when the new season would put some out of reach again.</summary>
    public void CollectRoad(Account account)
    {
        var (road, state, rating) = (TrophyRoadData.Current, account.Player.TrophyRoadState, account.Profile.Rating);
        var reached = road.Rewards.Count(step => step.Trophies <= rating);
        if (reached == road.Rewards.Count(step => step.Trophies <= SeasonKeeper.RatingAfterReset(rating)))
            return;

        for (var reward = state.LastReward + 1; reward < reached; reward++)
            Take(account, new DataMessage(), road, state, reward, pickedElement: 0);
    }

    /// <summary>Gives the rewards of all challenges that are finished and not claimed.</summary>
    public void CollectChallenges(Account account)
    {
        var known = ConfigData.config.DailyChallenges?.PotentialChallenges;
        foreach (var challenge in account.Player.DailyChallengesState.DailyChallenges.Where(challenge => known?.ContainsKey(challenge.Id) == true))
            Claim(account, challenge, new DataMessage());
    }

    private bool Claim(Account account, DailyChallenge challenge, DataMessage answer)
    {
        if (challenge is not { Active: true, Completed: true, Claimed: false })
            return false;

        challenge.Claimed = true;
        if (challenge.GetReward(account.Player, account.Profile, world.Now) is { } reward)
            answer.ChestContents = Give(account, reward);
        return true;
    }

    private bool Claim(Account account, DataMessage request, DataMessage answer, IRewardList track, RewardState state, bool isReached)
    {
        var claim = request.RewardRequest;
        answer.RewardResponse = new RewardResponse { Reward = claim.Reward, Element = claim.Element };
        if (!isReached || claim.Reward != state.LastReward + 1 || !track.IsValid(claim.Reward) || claim.Element != 0)
        {
            answer.RewardResponse.Error = claim.Reward <= state.LastReward ? ErrorTypes.AlreadyClaimed
                : isReached && claim.Reward > state.LastReward + 1 ? ErrorTypes.PreviousClaimPending
                : ErrorTypes.InvalidOperation;
            return false;
        }

        if (Take(account, answer, track, state, claim.Reward, claim.PickedElement))
            return true;
        answer.RewardResponse.Error = ErrorTypes.InvalidOperation;
        return false;
    }

    /// <returns>False when there is no such element to pick.</returns>
    private bool Take(Account account, DataMessage answer, IRewardList track, RewardState state, int index, int pickedElement)
    {
        var reward = Resolve(track.GetElements(index)[0]);
        if (reward?.Content == ContentTypes.Picker)
        {
            if (pickedElement < 0 || pickedElement >= reward.PickerElements.Count)
                return false;
            reward = Resolve(reward.PickerElements[pickedElement]);
        }

        state.LastReward = index;
        if (reward != null)
            answer.ChestContents = Give(account, reward);
        return true;

        // Only a season's rewards may depend on what the player has taken of its track.
        PotentialReward? Resolve(RewardElement element) => track is SeasonRewardList
            ? element.GetReward(account.Player, account.Profile, world.Now, account.Player.RemoteConfig, state, index)
            : element.GetReward(account.Player, account.Profile, world.Now, account.Player.RemoteConfig);
    }

    private ChestContents? Give(Account account, PotentialReward reward) => gifts.Give(
        account,
        reward.Content,
        reward.Type,
        reward.Amount,
        reward.MaxArenaLevel ? ArenaData.Count - 1 : account.Profile.ArenaLevel);
}
