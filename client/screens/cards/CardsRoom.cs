using Language;
using Look;
using OrvClient.MessageSystem.Messages;
using Simulation.Ids;

namespace OrvClient.UI;

/// <summary>What the player owns, plays with and can make stronger.</summary>
internal static class CardsRoom
{
    public static readonly Room Room = new("Cards")
    {
        Door = new(MenuStates.Cards, Sprite.Icon(Signs.Cards), Words.Cards, static () => new CanvasDecks()),
        Windows = [static () => new CanvasCardInfo(), static () => new CanvasLevelUp()],
        Pages =
        [
            ("Decks", static () => new SampleDecks()),
            ("Chosen for the deck", static () => new SampleDecks { Opens = static decks => decks.ChooseFirst() }),
            ("Emotes and towers", static () => new SampleDecks { Opens = static decks => decks.ShowEmotes() }),
            ("Card info", static () => SampleDecks.CardInfo(CardTypes.Centaur)),
            ("Card info of a building", static () => SampleDecks.CardInfo(CardTypes.Peasant_Settlement)),
            ("Level up", static () => new Shown<CanvasLevelUp>(new CanvasLevelUp(), static _ => SampleGame.Update(MessageTypes.PlayerLevelUp))),
            ("Cards from friends", static () => SampleDecks.FromFriends()),
        ],
    };
}
