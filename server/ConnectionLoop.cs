using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Google.Protobuf;
using Networking;

namespace Server;

internal static class ConnectionLoop
{
    /// <summary>Every client that comes, until the listener is closed.</summary>
    public static async IAsyncEnumerable<ServerConnection<T>> AcceptAllAsync<T>(
        this ConnectionListener<T> listener, [EnumeratorCancellation] CancellationToken cancellation = default)
        where T : IMessage<T>, new()
    {
        while (true)
        {
            ServerConnection<T>? connection = null;
            try
            {
                connection = await listener.AcceptAsync(cancellation).ConfigureAwait(false);
            }
            catch (Exception exception) when (exception is ObjectDisposedException or OperationCanceledException or SocketException { SocketErrorCode: SocketError.OperationAborted })
            {
                yield break;
            }
            catch (SocketException)
            {
                // The client was gone before it was greeted, or there are too many for now.
                await Task.Delay(10, cancellation).ConfigureAwait(false);
            }

            if (connection != null)
                yield return connection;
        }
    }
}
