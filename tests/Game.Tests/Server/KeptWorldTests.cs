/*
 * Plays on a practice server or works a bare WorldStore, harms, locks or renames the SQLite file
 * behind it, and checks what is found there afterwards. Tests that go through the client rely on
 * the server to save by itself while the game is stepped. Those that hold a store call Add, Save
 * and Finish in that order, and only then is the file fit to be read. Results are mainly looked up
 * through a newly opened store, so that they show what reached the disk and not what one store
 * remembers.
 */
using Microsoft.Data.Sqlite;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>What players have is there again, whatever happened to the program, the disk and the file.</summary>
public sealed class KeptWorldTests : IDisposable
{
    const int NotKept = 699800, KeptAgain = 699801, WasDamaged = 699802;

    readonly TestClient client = new();

    public KeptWorldTests() => Assert.True(VynLocalization.RESetup());

    public void Dispose() => client.Dispose();

    string Folder => client.Game.DataFolder;

    /// <summary>
    /// The first versions wrote practice.db, so the two formats can lie in one folder without
    /// touching each other.
    /// </summary>
    string World => Path.Combine(Folder, "practice-2.db");

    /// <summary>What lies on the disk while the program runs is what a killed one leaves.</summary>
    [Fact]
    public void A_killed_server_loses_a_second_at_most()
    {
        const int fallingLeaf = 9;
        client.Play("Baram");
        Network.T_CHAT(2, "//silver 100", "");
        Network.T_CHAT(2, "//level 30", "");
        client.Game.Step(2);
        Network.T_USE_STAT_POINT(5, 0, 7, 0);
        client.Game.Step(2);
        Network.T_USE_SKILL_POINT(2, fallingLeaf);
        client.Game.Step(2);
        Network.T_SET_SKILL_HOTKEY(4, fallingLeaf);
        client.Game.Step(2);
        Network.T_SET_COMMUNITY_OPTION_INFO(3, 0);
        client.Game.Step(2);
        Network.T_SET_AUTO_HUNT_INFO(6, 2);
        // Nothing is closed or asked to save here. Stepping alone has to bring everything to the
        // disk, because a killed program has no chance to finish.
        client.Game.Step(40);

        ref var kept = ref new WorldStore(Folder, isFresh: false).FindAvatar("Baram")!.Info;
        // A new character has 500 silver, so 100 more make 600. The 12 missing stat points are the
        // 5 and 7 spent above.
        Assert.Equal((600, 15, 17, 87 - 12, 27), (kept.mInventorySilverMoney, kept.mVitality, kept.mStrength, kept.mStatPoint, kept.mSkillPoint));
        // The request counts hotkeys from one and the record from zero: key 4 is kept at index 3.
        Assert.Equal((fallingLeaf, 2, fallingLeaf), (kept.mSkillInfo[4, 0], kept.mSkillInfo[4, 1], kept.mSkillHotkeyInfo[3]));
        Assert.Equal((0, 2), (kept.mCommunityOptionInfo[3], kept.mAutoHuntInfo[6]));
    }

    [Fact]
    public void What_fails_stops_neither_its_neighbours_nor_other_zones_nor_saving()
    {
        client.Play("Baram");
        new OtherClient(client.Game).Play("Dalnim", tribe: 2);
        var server = client.Server.Game;
        var steps = 0;
        foreach (var name in new[] { "Baram", "Dalnim" })
        {
            var zone = server.FindPlayer(name)!.Zone;
            zone.Add(new Thing(() => steps++));
            // Thrown in both zones on every step, after the counting thing was added, so an error
            // that ended the server's round would leave the second zone uncounted.
            zone.Add(new Thing(static () => throw new InvalidOperationException("Out of order")));
        }
        server.FindPlayer("Baram")!.AddSilver(100);
        server.Step(seconds: 1.1);
        Assert.Equal(2, steps);
        // The step may return before the file is written, so the disk is polled, for a minute at
        // most.
        Assert.True(SpinWait.SpinUntil(() => new WorldStore(Folder, isFresh: false).FindAvatar("Baram")?.Info.mInventorySilverMoney == 600,
            TimeSpan.FromMinutes(1)));
    }

    /// <summary>
    /// Does nothing but run the given action when its zone steps it. It reports itself as not
    /// present and shows nothing, so no player's client has to know it.
    /// </summary>
    sealed class Thing(Action step) : WorldObject
    {
        G_ACTION_INFO action;

        public override int Sort => ObjectSort.Item;
        public override bool IsPresent => false;
        public override ref G_ACTION_INFO Action => ref action;
        public override void ShowTo(Player player) { }
        public override void HideFrom(Player player) { }
        public override void Step(float seconds) => step();
    }

    /// <summary>A password takes a while to check, and nobody has the account yet.</summary>
    [Fact]
    public void Whoever_signs_in_while_the_world_is_saved_is_kept_too()
    {
        client.Play("Baram");
        // A second server takes over the folder, so the account now has to come from the disk
        // before the password can be checked.
        client.Game.Serve(new());
        client.Connect(client.Server.Game.PortForLogin);
        Network.T_LOAD(S00_APP_DEF.mVERSION_VALUE, default, "baram", "", "secret");
        // Keep is called after every step while the sign-in is under way. An account that a save
        // dropped because nobody played it yet would lose the silver given below.
        for (var i = 0; i < 5; i++)
        {
            client.Game.Step();
            client.Server.Game.Keep();
        }
        client.Enter(client.Answer<LoginAnswer>().GameID);
        Network.T_CHAT(2, "//silver 100", "");
        client.Game.Step(40);
        Assert.Equal(600, new WorldStore(Folder, isFresh: false).FindAvatar("Baram")!.Info.mInventorySilverMoney);
    }

    [Fact]
    public void Players_go_on_while_nothing_can_be_written_and_read_that_it_is_so()
    {
        client.Play("Baram");
        client.Game.Step(40);
        using (var other = Open(World))
        {
            // SQLite lets no other connection write while this transaction is open. It is never
            // committed, so disposing the connection rolls it back and frees the file.
            Run(other, "begin exclusive");
            Network.T_CHAT(2, "//silver 100", "");
            client.Game.StepUntil(() => HasRead(NotKept));
            new OtherClient(client.Game).Play("Dalnim");
            client.SignIn("sora");
            // The small first letter matters: names that differ only in case count as the same,
            // and 3 is the answer for a taken one.
            Assert.Equal(3, client.Create("dalnim").Result);         // nobody has written the name down yet
        }
        // The lock is gone by now. What was earned and created during it must still be waiting,
        // and the next saves have to write it.
        client.Enter(client.SignIn("baram").GameID);
        client.Game.Step(40);
        var store = new WorldStore(Folder, isFresh: false);
        Assert.Equal((600, "Dalnim"), (store.FindAvatar("Baram")!.Info.mInventorySilverMoney, store.FindAvatar("Dalnim")?.Name));
    }

    /// <summary>
    /// The server can send a line in either of two messages, depending on its characters, so both
    /// are searched. The whole line must equal the table's text.
    /// </summary>
    bool HasRead(int text) =>
        client.Heard<ChatMessage>().Select(static chat => chat.Line).Concat(client.Heard<ChatUnicodeMessage>().Select(static chat => chat.Line))
        .Contains(VynStringTable.Get(text));

    [Theory]
    [InlineData("cut off", 10)]
    [InlineData("torn", 35)]
    [InlineData("no database", 0)]
    [InlineData("empty", 0)]
    [InlineData("other tables", 0)]
    [InlineData("garbled text", 39)]
    [InlineData("hole", 39)]
    public void Of_a_damaged_world_stays_what_can_be_read_and_the_file_is_laid_aside(string damage, int least)
    {
        const int most = 40;
        var store = new WorldStore(Folder, isFresh: false);
        for (var i = 0; i < most; i++) store.Add(Somebody($"player{i}", $"Hero{i}"));
        store.Save(static _ => false);
        store.Finish();
        Harm(damage);

        var harmed = File.ReadAllBytes(World);
        // The first start finds the damage and writes a sound file. The second must find nothing
        // wrong, or players would be warned again at every start.
        for (var start = 0; start < 2; start++)
        {
            store = new(Folder, isFresh: false);
            Assert.Equal(start == 0, store.WasDamaged);
            // Level 7 is the mark that Somebody sets, so an avatar that is found but has lost its
            // values does not count. The upper bound of 39 proves that the harm really cost
            // somebody.
            Assert.InRange(Enumerable.Range(0, most).Count(i => store.FindAvatar($"Hero{i}")?.Info.mLevel == 7), least, most - 1);
            store.Add(Somebody("newcomer", "Sora"));
            store.Save(static _ => false);
            store.Finish();
        }
        Assert.NotNull(store.FindAvatar("Sora"));
        // Compared after both starts, so the second one has not overwritten the laid-aside copy
        // either.
        Assert.Equal(harmed, File.ReadAllBytes(World + ".damaged-1"));
    }

    [Fact]
    public void One_account_that_cannot_be_written_keeps_no_other_from_it_and_is_not_called_kept()
    {
        var (store, broken) = (new WorldStore(Folder, isFresh: false), Somebody("broken", "Baram"));
        // An entry without a value cannot be written, which makes this one account fail while the
        // other is sound.
        broken.OfLaterVersions = new() { ["nothing"] = default };
        store.Add(broken);
        store.Add(Somebody("sound", "Sora"));
        store.Save(static _ => false);
        // Both must be false: Finish reports the failed save, and IsKept goes on saying that
        // something is not on the disk.
        Assert.False(store.Finish() || store.IsKept);
        Assert.Equal((false, true), (Exists("Baram"), Exists("Sora")));
        broken.OfLaterVersions = null;
        // The account is not added again. The store has to remember by itself that it is still
        // unwritten.
        store.Save(static _ => false);
        Assert.True(store.Finish() && store.IsKept && Exists("Baram"));

        bool Exists(string name) => new WorldStore(Folder, isFresh: false).FindAvatar(name) is not null;
    }

    /// <summary>
    /// Spoils the world's file in the named way. The store must have finished before, since the
    /// length is measured and the bytes are changed directly. Any name without a branch of its own
    /// ends in the garbled text.
    /// </summary>
    void Harm(string damage)
    {
        var length = new FileInfo(World).Length;
        if (damage == "no database") File.WriteAllText(World, "This is no database.");
        else if (damage == "empty") File.WriteAllText(World, "");
        else if (damage == "cut off" || damage == "torn")
        {
            using var file = File.OpenWrite(World);
            if (damage == "cut off") file.SetLength(length / 2);
            // Integer division rounds down to a multiple of 4096, SQLite's usual page size, so one
            // whole page is blanked: a length of 100000 gives 33333, then 8, then 32768. When the
            // file is only cut off, nothing is written and the position has no effect.
            file.Position = length / 3 / 4096 * 4096;
            if (damage == "torn") file.Write(new byte[4096]);
        }
        else
        {
            using var file = Open(World);
            // Rows are named by type and account, as in "account 0 player3". The hole needs a
            // copied table, because "create table as select" takes over no constraints and so
            // accepts a null state.
            Run(file, damage switch
            {
                "other tables" => "drop table kept; create table kept (number integer)",
                "hole" => "create table same as select * from kept; drop table kept; alter table same rename to kept; update kept set state = null where name = 'account 0 player3'",
                _ => "update kept set state = '{\"Info' where name = 'account 0 player3'",
            });
        }
    }

    /// <summary>
    /// Makes an account of type 0 with one character in slot 1, at level 7 so that tests can
    /// recognise it.
    /// </summary>
    static Account Somebody(string account, string name)
    {
        var somebody = new Account { Avatars = { [1] = NewCharacter.Make(new() { Tribe = 1, Weapon = 1 }, name) } };
        (somebody.Info.mID, somebody.Avatars[1].Info.mLevel) = (account, 7);
        return somebody;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                              // the disk was full at the first start
    public void A_file_that_was_about_to_take_its_place_does_so_at_the_next_start(bool isComplete)
    {
        client.Play("Baram");
        client.Game.Step(40);
        File.Move(World, World + ".new");
        // An empty file under the new name stands for a write that never got through. It must
        // neither be taken for a world nor be reported as damage.
        if (!isComplete) File.WriteAllText(World + ".new", "");
        var store = new WorldStore(Folder, isFresh: false);
        Assert.Equal((isComplete, false), (store.FindAvatar("Baram") is not null, store.WasDamaged));
    }

    [Fact]
    public void Players_read_that_a_part_of_the_world_was_lost()
    {
        // The first world has to be on the disk before it is overwritten, and the new server is
        // started only afterwards, because damage is noticed when a store opens.
        client.Game.Step(40);
        File.WriteAllText(World, "This is no database.");
        client.Game.Serve(new());
        client.Play("Baram");
        client.Game.StepUntil(() => HasRead(WasDamaged));
    }

    /// <summary>A later version has more columns and fields, an earlier one has less.</summary>
    [Fact]
    public void A_world_that_grew_is_still_the_same_world()
    {
        client.Play("Baram");
        client.Game.Step(40);
        // Makes the file newer and older at once: an unknown column and the unknown field Courage
        // are added, one array is cut to two entries and another is removed.
        using (var other = Open(World)) Run(other, """
            alter table kept add column since integer not null default 7;
            update kept set state = json_remove(json_set(state, '$.Courage', 5, '$.Avatars.1.Info.mAutoHuntInfo', json('[8, 9]')), '$.Avatars.1.Info.mInventoryInfo')
                where name = 'account 0 baram';
            """);
        var store = new WorldStore(Folder, isFresh: false);
        ref var info = ref store.FindAvatar("Baram")!.Info;
        // Arrays come back at full length, 300 and 12, whatever the file held, and the entries
        // that were there keep their places: 9 stays at index 1.
        Assert.Equal((false, 300, 12, 9), (store.WasDamaged, info.mInventoryInfo.Length, info.mAutoHuntInfo.Length, info.mAutoHuntInfo[1]));
        // The change goes into the store's own record through the reference, so the account is
        // written anew. Only then does Courage show whether unknown fields survive a save.
        info.mLevel = 30;
        store.Save(static _ => false);
        store.Finish();
        using var file = Open(World);
        using var read = new SqliteCommand("select state ->> '$.Courage' from kept where name = 'account 0 baram'", file);
        Assert.Equal(5L, read.ExecuteScalar());
    }

    /// <summary>The first versions kept records as they are sent.</summary>
    [Fact]
    public void A_world_of_the_first_versions_is_taken_over_and_left_to_them()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folder, "former")).FullName;
        var somebody = Somebody("바람", "Baram");
        using (var former = Open(Path.Combine(folder, "practice.db")))
        {
            Run(former, """
                create table accounts (name text, type integer, salt blob, hash blob, record blob);
                create table characters (account text, type integer, slot integer, name text, record blob);
                create table offers (number integer, record blob);
                """);
            // The one parameter fills salt, hash and record alike, as only the record is looked at
            // here.
            Run(former, "insert into accounts values ('바람', 0, $a, $a, $a)", Packet(somebody.Info));
            // The row says slot 2 although Somebody uses slot 1, so the avatar is found below only
            // if the column decides.
            Run(former, "insert into characters values ('바람', 0, 2, 'Baram', $a)", Packet(somebody.Avatars[1].Info));
            Run(former, "insert into offers values (17, $a)", Packet(new MARKET_ITEMINFO { mMarketInfoIndex = 17, mSeller = "Baram" }));
        }
        // The first start reads the old file and saves. Then the old file is deleted, so the
        // second start can succeed only from what was taken over. Deleting it once more does
        // nothing.
        for (var start = 0; start < 2; start++)
        {
            var store = new WorldStore(folder, isFresh: false);
            Assert.Equal((7, 17, "Baram"), (store.Find("바람", 0)!.AvatarIn(2)!.Info.mLevel, store.Market.LastNumber, store.Market.Offers[17].mSeller));
            store.Save(static _ => false);
            store.Finish();
            File.Delete(Path.Combine(folder, "practice.db"));
        }
    }

    /// <summary>
    /// Gives the bytes of a record as they go over the line, in the Korean encoding, which is the
    /// form the old tables hold.
    /// </summary>
    static byte[] Packet<T>(in T record) where T : struct, IRecord
    {
        var packet = new PacketWriter(Encodings.Korean);
        record.Write(packet);
        return packet.Written.ToArray();
    }

    static SqliteConnection Open(string path)
    {
        // Without pooling, disposing really closes the file. A pooled connection would keep it
        // open while tests replace or rename it.
        var file = new SqliteConnection($"Data Source={path};Pooling=False");
        file.Open();
        return file;
    }

    static void Run(SqliteConnection file, string command, byte[]? record = null)
    {
        using var run = new SqliteCommand(command, file);
        if (record is not null) run.Parameters.AddWithValue("$a", record);
        run.ExecuteNonQuery();
    }
}
