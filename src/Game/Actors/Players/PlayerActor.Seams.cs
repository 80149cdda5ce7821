namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class PlayerActor
{
    // what a character does by itself
    void DecideWhenIdle() { }                                            // the rest of PROCESS_FOR_IDLE
    void MoveAutomatically(float tTime) { }                              // along way points
    public bool DO_SKILL(int tSkillIndex, bool tCheckMessageState, bool tCheckPresentTarget, int tLimitAttackObjectNum) => false;
    public bool DO_REGION_ATTACK_SKILL(int tSkillIndex) => false;

    // fights
    public void LevelUpAndDown(int type) { }

    // ways and potions
    public void CheckZoneMove() { }
    public void CheckLifeAutoDrinkPotion() { }

    // clothes and companions
    public void updateForRootEffectFollowing() { }
    public void PetLevelUpFX() { }
    public void ResetForceEquipment(int tEquipInfoIndex) { }
    public void OnRidazEvVisibleChange() { }
    public void ConditionalSummonAnimal() { }
    public void VanishAnimal() { }
    public void LoadVehicle_Saddle() { }
    public void LoadVehicle_EquipImproveEffect() { }
}
