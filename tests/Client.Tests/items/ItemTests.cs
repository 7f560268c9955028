using Client.Tests.UI;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Ids;
using static Simulation.Store.StoreProduct.Types;

namespace Client.Tests.Items;

public class ItemTests
{
    private readonly SampleGame game;

    public ItemTests()
    {
        Given.Start();
        game = SampleGame.Start();
    }

    [Fact]
    public void A_price_turns_red_when_the_player_has_too_little()
    {
        var price = Kit.Price();
        using var host = Given.Stage(price);
        price.Show(CurrencyTypes.Gold, 400);
        var normal = price.Value.Color;

        game.Service.PlayerData.Gold = 399;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        Assert.True(price.IsTooDear);
        Assert.NotEqual(normal, price.Value.Color);

        price.Show(CurrencyTypes.VideoReward, 500);
        Assert.Equal((false, normal), (price.IsTooDear, price.Value.Color));
    }

    [Fact]
    public void A_press_on_a_player_shows_the_profile()
    {
        var line = new PlayerLine();
        using var host = Given.Stage(line);
        line.Show(SampleGame.Profile("Pip", 1180, TeamColorTypes.Orange, AvatarTypes.Goblin));

        host.Tap("Pip");

        Assert.Equal(["ShowPlayerProfile"], game.Asked);
    }
}
