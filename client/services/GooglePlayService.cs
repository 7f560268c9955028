using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Services.GooglePlayGames;

/// <summary>Links the account to the platform's sign-in when the player wants that, and remembers the wish.</summary>
public sealed class GooglePlayService
{
    private readonly ISignIn platform = ServiceProvider.host.Platform.SignIn;
    private readonly Preferences preferences = ServiceProvider.host.Platform.Preferences;
    private readonly SynchronizationContext? mainThread = SynchronizationContext.Current;

    public GooglePlayService()
    {
        new Listener().Listen(MessageTypes.GoogleSignInChange, SignInChange);
        if (preferences.GetInt(PreferenceKeys.SignInWanted, 1) == 1 || platform.IsSignedIn)
            SignIn();
    }

    public bool Connected { get; private set; }

    public string GoogleId { get; private set; } = "";

    public string UserName { get; private set; } = "";

    /// <summary>Whether this sign-in can bring its player back. An empty one can't, nor can a name from an earlier version.</summary>
    public static bool IsKey(string id) => id != "" && !id.StartsWith("house:", StringComparison.OrdinalIgnoreCase);

    public void SignIn() => platform.SignIn(success =>
    {
        if (mainThread == null || mainThread == SynchronizationContext.Current)
            OnSignIn(success);
        else
            mainThread.Post(_ => OnSignIn(success), null);
    });

    public void SignOut()
    {
        preferences.Set(PreferenceKeys.SignInWanted, 0);
        platform.SignOut();
        preferences.Save();
        Connected = false;
        GoogleId = "";
        MessageManager.SendMessage(MessageTypes.GoogleSignInResult, BoolMessage.falseMessage);
    }

    private void SignInChange()
    {
        if (Connected)
            SignOut();
        else
            SignIn();
    }

    private void OnSignIn(bool success)
    {
        preferences.Set(PreferenceKeys.SignInWanted, success ? 1 : 0);
        preferences.Save();
        if (success)
        {
            GoogleId = platform.Id;
            UserName = platform.Name;
            // The server's answer tells how the link went.
            ServiceProvider.gameService.GoogleLogin();
        }
        else
        {
            MessageManager.SendMessage(MessageTypes.GoogleSignInResult, BoolMessage.falseMessage);
        }
        Connected = success;
    }
}
