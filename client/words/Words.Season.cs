namespace Language;

/// <summary>The season pass, its golden pot, and what today asks for.</summary>
public partial class Words
{
    public static readonly Words Season = new("Season #value0", "Temporada #value0");
    public static readonly Words Pass = new("Pass", "Pase");
    public static readonly Words ForAll = new("For all", "Para todos");
    public static readonly Words Activate = new("Activate", "Activar");
    public static readonly Words Tier = new("Tier", "Etapa");
    public static readonly Words NextTier = new("Next tier", "Siguiente etapa");
    public static readonly Words UnrollNextTier = new("Open the next tier now?", "¿Abrir ya la siguiente etapa?");
    public static readonly Words TierOpensIn = new("Tier #value0 opens in", "La etapa #value0 se abre en");
    public static readonly Words NewTierIn = new("New tier", "Otra etapa");

    public static readonly Words GetMoreCrowns = new("Win more crowns to get there", "Gana más coronas para llegar");
    public static readonly Words TierNeedsTime = new("This tier opens on another day", "Esta etapa se abre otro día");
    public static readonly Words GetSeasonPass = new("This is for holders of the season pass", "Esto es para quien tiene el pase");
    public static readonly Words ClaimEarlierRewards = new("Collect the earlier rewards first", "Recoge antes las recompensas anteriores");

    public static readonly Words PassAtYourPace = new(
        "Yours at once: #value0 of #value2 rewards. At your pace, #value1 by the end of the season.",
        "Tuyas al momento: #value0 de #value2 recompensas. A tu ritmo, #value1 al final de la temporada.");

    public static readonly Words GoldenPot = new("Golden pot", "Olla de oro");
    public static readonly Words PotIsFull = new("Full!", "¡Llena!");
    public static readonly Words PotWithoutPass = new(
        "After tier #value0, every #value1 crowns put #value2 gold into it.", "Tras la etapa #value0, cada #value1 coronas añaden #value2 de oro.");
    public static readonly Words PotWithPass = new("Every #value0 crowns bring #value1 gold.", "Cada #value0 coronas traen #value1 de oro.");
    public static readonly Words PotHolds = new("Holds up to", "Caben hasta");
    public static readonly Words PotGrows = new("You have won more crowns:\n#value0 gold for the pot!", "Has ganado más coronas:\n¡#value0 de oro a la olla!");
    public static readonly Words PotGrowsForPass = new("#value0 gold for the pot!\nIt comes with the season pass.", "¡#value0 de oro a la olla!\nLlega con el pase de temporada.");
    public static readonly Words PotIsYours = new("The season is over.\nThe golden pot is yours!", "La temporada ha terminado.\n¡La olla de oro es tuya!");

    public static readonly Words WholeSeasonBrings = new("The whole season brings", "Toda la temporada trae");
    public static readonly Words PotForGold = new("A pot for up to #value0 gold", "Una olla para #value0 de oro");
    public static readonly Words CertainCards = new("Cards for certain", "Cartas garantizadas");
    public static readonly Words PerhapsLegendary = new("Perhaps a legendary card!", "¡Quizá una legendaria!");
    public static readonly Words CardsByChance = new("Which cards? Chance decides.", "¿Qué cartas? Decide la suerte.");

    public static readonly Words Today = new("Today", "Hoy");
    public static readonly Words NewOnesIn = new("New ones in", "Nuevos retos en");
}
