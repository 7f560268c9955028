using System.Numerics;
using Engine;
using Language;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The chosen card waits until the player has pressed the one that it replaces.</summary>
internal sealed class CardToUse : Node
{
    private readonly CardDisplayer cardDisplayer = new();
    private readonly AutoHideClickOutside autoHide;
    private Action? onShow;
    private Action? onHide;

    /// <param name="places">Where it may go. A press beside them keeps everything as it was.</param>
    public CardToUse(Node places)
    {
        this.High(440);
        Active = false;
        cardDisplayer.Face.ShowUpgrades();
        autoHide = new(cardDisplayer, places);
        Add(new ImageHSBA(MenuPictures.ChestRays).Place(128, 30, 440, 440),
            Kit.Title(Words.WhereTo, 36).Place(28, 20, 640, 60),
            cardDisplayer.Place(248, 116, 200, 252), autoHide);
    }

    /// <summary>The one that is being placed.</summary>
    public Card Card => cardDisplayer.Card!;

    /// <summary>Its middle in the view, and how wide it is.</summary>
    public (Vector2 Middle, float Width) Place => (cardDisplayer.ToView(cardDisplayer.Size / 2), cardDisplayer.Width);

    public void Initialize(Action shown, Action hidden)
    {
        (onShow, onHide) = (shown, hidden);
        autoHide.onHide = () =>
        {
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardReturn);
            Hide();
        };
    }

    /// <param name="card">Looks for a place.</param>
    /// <param name="from">Where it was chosen, in the view.</param>
    /// <param name="width">How wide it was there.</param>
    public void Show(Card card, Vector2 from, float width)
    {
        onShow?.Invoke();
        Active = true;
        cardDisplayer.Initialize(null, card);
        Parent!.Arrange();
        cardDisplayer.FlyFrom(from, width);
    }

    public void Hide()
    {
        onHide?.Invoke();
        Active = false;
    }
}
