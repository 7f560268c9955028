using System.Collections;
using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient;

/// <summary>
/// The first scene, behind the loading screen: finds the servers, asks for consent where it must, and opens the menu.
/// </summary>
/// <param name="findSettings">Ends once the game server can be reached. Called again when the player wants to.</param>
/// <param name="menu">Is being built already.</param>
public sealed class Loader(Func<Task<Settings>> findSettings, Task<Menu> menu) : Node
{
    /// <summary>Frames a second while the game starts: each of its many steps waits for the next frame.</summary>
    private const int HastyFrameRate = 120;

    protected override void Started()
    {
        Stage.Window.FrameRate = HastyFrameRate;
        Sprite.Scale = Stage.Window.Scale;
        LanguageConfig.Instance.Load();
        Singleton.Instance.LoaderSceneManager.Show();
        // The menu's pictures are ready when the server is.
        var progress = new Progress<float>(static done => Singleton.Instance.LoaderSceneManager.Prepared = done);
        _ = Task.Run(() => Menu.Bake(progress));
        _ = Task.Run(FirstWords.WarmCipher);
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        var finding = findSettings();
        while (!finding.IsCompleted)
            yield return null;

        if (finding.IsFaulted)
        {
            var error = finding.Exception.GetBaseException();
            Log.Warning($"There is no server to play on: {error.Message}");
            var text = error is ObstacleException obstacle ? obstacle.Text : Words.NoServerText;
            var notice = new CanvasObstacle(text, error.Message, Words.TryAgain, () => Run(Begin()));
            Add(notice);
            notice.ShowPopUp();
            yield break;
        }

        if (finding.Result.IsPrivate)
            _ = Task.Run(() => FirstWords.GreetServer(finding.Result));
        Singleton.Instance.Begin(finding.Result);
        Singleton.Instance.EnvironmentManager.SelectEnvironment(CheckGDPR);
    }

    private void CheckGDPR()
    {
        _ = Task.Run(static () => FirstWords.ReadContent(Singleton.Instance.EnvironmentManager.DataPath));
        Singleton.Instance.GDPRManager.CheckGDPR(CheckAppTracking);
    }

    private void CheckAppTracking() =>
        Singleton.Instance.AppTrackingManager.CheckAppTracking(() => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu(menu)));
}
