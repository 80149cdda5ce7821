/*
 * Checks the rules of the castle war: its states, the guilds' parts in it, places, repairs, siege
 * items, costumes and castle shops. The constructor gives three castles their holders and
 * attackers, and zones 65 to 67 stand for them in that order. Tests then use Join for the
 * character's guild, Stand for the place and Place for monsters. UtilitySetting reads these
 * globals directly, and refusals with a reason are caught by the toast.
 */
namespace Vantor.Game.Tests;

/// <summary>The Cranes hold the first castle against the Herons, nobody the second, the Wrens the third against the Cranes.</summary>
public sealed class SiegeTests : IDisposable
{
    /// <summary>
    /// The host comes first because the fields below create scene objects as soon as they are
    /// initialised.
    /// </summary>
    readonly TestHost host = new();
    readonly TestToast toast = new();
    readonly InGameManager world = new SceneObject("World").Add<InGameManager>();
    readonly PlayerActor player = new SceneObject("Player").Add<PlayerActor>();

    public SiegeTests()
    {
        // Questions about where the player stands go through this slot, so it has to be filled
        // before Stand has any effect on them.
        world.Players[0] = player;
        ref var castles = ref Global.mG_CASTLE_INFO;
        (castles.mCastle_1_Master_GuildName, castles.mCastle_1_Attack_GuildName) = ("Crane", "Heron");
        castles.mCastle_2_Attack_GuildName = "Heron";
        (castles.mCastle_3_Master_GuildName, castles.mCastle_3_Attack_GuildName) = ("Wren", "Crane");
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The guild's name is kept both in the guild's own record and on the avatar, and the two have
    /// to agree. Role 1 also gives the avatar the name of the guild's master, so both ways of
    /// recognising a leader give the same answer.
    /// </summary>
    static void Join(string guild, string ally = "", int role = 3)
    {
        (Global.mG_GUILD_INFO.mGuildName, Global.mG_GUILD_INFO.mAllianceName[0], Global.mG_GUILD_INFO.mMaster) = (guild, ally, "Baram");
        (UtilitySetting.CurrentAvatar.mGuildName, UtilitySetting.CurrentAvatar.mGuildMemberRole) = (guild, role);
        UtilitySetting.CurrentAvatar.mAvatarName = role == 1 ? "Baram" : "Haru";
    }

    void Stand(float x, float z) => player.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [x, 0, z];

    /// <summary>
    /// Only x is set here. A test that needs another place has to write it through the returned
    /// actor.
    /// </summary>
    EnemyActor Place(int slot, int index, float x = 0)
    {
        var monster = new SceneObject("Monster").Add<EnemyActor>();
        (monster.mValidState, monster.MonsterInfo.mIndex, monster.MonsterInfo.mG_ACTION_INFO.mCoord_1[0]) = (true, index, x);
        return world.Enemys[slot] = monster;
    }

    /// <summary>
    /// The first two questions follow the state alone, in whatever zone the character is.
    /// Check_SiegeAttack also needs a castle's zone, so it is false for all ten states until the
    /// zone is 67.
    /// </summary>
    [Fact]
    public void The_war_for_the_castles_goes_through_its_states()
    {
        var states = Enumerable.Range(0, 10).ToArray();
        Assert.Equal([6, 7], states.Where(state => During(state, UtilitySetting.Check_SiegeAttackEnter)));
        Assert.Equal([7, 8], states.Where(state => During(state, UtilitySetting.Check_StartSiegeCastle)));
        Assert.DoesNotContain(states, state => During(state, UtilitySetting.Check_SiegeAttack));
        Global.mZONE_NUMBER = 67;
        Assert.Equal([6, 7], states.Where(state => During(state, UtilitySetting.Check_SiegeAttack)));

        static bool During(int state, Func<bool> question)
        {
            // The state has to be written before the question, which reads it from the global
            // record.
            Global.mG_CASTLE_INFO.mCastleWarState = state;
            return question();
        }
    }

    /// <summary>
    /// The related questions also look at the ally: Heron allied with Crane is related to both
    /// sides of the first castle, and Wren allied with Heron to the attackers alone. Without a
    /// guild of its own, a character gets nothing from an ally.
    /// </summary>
    [Theory]
    [InlineData("Crane", "", 65, "master leader defence")]
    [InlineData("Heron", "", 65, "attacker storm-leader offence")]
    [InlineData("Heron", "Crane", 65, "attacker storm-leader defence offence")]
    [InlineData("Wren", "Heron", 65, "offence")]
    [InlineData("", "Crane", 65, "")]                                 // what is left of a guild that the character left
    [InlineData("Heron", "", 66, "empty attacker storm-leader")]      // there is nobody to side against
    [InlineData("", "", 66, "empty")]
    [InlineData("Crane", "", 67, "attacker storm-leader offence")]
    [InlineData("Crane", "", 64, "")]
    [InlineData("", "", 68, "")]
    public void Guilds_have_their_part_in_a_castle(string guild, string ally, int zone, string parts)
    {
        // Role 1 is needed for the two leader questions to be able to answer yes.
        Join(guild, ally, role: 1);
        // Each question exists twice, once reading the current zone and once taking it as an
        // argument. Both have to agree.
        Global.mZONE_NUMBER = zone;
        (string Part, bool Here, bool There)[] answers =
        [
            ("empty", UtilitySetting.Check_SiegeDefenseEmpty(), UtilitySetting.Check_SiegeDefenseEmpty(zone)),
            ("master", UtilitySetting.Check_SiegeMasterGuild(), UtilitySetting.Check_SiegeMasterGuild(zone)),
            ("leader", UtilitySetting.Check_SiegeDefenseMaster(), UtilitySetting.Check_SiegeDefenseMaster(zone)),
            ("attacker", UtilitySetting.Check_SiegeAttackGuild(), UtilitySetting.Check_SiegeAttackGuild(zone)),
            ("storm-leader", UtilitySetting.Check_SiegeAttackMaster(), UtilitySetting.Check_SiegeAttackMaster(zone)),
            ("defence", UtilitySetting.Check_SiegeDefenseRelatedGuild(), UtilitySetting.Check_SiegeDefenseRelatedGuild(zone)),
            ("offence", UtilitySetting.Check_SiegeAttackRelatedGuild(), UtilitySetting.Check_SiegeAttackRelatedGuild(zone)),
        ];
        // The answers are joined in the order of the array, so the expected text has to name the
        // parts in that order too.
        Assert.Equal(parts, string.Join(' ', answers.Where(static answer => answer.Here).Select(static answer => answer.Part)));
        Assert.Equal(parts, string.Join(' ', answers.Where(static answer => answer.There).Select(static answer => answer.Part)));
    }

    /// <summary>
    /// Wren holds the third castle, so Owl qualifies through its ally, but an ally does not help a
    /// character without a guild.
    /// </summary>
    [Theory]
    [InlineData("Heron", "", true)]
    [InlineData("Owl", "Wren", true)]
    [InlineData("Owl", "", false)]
    [InlineData("", "Wren", false)]
    public void A_guild_or_its_ally_may_fight_for_any_castle(string guild, string ally, bool fights)
    {
        Join(guild, ally);
        Assert.Equal(fights, UtilitySetting.SiegeGuildIsMyGuild());
    }

    /// <summary>
    /// The answer depends on the one who looks as much as on the one looked at: a Heron of tribe 1
    /// is 3 for a Crane but 5 for an Owl. The expected codes have to stay distinct because each
    /// stands for a different relation.
    /// </summary>
    [Theory]
    [InlineData("Crane", 1, 1, "Owl", 1)]                             // of the player's tribe, which defends
    [InlineData("Crane", 1, 3, "Crane", 2)]
    [InlineData("Crane", 1, 3, "Heron", 3)]
    [InlineData("Crane", 2, 1, "Owl", 4)]
    [InlineData("Crane", 2, 3, "Heron", 5)]
    [InlineData("Crane", 2, 0, "", 6)]
    [InlineData("Owl", 1, 3, "Heron", 5)]                             // seen from the other side
    [InlineData("Owl", 2, 3, "Crane", 2)]
    public void Tribes_stand_on_sides(string ownGuild, int tribe, int role, string guild, int expected)
    {
        Join(ownGuild);
        UtilitySetting.CurrentAvatar.mTribe[0] = 1;
        // The player's own actor serves as the other avatar here, while the one who looks is
        // CurrentAvatar.
        ref var other = ref player.AvatarInfo;
        (other.mTribe[0], other.mGuildMemberRole, other.mGuildName) = (tribe, role, guild);
        Assert.Equal(expected, UtilitySetting.Get_OtherAvatarSiegeRelated(ref other, 65));
    }

    /// <summary>
    /// The yard's edges lie outside it: x of 49.9 is in and 50 is out. The prison's corners belong
    /// to it, so (17, 129) and (43, 156) are both in. The same kind of place in zone 64 is neither.
    /// </summary>
    [Theory]
    [InlineData(65, 49.9f, 126.1f, true, false)]
    [InlineData(65, 50, 130, false, false)]
    [InlineData(65, 0, 126, false, false)]
    [InlineData(65, 43, 156, true, true)]
    [InlineData(65, 17, 129, true, true)]
    [InlineData(65, 16.9f, 129, true, false)]
    [InlineData(64, 30, 140, false, false)]
    public void Castles_have_a_yard_and_a_prison(int zone, float x, float z, bool isInCastle, bool isInPrison)
    {
        Global.mZONE_NUMBER = zone;
        Stand(x, z);
        Assert.Equal((isInCastle, isInPrison), (UtilitySetting.Check_InSiegeCastle(player.GetCoord1()), UtilitySetting.Check_InPrison()));
    }

    /// <summary>
    /// A whole second castle has nine parts: three of 374, one each of 387 to 390, and two of 398.
    /// One missing or foreign part is enough to ask for repair, so the count alone does not decide.
    /// </summary>
    [Theory]
    [InlineData(66, new[] { 374, 374, 374, 387, 388, 389, 390, 398, 398 }, false)]
    [InlineData(66, new[] { 374, 374, 374, 387, 388, 389, 390, 398 }, true)]
    [InlineData(66, new[] { 374, 374, 374, 387, 388, 389, 391, 398, 398 }, true)]     // a door that is no part of the castle
    [InlineData(66, new[] { 374, 374, 375, 387, 388, 389, 390, 398, 398 }, true)]     // another castle's keep
    [InlineData(64, new int[0], false)]
    public void A_castle_is_whole_with_all_its_parts(int zone, int[] parts, bool needsRepair)
    {
        Global.mZONE_NUMBER = zone;
        // The parts lie thirty slots apart, up to slot 240, so the search has to go through the
        // list and not stop at an empty slot.
        for (var i = 0; i < parts.Length; i++) Place(slot: 30 * i, parts[i]);
        Assert.Equal(needsRepair, UtilitySetting.Check_SiegeCanFix());
        // With all nine parts present, one damaged part still asks for repair. Outside a castle
        // nothing does.
        if (parts.Length > 0) world.Enemys[0]!.MonsterInfo.mLifeInfo[0] = 100;        // a damaged keep
        Assert.Equal(parts.Length > 0, UtilitySetting.Check_SiegeCanFix());
    }

    /// <summary>
    /// From state 6 to 7 the guilds of the war become closed to alliances. The reason tells which
    /// side is involved: 12179 for the other guild and 12180 for the character's own. An empty name
    /// is refused without a word even before that.
    /// </summary>
    [Theory]
    [InlineData(6, "Owl", "Heron", true, 0)]
    [InlineData(6, "Owl", "", false, 0)]
    [InlineData(7, "Owl", "Robin", true, 0)]
    [InlineData(7, "Owl", "Wren", false, 12179)]
    [InlineData(7, "Wren", "Robin", false, 12180)]
    [InlineData(7, "Heron", "Wren", false, 12180)]                    // the first castle decides
    public void Alliances_rest_during_the_storm(int state, string own, string other, bool isFree, int reason)
    {
        Global.mG_CASTLE_INFO.mCastleWarState = state;
        Join(own);
        Assert.Equal(isFree, UtilitySetting.Check_CanAcceptAllienceGuildInSiege(other));
        toast.Said(reason);
    }

    /// <summary>
    /// Each refusal has its own reason, and the first failed check gives it. A Crane with role 2
    /// fails on both guild and role for item 1556 and hears 11989, about the guild. Items 1533 to
    /// 1535 ask for role 1, and 1536 and 1537 for role 2, so a leader is refused the latter with
    /// 10482.
    /// </summary>
    [Theory]
    [InlineData(1533, 65, 7, "Heron", 1, 118, -124, false, 0)]
    [InlineData(1532, 65, 7, "Heron", 1, 118, -124, false, -1)]       // no such thing: refused without a word
    [InlineData(1534, 68, 7, "Heron", 1, 118, -124, false, 10479)]
    [InlineData(1535, 65, 6, "Heron", 1, 118, -124, false, 10480)]
    [InlineData(1556, 65, 7, "Crane", 2, 118, -124, false, 11989)]
    [InlineData(1533, 65, 7, "Owl", 1, 118, -124, false, 10485)]
    [InlineData(1533, 65, 7, "Heron", 2, 118, -124, false, 10486)]
    [InlineData(1533, 65, 7, "Heron", 1, 118, -123, false, 10487)]
    [InlineData(1533, 65, 7, "Heron", 1, 118, -124, true, 10182)]
    [InlineData(1536, 65, 7, "Heron", 2, 118, -124, false, 0)]
    [InlineData(1536, 64, 7, "Heron", 2, 118, -124, false, 10479)]
    [InlineData(1537, 65, 8, "Heron", 2, 0, -140, false, 10480)]
    [InlineData(1536, 65, 7, "Crane", 2, 118, -124, false, 10481)]
    [InlineData(1536, 65, 7, "Heron", 1, 118, -124, false, 10482)]
    [InlineData(1536, 65, 7, "Heron", 2, 0, -206, false, 10483)]
    [InlineData(1537, 65, 7, "Heron", 2, 31, -140, false, 10484)]
    [InlineData(1537, 65, 7, "Heron", 2, -61, 27, false, 0)]
    [InlineData(1537, 65, 7, "Heron", 2, 79, 11, true, 10182)]
    public void Things_for_sieges_ask_who_when_and_where(int item, int zone, int state, string guild, int role,
        float x, float z, bool rides, int reason)
    {
        (Global.mZONE_NUMBER, Global.mG_CASTLE_INFO.mCastleWarState) = (zone, state);
        Join(guild, role: role);
        Stand(x, z);
        // The animal is equipped in all the cases, and the summon state alone tells whether it is
        // ridden.
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mEquipInfo[7].mIndex, avatar.mAnimalSummonState) = (2611, rides ? 1 : 0);
        // Both engines need something to aim at, or the rows that expect success would fail for
        // want of a target.
        Place(slot: 3, index: 397);
        Place(slot: 4, index: 382).MonsterInfo.mG_ACTION_INFO.mCoord_1 = [x, 0, z];

        Assert.Equal(reason == 0, UtilitySetting.CheckCanUseInventoryItem(item));
        // The -1 marks a refusal without a message, so the toast is then expected to have said
        // nothing.
        toast.Said(Math.Max(reason, 0));
    }

    /// <summary>
    /// The player stands at z -140 and the target at -190. With x at 50 the squares add up to
    /// 5,000, which is still in reach; with 51 they make 5,101, which is not. Item 1536 takes
    /// target 399 even at x 900.
    /// </summary>
    [Theory]
    [InlineData(1537, 14, 382, 50, 1, 300, true, 0)]                  // 50² + 50² is as far as a ram reaches
    [InlineData(1537, 14, 382, 51, 1, 300, false, 12110)]
    [InlineData(1537, 15, 382, 0, 1, 300, false, 12110)]              // nobody looks that far into the list
    [InlineData(1537, 14, 397, 0, 1, 300, false, 12110)]
    [InlineData(1537, 14, 382, 0, 7, 300, false, 12110)]              // it is broken
    [InlineData(1536, 14, 399, 900, 1, 300, true, 0)]
    [InlineData(1536, 14, 382, 0, 1, 15, false, 0)]                   // a short list ends without a word
    public void Siege_engines_need_a_target(int item, int slot, int index, float x, int action, int slots, bool hasOne, int reason)
    {
        (Global.mZONE_NUMBER, Global.mG_CASTLE_INFO.mCastleWarState) = (65, 7);
        Join("Heron", role: 2);
        Stand(0, -140);
        // The list is replaced before Place writes into it, so that its length can be part of the
        // case. Slot 14 is still searched and slot 15 is not.
        world.Enemys = new EnemyActor?[slots];
        ref var target = ref Place(slot, index).MonsterInfo.mG_ACTION_INFO;
        (target.mIndex, target.mCoord_1) = (action, [x, 0, -190]);

        Assert.Equal(hasOne, UtilitySetting.CheckCanUseInventoryItem(item));
        toast.Said(reason);
    }

    [Fact]
    public void Nobody_stands_anywhere_outside_the_world()
    {
        Stand(0, -140);
        // The ram is allowed here first, so that the same question below fails because of the
        // missing world and not because of the place.
        Assert.Equal((true, false), (UtilitySetting.Check_SiegeSummonRam(), UtilitySetting.Check_SiegeInRange([-1, -200, 1])));
        world.Object.Destroy();
        // A step lets the destruction take effect before the questions are asked again.
        host.Step();
        // In a castle's zone missing parts would ask for repair, so the false below comes from
        // there being no world.
        Global.mZONE_NUMBER = 65;
        Assert.Equal((false, false), (UtilitySetting.Check_SiegeSummonRam(), UtilitySetting.Check_SiegeCanFix()));
    }

    /// <summary>
    /// The flag decides about the message and not about the answer: role 0 is refused either way.
    /// Heron attacks castles but holds none, which is its own reason.
    /// </summary>
    [Theory]
    [InlineData(0, "", true, false, 100645)]
    [InlineData(0, "", false, false, 0)]
    [InlineData(3, "Wren", true, true, 0)]
    [InlineData(3, "Heron", true, false, 100646)]
    public void Who_holds_a_castle_may_wear_its_costume(int role, string guild, bool asksWhy, bool mayWear, int reason)
    {
        Join(guild, role: role);
        Assert.Equal(mayWear, UtilitySetting.Check_EquipingSiegeCostume(asksWhy));
        toast.Said(reason);
    }

    /// <summary>
    /// A costume's number is 1543 plus the tribe for the tribes that have one, so tribe 1 has 1544.
    /// Tribe 4 gets -1, and carrying 1547 blocks nothing for it.
    /// </summary>
    [Theory]
    [InlineData(1, 1544)]
    [InlineData(3, 1546)]
    [InlineData(4, -1)]
    public void Who_has_the_costume_is_sold_no_clothes(int tribe, int costume)
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mTribe[0], avatar.mInventoryInfoSize) = (tribe, 2);
        Assert.Equal((costume, false), (UtilitySetting.Get_SiegeCostumeItemIndex(), UtilitySetting.IsBlockClothes(ref avatar)));
        avatar.mInventoryInfo[1].mIndex = 1543 + tribe;
        Assert.Equal(costume > 0, UtilitySetting.IsBlockClothes(ref avatar));
        // State 2 blocks the sale by itself, even for tribe 4, which has no costume to carry.
        avatar.mCastleCostumeState = 2;
        Assert.True(UtilitySetting.IsBlockClothes(ref avatar));
    }

    /// <summary>
    /// Kinds 3 to 8 make two for each of three tribes, and for tribe 2 the master's kind is 5
    /// alone.
    /// </summary>
    [Fact]
    public void Castles_sell_two_kinds_of_clothes_for_each_tribe()
    {
        var kinds = Enumerable.Range(0, 12).ToArray();
        Assert.Equal([3, 4, 5, 6, 7, 8], kinds.Where(UtilitySetting.IsCastleShopClothes));
        Assert.Equal([5], kinds.Where(static kind => UtilitySetting.IsCastleShopClothesMaster(kind, tribe: 2)));
    }
}
