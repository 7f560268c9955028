using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Asks for the name of an account. Made for one use.</summary>
public sealed class CanvasHouseSignIn : Window
{
    private const int LongestName = 30;

    private readonly InputField fieldName = Kit.Field(Words.AccountName, LongestName);
    private readonly BlockButton buttonSignIn = Kit.Confirm(Words.SignIn);
    private readonly Action<string> answer;
    private bool isAnswered;

    /// <param name="answer">Told once: the name, or nothing when the player doesn't want to.</param>
    public CanvasHouseSignIn(Action<string> answer)
    {
        this.answer = answer;
        Add(Kit.Frame(Words.SignIn, Kit.Tray(Kit.Icon(Courtesies.Greeting.Still, 180)), Kit.Text(Words.HouseAccountText), fieldName, buttonSignIn));
        buttonSignIn.Interactable = false;
        fieldName.Changed += text => buttonSignIn.Interactable = text.Trim().Length > 1;
        buttonSignIn.onClick += () => Answer(fieldName.Text.Trim());
        onHidePopUp = () =>
        {
            Answer("");
            Destroy();
        };
    }

    private void Answer(string name)
    {
        if (isAnswered)
            return;
        isAnswered = true;
        answer(name);
        if (IsOpen)
            Hide();
    }
}
