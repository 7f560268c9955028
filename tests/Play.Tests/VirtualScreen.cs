using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Play.Tests;

/// <summary>An X server of the test's own, which keeps what it shows in a file.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private const int Width = 720, Height = 1280;

    private readonly string picture;
    private readonly Process server;

    public VirtualScreen(string program, string folder)
    {
        picture = Path.Combine(folder, "Xvfb_screen0");
        string[] options = ["-displayfd", "1", "-noreset", "-screen", "0", $"{Width}x{Height}x24", "-fbdir", folder];
        server = Process.Start(new ProcessStartInfo(program, options) { RedirectStandardOutput = true })!;
        Display = $":{server.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"{program} has opened no screen.")}";
    }

    public string Display { get; }

    /// <summary>The colours of all pixels, which follow the file's head.</summary>
    public int[] Look() => MemoryMarshal.Cast<byte, int>(File.ReadAllBytes(picture).AsSpan()[^(Width * Height * sizeof(int))..]).ToArray();

    public void Dispose()
    {
        // Asked politely, it takes its socket away.
        ProgramTests.AskToEnd(server);
        server.WaitForExit();
        server.Dispose();
    }
}
