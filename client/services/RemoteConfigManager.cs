using System.Globalization;
using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient;

/// <summary>Switches and numbers that the makers change without a new release. Fetched once, when the game starts.</summary>
public sealed class RemoteConfigManager
{
    private static readonly TimeSpan youngEnough = TimeSpan.FromMinutes(30);
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private static readonly Dictionary<string, string> defaults = new()
    {
        ["referral_notification"] = "0",
        ["interstitial_enabled"] = "0",
        ["interstitial_show_in_tutorial"] = "0",
        ["interstitial_start"] = "0",
        ["interstitial_frecuency"] = "0",
        ["rewardvideo_enabled"] = "0",
        ["rate_battle_amount"] = "9999",
        ["pack_gems_expensive"] = "0",
        ["store_interstitial_frecuency"] = "1",
        ["store_interstitial_show_again"] = "30",
        ["notification_layout"] = "0",
        ["rate_filter_gplay"] = "1",
        ["start_free_gems_enabled"] = "0",
        ["special_offers_enabled"] = "0",
        ["skip_tutorial_enabled"] = "0",
        ["support_zel_enabled"] = "0",
        ["rate_reward_enabled"] = "1",
        ["daily_challenges_enabled"] = "1",
    };

    /// <summary>The fetch has ended, well or not, and <see cref="RemoteConfigData"/> is complete.</summary>
    public bool Initiated { get; private set; }

    /// <summary>All whole numbers. They go to the game server with every login.</summary>
    public Dictionary<string, int> RemoteConfigData { get; } = [];

    private static IRemoteConfiguration Service => ServiceProvider.host.Platform.RemoteConfiguration;

    public string GetValueString(string key) => Service.GetText(key);
    public long GetValueLong(string key) => Service.GetLong(key);
    public double GetValueDouble(string key) => Service.GetDouble(key);
    public bool GetValueBool(string key) => Service.GetBool(key);

    /// <summary>Begins with the defaults and asks for newer values.</summary>
    public async void Initialize()
    {
        Service.SetDefaults(defaults);
        try
        {
            if (await Service.Fetch(youngEnough).WaitAsync(patience))
                Service.Activate();
        }
        catch (Exception error)
        {
            Log.Warning($"The remote configuration stays as it is: {error.Message}");
        }

        foreach (var name in Service.Names)
        {
            if (int.TryParse(Service.GetText(name), CultureInfo.InvariantCulture, out var value))
                RemoteConfigData[name] = value;
        }

        Initiated = true;
        MessageManager.SendMessage(MessageTypes.RemoteConfigInitiated);
    }
}
