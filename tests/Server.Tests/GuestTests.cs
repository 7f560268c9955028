/*
 * Lets clients reach the server by two loopback addresses and checks which address it names to
 * them, whether it is open there at all, and how long it waits for a silent one. Each test builds
 * a Place of its own, since openness and speed are given to its constructor. The match test
 * depends on its order: host and guest are matched, the guest joins the battle, and only then logs
 * in again.
 */
using System.Net;
using System.Net.Sockets;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

/// <summary>Players from other machines. All addresses in 127.0.0.0/8 are this one, so the second stands for the network's.</summary>
public sealed class GuestTests
{
    private const string Network = "127.0.0.2";

    [Fact]
    public async Task An_open_server_sends_everybody_where_they_have_found_it()
    {
        using var place = new Place(isOpen: true);
        using var host = await Player.SignUpAsync(place, "Host");
        using var guest = await Player.SignUpAsync(place, "Guest", Network);
        host.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        // The answer shows that the host's request has been taken in, so the guest's comes second
        // and completes the match.
        await host.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        guest.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        Assert.Equal("127.0.0.1", (await host.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse.IpAdress);

        var match = (await guest.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse;
        using var fighter = new Fighter(place, guest, match);
        await fighter.JoinAsync();
        Assert.Equal(Network, match.IpAdress);

        // Also when the battle is told at the login, and from elsewhere.
        using var again = await guest.ReturnAsync(place);
        Assert.Equal("127.0.0.1", again.Data.Match.IpAdress);

        using var web = new HttpClient();
        var root = $"http://{Network}:{place.Server.WebPort}/";
        Assert.Contains($"{root}rules", await web.GetStringAsync($"{root}news"), StringComparison.Ordinal);
        Assert.Contains($"--open \"{root}invitation?invitedBy=AB12", await web.GetStringAsync($"{root}invitation?invitedBy=AB12"), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_slow_network_is_waited_for_however_fast_the_days_pass()
    {
        using var place = new Place(speed: 1000);
        using var slow = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await slow.ConnectAsync(IPAddress.Loopback, place.Server.Port);
        // Whoever comes later and is greeted shows that the server has begun to wait.
        using var player = await Player.ConnectAsync(place);
        // At speed 1000 this second makes more than 16 minutes of fast time. The greeting below is
        // still answered, so the wait isn't measured by that.
        place.Clock.Advance(TimeSpan.FromSeconds(1));

        await slow.SendAsync(new byte[] { 0xEA, 7 });
        var answer = new byte[1];
        Assert.Equal(1, await slow.ReceiveAsync(answer));
        Assert.Equal(7, answer[0]);
    }

    [Fact]
    public async Task A_closed_server_lets_nobody_in_from_outside()
    {
        using var place = new Place();
        using var player = await Player.SignUpAsync(place);
        foreach (var port in new[] { place.Server.Port, place.Server.WebPort, place.Server.Battles.Port })
        {
            using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            // Refused means that nobody listens at this address, which differs from being accepted
            // and then closed. The sign-up above shows that the server is running.
            var error = await Assert.ThrowsAsync<SocketException>(() => socket.ConnectAsync(IPAddress.Parse(Network), port));
            Assert.Equal(SocketError.ConnectionRefused, error.SocketErrorCode);
        }
    }
}
