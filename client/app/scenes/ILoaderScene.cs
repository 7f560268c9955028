using System.Collections;

namespace OrvClient;

/// <summary>Brings one scene, while the loading screen shows how far it is.</summary>
public interface ILoaderScene
{
    /// <summary>From 0 to 1.</summary>
    float Percent { get; }

    bool Finished { get; }

    IEnumerator LoadSceneCoroutine();
}
