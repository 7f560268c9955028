namespace Look;

public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
