using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Seasons;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The time to a date that the server has set. It runs by itself, and follows the date when that is moved.</summary>
public sealed class DateCountdown : Countdown
{
    private readonly Func<uint> date;
    private uint shownDate;

    private DateCountdown(Func<uint> date, float fontSize) : base(fontSize) => this.date = date;

    /// <summary>Tells the text after each change, for sentences that hold it.</summary>
    public Action<string>? onUpdate;

    public static DateCountdown ToNextDay(float fontSize = 30) => new(static () => ServiceProvider.gameService.PlayerData.NextDayCycleTime, fontSize);

    public static DateCountdown ToSeasonEnd(float fontSize = 30) => new(static () => SeasonData.Current.EndDate, fontSize);

    protected override void Created() => this.Listen(MessageTypes.UpdateData, OnUpdateData);

    protected override void Appeared() => Begin();

    private void OnUpdateData()
    {
        if (ActiveInTree && date() != shownDate)
            Begin();
    }

    private void Begin()
    {
        shownDate = date();
        Start((int)Math.Max(shownDate - (long)Const.DateTimeToSeconds(ServiceProvider.gameService.Date), 0), onUpdate: _ => onUpdate?.Invoke(Text));
    }
}
