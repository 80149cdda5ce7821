/*
 * Checks how replies about guilds, parties, castles and companions change three things that must
 * not be confused: the plate on an actor, the player's own avatar record and the global record of
 * the own guild or party. The constructor puts Baram, who is the player, and Hyang into the world
 * as Cranes of role 2 and enters the same in the static records. Tests then send a message about
 * one of the two and compare the places it may touch. Dispose fails a test whose wire has gathered
 * complaints.
 */
namespace Vantor.Game.Tests;

/// <summary>Baram and Hyang belong to the Cranes, and the server tells what becomes of their guild, of castles and of companions.</summary>
public sealed class GuildReplyTests : IDisposable
{
    const int Baram = 5, Hyang = 800;

    readonly TestWire wire = new();
    readonly List<int> events = [];

    public GuildReplyTests()
    {
        S05_PATCH_LOGIC.LoadData();
        Global.mZONE_NUMBER = 1;
        Scenes.Load("M07_GAME_PLAY");
        wire.Step(3);
        wire.Receive(new ZoneEntryAnswer { ObjectIndex = Baram, UniqueNumber = 1, Object = Member("Baram") });
        wire.Receive(new InsertAvatarObjectMessage { ObjectIndex = Hyang, UniqueNumber = 1, Object = Member("Hyang") });
        (Own.mGuildName, Own.mGuildMemberRole, Global.mG_GUILD_INFO.mGuildName) = ("Cranes", 2, "Cranes");
        wire.Settle();

        static G_OBJECT_FOR_AVATAR Member(string name)
        {
            var person = TestGame.Person(name, action: 2, new(0, 10, 0));
            (person.mGuildName, person.mGuildMemberRole) = ("Cranes", 2);
            return person;
        }
    }

    public void Dispose()
    {
        Assert.Empty(wire.Complaints);
        wire.Dispose();
    }

    /// <summary>
    /// A reference to the shared static record, so the tests can prepare it by assignment and read
    /// what the replies wrote.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    static G_GUILD_INFO Guild(string name, params string[] members)
    {
        var guild = TestGame.New<G_GUILD_INFO>();
        (guild.mGuildName, guild.mMarkSort) = (name, 7);
        members.CopyTo(guild.mMemberName, 0);
        // Roles fall from 3 in the order of the names: with "Miru" and "Baram", Miru gets 3 and
        // Baram 2.
        for (var i = 0; i < members.Length; i++) guild.mMemberRole[i] = 3 - i;
        return guild;
    }

    /// <summary>What somebody's plate says afterwards, and the name in the record of the own guild.</summary>
    [Theory]
    [InlineData(8, Baram, "Wolves", 3, "Wolves")]
    [InlineData(8, Hyang, "Wolves", 3, "Cranes")]
    [InlineData(11, Baram, "Cranes", 2, "Wolves")]                           // he is its second member
    [InlineData(11, Hyang, "", 0, "Cranes")]                                 // she is none any more
    [InlineData(14, Baram, "", 0, "")]
    [InlineData(24, Baram, "Cranes", 3, "Wolves")]
    [InlineData(42, Hyang, "Cranes", 1, "Cranes")]
    [InlineData(17, Hyang, "Cranes", 2, "Wolves")]                           // the guild itself has changed
    public void Plates_and_records_follow_the_guild(int change, int who, string name, int role, string ownGuild)
    {
        // The message carries the Wolves in every row, so a plate that still reads "Cranes" shows
        // that this change leaves the name alone. Change 11 looks the person up among the members:
        // Baram is listed and keeps role 2, Hyang is not and loses both name and role.
        wire.Receive(new ObjectGuildMessage
            { ObjectIndex = who, UniqueNumber = 1, Change = change, Guild = Guild("Wolves", "Miru", "Baram"), PermitGuild = "", EnterTime = 9 });
        ref readonly var shown = ref ((PlayerActor)InGameManager.Instance!.Find(ObjectSort.Player, who, 1)!).AvatarInfo;
        // Plate and guild record move separately. Change 8 for Hyang renames only her plate, and
        // change 17 replaces only the record, though it names her.
        Assert.Equal((name, role, ownGuild), (shown.mGuildName, shown.mGuildMemberRole, Global.mG_GUILD_INFO.mGuildName));
        // When the message is about the player, his own record must agree with his plate. The
        // enter time 9 is taken over on changes 8 and 14 alone, on leaving as well as on joining.
        if (who == Baram) Assert.Equal((name, role, change is 8 or 14 ? 9 : 0), (Own.mGuildName, Own.mGuildMemberRole, Own.mGuildEnterTime));
    }

    /// <summary>
    /// The party "Foxes" is in the message each time. Founding writes plate and record, Hyang's
    /// joining only her plate, new rules only the record, and leaving empties both in spite of the
    /// name sent.
    /// </summary>
    [Theory]
    [InlineData(PartyChange.Founded, Baram, "Foxes", "Foxes")]
    [InlineData(PartyChange.Joined, Hyang, "Foxes", "")]
    [InlineData(PartyChange.RulesChanged, Baram, "", "Foxes")]
    [InlineData(PartyChange.Left, Baram, "", "")]
    public void A_party_is_known_by_its_name(int change, int who, string name, string ownParty)
    {
        var party = TestGame.New<G_PARTY_INFO>();
        party.mPartyName = "Foxes";
        wire.Receive(new ObjectPartyMessage { ObjectIndex = who, UniqueNumber = 1, Change = change, Party = party });
        Assert.Equal((name, ownParty),
            (((PlayerActor)InGameManager.Instance!.Find(ObjectSort.Player, who, 1)!).AvatarInfo.mPartyName, Global.mG_PARTY_INFO.mPartyName));
    }

    [Theory]
    [InlineData(0, BCMsgID.SERVER_R_GUILD_CONTRIBUTION_SUCCESS)]
    [InlineData(1, BCMsgID.SERVER_R_GUILD_CONTRIBUTION_INFO)]
    public void Nobody_thanks_for_a_payment_that_was_refused(int result, int heard)
    {
        // Both events are listened to, so that Assert.Single also proves the other one silent. The
        // lock has to go in either case, or a refused payment would block further requests.
        foreach (var id in new[] { BCMsgID.SERVER_R_GUILD_CONTRIBUTION_SUCCESS, BCMsgID.SERVER_R_GUILD_CONTRIBUTION_INFO })
            Events.Add(id, new Action(() => events.Add(id)));
        wire.Held = Locks.General;
        wire.Receive(new GuildSafeMoneyAnswer { Result = result });
        Assert.Equal((heard, Locks.None), (Assert.Single(events), wire.Held));
    }

    /// <summary>A master whose guild the ranking does not know is written in black.</summary>
    [Fact]
    public void New_masters_of_castles_are_read_in_the_colour_of_their_tribe()
    {
        const int magyo = 3;
        // The guild is entered in the list of tribe 0 but with tribe 3. The expected colour 9A0000
        // therefore follows mTribe and not the list in which the guild was found.
        ref var known = ref Network.mG_RANK_INFO_FOR_PACKET.mRANK_TRIBE_0_GUILD_INFO[4];
        (known.mGuildName, known.mTribe) = ("Embers", magyo);
        var castles = TestGame.New<G_CASTLE_INFO>();
        (castles.mCastle_1_Master_GuildName, castles.mCastle_2_Master_GuildName) = ("Embers", "Nobody knows us");
        // The queue is static. Lines left in it would be read as the news of this test.
        Global.Queue_Msg.Clear();
        wire.Receive(new CastleMessage { Sort = 10, Castles = castles });
        // The first line is already on the label and the following ones wait in the queue, so both
        // are joined in reading order.
        string[] read = [UIController.Instance!.PopUpCommonMsg2!.LBMsg!.Text, .. Global.Queue_Msg];
        // Keeps only the coloured name and drops the sentence behind it. In "[9A0000]Embers[-]"
        // the closing mark begins at 14, and 3 more characters take it in.
        Assert.Equal(["[9A0000]Embers[-]", "[000000]Nobody knows us[-]"], read[..2].Select(static line => line[..(line.IndexOf("[-]") + 3)]));
    }

    /// <summary>Each answer has its own number for "done".</summary>
    [Fact]
    public void Companions_change_when_it_worked()
    {
        const int animal = 7, bear = 2601, greatBear = 2602;
        Own.mEquipInfo[animal].mIndex = bear;
        // For this answer 0 is not success: the bear stays a bear until -1 arrives.
        wire.Receive(new AnimalEvoAnswer { Result = 0, Animal = new() { mIndex = greatBear, mSocketInfo = new int[5] } });
        Assert.Equal(bear, Own.mEquipInfo[animal].mIndex);
        wire.Receive(new AnimalEvoAnswer { Result = -1, Animal = new() { mIndex = greatBear, mSocketInfo = new int[5] } });
        Assert.Equal(greatBear, Own.mEquipInfo[animal].mIndex);

        Own.mInventorySilverMoney = 10;
        // Neither 0 for feeding nor -1 for reinforcing may touch the purse, so the 1 silver in
        // both messages is ignored and 10 remains.
        wire.Receive(new FeedAnswer { Result = 0, EquipSlot = animal, Silver = 1, Item = new() { mSocketInfo = new int[5] } });
        wire.Receive(new AnimalItemReinforceAnswer { Result = -1, Silver = 1 });
        Assert.Equal(10, Own.mInventorySilverMoney);
        wire.Receive(new AnimalItemReinforceAnswer { Result = 0, Silver = 2 });      // tried in vain, and paid
        Assert.Equal(2, Own.mInventorySilverMoney);
    }
}
