using Engine;

namespace OrvClient.Battles;

/// <summary>
/// Where the menu hands over. By now <see cref="Services.ServiceProvider.battleService"/> holds the battle's message, and
/// the pictures of its arena, towers and cards are in <see cref="ConfigExtraData"/>.
/// </summary>
public static class BattleScene
{
    public static Scene Live => new("Battle", static () => new BattleManager(), Prepare);

    public static Scene Replay => new("Replay", static () => new ReplayManager(), Prepare);

    private static void Prepare(IProgress<float> progress) => Reels.Load();
}
