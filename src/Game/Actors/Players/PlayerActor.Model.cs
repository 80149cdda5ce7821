namespace Vantor.Game;

/// <summary>The character's model: a skeleton, and parts that move with it.</summary>
public sealed partial class PlayerActor
{
    /// <summary>The part that was put on last.</summary>
    enum EModelLoadState
    {
        None, Skeleton, Face, Head, Body, Foot, Cape, Weapon, Deco1, Deco2, Costume, CastleCostume, Pet, Animal, Vehicle_Saddle,
            Vehicle_Effect, Mask, Complete
    }

    /// <summary>Where <see cref="PCCacheInfo"/> keeps the parts: mostly where the equipment has them.</summary>
    const int PetPart = EquipSlot.Pet, CapePart = EquipSlot.Cloak, BodyPart = EquipSlot.Clothes,
        WeaponPart = EquipSlot.Weapon, FootPart = EquipSlot.Boots,
        AnimalPart = EquipSlot.Animal, CostumePart = EquipSlot.Costume, HatPart = EquipSlot.Hat, Deco2Part = EquipSlot.BackOrnament,
        FacePart = 12, HeadPart = 13, SkeletonPart = 14, VehiclePart = 15, CastleCostumePart = 16, SaddlePart = 17, MaskPart = 18;

    /// <summary>The root of the model.</summary>
    SceneObject? mMODEL;

    /// <summary>Carries the parts, which are hidden while the camera is inside the model.</summary>
    public SceneObject? mPartsBase;

    PCCacheInfo? mPCCacheInfo;
    PlayerCharSkeleton? mSKELETON;

    /// <summary>The middle of the body that is seen: blows lead it away from where its owner stands.</summary>
    public SceneObject? Hips => mSKELETON.Exists() ? mSKELETON.Bip01 : null;
    ClipPlayer? mModelAnim;
    WeaponEnhanceEffectPosition? mWeaponEffectPos;
    EModelLoadState mModelLoadState;

    protected override (ClipPlayer? Motions, SceneObject? Skin) Body => (mModelAnim, mPartsBase);

    /// <summary>Levels of detail of the parts, by their slots.</summary>
    readonly VynActorLOD?[] lods = new VynActorLOD?[PCCacheInfo.EQUIP_ITEM_SIZE];

    /// <summary>Reads the models of another player's parts beside the frames; he is dressed when they are there.</summary>
    IOperation? mWardrobe;

    /// <summary>Dresses the player's own character at once, others part by part. Nobody moves without a skeleton.</summary>
    public void CreateModel()
    {
        DestroyModelObj();
        CreateModelObj();
        LoadSkeleton();
        LoadVehicle();
        mModelLoadState = EModelLoadState.Skeleton;
        if (IsLocal)
        {
            while (!LoadModel()) { }
            return;
        }
        ActivatePartsBase(false);
        mWardrobe = PCLoadManager.Instance.ReadAhead(Outfit());
        PCLoadManager.Instance.AddPC(this);
    }

    /// <summary>Whether there is more to see than a head that floats.</summary>
    public bool IsClothed => mModelLoadState >= EModelLoadState.Foot;

    /// <summary>Puts on the next part. A game master has only a skeleton and a face.</summary>
    /// <returns>Whether there is nothing left to put on.</returns>
    public bool LoadModel()
    {
        if (!mValidState || mMODEL is null) return true;
        if (mWardrobe is { IsDone: false }) return false;
        (EModelLoadState Next, Action Load)? step = mModelLoadState switch
        {
            EModelLoadState.Skeleton => (IsRidazEv ? EModelLoadState.Vehicle_Saddle : EModelLoadState.Face, LoadFaceSkin),
            EModelLoadState.Face when IsCastleCostumeShown => (EModelLoadState.CastleCostume, LoadCastleCostume),
            EModelLoadState.Face when IsCostumeShown => (EModelLoadState.Costume, LoadCostume),
            EModelLoadState.Face => (EModelLoadState.Head, LoadHeadSkin),
            EModelLoadState.Head => (EModelLoadState.Body, LoadBodySkin),
            EModelLoadState.Body => (EModelLoadState.Foot, LoadFootSkin),
            EModelLoadState.Foot => (EModelLoadState.Cape, LoadCapeSkin),
            EModelLoadState.Cape or EModelLoadState.Costume or EModelLoadState.CastleCostume => (EModelLoadState.Weapon, LoadWeapon),
            EModelLoadState.Weapon => (EModelLoadState.Deco1, LoadDeco1),
            EModelLoadState.Deco1 => (EModelLoadState.Deco2, LoadDeco2),
            EModelLoadState.Deco2 => (EModelLoadState.Mask, LoadMask),
            EModelLoadState.Mask => (EModelLoadState.Pet, LoadPet),
            EModelLoadState.Pet => (EModelLoadState.Animal, LoadAnimal),
            EModelLoadState.Animal => (EModelLoadState.Vehicle_Saddle, LoadVehicle_Saddle),
            EModelLoadState.Vehicle_Saddle => (EModelLoadState.Vehicle_Effect, LoadVehicle_EquipImproveEffect),
            EModelLoadState.Vehicle_Effect => (EModelLoadState.Complete, CompleteModel),
            _ => null,
        };
        if (step is not var (next, load)) return true;
        mModelLoadState = next;                                          // first, so that a part that fails is not tried for ever
        try { load(); }
        catch (Exception e) { Log.Warning($"{load.Method.Name} for {AvatarInfo.mAvatarName}: {e}"); }
        return false;
    }

    void CompleteModel()
    {
        mPCCacheInfo!.DestroyInvalidEquipItems();
        SetSuperPowerEffect();
    }

    /// <summary>Takes the model that a character who was here a while ago still has, or makes one.</summary>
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
        var cached = mPCCacheInfo!.GetEquipItemInfo(SkeletonPart)!;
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
        mWeaponEffectPos = cached.ItemObj.Get<WeaponEnhanceEffectPosition>();
        mWeaponEffectPos?.ActivateAttachTrans(true);
        mModelAnim = cached.ItemObj.GetOrAdd<ClipPlayer>();
        mModelAnim.PosesOnlyWhenSeen = true;
        if (IsLocal) cached.ItemObj.GetOrAdd<Billow>();
    }

    void LoadFaceSkin()
    {
        if (IsRidazEv) Wear(FacePart, 999, static () => AssetLoad.CreateRidazEvCharacterSkinLoad(1));
        else Wear(FacePart, AvatarInfo.mFace, () => LoadPart(2, AvatarInfo.mFace));
        Limb.MatchBeard(Worn(FacePart), AvatarInfo.mHead);
    }

    SceneObject? LoadPart(int part, int model) =>
        AssetLoad.CreateCharacterSkinLoad(AvatarInfo.mTribe[0], AvatarInfo.mGender, AvatarInfo.GetTribe1(), part, model);

    /// <summary>Puts on a part, unless the model wears it already.</summary>
    /// <param name="id">What is worn, as the model remembers it.</param>
    /// <returns>Whether the part was not worn before.</returns>
    bool Wear(int slot, int id, Func<SceneObject?> load)
    {
        if (mSKELETON is null || mPCCacheInfo?.GetEquipItemInfo(slot) is not { } worn) return false;
        var isNew = worn.ItemID != id || !worn.ItemObj.Exists();
        if (isNew)
        {
            PCCache_DestroyItem(slot);
            if (load() is not { } piece) return false;
            var thing = mSKELETON.Wear(piece, AvatarInfo.mTribe[0], AvatarInfo.mWeapon);
            VynGlue.AttachChild(piece, mPartsBase);
            InitShadowMode(piece);
            worn.Set(id, piece, thing);
        }
        worn.IsValid = true;
        worn.ItemObj!.Show();
        ResetObjectLOD(slot, worn.ItemObj);
        return isNew;
    }

    /// <summary>What the character wears in this place; null also for what a returning model had on and may still lose.</summary>
    SceneObject? Worn(int slot) => mPCCacheInfo?.GetEquipItemInfo(slot) is { IsValid: true, ItemObj: { IsDestroyed: false } part } ? part : null;

    void PCCache_DestroyItem(int slot)
    {
        lods[slot] = null;
        if (mPCCacheInfo?.GetEquipItemInfo(slot) is not { } worn) return;
        worn.ItemObj.SafeDestroy();
        worn.FxObj.SafeDestroy();
        worn.Clear();
    }

    void ResetObjectLOD(int slot, SceneObject part)
    {
        lods[slot] = part.Get<VynActorLOD>();
        lods[slot]?.InitLOD(0);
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
            TakeCompanionsAlong(model);
            mWeaponEffectPos?.ActivateAttachTrans(false);
            PCCacheManager.Instance.DespawnPCObject(model, mPartsBase, mUIInfo);
        }
        InitModelVariables();
    }

    void DestroyModelObj()
    {
        DestroyBuffEffects();
        mMODEL.SafeDestroy();
        DestroyCompanions();
        InitModelVariables();
    }

    public void InitModelVariables()
    {
        mMODEL = mPartsBase = null;
        (mPCCacheInfo, mSKELETON, mModelAnim, mWeaponEffectPos) = (null, null, null, null);
        (mPetActor, mAnimalActor, mVehicleActor, mVehicleEffect, mVehicleHideFlag) = (null, null, null, null, 0);
        (mModelLoadState, mWardrobe) = (EModelLoadState.None, null);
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
        foreach (var part in mPartsBase?.Children ?? []) Cast(part);
        Cast(mPetActor.OrNull()?.Object);
        Cast(mAnimalActor.OrNull()?.Object);
        Cast(mVehicleActor.OrNull()?.Object);

        void Cast(SceneObject? part)
        {
            foreach (var child in part?.Children ?? []) child.Get<SkinnedRenderer>()?.CastsShadow = casts;
        }
    }
}
