using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanSearch.Types;

namespace OrvClient.UI;

/// <summary>For players without a clan: clans that would suit them, and the way to any other.</summary>
public sealed class CanvasClanSearch : TabPanel
{
    private const float HeaderHeight = 106;

    private readonly ClanSearch searchParameters = new();
    private readonly RTLInput textNameInput = new(Words.NameOfClan);
    private readonly BlockButton buttonClearText = Kit.Close();
    private readonly BlockButton buttonSearch = Kit.Gold(null, Signs.Search);
    private readonly BlockButton buttonAdvanceSearch = new(Palette.Sky, null, SocialSigns.Filter);
    private readonly Node containerRecomendedClan = Kit.Title(Words.ClansForYou, 32);
    private readonly Node containerNoResults = new() { Name = "Nothing", Active = false };
    private ClanAdvancedSearchSettings clanAdvancedSearchSettings = null!;
    private RowList<ClanData> results = null!;

    /// <summary>A new player's country may have been unknown when clans were recommended.</summary>
    public void Refresh()
    {
        if (searchParameters.Type == SearchTypes.Recommended && searchParameters.Advanced.CountryCode != ServiceProvider.gameService.ProfileData.CountryCode)
            ShowRecommended();
    }

    /// <summary>The menu is built before the content has come. Here it has: the filter and the pages begin with its numbers.</summary>
    protected override void Created()
    {
        clanAdvancedSearchSettings = new();
        results = Kit.List(100, static () => new ButtonClanData(), spacing: 4, hasGround: false, pageSize: ConfigData.config.ClanResultPageSize, nextPage: OnNextPage);
        containerNoResults.Add(new ImageHSBA(MenuPictures.Search).Place(60, 0, 400, 400),
            Kit.Title(Words.NoSuchClan, 36).Place(0, 436, 520, 50), Kit.Title(Words.AskForLess, 25).Place(0, 490, 520, 40));
        Add(results, containerRecomendedClan.Place(60, HeaderHeight + 2, 600, 46), containerNoResults.Place(100, 180, 520, 540),
            Kit.Planks(HeaderHeight).Place(-20, 0, 760, HeaderHeight),
            textNameInput.Place(12, 6, 458, 84), buttonClearText.Place(400, 17, 56, 60),
            buttonSearch.Place(482, 4, 108, 90), buttonAdvanceSearch.Place(600, 4, 108, 90),
            clanAdvancedSearchSettings.Fill(top: HeaderHeight));

        buttonSearch.onClick += SearchClan;
        buttonClearText.onClick += ClearInputText;
        buttonAdvanceSearch.onClick += clanAdvancedSearchSettings.Toggle;
        clanAdvancedSearchSettings.onSearch += SearchClan;
        clanAdvancedSearchSettings.onChanged += () => ProcessInputTextValue(hasText: textNameInput.Text != "");
        Add(new InputTextExtraEvents(textNameInput)
        {
            onInputTextValueIsNull = () => ProcessInputTextValue(hasText: false),
            onInputTextValueHasValue = () => ProcessInputTextValue(hasText: true),
        });
        textNameInput.Submitted += _ => SearchClan();
        textNameInput.InitValues("", Const.NAME_MAX_LENGTH);
        ProcessInputTextValue(hasText: false);

        this.Listen<ClanSearch>(MessageTypes.ClanSearch, OnClanSearch);
        this.Listen(MessageTypes.RefreshSocial, OnRefreshSocial);
        ShowRecommended();
    }

    /// <summary>After leaving a clan, the player begins with a new search.</summary>
    private void OnRefreshSocial()
    {
        if (ServiceProvider.gameService.ClanData != null)
            return;
        ClearInputText();
        // What was found before the player joined is long out of date.
        results.Show([]);
        containerNoResults.Active = false;
        ShowRecommended();
    }

    private void ShowRecommended()
    {
        (searchParameters.Type, searchParameters.Page, searchParameters.SearchAfter) = (SearchTypes.Recommended, 0, null);
        (searchParameters.Text, searchParameters.Advanced) = ("", new ClanSearchAdvanced { CountryCode = ServiceProvider.gameService.ProfileData.CountryCode });
        containerRecomendedClan.Active = true;
        results.Fill(left: 12, top: HeaderHeight + 50, right: 12);
        ServiceProvider.gameService.SearchClans(searchParameters);
    }

    private void ProcessInputTextValue(bool hasText)
    {
        buttonClearText.Active = hasText;
        buttonSearch.Interactable = hasText || clanAdvancedSearchSettings.ClanSearchAdvance != null;
    }

    private void ClearInputText()
    {
        textNameInput.InitValues("");
        ProcessInputTextValue(hasText: false);
    }

    private void SearchClan()
    {
        var name = textNameInput.Text.Trim();
        var filter = clanAdvancedSearchSettings.ClanSearchAdvance;
        if (name == "" && filter == null)
            return;

        (searchParameters.Type, searchParameters.Page, searchParameters.SearchAfter) = (SearchTypes.Parameters, 0, null);
        (searchParameters.Text, searchParameters.Advanced) = (name, filter);
        buttonSearch.Interactable = false;
        clanAdvancedSearchSettings.Hide();
        containerNoResults.Active = containerRecomendedClan.Active = false;
        results.Fill(left: 12, top: HeaderHeight, right: 12);
        ServiceProvider.gameService.SearchClans(searchParameters);
    }

    private void OnNextPage(int page)
    {
        searchParameters.Page = page;
        ServiceProvider.gameService.SearchClans(searchParameters);
    }

    private void OnClanSearch(ClanSearch answer)
    {
        // A search that has found nothing has no place to go on from.
        if (answer.Page != 0 || answer.ResultClans.Count > 0)
            searchParameters.SearchAfter = answer.SearchAfter;
        if (answer.Page != 0)
        {
            results.AddPage(answer.ResultClans, answer.Page);
            return;
        }

        containerNoResults.Active = answer.ResultClans.Count == 0;
        results.Show(answer.ResultClans, from: 0);
        results.PopEach(0.03f);
    }
}
