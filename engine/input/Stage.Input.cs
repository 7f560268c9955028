namespace Engine;

public sealed partial class Stage
{
    /// <summary>Where the window and tests report what the player does.</summary>
    public Input Input { get; } = new();
    public Pointers Pointers => field ??= new(this);

    partial void DispatchInput() => Input.Dispatch(this);
}
