namespace Simulation.Ids;

/// <summary>How a store product looks.</summary>
public enum StoreProductFormatTypes
{
    Standard = 0,
    Offer_Blue = 1,
    Interstitial_Limited_Time = 2,
    Standard_Yellow = 3,
    Standard_Red = 4,
    Offer_Yellow = 5,
    Offer_Violet = 6,
    Interstitial_Weekend = 7,
    Interstitial_Special = 8,
    Standard_Free_LightBlue = 9,
    Standard_Free_Pink = 10,
    Season_Pass_Store = 11,
    Season_Pass_PopUp = 12,
}
