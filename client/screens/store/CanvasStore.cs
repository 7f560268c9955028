using Language;

namespace OrvClient.UI;

/// <summary>The store.</summary>
public sealed class CanvasStore : EmptySection
{
    public CanvasStore() : base(Words.Store)
    {
    }
}
