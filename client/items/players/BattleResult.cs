using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// One battle: who fought with which cards, how it ended, and the way to see it again. Its colour tells the end, or that it
/// was a friendly battle or practice.
/// </summary>
public sealed class BattleResult : DynamicScrollObject<MatchEnded>, IPointerClick
{
    private readonly ImageHSBA containerImage = new(Sprites.Row());
    private readonly Side[] playersVisual = [new(isLeft: true), new(isLeft: false)];
    private readonly ImageHSBA ribbon = new();
    private readonly LanguageUpdater battleState = Kit.Title(null, 26);
    private readonly ImageHSBA clock = Kit.Icon(Signs.Clock);
    private readonly LanguageUpdater battleTime = Kit.Text(Words.Ago, 24).On(SKTextAlign.Left);
    private readonly Label textsScore = Kit.BrightValue("", 48);
    private readonly BlockButton replayButton = Kit.Button(Words.WatchReplay, Signs.Replay);
    private readonly LanguageUpdater textReplayUnavailable = Kit.QuietText(Words.ReplayUnavailable, 22).On(SKTextAlign.Right);
    private MatchEnded? match;

    /// <summary>The player has pressed the row beside everything that has a meaning of its own.</summary>
    public Action<MatchEnded>? onClick;

    public BattleResult()
    {
        this.High(374);
        replayButton.Label.FontSize = 28;
        battleState.FitsBox = true;
        Add(containerImage, playersVisual[0], playersVisual[1], ribbon, battleState, textsScore, clock, battleTime, replayButton, textReplayUnavailable);
        replayButton.onClick += () => ServiceProvider.gameService.GetReplay(match!.MatchId);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (match == null || onClick == null)
            return;
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        onClick(match);
    }

    public override void UpdateScrollObject(MatchEnded item, int index)
    {
        base.UpdateScrollObject(item, index);
        Init(item, setPlayerLeftSide: true);
    }

    /// <param name="setPlayerLeftSide">Puts the own player first, also in the result itself, and says who has won.</param>
    public void Init(MatchEnded matchEnded, bool setPlayerLeftSide)
    {
        match = matchEnded;
        var results = matchEnded.Results;
        var own = results.ToList().FindIndex(static result => result.Profile.PlayerId.Equals(ServiceProvider.gameService.ProfileData.PlayerId));
        if (setPlayerLeftSide && own > 0)
            (results[0], results[own]) = (results[own], results[0]);
        if (results.Count < 2)
            return;

        var isRanked = matchEnded.MatchType == Const.NORMALBATTLE_MATCH;
        for (var i = 0; i < playersVisual.Length; i++)
            playersVisual[i].Show(results[i], isRanked);
        var (left, right) = (results[0].Points, results[1].Points);
        textsScore.Text = $"{left} - {right}";

        var (word, tone, ground) = left == right ? (Words.Draw, Palette.Sky, Talk.Wish)
            : left > right ? (Words.Victory, Palette.Green, Talk.Welcome) : (Words.Defeat, Palette.Red, Talk.Bad);
        battleState.Active = ribbon.Active = setPlayerLeftSide;
        battleState.Word = word;
        ribbon.Sprite = Sprites.Row(tone);
        containerImage.Sprite = Sprites.Row(matchEnded.MatchType switch
        {
            Const.FRIENDLYBATTLE_MATCH => Talk.Challenge,
            Const.UNRANKEDBATTLE_MATCH => Talk.Feast,
            _ => setPlayerLeftSide ? ground : null,
        });

        battleTime.SetValue(0, TimerUtils.Age(matchEnded.BattleStart));
        replayButton.Active = matchEnded.ReplayVersion == Const.CurrentReplayVersion;
        textReplayUnavailable.Active = !replayButton.Active;
        Resized();
    }

    protected override void Resized()
    {
        var half = Width / 2;
        playersVisual[0].Place(0, 0, half, 290);
        playersVisual[1].Place(half, 0, half, 290);
        ribbon.Place(half - 66, 12, 132, 42);
        battleState.Place(half - 58, 12, 116, 38);
        textsScore.Place(half - 74, ribbon.Active ? 56 : 32, 148, 56);
        clock.Place(18, 310, 34, 34);
        battleTime.Place(60, 296, half - 80, 60);
        replayButton.Place(Width - 226, 290, 210, 72);
        textReplayUnavailable.Place(Width - 296, 296, 276, 60);
    }

    /// <summary>A player with the cards of that battle. A press on the face shows the profile, one on the clan the clan.</summary>
    private sealed class Side : Node
    {
        private const int InRow = 4;
        private const float Face = 84;

        private readonly bool isLeft;
        private readonly AvatarDisplayer avatar = new();
        private readonly ImageHSBA star = Kit.Icon(Signs.Star);
        private readonly Label textLevel = Kit.BrightValue("", 21);
        private readonly TextPlayerName textPlayerName = new(26);
        private readonly ClanEmblemDisplayer emblem = new();
        private readonly Label textClanName = new("", 20, Palette.QuietOnPaper) { Literal = true, FitsBox = true };
        private readonly ReboundButton clanButton;
        private readonly Label textPlayerRanting = new("", 23, Palette.TextOnPaper);
        private readonly Label textPlayerDeltaRating = new("", 23);
        private readonly Row trophies = new();
        private readonly ImageHSBA sheet = new(Sprites.Row());
        private readonly BasicCardDisplay[] deck = [.. Enumerable.Range(0, 8).Select(static _ => new BasicCardDisplay())];
        private GuidMessage? clan;

        public Side(bool isLeft)
        {
            this.isLeft = isLeft;
            textPlayerName.Align = textClanName.Align = isLeft ? SKTextAlign.Left : SKTextAlign.Right;
            trophies.Alignment = isLeft ? Alignment.MiddleLeft : Alignment.MiddleRight;
            trophies.Add(Kit.Icon(Treasure.Trophy, 28), textPlayerRanting, textPlayerDeltaRating);
            clanButton = new(emblem, textClanName) { TouchSize = 44 };
            clanButton.onClick += () => ServiceProvider.gameService.ShowClanProfile(clan!.Guid);
            Add(avatar, star, textLevel, textPlayerName, clanButton, trophies, sheet);
            Add(deck);
            foreach (var card in deck)
                card.Text.MinFontSize = 22;
        }

        public void Show(MatchResult result, bool isRanked)
        {
            var profile = result.Profile;
            avatar.Initialize(_ => ServiceProvider.gameService.ShowPlayerProfile(profile.PlayerId.Guid), profile.Avatar, profile.TeamColor);
            star.Active = textLevel.Active = profile.Level > 0;
            textLevel.Text = $"{profile.Level}";
            textPlayerName.SetName(profile.Name, profile.HasPass);
            clan = profile.ClanId;
            clanButton.Touchable = profile.ClanName != "" && clan is { IsEmpty: false };
            if (profile.ClanName == "")
                emblem.SetEmpty();
            else
                emblem.Show(profile.EmblemIcon, profile.EmblemColor);
            textClanName.Text = profile.ClanName == "" ? Words.NoClan.GetText() : profile.ClanName;
            textPlayerRanting.Text = $"{profile.Rating}";
            textPlayerDeltaRating.Active = isRanked;
            textPlayerDeltaRating.Text = result.RatingDelta > 0 ? $"+{result.RatingDelta}" : $"{result.RatingDelta}";
            textPlayerDeltaRating.Color = result.RatingDelta switch { > 0 => Palette.Green.Deep, < 0 => Palette.Red.Shade, _ => SKColors.White };
            textPlayerDeltaRating.Outline = result.RatingDelta == 0 ? Palette.Ink : null;
            // Without a sign before it, a 0 would pass for the trophies' last digit.
            trophies.Spacing = result.RatingDelta == 0 ? 12 : 5;
            for (var i = 0; i < deck.Length; i++)
            {
                deck[i].Active = i < result.Deck.Count;
                if (i < result.Deck.Count)
                    deck[i].Init(result.Deck[i], null);
            }

            Resized();
        }

        protected override void Resized()
        {
            // What lies between the face and the score.
            var room = Width - 112 - 76;
            var text = isLeft ? 112f : 76;
            var face = isLeft ? 18 : Width - 18 - Face;
            avatar.Place(face, 14, Face, Face);
            var level = isLeft ? face - 13 : face + Face - 29;
            star.Place(level, 64, 42, 42);
            textLevel.Place(level, 66, 42, 42);
            textPlayerName.Place(text, 10, room, 34);
            clanButton.Place(text, 42, room, 26);
            emblem.Place(isLeft ? -2 : room - 25, 0, 27, 27);
            textClanName.Fill(left: isLeft ? 30 : 0, right: isLeft ? 0 : 30);
            // Beside the score's lower half there is a little more room.
            trophies.Place(isLeft ? text : text - 16, 68, room + 16, 34);

            // A sheet for each deck keeps sixteen cards apart.
            var (left, width) = (isLeft ? 14f : 5, Width - 19);
            sheet.Place(left, 110, width, 174);
            var step = (width - 16) / InRow;
            for (var i = 0; i < deck.Length; i++)
                deck[i].Place(left + 9 + i % InRow * step, 116 + i / InRow * 80, step - 3, 78);
        }
    }
}
