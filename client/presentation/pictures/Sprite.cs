using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// A drawing that is baked when it is first shown and then kept: once for every size, or once for all when it can be
/// stretched. Making one costs nothing, so a screen that nobody opens costs nothing either.
/// </summary>
public sealed class Sprite
{
    /// <summary>In pixels, of a picture that is worth being baked again.</summary>
    private const int Large = 150 * 150;

    private static readonly ConditionalWeakTable<Action<Brush>, Sprite> passingIcons = [];
    private static readonly ConcurrentQueue<(Sprite Sprite, (int, int, float) Size)> large = [];

    private readonly ConcurrentDictionary<(int Width, int Height, float Scale), Baking> baked = new();
    private readonly Func<float, Texture>? stretched;
    private readonly Func<int, int, float, Texture>? sized;

    /// <param name="draw">Draws into a rectangle.</param>
    /// <param name="margin">Units around it for outlines and shadows.</param>
    public Sprite(Action<SKCanvas, SKRect> draw, float margin = 16) => sized = (width, height, scale) =>
        Texture.Bake(width, height, canvas => draw(canvas, SKRect.Create(width, height)), scale, margin);

    /// <param name="bake">Makes a texture whose corners keep their shape, at so many pixels a unit.</param>
    public Sprite(Func<float, Texture> bake) => stretched = bake;

    /// <summary>Pixels a unit. The root object keeps it at the window's, so that everything is sharp.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>
    /// A figure or a landscape: it takes some milliseconds, so windows let another thread bake it and show it when it is
    /// there.
    /// </summary>
    public bool IsCostly { get; init; }

    /// <summary>The one of this kind with this key, made when it is first asked for. The function is the kind: a static one.</summary>
    public static Sprite Of<TKey>(TKey key, Func<TKey, Sprite> make) =>
        Kept<TKey>.Sprites.GetOrAdd((make, key), static made => made.Make(made.Key));

    /// <summary>An icon, which keeps its shape in whatever rectangle it is shown.</summary>
    public static Sprite Icon(Action<Brush> icon)
    {
        // Functions are the same for everybody. Drawings that were made up for one screen go with it.
        return icon is { Target: null, HasSingleTarget: true } ? Of(icon, Make) : passingIcons.GetValue(icon, Make);

        static Sprite Make(Action<Brush> icon) =>
            new((canvas, rect) => Look.Icon.Draw(canvas, icon, rect.MidX, rect.MidY, Math.Min(rect.Width, rect.Height)), margin: 4);
    }

    public static implicit operator Sprite(Action<Brush> icon) => Icon(icon);

    /// <summary>Drops the large pictures that no screen shows any more: a battle needs the room.</summary>
    public static void ForgetLarge()
    {
        while (large.TryDequeue(out var picture))
            picture.Sprite.baked.TryRemove(picture.Size, out _);
    }

    /// <summary>May be called from any thread, so that a loading screen can bake what comes next.</summary>
    public Texture Bake(Vector2 size) => Find(size).Value;

    /// <summary>Null while another thread is baking it.</summary>
    public Texture? BakeAside(Vector2 size)
    {
        var texture = Find(size);
        if (texture.IsValueCreated)
            return texture.Value;
        if (!texture.IsBegun)
            Task.Run(texture.Begin);
        texture.IsBegun = true;
        return null;
    }

    /// <summary>The drawing in another size of about the same shape, to stand in until its own is there.</summary>
    public Texture? FindAlike(Vector2 size)
    {
        // Large cards leave more room for their picture than small ones. For some frames, nobody sees it stretched.
        var (alike, difference) = ((Texture?)null, 0.15f);
        foreach (var ((width, height, _), texture) in baked)
        {
            var stretch = Math.Abs(width * size.Y / (height * size.X) - 1);
            if (texture.IsValueCreated && stretch < difference)
                (alike, difference) = (texture.Value, stretch);
        }

        return alike;
    }

    private Baking Find(Vector2 size)
    {
        var key = stretched != null ? (0, 0, Scale) : ((int)MathF.Round(size.X), (int)MathF.Round(size.Y), Scale);
        return baked.TryGetValue(key, out var texture) ? texture : baked.GetOrAdd(key, key => new(() => Make(key)));
    }

    private Texture Make((int Width, int Height, float Scale) key)
    {
        var texture = stretched?.Invoke(key.Scale) ?? sized!(key.Width, key.Height, key.Scale);
        if (texture.Part.Width * texture.Part.Height >= Large)
            large.Enqueue((this, key));
        // The old scale doesn't come back. Until now, its pictures have stood in for the new one.
        foreach (var old in baked.Keys)
        {
            if (key.Scale == Scale && old.Scale != Scale)
                baked.TryRemove(old, out _);
        }

        return texture;
    }

    private static class Kept<TKey>
    {
        public static readonly ConcurrentDictionary<(Func<TKey, Sprite> Make, TKey Key), Sprite> Sprites = new();
    }

    private sealed class Baking(Func<Texture> bake) : Lazy<Texture>(bake)
    {
        public bool IsBegun { get; set; }

        public void Begin()
        {
            try
            {
                _ = Value;
            }
            catch (Exception error)
            {
                Log.Exception(error, "A picture can't be baked.");
            }
        }
    }
}
