using System.Globalization;
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What the monsters are. Lengths are metres, speeds metres a second.</summary>
public sealed partial class S03_DATA_OBJECT
{
    const int BossType = 6;

    public Table<MONSTER_DATA> mMONSTER_INFO { get; } = new();

    public string GetMonsterName(int tMonsterNumber) =>
        int.TryParse(mMONSTER_INFO[tMonsterNumber].mName, CultureInfo.InvariantCulture, out var id) ? VynStringTable.Get(id) : "";

    public string GetMonsterChatInfo(int tMonsterNumber, int tLineNumber) => Line(mMONSTER_INFO[tMonsterNumber].mChatInfo, tLineNumber);

    public int GetMonsterLevel(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mItemLevel;
    public int GET_FIGHT_MONSTER(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mFightLevel;
    public int GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].m3DDataNumber;
    public int GetMonsterMainType(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mTypeInfo[0];
    public int GetMonsterBossType(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mTypeInfo[2];
    public int GetMonsterAttackType(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mTypeInfo[2];
    public int GetMonsterDamageType(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mTypeInfo[3];
    public int GetMonsterWeapon(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mWeapon[0];
    public int GetMonsterTotalHitNum(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mTotalHitNum;
    public int GetMonsterHaveSkillState(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mHaveSkillState;
    public int GetMonsterSkillHitFrame(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mSkillHitFrame;
    public int GetMonsterBulletObjectSort(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mBulletInfo[0];
    public float GetMonsterBulletObjectSpeed(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mBulletInfo[1] * 0.1f;
    public float GetMonsterObjectRadius(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mSizeInfo[0] * 0.1f * 0.5f;
    public float GetMonsterObjectHeight(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mSizeInfo[1] * 0.1f;
    public float GetMonsterAttackRadius(int tMonsterNumber) => mMONSTER_INFO[tMonsterNumber].mRadiusInfo[0] * 0.1f;

    /// <summary>The frame of a monster's attack at which a hit lands, counted from 0.</summary>
    public float GetMonsterHitFrame(int tMonsterNumber, int tHitIndex) =>
        mMONSTER_INFO[tMonsterNumber].mHitFrameInfo is var frames && tHitIndex >= 0 && tHitIndex < frames.Length ? frames[tHitIndex] : 0;

    /// <summary>Writes the frames of one attack's hits into the caller's list, as many as it takes.</summary>
    public void GetMonsterHitInfo(int tMonsterNumber, out int totHitNum, ref int[] hitFrames)
    {
        ref readonly var monster = ref mMONSTER_INFO[tMonsterNumber];
        totHitNum = Math.Clamp(monster.mTotalHitNum, 0, Math.Min(hitFrames.Length, monster.mHitFrameInfo.Length));
        Array.Clear(hitFrames);
        Array.Copy(monster.mHitFrameInfo, hitFrames, totHitNum);
    }

    public bool CHECK_HOLY_STONE_MONSTER(int tMonsterNumber) => GetMonsterMainType(tMonsterNumber) is >= 11 and <= 15;

    /// <summary>Whether a monster is a guard, or a stone that guards stand for.</summary>
    public bool CHECK_GUARD_MONSTER(int tMonsterNumber) => GetMonsterMainType(tMonsterNumber) is >= 6 and <= 15;

    public bool CHECK_BOSS_MONSTER(int tMonsterNumber) => GetMonsterBossType(tMonsterNumber) == BossType;

    /// <summary>The monsters that are neither bosses nor guards nor parts of a castle, the weakest first.</summary>
    public IEnumerable<MONSTER_DATA> RoamingMonsters => mMONSTER_INFO.Rows.ToArray()
        .Where(monster => monster.mLevelExperience > 0 && !CHECK_BOSS_MONSTER(monster.mIndex) && !CHECK_GUARD_MONSTER(monster.mIndex)
            && !CastlePlan.IsGuard(monster.mIndex))
        .OrderBy(static monster => monster.mItemLevel);

    /// <summary>The monsters that are likely to live in a zone: the next few kinds from its level on, or the bosses of a raid.</summary>
    public IEnumerable<MONSTER_DATA> MonstersOf(ZONE_DATA zone)
    {
        const int kinds = 5;
        return zone.mZoneType == E_ZONT_TYPE.Raid
            ? mMONSTER_INFO.Rows.ToArray().Where(monster => CHECK_BOSS_MONSTER(monster.mIndex))
            : RoamingMonsters.Where(monster => monster.mItemLevel >= zone.mMinLevel).Take(kinds);
    }

    void LOAD_MONSTER_INFO_FROM_CSV() => TableFile.Load(mMONSTER_INFO, "MONSTER_INFO");
}
