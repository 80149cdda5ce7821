namespace Vantor.Game;

/// <summary>Feeds pets or soul animals to another one.</summary>
public sealed partial class UIConsumePetAndAnimalPopup : Component
{
    /// <param name="type">1 for the pet, 2 for the soul animal.</param>
    public void Init(int type) { }
}
