using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ServerStatus.Types;

namespace Server;

/// <summary>Whether players may come in, and with which client.</summary>
internal sealed class ServerState(Func<string, bool> isSignedIn)
{
    public int ClientVersion { get; set; } = Const.CLIENT_VERSION;

    /// <summary>In protocol seconds; null while the server serves players.</summary>
    public uint? MaintenanceEnd { get; set; }

    /// <summary>Asks the platform whether somebody has really signed in with this id.</summary>
    public bool IsSignedIn(string id) => isSignedIn(id);

    public ServerStatus Describe() => new()
    {
        Status = MaintenanceEnd == null ? StatusTypes.Active : StatusTypes.Maintenance,
        MaintenanceEnd = MaintenanceEnd ?? 0,
        ClientVersion = ClientVersion,
    };
}
