/*
 * Checks how a Guid travels as bytes in a message and comes back.
 */
using Google.Protobuf;
using Simulation.Messages;

namespace Data.Tests;

public class GuidMessageTests
{
    private static readonly Guid Id = new("00112233-4455-6677-8899-aabbccddeeff");

    /// <summary>
    /// Guid's own byte order: 00112233 is stored as 33221100, while the last eight bytes stay as
    /// written.
    /// </summary>
    [Fact]
    public void Holds_the_first_three_groups_little_endian()
    {
        GuidMessage message = Id;

        Assert.Equal("33221100554477668899AABBCCDDEEFF", Convert.ToHexString(message.GuidBytes.Span));
        Assert.Equal(Id, (Guid)message);
    }

    /// <summary>
    /// Converting an empty Guid leaves the field unset, but assigning one writes 16 zeros. The two
    /// messages differ, so emptiness has to be asked through IsEmpty.
    /// </summary>
    [Fact]
    public void An_id_never_set_has_no_bytes_and_one_taken_away_has_zeros()
    {
        GuidMessage neverSet = Guid.Empty;
        var takenAway = new GuidMessage(Id) { Guid = Guid.Empty };

        Assert.Equal(new GuidMessage(), neverSet);
        Assert.Equal(new byte[16], takenAway.GuidBytes);
        Assert.True(neverSet.IsEmpty && takenAway.IsEmpty);
        Assert.Equal(Guid.Empty, (Guid)(GuidMessage?)null);
    }

    [Fact]
    public void Follows_its_bytes()
    {
        var message = new GuidMessage(Guid.NewGuid());
        // Reads the old value first, so that a remembered Guid would show up as stale after the
        // merge.
        _ = message.Guid;

        message.MergeFrom(new GuidMessage(Id));

        Assert.Equal(Id, message.Guid);
    }

    /// <summary>
    /// Two bytes make no Guid: the text falls back to hex, while the property throws.
    /// </summary>
    [Fact]
    public void Shows_in_logs_even_when_malformed()
    {
        var malformed = new GuidMessage { GuidBytes = ByteString.CopyFrom(0xAB, 0x01) };

        Assert.Contains("00112233-4455-6677-8899-aabbccddeeff", new MatchPlayer { PlayerId = Id }.ToString());
        Assert.Contains("ab01", new MatchPlayer { PlayerId = malformed }.ToString());
        Assert.Throws<ArgumentException>(() => malformed.Guid);
    }
}
