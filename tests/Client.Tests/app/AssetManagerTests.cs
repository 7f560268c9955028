using Engine;
using OrvClient;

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

    private sealed class BrokenState : AssetState<Texture>
    {
        protected override Texture Bake() => throw new InvalidOperationException("made up");

        protected override void Publish(Texture? asset)
        {
        }
    }
}
