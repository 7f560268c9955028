using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The console that Windows opens beside a program that was started with a double click.</summary>
internal static unsafe partial class OwnConsole
{
    /// <summary>
    /// Windows ends every program of a console that is closed, whatever they answer. What can't be seen isn't closed. Where
    /// Windows Terminal takes the console's place, it is only minimised.
    /// </summary>
    public static void Hide()
    {
        const int Hidden = 0;
        uint program;
        // A console in which a shell has started the game belongs to both, and stays.
        if (OperatingSystem.IsWindows() && GetConsoleProcessList(&program, 1) == 1)
            ShowWindow(GetConsoleWindow(), Hidden);
    }

    [LibraryImport("kernel32")]
    private static partial uint GetConsoleProcessList(uint* programs, uint room);

    [LibraryImport("kernel32")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32")]
    private static partial int ShowWindow(nint window, int how);
}
