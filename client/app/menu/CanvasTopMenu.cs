using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;

namespace OrvClient.UI;

/// <summary>
/// Level, gold and gems above the sections. The bar leaves when a section needs the room. While something flies to it that
/// was won where it can't be seen, it comes in front of everything.
/// </summary>
public sealed class CanvasTopMenu : UI
{
    private const float BarHeight = 90;
    private const float animationDuration = 0.25f;
    private const float Shown = -BarHeight / 2;
    private const float Away = BarHeight / 2 + 20;

    /// <summary>How long the bar comes to the front, so that its numbers can count and be read.</summary>
    private const float VisitSeconds = 1.2f;

    private readonly ExperienceCounter experience = new();
    private readonly ClipPlayer player;
    private Counter textGold = null!;
    private Counter textGems = null!;
    private TranslateEffectListener flights = null!;
    private bool active = true;
    private bool wasFlying;

    /// <summary>Seconds for which the bar still stays in front; 0 when it isn't there.</summary>
    private float visit;

    public CanvasTopMenu()
    {
        player = new(this) { UsesRealTime = true };
        Touchable = true;
        this.High(BarHeight);
        Add(new ImageHSBA(MenuPictures.TopBar) { Name = "Bar" }, experience.Place(7, 4, 215, 78));
    }

    /// <summary>The player sees the bar in its place, at most through a window's fog. There it comes to the front without a way.</summary>
    private bool IsInSight => active && !Window.IsScreenCovered;

    protected override void Created()
    {
        textGold = Kit.Counter(Treasure.Gold, static () => GoToStore(StoreZoneTypes.Gold)).Place(262, 24, 220, 42);
        textGems = Kit.Counter(Treasure.Gems, static () => GoToStore(StoreZoneTypes.Gems)).Place(514, 24, 190, 42);
        flights = new(textGold, textGems, experience);
        Add(textGold, textGems, flights);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen<BoolMessage>(MessageTypes.ShowTopMenu, OnShowTopMenu);
    }

    protected override void Update()
    {
        var isFlying = flights.IsFlying;
        // Nothing covers it any more.
        if (Order != null && active && Window.Current == null)
            Return();
        else if (isFlying && (visit > 0 || (!wasFlying && (!active || Window.Current != null))))
            Visit();
        else if (visit > 0 && (visit -= Stage.RealDelta) <= 0)
            Leave();
        wasFlying = isFlying;
    }

    private static void GoToStore(StoreZoneTypes zone) => MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = (int)zone });

    private void OnUpdateData()
    {
        var (playerData, profile) = (ServiceProvider.gameService.PlayerData, ServiceProvider.gameService.ProfileData);
        experience.Show(profile);
        textGold.Value = playerData.Gold;
        textGems.Value = playerData.Gems;
    }

    private void OnShowTopMenu(BoolMessage message)
    {
        if (message.value == active)
            return;
        active = message.value;
        if (visit <= 0)
            Slide(active);
    }

    private void Visit()
    {
        if (visit <= 0)
        {
            if (Order == null && !IsInSight)
                AnchoredPosition = new(0, Away);
            // Presses go through the bar: the player may be collecting more, or closing the window.
            (Order, LetsPointerThrough) = (Layers.Flights - 1, true);
            Slide(isShown: true);
        }

        visit = VisitSeconds;
    }

    private void Leave()
    {
        if (IsInSight)
            Return();
        else
            Slide(isShown: false, Return);
    }

    private void Return()
    {
        visit = 0;
        player.Stop();
        (Order, LetsPointerThrough) = (null, false);
        AnchoredPosition = new(0, active ? Shown : Away);
    }

    private void Slide(bool isShown, Action? then = null)
    {
        var clip = new Clip(animationDuration)
            .Move((float y) => AnchoredPosition = new(0, y), (0, AnchoredPosition.Y), (animationDuration, isShown ? Shown : Away, Ease.InOut));
        player.Play(then == null ? clip : clip.At(animationDuration, then));
    }
}
