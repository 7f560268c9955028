namespace Server.Accounts;

/// <summary>All players: those who have signed up, and the seeded ones around them.</summary>
internal sealed class AccountBook
{
    private readonly FileStore<Account> files;
    private readonly Dictionary<Guid, Account> accounts = [];

    public AccountBook(string folder, IEnumerable<Account> seeded)
    {
        files = new FileStore<Account>(folder);
        foreach (var account in seeded.Concat(files.ReadAll()))
            accounts[account.Id] = account;
    }

    public IReadOnlyCollection<Account> All => accounts.Values;

    public Account? Find(Guid id) => accounts.GetValueOrDefault(id);

    public Account? FindByShortId(string shortId) => accounts.Values.FirstOrDefault(account => account.Profile.ShortId == shortId);

    public Account? FindByGoogleId(string googleId) => accounts.Values.FirstOrDefault(account => account.Player.GoogleId == googleId);

    public void Add(Account account) => accounts.Add(account.Id, account);

    /// <summary>Whoever was erased stays erased, although a battle may still hold the account.</summary>
    public void Save(Account account)
    {
        if (accounts.ContainsKey(account.Id))
            files.Save(account.Id, account);
    }

    public void Erase(Account account)
    {
        accounts.Remove(account.Id);
        files.Delete(account.Id);
    }
}
