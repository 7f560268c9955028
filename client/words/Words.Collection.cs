namespace Language;

/// <summary>The player's collection, and what grows in it.</summary>
public partial class Words
{
    public static readonly Words EmotesAndTowers = new("Emotes and towers", "Emotes y torres");
    public static readonly Words Found = new("Found", "Encontradas");
    public static readonly Words NotFoundYet = new("Not found yet", "Aún por encontrar");
    public static readonly Words NewCard = new("New!", "¡Nueva!");
    public static readonly Words WhereTo = new("Which card makes room?", "¿Qué carta deja sitio?");
    public static readonly Words DeckOpensAtLevel = new("This deck opens at level #value0", "Este mazo se abre en el nivel #value0");
    public static readonly Words TooFewCopies = new("You need more copies of this card", "Necesitas más copias de esta carta");
    public static readonly Words TooLittleGold = new("You need more gold", "Necesitas más oro");

    public static readonly Words AtLevel = new("At level #value0", "A nivel #value0");
    public static readonly Words AtOwnLevel = new("At its own level", "A su propio nivel");
    public static readonly Words Abilities = new("Abilities", "Cualidades");

    public static readonly Words NewLevel = new("New level!", "¡Nuevo nivel!");
    public static readonly Words TowersGrow = new("Your towers have grown stronger", "Tus torres son más fuertes");
    public static readonly Words Great = new("Great!", "¡Genial!");
    public static readonly Words FromFriends = new("From your friends", "De tus amigos");

    public static readonly Words YourTowers = new("Your towers", "Tus torres");
    public static readonly Words TowersAreLooks = new(
        "All towers are equally strong. New ones come from pass, store and road.",
        "Todas las torres son igual de fuertes. Las nuevas llegan del pase, la tienda y el camino.");
    public static readonly Words ForBattles = new("For battles", "Para la batalla");
    public static readonly Words YourEmotes = new("Yours", "Tuyos");
    public static readonly Words WhichEmoteGoes = new("Which one makes room?", "¿Cuál deja sitio?");
    public static readonly Words CollectEmotesToUse = new("Look for this one in the store, on the trophy road or on the season pass", "Búscalo en la tienda, en el camino de trofeos o en el pase de temporada");
}
