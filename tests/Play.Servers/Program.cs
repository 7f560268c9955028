using Desktop;
using Play.Servers;

// The whole game's tests each have a server of their own. One after another in this process, they start in no time.
var (input, output) = (Console.In, Console.Out);
while (input.ReadLine() is { } arguments)
{
    Console.SetIn(new Commands(input, output));
    Console.SetOut(output);
    ServerProgram.Run(arguments.Split('\t'));
    output.WriteLine(PlayServer.Ended);
}
