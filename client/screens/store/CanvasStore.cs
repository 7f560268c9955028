using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Store.StoreZone.Types;

namespace OrvClient.UI;

/// <summary>A market street: one stall below the other, as the server has put them up for this player.</summary>
public sealed class CanvasStore : Section
{
    // What the bars above and below cover.
    private const float TopBar = 90;
    private const float BottomBar = 140;

    private readonly Dictionary<int, IStoreZoneDisplayer> zoneDisplayers = [];
    private readonly Column regionStore = new() { Name = "Zones", Spacing = 16, Padding = new(12, TopBar + 18, 12, BottomBar) };
    private readonly ScrollView scroll;
    private readonly ScrollGlide glide;
    private readonly Node banner = Kit.Strip(Kit.Icon(Signs.Film, 60), Kit.Text(Words.FilmsKeepTheStoreOpen, 24));
    private readonly ClosedMarket storeBlock = new() { Active = false };
    private StoreRegionInterstitial? regionInterstitial;

    /// <summary>The market is set up once home is seen, or when the player comes earlier.</summary>
    private bool isClosed;

    static CanvasStore() => StoreFormats.Register();

    public CanvasStore()
    {
        regionStore.Add(banner);
        banner.Active = false;
        scroll = new(regionStore);
        glide = new(scroll) { Seconds = 0.4f };
        scroll.Add(glide);
        scroll.LateUpdated += Sway;
        Add(new ImageHSBA(Sprites.Quilt), scroll, storeBlock);
    }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;
    private static IGameService Game => ServiceProvider.gameService;

    /// <summary>Windows of the store stand before all sections.</summary>
    private Node Front => Above<Menu>() as Node ?? this;

    public override void Show()
    {
        base.Show();
        Open();
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.UpdateData, OnRefreshPlayerData);
        this.Listen<StoreState>(MessageTypes.StoreStateUpdate, RefreshStore);
        this.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        this.Listen<IntMessage>(MessageTypes.GoToStore, OnGoToStore);
        this.Listen(MessageTypes.DayCycle, () => RefreshStore(Game.StoreState));
    }

    private void OnRefreshPlayerData()
    {
        storeBlock.Active = Singleton.Instance.IsTutorialRunning;
        scroll.Active = !storeBlock.Active;
        banner.Active = !Game.PlayerData.HasSpentMoney && Singleton.Instance.RemoteConfig.GetValueLong("interstitial_enabled") == 1;
        RefreshStore(Game.StoreState);
    }

    private void OnLoginSucceeded()
    {
        isClosed = true;
        ShowRegionInterstitial();
        OnRefreshPlayerData();
        Singleton.Instance.LoaderSceneManager.Later(this, Open);
    }

    private void Open()
    {
        if (!isClosed)
            return;
        isClosed = false;
        OnRefreshPlayerData();
    }

    /// <summary>Now and then a login brings a window with offers. The next refresh fills it.</summary>
    private void ShowRegionInterstitial()
    {
        var frequency = Singleton.Instance.RemoteConfig.GetValueLong("store_interstitial_frecuency");
        var showAgain = Singleton.Instance.RemoteConfig.GetValueLong("store_interstitial_show_again");
        var logins = Preferences.GetInt(PreferenceKeys.LoginCount);
        var minutes = (Game.Date - Const.SecondsToDateTime((uint)Preferences.GetFloat(PreferenceKeys.OfferShown))).TotalMinutes;
        // A player who has left a battle wants to go back to it first.
        if (Game.LeftBattleEnd == null && frequency >= 1 && minutes > showAgain && (logins % frequency == 0 || Preferences.Has(PreferenceKeys.OfferWaits)))
        {
            regionInterstitial?.Destroy();
            Front.Add(regionInterstitial = new());
        }

        Preferences.Set(PreferenceKeys.LoginCount, logins + 1);
    }

    private void RefreshStore(StoreState state)
    {
        var place = banner.Index + 1;
        foreach (var zone in state.Zones)
        {
            // Offers that come with the login stand before all other news.
            if (isClosed && zone.Region != RegionTypes.Interstitial)
                continue;
            if (!zoneDisplayers.TryGetValue(zone.Type, out var view))
                view = Create(zone, state);
            if (view is not Node node || !node.IsAlive)
                continue;
            if (node.Parent == regionStore && node.Index != place++)
                regionStore.Insert(place - 1, node);
            view.Refresh(zone, state.Products);
        }

        foreach (var (type, view) in zoneDisplayers)
        {
            if (state.Zones.Any(zone => zone.Type == type))
                continue;
            ((Node)view).Destroy();
            zoneDisplayers.Remove(type);
        }

        regionInterstitial = null;
        MessageManager.SendMessage(MessageTypes.RefreshStoreEnd, now: true);
    }

    private IStoreZoneDisplayer? Create(StoreState.Types.StoreZoneState zone, StoreState state)
    {
        if (zone.Region == RegionTypes.Interstitial && regionInterstitial is not { IsFull: false })
            return null;
        if (!ConfigExtraData.TryGetStoreZoneFormat(zone.ZoneFormatType, out var format) || format.prefab() is not IStoreZoneDisplayer view)
            return null;

        switch (zone.Region)
        {
            case RegionTypes.Store:
                regionStore.Add(((Node)view).High(100));
                zoneDisplayers.Add(zone.Type, view);
                view.Init(zone, state.Products);
                return view;
            case RegionTypes.Pass:
                view.Init(zone, state.Products);
                Front.Add((Node)view);
                zoneDisplayers.Add(zone.Type, view);
                return view;
            case RegionTypes.Interstitial:
                view.Init(zone, state.Products);
                regionInterstitial!.AddZone(zone, view);
                return view;
            default:
                return null;
        }
    }

    private void OnGoToStore(IntMessage zone)
    {
        Above<Menu>()?.ChangeState(MenuStates.Store);
        if (!scroll.ActiveInTree || !zoneDisplayers.TryGetValue(zone.value, out var view) || view is not Node { Active: true } node || node.Parent != regionStore)
            return;

        regionStore.Arrange();
        var top = regionStore.Height - node.AnchorMin.Y * regionStore.Height - node.AnchoredPosition.Y - node.Height * (1 - node.Pivot.Y) - TopBar - 18;
        glide.Go(top);
    }

    private void Sway()
    {
        var sway = Math.Clamp(scroll.Velocity.Y * 0.00003f, -0.04f, 0.04f);
        for (var i = 0; i < regionStore.Children.Count; i++)
            (regionStore.Children[i] as StoreZoneDisplayer)?.Sway = sway;
    }
}
