namespace OrvClient;

/// <summary>How far the request to rate the game has come.</summary>
public enum RateUsTypes
{
    NoRate = 0,
    NoReward = 1,
    EndRate = 2,
}
