using System.Numerics;
using Look;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>Where an effect is drawn: on the ground, as high as the unit it comes from, or as the one it goes to.</summary>
public enum FXHeightPosition { Default, Origin, Destination }

/// <summary>Among all that stands in the same place.</summary>
public enum FXDrawOrder { Default, Back, Front }

/// <summary>A view of an effect that has one place on the board. Its picture may be lifted; the place stays where the effect hits.</summary>
public abstract class FXBase(Film? film = null) : FilmView(film)
{
    private const float OrderDepth = 0.1f;

    public FXHeightPosition heightPosition { get; init; }
    public FXDrawOrder drawOrder { get; init; }

    /// <summary>From its place to its picture, in the world: upward, and into the depth.</summary>
    protected Vector3 GetHeightOrderVector(FXStepState state, PositionTransformer transformer)
    {
        var (height, depth) = (0f, 0f);
        if (heightPosition == FXHeightPosition.Origin)
            transformer.GetUnitHeightData(state.originId, out height, out depth);
        else if (heightPosition == FXHeightPosition.Destination)
            transformer.GetUnitHeightData(state.targetId, out height, out depth);
        return new(0, height, depth + drawOrder switch { FXDrawOrder.Back => OrderDepth, FXDrawOrder.Front => -OrderDepth, _ => 0 });
    }
}
