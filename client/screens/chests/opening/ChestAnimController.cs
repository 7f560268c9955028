using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Units;

namespace OrvClient.UI.Chest;

/// <summary>
/// The moment that every battle is played for. A chest stands there closed until the server has said what is in it, opens,
/// and gives one thing after the other; each press goes on. Chests that arrive meanwhile follow.
/// </summary>
public sealed partial class ChestAnimController : Window, IPointerDown
{
    private const int TapsToOpen = 3;

    /// <summary>After so long without an answer from the server, the closed chest goes away.</summary>
    private const float PatienceSeconds = 10;

    /// <summary>After so long without a press, the player is told to press the chest.</summary>
    private const float HintSeconds = 1.2f;

    /// <summary>Of the time that a thing takes to come out: before that, a press belongs to the one before.</summary>
    private const float DelaySkip = 0.2f;
    private const float SpitCheckPoint = 0.1f;

    private const float DurationShowAllCard = 0.9f;

    /// <summary>So long, quick presses that were meant for the chest don't reach the buttons that appear behind it.</summary>
    private const float CalmSeconds = 0.3f;

    private readonly ChestStage stage = new();
    private readonly LanguageUpdater textTap = Kit.Title(Words.TapToOpen, 44).Place(60, 560, 600, 64);
    private readonly Animator animator;
    private readonly Queue<Haul> chestsForOpen = [];

    private ChestState chestState;
    private CardState cardState;
    private Haul? content;
    private ChestPrefabData? chestPrefabData;
    private ChestConfig currentChest = ChestConfig.Of(0);
    private bool playing;
    private bool hasGold;
    private bool hasGems;
    private int index;
    private int totalItemsToDisplay;
    private int plusAmount;
    private int tapsReceived;
    private float spitTime;
    private float waited;
    private Sound? soundCard;
    private bool reproducedSoundFlipCardHit;

    public ChestAnimController()
    {
        closeOnClickOutside = executeAnimation = false;
        imageFogPopUp.Visible = false;
        animator = ChestMotions.Build(stage, this);
        // The tutorial follows what happens here.
        _ = new AnimatorEvents(animator) { sendOnStateExit = true };
        animator.Entered += OnStateEnter;
        animator.Exited += OnStateExit;
        // The cards on the stage are there to be looked at: every press belongs to the chest.
        textTap.Active = false;
        Add(stage, textTap, new Node { Name = "Touch", Touchable = true });
    }

    private static PlayerData PlayerData => ServiceProvider.gameService.PlayerData;

    /// <summary>A press goes on, wherever it is and whatever moves.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        switch (chestState)
        {
            case ChestState.WaitingTap:
                textTap.Active = false;
                waited = 0;
                animator.SetTrigger(ChestMotions.Tap);
                if (tapsReceived < TapsToOpen)
                {
                    tapsReceived++;
                    chestState = ChestState.Shake;
                    break;
                }

                chestState = ChestState.Opening;
                animator.SetBool(ChestMotions.ReadyToOpen, true);
                break;

            case ChestState.Opening:
                animator.SetTrigger(ChestMotions.Tap);
                break;

            case ChestState.Closing:
                animator.SetTrigger(ChestMotions.Tap);
                stage.HurryContainer();
                break;

            case ChestState.Idle:
            case ChestState.Spiting when spitTime >= ChestMotions.SpitSeconds * DelaySkip:
                GoOn();
                break;

            case ChestState.Closed:
                chestState = ChestState.Exit;
                break;
        }
    }

    protected override void Created()
    {
        this.Listen<ChestContents>(MessageTypes.OpenChestContent, WaitForContent);
        this.Listen<IntMessage>(MessageTypes.ShowOpenChest, InitChestOpenAnim);
        this.Listen(MessageTypes.LoginSucceeded, () => Stage.Add(new Rehearsal(this)));
    }

    protected override void Update()
    {
        base.Update();
        switch (chestState)
        {
            case ChestState.Spiting:
                spitTime += Stage.RealDelta;
                break;

            case ChestState.WaitingServer:
                waited += Stage.RealDelta;
                if (waited >= PatienceSeconds)
                    GiveUp(Words.ChestTakesTooLong);
                break;

            case ChestState.WaitingTap:
                waited += Stage.RealDelta;
                if (!textTap.Active && waited >= HintSeconds)
                {
                    textTap.Active = true;
                    textTap.Pop(0.6f);
                }

                break;

            case ChestState.Exit:
                ResetController();
                OnEndAnim();
                break;
        }
    }

    /// <summary>All windows may be put away at once, as when a battle begins. What was won is the player's all the same.</summary>
    protected override void Vanished()
    {
        ResetController();
        chestsForOpen.Clear();
        content = null;
    }

    public override void Restore()
    {
        base.Restore();
        if (!playing)
            Hide();
    }

    /// <summary>The player has asked for a chest; the answer is on its way.</summary>
    private void InitChestOpenAnim(IntMessage message)
    {
        if (!playing)
            Initialized(message.value, null);
    }

    private void WaitForContent(ChestContents? contents)
    {
        var haul = contents == null ? null : Unpack(contents);
        if (haul == null)
        {
            // Refused. Whatever is being shown goes on.
            if (playing && content == null)
                GiveUp(Words.ChestStaysClosed);
            return;
        }

        if (!playing)
            Initialized(contents!.Type, haul);
        else if (content == null)
            SetChestContent(haul);
        else
            chestsForOpen.Enqueue(haul);
        this.Won(contents!);
    }

    /// <summary>What of the chest's contents can be shown; null when nothing can.</summary>
    private static Haul? Unpack(ChestContents contents)
    {
        var cards = contents.Cards.Where(static card => CardData.TryGet(card.Type, out _) && ConfigExtraData.TryGetCard(card.Type, out _)).ToArray();
        return cards.Length == 0 && contents.Gold <= 0 && contents.Gems <= 0
            ? null
            : new(contents, cards);
    }

    private void Initialized(int typeChest, Haul? haul)
    {
        if (!ConfigExtraData.TryGetChest(typeChest, out chestPrefabData))
        {
            Log.Error($"[Initialized] typeChest invalido: {typeChest}");
            return;
        }

        if (!IsOpen)
            Show();
        playing = true;
        Block(this);
        waited = 0;
        chestState = ChestState.WaitingServer;
        currentChest = ChestConfig.Of(typeChest);
        stage.Begin(chestPrefabData, currentChest);
        animator.SetInteger(ChestMotions.TypeEntryName, (int)currentChest.typeEntry);
        animator.SetInteger(ChestMotions.TypeOpeningName, (int)currentChest.typeOpening);
        PlayMusicChestOpening();
        if (haul != null)
            SetChestContent(haul);
    }

    private void SetChestContent(Haul haul)
    {
        content = haul;
        waited = 0;
        hasGold = haul.Contents.Gold > 0;
        hasGems = haul.Contents.Gems > 0;
        totalItemsToDisplay = haul.Cards.Length + (hasGold ? 1 : 0) + (hasGems ? 1 : 0);
        stage.Prepare(haul.Cards, totalItemsToDisplay);
        animator.SetBool(ChestMotions.HasContent, true);
        chestState = currentChest.typeOpening == TypeOpening.WithShake ? ChestState.WaitingTap : ChestState.Opening;
    }

    private void GiveUp(Words why)
    {
        chestState = ChestState.Exit;
        Singleton.Instance.FloatingTextManager.Show(why, Stage.ViewSize / 2);
    }

    /// <summary>The next thing, or the end; or what still moves is there at once.</summary>
    private void GoOn()
    {
        switch (cardState)
        {
            case CardState.Idle when totalItemsToDisplay == 0:
                animator.SetTrigger(ChestMotions.Tap);
                animator.SetBool(ChestMotions.Finish, true);
                chestState = ChestState.Closing;
                cardState = CardState.ShowingAll;
                break;

            case CardState.Idle:
                ShowNextItem();
                animator.Play(ChestMotions.SpitItem, ChestMotions.LAYER_CHEST, SpitCheckPoint);
                spitTime = ChestMotions.SpitSeconds * SpitCheckPoint;
                break;

            case CardState.ShowingCardClassic or CardState.PostShowingCardLegendary:
                animator.SetTrigger(ChestMotions.SkipCard);
                break;
        }
    }

    /// <summary>Gold first, then gems, then the cards.</summary>
    private void ShowNextItem()
    {
        var contents = content!.Contents;
        if (hasGold)
        {
            hasGold = false;
            ShowRiches(TypeItem.Gold, PlayerData.Gold, contents.Gold, Sounds.Coins, Palette.Gold);
        }
        else if (hasGems)
        {
            hasGems = false;
            ShowRiches(TypeItem.Gems, PlayerData.Gems, contents.Gems, Sounds.Gems, Palette.Pink);
        }
        else
        {
            ShowCard(content.Cards[index++]);
        }

        cardState = CardState.ShowingCardClassic;
        reproducedSoundFlipCardHit = false;
    }

    private void ShowRiches(TypeItem type, int total, int amount, Sound sound, Tone tone)
    {
        var card = Spit();
        animator.SetInteger(ChestMotions.TypeCardRarity, (int)RarityTypes.Normal);
        stage.TextCard.SetAppearanceAndSaveTexts(type, card, total, amount, (int)RarityTypes.Normal, typeCard: -1, level: -1, maxLevel: true);
        stage.Announce(Rarity.Common, tone.Light, isNew: false);
        (plusAmount, soundCard) = (amount, sound);
    }

    private void ShowCard(Card won)
    {
        var card = Spit();
        CardData.TryGet(won.Type, out var cardData);
        RarityData.TryGet(cardData!.RarityType, out var rarityData);
        // A state that doesn't know the card yet isn't written to: that is the server's business.
        var held = ServiceProvider.gameService.ProfileData.Cards.GetValueOrDefault(won.Type) ?? new Card { Type = won.Type, Level = 1, Amount = won.Amount };
        animator.SetInteger(ChestMotions.TypeCardRarity, cardData.RarityType);
        stage.TextCard.SetAppearanceAndSaveTexts(
            TypeItem.Card, card, held.Amount, won.Amount, cardData.RarityType, won.Type, held.Level, held.Level == rarityData?.MaxLevel);
        card.Face.TextCost.Text = $"{cardData.ElixirCost}";
        card.Face.Cost.Active = true;
        var rarity = (Rarity)cardData.RarityType;
        stage.Announce(rarity, CardFrame.Of(rarity).Light, content!.Contents.Discovered.Contains(won.Type));
        (plusAmount, soundCard) = (won.Amount, VoiceOf(cardData));
    }

    /// <summary>The first unit that the card brings says hello.</summary>
    private static Sound? VoiceOf(CardData card) =>
        card.EffectDefinition?.SpawnerParameters?.Units.FirstOrDefault() is { } unit && ConfigExtraData.TryGetUnit(unit.Type, out var look)
            ? look.unitSounds.GetValueOrDefault(UnitSubStates.Spawning)?.GetClip()
            : null;

    private BasicCardDisplay Spit()
    {
        stage.ShowCounter(--totalItemsToDisplay);
        if (chestState == ChestState.Opening)
            animator.SetBool(ChestMotions.Open, true);
        else
            animator.SetTrigger(ChestMotions.NextCard);
        // A press that came too late for the thing before isn't meant for this one.
        animator.ResetTrigger(ChestMotions.SkipCard);
        chestState = ChestState.Spiting;
        spitTime = 0;
        return stage.Spit();
    }

    private void OnStateEnter(AnimatorState state)
    {
        switch (state.Tag)
        {
            case ChestMotions.ChestEndOpening:
                stage.SetOpenChestCapSprite(chestPrefabData!.cofferTopOpen);
                stage.DeleteParticleSpecialOpeningChest();
                Singleton.Instance.SoundPlayer.StopSound(currentChest.clipOpening);
                PlaySoundChestOpen();
                break;

            case ChestMotions.ChestIdle:
                spitTime = 0;
                chestState = ChestState.Idle;
                break;

            case ChestMotions.CardShowPostLegendary:
                cardState = CardState.PostShowingCardLegendary;
                break;

            case ChestMotions.CardShowAll:
                ShowAll();
                break;

            case ChestMotions.ChestClose:
                chestState = ChestState.Closing;
                break;
        }
    }

    private void OnStateExit(AnimatorState state)
    {
        switch (state.Tag)
        {
            case ChestMotions.ChestShake:
                chestState = ChestState.WaitingTap;
                break;

            case ChestMotions.ChestEndOpening:
                ShowNextItem();
                break;

            case ChestMotions.CardShowClassic or ChestMotions.CardShowEndPostLegendary:
                PlaySoundCardFlipHit();
                cardState = CardState.Idle;
                stage.ShowTexts(plusAmount);
                break;

            case ChestMotions.ChestClose:
                chestState = ChestState.Closed;
                break;
        }
    }

    private void ShowAll()
    {
        var tiles = stage.ShowContainer();
        for (var i = 0; i < tiles.Count; i++)
        {
            var tile = (BasicCardDisplay)tiles[i];
            tile.AlphaZero();
            tile.PlayAnim(DurationShowAllCard / tiles.Count * i, Sounds.Pop);
        }

        stage.Container.Active = true;
    }

    private void ResetController()
    {
        (chestState, cardState) = (ChestState.Null, CardState.Null);
        (index, totalItemsToDisplay, tapsReceived) = (0, 0, 0);
        (soundCard, chestPrefabData) = (null, null);
        stage.Active = textTap.Active = false;
        playing = false;
        Release(this);
    }

    private void OnEndAnim()
    {
        content = null;
        while (chestsForOpen.TryDequeue(out var next))
        {
            Initialized(next.Contents.Type, next);
            // A chest that nobody can draw is passed over.
            if (playing)
                return;
        }

        MessageManager.SendMessage(MessageTypes.UpdateData);
        Hide();
        // Behind another window nobody would see where they go.
        if (Current == null && Landmark.Find(Stage, "section Cards") is { } section && stage.TakeCards() is { Length: > 0 } cards)
            Stage.Add(new CardsFlight(cards, section.Target));
        var calm = new Node { Name = "Calm", Touchable = true, Order = Layers.Windows };
        Stage.Add(calm);
        calm.Run(End());

        IEnumerator End()
        {
            yield return Wait.RealSeconds(CalmSeconds);
            calm.Destroy();
        }
    }

    private sealed record Haul(ChestContents Contents, Card[] Cards);
}
