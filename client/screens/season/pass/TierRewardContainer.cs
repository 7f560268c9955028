using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>One reward of a tier. A press takes it, or tells what is missing.</summary>
internal sealed class TierRewardContainer : ReboundButton
{
    public const float Breadth = 286;

    private static readonly Sprite paper = new(static (canvas, rect) => PassLook.Cell(canvas, rect, isPass: false));
    private static readonly Sprite silk = new(static (canvas, rect) => PassLook.Cell(canvas, rect, isPass: true));

    private readonly ImageHSBA ground = new() { Name = "Ground" };
    private readonly RewardDisplayer rewardDisplayer = new();
    private readonly ImageHSBA padlock = new(Signs.Lock) { Name = "Lock", Active = false };
    private readonly ClipPlayer player;
    private readonly RewardErrand claim;
    private int tierNumber;
    private bool isPass;
    private bool initialized;
    private StateReward stateReward = StateReward.None;

    public TierRewardContainer()
    {
        player = new(this) { UsesRealTime = true };
        claim = new(this, () => Refresh(tierNumber <= Track.LastReward ? StateReward.Collected : StateReward.Unlocked));
        HasSound = false;
        Body.Add(ground, rewardDisplayer, padlock.Place(232, 74, 50, 50));
        onClick += OnClick;
    }

    /// <summary>None when nothing on this tier is meant for the player.</summary>
    public PotentialReward? Reward { get; private set; }

    private RewardState Track => isPass ? ServiceProvider.gameService.Season.Pass : ServiceProvider.gameService.Season.Free;

    /// <summary>It keeps its reward until it is cleared.</summary>
    public void Initialize(IReadOnlyList<RewardElement> rewardElements, int tierNumber, bool isPass)
    {
        if (initialized)
            return;
        (this.tierNumber, this.isPass) = (tierNumber, isPass);
        ground.Sprite = isPass ? silk : paper;
        if (rewardElements.Count != 1)
        {
            Log.Error($"[Initialize] La cantidad de Reward Elements no es permitida: {string.Join(", ", rewardElements)}");
            return;
        }

        initialized = true;
        Reward = rewardElements[0].GetReward(Track, tierNumber);
        if (Reward == null)
            return;
        rewardDisplayer.Initialize(Reward);
        // Amounts stand beside their picture; whatever is only a picture stays in the middle.
        if (Reward.Content is ContentTypes.Gold or ContentTypes.Gems or ContentTypes.Cards or ContentTypes.Picker)
            rewardDisplayer.Place(18, 8, 250, 112);
        else
            rewardDisplayer.Place(85, 6, 116, 116);
    }

    public void Refresh(StateReward state)
    {
        if (claim.IsOpen && state == StateReward.Unlocked)
            state = StateReward.Collected;
        if (stateReward == state)
            return;
        if (stateReward == StateReward.Locked && state == StateReward.Unlocked && ActiveInTree)
            DropLock();
        else
            padlock.Active = state == StateReward.Locked;
        stateReward = state;
        // Silk and lock tell enough: what the pass would bring shows its colours.
        rewardDisplayer.Refresh(state == StateReward.Locked ? StateReward.Unlocked : state);
    }

    public new void Clear()
    {
        claim.End();
        rewardDisplayer.Clear();
        Refresh(StateReward.None);
        (Reward, initialized) = (null, false);
    }

    protected override void Vanished()
    {
        base.Vanished();
        if (stateReward != StateReward.Locked)
            padlock.Active = false;
    }

    private void DropLock()
    {
        var place = padlock.AnchoredPosition;
        player.Play(new Clip(0.45f)
            .Move((float y) => padlock.AnchoredPosition = place + new Vector2(0, y), (0, 0), (0.12f, 16, Ease.Out), (0.45f, -150, Ease.In))
            .Move((float angle) => padlock.Rotation = angle, (0, 0), (0.45f, -70))
            .Move((float opacity) => padlock.Opacity = opacity, (0, 1), (0.25f, 1), (0.45f, 0))
            .At(0.45f, () =>
            {
                padlock.Active = false;
                (padlock.AnchoredPosition, padlock.Rotation, padlock.Opacity) = (place, 0, 1);
            }));
    }

    private void OnClick()
    {
        if (Reward == null || SeasonTurn.HasBegun)
            return;

        var lastReward = claim.IsOpen ? tierNumber : Track.LastReward;
        var isOpen = tierNumber <= PassProgress.Current;
        if (isOpen && tierNumber == lastReward + 1 && (!isPass || PassProgress.HasPass))
        {
            Reward.Collect(claim: OnClaimReward);
            return;
        }

        Singleton.Instance.SoundPlayer.PlayGenericButton();
        if (tierNumber <= lastReward)
            return;
        if (isPass && !PassProgress.HasPass)
        {
            if (isOpen)
                MessageManager.SendMessage(MessageTypes.ShowPopUpVelkinPass, now: true);
            else
                ShowInfo(Words.GetSeasonPass);
        }
        else
        {
            ShowInfo(tierNumber > PassProgress.Unlocked ? Words.TierNeedsTime : isOpen ? Words.ClaimEarlierRewards : Words.GetMoreCrowns);
        }
    }

    /// <summary>Looks taken at once. A refused reward is there again.</summary>
    private void OnClaimReward(int pickedElement)
    {
        claim.Begin();
        ServiceProvider.gameService.ClaimSeasonReward(isPass, tierNumber, 0, pickedElement);
    }

    private void ShowInfo(Words word)
    {
        var place = Stage.ViewSize / 2;
        if (rewardDisplayer.Find<ChestDisplayer>() is { } chest)
        {
            Above<CanvasVelkinPass>()?.ShowChestInfo(chest);
            // Above the list, where the words hide nothing of what is in the chest.
            place.Y = Above<ScrollView>()!.Corners.UpperLeft.Y;
        }

        Singleton.Instance.FloatingTextManager.Show(word, place);
    }
}
