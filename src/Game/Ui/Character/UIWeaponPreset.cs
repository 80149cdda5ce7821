using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The three kinds of weapons of the character's people. The one in hand is marked: each has skills and keys of its own.</summary>
public sealed class UIWeaponPreset : Component
{
    static readonly string[][] kinds =
    [
        ["UI_ICON_WEAPON_JUNGPA_GUM", "UI_ICON_WEAPON_JUNGPA_DO", "UI_ICON_WEAPON_JUNGPA_KWON"],
        ["UI_ICON_WEAPON_SAPA_SSANGKEUK", "UI_ICON_WEAPON_SAPA_TAEDO", "UI_ICON_WEAPON_SAPA_BEEPA"],
        ["UI_ICON_WEAPON_MAGYO_BAKDO", "UI_ICON_WEAPON_MAGYO_JANGCHANG", "UI_ICON_WEAPON_MAGYO_GUMKANGJU"],
    ];

    public Sprite?[] CheckMarkSpr = [];

    /// <summary>The picture of the weapon itself, over that of its kind.</summary>
    public Sprite?[] WeaponSpr = [];

    public Sprite?[] SelectWeaponSpr = [], defaultWeaponSpr = [];

    public void Initialize()
    {
        setDefaultWeaponSprSet();
        SelectWeaponPresetData(0);
    }

    void setDefaultWeaponSprSet()
    {
        var ofPeople = kinds[GetMyTribe() is (2 or 3) and var tribe ? tribe - 1 : 0];
        for (var i = 0; i < defaultWeaponSpr.Length && i < ofPeople.Length; i++) defaultWeaponSpr[i]?.SpriteName = ofPeople[i];
    }

    /// <summary>Marks the kind in hand, whichever is asked for.</summary>
    public void SelectWeaponPresetData(int currSelectWeaponPresetIndex)
    {
        var (weapon, inHand) = (CurrentAvatar.mEquipInfo[EquipSlot.Weapon].mIndex, CurrentAvatar.mWeapon - 1);
        for (var i = 0; i < WeaponSpr.Length; i++)
        {
            setWeaponSprs(i, weapon, i == inHand);
            setCheckMarkSprs(i, i == inHand);
            setSelectWeaponSprs(i, i == inHand);
        }
    }

    public void setWeaponSprs(int index, int weaponIndex, bool isActive)
    {
        if (isActive) WeaponSpr.ElementAtOrDefault(index)?.SpriteName = IconOfItem(weaponIndex);
        SET_ACTIVE_GAMEOBJECT(isActive, WeaponSpr.ElementAtOrDefault(index));
    }

    public void setCheckMarkSprs(int index, bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, CheckMarkSpr.ElementAtOrDefault(index));

    public void setSelectWeaponSprs(int index, bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, SelectWeaponSpr.ElementAtOrDefault(index));

    // Does nothing: the weapon in hand decides, and touching another kind changes nothing.
    public void OnClickWeaponPreset_1() { }
    public void OnClickWeaponPreset_2() { }
    public void OnClickWeaponPreset_3() { }
}
