/*
 * Advances a character by one frame. Logic first moves the clocks on, then lets the character act,
 * which waits until both skeleton and clip player exist, and then follows the buffs. The player's
 * own character also cools its protective skill, reports its place and ends its battle state.
 * Those two countdowns live in UtilitySetting, not in the actor.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>One frame in the life of a character.</summary>
public sealed partial class PlayerActor
{
    /// <summary>Seconds between two reports of where the player's own character runs.</summary>
    const float ReportInterval = 0.5f;

    /// <summary>
    /// Counts only while CHECK_MOVE_ACTION_STATE holds; PLAY_MOTION sets it back to 0, so a new
    /// motion starts the wait again.
    /// </summary>
    float mT_COORD_TIME;

    public override void Logic(float tTime)
    {
        mTimeForMotion += tTime;
        if (IsLocal) CoolProtection(tTime);
        // Comes to rest just below 0, so a negative value means that the time is over.
        if (mPostTimeForLifeCoolTime >= 0) mPostTimeForLifeCoolTime -= tTime;
        if (mSKELETON.Exists() && mModelAnim.Exists()) Act(tTime);
        if (IsLocal) ReportPlace(tTime);
        FollowBuffs();
        if (!IsLocal) return;
        HearFeet();
        CheckZoneMove();
        CheckLifeAutoDrinkPotion();
        WithdrawFromDistantRival();
        EndBattle();
    }

    /// <summary>Counts down until the protective skill can be used again.</summary>
    static void CoolProtection(float tTime)
    {
        if (!UtilitySetting.USE_HOSIN_SKILL_DELAY_T_INITIATE) return;
        UtilitySetting.DELTA_HOSIN_USE_T += tTime;
        // Falls from 1 towards 0: 3 seconds into a delay of 12 give 0.75.
        UtilitySetting.HOSIN_UI_AMOUNT = 1 - UtilitySetting.DELTA_HOSIN_USE_T / UtilitySetting.LIMIT_HOSIN_USE_DELAY_T;
        if (UtilitySetting.DELTA_HOSIN_USE_T < UtilitySetting.LIMIT_HOSIN_USE_DELAY_T) return;
        UtilitySetting.USE_HOSIN_SKILL_DELAY_T_INITIATE = false;
        UtilitySetting.DELTA_HOSIN_USE_T = UtilitySetting.HOSIN_UI_AMOUNT = 0;
    }

    void ReportPlace(float tTime)
    {
        if (!CHECK_MOVE_ACTION_STATE()) return;
        mT_COORD_TIME += tTime;
        var place = GetCoord1();
        // Time is taken off only after a successful send, so a failed one is tried again in the
        // next frame. The remainder is kept: 0.52 leaves 0.02.
        if (mT_COORD_TIME >= ReportInterval && Network.T_COORD(place.X, place.Y, place.Z)) mT_COORD_TIME -= ReportInterval;
    }

    /// <summary>Whether the player's own character is under way.</summary>
    public bool CHECK_MOVE_ACTION_STATE() =>
        IsLocal && IsAlive && (IsRunning(ActionInfo.mIndex) || ActionInfo.mIndex is Rides or Swims);

    void EndBattle()
    {
        if (!UtilitySetting.AVATAR_IS_BATTLE_STATE) return;
        UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T += Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T;
        if (UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T < UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_T) return;
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;
        UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T = 0;
    }
}
