/*
 * Checks what files, preferences, secrets and claimed folders keep through restarts, crashes and
 * damage. Most tests write through the static classes, start a second host on the same data folder
 * and read again, since the newest host is the one those classes then serve. Whether the old
 * runtime was ended first decides what is proved: saving at the end, or saving before it. Each
 * host deletes the folder when disposed of, so the later ones must live until the last check.
 */
namespace Vantor.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>The files of a program that ended, or was ended at this moment.</summary>
    TestHost Restart(bool afterCrash = false)
    {
        // A crash is played by leaving the old runtime undisposed, so it gets no chance to save.
        // Otherwise it is disposed of here and again by host.Dispose, which must do no harm.
        if (!afterCrash) host.Runtime.Dispose();
        return new(dataFolder: host.DataFolder);
    }

    [Fact]
    public void Files_stay_inside_the_folder_and_survive_an_unfinished_write()
    {
        Files.WriteText("Data/Options.json", "old");
        File.WriteAllText(Files.PathOf("Data/Options.json.new"), "ha");      // what a crash leaves
        Assert.Equal("old", Files.ReadText("Data/Options.json"));

        // The leftover ".new" file must neither block this write nor remain: the folder holds a
        // single file afterwards.
        Files.WriteText("Data/Options.json", "new");
        Assert.Equal("new", Files.ReadText("Data/Options.json"));
        Assert.Equal("Options.json", Path.GetFileName(Assert.Single(Directory.GetFiles(Files.PathOf("Data")))));

        Assert.Null(Files.Read("Data/absent"));
        // The third path lies beside the folder but begins with its full name, so comparing the
        // beginnings of the texts would let it through.
        foreach (var path in new[] { "../outside", "/etc/passwd", host.DataFolder + "-beside/file" })
            Assert.Throws<ArgumentException>(() => Files.WriteText(path, ""));
    }

    [Fact]
    public void Preferences_outlive_the_program()
    {
        Preferences.Set("slot", 3);
        // JSON has no number for NaN. It must not spoil the file or keep 4.25 from being stored.
        Preferences.Set("distance", float.NaN);
        Preferences.Set("distance", 4.25f);
        Preferences.Set("바람_chat", "가나");
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        // A name holds one kind of value: the text drives out the integer, and GetInt falls back
        // to 0 below.
        Preferences.Set("kind", 1);
        Preferences.Set("kind", "text");

        using var next = Restart();
        Assert.Equal(3, Preferences.GetInt("slot"));
        Assert.Equal(4.25f, Preferences.GetFloat("distance"));
        Assert.Equal("가나", Preferences.GetText("바람_chat"));
        Assert.Equal(-1, Preferences.GetInt("gone", -1));
        Assert.Equal(30, Preferences.GetFloat("absent", 30));
        Assert.Equal("none", Preferences.GetText("absent", "none"));
        Assert.Equal((0, "text"), (Preferences.GetInt("kind"), Preferences.GetText("kind")));
        Assert.True(Preferences.Has("slot"));
        Assert.False(Preferences.Has("gone"));
    }

    [Fact]
    public void Preferences_reach_the_disk_in_intervals_and_when_the_player_turns_away()
    {
        Preferences.Set("a", 1);
        host.Step(200);
        Assert.True(File.Exists(Files.PathOf("preferences.json")));

        Preferences.Set("a", 2);
        // Losing the focus has to save at once. No frame follows and the old runtime is not ended,
        // so nothing else could have written the 2.
        App.SetFocus(false);
        using var next = Restart(afterCrash: true);
        Assert.Equal(2, Preferences.GetInt("a"));
    }

    [Fact]
    public void Protected_values_are_unreadable_in_the_files_and_readable_after_a_restart()
    {
        Secrets.Set("token", "open sesame");
        Secrets.Set("spent", "x");
        Secrets.Clear("spent");

        // No frame has passed since Set and Clear, so both must have reached the disk within the
        // call.
        using var next = Restart(afterCrash: true);
        Assert.Equal("open sesame", Secrets.Get("token"));
        Assert.Equal("", Secrets.Get("spent"));
        foreach (var file in Directory.GetFiles(next.DataFolder, "*", SearchOption.AllDirectories))
            Assert.DoesNotContain("sesame", File.ReadAllText(file));
        // The mask 0b111_111 covers the rights of the group and of others; those of the owner
        // stand above it and are not looked at.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(Files.PathOf("keys")) & (UnixFileMode)0b111_111);

        // A value that was never encrypted must read as empty, with one complaint that does not
        // give the secret away.
        Files.WriteText("protected.json", """{"token":"forged"}""");
        using var robbed = new TestHost(dataFolder: next.DataFolder);
        Assert.Equal("", Secrets.Get("token"));
        Assert.DoesNotContain("sesame", Assert.Single(robbed.Complaints));
    }

    /// <summary>What a power cut or a failing disk leaves of a key.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(200, "")]
    [InlineData(200, "\0\0\0\0\0\0\0\0")]
    [InlineData(0, "<key/>")]
    public void A_damaged_key_loses_its_own_secrets_and_no_later_ones(int length, string end)
    {
        Secrets.Set("token", "lost");
        var key = Assert.Single(Directory.GetFiles(Files.PathOf("keys")));
        // Keeps the first characters and puts the end behind them: 200 leaves a key that breaks
        // off, 0 with "<key/>" leaves XML that parses but holds no key. The slice throws if the
        // key file is shorter than 200 characters.
        File.WriteAllText(key, File.ReadAllText(key)[..length] + end);

        using var next = Restart();
        Assert.Equal("", Secrets.Get("token"));
        Assert.True(Secrets.Set("token", "new"));
        // Restart ends the first host's runtime, not that of next, so "new" must be on the disk
        // before next is disposed of.
        using var last = Restart();
        Assert.Equal("new", Secrets.Get("token"));
    }

    /// <summary>Another program looks through the files just now.</summary>
    [Fact]
    public void Files_that_cannot_be_read_for_a_while_are_not_written_over()
    {
        Secrets.Set("token", "open sesame");
        Preferences.Set("slot", 3);
        Preferences.Save();
        // FileShare.None keeps other readers out while the streams are open. ToList opens them
        // now; without it they would open at ForEach, too late to be in the way.
        var files = new[] { "protected.json", "preferences.json" }.Select(static name => new FileStream(Files.PathOf(name), FileMode.Open,
            FileAccess.Read, FileShare.None)).ToList();
        using (var next = Restart())
        {
            Preferences.Set("slot", 4);
            Assert.Equal((false, ""), (Secrets.Set("other", "x"), Secrets.Get("token")));
            files.ForEach(static file => file.Dispose());
            // Secrets are read again as soon as the file is free, without a restart.
            Assert.Equal("open sesame", Secrets.Get("token"));
            // Ending the runtime is the last chance to save. The 4 must not be written even then,
            // because the stored preferences were never read and would be lost; so 3 comes back.
            next.Runtime.Dispose();
            using var last = new TestHost(dataFolder: host.DataFolder);
            Assert.Equal((3, "open sesame"), (Preferences.GetInt("slot"), Secrets.Get("token")));
        }
    }

    [Fact]
    public void A_secret_that_the_disk_refuses_lasts_as_long_as_the_program()
    {
        // A file of that name keeps the folder for keys from being made. Set then reports false
        // but still holds the value in memory.
        File.WriteAllText(Files.PathOf("keys"), "in the way of the folder");
        Assert.False(Secrets.Set("token", "open sesame"));
        Assert.Equal("open sesame", Secrets.Get("token"));
    }

    [Theory]
    [InlineData("""{"Texts":{"name":null,"kept":"1"},"Integers":{"kept":1}}""", """{"name":null}""")]
    [InlineData("""{"Texts":{"name":"\ud800"}}""", """{"name":"\ud800"}""")]
    [InlineData("null", "[]")]
    public void Files_that_somebody_spoilt_read_as_empty(string preferences, string secrets)
    {
        // Ends the program first, so that its own saving cannot replace the spoilt files.
        host.Runtime.Dispose();
        File.WriteAllText(Path.Combine(host.DataFolder, "preferences.json"), preferences);
        File.WriteAllText(Path.Combine(host.DataFolder, "protected.json"), secrets);
        using var next = new TestHost(dataFolder: host.DataFolder);
        Assert.Equal(("none", ""), (Preferences.GetText("name", "none"), Secrets.Get("name")));
        // Half a surrogate pair has no form in UTF-8. Preferences must get through saving without
        // an exception, while Secrets refuses it with false.
        Preferences.Set("name", "half \ud800");
        Preferences.Save();
        Assert.False(Secrets.Set("name", "half \ud800"));
        Assert.True(Secrets.Set("name", "whole"));
    }

    [Fact]
    public void A_second_program_gets_a_folder_of_its_own()
    {
        var folder = Path.Combine(host.DataFolder, "vantor");
        using var first = ClaimedFolder.Take(folder);
        // The slash at the end must not make it another folder: it is taken, so the next name is
        // "-2".
        using (var second = ClaimedFolder.Take(folder + "/")) Assert.Equal((folder, folder + "-2"), (first.Path, second.Path));
        // The second claim has ended and the first has not, so "-2" is free again and no "-3"
        // appears.
        using var third = ClaimedFolder.Take(folder);
        Assert.Equal(folder + "-2", third.Path);
        if (!OperatingSystem.IsWindows()) Assert.Equal(DataFolder.OnlyTheUser, File.GetUnixFileMode(first.Path));
    }

    [Fact]
    public void A_folder_where_nothing_can_be_written_is_named_and_not_taken_for_another_programs()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have no folder that refuses everybody");
        // Not even root can create files in /proc, so this holds for any user. The error must name
        // the file that failed instead of trying "-2".
        Assert.Contains("/proc/self/in-use", Assert.ThrowsAny<IOException>(static () => ClaimedFolder.Take("/proc/self")).Message);
    }
}
