/*
 * Turns accounts, characters, market offers and guilds into records of fixed length in an SQLite
 * file, and back. The constructor claims the path, then opens and checks the database; Load fills
 * the market and the guilds, and Find fetches a single account. Both remember the bytes they read
 * in the written dictionaries. Save compares the present state with those, so that only
 * differences go to the disk, and a Save that fails puts the dictionaries back, because they must
 * agree with the tables.
 */
using Microsoft.Data.Sqlite;

namespace Vantor.PracticeServer;

/// <summary>
/// Keeps all accounts in one file. What changed is written together, once a second and in one go: a program that is killed
/// at any instant leaves the state of the last second, whole.
/// </summary>
sealed class AccountStore : IDisposable
{
    /// <summary>
    /// Runs at each opening, so every statement has to leave a file alone that has its tables
    /// already. In this journal mode a commit outlives the death of the program, though a power cut
    /// may take the last ones. Names of characters are unique over all accounts, and "Kim" and
    /// "KIM" count as one; a second one fails the insert and with it the whole Save. Names of
    /// accounts do differ by case.
    /// </summary>
    const string Tables = """
        pragma journal_mode = wal;
        pragma synchronous = normal;
        create table if not exists accounts (
            name text not null, type integer not null, salt blob not null, hash blob not null, record blob not null,
            primary key (name, type)) without rowid;
        create table if not exists characters (
            account text not null, type integer not null, slot integer not null, name text not null unique collate nocase,
            record blob not null, primary key (account, type, slot)) without rowid;
        create table if not exists offers (number integer primary key, record blob not null);
        create table if not exists guilds (name text primary key, record blob not null) without rowid;
        """;

    /// <summary>
    /// A table added above belongs here too, or a fresh start would keep its rows.
    /// </summary>
    const string Forget = "drop table if exists accounts; drop table if exists characters; drop table if exists offers; "
        + "drop table if exists guilds; ";

    /// <summary>
    /// The open handle is the claim, not the presence of the file: a lock file that a killed
    /// program left behind keeps nobody out.
    /// </summary>
    readonly FileStream claim;
    readonly SqliteConnection file;
    /// <summary>
    /// Shared by all records and cleared for each, so two calls of HasChanged must not overlap.
    /// </summary>
    readonly PacketWriter packet = new(Encodings.Korean, G_AVATAR_INFO.WireSize);
    /// <summary>
    /// The bytes of each row as last read or written, by account name, type and slot.
    /// </summary>
    Dictionary<(string, int, int), byte[]> written = [];                 // slot 0 is the account itself
    Dictionary<int, byte[]> writtenOffers = [];
    Dictionary<string, byte[]> writtenGuilds = [];
    bool isRefused;                                                      // the disk took nothing the last time

    /// <summary>
    /// Opens the file for this program alone. One of another version is set aside. When it is damaged or the disk is full, nothing is
    /// kept this time.
    /// </summary>
    /// <param name="isFresh">Begins without any account.</param>
    /// <exception cref="IOException">Another program has it.</exception>
    public AccountStore(string path, bool isFresh)
    {
        // Comes before the database is opened, so that a second program fails here without having
        // touched it.
        claim = new(path + ".lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        file = Open(path);
        try
        {
            // Creates tables that are missing and leaves the others with their old columns, so
            // that IsOfOtherVersion can ask all four.
            Run(isFresh ? Forget + Tables : Tables);
            RefuseDamage();
            if (!IsOfOtherVersion) return;
            // The connection must be closed before the file is moved. Only one file is set aside;
            // the next one replaces it.
            file.Dispose();
            File.Move(path, path + ".other-version", overwrite: true);
            file = Open(path);
            Run(Tables);
        }
        catch (SqliteException e)
        {
            Console.Error.WriteLine($"What is played now is not kept, since {path} cannot be used: {e.Message}");      // no log yet
            file.Dispose();
            // Lives in memory as long as this connection, so Find and Save work as usual. The file
            // on the disk stays where it is.
            file = Open(":memory:");
            Run(Tables);
        }
    }

    /// <summary>Else it would show in the midst of something.</summary>
    void RefuseDamage()
    {
        const int corrupt = 11;
        // A sound file answers with the single row "ok". Anything else is thrown as SQLite's own
        // error would be, and ends in the constructor's catch.
        using var check = Ask("pragma quick_check");
        if (!check.Read() || check.GetString(0) != "ok") throw new SqliteException("the file is damaged", corrupt);
    }

    /// <summary>Its records are longer or shorter, or stand in other columns.</summary>
    bool IsOfOtherVersion
    {
        get
        {
            const int unknownColumn = 1;
            try
            {
                // One row of a wrong length in any table is enough. Empty tables give no row, so a
                // new file counts as this version.
                using var others = Ask("""
                    select 1 from accounts where length(record) != $a union select 1 from characters where length(record) != $b
                    union select 1 from offers where length(record) != $c union select 1 from guilds where length(record) != $d
                    """, G_MEMBER_INFO.WireSize, G_AVATAR_INFO.WireSize, MARKET_ITEMINFO.WireSize, G_GUILD_INFO.WireSize);
                return others.Read();
            }
            catch (SqliteException e) when (e.SqliteErrorCode == unknownColumn) { return true; }
        }
    }

    static SqliteConnection Open(string path)
    {
        // Without pooling, Dispose really closes the file, which the constructor needs before it
        // moves it.
        var file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        file.Open();
        return file;
    }

    public Account? Find(string name, int type)
    {
        using var account = Ask("select salt, hash, record from accounts where name = $a and type = $b", name, type);
        if (!account.Read()) return null;
        var found = Account.Kept((byte[])account[0], (byte[])account[1]);
        Read(ref found.Info, (byte[])account[2]);
        // Save takes its key from here; a name that lost letters would be written as another
        // account.
        found.Info.mID = name;                                       // the record's encoding lacks some letters
        written[(name, type, 0)] = (byte[])account[2];

        using var characters = Ask("select slot, record from characters where account = $a and type = $b", name, type);
        while (characters.Read())
        {
            var slot = characters.GetInt32(0);
            // Such a slot does not enter the written dictionary, and Save's loop ends before it,
            // so its row is neither changed nor deleted.
            if (slot > found.Avatars.Length) continue;               // kept until the account has so many slots again
            Read(ref found.Avatars[slot - 1].Info, (byte[])characters[1]);
            written[(name, type, slot)] = (byte[])characters[1];
        }
        return found;
    }

    /// <summary>
    /// Asks the file, so a character made since the last Save is not found yet. Case is ignored, as
    /// the column's collation says.
    /// </summary>
    public bool HasCharacter(string name)
    {
        using var found = Ask("select 1 from characters where name = $a", name);
        return found.Read();
    }

    /// <summary>Whose character that is; null when there is none of the name.</summary>
    public (string Account, int Type)? OwnerOf(string name)
    {
        using var found = Ask("select account, type from characters where name = $a", name);
        return found.Read() ? (found.GetString(0), found.GetInt32(1)) : null;
    }

    /// <summary>The offers of the market and the guilds as they were kept.</summary>
    public void Load(Market market, GuildList guilds)
    {
        // Load has to come before the first Save, which deletes only rows it remembers and would
        // replace an old offer by a new one of the same number.
        using var offers = Ask("select record from offers");
        while (offers.Read())
        {
            var offer = new MARKET_ITEMINFO();
            offer.Initialize();
            Read(ref offer, (byte[])offers[0]);
            market.Restore(offer);
            writtenOffers[offer.mMarketInfoIndex] = (byte[])offers[0];
        }
        using var kept = Ask("select record from guilds");
        while (kept.Read())
        {
            var guild = new Guild();
            Read(ref guild.Info, (byte[])kept[0]);
            guilds.Add(guild);
            writtenGuilds[guild.Name] = (byte[])kept[0];
        }
    }

    /// <summary>Writes what has changed since the last time. What the disk refuses comes with the next time.</summary>
    public void Save(IEnumerable<Account> accounts, Market market, GuildList guilds)
    {
        // Copying the dictionaries is enough, since their arrays are replaced and never altered.
        var before = (new Dictionary<(string, int, int), byte[]>(written), new Dictionary<int, byte[]>(writtenOffers), new Dictionary<string, byte[]>(writtenGuilds));
        try
        {
            // Leaving the block without Commit rolls everything back, before the catch restores
            // the dictionaries.
            using var change = file.BeginTransaction();
            foreach (var account in accounts) Save(account);
            Save("offers", "number", writtenOffers, market.Offers, static offer => offer);
            Save("guilds", "name", writtenGuilds, guilds.All, static guild => guild.Info);
            change.Commit();
            isRefused = false;
        }
        catch (SqliteException e)
        {
            (written, writtenOffers, writtenGuilds) = before;
            // Only the first failure in a row is logged, not one at each try.
            if (!isRefused) Runtime.Log.Failure(e, "Writing what players have");
            isRefused = true;
        }
    }

    /// <summary>Brings a table up to date that holds a key and a record.</summary>
    void Save<TKey, TState, TRecord>(string table, string column, Dictionary<TKey, byte[]> written, IReadOnlyDictionary<TKey, TState> all,
        Func<TState, TRecord> recordOf)
        where TKey : notnull where TRecord : struct, IRecord
    {
        // Table and column stand in the text because SQL takes no parameters for names; they must
        // be constants, as in the calls above.
        foreach (var (key, one) in all)
            if (HasChanged(written, key, recordOf(one), out var record)) Run($"insert or replace into {table} values ($a, $b)", key, record);
        // What is gone from the state goes from the table. The keys are listed first, as the loop
        // removes from the same dictionary.
        foreach (var key in written.Keys.Where(key => !all.ContainsKey(key)).ToList())
        {
            Run($"delete from {table} where {column} = $a", key);
            written.Remove(key);
        }
    }

    /// <summary>
    /// Unlike offers and guilds, an account that is not passed to Save keeps its rows, so it is
    /// enough to pass those in use.
    /// </summary>
    void Save(Account account)
    {
        var (name, type) = (account.Name, account.Info.mIDType);
        if (HasChanged(written, (name, type, 0), account.Info, out var record))
            Run("insert into accounts values ($a, $b, $c, $d, $e) on conflict do update set hash = $d, record = $e",
                name, type, account.Salt, account.Hash, record);

        for (var slot = 1; slot <= account.Avatars.Length; slot++)
        {
            var avatar = account.Avatars[slot - 1];
            // Slots count from 1 and the array from 0. For an empty slot, Remove tells whether a
            // row was there, so one that was empty before costs no command.
            if (avatar.Exists && HasChanged(written, (name, type, slot), avatar.Info, out record))
                Run("insert into characters values ($a, $b, $c, $d, $e) on conflict (account, type, slot) do update set name = $d, record = $e",
                    name, type, slot, avatar.Info.mAvatarName, record);
            else if (!avatar.Exists && written.Remove((name, type, slot)))
                Run("delete from characters where account = $a and type = $b and slot = $c", name, type, slot);
        }
    }

    /// <summary>
    /// Notes the new bytes as written before the caller has run its command; that holds only
    /// because Save undoes it on failure. An unchanged state gives an empty record, which must not
    /// be used.
    /// </summary>
    bool HasChanged<TKey, T>(Dictionary<TKey, byte[]> written, TKey key, in T state, out byte[] record) where TKey : notnull where T : struct, IRecord
    {
        packet.Clear();
        state.Write(packet);
        record = [];
        if (written.TryGetValue(key, out var last) && packet.Written.SequenceEqual(last)) return false;
        written[key] = record = packet.Written.ToArray();
        return true;
    }

    /// <summary>
    /// Fills the caller's struct in place, hence the ref. The version check at the opening vouches
    /// for the record's length.
    /// </summary>
    static void Read<T>(ref T state, byte[] record) where T : struct, IRecord
    {
        var packet = new PacketReader(record, Encodings.Korean);
        state.Read(ref packet);
    }

    void Run(string command, params ReadOnlySpan<object> values)
    {
        using var run = Command(command, values);
        run.ExecuteNonQuery();
    }

    SqliteDataReader Ask(string question, params ReadOnlySpan<object> values) => Command(question, values).ExecuteReader();

    /// <summary>
    /// Names the values by their order: the first is $a, the third $c. CreateCommand also hands on
    /// the open transaction, which makes all commands of a Save one change.
    /// </summary>
    SqliteCommand Command(string text, ReadOnlySpan<object> values)
    {
        var command = file.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${(char)('a' + i)}", values[i]);
        return command;
    }

    /// <summary>
    /// Writes nothing, so a last Save has to come before. The claim goes last, so that no other
    /// program gets in while the database is still open.
    /// </summary>
    public void Dispose()
    {
        file.Dispose();
        claim.Dispose();
    }
}
