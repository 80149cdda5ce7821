namespace Vantor.Game;

/// <summary>
/// A character as its record describes it, put together for a picture of itself: before its land in the title, or in its
/// own window. It stands still and looks at whoever looks at it.
/// </summary>
/// <param name="root">Carries the skeleton and all parts.</param>
public sealed class PortraitModel(SceneObject root)
{
    enum Part { Hair, Face, Body, Legs, Weapon, Cape, Hat, Costume, Decoration, Mask = 10, Count }

    const int Festival = -1, Idle = 2;

    /// <summary>Seconds in which the body finds its way from one motion into the next.</summary>
    const float Easing = 0.2f;

    readonly SceneObject?[] parts = new SceneObject?[(int)Part.Count];
    readonly List<SceneObject> extras = [];                      // what was asked for besides the character itself
    SceneObject? aura;
    ClipPlayer? motions;
    (int Tribe, int Gender) people;

    /// <summary>The skeleton of the character; null while there is nothing to see.</summary>
    public PlayerCharSkeleton? Skeleton { get; private set; }

    /// <summary>The place below the root where everything stands.</summary>
    public Vector3 Place { get; set; }

    public Quaternion Turn { get; set; } = Quaternion.Identity;

    /// <param name="inCastleCostume">It takes the place of clothes, hair and hat; vagabonds keep their hat.</param>
    public void Build(ref G_AVATAR_INFO avatar, bool inCastleCostume = false)
    {
        Clear();
        var isMaster = avatar.mGMState != 0;
        var skeleton = isMaster ? AssetLoad.CreateRidazEvCharacterSkinLoad(0) : Load(avatar, 0, 0);
        if (skeleton is null) return;
        Attach(skeleton);
        Skeleton = skeleton.GetOrAdd<PlayerCharSkeleton>();
        motions = skeleton.GetOrAdd<ClipPlayer>();

        if (isMaster) Put(Part.Hair, AssetLoad.CreateRidazEvCharacterSkinLoad(1));
        else Dress(ref avatar, inCastleCostume);
        foreach (var part in parts)
            if (part is not null) Skeleton.Wear(part, avatar.mTribe[0], avatar.mWeapon);
        if (!isMaster) skeleton.Get<WeaponEnhanceEffectPosition>()?.WeaponEffect(avatar.mTribe, avatar.mWeapon, ref avatar.mEquipInfo);

        aura = UtilitySetting.LoadSuperPowerBodyEffect(ref avatar.mEquipInfo, avatar.mTribe[0], isRiding: false);
        if (aura is not null) Attach(aura);
        people = (avatar.mTribe[0], avatar.mGender);
        Play(Idle);
        motions.Sample();
    }

    void Dress(ref G_AVATAR_INFO avatar, bool inCastleCostume)
    {
        ref readonly var worn = ref avatar;
        Put(Part.Face, Load(worn, 2, worn.mFace));
        Limb.MatchBeard(parts[(int)Part.Face], worn.mHead);
        if (worn.mWeapon is >= 1 and <= 3) Put(Part.Weapon, Load(worn, 4 + worn.mWeapon, ModelOf(worn, EquipSlot.Weapon)));
        if (ModelOf(worn, EquipSlot.BackOrnament) is not 0 and var ornament)                           // most hang unseen from the belt
            Put(Part.Decoration, AssetLoad.CreateCharacterEventSkinLoad(worn.mTribe[0], worn.mGender, Festival, ornament));

        var costume = worn.mCostumeViewState != 0 ? worn.mEquipInfo[EquipSlot.Costume].mIndex : 0;
        if (inCastleCostume)
        {
            Put(Part.Costume, LoadCastleCostume(worn));
            if (worn.CheckVagabond()) PutHat(ref avatar);
            return;
        }
        if (!UtilitySetting.Check_RemoveDeco1(costume) || worn.CheckVagabond()) CoverHead(ref avatar);
        if (costume != 0)
        {
            Put(Part.Costume, Load(worn, 16, ModelOf(worn, EquipSlot.Costume)));
            return;
        }
        Put(Part.Body, Load(worn, 3, ModelOf(worn, EquipSlot.Clothes)));
        Put(Part.Legs, Load(worn, 4, ModelOf(worn, EquipSlot.Boots)));
        if (parts[(int)Part.Decoration] is null && worn.mCapeViewState == 0 && ModelOf(worn, EquipSlot.Cloak) is not 0 and var cape)
            Put(Part.Cape, Load(worn, 10, cape));
    }

    static SceneObject? LoadCastleCostume(in G_AVATAR_INFO avatar) =>
        Load(avatar, 16, UtilitySetting.SiegeCostumeOf(avatar.mGuildMemberRole == GuildRole.Master));

    void PutHat(ref G_AVATAR_INFO avatar) => Put(Part.Hat, Load(avatar, 15, ModelOf(AVATAR_EXTENSIONS.GetDeco1HatModel(ref avatar))));

    /// <summary>Puts on the hat, which brings the hair that it leaves free.</summary>
    void CoverHead(ref G_AVATAR_INFO avatar)
    {
        var hasHat = avatar.CheckVagabond() || avatar.mEquipInfo[EquipSlot.Hat].mIndex != 0;
        if (hasHat) PutHat(ref avatar);
        else Put(Part.Hair, Load(avatar, 1, avatar.mHead));

        if (avatar.mEquipInfo[EquipSlot.Mask].mIndex == 0) return;
        Put(Part.Mask, Load(avatar, 15, ModelOf(avatar, EquipSlot.Mask)));
        Limb.ShowHair(parts[(int)Part.Mask], false);
    }

    public SceneObject? AddPet(int kind, int look)
    {
        if (AssetLoad.CreatePetSkinLoad(kind, look) is not { } pet) return null;
        ShowInFull(pet);
        foreach (var part in pet.Children) ShowInFull(part);
        VynGlue.AttachChild(pet, root, Place + new Vector3(0.5f, 2, -0.47f), Quaternion.Identity, new(10));
        extras.Add(pet);
        return pet;
    }

    /// <summary>Shows a model in full, as nothing here is far away.</summary>
    static void ShowInFull(SceneObject model)
    {
        if (model.Get<VynAutomaticLOD>() is not { } levels) return;
        levels.InitLOD(0);
        levels.Destroy();
    }

    /// <summary>Lays the costume over the clothes.</summary>
    public SceneObject? AddSiegeCostume(in G_AVATAR_INFO avatar)
    {
        if (LoadCastleCostume(avatar) is not { } costume) return null;
        Attach(costume);
        Skeleton?.Wear(costume, avatar.mTribe[0], avatar.mWeapon);
        extras.Add(costume);
        return costume;
    }

    static int ModelOf(int item) => S03_DATA_OBJECT.Instance.GET_3D_DATA_NUMBERE_WITH_ITEM_DATA(item);

    static int ModelOf(in G_AVATAR_INFO avatar, int worn) => ModelOf(avatar.mEquipInfo[worn].mIndex);

    static SceneObject? Load(in G_AVATAR_INFO avatar, int part, int model) =>
        AssetLoad.CreateCharacterSkinLoad(avatar.mTribe[0], avatar.mGender, avatar.mTribe[1], part, model);

    void Put(Part part, SceneObject? model)
    {
        parts[(int)part] = model;
        if (model is null) return;
        model.Get<VynActorLOD>()?.InitLOD(0);
        if (part is Part.Hair or Part.Face or Part.Hat) LightSoftly(model);
        Attach(model);
    }

    /// <summary>Keeps shadows off a part: seen from near, those of hair and sleeves would cut a face into pieces.</summary>
    internal static void LightSoftly(SceneObject part)
    {
        foreach (var renderer in part.GetAllBelow<SkinnedRenderer>()) renderer.ReceivesShadow = false;
    }

    void Attach(SceneObject model) => VynGlue.AttachChild(model, root, Place, Turn, model.LocalScale);

    /// <returns>The motion's length in seconds; 0 when there is none.</returns>
    public float Play(int motion)
    {
        var name = MotionName(motion);
        if (motions is null) return 0;
        if (!motions.Has(name) && AssetLoad.CharacterAnimationLoad(people.Tribe, people.Gender, motion, 0, 0) is { } clip) motions.Add(clip, name);
        motions.Continue(name, Easing);
        return motions.LengthOf(name);
    }

    static string MotionName(int number) => $"A_{number:D3}";

    public void Clear()
    {
        foreach (var part in parts) Remove(part);
        Array.Clear(parts);
        foreach (var extra in extras) extra.SafeDestroy();
        extras.Clear();
        aura.SafeDestroy();
        Remove(Skeleton.OrNull()?.Object);
        (aura, Skeleton, motions) = (null, null, null);
    }

    /// <summary>Hides and destroys a part. It would else be drawn once more, together with what takes its place.</summary>
    internal static void Remove(SceneObject? part)
    {
        part?.Hide();
        part.SafeDestroy();
    }
}
