using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.Services.GooglePlayGames;
using OrvClient.Utils;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The sign-in has found another player. There is no way out but the two buttons.</summary>
public sealed class CanvasChangeAccount : Window
{
    private readonly DataMessage newAccount;

    /// <param name="newAccount">Holds the player that was found.</param>
    public CanvasChangeAccount(DataMessage newAccount)
    {
        this.newAccount = newAccount;
        closeOnClickOutside = false;
        var players = new Node { Name = "Players" }.High(220);
        players.Add(new ImageHSBA(Sprites.Tray), Kit.Icon(Signs.Arrow).Place(252, 50, 80, 80));
        Show(players, ServiceProvider.gameService.ProfileData, Kit.Text(Words.ThisDevice, 26), 60);
        var level = Kit.Text(Words.Level, 26);
        level.PostText = $" {newAccount.ProfileData.Level}";
        Show(players, newAccount.ProfileData, level, 416);

        var text = Kit.Text(Words.AnotherAccountText);
        text.SetValue(0, Kit.InText(newAccount.ProfileData.Name));
        text.SetValue(1, OwnName.InSentence);
        var loss = Kit.Text(Words.LeftForGood, 26);
        loss.SetValue(0, OwnName.InSentence);
        loss.Color = Palette.Red.Deep;
        loss.Active = ServiceProvider.gameService.PlayerData is { PlayerId.IsEmpty: false } player && !GooglePlayService.IsKey(player.GoogleId);
        var (buttonCancel, buttonYes) = loss.Active
            ? (Kit.Confirm(Words.Cancel), Kit.Cancel(Words.SwitchAccount, SocialSigns.Switch))
            : (Kit.Cancel(Words.Cancel), Kit.Confirm(Words.SwitchAccount, SocialSigns.Switch));
        buttonCancel.onClick += OnClickCancel;
        buttonYes.onClick += OnClickYes;
        var frame = Kit.Frame(Words.AnotherAccount, players, text, loss, Kit.Row(buttonCancel, buttonYes));
        frame.ButtonClose.Active = false;
        Add(frame);
    }

    /// <summary>The back key refuses, too.</summary>
    public override void Hide() => OnClickCancel();

    private static void Show(Node players, ProfileData profile, Label below, float x)
    {
        var face = new AvatarDisplayer();
        face.Initialize(null, profile.Avatar, profile.TeamColor);
        players.Add(face.Place(x, 28, 112, 112), Kit.Icon(Signs.Star).Place(x - 18, 95, 56, 56), Kit.BrightValue($"{profile.Level}", 28).Place(x - 18, 97, 56, 56),
            below.Place(x - 44, 158, 200, 40));
    }

    private void OnClickYes()
    {
        ServiceProvider.gameService.ChangeAccount(newAccount.PlayerData, newAccount.ProfileData);
        // Reached long ago, on another device.
        ServiceProvider.host.Platform.Preferences.Set(PreferenceKeys.CurrentGoal, newAccount.ProfileData.GetGoalLevel());
        Close();
    }

    private void OnClickCancel()
    {
        ServiceProvider.googlePlayService?.SignOut();
        Close();
    }

    private void Close()
    {
        base.Hide();
        Destroy();
    }
}
