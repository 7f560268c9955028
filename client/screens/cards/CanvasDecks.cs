using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The player's cards and decks, and behind the second tab emotes and towers.</summary>
public sealed class CanvasDecks : Section
{
    private const float Top = 182;

    private readonly CardsDeck cardsDeck = new();
    private readonly EmotesDeck emotesDeck = new();
    private readonly TabControllerPro tabControllerPro;
    private bool isKnown;
    private bool initialized;

    public CanvasDecks()
    {
        tabControllerPro = Kit.Tabs((Words.Cards, cardsDeck), (Words.EmotesAndTowers, emotesDeck));
        Add(new ImageHSBA(Sprites.Quilt),
            cardsDeck.Fill(top: Top, bottom: BarHeight), emotesDeck.Fill(top: Top, bottom: BarHeight),
            tabControllerPro.Place(12, 102, 696, 76));
        cardsDeck.onNotifications = ShowNew;
    }

    public override void Show()
    {
        base.Show();
        Initialize();
    }

    public override void Hide()
    {
        base.Hide();
        if (emotesDeck.ActiveInTree)
            emotesDeck.Hide();
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
    }

    protected override void OnClickButtonSection()
    {
        if (!Singleton.Instance.IsTutorialRunning)
            tabControllerPro.ChangeTab(1 - tabControllerPro.CurrentTab);
    }

    private void ShowNew(int cards)
    {
        if (cards > 0)
            ShowNotificationNumeric(cards);
        else
            RemoveNotification();
    }

    private void OnLoginSucceeded()
    {
        isKnown = true;
        Singleton.Instance.LoaderSceneManager.Later(this, Initialize);
    }

    /// <summary>Once, when home is seen or the player comes here, whichever is earlier.</summary>
    private void Initialize()
    {
        if (initialized || !isKnown)
            return;
        initialized = true;
        cardsDeck.Initialize();
        emotesDeck.Initialize();
        tabControllerPro.Initialize();
        tabControllerPro.DisableButtonOnlyTutorial(1);
    }
}
