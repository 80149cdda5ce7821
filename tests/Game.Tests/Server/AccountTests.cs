/*
 * Drives the practice server through a TestClient as a player's program would: it signs in,
 * creates, renames and deletes characters, and reads the numbered answers. Requests are handled
 * while the game steps, so what is sent before one Step arrives together. Tests move Time.Now to
 * let a day pass, and call Serve to start the server again over the saved data. Some reach into
 * the server's own objects to hand out items or to found a guild.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Signs in and out, and looks after characters.</summary>
public sealed class AccountTests : IDisposable
{
    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void Every_refusal_has_its_number()
    {
        // An account named result-N is answered with refusal N, so the program can be shown each
        // of them. 0 is success.
        for (var result = 1; result <= 13; result++) Assert.Equal(result, client.SignIn($"result-{result}").Result);
        Assert.Equal(2, client.SignIn("").Result);
        Assert.Equal(9, client.SignIn("somebody", type: GlobalEnumList.E_LOGIN_TYPE.E_GOOGLE).Result);

        // The first sign-in of an unknown account succeeds and fixes its password; later ones are
        // measured against it.
        Assert.Equal(0, client.SignIn("Baram", "right").Result);
        // Five wrong passwords lock the account: from then on even the right one gets 10.
        for (var i = 0; i < 5; i++) Assert.Equal(3, client.SignIn("Baram", "wrong").Result);
        Assert.Equal(10, client.SignIn("Baram", "right").Result);
        // The clock goes back an hour while the lock is on. It must still end after 31 seconds of
        // play, so the wait may not hang on the time of day.
        client.Game.Time.Now -= TimeSpan.FromHours(1);                               // summer has ended
        client.Game.Step(31, seconds: 1);
        Assert.Equal(0, client.SignIn("Baram", "right").Result);
    }

    [Fact]
    public void Who_tries_many_passwords_at_once_must_wait_too()
    {
        client.SignIn("Baram", "right");
        var thieves = Enumerable.Range(0, 7).Select(_ => new OtherClient(client.Game)).ToList();
        // All seven guesses are sent before the server takes a step. The count must therefore rise
        // with each request handled: five get 3, and the last two already meet the lock.
        foreach (var thief in thieves) thief.BeginSignIn("Baram", "guess");
        client.Game.Step();
        Assert.Equal([3, 3, 3, 3, 3, 10, 10], thieves.Select(static thief => thief.Answer<LoginAnswer>().Result));
    }

    [Fact]
    public void Who_signs_in_twice_in_one_breath_is_answered_twice()
    {
        client.SignIn("Baram", "right");
        var hasty = new OtherClient(client.Game);
        hasty.BeginSignIn("Baram", "right");
        // The second request follows on the same connection before the first is answered. Both
        // answers must come, in the order of asking: 0 for the right password, then 3.
        hasty.Send(new LoginRequest { Version = S00_APP_DEF.mVERSION_VALUE, Account = "Baram", Password = "wrong" });
        client.Game.Step();
        Assert.Equal([0, 3], new[] { hasty.Answer<LoginAnswer>().Result, hasty.Answer<LoginAnswer>().Result });
    }

    [Theory]
    [InlineData(LoginMood.Closed, 6)]
    [InlineData(LoginMood.Full, 5)]
    [InlineData(LoginMood.Crowded, 0)]
    public void The_server_can_be_closed_or_full(LoginMood mood, int result)
    {
        client.Game.Serve(new() { Login = mood });
        var answer = client.SignIn();
        // A crowded server lets the player in but tells him that no new characters can be made.
        Assert.Equal((result, mood == LoginMood.Crowded ? 1 : 0), (answer.Result, answer.IsCreationClosed));
    }

    /// <summary>
    /// 0 is accepted, 1 is a bad form such as too short or with spaces, 2 a letter that cannot be
    /// used, 3 a name already borne. Names are compared without regard to case and to letters that
    /// look alike, so a Cyrillic letter does not make a new name, though a name wholly in Cyrillic
    /// is allowed.
    /// </summary>
    [Theory]
    [InlineData("Baram", 0)]
    [InlineData("바람검객", 0)]
    [InlineData("taken", 3)]
    [InlineData("Tаken", 3)]                             // a Cyrillic letter
    [InlineData("Ba", 1)]
    [InlineData("a b c", 1)]
    [InlineData("Zoë", 2)]
    [InlineData("gUREUM", 3)]                            // lives by himself
    [InlineData("Baekho1", 3)]                           // a member of a guild whom nobody ever meets
    [InlineData("Server", 3)]
    [InlineData("Sеrver", 3)]                            // likewise
    [InlineData("Serⅴer", 1)]                            // a Roman numeral
    [InlineData("Su㎜er", 1)]                            // a unit
    [InlineData("Ждан", 0)]                              // the old code page has these letters
    public void A_name_must_be_free_and_readable(string name, int result)
    {
        client.SignIn();
        // The rival name goes into slot 2, so that slot 1 is free for the name under test.
        client.Create("Taken", slot: 2);
        // The pattern with var always matches; it is there to keep the answer in a variable, so
        // that both the result and the slot can be read from one request.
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

        // A reference to the server's own record, so that the scrolls land in the bag which the
        // server looks into when it is asked.
        ref var avatar = ref client.Server.Game.FindAvatar("Baram")!.Info;
        Items.Put(ref avatar, Items.New(NewCharacter.NameScroll));
        Items.Put(ref avatar, Items.New(NewCharacter.LookScroll));
        Network.T_CHANGE_NAME(1, "Dalnim");
        Assert.Equal((0, "Dalnim"), (client.Answer<ChangeNameAnswer>() is var renamed ? renamed.Result : 0, renamed.Avatar.mAvatarName));
        Network.T_CHANGE_LOOK(1, 2, 7, 3);
        Assert.Equal((0, 2, 7, 3),
            (client.Answer<ChangeLookAnswer>() is var restyled ? restyled.Result : 0, restyled.Avatar.mGender,
                restyled.Avatar.mHead, restyled.Avatar.mFace));
        Assert.Equal(0, client.Create("Baram", slot: 2).Result);                     // the old name is free again

        // The same request marks a character for deletion and takes the mark back. The first call
        // answers with the time a day ahead, the second with 0, and the third marks him again, so
        // that he is gone after the day.
        const int day = 24 * 60 * 60;
        Assert.Equal(client.Server.Game.Now + day, Delete(), 1d);
        Assert.Equal(0, Delete());
        Delete();
        client.Game.Time.Now += TimeSpan.FromSeconds(day + 1);
        // The answer counts slots from 0: its first entry is slot 1, now empty, and the second is
        // the new Baram in slot 2.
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
        // The server's own array is used with the slot number itself, so 1 is Baram and 2 is
        // Dalnim.
        var avatars = server.FindAccount("tester", 0)!.Avatars;
        server.Market.Add("Baram", Items.New(22, 5), gold: 0, silver: 10, server.Now);
        var guild = server.Guilds.Found("Windhouse", 1, 1, 0, "Baram", 60, server.Now);
        // A second member gives the guild somebody to pass to when its master is deleted.
        guild.Add("Dalnim", 20, GuildRole.Member, server.Now);
        (avatars[1].Info.mGuildNameForPermit, avatars[2].Info.mGuildName) = (guild.Name, guild.Name);        // taken in while he was away
        // With a scroll in the bag, the refusal that follows can only come from the guild.
        Items.Put(ref avatars[1].Info, Items.New(NewCharacter.NameScroll));
        Network.T_CHANGE_NAME(1, "Sora");
        Assert.NotEqual(0, client.Answer<ChangeNameAnswer>().Result);                // the guild knows him as Baram

        Network.T_DELETE_AVATAR(1);
        client.Answer<DeleteAvatarAnswer>();
        // The day of waiting is over by the next sign-in. Then Dalnim leads the guild as its one
        // member, and Baram's goods have left the market.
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
        // The account is signed in again and a second character enters, who never got gold
        // himself. He must see the 70 that was given to Baram.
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
        // Slot -1 stands for silver and not for an item: 250 leave the bag for the trade store,
        // which leaves 350.
        Network.T_INVENTORY_TO_TRADE(-1, 250, -1);
        client.Game.Step(2);
        // Without Fresh the new server takes up the saved world. With it, further below, the same
        // account finds its first slot empty.
        client.Game.Serve(new());

        var entry = client.Play("Baram");
        Assert.Equal((350, 250, 20, 10, 30),
            (entry.Avatar.mInventorySilverMoney, entry.Avatar.mTradeSilverMoney, entry.Avatar.mLevel,
                (int)entry.Object.mG_ACTION_INFO.mCoord_1[0], (int)entry.Object.mG_ACTION_INFO.mCoord_1[2]));

        client.Game.Serve(new() { Fresh = true });
        Assert.Equal("", client.SignIn("baram").Avatars[0].mAvatarName);
    }
}
