using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

internal static class Processor
{
    /// <summary>Lets Skia use all that this processor can; otherwise it paints and bakes up to three times as long.</summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Nothing may be painted before, whoever paints.")]
    internal static void Awake() => SKGraphics.Init();
}
