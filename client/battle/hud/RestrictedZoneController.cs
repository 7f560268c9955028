using System.Collections.Immutable;
using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Maps;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// The cells where the player may not place the selected card. Zones are those of team 0, whose side is drawn at the
/// bottom for everybody; they open when the tower that guards them falls.
/// </summary>
public sealed class RestrictedZoneController : WorldNode
{
    private const int SizeX = 32;
    private const int SizeY = 18;

    private readonly IReadOnlyList<MapRestrictedZoneData> restrictedZoneData;
    private readonly bool[] cacheRestrictedZoneActive;
    private readonly SKPaint paint = new();
    private Texture? tilemap;

    /// <param name="corner">The board's upper left one, in the world.</param>
    public RestrictedZoneController(Vector3 corner, IReadOnlyList<MapRestrictedZoneData> restrictedZones)
    {
        restrictedZoneData = restrictedZones;
        cacheRestrictedZoneActive = new bool[restrictedZones.Count];
        Array.Fill(cacheRestrictedZoneActive, true);
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(corner.X, corner.Y);
        Depth = 90;
        Visible = false;
    }

    /// <summary>Which zones are closed in the step that is drawn.</summary>
    public void ChangeRestricteZone(ImmutableArray<bool> restrictedZoneActive)
    {
        if (restrictedZoneActive.AsSpan().SequenceEqual(cacheRestrictedZoneActive))
            return;
        restrictedZoneActive.CopyTo(cacheRestrictedZoneActive);
        tilemap?.Dispose();
        tilemap = null;
    }

    /// <summary>Whether a cell may not be used; x goes up the screen.</summary>
    public bool IsRestricted(int x, int y)
    {
        for (var i = 0; i < restrictedZoneData.Count; i++)
        {
            Const.GetMinMax(restrictedZoneData[i].Area, out var min, out var max, SizeX, SizeY);
            if (cacheRestrictedZoneActive[i] && x >= min.x && x <= max.x && y >= min.y && y <= max.y)
                return true;
        }

        return false;
    }

    protected override float Overhang => 2000;

    protected override void Created() => this.Listen<BoolMessage>(MessageTypes.ToggleRestrictedZone, OnToggle);

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        tilemap ??= Bake();
        tilemap.Draw(canvas, SKRect.Create(Ground.Width, Ground.Height), paint);
    }

    protected override void Free()
    {
        tilemap?.Dispose();
        paint.Dispose();
    }

    private void OnToggle(BoolMessage message) => Visible = message.value;

    private Texture Bake() => Texture.Bake(Ground.Width, Ground.Height, canvas =>
    {
        var areas = new List<SKRect>();
        for (var i = 0; i < restrictedZoneData.Count; i++)
        {
            Const.GetMinMax(restrictedZoneData[i].Area, out var min, out var max, SizeX, SizeY);
            if (cacheRestrictedZoneActive[i] && min.x <= max.x && min.y <= max.y)
                areas.Add(new(min.y * Ground.Cell, (SizeX - 1 - max.x) * Ground.Cell, (max.y + 1) * Ground.Cell, (SizeX - min.x) * Ground.Cell));
        }

        if (areas.Count > 0)
            Aims.Restricted(canvas, SKRect.Create(Ground.Width, Ground.Height), [.. areas]);
    }, Sprite.Scale);
}
