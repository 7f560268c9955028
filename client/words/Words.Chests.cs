namespace Language;

/// <summary>What is said while something is won.</summary>
public partial class Words
{
    public static readonly Words NewCardFound = new("New card!", "¡Carta nueva!");
    public static readonly Words ChestStaysClosed = new("This chest can't be opened now.", "Este cofre no se puede abrir ahora.");
    public static readonly Words ChestTakesTooLong = new(
        "No answer. What was in the chest comes later.", "Sin respuesta. Lo que había en el cofre llegará después.");

    public static readonly Words YouGet = new("You get", "Recibes");
    public static readonly Words ChooseYourReward = new("Choose your reward", "Elige tu recompensa");
    public static readonly Words OrThat = new("or", "o");
    public static readonly Words TapToOpen = new("Tap to open", "Toca para abrir");
    public static readonly Words TapToGoOn = new("Tap to go on", "Toca para seguir");
    public static readonly Words PrizeFace = new("A new face", "Una cara nueva");
    public static readonly Words PrizeEmote = new("A new emote", "Un emote nuevo");
    public static readonly Words PrizeColour = new("A new colour", "Un color nuevo");
    public static readonly Words PrizeTowers = new("New towers", "Torres nuevas");
}
