using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What friends of the clan have given of one card while the player was away. Made for one use.</summary>
public sealed class CanvasCardReceived : Window
{
    private const float LineDelay = 0.18f;

    private readonly CardDisplayer cardDisplay = new();
    private readonly Label textAmount = Kit.BrightValue("", 70).On(SKTextAlign.Left);
    private readonly Column donatorContainer = new() { Spacing = 8, Padding = new(10, 12, 10, 12) };

    private CanvasCardReceived(IReadOnlyList<DonatorCardData> donations)
    {
        textAmount.Color = Palette.Gold.Light;
        textAmount.FitsBox = true;
        var head = new Node { Name = "Card" }.High(300);
        head.Add(new ImageHSBA(MenuPictures.ChestRays).Place(62, -80, 460, 460), cardDisplay.Place(180, 4, 226, 286), textAmount.Place(420, 150, 160, 90));
        foreach (var donation in donations)
            donatorContainer.Add(new DonatorText(donation, useBackground: true));
        Add(Kit.Frame(Words.FromFriends, head, Kit.Scroll(new ScrollView(donatorContainer).High(Math.Min(520, 24 + donations.Count * 84)))));
        onHidePopUp = Destroy;

        cardDisplay.Face.ShowUpgrades();
        var type = donations[0].CardType;
        var card = ServiceProvider.gameService.ProfileData.Cards.GetValueOrDefault(type) ?? new Card { Type = type };
        Total = donations.Sum(static donation => donation.Amount);
        textAmount.Text = $"+{Total}";
        cardDisplay.Initialize(null, card);
        onShoPopUp = () =>
        {
            Run(Count(card));
            foreach (var donation in donations)
                donation.OnTold?.Invoke();
        };
    }

    /// <summary>Copies, of all donors.</summary>
    public int Total { get; }

    /// <summary>A window for each card, one after the other.</summary>
    public static void Show(Node parent, IEnumerable<DonatorCardData> donations)
    {
        foreach (var card in donations.GroupBy(static donation => donation.CardType))
        {
            var window = new CanvasCardReceived([.. card]);
            parent.Add(window);
            window.Show(exclusive: true);
        }
    }

    /// <summary>With each donor's line, the number and the bar go up.</summary>
    private IEnumerator Count(Card card)
    {
        foreach (var line in donatorContainer.Children.OfType<DonatorText>())
            line.Opacity = 0;
        var (given, had) = (0, card.Clone());
        had.Amount = Math.Max(0, card.Amount - Total);
        try
        {
            foreach (var line in donatorContainer.Children.OfType<DonatorText>())
            {
                textAmount.Text = $"+{given}";
                cardDisplay.Refresh(had, 0);
                yield return Wait.RealSeconds(LineDelay);
                line.Opacity = 1;
                line.Pop(0.8f);
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.Coins, 0.6f);
                given += line.Amount;
                had.Amount = Math.Min(card.Amount, had.Amount + line.Amount);
                textAmount.Pop(0.7f);
            }
        }
        finally
        {
            foreach (var line in donatorContainer.Children.OfType<DonatorText>())
                line.Opacity = 1;
            textAmount.Text = $"+{Total}";
            cardDisplay.Refresh(card, 0);
        }
    }
}
