namespace OrvClient.Services;

/// <summary>The platform's own sign-in for games, by which an account is found again on another device.</summary>
public interface IGamesPlatform
{
    bool IsSignedIn { get; }
    string UserId { get; }
    string UserName { get; }

    /// <summary>Tells whether it worked, on any thread.</summary>
    void SignIn(Action<bool> onSignIn);

    void SignOut();
}
