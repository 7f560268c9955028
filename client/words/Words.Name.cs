namespace Language;

/// <summary>A player takes another name.</summary>
public partial class Words
{
    public static readonly Words ChangeName = new("Change name", "Cambiar nombre");
    public static readonly Words ChangeNameFree = new("The first time, a new name only costs a short film.", "La primera vez, un nombre nuevo solo cuesta un vídeo corto.");
    public static readonly Words ChangeNameGems = new("A new name has its price.", "Un nombre nuevo tiene su precio.");
    public static readonly Words ChangeNameWarning = new("Then it stays for a while.", "Después se queda un tiempo.");
    public static readonly Words EnterNewName = new("Enter a new name with at least #value0 letters.", "Escribe un nombre nuevo de al menos #value0 letras.");
    public static readonly Words ReEnterNewName = new("Enter it once more.", "Escríbelo otra vez.");
    public static readonly Words NamesDiffer = new("These were two different names.", "Eran dos nombres distintos.");
    public static readonly Words YourNewNameWillBe = new("Your new name will be", "Tu nuevo nombre será");
    public static readonly Words ThisIsWhatIWant = new("Yes, this is what I want", "Sí, es lo que quiero");
    public static readonly Words YourNameWasChanged = new("Nice to meet you!", "¡Un placer!");
    public static readonly Words NameAgainIn = new("New name in #value0", "Otro nombre en #value0");
}
