using Engine;

namespace OrvClient.Battles;

/// <summary>Comes nearer when a battle begins, and draws back for a moment when it ends.</summary>
public sealed class CameraZoom(World camera) : Node
{
    private const float _duration = 0.9f;
    private const float _percent = 1.08f;

    private readonly float sizeInitialIn = camera.CameraSize;
    private float part = 1;
    private int direction;

    public void PlayZoomIn() => Play(0, 1);

    public void PlayZoomOut() => Play(1, -1);

    protected override void Update()
    {
        if (direction == 0)
            return;
        part = Math.Clamp(part + direction * Stage.Delta / _duration, 0, 1);
        Show();
        if (part == (direction > 0 ? 1 : 0))
            // Behind the result, the board comes back to its own size, in which it is drawn pixel by pixel.
            direction = direction > 0 ? 0 : 1;
    }

    private void Play(float from, int to)
    {
        (part, direction) = (from, to);
        Show();
    }

    private void Show() => camera.CameraSize = sizeInitialIn * (_percent + (1 - _percent) * Ease.InOut(part));
}
