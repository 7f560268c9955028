namespace Engine;

/// <summary>Where something stands in a larger place.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

internal static class Alignments
{
    extension(Alignment alignment)
    {
        /// <summary>The share of the free width that lies to the left.</summary>
        public float Left => (int)alignment % 3 / 2f;

        /// <summary>The share of the free height that lies above.</summary>
        public float Above => (int)alignment / 3 / 2f;
    }
}
