namespace Vantor.Game;

/// <summary>The character's model: a skeleton, and parts that move with it.</summary>
public sealed partial class PlayerActor
{
    /// <summary>The part that was put on last.</summary>
    enum EModelLoadState
    {
        None, Skeleton, Face, Head, Body, Foot, Cape, Weapon, Deco1, Deco2, Costume, CastleCostume, Pet, Animal, Vehicle_Saddle, Vehicle_Effect, Mask, Complete
    }

    /// <summary>Where <see cref="PCCacheInfo"/> keeps the parts.</summary>
    const int BodySlot = 2, WeaponSlot = 5, FootSlot = 6, FaceSlot = 12, HeadSlot = 13, SkeletonSlot = 14;

    /// <summary>The root of the model.</summary>
    SceneObject? mMODEL;

    /// <summary>Carries the parts, which are hidden while the camera is inside the model.</summary>
    public SceneObject? mPartsBase;

    PCCacheInfo? mPCCacheInfo;
    PlayerCharSkeleton? mSKELETON;
    ClipPlayer? mModelAnim;
    VehicleActor? mVehicleActor;
    EModelLoadState mModelLoadState;

    /// <summary>Of the parts, by their slots.</summary>
    readonly VynActorLOD?[] lods = new VynActorLOD?[PCCacheInfo.EQUIP_ITEM_SIZE];

    /// <summary>Dresses the player's own character at once, others part by part. Nobody moves without a skeleton.</summary>
    public void CreateModel()
    {
        DestroyModelObj();
        CreateModelObj();
        LoadSkeleton();
        mModelLoadState = EModelLoadState.Skeleton;
        if (!IsLocal) PCLoadManager.Instance.AddPC(this);
        else while (!LoadModel()) { }
    }

    /// <summary>Puts on the next part.</summary>
    /// <returns>Whether there is nothing left to put on.</returns>
    public bool LoadModel()
    {
        if (!mValidState || mMODEL is null) return true;
        switch (mModelLoadState)
        {
            case EModelLoadState.Skeleton: Go(EModelLoadState.Face, LoadFaceSkin); return false;
            case EModelLoadState.Face when !IsRidazEv: Go(EModelLoadState.Head, LoadHeadSkin); return false;
            case EModelLoadState.Head: Go(EModelLoadState.Body, LoadBodySkin); return false;
            case EModelLoadState.Body: Go(EModelLoadState.Foot, LoadFootSkin); return false;
            case EModelLoadState.Foot: Go(EModelLoadState.Weapon, LoadWeapon); return false;
            case EModelLoadState.Face or EModelLoadState.Weapon: Go(EModelLoadState.Complete, mPCCacheInfo!.DestroyInvalidEquipItems); return false;
            default: return true;
        }

        void Go(EModelLoadState next, Action load)
        {
            mModelLoadState = next;
            load();
        }
    }

    /// <summary>Who was here a while ago still has a model.</summary>
    void CreateModelObj()
    {
        if (PCCacheManager.Instance.SpawnPCObject(ObjectIndex, UniqueNumber) is { } known)
        {
            (mPCCacheInfo, mMODEL, mPartsBase) = (known, known.Object, known.RenderObj);
            known.Invalidate();
        }
        else
        {
            (mMODEL, mPartsBase) = (new("MODEL"), new("PARTS"));
            VynGlue.AttachChild(mPartsBase, mMODEL);
            mPCCacheInfo = mMODEL.Add<PCCacheInfo>();
            mPCCacheInfo.Init(ObjectIndex, UniqueNumber);
        }
        mMODEL.IsActive = CheckModelVisible();
        VynGlue.AttachChild(mMODEL, Object);
    }

    void LoadSkeleton()
    {
        var cached = mPCCacheInfo!.GetEquipItemInfo(SkeletonSlot)!;
        if (!cached.ItemObj.Exists())
        {
            var (tribe, gender) = (AvatarInfo.mTribe[0], AvatarInfo.mGender);
            var loaded = IsRidazEv ? AssetLoad.CreateRidazEvCharacterSkinLoad(0)
                : VynObjectPool.SpawnObject(tribe * 1000 + gender)?.Object ?? AssetLoad.CreateCharacterSkinLoad(tribe, gender, 0, 0);
            if (loaded is null) return;
            VynGlue.AttachChild(loaded, mMODEL);
            cached.Set(0, loaded, null);
        }
        cached.IsValid = true;
        mSKELETON = cached.ItemObj!.GetOrAdd<PlayerCharSkeleton>();
        mModelAnim = cached.ItemObj.GetOrAdd<ClipPlayer>();
        mModelAnim.PosesOnlyWhenSeen = true;
    }

    void LoadFaceSkin() => Wear(FaceSlot, IsRidazEv ? 999 : AvatarInfo.mFace, part: 2, AvatarInfo.mFace);

    void LoadHeadSkin() => Wear(HeadSlot, AvatarInfo.mHead, part: 1, AvatarInfo.mHead);

    void LoadBodySkin() => Wear(BodySlot, AvatarInfo.mEquipInfo[BodySlot].mIndex, part: 3, ModelOf(BodySlot));

    void LoadFootSkin() => Wear(FootSlot, AvatarInfo.mEquipInfo[FootSlot].mIndex, part: 4, ModelOf(FootSlot));

    void LoadWeapon()
    {
        if (ModelOf(WeaponSlot) is var model and not 0)
            Wear(WeaponSlot, AvatarInfo.mEquipInfo[WeaponSlot].mIndex, part: AvatarInfo.mWeapon is 1 or 2 ? 4 + AvatarInfo.mWeapon : 7, model);
    }

    int ModelOf(int equipment) => S03_DATA_OBJECT.Instance.GET_3D_DATA_NUMBERE_WITH_ITEM_DATA(AvatarInfo.mEquipInfo[equipment].mIndex);

    /// <summary>Puts on a part, unless the model wears it already.</summary>
    /// <param name="id">What is worn, as the model remembers it.</param>
    void Wear(int slot, int id, int part, int model)
    {
        if (mSKELETON is null || mPCCacheInfo?.GetEquipItemInfo(slot) is not { } worn) return;
        if (worn.ItemID != id || !worn.ItemObj.Exists())
        {
            TakeOff(slot);
            var piece = IsRidazEv ? AssetLoad.CreateRidazEvCharacterSkinLoad(1)
                : AssetLoad.CreateCharacterSkinLoad(AvatarInfo.mTribe[0], AvatarInfo.mGender, AvatarInfo.GetTribe1(), part, model);
            if (piece is null) return;
            Limb.Bind(piece, mSKELETON.Bones);
            VynGlue.AttachChild(piece, mPartsBase);
            InitShadowMode(piece);
            worn.Set(id, piece, null);
        }
        worn.IsValid = true;
        worn.ItemObj!.Show();
        lods[slot] = worn.ItemObj.Get<VynActorLOD>();
        lods[slot]?.InitLOD(0);
    }

    void TakeOff(int slot)
    {
        if (mPCCacheInfo?.GetEquipItemInfo(slot) is not { } worn) return;
        worn.ItemObj.SafeDestroy();
        worn.FxObj.SafeDestroy();
        worn.Clear();
        lods[slot] = null;
    }

    public void ActivatePartsBase(bool val) => mPartsBase?.IsActive = val;

    /// <param name="level">0 is the full model.</param>
    public void SetLODLevel(int level)
    {
        foreach (var part in lods)
            if (part is not null && part.PrevLODLevel != level) part.SetLOD(level);
    }

    /// <summary>Puts the model away for the case that the character returns.</summary>
    void DespawnModelObj()
    {
        DestroyBuffEffects();
        if (mMODEL is { } model)
        {
            model.Show();
            PCCacheManager.Instance.DespawnPCObject(model, mPartsBase, mUIInfo);
        }
        InitModelVariables();
    }

    void DestroyModelObj()
    {
        DestroyBuffEffects();
        mMODEL.SafeDestroy();
        InitModelVariables();
    }

    public void InitModelVariables()
    {
        mMODEL = mPartsBase = null;
        (mPCCacheInfo, mSKELETON, mModelAnim, mVehicleActor) = (null, null, null, null);
        mModelLoadState = EModelLoadState.None;
        Array.Clear(lods);
        mBuffEffectHideFlag = 0;
        mUIInfo = null;
    }

    void InitShadowMode(SceneObject part)
    {
        foreach (var child in part.Children)
            if (child.Get<SkinnedRenderer>() is { } renderer) (renderer.CastsShadow, renderer.ReceivesShadow) = (mShadowHideFlag == 0, false);
    }

    protected override void CastShadows(bool casts)
    {
        foreach (var part in mPartsBase?.Children ?? [])
            foreach (var child in part.Children)
                child.Get<SkinnedRenderer>()?.CastsShadow = casts;
    }
}
