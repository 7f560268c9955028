using Engine;
using Google.Protobuf.Collections;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Seasons;
using Simulation.Utils;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>The season pass with all that it brings, for players who don't have it. The store makes it from its zone.</summary>
internal sealed class CanvasVelkinPassInfo : Window, IStoreZoneDisplayer
{
    private const long SecondsPerDay = 86400;

    private readonly Frame frame = Kit.Frame(Words.SeasonPass);
    private readonly LanguageUpdater textPace = Kit.Text(Words.PassAtYourPace, 26);
    private StoreProductDisplayer? storeProductDisplayer;

    public CanvasVelkinPassInfo()
    {
        frame.Ribbon.Label.FontSize = 42;
        frame.AddContent(textPace);
        Add(frame);
    }

    public event Action? OnAfterBuy;

    public void Init(StoreZoneState zoneState, MapField<int, StoreProductState> productStates)
    {
        foreach (var displayer in zoneState.Displayers)
        {
            if (storeProductDisplayer != null || !productStates.TryGetValue(displayer.ProductType, out var product)
                || !ConfigExtraData.TryGetStoreProductFormat(displayer.ProductFormatType, out var format) || format.prefab() is not StoreProductDisplayer view)
            {
                continue;
            }

            storeProductDisplayer = view;
            view.Init(product);
            view.OnAfterBuy += () => OnAfterBuy?.Invoke();
            frame.AddContent(view.High(view.WantedHeight));
        }
    }

    public void Refresh(StoreZoneState zoneState, MapField<int, StoreProductState> productStates)
    {
        if (storeProductDisplayer != null && productStates.TryGetValue(storeProductDisplayer.Type, out var product))
            storeProductDisplayer.Refresh(product);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowPopUpVelkinPass, ShowVelkinPassInfo);
        this.Listen(MessageTypes.UpdateData, UpdateData);
    }

    private void ShowVelkinPassInfo()
    {
        // The store may offer the new season's pass already, while everything here still knows the old one.
        if (SeasonTurn.HasBegun)
            return;
        if (ServiceProvider.gameService.ProfileData.HasPass)
        {
            Log.Error("[ShowVelkinPassInfo] El jugador ya tiene el pass, no deberia poder abrir el pop up Velkin Pass Info");
        }
        else
        {
            TellPace();
            Show();
        }
    }

    /// <summary>What the pass brings depends on how much somebody plays, and late in a season that is little.</summary>
    private void TellPace()
    {
        var (data, player, season) = (SeasonData.Current, ServiceProvider.gameService.PlayerData, ServiceProvider.gameService.Season);
        var now = Const.DateTimeToSeconds(ServiceProvider.gameService.Date);
        var played = Math.Max(SecondsPerDay, (long)now - Math.Max(data.StartDate, player.RegisterDate));
        var left = Math.Max(0, (long)data.EndDate - now);
        var reached = 1 + Math.Min(season.CurrentTier, season.Free.Unlocked);
        var expected = Math.Min(data.Tiers.Count, reached + (season.CurrentTier * left / played));
        textPace.SetValues([$"{reached}", $"{expected}", $"{data.Tiers.Count}"]);
    }

    /// <summary>Nobody needs a second pass, or one of a season that has ended.</summary>
    private void UpdateData()
    {
        if (IsOpen && (ServiceProvider.gameService.ProfileData.HasPass || SeasonTurn.HasBegun))
            Hide();
    }
}
