namespace Engine.Tests;

/// <summary>An animator like that of an opening chest: one layer for the chest, one for the card that flies out.</summary>
public class AnimatorTests
{
    private readonly List<string> diary = [];
    private readonly Stage stage = new();
    private readonly Node node = new();
    private readonly Animator animator;
    private float spit;

    public AnimatorTests()
    {
        stage.Add(node);
        animator = new(node);
        animator.Entered += state => diary.Add($"+{state.Tag}");
        animator.Exited += state => diary.Add($"-{state.Tag}");

        var chest = animator.AddLayer();
        var closed = chest.Add("Closed", tag: "closed");
        var shake = chest.Add("Shake", new Clip(0.5f), tag: "shake");
        var spitting = chest.Add("Spit Item", new Clip(1).Move(value => spit = value, (0, 0), (1, 1)).At(0.05f, () => diary.Add("whoosh")), tag: "spit");
        var idle = chest.Add("Idle", tag: "idle");
        closed.To(spitting).When("Tap").When("Open");
        closed.To(shake).When("Tap");
        shake.To(closed).AtEnd();
        spitting.To(idle).AtEnd();
        idle.To(spitting).When("Next Card");

        var card = animator.AddLayer();
        var hidden = card.Add("Hidden", tag: "hidden");
        var shown = card.Add("Shown", new Clip(0.2f), tag: "shown");
        hidden.To(shown).When("Next Card").When("Rarity", 2);
        shown.To(hidden).When("Skip Card");

        Frames(1);
        diary.Clear();
    }

    [Fact]
    public void A_trigger_waits_for_the_transition_that_uses_it()
    {
        animator.SetTrigger("Tap");
        Frames(1);
        animator.SetTrigger("Tap");
        Frames(7);

        Assert.Equal(["-closed", "+shake", "-shake", "+closed", "-closed", "+shake"], diary);
    }

    [Fact]
    public void Both_layers_answer_one_trigger()
    {
        animator.SetBool("Open", true);
        animator.SetInteger("Rarity", 2);
        animator.SetTrigger("Tap");
        Frames(12);
        diary.Clear();

        animator.SetTrigger("Next Card");
        Frames(1);
        Assert.Equal(["-idle", "+spit", "-hidden", "+shown"], diary);

        animator.SetTrigger("Skip Card");
        Frames(2);
        Assert.Equal("+hidden", diary[^1]);
    }

    [Fact]
    public void Plays_a_state_from_any_point_also_the_present_one()
    {
        animator.Play("Spit Item", layer: 0, normalisedTime: 0.1f);
        Assert.Equal(0.1f, spit, 3);
        Frames(5);
        Assert.Equal(0.6f, spit, 3);

        animator.Play("Spit Item");
        Frames(1);

        Assert.Equal(["-closed", "+spit", "-spit", "+spit", "whoosh"], diary);
        Assert.Equal(0.1f, spit, 3);
    }

    [Fact]
    public void Deactivation_resets_states_and_parameters()
    {
        animator.SetBool("Open", true);
        animator.SetTrigger("Tap");
        Frames(3);
        animator.SetTrigger("Skip Card");

        node.Active = false;
        node.Active = true;
        diary.Clear();
        Frames(1);

        Assert.Equal(["+closed", "+hidden"], diary);
        Assert.Equal(0, animator.Get("Open"));
        Assert.Equal(0, animator.Get("Skip Card"));
    }

    [Fact]
    public void A_parameter_may_set_the_speed()
    {
        animator.AddLayer().Add("Clock", new Clip(1).Move(value => spit = value, (0, 0), (1, 1))).SpeedParameter = "Speed";
        animator.SetFloat("Speed", 0.5f);
        Frames(11);
        Assert.Equal(0.5f, spit, 3);
    }

    [Fact]
    public void A_tag_has_the_same_hash_in_every_run() => Assert.Equal(1335831723, Animator.Hash("hello"));

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step(0.1f);
            stage.EndFrame();
        }
    }
}
