namespace Vantor.Game;

/// <summary>What the player taps in the world.</summary>
public sealed partial class MoveController
{
    /// <summary>The number that stands for the mouse in place of a finger among the touches.</summary>
    const int MouseTouch = -1;

    /// <summary>Seconds of the longest tap: whoever held the view for longer wanted to look round.</summary>
    const float LongestTap = 0.15f;

    /// <summary>Seconds for which the view was held since the last tap.</summary>
    float _deltaPikingTime;

    /// <summary>The finger that tapped last; -1 when all are gone.</summary>
    int mPrevToucnt;

    /// <summary>The finger that steers, or did until now: where it lets go, it taps nobody. -1: none.</summary>
    int steeringFinger = -1;

    void pickingControll()
    {
        if (Input.Touches.Count == 0)
        {
            if (mPrevToucnt != -1) (mPrevToucnt, _deltaPikingTime) = (-1, 0);
            return;
        }
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            if (Input.Touches[i].Finger == steeringFinger && Input.Touches[i].Phase == TouchPhase.Began) steeringFinger = -1;
            if (i == mCurrMoveTouchIndex || i == mCurrRotTouchIndex || Input.Touches[i].Finger == steeringFinger) continue;
            var isTap = _deltaPikingTime <= LongestTap;
            if (isTap && Input.Touches[i].Phase == TouchPhase.Began) continue;
            _deltaPikingTime = 0;
            if (!isTap) continue;
            mPrevToucnt = i;
            Picking(i);
            return;
        }
    }

    /// <summary>Chooses whoever is under the finger, unless a widget lies over him.</summary>
    void Picking(int newTouchIndex)
    {
        if (Pointer.WasSlip || _IngameManager is not { WorldCam: { } eye, Players: [{ IsAlive: true }, ..] } world) return;
        var point = newTouchIndex == MouseTouch ? Input.MousePosition : Input.Touches[newTouchIndex].Position;
        if (Pointer.ColliderAt(point) is { } widget && widget.Object != UIInGame.Instance?.Object) return;
        if ((world.FindNamed(point) ?? world.FindTapped(eye.ScreenRay(point))) is { } tapped) world.SetPickingTarget(tapped.Sort, tapped.Object);
    }
}
