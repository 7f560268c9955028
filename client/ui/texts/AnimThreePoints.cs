using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>Lets dots grow behind a text while something takes its time.</summary>
public sealed class AnimThreePoints(LanguageUpdater languageUpdater) : Node
{
    private const float Delay = 0.5f;

    private float timer;

    protected override void Appeared() => languageUpdater.PostText = "..";

    protected override void Update()
    {
        timer += Stage.Delta;
        if (timer < Delay)
            return;
        timer = 0;
        languageUpdater.PostText = languageUpdater.PostText.Length > 2 ? "" : languageUpdater.PostText + ".";
    }
}
