using Simulation.Maps;
using Simulation.Stepables;
using Simulation.Utils;

namespace Simulation.Effects;

internal sealed class ProjectileEffect(ProjectileParameters parameters, int level, int team, Simulator simulator)
    : LaunchingEffect(parameters.EffectDefinitions, level, team, simulator)
{
    private const int AngleScale = 10000;

    // A quarter turn from 0 to 90 degrees.
    private static readonly Vector2i[] vectorAngles =
        [new(10000, 0), new(9239, 3827), new(7071, 7071), new(3827, 9239), new(0, 10000)];

    protected override IStepable Launch(int id, IPosition target, IPosition origin, IEffectModule[] effects)
    {
        var start = origin.Position + InitialOffset(target.Position - origin.Position);
        return new Projectile(id, parameters, team, target, origin, start, effects);
    }

    private Vector2i InitialOffset(Vector2i way)
    {
        var distance = parameters.InitialDistance;
        var length = PhysicsUtils.Length(way);
        if (distance < 1 || length == 0)
            return Vector2i.zero;
        if (parameters.SnapAngles == 0)
            return way * distance / length;

        var direction = way * AngleScale / length;
        var snapped = Snap(new Vector2i(Math.Abs(direction.x), Math.Abs(direction.y)));
        return new Vector2i(
            Math.Sign(direction.x) * snapped.x * distance / AngleScale,
            Math.Sign(direction.y) * snapped.y * distance / AngleScale);
    }

    private Vector2i Snap(Vector2i direction)
    {
        var snapped = vectorAngles[0];
        var step = AngleStep();
        for (var i = step; i < vectorAngles.Length; i += step)
        {
            if (Vector2i.DistanceSquared(direction, vectorAngles[i]) < Vector2i.DistanceSquared(direction, snapped))
                snapped = vectorAngles[i];
        }

        return snapped;
    }

    private int AngleStep()
    {
        switch (parameters.SnapAngles)
        {
            case 1:
                return 5;
            case 3:
                return 4;
            case 5:
                return 2;
            case 9:
                return 1;
            default:
                Console.WriteLine($"ProjectileEffect Apply Snap Angles Invalid number: {parameters.SnapAngles}");
                return 1;
        }
    }
}
