namespace Look;

/// <summary>What is seen through the window of a card: a picture on a field of 80 × 80 units, and its ground.</summary>
public sealed record CardArt(CardGround Ground, Action<Brush> Picture);
