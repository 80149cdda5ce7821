/*
 * Ends an effect by clearing mValidState. Logic does so when mObject is gone, when there is no
 * master, or when Lasts says no. Lasts goes by mSortValue_1 and holds either TimeForMotion against
 * a limit or the master's present state against what the effect was made for.
 */
namespace Vantor.Game;

/// <summary>When an effect ends.</summary>
public sealed partial class EffectObject
{
    const int HolyStoneStands = 2;

    public void Logic(float tTime)
    {
        if (!mObject.Exists())                                   // some destroy themselves, others never came
        {
            mValidState = false;
            return;
        }
        // Added before the check, so the step that crosses a limit ends the effect in the same
        // call: kind 6 at 2.9 with a step of 0.2 ends at 3.1.
        TimeForMotion += tTime;
        mValidState = Master is { } master && Lasts(master, mObject);
    }

    bool Lasts(WorldActor master, SceneObject effect)
    {
        var isSameAction = master.ActionInfo.mIndex == mG_ACTION_INFO.mIndex;
        switch (mSortValue_1)
        {
            case 1 or 4 or 40 or (>= 542 and <= 550): return isSameAction;
            case 2: return master is NPCActor person && person.NpcInfo.mState + 1 == mState;
            case 3: return mSortValue_2 == HolyStoneStands ? IsStanding(master) : isSameAction;
            case 5 or 17: return TimeForMotion <= 10;
            case 6 or 7 or 14: return TimeForMotion <= 3;
            case 9 or 10 or 11 or 30: return TimeForMotion <= 1;
            // Common turns CombatMode on while loading the zone, and the zone stays until
            // something turns that off, with no time limit.
            case 13: return mSortValue_2 == CombatZone ? master is PlayerActor { CombatMode: true } : TimeForMotion <= 3;
            case 15: return mSortValue_2 switch { 902 => TimeForMotion < 5, 304 => master.ActionInfo.mIndex == 304, _ => true };
            case 41: return TimeForMotion <= 5;
            case >= 552 and <= 555: return TimeForMotion < 5;
            case 556: return master.ActionInfo.mIndex == 551;
            case 562: return master.ActionInfo.mIndex == 562;
            case >= 564 and <= 566: return master.ActionInfo.mIndex != 2;
            case 567: return master.ActionInfo.mIndex is 563 or 564 or 2;
            case 902:
                // Grows the effect as a side effect of the check, so Lasts must run just once per
                // step.
                Grow(effect);
                return isSameAction;
            default: return false;
        }
    }

    static bool IsStanding(WorldActor master) =>
        master is EnemyActor { MonsterInfo.mIndex: var monster }
        && (CastlePlan.IsWall(monster) || S03_DATA_OBJECT.Instance.CHECK_HOLY_STONE_MONSTER(monster));

    /// <summary>Makes an effect grow, faster and faster, up to ten times its size.</summary>
    void Grow(SceneObject effect)
    {
        // Adds the whole time so far on each call. From scale 1 in steps of half a second it goes
        // 1.5, 2.5, 4, 6, 8.5 and stops there, as 8.5 + 3 is not below 10.
        if (effect.LocalScale.X + TimeForMotion < 10) effect.LocalScale += new Vector3(TimeForMotion);
    }
}
