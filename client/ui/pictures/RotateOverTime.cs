using Engine;

namespace OrvClient.UI;

/// <summary>Turns a node without end, in game time.</summary>
/// <param name="speed">Degrees a second, counter-clockwise.</param>
public sealed class RotateOverTime(Node transform, float speed) : Node
{
    protected override void Update() => transform.Rotation = (transform.Rotation + speed * Stage.Delta) % 360;
}
