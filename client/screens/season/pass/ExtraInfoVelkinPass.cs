using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>A button that tells what the pass brings over the whole season.</summary>
internal sealed class ExtraInfoVelkinPass : UI
{
    private static readonly Rarity[] rarities = [Rarity.Rare, Rarity.Epic, Rarity.Legendary];

    private readonly Window popUpInfo = new();
    private readonly LanguageUpdater languagePerkBonusBank = Kit.Text(Words.PotForGold, 30);
    private readonly Label[] textsRaritiesCards = [.. rarities.Select(static _ => Kit.BrightValue("", 42))];
    private readonly Node[] iconsRarities;
    private int arenaLevel = -1;

    public ExtraInfoVelkinPass()
    {
        iconsRarities = [.. rarities.Select((rarity, i) => new CardBack(rarity, textsRaritiesCards[i], top: 92, bottom: 12).Place(0, 0, 124, 160))];
        var cards = Kit.Row(iconsRarities).High(164);
        cards.Spacing = 36;
        popUpInfo.Add(Kit.Frame(Words.WholeSeasonBrings, Kit.Strip(Kit.Icon(PassLook.Pot, 80), languagePerkBonusBank).High(108), Kit.QuietText(Words.CertainCards, 26), Kit.Tray(cards)));

        var button = Kit.Round(Signs.Info);
        button.onClick += OnClickPopUpInfo;
        Add(button.Fill());
    }

    private void OnClickPopUpInfo()
    {
        if (arenaLevel != ServiceProvider.gameService.ProfileData.ArenaLevel)
            Count();
        if (popUpInfo.Parent == null)
            popUpInfo.AddOver(this);
        popUpInfo.Show();
    }

    private void Count()
    {
        arenaLevel = ServiceProvider.gameService.ProfileData.ArenaLevel;
        languagePerkBonusBank.SetValue(0, $"{ConfigData.config.MaxBankGold}");
        var counts = new int[rarities.Length];
        foreach (var tier in SeasonData.Current.Tiers)
        {
            var reward = tier.PassRewards.FirstOrDefault()?.GetReward();
            if (reward?.Content == ContentTypes.Chests)
                CountChest(reward.Type, counts);
            else if (reward?.Content == ContentTypes.Cards)
                CountCard(reward, counts);
        }

        for (var i = 0; i < counts.Length; i++)
        {
            textsRaritiesCards[i].Text = $"x{counts[i]}";
            iconsRarities[i].Active = counts[i] >= 1;
        }
    }

    private void CountChest(int type, int[] counts)
    {
        if (!ChestData.TryGet(type, out var chest))
        {
            Log.Error($"[Initialize] reward.Type invalido: {type}");
            return;
        }

        if (arenaLevel >= chest.LevelData.Count)
        {
            Log.Error($"[Initialize] Nivel del cofre invalido: {arenaLevel}");
            return;
        }

        for (var i = 0; i < counts.Length; i++)
        {
            if (!chest.RarityParameters.TryGetValue(i + 1, out var parameters))
                continue;
            parameters.TryGetAmounts(chest.LevelData[arenaLevel].CardAmount, out var amount, out _);
            counts[i] += amount;
        }
    }

    private static void CountCard(PotentialReward reward, int[] counts)
    {
        if (!CardData.TryGet(reward.Type, out var card))
            Log.Error($"[Initialize] CardType invalido: {reward.Type}");
        else if (card.RarityType > 0)
            counts[card.RarityType - 1] += reward.Amount;
    }
}
