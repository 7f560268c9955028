/*
 * Builds gallery pages about players, mostly as a Sample window around a Kit frame. Profile,
 * BattleLog and Selectors read the current player from ServiceProvider.gameService, which has to
 * be set up before they are called. Names and the opponents in the log are made up here, and
 * Emblem opens the real selector window instead of a Sample.
 */
using Engine;
using Language;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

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
        // The towers need just the level, where the other three take the whole profile.
        towers.Refresh(player.Level);
        var window = new Sample(Kit.Frame(Words.Deck, data, clan, towers, deck));
        // Width is set through rootPopUp, which the constructor of Sample has filled; that is why
        // the null check can be waived.
        window.rootPopUp!.Width = 700;
        return window;
    }

    /// <summary>Each name alone and in a sentence, where it must read the same: Hebrew, Arabic with digits, mixed, spaces, a tag.</summary>
    public static Node Names()
    {
        string[] names = ["\u05D3\u05DF \u05D4\u05D2\u05D3\u05D5\u05DC", "\u0645\u062D\u0645\u062F\u0661\u0662", "\u05E0\u05D5\u05E2\u05D4 Pip", "Old     Moss", "<b>Paws"];
        var frame = Kit.Frame(Words.Name);
        foreach (var name in names)
        {
            var (alone, sentence) = (new TextPlayerName().On(SKTextAlign.Center).High(40), Kit.Text(Words.HasJoined));
            // The raw name goes to the label made for names, while the sentence takes it through
            // Kit.InText into slot 0. Seeing the two together shows whether both treat a name
            // alike.
            alone.SetName(name);
            sentence.SetValue(0, Kit.InText(name));
            frame.AddContent(Kit.Tray(alone, sentence));
        }

        return new Sample(frame);
    }

    public static Node BattleLog()
    {
        var rows = Kit.List(1020, static () => new BattleResult(), spacing: 15);
        var own = ServiceProvider.gameService.ProfileData;
        // One win, one loss and one draw from the player's side: 3 to 1 with +28, 0 to 2 with -22,
        // and 1 to 1 with 0. The last two opponents have no clan.
        List<MatchEnded> matches =
        [
            SampleMessages.Match(own, SampleGame.Profile("Bramble", 1198, TeamColorTypes.Red, AvatarTypes.Pikeman, "Hedgehogs", 203), (3, 1), 28, SampleGame.Now.AddHours(-3)),
            SampleMessages.Match(own, SampleGame.Profile("Old Moss", 3120, TeamColorTypes.Green, AvatarTypes.Stone_Golem), (0, 2), -22, SampleGame.Now.AddHours(-3)),
            SampleMessages.Match(own, SampleGame.Profile("\u05D0\u05D1\u05D2 Pip", 1250, TeamColorTypes.Pink, AvatarTypes.Bat), (1, 1), 0, SampleGame.Now.AddHours(-3)),
        ];
        // Turns the lost match into an unranked one; done before Show, so the rows are filled with
        // the final data.
        matches[1].MatchType = Const.UNRANKEDBATTLE_MATCH;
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
        // Each scroll is passed twice: to the tabs, paired with its word, and to the frame, which
        // holds it as content.
        return new Sample(Kit.Frame(Words.Battle, Kit.Tabs((Words.Deck, faces), (Words.Colours, paints)), faces, paints));
    }

    public static Node Emblem()
    {
        var window = new ClanIconSelector();
        // Attached before Show, since a handler added afterwards would miss an event raised while
        // the window opens.
        window.onShoPopUp += () => window.Init(static (_, _) => { });
        window.Show(color: 6, icon: 1);
        return window;
    }

    /// <summary>
    /// Gives a frame the window it needs to be shown as a page. The frame has to be both set as
    /// rootPopUp, through which the pages above change its width, and added as a child.
    /// </summary>
    private sealed class Sample : Window
    {
        public Sample(Frame frame)
        {
            rootPopUp = frame;
            Add(frame);
        }
    }
}
