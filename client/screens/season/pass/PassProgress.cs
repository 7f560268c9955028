using OrvClient.Services;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>What the season pass wants from the player next; home shows it.</summary>
public enum StateButtonVP
{
    None = 0,

    /// <summary>The next tier is open and waits for crowns.</summary>
    SliderTier = 1,

    /// <summary>The next tier waits for its day.</summary>
    TimerTier = 2,
    ClaimReward = 3,

    /// <summary>Every tier is reached, and the pot fills.</summary>
    SliderBank = 4,

    /// <summary>Nothing is left but to wait for the next season.</summary>
    TimerSeason = 5,
}

/// <summary>
/// How far the player has come. Tiers wait for their day, and then for crowns; both tracks go by the days of the free one.
/// </summary>
internal static class PassProgress
{
    public static int Tiers => SeasonData.Current.Tiers.Count;

    /// <summary>The last tier for which there are enough crowns.</summary>
    public static int Reached => Season.CurrentTier;

    /// <summary>The last tier whose day has come.</summary>
    public static int Unlocked => Season.Free.Unlocked;

    /// <summary>The last tier from which something can be taken.</summary>
    public static int Current => Math.Min(Reached, Unlocked);

    public static bool IsComplete => Current >= Tiers - 1;
    public static bool HasPass => ServiceProvider.gameService.ProfileData.HasPass;
    public static bool IsBankFull => Season.BankGold >= ConfigData.config.MaxBankGold;

    /// <summary>The tier whose free reward can be taken now.</summary>
    public static int? FreeClaim => Claim(Season.Free);

    public static int? PassClaim => HasPass ? Claim(Season.Pass) : null;

    /// <summary>
    /// Where the player wants to look: the first tier with something to take. When all is taken it is the last one, below which
    /// stands when there will be more.
    /// </summary>
    public static int Front => Math.Min(Current, 1 + (HasPass ? Math.Min(Season.Free.LastReward, Season.Pass.LastReward) : Season.Free.LastReward));

    public static StateButtonVP State =>
        FreeClaim != null || PassClaim != null ? StateButtonVP.ClaimReward
        : IsComplete ? IsBankFull ? StateButtonVP.TimerSeason : StateButtonVP.SliderBank
        : Reached >= Unlocked ? StateButtonVP.TimerTier : StateButtonVP.SliderTier;

    private static Season Season => ServiceProvider.gameService.Season;

    private static int? Claim(RewardState track) => track.LastReward + 1 is var next && next <= Current && next < Tiers ? next : null;
}
