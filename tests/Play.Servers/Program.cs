using System.Globalization;
using Desktop;
using Play.Servers;

// The whole game's tests each have a server of their own. One after another in this process, they start in no time.
var (input, output) = (Console.In, Console.Out);
while (input.ReadLine() is { } arguments)
{
    Console.SetIn(new Commands(input, output));
    Console.SetOut(output);
    if (arguments.Split('\t') is [var folder, HandServer.Option, var luck])
        HandServer.Run(folder, int.Parse(luck, CultureInfo.InvariantCulture), Console.In, output);
    else
        ServerProgram.Run(arguments.Split('\t'));
    output.WriteLine(PlayServer.Ended);
}
