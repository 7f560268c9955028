namespace OrvClient.UI;

/// <summary>The ways in which a product is built up. Their colours and sizes vary.</summary>
internal enum ProductShapes
{
    /// <summary>One of several on a stall.</summary>
    Ware,

    /// <summary>An offer as wide as the store, which tells everything at once.</summary>
    Offer,

    /// <summary>The same in a window of its own.</summary>
    Large,

    /// <summary>The season pass in its window, where only the price is a button.</summary>
    Pass,
}
