namespace Vantor.Game;

/// <summary>The grown soul animal that a character rides.</summary>
public sealed class VehicleActor : Component
{
    public const int Kinds = 10;

    public enum EAnimIdx { Unknown, Idle, Run, Die }

    /// <summary>Where riders sit on each kind, in metres.</summary>
    static readonly Vector3[] seats =
    [
        default, new(0, 1.68f, 0), new(0, 1.6f, -0.08f), new(0, 1.7f, 0), new(0, 1.7f, -0.09f), new(0, 1.6f, -0.09f),
        new(0, 1.75f, 0), new(0, 1.67f, -0.08f), new(0, 1.55f, -0.08f), new(0, 1.68f, 0), new(0, 1.7f, -0.09f),
    ];

    ClipPlayer? _Anim;
    PlayerActor? _OwnerPlayer;
    Skeleton? bones;

    Skeleton Bones => bones ??= new(Object);

    /// <summary>The kind of animal that is ridden, from 1 to <see cref="Kinds"/>; 0 for none.</summary>
    public int VehicleType { get; private set; }

    public int VehicleLevel { get; private set; }

    public ClipState? MotionUnderWay => _Anim?[_Anim.DefaultClip?.Name];

    /// <summary>Where the rider's model stands on the animal.</summary>
    public Vector3 OwnerCharOffset => seats.ElementAtOrDefault(VehicleType);

    protected override void Created()
    {
        _Anim = Object.Get<ClipPlayer>();
        _Anim?.PosesOnlyWhenSeen = true;
    }

    protected override void Enabled()
    {
        if (IsOwnerValid()) ResumeCurAnim();
    }

    public void On(PlayerActor ownerPlayer, int vehicleType, int vehicleLevel)
    {
        Object.Show();
        (_OwnerPlayer, VehicleType, VehicleLevel) = (ownerPlayer, vehicleType, vehicleLevel);
        PlayAnim(EAnimIdx.Idle, -1);
    }

    public void Off()
    {
        Object.Hide();
        (_OwnerPlayer, VehicleType, VehicleLevel) = (null, 0, 0);
    }

    public bool IsOwnerValid() => _OwnerPlayer is { IsDestroyed: false, mValidState: true };

    /// <summary>Goes on standing or running after the animal was hidden.</summary>
    void ResumeCurAnim()
    {
        if (_Anim?.DefaultClip is { Wrap: ClipWrap.Loop or ClipWrap.PingPong }) _Anim.Play();
    }

    /// <param name="syncTime">Seconds into the clip; below 0 wherever it is, or from its beginning.</param>
    /// <returns>The clip's length in seconds; 0 when there is none.</returns>
    public float PlayAnim(EAnimIdx animIndex, float syncTime)
    {
        if (_Anim is null || AnimalMotions.Learn<VehicleActor>(_Anim, VehicleType, VehicleLevel, (int)animIndex) is not { } motion) return 0;
        _Anim.DefaultClip = motion.Clip;
        _Anim.Continue();
        if (syncTime >= 0) motion.Time = syncTime;
        return motion.Length;
    }

    public void EnableAnim(bool val) => _Anim?.IsEnabled = val;

    public SceneObject? FindBone(string name) => Bones.Find(name);

    /// <summary>Puts on gear, which moves with the animal from now on.</summary>
    public void AddLimb(SceneObject srcObj, SceneObject? parentObj)
    {
        Limb.Bind(srcObj, Bones);
        VynGlue.AttachChild(srcObj, parentObj);
    }

    public void RemoveLimb(SceneObject? srcObj) => srcObj.SafeDestroy();
}
