using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.UI.Chest;

namespace Play.Tests;

/// <summary>The store in the whole game, with the server's own goods.</summary>
public sealed class MarketTests : IDisposable
{
    private const int GemsZone = 3;
    private const int ChestsZone = 5;
    private const int GoldenChest = 502;
    private const int Gems40 = 301;

    private readonly GameFixture game = new();

    private TestHost Host => game.Host;

    private static (int Gold, int Gems) Purse => (ServiceProvider.gameService.PlayerData.Gold, ServiceProvider.gameService.PlayerData.Gems);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_purchase_that_a_lost_link_cuts_off_is_whole_or_not_there()
    {
        game.SignUp("Willow");
        game.Execute("give Willow gold 5000");
        Host.Until(static () => Purse.Gold >= 5000);
        var before = Purse;

        Press();
        Host.Until(() => Purse != before);
        var after = (before.Gold - 1200, before.Gems + 40);
        Assert.Equal(after, Purse);

        // The answer is on its way, or not even the request has arrived.
        Press(isCut: true);
        game.UntilSeen<CanvasNotConnected>();
        var menu = Menu.Instance;
        Host.Seconds(0.5f);
        Host.Tap("Try again");
        Host.Until(() => Menu.Instance != menu && game.IsHome);
        Host.Seconds(1);

        Assert.Contains(Purse, new[] { after, (after.Item1 - 1200, after.Item2 + 40) });
    }

    [Fact]
    public void A_bought_chest_opens()
    {
        game.SignUp("Willow");
        game.Execute("give Willow gems 500");
        Host.Until(static () => Purse.Gems >= 500);
        MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = ChestsZone }, now: true);
        Host.Seconds(1);
        Host.Tap(Host.Find<StoreProductDisplayer>(static view => view.Type == GoldenChest));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<CanvasChest>().Find<TwoLineButton>(static button => button.ActiveInTree)!);
        game.UntilSeen<ChestAnimController>();
    }

    private void Press(bool isCut = false)
    {
        MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = GemsZone }, now: true);
        Host.Seconds(1);
        Host.Tap(Host.Find<StoreProductDisplayer>(static view => view.Type == Gems40));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<CanvasStoreInfo>().Find<PriceButton>()!);
        if (isCut)
            game.Execute("cut");
    }
}
