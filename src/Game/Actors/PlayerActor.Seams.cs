namespace Vantor.Game;

/// <summary>What the world and the handlers of replies call already. Each moves to the file of its subject when it is built.</summary>
public sealed partial class PlayerActor
{
    /// <summary>The parts of the model, which are hidden while the camera is inside it.</summary>
    public SceneObject? mPartsBase;

    // every frame
    public void updateForOutLawStateForNameLabel() { }
    public void updateForHeadHudFollowing() { }
    public void updateForRootEffectFollowing() { }
    public void ActivateBuffEffects(int flag, bool val) { }
    public void SetLODLevel(int level) { }
    public void ActivatePartsBase(bool val) { }

    // name plate
    public bool IsActiveLockOnIcon() => false;
    public void SetActiveLockOnIcon(bool isActive) { }
    public void VisibleUIInfo(bool isVisible) { }
    public void ActivateUIInfo(int flag, bool val) { }
    public void Set_GuildIcon() { }
    public void RefreshSiegeHUDUI() { }

    // what messages change
    public void HitEffect(int tDamage) { }
    public void LevelUpAndDown(int type) { }
    public void PetLevelUpFX() { }
    public void ResetLockAndFreeSkill() { }
    public void ResetForceEquipment(int tEquipInfoIndex) { }
    public void OnRidazEvVisibleChange() { }
    public void ConditionalSummonAnimal() { }
    public void VanishAnimal() { }
    public void LoadVehicle_Saddle() { }
    public void LoadVehicle_EquipImproveEffect() { }
    public void SetChangeWEAPONIDLE() { }
}
