using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI.Chest;

/// <summary>
/// Everything that is seen while a chest opens, and the few things about it that move. The clips of
/// <see cref="ChestMotions"/> move them.
/// </summary>
internal sealed class ChestStage : Node
{
    /// <summary>Where chests stand, from the top of the screen.</summary>
    private const float Ground = 1130;
    private const float ChestSize = 460;

    /// <summary>How far the filling sinks until the front hides it.</summary>
    private const float Depth = 150;

    /// <summary>From here on down, the front hides all that is in the chest.</summary>
    private const float Sill = 360;
    private const float SinkSeconds = 0.16f;

    private const float TileWidth = 158;
    private const float TileHeight = 200;

    private static readonly Sprite wood = new(Glows.Stage, margin: 40) { IsCostly = true };

    private static readonly Sprite treasure = new(Coffer.Treasure);

    private static readonly SKRect cardPlace = SKRect.Create(204, 206, 312, 396);

    private readonly TurningRays rays = ChestLights.Rays(360, 440, 620);
    private readonly ImageHSBA colouredRoom = ChestLights.Room(Palette.Teal);
    private readonly ImageHSBA shaft = ChestLights.Shaft(40, 330, 640, 640);
    private readonly ImageHSBA halo = ChestLights.Halo(-60, 480, 840, 840);

    private readonly Node floor = new() { Name = "Floor" };
    private readonly Node chest = new() { Name = "Chest" };
    private readonly ImageHSBA lid = new() { Name = "Lid" };
    private readonly ImageHSBA inside = new() { Name = "Inside" };
    private readonly ImageHSBA filling = new(treasure) { Name = "Filling", Filling = Fillings.FromTop };
    private readonly ImageHSBA body = new() { Name = "Body" };
    private readonly Node leak = new() { Name = "Leak" };
    private readonly Picture flash = new(SKColors.White) { Name = "Flash", Opacity = 0 };

    private readonly Node aside = new Node { Name = "Before" }.Place(cardPlace.Left, cardPlace.Top, cardPlace.Width, cardPlace.Height);
    private readonly Node hand = new Node { Name = "Card" }.Place(cardPlace.Left, cardPlace.Top, cardPlace.Width, cardPlace.Height);
    private readonly ImageHSBA back = new() { Name = "Back" };
    private readonly Vector2 home;

    private readonly Node counter = new Node { Name = "Left", Rotation = -8 }.Place(548, 930, 124, 152);
    private readonly Label textItemsAmount = Kit.BrightValue("", 68);

    private readonly Node texts = new() { Name = "Texts" };
    private readonly Label plusAmount = Kit.BrightValue("", 64).On(SKTextAlign.Left);
    private readonly Ribbon textUnlocked = new(Words.NewCardFound, Palette.Red, 38) { Name = "New" };

    private readonly Node entryChest = new() { Name = "Entry", Active = false };
    private readonly Node openChest = new() { Name = "Open", Active = false };
    private readonly Node specialOpeningChest = new() { Name = "SpecialOpening", Active = false };
    private readonly Node idleChest = new() { Name = "Idle", Active = false };
    private readonly Node showCard = new() { Name = "ShowCard", Active = false };
    private readonly Node confetti = ChestLights.Confetti().Place(260, 700, 200, 40);

    private BasicCardDisplay? current;
    private BasicCardDisplay? previous;
    private int things = 1;
    private float sunk;
    private float depth;
    private float sinkingSpeed;
    private float cardSize = 1;
    private float turned;

    public ChestStage()
    {
        Active = false;
        home = hand.AnchoredPosition;

        chest.Add(inside, filling, body, leak, lid);
        leak.Add(ChestLights.Halo(-60, 150, 580, 180));
        floor.Add(new ImageHSBA(wood).Place(360 - ChestSize * 0.74f, Ground - ChestSize * 0.2f, ChestSize * 1.48f, ChestSize * 0.42f), entryChest, chest);
        // Both grow from where the chest touches the ground.
        floor.Pivot = new(0.5f, 1 - Ground / Engine.Stage.View.Y);
        floor.AnchoredPosition = new(0, 0);
        (chest.AnchorMin, chest.AnchorMax, chest.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 0.05f));
        chest.Size = new(ChestSize, ChestSize);

        counter.Add(new ImageHSBA(MenuPictures.BackOfCard(Rarity.Common)).Place(6, 0, 112, 142), textItemsAmount.Place(0, 26, 124, 96));

        TextCard = new CardDisplay { textName = Kit.Title(null, 62), textRarity = Kit.Title(null, 34) };
        plusAmount.Color = Palette.Gold.Light;
        Bar.TextMesh.FontSize = 32;
        texts.Add(
            TextCard.textName.Place(20, 70, 680, 84),
            TextCard.textRarity.Place(20, 146, 680, 50),
            plusAmount.Place(530, 390, 180, 90),
            Bar.Place(190, 628, 340, 54),
            textUnlocked);
        (textUnlocked.AnchorMin, textUnlocked.AnchorMax, textUnlocked.AnchoredPosition) = (new(0, 1), new(0, 1), new(360, -566));
        textUnlocked.Rotation = 5;

        entryChest.Add(ChestLights.Dust().Place(160, Ground - 20, 400, 20));
        openChest.Add(ChestLights.Sparks(46, (300, 1100), (50, 130), 40).Place(220, 800, 280, 40));
        specialOpeningChest.Add(ChestLights.Sparks(26, (200, 700), (20, 160)).Place(160, 880, 400, 30));
        idleChest.Add(ChestLights.Glitter(12).Place(90, 620, 540, 340));
        showCard.Add(ChestLights.Sparks(26, (200, 620), (0, 360), 36).Place(260, 330, 200, 150));
        confetti.Active = false;

        hand.Add(back);
        Container = new Node { Name = "Won", Active = false };
        Add(ChestLights.Room(), colouredRoom, halo, rays, shaft, idleChest, floor, openChest, specialOpeningChest,
            counter, Container, aside, showCard, hand, texts, flash, confetti);
    }

    /// <summary>Keeps the texts of the next thing until it has been shown.</summary>
    public CardDisplay TextCard { get; }

    /// <summary>Everything that came out, side by side.</summary>
    public Node Container { get; }

    private AnimatedSliderAndText Bar => TextCard.Face.Bar;

    /// <summary>All pictures that any chest may show, in the sizes in which it shows them.</summary>
    public IReadOnlyList<(Sprite Sprite, Vector2 Size)> Pieces()
    {
        List<(Sprite, Vector2)> pieces = [.. ImageHSBA.Below(this)];
        foreach (var rarity in Enum.GetValues<Rarity>())
        {
            pieces.Add((MenuPictures.BackOfCard(rarity), hand.Size));
            if (!ConfigExtraData.TryGetRarity((int)rarity, out var frame))
                continue;
            foreach (var size in new[] { hand.Size, new(TileWidth, TileHeight) })
                pieces.AddRange([(frame.borderSprite, size), (frame.ornament, size)]);
        }

        foreach (var size in new[] { hand.Size, new(TileWidth, TileHeight) })
            pieces.AddRange(CardDisplay.Riches.Select(riches => (riches, WindowOf(size))));

        foreach (var type in ChestData.Data.Keys)
        {
            if (ConfigExtraData.TryGetChest(type, out var look))
                pieces.AddRange([(look.cofferTopClose, chest.Size), (look.cofferBase, chest.Size), (look.cofferInside, chest.Size), (look.cofferTopOpen, chest.Size)]);
        }

        return pieces;
    }

    /// <summary>Bakes what is in a chest before it is shown: large, and as it lies there at the end.</summary>
    /// <param name="things">Cards, gold and gems.</param>
    public void Prepare(IEnumerable<Card> cards, int things)
    {
        this.things = things;
        var small = new Vector2(TileWidth, TileHeight) * PlanOf(things).Scale;
        foreach (var riches in CardDisplay.Riches)
            riches.BakeAside(WindowOf(small));
        foreach (var card in cards)
        {
            if (!ConfigExtraData.TryGetCard(card.Type, out var look) || !CardData.TryGet(card.Type, out var data) || !ConfigExtraData.TryGetRarity(data.RarityType, out var frame))
                continue;
            look.cardImage.BakeAside(WindowOf(hand.Size));
            look.cardImage.BakeAside(WindowOf(small));
            frame.borderSprite.BakeAside(small);
            frame.ornament.BakeAside(small);
        }
    }

    protected override void Update()
    {
        sunk = Smooth.Damp(sunk, depth, ref sinkingSpeed, SinkSeconds, Stage.RealDelta);
        filling.AnchoredPosition = new(0, -sunk);
        // It is higher than the front, and mustn't come out below.
        filling.FillAmount = (Sill - sunk) / ChestSize;
        filling.Visible = sunk < Depth - 1;
    }

    /// <summary>Puts a closed chest on the stage; nothing of the one before is left.</summary>
    public void Begin(ChestPrefabData look, ChestConfig config)
    {
        (lid.Sprite, body.Sprite, inside.Sprite) = (look.cofferTopClose, look.cofferBase, look.cofferInside);
        (sunk, depth, sinkingSpeed) = (0, 0, 0);
        lid.ToFront();
        Container.Clear();
        aside.Clear();
        current?.Destroy();
        current = previous = null;
        back.Visible = false;
        texts.Active = counter.Active = Container.Active = confetti.Active = false;
        entryChest.Active = openChest.Active = specialOpeningChest.Active = idleChest.Active = showCard.Active = false;
        Tint(config.colorGlow);
        Active = true;
    }

    /// <summary>The lid flips back, behind what it has covered.</summary>
    public void SetOpenChestCapSprite(Sprite topOpen)
    {
        lid.Sprite = topOpen;
        lid.ToBack();
    }

    /// <summary>The emptier the chest, the deeper lies what is left.</summary>
    public void ShowCounter(int itemsLeft)
    {
        var taken = 1 - itemsLeft / (float)things;
        // Slowly at first: the last thing shall be seen, too.
        depth = Depth * taken * taken;
        var isLess = textItemsAmount.Text != $"{itemsLeft}";
        textItemsAmount.Text = $"{itemsLeft}";
        counter.Active = lid.Index == 0;
        if (isLess)
            counter.Pop(0.7f);
    }

    /// <summary>The next thing is on its way, and the one before makes room.</summary>
    public BasicCardDisplay Spit()
    {
        texts.Active = false;
        if (current != null)
        {
            aside.Add(current);
            previous = current;
        }

        current = new BasicCardDisplay().Fill();
        current.Text.Visible = false;
        hand.Insert(0, current);
        return current;
    }

    /// <summary>Dresses the light and the back of the card in what comes; the back tells how rare it is.</summary>
    public void Announce(Rarity rarity, SKColor light, bool isNew)
    {
        back.Sprite = MenuPictures.BackOfCard(rarity);
        textUnlocked.Active = isNew;
        Tint(light);
    }

    /// <summary>The thing lies there to be looked at.</summary>
    public void ShowTexts(int amount)
    {
        PutAway(ref previous);
        texts.Active = true;
        TextCard.SetTexts();
        // On its own colour it needs the lightest tone.
        TextCard.textRarity!.Color = rays.Color;
        plusAmount.Text = $"+{amount}";
        plusAmount.Pop();
        Bar.Play(0.6f);
        if (textUnlocked.Active)
            textUnlocked.Pop(2.2f);
    }

    /// <summary>The part of a tile of this size that shows the picture.</summary>
    private static Vector2 WindowOf(Vector2 size)
    {
        var window = new CardPlan(SKRect.Create(size.X, size.Y), hasBar: false).Window;
        return new(window.Width, window.Height);
    }

    /// <summary>Few things lie there larger: the last picture is what the player remembers.</summary>
    private static (int InLine, float Scale) PlanOf(int things) => things switch
    {
        4 => (2, 4 / 3f),
        <= 6 => (3, 4 / 3f),
        <= 12 => (4, 1),
        _ => (5, 4 / 5f),
    };

    /// <summary>Lays everything out in lines, as large as there is room for, the last line in the middle.</summary>
    public IReadOnlyList<Node> ShowContainer()
    {
        PutAway(ref previous);
        PutAway(ref current);
        texts.Active = counter.Active = false;
        Tint(Palette.Gold.Light);
        var tiles = Container.Children;
        var (inLine, scale) = PlanOf(tiles.Count);
        var lines = (tiles.Count + inLine - 1) / inLine;
        var (width, height, across, down) = (TileWidth * scale, TileHeight * scale, (TileWidth + 12) * scale, (TileHeight + 28) * scale);
        var top = Math.Max(90, 440 - lines * down / 2);
        for (var i = 0; i < tiles.Count; i++)
        {
            var count = Math.Min(inLine, tiles.Count - i / inLine * inLine);
            tiles[i].Place(360 - (count * across - 12 * scale) / 2 + i % inLine * across, top + i / inLine * down, width, height);
        }

        return tiles;
    }

    /// <summary>The cards among what was won, to show where they go.</summary>
    public Node[] TakeCards() => [.. Container.Children.OfType<BasicCardDisplay>().Where(static tile => tile.Face.Cost.Active)];

    /// <summary>Shows at once what still waits for its moment.</summary>
    public void HurryContainer()
    {
        foreach (var tile in Container.Children)
        {
            tile.StopRoutines();
            tile.Opacity = 1;
        }
    }

    public void ShowParticleEntryChest() => Replay(entryChest);
    public void ShowParticleOpenChest() => Replay(openChest);
    public void ShowParticleSpecialOpeningChest() => Replay(specialOpeningChest);
    public void ShowParticleIdleChest() => idleChest.Active = true;
    public void ShowParticleShowCard() => Replay(showCard);
    public void ShowConfetti() => Replay(confetti);
    public void DeleteParticleSpecialOpeningChest() => specialOpeningChest.Active = false;

    // What the clips of the chest move.
    public void Rise(float height) => chest.AnchoredPosition = new(0, height - Ground);
    public void Squash(Vector2 scale) => chest.Scale = scale;
    public void Tilt(float angle) => chest.Rotation = angle;
    public void Resize(float scale) => floor.Scale = new(scale);
    public void Glow(float opacity) => halo.Opacity = opacity;
    public void Shine(float opacity) => rays.Opacity = opacity;

    /// <summary>Where the light comes from: from the chest, or from what has come out of it.</summary>
    public void LightFrom(float height) => rays.AnchoredPosition = new(360, -height);

    public void Beam(float opacity) => shaft.Opacity = opacity;
    public void Flash(float opacity) => flash.Opacity = opacity;

    /// <summary>The lid jumps, and light escapes.</summary>
    public void Gape(float width)
    {
        lid.AnchoredPosition = new(8 * width, 52 * width);
        lid.Rotation = -9 * width;
        leak.Opacity = Math.Min(1, width * 1.5f);
    }

    // What the clips of the card move.
    public void Fly(Vector2 way) => hand.AnchoredPosition = home + way;
    public void Swell(float scale)
    {
        cardSize = scale;
        Turn(turned);
    }

    public void Sway(float angle) => hand.Rotation = angle;
    public void Colour(float opacity) => colouredRoom.Opacity = opacity;

    /// <summary>Turns the card about its upright axis. It shows its face only at the end of all turns, at 0.</summary>
    public void Turn(float angle)
    {
        turned = angle;
        var width = MathF.Abs(MathF.Cos(angle * MathF.PI / 180));
        hand.Scale = new(cardSize * MathF.Max(0.03f, width), cardSize);
        back.Visible = angle > 90;
        // The drop with the cost is higher than the back.
        if (current != null)
            current.Visible = !back.Visible;
    }

    /// <summary>Sweeps the card before out of the way.</summary>
    public void Sweep(float share)
    {
        aside.AnchoredPosition = home + new Vector2(-560, -60) * share;
        aside.Rotation = 24 * share;
        aside.Opacity = 1 - share;
    }

    public void Gleam(float location)
    {
        if (current != null)
            current.CardImage.Shine = new(location, 0.3f, location is > -0.3f and < 1.3f ? 0.5f : 0);
    }

    private void Tint(SKColor light) => rays.Color = shaft.Color = halo.Color = light;

    private void PutAway(ref BasicCardDisplay? card)
    {
        if (card == null)
            return;
        card.CardImage.Shine = default;
        card.Text.Visible = true;
        Container.Add(card);
        card = null;
    }

    private static void Replay(Node particles)
    {
        particles.Active = false;
        particles.Active = true;
    }
}
