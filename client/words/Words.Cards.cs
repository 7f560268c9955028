namespace Language;

/// <summary>Cards: their names, what they do and what kind they are.</summary>
public partial class Words
{
    public static readonly Words Troop = new("Troop", "Tropa");
    public static readonly Words Building = new("Building", "Edificio");
    public static readonly Words Spell = new("Spell", "Hechizo");

    public static readonly Words Cards = new("Cards", "Cartas");
    public static readonly Words ByRarity = new("Rarity", "Rareza");
    public static readonly Words ByElixir = new("Elixir", "Elixir");
    public static readonly Words ByRarityDescending = new("Rarest", "Más raras");
    public static readonly Words Info = new("Info", "Info");
    public static readonly Words Upgrade = new("Upgrade", "Mejorar");

    public static readonly Words Common = new("Common", "Común");
    public static readonly Words Rare = new("Rare", "Rara");
    public static readonly Words Epic = new("Epic", "Épica");
    public static readonly Words Legendary = new("Legendary", "Legendaria");

    public static readonly Words Squire = new("Squire", "Escudero");
    public static readonly Words SquireText = new(
        "Young, brave and well polished. Stands his ground longer than his teacher ever did.",
        "Joven, valiente y bien pulido. Aguanta más de lo que jamás aguantó su maestro.");
    public static readonly Words Pikeman = new("Pikeman", "Piquero");
    public static readonly Words PikemanText = new(
        "His pike is longer than his patience. Reaches over whoever stands in front of him.",
        "Su pica es más larga que su paciencia. Alcanza por encima de quien tenga delante.");
    public static readonly Words Ranger = new("Ranger", "Guardabosques");
    public static readonly Words RangerText = new(
        "Hears everything and misses nothing. Her arrows also find what flies.",
        "Lo oye todo y no falla una. Sus flechas también alcanzan a lo que vuela.");
    public static readonly Words Peashooters = new("Peashooters", "Tiraguisantes");
    public static readonly Words PeashootersText = new(
        "Three friends, three pipes and a sack of dried peas. They hit from afar and fall over quickly.",
        "Tres amigos, tres canutos y un saco de guisantes secos. Aciertan de lejos y caen enseguida.");
    public static readonly Words Stargazer = new("Stargazer", "Miraestrellas");
    public static readonly Words StargazerText = new(
        "Counts the stars and drops one now and then. It hits everybody who stands together.",
        "Cuenta las estrellas y de vez en cuando deja caer una. Da a todos los que están juntos.");
    public static readonly Words Acornlings = new("Acornlings", "Bellotines");
    public static readonly Words AcornlingsText = new(
        "Small, quick and never alone. Nobody knows which tree they fell from.",
        "Pequeños, rápidos y nunca solos. Nadie sabe de qué árbol cayeron.");
    public static readonly Words Mothlings = new("Mothlings", "Polillitas");
    public static readonly Words MothlingsText = new(
        "They flutter over walls and water and nibble at whatever shines.",
        "Revolotean sobre muros y agua y mordisquean todo lo que brilla.");
    public static readonly Words Lampmoth = new("Lampmoth", "Polilla farolera");
    public static readonly Words LampmothText = new(
        "Carries its own light, so that it never has to look for one. Shoots sparks from the air.",
        "Lleva su propia luz para no tener que buscar otra. Lanza chispas desde el aire.");
    public static readonly Words Kettlewalker = new("Kettlewalker", "Tetera andante");
    public static readonly Words KettlewalkerText = new(
        "A kettle on four legs. It is always about to boil, and it hardly feels a blow.",
        "Una tetera de cuatro patas. Siempre a punto de hervir, y apenas nota los golpes.");
    public static readonly Words Gooseknight = new("Gooseknight", "Ocaballero");
    public static readonly Words GooseknightText = new(
        "The horse was ill that day. With a run-up, this goose hits twice as hard.",
        "Aquel día el caballo estaba enfermo. Con carrerilla, esta gansa pega el doble.");
    public static readonly Words Ovenback = new("Ovenback", "Lomohorno");
    public static readonly Words OvenbackText = new(
        "Slow, warm and enormous. Cares for nothing but towers and buildings.",
        "Lento, cálido y enorme. Solo le interesan las torres y los edificios.");
    public static readonly Words ToadCannon = new("Toad Cannon", "Cañón Sapo");
    public static readonly Words ToadCannonText = new(
        "Croaks once, then shoots. Put it in the middle and everybody comes to look.",
        "Croa una vez y dispara. Ponlo en el centro y todos vendrán a mirar.");
    public static readonly Words Windmill = new("Windmill", "Molino");
    public static readonly Words WindmillText = new(
        "Grinds seeds into trouble: every few turns a Sproutling jumps out of the door.",
        "Muele semillas y saca líos: cada pocas vueltas sale un Brotecito por la puerta.");
    public static readonly Words Lantern = new("Lantern", "Farol");
    public static readonly Words LanternText = new(
        "Its soft light mends friends nearby. Snores a little.",
        "Su luz suave cura a los amigos cercanos. Ronca un poco.");
    public static readonly Words Fireball = new("Fireball", "Bola de fuego");
    public static readonly Words FireballText = new(
        "Hot-headed. Flies anywhere on the board and burns everything it lands on.",
        "De mecha corta. Vuela a cualquier sitio y quema todo donde cae.");
    public static readonly Words ArrowRain = new("Arrow Rain", "Lluvia de flechas");
    public static readonly Words ArrowRainText = new(
        "A cloud of arrows over a wide patch of lawn. Small ones should take an umbrella.",
        "Una nube de flechas sobre un buen trozo de césped. Los pequeños, con paraguas.");
    public static readonly Words SourBrew = new("Sour Brew", "Brebaje agrio");
    public static readonly Words SourBrewText = new(
        "Leaves a green puddle that bites everybody who stands in it.",
        "Deja un charco verde que muerde a quien se quede dentro.");
    public static readonly Words RollingPumpkin = new("Rolling Pumpkin", "Calabaza rodante");
    public static readonly Words RollingPumpkinText = new(
        "Once it rolls, nobody on the ground stops it. Pushes back what it doesn't flatten.",
        "Cuando rueda, nadie en tierra la para. Empuja lo que no aplasta.");
    public static readonly Words ColdSnap = new("Cold Snap", "Ola de frío");
    public static readonly Words ColdSnapText = new(
        "For a moment nothing moves: no foot, no wing, no tower.",
        "Por un momento nada se mueve: ni pie, ni ala, ni torre.");
    public static readonly Words Thunder = new("Thunder", "Trueno");
    public static readonly Words ThunderText = new(
        "Strikes one and jumps on to the next. Whoever is hit forgets what he was doing.",
        "Cae sobre uno y salta al siguiente. Al que le da, se le olvida lo que hacía.");

    public static readonly Words AntParade = new("Ant Parade", "Desfile de hormigas");
    public static readonly Words AntParadeText = new(
        "Ten ants, sixty feet, and everybody in step. One dropped crumb would end it all.",
        "Diez hormigas, sesenta patas y todas al mismo paso. Una miga en el suelo y adiós desfile.");
    public static readonly Words CheeseTrap = new("Cheese Trap", "Quesotrampa");
    public static readonly Words CheeseTrapText = new(
        "Such a friendly smile. Such a lovely smell. Such a strong spring.",
        "Qué sonrisa tan simpática. Qué bien huele. Qué muelle tan fuerte.");
    public static readonly Words Bumblebomb = new("Bumblebomb", "Abombejorro");
    public static readonly Words BumblebombText = new(
        "Too round to fly, too brave to know it. Stings only once, but everybody around remembers.",
        "Demasiado redondo para volar, demasiado valiente para saberlo. Pica una sola vez, y se enteran todos.");
    public static readonly Words PicnicBalloon = new("Picnic Balloon", "Globo merienda");
    public static readonly Words PicnicBalloonText = new(
        "Floats straight to the towers with a basket full of sandwiches. Well, full of ants by now.",
        "Va flotando hacia las torres con una cesta llena de bocadillos. Bueno, ya llena de hormigas.");
    public static readonly Words BubbleBath = new("Bubble Bath", "Baño de burbujas");
    public static readonly Words BubbleBathText = new(
        "Friends walk on in bubbles that swallow the next two hits. The others get soap in their eyes.",
        "Los amigos siguen dentro de burbujas que se tragan los dos próximos golpes. A los demás les entra jabón en los ojos.");
    public static readonly Words Toaster = new("Toaster", "Tostadora");
    public static readonly Words ToasterText = new(
        "Whoever comes too near gets breakfast. Breakfast has a knife.",
        "Quien se acerca demasiado recibe el desayuno. El desayuno trae cuchillo.");
    public static readonly Words Toastling = new("Toastling", "Tostadín");
    public static readonly Words Gardener = new("Gardener", "Jardinera");
    public static readonly Words GardenerText = new(
        "Throws daisies at enemies and waters her friends. They do grow back a little.",
        "Tira margaritas a los enemigos y riega a los amigos. Algo sí que rebrotan.");
    public static readonly Words Drumroll = new("Drumroll", "Redoble");
    public static readonly Words DrumrollText = new(
        "Friends in the circle march double. Enemies get a headache.",
        "Los amigos del círculo marchan el doble de rápido. A los enemigos les duele la cabeza.");
    public static readonly Words GrandPudding = new("Grand Pudding", "Gran Flan");
    public static readonly Words GrandPuddingText = new(
        "Sits down on the lawn, and the lawn notices. Hit it, and a Puddling wobbles off.",
        "Se sienta en el césped, y el césped lo nota. Dale un golpe y se le suelta un Flancito.");
    public static readonly Words Puddling = new("Puddling", "Flancito");
    public static readonly Words Ant = new("Ant", "Hormiga");
    public static readonly Words Sunsnail = new("Sunsnail", "Caracolupa");
    public static readonly Words SunsnailText = new(
        "Studies everything very closely until it smokes. Please don't stand in a row.",
        "Lo estudia todo muy de cerca, hasta que echa humo. Mejor no ponerse en fila.");
    public static readonly Words Jambadger = new("Jambadger", "Tejonfitero");
    public static readonly Words JambadgerText = new(
        "Taster, cook and delivery in one. Whoever stands in his plum jam stays for dinner.",
        "Catador, cocinero y reparto a la vez. Quien pisa su mermelada de ciruela se queda a cenar.");
    public static readonly Words Pinhog = new("Pinhog", "Alfilerizo");
    public static readonly Words PinhogText = new(
        "Somebody's best pincushion, until somebody sat on it. Never hit it with anything short.",
        "El mejor alfiletero de la casa, hasta que alguien se sentó encima. No le pegues con nada corto.");
    public static readonly Words Clockhound = new("Clockhound", "Tictacán");
    public static readonly Words ClockhoundText = new(
        "Fetches anything, at any speed, until its spring runs down. Please don't overwind.",
        "Trae lo que sea, a la velocidad que sea, hasta que se le acaba la cuerda. No lo cargues de más.");
    public static readonly Words Snackoon = new("Snackoon", "Mapachorizo");
    public static readonly Words SnackoonText = new(
        "Smells supper through any wall and digs up right beside it, even behind enemy towers.",
        "Huele la cena a través de cualquier muro y asoma justo al lado, incluso detrás de las torres.");
    public static readonly Words Beaverjack = new("Beaverjack", "Castronco");
    public static readonly Words BeaverjackText = new(
        "Measured his door after he had cut the trunk. It goes on rolling when he can't.",
        "Midió la puerta después de cortar el tronco. Cuando él ya no puede, el tronco sigue rodando.");
    public static readonly Words Knitwitch = new("Knitwitch", "Brujalana");
    public static readonly Words KnitwitchText = new(
        "Knits one, purls one, and off they go. Her socks have never come back from the wash.",
        "Uno del derecho, otro del revés, y a correr. Sus calcetines nunca han vuelto de la colada.");
    public static readonly Words Tolltroll = new("Tolltroll", "Trol peajero");
    public static readonly Words TolltrollText = new(
        "One whistle, and everybody comes running to pay. He has never given change.",
        "Un silbido y todos acuden corriendo a pagar. Jamás ha dado cambio.");
    public static readonly Words Pyjaminja = new("Pyjaminja", "Pijaminja");
    public static readonly Words PyjaminjaText = new(
        "Hit him, and you have hit his pillow. He himself has dreamt his way past you.",
        "Si le das, le has dado a la almohada. Él ya ha soñado su camino y está detrás de ti.");
    public static readonly Words Henix = new("Henix", "Gallifénix");
    public static readonly Words HenixText = new(
        "Burns down and is served as an egg. Break it quickly, or she starts all over again.",
        "Arde y se sirve como huevo. Rómpelo deprisa, o vuelta a empezar.");
    public static readonly Words Sorbeast = new("Sorbeast", "Dragolado");
    public static readonly Words SorbeastText = new(
        "Throws scoops, and sighs when it thinks of summer. A whole row stands still to listen.",
        "Lanza bolas de helado y suspira al pensar en el verano. Una fila entera se queda helada.");
    public static readonly Words Sockling = new("Sockling", "Calcetinejo");
    public static readonly Words HotEgg = new("Hot Egg", "Huevo caliente");
    public static readonly Words Pillow = new("Pillow", "Almohada");
    public static readonly Words Snowfellow = new("Snowfellow", "Don Nieve");
    public static readonly Words SnowfellowText = new(
        "Travels with the first snow, and bows to everybody. Please bring a carrot.",
        "Viaja con la primera nevada y saluda a todos con el sombrero. Se agradece una zanahoria.");
}
