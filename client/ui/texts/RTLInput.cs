using Language;

namespace OrvClient.UI;

/// <summary>A text field whose entered text keeps the order in which it was typed.</summary>
public class RTLInput(Words placeholder) : InputField(placeholder)
{
    public string bufferInput = "";

    public Action<string>? onValueChange;
    public Action<string>? onEndEdit;

    public void InitValues(string text, int? maxLength = null)
    {
        bufferInput = text;
        Limit = maxLength ?? Limit;
        Text = text;
    }

    protected override void Created()
    {
        base.Created();
        Changed += text =>
        {
            bufferInput = text;
            onValueChange?.Invoke(text);
        };
        EditEnded += text => onEndEdit?.Invoke(text);
    }
}
