/*
 * Sends hits on the player and checks their traces: the battle flag, the remembered attacker,
 * buffs, the number on the screen and a cancelled trade. The constructor puts the player, a
 * neighbour and a wolf on the same spot of zone 1, and Bite then builds the message for the tests.
 * Battle flag and attacker are static, so they are reset wherever an earlier hit could be mistaken
 * for the result of the next.
 */
using System.Runtime.InteropServices;

namespace Vantor.Game.Tests;

/// <summary>The player stands in his home town, where a wolf bites him.</summary>
public sealed class HitReplyTests : IDisposable
{
    const int Wolf = 700, Neighbour = 800;

    readonly TestWire wire = new();

    public HitReplyTests()
    {
        S05_PATCH_LOGIC.LoadData();
        Global.mZONE_NUMBER = 1;
        Scenes.Load("M07_GAME_PLAY");
        wire.Step(3);
        var place = new Vector3(0, S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(0, 50, 0), 0);
        wire.Receive(new ZoneEntryAnswer { ObjectIndex = 5, UniqueNumber = 1, Object = TestGame.Person("Baram", action: 2, place) });
        wire.Receive(new InsertAvatarObjectMessage
            { ObjectIndex = Neighbour, UniqueNumber = 1, Object = TestGame.Person("Hyang", action: 2, place) });
        wire.Receive(new InsertMonsterObjectMessage
            { ObjectIndex = Wolf, UniqueNumber = 1, Object = TestMonsters.Record(monster: 1, action: 5, place) });
        wire.Settle();
        // Cleared after the world has settled, so that a raised flag can only come from the bite.
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;
    }

    public void Dispose()
    {
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;                   // the next test begins in peace
        wire.Dispose();
    }

    void Bite(int result, int damage, int by = Wolf) => wire.Receive(new HitMessage
    {
        VictimSort = ObjectSort.Player, VictimIndex = 5, VictimUnique = 1, Result = result, Damage = damage,
        AttackerSort = ObjectSort.Monster, AttackerIndex = by, AttackerUnique = 1,
    });

    /// <summary>
    /// Result 1 starts a fight even without damage, but the attacker is remembered only when damage
    /// was done. Result 3 sets buff 11 to 1 and result 4 sets buff 12 to 2, in both of their
    /// columns.
    /// </summary>
    [Theory]
    [InlineData(1, 30, true, true)]
    [InlineData(1, 0, true, false)]                                          // a parried blow begins a fight too
    [InlineData(0, 0, false, false)]
    [InlineData(3, 30, true, true, 1)]
    [InlineData(4, 30, true, true, 0, 2)]
    public void Who_is_hit_is_in_a_fight_and_remembers_by_whom(int result, int damage, bool isFight, bool isRemembered, int held = 0, int free = 0)
    {
        Bite(result, damage);
        // The wolf was made from monster record 1, so its name is looked up there. A null name
        // means that no attacker was stored.
        Assert.Equal((isFight, isRemembered ? S03_DATA_OBJECT.Instance.GetMonsterName(1) : null),
            (UtilitySetting.AVATAR_IS_BATTLE_STATE, Global.Killer?.AvatarName));
        var buffs = TestGame.Player.AvatarInfo.mSkillBuffInfo;
        Assert.Equal((held, held, free, free), (buffs[11, 0], buffs[11, 1], buffs[12, 0], buffs[12, 1]));

        (UtilitySetting.AVATAR_IS_BATTLE_STATE, Global.Killer) = (false, null);
        // An attacker that cannot be found still starts the fight. Nobody is remembered then, and
        // the wire must not complain.
        Bite(result, damage, by: 999);                                       // which is out of view
        Assert.Equal((isFight, null), (UtilitySetting.AVATAR_IS_BATTLE_STATE, Global.Killer));
        Assert.Empty(wire.Complaints);
    }

    [Fact]
    public void The_player_reads_how_much_a_hit_took()
    {
        Bite(result: 1, damage: 34);
        // Hidden labels are left out, so exactly one visible number may hang below the root.
        var number = Assert.Single(UIController.Instance!.ActorHudRoot!.GetAllBelow<Label>(includeHidden: false));
        Assert.Equal("34", number.Text);
    }

    [Theory]
    [InlineData(Neighbour, 7)]
    [InlineData(-1, 0)]                                                      // nobody is at the table
    public void A_hit_cancels_a_trade(int partner, int cancelled)
    {
        const int community = 38;
        TestGame.Player.AvatarInfo.mCommunityObjectInfo[0] = 6;
        if (partner != -1) UIInGame.Instance!.SetActiveTradeInfo(partner, 1);
        // A held lock could refuse the cancelling request, so none may be left over from the
        // setup.
        wire.Held = Locks.None;
        // Reading empties the buffer, so the comparison below sees only what the bite caused.
        wire.Sent();
        Bite(result: 1, damage: 5);
        // One request of four ints is expected: 38, 7, 800 and 1, the last two naming the partner.
        // Without a partner nothing may be sent, although the community state is 6 there too.
        Assert.Equal(cancelled == 0 ? [] : [community, cancelled, Neighbour, 1], MemoryMarshal.Cast<byte, int>(wire.Sent()).ToArray());
    }
}
