using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Server.Accounts;

/// <summary>What opens something to whoever knows it.</summary>
internal static class Secrets
{
    /// <summary>A new one that nobody can guess.</summary>
    public static string Create() => RandomNumberGenerator.GetHexString(32);

    /// <summary>Takes as long for a good guess as for a bad one.</summary>
    public static bool Match(string secret, string guess) =>
        CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(secret.AsSpan()), MemoryMarshal.AsBytes(guess.AsSpan()));
}
