/*
 * Shows the new character in finer clothes and lets the player try three skills of its weapon.
 * SetChacterData clears the former model, builds one from the chosen looks and turns the camera to
 * it. The motion buttons then act on that model, which is cleared again when the component is
 * destroyed.
 */
using Part = Vantor.Game.NewCharacterModel.Part;

namespace Vantor.Game;

/// <summary>What a new character may become: dressed better, with three motions of its weapon.</summary>
public sealed class CharPreview : Component
{
    const int FinerClothes = 44;

    public SceneObject?[] SelectIconSpr = [];

    readonly NewCharacterModel model;

    public CharPreview() => model = new(this);

    public void Intialize()
    {
        ClearCharacterModel();
        // No icon has the place -1, so all marks go out.
        Mark(-1);
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void ClearCharacterModel() => model.Clear();

    protected override void Destroyed() => ClearCharacterModel();

    /// <summary>
    /// Tribe and gender count from 0; hair, face and weapon count from 1.
    /// </summary>
    public void SetChacterData(int tribeIndex, int genderIndex, int hairIndex, int faceIndex, int weaponIndex)
    {
        Intialize();
        model.Begin(tribeIndex, genderIndex);
        model.Put(Part.Hair, 1, hairIndex);
        model.Put(Part.Face, 2, faceIndex);
        model.Put(Part.Body, 3, FinerClothes);
        model.Put(Part.Legs, 4, FinerClothes);
        // Weapons 1 to 3 become 5 to 7 here, as in CharPreset; with any other number no weapon is
        // put on.
        if (weaponIndex is >= 1 and <= 3) model.Put(Part.Weapon, weaponIndex + 4, FinerClothes);
        model.Welcome();
        model.Glorify();
        model.Demeanour.TryWeapon(weaponIndex);
        if (model.Body is not { } body) return;
        CHARCREATEPanelUI.CharacterCam?.LookAt(body);
        CHARCREATEPanelUI.CharacterCam?.ShowWhole();
    }

    public void OnClick_MOTION_NUM_1() => Play(0);
    public void OnClick_MOTION_NUM_2() => Play(1);
    public void OnClick_MOTION_NUM_3() => Play(2);

    /// <summary>Shows one of the last skills that the weapon teaches.</summary>
    void Play(int motion)
    {
        Mark(motion);
        // The three buttons try skills 7, 8 and 9.
        model.Demeanour.TrySkill(7 + motion);
    }

    void Mark(int chosen)
    {
        for (var i = 0; i < SelectIconSpr.Length; i++) SelectIconSpr[i]?.IsActive = i == chosen;
    }
}
