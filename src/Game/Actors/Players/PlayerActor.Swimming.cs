using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>Whoever walks into water swims, and gets down from his animal first.</summary>
public sealed partial class PlayerActor
{
    /// <returns>Whether the character has begun to swim.</returns>
    public bool ChangeSwimIDLEState() => BeginToSwim(TreadsWater, ActionInfo.mCoord_1, speed: 0);

    /// <summary>Makes somebody who runs swim on, if he has come into water.</summary>
    public bool ChangeSwimMOVEState() => BeginToSwim(Swims, ActionInfo.mCoord_2, speed: 3.5f);

    bool BeginToSwim(int index, float[] destination, float speed)
    {
        if (!IsLocal || IsRidazEvButIsInvisible() || !IsOnWater) return false;
        if (IsRiding && !Network.T_ANIMAL_SUMMON_STATE(0)) return false;
        return Begin(Wish(index, speed) with { mCoord_2 = destination }, isLoud: false);
    }

    /// <summary>Seconds for which a hunter swims on, without anybody who holds the stick, until he must have reached land.</summary>
    float mSecondsToShore;

    bool IsGoingAshore => IsHunting && mTimeForMotion < mSecondsToShore;

    /// <summary>
    /// Looks for land after a moment and then each second, for whoever hunts by himself: nothing that can be hunted leads out of the water.
    /// </summary>
    void GoAshore()
    {
        const float tolerance = 2;
        if (!IsLocal || !IsAlive || !IsHunting || mTimeForMotion < 1 || Network.CHECK_NETWORK_LOCK_FOR_ACTION()) return;
        mTimeForMotion = 0;
        if (FindShore() is not { } shore) return;
        var wish = Wish(Swims, SpeedOf(Swims)) with { mFront = GET_FRONT_ANGLE(ActionInfo.mFront, shore) };
        if (Begin(wish, isLoud: false)) mSecondsToShore = Vector3.Distance(GetCoord1(), shore) / wish.mSpeed + tolerance;
    }

    /// <returns>The place where the hunt began, if he can swim straight there, else the nearest land.</returns>
    Vector3? FindShore()
    {
        const int ways = 24;
        const float farthest = 80;
        var (ground, here) = (S04_UTILITY_OBJECT.Instance, GetCoord1());
        if (IsShore(mAUTO_HUNT_POST_COORD) && Vector3.Distance(here, mAUTO_HUNT_POST_COORD) < farthest) return mAUTO_HUNT_POST_COORD;

        Span<bool> isBlocked = stackalloc bool[ways];                    // by a steep bank, beyond which no land helps
        for (var distance = 1f; distance < farthest; distance++)
            for (var way = 0; way < ways; way++)
            {
                var place = here + Geometry.Way(way * 360f / ways) * distance;
                if (isBlocked[way] || ground.IsCurrCheckOnWater(place, ObjectHeight)) continue;
                if (IsShore(place)) return place;
                isBlocked[way] = true;
            }
        return null;

        bool IsShore(Vector3 place) => !ground.IsCurrCheckOnWater(place, ObjectHeight) && ground.CHECK_PATH_TEST(here, place, 0);
    }

    void SwimAhead(float tTime)
    {
        if (!IsRidazEvButIsInvisible())
        {
            RunAhead(tTime);
            if (!IsOnWater)
            {
                mSecondsToShore = 0;
                if (IsLocal) Begin(Wish(Runs, (AvatarInfo.mSkillBuffInfo[SpeedRow, 0] * 0.01f + 1) * 5), isLoud: false);
                return;                                              // others swim on over land until the server knows
            }
        }
        INPUT_FOR_MOVE();
    }
}
