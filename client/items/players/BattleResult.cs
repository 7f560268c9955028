using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One battle of the log: who fought with which cards, how it ended, and the way to see it again.</summary>
public sealed class BattleResult : DynamicScrollObject<MatchEnded>
{
    private const int Normal = Const.NORMALBATTLE_MATCH;

    private readonly ImageHSBA containerImage = new(Sprites.Row());
    private readonly Side[] playersVisual = [new(), new()];
    private readonly LanguageUpdater battleState = Kit.Title(null, 30);
    private readonly LanguageUpdater battleTime = Kit.QuietText(Words.Ago, 22);
    private readonly Label textsScore = Kit.BrightValue("", 44);
    private readonly BlockButton replayButton = Kit.Button(Words.WatchReplay, Signs.Film);
    private readonly LanguageUpdater textReplayUnavailable = Kit.QuietText(Words.ReplayUnavailable, 20);
    private string matchId = "";

    public BattleResult()
    {
        this.High(346);
        replayButton.Label.FontSize = 26;
        Add(containerImage, playersVisual[0], playersVisual[1], battleState, textsScore, battleTime, replayButton, textReplayUnavailable);
        replayButton.onClick += () => ServiceProvider.gameService.GetReplay(matchId);
    }

    public override void UpdateScrollObject(MatchEnded item, int index)
    {
        base.UpdateScrollObject(item, index);
        Init(item, setPlayerLeftSide: true);
    }

    /// <param name="setPlayerLeftSide">Puts the own player first and says who has won.</param>
    public void Init(MatchEnded matchEnded, bool setPlayerLeftSide)
    {
        containerImage.Sprite = Sprites.Row(matchEnded.MatchType switch
        {
            Const.FRIENDLYBATTLE_MATCH => Bubbles.Hint,
            Const.UNRANKEDBATTLE_MATCH => Bubbles.Own,
            _ => null,
        });

        var results = matchEnded.Results.ToList();
        if (setPlayerLeftSide && results.FindIndex(static result => result.Profile.PlayerId.Equals(ServiceProvider.gameService.ProfileData.PlayerId)) is > 0 and var own)
            (results[0], results[own]) = (results[own], results[0]);
        if (results.Count < 2)
            return;

        for (var i = 0; i < playersVisual.Length; i++)
            playersVisual[i].Show(results[i], showsRating: matchEnded.MatchType == Normal);
        var (left, right) = (results[0].Points, results[1].Points);
        textsScore.Text = $"{left} - {right}";

        battleState.Active = setPlayerLeftSide;
        (battleState.Word, battleState.Color) = left == right ? (Words.Draw, Palette.Sky.Light)
            : left > right ? (Words.Victory, Palette.Gold.Light) : (Words.Defeat, Palette.Red.Light);
        var passed = ServiceProvider.gameService.Date - Const.SecondsToDateTime(matchEnded.BattleStart);
        battleTime.SetValue(0, TimerUtils.ConvertSecondsToText((int)passed.TotalSeconds).Trim());

        matchId = matchEnded.MatchId;
        replayButton.Active = matchEnded.ReplayVersion == Const.CurrentReplayVersion;
        textReplayUnavailable.Active = !replayButton.Active;
    }

    protected override void Resized()
    {
        var half = Width / 2;
        playersVisual[0].Place(14, 10, half - 74, 240);
        playersVisual[1].Place(half + 60, 10, half - 74, 240);
        battleState.Place(half - 56, 10, 112, 40);
        battleState.FitsBox = true;
        textsScore.Place(half - 66, 56, 132, 60);
        battleTime.Place(16, 268, half - 40, 60);
        replayButton.Place(half + 40, 260, half - 56, 74);
        textReplayUnavailable.Place(half, 268, half - 20, 60);
    }

    /// <summary>A player with the cards of that battle. A press on the head shows the profile.</summary>
    private sealed class Side : Node
    {
        private const int InRow = 4;

        private readonly AvatarDisplayer avatar = new();
        private readonly TextPlayerName textPlayerName = new(26);
        private readonly Label textClanName = new("", 20, Palette.QuietOnPaper) { Literal = true, Align = SKTextAlign.Left, FitsBox = true };
        private readonly Label textPlayerRanting = new("", 24, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };
        private readonly Label textPlayerDeltaRating = new("", 24) { Align = SKTextAlign.Left, Outline = Palette.Ink, FitsBox = true };
        private readonly BasicCardDisplay[] deck = [.. Enumerable.Range(0, 8).Select(static _ => new BasicCardDisplay())];

        public Side()
        {
            Add(avatar.Place(0, 4, 84, 84), textPlayerName, textClanName);
            Add(Kit.Icon(Treasure.Trophy).Place(90, 60, 32, 32), textPlayerRanting.Place(126, 62, 60, 28), textPlayerDeltaRating);
            Add(deck);
        }

        public void Show(MatchResult result, bool showsRating)
        {
            var profile = result.Profile;
            avatar.Initialize(_ => ServiceProvider.gameService.ShowPlayerProfile(profile.PlayerId.Guid), profile.Avatar, profile.TeamColor);
            textPlayerName.SetName(profile.Name, profile.HasPass);
            textClanName.Text = profile.ClanName == "" ? Words.NoClan.GetText() : RTLTextDetector.TypedText(profile.ClanName);
            textPlayerRanting.Text = $"{profile.Rating}";
            textPlayerDeltaRating.Active = showsRating;
            textPlayerDeltaRating.Text = result.RatingDelta > 0 ? $"+{result.RatingDelta}" : $"{result.RatingDelta}";
            textPlayerDeltaRating.Color = result.RatingDelta > 0 ? Palette.Green.Light : result.RatingDelta < 0 ? Palette.Red.Light : SKColors.White;
            for (var i = 0; i < deck.Length; i++)
            {
                deck[i].Active = i < result.Deck.Count;
                if (i < result.Deck.Count)
                    deck[i].Init(result.Deck[i], Words.ShortLevel);
            }
        }

        protected override void Resized()
        {
            textPlayerName.Place(92, 4, Width - 98, 32);
            textClanName.Place(92, 34, Width - 98, 26);
            textPlayerDeltaRating.Place(190, 62, Width - 190, 28);
            var width = Width / InRow;
            for (var i = 0; i < deck.Length; i++)
                deck[i].Place(i % InRow * width - 2, 88 + i / InRow * 76, width + 2, 78);
        }
    }
}
