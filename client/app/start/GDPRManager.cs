using System.Text.Json;
using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;

namespace OrvClient;

/// <summary>Finds out whether the player has to agree to data being collected, and asks once.</summary>
public sealed class GDPRManager : Node
{
    private const float Patience = 8;

    private readonly Listener reload = new();
    private Action? callBackConsent;
    private bool isChecking;

    /// <summary>False for players who were never asked: they have no consent to take back.</summary>
    public bool HasConsented => Platform.Preferences.GetInt(PreferenceKeys.Consent) == 1;

    private static Platform Platform => ServiceProvider.host.Platform;

    private static string Url => $"{Singleton.Instance.Settings.Consent}/getconfig/pubvendors"
        + $"?pubs={Uri.EscapeDataString(Singleton.Instance.Settings.PublisherId)}&es=2&plat=android&v=1.0.6";

    /// <summary>Calls back once the player has agreed, or doesn't have to.</summary>
    public void CheckGDPR(Action callback)
    {
        callBackConsent = callback;
        Platform.Analytics.IsEnabled = false;
        reload.Stop();
        reload.Listen(MessageTypes.Reload, Check);
        Check();
    }

    public void AcceptConsent()
    {
        Platform.Preferences.Set(PreferenceKeys.Consent, 1);
        Platform.Preferences.Save();
        Continue();
    }

    /// <summary>Takes the consent back: nothing more is told or kept about the player, and the game ends.</summary>
    public void RevokeConsent()
    {
        Platform.Preferences.Set(PreferenceKeys.Consent, 0);
        Platform.Preferences.Save();
        Platform.Analytics.IsEnabled = false;
        ServiceProvider.googlePlayService.SignOut();
        ServiceProvider.gameService.RevokeGDPR();
        Stage.Quit();
    }

    /// <summary>Asks the web, also again when the player tries again.</summary>
    private async void Check()
    {
        if (isChecking)
            return;

        isChecking = true;
        var mustAsk = await IsRequestInEEA();
        isChecking = false;
        if (mustAsk == null)
        {
            Show(new CanvasNotConnected());
            return;
        }

        reload.Stop();
        if (mustAsk == true && !HasConsented)
            Show(new CanvasConsent());
        else
            Continue();
    }

    /// <summary>Null when there is no usable answer.</summary>
    private static async Task<bool?> IsRequestInEEA()
    {
        if (Singleton.Instance.Settings.IsPrivate)
            return false;
        if (Singleton.Instance.Settings.Consent == "")
            return true;

        try
        {
            using var answer = JsonDocument.Parse(await Web.GetText(Url, Patience));
            return answer.RootElement.GetProperty("is_request_in_eea_or_unknown").GetBoolean();
        }
        catch (Exception error) when (error is HttpRequestException or TimeoutException or JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Warning($"Nobody tells whether consent is needed: {error.Message}");
            return null;
        }
    }

    private void Show(Notice notice)
    {
        Add(notice);
        notice.ShowPopUp();
    }

    private void Continue()
    {
        Platform.Analytics.IsEnabled = true;
        callBackConsent?.Invoke();
    }
}
