using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>The least and the most of something that is different each time.</summary>
public readonly record struct Between(float Least, float Most)
{
    public static implicit operator Between(float value) => new(value, value);
    public static implicit operator Between((float Least, float Most) range) => new(range.Least, range.Most);

    internal float Draw(Random random) => Least + (Most - Least) * random.NextSingle();
}

/// <summary>
/// Small pictures that fly from the node's rectangle: all at once, or for some time, or as long as it loops. It begins
/// whenever the node appears.
/// </summary>
public class Particles : Node
{
    private struct Particle
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Age, Lifetime, Scale, Angle, Spin;
    }

    private readonly List<Particle> flying = [];
    private SKRect[] parts = [];
    private SKRotationScaleMatrix[] places = [];
    private SKColor[] colors = [];
    private float emitted;
    private float reach;

    public required Texture Texture { get; set; }

    /// <summary>How many start at once.</summary>
    public int Burst { get; init; }

    /// <summary>How many start in a second.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds in which new ones start.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Begins again after each Duration, until it is stopped.</summary>
    public bool Loops { get; init; }

    public Between Lifetime { get; init; } = 1;

    /// <summary>Units a second, at the start.</summary>
    public Between Speed { get; init; } = 100;

    /// <summary>Where they fly, in degrees counter-clockwise from the right.</summary>
    public Between Direction { get; init; } = (0, 360);

    /// <summary>What pulls them, in units a second each second.</summary>
    public Vector2 Gravity { get; init; }

    public Between StartScale { get; init; } = 1;

    /// <summary>Factor on the scale at the end of the life.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; init; } = 0;

    /// <summary>The opacity over the life, which goes from 0 to 1.</summary>
    public Func<float, float> Fade { get; init; } = static life => 1 - life * life;

    public SKColor StartColor { get; set; } = SKColors.White;
    public ColorShift StartShift { get; set; } = ColorShift.Neutral;
    public bool UsesRealTime { get; init; }
    public Random Random { get; init; } = Random.Shared;

    /// <summary>The last particle has gone, and no more come.</summary>
    public event Action? Stopped;

    public bool IsEmitting { get; private set; }
    public bool IsPlaying { get; private set; }
    public int Count => flying.Count;

    /// <summary>Seconds since the emitter began, or began again.</summary>
    public float Time { get; private set; }

    /// <summary>Begins anew; what still flies goes on.</summary>
    public void Play()
    {
        IsEmitting = IsPlaying = true;
        Time = emitted = 0;
        Emit(Burst);
    }

    /// <summary>No more start. Those that fly may end.</summary>
    public void Stop() => IsEmitting = false;

    protected override float Overhang => reach;

    protected override void Appeared() => Play();

    protected override void Vanished()
    {
        flying.Clear();
        IsEmitting = IsPlaying = false;
    }

    protected override void Update()
    {
        if (!IsPlaying)
            return;
        var seconds = UsesRealTime ? Stage.RealDelta : Stage.Delta;
        Move(seconds);
        if (IsEmitting)
            Emit(seconds);
        if (IsEmitting || flying.Count > 0)
            return;
        IsPlaying = false;
        Stopped?.Invoke();
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        if (flying.Count == 0)
            return;
        MakeRoom();
        var (middle, part) = (new Vector2(Texture.Part.Width, Texture.Part.Height) / 2, (SKRect)Texture.Part);
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = part;
            // The whole array is drawn, so unused places get no size.
            places[i] = default;
            if (i >= flying.Count)
                continue;
            var one = flying[i];
            var life = one.Age / one.Lifetime;
            places[i] = SKRotationScaleMatrix.CreateDegrees(
                one.Scale * (1 + (Growth - 1) * life) / Texture.Scale, -one.Angle, one.Place.X, Height - one.Place.Y, middle.X, middle.Y);
            colors[i] = StartColor.WithAlpha((byte)Math.Clamp(StartColor.Alpha * Fade(life), 0, 255));
        }
        canvas.DrawAtlas(Texture.Image, parts, places, colors, SKBlendMode.Modulate, Texture.Linear,
            Paints.Picture(opacity * StartShift.Opacity, StartShift.Filter));
    }

    private void Emit(float seconds)
    {
        Time += seconds;
        emitted += Rate * MathF.Min(seconds, MathF.Max(0, Duration - (Time - seconds)));
        Emit((int)emitted);
        emitted -= (int)emitted;
        if (Time < Duration)
            return;
        if (!Loops)
        {
            IsEmitting = false;
            return;
        }
        Time -= Duration;
        Emit(Burst);
    }

    private void Emit(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(Direction.Draw(Random) * MathF.PI / 180);
            flying.Add(new()
            {
                Place = Size * new Vector2(Random.NextSingle(), Random.NextSingle()),
                Speed = new Vector2(cos, sin) * Speed.Draw(Random),
                Lifetime = Lifetime.Draw(Random),
                Scale = StartScale.Draw(Random),
                Spin = Spin.Draw(Random),
            });
        }
    }

    private void Move(float seconds)
    {
        flying.RemoveAll(static one => one.Age >= one.Lifetime);
        var largest = MathF.Max(Texture.Size.X, Texture.Size.Y) * MathF.Max(1, Growth) * StartScale.Most;
        reach = largest;
        foreach (ref var one in CollectionsMarshal.AsSpan(flying))
        {
            one.Age += seconds;
            one.Speed += Gravity * seconds;
            one.Place += one.Speed * seconds;
            one.Angle += one.Spin * seconds;
            reach = MathF.Max(reach, MathF.Max(MathF.Abs(one.Place.X), MathF.Abs(one.Place.Y)) + largest);
        }
    }

    private void MakeRoom()
    {
        if (parts.Length >= flying.Count)
            return;
        var room = (int)BitOperations.RoundUpToPowerOf2((uint)flying.Count);
        (parts, places, colors) = (new SKRect[room], new SKRotationScaleMatrix[room], new SKColor[room]);
    }
}
