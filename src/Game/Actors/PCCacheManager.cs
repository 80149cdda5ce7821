namespace Vantor.Game;

/// <summary>Puts away the models of players who left the view, and hands them out again when the same players return.</summary>
public sealed class PCCacheManager : Component
{
    const int MAX_CACHE_SIZE = 200;
    const float OLD_PC_TIME_TH = 300, DESTROY_OLD_PC_INTERVAL = 10;         // seconds
    const int SkeletonPart = 14;

    static readonly Vector3 outOfView = new(-99999);

    static PCCacheManager? instance;

    readonly List<PCCacheInfo> mPCCIList = [];                  // the one that was put away first comes first

    public static PCCacheManager Instance => SceneServices.Get(ref instance);

    public static bool IsValid() => instance.Exists();

    public static void ExplicitInit() => _ = Instance;

    protected override void Created() => CallAfter(DESTROY_OLD_PC_INTERVAL, DestroyOldPCObject, every: DESTROY_OLD_PC_INTERVAL);

    /// <returns>The model that was put away last for this player, or none.</returns>
    public PCCacheInfo? SpawnPCObject(int objectIdx, int uniqueNo)
    {
        for (var i = mPCCIList.Count - 1; i >= 0; i--)
        {
            var model = mPCCIList[i];
            var isHis = model.ObjectIndex == objectIdx && model.UniqueNumber == uniqueNo;
            if (model.Exists() && !isHis) continue;
            mPCCIList.RemoveAt(i);
            if (!model.Exists()) continue;
            ActivatePCObject(model, true);
            return model;
        }
        return null;
    }

    /// <param name="go">The model, which is destroyed if it does not know its parts.</param>
    /// <param name="renderObj">Carries the parts.</param>
    public void DespawnPCObject(SceneObject? go, SceneObject? renderObj, MonsterUIInfo? uiInfo)
    {
        if (!go.Exists()) return;
        if (!go.TryGet<PCCacheInfo>(out var model))
        {
            go.SafeDestroy();
            uiInfo?.Object.SafeDestroy();
            return;
        }
        while (mPCCIList.Count > MAX_CACHE_SIZE) DestroyOldest();

        mPCCIList.Add(model);
        go.SetParent(Object);
        model.Invalidate();
        (model.RenderObj, model.UIInfo) = (renderObj, uiInfo);
        ActivatePCObject(model, false);
        model.CacheTime = Clock.RealTime;
    }

    /// <summary>Brings a model into view or out of it.</summary>
    public void ActivatePCObject(PCCacheInfo? pcci, bool val)
    {
        if (!pcci.Exists()) return;
        pcci.Object.LocalPosition = val ? Vector3.Zero : outOfView;
        if (pcci.RenderObj is { } parts) parts.IsActive = val;
        if (pcci.UIInfo.Exists()) pcci.UIInfo.Object.IsActive = val;
    }

    /// <summary>Destroys models that nobody came back for.</summary>
    void DestroyOldPCObject()
    {
        var now = Clock.RealTime;
        while (mPCCIList is [var oldest, ..] && (!oldest.Exists() || now - oldest.CacheTime >= OLD_PC_TIME_TH)) DestroyOldest();
    }

    void DestroyOldest()
    {
        DestroyPCObjectInner(mPCCIList[0]);
        mPCCIList.RemoveAt(0);
    }

    void DestroyPCObjectInner(PCCacheInfo ci)
    {
        if (!ci.Exists()) return;
        if (ci.GetEquipItemInfo(SkeletonPart)?.ItemObj is { IsDestroyed: false } skeleton)
        {
            // they hang on its bones
            for (var part = 0; part < PCCacheInfo.EQUIP_ITEM_SIZE; part++) ci.GetEquipItemInfo(part)!.FxObj.SafeDestroy();
            skeleton.Get<WeaponEnhanceEffectPosition>()?.DestroyAllWeaponEfffect();
            foreach (var renderer in skeleton.GetAllBelow<Renderer>()) renderer.IsEnabled = true;
            VynObjectPool.DespawnObject(skeleton);              // before the model, or it would go with it
        }
        ci.Object.SafeDestroy();
        if (ci.UIInfo.Exists()) ci.UIInfo.Object.SafeDestroy();
        ci.UIInfo = null;
    }
}
