using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.Notifications;

/// <summary>The previous season's final ranking, and whether the player won a reward in it.</summary>
public sealed class SeasonRanking
{
    private HistoryRanking? history;

    /// <summary>A ranking was received in this run.</summary>
    private bool isNewData;

    public SeasonRanking()
    {
        var bus = new Listener();
        bus.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        bus.Listen<Ranking>(MessageTypes.OnSeasonRanking, OnSeasonRanking);
    }

    /// <summary>The player's place, from 0, while a winner's reward is to be shown; otherwise -1.</summary>
    public int RankingPosition { get; private set; } = -1;

    /// <summary>The season of that ranking; -1 before the first check.</summary>
    public int RankingSeasonNumber { get; private set; } = -1;

    private static int PreviousSeason => ServiceProvider.gameService.Season.SeasonNumber - 1;

    /// <summary>Takes over what was stored.</summary>
    public void Init(HistoryRanking? stored) => history = stored;

    public HistoryRanking? GetHistory() => history;

    public bool Contain(int seasonNumber) => history?.Season == seasonNumber;

    /// <summary>What has to be stored; none when nothing has been received in this run.</summary>
    public HistoryRanking? SaveChanges() => isNewData ? history : null;

    public void Set(Ranking ranking, int season)
    {
        history ??= new HistoryRanking();
        history.Season = season;
        history.Ranking = ranking;
        isNewData = true;
    }

    private void OnLoginSucceeded()
    {
        if (ServiceProvider.gameService.Season == null)
            return;

        if (Contain(PreviousSeason))
            CheckSeasonWinner();
        else
            ServiceProvider.gameService.GetSeasonWinners();
    }

    private void OnSeasonRanking(Ranking? ranking)
    {
        // The answer may come when the menu has made a new service.
        if (ranking == null || ServiceProvider.gameService.Season == null)
            return;

        Set(ranking, PreviousSeason);
        CheckSeasonWinner();
    }

    private void CheckSeasonWinner()
    {
        RankingSeasonNumber = PreviousSeason;
        var player = ServiceProvider.gameService.PlayerData;
        if (RankingSeasonNumber == player.SeasonAward || !IsSeasonWinner(player.PlayerId, out var position))
            return;
        if (!ConfigData.config.RankingAwards.ContainsKey(position))
            return;

        RankingPosition = position;
        MessageManager.SendMessage(MessageTypes.ShowSeasonWinnerReward);
    }

    private bool IsSeasonWinner(Guid playerId, out int position)
    {
        var players = history?.Ranking?.Results?.Players;
        position = players?.ToList().FindIndex(player => player.PlayerId == playerId) ?? -1;
        return position >= 0;
    }
}
