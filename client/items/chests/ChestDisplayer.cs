using Engine;
using Language;
using Simulation.Chests;
using Simulation.Ids;

namespace OrvClient.UI;

/// <summary>A chest with its name, wherever one is shown as an item. What else it tells is placed by its screen.</summary>
public class ChestDisplayer : UI
{
    private const double minValueToMakeChancesVisible = 0.05;

    private readonly ReboundButton button;
    private readonly ImageHSBA chestBase = new() { Name = "Base" };
    private readonly ImageHSBA chestTop = new() { Name = "Lid" };
    private int chestType;

    public Action<ChestDisplayer>? onClicked;

    // Only where a screen has placed them. Rarities count from rare.
    public LanguageUpdater? languageName;
    public LanguageUpdater? languageArena;
    public Label? textGold;
    public Label? textTotalCards;
    public Label[] textsRaritiesCards = [];
    public Node[] iconsRarities = [];

    public ChestDisplayer()
    {
        button = new(chestBase, chestTop);
        button.onClick += OnClick;
        Add(button);
    }

    public ChestPrefabData? ChestPrefabData { get; private set; }

    /// <summary>At least one card of some rarity is certain.</summary>
    public bool HasSpecialCards { get; private set; }
    public int SecondsToUnlock { get; private set; }

    /// <param name="chestLevel">The arena's level, from 0; -1 when that doesn't matter.</param>
    public void Initialize(Action<ChestDisplayer>? onClickAction, int type, int chestLevel)
    {
        if (!ConfigExtraData.TryGetChest(type, out var found))
        {
            Log.Error($"[Initialize] chestType invalido: {type}");
            return;
        }

        chestType = type;
        Initialize(onClickAction, found, chestLevel);
    }

    public void Initialize(Action<ChestDisplayer>? onClickAction, ChestPrefabData chestPrefabData, int chestLevel)
    {
        onClicked = onClickAction;
        button.Touchable = onClickAction != null;
        ChestPrefabData = chestPrefabData;
        HasSpecialCards = false;
        chestTop.Sprite = chestPrefabData.topClose;
        chestBase.Sprite = chestPrefabData.baseChest;
        if (languageName != null)
            languageName.Word = chestPrefabData.chestName;
        if (languageArena != null)
            languageArena.PostText = $" {chestLevel + 1}";
        LoadChestInfo(chestLevel, textGold, textTotalCards, textsRaritiesCards, iconsRarities, out _);
    }

    /// <summary>Fills labels with what the chest holds.</summary>
    public void LoadChestInfo(
        int chestLevel, Label? gold, Label? totalCards, Label[] raritiesCards, Node[] icons, out bool hasChancesOfLegendaryCard)
    {
        hasChancesOfLegendaryCard = false;
        if (!ChestData.TryGet(chestType, out var chest))
        {
            Log.Error($"[LoadChestInfo] chestType invalido: {chestType}");
            return;
        }

        SecondsToUnlock = chest.SecondsToUnlock;
        if (chestLevel < 0 || chestLevel >= chest.LevelData.Count)
            return;

        var level = chest.LevelData[chestLevel];
        if (gold != null)
            gold.Text = level.GoldMin == level.GoldMax ? $"{level.GoldMax}" : $"{level.GoldMin}-{level.GoldMax}";
        if (totalCards != null)
            totalCards.Text = $"x{level.CardAmount}";
        for (var i = 0; i < raritiesCards.Length; i++)
        {
            var rarity = i + 1;
            var (amount, chance) = (0, 0.0);
            if (chest.RarityParameters.TryGetValue(rarity, out var parameters))
                parameters.TryGetAmounts(level.CardAmount, out amount, out chance);
            hasChancesOfLegendaryCard |= rarity == (int)RarityTypes.Legendary && chance >= minValueToMakeChancesVisible;
            icons[i].Active = amount >= 1;
            if (amount < 1)
                continue;
            raritiesCards[i].Text = $"x{amount}";
            HasSpecialCards = true;
        }
    }

    public void OnClick() => onClicked?.Invoke(this);
}
