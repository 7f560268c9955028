using Engine;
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
public sealed class AnalyticsListener(AnalyticsSender sender) : Node
{
    protected override void Created()
    {
        this.Listen<IntMessage>(MessageTypes.TutorialStep, step => sender.LogEvent($"tutorial_step_{step.value}"));
        this.Listen<ObjectsMessage>(MessageTypes.AnalyticsSignUp, OnSignUp);
        this.Listen<ObjectsMessage>(MessageTypes.AnalyticsBuyItem, OnTryBuyItem);
        this.Listen<ObjectsMessage>(MessageTypes.AnalyticsSendCards, OnSendCards);
        this.Listen<ObjectsMessage>(MessageTypes.AnalyticsOpenChest, OnOpenChest);
        this.Listen<IntMessage>(MessageTypes.AnalyticsCardUpgraded, OnCardUpgraded);
        this.Listen<EventMessage>(MessageTypes.ReferralReward, OnReferralReward);
        this.Listen<IntMessage>(MessageTypes.UnlockChest, OnUnlockChest);
        this.Listen(MessageTypes.AnalyticsLogin, () => sender.LogEvent("login", "name", ServiceProvider.gameService.ProfileData.Name));
        this.Listen<BoolMessage>(MessageTypes.GoogleSignInResult, isSignedIn => sender.LogEvent(isSignedIn.value ? "login_google_true" : "login_google_false"));
        Report(MessageTypes.GoogleLoginDifferentAccount, "login_google_different_account");
        Report(MessageTypes.AnalyticsGoogleChangeAccount, "login_google_change_account");
        Report(MessageTypes.SaveDecks, "save_decks");
        Report(MessageTypes.SendChat, "send_chat");
        this.Listen<MatchRequest>(MessageTypes.MatchRequest, request => sender.LogEvent("match_request", "type", $"{request.MatchType}"));
        this.Listen<MatchResponse>(MessageTypes.MatchResponse, match => sender.LogEvent(match == null ? "match_response_none" : "match_response_found"));
        Report(MessageTypes.MatchRequestCancel, "match_request_cancel");
        Report(MessageTypes.Ranking, "get_ranking");
        this.Listen<DataMessage>(MessageTypes.BuyItemResult, OnBuyItemResult);
        this.Listen<BattleResultMessage>(MessageTypes.BattleResult, OnBattleResult);
        this.Listen(MessageTypes.IncorrectVersion, () => sender.LogEvent("incorrect_version", "version", Const.CLIENT_VERSION));
        Report(MessageTypes.ServerMaintenance, "server_maintenance");
        this.Listen<ObjectsMessage>(MessageTypes.AnalyticsBattleStart, OnBattleStart);
        this.Listen<IntMessage>(MessageTypes.ArenaLevelUp, level => sender.LogEvent($"arena_level_up_{level.value}"));
    }

    private static Dictionary<string, object> Map(ObjectsMessage message) => new((IDictionary<string, object>)message.objectValue!);

    /// <summary>Reports are in one language, whatever the player reads.</summary>
    private static string First(Words? name) => name?.texts[0] ?? "";

    private static string ChestName(int type) => type != 0 && ConfigExtraData.TryGetChest(type, out var chest) ? First(chest.chestName) : "";

    private void Report(MessageTypes type, string name) => this.Listen(type, () => sender.LogEvent(name));

    private void OnSignUp(ObjectsMessage message)
    {
        sender.LogSignUpEvent();
        sender.LogEvent("sign_up", "name", message.objectValue!);
    }

    private void OnTryBuyItem(ObjectsMessage message)
    {
        if (message.objectValue is StoreProductState product)
            sender.LogEvent($"try_buy_product_{product.Type}", GetProductStateParameters(product));
    }

    private void OnBuyItemResult(DataMessage message)
    {
        var result = message.BuyItem;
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

    private void OnSendCards(ObjectsMessage message)
    {
        var parameters = Map(message);
        parameters.Remove("win", out var win);
        if (ConfigExtraData.TryGetCard((int)parameters["type"], out var card))
            parameters["name"] = First(card.cardName);
        sender.LogEvent(win is true ? "card_win" : "card_used", parameters);
    }

    private void OnOpenChest(ObjectsMessage message)
    {
        var parameters = Map(message);
        if (ConfigExtraData.TryGetChest((int)parameters["type"], out var chest))
            parameters["name"] = First(chest.chestName);
        sender.LogEvent("chest_opened", parameters);
    }

    private void OnCardUpgraded(IntMessage message)
    {
        var type = message.value;
        if (!ConfigExtraData.TryGetCard(type, out var card))
            return;
        sender.LogEvent("card_upgrade", new Dictionary<string, object>
        {
            ["type"] = type,
            ["name"] = First(card.cardName),
            ["level"] = ServiceProvider.gameService.ProfileData.Cards[type].Level,
        });
    }

    private void OnReferralReward(EventMessage news)
    {
        if (news.Referral.IsReferred)
            sender.LogEvent("reward_referred", "amount", ConfigData.config.ReferredReward);
        else
            sender.LogEvent("reward_referrer", "amount", ConfigData.config.ReferrerReward);
    }

    private void OnUnlockChest(IntMessage message)
    {
        var type = message.value;
        if (ConfigExtraData.TryGetChest(type, out var chest))
            sender.LogEvent("unlock_chest", new Dictionary<string, object> { ["type"] = type, ["chest"] = First(chest.chestName) });
    }

    private void OnBattleResult(BattleResultMessage result)
    {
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

    private void OnBattleStart(ObjectsMessage message)
    {
        sender.LogEvent("battle_start", Map(message));
        sender.SetCurrentScreen("BattleManager_Battle", "BattleManager");
    }
}
