using System.Collections;
using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient;

/// <summary>
/// The first scene, behind the loading screen: finds the servers, asks for consent where it must, and opens the menu.
/// </summary>
/// <param name="findSettings">Ends once the game server can be reached. Called again when the player wants to.</param>
public sealed class Loader(Func<Task<Settings>> findSettings) : Node
{
    protected override void Started()
    {
        LanguageConfig.Instance.Load();
        Singleton.Instance.LoaderSceneManager.Show();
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
            var notice = new CanvasNoServer(error.Message, () => Run(Begin()));
            Add(notice);
            notice.ShowPopUp();
            yield break;
        }

        Singleton.Instance.Begin(finding.Result);
        Singleton.Instance.GDPRManager.CheckGDPR(static () => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu()));
    }
}
