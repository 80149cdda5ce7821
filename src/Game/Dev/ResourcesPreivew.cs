namespace Vantor.Game;

/// <summary>Shows what the content build made: any person with any weapon, their motions with the effects, and a zone.</summary>
public sealed partial class ResourcesPreivew : Component
{
    const int Jade = 7;

    /// <summary>Skeleton, hair, face, body and legs.</summary>
    const int Parts = 5;

    /// <summary>The place where the person and the zone stand.</summary>
    static readonly Vector3 below = new(0, -1, 0);

    /// <summary>The motions by their keys.</summary>
    static int[] prevLoadAnimIndex => S10_LOADING_LOGIC.prevLoadAnimIndex;

    /// <summary>The size of the person; the zone keeps its own.</summary>
    public float _charScaleOffset = 10;

    public int MODEL_TRIBE = 1, MODEL_GENDER = 1;

    /// <summary>Numbers of the person's hair, face and clothes.</summary>
    public int MODEL_IDX = 1;

    /// <summary>The weapon's part, from 5 to 7.</summary>
    public int MODEL_WEAPON_TYPE_IDX = 5;

    public int MODEL_WEAPON_IDX = 1;
    public int MODEL_ZONE_IDX = 1;

    /// <summary>The main camera's, if the scene names no other.</summary>
    public S12_CAMERA_OBJECT? cam;

    readonly List<ClipPlayer> _objRootAni = [];                  // of the person's parts, then of the weapon
    readonly SortedList<int, MotionClip> _animations = [];

    SceneObject? _modelRoot, _weaponObj, _zoneObj, effect;
    int _currPlayAniIndex = -1;                                  // the motion that was played last
    float _deltaT;
    bool _isPlayingAni;

    protected override void FirstRun() => cam ??= Camera.Main?.Object.Get<S12_CAMERA_OBJECT>();

    protected override void Step()
    {
        frames.Add(Clock.FrameTime);
        cam?.UPDATE_FOR_LOGIC();
        if (!_isPlayingAni) return;
        _deltaT += Clock.FrameTime;
        if (_deltaT >= _objRootAni[0].DefaultClip!.Length) EndMotion();
    }

    /// <summary>Loads a person, who consists of parts that each move by themselves.</summary>
    void LoadCharacter(int tribe, int gender)
    {
        (MODEL_TRIBE, MODEL_GENDER) = (tribe, gender);
        EndMotion();
        _modelRoot.SafeDestroy();
        _weaponObj.SafeDestroy();
        _weaponObj = null;
        _objRootAni.Clear();
        _animations.Clear();
        _currPlayAniIndex = -1;

        _modelRoot = new($"C_{tribe:D3}_{gender:D3}");
        VynGlue.AttachChild(_modelRoot, Object, below, Quaternion.Identity, Vector3.One);
        for (var part = 0; part < Parts; part++) Put(part, part == 0 ? 0 : MODEL_IDX);
        cam?.SetTarget(_modelRoot, 5, 180, 30);
    }

    SceneObject? Put(int part, int model)
    {
        if (AssetLoad.CreateCharacterSkinLoad(MODEL_TRIBE, MODEL_GENDER, part, model) is not { } piece) return null;
        VynGlue.AttachChild(piece, _modelRoot, Vector3.Zero, Quaternion.Identity, new(_charScaleOffset));
        if (piece.Get<ClipPlayer>() is { } player) _objRootAni.Add(player);
        return piece;
    }

    void LoadWeapon(int part)
    {
        if (_modelRoot is not { Children.Count: > 0 }) return;
        EndMotion();
        if (_weaponObj?.Get<ClipPlayer>() is { } last) _objRootAni.Remove(last);
        _weaponObj.SafeDestroy();
        (MODEL_WEAPON_TYPE_IDX, MODEL_WEAPON_IDX) = (part, part == Jade ? 14 : 1);
        _weaponObj = Put(part, MODEL_WEAPON_IDX);
        foreach (var player in _objRootAni) player.Stop();
        _animations.Clear();
    }

    void LoadMotions()
    {
        if (_modelRoot is not { Children.Count: > 0 } || _weaponObj is null) return;
        for (var key = 0; key < prevLoadAnimIndex.Length; key++)
        {
            if (AssetLoad.CharacterAnimationLoad(MODEL_TRIBE, MODEL_GENDER, prevLoadAnimIndex[key], 0, 0) is not { } clip) continue;
            _animations.TryAdd(key, clip);
            foreach (var player in _objRootAni)
                if (!player.Has(clip.Name)) player.Add(clip);
        }
        captions.Clear();
        foreach (var clip in _animations.Values) captions.Add($"ANI : {clip.Name}");
        ShowEffect();
    }

    public void playAnimation(string name, int key)
    {
        if (!_animations.TryGetValue(key, out var clip)) return;
        foreach (var player in _objRootAni)
        {
            player.Stop(name);
            player.DefaultClip = clip;
            player.Play();
        }
        (_isPlayingAni, _deltaT, _currPlayAniIndex) = (true, 0, prevLoadAnimIndex[key]);
        ShowEffect();
    }

    /// <summary>Ends the motion, and shows the list of them again.</summary>
    void EndMotion()
    {
        effect.SafeDestroy();
        effect = null;
        _isPlayingAni = false;
    }

    void LoadZone()
    {
        _zoneObj.SafeDestroy();
        _zoneObj = AssetLoad.CreateZoneLoad(MODEL_ZONE_IDX);
        _zoneObj?.SetLocal(below, Quaternion.Identity, Vector3.One);
    }
}
