namespace Vantor.Game;

/// <summary>Puts one object below another, at a place of its own.</summary>
public static class VynGlue
{
    public static void AttachChild(SceneObject child, SceneObject? parent) =>
        AttachChild(child, parent, Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static void AttachChild(SceneObject child, SceneObject? parent, Vector3 pos, Quaternion rot, Vector3 scale)
    {
        child.SetParent(parent, keepWorldPlacement: false);
        child.SetLocal(pos, rot, scale);
    }
}
