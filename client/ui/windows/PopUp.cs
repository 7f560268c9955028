using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

public enum PopUpState
{
    Opening = 0,
    Idle = 1,
    Closing = 2,
}

/// <summary>
/// A panel over the screen, which fogs and blocks what is behind. It opens with a small overshoot and closes when the
/// player presses beside the panel. Its first <see cref="Frame"/> is the panel, unless it names another.
/// </summary>
public class PopUp : UI, IPointerClick
{
    public bool executeAnimation = true;
    public bool closeOnClickOutside = true;

    /// <summary>The panel that grows while the popup opens.</summary>
    public Node? rootPopUp;

    /// <summary>Called at the end of every <see cref="ShowPopUp"/>.</summary>
    public Action? onShoPopUp;

    /// <summary>Called at the end of every <see cref="Hide"/>.</summary>
    public Action? onHidePopUp;

    private static readonly List<PopUp> opened = [];

    /// <summary>When the last one has gone with its fog.</summary>
    private static double clearedAt = double.NegativeInfinity;

    protected readonly Fog imageFogPopUp = new(ConfigExtraData.PopUpSettings.colorBackground);

    private bool popUpInitialized;
    private float popUpDelta;
    private double openedAt;
    private Vector2 popUpInitialLocalScale;
    private Vector2 popUpNormalLocalScale;

    public PopUp()
    {
        StartsHidden = true;
        Add(imageFogPopUp);
    }

    public PopUpState PopUpState { get; private set; } = PopUpState.Idle;

    /// <summary>The last one opened of those that are on the screen, windows among them.</summary>
    protected static PopUp? Front => opened.FindLast(static popUp => popUp.ActiveInTree);

    private static PopUpSettings Settings => ConfigExtraData.PopUpSettings;

    public void OnPointerClick(PointerEvent e)
    {
        // A press on the panel arrives here, too.
        if (!closeOnClickOutside || e.Pressed != this)
            OnClickAnywhere();
        // While it still opens, the player hasn't seen it: the press was meant for what lies behind.
        else if (PopUpState != PopUpState.Opening)
            Hide();
    }

    public virtual void ShowPopUp()
    {
        if (executeAnimation)
        {
            Initialize();
            PopUpState = PopUpState.Opening;
            (popUpDelta, openedAt) = (0, StageOrNull?.RealTime ?? 0);
            // It may open again with something else in it.
            if (ActiveInTree)
                clearedAt = openedAt;
            Animate();
        }

        if (!Active || StartsHidden)
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.OpenWindow);
        StartsHidden = false;
        Active = true;
        opened.RemoveAll(popUp => popUp == this || !popUp.IsAlive);
        opened.Add(this);
        onShoPopUp?.Invoke();
    }

    public virtual void Hide()
    {
        PopUpState = PopUpState.Idle;
        if (ActiveInTree)
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.CloseWindow);
        Vanish();
        onHidePopUp?.Invoke();
    }

    /// <summary>Goes with its fog, and without a sound.</summary>
    protected void Vanish()
    {
        if (ActiveInTree && imageFogPopUp.Visible)
            clearedAt = Stage.RealTime;
        Active = false;
    }

    /// <summary>
    /// A press that no button has taken. Full-screen windows go on with it, instead of asking the pointer in every frame:
    /// so only the one in front hears it.
    /// </summary>
    protected virtual void OnClickAnywhere()
    {
    }

    protected override void Update()
    {
        if (!popUpInitialized || PopUpState != PopUpState.Opening)
            return;

        // Real time: windows open also over a paused battle.
        popUpDelta = Settings.animationDuration <= 0 ? 1 : Math.Min(popUpDelta + Stage.RealDelta / Settings.animationDuration, 1);
        if (popUpDelta == 1)
            PopUpState = PopUpState.Idle;
        Animate();
    }

    private void Initialize()
    {
        if (popUpInitialized)
            return;
        popUpInitialized = true;
        rootPopUp ??= Find<Frame>();
        if (rootPopUp == null)
            return;
        popUpNormalLocalScale = rootPopUp.Scale;
        popUpInitialLocalScale = popUpNormalLocalScale * Settings.initialScale;
    }

    private void Animate()
    {
        // One that takes the place of another takes over its fog, too: the screen behind doesn't light up in between.
        imageFogPopUp.Opacity = Math.Abs(clearedAt - openedAt) < Settings.animationDuration / 2 ? 1 : Math.Min(popUpDelta * 2, 1);
        if (rootPopUp == null)
            return;
        rootPopUp.Opacity = Math.Min(popUpDelta * 4, 1);
        rootPopUp.Scale = popUpInitialLocalScale
            + (popUpNormalLocalScale - popUpInitialLocalScale) * Settings.animationCurve(popUpDelta);
    }
}
