namespace OrvClient.UI;

/// <summary>A button that shows one emote, and tells which of several it is.</summary>
public sealed class ButtonSendEmote : ReboundButton
{
    private const float scaleEmote = 0.8f;

    private int index;
    private Action<int>? onSend;

    public ButtonSendEmote() : base(new ImageHSBA(Sprites.Row())) => onClick += SendEmote;

    /// <summary>Once. The emote becomes a part of the button.</summary>
    public void Init(Emote emote, int index, Action<int> onSend)
    {
        (this.index, this.onSend) = (index, onSend);
        emote.Scale = new(scaleEmote);
        Body.Add(emote);
    }

    private void SendEmote() => onSend?.Invoke(index);
}
