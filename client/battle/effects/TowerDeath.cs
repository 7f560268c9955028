using System.Numerics;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Battles;

/// <summary>A tower comes down in its side's colour. Then its crown flies to the side that has won it.</summary>
public sealed class TowerDeath : FilmView
{
    /// <summary>Seconds until its crown takes off.</summary>
    public static readonly float FallTime = Films.Collapse.Seconds;

    private readonly TeamColorPrefabData team;
    private readonly TeamColorPrefabData opponent;
    private readonly int teamInScreen;

    public TowerDeath(Vector3 place, TeamColorPrefabData team, TeamColorPrefabData opponent, int teamInScreen) : base(Films.Collapse)
    {
        (this.team, this.opponent, this.teamInScreen) = (team, opponent, teamInScreen);
        Ground = place with { Z = place.Z - 0.002f };
        Lift = UnitMotorBase.Pixel;
        Add(new FilmView(Films.Shards) { Scale = Vector2.One, Lift = Lift, Dye = TeamPaint.Filter(team.customColor.rgbColor) });
    }

    protected override void Created() => Singleton.Instance.SoundPlayer.PlaySound(Sounds.TowerFalls, duckMusic: true);

    protected override void Ended()
    {
        MessageManager.SendMessage(MessageTypes.TowerDestroyed, new TowerDestroyedMessage
        {
            towerWorldPosition = Ground,
            originHSB = Shift(team),
            destinationHSB = Shift(opponent),
            teamOnScreen = teamInScreen,
        }, now: true);
        Destroy();
    }

    private static Vector4 Shift(TeamColorPrefabData color)
    {
        var shift = color.customColor.hsbShift;
        return new(shift.Hue, shift.Saturation, shift.Brightness, shift.Opacity);
    }
}
