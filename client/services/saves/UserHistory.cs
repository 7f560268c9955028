using Engine;
using Google.Protobuf;
using OrvClient.Data;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using GuidMessage = Simulation.Messages.GuidMessage;

namespace OrvClient.Notifications;

/// <summary>
/// What the player has already seen, kept in "cache.bin" across runs: new avatars, colours and cards,
/// the last season's winners, the last chat message, and the last known state to compare with.
/// </summary>
public sealed class UserHistory
{
    private const string CacheName = "cache.bin";
    private const int LastVersion = 2;

    /// <summary>What is being written while the game goes on: a disk may take longer than a frame.</summary>
    private static Task writing = Task.CompletedTask;

    public readonly Avatars avatars = new();
    public readonly TeamColors teamColors = new();
    public readonly Cards cards = new();
    public readonly SeasonRanking seasonRanking;

    /// <summary>Of the last clan message seen, in the chat's own seconds.</summary>
    public uint lastClanMessageDateTime { get => clientData.LastClanMessageTime; set => clientData.LastClanMessageTime = value; }

    /// <summary>Letters have come since the player last opened the inbox, which tells it here.</summary>
    public bool HasUnreadLetters { get; set; }

    private readonly string path;
    private readonly ClientData clientData;
    private bool isLoaded;

    /// <param name="path">The data folder, ending in a separator.</param>
    public UserHistory(string path)
    {
        this.path = path;
        // It may throw, so nothing hears the bus before.
        clientData = Load(path);
        seasonRanking = new();
        new Listener().Listen(MessageTypes.UpdateData, OnPlayerData);
    }

    /// <summary>Empty for a new player, and after damage. Throws while the disk doesn't give the history out.</summary>
    public static ClientData Load(string path)
    {
        writing.Wait();
        var clientData = new SaveFile(path + CacheName).Read(Decode) ?? new ClientData();
        clientData.Notifications ??= new Data.Notifications();
        return clientData;
    }

    /// <summary>Never fails: battles begin after it, and a full disk shouldn't keep players from them.</summary>
    public static void Save(string path, ClientData clientData)
    {
        writing.Wait();
        Write(path, clientData.ToByteArray());
    }

    private static void Write(string path, byte[] content)
    {
        try
        {
            new SaveFile(path + CacheName).Write(new EncryptedData
            {
                Version = LastVersion,
                DataByte = ByteString.CopyFrom(Crypto.Encrypt(content, SavePhrases.Cache)),
            });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"What the player has seen isn't kept: {exception.Message}");
        }
    }

    public static void Delete(string path)
    {
        writing.Wait();
        new SaveFile(path + CacheName).Delete();
    }

    /// <summary>Takes over what was stored. The first menu that knows the player does; from then on it is known better here.</summary>
    public void Init()
    {
        if (isLoaded)
            return;
        isLoaded = true;
        avatars.Init(clientData.Notifications.Avatars);
        teamColors.Init(clientData.Notifications.TeamColors);
        cards.Init(clientData.Notifications.Cards);
        seasonRanking.Init(clientData.HistoryRanking);
    }

    /// <summary>Lets gold fly to its counter when there is more than last time.</summary>
    public void OnLogin()
    {
        var won = ServiceProvider.gameService.PlayerData.Gold - GetAmountGold();
        if (won > 0)
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, received = won });
    }

    public int GetAmountGold() => clientData.PlayerData?.Gold ?? 0;

    public void Save()
    {
        UpdateNotifications();
        if (ServiceProvider.gameService?.PlayerData is { } playerData)
            clientData.PlayerData = playerData;
        if (ServiceProvider.gameService?.ProfileData is { } profileData)
            clientData.ProfileData = profileData;
        if (seasonRanking.SaveChanges() is { } historyRanking)
            clientData.HistoryRanking = historyRanking;
        Save(path, clientData);
    }

    /// <summary>Another player goes on here: nothing has been seen, read or celebrated yet.</summary>
    public void ForgetPlayer()
    {
        Delete(path);
        (clientData.PlayerData, clientData.ProfileData) = (null, null);
        clientData.Notifications = new Data.Notifications();
        lastClanMessageDateTime = 0;
        PreferenceKeys.ForgetPlayer(ServiceProvider.host.Platform.Preferences);
    }

    /// <summary>Marks what is new. True when anything is.</summary>
    public bool CheckNotifications(PlayerData playerData, ProfileData profileData)
    {
        var newAvatars = avatars.CheckNew(clientData.PlayerData, playerData);
        var newTeamColors = teamColors.CheckNew(clientData.PlayerData, playerData);
        var newCards = cards.CheckNew(clientData.ProfileData, profileData);
        return newAvatars || newTeamColors || newCards;
    }

    private static ClientData? Decode(EncryptedData data)
    {
        if (data.Version is not (1 or LastVersion))
            return null;

        var clientData = ClientData.Parser.ParseFrom(Crypto.Decrypt(data.DataByte.ToByteArray(), SavePhrases.Cache));
        if (data.Version == 1)
            clientData.PlayerData.PlayerId = new GuidMessage { GuidBytes = clientData.PlayerData.PlayerIdBytes };
        return clientData;
    }

    private void OnPlayerData()
    {
        var playerData = ServiceProvider.gameService.PlayerData;
        var profileData = ServiceProvider.gameService.ProfileData;
        if (profileData?.PlayerId is not { IsEmpty: false } playerId)
            return;

        if (clientData.PlayerData != null && !playerId.Equals(clientData.PlayerData.PlayerId))
            ForgetPlayer();

        if (!CheckNotifications(playerData, profileData))
            return;

        clientData.PlayerData = playerData;
        clientData.ProfileData = profileData;
        UpdateNotifications();
        var content = clientData.ToByteArray();
        writing = writing.ContinueWith(_ => Write(path, content), TaskScheduler.Default);
    }

    private void UpdateNotifications()
    {
        avatars.SaveChanges(clientData.Notifications.Avatars);
        teamColors.SaveChanges(clientData.Notifications.TeamColors);
        cards.SaveChanges(clientData.Notifications.Cards);
    }
}
