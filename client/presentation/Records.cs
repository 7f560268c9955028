using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.Battles;
using OrvClient.UI;
using Simulation.Ids;
using SkiaSharp;

namespace OrvClient;

// How the numbered things of the content look and sound. The records are made once and live for the whole run.

/// <summary>Sounds for the same thing. Each is made when it is heard for the first time.</summary>
public sealed class AudioClipState(params Func<Sound>[] clips)
{
    public Sound? GetClip() => clips.Length == 0 ? null : clips[Random.Shared.Next(clips.Length)]();
}

public sealed record CardPrefabData(CardTypes cardType, CardArt art, Words cardName, Words cardDescription, Words cardGroupType)
{
    public Sprite cardImage { get; } = CardSprites.Scene(art);

    /// <summary>The units that the card brings by its content, whose pictures a battle needs. The card's own come first.</summary>
    public int[] unitsSpawned => [.. new Repertoire([(int)cardType], []).Units];

    /// <summary>Stands on the board instead of its units while the card is placed.</summary>
    public Film? ghost { get; init; }

    /// <summary>The ghost also shows how far its unit reaches when it arrives or while it stands.</summary>
    public bool showsReach { get; init; }
}

/// <param name="coffer">The same chest as it stands there to be opened.</param>
public sealed record ChestPrefabData(Words chestName, Chest chest, Coffer coffer)
{
    /// <summary>The parts lie on one field: the base goes in front of the open lid and behind the closed one.</summary>
    public Sprite topOpen { get; } = chest.OpenLid;
    public Sprite topClose { get; } = chest.Lid;
    public Sprite baseChest { get; } = chest.Base;
    public Sprite closed { get; } = chest.Closed;

    public Sprite cofferTopOpen { get; } = new(coffer.OpenLid, margin: 40);
    public Sprite cofferTopClose { get; } = new(coffer.Lid);
    public Sprite cofferBase { get; } = new(coffer.Front);
    public Sprite cofferInside { get; } = new(coffer.Inside);
}

public sealed record RarityPrefabData(Rarity rarity, CustomColor customColor, Words rarityName)
{
    public Sprite borderSprite { get; } = CardSprites.Border(rarity, hasBar: false);
    public Sprite borderSpriteWithBar { get; } = CardSprites.Border(rarity, hasBar: true);
    public Sprite ornament { get; } = CardSprites.Ornament(rarity);
    public Sprite levelPlate { get; } = CardSprites.Level(rarity);
}

public sealed record ArenaPrefabData(Words arenaName, Theme theme)
{
    // What an island is drawn on.
    private const float Width = 640;
    private const float Height = 520;

    /// <summary>What the ground shows, with the board's upper left corner at the origin: enough for every place of the board and for a shake.</summary>
    public static readonly SKRect Land = new(-104, -160, 680, 1268);

    /// <summary>The ground of a battle, while it is loaded.</summary>
    public Texture? arenaPrefab { get; set; }

    public Sprite arenaImage { get; } = Toy(theme, isInhabited: true);

    /// <summary>The same without its figures, for code that lets them move.</summary>
    public Sprite land { get; } = Toy(theme, isInhabited: false);

    /// <summary>The land goes on beside the view, where the board lies in a battle.</summary>
    /// <param name="board">Its lower left corner, in cells from the middle of the view.</param>
    public Action<SKCanvas, SKRect> Beyond(Vector2 board) => (canvas, land) =>
    {
        var corner = Stage.View / 2 + new Vector2(board.X * Ground.Cell, -board.Y * Ground.Cell - Ground.Height);
        canvas.Translate(corner.X, corner.Y);
        land.Offset(-corner.X, -corner.Y);
        using var ground = new Ground(canvas, theme);
        ground.PaintBeyond(land, Land);
    };

    private static Sprite Toy(Theme theme, bool isInhabited) => new((canvas, rect) =>
    {
        var scale = Math.Min(rect.Width / Width, rect.Height / Height);
        canvas.Save();
        canvas.Translate(rect.MidX - Width * scale / 2, rect.MidY - Height * scale / 2);
        canvas.Scale(scale);
        Island.Draw(canvas, theme, isInhabited);
        canvas.Restore();
    }) { IsCostly = true };
}

/// <summary>Both are templates: a new node for each zone or product shown.</summary>
public sealed record StoreZoneFormatPrefabData(Func<Node> prefab);

public sealed record StoreProductFormatPrefabData(Func<Node> prefab);

public sealed record AvatarPrefabData(Sprite avatarImage)
{
    /// <summary>Is shown to those who don't have it yet.</summary>
    public bool unlockable { get; init; } = true;
}

/// <param name="alternativeColorIndex">Worn by an opponent whose own could be taken for this one.</param>
public sealed record TeamColorPrefabData(CustomColor customColor, int alternativeColorIndex, Words colorName)
{
    public Sprite crystal { get; } = Treasure.Crystal(TeamPaint.Tone(customColor.rgbColor));
    public Sprite crown { get; } = Treasure.Score(TeamPaint.Tone(customColor.rgbColor));

    /// <summary>For frames and plates.</summary>
    public Tone tone { get; } = TeamPaint.Tone(customColor.rgbColor);
}

public sealed record EmotePrefabData(Look.Emote emote, Words emoteName, Func<Sound> audioClip)
{
    public Sprite still { get; } = new((canvas, rect) => Icon.Draw(canvas, emote.Still, rect.MidX, rect.MidY, Math.Min(rect.Width, rect.Height)), margin: 4) { IsCostly = true };

    public Footage active { get; } = new(emote.Main);
    public Footage idle { get; } = new(emote.Idle);
}

public sealed record TextEmotePrefabData(Words word, float fontSize);

public sealed record TowerSkinPrefabData(TowerSkin skin, Words skinName)
{
    public Sprite picture { get; } = Portrait.Of(skin.Central);
    public Sprite miniature { get; } = Portrait.Of(skin.Side);
}

public sealed record ResourcePrefabData(Sprite spriteImage, SKColor colorBackground, SKColor colorGradient, SKColor textColor, Words wordName)
{
    /// <summary>What it looks like from some amount on, the least first. Without them all amounts look the same.</summary>
    public (int Least, Action<Brush> Picture)[] heaps { get; init; } = [];

    /// <summary>A white ground, to be tinted with <see cref="colorBackground"/>.</summary>
    public Sprite spriteBackground { get; init; } = Sprites.Bubble;

    public Sprite PictureOf(int amount) => heaps.LastOrDefault(heap => heap.Least <= amount).Picture is { } heap ? heap : spriteImage;
}

public sealed record WordPrefabData(Words word);

public sealed record DisplayInfoData(Action<Brush> drawing, Words title, params Words[] values)
{
    public Sprite icon { get; } = drawing;
}

/// <param name="prefab">The stretch of road, by its arena's theme and the number of its step.</param>
/// <param name="prefabProp">What stands beside it.</param>
public sealed record TrophyRoadPrefabData(Func<Theme, int, Sprite> prefab, Sprite? prefabProp = null);

public sealed record LeaguePrefabData(Action<Brush> drawing, Words leagueName, string postName = "")
{
    public Sprite leagueImage { get; } = drawing;
}

public sealed record DailyChallengerData(Action<Brush> drawing, Words description)
{
    public Sprite icon { get; } = drawing;
}

public sealed record CountryData(string m_name, string m_code)
{
    public Sprite m_flag { get; } = new((canvas, rect) => Flags.Draw(canvas, rect, m_code));
}
