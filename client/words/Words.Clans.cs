namespace Language;

/// <summary>Clans: finding and founding them, and talking in them.</summary>
public partial class Words
{
    public static readonly Words FindClan = new("Find a clan", "Buscar clan");
    public static readonly Words FoundClan = new("Found one", "Fundar uno");
}
