using Engine;
using Language;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A country with its flag. A press opens the list of all.</summary>
internal sealed class ButtonCountryChoice : Node
{
    private readonly bool useNullCountry;
    private readonly ImageHSBA flag = new() { Name = "Flag" };
    private readonly LanguageUpdater textCountry = Kit.Text(null, 28).On(SKTextAlign.Left);
    private CountrySelector? countrySelector;

    /// <summary>Hears the country's code; empty for none.</summary>
    public Action<string>? onSelected;

    public ButtonCountryChoice(bool useNullCountry = false)
    {
        this.useNullCountry = useNullCountry;
        (textCountry.Wraps, textCountry.FitsBox) = (false, true);
        var button = new ReboundButton(new ImageHSBA(Sprites.Row()), flag.Place(18, 18, 48, 32), textCountry.Place(82, 12, 240, 44));
        button.onClick += Choose;
        Add(button.Fill());
        this.High(72);
    }

    public void Show(string code)
    {
        var country = ConfigExtraData.CountryOf(code);
        flag.Sprite = country?.m_flag;
        textCountry.Place(country == null ? 24 : 82, 12, 240, 44);
        textCountry.Word = country == null ? Words.AnyCountry : null;
        textCountry.PostText = country?.m_name ?? "";
    }

    private void Choose()
    {
        if (countrySelector == null)
        {
            countrySelector = new(useNullCountry);
            countrySelector.Init(country =>
            {
                Show(country.m_code);
                onSelected?.Invoke(country.m_code);
            });
            countrySelector.AddOver(this);
        }

        countrySelector.Show();
    }
}
