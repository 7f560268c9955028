using System.Runtime.InteropServices;
using Desktop;

// A console that is closed, full or held by a selection must neither end nor stop the game.
using var output = new PatientWriter(Console.Out, 1);
using var errors = new PatientWriter(Console.Error, 2);
Console.SetOut(output);
Console.SetError(errors);
using var closing = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static context => context.Cancel = true);

try
{
    if (args is ["--server", .. var serverArguments])
        return ServerProgram.Run(serverArguments);

    if (args is ["--help"])
    {
        Console.WriteLine(Options.Help);
        return 0;
    }

    var options = Options.Parse(args);
    OwnConsole.Hide();
    if (options.Gallery)
        GalleryProgram.Run(options);
    else
        GameProgram.Run(options);
    return 0;
}
catch (UsageException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
catch (TypeInitializationException error) when (error.GetBaseException() is DllNotFoundException missing)
{
    // Its second line is the reason; the others are where it was looked for.
    Console.Error.WriteLine($"This system lacks a library that the game needs. {missing.Message.Split('\n').ElementAtOrDefault(1) ?? missing.Message}");
    return 2;
}
