namespace Vantor.Game;

/// <summary>Shows one of the account's characters before its land. It lives as long as the scene.</summary>
public sealed class CHARMODELManager : Component
{
    static CHARMODELManager? instance;

    readonly Demeanour demeanour;
    PortraitModel? model;

    public CHARMODELManager() => demeanour = new(this, motion => model?.Play(motion) ?? 0);

    public static CHARMODELManager Instance => instance.OrNull() ?? (instance = new SceneObject("CHARMODELManager").Add<CHARMODELManager>());

    /// <summary>The place where the next character stands.</summary>
    public Vector3 modelPos;

    /// <summary>The skeleton that a camera can look at; null while nobody is shown.</summary>
    public PlayerCharSkeleton? mCharSkeleton => model?.Skeleton;

    public void LoadCharModel(int charAvatarSlotIndex)
    {
        var avatars = S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO;
        if ((uint)charAvatarSlotIndex < avatars.Length) LoadCharModelInner(ref avatars[charAvatarSlotIndex]);
    }

    /// <summary>Builds the character. Whoever has a weapon tries it.</summary>
    public void LoadCharModelInner(ref G_AVATAR_INFO avatarInfo)
    {
        ModelInPlace().Build(ref avatarInfo);
        if (avatarInfo.mWeapon is >= 1 and <= 3) demeanour.TryWeapon(avatarInfo.mWeapon);
        else demeanour.Rest();
    }

    /// <summary>Lets the shown character look at the player and turn its head both ways.</summary>
    public void ShowFace() => demeanour.ShowFace();

    /// <summary>Puts a character's pet beside it, as far grown as it is.</summary>
    public SceneObject? LoadPet(ref G_AVATAR_INFO avatarInfo)
    {
        ref var pet = ref avatarInfo.mEquipInfo[EquipSlot.Pet];
        var data = S03_DATA_OBJECT.Instance;
        var growth = (int)MathF.Ceiling(data.GetPetGrowth(pet.mIndex, pet.mExperience));
        return LoadPet(data.GET_3D_DATA_NUMBERE_WITH_ITEM_DATA(pet.mIndex), UtilitySetting.GetMysticModelName(ref pet, growth));
    }

    /// <param name="index">The kind of pet; 0 for none.</param>
    /// <param name="data">Which of its models.</param>
    public SceneObject? LoadPet(int index, int data) => index == 0 ? null : ModelInPlace().AddPet(index, data);

    /// <summary>Dresses the shown character for the castle, if it has the right to.</summary>
    public SceneObject? LoadSiegeCostume(ref G_AVATAR_INFO avatarInfo) =>
        avatarInfo.mCastleCostumeState == 1 ? ModelInPlace().AddSiegeCostume(avatarInfo) : null;

    PortraitModel ModelInPlace()
    {
        model ??= new(new SceneObject("CharModel"));
        model.Place = modelPos;
        model.Turn = TitleController.Instance?.Character_Root?.Rotation ?? Quaternion.Identity;
        return model;
    }

    public void ClearCharModel() => model?.Clear();

    public void PlayCharAnim(int animIndex) => model?.Play(animIndex);
}
