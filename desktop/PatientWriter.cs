using System.Collections.Concurrent;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Desktop;

/// <summary>
/// Writes to the console on a thread of its own, so that the game goes on when the console stands still, because the player
/// selects text there, and when it is closed.
/// </summary>
internal sealed class PatientWriter : TextWriter
{
    private const int MostWaiting = 10_000;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    private readonly TextWriter console;
    private readonly BlockingCollection<string?> waiting = new(MostWaiting);
    private readonly Thread thread;

    /// <param name="number">Of the console's file: 1 for the output, 2 for errors.</param>
    public PatientWriter(TextWriter console, int number)
    {
        this.console = OperatingSystem.IsWindows() ? console : Bypass(console, number);
        thread = new(Work) { IsBackground = true, Name = "Console" };
        thread.Start();
    }

    public override Encoding Encoding => console.Encoding;

    public override void Write(char value) => Write($"{value}");

    /// <summary>While the console stands still, up to 10,000 texts wait for it. Further ones are lost.</summary>
    public override void Write(string? value) => waiting.TryAdd(value ?? "");

    public override void WriteLine(string? value) => Write(value + Environment.NewLine);

    protected override void Dispose(bool disposing)
    {
        // Tells the thread to end after what waits already.
        waiting.TryAdd(null);
        thread.Join(patience);
        base.Dispose(disposing);
    }

    /// <summary>
    /// Elsewhere than on Windows, .NET locks Console.Out while it writes to a console, so that all others who write wait with it.
    /// This stream doesn't. Files are left to .NET: they never stand still, and here, game and server would write over each other.
    /// </summary>
    private static TextWriter Bypass(TextWriter console, int number)
    {
        var stream = new FileStream(new SafeFileHandle(number, ownsHandle: false), FileAccess.Write, bufferSize: 0);
        return stream.CanSeek ? console : new StreamWriter(stream, console.Encoding) { AutoFlush = true };
    }

    private void Work()
    {
        while (waiting.Take() is { } text)
        {
            try
            {
                // Some of it comes from other machines, and a terminal obeys control characters.
                console.Write(text.Any(IsCommand) ? string.Concat(text.Select(static letter => IsCommand(letter) ? '?' : letter)) : text);
            }
            catch (IOException)
            {
                // The console is closed, or the disk behind it is full.
            }
        }
    }

    private static bool IsCommand(char letter) => char.IsControl(letter) && letter is not ('\n' or '\r' or '\t');
}
