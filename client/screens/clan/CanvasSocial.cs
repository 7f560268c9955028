using Language;

namespace OrvClient.UI;

/// <summary>The player's clan and friends.</summary>
public sealed class CanvasSocial : EmptySection
{
    public CanvasSocial() : base(Words.Clan)
    {
    }
}
