namespace OrvClient.UI;

/// <summary>Who the player is: name, face, settings, friends.</summary>
internal static class AccountRoom
{
    public static readonly Room Room = new("Account")
    {
        Windows = [static () => new SignUp()],
        Pages =
        [
            ("Sign-up", static () => new CanvasSignUp()),
            ("New name", static () => new PopUpChangeName()),
        ],
    };
}
