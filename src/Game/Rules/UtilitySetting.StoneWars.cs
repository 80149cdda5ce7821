namespace Vantor.Game;

/// <summary>
/// The monster stone and the three war stones. A tribe that holds one after the war for it enjoys a buff for a while.
/// Vagabonds count as a fourth tribe, without a stone.
/// </summary>
public static partial class UtilitySetting
{
    const float DiscountOfStone = -0.05f;

    public const float DiscountOfAllStones = 3 * DiscountOfStone;

    static ref readonly G_WORLD_INFO World => ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;

    public static bool HasMonsterStoneBuff() => HasMonsterStoneBuff(World, CurrentAvatar.GetTribe_Look());

    static bool HasMonsterStoneBuff(in G_WORLD_INFO world, int tribe) => tribe != 0
        && tribe == world.mMonsterStone && world.mMonsterStoneWarState == 0 && KoreanSecondsUntil(world.mMonsterStoneWarRewardTime) > 0;

    /// <summary>Whether the tribe holds the war stone of its own land.</summary>
    public static bool HasWarStoneBuff() => HasWarStoneBuff(World, CurrentAvatar.GetTribe_Look());

    static bool HasWarStoneBuff(in G_WORLD_INFO world, int tribe) => tribe != 0
        && tribe == HolderOfWarStone(world, tribe) && world.mTribeStoneWarState == 0 && KoreanSecondsUntil(world.mTribeStoneWarRewardTime) > 0;

    /// <summary>How many bonuses run for the character. The stones count as one.</summary>
    public static int HasEtcBuffCount()
    {
        ref readonly var avatar = ref CurrentAvatar;
        var count = 0;
        foreach (var time in (ReadOnlySpan<int>)
            [
                avatar.mPetDoubleTime, avatar.mPetDoubleTime_2,
                avatar.mAnimalDoubleTime_1, avatar.mAnimalDoubleTime_2, avatar.mAnimalDoubleTime_3,
                avatar.mLowLevelDoubleTime, avatar.mLowLevelDoubleTime_2, avatar.mLowLevelDoubleTime_3, avatar.mLowLevelDoubleTime_4,
            ])
            if (time > 0) count++;
        if (avatar.GetTribe_Look() == World.mTribeOccupationBattleWinTribe
            && SetRemainTime(World.mTribeOccupationBattleRewardTime).TotalSeconds >= 1)
            count++;
        if (HasMonsterStoneBuff() || HasWarStoneBuff()) count++;
        return count;
    }

    /// <summary>What the stones take off the prices of the gold shop, as a share of them: 0 to -0.15.</summary>
    public static float GetStoneBuffDisCountPer() => GetStoneBuffDisCountPer(World, CurrentAvatar.GetTribe_Look());

    /// <summary>What the stones take off the prices of the gold shop for a tribe, as a share of them: 0 to -0.15.</summary>
    public static float GetStoneBuffDisCountPer(in G_WORLD_INFO world, int tribe)
    {
        if (HasMonsterStoneBuff(world, tribe)) return DiscountOfStone;
        var discount = 0f;
        if (!HasWarStoneBuff(world, tribe)) return discount;
        for (var stone = 1; stone <= 3; stone++)
            if (HolderOfWarStone(world, stone) == tribe) discount += DiscountOfStone;
        return discount;
    }

    /// <summary>Whether the war for the monster stone is fought here. No item revives the fallen then.</summary>
    public static bool CheckExpertReviveInMonsterStoneWar() => World.mMonsterStoneWarState == 1 && IsMonsterStoneField(CurrentZone);

    /// <summary>Whether the tribes fight for their war stones here. No item revives the fallen then.</summary>
    public static bool CheckExpertReviveInTribeStoneWar() => World.mTribeStoneWarState == 2 && IsLowLevelZone(CurrentZone);

    /// <summary>Whether the character is in another tribe's field for beginners while the tribes fight for their stones.</summary>
    public static bool IsEnemyLowLevelZoneInTribeStoneWar() =>
        World.mTribeStoneWarState != 0 && IsLowLevelZone(CurrentZone) && !IsOneOfThree(CurrentZone, 3 * GetMyTribe() + 1);

    /// <summary>Whether the character is outside its tribe's land while all fight for the monster stone.</summary>
    public static bool IsEnemyHighLevelZoneInMonsterStoneWar() => World.mMonsterStoneWarState == 1
        && TribeByZoneNumber(CurrentZone) is var owner && (owner == 0 || owner != CurrentAvatar.GetTribe_Look());

    public static bool IsStoneWarAvailableAfter10Seconds() => true;

    static int HolderOfWarStone(in G_WORLD_INFO world, int stone) => stone switch
    {
        1 => world.mTribeStone_1,
        2 => world.mTribeStone_2,
        3 => world.mTribeStone_3,
        _ => 0,
    };
}
