namespace Language;

/// <summary>The menu around the battles, and what stands in the way to it.</summary>
public partial class Words
{
    public static readonly Words Store = new("Store", "Tienda");
    public static readonly Words Clan = new("Clan", "Clan");
    public static readonly Words HowToRise = new("Better cards bring experience", "Mejorar cartas da experiencia");
    public static readonly Words NoHigherLevel = new("There is no higher level!", "¡No hay nivel más alto!");
    public static readonly Words Practice = new("Practice", "Práctica");
    public static readonly Words BackToBattle = new("Back to battle", "Volver a la batalla");
    public static readonly Words Inbox = new("Inbox", "Buzón");
    public static readonly Words Settings = new("Settings", "Ajustes");

    public static readonly Words WinAChest = new("Win a\nchest", "Gana un\ncofre");
    public static readonly Words Open = new("Open!", "¡Abrir!");
    public static readonly Words Contains = new("Contains", "Contiene");
    public static readonly Words UnlocksIn = new("Unlocks in", "Listo en");
    public static readonly Words AnotherUnlocks = new("Another chest is being unlocked", "Otro cofre se está desbloqueando");
    public static readonly Words StartUnlocking = new("Start unlocking", "Desbloquear");
    public static readonly Words OpenNow = new("Open now", "Abrir ya");
    public static readonly Words TooFewGems = new("You need more gems", "Necesitas más gemas");
    public static readonly Words WatchAFilm = new("Watch a film", "Ver un vídeo");
    public static readonly Words FilmIsComing = new("The film is starting…", "Empieza el vídeo…");
    public static readonly Words NoFilm = new("There is no film now. Try again later.", "Ahora no hay vídeos. Prueba más tarde.");
    public static readonly Words NextUnlocksByItself = new("The next chest unlocks by itself", "El siguiente se desbloquea solo");
    public static readonly Words UnlockNext = new("Unlock this one next", "Desbloquear este después");
    public static readonly Words ItsTurnComes = new("This one is next", "Este es el siguiente");
    public static readonly Words ShortBreak = new("A short dance", "Un bailecito");

    public static readonly Words LookingForOpponent = new("Looking for an opponent…", "Buscando un rival…");
    public static readonly Words OpponentFound = new("Opponent found!", "¡Rival encontrado!");

    public static readonly Words WhoAreYou = new("Who are you?", "¿Quién eres?");
    public static readonly Words Name = new("Name", "Nombre");
    public static readonly Words NameHint = new("3 to 15 letters", "De 3 a 15 letras");
    public static readonly Words Colour = new("Colour", "Color");
    public static readonly Words Face = new("Face", "Cara");
    public static readonly Words LetsGo = new("Let's go!", "¡Vamos!");

    public static readonly Words NoConnection = new("No connection", "Sin conexión");
    public static readonly Words NoConnectionText = new(
        "The server doesn't answer.\nAll that is yours is safe there.", "El servidor no responde.\nTodo lo tuyo está a salvo allí.");
    public static readonly Words PlaysElsewhere = new("You are playing elsewhere", "Estás jugando en otro sitio");
    public static readonly Words PlaysElsewhereText = new(
        "Your player came in on another device.\nThere can only be one at a time.", "Tu jugador ha entrado en otro dispositivo.\nSolo puede estar en uno a la vez.");
    public static readonly Words PlayHere = new("Play here", "Jugar aquí");
    public static readonly Words NoServer = new("The game can't begin", "El juego no puede empezar");
    public static readonly Words NoServerText = new(
        "Something keeps its own server from starting. What you have collected is safe.",
        "Algo impide que arranque su propio servidor. Todo lo que has reunido está a salvo.");
    public static readonly Words NoServerFolder = new(
        "Its server can't keep its files. Is the disk full, or is the same server open elsewhere? What you have collected is safe.",
        "Su servidor no puede guardar sus archivos. ¿Está lleno el disco, o el mismo servidor abierto en otra parte? Todo lo que has reunido está a salvo.");
    public static readonly Words NoServerPorts = new(
        "Another program has taken its server's place on this machine. Close that one, and try again.",
        "Otro programa ocupa el sitio de su servidor en esta máquina. Ciérralo y vuelve a intentarlo.");
    public static readonly Words NoFolder = new(
        "It can't use its folder. Is the disk full, or does another user or program hold its files?",
        "No puede usar su carpeta. ¿Está lleno el disco, o retiene sus archivos otro usuario o programa?");
    public static readonly Words OpenAlready = new("It is open already", "Ya está abierto");
    public static readonly Words OpenAlreadyText = new(
        "The game is running in another window.\nYour player is waiting for you there.", "El juego ya se ejecuta en otra ventana.\nTu jugador te espera allí.");
    public static readonly Words TryAgain = new("Try again", "Reintentar");
    public static readonly Words WeAreBuilding = new("We are building!", "¡Estamos de obras!");
    public static readonly Words MaintenanceText = new(
        "The towers are getting new stones.\nCome back in a while.", "Las torres estrenan piedras.\nVuelve dentro de un rato.");
    public static readonly Words NewVersion = new("There is more!", "¡Hay novedades!");
    public static readonly Words NewVersionText = new(
        "A new version of the game is ready.\nYou need it to play on.", "Hay una nueva versión del juego.\nLa necesitas para seguir jugando.");
    public static readonly Words GetIt = new("Get it", "Conseguirla");

    public static readonly Words ChooseEnvironment = new("Which server?", "¿Qué servidor?");
    public static readonly Words ServerAddress = new("Address", "Dirección");
    public static readonly Words Connect = new("Connect", "Conectar");
    public static readonly Words ChooseProfile = new("Who plays?", "¿Quién juega?");
    public static readonly Words NewProfile = new("New profile", "Nuevo perfil");

    public static readonly Words AppTracking = new("One question", "Una pregunta");
    public static readonly Words AppTrackingText = new(
        "Your device is about to ask whether advertisements may be chosen for you. The game is the same, whatever you answer.",
        "Tu dispositivo va a preguntarte si se pueden elegir anuncios para ti. El juego es el mismo, respondas lo que respondas.");

    public static readonly Words YourData = new("Your data", "Tus datos");
    public static readonly Words ConsentText = new(
        "To make the game better, we would like to know how it is played. Nothing tells who you are.",
        "Para mejorar el juego nos gustaría saber cómo se juega. Nada dice quién eres.");
    public static readonly Words PrivacyPolicy = new("Read everything", "Leerlo todo");
    public static readonly Words IAgree = new("I agree", "Estoy de acuerdo");
}
