using System.Numerics;
using Engine;
using Look;
using OrvClient.Services;
using Simulation.Arenas;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

public enum StateReward
{
    None = 0,
    Collected = 1,
    Unlocked = 2,
    Locked = 3,
}

/// <summary>The view of one reward that isn't a choice, with its amount. <see cref="RewardDisplayer"/> makes it.</summary>
public abstract class RewardBase : UI
{
    protected StateReward stateReward;

    private ImageHSBA? check;

    /// <summary>What it sparkles in when it is won.</summary>
    public abstract SKColor Tint { get; }

    protected static SKColor TeamTint =>
        ConfigExtraData.TryGetTeamColor(ServiceProvider.gameService.ProfileData.TeamColor, out var team) ? team.customColor.rgbColor : SKColors.White;

    /// <summary>Where the tick lies, from the upper left corner.</summary>
    protected virtual Vector2 MiddleOfPicture => Size / 2;

    /// <summary>The view for one kind of reward; none for a choice and for what can't be shown.</summary>
    public static RewardBase? Of(ContentTypes content) => content switch
    {
        ContentTypes.Chests => new RewardChestDisplayer(),
        ContentTypes.Cards => new RewardCardDisplayer(),
        ContentTypes.Gold or ContentTypes.Gems => new RewardResourceDisplayer(),
        ContentTypes.Avatar => new RewardAvatarDisplayer(),
        ContentTypes.TeamColor => new RewardTeamColorDisplayer(),
        ContentTypes.Emote => new RewardEmoteDisplayer(),
        ContentTypes.TowerSkin => new RewardTowerSkinDisplayer(),
        _ => null,
    };

    /// <param name="clicked">Without it, presses go to whatever is behind.</param>
    public abstract void Initialize(PotentialReward reward, Action? clicked = null);

    /// <summary>What has been collected fades behind a tick; what is locked is pale.</summary>
    public virtual void Refresh(StateReward state)
    {
        stateReward = state;
        Children[0].Opacity = state switch
        {
            StateReward.Collected => 0.45f,
            StateReward.Locked => 0.65f,
            _ => 1,
        };
        if (check == null && state == StateReward.Collected)
            Add(check = new(Signs.Check) { Name = "Collected" });
        if (check != null)
            check.Active = state == StateReward.Collected;
        Resized();
    }

    protected override void Resized()
    {
        var size = Math.Min(Width, Height) * 0.7f;
        check?.Place(MiddleOfPicture.X - size / 2, MiddleOfPicture.Y - size / 2, size, size);
    }
}

public sealed class RewardAvatarDisplayer : RewardBase
{
    private readonly AvatarDisplayer avatarDisplayer = new();

    public RewardAvatarDisplayer() => Add(avatarDisplayer);

    public override SKColor Tint => TeamTint;

    public override void Initialize(PotentialReward reward, Action? clicked = null) => avatarDisplayer.Initialize(
        clicked == null ? null : _ => clicked(), reward.Type, ServiceProvider.gameService.ProfileData.TeamColor, usePlayerColor: true);
}

public sealed class RewardCardDisplayer : RewardBase
{
    private readonly CardDisplayer cardDisplayer = new(hasBar: false, hasAmount: true);

    public RewardCardDisplayer() => Add(cardDisplayer);

    public override SKColor Tint => cardDisplayer.RarityColor?.rgbColor ?? SKColors.White;

    /// <summary>The player's own card, or a new one.</summary>
    public override void Initialize(PotentialReward reward, Action? clicked = null)
    {
        var isOwned = ServiceProvider.gameService.ProfileData.Cards.TryGetValue(reward.Type, out var card);
        card ??= new Card { Type = reward.Type, Level = 1 };
        cardDisplayer.Initialize(clicked == null ? null : _ => clicked(), card);
        cardDisplayer.Refresh(card, reward.Amount);
        cardDisplayer.IsNew = !isOwned;
        // Only how many there are counts here, and that stands in the same place.
        cardDisplayer.Face.Level.Active = false;
    }

    protected override void Resized()
    {
        // Cards keep their shape.
        var height = Math.Min(Height, Width * 190 / 150);
        cardDisplayer.Sized(height * 150 / 190, height);
        // On the smallest, the picture says more than the cost.
        cardDisplayer.Face.Cost.Visible = cardDisplayer.Width > 50;
        base.Resized();
    }
}

public sealed class RewardChestDisplayer : RewardBase
{
    private readonly ChestDisplayer chestDisplayer = new();

    public RewardChestDisplayer() => Add(chestDisplayer);

    public override SKColor Tint => Palette.Gold.Light;

    public override void Initialize(PotentialReward reward, Action? clicked = null) => chestDisplayer.Initialize(
        clicked == null ? null : _ => clicked(), reward.Type, reward.MaxArenaLevel ? ArenaData.Count - 1 : ServiceProvider.gameService.ProfileData.ArenaLevel);
}

public sealed class RewardEmoteDisplayer : RewardBase
{
    private readonly EmoteDisplayer emoteDisplayer = new();

    public RewardEmoteDisplayer() => Add(emoteDisplayer);

    public override SKColor Tint => SKColors.White;

    public override void Initialize(PotentialReward reward, Action? clicked = null)
    {
        emoteDisplayer.Initialize(clicked == null ? null : _ => clicked(), reward.Type);
        emoteDisplayer.PlayIdle();
    }

    public void Prepare() => emoteDisplayer.Prepare();

    public void Act() => emoteDisplayer.PlayMain();
}

public sealed class RewardResourceDisplayer : RewardBase
{
    private readonly ResourceDisplayer resourceDisplayer = new();

    public RewardResourceDisplayer() => Add(resourceDisplayer);

    public override SKColor Tint => resourceDisplayer.ResourcePrefabData?.textColor ?? SKColors.White;

    public override void Initialize(PotentialReward reward, Action? clicked = null) => resourceDisplayer.Initialize(
        clicked == null ? null : _ => clicked(), reward.ResourceType, reward.Content, reward.Amount);

    protected override Vector2 MiddleOfPicture => resourceDisplayer.MiddleOfPicture;
}

public sealed class RewardTeamColorDisplayer : RewardBase
{
    private readonly TeamColorDisplayer teamColorDisplayer = new();

    public RewardTeamColorDisplayer() => Add(teamColorDisplayer);

    public override SKColor Tint => teamColorDisplayer.TeamColor?.rgbColor ?? SKColors.White;

    public override void Initialize(PotentialReward reward, Action? clicked = null) =>
        teamColorDisplayer.Initialize(clicked == null ? null : _ => clicked(), reward.Type);

    public void PlayTeamColorAnimation() => teamColorDisplayer.PlayAnim(randomFirstFrame: true);
}

public sealed class RewardTowerSkinDisplayer : RewardBase
{
    private readonly TowerSkinDisplayer towerSkinDisplayer = new() { usePicture = true };

    public RewardTowerSkinDisplayer() => Add(towerSkinDisplayer);

    public override SKColor Tint => TeamTint;

    public override void Initialize(PotentialReward reward, Action? clicked = null) =>
        towerSkinDisplayer.Initialize(clicked == null ? null : _ => clicked(), reward.Type);
}
