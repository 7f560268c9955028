using SkiaSharp;

namespace Look;

/// <summary>Figures as icons: whole ones for cards and emotes, faces for players.</summary>
public static class Portrait
{
    private const float Border = 3;

    /// <summary>The whole figure, with whoever stands on it.</summary>
    public static Action<Brush> Of(Troop troop, Motion motion = Motion.Idle, float phase = 0, float facing = 0, SKColor? team = null) =>
        brush => brush.Paste(canvas =>
        {
            var pose = new Pose(motion, phase, facing);
            using var calm = troop.Stand(pose, Zoom(canvas, 76 / troop.Height));
            using var cheering = brush.Cheer == null ? null : troop.Stand(Mood(brush, pose), Zoom(canvas, 76 / troop.Height));
            using var crew = troop.Crew?.Stand(Mood(brush, new Pose(Motion.Idle, 0, facing)), Zoom(canvas, 76 / troop.Height));
            var sculpture = cheering ?? calm;
            var lift = troop.Crew?.Altitude ?? 0;
            // Arms in the air don't make the figure smaller.
            var bounds = calm.Bounds;
            if (crew != null)
            {
                var above = crew.Bounds;
                above.Offset(0, -lift);
                bounds.Union(above);
            }

            var scale = Math.Min(76 / bounds.Width, 76 / bounds.Height);
            canvas.Save();
            canvas.Translate(40 - bounds.MidX * scale, 78 - bounds.Bottom * scale);
            canvas.Scale(scale);
            Paint(canvas, sculpture, Border / scale, team ?? brush.Team);
            if (crew != null)
            {
                canvas.Translate(0, -lift);
                Paint(canvas, crew, Border / scale, team ?? brush.Team);
            }

            canvas.Restore();
        });

    /// <summary>Too tall for the picture: what is above is cut off.</summary>
    public static Action<Brush> Near(Troop troop, float scale, float facing = 0, SKColor? team = null) =>
        brush => brush.Paste(canvas => Stand(canvas, troop, 40, 76, scale, team ?? brush.Team, Mood(brush, new Pose(Motion.Idle, 0, facing))));

    /// <summary>Three of a kind that come as a crowd.</summary>
    public static Action<Brush> Crowd(Troop troop, SKColor? team = null) =>
        brush => brush.Paste(canvas =>
        {
            // Flyers hang lower here, or they would leave the picture.
            canvas.Translate(0, troop.Altitude * 2);
            Stand(canvas, troop, 22, 56, 1, team ?? brush.Team, Mood(brush, new Pose(Motion.Idle, 0, 45)));
            Stand(canvas, troop, 59, 54, 1, team ?? brush.Team, Mood(brush, default));
            Stand(canvas, troop, 41, 76, 1.15f, team ?? brush.Team, Mood(brush, new Pose(Motion.Idle, 0, 45)));
        });

    /// <summary>The face and what is worn on it. <paramref name="height"/> is the middle of the face above the ground.</summary>
    public static Action<Brush> Face(Troop troop, float height = 28, float zoom = 2, SKColor? team = null, float facing = 0) =>
        brush => brush.Paste(canvas =>
        {
            using var sculpture = troop.Stand(new Pose(Motion.Idle, 0, facing), Zoom(canvas, zoom));
            canvas.Save();
            canvas.Translate(40, 46 + height * zoom);
            canvas.Scale(zoom);
            Paint(canvas, sculpture, Border / zoom, team ?? brush.Team);
            canvas.Restore();
        });

    /// <summary>A figure on its shadow, at a place of a larger picture.</summary>
    public static void Stand(
        SKCanvas canvas, Troop troop, float x, float y, float scale, SKColor team, Pose pose = default)
    {
        using var sculpture = troop.Stand(pose, Zoom(canvas, scale));
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        Shadow.Draw(canvas, default, troop.Shadow);
        canvas.Translate(0, -troop.Altitude);
        Paint(canvas, sculpture, Border / MathF.Max(scale, 0.8f), team);
        canvas.Restore();
    }

    private static Pose Mood(Brush brush, Pose calm) => brush.Cheer is { } phase ? new(Motion.Spawn, phase, calm.Facing) : calm;

    /// <summary>Pixels a unit.</summary>
    private static float Zoom(SKCanvas canvas, float scale) => scale * canvas.TotalMatrix.MapVector(1, 0).Length;

    private static void Paint(SKCanvas canvas, Sculpture sculpture, float border, SKColor team)
    {
        using var painter = new Painter(canvas, border);
        var room = SKRect.Inflate(sculpture.Bounds, border, border);
        canvas.SaveLayer(room, null);
        painter.PaintFigure(sculpture);
        canvas.Restore();

        using var cloth = TeamPaint.Paint(team);
        canvas.SaveLayer(room, cloth);
        painter.PaintCloth(sculpture);
        canvas.Restore();
    }
}
