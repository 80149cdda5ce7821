namespace Vantor.Game;

/// <summary>Takes the second weapon into the hand.</summary>
public sealed partial class UISecondaryWeaponSet : Component
{
    public void Reset() { }
}
