namespace OrvClient;

/// <summary>The kinds of matches that a player can ask for.</summary>
public enum MatchTypes
{
    Normal = 0,
    Tutorial = 1,
    Friendly = 2,
    Unranked = 3,
}
