using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The golden pot below the last tier, with what is in it.</summary>
internal sealed class BonusBankDisplayer : UI
{
    public const float Tall = 366;

    private readonly ImageHSBA pot = new(PassLook.Pot) { Name = "Pot", Shift = ImageHSBA.PaleGrey };
    private readonly LanguageUpdater languageDescription = Kit.QuietText(null, 26).On(SKTextAlign.Left);
    private readonly LanguageUpdater languageMax = Kit.Text(Words.PotHolds, 26).On(SKTextAlign.Left);
    private readonly Label textGoldCollected = Kit.Value("0", 48).On(SKTextAlign.Left);
    private readonly ImageHSBA padlock = Kit.Icon(Signs.Lock);
    private readonly BlockButton buttonGetVelkinPass = Kit.Gold(Words.Activate, Signs.Ticket);

    public BonusBankDisplayer()
    {
        Add(new ImageHSBA(Sprites.Window), new ImageHSBA(MenuPictures.ChestRays).Place(-20, -10, 330, 330), pot.Place(30, 40, 230, 230),
            Kit.Text(Words.GoldenPot, 42).On(SKTextAlign.Left).Place(280, 26, 380, 60), languageDescription.Place(280, 88, 370, 110), languageMax.Place(280, 196, 370, 44),
            Kit.Icon(Treasure.Gold).Place(60, 268, 56, 56), textGoldCollected.Place(126, 266, 140, 60), padlock.Place(176, 170, 90, 90), buttonGetVelkinPass.Place(280, 246, 372, 92));
        buttonGetVelkinPass.HasSound = false;
        buttonGetVelkinPass.onClick += static () => MessageManager.SendMessage(MessageTypes.ShowPopUpVelkinPass, now: true);
    }

    public void Refresh(bool hasPass)
    {
        textGoldCollected.Text = $"{ServiceProvider.gameService.Season.BankGold}";
        languageMax.PostText = $" {ConfigData.config.MaxBankGold}";
        if (languageDescription.Word != null && padlock.Active == !hasPass)
            return;

        pot.Shift = hasPass ? ImageHSBA.COLOR_NORMAL : ImageHSBA.PaleGrey;
        padlock.Active = buttonGetVelkinPass.Active = !hasPass;
        var (crowns, gold) = ($"{ConfigData.config.CrownsPerTier}", $"{ConfigData.config.BankGoldTier}");
        languageDescription.SetValues(hasPass ? [crowns, gold] : [$"{PassProgress.Tiers - 1}", crowns, gold]);
        languageDescription.Word = hasPass ? Words.PotWithPass : Words.PotWithoutPass;
    }
}
