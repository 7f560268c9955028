using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Arenas;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The home section: who I am, where I fight, what I may open.</summary>
public sealed class CanvasBattle : Section
{
    private static readonly Sprite plate = Sprites.Planks(plank: 41);
    private static readonly Sprite glow = new(static (canvas, rect) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Gold.Light.WithAlpha(190), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14) };
        canvas.DrawRoundRect(rect, 24, 24, paint);
    }, margin: 40);

    private readonly AvatarDisplayer avatarDisplayer = new();
    private readonly ReboundButton buttonPlayerInfo;
    private readonly TextPlayerName textUserName = new();
    private readonly LanguageUpdater languageClanName = Kit.Title(Words.NoClan, 22).On(SKTextAlign.Left);
    private readonly ImageHSBA trophy = new(Treasure.Trophy);
    private readonly Label textTrophies = Kit.BrightValue("", 28);
    private readonly ImageHSBA arena = new() { Name = "Arena" };
    private readonly BlockButton buttonBattle = Kit.Gold(Words.Battle, Stats.Battle);
    private readonly BlockButton buttonFriendlyMatch = Kit.Button(Words.Friendly, Signs.Friends);
    private readonly SideButtons sideButtons = new();
    private readonly BlockButton buttonExtraContent = Kit.Round(Signs.Menu);
    private readonly PanelExtraContent panelExtraContent = new();
    private readonly ImageHSBA imageGlow = new(glow) { Name = "Glow" };
    private readonly ClipPlayer player;
    private Notification? notificationAvatar;
    private Notification? notificationExtraContent;

    public CanvasBattle()
    {
        player = new(this);
        textTrophies.Color = Palette.Gold.Light;
        languageClanName.FitsBox = textTrophies.FitsBox = true;
        buttonBattle.Label.FontSize = 62;
        buttonFriendlyMatch.Label.FontSize = 32;
        buttonPlayerInfo = new(
            new ImageHSBA(plate) { Name = "Plate" },
            textUserName.Place(62, 4, 196, 40),
            languageClanName.Place(62, 42, 196, 34),
            trophy.Place(264, 18, 46, 46),
            textTrophies.Place(316, 20, 72, 42));

        Add(new ImageHSBA(MenuPictures.Morning) { Name = "Morning" },
            arena.Place(104, 222, 512, 416),
            buttonPlayerInfo.Place(60, 112, 396, 82),
            avatarDisplayer.Place(16, 106, 94, 94),
            sideButtons,
            buttonExtraContent.Place(622, 108, 84, 88),
            imageGlow.Place(16, 772, 430, 128),
            buttonBattle.Landmark("battle").Place(16, 772, 430, 128),
            buttonFriendlyMatch.Place(462, 784, 242, 112),
            panelExtraContent);
        foreach (var room in Rooms.All)
            foreach (var guest in room.OnHome)
                Insert(panelExtraContent.Index, guest());

        buttonPlayerInfo.onClick += OnClickPlayerInfo;
        buttonExtraContent.onClick += panelExtraContent.ShowPopUp;
        buttonBattle.onClick += () => Above<Menu>()?.FindBattle(MatchTypes.Normal);
        buttonFriendlyMatch.onClick += () => Above<Menu>()?.FindBattle(MatchTypes.Unranked);
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.LoginSucceeded, Initialize);
        this.Listen(MessageTypes.NotificationProfile, OnNotificationProfile);
    }

    /// <summary>The island floats, and the battle button glows.</summary>
    protected override void Appeared() => player.Play(new Clip(5)
        .Move((float y) => arena.AnchoredPosition = arena.AnchoredPosition with { Y = y }, (0, -430), (2.5f, -422, Ease.InOut), (5, -430, Ease.InOut))
        .Move((float opacity) => imageGlow.Opacity = opacity, (0, 1), (1.25f, 0.45f, Ease.InOut), (2.5f, 1, Ease.InOut), (3.75f, 0.45f, Ease.InOut), (5, 1, Ease.InOut)), loops: true);

    private void Initialize()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        avatarDisplayer.Initialize(
            MessageManager.HasListener(MessageTypes.ChangeProfile) ? OnClickAvatar : null, profile.Avatar, profile.TeamColor, usePlayerColor: true, usePlayerAvatar: true);
        buttonPlayerInfo.Touchable = MessageManager.HasListener(MessageTypes.ShowPlayerProfile);
        panelExtraContent.Initialize();
        buttonExtraContent.Active = panelExtraContent.HasAnything;
        sideButtons.Initialize();
        ShowProfile();
        if (Singleton.Instance.IsTutorialRunning)
            MakeRoomForFirstSteps();
    }

    /// <summary>Only what the first steps need is there.</summary>
    private void MakeRoomForFirstSteps()
    {
        buttonFriendlyMatch.Active = false;
        buttonPlayerInfo.Place(60, 112, 548, 82);
        trophy.Place(416, 18, 46, 46);
        textTrophies.Place(468, 20, 72, 42);
        buttonBattle.Place(145, 772, 430, 128);
        imageGlow.Place(145, 772, 430, 128);
    }

    private static void OnClickAvatar(AvatarDisplayer displayer)
    {
        if (!Singleton.Instance.IsTutorialRunning)
            MessageManager.SendMessage(MessageTypes.ChangeProfile, BoolMessage.trueMessage);
    }

    private static void OnClickPlayerInfo()
    {
        if (!Singleton.Instance.IsTutorialRunning)
            ServiceProvider.gameService.ShowPlayerProfile(ServiceProvider.gameService.PlayerData.PlayerId);
    }

    private void OnUpdateData() => ShowProfile();

    private void ShowProfile()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        textUserName.SetName(profile.Name, profile.HasPass);
        textTrophies.Text = $"{profile.Rating}";
        languageClanName.Word = profile.ClanName == "" ? Words.NoClan : null;
        languageClanName.PostText = Label.Escape(profile.ClanName);
        if (profile.ArenaLevel < ArenaData.arenasByLevel.Count && ConfigExtraData.TryGetArena(ArenaData.arenasByLevel[profile.ArenaLevel].Type, out var record))
            arena.Sprite = record.arenaImage;
    }

    private void OnNotificationProfile()
    {
        var history = ServiceProvider.userHistory;
        // There is nothing to look at without the window that shows it.
        var isNew = MessageManager.HasListener(MessageTypes.ChangeProfile) && (history.avatars.AnyNew || history.teamColors.AnyNew);
        Singleton.Instance.ToggleNotification(isNew, ref notificationAvatar, avatarDisplayer, new(-6, -6));
        Singleton.Instance.ToggleNotification(history.HasUnreadLetters, ref notificationExtraContent, buttonExtraContent, new(-12, -10));
        panelExtraContent.SetInboxNotification(history.HasUnreadLetters);
    }
}
