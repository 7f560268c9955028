using Engine;
using Language;
using Look;
using Simulation.Display;
using Simulation.Ids;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>How strong a player's towers are.</summary>
public sealed class DisplayPlayerLevelTowers : UI
{
    private readonly Tower mage = new(Portrait.Of(Towers.Central), UnitTypes.Mage_Tower);
    private readonly Tower crystal = new(Portrait.Of(Towers.Side), UnitTypes.Crystal_Tower);

    public DisplayPlayerLevelTowers()
    {
        this.High(122);
        var row = Kit.Row(crystal, mage);
        row.Spacing = 12;
        Add(row.Fill());
    }

    public void Refresh(int level)
    {
        mage.Refresh(level);
        crystal.Refresh(level);
    }

    private sealed class Tower : Node
    {
        private const DisplayInfoTypes Rows =
            DisplayInfoTypes.Damage | DisplayInfoTypes.AttackSpeed | DisplayInfoTypes.AttackRange | DisplayInfoTypes.NormalAttackGroup;

        private readonly UnitTypes type;
        private readonly Label textHP = Value();
        private readonly Label textDamage = Value();
        private readonly Label textAttackSpeed = Value();
        private readonly Label textRange = Value();

        public Tower(Action<Brush> picture, UnitTypes type)
        {
            this.type = type;
            Grow = 1;
            Add(new ImageHSBA(Sprites.Tray), Kit.Icon(picture).Place(2, 10, 98, 100));
            Add(Kit.Icon(Stats.Heart).Place(104, 20, 32, 32), textHP.Place(143, 16, 68, 40), Kit.Icon(Stats.Damage).Place(216, 20, 32, 32), textDamage.Place(256, 16, 50, 40));
            Add(Kit.Icon(Stats.Sword).Place(104, 70, 32, 32), textAttackSpeed.Place(143, 66, 68, 40), Kit.Icon(Stats.Range).Place(216, 70, 32, 32), textRange.Place(256, 66, 50, 40));
        }

        public void Refresh(int level)
        {
            if (!UnitData.TryGet((int)type, out var unit))
                return;
            if (level >= 1 && level <= unit.HpMax.Count)
                textHP.Text = $"{unit.HpMax[level - 1]}";
            var groups = unit.AttackDefinition?.GetIDisplayInfo()?.GetInfo(level, Rows, spawnDeep: 0, inArea: false, parameters: null) ?? [];
            foreach (var row in groups.SelectMany(static group => group.infos ?? []))
                Show(row);
        }

        private void Show(DisplayInfo row)
        {
            switch (row.type)
            {
                case DisplayInfoTypes.Damage or DisplayInfoTypes.AreaDamage:
                    textDamage.Text = $"{row.value}";
                    break;
                case DisplayInfoTypes.AttackSpeed:
                    textAttackSpeed.Text = (10f / row.value).ToString("0.##", LanguageConfig.Instance.Numbers) + "/s";
                    break;
                case DisplayInfoTypes.AttackRange:
                    textRange.Text = (row.value / 100f).ToString("0.#", LanguageConfig.Instance.Numbers);
                    break;
            }
        }

        private static Label Value() => new("", 24, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };
    }
}
