using System.Threading.Channels;
using Networking;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace OrvClient.Services.Date;

/// <summary>The game server's clock: asked for its date, then measured here, whatever the device's clock does.</summary>
public sealed class NetworkDateService(TimeProvider time) : IDateService
{
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(5000);

    private DateTime date;
    private long taken;

    /// <summary>The minimum date until the server has answered.</summary>
    public DateTime Date => taken == 0 ? date : date.AddMilliseconds((long)time.GetElapsedTime(taken).TotalMilliseconds);

    /// <summary>From now on, the clock goes by this answer.</summary>
    public void Take(DataMessage reply)
    {
        date = Const.MillisecondsToDateTime(reply.Date);
        taken = time.GetTimestamp();
    }

    /// <summary>The server's answer, which also tells its status; null when none came in time.</summary>
    public async Task<DataMessage?> GetDateAsync(ClientConnection<DataMessage> clientConnection)
    {
        clientConnection.Send(new DataMessage { Type = DataMessageTypes.Date, ClientVersion = Const.CLIENT_VERSION });

        using var cancellation = new CancellationTokenSource(patience, time);
        try
        {
            var reply = await clientConnection.ReceivedMessages.ReadAsync(cancellation.Token);
            if (reply.Type != DataMessageTypes.Date)
                return null;

            Take(reply);
            return reply;
        }
        catch (Exception exception) when (exception is OperationCanceledException or ChannelClosedException)
        {
            return null;
        }
    }
}
