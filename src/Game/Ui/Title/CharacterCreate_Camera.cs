namespace Vantor.Game;

/// <summary>
/// The title's camera: it stands before the characters, nearer to one who is being made than to one who is being chosen,
/// and lets the player look at them from all sides.
/// </summary>
public sealed class CharacterCreate_Camera : Component
{
    /// <summary>The camera's place before a character: to the side, up, and away from it.</summary>
    public Vector3 Vec3CameraNormal = new(-0.0080003f, 0.819997f, 4.450012f), Vec3CameraCreate = new(-0.0080003f, 0.74f, 3.26f);

    /// <summary>Moves a mark from one view to the other; while it does, the camera keeps to it.</summary>
    [Required] public PositionTween TPCamera = null!;

    S12_CAMERA_OBJECT? orbit;

    /// <summary>The place where the camera seeks the face, seen from the feet. It glides after the head, which is never still.</summary>
    Vector3 face;

    /// <summary>
    /// The way that somebody has strode from the stand, and how much lower he is than when he stands upright; the camera goes along, or he would end
    /// up under the buttons.
    /// </summary>
    Vector3 stride;

    SceneObject? head, hips;

    protected override void Created()
    {
        orbit = Object.Get<S12_CAMERA_OBJECT>();
        TPCamera.Object.LocalPosition = Vec3CameraCreate;
        KeepToMark();
    }

    public void CameraNormalToCreate() => Move(Vec3CameraNormal, Vec3CameraCreate);

    public void CameraCreateToNormal() => Move(Vec3CameraCreate, Vec3CameraNormal);

    void Move(Vector3 from, Vector3 to)
    {
        (TPCamera.From, TPCamera.To) = (from, to);
        TPCamera.ResetToBeginning();
        TPCamera.IsEnabled = true;
        KeepToMark();
    }

    void KeepToMark()
    {
        var (side, up, away) = (TPCamera.Object.LocalPosition.X, TPCamera.Object.LocalPosition.Y, TPCamera.Object.LocalPosition.Z);
        orbit?.targetOffset = new(side, up, 0);
        orbit?.CurrentDistance = away;
    }

    /// <summary>Looks at somebody from the front and a little from below, as one looks up to heroes.</summary>
    public void LookAt(SceneObject somebody)
    {
        const float fromBelow = -4;
        orbit?.SetTarget(somebody, orbit.CurrentDistance, 180, fromBelow);
        Measure(somebody);
    }

    /// <summary>Looks at somebody from where the camera is.</summary>
    public void Follow(SceneObject somebody)
    {
        orbit?.target = somebody;
        Measure(somebody);
    }

    /// <summary>Glides so near that one sees the face, and how hair and collar frame it.</summary>
    public void ShowFace()
    {
        Arrive();
        orbit?.distance = 1.5f;
    }

    /// <summary>Glides back until all of somebody is seen.</summary>
    public void ShowWhole()
    {
        Arrive();
        orbit?.distance = TPCamera.Object.LocalPosition.Z;
    }

    /// <summary>Called when the mark has arrived: it must not draw the camera back any more.</summary>
    void Arrive()
    {
        if (TPCamera.IsEnabled) TPCamera.Object.LocalPosition = TPCamera.To;
        TPCamera.IsEnabled = false;
    }

    void Measure(SceneObject somebody)
    {
        (head, hips) = (somebody.Find("Head"), somebody.Find("Pelvis"));
        if (face == default) face = FaceOf(somebody);
    }

    Vector3 FaceOf(SceneObject somebody)
    {
        const float overNeck = 0.07f;                            // where the head begins to turn
        return head is { IsDestroyed: false }
            ? Quaternion.Inverse(somebody.Rotation).Rotate(head.Position - somebody.Position) + new Vector3(0, overNeck, 0) : face;
    }

    Vector3 StrideOf(SceneObject somebody)
    {
        const float upright = 1.62f;                             // metres from the ground to a face
        return hips is { IsDestroyed: false }
            ? Quaternion.Inverse(somebody.Rotation).Rotate(hips.Position - somebody.Position) with { Y = FaceOf(somebody).Y - upright } : default;
    }

    protected override void LateStep()
    {
        if (TPCamera.IsEnabled) KeepToMark();
        if (orbit?.target is not { IsDestroyed: false }) return;
        RaiseView(orbit);
        orbit.UPDATE_FOR_LOGIC();
    }

    /// <summary>Raises the view so that a face is always as high in the picture, from afar as from near.</summary>
    void RaiseView(S12_CAMERA_OBJECT orbit)
    {
        const float haste = 7;                                   // shares of the way in a second
        if (orbit.FocalPoint is not { } focus || face == default) return;
        face = Geometry.Lerp(face, FaceOf(orbit.target!), haste * Clock.FrameTime);
        stride = Geometry.Lerp(stride, StrideOf(orbit.target!), haste * Clock.FrameTime);
        var (side, up, away) = (TPCamera.Object.LocalPosition.X, TPCamera.Object.LocalPosition.Y, TPCamera.Object.LocalPosition.Z);
        var next = Geometry.Lerp(Vector3.Distance(orbit.Object.Position, focus.Position), orbit.distance, Clock.FrameTime * orbit.zoomSmoothing);
        var left = (next - orbit.minDistance) / (away - orbit.minDistance);
        orbit.targetOffset = Geometry.Lerp(face, new Vector3(side, up, 0) + stride, left);
    }

    /// <summary>Begins the light and the mist of a tribe's land anew.</summary>
    public void PlayTribeBGAnimation(int tribe)
    {
        if (tribe == 1) PlayJeongpaAnimaiton();
        else if (tribe == 2) PlaySapaAnimaiton();
        else if (tribe == 3) PlayMagyoAnimaiton();
    }

    public void PlayJeongpaAnimaiton() => PlayLand(0);

    public void PlaySapaAnimaiton() => PlayLand(1);

    public void PlayMagyoAnimaiton() => PlayLand(2);

    static void PlayLand(int index)
    {
        if (TitleController.Instance?.Obj_TribeBG?.ElementAtOrDefault(index) is not { } land) return;
        foreach (var tween in land.GetAllBelow<Tween>())
        {
            tween.IsEnabled = false;
            tween.ResetToBeginning();
            tween.IsEnabled = true;
        }
    }
}
