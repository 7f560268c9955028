using Google.Protobuf;

namespace Networking.Messages;

public sealed partial class NetworkMessage : IPoolable
{
    /// <summary>Timestamp of the sending connection's clock; never on the wire.</summary>
    internal long sentTime;

    public void Reset()
    {
        Type = Types.NetworkMessageTypes.Message;
        Id = 0;
        Message = ByteString.Empty;
    }
}
