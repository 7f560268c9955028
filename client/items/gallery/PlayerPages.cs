using Engine;
using Language;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Players, their clans, and what they choose from.</summary>
internal static class PlayerPages
{
    public static Node Profile()
    {
        var (data, clan, deck, towers) = (new DisplayPlayerData(), new DisplayPlayerClan(), new DisplayPlayerDeck(), new DisplayPlayerLevelTowers());
        var player = ServiceProvider.gameService.ProfileData;
        data.Refresh(player);
        clan.Refresh(player);
        deck.Refresh(player);
        towers.Refresh(player.Level);
        var window = new Sample(Kit.Frame(Words.Deck, data, clan, towers, deck));
        window.rootPopUp!.Width = 700;
        return window;
    }

    public static Node BattleLog()
    {
        var rows = Kit.List(1020, static () => new BattleResult(), spacing: 15);
        var own = ServiceProvider.gameService.ProfileData;
        List<MatchEnded> matches =
        [
            SampleMessages.Match(own, SampleGame.Profile("Bramble", 1198, TeamColorTypes.Red, AvatarTypes.Pikeman, "Hedgehogs", 203), (3, 1), 28, SampleGame.Now.AddHours(-3)),
            SampleMessages.Match(own, SampleGame.Profile("Old Moss", 3120, TeamColorTypes.Green, AvatarTypes.Stone_Golem), (0, 2), -22, SampleGame.Now.AddHours(-3)),
            SampleMessages.Match(own, SampleGame.Profile("\u05D0\u05D1\u05D2 Pip", 1250, TeamColorTypes.Pink, AvatarTypes.Bat), (1, 1), 0, SampleGame.Now.AddHours(-3)),
        ];
        rows.Show(matches);
        var window = new Sample(Kit.Frame(Words.Battle, rows));
        window.rootPopUp!.Width = 704;
        return window;
    }

    public static Node Selectors()
    {
        var (avatars, colors) = (new AvatarSelector(), new TeamColorSelector());
        var player = ServiceProvider.gameService.PlayerData;
        avatars.SetAvatarSelected((int)AvatarTypes.Archer, player.InventoryAvatars);
        colors.SetTeamColorSelected((int)TeamColorTypes.Blue, player.InventoryTeamColors);
        var (faces, paints) = (Kit.Scroll(new ScrollView(avatars).High(840)), Kit.Scroll(new ScrollView(colors).High(840)));
        return new Sample(Kit.Frame(Words.Battle, Kit.Tabs((Words.Deck, faces), (Words.Colours, paints)), faces, paints));
    }

    public static Node Emblem()
    {
        var window = new ClanIconSelector();
        window.onShoPopUp += () => window.Init(static (_, _) => { });
        window.Show(color: 6, icon: 1);
        return window;
    }

    private sealed class Sample : Window
    {
        public Sample(Frame frame)
        {
            rootPopUp = frame;
            Add(frame);
        }
    }
}
