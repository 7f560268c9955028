using Engine;
using Look;
using Simulation.Ids;
using static Simulation.Ids.StoreProductFormatTypes;
using static Simulation.Ids.StoreZoneFormatTypes;

namespace OrvClient.UI;

/// <summary>What the content's formats of zones and products look like: one market, in many colours.</summary>
internal static class StoreFormats
{
    public static void Register()
    {
        Zone(Standard_Daily_Offers, static () => new StoreZoneDisplayer(Palette.Sky) { ChangesDaily = true });
        Zone(Standard_Free, static () => new StoreZoneDisplayer(Palette.Green) { chestInfoTypes = ChestInfoTypes.Probabilities });
        Zone(Standard_Chest, static () => new StoreZoneDisplayer(Palette.Red));
        Zone(Standard_Gems, static () => new StoreZoneDisplayer(Palette.Pink));
        Zone(Standard_Gold, static () => new StoreZoneDisplayer(Palette.Orange));
        // Its stalls have the colour of their wares.
        Zone(Standard_Fun_Offers, static () => new StoreZoneDisplayer(null));
        foreach (var offers in new[]
                 {
                     Standard_Special_Offers, Standard_Limited_Offers, Standard_Weekend_Offers,
                     StoreZoneFormatTypes.Interstitial_Special, Interstitial_Limited_Offers, StoreZoneFormatTypes.Interstitial_Weekend,
                 })
        {
            Zone(offers, static () => new StoreZoneDisplayer(null) { HasStall = false });
        }

        Zone(Pass, static () => new CanvasVelkinPassInfo());

        Product(Standard, ProductShapes.Ware, null);
        Product(Standard_Free_LightBlue, ProductShapes.Ware, null);
        Product(Standard_Free_Pink, ProductShapes.Ware, null);
        Product(Standard_Yellow, ProductShapes.Ware, Palette.Gold);
        Product(Standard_Red, ProductShapes.Ware, Palette.Red);
        Product(Offer_Blue, ProductShapes.Offer, Palette.Teal);
        Product(Offer_Yellow, ProductShapes.Offer, Palette.Gold);
        Product(Offer_Violet, ProductShapes.Offer, Palette.Violet);
        Product(Season_Pass_Store, ProductShapes.Offer, Palette.Violet);
        Product(StoreProductFormatTypes.Interstitial_Special, ProductShapes.Large, Palette.Violet);
        Product(Interstitial_Limited_Time, ProductShapes.Large, Palette.Teal);
        Product(StoreProductFormatTypes.Interstitial_Weekend, ProductShapes.Large, Palette.Sky);
        Product(Season_Pass_PopUp, ProductShapes.Pass, Palette.Violet);
    }

    private static void Zone(StoreZoneFormatTypes type, Func<Node> make) => ConfigExtraData.storeZoneFormats[(int)type] = new(make);

    private static void Product(StoreProductFormatTypes type, ProductShapes shape, Tone? tone) =>
        ConfigExtraData.storeProductFormats[(int)type] = new(() => new StoreProductDisplayer(shape, tone));
}
