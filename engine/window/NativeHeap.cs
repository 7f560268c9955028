using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory outside of .NET, in which pictures lie.</summary>
public static unsafe class NativeHeap
{
    // A picture of 256 × 256.
    private const int Large = 256 << 10;

    // As malloc.h names it.
    private const int M_MMAP_THRESHOLD = -3;

    /// <summary>Keeps glibc from giving memory back and taking it again in every frame of a software OpenGL, which costs 25 ms.</summary>
    internal static void KeepMemory()
    {
        if (OperatingSystem.IsLinux())
            NativeMemory.Free(NativeMemory.Alloc(31 << 20));
    }

    /// <summary>
    /// Lets each large picture have its memory to itself, and give all of it back. Among small things that stay, pictures
    /// leave gaps into which the next ones don't fit: 200 MB after ten battles. Comes after <see cref="KeepMemory"/>, and
    /// not with a software OpenGL.
    /// </summary>
    internal static void KeepPicturesApart()
    {
        if (Find("mallopt") is var option and not 0)
            ((delegate* unmanaged[Cdecl]<int, int, int>)option)(M_MMAP_THRESHOLD, Large);
    }

    /// <summary>
    /// Frees all that nobody uses any more, pictures too, and gives the room back. Otherwise every thread that has baked
    /// keeps its own: 100 MB after a battle has loaded. It takes a moment, so it belongs behind a loading screen.
    /// </summary>
    public static void ClearAway()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        if (Find("malloc_trim") is var trim and not 0)
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }

    /// <summary>0 where it isn't: only glibc has these functions, and only glibc needs them.</summary>
    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out var found) ? found : 0;
}
