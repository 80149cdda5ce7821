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
        return GoOnWith(Wish(index, speed) with { mCoord_2 = destination }, hasEffect: true);
    }

    /// <summary>Whether a way only grazes the water, as ways are searched in strides that miss a tip of it: the next stride ends on land.</summary>
    bool IsGrazingWater => Global.mAUTO_MOVE_STATE
        && !S04_UTILITY_OBJECT.Instance.IsCurrCheckOnWater(GetCoord1() + Forward * 0.5f, ObjectHeight);

    /// <summary>Seconds for which somebody swims on, without anybody who holds the stick, until he must have reached land.</summary>
    float mSecondsToShore;

    bool IsGoingAshore => WantsAshore && mTimeForMotion < mSecondsToShore;

    /// <summary>Whether nobody steers the character and nothing that it is after leads out of the water: a hunt or a way.</summary>
    static bool WantsAshore => IsHunting || Global.mAUTO_MOVE_STATE;

    /// <summary>Looks for land after a moment and then each second, for whoever hunts or goes somewhere by himself.</summary>
    void GoAshore()
    {
        const float tolerance = 2;
        if (!IsLocal || !IsAlive || !WantsAshore || mTimeForMotion < 1 || Network.CHECK_NETWORK_LOCK_FOR_ACTION()) return;
        mTimeForMotion = 0;
        if (FindShore() is not { } shore)
        {
            if (Global.mAUTO_MOVE_STATE) EndWay(NoWayThere);
            return;
        }
        var wish = Wish(Swims, SpeedOf(Swims)) with { mFront = GET_FRONT_ANGLE(ActionInfo.mFront, shore) };
        if (GoOnWith(wish, hasEffect: true)) mSecondsToShore = Vector3.Distance(GetCoord1(), shore) / wish.mSpeed + tolerance;
    }

    /// <returns>The place where a hunt began, if he can swim straight there, else the nearest land.</returns>
    Vector3? FindShore()
    {
        const int ways = 24;
        const float farthest = 80;
        var (ground, here) = (S04_UTILITY_OBJECT.Instance, GetCoord1());
        if (!Global.mAUTO_MOVE_STATE && IsShore(mAUTO_HUNT_POST_COORD) && Vector3.Distance(here, mAUTO_HUNT_POST_COORD) < farthest)
            return mAUTO_HUNT_POST_COORD;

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
                if (IsLocal && Global.mAUTO_MOVE_STATE) ClimbBank();
                else if (IsLocal) Begin(Wish(Runs, (AvatarInfo.mSkillBuffInfo[SpeedRow, 0] * 0.01f + 1) * 5), isLoud: false);
                return;                                              // others swim on over land until the server knows
            }
        }
        INPUT_FOR_MOVE();
    }

    /// <summary>Runs up from the water's edge, where hardly any dry way begins. From there he looks for his own.</summary>
    void ClimbBank()
    {
        const float farEnough = 2.5f;
        for (var way = 0; way < WaysAround; way++)
        {
            var place = GetCoord1() + Geometry.Way(ActionInfo.mFront + way * 360f / WaysAround) * farEnough;
            if (!S04_UTILITY_OBJECT.FindDryPath(Physics, GetCoord1(), place, out var height)) continue;
            GoOnWith(Leg(place with { Y = height }, Runs), hasEffect: true);
            return;
        }
        Rest();
    }
}
