using System.Collections;
using System.Globalization;
using Engine;
using Look;
using OrvClient.Battles;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.States;

namespace OrvClient.Tutorial;

/// <summary>
/// Lies over a menu or a battle and leads the player through it: points, speaks and locks whatever isn't to be touched yet.
/// With it goes all that it has done.
/// </summary>
public sealed class CanvasTutorial : Node
{
    private const string BattleButton = "battle";
    private const string CardTile = "card ";

    /// <summary>Seconds between two looks at what can be pressed.</summary>
    private const float LookSeconds = 0.1f;

    private readonly List<CardLock> m_bottomCards = [];
    private readonly PointingHand hand = new();
    private Func<Landmark?>? next;
    private Func<string, bool>? isLocked;
    private bool mustReveal;
    private double lastLook;
    private bool isBattleBlocked;

    public CanvasTutorial()
    {
        Order = Layers.Guide;
        Add(hand);
    }

    public Landmark? Find(string name) => Landmark.Find(Stage, name);

    /// <summary>The hand follows what is to be pressed now, wherever the player has gone.</summary>
    public void Point(Func<Landmark?>? next)
    {
        this.next = next;
        Look();
    }

    /// <summary>Buttons with such names do nothing.</summary>
    public void Lock(Func<string, bool>? isLocked)
    {
        this.isLocked = isLocked;
        Look();
    }

    /// <summary>The deck stays as it is. Cards that aren't found yet can be looked at.</summary>
    public void LockOwnCards() => Lock(static name =>
        name.StartsWith(CardTile, StringComparison.Ordinal)
        && int.TryParse(name.AsSpan(CardTile.Length), CultureInfo.InvariantCulture, out var type)
        && ServiceProvider.gameService.ProfileData.Cards.ContainsKey(type));

    public void BlockBattleButton()
    {
        isBattleBlocked = true;
        Look();
    }

    /// <summary>Ends when the player has heard everything.</summary>
    /// <param name="bottom">Where the guide is cut off.</param>
    /// <param name="boxes">What is said.</param>
    /// <param name="isInterrupted">Sends the guide away before that.</param>
    public IEnumerator Say(float bottom, DialogBox[] boxes, Func<bool>? isInterrupted = null)
    {
        var isClosed = false;
        var dialog = new CanvasDialogTutorial(bottom, boxes);
        Add(dialog);
        dialog.Initialize(() => isClosed = true);
        while (!isClosed && isInterrupted?.Invoke() != true)
            yield return null;
        if (!isClosed)
            dialog.CloseDialog(null);
    }

    /// <summary>Locks the hand of a battle.</summary>
    /// <param name="except">The slot that stays free; -1 for none.</param>
    public void BlockBottomCards(int except)
    {
        UnblockBottomCards();
        for (var i = 0; i < PlayerCards.HandSize; i++)
        {
            if (i == except || BattleManagerBase.Instance.GetButtonCardSlots(i) is not { } slot)
                continue;
            var blocker = new CardLock();
            m_bottomCards.Add(blocker);
            Insert(0, blocker);
            blocker.Cover(slot.rectTransfrom);
        }
    }

    public void UnblockBottomCards()
    {
        foreach (var blocker in m_bottomCards)
            blocker.Destroy();
        m_bottomCards.Clear();
    }

    protected override void Update()
    {
        if (Stage.RealTime >= lastLook + LookSeconds)
            Look();
    }

    protected override void Destroyed()
    {
        foreach (var landmark in Landmark.All(Stage))
            Release(landmark);
    }

    /// <summary>Screens come and go, and so do their buttons.</summary>
    private void Look()
    {
        lastLook = Stage.RealTime;
        if (isLocked != null || isBattleBlocked)
        {
            foreach (var landmark in Landmark.All(Stage))
            {
                landmark.IsLocked = isLocked?.Invoke(landmark.Name) == true;
                if (isBattleBlocked && landmark is { Name: BattleButton, Target: ReboundButton button })
                    button.Interactable = false;
            }
        }

        var target = next?.Invoke()?.Target;
        mustReveal |= target != hand.Target;
        hand.Target = target;
        if (!mustReveal || Stage.Pointers.Touches.Count > 0)
            return;

        // The target may have been scrolled out of sight. It is shown once; after that, the player may scroll as they like.
        mustReveal = false;
        if (target?.Above<ScrollView>() is { } view and not ScrollRectFixed)
            view.Parent?.Find<ScrollGlide>()?.Reveal(target);
    }

    private void Release(Landmark landmark)
    {
        landmark.IsLocked = false;
        if (isBattleBlocked && landmark is { Name: BattleButton, Target: ReboundButton button })
            button.Interactable = true;
    }

    /// <summary>A card that can't be taken yet.</summary>
    private sealed class CardLock : Node, IPointerDown
    {
        private static readonly Sprite shade = new(static (canvas, rect) =>
        {
            using var box = Brush.Box(rect, 16);
            new Brush(canvas).Fill(box, Palette.Ink.WithAlpha(165));
        }, margin: 0);

        private readonly ImageHSBA padlock = Kit.Icon(Signs.Lock);

        public void Cover(Node slot)
        {
            (AnchorMin, AnchorMax, Pivot) = (default, default, new(0.5f));
            Size = slot.Size;
            Position = slot.ToView(slot.Size / 2);
            Add(new ImageHSBA(shade).Fill(left: 12, right: 12), padlock.Place(Width / 2 - 26, Height / 2 - 28, 52, 52));
        }

        public void OnPointerDown(PointerEvent e) => padlock.Refuse();
    }
}
