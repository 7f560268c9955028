using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Display;
using Simulation.Ids;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The player has reached a new level, and the towers with him. It waits until a card that was upgraded has been admired.</summary>
public sealed class CanvasLevelUp : Window
{
    private const float Seconds = 1.9f;

    private readonly ClipPlayer player;
    private readonly ImageHSBA room = new(MenuPictures.Room(Palette.Sky, 384));
    private readonly TurningRays rays = new(MenuPictures.ChestRays);
    private readonly Node star = new() { Name = "Level" };
    private readonly Label levelNumber = Kit.BrightValue("", 130);
    private readonly Ribbon ribbon = new(Words.NewLevel, Palette.Red, 52);
    private readonly Node panel = new() { Name = "Towers" };
    private readonly Tower crystal = new(Portrait.Of(Towers.Side), Words.SideTower, UnitTypes.Crystal_Tower);
    private readonly Tower mage = new(Portrait.Of(Towers.Central), Words.KingTower, UnitTypes.Mage_Tower);
    private readonly BlockButton buttonClose = Kit.Gold(Words.Great);
    private bool upgradeCardPlaying;
    private bool playLevelUp;

    public CanvasLevelUp()
    {
        player = new(this) { UsesRealTime = true };
        closeOnClickOutside = false;
        star.Add(new ImageHSBA(Signs.Star), levelNumber.Place(20, 90, 300, 170));
        panel.Add(new ImageHSBA(Sprites.Window), Kit.Text(Words.TowersGrow, 28).Place(28, 22, 600, 60), crystal.Place(30, 90, 290, 290), mage.Place(336, 90, 290, 290));

        // Soft light needs few pixels.
        var screen = new Node { Name = "Screen" }.Sized(720, 1280);
        screen.Add(rays.Place(-140, -170, 1000, 1000), new Confetti(), star.Place(190, 126, 340, 340),
            ribbon, panel.Place(32, 600, 656, 420), buttonClose.Place(180, 1060, 360, 116));
        (ribbon.Height, ribbon.AnchoredPosition) = (84, new(0, -520));
        Add(room.Sized(180, 400), screen);
        room.Scale = new(5);
        buttonClose.onClick += Hide;
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.PlayerLevelUp, ShowLevelUp);
        this.Listen<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying, OnUpgradeCardPlaying);
    }

    /// <summary>A press lets the numbers stand still.</summary>
    protected override void OnClickAnywhere()
    {
        if (!player.IsPlaying)
            return;
        player.Stop();
        player.Clip!.Show(Seconds);
    }

    private void OnUpgradeCardPlaying(BoolMessage isPlaying)
    {
        upgradeCardPlaying = isPlaying.value;
        if (!upgradeCardPlaying && playLevelUp)
            ShowLevelUp();
    }

    private void ShowLevelUp()
    {
        playLevelUp = upgradeCardPlaying;
        if (upgradeCardPlaying)
            return;

        var level = ServiceProvider.gameService.ProfileData.Level;
        levelNumber.Text = $"{level}";
        crystal.UpdateInfo(level);
        mage.UpdateInfo(level);
        Show();
        // It hides the counter to which the card's stars are still flying, so it hides them, too.
        Order = Layers.Flights + 1;
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.LevelUp, duckMusic: true);
        player.Play(new Clip(Seconds)
            .Move((float y) => star.AnchoredPosition = new(360, y), (0, 200), (0.6f, -296, Ease.Bounce))
            .Move((float width) => ribbon.Scale = new(width, 1), (0.4f, 0), (0.75f, 1, Ease.Overshoot))
            .Move((float size) => panel.Scale = new(size), (0.55f, 0), (0.85f, 1, Ease.Overshoot))
            .Move((float part) => Count(part), (0.8f, 0), (1.4f, 1, Ease.Out))
            .Move((float size) => crystal.PlusScale = mage.PlusScale = size, (1.4f, 0), (1.7f, 1, Ease.Overshoot))
            .Move((float size) => buttonClose.Scale = new(size), (1.5f, 0), (Seconds, 1, Ease.Overshoot))
            .At(0.9f, Tick).At(1.1f, Tick).At(1.3f, Tick));

        static void Tick() => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Tick);
    }

    private void Count(float part)
    {
        crystal.Count(part);
        mage.Count(part);
    }

    /// <summary>What one kind of tower can do now, and what is new of it.</summary>
    private sealed class Tower : Node
    {
        private const string Unknown = "-";

        private readonly UnitTypes type;
        private readonly Label damage = Value(), newDamage = Plus(), hitpoints = Value(), newHitpoints = Plus();
        private (int Before, int Now)? damages, lives;

        public Tower(Action<Brush> picture, Words name, UnitTypes type)
        {
            this.type = type;
            Add(new ImageHSBA(Sprites.Tray), Kit.Icon(picture).Place(80, 8, 130, 136), Kit.QuietText(name, 22).Place(10, 142, 270, 32),
                Kit.Icon(Stats.Damage).Place(26, 180, 44, 44), damage.Place(82, 180, 90, 44), newDamage.Place(178, 180, 100, 44),
                Kit.Icon(Stats.Heart).Place(26, 232, 44, 44), hitpoints.Place(82, 232, 90, 44), newHitpoints.Place(178, 232, 100, 44));
        }

        public float PlusScale { set => newDamage.Scale = newHitpoints.Scale = new(value); }

        public void UpdateInfo(int level)
        {
            UnitData.TryGet((int)type, out var unit);
            damages = Damage(unit, level);
            lives = unit != null && level >= 1 && level <= unit.HpMax.Count ? (level > 1 ? unit.HpMax[level - 2] : 0, unit.HpMax[level - 1]) : null;
            newDamage.Text = Growth(damages);
            newHitpoints.Text = Growth(lives);
        }

        /// <summary>From the figures of the level before to those of the new one.</summary>
        public void Count(float part)
        {
            damage.Text = Between(damages, part);
            hitpoints.Text = Between(lives, part);
        }

        private static string Between((int Before, int Now)? values, float part) =>
            values is { } known ? $"{known.Before + (int)((known.Now - known.Before) * part)}" : Unknown;

        private static string Growth((int Before, int Now)? values) => values is { } known ? $"+{known.Now - known.Before}" : "";

        /// <summary>The listing of a level tells the next one, too.</summary>
        private static (int Before, int Now)? Damage(UnitData? unit, int level) => unit?.AttackDefinition?.GetIDisplayInfo()
            ?.GetInfo(Math.Max(level - 1, 1), DisplayInfoTypes.NormalAttackGroup | DisplayInfoTypes.Damage, spawnDeep: 0, inArea: false, parameters: null)
            .SelectMany(static group => group.infos ?? []).LastOrDefault(static row => row.type == DisplayInfoTypes.Damage) is { } row ? (row.value, row.valueNext) : null;

        private static Label Value() => new("", 32, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };

        private static Label Plus() => new("", 32, Palette.Green.Shade) { Align = SKTextAlign.Left, FitsBox = true };
    }
}
