using Engine;
using Google.Protobuf;
using OrvClient.Data;
using OrvClient.Notifications;
using OrvClient.Services.Game;
using OrvClient.Utils;
using Simulation.Messages;
using Old = OrvClient.Services.Game.Legacy.V1;

namespace Client.Tests.Services.Saves;

public sealed class PlayerSaveTests : IDisposable
{
    private static readonly Guid player = Guid.Parse("11111111-2222-3333-4444-555555555555");
    private static readonly Guid device = Guid.Parse("66666666-7777-8888-9999-aaaaaaaaaaaa");

    private readonly ServiceFixture services = new();

    private string Save => services.Folder + "data.bin";

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Saves_of_every_version_load(int version)
    {
        Write(version, version switch
        {
            0 => new Old.PlayerData { PlayerIdBytes = Bytes(player), DeviceIdBytes = Bytes(device), Name = "Robin", TutorialStep = 7 },
            1 => new Old.PlayerData { PlayerId = new() { GuidBytes = Bytes(player) }, DeviceId = new() { GuidBytes = Bytes(device) }, Name = "Robin", TutorialStep = 7 },
            _ => Current("Robin"),
        });

        var save = GameService.LoadData(services.Folder);

        Assert.Equal((player, device, "Robin", 7), (save!.PlayerData.PlayerId.Guid, save.PlayerData.DeviceId.Guid, save.ProfileData.Name, save.PlayerData.TutorialStep));
        Assert.Equal(version == 3 ? 1 : 0, save.PlayerData.RemoteConfig.Count);

        // An old save is brought into today's form once.
        GameService.UpdateSavedDataMessage(services.Folder, player, device, 99999, "Robin", "RBN");
        Assert.Equal(3, EncryptedData.Parser.ParseFrom(File.ReadAllBytes(Save)).Version);
        Assert.Equal(version == 3 ? "" : "RBN", GameService.LoadData(services.Folder)!.ProfileData.ShortId);
    }

    [Fact]
    public void An_old_collection_comes_along()
    {
        var old = new Old.PlayerData
        {
            PlayerId = new() { GuidBytes = Bytes(player) },
            Gold = 120,
            InventoryEmotes = { 4, 2 },
            Slots = { new Old.ChestSlot { Type = 3, StartedOpening = 99, ArenaLevel = 1 } },
            Decks = { new Old.Deck { Cards = { 1, 2, 3 } } },
            Cards = { [70] = new Old.Card { Type = 7, Level = 2, Amount = 5 } },
        };

        var save = GameService.ToDataMessage(old);

        Assert.Equal(new PlayerData
        {
            PlayerId = player,
            DeviceId = new GuidMessage(),
            Gold = 120,
            InventoryEmotes = { 4, 2 },
            Slots = { new ChestSlot { Type = 3, StartedOpening = 99, ArenaLevel = 1 } },
        }, save.PlayerData);
        Assert.Equal(new Card { Type = 7, Level = 2, Amount = 5 }, save.ProfileData.Cards[7]);
        Assert.Equal([1, 2, 3], save.ProfileData.Decks.Single().Cards);
    }

    [Theory]
    [InlineData("while writing the new file", "second")]
    [InlineData("before the new file took its place", "second")]
    [InlineData("nothing", "third")]
    public void A_write_that_is_cut_short_keeps_the_account(string cutShort, string expected)
    {
        GameService.SaveDataMessage(services.Folder, Current("first").PlayerData, Current("first").ProfileData);
        GameService.SaveDataMessage(services.Folder, Current("second").PlayerData, Current("second").ProfileData);
        if (cutShort == "while writing the new file")
            File.WriteAllBytes(Save + ".tmp", File.ReadAllBytes(Save)[..50]);
        else if (cutShort == "before the new file took its place")
            File.Move(Save, Save + ".bak", overwrite: true);
        else
            GameService.SaveDataMessage(services.Folder, Current("third").PlayerData, Current("third").ProfileData);

        Assert.Equal(expected, GameService.LoadData(services.Folder)!.ProfileData.Name);
        Assert.Equal(expected, GameService.LoadData(services.Folder)!.ProfileData.Name);
    }

    [Theory]
    [InlineData("garbage")]
    [InlineData("a newer version")]
    [InlineData("an old record without a player")]
    [InlineData("an id of the wrong length")]
    public void What_cannot_be_read_is_set_aside_and_the_player_starts(string content)
    {
        switch (content)
        {
            case "garbage": File.WriteAllBytes(Save, [9, 9, 9]); break;
            case "a newer version": Write(4, Current("later")); break;
            case "an old record without a player": Write(1, new Old.PlayerData { Name = "nobody" }); break;
            default: Write(3, new DataMessage { PlayerData = new PlayerData { PlayerId = new GuidMessage { GuidBytes = ByteString.CopyFrom(1, 2) } } }); break;
        }
        var bytes = File.ReadAllBytes(Save);

        Assert.Null(GameService.LoadData(services.Folder));
        GameService.SaveDataMessage(services.Folder, Current("new").PlayerData, Current("new").ProfileData);
        GameService.SaveDataMessage(services.Folder, Current("newer").PlayerData, Current("newer").ProfileData);

        Assert.Equal(bytes, File.ReadAllBytes(Save + ".aside1"));
        Assert.Single(services.Errors);
    }

    [Fact]
    public void A_save_that_somebody_else_holds_for_a_moment_stays_in_its_place()
    {
        GameService.SaveDataMessage(services.Folder, Current("first").PlayerData, Current("first").ProfileData);
        File.Delete(Save + ".bak");
        var holder = File.Open(Save, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        void Release(Log.Levels level, string text) => holder.Dispose();
        Log.Written += Release;

        Assert.Equal("first", GameService.LoadData(services.Folder)?.ProfileData.Name);

        Log.Written -= Release;
        Assert.False(File.Exists(Save + ".aside1"));
    }

    [Fact]
    public void A_changed_byte_costs_nothing()
    {
        GameService.SaveDataMessage(services.Folder, Current("first").PlayerData, Current("first").ProfileData);
        var whole = File.ReadAllBytes(Save);
        for (var i = 0; i < whole.Length; i++)
        {
            File.WriteAllBytes(Save, [.. whole[..i], (byte)(whole[i] ^ 4), .. whole[(i + 1)..]]);
            Assert.Equal(Current("first").PlayerData, GameService.LoadData(services.Folder)!.PlayerData);
        }
    }

    [Fact]
    public void Without_consent_nothing_stays_and_nothing_is_saved_again()
    {
        GameService.SaveDataMessage(services.Folder, Current("first").PlayerData, Current("first").ProfileData);
        GameService.SaveDataMessage(services.Folder, Current("second").PlayerData, Current("second").ProfileData);
        UserHistory.Save(services.Folder, new ClientData());
        File.WriteAllBytes(Save + ".aside1", [1]);
        File.WriteAllBytes(services.Folder + "cards.bin", [1]);

        GameService.DeletePlayerData(services.Folder);
        GameService.SaveDataMessage(services.Folder, Current("third").PlayerData, Current("third").ProfileData);
        UserHistory.Save(services.Folder, new ClientData());

        Assert.Equal(["cards.bin"], Directory.GetFiles(services.Folder).Select(Path.GetFileName));
    }

    [Fact]
    public void Erasing_a_player_leaves_the_one_of_another_game()
    {
        GameService.SaveDataMessage(services.Folder, Current("guest").PlayerData, Current("guest").ProfileData);
        GameService.SetPlayerAside(services.Folder);
        GameService.SaveDataMessage(services.Folder, Current("at home").PlayerData, Current("at home").ProfileData);

        GameService.DeletePlayerData(services.Folder);

        Assert.Equal(["data.bin.former1"], Directory.GetFiles(services.Folder).Select(Path.GetFileName));
    }

    public void Dispose() => services.Dispose();

    private static ByteString Bytes(Guid guid) => ByteString.CopyFrom(guid.ToByteArray());

    private static DataMessage Current(string name) => new()
    {
        PlayerData = new PlayerData { PlayerId = player, DeviceId = device, TutorialStep = 7, RemoteConfig = { ["rate_mode"] = 3 } },
        ProfileData = new ProfileData { Name = name },
    };

    private void Write(int version, IMessage content)
    {
        var passPhrase = version switch { 0 => SavePhrases.V0, 1 or 2 => SavePhrases.V1, _ => SavePhrases.VLast };
        File.WriteAllBytes(Save, new EncryptedData
        {
            Version = version,
            DataByte = ByteString.CopyFrom(Crypto.Encrypt(content.ToByteArray(), passPhrase)),
        }.ToByteArray());
    }
}
