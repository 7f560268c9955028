using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Who has given how many cards.</summary>
public sealed class DonatorText : Node
{
    /// <param name="donation">What the line tells.</param>
    /// <param name="useBackground">Lies on a sheet of its own.</param>
    public DonatorText(DonatorCardData donation, bool useBackground)
    {
        Amount = donation.Amount;
        // The name comes ready for the game's own texts.
        var text = Kit.Value($"{donation.Amount}x {donation.PlayerName}").On(SKTextAlign.Left);
        text.FitsBox = true;
        this.High(76);
        Add(new ImageHSBA(Sprites.Row()) { Visible = useBackground }, Kit.Icon(Signs.Give).Place(24, 10, 52, 52), text.Fill(left: 92, right: 20, bottom: 4));
    }

    public int Amount { get; }
}
