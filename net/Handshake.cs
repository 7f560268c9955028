namespace Networking;

/// <summary>
/// Opens every connection, before any frame: the client sends this marker and a random byte, and the
/// server answers the random byte alone.
/// </summary>
internal static class Handshake
{
    public const byte Marker = 0xEA;

    /// <summary>Random bytes are below this.</summary>
    public const byte Limit = 255;
}
