namespace Vantor.Game;

/// <summary>
/// Fills a zone with people, to see how long it takes to move and to draw them. W, A, S and D fly the camera over them.
/// </summary>
public sealed class PerformanceSceneRoot : Component
{
    /// <summary>Seconds of a frame in which people are dressed.</summary>
    const float LoadingTime = 0.02f;

    /// <summary>The zone that is filled; below 1 there is none.</summary>
    public int loadZoneIndex = 1;

    public int loadCharacterMaxCnt = 1;

    /// <summary>The object around which people stand.</summary>
    public SceneObject? charModelRootTransform;

    public Camera? mainCam;

    /// <summary>Metres that people stand from the middle at most, along X and Z.</summary>
    public Vector2 area;

    readonly FrameMeter frames = new();
    readonly Dictionary<int, CHAR> _characters = [];
    readonly List<CHAR> _PendingCharList = [];
    const float _camTargetMoveSpeed = 5;

    S12_CAMERA_OBJECT? view;
    SceneObject? _camTarget;
    Vector3 _camTagetPos = new(0, 0.5f, 0);
    Routine? _CharLoadingRoutine;
    (int Count, string Text) counted = (-1, "");

    public string fpsMsg => frames.Text;

    public float deltaFPSTime => frames.Seconds;

    public IReadOnlyDictionary<int, CHAR> Characters => _characters;

    protected override void Created()
    {
        view = mainCam?.Object.Get<S12_CAMERA_OBJECT>();
        _camTarget = Cube.New("Camera target");
        _camTarget.Get<MeshRenderer>()?.Material = new() { Color = Color.FromBytes(176, 141, 76) };
        VynGlue.AttachChild(_camTarget, Object, _camTagetPos, Quaternion.Identity, Vector3.One);
        if (loadZoneIndex >= 1) AssetLoad.CreateZoneLoad(loadZoneIndex)?.Add<S13_MAP_OBJECT>().Init(loadZoneIndex);
        Reset();
        InGameObjPool.ExplicitInit();
    }

    public void Reset()
    {
        if (_camTarget is not null) view?.SetTarget(_camTarget, 10, 0, 45);
        this.SafeStopCoroutine(_CharLoadingRoutine);
        foreach (var character in _characters.Values) character._CHAR.SafeDestroy();
        _characters.Clear();
        _PendingCharList.Clear();
    }

    /// <summary>Lets new people come, one each frame.</summary>
    public void CreateCharacters()
    {
        Reset();
        _CharLoadingRoutine = StartRoutine(Create());
    }

    IEnumerator<Wait> Create()
    {
        for (var i = 0; i < loadCharacterMaxCnt; i++)
        {
            var place = new Vector3(Chance.Between(-area.X, area.X), 0, Chance.Between(-area.Y, area.Y));
            _characters.TryAdd(i, new(i, this, charModelRootTransform, place));
            yield return Wait.Frame;
        }
    }

    /// <summary>Called by a character who wants to be dressed.</summary>
    public void LoadChar(CHAR ch)
    {
        if (!_PendingCharList.Contains(ch)) _PendingCharList.Add(ch);
    }

    protected override void Step()
    {
        LoadPending();
        frames.Add(Clock.FrameTime);
        foreach (var character in _characters.Values) character.UpdateModelAni();
        MoveCamera();
    }

    void LoadPending()
    {
        var began = Clock.RealTime;
        for (var i = 0; i < _PendingCharList.Count && Clock.RealTime - began <= LoadingTime;)
            if (_PendingCharList[i].LoadModel()) _PendingCharList.RemoveAt(i);
            else i++;
    }

    void MoveCamera()
    {
        var way = Vector3.Zero;
        if (Input.IsKeyDown(Key.W)) way.Z--;
        if (Input.IsKeyDown(Key.S)) way.Z++;
        if (Input.IsKeyDown(Key.A)) way.X++;
        if (Input.IsKeyDown(Key.D)) way.X--;
        _camTagetPos += way * (_camTargetMoveSpeed * Clock.FrameTime);
        _camTarget?.LocalPosition = _camTagetPos;
        view?.UPDATE_FOR_LOGIC();
    }

    protected override void DrawOverlay()
    {
        var (width, height) = (DebugOverlay.Width / 5, DebugOverlay.Height / 20);
        if (counted.Count != _characters.Count) counted = (_characters.Count, Format.Text("MAX CHAR CNT  {0}", _characters.Count));
        Overlay.Box(new(0, 0, width, height), fpsMsg);
        Overlay.Box(new(width, 0, DebugOverlay.Width / 3, height), counted.Text);
        var isPressed = Overlay.Button(new(0, height, width, height), "LOAD CHAR");
        isPressed |= Overlay.Button(new(0, height * 2, width, height), "RESET CHAR");
        if (isPressed) CreateCharacters();
    }
}
