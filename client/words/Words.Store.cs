namespace Language;

/// <summary>The store, and what to do when something costs too much.</summary>
public partial class Words
{
    public static readonly Words AGift = new("A gift!", "¡Un regalo!");
    public static readonly Words SoldOut = new("Yours", "Ya es tuyo");
    public static readonly Words Off = new("off", "menos");
    public static readonly Words SpecialOffer = new("Special offer", "Oferta especial");
    public static readonly Words NotSold = new("That didn't work. You haven't paid anything.", "No ha funcionado. No has pagado nada.");
    public static readonly Words OfferHasChanged = new("This offer has changed. You haven't paid anything.", "Esta oferta ha cambiado. No has pagado nada.");
    public static readonly Words DoYouWantThis = new("Do you want this?", "¿Lo quieres?");
    public static readonly Words TeamColour = new("Team colour", "Color de equipo");
    public static readonly Words FilmsKeepTheStoreOpen = new("A short film now and then keeps the store open.", "Un vídeo corto de vez en cuando mantiene abierta la tienda.");
    public static readonly Words MarketIsClosed = new("The store is still closed", "La tienda aún está cerrada");
    public static readonly Words MarketOpensSoon = new("Finish your first steps. Then have a look around.", "Termina tus primeros pasos y date una vuelta.");

    public static readonly Words NotEnoughGold = new("Not enough gold", "Falta oro");
    public static readonly Words GoldMissing = new("You need #value0 more", "Te faltan #value0");
    public static readonly Words GetTheRest = new("Get the rest", "Consigue el resto");
    public static readonly Words NotEnoughGems = new("Not enough gems", "Faltan gemas");
    public static readonly Words ThisPackIsEnough = new("This pack is enough", "Este paquete te basta");
    public static readonly Words GiftsBringGems = new("Gifts bring gems, too", "Los regalos también traen gemas");
    public static readonly Words ToTheStore = new("To the store", "A la tienda");

    public static readonly Words ChestsOfToday = new("Today's chests", "Cofres de hoy");
    public static readonly Words ForSure = new("at least", "como mínimo");
    public static readonly Words HowLucky = new("How lucky are you?", "¿Cuánta suerte tienes?");
    public static readonly Words ChancesAreWritten = new("Every chest has its chances. They are written down for everybody to read.", "Cada cofre tiene sus probabilidades. Están escritas para que todos las lean.");
    public static readonly Words ShowMe = new("Show me", "Muéstramelo");
}
