namespace Desktop;

/// <summary>The command line can't be followed; the message tells the player why.</summary>
public sealed class UsageException(string message) : Exception(message);

/// <summary>What the command line asks for.</summary>
public sealed record Options
{
    public const string Help = """
        --gallery [page]   every control and screen alone, with made-up data
        --save folder      writes the pictures of the gallery's pages, or of the one page, instead of opening a window
        """;

    public bool Gallery { get; private set; }

    /// <summary>The page to open first.</summary>
    public string? Page { get; private set; }
    public string? SaveFolder { get; private set; }

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            string? Value() => i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal) ? arguments[++i] : null;
            switch (arguments[i])
            {
                case "--gallery":
                    options.Gallery = true;
                    options.Page = Value();
                    break;
                case "--save":
                    options.SaveFolder = Value() ?? throw new UsageException("--save needs a folder.");
                    break;
                default:
                    throw new UsageException($"There is no option {arguments[i]}.{Environment.NewLine}{Help}");
            }
        }
        return options;
    }
}
