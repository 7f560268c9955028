namespace OrvClient.UI;

/// <summary>One page of the main menu, with its button in the bottom bar.</summary>
public class Section : UI
{
    /// <summary>What the bottom bar covers of it.</summary>
    public const float BarHeight = 120;

    public int sectionIndex;
    public ButtonSection? buttonSection;
    public ScrollRectFixed? scrollRectFixed;

    // Wood and shadows reach over the rim, and would be seen on the next page.
    public Section() => Clips = true;

    public virtual void ShowNotificationText(string text) => buttonSection?.ShowNotificationText(text);
    public virtual void ShowNotificationNumeric(int num) => buttonSection?.ShowNotificationNumeric(num);
    public virtual void RemoveNotification() => buttonSection?.RemoveNotification();

    public virtual void Show()
    {
    }

    public virtual void Hide()
    {
    }

    protected override void Created()
    {
        if (buttonSection != null)
            buttonSection.onAlternativeAction += OnClickButtonSection;
        if (scrollRectFixed != null)
            scrollRectFixed.onCompleteTransition += OnCompleteScrollTransition;
    }

    protected override void Started()
    {
        if (scrollRectFixed != null)
            Size = scrollRectFixed.Viewport.Size;
    }

    /// <summary>Another page has come to rest: this one can't be seen any more.</summary>
    protected virtual void OnCompleteScrollTransition(int index)
    {
        if (index != sectionIndex)
            Hide();
    }

    /// <summary>The section's button was pressed while it is shown.</summary>
    protected virtual void OnClickButtonSection()
    {
    }
}
