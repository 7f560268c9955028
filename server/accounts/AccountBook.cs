using Server.Storage;

namespace Server.Accounts;

/// <summary>All players: those who have signed up, and the seeded ones around them.</summary>
internal sealed class AccountBook(Vault vault, IEnumerable<(Guid Id, Account Account, byte[] Bytes)> seeded)
{
    private readonly Records<Account> accounts = vault.Keep(vault.Database.Accounts, seeded);

    public IReadOnlyCollection<Account> All => accounts.All;

    public Account? Find(Guid id) => accounts.Find(id);

    public Account? FindByShortId(string shortId) => All.FirstOrDefault(account => account.Profile.ShortId == shortId);

    public Account? FindByGoogleId(string googleId) => All.FirstOrDefault(account => Secrets.Match(account.Player.GoogleId, googleId));

    /// <summary>The database is copied at once: with a new account, there is something to lose.</summary>
    public void Add(Account account)
    {
        accounts.Save(account.Id, account);
        vault.AfterSaving(vault.CopySoon);
    }

    /// <summary>Notes that the account may change in this turn. An erased one stays erased, also if a battle still holds it.</summary>
    public void Save(Account account)
    {
        if (Find(account.Id) == account)
            accounts.Save(account.Id, account);
    }

    /// <summary>Those whose erasure isn't saved yet.</summary>
    public IReadOnlyCollection<Guid> Leaving => vault.Farewells.Waiting;

    public void Erase(Guid id)
    {
        vault.Farewells.Add(id);
        accounts.Delete(id);
        vault.AfterSaving(() => vault.Forget(id));
    }
}
