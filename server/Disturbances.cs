using Google.Protobuf;
using Networking;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server;

/// <summary>What can go wrong between client and server, on demand: each holds for the next message of its type.</summary>
internal sealed class Disturbances(TimeProvider time)
{
    private readonly HashSet<DataMessageTypes> refused = [];
    private readonly HashSet<DataMessageTypes> dropped = [];
    private readonly Dictionary<DataMessageTypes, TimeSpan> delayed = [];

    public void Refuse(DataMessageTypes request) => refused.Add(request);

    public void Drop(DataMessageTypes answer) => dropped.Add(answer);

    public void Delay(DataMessageTypes answer, TimeSpan by) => delayed[answer] = by;

    public bool IsRefused(DataMessageTypes request) => refused.Remove(request);

    public void Send(DataMessageTypes type, ByteString message, ServerConnection<DataMessage> connection)
    {
        if (dropped.Remove(type))
            return;

        if (delayed.Remove(type, out var by))
            _ = SendLaterAsync(message, by, connection);
        else
            connection.Send(message);
    }

    private async Task SendLaterAsync(ByteString message, TimeSpan by, ServerConnection<DataMessage> connection)
    {
        await Task.Delay(by, time).ConfigureAwait(false);
        connection.Send(message);
    }
}
