using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The ground of a note. Its tip stands at what the note is about, also where the edge of the screen keeps the note aside. When that
/// is scrolled away, the note goes.
/// </summary>
public sealed class NoteGround(Tone tone) : ImageHSBA
{
    public const float Tip = 22;

    /// <summary>Between a note and the edge of the screen.</summary>
    public const float Margin = 12;

    /// <summary>More than a pressed button moves.</summary>
    private const float Away = 30;

    private Node? pointedAt;
    private Vector2 distance;

    private Vector2 Distance => pointedAt!.ToView(pointedAt.Size / 2) - Parent!.Position;

    /// <summary>Lays the note above or below something. It has its size already.</summary>
    /// <param name="lean">How far to the right the middle of the note may lie.</param>
    public void PointAt(Node target, bool fromAbove, float lean = 0)
    {
        var note = Parent!;
        var (lowerLeft, _, upperRight, _) = target.Corners;
        var x = (lowerLeft.X + upperRight.X) / 2;
        var room = note.Width / 2 + Margin;
        var middle = Math.Clamp(x + lean, room, Stage.ViewSize.X - room);
        note.Position = new(middle, fromAbove ? upperRight.Y + note.Height / 2 : lowerLeft.Y - note.Height / 2);
        Sprite = Sprite.Of((tone, (int)MathF.Round(x - middle), fromAbove), static key => new((canvas, rect) => Bubbles.Speech(
            canvas, key.fromAbove ? rect with { Bottom = rect.Bottom - Tip } : rect with { Top = rect.Top + Tip },
            new SKPoint(rect.MidX + key.Item2, key.fromAbove ? rect.Bottom : rect.Top), key.tone)));
        pointedAt = target;
        distance = Distance;
    }

    protected override void Update()
    {
        if (pointedAt != null && Vector2.Distance(Distance, distance) > Away)
            Parent!.Active = false;
    }
}
