using Engine;
using Language;
using Look;
using Simulation.Arenas;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The head of a player's profile: face, name, country, trophies, and the arena or league.</summary>
public sealed class DisplayPlayerData : UI
{
    private readonly AvatarDisplayer avatarDisplayer = new();
    private readonly TextPlayerName textName = new(40);
    private readonly ImageHSBA imageFlag = new();
    private readonly Label textShortId = new("", 26, Palette.QuietOnPaper) { Align = SKTextAlign.Left };
    private readonly Label textThropies = new("", 34, Palette.Gold.Light) { Align = SKTextAlign.Left, Outline = Palette.Ink };
    private readonly Label textLevel = Kit.BrightValue("", 26);
    private readonly ImageHSBA imageRank = new();
    private readonly LanguageUpdater textArenaLevel = Kit.Title(Words.Arena, 26);

    public DisplayPlayerData()
    {
        this.High(146);
        Add(avatarDisplayer.Place(0, 0, 142, 142), Kit.Icon(Signs.Star).Place(-16, 90, 60, 60), textLevel.Place(-16, 92, 60, 60),
            textName.Place(158, 0, 230, 56), imageFlag.Place(160, 62, 42, 28), textShortId.Place(210, 60, 160, 32),
            Kit.Icon(Treasure.Trophy).Place(156, 96, 48, 48), textThropies.Place(208, 100, 160, 40), imageRank, textArenaLevel);
    }

    public AvatarDisplayer Avatar => avatarDisplayer;

    public void Refresh(ProfileData profileData)
    {
        avatarDisplayer.Initialize(null, profileData.Avatar, profileData.TeamColor);
        textName.SetName(profileData.Name, profileData.HasPass);
        imageFlag.Sprite = ConfigExtraData.CountryOf(profileData.CountryCode)?.m_flag;
        imageFlag.Active = imageFlag.Sprite != null;
        textShortId.Place(imageFlag.Active ? 210 : 160, 60, 160, 32);
        textShortId.Text = $"#{profileData.ShortId}";
        textThropies.Text = $"{profileData.Rating}";
        textLevel.Text = $"{profileData.Level}";

        var league = LeagueData.GetIndexFromTrophies(profileData.Rating);
        textArenaLevel.Active = league == -1;
        textArenaLevel.PostText = $" {profileData.ArenaLevel + 1}";
        if (league != -1 && ConfigExtraData.TryGetLeague(LeagueData.List[league].PrefabDataID, out var leaguePrefabData))
        {
            imageRank.Sprite = leaguePrefabData.leagueImage;
        }
        else if (profileData.ArenaLevel < ArenaData.arenasByLevel.Count
            && ConfigExtraData.TryGetArena(ArenaData.arenasByLevel[profileData.ArenaLevel].Type, out var arenaPrefabData))
        {
            imageRank.Sprite = arenaPrefabData.arenaImage;
        }
    }

    protected override void Resized()
    {
        imageRank.Place(Width - 170, 0, 170, 142);
        textArenaLevel.Place(Width - 170, 112, 170, 34);
    }
}
