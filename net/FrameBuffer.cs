using System.Buffers.Binary;
using System.Net;

namespace Networking;

/// <summary>
/// Cuts a byte stream into frames: a 4-byte little-endian length, then the body. Reads may end anywhere.
/// </summary>
internal sealed class FrameBuffer
{
    public const int MAX_MESSAGE_SIZE = 0x11000;
    public const int LENGTH_SIZE = 4;

    private readonly byte[] bytes = new byte[LENGTH_SIZE + MAX_MESSAGE_SIZE];
    private int start;
    private int end;

    /// <summary>Where the next bytes of the stream go. Never empty once all whole frames are taken.</summary>
    public Memory<byte> Free
    {
        get
        {
            bytes.AsSpan(start, end - start).CopyTo(bytes);
            end -= start;
            start = 0;
            return bytes.AsMemory(end);
        }
    }

    /// <summary>Whether a frame has begun but not ended.</summary>
    public bool HasRest => end > start;

    public void Filled(int count) => end += count;

    /// <summary>Gives the next whole frame's body, valid until <see cref="Free"/> is asked again.</summary>
    public bool TryTake(out ReadOnlySpan<byte> body)
    {
        while (end - start >= LENGTH_SIZE)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(start));
            if (length < 0)
                throw new ProtocolViolationException("Message length is less than zero");
            if (length > MAX_MESSAGE_SIZE)
                throw new ProtocolViolationException($"Message length {length} is larger than maximum message size {MAX_MESSAGE_SIZE}");
            if (end - start - LENGTH_SIZE < length)
                break;

            body = bytes.AsSpan(start + LENGTH_SIZE, length);
            start += LENGTH_SIZE + length;
            if (length > 0)
                return true;
        }

        body = default;
        return false;
    }
}
