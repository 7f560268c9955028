using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>Shows a tip, and another one at each press. New players are told first how to play.</summary>
public sealed class ButtonTips : ReboundButton
{
    private static readonly Words[] wordTips =
        [Words.TipElixir, Words.TipAir, Words.TipOven, Words.TipWait, Words.TipTiers, Words.TipChest, Words.TipClan, Words.TipBank];

    private static readonly Words[] firstTips = [Words.TipPlay, Words.TipWin];

    private readonly Words[] order = [.. wordTips];
    private readonly ImageHSBA icon = new(Signs.Info) { Name = "Icon" };
    private readonly LanguageUpdater language = Kit.Text(null, 26);
    private int index = -1;

    public ButtonTips()
    {
        Random.Shared.Shuffle(order);
        Body.Add(new ImageHSBA(Sprites.Bubble) { Name = "Bubble" }, icon, language);
        onClick += ShowNext;
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.LoginSucceeded, OnLogin);
    }

    protected override void Resized()
    {
        icon.Place(20, Height / 2 - 28, 56, 56);
        language.Fill(left: 88, right: 24);
    }

    private void OnLogin()
    {
        var battles = ServiceProvider.gameService.ProfileData.BattlePlayed;
        if (battles < firstTips.Length)
            language.Word = firstTips[battles];
        else
            ShowNext();
    }

    private void ShowNext()
    {
        index = (index + 1) % order.Length;
        var (tip, config) = (order[index], ConfigData.config);
        if (tip == Words.TipTiers)
            language.SetValues([$"{config.CrownsPerTier}", $"{config.GemPerTier}"]);
        if (tip == Words.TipBank)
            language.SetValues([$"{SeasonData.Current?.Tiers.Count - 1}", $"{config.CrownsPerTier}", $"{config.BankGoldTier}"]);
        language.Word = tip;
    }
}
