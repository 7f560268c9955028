using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Level, gold and gems above the sections. The bar leaves when a section needs the room.</summary>
public sealed class CanvasTopMenu : UI
{
    private const float BarHeight = 90;
    private const float animationDuration = 0.25f;

    // The zones of the store in which both are sold.
    private const int GemsZone = 3;
    private const int GoldZone = 4;

    private readonly ExperienceCounter experience = new();
    private readonly ClipPlayer player;
    private Counter textGold = null!;
    private Counter textGems = null!;
    private bool active = true;

    public CanvasTopMenu()
    {
        player = new(this) { UsesRealTime = true };
        Touchable = true;
        this.High(BarHeight);
        Add(new ImageHSBA(MenuPictures.TopBar) { Name = "Bar" }, experience.Place(7, 4, 215, 78));
    }

    protected override void Created()
    {
        textGold = Kit.Counter(Treasure.Gold, static () => GoToStore(GoldZone)).Place(262, 24, 220, 42);
        textGems = Kit.Counter(Treasure.Gems, static () => GoToStore(GemsZone)).Place(514, 24, 190, 42);
        Add(textGold, textGems, new TranslateEffectListener(textGold, textGems, experience));
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen<BoolMessage>(MessageTypes.ShowTopMenu, OnShowTopMenu);
    }

    private static void GoToStore(int zone) => MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = zone });

    private void OnUpdateData()
    {
        var (playerData, profile) = (ServiceProvider.gameService.PlayerData, ServiceProvider.gameService.ProfileData);
        experience.Show(profile);
        textGold.Value = playerData.Gold;
        textGems.Value = playerData.Gems;
    }

    private void OnShowTopMenu(BoolMessage message)
    {
        var isShown = message.value;
        if (isShown == active)
            return;
        active = isShown;
        var shown = -BarHeight / 2;
        player.Play(new Clip(animationDuration)
            .Move((float y) => AnchoredPosition = new(0, y), (0, AnchoredPosition.Y), (animationDuration, isShown ? shown : -shown + 20, Ease.InOut)));
    }
}
