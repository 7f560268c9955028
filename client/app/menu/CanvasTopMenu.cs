using Engine;
using Google.Protobuf;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>Level, gold and gems above the sections. The bar leaves when a section needs the room.</summary>
public sealed class CanvasTopMenu : UI
{
    private const float BarHeight = 90;
    private const float animationDuration = 0.25f;

    // The zones of the store in which both are sold.
    private const int GemsZone = 3;
    private const int GoldZone = 4;

    private readonly Label textLevel = Kit.BrightValue("", 30);
    private readonly AnimatedSliderAndText fillExp = new();
    private readonly ClipPlayer player;
    private Counter textGold = null!;
    private Counter textGems = null!;
    private bool active = true;

    public CanvasTopMenu()
    {
        player = new(this) { UsesRealTime = true };
        Touchable = true;
        // The star covers the beginning of the bar.
        fillExp.TextMesh.Fill(left: 32, right: 8, bottom: 2);
        this.High(BarHeight);
        Add(new ImageHSBA(MenuPictures.TopBar) { Name = "Bar" },
            fillExp.Place(56, 26, 166, 38),
            new ImageHSBA(Signs.Star) { Name = "Star" }.Place(7, 4, 78, 78),
            textLevel.Place(16, 24, 60, 44));
    }

    protected override void Created()
    {
        // More can only be bought where there is a store.
        var hasStore = MessageManager.HasListener(MessageTypes.GoToStore);
        textGold = Kit.Counter(Treasure.Gold, hasStore ? static () => GoToStore(GoldZone) : null).Place(262, 24, 220, 42);
        textGems = Kit.Counter(Treasure.Gems, hasStore ? static () => GoToStore(GemsZone) : null).Place(514, 24, 190, 42);
        Add(textGold, textGems);
        MessageManager.AttachListener(MessageTypes.UpdateData, OnUpdateData);
        MessageManager.AttachListener(MessageTypes.ShowTopMenu, OnShowTopMenu);
        MessageManager.AttachListener(MessageTypes.ShowTranslateEffect, OnShowTranslateEffect);
    }

    protected override void Destroyed()
    {
        MessageManager.DetachListener(MessageTypes.UpdateData, OnUpdateData);
        MessageManager.DetachListener(MessageTypes.ShowTopMenu, OnShowTopMenu);
        MessageManager.DetachListener(MessageTypes.ShowTranslateEffect, OnShowTranslateEffect);
    }

    private static void GoToStore(int zone) => MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = zone });

    private void OnUpdateData(IMessage? message)
    {
        var (playerData, profile) = (ServiceProvider.gameService.PlayerData, ServiceProvider.gameService.ProfileData);
        textLevel.Text = $"{profile.Level}";
        textGold.Value = playerData.Gold;
        textGems.Value = playerData.Gems;

        var isHighest = profile.Level >= Const.PLAYER_MAX_LEVEL;
        fillExp.TextMesh.Active = !isHighest;
        fillExp.Show(isHighest ? 0 : profile.Experience, Const.EXPERIENCE_PER_LEVEL[Math.Clamp(profile.Level, 1, Const.PLAYER_MAX_LEVEL - 1) - 1]);
    }

    /// <summary>Lets what has been won fly to where it is counted.</summary>
    private void OnShowTranslateEffect(IMessage? message)
    {
        var effect = (TranslateEffectMessage)message!;
        var (icon, target) = effect.particleTypes switch
        {
            ParticleTypes.Gold => ((Action<Brush>)Treasure.Gold, textGold.Icon),
            ParticleTypes.Gems => (Treasure.Gems, textGems.Icon),
            _ => (Signs.Star, textLevel),
        };
        Motions.Fly(icon, effect.transform ?? Above<Menu>() ?? (Node)this, target);
    }

    private void OnShowTopMenu(IMessage? message)
    {
        var isShown = ((BoolMessage)message!).value;
        if (isShown == active)
            return;
        active = isShown;
        var shown = -BarHeight / 2;
        player.Play(new Clip(animationDuration)
            .Move((float y) => AnchoredPosition = new(0, y), (0, AnchoredPosition.Y), (animationDuration, isShown ? shown : -shown + 20, Ease.InOut)));
    }
}
