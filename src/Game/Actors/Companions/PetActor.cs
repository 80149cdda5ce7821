/*
 * Keeps a pet floating at a place beside its owner's head, with one routine per state. Idle waits
 * and looks at the distance, Follow glides back to the place, Act plays a clip while the owner
 * rests, and all of them return to Idle in the end. Watch runs each frame beside the routines and
 * switches to Follow2 for a long jump and to Follow on landing. The base class carries out each
 * request by stopping the old routine and starting the one from Live.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The little being that floats at its owner's ear, glides after him, and does something funny while he rests.</summary>
public sealed class PetActor : Companion<PetActor.EState>
{
    public enum EState { None, Idle, Follow, Follow2, Act }

    /// <summary>
    /// Squared distances to the place at the owner's head, not to his feet: 2 m and about 0.32 m.
    /// </summary>
    const float FOLLOW_DIST_SQ_TH = 4, ARRIVE_DIST_SQ_TH = 0.1f;
    const float Beside = 0.45f;                                          // metres to the owner's right
    const float LongestJump = 10, Look = 0.2f;                           // seconds

    protected override EState Resting => EState.Idle;

    public void On(PlayerActor ownerPlayer)
    {
        // Begin forgets any state asked for before, so the request has to come after it.
        Begin(ownerPlayer);
        GotoState(EState.Idle);
    }

    protected override void Watch(int ownersAction)
    {
        const int landing = 55;
        // Follow2 is not asked for while it runs, since each request would start it afresh and its
        // time limit with it. If it runs out while the owner still flies, Idle begins and the next
        // frame asks for Follow2 again.
        if (_CurState == EState.Follow2)
        {
            if (ownersAction == landing) GotoState(EState.Follow);
        }
        else if (IsLongJump(ownersAction)) GotoState(EState.Follow2);
    }

    public override Vector3 GetTargetPos() =>
        IsOwnerValid() ? PlaceBeside(_OwnerPlayer!, _OwnerPlayer!.Object.Position, _OwnerPlayer.Object.Right) : nowhere;

    /// <summary>A place at the height of the owner's head.</summary>
    public static Vector3 PlaceBeside(PlayerActor owner, Vector3 place, Vector3 right) => place + right * Beside + Vector3.UnitY * owner.ObjectHeight;

    public override void WarpToTarget()
    {
        Object.Position = GetTargetPos();
        Object.Rotation = IsOwnerValid() ? _OwnerPlayer!.Object.Rotation : Quaternion.Identity;
    }

    protected override IEnumerator<Wait>? Live(EState state) => state switch
    {
        EState.Idle => Proc_Idle(),
        EState.Follow => Proc_Follow(),
        EState.Follow2 => Proc_Follow2(),
        EState.Act => Proc_Act(),
        _ => null,
    };

    IEnumerator<Wait> Proc_Idle()
    {
        var end = Clock.Time + Chance.Whole(3, 7);
        PlayAnim(0);
        while (true)
        {
            var distance = DistSqToTargetPos();
            if (distance > WARP_DIST_SQ_TH)
            {
                WarpToTarget();
                yield return Wait.Frame;
            }
            var isBored = Clock.Time > end;
            // Boredom narrows the range. A pet 1 m off its place stays there until its time is up,
            // then glides closer first; Idle begins again with a new time, and only near its place
            // does it act.
            if (distance > (isBored ? ARRIVE_DIST_SQ_TH : FOLLOW_DIST_SQ_TH)) GotoState(EState.Follow);
            else if (isBored && HasActAnim() && IsOwnerIdle()) GotoState(EState.Act);
            else
            {
                yield return Wait.Seconds(Look);
                continue;
            }
            yield break;
        }
    }

    IEnumerator<Wait> Proc_Follow()
    {
        const float share = 0.1f;                                        // of the way, in each frame
        PlayAnim(0);
        while (IsOwnerValid())
        {
            var place = GetTargetPos();
            var way = place - Object.Position;
            if (way.LengthSquared() > WARP_DIST_SQ_TH) WarpToTarget();
            // The way was measured before the warp, so this ends the routine after a warp as well
            // as on arrival.
            if (way.LengthSquared() is > WARP_DIST_SQ_TH or <= ARRIVE_DIST_SQ_TH) break;
            // Each frame leaves nine tenths of the way: from 2 m, with the owner standing, the pet
            // arrives after 18 frames.
            Object.Position += way * share;
            // Straight above or below its place there is no direction over the ground to look in,
            // so it keeps its rotation.
            if (way is not { X: 0, Z: 0 }) Object.Rotation = Geometry.Look(way with { Y = 0 });
            yield return Wait.Frame;
        }
        GotoState(EState.Idle);
    }

    /// <summary>Hangs on to the owner while he flies.</summary>
    IEnumerator<Wait> Proc_Follow2()
    {
        const float share = 0.2f;
        var end = Clock.Time + LongestJump;
        PlayAnim(0);
        while (IsOwnerValid())
        {
            Object.Position = Vector3.Lerp(Object.Position, GetTargetPos(), share);
            Object.Rotation = _OwnerPlayer!.Object.Rotation;
            if (Clock.Time > end)
            {
                WarpToTarget();
                break;
            }
            yield return Wait.Frame;
        }
        GotoState(EState.Idle);
    }

    IEnumerator<Wait> Proc_Act()
    {
        // Clip 0 is the floating, so chance begins at 1, which needs at least two clips. Otherwise
        // the end is now and the loop is skipped.
        var end = Clock.Time + (HasActAnim() ? PlayAnim(Chance.Whole(1, _Anim!.Clips.Count)) : 0);
        while (Clock.Time < end)
        {
            var distance = DistSqToTargetPos();
            if (distance > WARP_DIST_SQ_TH) break;
            if (distance > FOLLOW_DIST_SQ_TH)
            {
                GotoState(EState.Follow);
                yield break;
            }
            yield return Wait.Seconds(Look);
        }
        if (DistSqToTargetPos() > WARP_DIST_SQ_TH) WarpToTarget();
        GotoState(EState.Idle);
    }

    /// <summary>
    /// The pattern with var always matches and only names the action for the tests after it.
    /// </summary>
    bool IsOwnerIdle() =>
        IsOwnerValid() && _OwnerPlayer!.ActionInfo.mIndex is var action && (IsStanding(action) || action is StaysKneeling or SitsMounted);

    public bool HasActAnim() => _Anim is { Clips.Count: > 1 };

    /// <param name="animIdx">0 is how it floats, the others are what it does now and then.</param>
    /// <returns>The clip's length in seconds.</returns>
    public float PlayAnim(int animIdx)
    {
        // The count is tested first because Math.Clamp throws when its upper bound, here -1 for no
        // clips, lies below the lower. A number past the end plays the last clip.
        if (_Anim is not { Clips: { Count: > 0 } clips } || clips[Math.Clamp(animIdx, 0, clips.Count - 1)] is not { } clip) return 0;
        _Anim.Play(clip.Name);
        return clip.Length;
    }
}
