using Engine;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace Play.Tests;

public sealed class InvitationTests : IDisposable
{
    private readonly GameFixture game = new();

    [Fact]
    public void An_invitation_brings_gems_to_both_friends()
    {
        game.SignUp("Willow");
        var (host, gems) = (ServiceProvider.gameService.ProfileData.ShortId, ServiceProvider.gameService.PlayerData.Gems);

        game.Reopen("friend");
        game.Platform.Preferences.Set("HouseAccount", "Pip");
        game.Platform.Preferences.Set("HouseAccountId", "pip's");
        // The name of the account stands there already.
        game.SignUp("");
        ((LocalLinks)game.Platform.Links).Open($"https://localhost/?invitedBy={host}");
        game.UntilSeen<CanvasReferral>();
        game.Host.Find("A friend has brought you here!");
        Assert.Equal(gems + ConfigData.config.ReferredReward, ServiceProvider.gameService.PlayerData.Gems);

        game.Reopen();
        game.UntilSeen<CanvasReferral>();
        game.Host.Find("Pip is playing thanks to you!");
        Assert.Equal(gems + ConfigData.config.ReferrerReward, ServiceProvider.gameService.PlayerData.Gems);
    }

    public void Dispose() => game.Dispose();
}
