using Client.Tests.Services.Game;
using OrvClient.Notifications;
using OrvClient.Services;
using Simulation.Inventory;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.Services.Saves;

public sealed class UserHistoryTests : IDisposable
{
    private readonly Player player = new();

    public UserHistoryTests() =>
        AvatarData.Load(Google.Protobuf.MessageExtensions.ToByteArray(new AvatarCollection { Version = 1, Data = { [1] = new AvatarData { Type = 1, GiveAtStart = true }, [2] = new AvatarData { Type = 2 } } }));

    private static UserHistory History => ServiceProvider.userHistory;

    [Fact]
    public void What_a_player_gains_is_new_until_it_has_been_looked_at()
    {
        player.LogIn();

        // Of a player unknown so far all faces, also those that everybody begins with, and no card.
        player.News(State(avatars: [1, 2], cards: [7]));
        player.Services.Settle();
        Assert.Equal((true, true), (History.avatars.IsNew(1), History.avatars.IsNew(2)));
        Assert.Empty(History.cards.GetNew());
        History.avatars.SetViewed();
        // The menu loads anew.
        History.Init();
        Assert.False(History.avatars.AnyNew);

        player.News(State(avatars: [1, 2, 3], cards: [7, 8]));
        player.Services.Settle();
        Assert.Equal((false, true), (History.avatars.IsNew(2), History.avatars.IsNew(3)));
        Assert.Equal([8], History.cards.GetNew());

        // The next login knows, and the next run.
        History.lastClanMessageDateTime = 55;
        History.Init();
        History.Save();
        var next = new UserHistory(player.Services.Folder);
        next.Init();
        Assert.Equal((true, 55u, 1000), (next.avatars.IsNew(3), next.lastClanMessageDateTime, next.GetAmountGold()));
        Assert.Equal([8], next.cards.GetNew());
        next.cards.SetViewed(8);
        Assert.Empty(next.cards.GetNew());
    }

    [Fact]
    public void A_disk_that_takes_nothing_stops_nobody()
    {
        player.LogIn();
        Directory.CreateDirectory(player.Services.Folder + "cache.bin.tmp");

        History.Save();

        Assert.False(File.Exists(player.Services.Folder + "cache.bin"));
    }

    [Fact]
    public void Another_player_on_this_device_starts_anew()
    {
        UserHistory.Save(player.Services.Folder, new OrvClient.Data.ClientData
        {
            PlayerData = new PlayerData { PlayerId = Player.Other, InventoryAvatars = { 1 } },
            ProfileData = new ProfileData { PlayerId = Player.Other, Cards = { [1] = new Card() } },
            Notifications = new OrvClient.Data.Notifications { Cards = { 5 } },
        });
        player.LogIn();
        Assert.Equal([5], History.cards.GetNew());

        player.News(State(avatars: [2], cards: [7, 8]));
        player.Services.Settle();

        Assert.True(History.avatars.IsNew(2));
        Assert.Empty(History.cards.GetNew());
        Assert.Equal(Player.Id, UserHistory.Load(player.Services.Folder).PlayerData.PlayerId.Guid);
    }

    [Fact]
    public void What_one_player_has_read_is_new_to_the_next()
    {
        player.LogIn();
        var preferences = player.Services.Platform.Preferences;
        preferences.Set(PreferenceKeys.InboxOpened, 5);
        preferences.Set(PreferenceKeys.CardOrder, 1);
        History.lastClanMessageDateTime = 55;

        Player.Game.ChangeAccount(new PlayerData { PlayerId = Player.Other }, new ProfileData());

        Assert.Equal((0u, false, true), (History.lastClanMessageDateTime, preferences.Has(PreferenceKeys.InboxOpened), preferences.Has(PreferenceKeys.CardOrder)));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, -1)]
    [InlineData(1, 0, -1)]
    public void A_season_winner_sees_the_reward_once(int place, int seasonAward, int expected)
    {
        ConfigData.Load(Google.Protobuf.MessageExtensions.ToByteArray(new ConfigData { RankingAwards = { [0] = new RankingAward() } }));
        player.LogIn(reply => reply.PlayerData.SeasonAward = seasonAward);

        RankPlayer[] players = [new RankPlayer { PlayerId = Player.Other }, new RankPlayer { PlayerId = Player.Id }];
        if (place == 0)
            Array.Reverse(players);
        player.News(new DataMessage
        {
            Type = DataMessageTypes.HistoryRanking,
            Ranking = new Ranking { Results = new RankingResult { Players = { players } } },
        });
        player.Services.Settle();

        Assert.Equal((expected, 1), (History.seasonRanking.RankingPosition, History.seasonRanking.RankingSeasonNumber));
    }

    public void Dispose() => player.Dispose();

    private static DataMessage State(int[] avatars, int[] cards)
    {
        var state = Player.LoginReply();
        state.Type = DataMessageTypes.UpdateData;
        state.PlayerData.InventoryAvatars.AddRange(avatars);
        state.ProfileData.Cards.Clear();
        foreach (var card in cards)
            state.ProfileData.Cards.Add(card, new Card { Type = card });
        return state;
    }
}
