namespace Engine;

public sealed partial class Stage
{
    partial void StepAnimators()
    {
        foreach (var node in walk)
        {
            if (node.ActiveInTree && node.Enabled)
                node.StepPlayers(this);
        }
    }
}
