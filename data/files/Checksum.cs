using System.Buffers.Binary;
using System.Numerics;

namespace Simulation.Files;

/// <summary>Tells whether a disk gives back what it was given. It is no protection against people.</summary>
public static class Checksum
{
    /// <param name="bytes">What to look at.</param>
    /// <param name="before">The checksum of what comes before them.</param>
    public static uint Of(ReadOnlySpan<byte> bytes, uint before = uint.MaxValue)
    {
        var sum = before;
        for (; bytes.Length >= sizeof(ulong); bytes = bytes[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var part in bytes)
            sum = BitOperations.Crc32C(sum, part);
        return sum;
    }
}
