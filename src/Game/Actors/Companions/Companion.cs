namespace Vantor.Game;

/// <summary>
/// A creature that keeps its owner company. It lives by routines, one at a time; each ends by asking for the next state, which
/// begins in the next frame.
/// </summary>
/// <typeparam name="TState">Its value 0 stands for none.</typeparam>
public abstract class Companion<TState> : Component where TState : struct, Enum
{
    /// <summary>Squared metres to its owner beyond which a companion is put back to his side.</summary>
    protected const float WARP_DIST_SQ_TH = 100;

    /// <summary>A place where nobody sees a companion.</summary>
    protected static readonly Vector3 nowhere = new(99999);

    protected ClipPlayer? _Anim;

    protected PlayerActor? _OwnerPlayer;

    Routine? _StateRoutine;

    protected TState _CurState { get; private set; }

    protected TState _NextState { get; private set; }

    /// <summary>The state of a companion that has nothing to do.</summary>
    protected abstract TState Resting { get; }

    /// <summary>The place where a companion wants to be.</summary>
    public abstract Vector3 GetTargetPos();

    protected abstract IEnumerator<Wait>? Live(TState state);

    /// <summary>Does what belongs to no routine, in each frame with an owner.</summary>
    protected abstract void Watch(int ownersAction);

    public abstract void WarpToTarget();

    protected override void Created()
    {
        _Anim = Object.Get<ClipPlayer>();
        _Anim?.PosesOnlyWhenSeen = true;
    }

    protected override void Enabled()
    {
        if (IsOwnerValid()) GotoState(Resting);
    }

    protected override void Step()
    {
        if (IsOwnerValid()) Watch(_OwnerPlayer!.ActionInfo.mIndex);
        if (!IsNone(_NextState)) ChangeState();
    }

    protected void Begin(PlayerActor owner)
    {
        Object.Show();
        Forget();
        _OwnerPlayer = owner;
    }

    public virtual void Off()
    {
        Object.Hide();
        Forget();
    }

    void Forget()
    {
        StopRoutines();
        (_OwnerPlayer, _StateRoutine) = (null, null);
        _CurState = _NextState = default;
    }

    public void ShowModel(bool val)
    {
        Object.IsActive = val;
        if (val) WarpToTarget();
    }

    public virtual void GotoState(TState state) => _NextState = state;

    public virtual void ChangeState()
    {
        (_CurState, _NextState) = (_NextState, default);
        StopRoutine(_StateRoutine);
        _StateRoutine = null;
        if (Live(_CurState) is { } routine) _StateRoutine = StartRoutine(routine);
    }

    public bool IsOwnerValid() => _OwnerPlayer is { IsDestroyed: false, mValidState: true };

    protected float DistSqToTargetPos() => Vector3.DistanceSquared(Object.Position, GetTargetPos());

    static bool IsNone(TState state) => EqualityComparer<TState>.Default.Equals(state, default);
}
