namespace Vantor.Game;

/// <summary>The corner of the map around the player's character.</summary>
public sealed partial class UIInGameMiniMap : Component
{
    public void ResetPosition(Vector3 terrainSize) { }
    public bool GetEmptyEnemyPoint(int enemyIndex) => false;
    public void UpdateEnemyPoint(int enemyIndex, Vector3 position) { }
    public void SetActiveEnemyPoint(int enemyIndex) { }
    public void ResetEnemyPoint(int enemyIndex) { }
}
