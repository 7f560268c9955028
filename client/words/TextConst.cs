namespace Language;

/// <summary>What texts may hold: places for values and words, and small pictures.</summary>
public static class TextConst
{
    public const string stringValue = "#value";
    public const string stringWord = "#word";
    public const string stringCoin = "<sprite=0>";
    public const string stringGem = "<sprite=1>";
    public const string stringCoinLarge = "<sprite=2>";
    public const string stringGemLarge = "<sprite=3>";
    public const string stringCoinSmall = "<sprite=4>";
    public const string stringGemSmall = "<sprite=5>";
    public const string stringPlay = "<sprite=6>";
    public const string stringTimer = "<sprite=7>";
    public const string stringPlaySmall = "<sprite=8>";
    public const string stringTimerSmall = "<sprite=9>";
    public const string stringPlayLarge = "<sprite=10>";
    public const string stringTimerLarge = "<sprite=11>";
}
