using SkiaSharp;

namespace Engine;

/// <summary>What a window shows, and who draws it: the graphics card or the processor.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>The next picture, made anew when the window's size in pixels has changed.</summary>
    SKSurface BackBuffer();

    void Present();
}
