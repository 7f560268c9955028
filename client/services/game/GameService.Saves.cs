using Engine;
using Google.Protobuf;
using Language;
using OrvClient.Data;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Notifications;
using OrvClient.Utils;
using Simulation.Messages;
using Old = OrvClient.Services.Game.Legacy.V1;

namespace OrvClient.Services.Game;

/// <summary>
/// The player save "data.bin": who the player is, and the whole state while the tutorial plays offline.
/// </summary>
public abstract partial class GameService
{
    private const string SaveName = "data.bin";
    private const int LastVersion = 3;
    private const int NoVersion = -1;

    /// <summary>Of the save as it was last read or written; -1 before that.</summary>
    public static int LoadedDataVersion { get; private set; } = NoVersion;

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void SaveDataMessage(string path, PlayerData playerData, ProfileData profileData)
    {
        var content = new DataMessage { PlayerData = playerData, ProfileData = profileData }.ToByteArray();
        try
        {
            new SaveFile(path + SaveName).Write(new EncryptedData
            {
                Version = LastVersion,
                DataByte = ByteString.CopyFrom(Crypto.Encrypt(content, SavePhrases.VLast)),
            });
            LoadedDataVersion = LastVersion;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The player is told: otherwise he would play on, and find nothing of it the next time.
            Log.Warning($"The player isn't saved: {exception.Message}");
            MessageManager.SendMessage(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.NotSaved });
            throw;
        }
    }

    /// <summary>Null for a new player, and after damage. Throws while the disk doesn't give the save out.</summary>
    public static DataMessage? LoadData(string path) => new SaveFile(path + SaveName).Read(Decode);

    /// <summary>
    /// Before a sign-up is saved: a player whom this server doesn't know may be at home on another one, and the save is the only
    /// key to that account.
    /// </summary>
    public static void SetPlayerAside(string path)
    {
        if (LoadData(path)?.PlayerData.PlayerId is not { IsEmpty: false })
            return;

        new SaveFile(path + SaveName).KeepAsFormer();
        Log.Warning($"{SaveName} names another player than the one who signs up. It was set aside.");
    }

    /// <summary>The same when nothing is about to be written: what the disk refuses now can wait.</summary>
    public static void TrySetPlayerAside(string path)
    {
        try
        {
            SetPlayerAside(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{SaveName} isn't set aside yet: {exception.Message}");
        }
    }

    /// <summary>Makes each save that a sign-up has set aside the save of another data folder.</summary>
    /// <param name="newFolder">Names a data folder without a save, ending in a separator.</param>
    public static void MoveFormerPlayers(string path, Func<string> newFolder)
    {
        foreach (var former in new SaveFile(path + SaveName).FindFormer())
        {
            var folder = newFolder();
            Directory.CreateDirectory(folder);
            File.Move(former, folder + SaveName);
        }
    }

    /// <summary>Brings an old save into today's form, once.</summary>
    public static void UpdateSavedDataMessage(string path, Guid playerId, Guid deviceId, int tutorialStep, string name, string shortId)
    {
        if (LoadedDataVersion is NoVersion or LastVersion)
            return;

        SaveDataMessage(
            path,
            new PlayerData { PlayerId = playerId, DeviceId = deviceId, TutorialStep = tutorialStep },
            new ProfileData { Name = name, ShortId = shortId });
    }

    /// <summary>For a player who takes back the consent: nothing is saved in this folder again.</summary>
    public static void DeletePlayerData(string path)
    {
        SaveFile.CloseFolder(path);
        new SaveFile(path + SaveName).Delete();
        UserHistory.Delete(path);
    }

    public static DataMessage ToDataMessage(Old.PlayerData legacy)
    {
        if (legacy.PlayerId == null)
            throw new InvalidDataException("The old save names no player.");

        var playerData = new PlayerData
        {
            PlayerId = new GuidMessage { GuidBytes = legacy.PlayerId.GuidBytes },
            DeviceId = new GuidMessage { GuidBytes = legacy.DeviceId?.GuidBytes ?? ByteString.Empty },
            TutorialStep = legacy.TutorialStep,
            Gold = legacy.Gold,
            Gems = legacy.Gems,
            InventoryAvatars = { legacy.InventoryAvatars },
            InventoryEmotes = { legacy.InventoryEmotes },
            InventoryTeamColors = { legacy.InventoryTeamColors },
            Slots =
            {
                legacy.Slots.Select(slot => new ChestSlot
                {
                    Type = slot.Type,
                    StartedOpening = slot.StartedOpening,
                    ArenaLevel = slot.ArenaLevel,
                }),
            },
        };

        var profileData = new ProfileData
        {
            PlayerId = new GuidMessage { GuidBytes = legacy.PlayerId.GuidBytes },
            Name = legacy.Name,
            CountryCode = legacy.CountryCode,
            TeamColor = legacy.TeamColor,
            Avatar = legacy.Avatar,
            Level = legacy.Level,
            Experience = legacy.Experience,
            ArenaLevel = legacy.ArenaLevel,
            Rating = legacy.Rating,
            ActiveDeck = legacy.ActiveDeck,
            Decks = { legacy.Decks.Select(deck => new Deck { Cards = { deck.Cards } }) },
        };
        foreach (var card in legacy.Cards.Values)
            profileData.Cards.Add(card.Type, new Card { Type = card.Type, Level = card.Level, Amount = card.Amount });

        return new DataMessage { PlayerData = playerData, ProfileData = profileData };
    }

    private static DataMessage? Decode(EncryptedData data)
    {
        LoadedDataVersion = data.Version;
        switch (data.Version)
        {
            case 0:
                // Both ids are only trusted as bytes.
                var oldest = Old.PlayerData.Parser.ParseFrom(Decrypt(SavePhrases.V0));
                oldest.PlayerId = new Old.GuidMessage { GuidBytes = oldest.PlayerIdBytes };
                oldest.DeviceId = new Old.GuidMessage { GuidBytes = oldest.DeviceIdBytes };
                return Checked(ToDataMessage(oldest));

            case 1:
                return Checked(ToDataMessage(Old.PlayerData.Parser.ParseFrom(Decrypt(SavePhrases.V1))));

            case 2:
                var older = Checked(DataMessage.Parser.ParseFrom(Decrypt(SavePhrases.V1)));
                older.PlayerData.RemoteConfig.Clear();
                older.ProfileData ??= new ProfileData();
                return older;

            case LastVersion:
                return Checked(DataMessage.Parser.ParseFrom(Decrypt(SavePhrases.VLast)));

            default:
                return null;
        }

        byte[] Decrypt(string passPhrase) => Crypto.Decrypt(data.DataByte.ToByteArray(), passPhrase);
    }

    // A wrong pass phrase can, rarely, yield bytes that still parse.
    private static DataMessage Checked(DataMessage save)
    {
        if (save.PlayerData is not { } playerData)
            throw new InvalidDataException("The save holds no player.");
        if (playerData.PlayerId?.GuidBytes.Length is not (null or 0 or 16) || playerData.DeviceId?.GuidBytes.Length is not (null or 0 or 16))
            throw new InvalidDataException("The save holds a malformed id.");
        return save;
    }
}
