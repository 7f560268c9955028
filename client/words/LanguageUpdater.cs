using Engine;
using SkiaSharp;

namespace Language;

/// <summary>
/// A label that shows <see cref="Words"/> in the player's language and follows when it changes. Names of players and
/// clans go into values through Kit.InText.
/// </summary>
public class LanguageUpdater : Label
{
    private Words? word;
    private List<string>? values;
    private List<Words?>? words;
    private bool isCreated;
    private bool isRegistered;

    public LanguageUpdater(Words? word = null, float fontSize = 30, SKColor? color = null)
        : base("", fontSize, color)
    {
        this.word = word;
        Refresh();
    }

    public Words? Word
    {
        get => word;
        set
        {
            if (word == value)
                return;
            word = value;
            Refresh();
            if (!isCreated)
                return;
            if (value == null)
                Unregister();
            else
                Register();
        }
    }

    /// <summary>Stands before the word, also when there is none.</summary>
    public string PreText
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = "";

    /// <summary>Stands behind the word.</summary>
    public string PostText
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = "";

    /// <summary>Fills the place "#value" and the index. A value beyond the end of the list is appended.</summary>
    public void SetValue(int index, string value)
    {
        Set(values ??= [], index, value);
        Refresh();
    }

    public void SetValues(List<string> newValues)
    {
        values = newValues;
        Refresh();
    }

    /// <summary>Fills the place "#word" and the index with words that follow the language, too.</summary>
    public void SetWord(int index, Words? value)
    {
        Set(words ??= [], index, value);
        Refresh();
    }

    public void Refresh()
    {
        if (!Enabled)
            return;

        var text = "";
        if (word != null)
        {
            text = word.GetText();
            for (var i = 0; i < values?.Count; i++)
                text = text.Replace($"{TextConst.stringValue}{i}", values[i], StringComparison.Ordinal);
            for (var i = 0; i < words?.Count; i++)
            {
                if (words[i] is { } inner)
                    text = text.Replace($"{TextConst.stringWord}{i}", inner.GetText(), StringComparison.Ordinal);
            }
        }

        Text = PreText + text + PostText;
    }

    public void Register()
    {
        if (isRegistered || word == null)
            return;
        isRegistered = true;
        LanguageConfig.Instance.OnChangeLanguage += Refresh;
    }

    public void Unregister()
    {
        if (!isRegistered)
            return;
        isRegistered = false;
        LanguageConfig.Instance.OnChangeLanguage -= Refresh;
    }

    protected override void Created()
    {
        isCreated = true;
        // The language may have changed since the constructor.
        Refresh();
        Register();
    }

    protected override void Started() => Refresh();

    protected override void Destroyed() => Unregister();

    private static void Set<T>(List<T> list, int index, T value)
    {
        if (index < list.Count)
            list[index] = value;
        else
            list.Add(value);
    }
}
