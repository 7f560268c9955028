using SkiaSharp;

namespace Look;

/// <summary>Every colour of the game. Lights lean to yellow, shades to violet: that keeps the paint warm.</summary>
public static class Palette
{
    public static readonly SKColor Ink = new(0xFF1B2340);
    public static readonly SKColor White = SKColors.White;
    public static readonly SKColor TextOnPaper = new(0xFF3B2F4A);
    public static readonly SKColor QuietOnPaper = new(0xFF8A6F5C);

    // What windows and controls are made of.
    public static readonly Tone Paper = new(0xFFF8E6, 0xF8E8C8, 0xE6CB9C, 0xB88C58);
    public static readonly Tone Ivory = new(0xFFFFFF, 0xFFF6E4, 0xE8D3B4, 0xA88A6C);
    public static readonly Tone Wood = new(0xE8A868, 0xBF7A42, 0x945430, 0x5E3324);
    public static readonly Tone Night = new(0x3A5CA6, 0x24407A, 0x1C3161, 0x14224A);
    public static readonly Tone Grey = new(0xD6DAE6, 0xA3ABC0, 0x7D87A2, 0x545D7A);

    // Strong paints, for whatever wants to be seen.
    public static readonly Tone Gold = new(0xFFE887, 0xFFB52E, 0xF08A1C, 0xA8500F) { Shines = true };
    public static readonly Tone Green = new(0xB2F07C, 0x5CC04B, 0x389A42, 0x1F6636);
    public static readonly Tone Red = new(0xFF9E86, 0xE5544B, 0xC23548, 0x7C1E3A);
    public static readonly Tone Violet = new(0xE6BCFF, 0xAE62F0, 0x8242CC, 0x4E2688);
    public static readonly Tone Teal = new(0xA6FBE6, 0x2FCFBE, 0x1A9FA3, 0x116574);
    public static readonly Tone Pink = new(0xFFB9D4, 0xF25C97, 0xC73A7C, 0x7F2056);
    public static readonly Tone Orange = new(0xFFD08A, 0xFF9432, 0xE06C28, 0x8A3A1E);
    public static readonly Tone Sky = new(0xA5E3FF, 0x4FADF0, 0x2F82D0, 0x1F5596);
    public static readonly Tone Blue = new(0x5C8FE6, 0x3563BE, 0x264A96, 0x1B3168);
    public static readonly Tone Silver = new(0xEEF5FF, 0xB4C8EC, 0x8AA3D0, 0x4F648F);

    // What figures, towers and land are made of.
    public static readonly Tone Team = Tone.Cloth(232, 48);
    public static readonly Tone TeamPale = Tone.Cloth(250, 132);
    public static readonly Tone Skin = new(0xFFE6C4, 0xFFD0A0, 0xEBA877, 0xB36F4C);
    public static readonly Tone Hair = Tone.Matte(0x8A4B2A);
    public static readonly Tone Leather = Tone.Matte(0x9C5B34);
    public static readonly Tone DarkWood = Tone.Matte(0x7A4A32);
    public static readonly Tone Straw = Tone.Matte(0xF2CF73);
    public static readonly Tone Honey = Tone.Matte(0xE8A24A);
    public static readonly Tone Beak = Tone.Matte(0xFF9838);
    public static readonly Tone Steel = new(0xFFFFFF, 0xD3DEF0, 0x9BACCB, 0x5E6F96) { Shines = true };
    public static readonly Tone Iron = Tone.Metal(0xB4C3DC);
    public static readonly Tone DarkSteel = Tone.Metal(0x66738F);
    public static readonly Tone Slate = new(0xB7C9E6, 0x7E96C0, 0x5C739F, 0x3C4E77);
    public static readonly Tone Copper = Tone.Metal(0xE0793D);
    public static readonly Tone Snow = Tone.Matte(0xFBFAF4);
    public static readonly Tone Forest = Tone.Matte(0x2F8A57);
    public static readonly Tone Leaf = Tone.Matte(0x4A9A3A);
    public static readonly Tone Pea = Tone.Matte(0xDDF57E);
    public static readonly Tone Plum = Tone.Matte(0x7B4FC0);
    public static readonly Tone Clay = Tone.Matte(0xE5804F);
    public static readonly Tone DarkClay = Tone.Matte(0xA9503C);
    public static readonly Tone Ember = Tone.Glow(0xFFC233);
    public static readonly Tone Spark = Tone.Glow(0x5DE6F2);
    public static readonly Tone Stone = Tone.Matte(0xEBD9B4);
    public static readonly Tone DarkStone = Tone.Matte(0xB59C82);
    public static readonly Tone Pit = Tone.Matte(0x232A48);
}
