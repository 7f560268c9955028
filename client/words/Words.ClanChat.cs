namespace Language;

/// <summary>What is said around the talk of a clan.</summary>
public partial class Words
{
    public static readonly Words SaySomething = new("Say something", "Di algo");
    public static readonly Words NewMessages = new("New messages", "Mensajes nuevos");
    public static readonly Words Profile = new("Profile", "Perfil");
    public static readonly Words WhoWillCome = new("Who will come?", "¿Quién viene?");
    public static readonly Words Accept = new("Accept", "Aceptar");
    public static readonly Words Reject = new("Reject", "Rechazar");
    public static readonly Words WantsToJoin = new("wants to join", "quiere entrar");

    public static readonly Words LetIn = new("#value0 let #value1 in", "#value0 ha admitido a #value1");
    public static readonly Words SentHome = new("#value0 didn't let #value1 in", "#value0 no ha admitido a #value1");
    public static readonly Words HasLeft = new("#value0 has left the clan", "#value0 ha dejado el clan");
    public static readonly Words MadeRank = new("#value0 promoted #value1: #word0", "#value0 ha ascendido a #value1: #word0");
    public static readonly Words LoweredRank = new("#value0 demoted #value1: #word0", "#value0 ha degradado a #value1: #word0");
    public static readonly Words HasSentAway = new("#value0 has sent #value1 away", "#value0 ha expulsado a #value1");
    public static readonly Words HasJoined = new("#value0 has joined the clan", "#value0 ha entrado en el clan");
    public static readonly Words LeadsNow = new("#value0 leads the clan now", "#value0 dirige ahora el clan");

    public static readonly Words WhoDares = new("Who dares? A friendly battle!", "¿Quién se atreve? ¡Batalla amistosa!");
    public static readonly Words TheyGetReady = new("They are getting ready", "Se están preparando");
    public static readonly Words TooLateToFight = new("Too late! This battle is off.", "¡Demasiado tarde! Esta batalla ya no está.");
    public static readonly Words YourBattleGoesOn = new("Your last battle isn't over yet.", "Tu última batalla aún no ha terminado.");
    public static readonly Words TheyFight = new("They are fighting", "Están luchando");

    public static readonly Words HasGotThePass = new("has got the season pass!", "¡tiene el pase de temporada!");
    public static readonly Words AGiftForEverybody = new("A gift for everybody", "Un regalo para todos");
    public static readonly Words EverybodyHasYourGift = new("Everybody has a gift from you", "Todos tienen un regalo tuyo");
    public static readonly Words Taken = new("Taken", "Recogido");

    public static readonly Words ClanBeginsHere = new("Your clan begins here!", "¡Aquí empieza tu clan!");
    public static readonly Words WhatClansDo = new("Say something, wish for a card, or ask who dares to fight.", "Di algo, pide una carta o busca a quien se atreva a luchar.");

    public static readonly Words OwnWish = new("This is your own wish.", "Es tu propia petición.");
    public static readonly Words NoCopyToGive = new("You have no copy of this card to give.", "No tienes copias de esta carta para dar.");
    public static readonly Words GivenEnoughToday = new("You have given enough for today. Thank you!", "Hoy ya has dado bastante. ¡Gracias!");
    public static readonly Words OthersAccept = new("Somebody else has to accept.", "Tiene que aceptar otra persona.");
    public static readonly Words BattleIsArranged = new("First comes your battle.", "Primero, tu batalla.");
    public static readonly Words WishesFor = new("wishes for", "pide");
    public static readonly Words Received = new("Received", "Recibidas");
    public static readonly Words YouCanGiveIn = new("You can give in", "Podrás dar en");
    public static readonly Words Give = new("Give", "Dar");
    public static readonly Words GivenToday = new("Given today: #value0", "Hoy has dado: #value0");
    public static readonly Words NewDayIn = new("A new day begins in", "El nuevo día empieza en");
    public static readonly Words WhatDoYouNeed = new("What do you need?", "¿Qué necesitas?");
    public static readonly Words YouMayWishFor = new("In arena #value0 you may wish for", "En la arena #value0 puedes pedir");
    public static readonly Words Wish = new("Wish", "Pedir");
    public static readonly Words NothingToWishFor = new("Nothing can be wished for now.", "Ahora no se puede pedir nada.");
}
