using System.Globalization;

namespace Server.Neighbourhood;

/// <summary>What neighbours say, in the language of this machine. Short and friendly, whoever reads it.</summary>
internal sealed class Phrases(string language)
{
    private static readonly Text[] descriptions =
    [
        new("Everybody plays, everybody shares.", "Todos juegan, todos comparten."),
        new("Come in, the kettle is on.", "Pasa, el té está listo."),
        new("We lose with style and win with luck.", "Perdemos con estilo y ganamos con suerte."),
        new("Ask for cards, give some back.", "Pide cartas y devuelve algunas."),
        new("A quiet place for loud battles.", "Un lugar tranquilo para batallas ruidosas."),
        new("Beginners are welcome here.", "Aquí los novatos son bienvenidos."),
        new("Geese are not allowed. Gooseknights are.", "No se admiten ocas. Ocaballeros, sí."),
    ];

    /// <summary>When nothing has happened: a remark, and what somebody else may say to it.</summary>
    public static IReadOnlyList<(Text Remark, Text Reply)> Chatter { get; } =
    [
        (new("Good day, everybody!", "¡Buenos días a todos!"), new("Hello!", "¡Hola!")),
        (new("Who is up for a battle?", "¿Quién se apunta a una batalla?"), new("Give me five minutes.", "Dame cinco minutos.")),
        (new("That last one was close.", "La última ha estado reñida."), new("Those are the best ones.", "Esas son las mejores.")),
        (new("I finally got a new card.", "Por fin tengo una carta nueva."), new("Which one?", "¿Cuál?")),
        (new("Side towers first, or straight to the king?", "¿Primero las torres laterales, o directo al rey?"), new("Side towers. Always.", "Las laterales. Siempre.")),
        (new("My Gooseknight was stopped by one single Squire.", "Un solo Escudero ha parado a mi Ocaballero."), new("The Squire will tell his grandchildren.", "El Escudero se lo contará a sus nietos.")),
        (new("Three crowns! I'm going to frame that replay.", "¡Tres coronas! Voy a enmarcar esa repetición."), new("Show it to us!", "¡Enséñanosla!")),
        (new("I always keep two elixir for the Acornlings.", "Yo siempre guardo dos de elixir para los Bellotines."), new("Now I know how to beat you.", "Ahora ya sé cómo ganarte.")),
        (new("Lost four in a row. Tea first, then revenge.", "Cuatro derrotas seguidas. Primero un té, luego la revancha."), new("Two sugars help.", "Con dos de azúcar se arregla.")),
        (new("The Lampmoth is stronger than she looks.", "La Polilla farolera es más fuerte de lo que parece."), new("Not against a Ranger.", "No contra una Guardabosques.")),
        (new("Only two tiers to go in the pass.", "Solo me faltan dos etapas del pase."), new("Lucky you!", "¡Qué suerte!")),
        (new("Does the Windmill pay off?", "¿Sale a cuenta el Molino?"), new("If nobody looks at it for a minute.", "Si nadie lo mira durante un minuto.")),
        (new("Today I dreamt of a golden chest.", "Hoy he soñado con un Cofre de oro."), new("What was in it?", "¿Y qué había dentro?")),
        (new("My little sister beat me. She is six.", "Me ha ganado mi hermana pequeña. Tiene seis años."), new("Ask her to join us.", "Dile que se una al clan.")),
        (new("Thunder on a crowd of Mothlings. Pure joy.", "Trueno sobre un montón de Polillitas. Qué alegría."), new("Monster!", "¡Monstruo!")),
        (new("Never spend your last elixir on an Ovenback.", "Nunca te gastes el último elixir en un Lomohorno."), new("I learnt that today, too.", "Eso también lo he aprendido hoy.")),
        (new("What do you do against an Ovenback?", "¿Cómo se para a un Lomohorno?"), new("Many small ones, and hope.", "Muchos pequeños, y esperanza.")),
        (new("New deck, new luck.", "Mazo nuevo, suerte nueva."), new("Tell us how it goes.", "Ya nos contarás.")),
        (new("The arena is full of green towers today.", "Hoy la arena está llena de torres verdes."), new("It must be the ivy.", "Será la hiedra.")),
        (new("I opened three chests before breakfast.", "He abierto tres cofres antes de desayunar."), new("That is breakfast.", "Eso ya es un desayuno.")),
        (new("Has anybody seen the weekend market?", "¿Alguien ha visto el mercado del fin de semana?"), new("I come back poor every time.", "Siempre vuelvo pobre.")),
        (new("A draw again. We were both too polite.", "Otro empate. Hemos sido demasiado educados."), new("Overtime is for the brave.", "La prórroga es para valientes.")),
        (new("I'm saving up for the volcano tower.", "Estoy ahorrando para la torre del volcán."), new("Mind the carpet.", "Cuidado con la alfombra.")),
        (new("See you tomorrow!", "¡Hasta mañana!"), new("Sleep well!", "¡Que descanses!")),
    ];

    /// <summary>To somebody who has just joined; {0} is the name.</summary>
    public static IReadOnlyList<Text> Welcomes { get; } =
    [
        new("Welcome, {0}!", "¡Te damos la bienvenida, {0}!"),
        new("Hello {0}, nice to have you here.", "Hola, {0}, qué bien tenerte aquí."),
        new("A new face! Hi {0}.", "¡Una cara nueva! Hola, {0}."),
        new("Hi {0}! Ask for a card if you need one.", "¡Hola, {0}! Pide una carta si te hace falta."),
    ];

    public static IReadOnlyList<Text> Greetings { get; } =
    [
        new("Hi {0}!", "¡Hola, {0}!"),
        new("Hello {0}, how are the battles?", "Hola, {0}, ¿qué tal las batallas?"),
        new("Good to see you, {0}.", "Me alegro de verte, {0}."),
    ];

    public static IReadOnlyList<Text> Answers { get; } =
    [
        new("Good question. I'd try it out.", "Buena pregunta. Yo lo probaría."),
        new("I think so.", "Creo que sí."),
        new("No idea, but I'm curious too.", "Ni idea, pero también tengo curiosidad."),
        new("Depends on the day!", "¡Depende del día!"),
    ];

    public static IReadOnlyList<Text> Replies { get; } =
    [
        new("Ha, true.", "Ja, es verdad."),
        new("Same here.", "A mí me pasa igual."),
        new("Well said, {0}.", "Bien dicho, {0}."),
        new("I know that feeling.", "Conozco esa sensación."),
        new("Let's go!", "¡Vamos!"),
    ];

    public static IReadOnlyList<Text> Thanks { get; } =
    [
        new("Thank you, {0}!", "¡Gracias, {0}!"),
        new("You're the best, {0}.", "Eres lo más, {0}."),
    ];

    public static IReadOnlyList<Text> AfterBattle { get; } =
    [
        new("Well played, both of you.", "Bien jugado, los dos."),
        new("I watched that one. What a battle!", "He visto esa. ¡Menuda batalla!"),
        new("Good game!", "¡Buena partida!"),
    ];

    public static IReadOnlyList<Text> Congratulations { get; } =
    [
        new("Congratulations, {0}!", "¡Enhorabuena, {0}!"),
        new("Well deserved, {0}.", "Bien merecido, {0}."),
    ];

    public static IReadOnlyList<Text> Invitations { get; } =
    [
        new("You play well. Would you like to join us?", "Juegas bien. ¿Te vienes con nosotros?"),
        new("There is a free chair in our clan.", "En nuestro clan hay una silla libre."),
    ];

    public static IReadOnlyList<Text> Applications { get; } =
    [
        new("May I join you?", "¿Puedo unirme?"),
        new("I bring cards and cake.", "Traigo cartas y pastel."),
    ];

    public string Description(int number) => descriptions[number % descriptions.Length].In(language);

    public string Pick(IReadOnlyList<Text> choice, Random random, string name = "") =>
        string.Format(CultureInfo.InvariantCulture, choice[random.Next(choice.Count)].In(language), name);

    public string Say(Text phrase) => phrase.In(language);

    /// <summary>A greeting in either language, whatever this machine speaks.</summary>
    public static bool IsGreeting(string text) =>
        new[] { "hi", "hello", "hey", "good morning", "hola", "buenas", "buenos" }.Any(word => text.StartsWith(word, StringComparison.OrdinalIgnoreCase));
}
