using System.Numerics;
using SkiaSharp;

namespace Engine;

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>
/// A text in the game's typeface, written with a round pen that makes it fatter and softens its corners. Plain on
/// paper, outlined on colour. It is shaped once and kept.
/// </summary>
public class Label : Node
{
    private readonly TextLines lines = new();
    private readonly List<(SKTextBlob Blob, Writing Writing, SKShader? Shader)> letters = [];
    private readonly List<(Texture Texture, SKRect Place)> sprites = [];
    private bool isShaped;
    private bool isPlaced;
    private float writtenSize;
    private float narrowed = 1;

    public Label(string text = "", float fontSize = 30, SKColor? color = null)
    {
        Text = text;
        FontSize = fontSize;
        Color = color ?? SKColors.White;
    }

    /// <summary>May hold tags, unless it is literal.</summary>
    public string Text { get; set => Change(ref field, value); } = "";

    /// <summary>
    /// For what players have written: never read for tags. It is given as it was typed, also in Hebrew and Arabic, and each
    /// line is written in the order in which it is read.
    /// </summary>
    public bool Literal { get; set => Change(ref field, value); }

    /// <summary>Capital letters are about 0.65 of it high.</summary>
    public float FontSize { get; set => Change(ref field, value); }

    /// <summary>Of the letters that no tag colours. Its opacity is that of the whole text.</summary>
    public SKColor Color { get; set; }

    /// <summary>Draws the letters in Color whatever the tags say.</summary>
    public bool IgnoresColorTags { get; set; }

    /// <summary>A border around the letters, thicker below; none without a colour.</summary>
    public SKColor? Outline { get; set; }

    public SKTextAlign Align { get; set => Change(ref field, value); } = SKTextAlign.Center;
    public VerticalAlign VerticalAlign { get; set => Change(ref field, value); } = VerticalAlign.Middle;

    /// <summary>Starts a new line where the width ends.</summary>
    public bool Wraps { get; set => Change(ref field, value); }

    /// <summary>Writes smaller, down to MinFontSize, when the text doesn't fit into the rectangle.</summary>
    public bool FitsBox { get; set => Change(ref field, value); }
    public float MinFontSize { get; set => Change(ref field, value); } = 10;

    /// <summary>Before it writes smaller, it writes letters down to this part of their width. For a single line.</summary>
    public float Narrowest { get; set => Change(ref field, value); } = 1;

    /// <summary>The size in which the text is written now.</summary>
    public float WrittenSize
    {
        get
        {
            Write();
            return writtenSize;
        }
    }

    public int LineCount
    {
        get
        {
            Write();
            return lines.Lines.Count;
        }
    }

    /// <summary>The letters' place in own units: its lower left corner and its size.</summary>
    public (Vector2 LowerLeft, Vector2 Size) TextBounds
    {
        get
        {
            Write();
            var bounds = new Vector2(lines.Width * narrowed, lines.Height) * writtenSize;
            return (new(Left(lines.Width) * narrowed, Size.Y - Top - bounds.Y), bounds);
        }
    }

    /// <summary>The width of the text in one line, or as it is broken by hand.</summary>
    public override float PreferredWidth
    {
        get
        {
            Shape();
            lines.Break(float.PositiveInfinity);
            return MathF.Ceiling(lines.Width * FontSize);
        }
    }

    /// <summary>The height at the present width.</summary>
    public override float PreferredHeight
    {
        get
        {
            Shape();
            lines.Break(Wraps ? Width / FontSize : float.PositiveInfinity);
            return MathF.Ceiling(lines.Height * FontSize);
        }
    }

    /// <summary>Makes a player's text safe to be put between tags.</summary>
    public static string Escape(string text) => text.Replace('<', Markup.Less);

    /// <summary>Where a character of the text begins, in the middle of its line. Text fields put their cursor there.</summary>
    public Vector2 PlaceOf(int index)
    {
        Write();
        var row = lines.Lines.Count - 1;
        while (row > 0 && lines.Glyphs[Math.Min(lines.Lines[row].Start, lines.Glyphs.Count - 1)].Index > index)
            row--;
        var line = lines.Lines[row];
        var x = Left(line);
        if (lines.IsMixed)
        {
            x = SideOf(line, index);
        }
        else
        {
            for (var i = line.Start; i < line.End && lines.Glyphs[i].Index < index; i++)
                x += lines.Glyphs[i].Width * writtenSize;
        }

        return new(x * narrowed, MiddleOf(row));
    }

    /// <summary>The character that begins nearest to a place in own units.</summary>
    public int IndexAt(Vector2 point)
    {
        Write();
        var row = Math.Clamp((int)((Size.Y - Top - point.Y) / (TextLines.LineHeight * writtenSize)), 0, lines.Lines.Count - 1);
        var line = lines.Lines[row];
        var (x, wanted) = (Left(line), point.X / narrowed);
        for (var i = line.Start; i < line.End; i++)
        {
            var glyph = lines.Seen(i);
            var width = lines.Glyphs[glyph].Width * writtenSize;
            // Letters from the right begin on their right side.
            if (wanted < x + width / 2)
                return IndexOf(lines.IsFromRight(glyph) ? glyph + 1 : glyph);
            if (lines.IsMixed && (wanted < x + width || i == line.End - 1))
                return IndexOf(lines.IsFromRight(glyph) ? glyph : glyph + 1);
            x += width;
        }
        return IndexOf(line.End);
    }

    /// <summary>The text begins in a script that is read from the right.</summary>
    internal bool BeginsRight
    {
        get
        {
            Shape();
            return lines.BeginsRight;
        }
    }

    /// <summary>
    /// Where characters are seen, from side to side, with the middle of their line. Chosen ones needn't stand together.
    /// </summary>
    public void FindSides(int start, int end, List<(float Left, float Right, float Middle)> sides)
    {
        Write();
        sides.Clear();
        for (var row = 0; row < lines.Lines.Count; row++)
        {
            var line = lines.Lines[row];
            var (x, middle) = (Left(line), MiddleOf(row));
            for (var i = line.Start; i < line.End; i++)
            {
                var glyph = lines.Glyphs[lines.Seen(i)];
                var right = x + glyph.Width * writtenSize;
                if (glyph.Index >= start && glyph.Index < end)
                {
                    if (sides.Count > 0 && sides[^1].Right == x * narrowed && sides[^1].Middle == middle)
                        sides[^1] = sides[^1] with { Right = right * narrowed };
                    else
                        sides.Add((x * narrowed, right * narrowed, middle));
                }

                x = right;
            }
        }
    }

    private float MiddleOf(int row) => Size.Y - Top - (row + 0.5f) * TextLines.LineHeight * writtenSize;

    protected override float Overhang
    {
        get
        {
            var (lowerLeft, bounds) = TextBounds;
            var beyond = Vector2.Max(-lowerLeft, lowerLeft + bounds - Size);
            return MathF.Max(0, MathF.Max(beyond.X, beyond.Y)) + writtenSize * 0.3f;
        }
    }

    protected override void Resized() => Forget();

    protected override void Free() => Forget();

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        Write();
        if (letters.Count == 0 && sprites.Count == 0)
            return;

        opacity *= Color.Alpha / 255f;
        // A letter must not let its own outline shine through while the text fades.
        var fades = opacity < 1 && Outline != null;
        if (fades)
        {
            var (lowerLeft, size) = TextBounds;
            var bounds = SKRect.Create(lowerLeft.X, Size.Y - lowerLeft.Y - size.Y, size.X, size.Y);
            bounds.Inflate(writtenSize * 0.3f, writtenSize * 0.3f);
            canvas.SaveLayer(bounds, Paints.Picture(opacity));
            opacity = 1;
        }

        canvas.Save();
        canvas.Scale(narrowed, 1);
        var paint = Paints.Letters;
        var pen = writtenSize * TextLines.Pen;
        foreach (var (blob, writing, _) in letters)
        {
            if ((writing.Style?.Outline ?? Outline) is not { } outline)
                continue;
            paint.Color = outline.WithAlpha((byte)(outline.Alpha * opacity));
            paint.StrokeWidth = 2.4f + pen + writtenSize * 0.16f;
            canvas.DrawText(blob, 0, writtenSize * 0.085f, paint);
            canvas.DrawText(blob, 0, 0, paint);
        }
        foreach (var (blob, writing, shader) in letters)
        {
            var color = !IgnoresColorTags && writing.Color is { } own ? own : Color.WithAlpha(255);
            paint.Shader = shader;
            paint.Color = color.WithAlpha((byte)(color.Alpha * opacity));
            paint.StrokeWidth = writing.IsBold ? pen * 2 : pen;
            canvas.DrawText(blob, 0, 0, paint);
        }
        paint.Shader = null;
        foreach (var (texture, place) in sprites)
            texture.Draw(canvas, place, Paints.Picture(opacity));
        canvas.Restore();
        if (fades)
            canvas.Restore();
    }

    private float Top
    {
        get
        {
            var free = Size.Y - lines.Height * writtenSize;
            return VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Middle => free / 2, _ => free };
        }
    }

    private int IndexOf(int glyph) => glyph < lines.Glyphs.Count ? lines.Glyphs[glyph].Index : Text.Length;

    /// <summary>The side on which a character begins, or on which the last one ends.</summary>
    private float SideOf(TextLines.Line line, int index)
    {
        if (line.Start == line.End)
            return Left(line);
        var wanted = line.Start;
        while (wanted < line.End && lines.Glyphs[wanted].Index < index)
            wanted++;
        var isBehind = wanted == line.End;
        if (isBehind)
            wanted--;
        var x = Left(line);
        for (var i = line.Start; lines.Seen(i) != wanted; i++)
            x += lines.Glyphs[lines.Seen(i)].Width * writtenSize;
        return lines.IsFromRight(wanted) == isBehind ? x : x + lines.Glyphs[wanted].Width * writtenSize;
    }

    private float Left(TextLines.Line line)
    {
        var left = Left(line.Width);
        if (!lines.BeginsRight || Align == SKTextAlign.Left && !Wraps)
            return left;
        // Spaces at the end hang over the left side.
        for (var i = line.End - 1; i >= line.Start && lines.Glyphs[i].Kind == TextLines.Kinds.Space; i--)
            left -= lines.Glyphs[i].Width * writtenSize;
        return left;
    }

    private float Left(float lineWidth)
    {
        var free = Size.X / narrowed - lineWidth * writtenSize;
        // A paragraph begins on the side from which it is read.
        if (Align == SKTextAlign.Left && Wraps && lines.BeginsRight)
            return free;
        return Align switch { SKTextAlign.Left => 0, SKTextAlign.Center => free / 2, _ => free };
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isShaped = false;
        Forget();
        PreferredSizeChanged();
    }

    private void Forget()
    {
        foreach (var (blob, _, shader) in letters)
        {
            blob.Dispose();
            shader?.Dispose();
        }
        letters.Clear();
        sprites.Clear();
        isPlaced = false;
        writtenSize = 0;
    }

    private void Shape()
    {
        if (isShaped)
            return;
        isShaped = true;
        lines.Shape(Text, Literal);
    }

    private void Write()
    {
        Shape();
        // Asked first, because a new size makes the label forget its letters.
        var width = Width;
        if (writtenSize == 0)
            writtenSize = FitsBox ? Fit() : FontSize;
        lines.Break(Wraps ? width / writtenSize : float.PositiveInfinity);
        if (!isPlaced)
            Place();
    }

    /// <summary>The largest size in which everything fits.</summary>
    private float Fit()
    {
        var (size, least) = (FontSize, Math.Min(MinFontSize, FontSize));
        if (Narrowest < 1)
        {
            lines.Break(float.PositiveInfinity);
            narrowed = Math.Clamp(Width / Math.Max(1, lines.Width * size), Narrowest, 1);
        }

        while (size > least)
        {
            lines.Break(Wraps ? Width / size : float.PositiveInfinity);
            var share = Math.Min(Width / (lines.Width * size * narrowed), Height / (lines.Height * size));
            if (share >= 1)
                break;
            // Wrapped texts find new lines at each size, so go down gently.
            size = Math.Max(least, Wraps ? size - 0.5f : size * share * 0.999f);
        }
        return size;
    }

    private void Place()
    {
        isPlaced = true;
        using var builder = new SKTextBlobBuilder();
        var run = (Ids: new List<ushort>(), Places: new List<SKPoint>(), Face: (SKTypeface?)null, Writing: default(Writing));
        void EndRun()
        {
            if (run.Ids.Count == 0)
                return;
            using var font = new SKFont(run.Face, writtenSize * TextLines.Em)
            {
                Edging = SKFontEdging.Antialias,
                Subpixel = true,
                Hinting = SKFontHinting.None,
                SkewX = run.Writing.IsItalic ? -0.2f : 0,
            };
            builder.AddPositionedRun(run.Ids.ToArray(), font, run.Places.ToArray());
            run.Ids.Clear();
            run.Places.Clear();
        }
        void EndBlob()
        {
            EndRun();
            if (builder.Build() is { } blob)
                letters.Add((blob, run.Writing, Shade(run.Writing.Style)));
        }

        for (var row = 0; row < lines.Lines.Count; row++)
        {
            var line = lines.Lines[row];
            var x = Left(line);
            var middle = Top + (row + 0.5f) * TextLines.LineHeight * writtenSize;
            for (var i = line.Start; i < line.End; i++)
            {
                var glyph = lines.Glyphs[lines.Seen(i)];
                if (glyph.Sprite >= 0)
                {
                    var sprite = TextAssets.Sprites[glyph.Sprite];
                    var size = new Vector2(sprite.Texture.Size.X / sprite.Texture.Size.Y, 1) * sprite.Height * writtenSize;
                    sprites.Add((sprite.Texture, SKRect.Create(x, middle - size.Y / 2, size.X, size.Y)));
                }
                else if (glyph.Kind != TextLines.Kinds.Space)
                {
                    if (glyph.Writing != run.Writing)
                        EndBlob();
                    else if (glyph.Face != run.Face)
                        EndRun();
                    (run.Face, run.Writing) = (glyph.Face, glyph.Writing);
                    run.Ids.Add(glyph.Id);
                    run.Places.Add(new(x, middle + writtenSize * CapHeight / 2));
                }
                x += glyph.Width * writtenSize;
            }
        }
        EndBlob();
    }

    /// <summary>From the top of the capital letters to their foot, on every line anew.</summary>
    private SKShader? Shade(TextStyle? style)
    {
        if (style == null)
            return null;
        var line = writtenSize * TextLines.LineHeight;
        var blank = (TextLines.LineHeight - CapHeight) / 2 / TextLines.LineHeight;
        return SKShader.CreateLinearGradient(
            new(0, Top), new(0, Top + line), [style.Top, style.Top, style.Bottom, style.Bottom],
            [0, blank, 1 - blank, 1], SKShaderTileMode.Repeat);
    }

    // Of Inter, in parts of the size: 0.727 em.
    private const float CapHeight = 0.727f * TextLines.Em;
}
