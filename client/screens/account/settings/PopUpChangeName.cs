using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Another name, in four steps: the price, the name, the name again, and the payment.</summary>
public sealed class PopUpChangeName : Window
{
    private readonly LanguageUpdater languageDescription = Kit.Text(null, 28);
    private readonly Label textPrice = Kit.Value("", 48);
    private readonly Node textWarning = Kit.QuietText(Words.ChangeNameWarning);
    private readonly RTLInput rtlInput = new RTLInput(Words.NameHint) { LeavesOnEnter = false }.High(84);
    private readonly TextPlayerName textPlayerName = new(52) { Align = SKTextAlign.Center };
    private readonly Node preview;
    private readonly Switch toggleConfirmation = Kit.Toggle();
    private readonly Node confirmation;
    private readonly BlockButton buttonAction = Kit.Gold(null);
    private string newName = "";

    public PopUpChangeName()
    {
        preview = Kit.Tray(textPlayerName.High(72));
        confirmation = Kit.Strip(Kit.Text(Words.ThisIsWhatIWant), Kit.Space(), toggleConfirmation);
        Add(Kit.Frame(Words.ChangeName, languageDescription, textPrice, textWarning, rtlInput, preview, confirmation, buttonAction));
        rtlInput.onValueChange += OnChangeValueInputField;
        rtlInput.onEndEdit += OnEndEditInputField;
        rtlInput.Submitted += _ =>
        {
            if (buttonAction.Interactable)
                rtlInput.Leave();
            else
                rtlInput.Refuse();
        };
        toggleConfirmation.onValueChange += () => buttonAction.Interactable = toggleConfirmation.IsOn;
    }

    private static bool IsFree => ServiceProvider.gameService.PlayerData.LastChangeName == 0;
    private static int Cost => ConfigData.config.ChangeNameCostAmount;
    private static string Price => IsFree ? $"{TextConst.stringPlay} {Words.Free}" : $"{Cost} {TextConst.stringGem}";

    public override bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        ShowParts(textPrice, textWarning);
        languageDescription.Word = IsFree ? Words.ChangeNameFree : Words.ChangeNameGems;
        textPrice.Text = Price;
        SetAction(Buttons.Main, Words.Ok, "", isReady: true, OnClickStartChangeName);
        return base.Show(hideCurrent, exclusive);
    }

    private void ShowParts(params ReadOnlySpan<Node> parts)
    {
        foreach (var part in new[] { textPrice, textWarning, rtlInput, preview, confirmation })
            part.Active = parts.Contains(part);
    }

    private void SetAction(Tone tone, Words? word, string text, bool isReady, Action onClick)
    {
        buttonAction.Tone = tone;
        buttonAction.Label.Word = word;
        buttonAction.Label.PostText = text;
        buttonAction.Interactable = isReady;
        buttonAction.onClick = onClick;
    }

    private void OnClickStartChangeName() => AskForName("");

    private void AskForName(string suggestion)
    {
        newName = "";
        ShowParts(rtlInput);
        languageDescription.Word = Words.EnterNewName;
        languageDescription.SetValue(0, $"{Const.NAME_MIN_LENGTH}");
        rtlInput.InitValues(suggestion, Const.NAME_MAX_LENGTH);
        SetAction(Buttons.Main, Words.Continue, "", NameUtility.IsValidNewName(suggestion), OnClickEnterName);
    }

    private void OnClickEnterName()
    {
        var name = rtlInput.bufferInput.Trim();
        if (!NameUtility.IsValidNewName(name))
            return;

        newName = name;
        languageDescription.Word = Words.ReEnterNewName;
        rtlInput.InitValues("", Const.NAME_MAX_LENGTH);
        SetAction(Buttons.Main, Words.Continue, "", isReady: false, OnClickReEnterName);
    }

    private void OnClickReEnterName()
    {
        if (rtlInput.bufferInput.Trim() != newName)
        {
            Tell(Words.NamesDiffer);
            AskForName(newName);
            return;
        }

        ShowParts(preview, confirmation);
        languageDescription.Word = Words.YourNewNameWillBe;
        textPlayerName.SetName(newName, ServiceProvider.gameService.ProfileData.HasPass);
        toggleConfirmation.IsOn = false;
        SetAction(Buttons.Confirm, null, Price, isReady: false, OnClickBuyChangeName);
    }

    private void OnChangeValueInputField(string text)
    {
        if (text != "" && string.IsNullOrWhiteSpace(text))
            rtlInput.InitValues("");
        buttonAction.Interactable = text.Trim() != ServiceProvider.gameService.ProfileData.Name && NameUtility.IsValidNameTrimmedLength(text);
    }

    private void OnEndEditInputField(string text)
    {
        rtlInput.InitValues(text.Trim(), Const.NAME_MAX_LENGTH);
        buttonAction.Interactable = NameUtility.IsValidNewName(text.Trim());
    }

    private void OnClickBuyChangeName()
    {
        if (IsFree)
            Singleton.Instance.AdsManager.ShowVideoReward(ChangeName, callbackFailed: null);
        else if (ServiceProvider.gameService.PlayerData.Gems >= Cost)
            ChangeName();
        else
            MessageManager.SendMessage(MessageTypes.NotEnoughGems, new IntMessage { value = Cost });
    }

    private void ChangeName()
    {
        ServiceProvider.gameService.SendChangeName(newName);
        // It isn't sent while the last change is too recent.
        if (ServiceProvider.gameService.ProfileData.Name != newName)
            return;
        Tell(Words.YourNameWasChanged);
        CloseAll();
    }

    private void Tell(Words text) => Singleton.Instance.FloatingTextManager.Show(text, Position);
}
