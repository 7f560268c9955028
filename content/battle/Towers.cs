using Simulation.Ids;
using static Content.Battle.Attacks;
using static Content.Battle.Body;
using static Content.Battle.Effects;

namespace Content.Battle;

/// <summary>What both sides defend. Towers grow with the player's level.</summary>
internal static class Towers
{
    public static readonly Unit Main = new(UnitTypes.Mage_Tower)
    {
        Health = 2400,
        Body = IsTower(size: 180),
        Sight = 700,
        Attack = Hits(reach: 700, every: 10, after: 3, Projectile(FXTypes.BolaMagoTorre, speed: 60, from: 0, Damage(60))),
    };

    public static readonly Unit Side = new(UnitTypes.Crystal_Tower)
    {
        Health = 1300,
        Body = IsTower(size: 130),
        Sight = 750,
        Attack = Hits(reach: 750, every: 8, after: 3, Projectile(FXTypes.BolaMagoTorre, speed: 60, from: 0, Damage(46))),
    };
}
