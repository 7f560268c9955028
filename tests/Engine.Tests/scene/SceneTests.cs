namespace Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private sealed class Place(string name, List<string> lines) : Node
    {
        protected override void Created() => lines.Add($"{name} created");
        protected override void Destroyed() => lines.Add($"{name} destroyed");
    }

    private readonly List<string> lines = [];
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_old_scene_leaves_before_the_new_one_comes_and_marked_roots_stay()
    {
        host.Stage.Add(new Place("manager", lines) { SurvivesScenes = true });
        host.Stage.Load(Scene("menu"));
        host.Stage.Load(Scene("battle"));
        host.Frames(2);

        Assert.Equal(["manager created", "menu created", "menu destroyed", "battle created"], lines);
        Assert.Equal(2, host.Stage.Roots.Count);
    }

    [Fact]
    public void Reports_its_progress_and_waits_to_be_let_in()
    {
        using var half = new ManualResetEventSlim();
        var battle = host.Stage.Load(Scene("battle") with
        {
            Prepare = progress =>
            {
                progress.Report(0.5f);
                half.Wait();
            },
        });
        var menu = host.Stage.Load(Scene("menu"));
        battle.AllowsActivation = false;

        host.Until(() => battle.Progress == 0.45f);
        half.Set();
        host.Until(() => battle.Progress == 0.9f);
        host.Frames(5);
        Assert.Empty(lines);

        battle.AllowsActivation = true;
        host.Frames(2);
        Assert.True(battle is { IsDone: true, Progress: 1 } && menu.IsDone);
    }

    [Fact]
    public void A_scene_that_fails_leaves_the_present_one()
    {
        host.AllowsErrors = true;
        host.Stage.Add(new Place("menu", lines));
        var broken = host.Stage.Load(new("broken", () => throw new InvalidDataException("no map")));
        host.Frames(2);

        Assert.True(broken is { HasFailed: true, IsDone: false });
        Assert.Contains("broken", host.Errors.Single());
        Assert.Equal(["menu created"], lines);
    }

    private Scene Scene(string name) => new(name, () => new Place(name, lines));
}
