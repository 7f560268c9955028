using System.Numerics;
using Look;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// One figure of a unit's view: plays what the unit does, and turns to where it goes by one facing a step. The facings of
/// the left side are those of the right one, mirrored.
/// </summary>
public sealed class AnimationMotor(TeamSheet sheet, float altitude)
{
    /// <summary>Facings once around.</summary>
    private const int Circle = 2 * SpriteSheet.Facings - 2;

    /// <summary>The frame in which a blow lands.</summary>
    private const int Blow = 3;

    private Motion motion = Motion.Idle;
    private TeamFrame[] frames = sheet.Frames(Motion.Idle, 0);
    private int currentDirection = -1;
    private float currentInterval = 1;

    // In rounds, not in seconds: another interval doesn't make the figure jump.
    private float played;
    private bool isHeld;

    /// <summary>The pace of a unit that is slowed down or hurried.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Plays what belongs to a state; without pictures for it, the figure goes on as before.</summary>
    public void ChangeAnimation(UnitSubStates state) => Play(state switch
    {
        UnitSubStates.Spawning => Motion.Spawn,
        UnitSubStates.Moving => Motion.Walk,
        UnitSubStates.Charging => sheet.Has(Motion.Charge) ? Motion.Charge : Motion.Walk,
        UnitSubStates.Attacking or UnitSubStates.SpecialProc => Motion.Attack,
        UnitSubStates.Dead => Motion.Death,
        _ => Motion.Idle,
    });

    /// <summary>Seconds for all pictures of the motion at the present speed.</summary>
    public void ChangeInterval(float interval) => currentInterval = interval * Speed;

    /// <summary>The blow lands now, whatever the animation thought.</summary>
    public void Strike()
    {
        if (motion == Motion.Attack)
            played = (Blow + 0.1f) / frames.Length;
    }

    /// <summary>Stands still, or marches on the spot no longer than it has to.</summary>
    public void Rest(bool rests)
    {
        if (rests && motion == Motion.Walk)
            Play(Motion.Idle);
        else if (!rests && motion == Motion.Idle)
            Play(Motion.Walk);
    }

    /// <summary>Frozen, stunned, or at the end of the battle.</summary>
    public void Hold(bool holds) => isHeld = holds;

    /// <param name="direction">On the screen, y upward, in any length.</param>
    public void ChangeDirection(Vector2 direction)
    {
        if (isHeld || direction == Vector2.Zero)
            return;

        // Counted from straight down through the right side.
        var desired = (int)MathF.Round(MathF.Atan2(direction.X, -direction.Y) / MathF.Tau * Circle);
        desired = (desired + Circle) % Circle;
        if (desired == currentDirection)
            return;

        if (currentDirection < 0)
        {
            currentDirection = desired;
        }
        else
        {
            var delta = desired - currentDirection;
            var side = Math.Abs(delta) <= Circle / 2 ? Math.Sign(delta) : -Math.Sign(delta);
            currentDirection = (currentDirection + side + Circle) % Circle;
        }

        frames = sheet.Frames(motion, Facing);
    }

    public void Advance(float seconds)
    {
        if (!isHeld)
            played += seconds * Speed / currentInterval;
    }

    /// <summary>Falls over once.</summary>
    /// <returns>How long that takes.</returns>
    public float Die()
    {
        isHeld = false;
        Speed = 1;
        if (!sheet.Has(Motion.Death))
            return 0;
        Play(Motion.Death);
        return currentInterval;
    }

    /// <summary>Draws the figure on its place on the ground.</summary>
    public void Draw(SKCanvas canvas, float lift, SKPaint paint)
    {
        var index = (int)(played * frames.Length);
        index = motion is Motion.Death or Motion.Spawn ? Math.Min(index, frames.Length - 1) : index % frames.Length;
        canvas.Translate(0, -altitude - lift);
        if (IsMirrored)
            canvas.Scale(-1, 1);
        frames[index].Draw(canvas, paint);
        if (IsMirrored)
            canvas.Scale(-1, 1);
        canvas.Translate(0, altitude + lift);
    }

    private bool IsMirrored => currentDirection > Circle / 2;

    private int Facing => IsMirrored ? Circle - currentDirection : Math.Max(0, currentDirection);

    private void Play(Motion next)
    {
        if (!sheet.Has(next))
            return;
        motion = next;
        frames = sheet.Frames(next, Facing);
        played = 0;
        currentInterval = next switch
        {
            Motion.Idle => 1.1f,
            Motion.Walk => 0.6f,
            Motion.Charge => 0.36f,
            Motion.Attack => 0.8f,
            _ => 0.45f,
        };
    }
}
