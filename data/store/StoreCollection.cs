using Simulation.Files;

namespace Simulation.Store;

public sealed partial class StoreCollection : IChecked
{
    /// <summary>What the products give carries the parameters of its content.</summary>
    public bool IsValid => Products.Values
        .SelectMany(product => product.Items)
        .All(type => !Items.TryGetValue(type, out var item) || item.HasParameters);
}
