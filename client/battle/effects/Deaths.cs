using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The cloud in which a unit vanishes.</summary>
public sealed class UnitDeath : FilmView
{
    /// <param name="place">On the ground.</param>
    /// <param name="height">Of the middle of the unit, in units of the world.</param>
    public UnitDeath(Vector3 place, float height) : base(Films.Death)
    {
        Ground = place with { Z = place.Z - 0.002f };
        Lift = height * UnitMotorBase.Pixel;
    }

    protected override void Created() => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Death, 0.6f);
}

/// <summary>A tower comes down. Then its crown flies to the side that has won it.</summary>
public sealed class TowerDeath : FilmView
{
    public static new readonly float Seconds = Films.Collapse.Seconds;

    private readonly TeamColorPrefabData team;
    private readonly TeamColorPrefabData opponent;
    private readonly int teamInScreen;

    public TowerDeath(Vector3 place, TeamColorPrefabData team, TeamColorPrefabData opponent, int teamInScreen) : base(Films.Collapse)
    {
        (this.team, this.opponent, this.teamInScreen) = (team, opponent, teamInScreen);
        Ground = place with { Z = place.Z - 0.002f };
        Lift = UnitMotorBase.Pixel;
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

/// <summary>What stays of a tower until the end of the battle.</summary>
public sealed class TowerRuin : WorldNode
{
    private readonly TeamFrame frame;
    private readonly SKPaint paint = new() { IsAntialias = true };

    public TowerRuin(Vector3 place, TeamSheet ruin)
    {
        frame = ruin.Frames(Motion.Idle, 0)[0];
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(place.X, place.Y);
        Depth = place.Z;
    }

    protected override float Overhang => 150;

    protected override void Draw(SKCanvas canvas, float opacity) => frame.Draw(canvas, paint);

    protected override void Free() => paint.Dispose();
}
