using System.Net;
using System.Net.Sockets;
using Networking;
using OrvClient.Services;
using OrvClient.Services.Game;
using Play.Servers;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Play.Tests;

/// <summary>
/// Lies between the game and a server by hand. What either says reaches the other up to some seconds later, but in the same order,
/// as on a bad line; and the server's time passes with the game's. It waits for both, so that each run is like the one before.
/// </summary>
internal sealed class SlowLink : IDisposable
{
    private const double SlowestSeconds = 4;
    private const int PingPeriod = 3000;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly PlayServer server;
    private readonly FrameTime time;
    private readonly Random luck;
    private readonly ConnectionListener<DataMessage> listener;
    private readonly List<Line> lines = [];
    private long serverTime;

    public SlowLink(PlayServer server, FrameTime time, int seed)
    {
        (this.server, this.time, luck) = (server, time, new(seed));
        listener = new(IPAddress.Loopback, 0, time);
        serverTime = time.GetTimestamp();
        _ = AcceptAsync();
    }

    /// <summary>The game has sent a request.</summary>
    public event Action<DataMessage>? Asked;

    /// <summary>It has reached the server, which has done it and said this.</summary>
    public event Action<DataMessage, IReadOnlyList<DataMessage>>? Answered;

    /// <summary>The server has said something without being asked.</summary>
    public event Action<DataMessage>? Pushed;

    /// <summary>What the server has said reaches the game.</summary>
    public event Action<DataMessage>? Arrived;

    /// <summary>The server wants nothing more of this game, after this request.</summary>
    public event Action<DataMessage>? Ended;

    public int Port => listener.Port;

    /// <summary>Nothing is on its way.</summary>
    public bool IsQuiet
    {
        get
        {
            lock (lines)
                return lines.TrueForAll(static line => line.Requests.Count + line.Answers.Count == 0);
        }
    }

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        // Whatever the game has said in the last frame is here.
        (ServiceProvider.gameService as GameService)?.clientConnection?.WaitForAcknowledgements(patience);
        server.Execute(FormattableString.Invariant($"{HandServer.Wait} {time.GetElapsedTime(serverTime).TotalMilliseconds}"));
        serverTime = time.GetTimestamp();
        lock (lines)
        {
            foreach (var line in lines)
                Pass(line);
            lines.RemoveAll(static line => !line.IsOpen);
        }
    }

    public void Dispose()
    {
        listener.Dispose();
        lock (lines)
            lines.ForEach(static line => line.Close());
    }

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
            {
                var line = new Line(await listener.AcceptAsync().ConfigureAwait(false), new(PingPeriod, time));
                if (await line.Server.ConnectAsync("127.0.0.1", server.Port, (int)patience.TotalMilliseconds).ConfigureAwait(false)
                    && await line.Game.OpenAsync().ConfigureAwait(false))
                {
                    lock (lines)
                        lines.Add(line);
                }
                else
                {
                    line.Close();
                }
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // Nobody comes any more.
        }
    }

    private void Pass(Line line)
    {
        while (line.Game.ReceivedMessages.TryRead(out var request))
        {
            Asked?.Invoke(request);
            line.Requests.Enqueue((request, Due(line.Requests)));
        }

        while (IsDue(line.Requests, out var request))
        {
            var answers = Ask(line, request);
            Answered?.Invoke(request, answers);
            foreach (var answer in answers)
                line.Answers.Enqueue((answer, Due(line.Answers)));
        }

        while (line.Server.ReceivedMessages.TryRead(out var news))
        {
            Pushed?.Invoke(news);
            line.Answers.Enqueue((news, Due(line.Answers)));
        }

        while (IsDue(line.Answers, out var message))
        {
            Arrived?.Invoke(message);
            line.Game.Send(message);
            line.Game.WaitForAcknowledgements(patience);
        }

        if (!line.IsOpen)
            line.Close();
    }

    /// <summary>Mostly soon, sometimes late, and never before the one ahead.</summary>
    private long Due(Queue<(DataMessage Message, long Due)> ahead) =>
        Math.Max(ahead.LastOrDefault().Due, time.GetTimestamp() + (long)(SlowestSeconds * Math.Pow(luck.NextDouble(), 3) * time.TimestampFrequency));

    /// <summary>While the game loads, the line is quick.</summary>
    private bool IsDue(Queue<(DataMessage Message, long Due)> waiting, out DataMessage message)
    {
        var isDue = waiting.TryPeek(out var next) && (next.Due <= time.GetTimestamp() || !time.IsFree);
        if (isDue)
            waiting.Dequeue();
        message = next.Message;
        return isDue;
    }

    /// <summary>Returns with all that the server says to a request: it answers in order, and always tells its date.</summary>
    private List<DataMessage> Ask(Line line, DataMessage request)
    {
        List<DataMessage> answers = [];
        line.Server.Send(request);
        line.Server.Send(new DataMessage { Type = DataMessageTypes.Date });
        var dates = request.Type == DataMessageTypes.Date ? 2 : 1;
        while (true)
        {
            if (line.Server.ReceivedMessages.TryRead(out var answer))
            {
                if (answer.Type == DataMessageTypes.Date && --dates == 0)
                    return answers;
                answers.Add(answer);
            }
            else if (!line.Server.ReceivedMessages.WaitToReadAsync().AsTask().GetAwaiter().GetResult())
            {
                Ended?.Invoke(request);
                return answers;
            }
        }
    }

    private sealed record Line(ServerConnection<DataMessage> Game, ClientConnection<DataMessage> Server)
    {
        public Queue<(DataMessage Message, long Due)> Requests { get; } = [];
        public Queue<(DataMessage Message, long Due)> Answers { get; } = [];
        public bool IsOpen => Game.Connected && Server.Connected;

        public void Close()
        {
            _ = Game.CloseAsync();
            _ = Server.CloseAsync();
        }
    }
}
