using System.Collections;
using Engine;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace OrvClient.UI;

/// <summary>Copies of a card, with the bar that they fill when they are bought.</summary>
internal class ItemDisplayCard : ItemDisplay
{
    private const float CountSeconds = 0.6f;
    private const float TurnSeconds = 0.35f;

    /// <summary>Room for the words below the card.</summary>
    protected const float Line = 42;

    protected readonly Label textAmount = Kit.BrightValue("", 34);

    private Card shown = new();

    public ItemDisplayCard()
    {
        textAmount.Color = Palette.Gold.Light;
        Face.Add(Tile, textAmount);
        Add(Face);
    }

    public override float WantedHeight => 320;

    /// <summary>At the right end of the line below the card, where the store tells how often it can still be bought.</summary>
    public float RoomForStock { get; set; }

    protected Node Face { get; } = new() { Name = "Face" };
    protected CardDisplayer Tile { get; } = new();

    public override void Refresh(StoreItemState item, bool soldOut)
    {
        var card = ServiceProvider.gameService.ProfileData.Cards.GetValueOrDefault(item.Item) ?? new Card { Type = item.Item };
        textAmount.Text = $"x{item.Amount}";
        textAmount.Active = !soldOut;
        if (card.Equals(shown))
            return;

        var before = shown;
        shown = card.Clone();
        if (before.Type == card.Type && before.Level == card.Level && card.Amount > before.Amount && ActiveInTree)
            Run(Count(before, card.Amount - before.Amount));
        else if (before.Type != 0 && before.Type != card.Type && ActiveInTree)
            // The cards of a new day turn one after the other.
            Turn(() => Tile.Initialize(null, shown), delay: ToView(default).X / Engine.Stage.View.X * 0.7f);
        else
            Tile.Initialize(null, card);
    }

    /// <summary>Turns over and shows something else.</summary>
    protected void Turn(Action change, float delay = 0)
    {
        Run(Steps());

        IEnumerator Steps()
        {
            var isChanged = false;
            try
            {
                yield return Wait.RealSeconds(delay);
                for (var time = 0f; time < TurnSeconds; time += Stage.RealDelta)
                {
                    if (!isChanged && time > TurnSeconds / 2)
                    {
                        isChanged = true;
                        change();
                    }

                    Face.Scale = new(Math.Max(0.02f, MathF.Abs(MathF.Cos(time / TurnSeconds * MathF.PI))), 1);
                    yield return null;
                }
            }
            finally
            {
                Face.Scale = new(1);
                if (!isChanged)
                    change();
            }
        }
    }

    protected override void Resized()
    {
        var isBeside = Width > Height * 1.2f;
        var height = Math.Min(Height - (isBeside ? 2 : Line), Width * 190 / 150);
        var width = height * 150 / 190;
        Face.Fill();
        if (isBeside)
        {
            Tile.Place(Width / 2 - width, (Height - height) / 2, width, height);
            textAmount.Place(Width / 2 + 10, Height / 2 - 28, Width / 2 - 10, 56);
            textAmount.Align = SKTextAlign.Left;
            return;
        }

        var top = (Height - height - Line) / 2;
        Tile.Place((Width - width) / 2, top, width, height);
        textAmount.Place(0, top + height, Width - RoomForStock, Line);
        textAmount.Align = SKTextAlign.Center;
    }

    private IEnumerator Count(Card before, int added)
    {
        try
        {
            for (var time = 0f; time < CountSeconds; time += Stage.RealDelta)
            {
                Tile.Refresh(before, added, time / CountSeconds);
                yield return null;
            }
        }
        finally
        {
            Tile.Refresh(shown, 0);
        }
    }
}
