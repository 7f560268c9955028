using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI.Chest;

/// <summary>Won cards gather in a fan and fly to the section in which they are kept.</summary>
internal sealed class CardsFlight : Node
{
    /// <summary>More are only a crowd.</summary>
    private const int Most = 7;
    private const float GatherSeconds = 0.3f;
    private const float FlightSeconds = 0.4f;
    private const float Delay = 0.07f;

    private readonly ClipPlayer player;
    private readonly Node[] cards;
    private readonly Node goal;

    /// <param name="cards">Lie on a node as large as the view; they move here.</param>
    public CardsFlight(IEnumerable<Node> cards, Node goal)
    {
        (this.cards, this.goal) = ([.. cards.Take(Most)], goal);
        Order = Layers.Flights;
        player = new(this) { UsesRealTime = true };
        player.Completed += _ => Destroy();
        Add(this.cards);
    }

    /// <summary>Nothing opens under them, least of all the guide's next words.</summary>
    protected override void Created() => Window.Block(this);

    protected override void Started()
    {
        var end = goal.ToView(goal.Size / 2);
        var clip = new Clip(GatherSeconds + FlightSeconds + Delay * cards.Length);
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i];
            var (home, middle, place) = (card.AnchoredPosition, card.ToView(card.Size / 2), i - (cards.Length - 1) / 2f);
            var fan = home + Stage.ViewSize / 2 + new Vector2(place * 62, -MathF.Abs(place) * 12) - middle;
            var start = GatherSeconds + i * Delay;
            clip.Move((Vector2 at) => card.AnchoredPosition = at, (0, home), (GatherSeconds, fan, Ease.InOut), (start, fan), (start + FlightSeconds, home + end - middle, Ease.In))
                .Move((float angle) => card.Rotation = angle, (0, 0), (GatherSeconds, place * -7, Ease.InOut), (start, place * -7), (start + FlightSeconds, 0))
                .Move((float scale) => card.Scale = new(scale), (0, 1), (GatherSeconds, 0.8f, Ease.InOut), (start, 0.8f), (start + FlightSeconds, 0.2f, Ease.In))
                .At(start + FlightSeconds, () => Land(card));
        }

        player.Play(clip);
    }

    private void Land(Node card)
    {
        card.Visible = false;
        goal.Pop(0.85f);
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardPick, 0.5f);
    }
}
