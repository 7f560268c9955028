namespace Language;

/// <summary>The lines that describe what a card can do.</summary>
public partial class Words
{
    public static readonly Words Units = new("Units", "Unidades");
    public static readonly Words OnArrival = new("On arrival", "Al llegar");
    public static readonly Words OnDeath = new("On death", "Al caer");
    public static readonly Words WhileAlive = new("While it stands", "Mientras aguanta");
    public static readonly Words WhenHit = new("When hit", "Al recibir daño");
    public static readonly Words SpecialAttack = new("Special attack", "Ataque especial");
    public static readonly Words AcceleratingAttack = new("Growing attack", "Ataque creciente");
    public static readonly Words Charge = new("Charge", "Carga");
    public static readonly Words SpawnTime = new("Arrives in", "Llega en");
    public static readonly Words LevelOf = new("Level of #word0", "Nivel de #word0");
    public static readonly Words CountOf = new("#word0", "#word0");
    public static readonly Words Hp = new("Hit points", "Vida");
    public static readonly Words Chance = new("Chance", "Probabilidad");
    public static readonly Words AttackSpeedMultiplier = new("Faster hits", "Golpes más rápidos");
    public static readonly Words QuickestHits = new("Quickest hits", "Ritmo máximo");
    public static readonly Words MovementSpeed = new("Speed", "Velocidad");
    public static readonly Words Targets = new("Targets", "Objetivos");
    public static readonly Words Range = new("Range", "Alcance");
    public static readonly Words HitSpeed = new("Hits every", "Golpea cada");
    public static readonly Words Radius = new("Radius", "Radio");
    public static readonly Words Duration = new("Duration", "Duración");
    public static readonly Words AreaDamage = new("Area damage", "Daño en área");
    public static readonly Words Damage = new("Damage", "Daño");
    public static readonly Words DamagePerSecond = new("Damage per second", "Daño por segundo");
    public static readonly Words DamageToTower = new("Damage to towers", "Daño a torres");
    public static readonly Words Freezes = new("Freezes for", "Congela durante");
    public static readonly Words Stuns = new("Stuns for", "Aturde durante");
    public static readonly Words SpeedsUp = new("Speeds up for", "Acelera durante");
    public static readonly Words SlowsDown = new("Slows down for", "Ralentiza durante");
    public static readonly Words Healing = new("Healing", "Curación");
    public static readonly Words HealingOfTowers = new("Healing of towers", "Curación de torres");
    public static readonly Words HealingPerSecond = new("Healing per second", "Curación por segundo");
    public static readonly Words Shield = new("Shield", "Escudo");
    public static readonly Words ShieldOfTowers = new("Shield of towers", "Escudo de torres");
    public static readonly Words Push = new("Push", "Empuje");
    public static readonly Words Pull = new("Pull", "Atracción");
    public static readonly Words Cooldown = new("Ready again in", "Listo de nuevo en");
    public static readonly Words Every = new("Every", "Cada");
    public static readonly Words Lifetime = new("Lifetime", "Tiempo de vida");

    public static readonly Words Slow = new("Slow", "Lenta");
    public static readonly Words Medium = new("Medium", "Media");
    public static readonly Words Fast = new("Fast", "Rápida");
    public static readonly Words VeryFast = new("Very fast", "Muy rápida");
    public static readonly Words Ground = new("Ground", "Tierra");
    public static readonly Words AirAndGround = new("Air and ground", "Aire y tierra");
    public static readonly Words Buildings = new("Buildings", "Edificios");
    public static readonly Words Melee = new("Melee", "Cuerpo a cuerpo");
}
