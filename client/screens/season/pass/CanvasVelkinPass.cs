using System.Collections;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>
/// The season pass: a golden cloth that is unrolled crown by crown, with two rewards a tier. What still needs crowns is
/// dim, what needs time is dark. Its rows are made once, behind the loading screen.
/// </summary>
public sealed class CanvasVelkinPass : Window
{
    private const float Head = 322;
    private const float Margin = 14;

    /// <summary>Of the row that is scrolled to; the one above it ends there.</summary>
    private const float Gap = 8;
    private const float CelebrationPause = 0.04f;

    /// <summary>The page swings up a little too far when it comes; the tiers reach on below the view.</summary>
    private const float Swing = 16;

    private readonly Node page = new() { Name = "Page" };
    private readonly Node content = new() { Name = "Tiers" };
    private readonly ScrollView scroll;
    private readonly ScrollGlide glide;
    private readonly PassCloth cloth = new();
    private readonly Picture fogLeft = new(Palette.Ink.WithAlpha(100)) { Name = "FogLeft" };
    private readonly Picture fogRight = new(Palette.Ink.WithAlpha(100)) { Name = "FogRight" };
    private readonly Picture fogBottom = new(Palette.Ink.WithAlpha(165)) { Name = "FogBottom" };
    private readonly TierSeparator tierSeparator = new();
    private readonly BonusBankDisplayer bonusBankDisplayer = new();
    private readonly ArrowController arrowFree = new();
    private readonly ArrowController arrowPass = new();
    private readonly PassHead head = new();
    private readonly ButtonShortcutVP buttonShortcutVP = new();
    private readonly PopUpChestInfo popUpChestInfo = new();
    private readonly PopUpBuyTier popUpBuyTier = new();
    private readonly PopUpBonusBank popUpBonusBank = new();
    private readonly PopUpAnimationsVP popUpAnimationVP = new();

    private readonly List<TierDisplayer> tierDisplayers = new(64);
    private readonly List<TierDisplayer> specialItems = new(8);
    private readonly List<EventMessage> tierEvents = [];
    private readonly ClipPlayer player;

    /// <summary>Whether the player has seen that the pass is there.</summary>
    private bool hasPass;
    private bool isKnown;
    private int shownTier = -1;

    public CanvasVelkinPass()
    {
        closeOnClickOutside = executeAnimation = false;
        imageFogPopUp.Visible = false;
        player = new(this) { UsesRealTime = true };
        scroll = new(content);
        glide = new(scroll) { Seconds = 0.45f };
        content.Add(cloth);
        scroll.Add(glide);
        page.Add(scroll.Fill(top: Head, bottom: -Swing), buttonShortcutVP);
        Add(new ImageHSBA(PassPictures.Ground) { Name = "Ground", Touchable = true }, page, head.Place(0, 0, 720, Head), popUpChestInfo, popUpBuyTier, popUpBonusBank, popUpAnimationVP);

        scroll.LateUpdated += OnScrolled;
        buttonShortcutVP.onClick = ScrollToTier;
        popUpAnimationVP.onHidePopUp += OnCelebrated;
        popUpBonusBank.onHidePopUp += ShowNews;
    }

    private bool IsBuilt => tierDisplayers.Count > 0;

    /// <summary>Glides to a row, unless the player drags the list.</summary>
    public void ScrollToTier(int tier)
    {
        if (IsBuilt)
            glide.Go(TopOf(Math.Clamp(tier, 0, tierDisplayers.Count - 1)) - Gap);
    }

    internal void ShowChestInfo(ChestDisplayer chestDisplayer) => popUpChestInfo.Show(chestDisplayer);

    internal void ShowPopUpBuyTier() => popUpBuyTier.Show();

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        this.Listen<IntMessage>(MessageTypes.ShowCanvasVelkinPass, Show);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.DayCycle, OnUpdateData);
        this.Listen(MessageTypes.TierUnlocked, OnTierUnlocked);
        this.Listen<EventMessage>(MessageTypes.SeasonTierUnlocked, tierEvents.Add);
    }

    protected override void Appeared()
    {
        if (!IsBuilt)
            return;
        player.Play(new Clip(0.3f)
            .Move((float y) => page.AnchoredPosition = new(0, y), (0, -140), (0.3f, 0, Ease.Overshoot))
            .Move((float y) => head.AnchoredPosition = head.AnchoredPosition with { Y = y - Head / 2 }, (0, 120), (0.3f, 0, Ease.Out))
            .Move((float opacity) => page.Opacity = opacity, (0, 0), (0.15f, 1)));
        cloth.Settle();
        OnUpdateData();
        ShowNews();
    }

    protected override void Vanished()
    {
        popUpBuyTier.Hide();
        popUpChestInfo.Hide();
        popUpBonusBank.Hide();
    }

    private void OnLoginSucceeded()
    {
        if (Singleton.Instance.IsTutorialRunning || isKnown)
            return;
        isKnown = true;
        hasPass = PassProgress.HasPass;
    }

    /// <summary>When it is first opened.</summary>
    private void Build()
    {
        foreach (var (i, tier) in SeasonData.Current.Tiers.Index())
        {
            var row = new TierDisplayer(tier, i);
            tierDisplayers.Add(row);
            if (i == SeasonData.Current.Tiers.Count - 1 || ButtonShortcutVP.IsSpecialItem(row))
                specialItems.Add(row);
            content.Add(row);
        }

        content.Add(fogLeft, fogRight, fogBottom, tierSeparator, bonusBankDisplayer);
        Refresh();
    }

    private void Show(IntMessage tierAndOne)
    {
        if (SeasonTurn.HasBegun)
            return;
        if (isKnown && !IsBuilt)
            Build();
        scroll.StopMovement();
        content.AnchoredPosition = default;
        ScrollToTier(tierAndOne.value - 1);
        Show(exclusive: true);
    }

    private void OnUpdateData()
    {
        if (!IsBuilt || !ActiveInTree)
            return;
        if (SeasonTurn.HasBegun)
        {
            Hide();
            return;
        }

        // Until the applause is over, everything is still locked. It begins anew when the window was put away meanwhile.
        if (PassProgress.HasPass && !hasPass && !popUpAnimationVP.IsShown)
        {
            // Its first reward waits at the top.
            ScrollToTier(0);
            popUpAnimationVP.ShowPass();
        }

        Refresh();
    }

    private void Refresh()
    {
        foreach (var row in tierDisplayers)
            row.Refresh(hasPass);
        head.Refresh(hasPass);
        bonusBankDisplayer.Refresh(hasPass);
        tierSeparator.Active = !PassProgress.IsComplete;
        tierSeparator.Refresh();
        if (shownTier != PassProgress.Current)
            PlaceRows();
        shownTier = PassProgress.Current;

        var reached = TopOf(PassProgress.Current) + TierDisplayer.Tall;
        var ahead = PassProgress.IsComplete ? reached : reached + TierSeparator.Tall;
        var dim = TierDisplayer.Tall * Math.Max(0, PassProgress.Unlocked - PassProgress.Reached);
        fogLeft.Place(0, ahead, 312, dim);
        fogRight.Place(408, ahead, 312, dim);
        fogBottom.Active = !PassProgress.IsComplete;
        fogBottom.Place(0, ahead + dim, 720, Math.Max(0, content.Height - ahead - dim) + Stage.ViewSize.Y);

        Point(arrowFree, PassProgress.FreeClaim, static row => row.RectFree);
        Point(arrowPass, hasPass ? PassProgress.PassClaim : null, static row => row.RectPass);
    }

    private void PlaceRows()
    {
        var top = Margin;
        foreach (var row in tierDisplayers)
        {
            row.Place(0, top, 720, TierDisplayer.Tall);
            top += TierDisplayer.Tall;
            if (row.TierNumber != PassProgress.Current || PassProgress.IsComplete)
                continue;
            tierSeparator.Place(0, top, 720, TierSeparator.Tall);
            top += TierSeparator.Tall;
        }

        bonusBankDisplayer.Place(16, top + 8, 688, BonusBankDisplayer.Tall);
        content.Height = top + BonusBankDisplayer.Tall + 130;
        cloth.Length = PassProgress.IsComplete ? content.Height + 2000 : TopOf(PassProgress.Current) + TierDisplayer.Tall + TierSeparator.Tall * 0.8f;
    }

    private float TopOf(int tier) =>
        Margin + TierDisplayer.Tall * tier + (tier > PassProgress.Current && !PassProgress.IsComplete ? TierSeparator.Tall : 0);

    private void Point(ArrowController arrow, int? tier, Func<TierDisplayer, Node> cell)
    {
        if (tier is not { } number)
        {
            arrow.Hide();
            return;
        }

        var target = cell(tierDisplayers[number]);
        if (arrow.Parent == target && arrow.Active)
            return;
        arrow.Designate(target);
        // The row may lie right below the head, and the reward is to be seen.
        arrow.AnchoredPosition = new(112, -26);
    }

    /// <summary>Offers the next special reward that lies further down.</summary>
    private void OnScrolled()
    {
        if (!IsBuilt)
            return;
        var bottom = content.AnchoredPosition.Y + scroll.Viewport.Height;
        cloth.Follow(bottom);
        foreach (var row in specialItems)
        {
            if (TopOf(row.TierNumber) + TierDisplayer.Tall < bottom)
                continue;
            buttonShortcutVP.Show(row.PassPotentialReward, row.TierNumber);
            return;
        }

        buttonShortcutVP.Hide();
    }

    /// <summary>Servers answer a refused purchase in the same words: only the tier tells.</summary>
    private void OnTierUnlocked()
    {
        if (!IsBuilt || PassProgress.Current == shownTier)
            return;
        OnUpdateData();
        Celebrate(PassProgress.Reached);
    }

    private void Celebrate(int tier)
    {
        ScrollToTier(PassProgress.Reached);
        popUpAnimationVP.ShowTierUnlocked(tier);
    }

    /// <summary>What has happened since the last visit, one thing after the other. All events of a kind are told at once.</summary>
    private void ShowNews()
    {
        if (!IsBuilt || !ActiveInTree || popUpAnimationVP.IsShown)
            return;
        if (popUpBonusBank.HasNews)
        {
            popUpBonusBank.ShowBankGold();
        }
        else if (popUpBonusBank.HasAvailableBankGold)
        {
            popUpBonusBank.ShowAvailableBankGold();
        }
        else if (tierEvents.Count > 0)
        {
            foreach (var news in tierEvents)
                ServiceProvider.gameService.SendAck(news, news.Date);
            tierEvents.Clear();
            Celebrate(PassProgress.Unlocked);
        }
    }

    private void OnCelebrated()
    {
        if (!ActiveInTree)
            return;
        if (popUpAnimationVP.IsForPass && !hasPass)
        {
            hasPass = true;
            Run(DropLocks());
        }
        else
        {
            OnUpdateData();
        }

        ShowNews();
    }

    /// <summary>From above to below.</summary>
    private IEnumerator DropLocks()
    {
        head.Refresh(hasPass);
        bonusBankDisplayer.Refresh(hasPass);
        var bottom = content.AnchoredPosition.Y + scroll.Viewport.Height;
        foreach (var row in tierDisplayers)
        {
            row.RefreshPass(hasPass);
            if (TopOf(row.TierNumber + 1) > content.AnchoredPosition.Y && TopOf(row.TierNumber) < bottom)
                yield return Wait.RealSeconds(CelebrationPause);
        }

        Refresh();
    }
}
