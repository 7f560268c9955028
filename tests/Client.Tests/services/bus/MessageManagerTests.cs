using System.Diagnostics;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using static OrvClient.MessageSystem.Messages.MessageTypes;

namespace Client.Tests.Services.Bus;

public class MessageManagerTests : IDisposable
{
    private readonly List<(MessageTypes, MessageHandlerDelegate)> attached = [];
    private readonly List<string> heard = [];

    [Fact]
    public void Immediate_messages_go_first_attached_first_and_queued_ones_last_attached_first()
    {
        Listen(Chat, "A");
        Listen(Chat, "B");
        Listen(Chat, "C");

        Assert.True(MessageManager.SendMessage(Chat, now: true));
        Assert.Equal(["A", "B", "C"], heard);

        heard.Clear();
        MessageManager.SendMessage(Chat);
        Assert.Empty(heard);
        MessageManager.DeliverQueued();
        Assert.Equal(["C", "B", "A"], heard);
    }

    [Theory]
    [InlineData(true, "A C")]
    [InlineData(false, "C A")]
    public void A_throwing_listener_stops_nobody(bool now, string expected)
    {
        Listen(Chat, "A");
        Attach(Chat, _ => throw new InvalidOperationException("made up"));
        Listen(Chat, "C");

        MessageManager.SendMessage(Chat, now: now);
        MessageManager.DeliverQueued();

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_message_reaches_those_who_listen_at_delivery()
    {
        Assert.False(MessageManager.SendMessage(Reload));

        Listen(Chat, "kept");
        Listen(Reload, "gone");
        MessageManager.SendMessage(Reload);
        Detach(Reload);
        MessageManager.DeliverQueued();

        Assert.Empty(heard);
    }

    [Fact]
    public void Attached_twice_is_attached_once()
    {
        MessageHandlerDelegate hear = Hear;
        MessageManager.AttachListener(Chat, hear);
        MessageManager.AttachListener(Chat, Hear);
        MessageManager.SendMessage(Chat, BoolMessage.trueMessage, now: true);
        MessageManager.DetachListener(Chat, Hear);

        Assert.Equal(["BoolMessage"], heard);
        Assert.False(MessageManager.SendMessage(Chat));
    }

    [Theory]
    [InlineData(true, "A C")]
    [InlineData(false, "C B A")]
    public void A_listener_may_leave_while_it_is_called(bool now, string expected)
    {
        // Leaving moves the next one into its place, which an immediate walk passes over.
        MessageHandlerDelegate leaving = null!;
        leaving = _ =>
        {
            heard.Add("A");
            MessageManager.DetachListener(Chat, leaving);
        };
        MessageManager.AttachListener(Chat, leaving);
        Listen(Chat, "B");
        Listen(Chat, "C");

        MessageManager.SendMessage(Chat, now: now);
        MessageManager.DeliverQueued();

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void Slow_messages_are_spread_over_frames()
    {
        Attach(Chat, _ =>
        {
            heard.Add("slow");
            var start = Stopwatch.GetTimestamp();
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 0.2)
                Thread.SpinWait(10);
        });
        for (var i = 0; i < 3; i++)
            MessageManager.SendMessage(Chat);

        for (var frame = 1; frame <= 3; frame++)
        {
            MessageManager.DeliverQueued();
            Assert.Equal(frame, heard.Count);
        }
    }

    [Theory]
    [InlineData(false, new[] { "entered" })]
    [InlineData(true, new[] { "entered", "left" })]
    public void An_animator_tells_the_tags_of_its_states(bool sendOnStateExit, string[] expected)
    {
        var animator = new Animator(new Node());
        var layer = animator.AddLayer();
        layer.Add("Shake", tag: "Shaking");
        layer.Add("Rest");
        _ = new AnimatorEvents(animator) { sendOnStateExit = sendOnStateExit };
        foreach (var (type, what) in new[] { (OnStateEnter, "entered"), (OnStateExit, "left") })
            MessageManager.AttachListener(type, tag => heard.Add(((IntMessage)tag!).value == Animator.Hash("Shaking") ? what : "another tag"));

        animator.Play("Shake");
        animator.Play("Rest");

        Assert.Empty(heard);
        // On a busy machine a frame has time for one message only.
        for (var frame = 0; frame < 4; frame++)
            MessageManager.DeliverQueued();
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void An_animators_state_can_speak()
    {
        var node = new Node();
        var animator = new Animator(node);
        var layer = animator.AddLayer();
        var (first, second) = (layer.Add("First"), layer.Add("Second"));
        first.To(second).When("Go");
        _ = new SendMessageAnimatorState(animator, first) { onExit = Chat, sendNowOnExit = true };
        _ = new SendMessageAnimatorState(animator, second) { onStart = Reload };
        Listen(Chat, "left");
        Listen(Reload, "entered");

        var stage = new Stage();
        stage.Add(node);
        stage.Step(0.1f);
        animator.SetTrigger("Go");
        stage.Step(0.1f);
        SynchronizationContext.SetSynchronizationContext(null);

        Assert.Equal(["left"], heard);
        MessageManager.DeliverQueued();
        Assert.Equal(["left", "entered"], heard);
    }

    public void Dispose()
    {
        while (attached.Count > 0)
            Detach(attached[^1].Item1);
    }

    private void Hear(IMessage? message) => heard.Add(message!.GetType().Name);

    private void Listen(MessageTypes type, string name) => Attach(type, _ => heard.Add(name));

    private void Attach(MessageTypes type, MessageHandlerDelegate handler)
    {
        MessageManager.AttachListener(type, handler);
        attached.Add((type, handler));
    }

    private void Detach(MessageTypes type)
    {
        var last = attached.FindLast(pair => pair.Item1 == type);
        attached.Remove(last);
        MessageManager.DetachListener(type, last.Item2);
    }
}
