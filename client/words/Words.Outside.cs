namespace Language;

/// <summary>What is read outside of the game: reminders and invitations.</summary>
public partial class Words
{
    public static readonly Words FreeChestReady = new("A free chest!", "¡Un cofre gratis!");
    public static readonly Words FreeChestReadyText = new("It stands at the door and waits for you.", "Está en la puerta y te espera.");
    public static readonly Words ChestReady = new("Your chest is unlocked", "Tu cofre ya se puede abrir");
    public static readonly Words ChestReadyText = new("The Acornlings promise that they haven't looked.", "Los Bellotines prometen que no han mirado.");
    public static readonly Words StoreReady = new("New in the store", "Novedades en la tienda");
    public static readonly Words StoreReadyText = new("The shelves have been filled overnight.", "Han llenado las estanterías esta noche.");
    public static readonly Words RequestReady = new("Ask your clan", "Pide a tu clan");
    public static readonly Words RequestReadyText = new("You may wish for cards again.", "Ya puedes volver a pedir cartas.");

    public static readonly Words Invitation = new(
        "Play with me! Come through this link and we both get gems: #gems for you.",
        "¡Juega conmigo! Entra con este enlace y los dos ganamos gemas: #gems para ti.");
    public static readonly Words InvitationIsWritten = new("Writing your invitation…", "Escribiendo tu invitación…");

    public static readonly Words InvitationCopied = new("Copied! Send it to your friend.", "¡Copiada! Envíasela a tu amigo.");
    public static readonly Words FriendsConnect = new("Or your friend starts the game with\n--connect #value0", "O tu amigo abre el juego con\n--connect #value0");
    public static readonly Words FriendsNeedListen = new(
        "For now only this machine reaches your game. Start it with --listen, and friends can come from theirs.",
        "De momento solo este equipo llega a tu juego. Ábrelo con --listen y tus amigos podrán entrar desde el suyo.");
    public static readonly Words YouAreInvited = new("You are invited!", "¡Te han invitado!");
    public static readonly Words YouAreInvitedText = new(
        "The link leads to a friend's game on another machine. Only go where you know somebody. Your player at home stays as they are.",
        "El enlace lleva al juego de un amigo en otro equipo. Ve solo si conoces a alguien allí. Tu jugador de casa se queda como está.");
    public static readonly Words PlayThere = new("Play there", "Jugar allí");
    public static readonly Words StayAtHome = new("Stay at home", "Quedarme en casa");
    public static readonly Words NoAddressText = new(
        "No machine can have this address.\nAsk your friend for the one that the window \"Bring a friend\" tells.",
        "Ningún equipo puede tener esta dirección.\nPídele a tu amigo la que aparece en «Trae a un amigo».");
    public static readonly Words FriendIsAwayText = new(
        "No game answers at this address. Has your friend started it with --listen?",
        "Ningún juego responde en esta dirección. ¿Lo ha abierto tu amigo con --listen?");

    public static readonly Words AccountName = new("Name of the account", "Nombre de la cuenta");
    public static readonly Words HouseAccountText = new(
        "The same name and secret word bring your player to every device that plays in this game.",
        "El mismo nombre y la misma palabra secreta llevan a tu jugador a cualquier dispositivo que entre en este juego.");
    public static readonly Words SignInOpensThisPlayer = new(
        "From now on, your sign-in opens the player on this device.",
        "Desde ahora, tu inicio de sesión abre al jugador de este dispositivo.");
    public static readonly Words SecretWord = new("Secret word", "Palabra secreta");
    public static readonly Words SecretWordText = new(
        "At least 8 letters. Write it down, and take another one for each game: a host can use your sign-in elsewhere.",
        "Al menos 8 letras. Apúntala y usa una distinta en cada juego: el anfitrión puede usar tu acceso en otros.");
}
