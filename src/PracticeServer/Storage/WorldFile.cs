using Microsoft.Data.Sqlite;

namespace Vantor.PracticeServer;

/// <summary>
/// Texts by their names, in memory and in one file. What changed is written on another thread and in one go: a program that is
/// killed at any instant leaves all of it or nothing, and a disk that is full, slow or locked keeps nobody waiting.
/// </summary>
sealed class WorldFile
{
    readonly string path;
    readonly Dictionary<string, string> texts = [];
    readonly HashSet<string> changed = [];           // names of what the file does not hold as it is here
    Pending<Outcome>? writing;
    Exception? refusal;                              // of the last time
    int refusals;                                    // in a row
    bool mustRenew;

    /// <param name="Refusal">Null when all of it was written.</param>
    sealed record Outcome(string[] Names, Exception? Refusal);

    /// <param name="isFresh">Forgets what it held.</param>
    /// <exception cref="IOException">It cannot be read now, since another program has locked it or the disk refuses.</exception>
    public WorldFile(string path, bool isFresh)
    {
        this.path = path;
        if (isFresh)
        {
            File.Delete(path);
            File.Delete(Next);
        }
        if (File.Exists(path)) Read(path);
        else if (File.Exists(Next))                  // a program was killed while it put one in the place of the other
        {
            Read(Next);
            WasDamaged &= texts.Count > 0;           // or before there was anything in it
        }
    }

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>Whether not everything could be read.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Whether what happens now will be there at the next start. Refusals that pass in a moment do not count.</summary>
    public bool IsKept => refusals < 2;

    string Next => path + ".new";

    /// <summary>Reads everything. Of a damaged file, passes over what cannot be read.</summary>
    void Read(string path)
    {
        const int corrupt = 11, unreadable = 10, mostFaults = 10_000;
        try
        {
            // Not for reading alone: a killed program may have left something to undo.
            using var file = Open(path, patience: 5);
            Command(file, "pragma writable_schema = on").ExecuteNonQuery();      // else one that was cut off would not be read at all
            long place = 0;
            for (var faults = 0; ; place++)
                try
                {
                    using var rows = Command(file, "select rowid, name, state from kept where rowid > $a order by rowid", place).ExecuteReader();
                    for (; rows.Read(); place = rows.GetInt64(0))
                        if (rows[1] is string name && rows[2] is string state) texts[name] = state;
                        else ReportDamage(new InvalidDataException("A row is empty"));
                    break;
                }
                catch (SqliteException e) when (e.SqliteErrorCode is corrupt or unreadable && faults++ < mostFaults) { ReportDamage(e); }
            using var check = Command(file, "pragma integrity_check(1)").ExecuteReader();
            if (!check.Read() || check.GetString(0) != "ok") throw new SqliteException(check.GetString(0), corrupt);
        }
        catch (SqliteException e) when (IsPassing(e)) { throw new IOException($"{path} cannot be read now: {e.Message}", e); }
        catch (SqliteException e) { ReportDamage(e); }
    }

    /// <summary>Drops a text that makes no sense.</summary>
    public void Drop(string name, Exception fault)
    {
        texts.Remove(name);
        ReportDamage(fault);
    }

    /// <summary>Reports damage: the file will be laid aside, and a new one takes its place.</summary>
    void ReportDamage(Exception fault)
    {
        WasDamaged = mustRenew = true;
        Runtime.Log.Failure(fault, $"Reading {path}");
    }

    /// <summary>Whether a fault is not the file's: another program has locked it, or the disk is full or must not be written to.</summary>
    public static bool IsPassing(SqliteException fault)
    {
        const int busy = 5, locked = 6, readOnly = 8, full = 13, closed = 14;
        return fault.SqliteErrorCode is busy or locked or readOnly or full or closed;
    }

    public void Set(string name, string text)
    {
        if (texts.TryGetValue(name, out var known) && known == text) return;
        texts[name] = text;
        changed.Add(name);
    }

    /// <summary>Begins to write what has changed, and what was refused before. While it still writes, that waits for the next time.</summary>
    public void Write()
    {
        if (writing is { IsDone: false }) return;
        if (writing?.Result is { } outcome) Take(outcome);
        writing = null;
        var isNew = mustRenew || !File.Exists(path);
        if (changed.Count == 0 && !isNew) return;
        string[] names = isNew ? [.. texts.Keys] : [.. changed];
        var states = Array.ConvertAll(names, name => (name, texts[name]));
        changed.Clear();
        writing = new(_ => Task.FromResult(new Outcome(names, Try(() =>
        {
            if (isNew) Renew(states);
            else Write(path, states);
        }))));
    }

    void Take(Outcome outcome)
    {
        refusal = outcome.Refusal;
        refusals = refusal is null ? 0 : refusals + 1;
        if (refusal is null) mustRenew = false;
        else
        {
            const int refusedByLimit = 10;
            changed.UnionWith(outcome.Names);
            mustRenew |= refusal is SqliteException { SqliteErrorCode: not refusedByLimit } fault && !IsPassing(fault);
            Runtime.Log.Failure(refusal, $"Writing {path}");
        }
    }

    static Exception? Try(Action write)
    {
        try
        {
            write();
            return null;
        }
        catch (Exception e) { return e; }
    }

    static void Write(string path, (string Name, string State)[] states)
    {
        using var file = Open(path);
        Command(file, "pragma synchronous = normal").ExecuteNonQuery();      // the full one takes five times as long, for disks of old
        using var change = file.BeginTransaction();
        Command(file, "create table if not exists kept (name text not null unique, state text not null)").ExecuteNonQuery();
        foreach (var (name, state) in states)
            Command(file, "insert into kept (name, state) values ($a, $b) on conflict do update set state = $b", name, state).ExecuteNonQuery();
        change.Commit();
    }

    /// <summary>Puts a new file in the place of a damaged one, or of none.</summary>
    void Renew((string Name, string State)[] states)
    {
        const string journal = "-journal";           // what a killed program was writing; it must not meet another file
        File.Delete(Next);
        File.Delete(Next + journal);
        Write(Next, states);
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}").First(static name => !File.Exists(name));
        if (File.Exists(path + journal)) File.Move(path + journal, aside + journal, overwrite: true);
        if (File.Exists(path)) File.Move(path, aside);
        File.Move(Next, path);
    }

    /// <summary>Writes what is left, now. It tries for some seconds.</summary>
    /// <returns>Whether all of it is in the file.</returns>
    public bool Finish()
    {
        const int most = 5;
        for (var tries = 0; tries <= most; tries++)
        {
            writing?.Wait();
            Write();
            if (writing is null) return true;
        }
        Runtime.Log.Warning($"What was played last is not kept, since {path} cannot be written: {refusal?.Message}");
        return false;
    }

    /// <param name="patience">Seconds to wait while another program has locked it.</param>
    public static SqliteConnection Open(string path, int patience = 1)
    {
        var file = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false, DefaultTimeout = patience,
            Vfs = FileClaim.IsHeededIn(Path.GetDirectoryName(path)!) ? "" : "unix-none",
        }.ToString());
        file.Open();
        return file;
    }

    public static SqliteCommand Command(SqliteConnection file, string text, params ReadOnlySpan<object> values)
    {
        var command = file.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${(char)('a' + i)}", values[i]);
        return command;
    }
}
