using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Battles;

/// <summary>The whole screen behind the cards: touching the board plays the card that is selected.</summary>
public sealed class AreaInputCards : Node, IPointerDown, IDrag, IPointerUp
{
    private readonly OrderedDictionary<long, BattleCardButton> _buttonsByFinger = [];
    private BattleCardButton? _currentSelectedButton;

    public void OnPointerDown(PointerEvent e)
    {
        if (_currentSelectedButton is not { ActiveInTree: true } selected || _buttonsByFinger.Values.Contains(selected))
            return;
        RegisterTouch(e.Id, selected);
        selected.StartDrag(e, fromCard: false);
    }

    public void OnDrag(PointerEvent e)
    {
        if (_buttonsByFinger.TryGetValue(e.Id, out var card))
            card.OnDrag(e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (_buttonsByFinger.TryGetValue(e.Id, out var card))
            card.OnEndDrag(e);
    }

    public void RegisterTouch(long finger, BattleCardButton card) => _buttonsByFinger[finger] = card;

    /// <summary>No finger holds the card any more.</summary>
    public void UnregisterTouch(BattleCardButton card)
    {
        for (var i = _buttonsByFinger.Count - 1; i >= 0; i--)
        {
            if (_buttonsByFinger.GetAt(i).Value == card)
                _buttonsByFinger.RemoveAt(i);
        }
    }

    public void DeselectAt(BattleCardButton card)
    {
        if (_currentSelectedButton == card)
            _currentSelectedButton = null;
    }

    public void SetSelected(BattleCardButton card) => _currentSelectedButton = card;

    /// <summary>After a card has left the hand: another finger may still hold one.</summary>
    public void UpdateRestrictedZone(BattleCardButton gone)
    {
        if (_currentSelectedButton == gone)
        {
            _currentSelectedButton = _buttonsByFinger.Count > 0 ? _buttonsByFinger.GetAt(0).Value : null;
            if (_currentSelectedButton != null)
                MessageManager.SendMessage(MessageTypes.BattleCardSelected, new CardSelectedMessage { cardType = _currentSelectedButton.CardType });
        }

        if (_currentSelectedButton != null)
            _currentSelectedButton.ToggleRestrictedZone();
        else
            MessageManager.SendMessage(MessageTypes.ToggleRestrictedZone, BoolMessage.falseMessage);
    }
}
