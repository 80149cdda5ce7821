namespace Vantor.Engine;

/// <summary>Where a ray meets a collider first.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}
