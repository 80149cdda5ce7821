namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class PlayerActor
{
    // steering and pursuit
    public bool INPUT_FOR_STOP() => false;
    public bool INPUT_FOR_MOVE() => false;
    public void CHECK_AUTO_MOVE_STOP() { }
    public void PROCESS_FOR_IDLE() { }
    public void PROCESS_FOR_RUN(float tTime) { }

    // fights
    public void PROCESS_FOR_NORMAL_ATTACK_HIT(int tNormalAttackSort) { }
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
