using Engine;
using Look;
using Simulation.Ids;
using SkiaSharp;

namespace OrvClient.UI.Chest;

/// <summary>How a chest arrives.</summary>
public enum TypeEntry
{
    Light = 0,
    Heavy = 1,
}

/// <summary>What happens before the lid flies open.</summary>
public enum TypeOpening
{
    Classic = 0,
    Epic = 1,
    Legendary = 2,
    WithShake = 3,
}

/// <summary>What is particular about the opening of one kind of chest: the dearer, the more there is to it.</summary>
/// <param name="colorGlow">Of the light behind it and out of it.</param>
public sealed record ChestConfig(TypeEntry typeEntry, TypeOpening typeOpening, SKColor colorGlow)
{
    private static readonly ChestConfig simple = new(TypeEntry.Light, TypeOpening.Classic, Palette.Ivory.Light);

    private static readonly Dictionary<int, ChestConfig> chests = new()
    {
        [(int)ChestTypes.Silver] = new(TypeEntry.Light, TypeOpening.Classic, Palette.Sky.Light),
        [(int)ChestTypes.Gold] = new(TypeEntry.Heavy, TypeOpening.Epic, Palette.Gold.Light),
        [(int)ChestTypes.Magical] = new(TypeEntry.Heavy, TypeOpening.WithShake, Palette.Gold.Light),
    };

    /// <summary>Heard while the lid still holds.</summary>
    public Sound? clipOpening => typeOpening == TypeOpening.Classic ? null : Sounds.ChestSwell;

    public static ChestConfig Of(int type) => chests.GetValueOrDefault(type, simple);
}
