using Engine;

namespace OrvClient.UI;

/// <summary>Tells after every change of a field whether it is empty, as long as this node is active.</summary>
public sealed class InputTextExtraEvents(TextField inputField) : Node
{
    public Action? onInputTextValueIsNull;
    public Action? onInputTextValueHasValue;

    protected override void Appeared() => inputField.Changed += OnValueChanged;

    protected override void Vanished() => inputField.Changed -= OnValueChanged;

    private void OnValueChanged(string text) => (text == "" ? onInputTextValueIsNull : onInputTextValueHasValue)?.Invoke();
}
