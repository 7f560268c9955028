using Engine;
using Look;
using OrvClient.Services;
using OrvClient.UI;

namespace OrvClient;

/// <summary>The grounds of arenas, by arena type. A loaded one is in <see cref="ArenaPrefabData.arenaPrefab"/>.</summary>
public sealed class ArenaAssetManager : AssetManager<int, ArenaAssetState>
{
    protected override ArenaAssetState Create(int key) => new(key);
}

public sealed class ArenaAssetState(int type) : AssetState<Texture>
{
    private static ICrashReports CrashReports => ServiceProvider.host.Platform.CrashReports;

    /// <summary>No battle can be read without its ground, so that is tried a second time.</summary>
    protected override Texture? Bake()
    {
        if (!ConfigExtraData.TryGetArena(type, out var arena))
            return null;

        try
        {
            return Paint(arena);
        }
        catch (Exception error)
        {
            CrashReports.Report(error);
        }

        try
        {
            return Paint(arena);
        }
        catch
        {
            CrashReports.Note($"[ArenaAssetManager][LoadAsync] fallo la carga: name: Arena {type}");
            throw;
        }
    }

    protected override void Publish(Texture? asset)
    {
        if (ConfigExtraData.TryGetArena(type, out var arena))
            arena.arenaPrefab = asset;
    }

    private static Texture Paint(ArenaPrefabData arena)
    {
        var land = ArenaPrefabData.Land;
        return Texture.Bake(land.Width, land.Height, canvas =>
        {
            canvas.Translate(-land.Left, -land.Top);
            using var ground = new Ground(canvas, arena.theme);
            ground.Paint(land);
        }, Sprite.Scale);
    }
}
