using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Arenas;

namespace OrvClient.UI;

/// <summary>How much of what may be given in a day has been given, and when the next one begins.</summary>
internal sealed class PopupMessageLimitDonations : Node
{
    private const int Day = 86400;

    private readonly Hint hint = Kit.Hint(Words.GivenToday);

    public PopupMessageLimitDonations() => Add(hint);

    protected override void Created() => this.Listen<PopupMessageMenuData>(MessageTypes.ShowClanDonationLimit, Show);

    private void Show(PopupMessageMenuData data)
    {
        var game = ServiceProvider.gameService;
        if (game.ClanData == null || data.rectTransform is not { ActiveInTree: true } at)
            return;
        var left = Math.Max(0, Day - TimerUtils.SecondsSince(game.ClanData.LastDayReset) % Day);
        hint.Text.SetValue(0, $"{game.ProfileData.DayDonations}/{ArenaData.arenasByLevel[game.ProfileData.ArenaLevel].DailyDonationLimit}");
        hint.Text.PostText = $"<br>{Words.NewDayIn.GetText()} {TimerUtils.ConvertSecondsToText(left).Trim()}";
        hint.Show(at);
    }
}
