using Networking;
using Server.Accounts;
using Simulation.Messages;
using static Simulation.Messages.BattleMessage.Types;

namespace Server.Battles;

/// <summary>Brings players to their battles. It has its own port: clients leave the game server meanwhile.</summary>
internal sealed class BattleServer(World world, ConnectionListener<BattleMessage> listener, Doorkeeper doorkeeper) : IDisposable
{
    private readonly Dictionary<string, Battle> battles = [];

    public int Port => listener.Port;

    public IReadOnlyCollection<Battle> All => battles.Values;

    /// <summary>Lets players in, once the battles of an earlier server are there: otherwise their players would be sent home.</summary>
    public void Open() => _ = listener.ServeAllAsync(doorkeeper, ServeAsync);

    public bool Has(string battle) => battles.ContainsKey(battle);

    public void Add(Battle battle) => battles.Add(battle.Id.ToString(), battle);

    public void Remove(Battle battle)
    {
        battles.Remove(battle.Id.ToString());
        battle.Dispose();
    }

    /// <summary>How a player comes into a battle that is still undecided; null without one.</summary>
    public MatchResponse? FindFor(Guid player) => FindSeat(player) is var (battle, seat) ? Invite(battle, seat) : null;

    /// <summary>The same for the device on which the player has just come in, and from now on for no other.</summary>
    public MatchResponse? MoveHere(Guid player)
    {
        if (FindSeat(player) is not var (battle, seat))
            return null;

        seat.Vacate();
        return Invite(battle, seat);
    }

    /// <summary>True also for neighbours, for whom the computer plays.</summary>
    public bool IsFighting(Guid player) => battles.Values.Any(battle => battle.Results == null && battle.Seats.Any(seat => seat.Info.PlayerId == player));

    /// <summary>The player's client is in a battle, and not only invited to one.</summary>
    public bool IsThere(Guid player) => battles.Values.SelectMany(battle => battle.Seats).Any(seat => seat.Link != null && seat.Account?.Id == player);

    /// <summary>Without the server's address, which depends on where the player is: the session adds it.</summary>
    public MatchResponse Invite(Battle battle, Seat seat) => new()
    {
        GameSessionId = battle.Id.ToString(),
        Port = Port,
        PlayerSessionId = seat.SessionId,
    };

    /// <summary>Cuts the players' links; the battles go on.</summary>
    public void Cut()
    {
        foreach (var seat in battles.Values.SelectMany(battle => battle.Seats))
            _ = seat.Link?.CloseAsync();
    }

    public void Dispose()
    {
        listener.Dispose();
        foreach (var battle in battles.Values)
            battle.Dispose();
    }

    private async Task ServeAsync(ServerConnection<BattleMessage> link, Doorkeeper.Visit visit)
    {
        var place = default((Battle Battle, Seat Seat)?);
        try
        {
            await foreach (var message in link.ReceivedMessages.ReadAllAsync().ConfigureAwait(false))
            {
                if (!visit.MayAsk())
                    throw new InvalidDataException("Too many messages from one address.");

                // Not awaited: this changes nothing that has to be saved.
                _ = world.DoAsync(() =>
                {
                    if (message.Type == BattleMessageTypes.PlayerInfo)
                        place ??= Admit(message.PlayerInfo, link);
                    else if (place is var (battle, seat) && seat.Link == link && message.Type == BattleMessageTypes.PlayerInput)
                        battle.Receive(seat, message.PlayerInputs);
                });
            }
        }
        catch (Exception exception)
        {
            // Whatever a client manages to send, it harms only itself.
            Console.WriteLine($"A battle connection ends: {exception.Message}");
        }

        await world.DoAsync(() => place?.Battle.Leave(place.Value.Seat, link)).ConfigureAwait(false);
        await link.AbandonAsync().ConfigureAwait(false);
    }

    private (Battle, Seat)? FindSeat(Guid player)
    {
        var seats =
            from battle in battles.Values
            where battle.Results == null
            from seat in battle.Seats
            where seat.Account?.Id == player
            select ((Battle, Seat)?)(battle, seat);
        return seats.FirstOrDefault();
    }

    private (Battle, Seat)? Admit(PlayerInfo player, ServerConnection<BattleMessage> link)
    {
        if (battles.TryGetValue(player.GameSessionId, out var battle)
            && battle.Seats.FirstOrDefault(seat => seat.Account != null && Secrets.Match(seat.SessionId, player.PlayerSessionId)) is { } seat
            && seat.Account!.Id == player.PlayerId)
        {
            battle.Join(seat, link);
            return (battle, seat);
        }

        var isElsewhere = battle?.Seats.Any(seat => seat.Account?.Id == player.PlayerId) == true;
        link.Send(isElsewhere ? Seat.PlaysElsewhere : new BattleMessage { Type = BattleMessageTypes.BattleInvalid });
        return null;
    }
}
