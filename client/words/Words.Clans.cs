namespace Language;

/// <summary>Clans: finding, founding and leading them.</summary>
public partial class Words
{
    public static readonly Words Gone = new("Gone", "Fuera");
    public static readonly Words WeAre = new("We are…", "Somos…");
    public static readonly Words FindClan = new("Find a clan", "Buscar clan");
    public static readonly Words NewClan = new("New clan", "Nuevo clan");
    public static readonly Words NameOfClan = new("Name of a clan", "Nombre de un clan");
    public static readonly Words ClansForYou = new("Clans for you", "Clanes para ti");
    public static readonly Words NoSuchClan = new("There is no such clan", "No hay ningún clan así");
    public static readonly Words AskForLess = new("Ask for less, or make a clan of your own.", "Pide menos, o crea tu propio clan.");
    public static readonly Words Search = new("Search", "Buscar");
    public static readonly Words Country = new("Country", "País");
    public static readonly Words AnyCountry = new("Any", "Todos");
    public static readonly Words MembersAtLeast = new("Members, at least", "Miembros, mínimo");
    public static readonly Words MembersAtMost = new("Members, at most", "Miembros, máximo");
    public static readonly Words TrophiesAtLeast = new("Trophies, at least", "Trofeos, mínimo");
    public static readonly Words OnlyClansThatTakeMe = new("Only clans that take me", "Solo clanes que me admiten");

    public static readonly Words WhatOthersRead = new("What others will read", "Lo que leerán los demás");
    public static readonly Words WhoMayComeIn = new("Who may come in", "Quién puede entrar");
    public static readonly Words TrophiesNeeded = new("Trophies needed", "Trofeos necesarios");
    public static readonly Words ClanNeedsName = new("First it needs a name of 3 to 15 letters.", "Antes necesita un nombre de 3 a 15 letras.");
    public static readonly Words CreateTheClan = new("Create the clan", "Crear el clan");
    public static readonly Words ChangeTheClan = new("Change the clan", "Cambiar el clan");
    public static readonly Words Everybody = new("Everybody", "Todos");
    public static readonly Words WhoAsks = new("Whoever asks", "Quien lo pida");
    public static readonly Words WhoIsInvited = new("Who is invited", "Con invitación");

    public static readonly Words Trophies = new("Trophies", "Trofeos");
    public static readonly Words Members = new("Members", "Miembros");
    public static readonly Words GivenThisWeek = new("Given this week", "Esta semana");
    public static readonly Words WhoMayJoin = new("Who may join", "Quién entra");
    public static readonly Words JoinThisClan = new("Join this clan", "Entrar en el clan");
    public static readonly Words AskToJoin = new("Ask to join", "Pedir entrar");
    public static readonly Words Leave = new("Leave", "Salir");
    public static readonly Words LetterToAll = new("Letter", "Mensaje");
    public static readonly Words Change = new("Change", "Cambiar");
    public static readonly Words TheyWantToKnow = new("They want to know who knocks.", "Quieren saber quién llama.");
    public static readonly Words TheyHaveYourLetter = new("They have your letter.", "Tu mensaje ha llegado.");
    public static readonly Words LetterSent = new("Letter sent", "Enviado");
    public static readonly Words OneClanAtATime = new("To join another clan, leave yours first.", "Para entrar en otro clan, sal antes del tuyo.");
    public static readonly Words HelloClan = new("Hello! I would like to fight with you.", "¡Hola! Me gustaría luchar en este clan.");
    public static readonly Words Send = new("Send", "Enviar");
    public static readonly Words LeaveTheClan = new("Leave the clan?", "¿Salir del clan?");
    public static readonly Words WishesEnd = new("Cards that you have asked for won't come any more.", "Las cartas que has pedido ya no llegarán.");
    public static readonly Words LeadsWithoutYou = new("#value0 will lead the clan from now on.", "A partir de ahora, #value0 dirigirá el clan.");
    public static readonly Words ClanEndsWithYou = new("You are the last one here: the clan ends with you.", "No queda nadie más: el clan se acaba contigo.");
    public static readonly Words Stay = new("Stay", "Quedarme");

    public static readonly Words BecomesRank = new("#value0 becomes: #word0.", "#value0 pasa a ser: #word0.");
    public static readonly Words LeadsInYourPlace = new("#value0 will lead the clan in your place. You become: #word0.", "#value0 dirigirá el clan en tu lugar. Tú pasas a ser: #word0.");
    public static readonly Words SendAway = new("Send away", "Expulsar");
    public static readonly Words HasToFindAnother = new("#value0 will have to find another clan.", "#value0 tendrá que buscar otro clan.");
    public static readonly Words WeNeedGivers = new("We need players who give cards. All the best!", "Necesitamos jugadores que den cartas. ¡Suerte!");
    public static readonly Words GetsALetter = new("#value0 gets an invitation.", "#value0 recibirá una invitación.");
    public static readonly Words ComeAndPlay = new("Come and play with us!", "¡Ven a jugar con nosotros!");
    public static readonly Words ALetterToAll = new("A letter to all", "Mensaje para todos");
    public static readonly Words NewsFromTheClan = new("News from the clan", "Noticias del clan");
    public static readonly Words YourLetter = new("What everybody should know", "Lo que todos deben saber");
    public static readonly Words SendToAll = new("Send to all", "Enviar a todos");
}
