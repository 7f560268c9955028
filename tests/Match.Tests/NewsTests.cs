using Engine;
using Language;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;

namespace Match.Tests;

/// <summary>What has happened while the player was away.</summary>
public sealed class NewsTests : IDisposable
{
    private readonly GameFixture game = new();

    private TestHost Host => game.Host;

    [Fact]
    public void All_news_are_told_once_even_if_a_battle_comes_between()
    {
        game.SignUp("Willow");
        game.Reopen(commands: ["alone", "idle", "give Willow trophies 9000", "season", "give Willow crowns 2000", "give Willow friends"]);

        // What is known of the last season stands before all that a login brings.
        Host.Until(static () => Window.Current != null && ServiceProvider.userHistory.seasonRanking.GetHistory() != null);
        List<string> told = [Window.Current!.Name];
        Menu.Instance.FindBattle(MatchTypes.Normal);
        Host.Until(() => game.Seen<BattleManager>() > 0);
        Assert.Null(Window.Current);
        var isAllSent = false;
        MessageManager.AttachListener(MessageTypes.OfflineEventSent, _ => isAllSent = true);
        game.LeaveBattle();
        Host.Until(() => isAllSent);
        told.AddRange(ReadAll());
        Assert.Equal(
            [
                nameof(StoreRegionInterstitial), nameof(CanvasSeasonWinnersReward), nameof(CanvasLeagueReset), nameof(CanvasCardReceived), nameof(CanvasCardReceived),
                nameof(CanvasReferralGemsReceived), nameof(CanvasTrophyRoad), nameof(PopUpBonusBank), nameof(CanvasVelkinPass),
            ],
            told);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Closes window after window, until none comes any more.</summary>
    private List<string> ReadAll()
    {
        List<string> told = [];
        Window? last = null;
        HashSet<Window> seen = [];
        for (var (quiet, tries) = (0, 0); quiet < 6; quiet++)
        {
            Assert.True(tries++ < 100, $"{last?.Name} doesn't close.");
            Host.Seconds(0.5f);
            if (Window.Current is not { } window)
                continue;
            quiet = 0;
            last = window;
            // The pass comes back when its pot has closed.
            if (seen.Add(window))
                told.Add(window.Name);
            // The pot wants to be taken.
            if (window is PopUpBonusBank)
                Host.Tap(Host.Find<BlockButton>(static button => button.Label.Word == Words.Done || button.Label.Word == Words.Collect));
            else
                Host.Key(Keys.Escape);
        }

        return told;
    }
}
