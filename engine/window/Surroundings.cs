using SkiaSharp;

namespace Engine;

/// <summary>
/// What lies beside the view in a window of another shape: the scenery at the view's edges goes on there, out of focus. It
/// follows the view from time to time, and costs next to nothing while the edges stay the same.
/// </summary>
public sealed class Surroundings : IDisposable
{
    private readonly Side before = new(isFirst: true);
    private readonly Side after = new(isFirst: false);

    /// <param name="surface">Shows the view already.</param>
    /// <param name="view">In pixels.</param>
    /// <param name="time">In seconds.</param>
    public void Draw(SKSurface surface, SKRectI view, double time)
    {
        var size = surface.Canvas.DeviceClipBounds.Size;
        var isWide = view.Left > 0;
        before.Draw(surface, view, isWide ? new(0, 0, view.Left, size.Height) : new(0, 0, size.Width, view.Top), isWide, time);
        after.Draw(surface, view, isWide ? new(view.Right, 0, size.Width, size.Height) : new(0, view.Bottom, size.Width, size.Height), isWide, time);
    }

    public void Dispose()
    {
        before.Dispose();
        after.Dispose();
    }

    private sealed class Side(bool isFirst) : IDisposable
    {
        private const double Pause = 0.4;
        private const double FadeSeconds = 0.6;

        // Windows and buttons keep away from the rim: there is nothing but scenery.
        private const float Part = 0.02f;

        // Names stand nearer to the lower one.
        private const float LowPart = 0.005f;
        private const int SpotsAcross = 2;

        // Fewer are less sharp.
        private const int SpotsAlong = 60;

        // Of 255. Less is a moth that flies by.
        private const int Notable = 14;

        private static readonly SKSamplingOptions soft = new(SKCubicResampler.Mitchell);
        private static readonly SKSamplingOptions fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);
        private static readonly SKColor shade = new(0xFF1D1A33);

        private readonly SKPaint paint = new();
        private SKBitmap? spots;
        private SKImage? picture;
        private SKImage? former;
        private SKRectI place;
        private double looked;
        private double changed;

        public void Draw(SKSurface surface, SKRectI view, SKRectI bar, bool isWide, double time)
        {
            // Rounding may leave a pixel.
            if (bar.Width < 2 || bar.Height < 2)
                return;

            var isNew = bar != place;
            if (isNew || time - looked > Pause)
            {
                (place, looked) = (bar, time);
                Look(surface, view, isWide, isNew, time);
            }

            var canvas = surface.Canvas;
            var fresh = former == null ? 1 : Math.Clamp((time - changed) / FadeSeconds, 0, 1);
            if (fresh < 1)
                canvas.DrawImage(former, bar.Left, bar.Top, SKSamplingOptions.Default);
            paint.Color = SKColors.White.WithAlpha((byte)(255 * fresh));
            canvas.DrawImage(picture, bar.Left, bar.Top, SKSamplingOptions.Default, paint);
        }

        public void Dispose()
        {
            paint.Dispose();
            spots?.Dispose();
            picture?.Dispose();
            former?.Dispose();
        }

        private void Look(SKSurface surface, SKRectI view, bool isWide, bool isNew, double time)
        {
            var next = new SKBitmap(isWide ? SpotsAcross : SpotsAlong, isWide ? SpotsAlong : SpotsAcross);
            using (var edge = surface.Snapshot(Edge(view, isWide)))
            using (var canvas = new SKCanvas(next))
            {
                canvas.DrawImage(edge, SKRect.Create(next.Width, next.Height), fine);
            }

            if (!isNew && !Differs(next))
            {
                next.Dispose();
                return;
            }

            spots?.Dispose();
            spots = next;
            former?.Dispose();
            former = isNew ? null : picture;
            if (isNew)
                picture?.Dispose();
            picture = Paint(isWide);
            changed = time;
        }

        private SKRectI Edge(SKRectI view, bool isWide)
        {
            var (width, height) = ((int)(view.Width * Part), Math.Max(1, (int)(view.Height * LowPart)));
            return (isWide, isFirst) switch
            {
                (true, true) => view with { Right = view.Left + width },
                (true, false) => view with { Left = view.Right - width },
                (false, true) => view with { Bottom = view.Top + height },
                (false, false) => view with { Top = view.Bottom - height },
            };
        }

        private bool Differs(SKBitmap next)
        {
            var now = next.GetPixelSpan();
            var then = spots!.GetPixelSpan();
            for (var i = 0; i < now.Length; i++)
                if (Math.Abs(now[i] - then[i]) > Notable)
                    return true;
            return false;
        }

        private SKImage Paint(bool isWide)
        {
            using var surface = SKSurface.Create(new SKImageInfo(place.Width, place.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            using var image = SKImage.FromBitmap(spots);
            var whole = SKRect.Create(place.Width, place.Height);
            surface.Canvas.DrawImage(image, whole, soft);

            // The game casts a shadow on it.
            using var shadow = new SKPaint();
            var (seam, rim) = isWide
                ? (new SKPoint(isFirst ? place.Width : 0, 0), new SKPoint(isFirst ? 0 : place.Width, 0))
                : (new SKPoint(0, isFirst ? place.Height : 0), new SKPoint(0, isFirst ? 0 : place.Height));
            shadow.Shader = SKShader.CreateLinearGradient(
                seam, rim, [shade.WithAlpha(130), shade.WithAlpha(30), shade.WithAlpha(90)], [0, 0.1f, 1], SKShaderTileMode.Clamp);
            surface.Canvas.DrawRect(whole, shadow);
            return surface.Snapshot();
        }
    }
}
