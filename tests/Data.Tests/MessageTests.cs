/*
 * Compares serialized messages with literal bytes, then parses hand-built bytes to see what
 * survives a round trip. Encodings feeds the byte theory, and Hex turns a message into the spaced
 * upper-case pairs that the expected strings use.
 */
using Google.Protobuf;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Messages;

namespace Data.Tests;

/// <summary>What peers and stored files rely on beyond the schema.</summary>
public class MessageTests
{
    /// <summary>
    /// Some length-delimited fields are written even when unset: an empty PlayerData still emits
    /// field 61 with length 0, and Season emits empty fields 1 and 2 before its number in field 5.
    /// Repeated integers are packed, with 300 taking two bytes, AC 02.
    /// </summary>
    public static TheoryData<IMessage, string> Encodings => new()
    {
        { new DataFile { Id = 2 }, "10 02" },
        { new PlayerData(), "EA 03 00" },
        { new Season { SeasonNumber = 5 }, "0A 00 12 00 28 05" },
        { new IntList { Values = { 1, 2, 300 } }, "0A 04 01 02 AC 02" },
        {
            new EffectDefinition
            {
                Type = EffectDefinition.Types.EffectModules.Teleport,
                ShowDisplayInfo = 5,
                TeleportParameters = new TeleportParameters { Move = new Position { X = 100 } },
            },
            "08 0E 68 05 82 01 04 0A 02 08 64"
        },
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void Travels_as_these_bytes(IMessage message, string expected) =>
        Assert.Equal(expected, Hex(message));

    [Fact]
    public void Keeps_fields_that_it_does_not_know()
    {
        // Tag 0x68 is field 13 as a varint, which must come back with its value 7.
        byte[] withField13 = [0x08, 0x01, 0x68, 0x07];

        Assert.Equal(withField13, DataVersion.Parser.ParseFrom(withField13).ToByteArray());
    }

    [Fact]
    public void Maps_keep_the_order_in_which_keys_first_arrived()
    {
        // Joined messages merge when parsed, which puts key 7 on the wire twice: it keeps first
        // place but takes the later cost, 2.
        var bytes = Collection(7, 1).Concat(Collection(3, 1)).Concat(Collection(5, 1)).Concat(Collection(7, 2)).ToArray();

        var data = CardCollection.Parser.ParseFrom(bytes).Data;

        Assert.Equal([7, 3, 5], data.Keys);
        Assert.Equal([2, 1, 1], data.Values.Select(card => card.ElixirCost));

        static byte[] Collection(int type, int cost) =>
            new CardCollection { Data = { [type] = new CardData { ElixirCost = cost } } }.ToByteArray();
    }

    internal static string Hex(IMessage message) => BitConverter.ToString(message.ToByteArray()).Replace('-', ' ');
}
