using Simulation.Messages;
using Simulation.Store;

namespace Content.Validation;

/// <summary>Whatever a collection shows, somebody can come to own.</summary>
internal static class ReachRules
{
    public static IEnumerable<string> Faults(ContentPack pack) =>
    [
        .. pack.Cards.Data.Values
            .Where(card => !card.ComingSoon && card.StartAmount == 0 && !IsInChests(card.RarityType, card.AvailableAtArena, pack))
            .Select(card => Fault(ContentTypes.Cards, card.Type)),
        .. pack.Avatars.Data.Values
            .Where(avatar => !IsFaceOfCard(avatar.GetFromCardType, pack) && !IsHandedOut(ContentTypes.Avatar, avatar.Type, avatar.AvailableInStore, pack))
            .Select(avatar => Fault(ContentTypes.Avatar, avatar.Type)),
        .. pack.Emotes.Data.Values
            .Where(emote => !emote.GiveAtStart && !IsHandedOut(ContentTypes.Emote, emote.Type, emote.AvailableInStore, pack))
            .Select(emote => Fault(ContentTypes.Emote, emote.Type)),
        .. pack.Colours.Data.Values
            .Where(colour => !colour.GiveAtStart && !IsHandedOut(ContentTypes.TeamColor, colour.Type, colour.AvailableInStore, pack))
            .Select(colour => Fault(ContentTypes.TeamColor, colour.Type)),
        .. pack.Skins.Data.Values
            .Where(skin => !skin.GiveAtStart && !IsHandedOut(ContentTypes.TowerSkin, skin.Type, skin.AvailableInStore, pack))
            .Select(skin => Fault(ContentTypes.TowerSkin, skin.Type)),
    ];

    private static string Fault(ContentTypes content, int type) => $"Nobody can get {content} {type}";

    private static bool IsInChests(int rarity, int arena, ContentPack pack) =>
        pack.Arenas.Data.ContainsKey(arena)
        && pack.Chests.Data.Values.Any(chest => chest.FutureChestAmount > 0 && chest.RarityParameters.TryGetValue(rarity, out var share) && share.MaxStacks > 0);

    private static bool IsFaceOfCard(int card, ContentPack pack) => pack.Cards.Data.TryGetValue(card, out var data) && !data.ComingSoon;

    private static bool IsHandedOut(ContentTypes content, int type, bool isForSale, ContentPack pack) =>
        Rewards(pack).Any(reward => reward.Content == content && reward.Type == type) || IsSold(content, type, isForSale, pack.Store);

    /// <summary>On the road, for a challenge, and in the season of any month.</summary>
    private static IEnumerable<PotentialReward> Rewards(ContentPack pack) =>
        pack.Road.Rewards.SelectMany(step => step.Elements)
            .Concat(pack.Config.DailyChallenges.PotentialChallenges.Values.Select(challenge => challenge.Reward))
            .Concat(pack.SeasonEditor.TierTemplates.SelectMany(tier => tier.FreeTemplates.Concat(tier.PassTemplates)).SelectMany(template => template.Elements))
            .SelectMany(Choices);

    private static IEnumerable<PotentialReward> Choices(RewardElement element) =>
        element.PotentialRewards.SelectMany(reward => reward.PickerElements.SelectMany(Choices).Prepend(reward));

    /// <summary>As a product of its own, or as one that is drawn from all that may be sold.</summary>
    private static bool IsSold(ContentTypes content, int type, bool isForSale, StoreCollection store) =>
        store.Items.Values
            .Where(item => item.ContentType == content)
            .Select(item => item.AvatarParameters ?? item.EmoteParameters ?? item.TeamColorParameters ?? item.TowerSkinParameters)
            .Any(offer => offer.Fixed ? offer.Type == type : isForSale);
}
