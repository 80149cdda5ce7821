using Part = Vantor.Game.NewCharacterModel.Part;

namespace Vantor.Game;

/// <summary>Buttons for hair, face and weapon of a new character, and the character itself.</summary>
public sealed class CharPreset : Component
{
    const int Sapa = 1, Magyo = 2;                               // tribes, from 0
    const int Trousers = 21;                                     // what the people of all tribes wear at first
    const int HairOnPage = 4;

    static readonly int[] robes = [21, 25, 44];                  // what each tribe's people wear at first

    public Button?[] ArrSpHair = [], ArrSpFace = [], ArrSpWeapon = [];
    public SceneObject?[] ArrHairSet = [];
    public SceneObject?[] SelectHairSpr = [], SelectFaceSpr = [], SelectWeaponSpr = [];

    readonly NewCharacterModel model;
    int currSelectTribeIndex;

    public CharPreset() => model = new(this);

    /// <summary>The gender that is chosen: 0 for a man.</summary>
    public int CurrSelectGenderIndex { get; private set; } = -1;

    /// <summary>The hair that is chosen, from 1, like the next two.</summary>
    public int CurrSelectHairIndex { get; private set; } = 1;

    public int CurrSelectFaceIndex { get; private set; } = 1;
    public int CurrSelectWeaponIndex { get; private set; } = 1;

    public void Reset()
    {
        ClearChar3DModel();
        CurrSelectGenderIndex = -1;
    }

    public void ClearChar3DModel() => model.Clear();

    protected override void Destroyed() => ClearChar3DModel();

    /// <summary>Begins anew with a tribe and a gender.</summary>
    public void SetPresets(int tribe, int gender)
    {
        PresetPictures.ShowHair(ArrSpHair, tribe + 1, gender + 1);
        PresetPictures.ShowFaces(ArrSpFace, tribe + 1, gender + 1);
        PresetPictures.ShowWeapons(ArrSpWeapon, tribe + 1);
        (currSelectTribeIndex, CurrSelectGenderIndex) = (tribe, gender);

        model.Begin(tribe, gender);
        model.Put(Part.Body, 3, robes[tribe]);
        model.Put(Part.Legs, 4, Trousers);
        Choose(hair: 1, face: 1, weapon: tribe == Sapa ? 2 : 1);
        model.Welcome();
    }

    /// <summary>Takes up looks that were chosen before.</summary>
    public void Choose(int hair, int face, int weapon)
    {
        (CurrSelectHairIndex, CurrSelectFaceIndex, CurrSelectWeaponIndex) = (hair, face, weapon);
        model.Put(Part.Hair, 1, hair);
        model.Put(Part.Face, 2, face);
        PutWeapon();
        ShowPage(hair > HairOnPage ? 1 : 0);
        ShowWhole();
    }

    /// <summary>Shows what a tribe's people look like, in their land.</summary>
    public void SetPreset_TribeSelect(int tribe, int gender)
    {
        SetPresets(tribe, gender);
        TitleController.Instance?.ChangeTribeBG(tribe);
    }

    /// <summary>Puts the weapon into the hand, where it is tried at once.</summary>
    void PutWeapon()
    {
        model.Put(Part.Weapon, CurrSelectWeaponIndex + 4, currSelectTribeIndex == Magyo ? 44 : 21);
        model.Demeanour.TryWeapon(CurrSelectWeaponIndex);
        UIController.Screen<CHARCREATEPanelUI>()?.SetCurrSelectWeaponDesc(CurrSelectWeaponIndex);
    }

    /// <summary>Shows the head from near and from both sides, as hair or face was chosen.</summary>
    void ShowHead()
    {
        model.Demeanour.ShowFace();
        ShowWhole();
        CHARCREATEPanelUI.CharacterCam?.ShowFace();
    }

    void ShowWhole()
    {
        Mark();
        if (model.Body is not { } body) return;
        CHARCREATEPanelUI.CharacterCam?.LookAt(body);
        CHARCREATEPanelUI.CharacterCam?.ShowWhole();
    }

    void Mark()
    {
        Mark(SelectHairSpr, CurrSelectHairIndex);
        Mark(SelectFaceSpr, CurrSelectFaceIndex);
        Mark(SelectWeaponSpr, CurrSelectWeaponIndex);
    }

    static void Mark(SceneObject?[] frames, int chosen)
    {
        for (var i = 0; i < frames.Length; i++) frames[i]?.IsActive = i == chosen - 1;
    }

    public void OnClickSelect_HAIR_Preset_Num1() => ChooseHair(1);
    public void OnClickSelect_HAIR_Preset_Num2() => ChooseHair(2);
    public void OnClickSelect_HAIR_Preset_Num3() => ChooseHair(3);
    public void OnClickSelect_HAIR_Preset_Num4() => ChooseHair(4);
    public void OnClickSelect_HAIR_Preset_Num5() => ChooseHair(5);
    public void OnClickSelect_HAIR_Preset_Num6() => ChooseHair(6);
    public void OnClickSelect_HAIR_Preset_Num7() => ChooseHair(7);

    void ChooseHair(int hair)
    {
        if (hair == CurrSelectHairIndex) return;
        CurrSelectHairIndex = hair;
        model.Put(Part.Hair, 1, hair);
        ShowHead();
    }

    public void OnClickSelect_FACE_Preset_Num1() => ChooseFace(1);
    public void OnClickSelect_FACE_Preset_Num2() => ChooseFace(2);
    public void OnClickSelect_FACE_Preset_Num3() => ChooseFace(3);

    void ChooseFace(int face)
    {
        if (face == CurrSelectFaceIndex) return;
        CurrSelectFaceIndex = face;
        model.Put(Part.Face, 2, face);
        ShowHead();
    }

    public void OnClickSelect_WEAPON_Preset_Num0() => ChooseWeapon(1);
    public void OnClickSelect_WEAPON_Preset_Num1() => ChooseWeapon(2);
    public void OnClickSelect_WEAPON_Preset_Num2() => ChooseWeapon(3);

    void ChooseWeapon(int weapon)
    {
        if (weapon == CurrSelectWeaponIndex) return;
        CurrSelectWeaponIndex = weapon;
        PutWeapon();
        ShowWhole();
    }

    /// <summary>Turns to the other page of hair.</summary>
    public void OnClick_Arrow() => ShowPage(ArrHairSet.FirstOrDefault() is { IsActive: true } ? 1 : 0);

    void ShowPage(int page)
    {
        for (var i = 0; i < ArrHairSet.Length; i++) ArrHairSet[i]?.IsActive = i == page;
    }
}
