using System.Net;

namespace Server;

/// <summary>
/// Limits what comes from one address, counted over all its connections. A household or an office shares one behind its router,
/// so there is room for a hundred players, but not for a machine that wants to fill the server.
/// </summary>
internal sealed class Doorkeeper(TimeProvider time)
{
    private const int MostConnections = 250;

    // Above this number, addresses that haven't been here for so long are forgotten: by then they have all their allowances back.
    private const int MostRemembered = 1000;
    private static readonly TimeSpan memory = TimeSpan.FromHours(6);

    private readonly Dictionary<IPAddress, Visitor> visitors = [];

    /// <summary>Null when the address has too many connections already.</summary>
    public Visit? Admit(IPAddress address)
    {
        lock (visitors)
        {
            if (visitors.Count > MostRemembered)
                Forget();
            if (!visitors.TryGetValue(address, out var visitor))
                visitors.Add(address, visitor = new(time));
            visitor.LastSeen = time.GetTimestamp();
            if (visitor.Connections >= MostConnections)
                return null;

            visitor.Connections++;
            return new(this, visitor);
        }
    }

    private void Release(Visitor visitor)
    {
        lock (visitors)
        {
            visitor.Connections--;
            visitor.LastSeen = time.GetTimestamp();
        }
    }

    private void Forget()
    {
        foreach (var (address, visitor) in visitors)
        {
            if (visitor.Connections == 0 && time.GetElapsedTime(visitor.LastSeen) > memory)
                visitors.Remove(address);
        }
    }

    /// <summary>One connection, until it is over.</summary>
    public sealed class Visit : IDisposable
    {
        private readonly Doorkeeper doorkeeper;
        private readonly Visitor visitor;

        internal Visit(Doorkeeper doorkeeper, Visitor visitor) => (this.doorkeeper, this.visitor) = (doorkeeper, visitor);

        /// <summary>Counts one more request. False when there were too many.</summary>
        public bool MayAsk() => visitor.Requests.TryTake();

        /// <summary>Counts one more new player.</summary>
        public bool MaySignUp() => visitor.SignUps.TryTake();

        /// <summary>Counts one more try of a name and secret word that aren't the player's own: it may be a guess.</summary>
        public bool MayTrySignIn() => visitor.SignIns.TryTake();

        public void Dispose() => doorkeeper.Release(visitor);
    }

    internal sealed class Visitor(TimeProvider time)
    {
        public int Connections { get; set; }
        public long LastSeen { get; set; }
        public Allowance Requests { get; } = new(time, 3000, TimeSpan.FromSeconds(1) / 3000);
        public Allowance SignUps { get; } = new(time, 200, TimeSpan.FromMinutes(1));
        public Allowance SignIns { get; } = new(time, 30, TimeSpan.FromMinutes(1));
    }

    /// <summary>So many uses at once; each comes back after a while.</summary>
    internal sealed class Allowance(TimeProvider time, int most, TimeSpan each)
    {
        private readonly Lock taking = new();
        private long last = time.GetTimestamp();
        private double left = most;

        public bool TryTake()
        {
            lock (taking)
            {
                left = Math.Min(most, left + (time.GetElapsedTime(last) / each));
                last = time.GetTimestamp();
                if (left < 1)
                    return false;

                left--;
                return true;
            }
        }
    }
}
