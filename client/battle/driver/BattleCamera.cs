using System.Numerics;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Battles;

/// <summary>Comes nearer when a battle begins, and draws back when it ends.</summary>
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
        if (part is 0 or 1)
            direction = 0;
    }

    private void Play(float from, int to)
    {
        (part, direction) = (from, to);
        Show();
    }

    private void Show() => camera.CameraSize = sizeInitialIn * (_percent + (1 - _percent) * Ease.InOut(part));
}

/// <summary>Trembles when something heavy falls.</summary>
public sealed class CameraShake(World camera) : Node
{
    private const float shakeTime = 0.45f;
    private const float amplitude = 0.22f;
    private const float horizontalFrequency = 17;
    private const float verticalFrequency = 23;

    private readonly Vector2 initialPos = camera.CameraPosition;
    private float elapsedTime = shakeTime;

    public void Shake() => elapsedTime = 0;

    protected override void Created() => MessageManager.AttachListener(MessageTypes.ShakeCamera, ShakeCamera);

    protected override void Destroyed() => MessageManager.DetachListener(MessageTypes.ShakeCamera, ShakeCamera);

    protected override void Update()
    {
        if (elapsedTime >= shakeTime)
            return;
        elapsedTime += Stage.Delta;
        var strength = amplitude * Math.Max(0, shakeTime - elapsedTime) / shakeTime;
        camera.CameraPosition = initialPos + strength * new Vector2(
            MathF.Sin(MathF.PI * elapsedTime * horizontalFrequency), MathF.Cos(MathF.PI * elapsedTime * verticalFrequency));
    }

    private void ShakeCamera(IMessage? message) => Shake();
}
