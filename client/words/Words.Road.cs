namespace Language;

/// <summary>The trophy road and its leagues.</summary>
public partial class Words
{
    public static readonly Words League = new("League", "Liga");
    public static readonly Words LeagueFrom = new("League #value0, from #value1 trophies", "Liga #value0, desde #value1 trofeos");
    public static readonly Words SeasonEnds = new("Season ends in", "Fin de temporada");
    public static readonly Words ThenYouHave = new("Then you start with", "Después empiezas con");
    public static readonly Words HowSeasonsEnd = new(
        "When the season ends, you keep half of your trophies above the first league.<br>You will start with #value0.<br>Time left: #value1",
        "Al acabar la temporada conservas la mitad de los trofeos que pasen de la primera liga.<br>Empezarás con #value0.<br>Tiempo restante: #value1");
    public static readonly Words NewSeason = new("New season!", "¡Nueva temporada!");
    public static readonly Words EndedSeason = new("Last season", "Temporada pasada");
    public static readonly Words StartsNow = new("You start here", "Empiezas aquí");
}
