/*
 * Checks rules of UtilitySetting that depend on where the player is and whom he knows: jump
 * barriers, pet growth, and the right to attack summoned monsters. Each test fills the shared zone
 * number, avatar, party, guild or monster table before it asks. A fresh TestHost surrounds each
 * case.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class WorldRuleTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static void Become(int tribe, int vagabond) =>
        (UtilitySetting.CurrentAvatar.mTribe[0], UtilitySetting.CurrentAvatar.mTribe[1]) = (tribe, vagabond);

    /// <summary>
    /// The numbers are bit masks. In zone 100 each tribe from 1 to 4 gets 200192 plus three of the
    /// bits 18 to 21, and lacks bit 17 + tribe: tribe 2 lacks bit 19, so 200192 + 3407872 =
    /// 3608064. A vagabond counts as tribe 4, whatever his birth.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 0, 200192)]
    [InlineData(100, 1, 0, 3870208)]
    [InlineData(100, 2, 0, 3608064)]
    [InlineData(100, 3, 0, 3083776)]
    [InlineData(100, 2, 1, 2035200)]
    [InlineData(100, 4, 0, 2035200)]
    [InlineData(100, 0, 0, 0)]                                        // nobody's tribe jumps through everything there
    public void Jumps_meet_the_barriers_of_the_vagabonds_town(int zone, int tribe, int vagabond, int layers)
    {
        Global.mZONE_NUMBER = zone;
        Become(tribe, vagabond);
        Assert.Equal(layers, UtilitySetting.GetMoveOrJumpLayer());
        Assert.Equal((vagabond == 0, false), (UtilitySetting.CanViewVegabond(4), UtilitySetting.CanViewVegabond(1)));
    }

    /// <summary>
    /// A share of 0.99995 would round to 100, yet must show 99.99: the full 100 is kept for a pet
    /// that has all its experience. More than the maximum stays at 100, and an item that is no pet
    /// gives 0.
    /// </summary>
    [Theory]
    [InlineData(1006, 0, 0f)]
    [InlineData(1006, 0.5f, 50f)]
    [InlineData(1006, 0.99995f, 99.99f)]
    [InlineData(1006, 1, 100f)]
    [InlineData(1006, 1.2f, 100f)]
    [InlineData(44, 0.5f, 0f)]                                        // a sword
    public void Pets_grow_up_at_the_very_end(int item, float share, float percent)
    {
        // The maximum is that of pet 1006 in the row of the sword too, so its 0 comes from the
        // item and not from missing experience.
        var experience = (int)((double)share * Data.GetMaxPetExperience(1006));
        Assert.Equal(percent, UtilitySetting.GetPetExpPer(item, experience), 0.0001f);
    }

    /// <summary>
    /// Type 0 is open to anyone with the needed weapon, where 0 needs none. Type 1 is for the
    /// summoner, 2 for his party and 3 for his guild; type 4 refuses even the summoner.
    /// </summary>
    [Theory]
    [InlineData(0, "Haru", 0, true)]
    [InlineData(0, "", 7, true)]
    [InlineData(0, "", 8, false)]                                     // it can only be hurt with another weapon
    [InlineData(1, "Baram", 0, true)]
    [InlineData(1, "Haru", 0, false)]
    [InlineData(2, "Haru", 0, true)]
    [InlineData(2, "Sora", 0, false)]
    [InlineData(3, "Sora", 0, true)]
    [InlineData(3, "Haru", 0, false)]
    [InlineData(4, "Baram", 0, false)]
    public void Summoned_monsters_belong_to_somebody(int type, string summoner, int neededWeapon, bool mayAttack)
    {
        // The hero is Baram and wears item 7 in slot 5, the one compared with the monster's needed
        // weapon.
        ref var hero = ref UtilitySetting.CurrentAvatar;
        (hero.mAvatarName, hero.mEquipInfo[5].mIndex) = ("Baram", 7);
        Global.mG_PARTY_INFO.mMemberName[2] = "Haru";
        Global.mG_GUILD_INFO.mMemberName[9] = "Sora";
        Data.mMONSTER_INFO.Add(12, (ref row) => row.mWeapon[0] = neededWeapon);

        // Index 12 leads the rule to the table row added above, where the needed weapon stands.
        var monster = new G_OBJECT_FOR_MONSTER { mIndex = 12, mItemSummonType = type, mItemSummonAvatarName = summoner };
        Assert.Equal(mayAttack, UtilitySetting.CheckAttackTypeInSummonMonster(monster));
    }
}
