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

    /// <summary>When nothing has happened: a remark, and what somebody else may say to it.</summary>
    public static IReadOnlyList<((string, string) Remark, (string, string) Reply)> Chatter { get; } =
    [
        (("Good day, everybody!", "¡Buenos días a todos!"), ("Hello!", "¡Hola!")),
        (("Who is up for a battle?", "¿Quién se apunta a una batalla?"), ("Give me five minutes.", "Dame cinco minutos.")),
        (("That last one was close.", "La última ha estado reñida."), ("Those are the best ones.", "Esas son las mejores.")),
        (("I finally got a new card.", "Por fin tengo una carta nueva."), ("Which one?", "¿Cuál?")),
        (("Side towers first, or straight to the king?", "¿Primero las torres laterales, o directo al rey?"), ("Side towers. Always.", "Las laterales. Siempre.")),
        (("My Gooseknight was stopped by one single Squire.", "Un solo Escudero ha parado a mi Ocaballero."), ("The Squire will tell his grandchildren.", "El Escudero se lo contará a sus nietos.")),
        (("Three crowns! I'm going to frame that replay.", "¡Tres coronas! Voy a enmarcar esa repetición."), ("Show it to us!", "¡Enséñanosla!")),
        (("I always keep two elixir for the Acornlings.", "Yo siempre guardo dos de elixir para los Bellotines."), ("Now I know how to beat you.", "Ahora ya sé cómo ganarte.")),
        (("Lost four in a row. Tea first, then revenge.", "Cuatro derrotas seguidas. Primero un té, luego la revancha."), ("Two sugars help.", "Con dos de azúcar se arregla.")),
        (("The Lampmoth is stronger than she looks.", "La Polilla farolera es más fuerte de lo que parece."), ("Not against a Ranger.", "No contra un Guardabosques.")),
        (("Only two tiers to go in the pass.", "Solo me faltan dos niveles del pase."), ("Lucky you!", "¡Qué suerte!")),
        (("Does the Windmill pay off?", "¿Sale a cuenta el Molino?"), ("If nobody looks at it for a minute.", "Si nadie lo mira durante un minuto.")),
        (("Today I dreamt of a golden chest.", "Hoy he soñado con un cofre dorado."), ("What was in it?", "¿Y qué había dentro?")),
        (("My little sister beat me. She is six.", "Me ha ganado mi hermana pequeña. Tiene seis años."), ("Ask her to join us.", "Dile que se una al clan.")),
        (("Thunder on a crowd of Mothlings. Pure joy.", "Trueno sobre un montón de Polillitas. Qué alegría."), ("Monster!", "¡Monstruo!")),
        (("Never play a tank on four elixir.", "Nunca saques un tanque con cuatro de elixir."), ("I learnt that today, too.", "Eso también lo he aprendido hoy.")),
        (("What do you do against an Ovenback?", "¿Qué hacéis contra un Lomohorno?"), ("Many small ones, and hope.", "Muchos pequeños, y esperanza.")),
        (("New deck, new luck.", "Mazo nuevo, suerte nueva."), ("Tell us how it goes.", "Ya nos contarás.")),
        (("The arena is full of green towers today.", "Hoy la arena está llena de torres verdes."), ("It must be the ivy.", "Será la hiedra.")),
        (("I opened three chests before breakfast.", "He abierto tres cofres antes de desayunar."), ("That is breakfast.", "Eso ya es un desayuno.")),
        (("Has anybody seen the weekend market?", "¿Habéis visto el mercado del fin de semana?"), ("I come back poor every time.", "Siempre vuelvo pobre.")),
        (("A draw again. We were both too polite.", "Otro empate. Hemos sido demasiado educados."), ("Overtime is for the brave.", "La prórroga es para valientes.")),
        (("I'm saving up for the volcano tower.", "Estoy ahorrando para la torre del volcán."), ("Mind the carpet.", "Cuidado con la alfombra.")),
        (("See you tomorrow!", "¡Hasta mañana!"), ("Sleep well!", "¡Que descanses!")),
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

    public string Say((string, string) phrase) => In(phrase);

    /// <summary>A greeting in either language, whatever this machine speaks.</summary>
    public static bool IsGreeting(string text) =>
        new[] { "hi", "hello", "hey", "good morning", "hola", "buenas", "buenos" }.Any(word => text.StartsWith(word, StringComparison.OrdinalIgnoreCase));

    private string In((string English, string Spanish) phrase) => column == 0 ? phrase.English : phrase.Spanish;
}
