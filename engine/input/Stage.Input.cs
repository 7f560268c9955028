namespace Engine;

public sealed partial class Stage
{
    /// <summary>Where the window and tests report what the player does.</summary>
    public Input Input { get; } = new();
    public Pointers Pointers => field ??= new(this);

    /// <summary>The field in which the player writes.</summary>
    public TextField? TextField { get; internal set; }

    /// <summary>The back key. Escape leaves a text field first.</summary>
    public event Action? Back;

    partial void DispatchInput() => Input.Dispatch(this);

    internal void Press(Keys key, KeyModifiers modifiers, bool isRepeat)
    {
        if (key == Keys.Escape)
        {
            if (isRepeat)
                return;
            if (TextField != null)
                TextField.Leave();
            else
                Raise(Back);
            return;
        }
        TextField?.Press(key, modifiers);
    }
}
