using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Skia's way onto a window: an OpenGL context and the surface of its back buffer.</summary>
internal sealed unsafe class GlSurface : IWindowSurface
{
    private const uint Rgba8 = 0x8058;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GRGlInterface functions;
    private readonly GRContext skia;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    /// <param name="replace">Puts another function in a driver function's place, to measure without it.</param>
    public GlSurface(SDL_Window* window, Func<string, nint>? replace = null)
    {
        this.window = window;
        context = SDL_GL_CreateContext(window);
        if (context == null)
            throw new InvalidOperationException($"No OpenGL: {SDL_GetError()}");

        // Adaptive vertical synchronisation, else the plain one.
        if (!SDL_GL_SetSwapInterval(-1))
            SDL_GL_SetSwapInterval(1);

        // GLX hands out a stub for any name; Skia would call those of egl and crash.
        nint Load(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
        functions = GRGlInterface.Create(name => replace?.Invoke(name) is { } other and not 0 ? other : Load(name))
            ?? throw new InvalidOperationException("This OpenGL lacks functions that the game draws with.");
        skia = GRContext.CreateGl(functions) ?? throw new InvalidOperationException("Skia can't draw with this OpenGL.");
    }

    /// <summary>Asked for before the window is made.</summary>
    public static void Request()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <summary>Whether the driver only imitates a graphics card, on the processor.</summary>
    public bool IsSoftware
    {
        get
        {
            const uint renderer = 0x1F01;
            var getString = (delegate* unmanaged[Cdecl]<uint, sbyte*>)SDL_GL_GetProcAddress("glGetString");
            var name = new string(getString(renderer));
            return name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader") || name.Contains("GDI Generic");
        }
    }

    public SKSurface BackBuffer()
    {
        int width, height, stencil;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (surface != null && target!.Width == width && target.Height == height)
            return surface;

        surface?.Dispose();
        target?.Dispose();
        SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, &stencil);
        target = new(width, height, 0, stencil, new GRGlFramebufferInfo(0, Rgba8));
        return surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"No surface of {width} × {height} pixels.");
    }

    public void Present()
    {
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>Skia's objects go first, then the context they live in.</summary>
    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        skia.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(context);
    }
}
