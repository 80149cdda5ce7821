namespace Vantor.Game;

/// <summary>Marks the player's target on the ground: one mark for friends, one for enemies.</summary>
public sealed partial class PickEffect
{
    /// <param name="pickType">0 none, 1 a friend, 2 an enemy.</param>
    public void AttachPickEffect(int pickType, int objIndex, int uniqueNumber, SceneObject? target) { }
}
