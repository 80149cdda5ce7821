using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The pet, the soul animal and the animal that the character rides. They belong to its model and are kept with it.</summary>
public sealed partial class PlayerActor
{
    /// <summary>How grown a soul animal is: the young one follows, the grown one is ridden.</summary>
    const int Young = 1, Grown = 2;

    /// <summary>Reasons to hide the ridden animal: what its rider does.</summary>
    public const int VSF_ACTION = 1;

    PetActor? mPetActor;
    AnimalActor? mAnimalActor;
    VehicleActor? mVehicleActor;
    VehicleEffect? mVehicleEffect;
    int mVehicleHideFlag;

    ref ITEM_FACTOR Pet => ref AvatarInfo.mEquipInfo[PetPart];

    ref ITEM_FACTOR Animal => ref AvatarInfo.mEquipInfo[AnimalPart];

    /// <summary>The kind of the soul animal that follows; 0 for none.</summary>
    int AnimalType => AvatarInfo.mAnimalSummonState == 0 ? 0 : UtilitySetting.GetAnimalModelType(Animal.mIndex);

    int VehicleType => AvatarInfo.mAnimalSummonState == 0 ? 0 : UtilitySetting.GetVehicleModelType(Animal.mIndex);

    protected override bool IsSeated => IsRiding;

    public AnimalActor? GetAnimal() => mAnimalActor.OrNull();

    /// <summary>The companion that the model has already, or a new one.</summary>
    /// <param name="what">Names it in the log when its model is none.</param>
    T? Call<T>(int slot, int id, string what, Func<SceneObject?> load, out bool isNew) where T : Component
    {
        isNew = false;
        if (IsRidazEv || mPCCacheInfo?.GetEquipItemInfo(slot) is not { } kept) return null;
        if (kept.ItemID != id || !kept.ItemObj.Exists())
        {
            PCCache_DestroyItem(slot);
            if (load() is not { } model) return null;
            if (model.Get<T>() is null)
            {
                Log.Warning($"PlayerActor.{what}!!");
                model.SafeDestroy();
                return null;
            }
            InitShadowMode(model);
            kept.Set(id, model, null);
            isNew = true;
        }
        kept.IsValid = true;
        return kept.ItemObj!.Get<T>();
    }

    /// <summary>The model of the pet, which changes its looks as it grows up.</summary>
    int LookOfPet() => UtilitySetting.GetMysticModelName(ref Pet,
        (int)MathF.Ceiling(S03_DATA_OBJECT.Instance.GetPetGrowth(Pet.mIndex, Pet.mExperience)));

    void LoadPet()
    {
        if (Pet.mIndex == 0)
        {
            FreePet();
            return;
        }
        mPetActor = Call<PetActor>(PetPart, Pet.mIndex, $"LoadPet> Invalid pet({Pet.mIndex})",
            () => AssetLoad.CreatePetSkinLoad(ModelOf(PetPart), LookOfPet()), out _);
        if (mPetActor is null) return;
        PutBeside(mPetActor.Object, PetActor.PlaceBeside(this, GetCoord1(), Facing.Rotate(Vector3.UnitX)));
        mPetActor.On(this);
    }

    /// <summary>Puts a companion beside the character. It is in the world itself, and keeps the size that it is drawn in.</summary>
    void PutBeside(SceneObject companion, Vector3 place) => VynGlue.AttachChild(companion, Object.Parent, place, Facing, companion.LocalScale);

    void LoadAnimal()
    {
        var type = AnimalType;
        if (type <= 0)
        {
            FreeAnimal();
            return;
        }
        mAnimalActor = Call<AnimalActor>(AnimalPart, Animal.mIndex, $"LoadAnimal> Invalid animal({type}, {Young})",
            () => AssetLoad.CreateAnimalSkinLoad(type, Young), out var isNew);
        if (mAnimalActor is null) return;
        PutBeside(mAnimalActor.Object, AnimalActor.PlaceBeside(this, GetCoord1()));
        mAnimalActor.On(this, type, Young, isNew);
    }

    void LoadVehicle()
    {
        var type = VehicleType;
        if (type <= 0)
        {
            FreeVehicle();
            return;
        }
        mVehicleActor = Call<VehicleActor>(VehiclePart, Animal.mIndex, $"LoadVehicle> Invalid vehicle({type}, {Grown})",
            () => AssetLoad.CreateAnimalSkinLoad(type, Grown), out _);
        if (mVehicleActor is null) return;
        VynGlue.AttachChild(mVehicleActor.Object, Object, Vector3.Zero, Quaternion.Identity, mVehicleActor.Object.LocalScale);
        ResetObjectLOD(VehiclePart, mVehicleActor.Object);
        mVehicleEffect = mVehicleActor.Object.Get<VehicleEffect>();
        mVehicleActor.On(this, type, Grown);
        InitVehicleHideFlag();
        PlaceBody();
    }

    /// <summary>Forgets all reasons to hide the ridden animal.</summary>
    public void InitVehicleHideFlag() => mVehicleHideFlag = 0;

    /// <param name="val">False: the reason to hide the animal holds from now on.</param>
    public void ShowVehicle(int flag, bool val)
    {
        if (!mVehicleActor.Exists()) return;
        mVehicleHideFlag = Flagged(mVehicleHideFlag, flag, !val);
        if (mVehicleActor.Object.IsActive == (mVehicleHideFlag == 0)) return;
        mVehicleActor.Object.IsActive = mVehicleHideFlag == 0;
        PlaceBody();
    }

    public void LoadVehicle_Saddle() => LoadVehicle_Saddle(Animal);

    /// <summary>Puts on the saddle: that of its people for an animal that wears a whole set of gear, a plain one for any other.</summary>
    public void LoadVehicle_Saddle(ITEM_FACTOR animal)
    {
        if (IsRidazEv || mPCCacheInfo?.GetEquipItemInfo(SaddlePart) is not { } saddle) return;
        if (!mVehicleActor.Exists())
        {
            FreeVehicle_Saddle();
            return;
        }
        const int plainGear = 2;
        var (isWhole, type) = (UtilitySetting.IsCanUseSaddle(animal), mVehicleActor.VehicleType);
        var id = isWhole ? type : 0;
        if (saddle.ItemID != id || !saddle.ItemObj.Exists())
        {
            FreeVehicle_Saddle();
            var made = isWhole ? AssetLoad.CreateAnimalSaddleSkinLoad(type, Grown, AvatarInfo.mTribe[0])
                : AssetLoad.CreateAnimalItemSkinLoad(type, Grown, plainGear);
            if (made is null) return;
            mVehicleActor.AddLimb(made, mVehicleActor.Object);
            InitShadowMode(made);
            saddle.Set(id, made, null);
        }
        saddle.IsValid = true;
    }

    public void LoadVehicle_EquipImproveEffect()
    {
        if (IsRidazEv) return;
        mVehicleEffect.OrNull()?.ActiveEffect(UtilitySetting.GetSoulAnimalMinimumEquipImprove(Animal), AvatarInfo.mTribe[0], mVehicleActor.Exists());
    }

    public void FreePet()
    {
        PCCache_DestroyItem(PetPart);
        mPetActor = null;
    }

    public void FreeAnimal()
    {
        PCCache_DestroyItem(AnimalPart);
        mAnimalActor = null;
    }

    void FreeVehicle_Saddle() => PCCache_DestroyItem(SaddlePart);

    void FreeVehicle()
    {
        FreeVehicle_Saddle();                                            // it is a part of the animal
        PCCache_DestroyItem(VehiclePart);
        (mVehicleActor, mVehicleEffect) = (null, null);
        PlaceBody();
    }

    /// <summary>Calls the animal that the character has now. Whoever has a grown one sits up.</summary>
    public void ConditionalSummonAnimal()
    {
        var wasRiding = IsRiding;
        FreeAnimal();
        FreeVehicle();
        if (AnimalType > 0) LoadAnimal();
        if (VehicleType > 0)
        {
            LoadVehicle();
            LoadVehicle_Saddle();
            LoadVehicle_EquipImproveEffect();
        }
        if (IsRiding || wasRiding) ChangeSeat();
    }

    /// <summary>Sends the animal away. A young one takes its time.</summary>
    public void VanishAnimal()
    {
        mAnimalActor.OrNull()?.GotoState(AnimalActor.EState.Vanish);
        if (!IsRiding) return;
        FreeVehicle();
        ChangeSeat();
        mAUTO_HUNT_POST_COORD = GetCoord1();
    }

    /// <summary>
    /// Changes between the saddle and the ground, where the character stands still, whatever he did before. The dead stay where they lie.
    /// </summary>
    void ChangeSeat()
    {
        SetSuperPowerEffect();
        ref var action = ref ActionInfo;
        if (action.mIndex is Dies or DiesMounted) return;
        action.mTargetObjectSort = action.mTargetObjectServerIndex = action.mTargetObjectUniqueNumber = 0;
        (action.mSpeed, action.mSkillIndex) = (0, 0);
        CHANGE_ACTION(FreeIdleIndex, false, false, false, false, 0);
        StartEffect(41, 1);
    }

    /// <summary>Takes the companions along to where the model goes.</summary>
    void TakeCompanionsAlong(SceneObject model)
    {
        Component?[] companions = [mPetActor.OrNull(), mAnimalActor.OrNull(), mVehicleActor.OrNull()];
        foreach (var companion in companions)
            if (companion is not null) VynGlue.AttachChild(companion.Object, model, default, Quaternion.Identity, companion.Object.LocalScale);
        mPetActor.OrNull()?.Off();
        mAnimalActor.OrNull()?.Off();
        mVehicleActor.OrNull()?.Off();
    }

    void DestroyCompanions()
    {
        mPetActor.OrNull()?.Object.SafeDestroy();
        mAnimalActor.OrNull()?.Object.SafeDestroy();
        mVehicleActor.OrNull()?.Object.SafeDestroy();
    }

    /// <summary>Called when a game master has shown or hidden himself.</summary>
    public void OnRidazEvVisibleChange()
    {
        if (!IsRidazEv) return;
        var isVisible = IsRidazEvVisible;
        mMODEL?.IsActive = isVisible;
        mPetActor.OrNull()?.ShowModel(isVisible);
        mAnimalActor.OrNull()?.ShowModel(isVisible);
        ActivateUIInfo(UIHF_RIDAZEV, isVisible);
        ActivateBuffEffects(BAF_RIDAZEV, isVisible);
        if (!isVisible) return;
        var place = GetCoord1();
        MoveTo(place with { Y = S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(place.X, place.Y, place.Z) });
        CHANGE_ACTION(2, false, false, false, false, 0);
    }
}
