using System.Collections;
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
    private const float LandingDelay = 0.8f;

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
    private readonly TrophyCounter trophies = new();
    private readonly FloatingIsland arena = new() { Name = "Arena" };
    private readonly BlockButton buttonBattle = Kit.Gold(Words.Battle, Stats.Battle);
    private readonly BlockButton buttonFriendlyMatch = Kit.Button(Words.Practice, Stats.Target);
    private readonly SideButtons sideButtons = new();
    private readonly BlockButton buttonExtraContent = Kit.Round(Signs.Menu);
    private readonly PanelExtraContent panelExtraContent = new();
    private readonly ImageHSBA imageGlow = new(glow) { Name = "Glow" };
    private readonly ClipPlayer player;
    private Notification? notificationAvatar;
    private Routine? landing;
    private int secondsLeft;
    private Notification? notificationExtraContent;

    public CanvasBattle()
    {
        player = new(this);
        languageClanName.FitsBox = true;
        buttonBattle.TakesHaste = buttonFriendlyMatch.TakesHaste = false;
        buttonBattle.Label.FontSize = 62;
        buttonFriendlyMatch.Label.FontSize = 32;
        buttonPlayerInfo = new(
            new ImageHSBA(plate) { Name = "Plate" },
            textUserName.Place(62, 3, 322, 42),
            languageClanName.Place(62, 42, 206, 34),
            trophies.Place(272, 40, 124, 38));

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
        {
            foreach (var guest in room.OnHome)
                Insert(panelExtraContent.Index, guest());
        }

        arena.onClick += ShowTrophyRoad;
        buttonPlayerInfo.onClick += OnClickPlayerInfo;
        buttonExtraContent.onClick += panelExtraContent.ShowPopUp;
        panelExtraContent.onShoPopUp += () => sideButtons.Glitters = false;
        panelExtraContent.onHidePopUp += () => sideButtons.Glitters = true;
        buttonBattle.onClick += () => Above<Menu>()?.FindBattle(MatchTypes.Normal);
        buttonFriendlyMatch.onClick += () => Above<Menu>()?.FindBattle(MatchTypes.Unranked);
    }

    /// <summary>A menu that was left open doesn't wait for the player's return.</summary>
    public override void Hide()
    {
        panelExtraContent.Active = false;
        sideButtons.Glitters = true;
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.LoginSucceeded, Initialize);
        this.Listen(MessageTypes.NotificationProfile, OnNotificationProfile);
    }

    /// <summary>A second press on home leads to the road.</summary>
    protected override void OnClickButtonSection()
    {
        if (!Singleton.Instance.IsTutorialRunning)
            ShowTrophyRoad();
    }

    /// <summary>The island floats, and the battle button glows.</summary>
    protected override void Appeared()
    {
        Float();
        Receive();
    }

    private static void ShowTrophyRoad()
    {
        Window.LetIn();
        MessageManager.SendMessage(MessageTypes.ShowTrophyRoad, now: true);
    }

    private void Receive()
    {
        if (ActiveInTree && landing is not { IsRunning: true } && ServiceProvider.gameService is { IsLoggedIn: true } && Singleton.Instance.Homecoming is { } won)
            landing = Run(Land(won));
    }

    /// <summary>The player sees what the battle has brought.</summary>
    private IEnumerator Land(Homecoming won)
    {
        // The counters above learn first what there is now.
        yield return null;
        if (won.Gold > 0)
        {
            MessageManager.SendMessage(
                MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { transform = arena, particleTypes = ParticleTypes.Gold, received = won.Gold }, now: true);
        }

        yield return Wait.RealSeconds(LandingDelay);
        Singleton.Instance.Homecoming = null;
        ShowProfile();
    }

    private void Float() => player.Play(new Clip(5)
        .Move((float y) => arena.AnchoredPosition = arena.AnchoredPosition with { Y = y }, (0, -430), (2.5f, -422, Ease.InOut), (5, -430, Ease.InOut))
        .Move((float opacity) => imageGlow.Opacity = opacity, (0, 1), (1.25f, 0.45f, Ease.InOut), (2.5f, 1, Ease.InOut), (3.75f, 0.45f, Ease.InOut), (5, 1, Ease.InOut)), loops: true);

    private void Initialize()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        avatarDisplayer.Initialize(OnClickAvatar, profile.Avatar, profile.TeamColor, usePlayerColor: true, usePlayerAvatar: true);
        sideButtons.Initialize();
        ShowProfile();
        if (Singleton.Instance.IsTutorialRunning)
            MakeRoomForFirstSteps();
    }

    /// <summary>Only what the first steps need is there.</summary>
    private void MakeRoomForFirstSteps()
    {
        buttonFriendlyMatch.Active = arena.Interactable = false;
        buttonPlayerInfo.Place(60, 112, 548, 82);
        trophies.Place(416, 40, 124, 38);
        buttonBattle.Place(145, 772, 430, 128);
        imageGlow.Place(145, 772, 430, 128);
    }

    private void OnClickAvatar(AvatarDisplayer displayer)
    {
        if (Singleton.Instance.IsTutorialRunning)
            AskForPatience();
        else
            MessageManager.SendMessage(MessageTypes.ChangeProfile, BoolMessage.trueMessage);
    }

    private void OnClickPlayerInfo()
    {
        if (Singleton.Instance.IsTutorialRunning)
            AskForPatience();
        else
            ServiceProvider.gameService.ShowPlayerProfile(ServiceProvider.gameService.PlayerData.PlayerId);
    }

    private void AskForPatience() => Singleton.Instance.FloatingTextManager.Show(Words.AfterFirstSteps, buttonPlayerInfo.Position, this);

    protected override void Update()
    {
        if (ServiceProvider.gameService?.LeftBattleEnd is { } end && secondsLeft != SecondsTo(end))
            ShowBattle();
    }

    private void OnUpdateData()
    {
        ShowProfile();
        ShowBattle();
        Receive();
    }

    private static int SecondsTo(DateTime end) => Math.Max(0, (int)(end - ServiceProvider.gameService.Date).TotalSeconds);

    /// <summary>The way to a new battle, or back to the one that the player has left.</summary>
    private void ShowBattle()
    {
        var end = ServiceProvider.gameService.LeftBattleEnd;
        secondsLeft = end == null ? 0 : SecondsTo(end.Value);
        buttonBattle.Label.Word = end == null ? Words.Battle : Words.BackToBattle;
        buttonBattle.Label.PostText = secondsLeft == 0 ? "" : $"<br>{secondsLeft / 60}:{secondsLeft % 60:00}";
        buttonBattle.Label.FontSize = end == null ? 62 : 38;
        buttonFriendlyMatch.Interactable = end == null;
    }

    private void ShowProfile()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        textUserName.SetName(profile.Name, profile.HasPass);
        trophies.Value = profile.Rating - (Singleton.Instance.Homecoming?.Trophies ?? 0);
        languageClanName.Word = profile.ClanName == "" ? Words.NoClan : null;
        languageClanName.PostText = Kit.InText(profile.ClanName);
        if (profile.ArenaLevel < ArenaData.arenasByLevel.Count && ConfigExtraData.TryGetArena(ArenaData.arenasByLevel[profile.ArenaLevel].Type, out var record))
            arena.Show(record);
    }

    private void OnNotificationProfile()
    {
        var history = ServiceProvider.userHistory;
        var isNew = history.avatars.AnyNew || history.teamColors.AnyNew;
        Singleton.Instance.ToggleNotification(isNew, ref notificationAvatar, avatarDisplayer, new(-6, -6));
        notificationAvatar?.IsQuiet = true;
        Singleton.Instance.ToggleNotification(history.HasUnreadLetters, ref notificationExtraContent, buttonExtraContent, new(-12, -10));
        notificationExtraContent?.IsQuiet = true;
        panelExtraContent.SetInboxNotification(history.HasUnreadLetters);
    }
}
