using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An arena with the cards that it brings.</summary>
internal sealed class ArenaDisplayer : Node, ITrophyRoadDisplayer
{
    private const int InRow = 6;
    private const float RowHeight = 138;
    private const float delayCardAnimation = 0.25f;
    private const float reductionDealy = 0.03f;
    private const float minDelay = 0.1f;

    private readonly List<CardDisplayer> cards = [];
    private readonly Node banner = new() { Name = "Banner" };

    public ArenaDisplayer(ArenaData arena, ArenaPrefabData look, IReadOnlyList<CardData> unlocked, bool locked)
    {
        Trophies = arena.Trophies;
        var rows = (unlocked.Count + InRow - 1) / InRow;
        this.High(260 + rows * RowHeight);
        var number = Kit.QuietText(Words.Arena, 28).On(SKTextAlign.Left);
        number.PostText = $" {arena.Level + 1}";
        var name = Kit.Text(look.arenaName, 38).On(SKTextAlign.Left);
        name.FitsBox = true;
        banner.Add(new ImageHSBA(Sprites.Window), new ImageHSBA(look.arenaImage).Place(22, -14, 268, 218), name.Place(318, 28, 350, 90),
            number.Place(318, 120, 160, 44), Kit.Icon(Treasure.Trophy).Place(480, 116, 50, 50), Kit.Value($"{arena.Trophies}", 36).On(SKTextAlign.Left).Place(540, 118, 120, 48));
        for (var i = 0; i < unlocked.Count; i++)
        {
            var tile = new CardDisplayer(hasBar: false);
            tile.Initialize(static tile => MessageManager.SendMessage(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(tile.Card!, canUpgrade: false)), new Card { Type = unlocked[i].Type });
            if (locked)
                tile.Lock(interactive: true);
            var inThisRow = Math.Min(InRow, unlocked.Count - i / InRow * InRow);
            banner.Add(tile.Place(344 - inThisRow * 55 + i % InRow * 110 + 5, 206 + i / InRow * RowHeight, 100, 127));
            cards.Add(tile);
        }

        Add(new ImageHSBA(RoadPictures.Meadow(look.theme, 0)).Place(0, 0, 720, Height + 1), new ImageHSBA(RoadPictures.Border(look.theme)).Place(0, Height, 720, 40), banner.Place(16, 0, 688, Height - 14));
    }

    public int Trophies { get; }

    public float OffsetPivote => Height;

    /// <summary>The banner swells, then its cards hop up, faster and faster.</summary>
    public float PlayAnimation()
    {
        var delays = cards.Select(static (_, i) => Math.Max(delayCardAnimation - reductionDealy * i, minDelay)).ToList();
        Run(Steps());
        return 0.5f + delays.Sum();

        IEnumerator Steps()
        {
            banner.Pop(0.86f);
            yield return Wait.RealSeconds(0.5f);
            for (var i = 0; i < cards.Count; i++)
            {
                cards[i].PlayAnimation();
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop);
                yield return Wait.RealSeconds(delays[i]);
            }
        }
    }
}
