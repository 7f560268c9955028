namespace Language;

/// <summary>What is said on many screens.</summary>
public partial class Words
{
    public static readonly Words Yes = new("Yes", "Sí");
    public static readonly Words No = new("No", "No");
    public static readonly Words Ok = new("OK", "Aceptar");
    public static readonly Words Cancel = new("Cancel", "Cancelar");
    public static readonly Words Close = new("Close", "Cerrar");
    public static readonly Words Save = new("Save", "Guardar");
    public static readonly Words Price = new("Costs #value0 <sprite=0>", "Cuesta #value0 <sprite=0>");
    public static readonly Words Use = new("Use", "Usar");
    public static readonly Words Back = new("Back", "Volver");
    public static readonly Words Next = new("Next", "Siguiente");
    public static readonly Words Free = new("Free", "Gratis");
    public static readonly Words Collect = new("Collect!", "¡Recoger!");
    public static readonly Words New = new("New!", "¡Nuevo!");
    public static readonly Words Level = new("Level", "Nivel");
    public static readonly Words ShortLevel = new("Lvl.", "Nv.");
    public static readonly Words Gold = new("Gold", "Oro");
    public static readonly Words Gems = new("Gems", "Gemas");
    public static readonly Words NoClan = new("No clan", "Sin clan");
    public static readonly Words ComingSoon = new("Coming soon", "Próximamente");
    public static readonly Words Battle = new("Battle", "Batalla");
    public static readonly Words Battles = new("Battles", "Batallas");
    public static readonly Words NoBattlesYet = new("No battles yet", "Aún no hay batallas");
    public static readonly Words LeaveGame = new("Leave the game?", "¿Salir del juego?");
}
