namespace Engine;

/// <summary>What the engine itself can show. Other rooms have lists like this one.</summary>
public static class EnginePages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        new("Controls", "Buttons", ControlPages.Buttons),
        new("Controls", "Text fields", ControlPages.TextFields),
        new("Controls", "Scroll views", ControlPages.ScrollViews),
        new("Controls", "Fingers", ControlPages.Fingers),
        new("Layouts", "Rows and columns", LayoutPages.RowsAndColumns),
        new("Layouts", "Grids", LayoutPages.Grids),
        new("Layouts", "Flows", LayoutPages.Flows),
        new("Texts", "Styles", TextPages.Styles),
        new("Texts", "Scripts", TextPages.Scripts),
        new("Pictures", "Kinds", PicturePages.Kinds),
        new("Pictures", "Fillings", PicturePages.Fillings),
        new("Pictures", "Colours", PicturePages.Colours),
        new("Motion", "Clips", MotionPages.Clips),
        new("Motion", "Animators", MotionPages.Animators),
        new("Motion", "Particles", MotionPages.Flying),
        new("Motion", "Figures", MotionPages.Figures),
        new("Motion", "Worlds", MotionPages.Worlds),
    ];
}
