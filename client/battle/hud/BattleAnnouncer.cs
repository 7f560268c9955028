using System.Collections;
using Engine;
using Language;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Large words over the board that nobody misses. They let every touch through.</summary>
public sealed class BattleAnnouncer : Node
{
    private readonly Label value = Kit.BrightValue("", 110);
    private readonly LanguageUpdater text = Kit.Title(null, 46);
    private Routine? showing;

    public BattleAnnouncer() => Add(value.Place(60, 420, 600, 130), text.Place(40, 540, 640, 60));

    /// <param name="number">Above the words; may be empty.</param>
    public void Show(string number, Words? word, SKColor color, float seconds = 1.8f)
    {
        showing?.Stop();
        value.Text = number;
        value.Color = color;
        text.Word = word;
        text.Color = number == "" ? color : SKColors.White;
        value.Active = number != "";
        text.Active = word != null;
        showing = Run(Steps(seconds));
    }

    protected override void Created() => value.Active = text.Active = false;

    private IEnumerator Steps(float seconds)
    {
        const float arrival = 0.3f;
        const float departure = 0.3f;
        for (var time = 0f; time < seconds; time += Stage.Delta)
        {
            var size = 0.4f + 0.6f * Ease.Overshoot(Math.Min(1, time / arrival));
            value.Scale = text.Scale = new(size);
            Opacity = Math.Min(1, Math.Min(time / arrival * 2, (seconds - time) / departure));
            yield return null;
        }

        value.Active = text.Active = false;
    }
}
