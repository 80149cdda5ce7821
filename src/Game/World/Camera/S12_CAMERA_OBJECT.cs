namespace Vantor.Game;

/// <summary>
/// The camera that circles a target: the player turns it and brings it nearer, walls push it in. It moves only when its
/// owner asks for a step, after whatever it follows has moved.
/// </summary>
public sealed partial class S12_CAMERA_OBJECT : Component
{
    Camera? _camera;
    bool hasBegun;

    /// <summary>Yaw and pitch in degrees, as asked for; the camera eases towards them.</summary>
    public Vector2 _angle;

    /// <summary>Whether the player can turn, zoom and move the view.</summary>
    public bool Controllable { get; set; } = true;

    /// <summary>The point that the camera looks at.</summary>
    public SceneObject? FocalPoint { get; private set; }

    public SceneObject CachedTransform => Object;

    protected override void FirstRun() => Begin();

    /// <summary>Takes the camera to its place behind the target. Whoever aims it before its first frame makes it begin at once.</summary>
    void Begin()
    {
        if (hasBegun) return;
        hasBegun = true;
        _camera = Object.Get<Camera>();
        originRotation = Vector2.Zero;
        _angle = new(180, 0);
        _currentOffset = targetOffset;
        IsFixedRotateY = false;

        FocalPoint = new SceneObject("Focal point");
        if (audioListenerAtFocalPoint) ListenAt(FocalPoint);
        if (target.Exists())
        {
            FocalPoint.LocalPosition = _wantedFocalPosition = target.Position + target.Rotation.Rotate(targetOffset);
            if (autoAddTargetToRotate && !objectsToRotate.Contains(target)) objectsToRotate.Add(target);
        }
        _oldRotation = WantedRotation;
        _oldDistance = WantedDistance;
        Place();
    }

    void ListenAt(SceneObject place)
    {
        if (Object.TryGet<SoundListener>(out var own)) own.IsEnabled = false;
        place.Add<SoundListener>();
    }

    public void UPDATE_FOR_LOGIC()
    {
        Begin();
        Turn();
        Zoom();
        FollowRider();
        TakeInGiant();
        StepAside();
        MoveFocus();
        Follow();
        Lower();
    }

    protected override void Destroyed() => FocalPoint?.Destroy();
}
