namespace Engine;

/// <summary>Something that can be looked at alone, with made-up data. Its root fills the view.</summary>
/// <param name="Chapter">The heading under which the gallery lists it.</param>
public sealed record GalleryPage(string Chapter, string Name, Func<Node> Build);
