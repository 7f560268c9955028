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
}
