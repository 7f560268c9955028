using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Asks for the name of an account and its secret word. Made for one use.</summary>
public sealed class CanvasHouseSignIn : Window
{
    private const int LongestName = 30;
    private const int ShortestWord = 8;
    private const int LongestWord = 60;

    private readonly InputField fieldName = Kit.Field(Words.AccountName, LongestName);

    // The word stays readable: with a wrong letter, it would open another account.
    private readonly InputField fieldWord = Kit.Field(Words.SecretWord, LongestWord);
    private readonly BlockButton buttonSignIn = Kit.Confirm(Words.SignIn);
    private readonly Action<string, string> answer;
    private bool isAnswered;

    /// <param name="name">Stands there already.</param>
    /// <param name="answer">Told once: the name and the word, or nothing when the player doesn't want to.</param>
    public CanvasHouseSignIn(string name, Action<string, string> answer)
    {
        this.answer = answer;
        fieldName.Text = name;
        Add(Kit.Frame(
            Words.SignIn, Kit.Tray(Kit.Icon(Courtesies.Greeting.Still, 160)), Kit.Text(Words.HouseAccountText), fieldName, fieldWord,
            Kit.QuietText(Words.SecretWordText), buttonSignIn));
        buttonSignIn.Interactable = false;
        fieldName.Changed += _ => ShowReady();
        fieldWord.Changed += _ => ShowReady();
        (fieldName.Next, fieldWord.Next) = (fieldWord, fieldName);
        fieldName.LeavesOnEnter = fieldWord.LeavesOnEnter = false;
        fieldName.Submitted += _ => OnEnterName();
        fieldWord.Submitted += _ => SignIn();
        buttonSignIn.onClick += SignIn;
        buttonSignIn.onClickDisabled += () => Unfinished.Edit();
        onHidePopUp = () =>
        {
            Answer("", "");
            Destroy();
        };
    }

    private bool HasName => fieldName.Text.Trim().Length > 1;
    private InputField Unfinished => HasName ? fieldWord : fieldName;

    private void ShowReady() => buttonSignIn.Interactable = HasName && fieldWord.Text.Trim().Length >= ShortestWord;

    private void OnEnterName()
    {
        if (HasName)
            fieldWord.Edit();
        else
            fieldName.Refuse();
    }

    private void SignIn()
    {
        if (buttonSignIn.Interactable)
        {
            Answer(fieldName.Text.Trim(), fieldWord.Text);
            return;
        }

        Unfinished.Edit();
        Unfinished.Refuse();
    }

    private void Answer(string name, string word)
    {
        if (isAnswered)
            return;
        isAnswered = true;
        answer(name, word);
        if (IsOpen)
            Hide();
    }
}
