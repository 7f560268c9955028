namespace Language;

/// <summary>What the daily challenges ask for.</summary>
public partial class Words
{
    public static readonly Words WinTwoBattles = new("Win two battles", "Gana dos batallas");
    public static readonly Words PlayThreeRanked = new("Play three ranked battles", "Juega tres batallas clasificatorias");
    public static readonly Words WinPerfect = new("Win with three crowns", "Gana con tres coronas");
    public static readonly Words TakeCrowns = new("Take eight crowns", "Consigue ocho coronas");
    public static readonly Words WinTrophies = new("Win fifty trophies", "Gana cincuenta trofeos");
    public static readonly Words WinChest = new("Win a chest", "Gana un cofre");
    public static readonly Words FindGold = new("Find a hundred gold in chests", "Encuentra cien de oro en cofres");
    public static readonly Words FindCards = new("Find thirty cards in chests", "Encuentra treinta cartas en cofres");
    public static readonly Words FightWithSquire = new("Fight with the Squire", "Lucha con el Escudero");
    public static readonly Words FightWithAcornlings = new("Fight with the Acornlings", "Lucha con los Bellotines");
    public static readonly Words FightWithRanger = new("Fight with the Ranger", "Lucha con la Guardabosques");
    public static readonly Words FightWithArrowRain = new("Fight with the Arrow Rain", "Lucha con la Lluvia de flechas");
}
