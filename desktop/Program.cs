using Desktop;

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
