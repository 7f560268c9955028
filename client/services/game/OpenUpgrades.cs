using Simulation.Messages;

namespace OrvClient.Services.Game;

/// <summary>
/// Upgrades that the server hasn't answered. States from before them arrive as if the card was better already, so that nothing
/// jumps back on the screen. A refusal looks like such a state. But answers come in the order of the requests: when a later
/// question is answered first, there was a refusal.
/// </summary>
/// <param name="ask">Asks such a question, and tells it to <see cref="Ask"/>.</param>
internal sealed class OpenUpgrades(Action ask)
{
    // In the order in which they were sent; null stands for a question.
    private readonly List<Upgrade?> sent = [];

    public bool Any => sent.Exists(static upgrade => upgrade != null);

    public void Add(Upgrade upgrade) => sent.Add(upgrade);

    public void Ask() => sent.Add(null);

    /// <param name="player">Of the player's arriving state; null where the message has none.</param>
    /// <param name="profile">The same.</param>
    public void LayOver(PlayerData? player, ProfileData? profile)
    {
        if (player == null && profile == null)
            return;

        sent.RemoveAll(upgrade => upgrade != null && profile?.Cards.GetValueOrDefault(upgrade.CardType)?.Level >= upgrade.Level);
        foreach (var upgrade in sent)
            upgrade?.Apply(player, profile, times: 1);
        if (sent is [.., not null])
            ask();
    }

    /// <summary>The oldest question is answered: what was sent before it, and is still open, was refused.</summary>
    public void TakeBack(PlayerData player, ProfileData profile)
    {
        var question = sent.IndexOf(null);
        foreach (var upgrade in sent.Take(question))
            upgrade!.Apply(player, profile, times: -1);
        sent.RemoveRange(0, question + 1);
    }

    /// <param name="Level">That the card gets.</param>
    /// <param name="Copies">Paid, like gold and gems.</param>
    /// <param name="Experience">Gained.</param>
    internal sealed record Upgrade(int CardType, int Level, int Copies, int Gold, int Gems, int Experience)
    {
        public void Apply(PlayerData? player, ProfileData? profile, int times)
        {
            if (player != null)
                (player.Gold, player.Gems) = (player.Gold - times * Gold, player.Gems - times * Gems);
            if (profile?.Cards.GetValueOrDefault(CardType) is not { } card)
                return;

            profile.Experience += times * Experience;
            card.Amount -= times * Copies;
            card.Level += times;
        }
    }
}
