using Simulation.Messages;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.Utils;

public static class StoreProductStateExtension
{
    public static bool ContainGems(this StoreProductState product) =>
        product.ItemStates.Any(static item => item.ContentType == ContentTypes.Gems);
}
