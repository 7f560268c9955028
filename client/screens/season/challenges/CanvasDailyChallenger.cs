using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>A few small goals for today, how far each has come, and what it brings.</summary>
public sealed class CanvasDailyChallenger : Window
{
    private readonly ChallengeDisplayer[] displayers = [.. Enumerable.Range(0, Const.MAX_DAILY_CHALLENGERS).Select(static _ => new ChallengeDisplayer())];

    public CanvasDailyChallenger()
    {
        var timer = Kit.Row(Kit.Icon(Signs.Clock, 48), Kit.QuietText(Words.NewOnesIn, 28), DateCountdown.ToNextDay(34)).High(56);
        timer.Spacing = 12;
        Add(Kit.Frame(Words.Today, [timer, .. displayers]));
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowDailyChallenges, () =>
        {
            Refresh();
            Show();
        });
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.DailyChallengesResponse, OnUpdateData);
    }

    private void OnUpdateData()
    {
        if (ActiveInTree)
            Refresh();
    }

    private void Refresh()
    {
        IEnumerable<DailyChallenge> challenges = ServiceProvider.gameService.PlayerData.DailyChallengesState?.DailyChallenges ?? [];
        var rest = displayers.AsEnumerable().GetEnumerator();
        foreach (var challenge in challenges)
        {
            if (challenge.Active && ChallengeDisplayer.IsKnown(challenge) && rest.MoveNext())
                rest.Current.Initialize(challenge);
        }

        while (rest.MoveNext())
            rest.Current.Active = false;
    }
}
