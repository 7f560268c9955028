using Simulation.Messages;
using static Simulation.Messages.GenericCondition.Types;

namespace Simulation.Store;

public sealed partial class StoreState
{
    public static partial class Types
    {
        public sealed partial class StoreProductState
        {
            /// <summary>The player's purchases of it must be kept.</summary>
            public bool IsPersistent =>
                MaxAmount > 0
                || CoolDownSeconds > 0
                || Duration > 0
                || (Currency == StoreProduct.Types.CurrencyTypes.VideoReward && Cost > 1);

            /// <summary>Nobody can buy it any more, or not before its day is over. What pauses between purchases isn't sold out.</summary>
            public bool IsSoldOut => OwnedState == OwnedStates.All || (MaxAmount > 0 && BoughtAmount >= MaxAmount);

            /// <summary>Missing gold may be paid with gems. Not for gem packs: that could take more than it brings.</summary>
            public bool AllowsExchange => ItemStates.All(static item => item.ContentType != ContentTypes.Gems);

            public static partial class Types
            {
                public sealed partial class StoreItemState
                {
                    /// <summary>Its content was chosen for the player and must be kept.</summary>
                    public bool IsPersistent => StoreData.TryGetItem(Type, out var item) && item.IsPersistent;
                }
            }
        }
    }
}
