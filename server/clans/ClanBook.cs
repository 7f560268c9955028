using Server.Accounts;

namespace Server.Clans;

/// <summary>All clans. A clan's members are those players whose profiles name it, so the two can't disagree.</summary>
internal sealed class ClanBook
{
    private readonly FileStore<Clan> files;
    private readonly AccountBook accounts;
    private readonly Dictionary<Guid, Clan> clans = [];

    public ClanBook(string folder, IEnumerable<Clan> seeded, AccountBook accounts)
    {
        files = new FileStore<Clan>(folder);
        this.accounts = accounts;
        foreach (var clan in seeded.Concat(files.ReadAll()))
            clans[clan.Id] = clan;
    }

    public IReadOnlyCollection<Clan> All => clans.Values;

    public Clan? Find(Guid id) => clans.GetValueOrDefault(id);

    public Clan? Of(Account account) => Find(account.Profile.ClanId);

    /// <summary>The highest rank first, and within it who has been there longest.</summary>
    public IEnumerable<Account> Members(Clan clan) => accounts.All
        .Where(account => account.Profile.ClanId == clan.Id)
        .OrderBy(account => account.Profile.ClanMemberType)
        .ThenBy(account => account.Profile.ClanJoinDate);

    public void Save(Clan clan)
    {
        clans[clan.Id] = clan;
        files.Save(clan.Id, clan);
    }

    public void Dissolve(Clan clan)
    {
        clans.Remove(clan.Id);
        files.Delete(clan.Id);
    }
}
