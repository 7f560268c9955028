using Engine;
using OrvClient;
using OrvClient.UI;

namespace Client.Tests.App;

public sealed class AssetManagerTests : IDisposable
{
    private readonly TestHost host = UI.Given.Stage();
    private readonly Pictures pictures = new();

    [Fact]
    public void Assets_leave_one_a_frame_the_last_loaded_first()
    {
        Load(1, 2, 3);
        pictures.LoadAsync(4, canUnload: false);

        pictures.UnloadAll();
        Assert.Equal([1, 2, 4], Loaded);
        host.Frames();
        Assert.Equal([1, 4], Loaded);
        host.Frames(2);
        Assert.Equal([4], Loaded);
    }

    [Fact]
    public void All_can_leave_at_once_also_those_that_wait_their_turn()
    {
        Load(1, 2);
        pictures.UnloadAll();
        Load(3);
        pictures.LoadAsync(4, canUnload: false);

        pictures.UnloadAllInmediate();

        Assert.Equal([4], Loaded);
    }

    [Fact]
    public void What_the_next_match_needs_stays()
    {
        Load(1, 2, 3);

        pictures.UnloadAll();
        Load(1);
        host.Frames(5);

        Assert.Equal([1], Loaded);
    }

    [Fact]
    public void A_failed_load_keeps_nobody_waiting()
    {
        OrvClient.Services.ServiceProvider.host = new(UI.Given.Platform());
        host.AllowsErrors = true;
        var broken = new BrokenState();
        var loading = broken.LoadAsync();
        host.Until(() => loading.IsCompleted);

        Assert.True(broken.IsLoaded);
        broken.Unload();
    }

    [Theory]
    [InlineData(1, true, "")]
    [InlineData(2, false, "[ArenaAssetManager][LoadAsync] fallo la carga: name: Arena 1")]
    public void An_arena_that_fails_is_tried_once_more(int failures, bool isThere, string note)
    {
        var reports = new Reports(failures);
        OrvClient.Services.ServiceProvider.host = new(new Platform(UI.Given.Platform().Folder) { CrashReports = reports });
        Assert.True(ConfigExtraData.TryGetArena(1, out var arena));
        // The menu of an earlier test may have left its own.
        arena.arenaPrefab = null;
        var state = new ArenaAssetState(1);

        // Nothing can be baked without pixels.
        Sprite.Scale = 0;
        var loading = state.LoadAsync();
        host.Until(() => loading.IsCompleted);

        Assert.Equal((true, isThere, note), (state.IsLoaded, arena.arenaPrefab != null, reports.Notes));
        state.Unload();
    }

    public void Dispose() => host.Dispose();

    private IEnumerable<int> Loaded => Enumerable.Range(1, 4).Where(key => pictures.GetState(key).IsLoaded);

    private void Load(params int[] keys)
    {
        foreach (var key in keys)
            pictures.LoadAsync(key, canUnload: true);
    }

    private sealed class Pictures : AssetManager<int, PictureState>
    {
        protected override PictureState Create(int key) => new();
    }

    private sealed class PictureState : IAssetState
    {
        public bool IsLoaded { get; private set; }

        public Task LoadAsync()
        {
            IsLoaded = true;
            return Task.CompletedTask;
        }

        public void Unload() => IsLoaded = false;
    }

    /// <summary>Lets baking work again after so many failures.</summary>
    private sealed class Reports(int failures) : ICrashReports
    {
        public string Notes { get; private set; } = "";

        public void Report(Exception error) => Sprite.Scale = --failures > 0 ? 0 : 1;
        public void Note(string line) => Notes += line;
        public void SetUser(string id) { }
        public void ReportEntry(string text) { }
    }

    private sealed class BrokenState : AssetState<Texture>
    {
        protected override Texture Bake() => throw new InvalidOperationException("made up");

        protected override void Publish(Texture? asset)
        {
        }
    }
}
