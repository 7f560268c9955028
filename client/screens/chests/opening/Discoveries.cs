using Simulation.Messages;

namespace OrvClient.UI.Chest;

/// <summary>
/// Which cards are new to the player. What a chest holds arrives after it has been put into the player's state, so this
/// remembers what was there before.
/// </summary>
internal sealed class Discoveries
{
    private HashSet<int> before = [];
    private HashSet<int> now = [];
    private long changed = -1;

    /// <param name="moment">Several answers may come in one frame. All of them count from what there was before it.</param>
    public void Update(ProfileData? profile, long moment)
    {
        if (profile == null)
            return;
        if (changed != moment)
            before = now;
        changed = moment;
        now = [.. profile.Cards.Keys];
        if (before.Count == 0)
            before = [.. now];
    }

    /// <summary>True the first time that a card is met.</summary>
    public bool Meet(int cardType) => before.Add(cardType);
}
