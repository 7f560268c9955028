using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Inventory;

namespace OrvClient.UI;

/// <summary>The store and its windows, alone.</summary>
internal static class StorePages
{
    public static readonly (string Name, Func<Node> Build)[] All =
    [
        ("Store", static () => Said(MessageTypes.UpdateData)),
        ("Store below", static () => Said(MessageTypes.UpdateData, MessageTypes.GoToStore)),
        ("Store closed", static () => new ClosedMarket()),
        ("Store offer", static () =>
        {
            // Comes with each login, also to somebody who has just seen it.
            ServiceProvider.host.Platform.RemoteConfiguration.SetDefaults(new Dictionary<string, string> { ["store_interstitial_frecuency"] = "1" });
            ServiceProvider.host.Platform.Preferences.Delete(PreferenceKeys.OfferShown);
            return Said(MessageTypes.LoginSucceeded);
        }),
        ("Season pass offer", static () => Said(MessageTypes.UpdateData, MessageTypes.ShowPopUpVelkinPass)),
        ("Season pass for who owns it all", static () =>
        {
            var player = ServiceProvider.gameService.PlayerData;
            player.InventoryAvatars.Add(AvatarData.Data.Keys);
            player.InventoryEmotes.Add(EmoteData.Data.Keys);
            player.InventoryTowerSkins.Add(TowerSkinData.Data.Keys);
            return Said(MessageTypes.UpdateData, MessageTypes.ShowPopUpVelkinPass);
        }),
        ("Buy a card", static () => Info(602, isOffer: false)),
        ("Buy an offer", static () => Info(1301, isOffer: true)),
        ("Buy the pass with gold", static () =>
        {
            var products = ServiceProvider.gameService.StoreState.Products;
            products[1201].ItemStates.Add(products[402].ItemStates);
            return Info(1201, isOffer: true);
        }),
        ("Chests of the store", static () => Shown(new CanvasContentChestsInfo(), MessageTypes.ShowContentChestsInfo,
            new ListMessage { list = [(int)ChestTypes.Silver, (int)ChestTypes.Gold, (int)ChestTypes.Magical] })),
        ("Chances of chests", static () => new CanvasProbabilitiesChestInfo()),
        ("Not enough gold", static () => Shown(new CanvasBuyGold(), MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = ServiceProvider.gameService.PlayerData.Gold + 240, resulAction = static _ => { } })),
        ("Not enough gold for gems", static () => Shown(new CanvasBuyGold(), MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = ServiceProvider.gameService.PlayerData.Gold + 240 })),
        ("Not enough gems", static () => Shown(new CanvasBuyGems(), MessageTypes.NotEnoughGems, new IntMessage { value = ServiceProvider.gameService.PlayerData.Gems + 30 })),
        ("Gems from gifts", static () => Shown(new CanvasBuyGems(), MessageTypes.NotEnoughGems, new IntMessage { value = ServiceProvider.gameService.PlayerData.Gems + 240 })),
    ];

    private static Node Said(params MessageTypes[] types)
    {
        var screen = new Node { Name = "Screen" };
        screen.Add(new CanvasStore(), new CanvasStoreInfo(), new CanvasContentChestsInfo(), new CanvasProbabilitiesChestInfo(), new CanvasBuyGold(), new CanvasBuyGems());
        return new Shown<Node>(screen, _ =>
        {
            foreach (var type in types)
                MessageManager.SendMessage(type, type == MessageTypes.GoToStore ? new IntMessage { value = (int)StoreZoneTypes.Emotes } : null, now: true);
        });
    }

    private static Node Info(int product, bool isOffer) => Shown(
        new CanvasStoreInfo(), MessageTypes.ShowStoreInfo, new StoreInfoMessage { productState = ServiceProvider.gameService.StoreState.Products[product], isOffer = isOffer });

    private static Node Shown(Node window, MessageTypes type, MessageBase message) =>
        new Shown<Node>(window, _ => MessageManager.SendMessage(type, message, now: true));
}
