using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Look;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI.Chest;

/// <summary>
/// Bakes everything that a chest may show, records what is heard, and shows all of it once behind the home section, one
/// piece a frame. What is seen for the first time is compiled and brought to the graphics card, and the best moment of the
/// game mustn't stutter.
/// </summary>
internal sealed class Rehearsal : Node
{
    private readonly ImageHSBA piece = new();
    private readonly ChestStage stage = new();
    private readonly Animator animator;

    /// <param name="events">Never hears of any: the clips stand still.</param>
    public Rehearsal(ChestAnimController events)
    {
        Order = Layers.Behind;
        animator = ChestMotions.Build(stage, events);
        animator.Speed = 0;
        Add(piece, stage);
    }

    // Home comes first.
    protected override void Started() => Singleton.Instance.LoaderSceneManager.Later(this, () => Run(Play()));

    // Without a graphics card there is nothing to gain: the first time costs no more than any other.
    protected override void Draw(SKCanvas canvas, float opacity) => piece.Visible = stage.Visible = canvas.Context != null;

    private IEnumerator Play()
    {
        var pieces = stage.Pieces();
        var sample = CardData.List.First();
        stage.Prepare([new Card { Type = sample.Type }], things: 1);
        yield return Task.Run(() =>
        {
            _ = (Sounds.ChestMusic, Sounds.Landing, Sounds.ChestShake, Sounds.ChestSwell, Sounds.ChestOpen, Sounds.CardPick, Sounds.Reward, Sounds.OpenWindow);
            foreach (var (sprite, size) in pieces)
                sprite.Bake(size);
            _ = (Sounds.Coins, Sounds.Gems, Sounds.Magic, Sounds.RareReward, Sounds.Pop, Sounds.CloseWindow);
            Compile(typeof(ChestAnimController), typeof(Window), typeof(PopUp), typeof(Winnings));
        });

        foreach (var (sprite, size) in pieces)
        {
            piece.Sprite = sprite;
            piece.Place(0, 0, size.X, size.Y);
            yield return null;
        }

        piece.Active = false;
        ConfigExtraData.TryGetChest(ChestData.Data.Keys.First(), out var look);
        stage.Begin(look!, ChestConfig.Of(0));
        animator.SetInteger(ChestMotions.TypeEntryName, (int)TypeEntry.Heavy);
        yield return null;
        (string State, Action Particles)[] chest =
        [
            (ChestMotions.ChestShake, stage.ShowParticleEntryChest), (ChestMotions.ChestEndOpening, stage.ShowParticleOpenChest),
            (ChestMotions.SpitItem, stage.ShowParticleIdleChest), (ChestMotions.ChestIdle, stage.ShowParticleSpecialOpeningChest),
        ];
        foreach (var (state, particles) in chest)
        {
            animator.Play(state, ChestMotions.LAYER_CHEST, 0.5f);
            particles();
            yield return null;
        }

        (string State, Action Particles)[] cards =
        [
            (ChestMotions.CardShowClassic, stage.ShowParticleShowCard), (ChestMotions.CardShowLegendary, stage.ShowConfetti),
            (ChestMotions.CardShowPostLegendary, stage.ShowConfetti), (ChestMotions.CardShowEndPostLegendary, stage.ShowConfetti),
        ];
        foreach (var (rarity, (state, particles)) in Enum.GetValues<Rarity>().Zip(cards))
        {
            var card = stage.Spit();
            stage.TextCard.SetAppearanceAndSaveTexts(TypeItem.Card, card, 10, 10, (int)rarity, sample.Type, 1, maxLevel: false);
            card.Face.Cost.Active = true;
            stage.Announce(rarity, CardFrame.Of(rarity).Light, isNew: true);
            animator.Play(state, ChestMotions.LAYER_CARD, 0.5f);
            particles();
            yield return null;
            stage.Gleam(0.5f);
            stage.ShowTexts(10);
            yield return null;
        }

        stage.ShowContainer();
        stage.Container.Active = true;
        yield return null;
        Destroy();
    }

    /// <summary>Compiles what can't be played here, because other parts of the game would react to it.</summary>
    private static void Compile(params ReadOnlySpan<Type> types)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(all))
            {
                if (method is { IsAbstract: false, ContainsGenericParameters: false })
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }

            Compile(type.GetNestedTypes(all));
        }
    }
}
