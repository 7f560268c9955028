using Simulation.Messages;

namespace OrvClient.Services.Game;

/// <summary>
/// Upgraded cards and begun chests that the server hasn't answered. States from before them arrive as if they had been done already,
/// so that nothing jumps back on the screen. A refusal looks like such a state. But answers come in the order of the requests: when a
/// later question is answered first, there was a refusal.
/// </summary>
/// <param name="ask">Asks such a question, and tells it to <see cref="Ask"/>.</param>
internal sealed class OpenChanges(Action ask)
{
    // In the order in which they were sent; null stands for a question.
    private readonly List<IChange?> sent = [];

    internal interface IChange
    {
        /// <summary>The server has done it, as this state shows.</summary>
        bool IsIn(PlayerData? player, ProfileData? profile);

        /// <param name="times">1, or -1 to take it back.</param>
        void Apply(PlayerData? player, ProfileData? profile, int times);
    }

    public bool AnyUpgrade => sent.Exists(static change => change is Upgrade);

    public void Add(IChange change) => sent.Add(change);

    public void Ask() => sent.Add(null);

    /// <param name="player">Of the player's arriving state; null where the message has none.</param>
    /// <param name="profile">The same.</param>
    public void LayOver(PlayerData? player, ProfileData? profile)
    {
        if (player == null && profile == null)
            return;

        sent.RemoveAll(change => change?.IsIn(player, profile) == true);
        foreach (var change in sent)
            change?.Apply(player, profile, times: 1);
        if (sent is [.., not null])
            ask();
    }

    /// <summary>The oldest question is answered: what was sent before it, and is still open, was refused.</summary>
    public void TakeBack(PlayerData player, ProfileData profile)
    {
        var question = sent.IndexOf(null);
        foreach (var change in sent.Take(question))
            change!.Apply(player, profile, times: -1);
        sent.RemoveRange(0, question + 1);
    }

    /// <param name="Level">That the card gets.</param>
    /// <param name="Copies">Paid, like gold and gems.</param>
    /// <param name="Experience">Gained.</param>
    internal sealed record Upgrade(int CardType, int Level, int Copies, int Gold, int Gems, int Experience) : IChange
    {
        public bool IsIn(PlayerData? player, ProfileData? profile) => profile?.Cards.GetValueOrDefault(CardType)?.Level >= Level;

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

    /// <summary>A chest that has begun to unlock.</summary>
    internal sealed record ChestStart(int Slot, uint Time) : IChange
    {
        /// <summary>Also when the chest has been opened meanwhile.</summary>
        public bool IsIn(PlayerData? player, ProfileData? profile) =>
            player != null && player.Slots.ElementAtOrDefault(Slot) is not { HasChest: true, StartedOpening: 0 };

        public void Apply(PlayerData? player, ProfileData? profile, int times)
        {
            var (before, after) = times > 0 ? (0u, Time) : (Time, 0u);
            if (player?.Slots[Slot] is { } slot && slot.StartedOpening == before)
                slot.StartedOpening = after;
        }
    }
}
