/*
 * Gives callers the character info view, null until it is assigned.
 */
namespace Vantor.Game;

/// <summary>What characters call.</summary>
public sealed partial class UIInGame
{
    public UIInGameCharacterInfo? UICharacterInfo;

    public void OnClickAutoCombat() { }
}
