using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>A player's face in a frame of the team's colour. It can follow the own profile.</summary>
public class AvatarDisplayer : UI, IMarked
{
    /// <summary>The frame's width, as a share of the whole.</summary>
    private const float Border = 0.085f;

    private readonly ReboundButton button;
    private readonly ImageHSBA avatarImage = new() { Name = "Face" };
    private readonly ImageHSBA borderImage = new(Sprites.Face(Palette.Sky)) { Name = "Frame" };
    private Notification? badge;
    private bool usePlayerColor;
    private bool usePlayerAvatar;
    private bool isFollowing;

    public Action<AvatarDisplayer>? onClicked;

    public AvatarDisplayer()
    {
        ImageLock = new ImageHSBA(Signs.Lock) { Name = "Lock", Active = false };
        button = new(borderImage, avatarImage, ImageLock);
        button.onClick += () => onClicked?.Invoke(this);
        Add(button);
        Touches(false);
    }

    public int AvatarId { get; private set; }
    public Node ImageLock { get; }

    /// <summary>Marks a face that the player hasn't looked at yet.</summary>
    public bool IsNew
    {
        get => badge != null;
        set => Singleton.Instance.ToggleNotification(value, ref badge, this, new(-6, -6));
    }

    /// <param name="teamColorId">-1 keeps the frame as it is.</param>
    public void Initialize(Action<AvatarDisplayer>? clicked, int avatarId, int teamColorId, bool usePlayerColor = false, bool usePlayerAvatar = false)
    {
        if (!ConfigExtraData.TryGetAvatar(avatarId, out var avatarPrefabData))
        {
            Log.Error($"[Initialize] Avatar ID invalido: {avatarId}");
            return;
        }

        var teamColor = teamColorId != -1 && ConfigExtraData.TryGetTeamColor(teamColorId, out var found) ? found : null;
        Initialize(clicked, avatarId, avatarPrefabData, teamColor, usePlayerColor, usePlayerAvatar);
    }

    public void Initialize(
        Action<AvatarDisplayer>? clicked, int avatarId, AvatarPrefabData avatarPrefabData, TeamColorPrefabData? teamColor, bool usePlayerColor = false, bool usePlayerAvatar = false)
    {
        AvatarId = avatarId;
        avatarImage.Sprite = avatarPrefabData.avatarImage;
        (this.usePlayerColor, this.usePlayerAvatar) = (usePlayerColor, usePlayerAvatar);
        ChangeActionOnClicked(clicked);
        if (teamColor != null)
            borderImage.Sprite = Sprites.Face(teamColor.tone);
        if (isFollowing || !usePlayerColor && !usePlayerAvatar)
            return;
        isFollowing = true;
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
    }

    public void ChangeActionOnClicked(Action<AvatarDisplayer>? clicked)
    {
        onClicked = clicked;
        Touches(clicked != null);
    }

    public void SetGrayscale(bool isGrey) => avatarImage.Shift = borderImage.Shift = isGrey ? ImageHSBA.PaleGrey : ImageHSBA.COLOR_NORMAL;

    public void SetButtonAnimation(bool isAnimated) => button.Animated = isAnimated;

    protected override void Resized()
    {
        var border = Width * Border;
        avatarImage.Fill(border, border, border, border);
        ImageLock.Place(Width * 0.64f, Height * 0.64f, Width * 0.34f, Height * 0.34f);
    }

    private void Touches(bool isTouched) => button.Touchable = isTouched;

    private void OnUpdateData()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        if (usePlayerColor && ConfigExtraData.TryGetTeamColor(profile.TeamColor, out var teamColor))
            borderImage.Sprite = Sprites.Face(teamColor.tone);
        if (!usePlayerAvatar || profile.Avatar == AvatarId || !ConfigExtraData.TryGetAvatar(profile.Avatar, out var avatar))
            return;
        AvatarId = profile.Avatar;
        avatarImage.Sprite = avatar.avatarImage;
    }
}
