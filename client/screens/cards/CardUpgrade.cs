using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Display;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// A card becomes better: it takes in its copies and waits for the server's word. Then it shines, and what has grown is told
/// line by line. A press goes on.
/// </summary>
internal sealed class CardUpgrade : Node, IPointerClick
{
    private const float GatherSeconds = 1.1f;
    private const float FlashSeconds = 0.45f;
    private const float LineDelay = 0.12f;
    private const float LineSeconds = 0.25f;

    private const float CheerSeconds = 1;
    private const int Hops = 2;

    /// <summary>Long enough to read what is added.</summary>
    private const float CountDelay = 0.7f;
    private const float CountSeconds = 0.4f;
    private const float ReadSeconds = 2.5f;

    /// <summary>Seconds. Without an answer from the server until then, the player gets the window back.</summary>
    private const float Patience = 6;

    /// <summary>Of the level's shield on this large card.</summary>
    private const float ShieldSize = 2.3f;

    private const float CardLeft = 165, CardTop = 226, CardWidth = 390, CardHeight = 494;

    private static readonly Sprite spark = new(static (canvas, rect) =>
    {
        using var star = Forms.Star(rect.MidX, rect.MidY, 4, rect.Width / 2, rect.Width * 0.13f);
        new Brush(canvas).Fill(star, Palette.White);
    });

    private readonly ClipPlayer player;
    private readonly Node screen = new Node { Name = "Screen" }.Sized(720, 1280);
    private readonly ImageHSBA room = new() { Name = "Room" };
    private readonly TurningRays rays = new(MenuPictures.ChestRays);
    private readonly CardDisplay cardDisplay = new(hasBar: false);
    private readonly LanguageUpdater textNameUpgrade = Kit.Title(null, 64);
    private readonly LanguageUpdater textRarityUpgrade = Kit.Title(null, 34);
    private readonly AnimatedSliderAndText sliderUpgrade = Kit.Bar();
    private readonly Picture flash = new(Palette.White) { Name = "Flash" };
    private readonly Particles sparks;
    private readonly List<GrownLine> lines = [];

    /// <summary>A hop of the card's figure, which begins and ends as it always stands.</summary>
    private Sprite[] hop = [];

    private States state;
    private int newLevel;
    private float waited;
    private bool isConfirmed;

    public CardUpgrade()
    {
        player = new(this) { UsesRealTime = true };
        player.Completed += _ => GoOn();
        (Active, Touchable) = (false, true);
        textNameUpgrade.FitsBox = true;
        (cardDisplay.textName, cardDisplay.textRarity, cardDisplay.sliderAmountCards) = (textNameUpgrade, textRarityUpgrade, sliderUpgrade);
        sparks = new Particles
        {
            Texture = spark.Bake(new(34, 34)),
            Rate = 60,
            Loops = true,
            Lifetime = (0.7f, 1.4f),
            Speed = (120, 380),
            Direction = (50, 130),
            StartScale = (0.5f, 1.6f),
            Growth = 0.3f,
            UsesRealTime = true,
        };
        // Soft light needs few pixels.
        Add(room.Sized(180, 400), screen);
        room.Scale = new(5);
        screen.Add(rays.Place(-180, -110, 1080, 1080), sparks.Place(150, 480, 420, 180),
            textNameUpgrade.Place(20, 90, 680, 90), textRarityUpgrade.Place(20, 168, 680, 50),
            cardDisplay, sliderUpgrade.Place(190, 750, 340, 54), flash.Fill(-400, -400, -400, -400));
    }

    private enum States
    {
        Gathering,
        Waiting,
        Shining,
        Reading,
    }

    /// <summary>Told once: with whether the card has really become better.</summary>
    public Action<bool>? onEnd;

    public bool IsPlaying => Active;

    private CardFace Face => cardDisplay.Face;

    /// <param name="card">As it was.</param>
    /// <param name="grown">What the next level adds to.</param>
    /// <param name="from">The card comes from there.</param>
    public void Play(Card card, CardData cardData, RarityData rarity, (DisplayInfo Info, StatGroup Group)[] grown, CardDisplay from)
    {
        if (!ConfigExtraData.TryGetCard(card.Type, out var look))
            return;
        var rarityOfCard = (Rarity)cardData.RarityType;
        // Grey is the colour of what is common, but not that of a celebration.
        var tone = rarityOfCard == Rarity.Common ? Palette.Sky : CardFrame.Of(rarityOfCard);
        room.Sprite = MenuPictures.Room(tone, 512);
        sparks.StartColor = tone.Light;
        cardDisplay.Place(CardLeft, CardTop, CardWidth, CardHeight);
        cardDisplay.Init(cardData, canUpgrade: true, locked: false, setActive: true);
        cardDisplay.Refresh(card, disableOnLevel0: false, maxLevel: false, 0);
        cardDisplay.UpgradePreAnimation();
        textRarityUpgrade.Color = tone.Light;
        hop = [look.cardImage, .. Enumerable.Range(1, 4).Select(moment => CardSprites.Cheering(look.art, moment / 6f)), look.cardImage];
        Face.Level.Scale = new(ShieldSize);
        newLevel = rarity.DisplayLevel(card.Level + 1);
        var copies = RarityData.AmountToUpgrade(card.Level);
        ShowGrown(grown);
        (isConfirmed, waited, state) = (false, 0, States.Gathering);
        (flash.Opacity, rays.Opacity) = (0, 0);

        Active = true;
        // Baked ahead, so that they are there when the card begins to shine.
        if (Stage.Window is not NoWindow)
        {
            foreach (var moment in hop)
                moment.BakeAside(Face.Scene.Size);
        }

        var middle = new Vector2(CardLeft + CardWidth / 2, screen.Height - CardTop - CardHeight / 2);
        var way = screen.FromView(from.ToView(from.Size / 2)) - middle;
        var (home, small) = (cardDisplay.AnchoredPosition, from.Width / CardWidth);
        player.Play(new Clip(GatherSeconds)
            .Move((float opacity) => room.Opacity = opacity, (0, 0), (0.25f, 1))
            .Move((float opacity) => textNameUpgrade.Opacity = textRarityUpgrade.Opacity = sliderUpgrade.Opacity = opacity, (0.15f, 0), (0.35f, 1))
            .Move((Vector2 place) => cardDisplay.AnchoredPosition = place, (0, home + way), (0.35f, home, Ease.InOut))
            .Move((float scale) => cardDisplay.Scale = new(scale), (0, small), (0.35f, 1, Ease.Overshoot), (0.5f, 1), (GatherSeconds, 1.07f, Ease.In))
            .Move((float left) => sliderUpgrade.Show((int)left, copies), (0.45f, copies), (GatherSeconds, 0))
            .At(0.4f, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Magic, duckMusic: true)));
    }

    /// <summary>The server has agreed.</summary>
    public void Confirm()
    {
        if (!IsPlaying)
            return;
        isConfirmed = true;
        if (state == States.Waiting)
            Shine();
    }

    /// <summary>The server has not: there is nothing to celebrate.</summary>
    public void Refuse()
    {
        if (!isConfirmed)
            End();
    }

    /// <summary>The player doesn't want to wait.</summary>
    public void Hurry()
    {
        if (state is States.Gathering or States.Shining && player.Clip is { } clip)
        {
            player.Stop();
            clip.Show(clip.Seconds);
            GoOn();
        }
        else if (state == States.Reading)
        {
            End();
        }
    }

    public void OnPointerClick(PointerEvent e) => Hurry();

    protected override void Update()
    {
        if (state is not (States.Waiting or States.Reading))
            return;
        waited += Stage.RealDelta;
        if (waited > (state == States.Waiting ? Patience : ReadSeconds))
            End();
    }

    private void GoOn()
    {
        waited = 0;
        state = state == States.Gathering ? States.Waiting : States.Reading;
        if (state == States.Waiting && isConfirmed)
            Shine();
    }

    private void Shine()
    {
        state = States.Shining;
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.LevelUp, duckMusic: true);
        var clip = new Clip(FlashSeconds + LineDelay * lines.Count + LineSeconds + CountDelay + CountSeconds)
            .Move((float opacity) => flash.Opacity = opacity, (0, 0.9f), (0.3f, 0, Ease.Out))
            .Move((float opacity) => (rays.Opacity, sliderUpgrade.Opacity) = (opacity, 1 - opacity), (0, 0), (0.3f, 1))
            .Move((float scale) => cardDisplay.Scale = new(scale), (0, 1.2f), (0.4f, 1, Ease.Overshoot))
            // The shield turns once, and shows the next number on its way.
            .Move((float turn) =>
            {
                Face.Level.Scale = new Vector2(MathF.Abs(MathF.Cos(turn * MathF.PI)), 1) * ShieldSize * (1 + 0.6f * MathF.Sin(turn * MathF.PI));
                if (turn >= 0.5f)
                    Face.TextLevel.Text = $"{newLevel}";
            }, (0.05f, 0), (FlashSeconds, 1, Ease.InOut))
            .Move((float part) => Face.Scene.Sprite = hop[(int)(part * Hops * hop.Length) % hop.Length], (FlashSeconds, 0), (FlashSeconds + CheerSeconds, 1));
        for (var i = 0; i < lines.Count; i++)
        {
            var (line, start, place) = (lines[i], FlashSeconds + i * LineDelay, lines[i].AnchoredPosition);
            if (!line.Active)
                continue;
            clip.Move((Vector2 at) => line.AnchoredPosition = at, (start, place + new Vector2(640, 0)), (start + LineSeconds, place, Ease.Overshoot))
                .Move((float scale) => line.Plus.Scale = new(scale), (start + LineSeconds * 0.6f, 0), (start + LineSeconds + 0.1f, 1, Ease.Overshoot))
                .Move(line.Count, (start + LineSeconds + CountDelay, 0), (start + LineSeconds + CountDelay + CountSeconds, 1, Ease.Out))
                .Switch(isShown => line.Visible = isShown, (0, false), (start, true))
                .At(start, static () => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop));
        }

        player.Play(clip);
    }

    private void ShowGrown((DisplayInfo Info, StatGroup Group)[] grown)
    {
        var step = Math.Min(92, 440f / Math.Max(grown.Length, 1));
        while (lines.Count < grown.Length)
        {
            lines.Add(new());
            screen.Insert(flash.Index, lines[^1]);
        }

        for (var i = 0; i < lines.Count; i++)
        {
            lines[i].Active = i < grown.Length;
            lines[i].Visible = false;
            if (i >= grown.Length)
                continue;
            lines[i].Place(110, 766 + i * step, 500, 84);
            lines[i].Init(grown[i].Info, grown[i].Group);
        }
    }

    private void End()
    {
        player.Stop();
        Active = false;
        onEnd?.Invoke(isConfirmed);
    }

    /// <summary>One thing that has grown.</summary>
    private sealed class GrownLine : Node
    {
        private readonly ImageHSBA icon = new() { Name = "Icon" };
        private readonly LanguageUpdater title = Kit.Text(null, 28).On(SKTextAlign.Left);
        private readonly LanguageUpdater group = Kit.QuietText(null, 20).On(SKTextAlign.Left);
        private DisplayInfo? grown;
        private readonly Label value = Kit.Value("", 36).On(SKTextAlign.Right);

        public GrownLine()
        {
            (title.FitsBox, value.FitsBox, Plus.FitsBox) = (true, true, true);
            Plus.Color = Palette.Green.Shade;
            Add(new ImageHSBA(Sprites.Row()), icon.Place(20, 13, 56, 56), title, group.Place(94, 46, 190, 26), value.Place(280, 6, 96, 70), Plus.Place(386, 6, 100, 70));
        }

        public Label Plus { get; } = Kit.Value("", 40);

        public void Init(DisplayInfo info, StatGroup belongsTo)
        {
            if (!ConfigExtraData.TryGetDisplayInfo((long)info.type, out var record))
                return;
            icon.Sprite = record.icon;
            DisplayInfoController.ShowTitle(title, info, record);
            // Some strike twice, in two ways.
            var isSpecial = belongsTo.Type != GroupType.BaseStats;
            group.Word = isSpecial ? belongsTo.Title : null;
            title.Place(94, 6, 190, isSpecial ? 42 : 70);
            var text = StatText.Of(info, info.value);
            (value.Text, Plus.Text) = (text.Value, $"+{text.Increase}");
            value.Color = Palette.TextOnPaper;
            (grown, Plus.Opacity) = (info, 1);
        }

        /// <summary>What is added goes over into the number.</summary>
        public void Count(float share)
        {
            if (share == 0 || grown == null)
                return;
            value.Text = StatText.Of(grown, grown.value + (int)((grown.valueNext - grown.value) * share)).Value;
            value.Color = Palette.Green.Shade;
            value.Scale = new(1 + 0.25f * MathF.Sin(share * MathF.PI));
            Plus.Opacity = 1 - share;
        }
    }
}
