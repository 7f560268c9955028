using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>One of two rewards, to be chosen.</summary>
internal sealed class PrizeOption : ReboundButton
{
    private static readonly Sprite gold = new(static (canvas, rect) => Stalls.Ware(canvas, rect, Palette.Gold, 84)) { IsCostly = true };
    private static readonly Sprite sky = new(static (canvas, rect) => Stalls.Ware(canvas, rect, Palette.Sky, 84)) { IsCostly = true };

    public PrizeOption(PotentialReward reward, bool isFirst)
    {
        Reward = reward;
        var view = new RewardDisplayer();
        view.Initialize(reward);
        Body.Add(new ImageHSBA(isFirst ? gold : sky), view.Place(148, 26, 244, 244), Kit.Title(NameOf(reward), 38).Place(20, 300, 500, 60));
    }

    public PotentialReward Reward { get; }

    /// <summary>What kind of thing it is, where its name doesn't say it.</summary>
    public static Words? KindOf(PotentialReward reward) => reward.Content switch
    {
        ContentTypes.Emote => Words.PrizeEmote,
        ContentTypes.TowerSkin => Words.PrizeTowers,
        ContentTypes.TeamColor => Words.PrizeColour,
        _ => null,
    };

    /// <summary>Whether the player has to put it on first. An emote can be used as soon as it is there.</summary>
    public static bool IsWorn(PotentialReward reward) => reward.Content is ContentTypes.TowerSkin or ContentTypes.TeamColor or ContentTypes.Avatar;

    public static void PutOn(PotentialReward reward)
    {
        var game = ServiceProvider.gameService;
        if (reward.Content == ContentTypes.TowerSkin)
            game.ChangeTowerSkin(reward.Type);
        else if (reward.Content == ContentTypes.TeamColor)
            game.ChangeProfile(reward.Type, game.ProfileData.Avatar);
        else
            game.ChangeProfile(game.ProfileData.TeamColor, reward.Type);
    }

    public static Words? NameOf(PotentialReward reward) => reward.Content switch
    {
        ContentTypes.TeamColor when ConfigExtraData.TryGetTeamColor(reward.Type, out var color) => color.colorName,
        ContentTypes.Avatar => Words.PrizeFace,
        _ => ConfigExtraData.NameOf(reward.Content, reward.Type),
    };
}
