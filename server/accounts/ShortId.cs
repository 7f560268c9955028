namespace Server.Accounts;

/// <summary>What players tell each other when they mean a player or a clan.</summary>
internal static class ShortId
{
    // Nothing that is easily mistaken for something else.
    private const string Letters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    private const int Length = 8;

    public static string Of(Guid id) => string.Concat(id.ToByteArray().Take(Length).Select(part => Letters[part % Letters.Length]));
}
