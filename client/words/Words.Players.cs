namespace Language;

/// <summary>Players, their clans and their battles.</summary>
public partial class Words
{
    public static readonly Words Deck = new("Deck", "Mazo");
    public static readonly Words Arena = new("Arena", "Arena");
    public static readonly Words Invite = new("Invite", "Invitar");
    public static readonly Words Promote = new("Promote", "Ascender");
    public static readonly Words Demote = new("Demote", "Degradar");
    public static readonly Words Victory = new("Victory", "Victoria");
    public static readonly Words Defeat = new("Defeat", "Derrota");
    public static readonly Words Draw = new("Draw", "Empate");
    public static readonly Words Ago = new("#value0 ago", "Hace #value0");
    public static readonly Words ReplayUnavailable = new("Can't be watched", "No se puede ver");
    public static readonly Words WatchReplay = new("Watch", "Ver");
    public static readonly Words ChooseEmblem = new("Clan emblem", "Emblema del clan");
    public static readonly Words GaveYouCards = new("#value0 gave you #value2 × #value1", "#value0 te ha dado #value2 × #value1");
    public static readonly Words BroughtYouGems = new("#value0 brought you #value1 <sprite=1>", "#value0 te ha traído #value1 <sprite=1>");
    public static readonly Words SignedIn = new("Signed in", "Sesión iniciada");
    public static readonly Words SignIn = new("Sign in", "Iniciar sesión");
}
