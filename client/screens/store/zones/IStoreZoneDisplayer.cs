using Google.Protobuf.Collections;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>One zone of the store, wherever it is shown.</summary>
public interface IStoreZoneDisplayer
{
    /// <summary>Something of the zone has been bought.</summary>
    event Action? OnAfterBuy;

    void Init(StoreZoneState zoneState, MapField<int, StoreProductState> productStates);
    void Refresh(StoreZoneState zoneState, MapField<int, StoreProductState> productStates);
}
