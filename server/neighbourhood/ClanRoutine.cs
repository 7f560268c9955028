using Server.Accounts;
using Server.Battles;
using Server.Clans;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace Server.Neighbourhood;

/// <summary>The days of one clan in which a player is: who speaks, asks, gives and wants to fight, and when.</summary>
internal sealed class ClanRoutine(
    World world, ClanBook clans, ClanHall hall, ClanRequests requests, FriendlyMatches friendlyMatches, BattleServer battles, Neighbours neighbours, Phrases talk, Guid id)
{
    private const uint Minute = 60;
    private const uint Hour = 60 * Minute;

    // Chat lines for the time that the server was off: as much as one reads after a day away.
    private const int MostMissed = 6;

    // Open card requests of neighbours: enough for everybody who looks in, and no more to scroll over.
    private const int MostWishes = 2;

    // A clan with fewer neighbours, such as one that a player has just founded, gets applications.
    private const int Small = 8;

    private readonly List<(uint Due, Action Act)> soon = [];
    private readonly HashSet<Guid> here = [];
    private readonly Queue<int> topics = [];
    private Clan clan = null!;
    private Account[] members = [];
    private Account[] players = [];
    private uint lastBeat;
    private uint nextLine;
    private uint nextGift;
    private uint nextWish;
    private uint nextChallenge;
    private uint nextApplicant;
    private Chat? lastHeard;

    private uint Now => world.Seconds;

    public void Beat(Clan current)
    {
        // The clan is another object after a turn was taken back.
        clan = current;
        var all = clans.Members(clan).ToArray();
        members = [.. all.Where(member => member.IsNeighbour)];
        players = [.. all.Where(member => !member.IsNeighbour)];
        if (lastBeat == 0)
            Begin();
        else if (Now < lastBeat)
            Replan();

        foreach (var member in all)
            hall.TellProgress(member);
        if (members.Length < Small)
            Apply();
        if (members.Length > 0)
        {
            ComeAndGo();
            TellWhatWasMissed();
            Listen();
            Give();
            Wish();
            Challenge();
            BuyPass();
            Chatter();
        }

        foreach (var (due, act) in soon.Where(plan => plan.Due <= Now).ToArray())
        {
            soon.Remove((due, act));
            act();
        }

        lastBeat = Now;
    }

    /// <summary>Whatever is planned happens at the next beat.</summary>
    public void Hurry()
    {
        nextLine = nextGift = nextWish = 0;
        for (var i = 0; i < soon.Count; i++)
            soon[i] = (0, soon[i].Act);
    }

    private void Begin()
    {
        // Counted from the last line in the chat: the server may have been off for days.
        lastBeat = clan.Events.Messages.Count == 0 ? Now : Math.Min(Now, clan.Events.Messages[^1].DateTime);

        // Lines of the last minute are still answered: the clan's first player may only just have joined.
        lastHeard = clan.Events.Messages.LastOrDefault(line => !world.IsRecent(line.DateTime, Minute));
        Plan();
    }

    private void Plan()
    {
        nextLine = Now + Between(3 * Minute, 8 * Minute);
        nextGift = Now + Between(Minute / 2, 2 * Minute);
        nextWish = Now + Between(5 * Minute, 20 * Minute);
        nextChallenge = Now + Between(10 * Minute, 25 * Minute);
        nextApplicant = Now + Between(20 * Minute, 2 * Hour);
    }

    /// <summary>A clock that was ahead has been set right: what was planned by it would take for as long as it was wrong.</summary>
    private void Replan()
    {
        Hurry();
        Plan();
    }

    private void ComeAndGo()
    {
        foreach (var member in members)
        {
            var isHere = neighbours.IsHere(member, Now);
            if (isHere ? here.Add(member.Id) : here.Remove(member.Id))
                hall.TellPresence(member);
        }
    }

    private void TellWhatWasMissed()
    {
        var gap = Now - Math.Min(lastBeat, Now);
        var lines = Math.Min(MostMissed, (int)(gap / (3 * Hour)));
        for (var i = 0; i < lines; i++)
            requests.Say(Pick(members), clan, talk.Say(NextTopic().Remark), (uint)(lastBeat + ((long)gap * (i + 1) / (lines + 1))));
    }

    /// <summary>Answers what players have said and done since the last beat.</summary>
    private void Listen()
    {
        var chat = clan.Events.Messages;
        var news = chat.Reverse().TakeWhile(line => !ReferenceEquals(line, lastHeard)).Reverse().ToArray();
        var isLost = lastHeard != null && news.Length == chat.Count;
        lastHeard = chat.LastOrDefault();
        if (isLost)
            return;

        foreach (var line in news)
        {
            var isOfPlayer = players.Any(player => player.Id == line.PlayerId || player.Id == line.TargetId);
            switch (line.MessageType)
            {
                case Chat.Types.ChatMessageTypes.Text when isOfPlayer:
                    Answer(line);
                    break;
                case Chat.Types.ChatMessageTypes.Event when isOfPlayer && line.EventType == ClanMessageTypes.Join:
                    var first = PickHere();
                    // The second welcome differs from the first.
                    var welcomes = Phrases.Welcomes.ToArray();
                    world.Random.Shuffle(welcomes);
                    Say(first, talk.Pick(welcomes[..1], world.Random, line.TargetName), Now + Between(4, 12));
                    if (members.FirstOrDefault(member => member != first && here.Contains(member.Id)) is { } second)
                        Say(second, talk.Pick(welcomes[1..], world.Random, line.TargetName), Now + Between(15, 40));
                    break;
                case Chat.Types.ChatMessageTypes.Event when isOfPlayer && line.EventType == ClanMessageTypes.Promote:
                    // Nobody congratulates himself, as the only neighbour in a new clan would.
                    if (PickHere() is var friend && friend.Id != line.TargetId)
                        Say(friend, talk.Pick(Phrases.Congratulations, world.Random, line.TargetName), Now + Between(5, 20));
                    break;
                case Chat.Types.ChatMessageTypes.Battle:
                    // A neighbour who fought doesn't talk like one who watched.
                    if (PickHere() is var watcher && line.MatchEnded.Results.All(fighter => fighter.Profile.PlayerId != watcher.Id))
                        Say(watcher, talk.Pick(Phrases.AfterBattle, world.Random), Now + Between(5, 20));
                    break;
            }
        }
    }

    private void Answer(Chat line)
    {
        // Not to everything: a chat that always answers is a machine.
        if (Phrases.IsGreeting(line.Text))
            Say(Phrases.Greetings, line.PlayerName, 3, 12);
        else if (line.Text.Contains('?', StringComparison.Ordinal))
            Say(Phrases.Answers, line.PlayerName, 5, 20);
        else if (world.Random.Next(3) == 0)
            Say(Phrases.Replies, line.PlayerName, 5, 25);
    }

    /// <summary>Fills players' wishes within half an hour, those of neighbours more slowly: players are to have something to give.</summary>
    private void Give()
    {
        if (Now < nextGift)
            return;

        // A wish that nobody can fill mustn't keep the others waiting.
        foreach (var wish in clan.Events.CardRequests.Where(wish => wish.CurrentAmount < wish.TotalAmount).OrderByDescending(IsOfPlayer).ToArray())
        {
            var before = wish.CurrentAmount;
            Fill(wish);
            if (wish.CurrentAmount > before)
                return;
        }
    }

    private bool IsOfPlayer(ClanCardRequest wish) => players.Any(player => player.Id == wish.PlayerId);

    private void Fill(ClanCardRequest wish)
    {
        var pace = IsOfPlayer(wish) ? 2 * Minute : 10 * Minute;
        var gifts = 1 + ((Now - Math.Max(Math.Min(lastBeat, Now), Math.Min(wish.DateTime, Now))) / pace);
        nextGift = Now + Between(pace / 2, pace);
        foreach (var donor in members.Where(member => member.Id != wish.PlayerId).OrderByDescending(member => here.Contains(member.Id)).ToArray())
        {
            // Neighbours win no cards, so they are given enough to give away.
            if (gifts > 0 && donor.Profile.Cards.TryGetValue(wish.CardType, out var card))
                card.Amount = Math.Max(card.Amount, 10);
            while (gifts > 0 && wish.CurrentAmount < wish.TotalAmount && Ask(donor, new ClanServiceMessage
            {
                Type = ClanMessageTypes.CardDonation,
                TargetMember = wish.PlayerId,
                CardDonation = new ClanCardDonation { CardType = wish.CardType },
            }))
            {
                gifts--;
            }
        }
    }

    private void Wish()
    {
        if (Now < nextWish)
            return;

        nextWish = Now + Between(40 * Minute, 2 * Hour);
        if (clan.Events.CardRequests.Count(wish => wish.CurrentAmount < wish.TotalAmount && members.Any(member => member.Id == wish.PlayerId)) >= MostWishes)
            return;

        // A card that a player has, too, and can give.
        var asker = PickHere();
        int[] cards = [.. asker.Profile.Cards.Keys.Where(card => players.Any(player => player.Profile.Cards.ContainsKey(card)) && CardData.Data.ContainsKey(card))];
        if (cards.Length > 0)
            Ask(asker, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = new ClanCardRequest { CardType = Pick(cards) } });
    }

    /// <summary>Takes up players' offers of a battle, and now and then makes one.</summary>
    private void Challenge()
    {
        Account[] free = [.. players.Where(player => world.Online.ContainsKey(player.Id) && battles.FindFor(player.Id) == null)];
        foreach (var offer in clan.Events.FriendlyMatches.Where(match => match.Type == FriendlyMatch.Types.FriendlyMatchTypes.Request).ToArray())
        {
            var creator = offer.FriendlyMatchRequest.CreatorId;
            // With another player there, who may be meant, the neighbours wait longer.
            var patience = free.Any(player => player.Id != creator) ? Minute : 8;
            if (players.Any(player => player.Id == creator) && !world.IsRecent(offer.DateTime, patience) && Now < offer.DateTime + Hour)
                friendlyMatches.Accept(PickHere(), clan, creator);
            else if (members.FirstOrDefault(member => member.Id == creator) is { } member && !world.IsRecent(offer.DateTime, 3 * Minute))
                friendlyMatches.Withdraw(member);
        }

        if (Now < nextChallenge || free.Length == 0)
            return;

        nextChallenge = Now + Between(25 * Minute, 50 * Minute);
        friendlyMatches.Offer(PickHere(), clan);
    }

    /// <summary>Every few days somebody has a gift for all. Who and when follows from the date: a restart brings no second one.</summary>
    private void BuyPass()
    {
        var day = Now / (24 * Hour);
        var time = (day * 24 * Hour) + (uint)Habits.Draw(id, day + 1, (int)(20 * Hour));
        if (Habits.Draw(id, day, 3) != 0 || Now < time)
            return;

        // Players who join later get nothing. Otherwise one could go from clan to clan in the evening, and take the gift in each.
        if (players.All(player => player.Profile.ClanJoinDate > time))
            return;

        var buyer = members[Habits.Draw(id, day + 2, members.Length)];
        if (buyer.Profile.HasPass)
            return;
        buyer.Profile.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        world.Accounts.Save(buyer);
        hall.ShareSeasonPass(buyer);
    }

    private void Chatter()
    {
        if (Now < nextLine)
            return;

        // The neighbours talk less while no player is there to read it.
        var isHeard = players.Any(player => world.Online.ContainsKey(player.Id));
        nextLine = Now + (isHeard ? Between(15 * Minute, 45 * Minute) : Between(2 * Hour, 5 * Hour));
        var (remark, reply) = NextTopic();
        var speaker = PickHere();
        Say(speaker, talk.Say(remark), Now);
        if (world.Random.Next(2) == 0 && PickHere() is var other && other != speaker)
            Say(other, talk.Say(reply), Now + Between(10, 50));
    }

    /// <summary>Every topic comes once before any comes again.</summary>
    private (Text Remark, Text Reply) NextTopic()
    {
        if (topics.Count == 0)
        {
            int[] order = [.. Enumerable.Range(0, Phrases.Chatter.Count)];
            world.Random.Shuffle(order);
            // Topics that the chat still shows come last: the server may have been restarted.
            foreach (var topic in order.OrderBy(topic => clan.Events.Messages.Any(line => line.Text == talk.Say(Phrases.Chatter[topic].Remark))))
                topics.Enqueue(topic);
        }

        return Phrases.Chatter[topics.Dequeue()];
    }

    /// <summary>Now and then a neighbour applies, so that a player who founds a clan doesn't stay alone.</summary>
    private void Apply()
    {
        if (Now < nextApplicant)
            return;

        nextApplicant = Now + Between(2 * Hour, 8 * Hour);
        // Drawn among all who may come: the first one may be somebody whom the clan always refuses.
        Account[] loners =
        [
            .. world.Accounts.All.Where(account => account.IsNeighbour && clans.Of(account) == null
                && account.Profile.ArenaLevel >= clan.Data.RequiredArenaLevel && !clan.IsClosedTo(account.Id, world)),
        ];
        if (loners.Length > 0)
            Ask(Pick(loners), new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = clan.Data.ClanId, Text = talk.Pick(Phrases.Applications, world.Random) });
    }

    /// <summary>Somebody says one of these, as many seconds later as it takes to write.</summary>
    private void Say(IReadOnlyList<Text> choice, string name, uint least, uint most) =>
        Say(PickHere(), talk.Pick(choice, world.Random, name), Now + Between(least, most));

    private void Say(Account speaker, string text, uint time) => soon.Add((time, () =>
    {
        // Unless expelled in the meantime.
        if (members.Contains(speaker))
            requests.Say(speaker, clan, text, Now);
    }));

    private bool Ask(Account account, ClanServiceMessage request) => requests.Handle(account, request) is not { ClanMessage.Error.ErrorCode: not ErrorMessage.Types.ErrorTypes.Success };

    /// <summary>Somebody who is here, or comes now.</summary>
    private Account PickHere()
    {
        Account[] present = [.. members.Where(member => here.Contains(member.Id))];
        if (present.Length > 0)
            return Pick(present);

        var called = Pick(members);
        neighbours.Call(called, Now);
        return called;
    }

    private uint Between(uint least, uint most) => (uint)world.Random.Next((int)least, (int)most + 1);

    private T Pick<T>(IReadOnlyList<T> choice) => choice[world.Random.Next(choice.Count)];
}
