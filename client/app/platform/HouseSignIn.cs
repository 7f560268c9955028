using System.Security.Cryptography;
using System.Text;
using Engine;
using OrvClient.Services;
using OrvClient.UI;

namespace OrvClient;

/// <summary>
/// Accounts for a machine whose makers keep none: a name and a secret word, from which every device makes the same id.
/// The word is neither kept nor sent. The id opens the account, so it is told to the game server and to nobody else.
/// </summary>
public sealed class HouseSignIn : ISignIn
{
    // Each try takes a quarter of a second, for the player and for somebody who guesses words.
    private const int Rounds = 600_000;
    private const int IdSize = 32;

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    public bool IsSignedIn => Id != "";

    public string Id => Preferences.GetText(PreferenceKeys.AccountId);

    public string Name => Preferences.GetText(PreferenceKeys.AccountName);

    /// <param name="name">Large and small letters are the same.</param>
    public static string MakeId(string name, string word)
    {
        var salt = Encoding.UTF8.GetBytes($"card-battle:{name.Trim().ToUpperInvariant()}");
        return Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(word.Trim()), salt, Rounds, HashAlgorithmName.SHA256, IdSize));
    }

    public void SignIn(Action<bool> done)
    {
        // The game signs in by itself when it starts, and new players shouldn't be met with a question.
        if (IsSignedIn || Menu.Instance is not { CurrentState: not (MenuStates.None or MenuStates.Loading) } menu)
        {
            done(IsSignedIn);
            return;
        }

        var window = new CanvasHouseSignIn(Name, async (name, word) =>
        {
            if (name != "")
            {
                var id = await Task.Run(() => MakeId(name, word));
                Preferences.Set(PreferenceKeys.AccountName, name);
                Preferences.Set(PreferenceKeys.AccountId, id);
                Preferences.Save();
            }

            done(IsSignedIn);
        });
        menu.Add(window);
        window.Show();
    }

    public void SignOut()
    {
        Preferences.Delete(PreferenceKeys.AccountName);
        Preferences.Delete(PreferenceKeys.AccountId);
        Preferences.Save();
    }
}
