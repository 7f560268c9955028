using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The best players and clans of the season that has ended.</summary>
public sealed class CanvasSeasonWinners : Window
{
    private const float ListHeight = 900;

    private readonly LanguageUpdater title;
    private readonly Node place = new Node().High(ListHeight);
    private readonly TabControllerPro tabs = new(new(new ButtonTab(Words.Players)), new(new ButtonTab(Words.Clans)));
    private RowList<RankPlayer>? players;
    private RowList<RankClan>? clans;

    public CanvasSeasonWinners()
    {
        var frame = Kit.Frame(Words.BestOfSeason, tabs, place);
        (frame.Width, frame.Padding) = (708, new(24, 74, 24, 40));
        title = frame.Title;
        Add(frame);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowSeasonWinners, Init);
        this.Listen<Ranking>(MessageTypes.OnSeasonRanking, UpdateSeasonList);
        tabs.onChangeTab += _ => Refresh();
    }

    private void Init()
    {
        if (players == null)
        {
            var season = ServiceProvider.gameService.Season.SeasonNumber - 1;
            players = Kit.List(ListHeight, () => new RankingPlayerItem(showsChange: false, passSeason: season), spacing: 5);
            clans = Kit.List(ListHeight, static () => new RankingClanItem(showsChange: false), spacing: 5);
            place.Add(players, clans);
            if (ServiceProvider.userHistory.seasonRanking.GetHistory() is { } history && history.Season == season)
                UpdateSeasonList(history.Ranking);
            else
                ServiceProvider.gameService.GetSeasonWinners();
        }

        Show();
        Refresh();
    }

    /// <summary>The server may tell them when the player is looking already.</summary>
    private void UpdateSeasonList(Ranking? winners)
    {
        players?.Show(winners?.Results?.Players ?? []);
        clans?.Show(winners?.Results?.Clans ?? []);
    }

    private void Refresh()
    {
        if (players == null || clans == null)
            return;
        var showsPlayers = tabs.CurrentTab == 0;
        (players.Active, clans.Active) = (showsPlayers, !showsPlayers);
        title.SetValue(0, $"{(showsPlayers ? ConfigData.config.RankingPlayers : ConfigData.config.RankingClans)}");
        title.PostText = $" {ServiceProvider.gameService.Season.SeasonNumber - 1}";
    }
}
