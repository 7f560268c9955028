using Engine;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Two members against each other. A press on one half opens the menu of its player.</summary>
internal abstract class ChatDisplayerVersus : ChatDisplayer
{
    private readonly Node versus = new() { Name = "Players" };
    private (ProfileData Profile, Node Face)[] players = [];

    protected void SetPlayers(ProfileData left, ProfileData right, float top)
    {
        versus.Clear();
        if (versus.Parent == null)
            Add(versus);
        var (leftFace, rightFace) = (Face(left.Avatar, left.TeamColor), Face(right.Avatar, right.TeamColor));
        versus.Add(leftFace.Place(20, top, 78, 78), Called(left.Name, HasPass(left)).Place(110, top + 20, 160, 38),
            rightFace.Place(RowWidth - 98, top, 78, 78), Called(right.Name, HasPass(right), align: SKTextAlign.Right).Place(RowWidth - 270, top + 20, 160, 38));
        players = [(left, leftFace), (right, rightFace)];
    }

    protected override void OpenMenu(PointerEvent e)
    {
        if (players.Length == 0)
            return;
        var isRight = FromView(e.Position).X > Width / 2;
        var (profile, face) = players[isRight ? 1 : 0];
        ShowMenu(face, profile.PlayerId, profile.Name, flips: isRight);
    }

    /// <summary>A member may have got it since the battle.</summary>
    private static bool HasPass(ProfileData player) => (Member(player.PlayerId) ?? player).HasPass;
}
