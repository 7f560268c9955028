using Server.Storage;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public async Task A_sign_in_brings_the_account_to_another_device()
    {
        using var player = await Player.SignUpAsync(place);
        Assert.Equal(player.Id, (Guid)(await SignInAsync(player)).PlayerData.PlayerId);

        using var tablet = await Player.SignUpAsync(place, "Tablet");
        var owner = (await SignInAsync(tablet)).PlayerData;
        Assert.Equal(player.Id, (Guid)owner.PlayerId);
        Assert.NotEqual(player.Device, (Guid)owner.DeviceId);

        // Both devices stay welcome.
        using var other = await Player.ConnectAsync(place);
        Assert.Equal("Robin", (await other.LoginAsync(new PlayerData { PlayerId = owner.PlayerId, DeviceId = owner.DeviceId })).ProfileData.Name);
        using var again = await player.ReturnAsync(place);
        Assert.Equal("Robin", again.Profile.Name);

        // During the first steps there is no login yet. A sign-in that belongs to nobody waits for it.
        using var beginner = await Player.ConnectAsync(place);
        Assert.True((await SignInAsync(beginner, "g-1")).PlayerData.PlayerId is null or { IsEmpty: true });
        Assert.Equal(player.Id, (Guid)(await SignInAsync(beginner)).PlayerData.PlayerId);
    }

    [Fact]
    public async Task A_name_alone_opens_nothing_and_gives_way_once()
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, static account => account.Player.GoogleId = "house:ROBIN");
        using var robin = await player.ReturnAsync(place);
        using var thief = await Player.SignUpAsync(place, "Thief");
        using var stranger = await Player.ConnectAsync(place);
        foreach (var id in new[] { "house:ROBIN", "House:ROBIN", "house:THIEF" })
        {
            Assert.Null((await SignInAsync(thief, id)).PlayerData);
            Assert.Null((await SignInAsync(stranger, id)).PlayerData);
        }

        // An earlier client still sends it, from where the player is logged in.
        Assert.Equal(player.Id, (Guid)(await SignInAsync(robin, "house:ROBIN")).PlayerData.PlayerId);
        Assert.Equal("secret", (await SignInAsync(robin, "secret")).PlayerData.GoogleId);
        Assert.Null((await SignInAsync(robin, "another")).PlayerData);
        Assert.Null((await SignInAsync(robin, "house:ROBIN")).PlayerData);
        Assert.Equal(player.Id, (Guid)(await SignInAsync(stranger, "secret")).PlayerData.PlayerId);
    }

    [Fact]
    public async Task An_invitation_pays_both_players_once()
    {
        using var host = await Player.SignUpAsync(place, "Host");
        using var guest = await Player.SignUpAsync(place, "Guest");
        await guest.AskAsync(new DataMessage { Type = DataMessageTypes.GoogleLogin, PlayerData = new PlayerData { GoogleId = "g-18" } }, DataMessageTypes.GoogleLogin);
        var claim = new DataMessage { Type = DataMessageTypes.Event, EventMessage = new EventMessage { Referral = new Referral { ReferrerShortId = host.Profile.ShortId } } };
        var gems = guest.Data.Gems;

        Assert.True((await guest.AskAsync(claim, DataMessageTypes.Event)).EventMessage.Referral.IsValid);
        Assert.False((await guest.AskAsync(claim, DataMessageTypes.Event)).EventMessage.Referral.IsValid);
        Assert.Equal("Guest", (await host.HearAsync(DataMessageTypes.Event)).EventMessage.Referral.ReferredName);
        Assert.Equal((gems + 50, gems + 50, 1), (guest.Data.Gems, host.Data.Gems, host.Data.ReferredCount));
    }

    [Fact]
    public async Task Whoever_comes_after_a_restart_takes_nobodys_place()
    {
        using var first = await Player.SignUpAsync(place, "Robin");
        place.Restart();
        using var second = await Player.SignUpAsync(place, "Willow");
        using var again = await first.ReturnAsync(place);
        Assert.Equal("Robin", again.Welcome.ProfileData?.Name);
    }

    [Fact]
    public async Task A_player_who_withdraws_consent_is_forgotten()
    {
        using var player = await Player.SignUpAsync(place, "Zebulon");
        player.Send(new DataMessage { Type = DataMessageTypes.RevokeGdpr });
        await player.HearTheEndAsync();

        // Also from yesterday's copy, and from what files keep where something was deleted.
        place.Restart(() => Assert.DoesNotContain(
            Directory.GetFiles(place.Folder, "*", SearchOption.AllDirectories), file => File.ReadAllBytes(file).AsSpan().IndexOf("Zebulon"u8) >= 0));
        using var again = await player.ReturnAsync(place);
        Assert.Null(again.Welcome.PlayerData);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_full_disk_only_puts_off_that_a_player_is_forgotten(bool isServerEnding)
    {
        using var player = await Player.SignUpAsync(place, "Zebulon");
        using (var disk = new Database(Path.Combine(place.Folder, "players.db")))
        {
            disk.Execute("BEGIN IMMEDIATE");
            player.Send(new DataMessage { Type = DataMessageTypes.RevokeGdpr });
            await player.HearTheEndAsync();
            if (isServerEnding)
                place.Server.Dispose();
            disk.Execute("ROLLBACK");
        }

        if (isServerEnding)
            place.Restart();
        else
            place.Clock.Advance(TimeSpan.FromSeconds(1));
        using var again = await player.ReturnAsync(place);
        Assert.Null(again.Welcome.PlayerData);
        place.Restart(() => Assert.DoesNotContain(Directory.GetFiles(place.Folder), file => file.Contains($"{player.Id}", StringComparison.Ordinal)));
    }

    [Fact]
    public async Task Trouble_comes_on_demand()
    {
        using var player = await Player.SignUpAsync(place);
        await player.HearAsync(DataMessageTypes.OfflineEventSent);
        var day = new DataMessage { Type = DataMessageTypes.DayCycle };
        var date = new DataMessage { Type = DataMessageTypes.Date };
        var freeChest = new DataMessage { Type = DataMessageTypes.OpenChest, OpenChest = new OpenChest { Type = 1 } };

        Assert.True(place.Server.Execute("refuse OpenChest"));
        Assert.Null((await player.AskAsync(freeChest, DataMessageTypes.OpenChest)).ChestContents);
        Assert.NotNull((await player.AskAsync(freeChest, DataMessageTypes.OpenChest)).ChestContents);

        // Whoever buys several things has to know which one wasn't sold.
        Assert.True(place.Server.Execute("refuse BuyItem"));
        var purchase = await player.AskAsync(new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = 401, TransactionId = 5 } }, DataMessageTypes.BuyItem);
        Assert.Equal((BuyItem.Types.ResponseTypes.Failed, 5), (purchase.BuyItem.Response, purchase.BuyItem.TransactionId));

        Assert.True(place.Server.Execute("drop DayCycle"));
        player.Send(day);
        player.Send(date);
        Assert.Equal(DataMessageTypes.Date, (await player.HearAnyAsync()).Type);

        Assert.True(place.Server.Execute("delay DayCycle 500"));
        player.Send(day);
        player.Send(date);
        Assert.Equal(DataMessageTypes.Date, (await player.HearAnyAsync()).Type);
        place.Clock.Advance(TimeSpan.FromMilliseconds(500));
        Assert.Equal(DataMessageTypes.DayCycle, (await player.HearAnyAsync()).Type);

        Assert.True(place.Server.Execute("cut"));
        await player.HearTheEndAsync();
        Assert.False(place.Server.Execute("dance"));
    }

    private static Task<DataMessage> SignInAsync(Player player, string id = "g-17") => player.AskAsync(
        new DataMessage { Type = DataMessageTypes.GoogleLogin, PlayerData = new PlayerData { GoogleId = id } },
        DataMessageTypes.GoogleLogin);
}
