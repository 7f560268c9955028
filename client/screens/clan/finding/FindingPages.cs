using Engine;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Clans to find, to found and to lead.</summary>
internal static class FindingPages
{
    private static readonly string[] names = ["Hedgehogs", "Stone Bridge", "Sun Seekers", "Lanterns", "Harbour 9", "Muddy Paws", "Keepers", "Night Owls"];

    public static readonly (string Name, Func<Node> Build)[] All =
    [
        ("Clan search", static () => Panel(new CanvasClanSearch())),
        ("New clan", static () => Panel(new CanvasCreateClan())),
        ("Clan of others", static () => Profile(isMember: false)),
        ("Own clan", static () => Profile(isMember: true)),
        ("Promotion", static () => new Shown<CanvasMemberConfirmation>(new(), static window =>
            window.Show(MemberConfirmationAction.Promote, SampleGame.Current.ClanData!.Members[3].Profile))),
        ("Expulsion", static () => new Shown<CanvasMemberConfirmation>(new(), static window =>
            window.Show(MemberConfirmationAction.Expell, SampleGame.Current.ClanData!.Members[4].Profile))),
    ];

    public static ClanSearch Page(int page, int count)
    {
        var answer = new ClanSearch { Page = page };
        for (var i = 0; i < count; i++)
            answer.ResultClans.Add(new ClanData { ClanId = Guid.NewGuid(), Name = names[i % names.Length], Icon = i % 8 * 100 + i % 7, MemberCount = 50 - i % 30, Rating = 48000 - i * 700 });
        return answer;
    }

    private static Node Panel(TabPanel panel)
    {
        SampleGame.Current.Answer("SearchClans", static asked =>
            SampleGame.Update(MessageTypes.ClanSearch, Page(((ClanSearch)asked[0]!).Page, ((ClanSearch)asked[0]!).Page < 2 ? ConfigData.config.ClanResultPageSize : 3)));
        return new Shown<TabPanel>(panel.Fill(top: 92, bottom: 120), static panel => panel.Show());
    }

    private static Node Profile(bool isMember)
    {
        var game = SampleGame.Current;
        var clan = game.ClanData!;
        if (isMember)
        {
            game.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
        }
        else
        {
            game.ClanData = null;
            clan.AccessType = ClanData.Types.AccessTypes.Public;
        }

        return new Shown<CanvasClanProfile>(new(), _ =>
        {
            SampleGame.Update(MessageTypes.LoadingClanProfile);
            SampleGame.Update(MessageTypes.ShowClanProfile, clan);
        });
    }
}
