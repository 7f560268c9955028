using Server.Accounts;
using Simulation.Seasons;

namespace Server.Progress;

/// <summary>
/// What players have earned and not collected in time is theirs all the same: they find it in their hands, and a letter
/// that tells of it.
/// </summary>
internal sealed class Leftovers(World world, RewardTracks tracks, Rankings rankings, Letters letters)
{
    private static readonly Text title = new("Not collected, not lost", "Sin recoger, pero no perdido");
    private static readonly Text text = new(
        "You had earned this, and the time to collect it is over. It is yours all the same:",
        "Te lo habías ganado y ya ha pasado el plazo para recogerlo. Es tuyo igualmente:");

    private static readonly (Text Name, Func<Account, int> Count)[] treasures =
    [
        (new("Gold", "Oro"), static account => account.Player.Gold),
        (new("Gems", "Gemas"), static account => account.Player.Gems),
        (new("Cards", "Cartas"), static account => account.Profile.Cards.Values.Sum(static card => card.Amount)),
        (new("Emotes", "Emotes"), static account => account.Player.InventoryEmotes.Count),
        (new("Faces", "Caras"), static account => account.Player.InventoryAvatars.Count),
        (new("Colours", "Colores"), static account => account.Player.InventoryTeamColors.Count),
        (new("Towers", "Torres"), static account => account.Player.InventoryTowerSkins.Count),
    ];

    // The last season whose rewards everybody has received. Not saved: after a restart, all are looked through once more.
    private int handedOver;

    /// <summary>
    /// Hands over what is left of the seasons that are over, also to players who are away. What couldn't be saved, or ended
    /// while no server ran, is handed over later. The last season's prizes can still be claimed.
    /// </summary>
    public void HandOverSeasons()
    {
        var last = SeasonData.Current.SeasonNumber - 1;
        if (handedOver == last)
            return;

        foreach (var account in world.Accounts.All.Where(static account => !account.IsNeighbour).ToArray())
        {
            world.Accounts.Save(account);
            HandOver(account, () =>
            {
                rankings.HandOutAwards(account, last - 1);
                if (account.Season.SeasonNumber > last)
                    return;
                tracks.CollectSeason(account);
                tracks.CollectRoad(account);
            });
        }

        world.AfterSaving(() => handedOver = last);
    }

    /// <summary>Before the next day's challenges take the place of these.</summary>
    public void HandOverDay(Account account) => HandOver(account, () => tracks.CollectChallenges(account));

    private void HandOver(Account account, Action collect)
    {
        // An earlier version may have let a host give too much to be counted.
        account.Settle();
        int[] before = [.. treasures.Select(treasure => treasure.Count(account))];
        collect();
        Text[] found =
        [
            .. treasures.Zip(before, (treasure, had) => (treasure.Name, Amount: treasure.Count(account) - had))
                .Where(static treasure => treasure.Amount > 0)
                .Select(static treasure => new Text($"{treasure.Name.English}: {treasure.Amount}", $"{treasure.Name.Spanish}: {treasure.Amount}")),
        ];
        if (found.Length == 0)
            return;

        account.Settle();
        letters.Send(account, title, [text, .. found]);
    }
}
