using System.Collections;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Utils;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>
/// Offers that come by themselves, now and then, when nothing else is open. Filled by the refresh after its creation, shown
/// once, and gone.
/// </summary>
internal sealed class StoreRegionInterstitial : Window
{
    private const int maxZonesAmount = 2;

    private readonly Frame frame = Kit.Frame(null);
    private readonly TurningRays rays = new TurningRays(Sprites.Rays(Palette.Gold.Light.WithAlpha(130)), speed: -6).Place(-240, 40, 1200, 1200);
    private int zones;

    public StoreRegionInterstitial()
    {
        frame.Ribbon.Label.FontSize = 44;
        Add(rays, frame);
    }

    public bool IsFull => zones >= maxZonesAmount;

    public void AddZone(StoreZoneState zoneState, IStoreZoneDisplayer zoneDisplayer)
    {
        zoneDisplayer.OnAfterBuy += () =>
        {
            if (IsOpen)
                Run(HideSoon());
        };
        if (ConfigExtraData.TryGetWord(zoneState.TitleWord, out var title))
        {
            if (zones == 0)
                (frame.Title.Word, frame.Ribbon.Active) = (title.word, true);
            else
                frame.AddContent(Kit.Text(title.word, 32));
        }

        frame.AddContent(((Node)zoneDisplayer).High(440));
        zones++;
    }

    public override bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        if (zones == 0)
        {
            Destroy();
            return false;
        }

        var preferences = ServiceProvider.host.Platform.Preferences;
        if (!base.Show(hideCurrent, exclusive))
        {
            preferences.Set(PreferenceKeys.OfferWaits, 1);
            return false;
        }

        preferences.Delete(PreferenceKeys.OfferWaits);
        preferences.Set(PreferenceKeys.OfferShown, (float)Const.DateTimeToSeconds(ServiceProvider.gameService.Date));
        return true;
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.RefreshStoreEnd, OnRefreshStoreEnd);
        this.Listen(MessageTypes.DayCycle, OnDayCycle);
    }

    /// <summary>A window that opens over this one may hide it for a while.</summary>
    protected override void Vanished()
    {
        if (!IsOpen)
            Destroy();
    }

    /// <summary>A bought chest is still about to be told of. It opens first, or whatever else waits would be shown behind it.</summary>
    private IEnumerator HideSoon()
    {
        while (MessageManager.HasQueued)
            yield return null;
        Hide();
    }

    /// <summary>Today's offers may be others. It may still wait to be shown.</summary>
    private void OnDayCycle()
    {
        Hide();
        Destroy();
    }

    private void OnRefreshStoreEnd()
    {
        if (!IsOpen)
            Show(exclusive: true);
    }
}
