using Engine;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A player in a ranking. A press shows the profile.</summary>
internal sealed class RankingPlayerItem : RankingItem<RankPlayer>
{
    private readonly int passSeason;
    private readonly PlayerLine line;

    /// <param name="passSeason">Whose passes make names golden, for the winners of a season that is over; 0 for the running one.</param>
    public RankingPlayerItem(bool showsChange = true, int passSeason = 0) : base(showsChange)
    {
        this.passSeason = passSeason;
        line = new(place);
        Add(line.Fill());
    }

    public override void Init(RankPlayer rank, int position)
    {
        base.Init(rank, position);
        var own = ServiceProvider.gameService.ProfileData;
        var isOwn = rank.PlayerId.Equals(own.PlayerId);
        line.Ground.Sprite = RankGrounds.Of(position, isOwn);
        // What the player has just changed is seen here at once, what the ranking was made for stays.
        if (passSeason > 0)
            line.Show(rank, hasPass: rank.PassSeasonNumber == passSeason);
        else if (isOwn)
            line.Show(own);
        else
            line.Show(rank);
    }
}
