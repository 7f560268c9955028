namespace Engine;

/// <summary>The account that a player has with the makers of the machine.</summary>
public interface ISignIn
{
    bool IsSignedIn { get; }
    string Id { get; }
    string Name { get; }

    /// <summary>Asks the player, and then tells whether it worked.</summary>
    void SignIn(Action<bool> done);

    void SignOut();
}

/// <summary>Knows nobody, unless a test names an account.</summary>
public sealed class LocalSignIn : ISignIn
{
    public (string Id, string Name)? Account { get; set; }

    public bool IsSignedIn { get; private set; }
    public string Id => IsSignedIn ? Account!.Value.Id : "";
    public string Name => IsSignedIn ? Account!.Value.Name : "";

    public void SignIn(Action<bool> done) => done(IsSignedIn = Account != null);
    public void SignOut() => IsSignedIn = false;
}
