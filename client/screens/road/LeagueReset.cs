using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Arenas;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Tells of a season's end, once: the server forgets it when the player has seen it.</summary>
internal sealed class LeagueReset : Node
{
    /// <summary>Waits while the player looks at another window.</summary>
    private Window? unseen;

    protected override void Created() => this.Listen<EventMessage>(MessageTypes.SeasonReset, news =>
    {
        unseen?.Destroy();
        var profile = ServiceProvider.gameService.ProfileData;
        var (previous, current) = (LeagueData.GetIndexFromTrophies(profile.RatingPreviousSeason), LeagueData.GetIndexFromTrophies(profile.Rating));
        Window canvas = previous < 0 || current < 0
            ? new CanvasNewSeason { onSeen = Acknowledge }
            : new CanvasLeagueReset(previous, current) { onSeen = Acknowledge };
        unseen = canvas;
        Add(canvas);
        canvas.Show(hideCurrent: false, exclusive: true);

        void Acknowledge()
        {
            unseen = null;
            ServiceProvider.gameService.SendAck(news, news.Date);
        }
    });
}
