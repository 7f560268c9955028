namespace Simulation.Maps;

/// <summary>Where a team may not place restricted cards until the linked unit falls.</summary>
internal sealed class MapRestrictedZone(int team, Rectangle area, Map map)
{
    public readonly int team = team;
    public readonly Rectangle area = area;

    public bool active = true;

    /// <summary>Opens the cells, also those that another zone of the team still covers.</summary>
    public void Deactivate()
    {
        active = false;
        map.RemoveRestriction(this);
    }
}
