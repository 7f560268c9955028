using SkiaSharp;

namespace Look;

/// <summary>What the interface shows of a player.</summary>
public sealed record PlayerLook(string Name, Action<Brush> Face, Tone Team, string? Clan, Action<Brush> Emblem, int Trophies, SKColor[] Flag, bool HasPass = false);
