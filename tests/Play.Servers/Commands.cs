namespace Play.Servers;

/// <summary>One server's standard input, which ends with an empty line. It tells when a command has been carried out.</summary>
internal sealed class Commands(TextReader input, TextWriter output) : TextReader
{
    /// <summary>Says that the server waits for a command.</summary>
    public const string Next = "Next";

    public override string? ReadLine()
    {
        output.WriteLine(Next);
        return input.ReadLine() is { Length: > 0 } command ? command : null;
    }
}
