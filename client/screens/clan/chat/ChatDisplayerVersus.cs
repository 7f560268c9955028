using Engine;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Two members against each other. A press on one half opens the menu of its player.</summary>
internal abstract class ChatDisplayerVersus : ChatDisplayer
{
    private readonly Node versus = new() { Name = "Players" };
    private readonly AvatarDisplayer[] faces = [new(), new()];
    private readonly TextPlayerName[] names = [new(28), new(28) { Align = SKTextAlign.Right }];
    private ProfileData[] players = [];

    /// <summary>They have the names that they had in the battle, golden for those who have the pass now.</summary>
    public override void ShowMembers()
    {
        foreach (var (i, player) in players.Index())
            names[i].SetName(player.Name, HasPass(player));
    }

    protected void SetPlayers(ProfileData left, ProfileData right, float top)
    {
        players = [left, right];
        foreach (var (i, player) in players.Index())
        {
            faces[i].Initialize(null, player.Avatar, player.TeamColor);
            names[i].SetName(player.Name, HasPass(player));
        }

        if (versus.Parent != null)
            return;
        versus.Add(faces[0].Place(20, top, 78, 78), names[0].Place(110, top + 20, 160, 38),
            faces[1].Place(RowWidth - 98, top, 78, 78), names[1].Place(RowWidth - 270, top + 20, 160, 38));
        Add(versus);
    }

    protected override void OpenMenu(PointerEvent e)
    {
        if (players.Length == 0)
            return;
        var isRight = FromView(e.Position).X > Width / 2;
        var side = isRight ? 1 : 0;
        ShowMenu(faces[side], players[side].PlayerId, players[side].Name, flips: isRight);
    }

    /// <summary>A member may have got it since the battle.</summary>
    private static bool HasPass(ProfileData player) => (Member(player.PlayerId) ?? player).HasPass;
}
