using Engine;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>One tier: what everybody gets, its number, and what the pass brings.</summary>
internal sealed class TierDisplayer : UI
{
    public const float Tall = 150;

    private readonly TierRewardContainer passReward = new();
    private readonly TierRewardContainer freeReward = new();
    private readonly Picture line = new(Palette.Ivory.Light) { Name = "Line" };
    private readonly ImageHSBA imageIndicator = new() { Name = "Number" };

    public TierDisplayer(SeasonTier seasonTier, int tierNumber)
    {
        TierNumber = tierNumber;
        passReward.Initialize(seasonTier.PassRewards, tierNumber, isPass: true);
        freeReward.Initialize(seasonTier.FreeRewards, tierNumber, isPass: false);
        // The beginning isn't counted.
        imageIndicator.Add(tierNumber == 0 ? Kit.Icon(Treasure.Crystal(Palette.Sky)).Place(16, 10, 52, 52) : Kit.BrightValue($"{tierNumber}", 36).Fill(bottom: 10));
        // A little longer than the row, and no ink below its light: rows may meet between two pixels.
        Add(new Picture(Palette.Ink).Place(350, 0, 5, Tall + 1), new Picture(Palette.Ink).Place(365, 0, 5, Tall + 1), line.Place(354, 0, 12, Tall + 1),
            freeReward.Place(20, 8, TierRewardContainer.Breadth, Tall - 18), passReward.Place(414, 8, TierRewardContainer.Breadth, Tall - 18),
            imageIndicator.Place(318, Tall / 2 - 44, 84, 84));
    }

    public int TierNumber { get; }
    public Node RectPass => passReward;
    public Node RectFree => freeReward;
    public PotentialReward? PassPotentialReward => passReward.Reward;
    public PotentialReward? FreePotentialReward => freeReward.Reward;

    /// <param name="hasPass">As far as the player has been told.</param>
    public void Refresh(bool hasPass)
    {
        var season = ServiceProvider.gameService.Season;
        var isReached = TierNumber <= PassProgress.Current;
        line.Color = isReached ? Palette.Ivory.Light : Palette.Blue.Face;
        imageIndicator.Sprite = Sprites.Round(isReached ? Palette.Gold : TierNumber <= PassProgress.Unlocked ? Palette.Sky : Palette.Blue);
        freeReward.Refresh(TierNumber <= season.Free.LastReward ? StateReward.Collected : StateReward.Unlocked);
        RefreshPass(hasPass);
    }

    public void RefreshPass(bool hasPass) => passReward.Refresh(
        TierNumber <= ServiceProvider.gameService.Season.Pass.LastReward ? StateReward.Collected : hasPass ? StateReward.Unlocked : StateReward.Locked);
}
