using Engine;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A clan in a ranking. A press shows it.</summary>
internal sealed class RankingClanItem : RankingItem<RankClan>
{
    private readonly ImageHSBA ground = new() { Name = "Ground" };
    private readonly ClanEmblemDisplayer emblem = new();
    private readonly Label textName = Kit.Written(size: 30);
    private readonly Label textMembers = Kit.Value("", 24).On(SKTextAlign.Left);
    private readonly Label textRating = Kit.Value("", 28).On(SKTextAlign.Left);
    private readonly ImageHSBA friends = Kit.Icon(Signs.Friends);
    private readonly ImageHSBA cup = Kit.Icon(Treasure.Trophy);
    private RankClan? clan;

    public RankingClanItem(bool showsChange = true) : base(showsChange)
    {
        textName.Wraps = false;
        textName.FitsBox = textMembers.FitsBox = textRating.FitsBox = true;
        var button = new ReboundButton(ground, place.Place(16, 4, 68, 88), emblem.Place(100, 10, 76, 76), textName, friends, textMembers, cup, textRating);
        button.onClick += () => ServiceProvider.gameService.ShowClanProfile(clan!.ClanId);
        Add(button.Fill(bottom: 4));
    }

    public override void Init(RankClan rank, int position)
    {
        base.Init(rank, position);
        clan = rank;
        ground.Sprite = RankGrounds.Of(position, isOwn: rank.ClanId.Equals(ServiceProvider.gameService.ProfileData.ClanId));
        textName.Text = rank.Name;
        if (rank.Name == "")
            emblem.SetEmpty();
        else
            emblem.Show(rank.EmblemIcon, rank.EmblemColor);
        textMembers.Text = $"{rank.Members}/{ConfigData.config.ClanMaxMembers}";
        textRating.Text = $"{rank.Rating}";
    }

    /// <summary>Numbers stand at the right edge, and the name takes what is left.</summary>
    protected override void Resized()
    {
        var right = Width - 12;
        textRating.Place(right - 96, 26, 96, 44);
        cup.Place(right - 140, 28, 40, 40);
        textMembers.Place(right - 226, 26, 76, 44);
        friends.Place(right - 264, 30, 34, 34);
        textName.Place(190, 26, right - 274 - 190, 44);
    }
}
