namespace Vantor.Game;

/// <summary>One of the performance scene's people: dressed at random, part by part, and never at rest.</summary>
public sealed class CHAR
{
    const int Hair = 1, Face = 2, Body = 3, Legs = 4, FirstWeapon = 5, Cape = 10, Hat = 15, Costume = 16, Motions = 112, Dressed = 8;

    static readonly int[]
        clothes = [0, 1, 5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27],
        weapons = [1, 5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27],
        jades = [14, 15, 16, 17, 18, 21, 22, 23, 24, 25, 26, 27];      // the first tribe's third weapon

    static readonly string[] motionNames = [.. Enumerable.Range(0, Motions + 1).Select(static motion => $"A_{motion:D3}")];

    readonly Skeleton? bones;
    readonly ClipPlayer? player;
    SceneObject? hair;
    float length;                        // of the motion, in seconds

    public CHAR(int index, PerformanceSceneRoot psr, SceneObject? RootTrans, Vector3 pos)
    {
        _CHAR = new($"CHAR_{index}");
        if (RootTrans is not null) VynGlue.AttachChild(_CHAR, RootTrans, pos, Geometry.Rotation(0, 180, 0), Vector3.One);
        (_charTribe, _charGender, _charWeapon) = (Any(3), Any(2), Any(3));
        _MODEL = new("MODEL");
        VynGlue.AttachChild(_MODEL, _CHAR);

        _skeleton = VynObjectPool.SpawnObject(_charTribe * 1000 + _charGender)?.Object
            ?? AssetLoad.CreateCharacterSkinLoad(_charTribe, _charGender, 0, 0);
        if (_skeleton is not null)
        {
            VynGlue.AttachChild(_skeleton, _MODEL);
            bones = new(_skeleton);
            player = _skeleton.GetOrAdd<ClipPlayer>();
            player.PosesOnlyWhenSeen = true;
        }
        psr.LoadChar(this);
        PlayAnyMotion();
    }

    public SceneObject _CHAR { get; }
    public SceneObject _MODEL { get; }
    public SceneObject? _skeleton { get; }
    public int _charTribe { get; }
    public int _charGender { get; }

    /// <summary>Which of the tribe's three weapons.</summary>
    public int _charWeapon { get; }

    public int _currPlayedAniIndex { get; private set; }
    public float _deltaAniTime { get; private set; }

    /// <summary>How far the person is dressed, from 0 to 8.</summary>
    public int _loadingState { get; private set; }

    static int Any(int last) => Chance.Whole(1, last + 1);

    static int OneOf(int[] models) => models[Chance.Whole(0, models.Length)];

    /// <summary>Puts on the next part.</summary>
    /// <returns>Whether there was nothing left to put on.</returns>
    public bool LoadModel()
    {
        if (_loadingState >= Dressed) return true;
        (var part, var model, _loadingState) = _loadingState switch
        {
            0 => (Face, Any(3), 1),
            1 => (Hair, Any(7), 2),
            2 => Chance.Between(0, 1) > 0.5f ? (Body, OneOf(clothes), 3) : (Costume, Any(3), 6),
            3 => (Legs, OneOf(clothes), 4),
            4 => (Cape, Any(14), 5),
            5 or 6 => (FirstWeapon + _charWeapon - 1, OneOf(_charWeapon == 3 && _charTribe == 1 ? jades : weapons), 7),
            _ => (Hat, Any(7), Dressed),
        };
        if (bones is null || AssetLoad.CreateCharacterSkinLoad(_charTribe, _charGender, part, model) is not { } piece) return false;
        Limb.Bind(piece, bones);
        VynGlue.AttachChild(piece, _MODEL);
        if (part == Hair) hair = piece;
        if (part == Hat) hair?.Hide();                           // a hat brings the hair that it leaves free
        return false;
    }

    /// <summary>Lets time pass in the motion and begins another one at its end.</summary>
    public void UpdateModelAni()
    {
        _deltaAniTime += Clock.FrameTime;
        if (_deltaAniTime < length) return;
        PlayAnyMotion();
        _deltaAniTime = 0;
    }

    /// <summary>Plays any motion. Some are only for riders: then the last one is played again.</summary>
    void PlayAnyMotion()
    {
        var motion = Any(Motions);
        if (player is null) return;
        if (Knows(motion)) _currPlayedAniIndex = motion;
        length = player.LengthOf(motionNames[_currPlayedAniIndex]);
        player.Play(motionNames[_currPlayedAniIndex]);
    }

    bool Knows(int motion)
    {
        if (player!.Has(motionNames[motion])) return true;
        if (AssetLoad.CharacterAnimationLoad(_charTribe, _charGender, motion, 0, 0) is not { } clip) return false;
        player.Add(clip, motionNames[motion]);
        return true;
    }
}
