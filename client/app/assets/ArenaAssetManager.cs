using Engine;
using Look;
using OrvClient.UI;

namespace OrvClient;

/// <summary>The grounds of arenas, by arena type. A loaded one is in <see cref="ArenaPrefabData.arenaPrefab"/>.</summary>
public sealed class ArenaAssetManager : AssetManager<int, ArenaAssetState>
{
    protected override ArenaAssetState Create(int key) => new(key);
}

public sealed class ArenaAssetState(int type) : AssetState<Texture>
{
    protected override Texture? Bake()
    {
        if (!ConfigExtraData.TryGetArena(type, out var arena))
            return null;

        var land = ArenaPrefabData.Land;
        return Texture.Bake(land.Width, land.Height, canvas =>
        {
            canvas.Translate(-land.Left, -land.Top);
            using var ground = new Ground(canvas, arena.theme);
            ground.Paint(land);
        }, Sprite.Scale);
    }

    protected override void Publish(Texture? asset)
    {
        if (ConfigExtraData.TryGetArena(type, out var arena))
            arena.arenaPrefab = asset;
    }
}
