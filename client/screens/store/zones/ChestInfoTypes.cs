namespace OrvClient.UI;

/// <summary>What the information button of a zone with chests shows.</summary>
internal enum ChestInfoTypes
{
    Content = 0,
    Probabilities = 1,
}
