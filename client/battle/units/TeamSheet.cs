using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <param name="Foot">Where it stands on the ground, in units from its upper left corner.</param>
public sealed record TeamFrame(Texture Texture, SKPoint Foot)
{
    /// <summary>Draws it on its feet at the origin.</summary>
    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        var size = Texture.Size;
        Texture.Draw(canvas, SKRect.Create(-Foot.X, -Foot.Y, size.X, size.Y), paint);
    }
}

/// <summary>A figure that wears its team's colour: baked before the battle, so that each frame is one drawing.</summary>
public sealed class TeamSheet : IDisposable
{
    private readonly SKImage image;
    private readonly Dictionary<Motion, TeamFrame[][]> motions = [];

    /// <param name="hasRim">Foes have a border in their colour.</param>
    public TeamSheet(SpriteSheet sheet, SKColor color, bool hasRim = false)
    {
        var first = sheet.Frames(Motion.Idle, 0)[0];
        using (var surface = SKSurface.Create(first.Figure.Image.Info))
        {
            using var cloth = TeamPaint.Paint(color);
            surface.Canvas.DrawImage(first.Figure.Image, 0, 0, default(SKSamplingOptions));
            surface.Canvas.DrawImage(first.Cloth.Image, 0, 0, default(SKSamplingOptions), cloth);
            if (hasRim)
                FoeRim.Paint(surface, first.Figure, color);
            image = surface.Snapshot();
        }

        foreach (var motion in Enum.GetValues<Motion>().Where(sheet.Has))
            motions[motion] = [.. Enumerable.Range(0, SpriteSheet.Facings).Select(facing => Wear(sheet.Frames(motion, facing)))];
    }

    public bool Has(Motion motion) => motions.ContainsKey(motion);

    /// <summary>Facing 0 looks at the viewer, 4 away.</summary>
    public TeamFrame[] Frames(Motion motion, int facing) => motions[motion][facing];

    public void Dispose() => image.Dispose();

    private TeamFrame[] Wear(IEnumerable<FigureFrame> frames) =>
        [.. frames.Select(frame => new TeamFrame(new Texture(image, frame.Figure.Part, frame.Figure.Scale), frame.Foot))];
}
