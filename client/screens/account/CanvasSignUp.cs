using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Inventory;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A new player chooses a name, a colour and a face.</summary>
public sealed class CanvasSignUp : Notice
{
    private readonly RTLInput usernameInputText = new(Words.NameHint) { LeavesOnEnter = false };
    private readonly TeamColorSelector teamColorSelector = new() { showNotAvailable = false };
    private readonly AvatarSelector avatarSelector = new() { showNotAvailable = false };
    private readonly LanguageUpdater textRefusal = new LanguageUpdater(Words.SignUpRefused, 26, Palette.Red.Deep) { Wraps = true, Active = false };
    private readonly BlockButton buttonCreate = Kit.Gold(Words.LetsGo);
    private string textNameBuffer = "";

    /// <summary>The account is there.</summary>
    public Action? onSignedUp;

    public CanvasSignUp() : base(Words.WhoAreYou)
    {
        Frame.AddContent(
            Title(Words.Name), usernameInputText.High(84),
            Title(Words.Colour), teamColorSelector,
            Title(Words.Face), avatarSelector,
            textRefusal, buttonCreate);
        usernameInputText.onValueChange += OnValueChange;
        usernameInputText.onEndEdit += OnEndEdit;
        usernameInputText.Submitted += _ =>
        {
            if (buttonCreate.Interactable)
                OnCreateUser();
            else
                ExplainName();
        };
        buttonCreate.onClick += OnCreateUser;
        buttonCreate.onClickDisabled += ExplainName;
    }

    public override void ShowPopUp()
    {
        if (ServiceProvider.googlePlayService is { Connected: true })
        {
            var userName = ServiceProvider.googlePlayService.UserName;
            OnEndEdit(userName[..Math.Min(userName.Length, Const.NAME_MAX_LENGTH)]);
        }

        usernameInputText.InitValues(textNameBuffer, Const.NAME_MAX_LENGTH);
        buttonCreate.Interactable = NameUtility.IsValidName(textNameBuffer);
        teamColorSelector.SetTeamColorSelected(TeamColorData.Initial[0], [.. TeamColorData.Initial.Take(2)]);
        avatarSelector.SetAvatarSelected(AvatarData.Initial[0], [.. AvatarData.Initial]);
        base.ShowPopUp();
    }

    /// <summary>The server hasn't taken the player in. What was entered is still there.</summary>
    public void Refuse()
    {
        textRefusal.Active = true;
        base.ShowPopUp();
    }

    /// <summary>The player can type at once.</summary>
    public void EditName() => usernameInputText.Edit();

    protected override void Created() => this.Listen(MessageTypes.LoginSucceeded, OnSignUp);

    private static LanguageUpdater Title(Words word) => Kit.QuietText(word, 26).On(SKTextAlign.Left);

    /// <summary>Blanks around the name don't matter while it is typed.</summary>
    private void OnValueChange(string text)
    {
        if (text != "" && string.IsNullOrWhiteSpace(text))
            usernameInputText.InitValues("");
        textNameBuffer = usernameInputText.bufferInput.Trim();
        buttonCreate.Interactable = NameUtility.IsValidNameTrimmedLength(text);
    }

    private void OnEndEdit(string text)
    {
        textNameBuffer = text.Trim();
        usernameInputText.InitValues(textNameBuffer, Const.NAME_MAX_LENGTH);
        buttonCreate.Interactable = NameUtility.IsValidName(textNameBuffer);
    }

    /// <summary>The hint in the field is gone once something is typed.</summary>
    private void ExplainName()
    {
        usernameInputText.Refuse();
        Singleton.Instance.FloatingTextManager.Show(Words.NameHint, buttonCreate.Position, this);
    }

    private void OnCreateUser()
    {
        textNameBuffer = usernameInputText.bufferInput.Trim();
        if (!NameUtility.IsValidName(textNameBuffer))
        {
            ServiceProvider.host.Platform.CrashReports.Note($"[OnCreateUser] Invalid Name: {textNameBuffer}");
            return;
        }

        ServiceProvider.gameService.SignUp(textNameBuffer, teamColorSelector.selectedIndex, avatarSelector.selectedIndex);
        Active = false;
    }

    private void OnSignUp()
    {
        MessageManager.SendMessage(MessageTypes.AnalyticsSignUp, new ObjectsMessage { objectValue = ServiceProvider.gameService.ProfileData.Name });
        Hide();
        onSignedUp?.Invoke();
    }
}
