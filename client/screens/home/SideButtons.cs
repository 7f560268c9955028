using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Ids;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>The round buttons around the island and their badges. After the login it is known which of them there are.</summary>
public sealed class SideButtons : Node
{
    private readonly BlockButton buttonNews = Kit.Round(Signs.News);
    private readonly BlockButton buttonDailyChallenge = Kit.Round(Signs.Tasks);
    private readonly BlockButton buttonFreeGems = Kit.Round(Signs.Film);
    private readonly BlockButton buttonRanking = Kit.Round(Signs.Podium);
    private readonly BlockButton buttonReferral = Kit.Round(Signs.Invite);
    private readonly Particles particleFreeGems = new()
    {
        Name = "Glitter",
        Texture = Sprites.Spark.Bake(new(24, 24)),
        StartColor = Palette.Pink.Face,
        Rate = 2.5f,
        Loops = true,
        Lifetime = (1, 1.6f),
        Speed = (10, 24),
        Direction = (50, 130),
        StartScale = (0.6f, 1),
        Spin = (-60, 60),
        Fade = static life => MathF.Sin(life * MathF.PI),
        UsesRealTime = true,
    };

    private Notification? notificationNews;
    private Notification? notificationReferralPoint;
    private ArrowController? notificationReferralHand;
    private Notification? dailyChallengeNews;
    private int newsCount = -1;

    public SideButtons()
    {
        Add(buttonNews.Place(530, 108, 84, 88),
            buttonDailyChallenge.Place(20, 342, 84, 88), buttonFreeGems.Place(20, 442, 84, 88),
            buttonRanking.Place(616, 342, 84, 88), buttonReferral.Place(616, 442, 84, 88));
        foreach (var child in Children)
            child.Active = false;
        buttonFreeGems.Add(particleFreeGems);

        buttonNews.onClick += OnClickNews;
        _ = new ButtonSendMessage(buttonDailyChallenge, MessageTypes.ShowDailyChallenges);
        buttonFreeGems.onClick += OnClickFreeGems;
        _ = new ButtonSendMessage(buttonRanking, MessageTypes.ShowSeasonWinners);
        buttonReferral.onClick += OnClickReferral;
    }

    /// <summary>The button of the free gems glitters a little.</summary>
    public bool Glitters { set => particleFreeGems.Active = value; }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;
    private static RemoteConfigManager RemoteConfig => Singleton.Instance.RemoteConfig;

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowDailyChallenges, OnShowDailyChallenges);
        this.Listen(MessageTypes.UpdateData, ShowDailyChallenges);
    }

    /// <summary>After each login.</summary>
    public void Initialize()
    {
        if (Singleton.Instance.IsTutorialRunning)
            return;

        buttonNews.Active = ServerPages.News != "";
        buttonRanking.Active = true;
        buttonReferral.Active = true;
        buttonFreeGems.Active = RemoteConfig.GetValueLong("rewardvideo_enabled") != 0;
        ShowDailyChallenges();
        ShowReferralNotification();
        _ = CountNews();
    }

    private void OnShowDailyChallenges()
    {
        Preferences.Set(PreferenceKeys.SeenChallenges, (int)ServiceProvider.gameService.PlayerData.NextDayCycleTime);
        ShowDailyChallenges();
    }

    private void ShowDailyChallenges()
    {
        buttonDailyChallenge.Active = !Singleton.Instance.IsTutorialRunning && RemoteConfig.GetValueBool("daily_challenges_enabled");
        var player = ServiceProvider.gameService.PlayerData;
        var hasReward = player.DailyChallengesState?.DailyChallenges.Any(static challenge => challenge is { Active: true, Claimed: false, Completed: true }) == true;
        // Until the player has looked at today's challenges, they count as new.
        var isNew = Preferences.GetInt(PreferenceKeys.SeenChallenges, -1) < player.NextDayCycleTime;
        Singleton.Instance.ToggleNotification(hasReward || isNew, ref dailyChallengeNews, buttonDailyChallenge, new(-12, -10));
        dailyChallengeNews?.IsQuiet = !hasReward;
    }

    /// <summary>Shows players who have never invited anybody where to do it: with a hand or with a dot.</summary>
    private void ShowReferralNotification()
    {
        if (!buttonReferral.Active || Preferences.GetInt(PreferenceKeys.HasInvited) != 0)
            return;
        var kind = RemoteConfig.GetValueLong("referral_notification");
        Singleton.Instance.ToggleNotification(kind == 2, ref notificationReferralPoint, buttonReferral, new(-12, -10));
        notificationReferralPoint?.IsQuiet = true;
        notificationReferralHand?.Hide();
        if (kind == 1)
            (notificationReferralHand ??= new()).Designate(buttonReferral);
    }

    private void OnClickReferral()
    {
        Preferences.Set(PreferenceKeys.HasInvited, 1);
        Singleton.Instance.ToggleNotification(false, ref notificationReferralPoint, buttonReferral, default);
        notificationReferralHand?.Hide();
        Window.LetIn();
        MessageManager.SendMessage(MessageTypes.ReferralShare);
    }

    private async Task CountNews()
    {
        var url = ServerPages.NewsCount;
        try
        {
            if (int.TryParse(await Web.GetText(url), out var count))
                newsCount = count;
        }
        catch (Exception error) when (error is HttpRequestException or TimeoutException)
        {
            Log.Info($"Error al procesar [{url}]");
            return;
        }

        if (!IsAlive)
            return;
        Singleton.Instance.ToggleNotification(newsCount - Math.Max(0, Preferences.GetInt(PreferenceKeys.SeenNews, -1)), ref notificationNews, buttonNews, new(-12, -10));
    }

    private void OnClickNews()
    {
        // Without an answer, the number isn't known.
        if (newsCount >= 0)
            Preferences.Set(PreferenceKeys.SeenNews, newsCount);
        Singleton.Instance.ToggleNotification(false, ref notificationNews, buttonNews, default);
        MessageManager.SendMessage(MessageTypes.ShowCanvasNews);
    }

    /// <summary>Opens the store where something is free, and shows what of it holds gems.</summary>
    private static void OnClickFreeGems()
    {
        MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = (int)StoreZoneTypes.Gifts });
        var store = ServiceProvider.gameService.StoreState;
        foreach (var displayer in store.Zones.FirstOrDefault(static zone => zone.Type == (int)StoreZoneTypes.Gifts)?.Displayers ?? [])
        {
            if (store.Products.TryGetValue(displayer.ProductType, out var product)
                && product.Currency is CurrencyTypes.VideoReward or CurrencyTypes.Free
                && product.ContainGems())
            {
                MessageManager.SendMessage(MessageTypes.FocusStoreProduct, new IntMessage { value = product.Type });
            }
        }
    }
}
