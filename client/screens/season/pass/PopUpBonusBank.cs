using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Gold goes into the pot, or last season's pot is handed over. Its button is the only way out.</summary>
internal sealed class PopUpBonusBank : Window
{
    private const int Coins = 6;
    private const float Seconds = 1.3f;

    private readonly ImageHSBA pot = Kit.Icon(PassLook.Pot).Place(152, 6, 280, 280);
    private readonly ImageHSBA[] coins = [.. Enumerable.Range(0, Coins).Select(static i => Kit.Icon(Treasure.Gold).Place(232 + i % 3 * 28, 20, 64, 64))];
    private readonly Label textGoldCollected = Kit.BrightValue("", 74).On(SKTextAlign.Left);
    private readonly LanguageUpdater languageDescription = Kit.Text(null, 30).High(90);
    private readonly BlockButton buttonCollect = Kit.Gold(null);
    private readonly List<EventMessage> events = [];
    private readonly ClipPlayer player;
    private readonly Errand claim;

    public PopUpBonusBank()
    {
        claim = new(this, changed: static () => { });
        closeOnClickOutside = false;
        player = new(this) { UsesRealTime = true };
        var picture = new Node { Name = "Pot" }.High(380);
        picture.Add(new ImageHSBA(MenuPictures.ChestRays) { Opacity = 0.75f }.Place(42, -70, 500, 500));
        picture.Add(coins);
        picture.Add(pot, Kit.Icon(Treasure.Gold).Place(170, 296, 76, 76), textGoldCollected.Place(258, 290, 220, 90));
        var frame = Kit.Frame(Words.GoldenPot, picture, languageDescription, buttonCollect);
        frame.ButtonClose.Active = false;
        Add(frame);
    }

    /// <summary>Gold has gone into the pot since the player last saw it.</summary>
    public bool HasNews => events.Count > 0;

    /// <summary>Gold of the season that is over waits for the player.</summary>
    public bool HasAvailableBankGold => !claim.IsOpen && ServiceProvider.gameService.PlayerData.AvailableBankGold >= 1;

    /// <summary>Everything that was won since the last visit, at once.</summary>
    public void ShowBankGold()
    {
        var (bank, won) = (ServiceProvider.gameService.Season.BankGold, events.Count * ConfigData.config.BankGoldTier);
        languageDescription.SetValue(0, $"{won}");
        Show(PassProgress.HasPass ? Words.PotGrows : Words.PotGrowsForPass, Words.Done, OnClickSendAck, bank, Math.Max(bank, Math.Min(bank + won, ConfigData.config.MaxBankGold)));
    }

    /// <summary>Of the season that is over.</summary>
    public void ShowAvailableBankGold() =>
        Show(Words.PotIsYours, Words.Collect, OnClickClaimAvailableBankGold, 0, ServiceProvider.gameService.PlayerData.AvailableBankGold);

    protected override void Created() => this.Listen<EventMessage>(MessageTypes.BankGoldAcquired, events.Add);

    private void Show(Words description, Words caption, Action onClick, int initialValue, int targetValue)
    {
        languageDescription.Word = description;
        buttonCollect.Label.Word = caption;
        buttonCollect.onClick = onClick;
        Show();
        Block(this);
        player.Play(Count(initialValue, targetValue));
    }

    /// <summary>Coins drop into the pot, which gives a little with each.</summary>
    private Clip Count(int initialValue, int targetValue)
    {
        var clip = new Clip(Seconds).Move((float value) => textGoldCollected.Text = $"{(int)value}", (0, initialValue), (0.3f, initialValue), (Seconds, targetValue, Ease.Out));
        for (var i = 0; i < Coins; i++)
        {
            var coin = coins[i];
            var (start, landing) = (0.1f + i * 0.15f, 0.35f + i * 0.15f);
            clip.Move((float y) => coin.AnchoredPosition = coin.AnchoredPosition with { Y = y }, (0, 30), (start, 30), (landing, -110, Ease.In))
                .Switch(visible => coin.Active = visible, (0, false), (start, true), (landing, false))
                .At(landing, () =>
                {
                    Singleton.Instance.SoundPlayer.PlaySound(Sounds.Coins, 0.6f);
                    pot.Pop(0.94f);
                });
        }

        return clip;
    }

    private void OnClickSendAck()
    {
        foreach (var news in events)
            ServiceProvider.gameService.SendAck(news, news.Date);
        events.Clear();
        Hide();
    }

    private void OnClickClaimAvailableBankGold()
    {
        this.Won(new PotentialReward { Content = ContentTypes.Gold, Amount = ServiceProvider.gameService.PlayerData.AvailableBankGold });
        claim.Begin();
        ServiceProvider.gameService.ClaimAvailableBankGold();
        Hide();
    }
}
