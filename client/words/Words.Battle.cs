namespace Language;

/// <summary>What is said while a battle runs, and at its end.</summary>
public partial class Words
{
    public static readonly Words SecondsLeft = new("seconds left", "segundos");
    public static readonly Words ExtraTime = new("Extra time", "Prórroga");
    public static readonly Words SuddenDeath = new("The next crown wins!", "¡La próxima corona gana!");
    public static readonly Words DoubleElixir = new("Double elixir!", "¡Doble elixir!");
    public static readonly Words BattleEndsIn = new("The battle ends in", "La batalla termina en");
    public static readonly Words Winner = new("Winner!", "¡Victoria!");
    /// <summary>Of the other side: Spanish players would take "¡Victoria!" for their own.</summary>
    public static readonly Words OtherWinner = new("Winner!", "¡Ha ganado!");
    public static readonly Words SoClose = new("So close: their tower had only #value0 left!", "¡Qué cerca! A su torre solo le quedaban #value0.");
    public static readonly Words TowerMended = new("By the next battle your tower is as good as new.", "Para la próxima batalla tu torre estará como nueva.");
    public static readonly Words Continue = new("Continue", "Continuar");
    public static readonly Words WatchAgain = new("Watch again", "Ver de nuevo");
    public static readonly Words SlotsFull = new("No room for a chest", "Sin sitio para un cofre");

    public static readonly Words LeaveBattle = new("Leave the battle?", "¿Abandonar la batalla?");
    public static readonly Words LeaveBattleText = new("The battle goes on without you.", "La batalla seguirá sin ti.");
    public static readonly Words LeaveFirstStepText = new("You can fight it again from the start.", "Podrás librarla otra vez desde el principio.");
    public static readonly Words LeaveReplay = new("Seen enough?", "¿Ya has visto bastante?");
    public static readonly Words BattleLost = new("Oh no!", "¡Oh, no!");
    public static readonly Words ReplayGone = new("This battle can't be watched any more", "Esta batalla ya no se puede ver");
    public static readonly Words BattleBroken = new("This battle can't go on.", "Esta batalla no puede continuar.");

    public static readonly Words ChatMuted = new("You have muted the chat", "Has silenciado el chat");
    public static readonly Words CollectEmotes = new("Collect emotes to use them here", "Consigue emotes para usarlos aquí");
}
