using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>
/// Lets gold, gems and experience fly from where they were won to where they are counted; at once, or when the screen that
/// shows them is put away. Until then their counter keeps its old number.
/// </summary>
public sealed class TranslateEffectListener : Node
{
    private readonly Tally[] counters;
    private readonly TranslateEffect[] translateEffects;
    private readonly List<(Node Screen, Vector2 Place, ParticleTypes Type)> waiting = [];

    public TranslateEffectListener(Tally gold, Tally gems, Tally experience)
    {
        counters = [gold, gems, experience];
        translateEffects = [new(Treasure.Gold, gold), new(Treasure.Gems, gems), new(Signs.Star, experience)];
        Add(translateEffects);
    }

    public bool IsFlying => Array.Exists(translateEffects, static effect => effect.Children.Count > 0);

    protected override void Created() => this.Listen<TranslateEffectMessage>(MessageTypes.ShowTranslateEffect, OnShowTranslateEffect);

    protected override void Vanished()
    {
        foreach (var (_, _, type) in waiting)
            counters[(int)type].Release();
        waiting.Clear();
    }

    protected override void Update()
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var (screen, place, type) = waiting[i];
            if (screen.ActiveInTree)
                continue;
            waiting.RemoveAt(i);
            translateEffects[(int)type].Init(place);
        }
    }

    private void OnShowTranslateEffect(TranslateEffectMessage effect)
    {
        var type = effect.particleTypes;
        if (!Enum.IsDefined(type) || !ActiveInTree)
            return;

        counters[(int)type].Hold(effect.received);
        // A screen that has gone has no place any more.
        var place = effect.transform is { IsAlive: true } from ? from.ToView(from.Size / 2) : Stage.ViewSize / 2;
        // Nothing flies over the loading screen.
        var screen = effect.waits ? effect.transform ?? Window.Current : Singleton.Instance.LoaderSceneManager;
        if (screen is { ActiveInTree: true })
            waiting.Add((screen, place, type));
        else
            translateEffects[(int)type].Init(place);
    }
}
