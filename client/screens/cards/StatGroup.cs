using Language;
using Simulation.Display;
using static Simulation.Display.DisplayInfoTypes;

namespace OrvClient.UI;

/// <summary>What the lines about a card belong to.</summary>
internal enum GroupType
{
    BaseStats = 0,
    SpecialAttack = 1,
    ChargeAttack = 2,
    AcceleratingAttack = 3,
    OnSpawn = 4,
    OnDeath = 5,
    WhileAlive = 6,
    OnReciveDamage = 7,
}

/// <summary>One line: a figure, or one of several units with figures of its own.</summary>
/// <param name="Info">What the line tells; of a unit, its level.</param>
/// <param name="Unit">Everything about the unit.</param>
internal sealed record StatRow(DisplayInfo Info, List<DisplayInfo>? Unit = null);

/// <summary>The figures of a card or a unit, sorted for players: under a title, in the order in which they are listed.</summary>
internal sealed class StatGroup(GroupType type)
{
    public GroupType Type { get; } = type;
    public List<StatRow> Rows { get; } = [];

    public Words Title => Type switch
    {
        GroupType.SpecialAttack => Words.SpecialAttack,
        GroupType.ChargeAttack => Words.Charge,
        GroupType.AcceleratingAttack => Words.AcceleratingAttack,
        GroupType.OnSpawn => Words.OnArrival,
        GroupType.OnDeath => Words.OnDeath,
        GroupType.WhileAlive => Words.WhileAlive,
        GroupType.OnReciveDamage => Words.WhenHit,
        _ => Words.Abilities,
    };

    public static List<StatGroup> OfCard(List<DisplayInfo> infos) => Sort(infos, isCard: true);

    /// <summary>Of one unit of a card with several. It doesn't tell how many there are, nor what they bring along.</summary>
    public static List<StatGroup> OfUnit(List<DisplayInfo> infos) => Sort(infos, isCard: false);

    private static List<StatGroup> Sort(List<DisplayInfo> infos, bool isCard)
    {
        var sorter = new Sorter(isCard);
        foreach (var info in infos)
            sorter.Add(info);
        sorter.Groups.RemoveAll(static group => group.Rows.Count == 0);
        return sorter.Groups;
    }

    private sealed class Sorter(bool isCard)
    {
        public List<StatGroup> Groups { get; } = [];

        public void Add(DisplayInfo info)
        {
            switch (info.type)
            {
                case UnitList when !isCard:
                    break;

                case UnitList when info.infos is [{ } only]:
                    // Of a unit that only bursts, the player wants to know what bursts out of it.
                    var about = only.infos ?? [];
                    foreach (var row in about is [{ type: OnDeathGroup } death] ? death.infos ?? [] : about)
                        Add(row);
                    break;

                case UnitList:
                    AddUnits(Of(GroupType.BaseStats), info);
                    break;

                case OnSpawnGroup or OnDeathGroup or WhileAliveGroup or OnReceiveDamageGroup or SpecialAttackGroup
                    or AcceleratingAttackGroup or ChargeAttackGroup or ChargeMovementGroup or ModuleTargetingGroup or NormalAttackGroup or NormalMovementGroup:
                    AddInner(Of(TypeOf(info.type)), info);
                    break;

                // Each kind of attack and movement has its own place.
                case ModuleAttackGroup or ModuleMovementGroup:
                    foreach (var kind in info.infos ?? [])
                    {
                        if (IsGroup(kind.type))
                            Add(kind);
                    }

                    break;

                case SpawnLevel:
                case SpawnCount when info.value == 1 || !isCard:
                    break;

                // A unit's plain figures are its life; all others belong to something that it does.
                case Hp or StepsToLive:
                case var _ when isCard:
                    AddRow(Of(GroupType.BaseStats), info);
                    break;
            }
        }

        private static GroupType TypeOf(DisplayInfoTypes type) => type switch
        {
            OnSpawnGroup => GroupType.OnSpawn,
            OnDeathGroup => GroupType.OnDeath,
            WhileAliveGroup => GroupType.WhileAlive,
            OnReceiveDamageGroup => GroupType.OnReciveDamage,
            SpecialAttackGroup => GroupType.SpecialAttack,
            AcceleratingAttackGroup => GroupType.AcceleratingAttack,
            ChargeAttackGroup or ChargeMovementGroup => GroupType.ChargeAttack,
            _ => GroupType.BaseStats,
        };

        private static bool IsGroup(DisplayInfoTypes type) => type is >= UnitList and <= ModuleTargetingGroup;

        private StatGroup Of(GroupType type)
        {
            if (Groups.Find(group => group.Type == type) is { } known)
                return known;
            Groups.Add(new(type));
            return Groups[^1];
        }

        private void AddRow(StatGroup group, DisplayInfo info)
        {
            group.Rows.Add(new(info));
            AddInner(group, info);
        }

        private void AddInner(StatGroup group, DisplayInfo info)
        {
            foreach (var inner in info.infos ?? [])
            {
                if (inner.type == UnitList)
                {
                    if (isCard)
                        AddUnits(group, inner);
                }
                else if (IsGroup(inner.type))
                {
                    AddInner(group, inner);
                }
                else
                {
                    AddRow(group, inner);
                }
            }
        }

        private static void AddUnits(StatGroup group, DisplayInfo list)
        {
            foreach (var unit in list.infos ?? [])
            {
                var about = unit.infos ?? [];
                if (about.Find(static row => row.type == SpawnLevel) is { } level)
                    group.Rows.Add(new(level, about));
                foreach (var row in about)
                {
                    if (row.type == SpawnCount)
                        group.Rows.Add(new(row));
                }
            }
        }
    }
}
