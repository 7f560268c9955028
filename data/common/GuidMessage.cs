using Google.Protobuf;

namespace Simulation.Messages;

public sealed partial class GuidMessage : ICustomDiagnosticMessage
{
    public GuidMessage(Guid guid)
        : this() => Guid = guid;

    public Guid Guid
    {
        get => GuidBytes.IsEmpty ? Guid.Empty : new Guid(GuidBytes.Span);
        set
        {
            // An id that was never set stays without bytes.
            if (value != Guid)
                GuidBytes = ByteString.CopyFrom(value.ToByteArray());
        }
    }

    public bool IsEmpty => Guid == Guid.Empty;

    public static implicit operator GuidMessage(Guid guid) => new(guid);

    public static implicit operator Guid(GuidMessage? message) => message?.Guid ?? Guid.Empty;

    /// <summary>Never throws: a peer's malformed id must not stop the log line that shows it.</summary>
    public string ToDiagnosticString() =>
        GuidBytes.Length is 0 or 16 ? Guid.ToString() : Convert.ToHexStringLower(GuidBytes.Span);
}
