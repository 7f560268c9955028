using Simulation.Arenas;
using Simulation.Messages;
using Engine;
using OrvClient.Services;

namespace OrvClient.UI;

public enum StateReward
{
    None = 0,
    Collected = 1,
    Unlocked = 2,
    Locked = 3,
}

/// <summary>Any reward in a list of rewards.</summary>
public abstract class RewardBase : UI
{
    protected StateReward stateReward;

    /// <summary>The view for one kind of reward.</summary>
    public static RewardBase Of(ContentTypes content) => content switch
    {
        ContentTypes.Chests => new RewardChestDisplayer(),
        ContentTypes.Cards => new RewardCardDisplayer(),
        ContentTypes.Gold or ContentTypes.Gems => new RewardResourceDisplayer(),
        ContentTypes.Avatar => new RewardAvatarDisplayer(),
        ContentTypes.TeamColor => new RewardTeamColorDisplayer(),
        ContentTypes.Emote => new RewardEmoteDisplayer(),
        ContentTypes.TowerSkin => new RewardTowerSkinDisplayer(),
        _ => throw new ArgumentOutOfRangeException(nameof(content), content, "No view shows this reward."),
    };

    public abstract void Initialize(PotentialReward reward);

    public virtual void Refresh(StateReward state) => stateReward = state;
}

public sealed class RewardAvatarDisplayer : RewardBase
{
    private readonly AvatarDisplayer avatarDisplayer = new();

    public RewardAvatarDisplayer() => Add(avatarDisplayer);

    public override void Initialize(PotentialReward reward) =>
        avatarDisplayer.Initialize(null, reward.Type, ServiceProvider.gameService.ProfileData.TeamColor, usePlayerColor: true);
}

public sealed class RewardCardDisplayer : RewardBase
{
    private readonly CardDisplayer cardDisplayer = new(hasBar: false, hasAmount: true);

    public RewardCardDisplayer() => Add(cardDisplayer.Fill());

    public override void Initialize(PotentialReward reward)
    {
        var card = new Card { Type = reward.Type, Amount = reward.Amount };
        cardDisplayer.Initialize(null, card);
        cardDisplayer.Refresh(card, reward.Amount);
    }
}

public sealed class RewardChestDisplayer : RewardBase
{
    private readonly ChestDisplayer chestDisplayer = new();

    public RewardChestDisplayer() => Add(chestDisplayer);

    public override void Initialize(PotentialReward reward) => chestDisplayer.Initialize(
        null, reward.Type, reward.MaxArenaLevel ? ArenaData.Count - 1 : ServiceProvider.gameService.ProfileData.ArenaLevel);
}

public sealed class RewardEmoteDisplayer : RewardBase
{
    private readonly EmoteDisplayer emoteDisplayer = new();

    public RewardEmoteDisplayer() => Add(emoteDisplayer);

    public override void Initialize(PotentialReward reward)
    {
        emoteDisplayer.Initialize(null, reward.Type);
        emoteDisplayer.PlayIdle();
    }
}

public sealed class RewardResourceDisplayer : RewardBase
{
    private readonly ResourceDisplayer resourceDisplayer = new();

    public RewardResourceDisplayer() => Add(resourceDisplayer);

    public override void Initialize(PotentialReward reward) => resourceDisplayer.Initialize(null, reward.ResourceType, reward.Content, reward.Amount);
}

public sealed class RewardTeamColorDisplayer : RewardBase
{
    private readonly TeamColorDisplayer teamColorDisplayer = new();

    public RewardTeamColorDisplayer() => Add(teamColorDisplayer);

    public override void Initialize(PotentialReward reward) => teamColorDisplayer.Initialize(null, reward.Type);
}

public sealed class RewardTowerSkinDisplayer : RewardBase
{
    private readonly TowerSkinDisplayer towerSkinDisplayer = new();

    public RewardTowerSkinDisplayer() => Add(towerSkinDisplayer);

    public override void Initialize(PotentialReward reward) => towerSkinDisplayer.Initialize(null, reward.Type);
}
