namespace Vantor.Game;

/// <summary>The looks of a monster that is a building: whole, and battered once half of its life is gone.</summary>
public sealed class EnemyMeshObject : Component
{
    public SceneObject[] fullHP = [], halfHP = [];
}
