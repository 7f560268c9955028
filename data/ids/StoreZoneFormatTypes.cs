namespace Simulation.Ids;

/// <summary>How a store zone looks.</summary>
public enum StoreZoneFormatTypes
{
    Standard_Gold = 0,
    Interstitial_Special = 2,
    Pass = 3,
    Standard_Gems = 4,
    Standard_Chest = 5,
    Standard_Free = 6,
    Standard_Fun_Offers = 7,
    Standard_Limited_Offers = 8,
    Standard_Special_Offers = 9,
    Standard_Weekend_Offers = 10,
    Standard_Daily_Offers = 11,
    Interstitial_Limited_Offers = 12,
    Interstitial_Weekend = 13,
}
