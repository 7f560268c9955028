using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>The season's windows in the states that a player sees in the course of a month.</summary>
internal static class SeasonPages
{
    public static readonly (string Name, Func<Node> Build)[] All =
    [
        ("Season pass", static () => Pass(reached: 6, unlocked: 8, free: 4, pass: 3)),
        ("Season pass locked", static () => Pass(reached: 6, unlocked: 8, free: 4)),
        ("Season pass waiting", static () => Pass(reached: 6, unlocked: 6, free: 6, pass: 6)),
        ("Season pass end", static () => Pass(reached: 40, unlocked: 29, free: 29)),
        ("Golden pot", static () => Pass(reached: 40, unlocked: 29, free: 29, pass: 29, news: MessageTypes.BankGoldAcquired)),
        ("Tier unlocked", static () => Pass(reached: 6, unlocked: 8, free: 4, pass: 3, news: MessageTypes.SeasonTierUnlocked)),
        ("Season pass in fog", static () => Pass(reached: 6, unlocked: 8, free: 4, hasFog: true)),
        ("Season pass on home", static () => new HomeLooks()),
        ("Challenges", Challenges),
    ];

    private static Shown<CanvasVelkinPass> Pass(int reached, int unlocked, int free, int? pass = null, MessageTypes? news = null, bool hasFog = false)
    {
        var game = SampleGame.Current;
        game.Season = new Season
        {
            SeasonNumber = SeasonData.Current.SeasonNumber,
            TotalCrowns = reached * ConfigData.config.CrownsPerTier + 4,
            Free = new() { LastReward = free, Unlocked = unlocked },
            Pass = new() { LastReward = pass ?? -1 },
            BankGold = 350,
        };
        game.ProfileData.PassSeasonNumber = pass == null ? 0 : SeasonData.Current.SeasonNumber;
        return new(new CanvasVelkinPass(), window =>
        {
            MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
            if (news is { } type)
                MessageManager.SendMessage(type, new EventMessage { Date = 1 }, now: true);
            MessageManager.SendMessage(MessageTypes.ShowCanvasVelkinPass, new IntMessage { value = PassProgress.Front + 1 }, now: true);
            if (hasFog)
                window.Find<PopUpAnimationsVP>()!.Show();
        });
    }

    private static Shown<CanvasDailyChallenger> Challenges()
    {
        var player = SampleGame.Current.PlayerData;
        player.DailyChallengesState = new()
        {
            DailyChallenges =
            {
                new DailyChallenge { Id = 4, Active = true, Completed = true },
                new DailyChallenge { Id = 9, Active = true },
                new DailyChallenge { Id = 1, Active = true, Completed = true, Claimed = true },
            },
        };
        return new(new CanvasDailyChallenger(), static _ => MessageManager.SendMessage(MessageTypes.ShowDailyChallenges, now: true));
    }

    /// <summary>All looks of home's button.</summary>
    private sealed class HomeLooks : Node
    {
        protected override void Started()
        {
            foreach (var state in Enum.GetValues<StateButtonVP>().Skip(1))
            {
                var button = new ButtonVelkinPass().Place(306, 40 + 180 * (int)state, 108, 106);
                Add(button);
                button.Active = true;
                button.UpdateState(state);
            }
        }
    }
}
