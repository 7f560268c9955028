using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace OrvClient.MessageSystem.Messages;

/// <summary>
/// A payload that only ever travels inside the client. It shares the type of protocol messages, so
/// that both fit on the bus, but can't be serialised.
/// </summary>
public abstract class MessageBase : IMessage
{
    MessageDescriptor IMessage.Descriptor => throw new NotImplementedException();

    int IMessage.CalculateSize() => throw new NotImplementedException();

    void IMessage.MergeFrom(CodedInputStream input) => throw new NotImplementedException();

    void IMessage.WriteTo(CodedOutputStream output) => throw new NotImplementedException();
}
