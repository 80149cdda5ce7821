using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// Jumps are played through to the landing by everybody who sees them. A long one goes high over roofs, a short one over a fence.
/// </summary>
public sealed partial class PlayerActor
{
    const float Gravity = 50;

    /// <summary>Metres per second up, or below 0 down.</summary>
    float mJumpPresentSpeed;

    /// <summary>Whether somebody is in the air by a long jump.</summary>
    public bool IsLJumping() => IsLongJump(ActionInfo.mIndex);

    void TakeOff(float speed, int next)
    {
        mJumpPresentSpeed = speed;
        Enter(next, isLoud: true);
    }

    void Rise(float tTime, int top, int blocked)
    {
        const float overFences = 19;                                         // metres per second: by then a short jump is 2 m high
        mJumpPresentSpeed = Math.Max(0, mJumpPresentSpeed - Gravity * tTime);
        var isFree = TryFly(tTime, mJumpPresentSpeed, ActionInfo.mSpeed)
            || IsShortJump(ActionInfo.mIndex) && mJumpPresentSpeed > overFences && TryFly(tTime, mJumpPresentSpeed, speed: 0);
        if (isFree)
        {
            if (mJumpPresentSpeed <= 0) Enter(top, isLoud: true);
            return;
        }
        mJumpPresentSpeed = ActionInfo.mSpeed = 0;
        Enter(blocked, isLoud: true);
    }

    void Fall(float tTime, int landing)
    {
        mJumpPresentSpeed += Gravity * tTime;
        if (TryFly(tTime, -mJumpPresentSpeed, ActionInfo.mSpeed))
        {
            if (IsOverNothing) Land(mAUTO_HUNT_POST_COORD, landing);
        }
        else if (ActionInfo.mSpeed != 0) ActionInfo.mSpeed = 0;              // from here on straight down
        else if (Settle(mJumpPresentSpeed * tTime) is var place && CanRunFrom(place)) Land(place, landing);
        else if (Slip(place)) mJumpPresentSpeed = 0;
        else Land(mAUTO_HUNT_POST_COORD, landing);
    }

    const int WaysAround = 16;

    static Vector3 WayAround(int number) => Geometry.Way(number * 360f / WaysAround);

    /// <summary>Whether a place is more than a ledge, the top of a trunk or a steep wall, which nobody could leave again.</summary>
    static bool CanRunFrom(Vector3 place)
    {
        const float runUp = 2, footing = 0.5f;
        var ground = S04_UTILITY_OBJECT.Instance;
        if (place.Y - ground.GET_Y_COORD(place.X, place.Y, place.Z) > footing) return false;
        for (var way = 0; way < WaysAround; way++)
            if (ground.CHECK_PATH_TEST(place, place + WayAround(way) * runUp, 0)) return true;
        return false;
    }

    /// <summary>Slips a little towards the nearest edge, to fall on from there.</summary>
    /// <returns>Whether there is one.</returns>
    bool Slip(Vector3 place)
    {
        const float stride = 0.3f;
        const int farthest = 8;
        var ground = S04_UTILITY_OBJECT.Instance;
        for (var strides = 1; strides <= farthest; strides++)
            for (var way = 0; way < WaysAround; way++)
            {
                var step = WayAround(way) * stride;
                var edge = place + step * strides;
                if (!ground.CHECK_MOVE_POSSIBLE_FOR_JUMP(place, edge)
                    || !ground.CHECK_MOVE_POSSIBLE_FOR_JUMP(edge, edge - Vector3.UnitY * stride)) continue;
                MoveTo(place + step);
                return true;
            }
        return false;
    }

    bool TryFly(float tTime, float climb, float speed)
    {
        var next = GetCoord1() + (Forward * speed + Vector3.UnitY * climb) * tTime;
        if (!S04_UTILITY_OBJECT.Instance.CHECK_MOVE_POSSIBLE_FOR_JUMP(GetCoord1(), next)) return false;
        MoveTo(next);
        return true;
    }

    /// <summary>Whether there is no ground below the character, so that his fall would never end.</summary>
    bool IsOverNothing => !Physics.CastRay(new(GetCoord1() + Vector3.UnitY, -Vector3.UnitY), out _, layers: UtilitySetting.GetMoveOrJumpLayer());

    /// <summary>The lowest free place, to a centimetre, somewhere above a depth that is not free.</summary>
    Vector3 Settle(float depth)
    {
        var (free, taken) = (0, (int)MathF.Ceiling(depth * 100));
        while (taken - free > 1)
        {
            var middle = (free + taken) / 2;
            if (S04_UTILITY_OBJECT.Instance.CHECK_MOVE_POSSIBLE_FOR_JUMP(GetCoord1(), Below(middle))) free = middle;
            else taken = middle;
        }
        return Below(free);

        Vector3 Below(int centimetres) => GetCoord1() - new Vector3(0, centimetres * 0.01f, 0);
    }

    void Land(Vector3 place, int landing)
    {
        MoveTo(place);
        if (IsOnWater)
        {
            if (IsLocal && !Report(TreadsWater)) return;                     // nothing follows here by which the server would hear of it
            StartEffect(13, 2);
            S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Splash);
        }
        if (landing == LongJumpLands) InGameManager.Instance?.OnLJumpCoolTime(ClientIndex);
        Enter(IsOnWater ? TreadsWater : landing, isLoud: true);
        mAUTO_HUNT_POST_COORD = place;
    }
}
