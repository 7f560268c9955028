using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// What a card is going to place: its units or its reach, the cells it takes, and a label with its price. Once played, it
/// stays until the battle has taken over.
/// </summary>
public sealed class GhostContainer : WorldNode
{
    private const float delay = 0.5f;

    /// <summary>About as long as a card is on its way to the battle.</summary>
    private const float FillSeconds = 1.05f;

    /// <summary>From the step in which the card counts to the one that brings its first unit.</summary>
    private const float JumpSeconds = 2 * Glide.StepSeconds;
    private const float FadeSeconds = 0.1f;
    private const float ShineSeconds = 0.5f;
    private const float LabelHeight = 68;
    private const float HalfLine = 14;
    private const float BesideCost = 20;

    /// <summary>To each side of the label's middle: price and level are wider than a short name.</summary>
    private const float LeastReach = 80;

    /// <summary>From the middle of the view: between them, the label is clear of the plates and buttons around the board.</summary>
    private const float HighestLabel = 320;
    private const float LowestLabel = -366;

    private static readonly Vector2 costPlace = new(-50, LabelHeight);
    private static readonly SKColor _colorTextMana = Palette.Teal.Face;

    private readonly WorldNode ghostMotorContainer = new() { Name = "Ghosts" };
    private readonly Node textInfo = new() { Name = "Label" };
    private readonly Node title = new() { Name = "Title" };
    private readonly Node cost = new() { Name = "Cost" };
    private readonly Label textManaMissing = Kit.BrightValue("", 26);
    private readonly LanguageUpdater nameText = Kit.Title(null, 26);
    private readonly LanguageUpdater levelText = Kit.Title(Words.Level, 22);
    private readonly List<GhostMotor> figures = [];
    private readonly int cardType;
    private readonly int level;
    private readonly TeamColorPrefabData teamColor;
    private float labelLift;
    private bool isBuilt;
    private bool isPlayed;
    private GhostSquareMotor? square;
    private Routine? onItsWay;
    private Routine? shining;

    public GhostContainer(int cardType, int level, TeamColorPrefabData teamColor)
    {
        (this.cardType, this.level, this.teamColor) = (cardType, level, teamColor);
        Name = $"Ghost {cardType}";
        Scale = new(1 / UnitMotorBase.Pixel);
        // Over everybody's health.
        Depth = -60;
        ghostMotorContainer.Active = textInfo.Active = textManaMissing.Active = false;
        textManaMissing.Add(Kit.Icon(Treasure.Elixir).Place(0, -4, 34, 34));
        Add(ghostMotorContainer, textInfo);
    }

    /// <summary>It can be seen on the board.</summary>
    public bool IsShown => ghostMotorContainer.Active;

    /// <summary>Of the text that counts the elixir: from white at 0 to the elixir's own colour at 1.</summary>
    public float Saturation
    {
        get;
        set
        {
            field = value;
            textManaMissing.Color = SKColor.FromHsv(_colorTextMana.Hue, 100 * value, 100);
        }
    }

    public void Stand(Vector3 place)
    {
        AnchoredPosition = new(place.X, place.Y);
        var ghost = AnchoredPosition * UnitMotorBase.Pixel;
        var side = Engine.Stage.View.X / 2 - Math.Max(LeastReach, nameText.PreferredWidth / 2 + 8);
        // Near the upper rim there is only room below the ghost.
        var height = ghost.Y + labelLift > HighestLabel
            ? Math.Min(ghost.Y - 3 * LabelHeight, HighestLabel)
            : Math.Max(ghost.Y + labelLift, LowestLabel);
        textInfo.AnchoredPosition = new Vector2(Math.Clamp(ghost.X, -side, side), height) - ghost;
    }

    public void Show(bool isShown)
    {
        if (isPlayed || IsShown == isShown)
            return;
        if (isShown)
            Build();
        ghostMotorContainer.Active = textInfo.Active = title.Active = isShown;
        if (square != null)
            square.Visible = true;
        textInfo.Opacity = 1;
    }

    /// <summary>Tells how much is there of what the card costs, until there is enough.</summary>
    public void ShowManaMissing(int mana, int costMana)
    {
        if (isPlayed)
            return;
        var wasMissing = textManaMissing.Active;
        textManaMissing.Text = string.Create(CultureInfo.InvariantCulture, $"{mana} / {costMana}");
        if (mana < costMana)
            SayMissing(true);
        else if (wasMissing)
            Stage.After(delay, () => SayMissing(textManaMissing.Active && textManaMissing.Text != $"{mana} / {costMana}"));
    }

    /// <summary>The count of the elixir lights up, if it is seen.</summary>
    public void ActivateAnimShine()
    {
        if (!textManaMissing.ActiveInTree)
            return;
        shining?.Stop();
        shining = Run(Shine());
        textManaMissing.Pop(1.35f);
    }

    /// <summary>The card is paid: its price rises and fades, and its elixir flows into the ghost.</summary>
    public void ActivateAnimAscendingMana()
    {
        isPlayed = true;
        SayMissing(false);
        title.Active = false;
        if (textInfo.ActiveInTree)
            Run(Rise());
        ghostMotorContainer.Pop(0.8f);
        onItsWay = Run(Fill());
    }

    /// <summary>The card counts: its figures leap up out of a splash, and come down as the real ones.</summary>
    public void TakeOver()
    {
        onItsWay?.Stop();
        if (!ActiveInTree || !IsShown)
        {
            ShutDown();
            return;
        }

        if (square != null)
            square.Visible = false;
        BattleManagerBase.Instance.Board.Add(new FilmView(Films.ElixirSplash) { Ground = new(AnchoredPosition, 0) });
        onItsWay = Run(Leap());
    }

    public void ShutDown()
    {
        onItsWay?.Stop();
        Show(filled: 0, jump: 0, opacity: 1);
        isPlayed = false;
        ghostMotorContainer.Active = textInfo.Active = false;
        cost.AnchoredPosition = costPlace;
    }

    protected override void Created() => this.Listen(MessageTypes.BattleResult, OnFinishBattle);

    private void OnFinishBattle() => Active = false;

    /// <summary>While elixir is missing, the price isn't shown: the count names it, too.</summary>
    private void SayMissing(bool isMissing)
    {
        textManaMissing.Active = isMissing;
        cost.Active = !isMissing;
        levelText.AnchoredPosition = new(isMissing ? 0 : BesideCost, LabelHeight);
    }

    private IEnumerator Shine()
    {
        for (var time = 0f; time < ShineSeconds; time += Stage.Delta)
        {
            Saturation = 1 - Ease.In(time / ShineSeconds);
            yield return null;
        }

        Saturation = 0;
    }

    private IEnumerator Rise()
    {
        const float seconds = 0.6f;
        for (var time = 0f; time < seconds && isPlayed; time += Stage.Delta)
        {
            cost.AnchoredPosition = costPlace + new Vector2(0, 60 * Ease.Out(time / seconds));
            textInfo.Opacity = 1 - time / seconds;
            yield return null;
        }

        textInfo.Active = false;
    }

    private IEnumerator Fill()
    {
        for (var time = 0f; time < FillSeconds; time += Stage.Delta)
        {
            Show(time / FillSeconds, jump: 0, opacity: 1);
            yield return null;
        }

        Show(filled: 1, jump: 0, opacity: 1);
    }

    private IEnumerator Leap()
    {
        for (var time = 0f; time < JumpSeconds + FadeSeconds; time += Stage.Delta)
        {
            var height = UnitMotor.DropHeight * Ease.Out(Math.Min(1, time / JumpSeconds));
            Show(filled: 1, height, opacity: Math.Min(1, (JumpSeconds + FadeSeconds - time) / FadeSeconds));
            yield return null;
        }

        ShutDown();
    }

    private void Show(float filled, float jump, float opacity)
    {
        ghostMotorContainer.Opacity = opacity;
        foreach (var figure in figures)
            (figure.Filled, figure.Jump) = (filled, jump);
    }

    /// <summary>Builds the ghost when it is first shown: many cards are never touched.</summary>
    private void Build()
    {
        if (isBuilt || !CardData.TryGet(cardType, out var card))
            return;
        isBuilt = true;
        ConfigExtraData.TryGetCard(cardType, out var look);
        var ghost = card.GetGhosts(level);
        if (ghost.spell != null)
            ghostMotorContainer.Add(new GhostReach(ghost.spell));
        if (ghost.units is { Count: > 0 } units)
        {
            ghostMotorContainer.Add(square = new(SizeOf(units), teamColor));
            if (look is { showsReach: true } && UnitData.TryGet(units[0].type, out var own) && ReachOf(own, level) is { } reach)
                ghostMotorContainer.Add(new GhostReach(new() { radius = reach }));
            foreach (var unit in look?.ghost == null ? units : [])
            {
                if (!ConfigExtraData.TryGetUnit(unit.type, out var data) || !data.unitSkins.TryGetValue(0, out var skin))
                    continue;
                var motor = new GhostMotor(unit, data, skin, teamColor);
                ghostMotorContainer.Add(motor);
                figures.Add(motor);
                if (!data.comesFromBelow)
                    ghostMotorContainer.Add(motor.MakeShadow());
                // High enough that the label hides no unit.
                labelLift = Math.Max(labelLift, motor.Top - LabelHeight + HalfLine);
            }
        }

        if (look?.ghost is { } film)
        {
            ghostMotorContainer.Add(new GhostAnimationMotor(film));
            labelLift = Math.Max(labelLift, film.Size / 2 - LabelHeight + HalfLine);
        }

        if (look == null || !RarityData.TryGet(card.RarityType, out var rarity))
            return;
        nameText.Word = look.cardName;
        levelText.PostText = $" {rarity.DisplayLevel(level)}";
        cost.Add(Kit.Icon(Treasure.Elixir, 46).Sized(46, 46), Kit.BrightValue($"-{card.ElixirCost}", 24).Sized(46, 30));
        title.Add(nameText, levelText);
        textInfo.Add(title, cost, textManaMissing);
        Put(nameText, 0, LabelHeight + 28, 320, 32);
        Put(levelText, BesideCost, LabelHeight, 120, 28);
        Put(cost, costPlace.X, costPlace.Y, 46, 46);
        Put(textManaMissing, 0, LabelHeight + 62, 130, 30);
        SayMissing(textManaMissing.Active);
    }

    /// <summary>Of what the unit does when it arrives or while it stands.</summary>
    private static int? ReachOf(UnitData unit, int level)
    {
        var effects = unit.WhileAlive?.RepeaterParameters.EffectDefinitions ?? unit.OnSpawn?.DelayerParameters?.EffectDefinitions;
        if (effects is not { Count: > 0 })
            return null;
        // If the effect can also be seen, its area is inside a delayer.
        return (effects[0].AreaParameters ?? effects[0].DelayerParameters?.EffectDefinitions[0].AreaParameters)?.Radius[level - 1];
    }

    private static void Put(Node node, float x, float y, float width, float height)
    {
        node.AnchorMin = node.AnchorMax = Vector2.Zero;
        node.Pivot = new(0.5f);
        node.Size = new(width, height);
        node.AnchoredPosition = new(x, y);
    }

    /// <summary>Only a building takes more than one cell.</summary>
    private static int SizeOf(List<UnitGhost> units) =>
        units.Count == 1 && UnitData.TryGet(units[0].type, out var unit) && (unit.Categories & (int)UnitCategories.Building) != 0
            ? (unit.MovementDefinition.MovementParameters.Radius * 2 + 100) / 100 + 1
            : 1;
}
