using Engine;
using Google.Protobuf;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Store.StoreState.Types;

namespace OrvClient;

/// <summary>Turns what the game tells itself into reports about how it is played.</summary>
public sealed class AnalyticsListener : Node
{
    private readonly AnalyticsSender sender;
    private readonly (MessageTypes Type, MessageHandlerDelegate Handler)[] listeners;

    public AnalyticsListener(AnalyticsSender sender)
    {
        this.sender = sender;
        listeners =
        [
            (MessageTypes.TutorialStep, message => sender.LogEvent($"tutorial_step_{Number(message)}")),
            (MessageTypes.AnalyticsSignUp, OnSignUp),
            (MessageTypes.AnalyticsBuyItem, OnTryBuyItem),
            (MessageTypes.AnalyticsSendCards, OnSendCards),
            (MessageTypes.AnalyticsOpenChest, OnOpenChest),
            (MessageTypes.AnalyticsCardUpgraded, OnCardUpgraded),
            (MessageTypes.ReferralReward, OnReferralReward),
            (MessageTypes.UnlockChest, OnUnlockChest),
            (MessageTypes.AnalyticsLogin, _ => sender.LogEvent("login", "name", ServiceProvider.gameService.ProfileData.Name)),
            (MessageTypes.GoogleSignInResult, message => sender.LogEvent(((BoolMessage)message!).value ? "login_google_true" : "login_google_false")),
            (MessageTypes.GoogleLoginDifferentAccount, Event("login_google_different_account")),
            (MessageTypes.AnalyticsGoogleChangeAccount, Event("login_google_change_account")),
            (MessageTypes.SaveDecks, Event("save_decks")),
            (MessageTypes.SendChat, Event("send_chat")),
            (MessageTypes.MatchRequest, message => sender.LogEvent("match_request", "type", $"{((MatchRequest)message!).MatchType}")),
            (MessageTypes.MatchResponse, message => sender.LogEvent(message == null ? "match_response_none" : "match_response_found")),
            (MessageTypes.MatchRequestCancel, Event("match_request_cancel")),
            (MessageTypes.Ranking, Event("get_ranking")),
            (MessageTypes.BuyItemResult, OnBuyItemResult),
            (MessageTypes.BattleResult, OnBattleResult),
            (MessageTypes.IncorrectVersion, _ => sender.LogEvent("incorrect_version", "version", Const.CLIENT_VERSION)),
            (MessageTypes.ServerMaintenance, Event("server_maintenance")),
            (MessageTypes.AnalyticsBattleStart, OnBattleStart),
            (MessageTypes.ArenaLevelUp, message => sender.LogEvent($"arena_level_up_{Number(message)}")),
        ];
    }

    protected override void Created()
    {
        foreach (var (type, handler) in listeners)
            MessageManager.AttachListener(type, handler);
    }

    protected override void Destroyed()
    {
        foreach (var (type, handler) in listeners)
            MessageManager.DetachListener(type, handler);
    }

    private static int Number(IMessage? message) => ((IntMessage)message!).value;

    private static Dictionary<string, object> Map(IMessage? message) => new((IDictionary<string, object>)((ObjectsMessage)message!).objectValue!);

    /// <summary>Reports are in one language, whatever the player reads.</summary>
    private static string First(Words? name) => name?.texts[0] ?? "";

    private static string ChestName(int type) => type != 0 && ConfigExtraData.TryGetChest(type, out var chest) ? First(chest.chestName) : "";

    private MessageHandlerDelegate Event(string name) => _ => sender.LogEvent(name);

    private void OnSignUp(IMessage? message)
    {
        sender.LogSignUpEvent();
        sender.LogEvent("sign_up", "name", ((ObjectsMessage)message!).objectValue!);
    }

    private void OnTryBuyItem(IMessage? message)
    {
        if (((ObjectsMessage)message!).objectValue is StoreProductState product)
            sender.LogEvent($"try_buy_product_{product.Type}", GetProductStateParameters(product));
    }

    private void OnBuyItemResult(IMessage? message)
    {
        var result = ((DataMessage)message!).BuyItem;
        if (ServiceProvider.gameService.StoreState.Products.TryGetValue(result.Id, out var product))
            sender.LogEvent($"buy_product_{product.Type}_{result.Response}", GetProductStateParameters(product));
    }

    private static Dictionary<string, object> GetProductStateParameters(StoreProductState product)
    {
        var parameters = new Dictionary<string, object>();
        foreach (var (i, item) in product.ItemStates.Index())
        {
            switch (item.ContentType)
            {
                case ContentTypes.Chests:
                    Add("chest", (ChestTypes)item.Item);
                    break;
                case ContentTypes.Cards:
                    Add("card", (CardTypes)item.Item);
                    parameters[$"[{i}]card_amount"] = item.Amount;
                    break;
                case ContentTypes.Gold:
                    parameters[$"[{i}]gold_amount"] = item.Amount;
                    break;
                case ContentTypes.Gems:
                    parameters[$"[{i}]gems_amount"] = item.Amount;
                    break;
                case ContentTypes.Avatar:
                    Add("avatar", (AvatarTypes)item.Item);
                    break;
                case ContentTypes.TeamColor:
                    Add("teamcolor", (TeamColorTypes)item.Item);
                    break;
                case ContentTypes.Emote:
                    Add("emote", (EmoteTypes)item.Item);
                    break;
                case ContentTypes.TowerSkin:
                    Add("towerskin", (TowerSkinTypes)item.Item);
                    break;
                case ContentTypes.SeasonPass:
                    break;
                default:
                    Log.Error($"GetProductStateParameters - ItemTypes not implemented: {item.ContentType}");
                    break;
            }

            void Add<T>(string kind, T type) where T : struct, Enum
            {
                parameters[$"[{i}]{kind}_type"] = item.Item;
                parameters[$"[{i}]{kind}_name"] = $"{type}";
            }
        }

        return parameters;
    }

    private void OnSendCards(IMessage? message)
    {
        var parameters = Map(message);
        parameters.Remove("win", out var win);
        if (ConfigExtraData.TryGetCard((int)parameters["type"], out var card))
            parameters["name"] = First(card.cardName);
        sender.LogEvent(win is true ? "card_win" : "card_used", parameters);
    }

    private void OnOpenChest(IMessage? message)
    {
        var parameters = Map(message);
        if (ConfigExtraData.TryGetChest((int)parameters["type"], out var chest))
            parameters["name"] = First(chest.chestName);
        sender.LogEvent("chest_opened", parameters);
    }

    private void OnCardUpgraded(IMessage? message)
    {
        var type = Number(message);
        if (!ConfigExtraData.TryGetCard(type, out var card))
            return;
        sender.LogEvent("card_upgrade", new Dictionary<string, object>
        {
            ["type"] = type,
            ["name"] = First(card.cardName),
            ["level"] = ServiceProvider.gameService.ProfileData.Cards[type].Level,
        });
    }

    private void OnReferralReward(IMessage? message)
    {
        if (((EventMessage)message!).Referral.IsReferred)
            sender.LogEvent("reward_referred", "amount", ConfigData.config.ReferredReward);
        else
            sender.LogEvent("reward_referrer", "amount", ConfigData.config.ReferrerReward);
    }

    private void OnUnlockChest(IMessage? message)
    {
        var type = Number(message);
        if (ConfigExtraData.TryGetChest(type, out var chest))
            sender.LogEvent("unlock_chest", new Dictionary<string, object> { ["type"] = type, ["chest"] = First(chest.chestName) });
    }

    private void OnBattleResult(IMessage? message)
    {
        var result = (BattleResultMessage)message!;
        var outcome = (BattleResults)result.result switch { BattleResults.Win => "win", BattleResults.Lose => "lose", _ => "draw" };
        sender.LogEvent($"battle_result_{outcome}", new Dictionary<string, object>
        {
            ["your_crystals"] = result.team0Point,
            ["enemy_crystals"] = result.team1Point,
            ["rating_delta"] = result.ratingDelta,
            ["chest_type"] = result.chestType,
            ["chest_name"] = ChestName(result.chestType),
            ["gold"] = result.gold,
            ["arena_level"] = result.arenaLevel,
            ["player_name"] = result.player_name,
            ["player_rating"] = result.player_rating,
            ["enemy_name"] = result.enemy_name,
            ["enemy_rating"] = result.enemy_rating,
        });
    }

    private void OnBattleStart(IMessage? message)
    {
        sender.LogEvent("battle_start", Map(message));
        sender.SetCurrentScreen("BattleManager_Battle", "BattleManager");
    }
}
