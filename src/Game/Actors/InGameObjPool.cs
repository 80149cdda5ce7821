namespace Vantor.Game;

/// <summary>
/// Keeps skeletons of players' characters ready, by tribe and gender, with the motions that all people have in common. The
/// number of a pool is tribe × 1000 + gender.
/// </summary>
public sealed class InGameObjPool : Component
{
    const int Skeleton = 0;

    static readonly (int Tribe, int Gender)[] People = [(1, 1), (1, 2), (2, 1), (2, 2), (3, 1), (3, 2)];

    static InGameObjPool? instance;

    public static InGameObjPool Instance => SceneServices.Get(ref instance);

    public static bool IsValid() => instance.Exists();

    /// <summary>Makes sure that the pools are there.</summary>
    public static void ExplicitInit() => _ = Instance;

    protected override void Created()
    {
        CreatePCObjPools();
        PrepareMounts();
    }

    /// <summary>Reads all ridden animals ahead: riders sit in the saddle from the moment they appear.</summary>
    static void PrepareMounts()
    {
        const int grown = 2, plainGear = 2;
        var kinds = Enumerable.Range(1, VehicleActor.Kinds).ToList();
        PCLoadManager.Instance.ReadAhead(
        [
            .. kinds.SelectMany(static kind => AnimalMotions.LoadsOf(kind, grown)),
            .. kinds.SelectMany(static kind =>
                PlayerActor.MotionsOfRiders.SelectMany(motion =>
                    People.Select(one => (Action)(() => AssetLoad.CharacterAnimationLoad(one.Tribe, one.Gender, motion, 0, kind))))),
            .. kinds.Select(static kind => (Action)(() => AssetLoad.AnimalItemSkinLoad(kind, grown, plainGear))),
        ]);
    }

    void CreatePCObjPools()
    {
        var parent = new SceneObject("PC");
        VynGlue.AttachChild(parent, Object);
        var cullingSpeed = 2f;                                   // they differ, so that pools are not trimmed all at once
        foreach (var (tribe, gender) in People)
        {
            CreatePCObjPool(tribe, gender, parent, 2, 2, 4, EPoolExceededMode.Ignore, cullingSpeed, autoCull: true);
            cullingSpeed += 0.1f;
        }
    }

    static void CreatePCObjPool(int tribe, int gender, SceneObject parentObj, int allocBlockSize, int minPoolSize, int maxPoolSize,
        EPoolExceededMode poolExceededMode, float cullingSpeed, bool autoCull)
    {
        var skeleton = S00_APP_DEF.ASSET_BUNDLE_MODE ? AssetLoad.CharacterSkinLoad(tribe, gender, Skeleton, 0) : null;
        if (skeleton is null)
        {
            Log.Warning($"InGameObjPool.CreatePCObjPool> Failed to load prefab({tribe:D3}_{gender:D3})!!");
            return;
        }
        PreloadPoolObjAnim(skeleton.GetOrAdd<ClipPlayer>(), tribe, gender);
        var owner = new SceneObject($"PC_{tribe:D3}_{gender:D3}");
        VynGlue.AttachChild(owner, parentObj);
        VynObjectPool.NewPool(owner, tribe * 1000 + gender, skeleton.GetOrAdd<VynPooledObject>(), allocBlockSize, minPoolSize, maxPoolSize,
            poolExceededMode, autoCull, cullingSpeed, hideOnDespawn: true);
    }

    static void PreloadPoolObjAnim(ClipPlayer anim, int tribe, int gender)
    {
        foreach (var motion in S10_LOADING_LOGIC.prevLoadAnimIndex)
        {
            var name = $"A_{motion:D3}";
            if (!anim.Has(name) && S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(tribe, gender, motion, 0, 0) is { } clip) anim.Add(clip, name);
        }
    }
}
