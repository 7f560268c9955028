using System.Collections;

namespace Engine;

public partial class Node
{
    /// <summary>
    /// Runs an iterator on this node, its first step at once. It may yield null (next frame), a Wait, a Task or
    /// another Routine, and ends with the node's activity.
    /// </summary>
    public Routine Run(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!ActiveInTree)
        {
            Log.Warning($"{Path} is not active: its routine doesn't start.");
            routine.Stop();
            return routine;
        }
        Stage.Run(routine);
        return routine;
    }

    public void StopRoutines() => StageOrNull?.StopRoutines(this);
}
