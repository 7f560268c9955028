using SkiaSharp;

namespace Engine;

/// <summary>
/// What lies beside the view in a window of another shape: the stage's scenery goes on there, out of focus. Another thread
/// paints it, once for every scenery and size; a frame only copies it.
/// </summary>
public sealed class Surroundings : IDisposable
{
    private const double FadeSeconds = 0.6;

    /// <summary>Pixels of the painting for one of the window: fewer are less sharp.</summary>
    private const float Focus = 0.35f;

    /// <summary>How far the shadow of the view reaches, in its units.</summary>
    private const float ShadowReach = 70;

    private static readonly SKSamplingOptions soft = new(SKCubicResampler.Mitchell);
    private static readonly SKColor shade = new(0xFF1D1A33);

    private readonly SKPaint paint = new();
    private Task<Painting>? next;
    private Painting? shown;
    private Painting? former;
    private double changed;
    private SKColor dusk;
    private bool wasSeen;

    /// <param name="dimness">What lies over the view, lies over them, too.</param>
    /// <param name="time">In seconds.</param>
    public void Draw(SKCanvas canvas, SKSizeI window, SKRectI view, Action<SKCanvas, SKRect>? scenery, SKColor dimness, double time)
    {
        if (scenery == null)
            return;
        // Rounding may leave a pixel free.
        if (view.Left < 2 && view.Top < 2)
        {
            wasSeen = true;
            return;
        }

        if (next is { IsCompleted: true })
        {
            former?.Dispose();
            (former, shown, changed) = (shown, next.GetAwaiter().GetResult(), time);
            next = null;
        }

        if (next == null && shown?.IsOf(window, view, scenery) != true)
            next = Begin(window, view, scenery);

        var fresh = (float)Math.Clamp((time - changed) / FadeSeconds, 0, 1);
        if (fresh == 1)
        {
            former?.Dispose();
            former = null;
        }

        // When the game starts, they appear out of the sky. Later the sky would flare up beside the view.
        var isFitting = (fresh < 1 ? former : shown)?.IsWide == view.Left >= 2;
        if (wasSeen && !isFitting)
            Fill(canvas, window, view, shade);
        wasSeen |= isFitting;

        if (fresh < 1)
            Draw(canvas, former, window, view, 1);
        Draw(canvas, shown, window, view, fresh);
        if (shown != null)
            Fill(canvas, window, view, Dusk(scenery, dimness, fresh));
    }

    public void Dispose()
    {
        paint.Dispose();
        shown?.Dispose();
        former?.Dispose();
    }

    private static Task<Painting> Begin(SKSizeI window, SKRectI view, Action<SKCanvas, SKRect> scenery) =>
        Task.Run(() => Painting.Of(window, view, scenery));

    private void Draw(SKCanvas canvas, Painting? painting, SKSizeI window, SKRectI view, float opacity)
    {
        // While the player pulls at the window, the one before is stretched.
        if (painting == null || painting.IsWide != view.Left >= 2)
            return;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        var (before, after) = Bars(window, view);
        canvas.DrawImage(painting.Before, before, SKSamplingOptions.Default, paint);
        canvas.DrawImage(painting.After, after, SKSamplingOptions.Default, paint);
    }

    /// <summary>A scene takes its fog along when it ends. Its scenery stays as dark as it was until the next one is there.</summary>
    private SKColor Dusk(Action<SKCanvas, SKRect> scenery, SKColor dimness, float fresh)
    {
        if (shown!.Scenery != scenery)
            return dusk;
        if (former == null || former.Scenery == scenery)
            return dusk = dimness;
        var darker = dusk.Alpha > dimness.Alpha ? dusk : dimness;
        return darker.WithAlpha((byte)(dusk.Alpha + (dimness.Alpha - dusk.Alpha) * fresh));
    }

    private void Fill(SKCanvas canvas, SKSizeI window, SKRectI view, SKColor color)
    {
        if (color.Alpha == 0)
            return;
        paint.Color = color;
        var (before, after) = Bars(window, view);
        canvas.DrawRect(before, paint);
        canvas.DrawRect(after, paint);
    }

    /// <summary>They cover the outermost pixels of the view, which it may fill only in part.</summary>
    private static (SKRectI Before, SKRectI After) Bars(SKSizeI window, SKRectI view) => view.Left >= 2
        ? (new(0, 0, view.Left + 1, window.Height), new(view.Right - 1, 0, window.Width, window.Height))
        : (new(0, 0, window.Width, view.Top + 1), new(0, view.Bottom - 1, window.Width, window.Height));

    private sealed record Painting(SKSizeI Window, SKRectI View, Action<SKCanvas, SKRect> Scenery, SKImage Before, SKImage After) : IDisposable
    {
        public bool IsWide => View.Left >= 2;

        public static Painting Of(SKSizeI window, SKRectI view, Action<SKCanvas, SKRect> scenery)
        {
            using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, (int)(window.Width * Focus)), Math.Max(1, (int)(window.Height * Focus))));
            var canvas = surface.Canvas;
            var scale = view.Height / Stage.View.Y;
            // Not by Focus itself: its last pixels would stay free in most windows.
            canvas.Scale((float)canvas.DeviceClipBounds.Width / window.Width, (float)canvas.DeviceClipBounds.Height / window.Height);
            canvas.Translate(view.Left, view.Top);
            canvas.Scale(scale);
            scenery(canvas, SKRect.Create(-view.Left / scale, -view.Top / scale, window.Width / scale, window.Height / scale));
            using var land = surface.Snapshot();
            var (before, after) = Bars(window, view);
            return new(window, view, scenery, Cut(land, window, before, view, scale), Cut(land, window, after, view, scale));
        }

        public bool IsOf(SKSizeI window, SKRectI view, Action<SKCanvas, SKRect> scenery) =>
            Window == window && View == view && Scenery == scenery;

        public void Dispose()
        {
            Before.Dispose();
            After.Dispose();
        }

        /// <summary>One side of it, on which the view casts its shadow.</summary>
        private static SKImage Cut(SKImage land, SKSizeI window, SKRectI bar, SKRectI view, float scale)
        {
            using var surface = SKSurface.Create(new SKImageInfo(bar.Width, bar.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            var canvas = surface.Canvas;
            canvas.Translate(-bar.Left, -bar.Top);
            canvas.DrawImage(land, SKRect.Create(window.Width, window.Height), soft);

            var seam = new SKPoint(Math.Clamp(view.MidX, bar.Left, bar.Right), Math.Clamp(view.MidY, bar.Top, bar.Bottom));
            var away = new SKPoint(Math.Sign(bar.MidX - view.MidX), Math.Sign(bar.MidY - view.MidY));
            var reach = ShadowReach * scale;
            using var shadow = new SKPaint();
            shadow.Shader = SKShader.CreateLinearGradient(
                seam, new(seam.X + away.X * reach, seam.Y + away.Y * reach),
                [shade.WithAlpha(170), shade.WithAlpha(95), shade.WithAlpha(60)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
            canvas.DrawRect(bar, shadow);
            return surface.Snapshot();
        }
    }
}
