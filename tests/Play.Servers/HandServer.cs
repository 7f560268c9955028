using System.Globalization;
using Content;
using Server;
using Server.Tests;

namespace Play.Servers;

/// <summary>A local server whose time a test moves, so that it passes with the frames of the game.</summary>
public static class HandServer
{
    /// <summary>Between a folder and a seed, asks for such a server.</summary>
    public const string Option = "--hand";

    /// <summary>Begins the command that lets so many milliseconds pass.</summary>
    public const string Wait = "wait";

    private static readonly DateTimeOffset begin = new(2026, 12, 10, 12, 0, 0, TimeSpan.Zero);

    internal static void Run(string folder, int luck, TextReader input, TextWriter output)
    {
        var clock = new HandClock(begin);
        Directory.CreateDirectory(folder);
        Console.SetOut(Console.Error);
        using var server = new GameServer(new()
        {
            Folder = folder,
            Time = clock,
            Luck = luck,
            Prepare = () => StarterContent.Write(folder, begin.UtcDateTime),
            Reachable = (port, webPort, battlePort) => output.WriteLine($"{port} {webPort} {battlePort}"),
        });
        while (input.ReadLine() is { } command)
        {
            if (command.Split(' ') is [Wait, var time])
                clock.Advance(TimeSpan.FromMilliseconds(double.Parse(time, CultureInfo.InvariantCulture)));
            else if (!server.Execute(command))
                throw new ArgumentException($"The server doesn't know the command {command}.");
        }
    }
}
