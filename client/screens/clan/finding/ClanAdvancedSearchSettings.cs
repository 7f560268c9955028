using Engine;
using Language;
using Look;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What a clan has to be like. The filter hangs from its button.</summary>
public sealed class ClanAdvancedSearchSettings : PopUp
{
    private const int maxTrophiesPosible = 100000;
    private const int sumValueTrophies = 1000;

    private readonly Label textMinMembers = Kit.Value();
    private readonly Label textMaxMembers = Kit.Value();
    private readonly Label textTrophies = Kit.Value();
    private readonly Stepper minMembers;
    private readonly Stepper maxMembers;
    private readonly Stepper trophies;
    private readonly ButtonCountryChoice country = new(useNullCountry: true);
    private readonly Switch playerCanJoin = Kit.Toggle();
    private readonly BlockButton buttonSearch = Kit.Gold(Words.Search, Signs.Search);
    private readonly ClanSearchAdvanced clanSearchAdvance = new() { MinMembers = 1, MaxMembers = ConfigData.config.ClanMaxMembers };

    /// <summary>The filter's own search button.</summary>
    public Action? onSearch;
    public Action? onChanged;

    public ClanAdvancedSearchSettings()
    {
        minMembers = new(textMinMembers, step => Change(() => clanSearchAdvance.MinMembers = Math.Clamp(clanSearchAdvance.MinMembers + step, 1, clanSearchAdvance.MaxMembers)));
        maxMembers = new(textMaxMembers, step => Change(() => clanSearchAdvance.MaxMembers = Math.Clamp(clanSearchAdvance.MaxMembers + step, clanSearchAdvance.MinMembers, ConfigData.config.ClanMaxMembers)));
        trophies = new(textTrophies, step => Change(() => clanSearchAdvance.MinThrophies = Math.Clamp(clanSearchAdvance.MinThrophies + step * sumValueTrophies, 0, maxTrophiesPosible)));
        buttonSearch.Label.FontSize = 38;

        var frame = new Frame(null) { Width = 692, Padding = new(36, 36, 36, 34), Spacing = 12 };
        frame.AddContent(Line(Words.Country, country), Line(Words.MembersAtLeast, minMembers), Line(Words.MembersAtMost, maxMembers),
            Line(Words.TrophiesAtLeast, trophies), Line(Words.OnlyClansThatTakeMe, playerCanJoin), buttonSearch.High(96));
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.85f, 1));
        frame.AnchoredPosition = new(692 * 0.35f, -8);
        Add(frame);

        country.onSelected += chosen => Change(() => clanSearchAdvance.CountryCode = chosen);
        playerCanJoin.onValueChange += () => Change(() => clanSearchAdvance.CheckPlayerRequisites = playerCanJoin.IsOn);
        buttonSearch.onClick += () => onSearch?.Invoke();
        country.Show("");
        Refresh();
    }

    /// <summary>None while nothing has been chosen.</summary>
    public ClanSearchAdvanced? ClanSearchAdvance => CheckChangesOnClanSettings() ? clanSearchAdvance : null;

    public bool CheckChangesOnClanSettings() =>
        clanSearchAdvance.CountryCode != "" || clanSearchAdvance.MinMembers != 1 || clanSearchAdvance.MaxMembers != ConfigData.config.ClanMaxMembers
        || clanSearchAdvance.MinThrophies != 0 || clanSearchAdvance.CheckPlayerRequisites;

    public void Toggle()
    {
        if (ActiveInTree)
            Hide();
        else
            ShowPopUp();
    }

    /// <summary>When the page is left, the filter closes, too, and doesn't come back with it.</summary>
    protected override void Vanished() => Active = false;

    private static Row Line(Words name, Node control)
    {
        var label = Kit.Text(name, 28).On(SKTextAlign.Left);
        label.Grow = 1;
        if (control is not Switch)
            control.Sized(336, 72);
        return Kit.Row(label, control).High(72);
    }

    private void Change(Action change)
    {
        change();
        Refresh();
        onChanged?.Invoke();
    }

    private void Refresh()
    {
        var filter = clanSearchAdvance;
        (textMinMembers.Text, textMaxMembers.Text, textTrophies.Text) = ($"{filter.MinMembers}", $"{filter.MaxMembers}", $"{filter.MinThrophies}");
        minMembers.Allow(filter.MinMembers > 1, filter.MinMembers < filter.MaxMembers);
        maxMembers.Allow(filter.MinMembers < filter.MaxMembers, filter.MaxMembers < ConfigData.config.ClanMaxMembers);
        trophies.Allow(filter.MinThrophies > 0, filter.MinThrophies < maxTrophiesPosible);
        buttonSearch.Interactable = CheckChangesOnClanSettings();
    }
}
