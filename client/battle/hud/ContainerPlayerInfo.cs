using Engine;
using Look;
using OrvClient.UI;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A player on a banner of the team's colour, in the greeting and in the result.</summary>
public sealed class ContainerPlayerInfo : Node
{
    /// <param name="trophies">Beside the cup: what the player has, or has won.</param>
    /// <param name="isLarge">As in the greeting, with the cup below the name.</param>
    public ContainerPlayerInfo(PlayerInfo playerInfo, TeamColorPrefabData teamColor, string? trophies, bool isLarge)
    {
        Banner = new(new Sprite(scale => Parts.Plate(scale, teamColor.tone))) { Name = "Banner" };
        var avatar = new AvatarDisplayer();
        if (ConfigExtraData.TryGetAvatar(playerInfo.Avatar, out var face))
            avatar.Initialize(null, playerInfo.Avatar, face, teamColor);
        var name = new TextPlayerName(isLarge ? 48 : 38);
        name.SetName(playerInfo.Name, playerInfo.HasPass);
        TextTropiesNumber = Kit.BrightValue(trophies ?? "", isLarge ? 32 : 40);
        TextTropiesNumber.Align = SKTextAlign.Left;
        TextTropiesNumber.Color = Palette.Gold.Light;

        Add(Banner);
        if (isLarge)
            Add(avatar.Place(28, 16, 156, 156), name.Place(208, 20, 360, 58), new ClanLine(playerInfo, 28).Place(206, 80, 360, 42));
        else
            Add(avatar.Place(18, 12, 96, 96), name.Place(134, 14, 300, 48), new ClanLine(playerInfo, 24).Place(132, 66, 300, 38));
        if (trophies == null)
            return;
        if (isLarge)
            Add(Kit.Icon(Treasure.Trophy, 44).Place(206, 124, 44, 44), TextTropiesNumber.Place(258, 126, 200, 40));
        else
            Add(Kit.Icon(Treasure.Trophy, 60).Place(442, 32, 60, 60), TextTropiesNumber.Place(510, 38, 86, 50));
    }

    public ImageHSBA Banner { get; }
    public Label TextTropiesNumber { get; }
}
