using System.Numerics;

namespace OrvClient.Utils;

/// <summary>Which of the common upright shapes the view has.</summary>
public sealed class AspectRatio
{
    public PortraitAspectRatio aspectRatioValue = PortraitAspectRatio.a916;

    /// <summary>Width to height: 3:4, 9:16, 1:2 and 18:37.</summary>
    public enum PortraitAspectRatio
    {
        NotCommonAspect = -1,
        a34 = 0,
        a916 = 1,
        a12 = 2,
        a1837 = 3,
    }

    public void CalculateAspectRatio(Vector2 view) => aspectRatioValue = MathF.Round(view.X / view.Y, 2) switch
    {
        >= 0.75f => PortraitAspectRatio.a34,
        >= 0.56f => PortraitAspectRatio.a916,
        >= 0.5f => PortraitAspectRatio.a12,
        >= 0.48f => PortraitAspectRatio.a1837,
        _ => PortraitAspectRatio.NotCommonAspect,
    };
}
