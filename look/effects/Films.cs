using SkiaSharp;

namespace Look;

/// <summary>All effects of a battle. What flies points up the screen.</summary>
public static class Films
{
    public const float ShadowRadius = 24;

    public static readonly Film Arrow = Shot(48, (shots, _) => shots.Arrow());
    public static readonly Film Pea = Shot(48, (shots, _) => shots.Pea());
    public static readonly Film Cannonball = Shot(96, (shots, time) => shots.Cannonball(time), frames: 6);
    public static readonly Film Steam = Shot(88, (shots, time) => shots.Steam(time), frames: 6);
    public static readonly Film Comet = Shot(120, (shots, time) => shots.Comet(time), frames: 6);
    public static readonly Film Spark = Shot(88, (shots, time) => shots.Spark(time), frames: 6);
    public static readonly Film Lamp = Shot(72, (shots, time) => shots.Lamp(time), frames: 6);
    public static readonly Film Fireball = Shot(188, (shots, time) => shots.Fireball(time), frames: 8, size: 1.5f);

    /// <summary>Rolls up the screen; played backwards it rolls down.</summary>
    public static readonly Film Pumpkin = new(88, 12, 0.6f, (canvas, time) =>
    {
        using var shots = new Shots(canvas);
        shots.Pumpkin(time);
    }) { Loops = true };

    public static readonly Film Poison = new(230, 16, 1.6f, (canvas, time) =>
    {
        using var areas = new Areas(canvas);
        areas.Poison(time, 102);
    }) { Loops = true };

    /// <summary>The cold gathers.</summary>
    public static readonly Film Chill = new(230, 10, 0.6f, (canvas, time) =>
    {
        using var areas = new Areas(canvas);
        areas.Chill(time, 102);
    });

    /// <summary>The ground freezes at once, stays so for as long as the figures, and thaws.</summary>
    public static readonly Film Freeze = new(240, 9, 5, (canvas, time) =>
    {
        using var areas = new Areas(canvas);
        areas.Freeze(time, 102);
    }) { Order = [0, 1, 2, 3, .. Enumerable.Repeat(4, 42), 5, 6, 7, 8] };

    /// <summary>One wave of warmth.</summary>
    public static readonly Film Heal = new(304, 12, 0.9f, (canvas, time) =>
    {
        using var areas = new Areas(canvas);
        areas.Heal(time, 144);
    });

    public static readonly Film Explosion = Blast(240, 0.8f, (blasts, time) => blasts.Explosion(time), size: 1.3f);

    /// <summary>A kettle boils over.</summary>
    public static readonly Film Steamburst = Blast(170, 0.7f, (blasts, time) => blasts.Steamburst(time));
    public static readonly Film Flash = Blast(96, 0.35f, (blasts, time) => blasts.Flash(time));
    public static readonly Film StarBurst = Blast(128, 0.4f, (blasts, time) => blasts.StarBurst(time));
    public static readonly Film HitSpark = Blast(28, 0.2f, (blasts, time) => blasts.HitSpark(time));
    public static readonly Film PeaSplash = Blast(64, 0.25f, (blasts, time) => blasts.Splash(time, Palette.Pea));
    public static readonly Film SteamSplash = Blast(64, 0.25f, (blasts, time) => blasts.Splash(time, Palette.Sky));
    public static readonly Film Thaw = Blast(88, 0.4f, (blasts, time) => blasts.Thaw(time));
    public static readonly Film Landing = Blast(104, 0.45f, (blasts, time) => blasts.SpawnDust(time));
    public static readonly Film Death = Blast(100, 0.45f, (blasts, time) => blasts.DeathPuff(time));
    public static readonly Film Collapse = Blast(300, 1.1f, (blasts, time) => blasts.Collapse(time));

    /// <summary>Flies over the collapse, and is dyed in the tower's colour.</summary>
    public static readonly Film Shards = Blast(300, Collapse.Seconds, (blasts, time) => blasts.Shards(time));

    /// <summary>A played card turns into its troops.</summary>
    public static readonly Film ElixirSplash = Blast(140, 0.45f, (blasts, time) => blasts.ElixirSplash(time));

    /// <summary>Under a troop that isn't on the board yet.</summary>
    public static readonly Film GhostShadow = new(72, 1, 1, (canvas, _) => Shadow.Draw(canvas, default, ShadowRadius)) { Loops = true };

    /// <summary>The end of a shield.</summary>
    public static readonly Film ShieldBursts = Blast(110, 0.35f, (blasts, time) => blasts.BubbleBursts(time));

    /// <summary>Over whoever can't move for a moment.</summary>
    public static readonly Film Dizzy = new(48, 8, 0.4f, (canvas, time) =>
    {
        using var blasts = new Blasts(canvas);
        blasts.Dizzy(time);
    }) { Loops = true };

    /// <summary>Strikes the middle from above.</summary>
    public static readonly Film Lightning = Blast(260, 0.35f, (blasts, time) => blasts.Lightning(time, 124, seed: (int)(time * 4)));

    public static readonly IReadOnlyList<Film> All =
    [
        Arrow, Pea, Cannonball, Steam, Comet, Spark, Lamp, Fireball, Pumpkin, Poison, Chill, Freeze, Heal,
        Explosion, Steamburst, Flash, StarBurst, HitSpark, PeaSplash, SteamSplash, Thaw, Landing, ElixirSplash, Death, Collapse, Lightning, ShieldBursts, Dizzy,
        GhostShadow, Shards,
    ];

    /// <summary>Turns once on the ground while a card is on its way.</summary>
    public static Film DeployClock(SKColor team) => new(72, 24, 1, (canvas, time) =>
    {
        using var marks = new Marks(canvas);
        marks.DeployClock(time, team);
    });

    private static Film Shot(float room, Action<Shots, float> draw, int frames = 1, float size = 1) => new(room, frames, 0.4f, (canvas, time) =>
    {
        using var shots = new Shots(canvas);
        canvas.RotateDegrees(-90);
        canvas.Scale(size);
        draw(shots, time);
    }) { Loops = true };

    private static Film Blast(float room, float seconds, Action<Blasts, float> draw, float size = 1) => new(room, 12, seconds, (canvas, time) =>
    {
        using var blasts = new Blasts(canvas);
        canvas.Scale(size);
        draw(blasts, time);
    });
}
