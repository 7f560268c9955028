using Engine;
using Language;
using Look;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The tabs of all decks that a player may ever have, and what the cards of the open one cost on average.</summary>
internal sealed class DeckSlots : Node
{
    private static readonly int amount = GameLogic.DeckAmount(Const.PLAYER_MAX_LEVEL);

    private readonly BlockButton[] slotsButtons = new BlockButton[amount];
    private readonly ImageHSBA[] locks = new ImageHSBA[amount];
    private readonly Hint whyLocked = Kit.Hint(Words.DeckOpensAtLevel);
    private readonly Label textAverageManaCost = Kit.BrightValue("", 34).On(SKTextAlign.Left);
    private float? averageManaCost;
    private int usable;
    private bool isBlocked;

    public DeckSlots()
    {
        this.High(62);
        for (var i = 0; i < amount; i++)
        {
            var index = i;
            slotsButtons[i] = new(Buttons.Plain, new Words($"{i + 1}"), null, 38) { HasSound = false };
            slotsButtons[i].onClick += () => onClicked?.Invoke(index);
            slotsButtons[i].onClickDisabled += () => Refuse(index);
            locks[i] = Kit.Icon(Signs.Lock).Place(82 + i * 106, 14, 34, 34);
            Add(slotsButtons[i], locks[i]);
        }

        Add(Kit.Icon(Treasure.Elixir).Place(574, 10, 44, 44), textAverageManaCost.Place(622, 8, 70, 48), whyLocked);
    }

    public Action<int>? onClicked;

    public void Show(int decks, int active)
    {
        usable = decks;
        for (var i = 0; i < slotsButtons.Length; i++)
        {
            slotsButtons[i].Tone = i == active ? Buttons.Main : Buttons.Plain;
            // The open one stands higher, and all vanish behind the board.
            slotsButtons[i].Place(20 + i * 106, i == active ? 0 : 8, 98, 72);
            slotsButtons[i].Interactable = i < decks && (i == active || !isBlocked);
            locks[i].Active = i >= decks;
        }
    }

    /// <summary>While a card looks for its place, the player stays with the deck.</summary>
    public void Block(bool blocks, int active)
    {
        isBlocked = blocks;
        Show(usable, active);
    }

    public void ShowCost(int total, int cards)
    {
        averageManaCost = total == 0 ? null : (float)total / cards;
        WriteCost();
    }

    protected override void Created() => LanguageConfig.Instance.OnChangeLanguage += WriteCost;

    protected override void Destroyed() => LanguageConfig.Instance.OnChangeLanguage -= WriteCost;

    private void WriteCost() => textAverageManaCost.Text = averageManaCost?.ToString("F1", LanguageConfig.Instance.Numbers) ?? "---";

    private void Refuse(int index)
    {
        if (index < usable)
            return;
        var level = 1;
        while (GameLogic.DeckAmount(level) <= index)
            level++;
        whyLocked.Text.SetValue(0, $"{level}");
        whyLocked.Show(slotsButtons[index]);
    }
}
