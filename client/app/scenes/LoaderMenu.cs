using System.Collections;
using Engine;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient;

/// <summary>Opens the menu, which then connects and logs in: the second half of the way.</summary>
/// <param name="ready">A menu that is being built already; without one, it is built now.</param>
public sealed class LoaderMenu(Task<Menu>? ready = null) : ILoaderScene
{
    private readonly Listener bus = new();
    private float datafilesPercent;
    private bool datafiles;

    public float Percent { get; private set; }
    public bool Finished => datafiles && Singleton.Instance.RemoteConfig.Initiated;

    /// <summary>The menu stands on the stage, so a new one may be asked for.</summary>
    public bool IsShown { get; private set; }

    public IEnumerator LoadSceneCoroutine()
    {
        bus.Listen<FloatMessage>(MessageTypes.DataFileReceived, percent => datafilesPercent = percent.value);
        bus.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        bus.Listen(MessageTypes.LoginSucceededWithMatch, OnLoginSucceeded);
        try
        {
            yield return null;
            var loading = Singleton.Instance.Stage.Load(Menu.Scene(ready));
            while (!loading.IsDone && !loading.HasFailed)
            {
                Percent = loading.Progress * 0.5f;
                yield return null;
            }

            IsShown = true;
            // When the game starts, there is nothing to clear away yet.
            if (ready == null)
            {
                Reels.Forget();
                yield return Task.Run(NativeHeap.ClearAway);
            }

            while (!Finished)
            {
                Percent = 0.5f + datafilesPercent * 0.5f;
                yield return null;
            }
        }
        finally
        {
            // Also when the player never gets in, and tries again.
            bus.Stop();
        }
    }

    private void OnLoginSucceeded() => datafiles = true;
}
