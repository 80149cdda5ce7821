/*
 * Checks where the members of a party stand for a shared skill, and whether the skill may be used
 * at all. The constructor builds a small world with flat ground, the player and a skill row, and
 * the tests add obstacles or portals to it. Positions are derived from the caster's place, facing
 * and the skill's radius, then tested against the colliders. The last test needs no ground and
 * looks at known skills and member names.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

/// <summary>The player stands at (10, 0, 10) and looks along z; the party's skill reaches three metres.</summary>
public sealed class PartySkillTests : IDisposable
{
    const int Skill = 79;

    /// <summary>
    /// Field initialisers run from top to bottom, so the host exists before the first scene objects
    /// are made.
    /// </summary>
    readonly TestHost host = new();
    readonly InGameManager world = new SceneObject("world").Add<InGameManager>();
    readonly PlayerActor player = new SceneObject("player").Add<PlayerActor>();

    public PartySkillTests()
    {
        // The radius is stored in tenths of a metre: 30 is three metres.
        Data.mSKILL_INFO.Add(Skill, (ref row) => row.mRadius = 30);
        world.Players[0] = player;
        player.mValidState = true;
        player.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [10, 0, 10];
        // The block is two high and centred at -1, which puts its top at height 0.
        Put("ground", new(0, -1, 0), 200, layer: 9);
    }

    public void Dispose() => host.Dispose();

    static void Put(string name, Vector3 place, float size, int layer)
    {
        var block = new SceneObject(name) { Position = place, Layer = layer };
        block.Add<BoxCollider>().Size = new(size, 2, size);
    }

    /// <summary>
    /// Facing 0, members 1 to 4 stand at +z, +x, -z and -x. A turn of 90 degrees moves member 1 to
    /// +x, from (10, 13) to (13, 10).
    /// </summary>
    [Theory]
    [InlineData(0, 1, 10, 13)]
    [InlineData(0, 2, 13, 10)]
    [InlineData(0, 3, 10, 7)]
    [InlineData(0, 4, 7, 10)]
    [InlineData(90, 1, 13, 10)]
    public void Members_stand_around_the_one_who_begins(float facing, int member, float x, float z)
    {
        // The action is a changed copy, raised by half a metre. The first method keeps that
        // height, and the second puts the member on the ground at 0.
        var action = player.AvatarInfo.mG_ACTION_INFO with { mFront = facing, mSkillIndex = Skill, mCoord_1 = [10, 0.5f, 10] };
        AssertNear(new(x, 0.5f, z), S04_UTILITY_OBJECT.Instance.Get_SKILL_MEMBER_LOCATION(member, ref action));
        AssertNear(new(x, 0, z), S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(member, ref action));
        // There is no fifth place, and asking for it gives zero.
        Assert.Equal(Vector3.Zero, S04_UTILITY_OBJECT.Instance.Get_SKILL_MEMBER_LOCATION(5, ref action));

        static void AssertNear(Vector3 expected, Vector3 place) => Assert.InRange(Vector3.Distance(expected, place), 0, 0.0001f);
    }

    /// <summary>
    /// Member 4 stands at (7, 10). A block there is fine on layer 9 unless its name is ObjDum01,
    /// and it spoils the place on layer 11.
    /// </summary>
    [Theory]
    [InlineData("rock", 7, 10, 9, true)]
    [InlineData("pond", 7, 10, 11, false)]
    [InlineData("ObjDum01", 7, 10, 9, false)]
    [InlineData("pond", 10, 10, 11, true)]                            // nobody but the caster stands there
    public void Every_member_needs_open_ground(string name, float x, float z, int layer, bool isPossible)
    {
        Put(name, new(x, 0, z), 1, layer);
        Assert.Equal(isPossible, UtilitySetting.IsPossibleToUsePartySkill(Skill));

        var action = player.AvatarInfo.mG_ACTION_INFO with { mSkillIndex = Skill };
        // A place that cannot be used is reported as 99999 on all three axes, so callers have to
        // compare with that before using it.
        if (!isPossible) Assert.Equal(new(99999), S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(4, ref action));
        // An invalid player refuses the skill whatever the ground is like.
        player.mValidState = false;
        Assert.False(UtilitySetting.IsPossibleToUsePartySkill(Skill));
    }

    /// <summary>Portals lie east of the player, at these distances. A member stands three metres nearer.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false, 22f)]
    [InlineData(false, 24f)]
    [InlineData(true, 26f)]
    [InlineData(true, 50f)]
    [InlineData(true, 24f, 26f)]                                      // the last one decides
    [InlineData(false, 26f, 24f)]
    [InlineData(false, 22f, 26f)]
    [InlineData(false, 24f, 60f)]
    public void Members_keep_clear_of_portals(bool isFree, params float[] distances)
    {
        // The first entry has index 0 and lies right on the caster, so it must not count or no
        // case could pass. A single portal at 24 is 21 from the nearest member and refuses the
        // skill; one at 26 is 23 away and allows it.
        world.PORTAL = [new() { mPos_X = 10, mPos_Z = 10 },
            .. distances.Select(static far => new PORTAL_DATA { mIndex = 1, mPos_X = 10 + far, mPos_Z = 10 })];
        Assert.Equal(isFree, UtilitySetting.CheckDistanceWithPortal(Skill));
    }

    /// <summary>
    /// HasPartySkill looks the number up among the known skills. For 0 it asks whether any party
    /// skill is known, and knowing 12 does not satisfy that.
    /// </summary>
    [Fact]
    public void A_skill_of_the_party_needs_to_be_known_and_somebody_else_in_the_party()
    {
        ref var hero = ref UtilitySetting.CurrentAvatar;
        (hero.mAvatarName, hero.mSkillInfo[0, 0]) = ("Baram", 12);
        Assert.Equal((true, false, false), (UtilitySetting.HasPartySkill(12), UtilitySetting.HasPartySkill(Skill), UtilitySetting.HasPartySkill(0)));
        hero.mSkillInfo[3, 0] = Skill;
        Assert.Equal((true, true), (UtilitySetting.HasPartySkill(Skill), UtilitySetting.HasPartySkill(0)));

        var names = S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.mMemberName;
        // The player's own name does not count as another member.
        names[1] = "Baram";
        Assert.False(UtilitySetting.IsEnoughMemberForPartySkillActive());
        names[4] = "Haru";
        Assert.True(UtilitySetting.IsEnoughMemberForPartySkillActive());
    }
}
