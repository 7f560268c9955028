namespace Language;

/// <summary>Chests, arenas, leagues, colours and whatever else the game's content is called.</summary>
public partial class Words
{
    public static readonly Words StarterChest = new("Starter Chest", "Cofre inicial");
    public static readonly Words WoodenChest = new("Wooden Chest", "Cofre de madera");
    public static readonly Words SilverChest = new("Silver Chest", "Cofre de plata");
    public static readonly Words GoldenChest = new("Golden Chest", "Cofre de oro");
    public static readonly Words MagicalChest = new("Magical Chest", "Cofre mágico");

    public static readonly Words Meadow = new("Clover Meadow", "Prado del Trébol");
    public static readonly Words Shore = new("Seashell Shore", "Playa de las Conchas");
    public static readonly Words Autumn = new("Rustling Woods", "Bosque Crujiente");
    public static readonly Words Fungus = new("Mushroom Hollow", "Hondonada de las Setas");
    public static readonly Words Desert = new("Cactus Corner", "Rincón del Cactus");
    public static readonly Words Winter = new("Mitten Valley", "Valle del Mitón");

    public static readonly Words CopperLeague = new("Copper League", "Liga de Cobre");
    public static readonly Words SilverLeague = new("Silver League", "Liga de Plata");
    public static readonly Words GoldenLeague = new("Golden League", "Liga de Oro");
    public static readonly Words StarLeague = new("Star League", "Liga Estelar");

    public static readonly Words Blue = new("Blue", "Azul");
    public static readonly Words Red = new("Red", "Rojo");
    public static readonly Words Orange = new("Orange", "Naranja");
    public static readonly Words Violet = new("Violet", "Violeta");
    public static readonly Words Green = new("Green", "Verde");
    public static readonly Words Yellow = new("Yellow", "Amarillo");
    public static readonly Words White = new("White", "Blanco");
    public static readonly Words Black = new("Black", "Negro");
    public static readonly Words Pink = new("Pink", "Rosa");
    public static readonly Words Golden = new("Golden", "Dorado");
    public static readonly Words Lime = new("Lime", "Lima");

    public static readonly Words GoodLuck = new("Good luck!", "¡Buena suerte!");
    public static readonly Words WellPlayed = new("Well played!", "¡Bien jugado!");
    public static readonly Words Wow = new("Wow!", "¡Guau!");
    public static readonly Words ThankYou = new("Thank you!", "¡Gracias!");
    public static readonly Words GoodGame = new("Good game!", "¡Buena partida!");
    public static readonly Words Oops = new("Oops!", "¡Ups!");

    public static readonly Words Owner = new("Leader", "Líder");
    public static readonly Words Partner = new("Co-leader", "Colíder");
    public static readonly Words Elder = new("Elder", "Veterano");
    public static readonly Words Member = new("Member", "Miembro");

    public static readonly Words KingTower = new("King's tower", "Torre del rey");
    public static readonly Words SideTower = new("Side tower", "Torre lateral");
    public static readonly Words Sproutling = new("Sproutling", "Brotecito");
    public static readonly Words Acornling = new("Acornling", "Bellotín");
    public static readonly Words Mothling = new("Mothling", "Polillita");
    public static readonly Words Peashooter = new("Peashooter", "Tiraguisantes");

    public static readonly Words Gifts = new("Gifts", "Regalos");
    public static readonly Words Chests = new("Chests", "Cofres");
    public static readonly Words CardsOfTheDay = new("Cards of the day", "Cartas del día");
    public static readonly Words Colours = new("Colours", "Colores");
    public static readonly Words SeasonPass = new("Season pass", "Pase de temporada");
    public static readonly Words Welcome = new("Welcome!", "Oferta de bienvenida");
    public static readonly Words EmotesAndFaces = new("Emotes and faces", "Emotes y caras");
    public static readonly Words Towers = new("Towers", "Torres");
    public static readonly Words SpecialOffers = new("Special offers", "Ofertas especiales");
    public static readonly Words LimitedOffers = new("Not for long", "Por poco tiempo");
    public static readonly Words WeekendMarket = new("Weekend market", "Mercado del fin de semana");
}
