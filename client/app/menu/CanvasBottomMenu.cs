using Engine;

namespace OrvClient.UI;

/// <summary>The bar below the sections. The chosen one's button is wider and stands out of the wood.</summary>
public sealed class CanvasBottomMenu : UI
{
    private const float transitionDuration = 0.25f;
    private const float widthSelectedButton = 0.36f;

    /// <summary>A second tap within this time is a habit: the player wants the section, and not what its button does there.</summary>
    private const double HabitSeconds = 0.4;

    private readonly ButtonSection[] buttons;
    private readonly MenuStates[] menuStates;
    private readonly ImageHSBA[] seams;
    private readonly float widthOtherButtons;
    private int currentIndex = -1;
    private float delta = 1;
    private double lastClick = double.MinValue;

    public CanvasBottomMenu(ScrollRectFixed scrollRectFixed, params (ButtonSection Button, MenuStates State)[] sections)
    {
        buttons = [.. sections.Select(static section => section.Button)];
        menuStates = [.. sections.Select(static section => section.State)];
        seams = new ImageHSBA[buttons.Length];
        widthOtherButtons = (1 - widthSelectedButton) / (buttons.Length - 1);
        Touchable = true;
        (AnchorMin, AnchorMax, Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        SizeDelta = new(0, Section.BarHeight);

        Add(new ImageHSBA(MenuPictures.Shelf) { Name = "Shelf" });
        for (var i = 0; i < buttons.Length; i++)
        {
            var index = i;
            buttons[i].onClick += () => OnClickButton(index);
            buttons[i].onClickDisabled += buttons[i].Refuse;
            Add(buttons[i]);
            buttons[i].Add(seams[i] = new ImageHSBA(MenuPictures.Seam) { Name = "Seam", Active = i > 0 }.Place(-5, 22, 10, Section.BarHeight - 44));
        }

        scrollRectFixed.onChangeFixedPosition += OnChangeFixedPosition;
        scrollRectFixed.onMoveToPosition += OnChangeFixedPosition;
    }

    public bool Interactable
    {
        set
        {
            foreach (var button in buttons)
            {
                button.Interactable = value;
                // The open section stays as it is, the others are out of reach.
                button.Opacity = value || button.Delta > 0 ? 1 : 0.45f;
            }
        }
    }

    protected override void Update()
    {
        if (delta == 1)
            return;
        delta = Math.Min(1, delta + Stage.RealDelta / transitionDuration);
        Refresh(Ease.Out(delta));
    }

    private void OnClickButton(int index)
    {
        var isHabit = Stage.RealTime - lastClick < HabitSeconds;
        lastClick = Stage.RealTime;
        if (menuStates[index] != Menu.Instance.CurrentState)
            Menu.Instance.ChangeState(menuStates[index]);
        else if (!isHabit)
            buttons[index].ExecuteAlternativeAction();
    }

    private void OnChangeFixedPosition(int page)
    {
        if (page == currentIndex)
            return;

        // The first page appears without any movement.
        var isFirst = currentIndex == -1;
        currentIndex = Math.Clamp(page, 0, buttons.Length - 1);
        for (var i = 0; i < buttons.Length; i++)
        {
            var left = widthOtherButtons * i + (i > currentIndex ? widthSelectedButton - widthOtherButtons : 0);
            buttons[i].SetAnchors(left, left + (i == currentIndex ? widthSelectedButton : widthOtherButtons));
        }

        delta = isFirst ? 1 : 0;
        Refresh(delta);
    }

    private void Refresh(float part)
    {
        // What the chosen button gains in width, the others give in equal shares. If one has less, the next give more.
        var selected = buttons[currentIndex];
        var gain = part - selected.Delta;
        selected.Delta = part;
        var givers = buttons.Where(button => button != selected && button.Delta > 0).ToArray();
        for (var i = 0; i < givers.Length; i++)
        {
            var share = part == 1 ? givers[i].Delta : Math.Clamp(gain / (givers.Length - i), 0, givers[i].Delta);
            givers[i].Delta -= share;
            gain -= share;
        }

        for (var i = 0; i < buttons.Length; i++)
        {
            buttons[i].RefreshAnchors(part);
            // The chosen sheet covers the seams beside it.
            seams[i].Opacity = 1 - Math.Min(1, buttons[i].Delta + buttons[Math.Max(0, i - 1)].Delta);
        }
    }
}
