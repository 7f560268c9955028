using Engine;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

/// <summary>
/// Tells the bus when an animator enters or leaves a state that has a tag. Listeners compare the value with the
/// <see cref="Animator.Hash"/> of the tag that they wait for.
/// </summary>
public sealed class AnimatorEvents
{
    public bool sendOnStateEnter = true;
    public bool sendOnStateExit;

    public AnimatorEvents(Animator animator)
    {
        animator.Entered += state => Send(sendOnStateEnter, MessageTypes.OnStateEnter, state);
        animator.Exited += state => Send(sendOnStateExit, MessageTypes.OnStateExit, state);
    }

    private static void Send(bool isWanted, MessageTypes type, AnimatorState state)
    {
        if (isWanted && state.Tag != null)
            MessageManager.SendMessage(type, new IntMessage { value = Animator.Hash(state.Tag) });
    }
}
