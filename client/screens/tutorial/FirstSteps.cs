using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Messages;
using Simulation.Tutorial;

namespace OrvClient.Tutorial;

/// <summary>The first-run tutorial: three battles, two chests, an upgrade and two new cards, each shown by doing it.</summary>
/// <param name="readScript">What the opponent does, by the tutorial step that holds the battle.</param>
public sealed class FirstSteps(Func<int, BattleTutorial> readScript) : ITutorial
{
    public int StepCount => TutorialManager.StepCount;

    public ChestContents NextChest => TutorialGameService.GetChestContent(ServiceProvider.gameService.PlayerData.TutorialStep);

    public IGameService Start(string ip, int port, string path, PlayerData? playerData, ProfileData? profileData, bool offline)
    {
        // It stays when the menu comes back from a battle.
        if (!Singleton.Instance.IsTutorialRunning)
            Singleton.Instance.Add(new TutorialManager());
        return new TutorialGameService(offline ? ServiceProvider.host.TestServer : ip, port, path, playerData, profileData, ReadScript);
    }

    /// <summary>With each battle lost in a row, the opponent takes more time.</summary>
    public static void CountBattle(bool isWon)
    {
        var preferences = ServiceProvider.host.Platform.Preferences;
        preferences.Set(PreferenceKeys.FirstLosses, isWon ? 0 : preferences.GetInt(PreferenceKeys.FirstLosses) + 1);
        preferences.Save();
    }

    private BattleTutorial ReadScript(int step)
    {
        var script = readScript(step).Clone();
        foreach (var input in script.RepeatInputs)
            input.StepDelta *= 1 + ServiceProvider.host.Platform.Preferences.GetInt(PreferenceKeys.FirstLosses);
        return script;
    }
}
