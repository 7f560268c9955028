using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Seasons;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>How the player's towers look, and the emotes that are said in battle.</summary>
internal sealed class EmotesDeck : Node
{
    private const int None = -1;
    private const int Places = 4;
    private const float TileSize = 158;
    private const float scaleEmoteDisplayers = 0.655f;

    private readonly FlowLayoutGroup towerCollectionContainer = Board(222 / 2);
    private readonly FlowLayoutGroup deckBoard = Board(94);
    private readonly FlowLayoutGroup emoteCollectionContainer = Emotes();
    private readonly FlowLayoutGroup emoteMissingContainer = Emotes();
    private readonly Node emoteCollectionTitle = Title(Words.YourEmotes);
    private readonly Node emoteMissingTitle = Title(Words.NotFoundYet);
    private readonly Column parentContainers = new() { Name = "Others", FitsHeight = true };
    private readonly BlockButton buttonTowerInfo = Kit.Round(Signs.Info);
    private readonly Hint popUpSkinsInfo = Kit.Hint(Words.TowersAreLooks);
    private readonly EmoteSelection emoteSelection = new() { IgnoresLayout = true };
    private readonly EmoteToUse emoteToUse = new();
    private readonly Node placing = new Node { Name = "Placing", Active = false }.High(400);
    private readonly Column content = new() { Name = "Content", Padding = new(12, 0, 12, 40) };
    private readonly ScrollView view;
    private readonly ScrollGlide glide;

    private readonly EmoteDisplayer[] emoteDisplayers = new EmoteDisplayer[Places];

    /// <summary>Below the board: one of each emote that there is.</summary>
    private readonly Dictionary<int, EmoteDisplayer> emotesDisplayers = [];
    private readonly Dictionary<int, TowerSkinDisplayer> towerSkinsDisplayers = [];

    /// <summary>Towers that the season pass offers, with their tiers.</summary>
    private readonly Dictionary<int, int> tiers = [];

    private readonly List<int> emoteDeck = [];
    private bool initialized;
    private bool objectsInstantiated;

    public EmotesDeck()
    {
        var towersTitle = Title(Words.YourTowers);
        towersTitle.Add(buttonTowerInfo.Place(628, 2, 58, 62));
        placing.Add(new ImageHSBA(MenuPictures.ChestRays).Place(148, 0, 400, 400),
            Kit.Title(Words.WhichEmoteGoes, 36).Place(28, 14, 640, 60), emoteToUse.Place(258, 110, 180, 180));
        emoteToUse.AutoHide.rectTransformsToCheck.Add(deckBoard);
        parentContainers.Add(emoteCollectionTitle, emoteCollectionContainer, emoteMissingTitle, emoteMissingContainer);
        content.Add(towersTitle, towerCollectionContainer, Title(Words.ForBattles), deckBoard, parentContainers, placing, emoteSelection, popUpSkinsInfo);
        view = new(content);
        glide = new(view);
        Add(view, glide);
        buttonTowerInfo.onClick += () => popUpSkinsInfo.Toggle(buttonTowerInfo);
    }

    private static IGameService Game => ServiceProvider.gameService;

    /// <summary>Once, when the player is known. The pictures are made when they are first looked at.</summary>
    public void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        this.Listen(MessageTypes.UpdateData, RefreshPlayerData);

        var player = Game.PlayerData;
        emoteDeck.AddRange(player.EmoteDeck.Where(player.InventoryEmotes.Contains).Take(Places));
        if (emoteDeck.Count != player.EmoteDeck.Count)
            Save();
        if (player.InventoryTowerSkins.Count > 0 && !player.InventoryTowerSkins.Contains(player.TowerSkin))
            Game.ChangeTowerSkin(player.InventoryTowerSkins[0]);
        if (ActiveInTree)
            Build();
    }

    /// <summary>The player looks elsewhere.</summary>
    public void Hide()
    {
        if (!initialized)
            return;
        Save();
        if (!objectsInstantiated)
            return;
        foreach (var tile in emoteDisplayers)
        {
            if (tile.Playing)
                tile.PlayIdle();
        }
    }

    protected override void Appeared()
    {
        if (initialized)
            Build();
    }

    protected override void Vanished() => Hide();

    /// <summary>The emotes on the board breathe, each in its own time.</summary>
    protected override void Update()
    {
        if (!objectsInstantiated)
            return;
        for (var i = 0; i < emoteDisplayers.Length; i++)
            emoteDisplayers[i].Scale = new(1 + 0.012f * MathF.Sin((float)(Stage.RealTime * 2.4 % (2 * Math.PI)) + i * 1.3f));
    }

    private static Node Title(Words word)
    {
        var title = new Node { Name = "Title" }.High(66);
        title.Add(Kit.Title(word, 30).On(SKTextAlign.Left).Fill(left: 16, top: 4));
        return title;
    }

    private static FlowLayoutGroup Board(float plank)
    {
        var board = new FlowLayoutGroup { SpacingX = 10, SpacingY = 10, Padding = new(17, 15, 12, 19), FitsHeight = true };
        board.Add(new ImageHSBA(Sprites.Planks(plank, radius: 26)) { Name = "Board", IgnoresLayout = true });
        return board;
    }

    private static FlowLayoutGroup Emotes() => new() { SpacingX = 9, SpacingY = 9, Padding = new(16, 0, 8, 0), FitsHeight = true };

    private void Build()
    {
        if (objectsInstantiated)
            return;
        objectsInstantiated = true;
        var player = Game.PlayerData;
        foreach (var skin in player.InventoryTowerSkins)
            AddTower(skin);
        if (!Singleton.Instance.IsTutorialRunning)
            AddTowersOfThePass();

        foreach (var definition in EmoteData.List)
        {
            var tile = new EmoteDisplayer().Sized(TileSize * scaleEmoteDisplayers, TileSize * scaleEmoteDisplayers);
            emotesDisplayers[definition.Type] = tile;
            var isOwned = player.InventoryEmotes.Contains(definition.Type);
            (isOwned ? emoteCollectionContainer : emoteMissingContainer).Add(tile);
            tile.Initialize(isOwned ? OnClickEmoteCollection : OnClickEmoteMissing, definition.Type);
            tile.SetButtonAnimation(isOwned);
            if (!isOwned)
                tile.PlayIdle(grayscale: true);
        }

        for (var i = 0; i < Places; i++)
            emoteDisplayers[i] = new EmoteDisplayer().Sized(TileSize, TileSize);
        deckBoard.Add(emoteDisplayers);
        emoteSelection.Initialize(OnClickUseEmote, () => glide.Reveal(emoteSelection));
        emoteToUse.Initialized(OnShowEmoteToUse, OnHideEmoteToUse);
        ShowTowers();
        ShowDeck();
    }

    private void AddTower(int skin)
    {
        if (towerSkinsDisplayers.ContainsKey(skin) || !TowerSkinData.TryGet(skin, out _))
            return;
        var tile = new TowerSkinDisplayer().Sized(214, 222);
        tile.Initialize(OnClickTowerSkin, skin);
        towerSkinsDisplayers[skin] = tile;
        towerCollectionContainer.Add(tile);
    }

    private void AddTowersOfThePass()
    {
        foreach (var (i, tier) in SeasonData.Current.Tiers.Index())
        {
            if (tier.PassRewards.FirstOrDefault()?.GetReward(Game.Season?.Pass, i) is not { Content: ContentTypes.TowerSkin } reward || towerSkinsDisplayers.ContainsKey(reward.Type))
                continue;
            AddTower(reward.Type);
            tiers[reward.Type] = i;
        }
    }

    private void ShowTowers()
    {
        var player = Game.PlayerData;
        foreach (var (skin, tile) in towerSkinsDisplayers)
        {
            var isOwned = player.InventoryTowerSkins.Contains(skin);
            tile.Refresh(grayscaleMiniature: !isOwned, activeCircle: isOwned, grayscaleCircle: skin != player.TowerSkin);
        }
    }

    private void ShowDeck()
    {
        for (var i = 0; i < Places; i++)
        {
            var tile = emoteDisplayers[i];
            tile.Initialize(OnClickEmoteDeck, i < emoteDeck.Count ? emoteDeck[i] : None);
            tile.SetButtonAnimation(i < emoteDeck.Count);
            if (i >= emoteDeck.Count)
                tile.SetEmptlyDeck();
        }

        var isAnyLeft = false;
        foreach (var (emote, tile) in emotesDisplayers)
        {
            if (tile.Parent != emoteCollectionContainer)
                continue;
            tile.Active = !emoteDeck.Contains(emote);
            isAnyLeft |= tile.Active;
        }

        emoteCollectionContainer.Active = emoteCollectionTitle.Active = isAnyLeft;
        emoteMissingContainer.Active = emoteMissingTitle.Active = emoteMissingContainer.Children.Count > 0;
    }

    private void Save() => Game.SaveEmoteDeck(emoteDeck);

    private void OnClickTowerSkin(TowerSkinDisplayer tile)
    {
        var player = Game.PlayerData;
        if (!player.InventoryTowerSkins.Contains(tile.Type))
        {
            // Its tier, counted from 1.
            MessageManager.SendMessage(MessageTypes.ShowCanvasVelkinPass, new IntMessage { value = tiers[tile.Type] + 1 }, now: true);
            return;
        }

        if (towerSkinsDisplayers.TryGetValue(player.TowerSkin, out var before))
            before.Refresh(grayscaleMiniature: false, activeCircle: true, grayscaleCircle: true);
        tile.Refresh(grayscaleMiniature: false, activeCircle: true, grayscaleCircle: false);
        tile.Pop(0.9f);
        Game.ChangeTowerSkin(tile.Type);
    }

    private void OnClickEmoteCollection(EmoteDisplayer tile) => emoteSelection.Show(tile);

    private void OnClickEmoteMissing(EmoteDisplayer tile)
    {
        Singleton.Instance.FloatingTextManager.Show(Words.CollectEmotesToUse, tile.Position, this);
        tile.PlayMain(grayscale: true);
    }

    private void OnClickUseEmote(EmoteDisplayer chosen)
    {
        if (chosen.EmotePrefabData == null)
            return;
        if (emoteDeck.Count >= Places)
        {
            emoteToUse.Show(chosen.EmoteId, chosen.EmotePrefabData);
            return;
        }

        emoteDeck.Add(chosen.EmoteId);
        ShowDeck();
        var tile = emoteDisplayers[emoteDeck.Count - 1];
        tile.Pop();
        tile.PlayMain();
        Save();
    }

    private void OnClickEmoteDeck(EmoteDisplayer tile)
    {
        if (emoteToUse.Active && tile.EmoteId != None)
        {
            emoteDeck[Array.IndexOf(emoteDisplayers, tile)] = emoteToUse.EmoteId;
            emoteToUse.Hide();
            ShowDeck();
            tile.Pop();
            Save();
        }

        tile.PlayMain();
    }

    private void OnShowEmoteToUse()
    {
        parentContainers.Active = false;
        placing.Active = true;
        glide.Reveal(placing);
    }

    private void OnHideEmoteToUse()
    {
        parentContainers.Active = true;
        placing.Active = false;
    }

    private void RefreshPlayerData()
    {
        var player = Game.PlayerData;
        var isOther = !emoteDeck.SequenceEqual(player.EmoteDeck.Take(Places));
        if (isOther)
        {
            // The server has refused a change.
            emoteDeck.Clear();
            emoteDeck.AddRange(player.EmoteDeck.Take(Places));
        }

        if (!objectsInstantiated)
            return;
        foreach (var skin in player.InventoryTowerSkins)
            AddTower(skin);
        ShowTowers();
        var isFound = false;
        foreach (var emote in player.InventoryEmotes)
        {
            if (!emotesDisplayers.TryGetValue(emote, out var tile) || tile.Parent != emoteMissingContainer)
                continue;
            isFound = true;
            tile.Initialize(OnClickEmoteCollection, emote);
            tile.PlayIdle();
            emoteCollectionContainer.Add(tile);
        }

        if (isFound || isOther)
            ShowDeck();
    }
}
