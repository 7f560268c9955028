using Engine;
using Language;
using Look;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The gems that friends have brought while the player was away. Made for one use.</summary>
public sealed class CanvasReferralGemsReceived : Window
{
    /// <summary>Lines; the sum counts all.</summary>
    private const int maxContent = 17;

    private readonly Column donatorContainer = new() { Spacing = 8, Padding = new(10, 12, 10, 12) };

    public CanvasReferralGemsReceived(IReadOnlyCollection<(Referral Referral, int Ammount)> rewards)
    {
        foreach (var (referral, ammount) in rewards.Take(maxContent))
        {
            var text = new ReferralGemsText { Align = SKTextAlign.Left, FitsBox = true };
            text.Initialize(referral, ammount);
            var line = new Node { Name = "Friend" }.High(76);
            line.Add(new ImageHSBA(Sprites.Row()), text.Fill(left: 24, right: 90, bottom: 8), Kit.Icon(Treasure.Gems).Place(488, 12, 48, 48));
            donatorContainer.Add(line);
        }

        var textAmount = Kit.BrightValue($"{rewards.Sum(static reward => reward.Ammount)}", 56).On(SKTextAlign.Left);
        textAmount.Color = Palette.Pink.Light;
        var total = new Node { Name = "Total" }.High(110);
        total.Add(Kit.Icon(Hoards.GemSack).Place(156, 0, 108, 108), textAmount.Place(284, 20, 220, 70));
        Add(Kit.Frame(Words.GemsFromFriends, Kit.Scroll(new ScrollView(donatorContainer).High(Math.Min(560, 24 + Math.Min(rewards.Count, maxContent) * 84))), total));
        onShoPopUp = () => donatorContainer.PopEach();
        onHidePopUp = Destroy;
    }
}
