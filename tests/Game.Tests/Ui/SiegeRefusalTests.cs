/*
 * Checks which guild, role, level and phase of the war the castle popups let through, and with
 * which message they turn the others away. Belong writes the castle, the guild and a fresh avatar
 * into global state; a test then calls the popup's handlers directly. The outcome is read in two
 * places: TestToast holds the message, TestWire the bytes sent to the server. Because the state is
 * global, Belong has to come first in a test, before any change to the avatar.
 */
using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>What the people of a castle, and the way into it, refuse to whom. Cranes hold the first castle, Herons attack it.</summary>
public sealed class SiegeRefusalTests : IDisposable
{
    const int Castle = 65, Member = 3;

    readonly TestWire wire = new();
    readonly TestToast toast;
    readonly UISiegePopup popup;

    public SiegeRefusalTests()
    {
        // The game's data is loaded before the toast and the popup are made.
        S05_PATCH_LOGIC.LoadData();
        toast = new();
        popup = new SceneObject("Popup").Add<UISiegePopup>();
        wire.Step();
        // The result is dropped, so that nothing sent during the setup is taken for a granted wish
        // later.
        wire.Sent();
    }

    public void Dispose() => wire.Dispose();

    /// <summary>
    /// The defaults describe a guild master during the storm, so a test names only what differs.
    /// The second castle has no holder.
    /// </summary>
    static void Belong(string guild, string ally = "", int role = GuildRole.Master, int war = CastleWar.Storm)
    {
        ref var castles = ref Global.mG_CASTLE_INFO;
        (castles.mCastle_1_Master_GuildName, castles.mCastle_1_Attack_GuildName, castles.mCastle_2_Master_GuildName,
            castles.mCastleWarState) = ("Crane", "Heron", "", war);
        (Global.mZONE_NUMBER, Global.mG_GUILD_INFO.mGuildName, Global.mG_GUILD_INFO.mAllianceName[0]) = (Castle, guild, ally);
        ref var own = ref UtilitySetting.CurrentAvatar;
        // Overwrites the whole avatar in place, bag included. Anything a test puts there before
        // calling Belong is lost.
        own = TestGame.New<G_AVATAR_INFO>();
        (own.mLevel, own.mGuildName, own.mGuildMemberRole, own.mInventoryInfoSize) = (130, guild, role, 60);
    }

    /// <summary>
    /// A refusal of 0 stands for a granted wish. Wren is the outsider: without an ally it is turned
    /// away with 10194, as Crane's ally it may go out and shut the gate, but opening brings 10193.
    /// </summary>
    [Theory]
    [InlineData("free prisoners", "Heron", "", 11159)]
    [InlineData("free prisoners", "Crane", "", 0)]
    [InlineData("go out", "Wren", "", 10194)]
    [InlineData("go out", "Wren", "Crane", 0)]
    [InlineData("open", "Wren", "Crane", 10193)]                     // allies shut what they may not open
    [InlineData("open", "Crane", "", 0)]
    [InlineData("shut", "Wren", "Crane", 0)]
    [InlineData("shut", "Heron", "", 10194)]
    public void The_people_of_a_castle_serve_its_guild(string wish, string guild, string ally, int refusal)
    {
        Belong(guild, ally);
        switch (wish)
        {
            case "free prisoners": popup.OnClick_OpenRespawnGate(); break;
            case "go out": popup.OnClick_ToOutCastle(); break;
            // The button is a bare object with nothing but a name, so the handler can learn which
            // gate is meant only from that name.
            case "open": popup.OnClick_OpenGate(new SceneObject("Open3")); break;
            case "shut": popup.OnClick_CloseGate(new SceneObject("Shut3")); break;
        }
        toast.Said(refusal);
        // Checked both ways: a refusal must send nothing, and a granted wish must send something.
        Assert.Equal(refusal == 0, wire.Sent().Length > 0);
    }

    /// <summary>
    /// Each of the first four cases lacks one condition: the role, the contract, the right captain,
    /// the right phase. The last one meets them all and is served.
    /// </summary>
    [Theory]
    [InlineData(466, Member, CastleWar.HiringGuards, true, 11161)]
    [InlineData(466, GuildRole.Master, CastleWar.HiringGuards, false, 11163)]
    [InlineData(467, GuildRole.Master, CastleWar.HiringGuards, true, 11164)]           // he hires for the wall
    [InlineData(466, GuildRole.Master, CastleWar.Gathering, true, 11165)]
    [InlineData(466, GuildRole.Master, CastleWar.HiringGuards, true, 0)]
    public void Gate_guards_are_hired_by_the_lord_while_there_is_time(int captain, int role, int war, bool hasContract, int refusal)
    {
        Belong("Crane", role: role, war: war);
        // The contract is one piece of item 1526 in the bag, and it has to be laid there after
        // Belong.
        if (hasContract) (UtilitySetting.CurrentAvatar.mInventoryInfo[4].mIndex,
            UtilitySetting.CurrentAvatar.mInventoryInfo[4].mDuplication) = (1526, 1);
        popup.ActivateUI(4, captain, 1);
        popup.OnClick_SummonMelee();
        toast.Said(refusal);
        Assert.Equal(refusal == 0, wire.Sent().Length > 0);
    }

    /// <param name="way">How the server is asked to lead there.</param>
    [Theory]
    [InlineData("Crane", 123, CastleWar.Storm, 0, 0, 10192, 0)]
    [InlineData("Crane", 124, CastleWar.Bidding, 0, 0, 0, ZoneMove.ToCastleDefence)]
    [InlineData("Crane", 124, CastleWar.Storm, 1, 0, 0, ZoneMove.ToCastleDefence)]
    [InlineData("Heron", 124, CastleWar.Gathering, 1, 0, 0, ZoneMove.ToCastleKeeper)]
    [InlineData("Heron", 124, CastleWar.Storm, 0, 0, 0, ZoneMove.ToCastleAttack)]
    [InlineData("Heron", 124, CastleWar.Bidding, 0, 0, 10670, 0)]
    [InlineData("Wren", 124, CastleWar.Storm, 0, 0, 10669, 0)]
    [InlineData("Heron", 124, CastleWar.Storm, 0, 1, 10669, 0)]                        // nobody holds the second castle
    public void Castles_are_open_to_those_who_fight_for_them(string guild, int level, int war, int herald, int castle, int refusal, int way)
    {
        Belong(guild, war: war);
        // Replaces the 130 from Belong. The cases lie on both sides of the limit: 123 is refused
        // with 10192, 124 gets in.
        UtilitySetting.CurrentAvatar.mLevel = level;
        var choice = new SceneObject("Choice").Add<UISiegeZoneEnterPopup>();
        // One shade for each castle, set by hand because this popup is built without its scene.
        // They have to be there before ActivateUI.
        choice.obj_dimmedArray = [new("0"), new("1"), new("2")];
        choice.ActivateUI(herald);
        // The shade has to agree with the refusal before the castle is even touched.
        Assert.Equal(refusal != 0, choice.obj_dimmedArray[castle]!.IsActive);
        choice.OnClickCastle(new SceneObject($"Castle{castle}"));
        toast.Said(refusal);
        var sent = wire.Sent();
        // The way is the little-endian integer at byte 4 of what was sent. Nothing sent counts as
        // 0, the value the refused cases expect.
        Assert.Equal(way, sent.Length == 0 ? 0 : BinaryPrimitives.ReadInt32LittleEndian(sent.AsSpan(4)));
    }

    [Fact]
    public void A_late_answer_about_another_guild_names_no_wrong_lord()
    {
        Belong("Wren");
        var lords = new SceneObject("Lords").Add<UISiegeResultPopup>();
        (lords.lbCastleMaster, lords.lbCastleMasterGuild) = (new SceneObject("Master").Add<Label>(), new SceneObject("Guild").Add<Label>());
        lords.ActivateUI();
        // Crane holds the castle that is shown, so an answer about Finches must leave the dots
        // standing. Only the answer about Crane fills in both labels.
        Answer("Finches", "Noeul");
        Assert.Equal("...", lords.lbCastleMaster.Text);
        Answer("Crane", "Hyang");
        Assert.Equal(("Hyang", "Crane"), (lords.lbCastleMaster.Text, lords.lbCastleMasterGuild.Text));
        lords.OnClick_OK();
        Assert.Equal(VynStringTable.Get(11169), lords.lbCastleMaster.Text);            // the next castle has none
        // The same answer once more, now that the popup has moved on to the castle without a
        // holder: it comes too late and must change nothing.
        Answer("Crane", "Hyang");
        Assert.Equal(VynStringTable.Get(11169), lords.lbCastleMaster.Text);

        // Broadcasts the search result straight to the listeners, which lets a test choose the
        // moment and the order of the answers.
        static void Answer(string guild, string master)
        {
            var info = TestGame.New<G_GUILD_INFO>();
            (info.mGuildName, info.mMaster) = (guild, master);
            BroadCastMessenger<G_GUILD_INFO>.Broadcast(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, info);
        }
    }
}
