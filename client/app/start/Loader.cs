using System.Collections;
using Engine;
using Language;

namespace OrvClient;

/// <summary>
/// The first scene, behind the loading screen: finds the servers, asks for consent where it must, and opens the menu.
/// </summary>
/// <param name="findSettings">Ends once the game server can be reached.</param>
public sealed class Loader(Task<Settings> findSettings) : Node
{
    protected override void Started()
    {
        LanguageConfig.Instance.Load();
        Singleton.Instance.LoaderSceneManager.Show();
        Run(Begin());
    }

    private IEnumerator Begin()
    {
        while (!findSettings.IsCompleted)
            yield return null;
        if (findSettings.IsFaulted)
        {
            Log.Exception(findSettings.Exception.GetBaseException(), "There is no server to play on.");
            Stage.Quit();
            yield break;
        }

        Singleton.Instance.Begin(findSettings.Result);
        Singleton.Instance.GDPRManager.CheckGDPR(static () => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu()));
    }
}
