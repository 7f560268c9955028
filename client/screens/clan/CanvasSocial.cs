using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Everything about others: the own clan's talk, or the way into one, and who is the best.</summary>
public sealed class CanvasSocial : Section
{
    private const float HeaderHeight = 92;
    private const float BottomBar = 120;
    private const int ChatTab = 0, SearchTab = 1, CreateTab = 2;

    private readonly CanvasClanChat canvasClanChat = new();
    private readonly CanvasClanSearch canvasClanSearch = new();
    private readonly CanvasCreateClan canvasCreateClan = new();
    private readonly TabController tabController;
    private readonly ClosedClans closedClans = new() { Active = false };

    public CanvasSocial()
    {
        var canvasRanking = new CanvasRanking { Active = false };
        canvasClanSearch.Active = canvasCreateClan.Active = false;
        tabController = new(
            new(new ButtonTab(Words.Clan), canvasClanChat), new(new ButtonTab(Words.FindClan), canvasClanSearch),
            new(new ButtonTab(Words.NewClan), canvasCreateClan), new(new ButtonTab(Words.BestOfAll), canvasRanking));
        Add(new ImageHSBA(Sprites.Quilt));
        foreach (var panel in new TabPanel[] { canvasClanChat, canvasClanSearch, canvasCreateClan, canvasRanking })
            Add(panel.Fill(top: HeaderHeight, bottom: BottomBar));
        Add(Kit.Planks(86).Place(-20, -20, 760, HeaderHeight + 20), tabController.Place(12, 6, 696, 80), closedClans);
    }

    public override void Show()
    {
        base.Show();
        canvasClanChat.SetFocus(true);
        if (canvasClanSearch.ActiveInTree)
            canvasClanSearch.Refresh();
        if (canvasCreateClan.ActiveInTree)
            canvasCreateClan.Refresh();
    }

    public override void Hide()
    {
        base.Hide();
        canvasClanChat.SetFocus(false);
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.LoginSucceeded, OnRefreshSocial);
        this.Listen(MessageTypes.RefreshSocial, OnRefreshSocial);
        this.Listen<BoolMessage>(MessageTypes.OnMenuBlockStateChange, isBlocked => tabController.IsActive = !isBlocked.value);
        this.Listen<IntMessage>(MessageTypes.ChatMessageCount, OnChatMessageCount);
    }

    private void OnRefreshSocial()
    {
        closedClans.Active = Singleton.Instance.IsTutorialRunning;
        var clan = ServiceProvider.gameService.ClanData;
        var isInClan = clan != null;
        tabController.SetTabActive(isInClan ? ChatTab : SearchTab);
        tabController.ChangeTabState(ChatTab, isInClan);
        tabController.ChangeTabState(SearchTab, !isInClan);
        tabController.ChangeTabState(CreateTab, !isInClan);
        if (isInClan)
        {
            canvasClanChat.SetClan(clan!);
            if (canvasCreateClan.IsFounding)
                canvasClanChat.Celebrate(clan!);
            canvasCreateClan.EndFounding();
            return;
        }

        MessageManager.SendMessage(MessageTypes.ChatMessageCount, new IntMessage());
        canvasClanChat.LeaveClan();
    }

    private void OnChatMessageCount(IntMessage count)
    {
        if (count.value == 0)
            RemoveNotification();
        else
            ShowNotificationNumeric(count.value);
    }
}
