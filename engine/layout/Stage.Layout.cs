namespace Engine;

public sealed partial class Stage
{
    partial void Arrange()
    {
        foreach (var root in roots)
        {
            if (root.ActiveInTree)
                root.Arrange(all: false);
        }
    }
}
