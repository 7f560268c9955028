using SkiaSharp;

namespace Look;

/// <summary>The colours and plants of one arena. Its ground is paler and greyer than any figure on it.</summary>
public sealed record Theme
{
    public required SKColor Grass { get; init; }
    public required SKColor Mown { get; init; }
    public required SKColor Wild { get; init; }
    public required SKColor Path { get; init; }
    public required SKColor PathEdge { get; init; }
    public required SKColor Water { get; init; }
    public required SKColor Deep { get; init; }
    public required SKColor Bank { get; init; }
    public required SKColor[] Flowers { get; init; }
    public required Tone Leaves { get; init; }
    public required Tone DarkLeaves { get; init; }
    public required Tone Roof { get; init; }
    public required Action<Joint, Tone, int> Tree { get; init; }

    public Tone Rocks { get; init; } = Palette.DarkStone;

    public static readonly Theme Meadow = new()
    {
        Grass = new(0xAF, 0xD4, 0x7A),
        Mown = new(0xA6, 0xCD, 0x70),
        Wild = new(0x7D, 0xB3, 0x5C),
        Path = new(0xE6, 0xD0, 0x9C),
        PathEdge = new(0xC4, 0xBE, 0x7C),
        Water = new(0x62, 0xBF, 0xDD),
        Deep = new(0x3F, 0x9F, 0xCB),
        Bank = new(0xA8, 0x85, 0x5E),
        Flowers = [new(0xFF, 0xF6, 0xDC), new(0xFF, 0xD8, 0x6B), new(0xF3, 0xA3, 0xB5)],
        Leaves = Tone.Matte(0x6CB24F),
        DarkLeaves = Tone.Matte(0x4C9A54),
        Roof = Tone.Matte(0xD9944A),
        Tree = Props.Tree,
    };

    /// <summary>Ripe wheat and poppies.</summary>
    public static readonly Theme Harvest = new()
    {
        Grass = new(0xEB, 0xD4, 0x89),
        Mown = new(0xE5, 0xCC, 0x7C),
        Wild = new(0xCD, 0xAF, 0x5C),
        Path = new(0xE9, 0xD3, 0xB0),
        PathEdge = new(0xC6, 0xA8, 0x78),
        Water = new(0x6D, 0xBF, 0xD6),
        Deep = new(0x4A, 0x9F, 0xC4),
        Bank = new(0xA1, 0x7B, 0x55),
        Flowers = [new(0xE4, 0x60, 0x4A), new(0xFF, 0xF6, 0xDC), new(0x7F, 0x9B, 0xE0)],
        Leaves = Tone.Matte(0xB9B24A),
        DarkLeaves = Tone.Matte(0x8F9A44),
        Roof = Tone.Matte(0xC4583C),
        Tree = Props.Tree,
    };

    public static readonly Theme Autumn = new()
    {
        Grass = new(0xCD, 0xD0, 0x8E),
        Mown = new(0xC5, 0xC8, 0x84),
        Wild = new(0xA8, 0xA2, 0x5E),
        Path = new(0xE4, 0xCD, 0xA2),
        PathEdge = new(0xBF, 0xA2, 0x72),
        Water = new(0x67, 0xAF, 0xC4),
        Deep = new(0x45, 0x90, 0xB0),
        Bank = new(0x8E, 0x6B, 0x52),
        Flowers = [new(0xE8, 0x80, 0x3A), new(0xC8, 0x48, 0x3A), new(0xFF, 0xE0, 0x8A)],
        Leaves = Tone.Matte(0xE58A35),
        DarkLeaves = Tone.Matte(0xC9533A),
        Roof = Tone.Matte(0x8A5A44),
        Tree = Props.Tree,
    };

    public static readonly Theme Blossom = new()
    {
        Grass = new(0xC4, 0xDD, 0xA0),
        Mown = new(0xBB, 0xD7, 0x97),
        Wild = new(0x98, 0xC0, 0x8A),
        Path = new(0xEB, 0xD9, 0xC4),
        PathEdge = new(0xC9, 0xBB, 0xA0),
        Water = new(0x7C, 0xC4, 0xE0),
        Deep = new(0x57, 0xA5, 0xCE),
        Bank = new(0x9C, 0x7F, 0x74),
        Flowers = [new(0xFF, 0xC9, 0xDC), new(0xFF, 0xFF, 0xFF), new(0xF5, 0x8F, 0xB4)],
        Leaves = Tone.Matte(0xF7A6C4),
        DarkLeaves = Tone.Matte(0xE57FA8),
        Roof = Tone.Matte(0x7A6AA8),
        Tree = Props.Tree,
    };

    public static readonly Theme Shore = new()
    {
        Grass = new(0xF1, 0xE2, 0xB4),
        Mown = new(0xEB, 0xDA, 0xA8),
        Wild = new(0xD9, 0xC4, 0x8C),
        Path = new(0xF7, 0xEC, 0xD0),
        PathEdge = new(0xD8, 0xC7, 0x9C),
        Water = new(0x4F, 0xCB, 0xD0),
        Deep = new(0x2C, 0xA9, 0xBC),
        Bank = new(0xC4, 0xA0, 0x70),
        Flowers = [new(0xFF, 0x9E, 0x7C), new(0xFF, 0xFF, 0xFF), new(0x7C, 0xCF, 0xD8)],
        Leaves = Tone.Matte(0x5DB45A),
        DarkLeaves = Tone.Matte(0x3C9660),
        Roof = Tone.Matte(0xE0705A),
        Tree = Props.Palm,
    };

    public static readonly Theme Desert = new()
    {
        Grass = new(0xEF, 0xCB, 0x92),
        Mown = new(0xE9, 0xC3, 0x86),
        Wild = new(0xD8, 0xA8, 0x68),
        Path = new(0xF5, 0xDF, 0xB8),
        PathEdge = new(0xD0, 0xA8, 0x78),
        Water = new(0x5C, 0xC0, 0xB4),
        Deep = new(0x3A, 0x9E, 0xA0),
        Bank = new(0xB0, 0x7A, 0x4E),
        Flowers = [new(0xF0, 0x70, 0x5A), new(0xFF, 0xF0, 0xC0), new(0xB5, 0x8A, 0xD0)],
        Leaves = Tone.Matte(0x7FB05C),
        DarkLeaves = Tone.Matte(0x5C9A5A),
        Roof = Tone.Matte(0xB8603C),
        Tree = Props.Cactus,
        Rocks = Tone.Matte(0xD89A68),
    };

    /// <summary>A damp wood where mushrooms grow as high as houses.</summary>
    public static readonly Theme Fungus = new()
    {
        Grass = new(0xB9, 0xC6, 0xAC),
        Mown = new(0xB0, 0xBE, 0xA4),
        Wild = new(0x8C, 0x9F, 0x92),
        Path = new(0xD6, 0xCD, 0xB8),
        PathEdge = new(0xA9, 0xA8, 0x94),
        Water = new(0x7F, 0xB8, 0xC8),
        Deep = new(0x5C, 0x97, 0xB4),
        Bank = new(0x7E, 0x74, 0x80),
        Flowers = [new(0xF2, 0xE6, 0xA0), new(0xC9, 0xA2, 0xE8), new(0x8F, 0xE0, 0xD0)],
        Leaves = Tone.Matte(0xC8607C),
        DarkLeaves = Tone.Matte(0x8A62B8),
        Roof = Tone.Matte(0x7A5A9C),
        Tree = Props.Mushroom,
        Rocks = Tone.Matte(0x8E8798),
    };

    public static readonly Theme Winter = new()
    {
        Grass = new(0xDF, 0xE9, 0xF2),
        Mown = new(0xD6, 0xE2, 0xEE),
        Wild = new(0xB4, 0xC8, 0xDF),
        Path = new(0xDD, 0xCF, 0xC0),
        PathEdge = new(0xB9, 0xBE, 0xCC),
        Water = new(0x5F, 0xB4, 0xC9),
        Deep = new(0x3E, 0x8F, 0xB3),
        Bank = new(0x8D, 0x93, 0xB0),
        Flowers = [new(0xFF, 0xFF, 0xFF), new(0xF2, 0xB0, 0xA8), new(0xB9, 0xCC, 0xE4)],
        Leaves = Tone.Matte(0x5F9FA0),
        DarkLeaves = Tone.Matte(0x3F7F8E),
        Roof = Tone.Matte(0x8F7FB8),
        Tree = Props.SnowyPine,
    };

    /// <summary>High up, where little grows.</summary>
    public static readonly Theme Peak = new()
    {
        Grass = new(0xC9, 0xD0, 0xCC),
        Mown = new(0xC0, 0xC8, 0xC4),
        Wild = new(0x9C, 0xAB, 0xAE),
        Path = new(0xDA, 0xD3, 0xC6),
        PathEdge = new(0xB0, 0xAF, 0xA8),
        Water = new(0x6C, 0xAF, 0xD2),
        Deep = new(0x4A, 0x8C, 0xBC),
        Bank = new(0x7D, 0x7F, 0x8E),
        Flowers = [new(0xFF, 0xFF, 0xFF), new(0xA8, 0xC4, 0xF0), new(0xF2, 0xD8, 0x90)],
        Leaves = Tone.Matte(0x6D9C84),
        DarkLeaves = Tone.Matte(0x4F8078),
        Roof = Tone.Matte(0x5C74A0),
        Tree = Props.Pine,
        Rocks = Tone.Matte(0x9AA0AC),
    };

    /// <summary>A clear night. Stones glow.</summary>
    public static readonly Theme Moonlight = new()
    {
        Grass = new(0xBD, 0xC5, 0xE8),
        Mown = new(0xB4, 0xBD, 0xE2),
        Wild = new(0x8F, 0x98, 0xCC),
        Path = new(0xCF, 0xC9, 0xE0),
        PathEdge = new(0x9C, 0x9C, 0xC8),
        Water = new(0x6A, 0x8C, 0xE0),
        Deep = new(0x4C, 0x6A, 0xC4),
        Bank = new(0x6E, 0x68, 0x98),
        Flowers = [new(0xFF, 0xF2, 0xB0), new(0xFF, 0xFF, 0xFF), new(0xB6, 0xF0, 0xF0)],
        Leaves = Tone.Matte(0x86A4EE),
        DarkLeaves = Tone.Matte(0x7C88DC),
        Roof = Tone.Matte(0x6A4F9C),
        Tree = Props.Crystal,
        Rocks = Tone.Matte(0x8088B4),
    };

    /// <summary>Warm ash around a river of fire.</summary>
    public static readonly Theme Ember = new()
    {
        Grass = new(0xD2, 0xC3, 0xBA),
        Mown = new(0xC9, 0xBA, 0xB1),
        Wild = new(0x9C, 0x88, 0x80),
        Path = new(0xD9, 0xCC, 0xC0),
        PathEdge = new(0xA8, 0x94, 0x88),
        Water = new(0xFF, 0xA0, 0x40),
        Deep = new(0xF2, 0x68, 0x2C),
        Bank = new(0x5E, 0x46, 0x50),
        Flowers = [new(0xFF, 0xB0, 0x4A), new(0xF2, 0x68, 0x3C), new(0xE8, 0xD8, 0xC8)],
        Leaves = Tone.Matte(0x8F6E66),
        DarkLeaves = Tone.Matte(0x74565A),
        Roof = Tone.Matte(0x8C3C3C),
        Tree = Props.Charred,
        Rocks = Tone.Matte(0x7C6A70),
    };

    /// <summary>A meadow in the sky.</summary>
    public static readonly Theme Clouds = new()
    {
        Grass = new(0xE6, 0xEE, 0xF8),
        Mown = new(0xDE, 0xE7, 0xF4),
        Wild = new(0xBD, 0xD2, 0xEC),
        Path = new(0xF8, 0xEE, 0xD8),
        PathEdge = new(0xD4, 0xCB, 0xBC),
        Water = new(0x8C, 0xCB, 0xF2),
        Deep = new(0x62, 0xAE, 0xE4),
        Bank = new(0xB4, 0xC4, 0xE0),
        Flowers = [new(0xFF, 0xE0, 0x8A), new(0xFF, 0xFF, 0xFF), new(0xF5, 0xB6, 0xD0)],
        Leaves = Tone.Matte(0xA6C8F0),
        DarkLeaves = Tone.Matte(0x88AEE0),
        Roof = Tone.Matte(0xE0A850),
        Tree = Props.CloudTree,
        Rocks = Tone.Matte(0xC4D0E4),
    };

    /// <summary>In the order in which players reach them.</summary>
    public static readonly IReadOnlyList<Theme> All =
    [
        Meadow, Shore, Autumn, Fungus, Desert, Winter,
        Blossom, Harvest, Moonlight, Peak, Ember, Clouds,
    ];
}
