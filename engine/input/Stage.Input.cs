namespace Engine;

public sealed partial class Stage
{
    public Pointers Pointers => field ??= new(this);

    partial void DispatchInput() => Pointers.Dispatch();
}
