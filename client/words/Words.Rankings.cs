namespace Language;

/// <summary>Who is the best.</summary>
public partial class Words
{
    public static readonly Words BestOfAll = new("Best of all", "Los mejores");
    public static readonly Words Players = new("Players", "Jugadores");
    public static readonly Words Clans = new("Clans", "Clanes");
    public static readonly Words World = new("World", "Mundo");
    public static readonly Words MyCountry = new("My country", "Mi país");
    public static readonly Words BestOfSeason = new("Top #value0 of season", "Top #value0 de la temporada");
    public static readonly Words WellFought = new("Well fought!", "¡Gran lucha!");
    public static readonly Words PlaceInTheWorld = new("Number #value0 of the whole world!", "¡Número #value0 del mundo entero!");
    public static readonly Words SeasonRemembers = new("Season #value0 will be remembered.", "La temporada #value0 será recordada.");
    public static readonly Words TakeIt = new("Take it", "¡Para mí!");
}
