using System.Net;
using System.Security.Cryptography;
using Server.Battles;
using Server.Clans;
using Server.Progress;
using Server.Store;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Accounts;

/// <summary>Lets players in, and tells them everything at once.</summary>
internal sealed class Logins(
    World world, ServerState status, DayKeeper days, StoreKeeper store, SeasonKeeper seasons, ClanHall hall, BattleServer battles, Homecoming homecoming)
{
    /// <summary>Characters in the id of a sign-in, or in the name of a setting.</summary>
    private const int LongestId = 200;

    // Settings of the client that decide what it is offered. It has a handful.
    private const int MostSettings = 50;

    /// <summary>The player, or null when the client has to sign up first, or can't just now.</summary>
    public Account? Identify(Doorkeeper.Visit visit, DataMessage request, DataMessage answer, bool canSignUp)
    {
        answer.ServerStatus = status.Describe();
        if (answer.ServerStatus.Status != ServerStatus.Types.StatusTypes.Active)
            return null;

        var identity = request.PlayerData;
        return identity.PlayerId is { IsEmpty: false } ? Find(identity) : canSignUp ? SignUp(visit, identity, request.ProfileData) : null;
    }

    /// <summary>Brings the account up to the present and to the client that comes in with it.</summary>
    public void Renew(Account account, PlayerData identity)
    {
        world.Accounts.Save(account);
        account.Player.ClientVersion = identity.ClientVersion;
        account.Player.RemoteConfig.Clear();
        foreach (var (name, value) in identity.RemoteConfig.Where(static setting => setting.Key.Length <= LongestId).Take(MostSettings))
            account.Player.RemoteConfig.Add(name, value);
        var lastSeen = account.Profile.LastLogin;
        account.Profile.LastLogin = world.Seconds;
        account.AdaptToContent();
        days.CatchUp(account);
        store.Refresh(account);
        homecoming.Greet(account, lastSeen);
    }

    public void Welcome(Account account, DataMessage answer)
    {
        account.Player.Match = battles.MoveHere(account.Id);
        account.WriteState(answer);
        answer.Inbox = account.Inbox;
        answer.MatchResults = account.MatchResults;
        answer.StoreState = account.Store;
        answer.ClanMessage = hall.Welcome(account);
    }

    /// <summary>
    /// Binds the player to an account of the platform's sign-in, or tells whom that one belongs to. Its owner
    /// then comes in from this device too, by a device id of its own.
    /// </summary>
    /// <param name="account">Null in the tutorial: players who come back needn't play it again.</param>
    public DataMessage SignInWithGoogle(Doorkeeper.Visit visit, Account? account, string googleId)
    {
        var answer = new DataMessage { Type = DataMessageTypes.GoogleLogin };
        if (googleId.Length is 0 or > LongestId || !status.IsSignedIn(googleId))
            return answer;

        // After too many tries, a correct id is refused, too: otherwise one could go on guessing until it isn't.
        if (!(account != null && Secrets.Match(account.Player.GoogleId, googleId)) && !visit.MayTrySignIn())
            return answer;

        var owner = world.Accounts.FindByGoogleId(googleId);
        // Anybody could have made up this id, so it gives access to nobody. It only counts where its player is logged in already.
        if (IsMereName(googleId) && (account == null || owner != account))
            return answer;

        if (owner != null && owner != account)
        {
            var device = new Guid(RandomNumberGenerator.GetBytes(16));
            owner.Admit(device);
            world.Accounts.Save(owner);
            answer.PlayerData = owner.Player.Clone();
            answer.PlayerData.DeviceId = device;
            answer.ProfileData = owner.Profile;
            return answer;
        }

        // The login that follows binds it to the new player.
        if (account == null)
        {
            answer.PlayerData = new PlayerData();
            return answer;
        }

        // The player has another sign-in already. Only a mere name may be replaced, by something better.
        if (owner == null && account.Player.GoogleId.Length > 0 && !IsMereName(account.Player.GoogleId))
            return answer;

        account.Player.GoogleId = googleId;
        answer.PlayerData = account.Player;
        answer.ProfileData = account.Profile;
        return answer;
    }

    /// <summary>Tells guests, on any thread, whether they have played here: an answer for each device of the player.</summary>
    /// <param name="server">Where the guest has found it.</param>
    public string Recognize(Guid player, string question, IPAddress server)
    {
        var answers = "";
        world.Do(() => answers = string.Join(' ', world.Accounts.Find(player)?.Devices.Select(hash => Recognition.Answer(hash.Span, question, server)) ?? []));
        return answers;
    }

    /// <summary>An earlier client's sign-ins hold nothing but a name: anybody who knew it could write them.</summary>
    private static bool IsMereName(string googleId) => googleId.StartsWith("house:", StringComparison.OrdinalIgnoreCase);

    private Account? Find(PlayerData identity) =>
        world.Accounts.Find(identity.PlayerId) is { } account && account.Knows(identity.DeviceId) ? account : null;

    private Account? SignUp(Doorkeeper.Visit visit, PlayerData identity, ProfileData? wish)
    {
        var name = wish?.Name ?? "";
        if (identity.DeviceId is not { IsEmpty: false } || !Const.ValidateAndTrimName(ref name) || !visit.MaySignUp())
            return null;

        var account = Newcomer.Create(World.NewId(), name, wish!.TeamColor, wish.Avatar, world.Now);
        Newcomer.TakeFirstSteps(account);
        account.Season = seasons.Begin();
        account.Admit(identity.DeviceId);
        world.Accounts.Add(account);
        return account;
    }
}
