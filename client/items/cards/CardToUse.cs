using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The card that the player has chosen for the deck, while the place for it is chosen. A press beside it gives up.</summary>
public sealed class CardToUse : UI
{
    private const float TileWidth = 200;
    private const float TileHeight = 254;

    private readonly AutoHideClickOutside autoHide;
    private readonly CardDisplayer cardDisplayer = new();
    private Action? onShow;
    private Action? onHide;

    /// <param name="alsoInside">Where a press doesn't give up: the places of the deck.</param>
    public CardToUse(params Node[] alsoInside)
    {
        StartsHidden = true;
        autoHide = new([cardDisplayer, .. alsoInside]);
        cardDisplayer.Face.ShowUpgrades();
        Add(new ImageHSBA(MenuPictures.ChestRays).Sized(440, 440), cardDisplayer.Sized(TileWidth, TileHeight), autoHide);
        this.High(TileHeight + 60);
    }

    /// <summary>The card that is being placed.</summary>
    public Card? card { get; private set; }

    /// <summary>The tile that shows it.</summary>
    public CardDisplayer CardDisplayer => cardDisplayer;

    public void Initialize(Action? actionOnShow, Action? actionOnHide)
    {
        (onShow, onHide) = (actionOnShow, actionOnHide);
        autoHide.onHide = () =>
        {
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardReturn);
            Hide();
        };
    }

    /// <param name="chosen">Looks for a place.</param>
    /// <param name="from">The tile that was pressed: the card comes from there.</param>
    public void Show(Card chosen, CardDisplayer? from = null)
    {
        var (start, width) = from == null ? default : (from.ToView(from.Size / 2), from.Width);
        card = chosen;
        onShow?.Invoke();
        StartsHidden = false;
        Active = true;
        cardDisplayer.Initialize(null, chosen);
        if (from == null)
        {
            cardDisplayer.PlayAnimation();
            return;
        }

        Parent?.Arrange();
        cardDisplayer.FlyFrom(start, width);
    }

    public void Hide()
    {
        onHide?.Invoke();
        Active = false;
    }

    public void AddActionOnShow(Action? action) => onShow += ForTutorial(action);

    public void RemoveActionOnShow(Action? action) => onShow -= ForTutorial(action);

    public void AddActionOnHide(Action? action) => onHide += ForTutorial(action);

    public void RemoveActionOnHide(Action? action) => onHide -= ForTutorial(action);

    private static Action? ForTutorial(Action? action) => Singleton.Instance.IsTutorialRunning ? action : null;
}
