using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where pictures lie.</summary>
public static unsafe class NativeHeap
{
    /// <summary>
    /// Otherwise glibc gives memory back and takes it again for every large picture that is baked, and in every frame of a
    /// software OpenGL, which costs 25 ms.
    /// </summary>
    internal static void KeepMemory()
    {
        if (OperatingSystem.IsLinux())
            NativeMemory.Free(NativeMemory.Alloc(31 << 20));
    }

    /// <summary>
    /// Frees all that nobody uses any more, pictures too, and gives the room back. Otherwise every thread that has baked
    /// keeps its own: 100 MB after a battle has loaded. It takes a moment, so it belongs behind a loading screen.
    /// </summary>
    public static void ClearAway()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        // Only glibc has it, and only glibc needs it.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }
}
