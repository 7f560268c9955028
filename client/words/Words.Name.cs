namespace Language;

/// <summary>A player takes another name.</summary>
public partial class Words
{
    public static readonly Words ChangeName = new("Change name", "Cambiar nombre");
    public static readonly Words ChangeNameFree = new("Your first new name only costs a short film.", "Tu primer cambio de nombre solo cuesta un vídeo corto.");
    public static readonly Words ChangeNameGems = new("A new name has its price.", "Un nombre nuevo tiene su precio.");
    public static readonly Words ChangeNameWarning = new("After that, you keep it for a while.", "Después no podrás cambiarlo durante un tiempo.");
    public static readonly Words EnterNewName = new("Enter a new name with at least #value0 letters.", "Escribe un nombre nuevo de al menos #value0 letras.");
    public static readonly Words ReEnterNewName = new("Once more, to be sure.", "Otra vez, para confirmar.");
    public static readonly Words NamesDiffer = new("That was another name. Try again.", "Ese era otro nombre. Prueba otra vez.");
    public static readonly Words YourNewNameWillBe = new("Your new name will be", "Tu nuevo nombre será");
    public static readonly Words ThisIsWhatIWant = new("Yes, this is what I want", "Sí, es lo que quiero");
    public static readonly Words YourNameWasChanged = new("Nice to meet you!", "¡Un placer!");
    public static readonly Words NameAgainIn = new("New name in #value0", "Otro nombre en #value0");
}
