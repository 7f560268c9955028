using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace OrvClient.UI;

/// <summary>
/// The best players or clans, of the world or of the player's country. Where the own row is out of sight, a copy stays at
/// the edge behind which it lies.
/// </summary>
public sealed class CanvasRanking : TabPanel
{
    private const float HeaderHeight = 92;
    private const float Spacing = 5;

    private readonly Dictionary<(RankingTypes, RankingCategories), Ranking> rankings = [];
    private RankingBoard<RankPlayer> players = null!;
    private RankingBoard<RankClan> clans = null!;
    private TabControllerPro types = null!;
    private TabControllerPro categories = null!;
    private GuidMessage? clanId;
    private bool rankingInitialized;

    private RankingTypes currentRankingType;
    private RankingCategories currentRanking;

    /// <summary>The last page that the list has asked for since it was shown.</summary>
    private int askedPage;

    private static GuidMessage? OwnClan => ServiceProvider.gameService.ClanData?.ClanId;

    public override void Show()
    {
        base.Show();
        if (!rankingInitialized)
            Init();
    }

    protected override void Created()
    {
        this.Listen<Ranking>(MessageTypes.Ranking, OnRankingMessage);
        this.Listen(MessageTypes.RefreshClan, OnRefreshClan);
        this.Listen(MessageTypes.RefreshSocial, OnRefreshClan);
    }

    /// <summary>Nothing of it is built, nor asked for, before somebody looks.</summary>
    private void Init()
    {
        rankingInitialized = true;
        clanId = OwnClan;
        var country = ConfigExtraData.CountryOf(ServiceProvider.gameService.ProfileData.CountryCode)?.m_name;
        types = Tabs(OnChangeType, Words.Players, Words.Clans);
        categories = Tabs(OnChangeCategory, Words.World, country == null ? Words.MyCountry : new Words(country));
        players = new(() => new RankingPlayerItem(), Spacing, OnNextPage);
        clans = new(() => new RankingClanItem(), Spacing, OnNextPage);
        Add(players.Fill(top: HeaderHeight), clans.Fill(top: HeaderHeight));
        // Without a country of the player's, there is only the world.
        categories.Active = country != null;
        Add(types.Place(12, 6, country != null ? 342 : 696, 76), categories.Place(366, 6, 342, 76));
        Refresh();
    }

    private static TabControllerPro Tabs(Action<int> onChange, params Words[] names)
    {
        var tabs = new TabControllerPro([.. names.Select(static name => new TabControllerPro.Tab(new ButtonTab(name)))]);
        tabs.Initialize();
        tabs.onChangeTab += onChange;
        return tabs;
    }

    /// <summary>Another kind begins with the whole world.</summary>
    private void OnChangeType(int type)
    {
        currentRankingType = (RankingTypes)type;
        if (currentRanking != RankingCategories.World)
            categories.SetTabActive((int)RankingCategories.World);
        else
            Refresh();
    }

    private void OnChangeCategory(int category)
    {
        currentRanking = (RankingCategories)category;
        Refresh();
    }

    private void OnNextPage(int page)
    {
        askedPage = page;
        ServiceProvider.gameService.GetRankings(currentRankingType, currentRanking, page);
    }

    /// <summary>Shows what is known of the chosen ranking, and asks for it if that is nothing.</summary>
    private void Refresh()
    {
        askedPage = 0;
        players.Active = currentRankingType == RankingTypes.Players;
        clans.Active = currentRankingType == RankingTypes.Clans;
        if (!rankings.TryGetValue((currentRankingType, currentRanking), out var ranking))
        {
            players.ShowNothing();
            clans.ShowNothing();
            OnNextPage(0);
        }
        else if (players.Active)
        {
            players.Show(ranking.Results.Players, ranking.OwnPlayerRank);
        }
        else
        {
            clans.Show(ranking.Results.Clans, ranking.OwnClanRank);
        }
    }

    /// <summary>An answer belongs to the ranking that it names, whatever the player looks at by now.</summary>
    private void OnRankingMessage(Ranking answer)
    {
        if (!rankingInitialized || answer.Results == null)
            return;

        var isShown = (answer.Type, answer.Category) == (currentRankingType, currentRanking);
        if (!rankings.TryGetValue((answer.Type, answer.Category), out var known))
        {
            if (answer.Page != 0)
                return;
            rankings.Add((answer.Type, answer.Category), answer.Clone());
            if (isShown)
                Refresh();
            return;
        }

        (known.OwnPlayerRank, known.OwnClanRank) = (answer.OwnPlayerRank, answer.OwnClanRank);
        // Asked for twice, it comes twice. A list that was shown anew meanwhile doesn't expect it yet, and will ask again.
        if (answer.Page == known.Page + 1 && (!isShown || answer.Page <= askedPage))
        {
            known.Page = answer.Page;
            known.Results.Players.Add(answer.Results.Players);
            known.Results.Clans.Add(answer.Results.Clans);
            if (isShown)
            {
                players.AddPage(answer.Results.Players, answer.Page);
                clans.AddPage(answer.Results.Clans, answer.Page);
            }
        }

        if (!isShown)
            return;
        players.ShowOwn(known.OwnPlayerRank, known.Results.Players);
        clans.ShowOwn(known.OwnClanRank, known.Results.Clans);
    }

    /// <summary>The player has joined or left a clan: other rows are the own ones now.</summary>
    private void OnRefreshClan()
    {
        if (!rankingInitialized || Equals(clanId, OwnClan))
            return;
        clanId = OwnClan;
        rankings.Remove((RankingTypes.Clans, RankingCategories.World));
        rankings.Remove((RankingTypes.Clans, RankingCategories.Local));
        if (currentRankingType == RankingTypes.Clans)
            types.SetTabActive((int)RankingTypes.Players);
    }
}
