using Engine;

namespace OrvClient.UI;

/// <summary>What screens are made of.</summary>
public class UI : Node
{
    /// <summary>The own rectangle.</summary>
    public Node RectT => this;
}
