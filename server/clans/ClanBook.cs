using Server.Accounts;
using Server.Storage;

namespace Server.Clans;

/// <summary>All clans. A clan's members are those players whose profiles name it, so the two can't disagree.</summary>
internal sealed class ClanBook(Vault vault, IEnumerable<(Guid Id, Clan Clan, byte[] Bytes)> seeded, AccountBook accounts)
{
    private readonly Records<Clan> clans = vault.Keep(vault.Database.Clans, seeded);

    public IReadOnlyCollection<Clan> All => clans.All;

    public Clan? Find(Guid id) => clans.Find(id);

    public Clan? Of(Account account) => Find(account.Profile.ClanId);

    /// <summary>The highest rank first, and within it who has been there longest.</summary>
    public IEnumerable<Account> Members(Clan clan) => accounts.All
        .Where(account => account.Profile.ClanId == clan.Id)
        .OrderBy(account => account.Profile.ClanMemberType)
        .ThenBy(account => account.Profile.ClanJoinDate);

    /// <summary>Gives members the present name of their clan, which depends on this machine's language.</summary>
    public void NameToMembers()
    {
        foreach (var account in accounts.All)
        {
            if (Of(account) is { } clan)
                account.Profile.ClanName = clan.Data.Name;
        }
    }

    /// <summary>Notes that the clan is new, or may change in this turn.</summary>
    public void Save(Clan clan) => clans.Save(clan.Id, clan);

    public void Dissolve(Clan clan) => clans.Delete(clan.Id);
}
