namespace Engine;

/// <summary>Something that can be looked at alone, with made-up data. Its root fills the view.</summary>
/// <param name="Chapter">What it is found under.</param>
public sealed record GalleryPage(string Chapter, string Name, Func<Node> Build);
