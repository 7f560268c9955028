using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.Chat.Types;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>An evening in a clan.</summary>
internal static class ChatPages
{
    public static readonly (string Name, Func<Node> Build)[] All =
    [
        ("Clan chat", static () => Talk(Usual())),
        ("Clan battles", static () => Talk(Battles())),
        ("Own offer", static () => Talk(Usual(), static chat => chat.Find<BlockButton>(static button => button.Tone == Look.Palette.Orange)?.onClick?.Invoke())),
        ("Wish for a card", static () => new Shown<CanvasRequestCard>(new(), static _ => SampleGame.Update(MessageTypes.ShowRequestCard))),
    ];

    /// <summary>So many seconds ago.</summary>
    public static uint Ago(int seconds) => Const.DateTimeToSeconds(ServiceProvider.gameService.Date) - (uint)seconds;

    public static Chat Text(ProfileData who, string text, uint time) => new()
    {
        PlayerId = who.PlayerId,
        PlayerName = who.Name,
        Avatar = who.Avatar,
        TeamColor = who.TeamColor,
        MemberType = who.ClanMemberType,
        Text = text,
        DateTime = time,
    };

    public static ClanServiceMessage Live(Chat chat) => new() { Type = ClanMessageTypes.Chat, Chat = chat };

    private static ProfileData Member(int index) => SampleGame.Current.ClanData!.Members[index].Profile;

    private static Node Talk(ClanEvents events, Action<CanvasClanChat>? then = null)
    {
        ServiceProvider.userHistory.lastClanMessageDateTime = Ago(3000);
        SampleGame.Current.ClanData!.UpdateOnlineMembers();
        return new Shown<CanvasClanChat>(new CanvasClanChat().Fill(top: 92, bottom: 120), chat =>
        {
            SampleGame.Update(MessageTypes.FullChat, events);
            chat.SetClan(SampleGame.Current.ClanData!);
            chat.SetFocus(true);
            chat.Toggle(true);
            then?.Invoke(chat);
        });
    }

    private static ClanEvents Usual()
    {
        var own = SampleGame.Current.ProfileData;
        var emote = Text(Member(5), "", Ago(2400));
        (emote.MessageType, emote.Emote) = (ChatMessageTypes.Emote, (int)EmoteTypes.Pikeman_taunt);
        var promotion = Text(Member(1), "", Ago(4000));
        (promotion.MessageType, promotion.EventType, promotion.TargetId, promotion.TargetName, promotion.MemberType) =
            (ChatMessageTypes.Event, ClanMessageTypes.Promote, Member(3).PlayerId, Member(3).Name, ClanMemberTypes.Elder);
        own.ClanMemberType = ClanMemberTypes.Partner;
        return new()
        {
            Messages = { Text(Member(1), "Who needs arrows?", Ago(7500)), Text(Member(1), "I have far too many.", Ago(7470)), Text(own, "Me! Always me.", Ago(7100)), promotion, emote },
            CardRequests = { new ClanCardRequest { PlayerId = Member(3).PlayerId, CardType = own.CurrentDeck.Cards[2], CurrentAmount = 5, TotalAmount = 10, DateTime = Ago(1200) } },
            JoinRequests = { new ClanJoinRequest { PlayerId = Guid.NewGuid(), PlayerName = "Nettle", Text = "I give cards every day. Honest!", DateTime = Ago(600) } },
        };
    }

    private static ClanEvents Battles()
    {
        var result = Text(Member(4), "", Ago(720));
        (result.MessageType, result.MatchEnded) = (ChatMessageTypes.Battle, SampleMessages.Match(Member(4), Member(6), (3, 1), 0, SampleGame.Now.AddMinutes(-15)));
        result.MatchEnded.ViewCount = 4;
        return new()
        {
            Messages = { Text(Member(4), "Windmills!", Ago(1900)), result, Text(Member(1), "Ha!", Ago(540)) },
            FriendlyMatches =
            {
                new FriendlyMatch { DateTime = Ago(1700), FriendlyMatchRequest = new() { CreatorId = Member(4).PlayerId } },
                new FriendlyMatch
                {
                    Type = FriendlyMatch.Types.FriendlyMatchTypes.Start,
                    DateTime = Ago(1000),
                    MatchStartedRequest = new() { MatchId = "7", BattleStarted = Ago(72), Players = { new MatchPlayer { PlayerId = Member(3).PlayerId }, new MatchPlayer { PlayerId = Member(7).PlayerId } } },
                },
            },
            SeasonPassRewards = { new SeasonPassReward { PlayerId = Member(5).PlayerId, PlayerName = Member(5).Name, DateTime = Ago(300), CanClaim = true } },
        };
    }
}
