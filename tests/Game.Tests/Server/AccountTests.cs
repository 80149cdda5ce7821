using Microsoft.Data.Sqlite;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Signs in and out, and looks after characters.</summary>
public sealed class AccountTests : IDisposable
{
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    static S02_NETWORK_OBJECT Network => TestClient.Network;

    [Fact]
    public void Every_refusal_has_its_number()
    {
        for (var result = 1; result <= 13; result++) Assert.Equal(result, client.SignIn($"result-{result}").Result);
        Assert.Equal(2, client.SignIn("").Result);
        Assert.Equal(9, client.SignIn("somebody", type: GlobalEnumList.E_LOGIN_TYPE.E_GOOGLE).Result);

        Assert.Equal(0, client.SignIn("Baram", "right").Result);
        for (var i = 0; i < 5; i++) Assert.Equal(3, client.SignIn("Baram", "wrong").Result);
        Assert.Equal(10, client.SignIn("Baram", "right").Result);
        client.Game.Step(31, seconds: 1);
        Assert.Equal(0, client.SignIn("Baram", "right").Result);
    }

    [Theory]
    [InlineData(LoginMood.Closed, 6)]
    [InlineData(LoginMood.Full, 5)]
    [InlineData(LoginMood.Crowded, 0)]
    public void The_server_can_be_closed_or_full(LoginMood mood, int result)
    {
        client.Game.Serve(new() { Login = mood });
        var answer = client.SignIn();
        Assert.Equal((result, mood == LoginMood.Crowded ? 1 : 0), (answer.Result, answer.IsCreationClosed));
    }

    [Theory]
    [InlineData("Baram", 0)]
    [InlineData("바람검객", 0)]
    [InlineData("taken", 3)]
    [InlineData("Ba", 1)]
    [InlineData("a b c", 1)]
    [InlineData("Zoë", 2)]
    [InlineData("Ждан", 0)]                              // the old code page has these letters
    public void A_name_must_be_free_and_readable(string name, int result)
    {
        client.SignIn();
        client.Create("Taken", slot: 2);
        Assert.Equal((result, 1), (client.Create(name) is var made ? made.Result : 0, made.Slot));
        if (result == 0) Assert.NotEqual(0, client.Create("Another").Result);        // the slot is no longer free
    }

    [Fact]
    public void A_character_is_renamed_restyled_deleted_and_taken_back()
    {
        client.SignIn();
        client.Create("Baram");
        Network.T_CHANGE_NAME(1, "Dalnim");
        Assert.NotEqual(0, client.Answer<ChangeNameAnswer>().Result);                // it takes a scroll

        ref var avatar = ref client.Server.Game.FindAccount("tester", 0)!.Avatars[0].Info;
        Items.Put(ref avatar, Items.New(NewCharacter.NameScroll));
        Items.Put(ref avatar, Items.New(NewCharacter.LookScroll));
        Network.T_CHANGE_NAME(1, "Dalnim");
        Assert.Equal((0, "Dalnim"), (client.Answer<ChangeNameAnswer>() is var renamed ? renamed.Result : 0, renamed.Avatar.mAvatarName));
        Network.T_CHANGE_LOOK(1, 2, 7, 3);
        Assert.Equal((0, 2, 7, 3), (client.Answer<ChangeLookAnswer>() is var restyled ? restyled.Result : 0, restyled.Avatar.mGender, restyled.Avatar.mHead, restyled.Avatar.mFace));
        Assert.Equal(0, client.Create("Baram", slot: 2).Result);                     // the old name is free again

        const int day = 24 * 60 * 60;
        Assert.Equal(client.Server.Game.Now + day, Delete(), 1d);
        Assert.Equal(0, Delete());
        Delete();
        client.Game.Time.Now += TimeSpan.FromSeconds(day + 1);
        Assert.Equal(["", "Baram"], client.SignIn().Avatars.Take(2).Select(static one => one.mAvatarName));

        int Delete()
        {
            Network.T_DELETE_AVATAR(1);
            return client.Answer<DeleteAvatarAnswer>().DeleteTime;
        }
    }

    [Fact]
    public void Whoever_bears_a_name_next_inherits_nothing_of_it()
    {
        client.SignIn();
        client.Create("Baram");
        client.Create("Dalnim", slot: 2);
        var server = client.Server.Game;
        var avatars = server.FindAccount("tester", 0)!.Avatars;
        server.Market.Add("Baram", Items.New(22, 5), gold: 0, silver: 10, server.Now);
        var guild = server.Guilds.Found("Windhouse", 1, 1, 0, "Baram", 60, server.Now);
        guild.Add("Dalnim", 20, GuildRole.Member, server.Now);
        avatars[0].Info.mGuildName = avatars[1].Info.mGuildName = guild.Name;
        Items.Put(ref avatars[0].Info, Items.New(NewCharacter.NameScroll));
        Network.T_CHANGE_NAME(1, "Sora");
        Assert.NotEqual(0, client.Answer<ChangeNameAnswer>().Result);                // the guild knows him as Baram

        Network.T_DELETE_AVATAR(1);
        client.Answer<DeleteAvatarAnswer>();
        client.Game.Time.Now += TimeSpan.FromDays(1.1);
        client.SignIn();
        Assert.Equal(("Dalnim", 1, 0), (guild.Info.mMaster, guild.Info.mPerson, server.Market.Of("Baram").Count()));
    }

    [Fact]
    public void All_characters_of_an_account_have_its_gold()
    {
        client.Play("Baram");
        Network.T_CHAT(2, "//gold 70", "");
        client.Game.Step(2);
        var account = client.SignIn("baram");
        client.Create("Dalnim", slot: 2);
        Assert.Equal(70, client.Enter(account.GameID, slot: 2).Avatar.mGoldMoney);
    }

    [Fact]
    public void A_character_is_still_there_at_the_next_start()
    {
        client.Play("Baram");
        Network.T_CHAT(2, "//silver 100", "");
        Network.T_CHAT(2, "//level 20", "");
        Network.T_CHAT(2, "//go 10 30", "");
        Network.T_INVENTORY_TO_TRADE(-1, 250, -1);
        client.Game.Step(2);
        client.Game.Serve(new());

        var entry = client.Play("Baram");
        Assert.Equal((600, 20, 10, 30), (client.Server.Player.Info.mInventorySilverMoney, entry.Avatar.mLevel,
            (int)entry.Object.mG_ACTION_INFO.mCoord_1[0], (int)entry.Object.mG_ACTION_INFO.mCoord_1[2]));

        client.Game.Serve(new() { Fresh = true });
        Assert.Equal("", client.SignIn("baram").Avatars[0].mAvatarName);
    }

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
        client.Game.Step(40);
        var copy = Directory.CreateDirectory(Path.Combine(client.Game.DataFolder, "copy")).FullName;
        foreach (var file in new[] { "practice.db", "practice.db-wal" }) File.Copy(Path.Combine(client.Game.DataFolder, file), Path.Combine(copy, file));

        using var left = new AccountStore(Path.Combine(copy, "practice.db"), isFresh: false);
        ref var kept = ref left.Find("baram", 0)!.Avatars[0].Info;
        Assert.Equal((600, 15, 17, 87 - 12, 27), (kept.mInventorySilverMoney, kept.mVitality, kept.mStrength, kept.mStatPoint, kept.mSkillPoint));
        Assert.Equal((fallingLeaf, 2, fallingLeaf), (kept.mSkillInfo[4, 0], kept.mSkillInfo[4, 1], kept.mSkillHotkeyInfo[3]));
    }

    [Fact]
    public void A_damaged_file_stays_as_it_is_and_people_play_without_it()
    {
        var path = Path.Combine(client.Game.DataFolder, "damaged.db");
        File.WriteAllText(path, "This is no database.");
        using (var store = new AccountStore(path, isFresh: false))
        {
            store.Save([Account.New("baram", 0, "secret")], new(), new());
            Assert.NotNull(store.Find("baram", 0));
        }
        Assert.Equal("This is no database.", File.ReadAllText(path));
    }

    [Theory]
    [InlineData("create table guilds (name text primary key, record blob not null); insert into guilds values ('Windhouse', x'0102')")]
    [InlineData("create table offers (number integer primary key)")]
    public void A_file_of_another_version_is_set_aside_and_people_begin_anew(string content)
    {
        var path = Path.Combine(client.Game.DataFolder, "old.db");
        using (var old = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            old.Open();
            using var write = old.CreateCommand();
            write.CommandText = content;
            write.ExecuteNonQuery();
        }
        using (var store = new AccountStore(path, isFresh: false)) store.Save([Account.New("baram", 0, "secret")], new(), new());
        using (var store = new AccountStore(path, isFresh: false)) Assert.NotNull(store.Find("baram", 0));
        Assert.True(File.Exists(path + ".other-version"));
    }

    [Fact]
    public void A_second_game_on_the_same_folder_joins_the_first_and_goes_on_without_it()
    {
        string Folder(string name) => Directory.CreateDirectory(Path.Combine(client.Game.DataFolder, name)).FullName;
        using var other = new PracticeServers(new(), content: "", Folder("other"));          // has the usual port
        var opening = new AccountStore(Path.Combine(Folder("ours"), "practice.db"), isFresh: false);      // both start at once
        using var second = new PracticeServers(new(), content: "", Folder("ours"));
        opening.Dispose();
        var first = new PracticeServers(new(), content: "", Folder("ours"));
        Assert.Null(second.OpenWorld());

        S00_APP_DEF.Settings = second.Redirect(new());
        var list = -1;
        Network.StartRoutine(Network.GetLocateInfo_2(result => list = result));
        client.Game.StepUntil(() => list >= 0);
        Assert.Equal(first.LoginPort, Network.mLOCATE_INFO[0].mServerPort);
        Assert.NotEqual(other.LoginPort, first.LoginPort);

        first.Dispose();
        Assert.Equal(second.LoginPort, second.OpenWorld()!.PortForLogin);
    }
}
