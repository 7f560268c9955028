using Simulation.Messages;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>One thing of a product.</summary>
internal abstract class ItemDisplay : UI
{
    /// <summary>It doesn't turn grey when the product is sold out.</summary>
    public virtual bool StaysBright => false;

    /// <summary>Of a ware that holds it.</summary>
    public virtual float WantedHeight => 232;

    /// <summary>None for what a store can't sell.</summary>
    public static ItemDisplay? Of(StoreItemState item, ProductShapes shape, bool isGift, bool isOneOfMany = false)
    {
        switch (item.ContentType)
        {
            case ContentTypes.Cards:
                return isGift ? new ItemDisplayCardFree() : new ItemDisplayCard();
            // What the pass brings takes a whole offer. With less room, its ticket stands for it.
            case ContentTypes.SeasonPass when shape != ProductShapes.Ware && !isOneOfMany:
                return new ItemDisplaySeasonPass(isLarge: shape == ProductShapes.Pass);
            case ContentTypes.Chests or ContentTypes.Gold or ContentTypes.Gems or ContentTypes.Avatar
                or ContentTypes.TeamColor or ContentTypes.Emote or ContentTypes.TowerSkin or ContentTypes.SeasonPass:
                return new ItemDisplayPicture { IsOneOfMany = isOneOfMany };
            default:
                return null;
        }
    }

    public abstract void Refresh(StoreItemState item, bool soldOut);

    /// <summary>Plays the item's movement or sound once, if it has any.</summary>
    public virtual void Play()
    {
    }

    /// <summary>The product has been bought. The new state of the store follows.</summary>
    public virtual void OnBuy()
    {
    }
}
