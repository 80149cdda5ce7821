using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What the character wears, and what hides what: a costume the clothes, a hat the hair.</summary>
public sealed partial class PlayerActor
{
    bool IsVagabond => AvatarInfo.CheckVagabond();

    bool IsCastleCostumeShown => IsCastleCostumeVisible() && IsCastleCostumeEquipped();

    bool IsCostumeShown => IsCostumeVisible() && ModelOf(CostumePart) != 0;

    public bool IsCostumeVisible() => AvatarInfo.mCostumeViewState == 1;

    public bool IsCastleCostumeVisible() => AvatarInfo.mCastleCostumeViewState == 0;

    public bool IsCastleCostumeEquipped() => AvatarInfo.mCastleCostumeState == 1;

    /// <summary>Whether the head belongs to the costume: some come with one of their own. Vagabonds keep theirs.</summary>
    bool IsHeadOfCostume => IsCostumeVisible() && UtilitySetting.Check_RemoveDeco1(AvatarInfo.mEquipInfo[CostumePart].mIndex) && !IsVagabond;

    bool WearsCostume => Worn(CostumePart) is not null || Worn(CastleCostumePart) is not null;

    int ModelOf(int equipment) => ModelOfItem(AvatarInfo.mEquipInfo[equipment].mIndex);

    static int ModelOfItem(int item) => S03_DATA_OBJECT.Instance.GET_3D_DATA_NUMBERE_WITH_ITEM_DATA(item);

    /// <summary>Wears the model of an item; takes off what was there when it has none.</summary>
    bool WearItem(int slot, int item, int part)
    {
        if (ModelOfItem(item) is not 0 and var model) return Wear(slot, item, () => LoadPart(part, model));
        PCCache_DestroyItem(slot);
        return false;
    }

    /// <summary>Loads all that another player may show, for reading it ahead.</summary>
    List<Action> Outfit()
    {
        var (tribe, gender, vagabond) = (AvatarInfo.mTribe[0], AvatarInfo.mGender, AvatarInfo.GetTribe1());
        List<Action> outfit = [];
        if (IsRidazEv) return outfit;
        Add(2, AvatarInfo.mFace);
        if (IsCastleCostumeShown) Add(16, CastleCostumeModel);
        else if (IsCostumeShown) Add(16, ModelOf(CostumePart));
        else
        {
            Add(3, ModelOf(BodyPart));
            Add(4, ModelOf(FootPart));
            if (ModelOf(CapePart) is not 0 and var cape) Add(10, cape);
        }
        Add(1, AvatarInfo.mHead);
        if (ModelOf(WeaponPart) is not 0 and var weapon) Add(WeaponKind, weapon);
        if (ModelOfItem(AVATAR_EXTENSIONS.GetDeco1HatModel(ref AvatarInfo)) is not 0 and var hat) Add(15, hat);
        if (ModelOf(EquipSlot.Mask) is not 0 and var mask) Add(15, mask);
        if (ModelOf(Deco2Part) is not 0 and var ornament) outfit.Add(() => AssetLoad.CharacterEventSkinLoad(tribe, gender, -1, ornament));
        if (ModelOf(PetPart) is not 0 and var kind && LookOfPet() is var look) outfit.Add(() => AssetLoad.PetSkinLoad(kind, look));
        if (AnimalType is > 0 and var animal) outfit.AddRange(AnimalMotions.LoadsOf(animal, Young));
        return outfit;

        void Add(int part, int model) => outfit.Add(() => AssetLoad.CharacterSkinLoad(tribe, gender, vagabond, part, model));
    }

    void FreeHeadSkin() => PCCache_DestroyItem(HeadPart);
    void FreeBodySkin() => PCCache_DestroyItem(BodyPart);
    void FreeFootSkin() => PCCache_DestroyItem(FootPart);
    void FreeCapeSkin() => PCCache_DestroyItem(CapePart);
    void FreeWeapon() => PCCache_DestroyItem(WeaponPart);
    void FreeDeco1() => PCCache_DestroyItem(HatPart);
    void FreeDeco2() => PCCache_DestroyItem(Deco2Part);
    void FreeMask() => PCCache_DestroyItem(MaskPart);
    void FreeCostume() => PCCache_DestroyItem(CostumePart);
    void FreeCastleCostume() => PCCache_DestroyItem(CastleCostumePart);

    void LoadHeadSkin()
    {
        if (IsHeadOfCostume || IsCastleCostumeShown) FreeHeadSkin();
        else Wear(HeadPart, AvatarInfo.mHead, () => LoadPart(1, AvatarInfo.mHead));
        Limb.MatchBeard(Worn(FacePart), AvatarInfo.mHead);
        SetHair();
    }

    /// <summary>Shows the body: without clothes there is still one.</summary>
    void LoadBodySkin()
    {
        if (WearsCostume) FreeBodySkin();
        else Wear(BodyPart, AvatarInfo.mEquipInfo[BodyPart].mIndex, () => LoadPart(3, ModelOf(BodyPart)));
    }

    void LoadFootSkin()
    {
        if (WearsCostume) FreeFootSkin();
        else Wear(FootPart, AvatarInfo.mEquipInfo[FootPart].mIndex, () => LoadPart(4, ModelOf(FootPart)));
    }

    void LoadCapeSkin()
    {
        if (WearsCostume || AvatarInfo.mCapeViewState != 0) FreeCapeSkin();
        else WearItem(CapePart, AvatarInfo.mEquipInfo[CapePart].mIndex, part: 10);
        SetCapeActive(Worn(Deco2Part) is null);
    }

    /// <summary>The part of a character that its weapon is.</summary>
    int WeaponKind => AvatarInfo.mWeapon is 1 or 2 ? 4 + AvatarInfo.mWeapon : 7;

    void LoadWeapon()
    {
        WearItem(WeaponPart, AvatarInfo.mEquipInfo[WeaponPart].mIndex, WeaponKind);
        SetWeaponEffect();
    }

    public void SetWeaponEffect() => mWeaponEffectPos.OrNull()?.WeaponEffect(AvatarInfo.mTribe, AvatarInfo.mWeapon, ref AvatarInfo.mEquipInfo);

    /// <summary>Puts on the hat.</summary>
    void LoadDeco1()
    {
        if (IsHeadOfCostume || IsCastleCostumeShown && !IsVagabond) FreeDeco1();
        else WearItem(HatPart, AVATAR_EXTENSIONS.GetDeco1HatModel(ref AvatarInfo), part: 15);
        SetHair();
    }

    /// <summary>Puts on what people carry on their backs at a festival, where a cape would be in the way.</summary>
    void LoadDeco2()
    {
        var model = ModelOf(Deco2Part);
        if (model == 0) FreeDeco2();
        else Wear(Deco2Part, AvatarInfo.mEquipInfo[Deco2Part].mIndex,
            () => AssetLoad.CreateCharacterEventSkinLoad(AvatarInfo.mTribe[0], AvatarInfo.mGender, -1, model));
        SetCapeActive(Worn(Deco2Part) is null);
    }

    void LoadMask()
    {
        if (IsHeadOfCostume || IsCastleCostumeShown) FreeMask();
        else WearItem(MaskPart, AvatarInfo.mEquipInfo[EquipSlot.Mask].mIndex, part: 15);
        SetHair();
    }

    /// <summary>Puts the costume in the place of the clothes. Without one they come back.</summary>
    void LoadCostume()
    {
        if (Worn(CastleCostumePart) is null && IsCostumeShown) WearItem(CostumePart, AvatarInfo.mEquipInfo[CostumePart].mIndex, part: 16);
        else FreeCostume();
        LoadFootSkin();
        LoadBodySkin();
        LoadCapeSkin();
        LoadHeadSkin();
        LoadDeco1();
        LoadMask();
    }

    int CastleCostumeModel => UtilitySetting.SiegeCostumeOf(AvatarInfo.mGuildMemberRole == GuildRole.Master);

    /// <summary>Puts on what the defenders of a castle wear. It covers everything but a vagabond's hat.</summary>
    void LoadCastleCostume()
    {
        if (IsCastleCostumeShown) Wear(CastleCostumePart, AvatarInfo.mCastleCostumeState, () => LoadPart(16, CastleCostumeModel));
        else FreeCastleCostume();
        LoadCostume();
    }

    /// <summary>Shows the hair that hat and mask leave: a hat covers the hair and brings what it leaves free, a mask alone does not.</summary>
    public void SetHair()
    {
        var hat = AvatarInfo.mEquipInfo[HatPart].mIndex;
        var isCovered = IsVagabond || hat != 0;
        SetHeadActive(!isCovered);
        Limb.ShowHair(Worn(MaskPart), isCovered && !IsVagabond && ModelOfItem(hat) == 0);
    }

    public void SetHeadActive(bool val) => Worn(HeadPart)?.IsActive = val;

    public void SetCapeActive(bool val) => Worn(CapePart)?.IsActive = val;

    /// <summary>Shows a piece of equipment that has just changed.</summary>
    /// <param name="tEquipInfoIndex">Its place among the equipment; 16 stands for the costume of the castle's defenders.</param>
    public void ResetForceEquipment(int tEquipInfoIndex)
    {
        if (IsRidazEv) return;
        switch (tEquipInfoIndex)
        {
            case PetPart: FreePet(); LoadPet(); break;
            case CapePart: FreeCapeSkin(); LoadCapeSkin(); break;
            case BodyPart: FreeBodySkin(); LoadBodySkin(); break;
            case WeaponPart: FreeWeapon(); LoadWeapon(); HoldWeapon(); break;
            case FootPart: FreeFootSkin(); LoadFootSkin(); break;
            case AnimalPart: ConditionalSummonAnimal(); break;
            case CostumePart: FreeCostume(); LoadCostume(); break;
            case HatPart: FreeDeco1(); LoadDeco1(); break;
            case Deco2Part: FreeDeco2(); LoadDeco2(); break;
            case EquipSlot.Mask: FreeMask(); LoadMask(); break;
            case CastleCostumePart: FreeCastleCostume(); LoadCastleCostume(); break;
        }
        if (tEquipInfoIndex is >= 2 and <= 6 or 8) SetSuperPowerEffect();
        SetWeaponEffect();
    }

    /// <summary>Puts the weapon in the hand. Each has its own way to stand, to run and to be struck.</summary>
    void HoldWeapon()
    {
        var index = ActionInfo.mIndex;
        var first = index switch
        {
            >= StandsArmed and < Runs => StandsArmed,
            >= RunsArmed and < Draws => RunsArmed,
            >= Blocks and < Thrown => Blocks,
            _ => 0,
        };
        if (first != 0 && OfWeapon(first) != index) CHANGE_ACTION(OfWeapon(first), true, false, false, false, 0);
    }
}
