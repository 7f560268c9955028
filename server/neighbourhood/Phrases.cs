using System.Globalization;

namespace Server.Neighbourhood;

/// <summary>What neighbours say, in the language of this machine. Short and friendly, whoever reads it.</summary>
internal sealed class Phrases(string language)
{
    private static readonly (string English, string Spanish)[] descriptions =
    [
        ("Everybody plays, everybody shares.", "Todos juegan, todos comparten."),
        ("Come in, the kettle is on.", "Pasa, el té está listo."),
        ("We lose with style and win with luck.", "Perdemos con estilo y ganamos con suerte."),
        ("Ask for cards, give some back.", "Pide cartas y devuelve algunas."),
        ("A quiet place for loud battles.", "Un lugar tranquilo para batallas ruidosas."),
        ("Beginners are welcome here.", "Aquí los novatos son bienvenidos."),
        ("Geese are not allowed. Gooseknights are.", "No se admiten ocas. Ocaballeros, sí."),
    ];

    private readonly int column = language == "es" ? 1 : 0;

    /// <summary>When nothing has happened.</summary>
    public static IReadOnlyList<(string, string)> Chatter { get; } =
    [
        ("Good day, everybody!", "¡Buenos días a todos!"),
        ("Who is up for a battle?", "¿Quién se apunta a una batalla?"),
        ("That last one was close.", "La última estuvo reñida."),
        ("I finally got a new card.", "Por fin tengo una carta nueva."),
        ("Does anybody else save up for the king's tower first?", "¿Alguien más va primero a por la torre del rey?"),
        ("My Gooseknight was stopped by one single Squire.", "Un solo Escudero ha parado a mi Ocaballero."),
        ("Three crowns! I'm going to frame that replay.", "¡Tres coronas! Voy a enmarcar esa repetición."),
        ("I always keep two elixir for the Acornlings.", "Yo siempre guardo dos de elixir para los Bellotines."),
        ("Lost four in a row. Tea first, then revenge.", "Cuatro derrotas seguidas. Primero un té, luego la revancha."),
        ("The Lampmoth is stronger than she looks.", "La Polilla farolera es más fuerte de lo que parece."),
        ("Only two tiers to go in the pass.", "Solo me faltan dos niveles del pase."),
        ("See you tomorrow!", "¡Hasta mañana!"),
    ];

    /// <summary>To somebody who has just joined; {0} is the name.</summary>
    public static IReadOnlyList<(string, string)> Welcomes { get; } =
    [
        ("Welcome, {0}!", "¡Te damos la bienvenida, {0}!"),
        ("Hello {0}, nice to have you here.", "Hola, {0}, qué bien tenerte aquí."),
        ("A new face! Hi {0}.", "¡Una cara nueva! Hola, {0}."),
        ("Hi {0}! Ask for a card if you need one.", "¡Hola, {0}! Pide una carta si te hace falta."),
    ];

    public static IReadOnlyList<(string, string)> Greetings { get; } =
    [
        ("Hi {0}!", "¡Hola, {0}!"),
        ("Hello {0}, how are the battles?", "Hola, {0}, ¿qué tal las batallas?"),
        ("Good to see you, {0}.", "Me alegro de verte, {0}."),
    ];

    public static IReadOnlyList<(string, string)> Answers { get; } =
    [
        ("Good question. I'd try it out.", "Buena pregunta. Yo lo probaría."),
        ("I think so.", "Creo que sí."),
        ("No idea, but I'm curious too.", "Ni idea, pero también tengo curiosidad."),
        ("Depends on the day!", "¡Depende del día!"),
    ];

    public static IReadOnlyList<(string, string)> Replies { get; } =
    [
        ("Ha, true.", "Ja, es verdad."),
        ("Same here.", "A mí me pasa igual."),
        ("Well said, {0}.", "Bien dicho, {0}."),
        ("I know that feeling.", "Conozco esa sensación."),
        ("Let's go!", "¡Vamos!"),
    ];

    public static IReadOnlyList<(string, string)> Thanks { get; } =
    [
        ("Thank you, {0}!", "¡Gracias, {0}!"),
        ("You're the best, {0}.", "Eres lo más, {0}."),
    ];

    public static IReadOnlyList<(string, string)> AfterBattle { get; } =
    [
        ("Well played, both of you.", "Bien jugado, los dos."),
        ("I watched that one. What a battle!", "He visto esa. ¡Menuda batalla!"),
        ("Good game!", "¡Buena partida!"),
    ];

    public static IReadOnlyList<(string, string)> Congratulations { get; } =
    [
        ("Congratulations, {0}!", "¡Enhorabuena, {0}!"),
        ("Well deserved, {0}.", "Bien merecido, {0}."),
    ];

    public static IReadOnlyList<(string, string)> Invitations { get; } =
    [
        ("You play well. Would you like to join us?", "Juegas bien. ¿Te vienes con nosotros?"),
        ("There is a free chair in our clan.", "En nuestro clan hay una silla libre."),
    ];

    public static IReadOnlyList<(string, string)> Applications { get; } =
    [
        ("May I join you?", "¿Puedo unirme?"),
        ("I bring cards and cake.", "Traigo cartas y pastel."),
    ];

    public string Description(int number) => In(descriptions[number % descriptions.Length]);

    public string Pick(IReadOnlyList<(string English, string Spanish)> choice, Random random, string name = "") =>
        string.Format(CultureInfo.InvariantCulture, In(choice[random.Next(choice.Count)]), name);

    /// <summary>A greeting in either language, whatever this machine speaks.</summary>
    public static bool IsGreeting(string text) =>
        new[] { "hi", "hello", "hey", "good morning", "hola", "buenas", "buenos" }.Any(word => text.StartsWith(word, StringComparison.OrdinalIgnoreCase));

    private string In((string English, string Spanish) phrase) => column == 0 ? phrase.English : phrase.Spanish;
}
