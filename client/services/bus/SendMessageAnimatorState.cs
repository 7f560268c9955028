using Engine;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

/// <summary>Tells the bus when an animator enters and leaves one of its states.</summary>
public sealed class SendMessageAnimatorState
{
    public MessageTypes onStart;
    public bool sendNowOnStart;
    public MessageTypes onExit;
    public bool sendNowOnExit;

    public SendMessageAnimatorState(Animator animator, AnimatorState state)
    {
        animator.Entered += entered => Send(entered == state, onStart, sendNowOnStart);
        animator.Exited += left => Send(left == state, onExit, sendNowOnExit);
    }

    private static void Send(bool isOwn, MessageTypes type, bool now)
    {
        if (isOwn && type != MessageTypes.None)
            MessageManager.SendMessage(type, now: now);
    }
}
