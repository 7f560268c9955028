using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Arenas;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Tells of a season's end, once: the server forgets it when the player has seen it. Below the leagues, nothing is told.</summary>
internal sealed class LeagueReset : Node
{
    /// <summary>Waits while the player looks at another window.</summary>
    private Window? unseen;

    protected override void Created() => this.Listen<EventMessage>(MessageTypes.SeasonReset, news =>
    {
        unseen?.Destroy();
        unseen = null;
        var profile = ServiceProvider.gameService.ProfileData;
        var (previous, current) = (LeagueData.GetIndexFromTrophies(profile.RatingPreviousSeason), LeagueData.GetIndexFromTrophies(profile.Rating));
        if (previous < 0 || current < 0)
        {
            // To the server, it means that the player knows the new season. While the old one is still shown here, the news wait for
            // the next login.
            if (!SeasonTurn.HasBegun)
                Acknowledge();
            return;
        }

        var canvas = new CanvasLeagueReset(previous, current) { onSeen = Acknowledge };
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
