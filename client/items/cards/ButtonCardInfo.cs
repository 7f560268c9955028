using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Cards;
using Simulation.Messages;

namespace OrvClient.UI.Cards;

/// <summary>A card that tells about itself when it is pressed.</summary>
public sealed class ButtonCardInfo : ReboundButton
{
    private readonly CardDisplay cardDisplay = new(hasBar: false);
    private Card? card;

    public ButtonCardInfo()
    {
        Body.Add(cardDisplay.Fill());
        onClick += ShowInfo;
    }

    public void Init(Card shownCard, CardData cardData, bool locked)
    {
        card = shownCard;
        if (!RarityData.TryGet(cardData.RarityType, out var rarity))
            return;
        cardDisplay.Init(cardData, canUpgrade: false, locked, setActive: true);
        cardDisplay.Refresh(shownCard, disableOnLevel0: false, rarity.MaxLevel == shownCard.Level, 0);
    }

    /// <summary>Hops. A locked card takes on its colours meanwhile.</summary>
    public void PlayAnimation()
    {
        Body.Pop();
        cardDisplay.Face.BlendToColor();
    }

    private void ShowInfo()
    {
        if (card != null)
            MessageManager.SendMessage(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(card, canUpgrade: false));
    }
}
