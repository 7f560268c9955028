namespace Language;

/// <summary>What emotes and towers are called.</summary>
public partial class Words
{
    public static readonly Words EmoteHooray = new("Hooray", "¡Viva!");
    public static readonly Words EmoteLove = new("Love", "Amor");
    public static readonly Words EmoteSad = new("Sad", "Triste");
    public static readonly Words EmoteBoiling = new("Boiling", "Que hierve");
    public static readonly Words EmoteSleepy = new("Sleepy", "Con sueño");
    public static readonly Words EmoteAngry = new("Angry", "Enfado");
    public static readonly Words EmotePuzzled = new("Puzzled", "Sin entender");
    public static readonly Words EmoteProud = new("Proud", "Orgullo");
    public static readonly Words EmoteHello = new("Hello", "Hola");
    public static readonly Words EmoteApplause = new("Applause", "Aplauso");
    public static readonly Words EmoteThankYou = new("Thank you", "Gracias");
    public static readonly Words EmoteSorry = new("Sorry", "Perdón");
    public static readonly Words EmoteOops = new("Oops", "¡Ups!");
    public static readonly Words EmoteHonk = new("Honk", "¡Cuac!");
    public static readonly Words EmoteIdea = new("Idea", "Idea");
    public static readonly Words EmoteGoodNight = new("Good night", "Buenas noches");
    public static readonly Words EmoteCrowned = new("Crowned", "Con corona");
    public static readonly Words EmoteDance = new("Dance", "Baile");
    public static readonly Words EmoteWow = new("Wow", "¡Hala!");
    public static readonly Words EmoteHurry = new("Hurry", "¡Date prisa!");
    public static readonly Words EmoteLaughter = new("Laughter", "Carcajada");
    public static readonly Words EmoteFloods = new("Floods", "A mares");
    public static readonly Words EmoteYawn = new("Yawn", "Bostezo");
    public static readonly Words EmoteKisses = new("Kisses", "Besos");

    public static readonly Words TowersOfStone = new("Stone", "Piedra");
    public static readonly Words TowersOfIce = new("Ice", "Hielo");
    public static readonly Words TowersOfIvy = new("Ivy", "Hiedra");
    public static readonly Words TowersOfClockwork = new("Clockwork", "Relojería");
    public static readonly Words TowersOfShells = new("Sea Shell", "Caracola");
    public static readonly Words TowersOfLava = new("Volcano", "Volcán");
    public static readonly Words TowersOfStorm = new("Storm", "Tormenta");
}
