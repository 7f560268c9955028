using Engine;
using OrvClient.Services;
using OrvClient.UI;

namespace OrvClient;

/// <summary>Accounts for a machine whose makers keep none: whoever knows the name is who he says.</summary>
public sealed class HouseSignIn : ISignIn
{
    private const string Account = "HouseAccount";

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    public bool IsSignedIn => Name != "";

    public string Id => IsSignedIn ? $"house:{Name.ToUpperInvariant()}" : "";

    public string Name => Preferences.GetText(Account);

    public void SignIn(Action<bool> done)
    {
        // The game asks by itself when it starts, and a stranger shouldn't be met with a question.
        if (IsSignedIn || Menu.Instance is not { CurrentState: not (MenuStates.None or MenuStates.Loading) } menu)
        {
            done(IsSignedIn);
            return;
        }

        var window = new CanvasHouseSignIn(name =>
        {
            Preferences.Set(Account, name);
            done(IsSignedIn);
        });
        menu.Add(window);
        window.Show();
    }

    public void SignOut() => Preferences.Delete(Account);
}
