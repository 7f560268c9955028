namespace Language;

/// <summary>The player's own corner: settings, profile, battles, friends.</summary>
public partial class Words
{
    public static readonly Words Sounds = new("Sounds", "Sonidos");
    public static readonly Words Music = new("Music", "Música");
    public static readonly Words Account = new("Account", "Cuenta");
    public static readonly Words PersonalAdverts = new("Personal adverts", "Anuncios a medida");
    public static readonly Words ChooseLanguage = new("Language", "Idioma");
    public static readonly Words Notices = new("Notices", "Avisos");
    public static readonly Words Privacy = new("Privacy", "Privacidad");
    public static readonly Words NoticeFreeChest = new("Free chest", "Cofre gratis");
    public static readonly Words NoticeSlotChest = new("Chest unlocked", "Cofre abierto");
    public static readonly Words NoticeStore = new("New in the store", "Novedades en la tienda");
    public static readonly Words NoticeClanCards = new("Ask the clan for cards", "Pedir cartas al clan");
    public static readonly Words WithdrawConsent = new("Withdraw consent", "Retirar el permiso");
    public static readonly Words WithdrawConsentText = new(
        "Then nothing more is noted about how you play. What this device keeps of your player goes, and the game ends.",
        "Entonces no se anotará nada más sobre cómo juegas. Se borrará lo que este dispositivo guarda de tu jugador y el juego se cerrará.");
    public static readonly Words Withdraw = new("Withdraw", "Retirar");

    public static readonly Words Player = new("Player", "Jugador");
    public static readonly Words ThisSeason = new("This season", "Esta temporada");
    public static readonly Words EndsIn = new("Ends in", "Termina en");
    public static readonly Words LastSeason = new("Last season", "La anterior");
    public static readonly Words BestSeason = new("Best season", "La mejor");
    public static readonly Words BattlesPlayed = new("Battles", "Batallas");
    public static readonly Words BattlesWon = new("Victories", "Victorias");
    public static readonly Words ThreeCrowns = new("Three crowns", "Tres coronas");
    public static readonly Words MostTrophies = new("Most trophies", "Más trofeos");
    public static readonly Words CardsGiven = new("Cards given", "Cartas dadas");
    public static readonly Words CardsFound = new("Cards found", "Cartas halladas");
    public static readonly Words YourLooks = new("Your looks", "Tu aspecto");
    public static readonly Words Faces = new("Faces", "Caras");
    public static readonly Words AnotherAccount = new("Another account", "Otra cuenta");
    public static readonly Words AnotherAccountText = new(
        "Your sign-in knows a player of level #value0. Play on with that one?",
        "Tu cuenta ya tiene un jugador de nivel #value0. ¿Seguir con él?");
    public static readonly Words ThisDevice = new("This device", "Este dispositivo");
    public static readonly Words SwitchAccount = new("Switch", "Cambiar");
    public static readonly Words FriendlyBattle = new("Friendly battle", "Batalla amistosa");
}
