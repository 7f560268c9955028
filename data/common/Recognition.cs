using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Simulation.Utils;

/// <summary>
/// Lets a guest find out that a game is one he has been to, although its address has changed: the game proves that it knows his
/// secret, and neither of them sends it.
/// </summary>
public static class Recognition
{
    /// <summary>All that a server keeps of a device's secret id.</summary>
    public static byte[] Hash(Guid device) => SHA256.HashData(device.ToByteArray());

    /// <param name="question">A new one each time: no answer serves twice.</param>
    /// <param name="server">Where the guest has found the game. Another one can't pass the answer on as its own.</param>
    public static string Answer(ReadOnlySpan<byte> hash, string question, IPAddress server) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(hash, Encoding.ASCII.GetBytes($"{question} {server}")));
}
