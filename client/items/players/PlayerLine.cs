using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Arenas;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// One player in a list: face and level, name and country, clan, league and trophies. What the list doesn't know stays
/// away. A press shows the profile, unless the list sets another onClick.
/// </summary>
public sealed class PlayerLine : ReboundButton
{
    private const float Face = 76;
    private const float Gap = 12;

    private readonly Node? before;
    private readonly Node? beside;
    private readonly AvatarDisplayer avatar = new();
    private readonly ImageHSBA star = Kit.Icon(Signs.Star, Face / 2);
    private readonly Label textLevel = Kit.BrightValue("", 19);
    private readonly TextPlayerName textName = new(28);
    private readonly ImageHSBA flag = new() { Name = "Flag" };
    private readonly ClanEmblemDisplayer emblem = new();
    private readonly ImageHSBA league = new() { Name = "League" };
    private readonly ImageHSBA cup = Kit.Icon(Treasure.Trophy, 40);
    private readonly Label textRating = Kit.Value("", 28).On(SKTextAlign.Left);
    private GuidMessage? playerId;

    /// <param name="before">Stands before the face: a place in a ranking.</param>
    /// <param name="beside">Stands behind the name: what else counts in this list.</param>
    public PlayerLine(Node? before = null, Node? beside = null)
    {
        (this.before, this.beside) = (before, beside);
        this.High(96);
        textRating.FitsBox = true;
        Body.Add(Ground, avatar, star, textLevel, textName, flag, emblem, Below, league, cup, textRating);
        if (before != null)
            Body.Add(before);
        if (beside != null)
            Body.Add(beside);
        onClick += () =>
        {
            if (playerId is { IsEmpty: false } id)
                ServiceProvider.gameService.ShowPlayerProfile(id.Guid);
        };
    }

    /// <summary>Replaced to mark the player's own line, or the first in a ranking.</summary>
    public ImageHSBA Ground { get; } = new(Sprites.Row()) { Name = "Ground" };

    /// <summary>The clan, below the name. See <see cref="Say"/>.</summary>
    public Label Below { get; } = new("", 22, Palette.QuietOnPaper) { Align = SKTextAlign.Left, FitsBox = true, MinFontSize = 14 };

    public void Show(ProfileData player) => Show(
        player.PlayerId, player.Name, player.HasPass, player.Avatar, player.TeamColor, player.ClanName, player.EmblemIcon, player.EmblemColor,
        player.CountryCode, player.Level, player.Rating);

    /// <param name="hasPass">Of the season that the list is about.</param>
    public void Show(RankPlayer player, bool hasPass) => Show(
        player.PlayerId, player.Name, hasPass, player.Avatar, player.TeamColor, player.ClanName, player.EmblemIcon, player.EmblemColor,
        player.CountryCode, player.Level, player.Rating);

    /// <summary>The sender of a letter, of whom less is known.</summary>
    public void Show(PlayerDisplayInfo player) => Show(
        player.PlayerId, player.Name, player.HasPass, player.Avatar, player.TeamColor, player.ClanName, player.EmblemIcon, player.EmblemColor);

    /// <summary>Says something else in place of the clan: a rank, the time since the last visit.</summary>
    public void Say(string text)
    {
        Below.Literal = false;
        Below.Text = text;
        emblem.Active = false;
        Resized();
    }

    protected override void Resized()
    {
        var left = 16f;
        if (before != null)
        {
            before.Place(left, (Height - before.Height) / 2, before.Width, before.Height);
            left += before.Width + Gap;
        }

        var top = (Height - Face) / 2 - 2;
        avatar.Place(left, top, Face, Face);
        star.Place(left - 12, top + Face * 0.6f, 38, 38);
        textLevel.Place(left - 12, top + Face * 0.62f, 38, 38);
        left += Face + Gap + 4;

        var right = Width - 20;
        if (cup.Active)
        {
            textRating.Place(right - 72, Height / 2 - 24, 72, 44);
            cup.Place(right - 116, Height / 2 - 22, 40, 40);
            right -= 116 + Gap / 2;
            // Also kept free without a league, so that columns stay columns.
            league.Place(right - 60, Height / 2 - 32, 60, 60);
            right -= 60 + Gap;
        }

        // The line below passes under it.
        beside?.Place(right - beside.Width, top, beside.Width, beside.Height);
        var room = right - left;
        var name = Math.Min(textName.PreferredWidth + 4, room - (flag.Active ? 42 : 0) - (beside?.Width + Gap ?? 0));
        textName.Place(left, top, name, 38);
        flag.Place(left + name + 8, top + 8, 33, 22);
        emblem.Place(left - 2, top + 40, 34, 34);
        var indent = emblem.Active ? 38 : 0;
        Below.Place(left + indent, top + 42, room - indent, 30);
    }

    private void Show(
        GuidMessage id, string name, bool hasPass, int face, int color, string clan, int emblemIcon, int emblemColor,
        string country = "", int level = 0, int? rating = null)
    {
        playerId = id;
        avatar.Initialize(null, face, color);
        textName.SetName(name, hasPass);
        star.Active = textLevel.Active = level > 0;
        textLevel.Text = $"{level}";
        flag.Sprite = ConfigExtraData.CountryOf(country)?.m_flag;
        flag.Active = flag.Sprite != null;

        emblem.Active = true;
        if (clan != "")
            emblem.Show(emblemIcon, emblemColor);
        else
            emblem.SetEmpty();
        Below.Literal = true;
        Below.Text = clan != "" ? clan : Words.NoClan.GetText();

        cup.Active = textRating.Active = rating != null;
        textRating.Text = $"{rating}";
        var index = rating is { } trophies ? LeagueData.GetIndexFromTrophies(trophies) : -1;
        league.Sprite = index != -1 && ConfigExtraData.TryGetLeague(LeagueData.List[index].PrefabDataID, out var looks) ? looks.leagueImage : null;
        league.Active = league.Sprite != null;
        Resized();
    }
}
