namespace Language;

/// <summary>The player's own corner: settings, profile, battles, friends.</summary>
public partial class Words
{
    public static readonly Words Sounds = new("Sounds", "Sonidos");
    public static readonly Words Music = new("Music", "Música");
    public static readonly Words PersonalAdverts = new("Personal adverts", "Anuncios a medida");
    /// <summary>Each language's name, for those who speak it.</summary>
    public static readonly Words ThisLanguage = new("English", "Español");
    public static readonly Words ChooseLanguage = new("Language", "Idioma");
    public static readonly Words Notices = new("Reminders", "Avisos");
    public static readonly Words Privacy = new("Privacy", "Privacidad");
    public static readonly Words NoticeFreeChest = new("Free chest", "Cofre gratis");
    public static readonly Words NoticeSlotChest = new("Chest unlocked", "Cofre desbloqueado");
    public static readonly Words NoticeClanCards = new("Ask the clan for cards", "Pedir cartas al clan");
    public static readonly Words WithdrawConsent = new("Withdraw consent", "Retirar el permiso");
    public static readonly Words WithdrawConsentText = new(
        "This erases #value0 for good, here and on the server, and the game ends. Nobody can undo it.",
        "Esto borra a #value0 para siempre, aquí y en el servidor, y cierra el juego. Nadie podrá deshacerlo.");
    public static readonly Words ErasePlayer = new("Erase player", "Borrar jugador");
    public static readonly Words Withdraw = new("Erase", "Borrar");

    public static readonly Words Player = new("Player", "Jugador");
    public static readonly Words ThisSeason = new("This season", "Esta temporada");
    public static readonly Words EndsIn = new("Ends in", "Termina en");
    public static readonly Words LastSeason = new("Last season", "La anterior");
    public static readonly Words BestSeason = new("Best season", "La mejor");
    public static readonly Words BattlesWon = new("Victories", "Victorias");
    public static readonly Words ThreeCrowns = new("Three crowns", "Tres coronas");
    public static readonly Words MostTrophies = new("Most trophies", "Más trofeos");
    public static readonly Words CardsGiven = new("Cards given", "Cartas dadas");
    public static readonly Words CardsFound = new("Cards found", "Encontradas");
    public static readonly Words YourLooks = new("Your looks", "Tu aspecto");
    public static readonly Words Faces = new("Faces", "Caras");
    public static readonly Words AnotherAccount = new("Another account", "Otra cuenta");
    public static readonly Words AnotherAccountText = new(
        "Your sign-in knows #value0. Play on as #value0 instead of #value1?",
        "Tu cuenta ya tiene a #value0. ¿Seguir con #value0 en vez de #value1?");
    public static readonly Words LeftForGood = new(
        "Nobody can find #value0 again afterwards: there is no sign-in to come back with.",
        "Después nadie podrá encontrar a #value0: no tiene una cuenta con la que volver.");
    public static readonly Words YourNewPlayer = new("your new player", "tu jugador nuevo");
    public static readonly Words ThisDevice = new("This device", "Este dispositivo");
    public static readonly Words SwitchAccount = new("Switch", "Cambiar");
    public static readonly Words FriendlyBattle = new("Friendly battle", "Batalla amistosa");

    public static readonly Words DoYouLikeIt = new("Do you like it?", "¿Te gusta?");
    public static readonly Words HowMuchFun = new("Tell us how much fun you have.", "Cuéntanos cuánto te diviertes.");
    public static readonly Words TellOthers = new("Then tell others! It helps us to build more towers.", "¡Pues cuéntaselo a otros! Nos ayuda a construir más torres.");
    public static readonly Words Done = new("Done", "Listo");
    public static readonly Words Later = new("Later", "Más tarde");
    public static readonly Words RateIt = new("Rate it", "Valorar");
    public static readonly Words YouAreLovely = new("You are lovely!", "¡Eres un encanto!");
    public static readonly Words WriteItDown = new("Write it down for others.", "Escríbelo para los demás.");
    public static readonly Words WriteItDownForReward = new("Write it down for others, and take this with you.", "Escríbelo para los demás y llévate esto.");
    public static readonly Words Comment = new("Comment", "Comentar");
    public static readonly Words WeTryToDoBetter = new("We will try to do better.", "Intentaremos hacerlo mejor.");

    public static readonly Words BringAFriend = new("Bring a friend", "Trae a un amigo");
    public static readonly Words BringAFriendText = new(
        "If a friend starts the game with your link, you both get gems.", "Si un amigo empieza el juego con tu enlace, hay gemas para los dos.");
    public static readonly Words SendInvitation = new("Send an invitation", "Enviar invitación");
    public static readonly Words ForYou = new("For you", "Para ti");
    public static readonly Words ForYourFriend = new("For your friend", "Para tu amigo");
    public static readonly Words AFriendHasCome = new("A friend has come", "Ha llegado un amigo");
    public static readonly Words GoodToSeeYou = new("Good to see you!", "¡Qué bien verte!");
    public static readonly Words PlaysBecauseOfYou = new("#value0 is playing thanks to you!", "¡#value0 juega gracias a ti!");
    public static readonly Words AFriendBroughtYou = new("A friend has brought you here!", "¡Te ha traído un amigo!");
    public static readonly Words ForEveryFriend = new("For every friend", "Por cada amigo");
    public static readonly Words DontForgetYourGems = new("Don't forget your gems", "No olvides tus gemas");
    public static readonly Words DontForgetYourGemsText = new(
        "Sign in once, so that we know it is you. Then you both get gems.", "Inicia sesión una vez para que sepamos que eres tú. Habrá gemas para los dos.");

    public static readonly Words CardBringsFace = new("This face comes with its card.", "Esta cara llega con su carta.");
    public static readonly Words StoreHasIt = new("Look for it in the store.", "Búscalo en la tienda.");
    public static readonly Words PrizesBringIt = new("You can win it: on the road or in a season.", "Se gana: en el camino o en una temporada.");
}
