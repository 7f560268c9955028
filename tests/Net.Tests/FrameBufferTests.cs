using System.Buffers.Binary;
using Google.Protobuf;
using Networking;
using Networking.Messages;

namespace Net.Tests;

public class FrameBufferTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(7)]
    [InlineData(1000)]
    public void Reads_may_end_anywhere(int readSize)
    {
        // An empty frame in between is skipped.
        byte[] stream = [3, 0, 0, 0, 1, 2, 3, 0, 0, 0, 0, 1, 0, 0, 0, 9, 2, 0, 0, 0, 7, 8, 5, 0];

        var (frames, rest) = Read(stream, readSize);

        Assert.Equal(["010203", "09", "0708"], frames);
        Assert.True(rest);
    }

    [Theory]
    [InlineData(new byte[] { 0, 16, 1, 0 }, null)]
    [InlineData(new byte[] { 1, 16, 1, 0 }, "Message length 69633 is larger than maximum message size 69632")]
    [InlineData(new byte[] { 255, 255, 255, 255 }, "Message length is less than zero")]
    public void Lengths_up_to_69632_are_accepted(byte[] length, string? expected)
    {
        var error = Record.Exception(() => Read(length, 4));

        Assert.Equal(expected, error?.Message);
    }

    [Fact]
    public void The_largest_frame_fits()
    {
        var body = new byte[FrameBuffer.MAX_MESSAGE_SIZE];
        body[^1] = 42;

        var (frames, rest) = Read([0, 16, 1, 0, .. body, 1, 0, 0, 0, 5], 50_000);

        Assert.Equal([Convert.ToHexString(body), "05"], frames);
        Assert.False(rest);
    }

    [Fact]
    public void A_million_frames_of_random_bytes_are_read_or_refused()
    {
        var random = new Random(1);
        var buffer = new FrameBuffer();
        var refused = 0;
        for (var i = 0; i < 1_000_000; i++)
        {
            var length = random.Next(1, 24);
            var free = buffer.Free.Span;
            BinaryPrimitives.WriteInt32LittleEndian(free, length);
            random.NextBytes(free.Slice(4, length));
            buffer.Filled(4 + length);

            Assert.True(buffer.TryTake(out var body));
            try
            {
                NetworkMessage.Parser.ParseFrom(body);
            }
            catch (InvalidProtocolBufferException)
            {
                refused++;
            }
        }

        Assert.InRange(refused, 1, 999_999);
    }

    private static (List<string> Frames, bool HasRest) Read(byte[] stream, int readSize)
    {
        var buffer = new FrameBuffer();
        var frames = new List<string>();
        for (var position = 0; position < stream.Length;)
        {
            var free = buffer.Free.Span;
            var count = Math.Min(Math.Min(readSize, free.Length), stream.Length - position);
            stream.AsSpan(position, count).CopyTo(free);
            buffer.Filled(count);
            position += count;

            while (buffer.TryTake(out var body))
                frames.Add(Convert.ToHexString(body));
        }
        return (frames, buffer.HasRest);
    }
}
