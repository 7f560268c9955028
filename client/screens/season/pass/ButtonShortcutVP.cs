using Engine;
using Language;
using Look;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Shows the next special reward of the pass that lies further down, and leads there.</summary>
internal sealed class ButtonShortcutVP : UI
{
    private const int None = -1;
    private const int MuchGold = 15000;
    private const int ManyGems = 500;
    private const int SeasonChest = 14;
    private const float Duration = 0.25f;
    private const float HidePos = -150;

    private readonly BlockButton button = new(Palette.Sky);
    private readonly RewardDisplayer view = new();
    private readonly LanguageUpdater language = Kit.Title(Words.Tier, 28).On(SKTextAlign.Left);
    private readonly float showPos;
    private State state = State.Hide;
    private float delta;
    private int currentIndex = None;
    private PotentialReward? newPotentialReward;
    private int newIndex = None;

    /// <summary>Gets the tier.</summary>
    public Action<int>? onClick;

    public ButtonShortcutVP()
    {
        language.FitsBox = true;
        button.Face.Add(view.Place(10, -10, 100, 100), language.Place(120, 18, 202, 56), Kit.Icon(Signs.Down).Place(326, 22, 48, 48));
        button.onClick += () => onClick?.Invoke(currentIndex);
        Add(button);
        this.Place(324, 1166, 384, 102);
        showPos = AnchoredPosition.Y;
        Move();
    }

    private enum State
    {
        Hide = 0,
        HideToShow = 1,
        Show = 2,
        ShowToHide = 3,
    }

    public static bool IsSpecialItem(TierDisplayer row) => row.PassPotentialReward is { } reward && reward.Content switch
    {
        ContentTypes.Gold => reward.Amount >= MuchGold,
        ContentTypes.Gems => reward.Amount >= ManyGems,
        ContentTypes.Avatar or ContentTypes.TeamColor or ContentTypes.Emote or ContentTypes.TowerSkin => true,
        ContentTypes.Chests => reward.Type == SeasonChest,
        _ => false,
    };

    /// <summary>Another one comes as soon as the present one has gone.</summary>
    public void Show(PotentialReward? reward, int index)
    {
        if (index == newIndex || index == currentIndex && newIndex == None && state != State.ShowToHide)
            return;
        (newPotentialReward, newIndex) = (reward, index);
        if (state == State.Hide)
            SetReward();
        else
            state = State.ShowToHide;
    }

    public void Hide()
    {
        (newPotentialReward, newIndex) = (null, None);
        if (state != State.Hide)
            state = State.ShowToHide;
    }

    protected override void Update()
    {
        if (state is State.Hide or State.Show)
            return;
        var isComing = state == State.HideToShow;
        delta = Math.Clamp(delta + (isComing ? 1 : -1) * Stage.RealDelta / Duration, 0, 1);
        Move();
        if (isComing && delta == 1)
        {
            state = State.Show;
        }
        else if (!isComing && delta == 0)
        {
            state = State.Hide;
            SetReward();
        }
    }

    protected override void Vanished()
    {
        (state, delta, currentIndex, newPotentialReward, newIndex) = (State.Hide, 0, None, null, None);
        Move();
    }

    private void Move()
    {
        AnchoredPosition = AnchoredPosition with { Y = showPos + HidePos * (1 - Ease.Overshoot(delta)) };
        button.Active = delta > 0;
    }

    private void SetReward()
    {
        currentIndex = None;
        view.Clear();
        if (newPotentialReward is not { } reward)
            return;

        view.Initialize(reward);
        language.PostText = $" {newIndex}: {ConfigExtraData.NameOf(reward.Content, reward.Type)}";
        state = State.HideToShow;
        currentIndex = newIndex;
        (newPotentialReward, newIndex) = (null, None);
    }
}
