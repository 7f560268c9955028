using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Bench;

/// <summary>
/// What a frame costs the main thread: a battle-like one, an idle one and one beside thousands of inactive nodes.
/// </summary>
internal static unsafe class FrameBench
{
    private const int Frames = 300;

    public static void Run()
    {
        var (stage, units) = Battle();
        using (var nowhere = new SKNoDrawCanvas(720, 1280))
        {
            Print("idle battle, walk only", Measure(stage, static _ => { }, () => stage.Draw(nowhere)));
            Print("the same beside 5,000 inactive nodes", Measure(WithInactive(stage), static _ => { }, () => stage.Draw(nowhere)));
        }

        Compare("battle", stage, frame =>
        {
            for (var unit = 0; unit < units.Count; unit++)
                units[unit].AnchoredPosition += new Vector2(0, MathF.Sin(frame * 0.1f + unit));
        });
    }

    /// <summary>The same stage on everything that can draw it.</summary>
    /// <param name="move">Runs before each frame and isn't measured.</param>
    public static void Compare(string what, Stage stage, Action<int> move)
    {
        using (var nowhere = new SKNoDrawCanvas(720, 1280))
            Print($"{what}, walk only", Measure(stage, move, () => stage.Draw(nowhere)));

        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, Environment.GetEnvironmentVariable("DISPLAY") == null ? "offscreen" : null);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Console.WriteLine($"No OpenGL here: {SDL_GetError()}");
            return;
        }
        Print($"{what}, graphics card, without driver", OnOpenGl(stage, move, WithoutDrawing));
        Print($"{what}, software OpenGL", OnOpenGl(stage, move, null));
        using var surface = SKSurface.Create(new SKImageInfo(720, 1280));
        Print($"{what}, drawn by the processor", Measure(stage, move, () => stage.Draw(surface.Canvas)));
    }

    private static (double Median, double Worst, long Bytes) OnOpenGl(Stage stage, Action<int> move, Func<string, nint>? replace)
    {
        NativeHeap.KeepMemory();
        GlSurface.Request();
        var window = SDL_CreateWindow("Bench", 720, 1280, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        using var surface = new GlSurface(window, replace);
        SDL_GL_SetSwapInterval(0);
        var result = Measure(stage, move, () =>
        {
            var canvas = surface.BackBuffer().Canvas;
            canvas.Clear();
            stage.Draw(canvas);
            surface.Present();
        });
        SDL_DestroyWindow(window);
        return result;
    }

    private static (double Median, double Worst, long Bytes) Measure(Stage stage, Action<int> move, Action draw)
    {
        var times = new double[Frames];
        var bytes = 0L;
        for (var i = -60; i < Frames; i++)
        {
            if (i == 0)
                bytes = GC.GetAllocatedBytesForCurrentThread();
            move(i);
            var start = Stopwatch.GetTimestamp();
            stage.Step(1 / 60f);
            draw();
            stage.EndFrame();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        Array.Sort(times);
        return (times[Frames / 2], times[^(Frames / 100)], bytes);
    }

    private static void Print(string what, (double Median, double Worst, long Bytes) cost) =>
        Console.WriteLine($"{what,-40}{cost.Median,7:0.00} ms{cost.Worst,9:0.00} ms in the worst of 100{cost.Bytes,8:n0} bytes a frame");

    private static Stage WithInactive(Stage stage)
    {
        var asleep = new Node { Active = false };
        for (var i = 0; i < 5000; i++)
            asleep.Add(new Label("asleep"));
        stage.Roots[0].Add(asleep);
        return stage;
    }

    /// <summary>576 cells, 60 units of four parts, 150 pictures and 100 short texts.</summary>
    private static (Stage Stage, List<WorldNode> Units) Battle()
    {
        var stage = new Stage();
        var root = new Node();
        stage.Add(root);

        var world = new World { CameraPosition = Stage.View / 2 };
        root.Add(world);
        var ground = new WorldNode { Depth = 100 };
        ground.Add(new Picture(Texture.Bake(576, 1024, Cells)) { AnchoredPosition = Stage.View / 2 });
        world.Add(ground);

        var bodies = Enumerable.Range(0, 12).Select(i => Blob(40, 50, SKColor.FromHsv(i * 30, 70, 90))).ToArray();
        var (shadow, cloth) = (Blob(36, 12, new(0, 0, 0, 90)), Blob(20, 20, SKColors.Red));
        var units = new List<WorldNode>();
        for (var i = 0; i < 60; i++)
        {
            var unit = new WorldNode { AnchoredPosition = new(100 + i % 10 * 55, 150 + i / 10 * 160), Depth = i * 7 % 60 };
            unit.Add(new Picture(shadow) { AnchoredPosition = new(0, -22) }, new Picture(bodies[i % 12]),
                new Picture(cloth) { Shift = new(i % 2 * 0.6f, 0.5f, 0.5f) },
                new Picture(SKColors.Black) { AnchoredPosition = new(0, 32), AnchorMin = new(0.5f), AnchorMax = new(0.5f), SizeDelta = new(40, 6) });
            units.Add(unit);
        }
        world.Add([.. units]);

        var panels = Enumerable.Range(0, 10).Select(i => Blob(60, 60, SKColor.FromHsv(i * 36, 40, 100), corner: 20)).ToArray();
        for (var i = 0; i < 150; i++)
            root.Add(new Picture(panels[i % 10]).Place(10 + i % 15 * 47, 20 + i / 15 * 125, i % 3 * 10 + 40, 60));
        for (var i = 0; i < 100; i++)
            root.Add(new Label($"Text {i}", 20) { Outline = SKColors.Navy }.Place(10 + i % 10 * 70, 40 + i / 10 * 120, 70, 30));
        return (stage, units);
    }

    private static void Cells(SKCanvas canvas)
    {
        using var paint = new SKPaint();
        for (var i = 0; i < 576; i++)
        {
            paint.Color = (i % 18 + i / 18) % 2 == 0 ? SKColors.YellowGreen : SKColors.OliveDrab;
            canvas.DrawRect(i % 18 * 32, i / 18 * 32, 32, 32, paint);
        }
    }

    private static Texture Blob(float width, float height, SKColor color, float corner = 0) => Texture.Bake(width, height, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(0, 0, width, height, 18, 18, paint);
    }, margin: 4, corner: corner);

    /// <summary>Everything that makes the driver draw or copy pixels does nothing; the rest only keeps count of state.</summary>
    public static nint WithoutDrawing(string name) =>
        name.StartsWith("glDraw", StringComparison.Ordinal) || name is "glClear" or "glFlush" or "glFinish" ? (nint)(delegate* unmanaged[Cdecl]<void>)&Nothing : 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Nothing() { }
}
