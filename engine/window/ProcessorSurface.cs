using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Lets the processor draw. Without a graphics card that takes a third of the time of a software OpenGL, and one core
/// in place of all.
/// </summary>
internal sealed unsafe class ProcessorSurface : IWindowSurface
{
    private readonly SDL_Window* window;
    private nint pixels;
    private SKSurface? surface;

    public ProcessorSurface(SDL_Window* window)
    {
        this.window = window;
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public SKSurface BackBuffer()
    {
        var screen = SDL_GetWindowSurface(window);
        if (screen == null)
            throw new InvalidOperationException($"Nothing can be drawn in this window: {SDL_GetError()}");
        if (surface != null && screen->pixels == pixels && surface.Canvas.DeviceClipBounds.Size == new SKSizeI(screen->w, screen->h))
            return surface;

        surface?.Dispose();
        pixels = screen->pixels;
        var colors = screen->format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB2101010 => SKColorType.Bgra1010102,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR2101010 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR2101010 => SKColorType.Rgba1010102,
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            _ => throw new NotSupportedException($"The screen's colours are stored as {screen->format}."),
        };
        return surface = SKSurface.Create(new SKImageInfo(screen->w, screen->h, colors, SKAlphaType.Opaque), pixels, screen->pitch)
            ?? throw new InvalidOperationException($"No surface of {screen->w} × {screen->h} pixels.");
    }

    public void Present() => SDL_UpdateWindowSurface(window);

    public void Dispose() => surface?.Dispose();
}
