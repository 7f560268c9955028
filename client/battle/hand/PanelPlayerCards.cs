using System.Collections.Immutable;
using Engine;
using Language;
using Look;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.States;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A place in the hand and the card that lies there; 0 is none.</summary>
public sealed class ButtonCardSlot(Node place)
{
    public int cardType;
    public readonly Node rectTransfrom = place;
}

/// <summary>A player's hand on its strip of wood: the next card, the four that can be played, and the elixir that pays for them.</summary>
public sealed class PanelPlayerCards : Node
{
    public const float StripHeight = 200;
    public const float ReplayHeight = 112;

    public static readonly SKSize CardSize = new(146, 148);
    public static readonly SKSize NextSize = new(84, 106);

    private static readonly Sprite hollow = new(static (canvas, rect) => Menus.Hollow(canvas, SKRect.Inflate(rect, -10, -14)), margin: 0);

    private readonly Dictionary<int, BattleCardButton> buttonCards = [];
    private readonly TeamColorPrefabData teamColor;
    private readonly CardFace cardDisplayNext = new(hasBar: false) { Name = "Next" };
    private int next;

    public readonly ButtonCardSlot[] buttonCardSlots = new ButtonCardSlot[PlayerCards.HandSize];

    /// <param name="deck">Levels by card type.</param>
    /// <param name="teamOnScreen">0 for the hand at the bottom.</param>
    public PanelPlayerCards(
        IReadOnlyDictionary<int, int> deck, int teamOnScreen, PositionTransformer positionTransformer, AreaInputCards areaInputCards,
        TeamColorPrefabData teamColor, bool isReplay = false)
    {
        this.teamColor = teamColor;
        Name = $"Hand {teamOnScreen}";
        var height = isReplay ? ReplayHeight : StripHeight;
        this.Place(0, teamOnScreen == 0 ? Engine.Stage.View.Y - height : 0, Engine.Stage.View.X, height);
        Touchable = true;
        Add(new ImageHSBA(new Sprite((canvas, rect) => Board(canvas, rect, isAbove: teamOnScreen == 1, isReplay))) { Name = "Board" });
        if (isReplay)
            Add(cardDisplayNext.Place(302, 12, 62, 68));
        else
            Add(Kit.Title(Words.Next, 22).Place(12, 14, 88, 28), cardDisplayNext.Place(12, 40, NextSize.Width, NextSize.Height));

        for (var i = 0; i < buttonCardSlots.Length; i++)
        {
            var slot = new Node { Name = $"Slot {i}" };
            if (isReplay)
                slot.Place(372 + i * 86, 0, 82, 82);
            else
                slot.Place(108 + i * 151, 1, CardSize.Width, CardSize.Height);
            slot.Add(new ImageHSBA(hollow) { Name = "Hollow" });
            buttonCardSlots[i] = new(slot);
            Add(slot);
        }

        var elixir = new PanelElixir(teamOnScreen, isReplay);
        foreach (var (type, level) in deck)
        {
            var button = new BattleCardButton(type, level, teamOnScreen, positionTransformer, areaInputCards, teamColor) { StartsHidden = true, onTooDear = elixir.Refuse };
            buttonCards.Add(type, button);
            buttonCardSlots[0].rectTransfrom.Add(button.Fill());
        }

        Add(isReplay ? elixir.Place(302, 66, 410, 44) : elixir.Place(10, 139, 700, 62));
    }

    /// <summary>Lays out the hand as it is in a step.</summary>
    /// <param name="played">Cards that are on their way and not in the hand any more.</param>
    public void Show(PlayerCards cards, ImmutableArray<int> played)
    {
        for (var i = 0; i < buttonCardSlots.Length; i++)
        {
            var slot = buttonCardSlots[i];
            var type = cards.currentCards[i];
            if (slot.cardType != type)
            {
                if (buttonCards.TryGetValue(slot.cardType, out var left) && left.Parent == slot.rectTransfrom)
                    left.Active = false;
                slot.cardType = type;
                if (buttonCards.TryGetValue(type, out var button))
                {
                    slot.rectTransfrom.Add(button);
                    button.SetOnSlot();
                }
            }

            if (buttonCards.TryGetValue(type, out var card))
                card.Active = !played.Contains(type);
        }

        if (cards.queueCards is not [var first, ..] || first == next || !CardData.TryGet(first, out var data))
            return;
        next = first;
        if (ConfigExtraData.TryGetCard(first, out var look) && ConfigExtraData.TryGetRarity(data.RarityType, out var rarity))
            cardDisplayNext.Show(look, rarity, teamColor.customColor.rgbColor);
        cardDisplayNext.TextCost.Text = $"{data.ElixirCost}";
        cardDisplayNext.Level.Active = false;
        cardDisplayNext.Pop(0.8f);
    }

    private static void Board(SKCanvas canvas, SKRect rect, bool isAbove, bool isReplay)
    {
        using var board = Brush.Box(new SKRect(rect.Left - 30, isAbove ? -40 : rect.Top + (isReplay ? 0 : 10), rect.Right + 30, rect.Bottom + (isAbove ? 0 : 40)), 4);
        new Brush(canvas).SoftShadow(board, drop: isAbove ? 5 : -5, blur: 6);
        Grounds.Planks(canvas, board, plank: isReplay ? 38 : 48, light: isAbove ? 0 : 4, shade: isAbove ? 6 : 0);
    }
}
