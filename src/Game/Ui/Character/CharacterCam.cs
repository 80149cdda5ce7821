namespace Vantor.Game;

/// <summary>The character's model in its window.</summary>
public sealed partial class CharacterCam : Component
{
    public void SetActiveCharacterCamera1(bool isActive) => Object.IsActive = isActive;
}
