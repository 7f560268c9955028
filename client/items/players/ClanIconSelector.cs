using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Where a clan gets its emblem: a sign on cloth.</summary>
public sealed class ClanIconSelector : Window
{
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new ClanEmblemDisplayer().Sized(170, 170);
    private Action<int, int>? onSelected;

    public ClanIconSelector()
    {
        var icons = Choices();
        for (var i = 0; i < Emblems.Marks.Length; i++)
        {
            var icon = i;
            icons.Add(Choice(Kit.Icon(Emblems.Of(i, Emblems.Cloths.Length - 1)), () => clanEmblemDisplayer.Show(icon, clanEmblemDisplayer.Color)));
        }

        var colors = Choices();
        for (var i = 0; i < Emblems.Cloths.Length; i++)
        {
            var color = i;
            colors.Add(Choice(new ImageHSBA(Sprites.Round(Emblems.Cloths[i])), () => clanEmblemDisplayer.Show(clanEmblemDisplayer.Icon, color)));
        }

        Add(Kit.Frame(Words.ChooseEmblem, clanEmblemDisplayer, icons, colors));
    }

    /// <param name="selected">Hears the colour and the icon when the window closes.</param>
    public void Init(Action<int, int> selected) => onSelected = selected;

    public void Show(int color, int icon)
    {
        clanEmblemDisplayer.Show(icon, color);
        Show();
    }

    public override void Hide()
    {
        onSelected?.Invoke(clanEmblemDisplayer.Color, clanEmblemDisplayer.Icon);
        base.Hide();
    }

    private static FlowLayoutGroup Choices() => new() { SpacingX = 16, SpacingY = 16, Alignment = Alignment.UpperCenter, FitsHeight = true };

    private static ReboundButton Choice(Node picture, Action choose)
    {
        var button = new ReboundButton(picture.Fill(4, 4, 4, 4)).Sized(100, 100);
        button.onClick += choose;
        return button;
    }
}
