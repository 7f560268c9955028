using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// A card in the hand. Dragged upward it shrinks and gives way to its ghost on the board; let go there, it is played, or
/// waits a moment for the last bit of elixir, or comes back.
/// </summary>
public sealed class BattleCardButton : Node, IPointerDown, IBeginDrag, IEndDrag
{
    /// <summary>Below this height of the screen a card comes back to the hand.</summary>
    public const float verticalDistanceValid = 200;

    private const float verticalDistanceResize = 130;
    private const float minVerticalDistanceResize = 40;

    /// <summary>The most elixir that may be missing for a card to wait for it.</summary>
    private const float marginMana = 0.25f;

    private const float HomewaySeconds = 0.25f;
    private const float FlashSeconds = 0.18f;
    private const int Flashes = 3;

    /// <summary>Half the colour, but no darker: the next card is chosen while elixir is missing. The shade tells how much.</summary>
    private static readonly ColorShift unaffordable = new(0, 0.23f, 0.5f);

    private static readonly Sprite shade = new(static (canvas, rect) =>
    {
        using var window = Brush.Box(rect, 14);
        new Brush(canvas).Fill(window, Palette.Ink.WithAlpha(105));
    }, margin: 0);

    private static readonly Sprite glow = new(static (canvas, rect) =>
    {
        using var box = Brush.Box(rect, 24);
        new Brush(canvas).Shape(box, Palette.Gold, 0, 0);
    });

    private readonly CardFace face = new(hasBar: false);
    private readonly ImageHSBA elixirSlider = new(shade) { Filling = Fillings.FromTop, FillAmount = 0, Name = "Missing" };
    private readonly ImageHSBA selection = new(glow) { Active = false, Name = "Selected" };
    private readonly PositionTransformer _posTransformer;
    private readonly AreaInputCards areaInputCards;
    private readonly int teamOnScreen;
    private readonly int costMana;
    private readonly Vector2 cardSelectedPos;
    private readonly GhostContainer ghostContainer;

    private Vector2 originPos;
    private Vector2 pointerOffset;
    private Vector2i boardPos;
    private bool canBePlayed = true;
    private bool isDragging;
    private bool isSelected;
    private bool isWaiting;
    private Routine? homeway;

    public BattleCardButton(
        int cardType, int level, int teamOnScreen, PositionTransformer positionTransformer, AreaInputCards areaInputCards, TeamColorPrefabData teamColor)
    {
        CardType = cardType;
        Name = $"Card {cardType}";
        this.teamOnScreen = teamOnScreen;
        this.areaInputCards = areaInputCards;
        _posTransformer = positionTransformer;
        cardSelectedPos = new(0, teamOnScreen == 0 ? 15 : -15);
        Add(selection.Fill(-4, 0, -4, -4), face, elixirSlider);

        ghostContainer = new(cardType, level, teamColor);
        if (!CardData.TryGet(cardType, out var card))
            return;
        costMana = card.ElixirCost;
        CardIsRestricted = card.Restricted;
        face.TextCost.Text = costMana.ToString(CultureInfo.InvariantCulture);
        if (ConfigExtraData.TryGetCard(cardType, out var look) && ConfigExtraData.TryGetRarity(card.RarityType, out var rarity))
            face.Show(look, rarity, teamColor.customColor.rgbColor);
        face.Level.Active = false;
    }

    public int CardType { get; }

    /// <summary>May not be placed in restricted zones.</summary>
    public bool CardIsRestricted { get; }

    /// <summary>Whole points that the player can spend.</summary>
    public int CurrentMana { get; private set; }

    /// <summary>Progress towards the next point.</summary>
    public float PercentMana { get; private set; }

    public GhostContainer Ghost => ghostContainer;

    /// <summary>The player has tried to play it before there was enough elixir.</summary>
    public Action? onTooDear;

    /// <summary>Newly in the hand: it gleams as soon as it can be paid.</summary>
    public void SetOnSlot()
    {
        canBePlayed = false;
        ResetStateCard();
    }

    public void ToggleRestrictedZone() =>
        MessageManager.SendMessage(MessageTypes.ToggleRestrictedZone, CardIsRestricted ? BoolMessage.trueMessage : BoolMessage.falseMessage);

    public void OnPointerDown(PointerEvent e)
    {
        // A card that waits, or glides back, gets its full size at once under the finger.
        if (isWaiting)
            ghostContainer.ShutDown();
        if (!isDragging)
            ResetStateCard();
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardPick);
        MessageManager.SendMessage(MessageTypes.BattleCardSelected, new CardSelectedMessage { teamOnScreen = teamOnScreen, cardType = CardType }, now: true);
        areaInputCards.SetSelected(this);
        ToggleRestrictedZone();
        ServiceProvider.battleService.SendSelectCard(CardType);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        areaInputCards.RegisterTouch(e.Id, this);
        StartDrag(e, fromCard: true);
    }

    /// <param name="fromCard">The finger holds the card itself; otherwise it has touched the board.</param>
    public void StartDrag(PointerEvent e, bool fromCard)
    {
        ResetStateCard();
        isDragging = true;
        originPos = Position;
        pointerOffset = fromCard ? e.PressPosition - originPos : Vector2.Zero;
        ghostContainer.ShowManaMissing(CurrentMana, costMana);
        // Over the other cards on its way.
        Parent?.ToFront();
        ToFront();
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging)
            return;

        var place = e.Position - pointerOffset;
        var rise = Math.Max(0, place.Y - originPos.Y - minVerticalDistanceResize);
        var size = Math.Max(0, (verticalDistanceResize - rise) / verticalDistanceResize);
        Scale = new(size);
        if (size > 0)
            Position = place;
        ghostContainer.Show(e.Position.Y > verticalDistanceValid);
        Aim(e.Position);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isDragging)
            return;

        Aim(e.Position);
        areaInputCards.UnregisterTouch(this);
        if (Scale == Vector2.Zero)
            Position = e.Position - pointerOffset;
        if (e.Canceled || e.Position.Y <= verticalDistanceValid)
        {
            Return();
            return;
        }

        if (costMana - (PercentMana + CurrentMana) >= marginMana)
        {
            Return();
            Run(FlashPrice());
            onTooDear?.Invoke();
            return;
        }

        if (CurrentMana >= costMana)
        {
            SendInputToManager();
            return;
        }

        isWaiting = true;
        isDragging = false;
        areaInputCards.DeselectAt(this);
    }

    protected override void Created()
    {
        BattleManagerBase.Instance.Board.Add(ghostContainer);
        this.Listen<PlayerStepStateMessage>(MessageTypes.PlayerStepState, OnPlayerStepState);
        this.Listen<CardSelectedMessage>(MessageTypes.BattleCardSelected, OnBattleCardSelected);
    }

    protected override void Vanished()
    {
        // The battle may take a card out of the player's fingers; only a played one leaves its ghost.
        ghostContainer.Show(false);
        areaInputCards.UnregisterTouch(this);
        areaInputCards.UpdateRestrictedZone(this);
        isSelected = false;
        ResetStateCard();
    }

    protected override void Resized()
    {
        var plan = new CardPlan(SKRect.Create(Width, Height), hasBar: false);
        elixirSlider.Place(plan.Window.Left, plan.Window.Top, plan.Window.Width, plan.Window.Height);
    }

    private void Aim(Vector2 pointer)
    {
        boardPos = _posTransformer.ScreenToBoardSnap(pointer, CardType);
        ghostContainer.Stand(_posTransformer.BoardToWorldPos(boardPos));
    }

    private void OnPlayerStepState(PlayerStepStateMessage state)
    {
        if (state.teamOnScreen != teamOnScreen)
            return;

        var mana = state.playerStepState.elixir - state.pendingElixir;
        PercentMana = state.playerStepState.elixirPercent;
        if (mana != CurrentMana)
        {
            CurrentMana = mana;
            OnChangedMana();
        }

        if (mana < costMana)
        {
            canBePlayed = false;
            elixirSlider.FillAmount = 1 - (PercentMana + mana) / costMana;
            face.SetShift(unaffordable);
        }
        else if (!canBePlayed)
        {
            canBePlayed = true;
            elixirSlider.FillAmount = 0;
            face.SetShift(ImageHSBA.COLOR_NORMAL);
            if (!isDragging)
                face.Pop(0.88f);
        }
    }

    private void OnChangedMana()
    {
        ghostContainer.ShowManaMissing(CurrentMana, costMana);
        if (CurrentMana <= costMana)
            ghostContainer.ActivateAnimShine();
        if (!isWaiting)
            return;
        isWaiting = false;
        if (CurrentMana >= costMana)
            SendInputToManager();
        else
            Return();
    }

    private void SendInputToManager()
    {
        if (!BattleManagerBase.Instance.SendCardInput(CardType, boardPos, ghostContainer))
        {
            Return();
            return;
        }

        Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardPlace);
        ghostContainer.ActivateAnimAscendingMana();
        Active = false;
    }

    private void Return()
    {
        if (Scale != Vector2.One)
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardReturn);
        var (place, size) = (AnchoredPosition, Scale.X);
        ResetStateCard();
        ghostContainer.ShutDown();
        homeway = Run(GlideHome(place, Math.Max(size, 0.2f)));
    }

    private IEnumerator GlideHome(Vector2 from, float size)
    {
        for (var time = 0f; time < HomewaySeconds; time += Stage.RealDelta)
        {
            var way = Ease.Out(time / HomewaySeconds);
            AnchoredPosition = Vector2.Lerp(from, Home, way);
            Scale = new(size + (1 - size) * way);
            yield return null;
        }

        Scale = Vector2.One;
        AnchoredPosition = Home;
    }

    private IEnumerator FlashPrice()
    {
        face.Cost.Pop(1.7f);
        try
        {
            for (var i = 0; i < Flashes; i++)
            {
                face.TextCost.Color = Palette.Red.Light;
                yield return Wait.RealSeconds(FlashSeconds);
                face.TextCost.Color = SKColors.White;
                yield return Wait.RealSeconds(FlashSeconds / 2);
            }
        }
        finally
        {
            face.TextCost.Color = SKColors.White;
        }
    }

    private void ResetStateCard()
    {
        homeway?.Stop();
        isDragging = isWaiting = false;
        Scale = Vector2.One;
        Lie();
    }

    private void OnBattleCardSelected(CardSelectedMessage selected)
    {
        if (selected.teamOnScreen != teamOnScreen)
            return;
        isSelected = selected.cardType == CardType;
        if (!isDragging && homeway is not { IsRunning: true })
            Lie();
        selection.Active = isSelected;
    }

    /// <summary>A selected card looks out of the hand.</summary>
    private Vector2 Home => isSelected ? cardSelectedPos : Vector2.Zero;

    private void Lie()
    {
        AnchoredPosition = Home;
        selection.Active = isSelected;
    }
}
