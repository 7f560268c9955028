using Language;
using Look;
using OrvClient.Battles;
using Simulation.Units;

namespace OrvClient;

public sealed record UnitPrefabData(Words unitName, Troop figure)
{
    /// <summary>Dust flies when it lands on the board.</summary>
    public bool hasSmokeSpawn { get; init; } = true;
    public bool isFlyingUnit { get; init; }

    /// <summary>Digs its way to the board, and isn't seen before it is there.</summary>
    public bool comesFromBelow { get; init; }

    /// <summary>Where its shots leave, in units of the view above its feet.</summary>
    public float shotHeight { get; init; } = figure.Height * 0.5f;

    /// <summary>Where it is hit.</summary>
    public float hitHeight { get; init; } = figure.Height * 0.4f;

    /// <summary>The ground trembles when it falls.</summary>
    public bool shakeOnDestroy { get; init; }

    /// <summary>A new view for each one on the board.</summary>
    public Func<IUnitMotor> unitPrefab { get; init; } = static () => new UnitMotor();

    /// <summary>What is heard when it does something.</summary>
    public Dictionary<UnitSubStates, AudioClipState> unitSounds { get; init; } = [];

    /// <summary>By skin; what is on the board has been loaded before the battle.</summary>
    public Dictionary<int, UnitSkin> unitSkins { get; } = [];
}

/// <summary>The baked pictures of a unit. Towers look hurt before they leave a ruin, and on the smaller ones somebody stands.</summary>
public sealed record UnitSkin(SpriteSheet figure) : IDisposable
{
    public SpriteSheet? hurt { get; init; }
    public SpriteSheet? ruin { get; init; }
    public SpriteSheet? keeper { get; init; }

    public void Dispose()
    {
        figure.Dispose();
        hurt?.Dispose();
        ruin?.Dispose();
        keeper?.Dispose();
    }
}
