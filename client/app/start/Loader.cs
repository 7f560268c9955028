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
    private Menu? menu;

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
        {
            yield return null;
            // As soon as the loading screen is seen, the menu is built while the server still starts.
            if (!Stage.IsBehindCurtain)
                menu ??= new();
        }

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
        Singleton.Instance.GDPRManager.CheckGDPR(() => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu(menu)));
    }
}
