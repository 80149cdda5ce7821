namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class PlayerActor
{
    // what a character does by itself
    void MoveAutomatically(float tTime) { }                              // along way points

    // ways and potions
    public void CheckZoneMove() { }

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
