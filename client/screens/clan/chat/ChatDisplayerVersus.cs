using Engine;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Two members against each other. A press on one half opens the menu of its player.</summary>
internal abstract class ChatDisplayerVersus : ChatDisplayer
{
    private readonly Node versus = new() { Name = "Players" };
    private (ProfileData Profile, Node Face, TextPlayerName Name)[] players = [];

    /// <summary>They have the names that they had in the battle, golden for those who have the pass now.</summary>
    public override void ShowMembers()
    {
        foreach (var (profile, _, name) in players)
            name.SetName(profile.Name, HasPass(profile));
    }

    protected void SetPlayers(ProfileData left, ProfileData right, float top)
    {
        versus.Clear();
        if (versus.Parent == null)
            Add(versus);
        var (leftFace, rightFace) = (Face(left.Avatar, left.TeamColor), Face(right.Avatar, right.TeamColor));
        var (leftName, rightName) = (Called(left.Name, HasPass(left)), Called(right.Name, HasPass(right), align: SKTextAlign.Right));
        versus.Add(leftFace.Place(20, top, 78, 78), leftName.Place(110, top + 20, 160, 38),
            rightFace.Place(RowWidth - 98, top, 78, 78), rightName.Place(RowWidth - 270, top + 20, 160, 38));
        players = [(left, leftFace, leftName), (right, rightFace, rightName)];
    }

    protected override void OpenMenu(PointerEvent e)
    {
        if (players.Length == 0)
            return;
        var isRight = FromView(e.Position).X > Width / 2;
        var (profile, face, _) = players[isRight ? 1 : 0];
        ShowMenu(face, profile.PlayerId, profile.Name, flips: isRight);
    }

    /// <summary>A member may have got it since the battle.</summary>
    private static bool HasPass(ProfileData player) => (Member(player.PlayerId) ?? player).HasPass;
}
