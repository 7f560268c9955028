namespace Language;

/// <summary>What the guide says to new players. Few words: the hand shows the rest.</summary>
public partial class Words
{
    public static readonly Words You = new("You", "Tú");
    public static readonly Words GuideName = new("Merle", "Merle");
    public static readonly Words GuideHello = new("Hello! I'm Merle. See the towers across the river? Let's knock them over!", "¡Hola! Soy Merle. ¿Ves las torres al otro lado del río? ¡Vamos a derribarlas!");
    public static readonly Words GuideElixir = new("Every card costs elixir. It comes back by itself, so spend it!", "Cada carta cuesta elixir. Vuelve solo, ¡así que gástalo!");
    public static readonly Words GuideDefend = new("Here they come! Put your troops in their way.", "¡Ahí vienen! Pon tus tropas en su camino.");
    public static readonly Words GuideYourTurn = new("This one is all yours. I'll just watch.", "Esta es toda tuya. Yo solo miro.");
    public static readonly Words GuideReminder = new("Your elixir is waiting. Drag a card onto your half!", "Tu elixir te espera. ¡Arrastra una carta a tu mitad!");
    public static readonly Words GuideUpgrade = new("Two of the same! Together they make your troops stronger.", "¡Dos iguales! Juntas hacen más fuertes a tus tropas.");
    public static readonly Words GuideDeck = new("New friends! Take them into your deck.", "¡Nuevos amigos! Llévalos a tu mazo.");
    public static readonly Words GuideWhoAreYou = new("Now everybody wants to know your name!", "¡Ahora todos quieren saber tu nombre!");
    public static readonly Words GuideFarewell = new("Open your chest, and then: into your first real battle. Good luck!", "Abre tu cofre y después, ¡a tu primera batalla de verdad! ¡Suerte!");
    public static readonly Words DragHere = new("Drag the card here", "Arrastra la carta aquí");

    public static readonly Words Skip = new("Skip", "Saltar");
    public static readonly Words SkipFirstSteps = new("Skip the first steps?", "¿Saltar estos pasos?");
    public static readonly Words SkipFirstStepsText = new("Merle still has some tricks for you.", "Merle aún tiene algunos trucos para ti.");
    public static readonly Words GoOn = new("Stay with Merle", "Seguir con Merle");
    public static readonly Words AfterFirstSteps = new("After your first steps", "Después de tus primeros pasos");
    public static readonly Words FriendsAreWaiting = new("Friends are waiting", "Hay amigos esperando");
    public static readonly Words ClansOpenSoon = new("Win your first three battles. Then choose a clan.", "Gana tus tres primeras batallas. Después, elige un clan.");
}
