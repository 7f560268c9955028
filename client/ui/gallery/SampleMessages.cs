using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.InboxMessage.Types;

namespace OrvClient.UI;

/// <summary>What others have written to the sample player, and whom it has fought.</summary>
internal static class SampleMessages
{
    public static IEnumerable<InboxMessage> All(DateTime now)
    {
        var sender = new PlayerDisplayInfo
        {
            PlayerId = Guid.NewGuid(),
            Name = "Old Moss",
            TeamColor = (int)TeamColorTypes.Green,
            Avatar = (int)AvatarTypes.Stone_Golem,
            ClanName = "Night Owls",
            ClanIcon = 106,
        };
        yield return new()
        {
            Type = InboxMessageTypes.Clan,
            Date = Const.DateTimeToMilliseconds(now.AddMinutes(-20)),
            Clan = new() { Sender = sender, Title = "Saturday", Text = "We all play together at eight. Bring your best deck!" },
        };
        yield return new()
        {
            Type = InboxMessageTypes.Invite,
            Date = Const.DateTimeToMilliseconds(now.AddHours(-5)),
            Invite = new() { Sender = sender, ClanId = Guid.NewGuid(), Text = "Come to us, there is cake." },
        };
        yield return new()
        {
            Type = InboxMessageTypes.Expelled,
            Date = Const.DateTimeToMilliseconds(now.AddDays(-2)),
            Expelled = new() { Expeller = sender, Text = "You have slept for a month." },
        };
    }

    public static MatchEnded Match(ProfileData left, ProfileData right, (int Left, int Right) points, int rating, DateTime start) => new()
    {
        MatchId = $"{right.Name} {start:t}",
        BattleStart = Const.DateTimeToSeconds(start),
        ReplayVersion = Const.CurrentReplayVersion + (rating < 0 ? 1 : 0),
        Results = { Side(right, points.Right, -rating), Side(left, points.Left, rating) },
    };

    private static MatchResult Side(ProfileData profile, int points, int rating) => new()
    {
        Profile = profile,
        Points = points,
        RatingDelta = rating,
        Deck = { profile.CurrentDeck.Cards.Select(card => profile.Cards[card]) },
    };
}
