using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Look;
using OrvClient.UI.Cards;
using Simulation.Chests;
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

    public Rehearsal()
    {
        Order = Layers.Behind;
        Add(piece, stage);
    }

    protected override void Started() => Run(Play());

    // Without a graphics card, everything costs as much each time.
    protected override void Draw(SKCanvas canvas, float opacity) => piece.Visible = stage.Visible = canvas.Context != null;

    private IEnumerator Play()
    {
        var pieces = stage.Pieces();
        yield return Task.Run(() =>
        {
            _ = (Sounds.ChestMusic, Sounds.Landing, Sounds.ChestShake, Sounds.ChestSwell, Sounds.ChestOpen, Sounds.CardPick, Sounds.Reward, Sounds.OpenWindow);
            foreach (var (sprite, size) in pieces)
                sprite.Bake(size);
            _ = (Sounds.Coins, Sounds.Gems, Sounds.Magic, Sounds.RareReward, Sounds.Pop, Sounds.CloseWindow);
            Compile(typeof(ChestAnimController), typeof(Animator), typeof(AnimatorLayer), typeof(AnimatorState), typeof(Window), typeof(ChestStage), typeof(ChestConfig), typeof(Discoveries), typeof(Winnings));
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
        Action[] moments =
        [
            stage.ShowParticleEntryChest, stage.ShowParticleIdleChest, () => Move(0.2f), stage.ShowParticleSpecialOpeningChest,
            stage.ShowParticleOpenChest, stage.ShowParticleShowCard, () => Move(0.6f), stage.ShowConfetti,
        ];
        foreach (var moment in moments)
        {
            moment();
            yield return null;
        }

        foreach (var rarity in Enum.GetValues<Rarity>())
        {
            var card = stage.Spit();
            stage.TextCard.SetAppearanceAndSaveTexts(TypeItem.Gold, card, 10, 10, (int)rarity, -1, 1, maxLevel: false);
            card.Face.Cost.Active = true;
            stage.Announce(rarity, CardFrame.Of(rarity).Light, isNew: true);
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

    /// <summary>Everything that moves, somewhere on its way.</summary>
    private void Move(float share)
    {
        stage.Rise(40 * share);
        stage.Squash(new(1 - share / 4, 1 + share / 4));
        stage.Tilt(9 * share);
        stage.Resize(1 - share / 4);
        stage.Gape(share);
        stage.Glow(share);
        stage.Shine(share);
        stage.Beam(share);
        stage.Flash(share);
        stage.Colour(share);
        stage.Sweep(share);
        stage.Sway(9 * share);
        stage.Turn(360 * share);
    }

    /// <summary>What can't be shown here, because others hear of it.</summary>
    private static void Compile(params ReadOnlySpan<Type> types)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(all))
                if (method is { IsAbstract: false, ContainsGenericParameters: false })
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            Compile(type.GetNestedTypes(all));
        }
    }
}
