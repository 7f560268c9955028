using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Another face, another colour. What is chosen is shown large before it is saved.</summary>
public sealed class CanvasChangeProfile : Window
{
    private const int TeamColors = 0;
    private const int Avatars = 1;

    private readonly AvatarDisplayer preview = new();
    private readonly Label textLevel = Kit.BrightValue("", 38);
    private readonly TeamColorSelector teamColorSelector = new();
    private readonly AvatarSelector avatarSelector = new();
    private readonly ButtonTab tabTeamColors = new(Words.Colours);
    private readonly ButtonTab tabAvatars = new(Words.Faces);
    private readonly TabControllerPro tabControllerPro;
    private readonly BlockButton buttonSave = Kit.Confirm(Words.Save, Signs.Check);
    private Notification? notificationTeamColors;
    private Notification? notificationAvatars;

    public CanvasChangeProfile()
    {
        var head = new Node { Name = "Head" }.High(168);
        head.Add(new ImageHSBA(MenuPictures.ChestRays).Place(152, -60, 280, 280), preview.Place(217, 6, 150, 150),
            Kit.Icon(Signs.Star).Place(193, 96, 75, 75), textLevel.Place(193, 99, 75, 75));
        var (colors, faces) = (Selector(teamColorSelector), Selector(avatarSelector));
        tabControllerPro = new(new(tabTeamColors, colors), new(tabAvatars, faces));
        Add(Kit.Frame(Words.YourLooks, head, tabControllerPro, colors, faces, buttonSave));

        teamColorSelector.onSelected = avatarSelector.onSelected = _ => ShowPreview(pops: true);
        tabControllerPro.onChangeTab = HideNotification;
        buttonSave.onClick += OnClickSave;
    }

    public override void Hide()
    {
        teamColorSelector.Close();
        avatarSelector.Close();
        base.Hide();
    }

    protected override void Created() => this.Listen<BoolMessage>(MessageTypes.ChangeProfile, OnChangeProfile);

    private static Node Selector(Node selector) => Kit.Scroll(new ScrollView(selector).High(650));

    private void OnChangeProfile(BoolMessage? opensAvatars)
    {
        var (profile, player) = (ServiceProvider.gameService.ProfileData, ServiceProvider.gameService.PlayerData);
        textLevel.Text = $"{profile.Level}";
        teamColorSelector.SetTeamColorSelected(profile.TeamColor, player.InventoryTeamColors);
        avatarSelector.SetAvatarSelected(profile.Avatar, player.InventoryAvatars);
        ShowPreview(pops: false);
        Show();
        tabControllerPro.ChangeTab(opensAvatars?.value == true ? Avatars : TeamColors);
        CheckNotifications();
    }

    private void ShowPreview(bool pops)
    {
        preview.Initialize(null, avatarSelector.GetAvatarSelected(), teamColorSelector.GetTeamColorSelected());
        if (pops)
            preview.Pop(0.7f);
    }

    /// <summary>The open tab shows by itself what is new.</summary>
    private void CheckNotifications()
    {
        var open = tabControllerPro.CurrentTab;
        Singleton.Instance.ToggleNotification(teamColorSelector.AnyNew && open != TeamColors, ref notificationTeamColors, tabTeamColors, new(-15, -15));
        Singleton.Instance.ToggleNotification(avatarSelector.AnyNew && open != Avatars, ref notificationAvatars, tabAvatars, new(-15, -15));
    }

    private void HideNotification(int tab)
    {
        ref var badge = ref tab == Avatars ? ref notificationAvatars : ref notificationTeamColors;
        badge?.Destroy();
        badge = null;
    }

    private void OnClickSave()
    {
        var player = ServiceProvider.gameService.PlayerData;
        var (teamColor, avatar) = (teamColorSelector.GetTeamColorSelected(), avatarSelector.GetAvatarSelected());
        if (player.InventoryTeamColors.Contains(teamColor) && player.InventoryAvatars.Contains(avatar))
            ServiceProvider.gameService.ChangeProfile(teamColor, avatar);
        Hide();
    }
}
