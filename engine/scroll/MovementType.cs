namespace Engine;

/// <summary>What happens at the end of the content.</summary>
public enum MovementType
{
    /// <summary>Nothing: the content can leave the view.</summary>
    Unrestricted = 0,

    /// <summary>It can be pulled a little further and springs back.</summary>
    Elastic = 1,

    /// <summary>It stops.</summary>
    Clamped = 2,
}
