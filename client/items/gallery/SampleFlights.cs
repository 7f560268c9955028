using Engine;
using Look;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using static Language.Words;

namespace OrvClient.UI;

/// <summary>A prize whose gold and gems are the player's at once, and are counted when its window has been put away.</summary>
internal sealed class SampleFlights : Node
{
    private readonly Counter gold = Kit.Counter(Treasure.Gold).Place(262, 24, 220, 42);
    private readonly Counter gems = Kit.Counter(Treasure.Gems).Place(514, 24, 190, 42);
    private readonly ExperienceCounter experience = new ExperienceCounter().Place(7, 4, 215, 78);
    private readonly BlockButton buttonOpen = Kit.Gold(Open).Place(180, 900, 360, 112);
    private readonly Prize prize = new();

    public SampleFlights()
    {
        Add(gold, gems, experience, buttonOpen, prize, new TranslateEffectListener(gold, gems, experience));
        buttonOpen.onClick += Win;

        // Bursts that nobody has won: one as its effect is set up, one with an icon and a way of its own.
        var (buttonGems, buttonCards) = (Kit.Round(Treasure.Gems), Kit.Round(Signs.Cards));
        var toCounter = new TranslateEffect(Treasure.Gems, gems) { m_beginPosition = buttonGems };
        var elsewhere = new TranslateEffect(Treasure.Gems, gems);
        buttonGems.onClick += toCounter.Init;
        buttonCards.onClick += () => elsewhere.Init(buttonCards, experience.Icon, Signs.Cards);
        Add(buttonGems.Place(256, 1040, 84, 88), buttonCards.Place(380, 1040, 84, 88), toCounter, elsewhere);
    }

    protected override void Started() => Refresh();

    private void Win()
    {
        var contents = new ChestContents { Gold = 150, Gems = 8 };
        ServiceProvider.gameService.PlayerData.Gold += contents.Gold;
        ServiceProvider.gameService.PlayerData.Gems += contents.Gems;
        Refresh();
        prize.Show(contents);
    }

    private void Refresh()
    {
        gold.Value = ServiceProvider.gameService.PlayerData.Gold;
        gems.Value = ServiceProvider.gameService.PlayerData.Gems;
        experience.Show(ServiceProvider.gameService.ProfileData);
    }

    private sealed class Prize : Window
    {
        private readonly ResourceDisplayer gold = new ResourceDisplayer().Sized(220, 220);
        private readonly ResourceDisplayer gems = new ResourceDisplayer().Sized(220, 220);

        public Prize() => Add(Kit.Frame(Gold, Kit.Row(gold, gems).High(240)));

        public void Show(ChestContents contents)
        {
            gold.Initialize(null, (int)ResourceTypes.Gold_bag, ContentTypes.Gold, contents.Gold);
            gems.Initialize(null, (int)ResourceTypes.Gem_pile, ContentTypes.Gems, contents.Gems);
            Show();
            this.Won(contents);
        }
    }
}
