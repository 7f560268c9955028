using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Tells the program's version, quietly and on paper.</summary>
public sealed class Version() : Label(Platform.Version, 24, Palette.QuietOnPaper);
