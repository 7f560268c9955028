using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>How a friendly battle has ended.</summary>
internal sealed class ChatDisplayerBattleResult : ChatDisplayerVersus
{
    private static readonly Sprite line = new((canvas, rect) =>
    {
        using var path = Brush.Box(rect, rect.Height / 2);
        new Brush(canvas).Fill(path, Palette.Ivory.Shade);
    }, margin: 0);

    private readonly Chat lastChat;
    private readonly Label date = Quiet("");

    public ChatDisplayerBattleResult(Chat chat)
    {
        lastChat = chat;
        var matchEnded = chat.MatchEnded;
        Lie(190, Palette.Ivory);
        if (matchEnded.Results is [var left, var right, ..])
        {
            SetPlayers(left.Profile, right.Profile, 18);
            Add(Kit.Icon(Swords(left.Profile, right.Profile)).Place(RowWidth / 2 - 28, 8, 56, 56),
                Kit.BrightValue($"{left.Points} - {right.Points}", 46).Place(RowWidth / 2 - 90, 58, 180, 50));
        }

        var (info, watch) = (new BlockButton(Palette.Ivory, null, Signs.Info, isRound: true), Kit.Button(Words.WatchReplay, Signs.Replay));
        watch.Label.FontSize = 26;
        info.onClick += () => MessageManager.SendMessage(MessageTypes.ShowCanvasBattleResult, matchEnded);
        watch.onClick += () => ServiceProvider.gameService.GetReplay(matchEnded.MatchId);
        var isPlayable = matchEnded.ReplayVersion == Const.CurrentReplayVersion;
        Add(new ImageHSBA(line).Place(20, 112, RowWidth - 40, 3),
            date.Place(24, 124, 130, 44), Kit.Icon(Signs.Watch).Place(160, 130, 32, 32), Quiet($"{matchEnded.ViewCount}").Place(198, 124, 80, 44),
            info.Place(404, 116, 60, 64),
            isPlayable ? watch.Place(476, 116, 204, 64) : Kit.QuietText(Words.ReplayUnavailable, 20).Place(476, 124, 204, 44));
        ShowAge();
    }

    public override bool IsMessage => true;

    /// <summary>The running battle's row gives way.</summary>
    public override void OnAdded() => MessageManager.SendMessage(
        MessageTypes.OnFriendlyMatchEnded, new MatchDataMessage(lastChat.MatchEnded.MatchId, lastChat.MatchEnded.MatchType), now: true);

    public override void ShowAge() => date.Text = TimerUtils.Age(lastChat.DateTime);

    private static Sprite Swords(ProfileData left, ProfileData right) =>
        Sprite.Of((Left: ToneOf(left), Right: ToneOf(right)), static hilts => Sprite.Icon(Stats.Duel(hilts.Left, hilts.Right)));

    private static Tone? ToneOf(ProfileData player) => ConfigExtraData.TryGetTeamColor(player.TeamColor, out var team) ? team.tone : null;
}
