using Server.Accounts;
using Server.Battles;
using Server.Clans;
using Server.Content;
using Server.Progress;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;

namespace Server;

/// <summary>Takes every message of a client to the part of the server that answers it.</summary>
internal sealed class Requests(
    World world,
    ServerState status,
    ServedContent content,
    Disturbances disturbances,
    Logins logins,
    DayKeeper days,
    SeasonKeeper seasons,
    Claims claims,
    Referrals referrals,
    Rankings rankings,
    ClanHall hall,
    ClanRequests clanRequests,
    ClanFinder clanFinder,
    MatchMaker matchMaker,
    FriendlyMatches friendlyMatches,
    ReplayShelf replays)
{
    public void Handle(Session session, DataMessage request)
    {
        if (!IsComplete(request))
            throw new InvalidDataException($"{request.Type} without its payload.");

        switch (request.Type)
        {
            case DataMessageTypes.Date:
                session.Send(new DataMessage
                {
                    Type = DataMessageTypes.Date,
                    Date = Const.DateTimeToMilliseconds(world.Now),
                    ServerStatus = status.Describe(),
                });
                return;

            case DataMessageTypes.DataVersion:
                // Otherwise the first player in a new season would get the files of the last one.
                seasons.Turn();
                TellVersions(session);
                return;

            case DataMessageTypes.DataFile:
                if (content.TryGet(request.DataFile.Id, out var file))
                    session.Send(new DataMessage { Type = DataMessageTypes.DataFile, DataFile = new DataFile { Id = request.DataFile.Id, Content = file } });
                return;

            case DataMessageTypes.Login:
                Login(session, request, canSave: true);
                return;

            case DataMessageTypes.GoogleLogin when session.Account == null:
                session.Send(logins.SignInWithGoogle(session.Visit, null, request.PlayerData.GoogleId));
                return;
        }

        if (session.Account is not { } account)
            throw new InvalidDataException($"{request.Type} before the login.");

        // A search needs no disk. If it failed because of what else is due, nobody would hear of the battle, and both would lose it.
        if (request.Type is not (DataMessageTypes.MatchRequest or DataMessageTypes.MatchRequestCancel))
        {
            world.Accounts.Save(account);
            days.CatchUp(account);
        }

        if (!claims.Handle(session, account, request))
            Answer(session, account, request);
    }

    /// <summary>What the request changed couldn't be saved, so it didn't happen.</summary>
    public void Refuse(Session session, DataMessage request)
    {
        switch (request.Type)
        {
            case DataMessageTypes.Login:
                // The player logs in once more, without saving.
                if (session.Account != null)
                    world.Online.Remove(session.Account.Id);
                session.Account = null;
                Login(session, request, canSave: false);
                return;

            case DataMessageTypes.DataVersion:
                // What the last season has left to hand over can wait.
                TellVersions(session);
                return;

            case DataMessageTypes.GoogleLogin when session.Account == null:
                session.Send(new DataMessage { Type = DataMessageTypes.GoogleLogin });
                return;

            case DataMessageTypes.RevokeGdpr:
                // The pulse tries again, whether or not the client is still there.
                session.Close();
                return;
        }

        // Without an account, the player has come in on another device meanwhile.
        if (session.Account is not { } account)
            return;
        if (!claims.Refuse(session, account, request))
            session.Send(account.Update());
    }

    /// <summary>
    /// Erases those whom a full disk has kept, also from an earlier server. They can't ask again: their own devices have forgotten them.
    /// </summary>
    public void EraseRest()
    {
        foreach (var player in world.Accounts.Leaving.ToArray())
            Erase(player);
    }

    public void Leave(Session session)
    {
        if (session.Account is not { } account || world.Online.GetValueOrDefault(account.Id) != session)
            return;

        world.Online.Remove(account.Id);
        matchMaker.Cancel(account);
        friendlyMatches.Withdraw(account);
        hall.TellPresence(account);
    }

    private void TellVersions(Session session) =>
        session.Send(new DataMessage { Type = DataMessageTypes.DataVersion, DataVersion = content.Versions });

    private static bool IsComplete(DataMessage request) => request.Type switch
    {
        DataMessageTypes.DataFile => request.DataFile != null,
        DataMessageTypes.Login or DataMessageTypes.GoogleLogin => request.PlayerData != null,
        DataMessageTypes.ChestSlot => request.ChestSlot != null,
        DataMessageTypes.OpenChest => request.OpenChest != null,
        DataMessageTypes.UpgradeCard => request.UpgradeCard != null,
        DataMessageTypes.BuyItem => request.BuyItem != null,
        DataMessageTypes.TrophyRoadRequest or DataMessageTypes.SeasonFreeRequest or DataMessageTypes.SeasonPassRequest => request.RewardRequest != null,
        DataMessageTypes.RankingAward => request.Season != null,
        DataMessageTypes.SaveDecks or DataMessageTypes.ChangeProfile or DataMessageTypes.ChangeName
            or DataMessageTypes.ChangeCountry or DataMessageTypes.ProfileData => request.ProfileData != null,
        DataMessageTypes.SaveEmoteDeck => request.EmoteDeck != null,
        DataMessageTypes.DeleteInbox => request.InboxMessage != null,
        DataMessageTypes.MatchRequest => request.MatchRequest != null,
        DataMessageTypes.FriendlyMatch => request.FriendlyMatchMessage is { FriendlyMatchRequest: not null } or { FriendlyMatchResponse: not null },
        DataMessageTypes.Clan => request.ClanMessage != null,
        DataMessageTypes.ClanCreate => request.ClanMessage?.ClanData != null,
        DataMessageTypes.ClanSearch => request.ClanSearch != null,
        DataMessageTypes.Ranking => request.Ranking != null,
        DataMessageTypes.Replay => request.Replay != null,
        DataMessageTypes.Event => request.EventMessage?.Referral != null,
        _ => true,
    };

    /// <param name="canSave">False lets the player in as of last time: a full disk keeps nobody from playing.</param>
    private void Login(Session session, DataMessage request, bool canSave)
    {
        // Otherwise one connection could fill the server with new players.
        if (session.Account != null)
            throw new InvalidDataException("A second login on one connection.");

        var answer = new DataMessage { Type = DataMessageTypes.Login };
        if (logins.Identify(session.Visit, request, answer, canSave) is not { } account)
        {
            session.Send(answer);
            return;
        }

        // One device at a time. What the other one was waiting for, such as an opponent, ends with it.
        if (world.Online.GetValueOrDefault(account.Id) is { } other)
        {
            Leave(other);
            other.Account = null;
            other.Send(new DataMessage { PlaysElsewhere = true });
            other.Close();
        }

        if (canSave)
            logins.Renew(account, request.PlayerData);
        logins.Welcome(account, answer);
        session.Account = account;
        session.Send(answer);
        world.Online[account.Id] = session;
        hall.TellPresence(account);

        if (account.Player.Match == null)
            session.TellNews();
        else
            session.NewsWaitSince = world.Time.GetTimestamp();
    }

    /// <summary>Requests that are not about the player's own things.</summary>
    private void Answer(Session session, Account account, DataMessage request)
    {
        if (disturbances.IsRefused(request.Type))
        {
            session.Send(account.Update());
            return;
        }

        var answer = new DataMessage { Type = request.Type };
        switch (request.Type)
        {
            case DataMessageTypes.MatchRequest:
                if (!matchMaker.Request(account, request.MatchRequest.MatchType))
                    session.Send(new DataMessage { Type = DataMessageTypes.MatchResponse });
                return;

            case DataMessageTypes.MatchRequestCancel:
                // Too late once an opponent was found: that answer is on its way.
                if (matchMaker.Cancel(account))
                    session.Send(new DataMessage { Type = DataMessageTypes.MatchResponse });
                return;

            case DataMessageTypes.FriendlyMatch:
                if (!friendlyMatches.Handle(account, request.FriendlyMatchMessage))
                    session.Send(account.Update());
                return;

            case DataMessageTypes.Clan:
                if (clanRequests.Handle(account, request.ClanMessage) is { } clanAnswer)
                    session.Send(clanAnswer);
                return;

            case DataMessageTypes.ClanCreate:
                var error = clanRequests.Create(account, request.ClanMessage.ClanData);
                answer.ClanMessage = hall.Welcome(account);
                session.Send(error == ErrorTypes.Success
                    ? account.WriteState(answer)
                    : ClanHall.Wrap(new ClanServiceMessage { Error = new ErrorMessage { ErrorCode = error } }));
                return;

            case DataMessageTypes.ClanSearch:
                answer.ClanSearch = clanFinder.Search(account, request.ClanSearch);
                break;

            case DataMessageTypes.Ranking:
                answer.Ranking = rankings.GetPage(account, request.Ranking);
                break;

            case DataMessageTypes.HistoryRanking:
                answer.Ranking = rankings.LastSeason();
                break;

            case DataMessageTypes.ProfileData:
                answer.ProfileData = world.Accounts.Find(request.ProfileData.PlayerId)?.Profile;
                break;

            case DataMessageTypes.Replay:
                answer.Replay = replays.Show(request.Replay.Id);
                break;

            case DataMessageTypes.GoogleLogin:
                answer = logins.SignInWithGoogle(session.Visit, account, request.PlayerData.GoogleId);
                break;

            case DataMessageTypes.Event:
                referrals.Claim(account, request.EventMessage);
                return;

            case DataMessageTypes.RevokeGdpr:
                Erase(account.Id);
                return;

            default:
                throw new InvalidDataException($"{request.Type} is no request.");
        }

        session.Send(answer);
    }

    private void Erase(Guid player)
    {
        if (world.Online.GetValueOrDefault(player) is { } session)
        {
            Leave(session);
            session.Account = null;
            session.Close();
        }

        if (world.Accounts.Find(player) is { } account)
            clanRequests.Forget(account);
        world.Accounts.Erase(player);
    }
}
