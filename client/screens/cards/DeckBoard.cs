using Engine;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The wooden board with the eight cards that fight.</summary>
internal sealed class DeckBoard : Node
{
    private const int InRow = 4;
    private const float PopDelay = 0.03f;
    private const float SwaySeconds = 0.5f;
    private const float SwayDegrees = 2.5f;

    private static readonly Sprite planks = Sprites.Planks(plank: 76, radius: 26);

    private readonly CardDisplayer[] cardDisplayers = new CardDisplayer[Const.DECK_SIZE];
    private bool sways;

    public DeckBoard()
    {
        this.High(434);
        Add(new ImageHSBA(planks) { Name = "Board" });
        for (var i = 0; i < cardDisplayers.Length; i++)
        {
            cardDisplayers[i] = new CardDisplayer().Place(14 + i % InRow * 170, 12 + i / InRow * 208, 158, 199);
            cardDisplayers[i].Face.ShowUpgrades();
            cardDisplayers[i].Button.Landmark($"deck {i}");
        }

        Add(cardDisplayers);
    }

    /// <summary>By their places in the deck.</summary>
    public IReadOnlyList<CardDisplayer> Cards => cardDisplayers;

    /// <summary>The cards lean to and fro: any of them may be replaced now.</summary>
    public bool Sways
    {
        set
        {
            sways = value;
            foreach (var tile in cardDisplayers)
                tile.Rotation = 0;
        }
    }

    /// <summary>Another deck: its cards pop up one after the other.</summary>
    public void Pop()
    {
        for (var i = 0; i < cardDisplayers.Length; i++)
        {
            var tile = cardDisplayers[i];
            Stage.After(i * PopDelay, () => tile.PlayAnimation());
        }
    }

    protected override void Update()
    {
        if (!sways)
            return;
        var lean = SwayDegrees * MathF.Sin((float)(Stage.RealTime / SwaySeconds % 2 * Math.PI));
        for (var i = 0; i < cardDisplayers.Length; i++)
            cardDisplayers[i].Rotation = (i + i / InRow) % 2 == 0 ? lean : -lean;
    }
}
