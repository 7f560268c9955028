using Engine;
using Language;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Where a player or a clan says where home is.</summary>
public sealed class CountrySelector : Window
{
    private readonly DynamicScroll<CountryData, ButtonCountry> list;

    /// <param name="useNullCountry">Also offers any country.</param>
    public CountrySelector(bool useNullCountry = false)
    {
        var view = new DynamicScrollRect().High(800);
        Add(Kit.Frame(Words.Country, Kit.Scroll(view)));
        list = new(view, () => new ButtonCountry(Select), spacing: 6);
        List<CountryData> countries = [.. ConfigExtraData.CountryList];
        if (useNullCountry)
            countries.Insert(0, new CountryData("", ""));
        onShoPopUp += () => list.ChangeList(countries, startIndex: 0, resetContentPosition: true);
    }

    private Action<CountryData>? onSelected;

    public void Init(Action<CountryData> selected) => onSelected = selected;

    private void Select(CountryData country)
    {
        onSelected?.Invoke(country);
        Hide();
    }

    private sealed class ButtonCountry : DynamicScrollObject<CountryData>
    {
        private readonly ImageHSBA flag = new ImageHSBA().Sized(60, 40);
        private readonly Label textCountry = Kit.Value("", 28).On(SKTextAlign.Left);
        private CountryData? country;

        public ButtonCountry(Action<CountryData> select)
        {
            this.High(84);
            var button = new ReboundButton(Kit.Strip(flag, textCountry).Fill());
            button.onClick += () => select(country!);
            Add(button);
        }

        public override void UpdateScrollObject(CountryData item, int index)
        {
            base.UpdateScrollObject(item, index);
            country = item;
            flag.Sprite = item.m_code == "" ? null : item.m_flag;
            textCountry.Text = item.m_code == "" ? Words.AnyCountry.GetText() : item.m_name;
        }
    }
}
