namespace Language;

/// <summary>Cards: their names, what they do and what kind they are.</summary>
public partial class Words
{
    public static readonly Words Troop = new("Troop", "Tropa");
    public static readonly Words Building = new("Building", "Edificio");
    public static readonly Words Spell = new("Spell", "Hechizo");

    public static readonly Words Cards = new("Cards", "Cartas");
    public static readonly Words ByRarity = new("Rarity", "Rareza");
    public static readonly Words ByElixir = new("Elixir", "Elixir");
    public static readonly Words ByRarityDescending = new("Rarest", "Más raras");
    public static readonly Words Info = new("Info", "Info");
    public static readonly Words Upgrade = new("Upgrade", "Mejorar");

    public static readonly Words Common = new("Common", "Común");
    public static readonly Words Rare = new("Rare", "Especial");
    public static readonly Words Epic = new("Epic", "Épica");
    public static readonly Words Legendary = new("Legendary", "Legendaria");

    public static readonly Words Squire = new("Squire", "Escudero");
    public static readonly Words SquireText = new(
        "Young, brave and well polished. Stands his ground longer than his teacher ever did.",
        "Joven, valiente y bien pulido. Aguanta más de lo que jamás aguantó su maestro.");
    public static readonly Words Pikeman = new("Pikeman", "Piquero");
    public static readonly Words PikemanText = new(
        "His pike is longer than his patience. Reaches over whoever stands in front of him.",
        "Su pica es más larga que su paciencia. Alcanza por encima de quien tenga delante.");
    public static readonly Words Ranger = new("Ranger", "Guardabosques");
    public static readonly Words RangerText = new(
        "Hears everything and misses nothing. Her arrows also find what flies.",
        "Lo oye todo y no falla una. Sus flechas también alcanzan a lo que vuela.");
    public static readonly Words Peashooters = new("Peashooters", "Tiraguisantes");
    public static readonly Words PeashootersText = new(
        "Three friends, three pipes and a sack of dried peas. They hit from afar and fall over quickly.",
        "Tres amigos, tres canutos y un saco de guisantes secos. Aciertan de lejos y caen enseguida.");
    public static readonly Words Stargazer = new("Stargazer", "Miraestrellas");
    public static readonly Words StargazerText = new(
        "Counts the stars and drops one now and then. It hits everybody who stands together.",
        "Cuenta las estrellas y de vez en cuando deja caer una. Da a todos los que están juntos.");
    public static readonly Words Acornlings = new("Acornlings", "Bellotines");
    public static readonly Words AcornlingsText = new(
        "Small, quick and never alone. Nobody knows which tree they fell from.",
        "Pequeños, rápidos y nunca solos. Nadie sabe de qué árbol cayeron.");
    public static readonly Words Mothlings = new("Mothlings", "Polillitas");
    public static readonly Words MothlingsText = new(
        "They flutter over walls and water and nibble at whatever shines.",
        "Revolotean sobre muros y agua y mordisquean todo lo que brilla.");
    public static readonly Words Lampmoth = new("Lampmoth", "Polilla farolera");
    public static readonly Words LampmothText = new(
        "Carries its own light, so that it never has to look for one. Shoots sparks from the air.",
        "Lleva su propia luz para no tener que buscar otra. Lanza chispas desde el aire.");
    public static readonly Words Kettlewalker = new("Kettlewalker", "Tetera andante");
    public static readonly Words KettlewalkerText = new(
        "A kettle on four legs. It is always about to boil, and it hardly feels a blow.",
        "Una tetera de cuatro patas. Siempre a punto de hervir, y apenas nota los golpes.");
    public static readonly Words Gooseknight = new("Gooseknight", "Ocaballero");
    public static readonly Words GooseknightText = new(
        "The horse was ill that day. With a run-up, this goose hits twice as hard.",
        "Aquel día el caballo estaba enfermo. Con carrerilla, esta gansa pega el doble.");
    public static readonly Words Ovenback = new("Ovenback", "Lomohorno");
    public static readonly Words OvenbackText = new(
        "Slow, warm and enormous. Cares for nothing but towers and buildings.",
        "Lento, cálido y enorme. Solo le interesan las torres y los edificios.");
    public static readonly Words ToadCannon = new("Toad Cannon", "Cañón Sapo");
    public static readonly Words ToadCannonText = new(
        "Croaks once, then shoots. Put it in the middle and everybody comes to look.",
        "Croa una vez y dispara. Ponlo en el centro y todos vendrán a mirar.");
    public static readonly Words Windmill = new("Windmill", "Molino");
    public static readonly Words WindmillText = new(
        "Grinds seeds into trouble: every few turns a Sproutling jumps out of the door.",
        "Muele semillas y saca líos: cada pocas vueltas sale un Brotecito por la puerta.");
    public static readonly Words Lantern = new("Lantern", "Farol");
    public static readonly Words LanternText = new(
        "Its soft light mends friends nearby. Snores a little.",
        "Su luz suave cura a los amigos cercanos. Ronca un poco.");
    public static readonly Words Fireball = new("Fireball", "Bola de fuego");
    public static readonly Words FireballText = new(
        "Hot-headed. Flies anywhere on the board and burns everything it lands on.",
        "De mecha corta. Vuela a cualquier sitio y quema todo donde cae.");
    public static readonly Words ArrowRain = new("Arrow Rain", "Lluvia de flechas");
    public static readonly Words ArrowRainText = new(
        "A cloud of arrows over a wide patch of lawn. Small ones should take an umbrella.",
        "Una nube de flechas sobre un buen trozo de césped. Los pequeños, con paraguas.");
    public static readonly Words SourBrew = new("Sour Brew", "Brebaje agrio");
    public static readonly Words SourBrewText = new(
        "Leaves a green puddle that bites everybody who stands in it.",
        "Deja un charco verde que muerde a quien se quede dentro.");
    public static readonly Words RollingPumpkin = new("Rolling Pumpkin", "Calabaza rodante");
    public static readonly Words RollingPumpkinText = new(
        "Once it rolls, nobody on the ground stops it. Pushes back what it doesn't flatten.",
        "Cuando rueda, nadie en tierra la para. Empuja lo que no aplasta.");
    public static readonly Words ColdSnap = new("Cold Snap", "Ola de frío");
    public static readonly Words ColdSnapText = new(
        "For a moment nothing moves: no foot, no wing, no tower.",
        "Por un momento nada se mueve: ni pie, ni ala, ni torre.");
    public static readonly Words Thunder = new("Thunder", "Trueno");
    public static readonly Words ThunderText = new(
        "Strikes one and jumps on to the next. Whoever is hit forgets what he was doing.",
        "Cae sobre uno y salta al siguiente. Al que le da, se le olvida lo que hacía.");
}
