using Engine;
using Language;
using Look;
using OrvClient.Utils;
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Messages.ClanData.Types;

namespace OrvClient.UI;

/// <summary>The form of a clan. A new one gets its name here; afterwards it keeps it.</summary>
public sealed class ClanEditor : Node
{
    /// <summary>By <see cref="AccessTypes"/>.</summary>
    public static readonly Words[] accessWords = [Words.WhoIsInvited, Words.Everybody, Words.WhoAsks];

    private readonly bool isNew;
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly RTLInput textName = new(Words.NameOfClan);
    private readonly Label textKeptName = Kit.Written(size: 44);
    private readonly RTLInput textDescription = new(Words.WeAre) { Wraps = true };
    private readonly LanguageUpdater textAccess = Kit.Text(null, 28);
    private readonly Label textRequiredRating = Kit.Value();
    private readonly ButtonCountryChoice buttonCountry = new();
    private ClanIconSelector? clanIconSelector;
    private ClanData clanData = new();
    private Action<bool>? onRefreshClanEditor;

    public ClanEditor(bool isNew)
    {
        this.isNew = isNew;
        this.High(690);
        (textKeptName.Wraps, textKeptName.FitsBox, textAccess.FitsBox, textAccess.Wraps) = (false, true, true, false);
        textDescription.Label.FontSize = 27;
        var emblem = new ReboundButton(new ImageHSBA(Sprites.Tray), clanEmblemDisplayer.Place(14, 10, 162, 162), Kit.Icon(Signs.Edit).Place(136, 130, 56, 56));
        emblem.onClick += ChooseEmblem;
        Add(emblem.Place(0, 0, 190, 184),
            Quiet(Words.Name).Place(214, isNew ? 0 : 46, 300, 32), Quiet(Words.WhatOthersRead).Place(0, 200, 500, 32), textDescription.Place(0, 236, 628, 146));
        if (isNew)
            Add(textName.Place(214, 36, 414, 84), Quiet(Words.NameHint).Place(218, 126, 300, 30));
        else
            Add(textKeptName.Place(214, 78, 414, 64));
        Line(0, Words.WhoMayComeIn, new Stepper(textAccess, ChangeAccess, repeats: false));
        Line(1, Words.TrophiesNeeded, new Stepper(Kit.Row(Kit.Icon(Treasure.Trophy, 38), textRequiredRating), ChangeArena));
        Line(2, Words.Country, buttonCountry);

        (textName.Next, textDescription.Next) = (textDescription, textName);
        textName.onValueChange += OnNameChange;
        buttonCountry.onSelected += code => clanData.CountryCode = code;

        void Line(int index, Words name, Node control) =>
            Add(Kit.Text(name, 28).On(SKTextAlign.Left).Place(0, 426 + index * 88, 270, 68), control.Place(278, 424 + index * 88, 350, 72));
    }

    private static IReadOnlyList<ArenaData> Arenas => ArenaData.arenasByLevel;

    /// <param name="edited">Its owner's: what is chosen is written into it at once.</param>
    /// <param name="onRefresh">Hears after each letter of the name whether it is good.</param>
    public void Show(ClanData edited, Action<bool>? onRefresh = null)
    {
        (clanData, onRefreshClanEditor) = (edited, onRefresh);
        Refresh();
    }

    public bool Validate() => !isNew || NameUtility.IsValidName(textName.bufferInput.Trim());

    public ClanData Save()
    {
        if (isNew)
            clanData.Name = textName.bufferInput.Trim();
        clanData.Description = textDescription.bufferInput.Trim();
        return clanData;
    }

    private static LanguageUpdater Quiet(Words word) => Kit.QuietText(word, 23).On(SKTextAlign.Left);

    private void Refresh()
    {
        textKeptName.Text = clanData.Name;
        textName.InitValues(clanData.Name, Const.NAME_MAX_LENGTH);
        textDescription.InitValues(clanData.Description, ConfigData.config.ClanMaxChatMessageCharacters);
        ShowEmblem();
        textAccess.Word = accessWords[(int)clanData.AccessType];
        ChangeArena(0);
        buttonCountry.Show(clanData.CountryCode);
        onRefreshClanEditor?.Invoke(Validate());
    }

    private void OnNameChange(string text) => onRefreshClanEditor?.Invoke(Validate());

    private void ChooseEmblem()
    {
        if (clanIconSelector == null)
        {
            clanIconSelector = new();
            clanIconSelector.Init((color, icon) =>
            {
                if (icon == clanData.EmblemIcon && color == clanData.EmblemColor)
                    return;
                clanData.SetEmblem(icon, color);
                ShowEmblem();
                clanEmblemDisplayer.Pop();
            });
            clanIconSelector.AddOver(this);
        }

        clanIconSelector.Show(clanData.EmblemColor, clanData.EmblemIcon);
    }

    private void ShowEmblem() => clanEmblemDisplayer.Show(clanData.EmblemIcon, clanData.EmblemColor);

    private void ChangeAccess(int step)
    {
        clanData.AccessType = (AccessTypes)(((int)clanData.AccessType + step + accessWords.Length) % accessWords.Length);
        textAccess.Word = accessWords[(int)clanData.AccessType];
    }

    private void ChangeArena(int step)
    {
        clanData.RequiredArenaLevel = (clanData.RequiredArenaLevel + step + Arenas.Count) % Arenas.Count;
        textRequiredRating.Text = $"{Arenas[clanData.RequiredArenaLevel].Trophies}";
    }
}
