using System.Numerics;
using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Battles;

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

    protected override void Created() => this.Listen(MessageTypes.ShakeCamera, ShakeCamera);

    protected override void Update()
    {
        if (elapsedTime >= shakeTime)
            return;
        elapsedTime += Stage.Delta;
        var strength = amplitude * Math.Max(0, shakeTime - elapsedTime) / shakeTime;
        camera.CameraPosition = initialPos + strength * new Vector2(
            MathF.Sin(MathF.PI * elapsedTime * horizontalFrequency), MathF.Cos(MathF.PI * elapsedTime * verticalFrequency));
    }

    private void ShakeCamera() => Shake();
}
