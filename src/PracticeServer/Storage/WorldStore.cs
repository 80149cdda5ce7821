namespace Vantor.PracticeServer;

/// <summary>
/// What outlives the program: accounts with their characters, the market, the guilds, the castles. All of it is in memory; a file holds a copy
/// that is a second old at most.
/// </summary>
sealed class WorldStore
{
    /// <summary>The number in the file's name. Another one leaves the former worlds to the former versions of the program.</summary>
    const int Form = 2;

    readonly WorldFile file;
    readonly Dictionary<(string Name, int Type), Account> accounts = [];
    readonly HashSet<Account> awake = [];            // may have changed since the last time
    bool isWhole = true;                             // whether all of it could be written down the last time

    /// <param name="isFresh">Begins without any account.</param>
    /// <exception cref="IOException">What was kept cannot be read now.</exception>
    public WorldStore(string folder, bool isFresh)
    {
        var path = Path.Combine(folder, $"practice-{Form}.db");
        var isFirst = !File.Exists(path) && !File.Exists(path + ".new");       // a killed program may have left that
        file = new(path, isFresh);
        (Market, Guilds, Castles) = (Read<Market>("market") ?? new(), Read<GuildList>("guilds") ?? new(), Read<CastleList>("castles") ?? new());
        foreach (var name in file.Texts.Keys.Where(static name => name.StartsWith(AccountSign, StringComparison.Ordinal)).ToList())
            if (Read<Account>(name) is { } account) accounts[(account.Name, account.Type)] = account;
        if (isFirst && !isFresh) FormerWorld.Read(Path.Combine(folder, "practice.db"), this);
    }

    const string AccountSign = "account ";

    public Market Market { get; }

    public GuildList Guilds { get; }

    public CastleList Castles { get; }

    /// <inheritdoc cref="WorldFile.WasDamaged"/>
    public bool WasDamaged => file.WasDamaged;

    /// <inheritdoc cref="WorldFile.IsKept"/>
    public bool IsKept => isWhole && file.IsKept;

    T? Read<T>(string name) where T : Kept
    {
        try { return file.Texts.TryGetValue(name, out var text) ? Kept.Read<T>(text) : null; }
        catch (Exception e)                      // damage has many faces
        {
            file.Drop(name, e);
            return null;
        }
    }

    /// <summary>An account, to look at or to change.</summary>
    public Account? Find(string name, int type)
    {
        if (!accounts.TryGetValue((name, type), out var account)) return null;
        awake.Add(account);
        return account;
    }

    public void Add(Account account)
    {
        accounts[(account.Name, account.Type)] = account;
        awake.Add(account);
    }

    /// <summary>All characters, to look at.</summary>
    public IEnumerable<Avatar> Avatars => accounts.Values.SelectMany(static account => account.Avatars.Values);

    /// <summary>The character of a name, to look at or to change. No two have the same, however it is written.</summary>
    public Avatar? FindAvatar(string name) => FindOwner(name, out var avatar) is null ? null : avatar;

    /// <summary>The account that a character belongs to, to look at or to change.</summary>
    public Account? FindOwner(string name, out Avatar? avatar)
    {
        foreach (var account in accounts.Values)
            foreach (var one in account.Avatars.Values)
                if (one.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                {
                    awake.Add(account);
                    avatar = one;
                    return account;
                }
        avatar = null;
        return null;
    }

    /// <param name="isHere">Whether somebody can still change the account without asking for it again.</param>
    public void Save(Predicate<Account> isHere)
    {
        isWhole = true;
        foreach (var account in awake) Keep($"{AccountSign}{account.Type} {account.Name}", account);
        if (isWhole) awake.RemoveWhere(account => !isHere(account));
        Keep("market", Market);
        Keep("guilds", Guilds);
        Keep("castles", Castles);
        file.Write();
    }

    void Keep(string name, Kept state) => isWhole &= Unfailing.Do(() => file.Set(name, state.Write()), name);

    /// <inheritdoc cref="WorldFile.Finish"/>
    public bool Finish() => file.Finish() && isWhole;
}
