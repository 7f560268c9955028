using Engine;
using Look;
using OrvClient.UI;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A player at the rim of the board, with the crowns won so far.</summary>
public sealed class PanelPlayer : Node
{
    private const int Most = 3;
    private const float SeeThrough = 0.3f;
    private const float FadeSeconds = 0.2f;

    private readonly Node card = new() { Name = "Card" };
    private readonly ImageHSBA[] crowns = new ImageHSBA[Most];
    private readonly TeamColorPrefabData teamColor;

    public PanelPlayer(PlayerInfo playerInfo, TeamColorPrefabData teamColor)
    {
        this.teamColor = teamColor;
        var tone = teamColor.tone;
        var plate = new ImageHSBA(new Sprite(scale => Parts.Plate(scale, new Tone(tone.Face, tone.Shade, tone.Deep, tone.Deep)))) { Name = "Plate" };
        var avatar = new AvatarDisplayer();
        if (ConfigExtraData.TryGetAvatar(playerInfo.Avatar, out var face))
            avatar.Initialize(null, playerInfo.Avatar, face, teamColor);
        var playerName = new TextPlayerName(24);
        playerName.SetName(playerInfo.Name, playerInfo.HasPass);

        Add(card.Fill());
        card.Add(plate.Place(40, 3, 246, 98), avatar.Place(0, 2, 94, 94), playerName.Place(104, 6, 174, 30));
        if (ConfigExtraData.CountryOf(playerInfo.CountryCode) is { } country)
            card.Add(new ImageHSBA(country.m_flag).Place(2, 80, 32, 22));
        card.Add(new ClanLine(playerInfo, 20).Place(102, 34, 176, 28));

        for (var i = 0; i < Most; i++)
        {
            crowns[i] = new ImageHSBA { Name = $"Crown {i}" };
            card.Add(crowns[i].Place(103 + i * 42, 59, 38, 38));
        }

        Score = 0;
    }

    /// <summary>Crowns still to win are of glass.</summary>
    public int Score
    {
        get;
        set
        {
            for (var i = 0; i < Most; i++)
            {
                crowns[i].Sprite = i < value ? teamColor.crown : glass;
                if (i >= field && i < value)
                    crowns[i].Pop();
            }

            field = value;
        }
    }

    /// <summary>Where the next crown will lie.</summary>
    public Node NextCrown => crowns[Math.Min(Score, Most - 1)];

    protected override void Update()
    {
        // The plate covers a corner where heavy troops set out, so it fades for them.
        var way = Stage.Delta / FadeSeconds * (1 - SeeThrough);
        card.Opacity = Math.Clamp(card.Opacity + (BattleManagerBase.Instance.HasTroopsUnder(this) ? -way : way), SeeThrough, 1);
    }

    /// <summary>Of its colours, only their light is left.</summary>
    private static readonly Sprite glass = new(static (canvas, rect) =>
    {
        const float strength = 0.5f;
        using var filter = SKColorFilter.CreateColorMatrix(
            [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0.3f * strength, 0.6f * strength, 0.1f * strength, 0, 0]);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        Icon.Draw(canvas, Treasure.Score(Palette.Ivory), rect.MidX, rect.MidY, rect.Width);
        canvas.Restore();
    }, margin: 4);
}
