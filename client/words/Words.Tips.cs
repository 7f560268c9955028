namespace Language;

/// <summary>What helps a player, told while there is time.</summary>
public partial class Words
{
    public static readonly Words TipPlay = new("Drag a card onto your half: its troops fight on their own.", "Arrastra una carta a tu mitad: sus tropas luchan solas.");
    public static readonly Words TipWin = new("Take more towers than the other side. The king's tower wins at once.", "Derriba más torres que el rival. La del rey gana al instante.");
    public static readonly Words TipElixir = new("A cheap deck is never out of elixir.", "Un mazo barato nunca se queda sin elixir.");
    public static readonly Words TipAir = new("Keep something that reaches the air.", "Ten siempre algo que alcance el aire.");
    public static readonly Words TipOven = new("An Ovenback only has eyes for towers. Surround it.", "Un Lomohorno solo mira las torres. Rodéalo.");
    public static readonly Words TipWait = new("Let them come, then strike back with whoever is left.", "Deja que vengan y contraataca con los que queden.");
    public static readonly Words TipTiers = new(
        "Every #value0 crowns open a tier of the season pass. #value1 <sprite=1> open it at once.",
        "Cada #value0 coronas abren una etapa del pase. Con #value1 <sprite=1> se abre al momento.");
    public static readonly Words TipChest = new("Start a chest before you fight: it unlocks while you do.", "Empieza a desbloquear un cofre y lucha mientras tanto.");
    public static readonly Words TipClan = new("Clans share cards. You can wish for more every hour.", "En los clanes se comparten cartas. Puedes pedir cada hora.");
    public static readonly Words TipBank = new(
        "The season has #value0 tiers of #value1 crowns. Each one beyond puts #value2 gold into the golden pot.",
        "Tras #value0 etapas, cada #value1 coronas añaden #value2 de oro a la olla.");
}
