using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A player in a ranking. A press shows the profile.</summary>
internal sealed class RankingPlayerItem : RankingItem<RankPlayer>
{
    private readonly int passSeason;
    private readonly PlayerLine line;
    private RankPlayer? ownRank;

    /// <param name="passSeason">Whose passes make names golden, for the winners of a season that is over; 0 for the running one.</param>
    public RankingPlayerItem(bool showsChange = true, int passSeason = 0) : base(showsChange)
    {
        this.passSeason = passSeason;
        line = new(place);
        Add(line.Fill());
    }

    private static ProfileData Profile => ServiceProvider.gameService.ProfileData;

    private bool IsSeasonWinners => passSeason > 0;

    public override void Init(RankPlayer rank, int position)
    {
        base.Init(rank, position);
        ownRank = rank.PlayerId.Equals(Profile.PlayerId) ? rank.Clone() : null;
        line.Ground.Sprite = RankGrounds.Of(position, isOwn: ownRank != null);
        if (ownRank != null)
            ShowOwn();
        else
            line.Show(rank, IsSeasonWinners ? rank.PassSeasonNumber == passSeason : rank.HasPass);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.UpdateData, OnProfileChanged);
        this.Listen(MessageTypes.RefreshClan, OnProfileChanged);
    }

    protected override void Appeared() => ShowOwn();

    /// <summary>A winner's new name is seen when the list is opened again.</summary>
    private void OnProfileChanged() => ShowOwn(keepsName: IsSeasonWinners);

    /// <summary>Shows the player's present looks, level and clan in the own row; place and trophies stay.</summary>
    private void ShowOwn(bool keepsName = false)
    {
        if (ownRank == null)
            return;
        if (!keepsName)
            ownRank.Name = Profile.Name;
        (ownRank.Level, ownRank.Avatar, ownRank.TeamColor) = (Profile.Level, Profile.Avatar, Profile.TeamColor);
        (ownRank.ClanName, ownRank.ClanIcon) = (Profile.ClanName, Profile.ClanIcon);
        line.Show(ownRank, IsSeasonWinners ? ownRank.PassSeasonNumber == passSeason : Profile.HasPass);
    }
}
