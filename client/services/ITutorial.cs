using OrvClient.Services.Game;
using Simulation.Messages;

namespace OrvClient.Services;

/// <summary>The first-run tutorial, as the start of the services sees it.</summary>
public interface ITutorial
{
    int StepCount { get; }

    /// <summary>What the next chest holds: each is the same for everybody.</summary>
    ChestContents NextChest { get; }

    /// <summary>Makes its offline game service, and starts guiding the player unless it does already.</summary>
    /// <param name="offline">It connects to the testing server instead.</param>
    IGameService Start(string ip, int port, string path, PlayerData? playerData, ProfileData? profileData, bool offline);
}
