using Engine;
using Look;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Inventory;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// Where the menu hands over. By now <see cref="ServiceProvider.battleService"/> holds the battle's message, and the
/// pictures of its arena, towers and cards are in <see cref="ConfigExtraData"/>.
/// </summary>
public static class BattleScene
{
    public static Scene Live => new("Battle", static () => Open(new BattleManager()), Prepare);

    public static Scene Replay => new("Replay", static () => Open(new ReplayManager()), Prepare);

    /// <summary>All that would hold up a frame when it is seen or heard for the first time.</summary>
    private static void Prepare(IProgress<float> progress)
    {
        // The player's own and those that everybody has. Nobody waits for them: they are ready before there is something to say.
        var emotes = ServiceProvider.gameService.PlayerData.EmoteDeck.Where(static emote => emote >= 0)
            .Concat(EmoteData.List.Where(static emote => emote.GiveAtStart).Select(static emote => emote.Type)).Distinct().ToArray();
        _ = Task.Run(() => BakeEmotes(emotes));
        Action[] works =
        [
            static () => Reels.Load(Cards),
            static () => _ = Music.Battle,
            static () => _ = Music.Overtime,
            static () => _ = Sounds.Countdown,
            static () => _ = new[] { Sounds.TowerFalls, Sounds.Explosion, Sounds.Thunder, Sounds.ArrowRain, Sounds.Victory, Sounds.Defeat, Sounds.Draw },
            BakeHand,
        ];
        var done = 0;
        // All are on their way before the first begins to share its own work among the processors.
        Parallel.Invoke([.. works.Select<Action, Action>(work => () =>
        {
            work();
            progress.Report(Interlocked.Increment(ref done) / (float)works.Length);
        })]);
    }

    private static void BakeEmotes(int[] emotes)
    {
        foreach (var emote in emotes)
        {
            if (ConfigExtraData.TryGetEmote(emote, out var record))
                _ = record.active.Frames;
        }
    }

    private static BattleManagerBase Open(BattleManagerBase battle)
    {
        battle.Wardrobe.ReleaseUndressed();
        return battle;
    }

    /// <summary>Those of both decks.</summary>
    private static IEnumerable<int> Cards =>
        ServiceProvider.battleService.BattleMessage.BattleConfig.PlayerInfos.SelectMany(static player => player.Deck).Select(static card => card.Type).Distinct();

    private static void BakeHand()
    {
        var service = ServiceProvider.battleService;
        var players = service.BattleMessage.BattleConfig.PlayerInfos;
        var player = players.First(info => info.PlayerId == service.PlayerId);
        var cloth = BattleHudController.ColorsOf(player, players.First(info => info != player)).Own.customColor.rgbColor;
        Parallel.ForEach(player.Deck, card =>
        {
            if (!ConfigExtraData.TryGetCard(card.Type, out var look))
                return;
            foreach (var size in new[] { PanelPlayerCards.CardSize, PanelPlayerCards.NextSize })
            {
                var window = new CardPlan(SKRect.Create(size), hasBar: false).Window;
                CardSprites.Scene(look.art, cloth).Bake(new(window.Width, window.Height));
            }
        });
    }
}
