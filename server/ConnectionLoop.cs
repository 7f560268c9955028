using System.Net.Sockets;
using Google.Protobuf;
using Networking;

namespace Server;

internal static class ConnectionLoop
{
    /// <summary>Serves every client that comes, until the listener is closed.</summary>
    /// <param name="serve">Ends with the connection.</param>
    public static async Task ServeAllAsync<T>(this ConnectionListener<T> listener, Doorkeeper doorkeeper, Func<ServerConnection<T>, Doorkeeper.Visit, Task> serve)
        where T : IMessage<T>, new()
    {
        await foreach (var connection in AcceptAllAsync(() => listener.AcceptAsync()).ConfigureAwait(false))
            _ = ServeAsync(connection);

        async Task ServeAsync(ServerConnection<T> connection)
        {
            using var visit = doorkeeper.Admit(connection.RemoteAddress);
            if (visit == null)
                await connection.CloseAsync().ConfigureAwait(false);
            else if (await connection.OpenAsync().ConfigureAwait(false))
                await serve(connection, visit).ConfigureAwait(false);
        }
    }

    /// <summary>Everybody who comes, until the listener is closed.</summary>
    public static async IAsyncEnumerable<T> AcceptAllAsync<T>(Func<Task<T>> accept)
        where T : class
    {
        while (true)
        {
            T? visitor = null;
            try
            {
                visitor = await accept().ConfigureAwait(false);
            }
            catch (Exception exception) when (exception is InvalidOperationException or SocketException { SocketErrorCode: SocketError.OperationAborted })
            {
                yield break;
            }
            catch (SocketException)
            {
                // The client was gone before it was greeted, or there are too many for now.
                await Task.Delay(10).ConfigureAwait(false);
            }

            if (visitor != null)
                yield return visitor;
        }
    }
}
