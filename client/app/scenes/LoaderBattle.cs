using System.Collections;
using System.Numerics;
using Engine;
using OrvClient.Battles;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.UI;
using Simulation.Arenas;

namespace OrvClient;

/// <summary>Bakes the pictures of a battle, then opens its scene. Whatever is late comes later.</summary>
public class LoaderBattle : ILoaderScene
{
    private const float timeOut = 15;

    private readonly List<IAssetState> assetStates = [];
    private int totalAssets;

    public float Percent { get; private set; }
    public bool Finished { get; private set; }

    protected virtual Scene Scene => BattleScene.Live;
    protected virtual float Patience => timeOut;

    /// <summary>Where the board will lie.</summary>
    protected virtual Vector2 Board => BattleManager.Offset;

    public void AddState(IAssetState state) => assetStates.Add(state);
    public void AddState(IEnumerable<IAssetState> states) => assetStates.AddRange(states);

    public IEnumerator LoadSceneCoroutine()
    {
        Sprite.ForgetLarge();
        totalAssets = assetStates.Count;
        var stage = Singleton.Instance.Stage;
        // The land beside the view comes first: in a large window it takes long to paint.
        if (ConfigExtraData.TryGetArena(ArenaData.arenasByLevel[ServiceProvider.battleService.BattleMessage.BattleConfig.ArenaLevel].Type, out var arena))
            stage.Scenery = arena.Beyond(Board);
        yield return null;

        var deadline = stage.RealTime + Patience;
        while (!Finished && stage.RealTime < deadline)
        {
            UpdateProgress();
            yield return null;
        }

        if (!Finished)
            ServiceProvider.host.Platform.CrashReports.Note("[LoadSceneCoroutine] TIME OUT");

        var loading = stage.Load(Scene);
        while (!loading.IsDone && !loading.HasFailed)
        {
            Percent = 0.5f + loading.Progress * 0.5f;
            yield return null;
        }

        if (loading.HasFailed)
            GiveUp();
    }

    /// <summary>Back to the menu, and not at once into the same battle again.</summary>
    protected virtual void GiveUp()
    {
        NetworkGameService.LeaveBattle();
        ServiceProvider.battleService.Disconnect();
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
    }

    public void UpdateProgress()
    {
        assetStates.RemoveAll(static state => state.IsLoaded);
        Percent = totalAssets == 0 ? 0.5f : (totalAssets - assetStates.Count) / (float)totalAssets * 0.5f;
        Finished = assetStates.Count == 0;
    }
}

/// <summary>The same for a replay, which can wait: nobody plays against the player.</summary>
public sealed class LoaderReplay : LoaderBattle
{
    protected override Scene Scene => BattleScene.Replay;
    protected override float Patience => float.PositiveInfinity;
    protected override Vector2 Board => ReplayManager.Offset;

    protected override void GiveUp() => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
}
