using Engine;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>What an invited friend has brought.</summary>
public sealed class ReferralGemsText() : Label("", 28, Palette.TextOnPaper)
{
    public void Initialize(Referral referral, int amount) =>
        Text = $"{amount} x {Singleton.Instance.GetPlayerName(referral.HasPass, null, referral.ReferredName)}";
}
