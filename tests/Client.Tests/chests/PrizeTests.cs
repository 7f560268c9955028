using Client.Tests.UI;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Chests;

public sealed class PrizeTests : IDisposable
{
    private readonly Opened screen = Opened.With(static () => new CanvasCollectPrize());
    private readonly List<int> claimed = [];

    private bool IsOpen => screen.Host.Stage.Roots[1].ActiveInTree;

    [Fact]
    public void A_second_prize_waits_for_the_first()
    {
        Give(Gold(40));
        Give(new PotentialReward { Content = ContentTypes.Gems, Amount = 7, ResourceType = 4 });
        Assert.Equal([-1], claimed);

        // Nobody puts a prize away before it has been seen.
        Tap();
        screen.Host.Seconds(1);
        screen.Host.Find("40");
        Tap();
        Assert.Equal([-1, -1], claimed);
        screen.Host.Seconds(1);
        screen.Host.Find("7");
        Assert.False(Window.Enabled);
        Tap();
        Assert.False(IsOpen);
        Assert.True(Window.Enabled);
    }

    [Theory]
    [InlineData("10", 0)]
    [InlineData("20", 1)]
    public void One_of_two_is_chosen_once(string chosen, int index)
    {
        var flown = screen.Hear<TranslateEffectMessage>(MessageTypes.ShowTranslateEffect);
        Give(Choice(Gold(10), Gold(20)));
        screen.Host.Tap(chosen);
        Assert.Empty(claimed);

        screen.Host.Seconds(1);
        screen.Host.Tap(chosen);
        screen.Host.Tap(360, 440);
        screen.Host.Tap(360, 900);
        screen.Host.Seconds(2);

        Assert.Equal([index], claimed);
        Assert.Single(flown);
        screen.Host.Find(chosen);
        screen.Host.Find("You get");
        Tap();
        Assert.False(IsOpen);
    }

    [Theory]
    [InlineData(ContentTypes.TowerSkin, "ChangeTowerSkin")]
    [InlineData(ContentTypes.TeamColor, "ChangeProfile")]
    [InlineData(ContentTypes.Avatar, "ChangeProfile")]
    public void What_is_worn_can_be_put_on_at_once(ContentTypes content, string asked)
    {
        Give(new PotentialReward { Content = content, Type = 2, Amount = 1 });
        screen.Host.Seconds(1);
        screen.Host.Tap("Use");

        Assert.Equal([asked], screen.Asked);
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_prize_that_is_none_stops_nobody()
    {
        screen.Host.AllowsErrors = true;
        Give(null);
        Give(Choice(Gold(10)));
        Assert.False(IsOpen);
        Assert.True(Window.Enabled);
        Assert.Equal(2, screen.Host.Errors.Count(static error => error.StartsWith("[Initialize] Reward Element not configured correctly", StringComparison.Ordinal)));
    }

    public void Dispose() => screen.Dispose();

    private static PotentialReward Gold(int amount) => new() { Content = ContentTypes.Gold, Amount = amount, ResourceType = 1 };

    private static PotentialReward Choice(params PotentialReward[] rewards) => new()
    {
        Content = ContentTypes.Picker,
        PickerElements = { rewards.Select(static reward => new RewardElement { PotentialRewards = { reward } }) },
    };

    private void Give(PotentialReward? reward) =>
        screen.Send(MessageTypes.ShowCollectedPrize, new RewardMessage { rewardElement = reward, onClaimReward = claimed.Add });

    private void Tap() => screen.Host.Tap(360, 1000);
}
