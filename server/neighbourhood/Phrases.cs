using System.Globalization;

namespace Server.Neighbourhood;

/// <summary>What neighbours say, in the language of this machine. Short and friendly, whoever reads it.</summary>
internal sealed class Phrases(string language)
{
    private static readonly Text[] kinds =
    [
        new("Brave", "Bravas"), new("Quiet", "Serias"), new("Merry", "Locas"), new("Stormy", "Fieras"), new("Golden", "de Oro"),
        new("Sleepy", "Lentas"), new("Mossy", "Verdes"), new("Windy", "Libres"), new("Little", "Finas"), new("Grand", "Reales"),
    ];

    // All feminine in Spanish, and short: a clan's name has 15 letters at most.
    private static readonly Text[] crowds =
    [
        new("Acorns", "Bellotas"), new("Lanterns", "Farolas"), new("Geese", "Ocas"), new("Kettles", "Teteras"), new("Toads", "Ranas"), new("Moths", "Polillas"),
    ];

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
        (new("I put the Toad Cannon in the middle. It never missed lunch.", "He puesto el Cañón Sapo en el centro. No ha perdonado ni un bocado."), new("Toads are patient.", "Los sapos tienen paciencia.")),
        (new("Who else counts the other player's elixir?", "¿Alguien más cuenta el elixir del rival?"), new("Up to four. Then I lose the thread.", "Hasta cuatro. Luego pierdo la cuenta.")),
        (new("The Rolling Pumpkin took six Acornlings with it.", "La Calabaza rodante se ha llevado seis Bellotines."), new("Autumn comes early.", "El otoño llega pronto.")),
        (new("My Pikeman held the bridge alone for half a minute.", "Mi Piquero ha defendido el puente solo durante medio minuto."), new("Give him a medal.", "Dale una medalla.")),
        (new("I changed one card and won five times.", "He cambiado una carta y he ganado cinco veces."), new("Don't touch anything now!", "¡Ahora no toques nada!")),
        (new("Is it rude to wave after a win?", "¿Es de mala educación saludar después de ganar?"), new("Once is polite.", "Una vez es de buena educación.")),
        (new("The Cheese Trap is a work of art.", "La Quesotrampa es una obra de arte."), new("It smells like one, too.", "Y huele como tal.")),
        (new("I met somebody with my own deck today.", "Hoy me ha tocado alguien con mi mismo mazo."), new("Who won, you or you?", "¿Y quién ha ganado, tú o tú?")),
        (new("Two levels more on my Ranger. She stands up straighter now.", "Mi Guardabosques tiene dos niveles más. Ahora va más erguida."), new("Mine still slouches.", "La mía sigue encorvada.")),
        (new("The Grand Pudding arrived and everybody forgot the towers.", "Ha llegado el Gran Flan y nadie se ha acordado de las torres."), new("Dessert first.", "El postre, lo primero.")),
        (new("Does anybody play without a spell?", "¿Alguien juega sin hechizos?"), new("I tried. The Mothlings laughed.", "Lo intenté. Las Polillitas se rieron.")),
        (new("One second left, one hit left, and then the bell.", "Un segundo, un golpe, y entonces la campana."), new("I felt that from here.", "Eso me ha dolido hasta a mí.")),
        (new("I'm learning to wait. It's the hardest card.", "Estoy aprendiendo a esperar. Es la carta más difícil."), new("And it costs nothing.", "Y no cuesta nada.")),
        (new("The Picnic Balloon dropped its basket on my king.", "El Globo merienda ha soltado la cesta encima de mi rey."), new("At least he has eaten.", "Al menos ha comido.")),
        (new("What shall I level up next?", "¿Qué mejoro ahora?"), new("Whatever you play most.", "Lo que más juegues.")),
        (new("My Kettlewalker boiled over right at the tower.", "Mi Tetera andante ha hervido justo al lado de la torre."), new("Perfect timing for tea.", "La hora perfecta para un té.")),
        (new("I saw the Pyjaminja for the first time.", "He visto al Pijaminja por primera vez."), new("Nobody sees him twice.", "Nadie lo ve dos veces.")),
        (new("Ants. So many ants.", "Hormigas. Muchísimas hormigas."), new("Did you leave jam on the bridge?", "¿Has dejado mermelada en el puente?")),
        (new("Left or right, how do you choose?", "¿Izquierda o derecha? ¿Cómo se elige?"), new("Where the sun doesn't blind me.", "Donde no me dé el sol.")),
        (new("I defended so well that I forgot to attack.", "He defendido tan bien que se me ha olvidado atacar."), new("A tower is a lovely thing to keep.", "Da gusto conservar una torre.")),
        (new("The Bumblebomb never learns.", "El Abombejorro no aprende nunca."), new("It only gets one lesson.", "Solo le da tiempo a una lección.")),
        (new("New arena! Everybody here is so serious.", "¡Arena nueva! Aquí todos van muy en serio."), new("Bring cake.", "Lleva pastel.")),
        (new("Played with the sound on for once. What a band!", "Por una vez he jugado con sonido. ¡Qué orquesta!"), new("The drums are the best part.", "Lo mejor son los tambores.")),
        (new("My tower fell to a single Puddling.", "Un solo Flancito me ha tirado la torre."), new("It wobbled with menace.", "Temblaba de forma amenazante.")),
        (new("Fireball now or later?", "¿Bola de fuego ahora o luego?"), new("Later. It's always later.", "Luego. Siempre luego.")),
        (new("I won with one elixir and a lot of hope.", "He ganado con un elixir y mucha esperanza."), new("Hope is cheap today.", "Hoy la esperanza está barata.")),
        (new("The Clockhound came exactly on time.", "El Tictacán ha llegado justo a tiempo."), new("Good boy.", "Buen chico.")),
        (new("Somebody asked me for a card, and it was my last one.", "Me han pedido una carta y era la última que tenía."), new("You gave it, didn't you?", "Se la diste, ¿verdad?")),
        (new("Do you replay your defeats?", "¿Alguien vuelve a ver sus derrotas?"), new("Only from behind a cushion.", "Solo detrás de un cojín.")),
        (new("The Beaverjack felled my lantern, my windmill and my mood.", "El Castronco ha talado mi farol, mi molino y mi buen humor."), new("Wood grows back.", "La madera vuelve a crecer.")),
        (new("First day of the season is like fresh snow.", "El primer día de la temporada es como nieve recién caída."), new("Until the Gooseknights run over it.", "Hasta que pasan los Ocaballeros.")),
        (new("The Snackoon dug up right behind my tower.", "El Mapachorizo ha asomado justo detrás de mi torre."), new("He smelt your supper.", "Habrá olido tu cena.")),
        (new("I promised to play only one more. That was an hour ago.", "Prometí jugar solo una más. Eso fue hace una hora."), new("It was a long one.", "Ha sido larga.")),
        (new("My whole deck is small people. It works!", "Mi mazo es todo gente pequeña. ¡Y funciona!"), new("Many small steps.", "Muchos pasos pequeños.")),
        (new("Bubble Bath on the bridge. Everybody is clean now.", "Baño de burbujas en el puente. Ahora todos están limpios."), new("And the others rub their eyes.", "Y los demás se frotan los ojos.")),
        (new("Sometimes the best move is no move.", "A veces la mejor jugada es no jugar."), new("Tell that to my thumbs.", "Díselo a mis dedos.")),
        (new("The Tolltroll wanted money. I had none.", "El Trol peajero quería dinero. Yo no tenía."), new("Nobody has. Upgrades!", "Nadie tiene. ¡Las mejoras!")),
        (new("A Sorbeast at my gate, and me without a coat.", "Un Dragolado en mi puerta y yo sin abrigo."), new("Soup helps.", "Una sopa ayuda.")),
        (new("Golden chest or more patience?", "¿Cofre de oro o más paciencia?"), new("Both take ten minutes.", "Las dos cosas tardan diez minutos.")),
        (new("I beat somebody two arenas above me!", "¡He ganado a alguien de dos arenas más arriba!"), new("How? Tell us everything.", "¿Cómo? Cuéntalo todo.")),
        (new("The Knitwitch made scarves for both teams.", "La Brujalana ha hecho bufandas para los dos equipos."), new("Fair is fair.", "Lo justo es lo justo.")),
        (new("Which card would you take to a desert island?", "¿Qué carta sirve en una isla desierta?"), new("The Toaster. Breakfast for ever.", "La Tostadora. Desayuno para siempre.")),
        (new("My Drumroll came a moment too late.", "Mi Redoble ha llegado un momento tarde."), new("Then it was a drum solo.", "Entonces ha sido un solo de tambor.")),
        (new("I keep losing to the same deck.", "Siempre pierdo contra el mismo mazo."), new("Play it once yourself, and you'll see its holes.", "Juégalo tú una vez y verás sus agujeros.")),
        (new("The Jambadger is a menace before tea.", "El Tejonfitero es un peligro antes de merendar."), new("After tea he sleeps.", "Después duerme.")),
        (new("Stargazer behind an Ovenback, and nobody passes.", "Miraestrellas detrás de un Lomohorno y no pasa nadie."), new("Unless it rains arrows.", "Salvo que lluevan flechas.")),
        (new("Cold Snap, and then silence.", "Ola de frío, y luego silencio."), new("I heard only teeth.", "Yo solo he oído dientes.")),
        (new("The Sunsnail takes its time, and my tower.", "La Caracolupa se toma su tiempo, y mi torre."), new("Slow and sunny wins.", "Despacio y con sol se gana.")),
        (new("I gave the Gardener a whole side. She planted it.", "Le he dejado un lado entero a la Jardinera. Lo ha plantado."), new("Send me some carrots.", "Mándame zanahorias.")),
        (new("Does the Henix ever stay down?", "¿El Gallifénix se queda alguna vez en el suelo?"), new("Step on the egg.", "Hay que ir a por el huevo.")),
        (new("My cat played a card. It was the right one.", "Mi gato ha jugado una carta. Y era la buena."), new("Let the cat do the next one, too.", "Que juegue también la siguiente.")),
        (new("We're climbing in the rankings!", "¡Estamos subiendo en la clasificación!"), new("Don't look down.", "No hay que mirar abajo.")),
        (new("Sour Brew on a full bridge. I'm not even sorry.", "Brebaje agrio en un puente lleno. Y no me arrepiento."), new("Your face says otherwise.", "Tu cara dice otra cosa.")),
        (new("I finally understand the Lantern.", "Por fin entiendo el Farol."), new("Has it dawned on you?", "¿Se te ha encendido la luz?")),
        (new("Rain outside, battles inside.", "Fuera llueve, dentro hay batallas."), new("The perfect weather.", "El tiempo perfecto.")),
        (new("What a week. Thank you for all the cards!", "Qué semana. ¡Gracias por todas las cartas!"), new("That's what we're here for.", "Para eso estamos.")),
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

    public string ClanName(int number)
    {
        var (kind, crowd) = (kinds[number % kinds.Length], crowds[number / kinds.Length]);
        return new Text($"{kind.English} {crowd.English}", $"{crowd.Spanish} {kind.Spanish}").In(language);
    }

    public string Description(int number) => descriptions[number % descriptions.Length].In(language);

    public string Pick(IReadOnlyList<Text> choice, Random random, string name = "") =>
        string.Format(CultureInfo.InvariantCulture, choice[random.Next(choice.Count)].In(language), name);

    public string Say(Text phrase) => phrase.In(language);

    /// <summary>A greeting in either language, whatever this machine speaks.</summary>
    public static bool IsGreeting(string text) =>
        new[] { "hi", "hello", "hey", "good morning", "hola", "buenas", "buenos" }.Any(word => text.StartsWith(word, StringComparison.OrdinalIgnoreCase));
}
