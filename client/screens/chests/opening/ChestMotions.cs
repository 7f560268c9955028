using System.Numerics;
using Engine;
using Simulation.Ids;

namespace OrvClient.UI.Chest;

/// <summary>
/// How a chest and its cards move. One layer is the chest, the other the card that comes out of it. Each state begins with
/// everything at rest, so that an impatient press may leave any of them.
/// </summary>
internal static class ChestMotions
{
    public const int LAYER_CHEST = 0;
    public const int LAYER_CARD = 1;

    // Parameters.
    public const string Tap = "Tap";
    public const string TypeEntryName = "Type Entry";
    public const string HasContent = "Has Content";
    public const string ReadyToOpen = "Ready To Open";
    public const string TypeOpeningName = "Type Opening";
    public const string Open = "Open";
    public const string TypeCardRarity = "Type Card Rarity";
    public const string NextCard = "Next Card";
    public const string SkipCard = "Skip Card";
    public const string Finish = "Finish";

    // Tags.
    public const string ChestShake = "Chest Shake";
    public const string ChestEndOpening = "Chest End Opening";
    public const string ChestIdle = "Chest Idle";
    public const string ChestClose = "Chest Close";
    public const string CardShowAll = "Card Show All";
    public const string CardShowClassic = "Card Show Classic";
    public const string CardShowLegendary = "Card Show Legendary";
    public const string CardShowPostLegendary = "Card Show Post Legendary";
    public const string CardShowEndPostLegendary = "Card Show End Post Legendary";

    public const string SpitItem = "Spit Item";

    public const float SpitSeconds = 0.5f;

    /// <summary>The chest shrinks when something stands above it, and again when all does.</summary>
    private const float OpenSize = 0.87f;
    private const float EndSize = 0.74f;

    // Where the beams come from, from the top of the screen.
    private const float ChestLight = 900;
    private const float CardLight = 440;

    public static Animator Build(ChestStage stage, ChestAnimController events)
    {
        var animator = new Animator(stage) { UsesRealTime = true };
        BuildChest(animator.AddLayer(), stage, events);
        BuildCard(animator.AddLayer(), stage, events);
        return animator;
    }

    private static void BuildChest(AnimatorLayer layer, ChestStage stage, ChestAnimController events)
    {
        var begin = layer.Add("Begin", Closed(0).Move(stage.Rise, (0, 1300)));
        var light = layer.Add("Entry Light", Fall(heaviness: 0.6f));
        var heavy = layer.Add("Entry Heavy", Fall(heaviness: 1));
        var closed = layer.Add("Closed", Closed(2.4f)
            .Move(stage.Squash, (0, Vector2.One), (1.2f, new(0.99f, 1.025f), Ease.InOut), (2.4f, Vector2.One, Ease.InOut))
            .Move(stage.Glow, (0, 0.55f), (1.2f, 0.85f, Ease.InOut), (2.4f, 0.55f, Ease.InOut)), loops: true);
        var shake = layer.Add(ChestShake, Shake(), ChestShake);
        var opening = layer.Add("Opening", Closed(0.4f)
            .Move(stage.Squash, (0, Vector2.One), (0.26f, new(1.12f, 0.84f), Ease.Out), (0.34f, new(1.13f, 0.83f)), (0.4f, new(0.92f, 1.14f), Ease.In)));
        var special = layer.Add("Opening Special", Swell());
        var end = layer.Add(ChestEndOpening, FlyOpen(), ChestEndOpening);
        var wait = layer.Add("Wait", Opened(0));
        var spit = layer.Add(SpitItem, Opened(SpitSeconds)
            .Move(stage.Squash, (0, Vector2.One), (0.07f, new(1.12f, 0.86f), Ease.Out), (0.17f, new(0.94f, 1.1f), Ease.Out), (0.3f, new(1.02f, 0.98f), Ease.InOut), (0.42f, Vector2.One, Ease.InOut)));
        var idle = layer.Add(ChestIdle, Opened(2)
            .Move(stage.Squash, (0, Vector2.One), (1, new(0.992f, 1.015f), Ease.InOut), (2, Vector2.One, Ease.InOut)), ChestIdle, loops: true);
        var close = layer.Add(ChestClose, Opened(1.05f)
            .Move(stage.Resize, (0, OpenSize), (0.35f, EndSize, Ease.Overshoot))
            .Move(stage.Beam, (0, 1), (0.3f, 0)), ChestClose);
        var over = layer.Add("End", Opened(0).Move(stage.Resize, (0, EndSize)).Move(stage.Beam, (0, 0)));

        begin.To(light).When(TypeEntryName, (int)TypeEntry.Light);
        begin.To(heavy).When(TypeEntryName, (int)TypeEntry.Heavy);
        foreach (var entry in new[] { light, heavy })
        {
            // A press ends the wait for the chest to land.
            entry.To(shake).When(HasContent).When(Tap).When(TypeOpeningName, (int)TypeOpening.WithShake);
            entry.To(closed).When(HasContent).When(Tap);
            entry.To(closed).AtEnd();
        }

        closed.To(special).When(HasContent).When(ReadyToOpen).When(Tap);
        closed.To(shake).When(HasContent).When(Tap).When(TypeOpeningName, (int)TypeOpening.WithShake);
        closed.To(opening).When(HasContent).When(TypeOpeningName, (int)TypeOpening.Classic);
        closed.To(special).When(HasContent).When(TypeOpeningName, static type => type is (int)TypeOpening.Epic or (int)TypeOpening.Legendary);
        shake.To(closed).AtEnd();
        foreach (var before in new[] { opening, special })
        {
            before.To(end).When(Tap);
            before.To(end).AtEnd();
        }

        end.To(wait).When(Tap);
        end.To(wait).AtEnd();
        wait.To(spit).When(Open);
        spit.To(close).When(Finish).When(Tap);
        spit.To(idle).AtEnd();
        idle.To(close).When(Finish).When(Tap);
        // Everything that was won is seen at least once.
        close.To(over).When(Tap).After(0.6f);
        close.To(over).AtEnd();

        // Every part of the chest where it is while the lid is down.
        Clip Closed(float seconds) => new Clip(seconds)
            .Move(stage.Rise, (0, 0)).Move(stage.Squash, (0, Vector2.One)).Move(stage.Tilt, (0, 0)).Move(stage.Resize, (0, 1)).Move(stage.Gape, (0, 0))
            .Move(stage.Glow, (0, 0.55f)).Move(stage.Shine, (0, 0.4f)).Move(stage.LightFrom, (0, ChestLight)).Move(stage.Beam, (0, 0)).Move(stage.Flash, (0, 0));

        Clip Opened(float seconds) => new Clip(seconds)
            .Move(stage.Rise, (0, 0)).Move(stage.Squash, (0, Vector2.One)).Move(stage.Tilt, (0, 0)).Move(stage.Resize, (0, OpenSize)).Move(stage.Gape, (0, 0))
            .Move(stage.Glow, (0, 0)).Move(stage.Shine, (0, 0.5f)).Move(stage.LightFrom, (0, CardLight)).Move(stage.Beam, (0, 0.9f)).Move(stage.Flash, (0, 0));

        Clip Fall(float heaviness)
        {
            var (wide, tall) = (0.24f * heaviness, 0.26f * heaviness);
            return Closed(0.75f)
                .Move(stage.Rise, (0, 1300), (0.3f, 0, Ease.In), (0.42f, 46 * heaviness, Ease.Out), (0.54f, 0, Ease.In))
                .Move(stage.Squash, (0, new(0.92f, 1.1f)), (0.3f, new(0.92f, 1.1f)), (0.36f, new(1 + wide, 1 - tall), Ease.Out), (0.46f, new(1 - wide / 3, 1 + tall / 3), Ease.InOut),
                    (0.54f, Vector2.One, Ease.InOut), (0.6f, new(1 + wide / 3, 1 - tall / 3), Ease.Out), (0.75f, Vector2.One, Ease.InOut))
                .Move(stage.Glow, (0, 0), (0.3f, 0), (0.4f, 1, Ease.Out), (0.75f, 0.55f))
                .Move(stage.Shine, (0, 0), (0.3f, 0), (0.75f, 0.4f))
                .At(0.3f, events.ShowParticleEntryChest)
                .At(0.6f, events.ShowParticleIdleChest);
        }

        // Each time it wants out a little more.
        Clip Shake()
        {
            var clip = Closed(0.42f)
                .Move((float share) =>
                {
                    var force = events.ShakeForce;
                    var swing = MathF.Sin(share * MathF.PI * 5) * (1 - share);
                    stage.Tilt(swing * (1 + force * 2.8f));
                    stage.Gape(MathF.Abs(swing) * force * 0.36f);
                    stage.Rise(MathF.Sin(share * MathF.PI) * 14 * force);
                    stage.Glow(0.55f + 0.15f * force);
                }, (0, 0), (0.42f, 1));
            return clip.At(0, events.PlaySoundChestShake).At(0.05f, events.ShowParticleSpecialOpeningChest);
        }

        // It trembles, swells and glows until the lid gives way.
        Clip Swell() => Closed(1.05f)
            .Move((float share) =>
            {
                stage.Tilt(MathF.Sin(share * 62) * 4.5f * share);
                stage.Gape(share * share * 0.55f + MathF.Abs(MathF.Sin(share * 31)) * 0.14f * share);
                stage.Squash(new(1 + 0.1f * share, 1 + 0.04f * share));
                stage.Glow(0.55f + 0.45f * share);
                stage.Shine(0.4f + 0.6f * share);
            }, (0, 0), (1.05f, 1))
            .At(0, events.PlaySoundSpecialChestOpening)
            .At(0.4f, events.ShowParticleSpecialOpeningChest)
            .At(0.75f, events.ShowParticleSpecialOpeningChest);

        Clip FlyOpen() => Opened(0.36f)
            .Move(stage.Resize, (0, 1), (0.36f, OpenSize, Ease.InOut))
            .Move(stage.Squash, (0, new(0.86f, 1.22f)), (0.1f, new(1.12f, 0.9f), Ease.Out), (0.22f, new(0.96f, 1.05f), Ease.InOut), (0.36f, Vector2.One, Ease.InOut))
            .Move(stage.Beam, (0, 0), (0.12f, 1, Ease.Out), (0.36f, 0.9f))
            .Move(stage.Shine, (0, 1), (0.36f, 0.5f))
            .Move(stage.LightFrom, (0, ChestLight), (0.36f, CardLight, Ease.InOut))
            .Move(stage.Flash, (0, 0.55f), (0.25f, 0, Ease.Out))
            .At(0, events.ShowParticleOpenChest)
            .At(0.1f, events.ShowParticleIdleChest);
    }

    private static void BuildCard(AnimatorLayer layer, ChestStage stage, ChestAnimController events)
    {
        var rest = layer.Add("Rest", Shown(0));
        var classic = layer.Add(CardShowClassic, Shown(0.5f)
            .Move(stage.Fly, (0, new(0, -470)), (0.26f, new(0, 34), Ease.Out), (0.38f, new(0, -10), Ease.InOut), (0.5f, Vector2.Zero, Ease.InOut))
            .Move(stage.Swell, (0, 0.16f), (0.28f, 1.1f, Ease.Out), (0.4f, 0.97f, Ease.InOut), (0.5f, 1, Ease.InOut))
            .Move(stage.Turn, (0, 540), (0.38f, 0, Ease.Out))
            .Move(stage.Sway, (0, -14), (0.4f, 0, Ease.Out))
            .Move(stage.Sweep, (0, 0), (0.2f, 1, Ease.In))
            .At(0, events.PlaySoundCardFlipWind)
            .At(0.26f, events.ShowParticleShowCard)
            .At(0.34f, events.PlaySoundCardFlipHit), CardShowClassic);

        // The room takes its colour, and it shows only its back until nobody can bear it any longer.
        var legendary = layer.Add(CardShowLegendary, Shown(1.75f)
            .Move(stage.Colour, (0, 0), (0.6f, 1, Ease.InOut))
            .Move(stage.Fly, (0, new(0, -470)), (1, new(0, -30), Ease.Out), (1.75f, new(0, -12)))
            .Move(stage.Swell, (0, 0.16f), (1, 0.78f, Ease.Out), (1.75f, 0.86f, Ease.In))
            .Move(stage.Turn, (0, 540), (0.95f, 180, Ease.Out))
            .Move(stage.Sway, (0, 0), (1, 0))
            .Move((float share) => stage.Sway(MathF.Sin(share * 70) * 6 * share), (1, 0), (1.75f, 1))
            .Move(stage.Shine, (0, 0.3f), (1, 0.6f), (1.75f, 1))
            .Move(stage.Sweep, (0, 0), (0.2f, 1, Ease.In))
            .At(0, events.PlaySoundLegendary)
            .At(0.85f, events.PlaySoundSpecialChestOpening)
            .At(1.1f, events.ShowParticleShowCard), CardShowLegendary);
        var post = layer.Add(CardShowPostLegendary, Shown(0.5f)
            .Move(stage.Colour, (0, 1))
            .Move(stage.Flash, (0, 0), (0.07f, 0.95f, Ease.Out), (0.5f, 0, Ease.Out))
            .Move(stage.Turn, (0, 180), (0.07f, 180), (0.3f, 0, Ease.Out))
            .Move(stage.Swell, (0, 0.86f), (0.07f, 1.3f, Ease.Out), (0.5f, 1.16f, Ease.InOut))
            .Move(stage.Shine, (0, 1))
            .At(0, events.PlaySoundCardFlipHit)
            .At(0.07f, events.ShowConfetti)
            .At(0.07f, events.ShowParticleShowCard), CardShowPostLegendary);
        var endPost = layer.Add(CardShowEndPostLegendary, Shown(0.35f)
            .Move(stage.Colour, (0, 1))
            .Move(stage.Swell, (0, 1.16f), (0.35f, 1, Ease.Overshoot))
            .Move(stage.Shine, (0, 1), (0.35f, 0.8f)), CardShowEndPostLegendary);

        var idle = layer.Add("Card Idle", Lying(rare: false), loops: true);
        var rareIdle = layer.Add("Card Idle Legendary", Lying(rare: true), loops: true);
        var all = layer.Add(CardShowAll, Shown(0.3f), CardShowAll);

        foreach (var (from, sign) in new[] { (rest, Open), (idle, NextCard), (rareIdle, NextCard) })
        {
            from.To(legendary).When(sign).When(TypeCardRarity, (int)RarityTypes.Legendary);
            from.To(classic).When(sign);
        }

        classic.To(idle).When(SkipCard);
        classic.To(idle).AtEnd();
        legendary.To(post).When(SkipCard);
        legendary.To(post).AtEnd();
        // A press counts only late, so that nobody misses the moment in which the card turns over.
        post.To(endPost).When(SkipCard).After(0.6f);
        post.To(endPost).AtEnd();
        endPost.To(rareIdle).When(SkipCard);
        endPost.To(rareIdle).AtEnd();
        idle.To(all).When(Finish);
        rareIdle.To(all).When(Finish);

        Clip Shown(float seconds) => new Clip(seconds)
            .Move(stage.Fly, (0, Vector2.Zero)).Move(stage.Swell, (0, 1)).Move(stage.Turn, (0, 0)).Move(stage.Sway, (0, 0)).Move(stage.Sweep, (0, 1))
            .Move(stage.Colour, (0, 0)).Move(stage.Gleam, (0, -1));

        Clip Lying(bool rare) => Shown(3.2f)
            .Move(stage.Colour, (0, rare ? 1 : 0))
            .Move(stage.Fly, (0, Vector2.Zero), (1.6f, new(0, 9), Ease.InOut), (3.2f, Vector2.Zero, Ease.InOut))
            .Move(stage.Gleam, (0, -0.4f), (0.2f, -0.4f), (1, 1.4f));
    }
}
