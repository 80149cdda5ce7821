namespace Vantor.Game;

/// <summary>The young soul animal that trots beside its owner. The player's own picks up what lies about.</summary>
public sealed partial class AnimalActor : Companion<AnimalActor.EState>
{
    public enum EState { None, Idle, MoveToItem, Eat, Follow, Patrol, Hide, Summon, Vanish }

    const float FOLLOW_DIST_SQ_TH = 9;

    /// <summary>Reasons to hide the animal: its owner flies.</summary>
    const int HS_JUMP = 1;

    int _HiddenState;

    /// <summary>What the requested state is about: the place of a thing in its pool, or a reason to hide.</summary>
    int _NextStateParam;

    double _LastItemSearchTime;

    public int AnimalType { get; private set; }

    public int AnimalLevel { get; private set; }

    protected override EState Resting => EState.Idle;

    bool IsOwn => _OwnerPlayer is { IsLocal: true };

    /// <param name="isNew">It has just come into the world. The player sees how his own appears.</param>
    public void On(PlayerActor ownerPlayer, int animalType, int animalLevel, bool isNew)
    {
        Begin(ownerPlayer);
        (AnimalType, AnimalLevel, _HiddenState, _LastItemSearchTime) = (animalType, animalLevel, 0, Clock.Time);
        if (isNew && IsOwn) GotoState(EState.Summon, 0, immediately: true);
        else GotoState(EState.Idle);
    }

    public override void Off()
    {
        base.Off();
        ClearHiddenState();
    }

    public void ClearHiddenState() => _HiddenState = 0;

    public void SetHiddenState(int flag) => _HiddenState |= flag;

    public void UnsetHiddenState(int flag) => _HiddenState &= ~flag;

    public bool CheckHiddenState(int flag) => (_HiddenState & flag) == flag;

    protected override void Watch(int ownersAction)
    {
        const int landing = 55;
        SearchItem();
        var isHidden = CheckHiddenState(HS_JUMP);
        if (!isHidden && ActionKind.IsLongJump(ownersAction)) GotoState(EState.Hide, HS_JUMP, immediately: false);
        else if (isHidden && ownersAction == landing)
        {
            UnsetHiddenState(HS_JUMP);
            WarpToTarget();
            GotoState(EState.Idle);
        }
    }

    void SearchItem()
    {
        const float interval = 0.2f;
        if (!IsOwn || _CurState is EState.MoveToItem or EState.Eat || Clock.Time - _LastItemSearchTime <= interval) return;
        _LastItemSearchTime = Clock.Time;
        var slot = -1;
        if (InGameManager.Instance?.findpossibleToAttackTargetItemActorInfo(ref slot, 1, 1, 1, 1) == true)
            GotoState(EState.MoveToItem, slot, immediately: false);
    }

    public override void GotoState(EState state) => GotoState(state, 0, immediately: false);

    /// <summary>Asks for a state. Who was sent away does nothing else any more.</summary>
    public void GotoState(EState state, int param, bool immediately)
    {
        if (_CurState == EState.Vanish || _NextState == EState.Vanish) return;
        base.GotoState(state);
        _NextStateParam = param;
        if (immediately) ChangeState();
    }

    /// <summary>Goes to the state that was asked for. While the animal is hidden, all others must wait.</summary>
    public override void ChangeState()
    {
        if (_HiddenState == 0 || _NextState == EState.Hide) base.ChangeState();
    }

    public override Vector3 GetTargetPos() => IsOwnerValid() ? _OwnerPlayer!.Object.Position : nowhere;

    public override void WarpToTarget()
    {
        Object.Position = IsOwnerValid() ? PlaceBeside(_OwnerPlayer!, GetTargetPos()) : nowhere;
        Object.Rotation = IsOwnerValid() ? _OwnerPlayer!.Object.Rotation : Quaternion.Identity;
    }

    /// <summary>A place on the ground, a step away from the owner to any side.</summary>
    public static Vector3 PlaceBeside(PlayerActor owner, Vector3 place) => OnGround(place + AnyWay() * DistanceTo(owner));

    static float DistanceTo(PlayerActor owner) => owner.GetObjectRadius() * 3.5f;

    static Vector3 OnGround(Vector3 place) => place with { Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_ANIMAL(place.X, place.Y, place.Z) };

    static Vector3 AnyWay() => Geometry.Way(Chance.Whole(0, 360));

    /// <returns>The motion's length in seconds; 0 when there is none.</returns>
    public float PlayAnim(int animIndex)
    {
        if (_Anim is null || AnimalMotions.Learn<AnimalActor>(_Anim, AnimalType, AnimalLevel, animIndex) is not { } motion) return 0;
        _Anim.Play(motion.Name);
        return motion.Length;
    }
}
