using System.Collections;

namespace Engine.Tests;

public class NodeLifeTests
{
    private sealed class Diary(string name, List<string> lines) : Node
    {
        protected override void Created() => lines.Add($"{name} created");
        protected override void Started() => lines.Add($"{name} started");
        protected override void Appeared() => lines.Add($"{name} appeared");
        protected override void Vanished() => lines.Add($"{name} vanished");
        protected override void Destroyed() => lines.Add($"{name} destroyed");
    }

    private readonly List<string> lines = [];
    private readonly Stage stage = new();
    private readonly Node root = new();

    public NodeLifeTests() => stage.Add(root);

    [Fact]
    public void Creates_parents_first_before_Add_returns()
    {
        var parent = new Diary("parent", lines);
        parent.Add(new Diary("child", lines));

        root.Add(parent);

        Assert.Equal(["parent created", "parent appeared", "child created", "child appeared"], lines);
    }

    [Fact]
    public void An_asleep_node_is_created_once_when_somebody_wakes_it()
    {
        var asleep = new Diary("a", lines) { Active = false };
        root.Add(asleep);
        Assert.Empty(lines);

        asleep.Active = true;
        asleep.Active = false;
        asleep.Active = true;

        Assert.Equal(["a created", "a appeared", "a vanished", "a appeared"], lines);
    }

    [Fact]
    public void A_hidden_node_is_created_with_its_children_but_does_not_appear()
    {
        var hidden = new Diary("a", lines) { StartsHidden = true };
        hidden.Add(new Diary("b", lines));
        root.Add(hidden);

        Assert.Equal(["a created", "b created"], lines);
        Assert.False(hidden.Active);
    }

    [Fact]
    public void A_destroyed_node_is_gone_at_once_with_its_children()
    {
        var parent = new Diary("parent", lines);
        var asleep = new Diary("asleep", lines) { Active = false };
        parent.Add(asleep);
        root.Add(parent);
        lines.Clear();

        parent.Destroy();

        Assert.Equal(["parent vanished", "parent destroyed"], lines);
        Assert.False(asleep.IsAlive);
        Assert.Empty(root.Children);
    }

    [Fact]
    public void A_root_lives_like_any_other_node()
    {
        var other = new Diary("a", lines) { Active = false };
        stage.Add(other);
        other.Active = true;
        other.Destroy();

        Assert.Equal(["a created", "a appeared", "a vanished", "a destroyed"], lines);
        Assert.Equal([root], stage.Roots);
    }

    [Fact]
    public void Starts_before_its_first_frame_is_drawn_whenever_it_comes()
    {
        IEnumerator Bring()
        {
            yield return null;
            root.Add(new Diary("late", lines));
        }
        root.Run(Bring());
        Frames(1);

        Assert.Equal(["late created", "late appeared", "late started"], lines);
    }

    [Fact]
    public void A_routine_takes_its_first_step_at_once_and_ends_with_its_host()
    {
        var host = new Node();
        root.Add(host);
        var steps = 0;
        IEnumerator Count()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }

        var routine = host.Run(Count());
        Assert.Equal(1, steps);
        Frames(2);
        Assert.Equal(2, steps - 1);

        host.Active = false;
        Frames(2);
        Assert.Equal(3, steps);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void What_a_routine_waits_for_ends_with_it()
    {
        IEnumerator Inner()
        {
            while (true)
            {
                lines.Add("step");
                yield return null;
            }
        }
        IEnumerator Outer()
        {
            yield return Inner();
        }

        var routine = root.Run(Outer());
        routine.Stop();
        Frames(2);

        Assert.Equal(["step"], lines);
    }

    [Fact]
    public void A_time_scale_of_0_stops_game_time_waits_only()
    {
        IEnumerator After(Wait wait, string line)
        {
            yield return wait;
            lines.Add(line);
        }
        stage.TimeScale = 0;
        root.Run(After(Wait.Seconds(0.1f), "game"));
        root.Run(After(Wait.RealSeconds(0.1f), "real"));
        root.Run(After(Wait.EndOfFrame, "end"));

        Frames(10);

        Assert.Equal(["end", "real"], lines);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step(1 / 60f);
            stage.EndFrame();
        }
    }
}
