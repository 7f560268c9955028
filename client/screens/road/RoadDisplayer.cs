using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.TrophyRoad;

namespace OrvClient.UI;

/// <summary>One reward beside the road.</summary>
internal sealed class RoadDisplayer : Node, ITrophyRoadDisplayer
{
    public const float StepHeight = 172;
    private const float Small = 0.74f;
    private const float Pulse = 0.9f;

    private readonly int indexReward;
    private readonly TrophyRoadReward trophyRoadReward;
    private readonly Node rewardContainer = new() { Name = "Reward" };
    private readonly ImageHSBA rays = new(MenuPictures.ChestRays) { Name = "Rays", Active = false };
    private readonly RewardDisplayer rewardDisplayer = new();
    private readonly ReboundButton simpleButton;
    private readonly ImageHSBA accentMark = Kit.Icon(Signs.Check, 84);
    private readonly RewardErrand claim;
    private BlockButton? buttonCollect;
    private RewardElementStates? state;

    public RoadDisplayer(int indexReward, TrophyRoadReward trophyRoadReward, Theme theme)
    {
        (this.indexReward, this.trophyRoadReward, Theme) = (indexReward, trophyRoadReward, theme);
        claim = new(this, () => RefreshRewardState(new RoadProgress().StateOf(indexReward)));
        Middle = indexReward % 2 == 0 ? 577 : 143;
        // A step whose look is unknown still has to be claimed, or none after it could.
        var look = ConfigExtraData.TryGetTrophyRoad(trophyRoadReward.PrefabDataID, out var found) ? found : new(RoadPictures.Stretch);
        Add(new ImageHSBA(RoadPictures.Meadow(theme, indexReward)).Place(0, 0, 720, StepHeight + 1), new ImageHSBA(look.prefab(theme, indexReward)).Place(0, 0, 720, StepHeight));
        Plants = new ImageHSBA(RoadPictures.Plants(theme, indexReward)) { Name = "Plants" };
        if (look.prefabProp is { } prop)
            Add(new ImageHSBA(prop) { Name = "Prop" }.Place(Middle < 360 ? 254 : 426, 48, 40, 62));
        simpleButton = new(rewardDisplayer) { onClick = ShowCollectPrize };
        rewardContainer.Add(rays.Place(-35, -92, 320, 320), new ImageHSBA(RoadPictures.Stage).Place(25, 98, 200, 74), simpleButton.Place(50, -6, 150, 146), accentMark.Place(168, 70, 92, 92));
        Front.Add(rewardContainer.Fill());
    }

    public int Trophies => trophyRoadReward.Trophies;

    public float OffsetPivote => StepHeight / 2 - 30;

    public Theme Theme { get; }

    /// <summary>Rewards stand to the right and to the left in turn.</summary>
    public float Middle { get; }

    /// <summary>In front of all land: they stand out over the next stretch.</summary>
    public Node Plants { get; }

    /// <summary>In front of the golden line and of the neighbours. It pops up; a collected reward in it stays small.</summary>
    public Node Front { get; } = new() { Name = "Front" };

    private PotentialReward? Reward => trophyRoadReward.Elements.Count > 0 ? trophyRoadReward.Elements[0].GetReward() : null;

    public void RefreshRewardState(RewardElementStates newState)
    {
        if (claim.IsOpen && newState == RewardElementStates.ReadyToCollected)
            newState = RewardElementStates.Collected;
        if (state == newState)
            return;
        if (state == null)
            rewardDisplayer.Initialize(Reward);
        state = newState;
        accentMark.Active = newState == RewardElementStates.Collected;
        rewardContainer.Scale = new(newState == RewardElementStates.Collected ? Small : 1);
        rays.Active = simpleButton.Touchable = newState == RewardElementStates.ReadyToCollected;
        // A button takes the place of the stage. Higher up it might lie under the next banner.
        if (rays.Active)
            simpleButton.Place(60, -12, 130, 108);
        else
            simpleButton.Place(50, -6, 150, 146);
        if (newState == RewardElementStates.ReadyToCollected)
        {
            EnableRewardButton();
        }
        else
        {
            buttonCollect?.Destroy();
            buttonCollect = null;
        }
    }

    /// <summary>Pops up from the ground.</summary>
    public float PlayAnimation()
    {
        Front.Pop(0);
        return 0.35f;
    }

    protected override void Update()
    {
        if (buttonCollect != null)
            buttonCollect.Scale = new(1.03f - 0.03f * MathF.Cos((float)(Stage.RealTime / Pulse % 1) * MathF.Tau));
    }

    private void EnableRewardButton()
    {
        buttonCollect = Kit.Gold(Words.Collect).Landmark("collect");
        buttonCollect.Label.FontSize = 36;
        buttonCollect.onClick += ShowCollectPrize;
        rewardContainer.Add(buttonCollect.Place(18, 98, 214, 76));
    }

    private void ShowCollectPrize() => Reward?.Collect(claim: OnClaimReward);

    /// <summary>It counts as taken at once. A refused reward is there again.</summary>
    private void OnClaimReward(int pickedElement)
    {
        claim.Begin();
        ServiceProvider.gameService.ClaimTrophyRoadReward(indexReward, 0, pickedElement);
    }
}
