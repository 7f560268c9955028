namespace Language;

/// <summary>What others have sent and what the player is told.</summary>
public partial class Words
{
    public static readonly Words InvitesYou = new("invites you to their clan", "te invita a su clan");
    public static readonly Words WritesToAll = new("writes to all", "escribe a todos");
    public static readonly Words WritesToYou = new("writes to you", "te escribe");
    public static readonly Words SentYouAway = new("has sent you away", "te ha expulsado del clan");
    public static readonly Words NoThanks = new("No, thanks", "No, gracias");
    public static readonly Words JoinClan = new("Join", "Unirme");
    public static readonly Words NoLetters = new("No letters. The postman is asleep.", "Buzón vacío. El cartero duerme la siesta.");
    public static readonly Words News = new("News", "Noticias");
    public static readonly Words NoNews = new("The news are on their way. Come back in a while.", "Las noticias están de camino. Vuelve dentro de un rato.");
    public static readonly Words GemsFromFriends = new("Gems from friends", "Gemas de amigos");
}
