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

    public static readonly Words AccountName = new("Name of the account", "Nombre de la cuenta");
    public static readonly Words HouseAccountText = new(
        "On this machine an account is a name. Sign in with the same one elsewhere, and your player comes along.",
        "En este equipo una cuenta es un nombre. Inicia sesión con el mismo en otro sitio y tu jugador te acompañará.");
}
