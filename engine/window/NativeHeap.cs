using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where pictures lie.</summary>
internal static unsafe class NativeHeap
{
    /// <summary>
    /// Otherwise glibc gives memory back and takes it again for every large picture that is baked, and in every frame of a
    /// software OpenGL, which costs 25 ms.
    /// </summary>
    public static void KeepMemory()
    {
        if (OperatingSystem.IsLinux())
            NativeMemory.Free(NativeMemory.Alloc(31 << 20));
    }
}
