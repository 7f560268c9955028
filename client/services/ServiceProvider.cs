using OrvClient.Services.Battle;
using OrvClient.Services.Game;

namespace OrvClient.Services;

/// <summary>
/// Where everybody finds the services. Read a slot whenever you need it and keep no reference: the
/// game service is replaced with every menu, the battle service with every battle.
/// </summary>
public static class ServiceProvider
{
    // Filled before the first screen that uses them appears, and never cleared.
    public static IGameService gameService = null!;
    public static IBattleService battleService = null!;
}
