using Google.Protobuf.Collections;
using Simulation.Effects;

namespace Simulation.Units.Modules;

/// <summary>What every kind of attack has.</summary>
public interface IAttackParameters
{
    int Interval { get; }

    int Radius { get; }

    RepeatedField<EffectDefinition> EffectDefinitionsTarget { get; }

    RepeatedField<EffectDefinition> EffectDefinitionsOrigin { get; }
}
