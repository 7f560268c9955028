namespace OrvClient.UI;

/// <summary>A stretch of the road: a reward, an arena or a league.</summary>
internal interface ITrophyRoadDisplayer
{
    /// <summary>What it takes to come here.</summary>
    int Trophies { get; }

    /// <summary>Where the golden line is then, from the lower edge.</summary>
    float OffsetPivote { get; }

    /// <returns>How long it takes, in seconds.</returns>
    float PlayAnimation();
}
