/*
 * Keeps the renderers of the zone's trees, picked by name, and switches drawing and shadows on
 * them separately. Init fills the list through CollectTrees, except in zone 45, and the player's
 * shadow option is applied at once. Logic then shows or hides each tree by its distance from the
 * player.
 */
namespace Vantor.Game;

/// <summary>The trees of a zone. They are many: far ones are not drawn, and the player decides whether they throw shadows.</summary>
public sealed partial class S13_MAP_OBJECT
{
    const float TreeRange = 100;

    public List<MeshRenderer> trees = [];

    void CollectTrees()
    {
        trees.Clear();
        Object.GetAllBelow(trees);
        trees.RemoveAll(static renderer => !renderer.Object.Name.Contains("Tree") && !renderer.Object.Name.Contains("tree"));
        ResetTreeShadowCastState(OptionData.Instance.OptionSetting.GetEnableShadow());
    }

    public void ResetTreeShadowCastState(bool shadowCastState)
    {
        foreach (var tree in trees) setActiveEnableShadow(tree.Object, shadowCastState);
    }

    public void setActiveEnableShadow(SceneObject? obj, bool isShadowEnable)
    {
        if (!obj.Exists()) return;
        // Reaches the renderers below the tree too, even those whose own names would not have put
        // them in the list.
        foreach (var renderer in obj.GetAllBelow<MeshRenderer>()) renderer.CastsShadow = isShadowEnable;
    }

    public void Logic(float tTime)
    {
        // Without a player there is nothing to measure from, and the trees stay as they were.
        if (InGameManager.Instance?.Players[0] is not { } player) return;
        var place = player.GetCoord1();
        foreach (var tree in trees)
            setActiveRenderTree(Vector3.DistanceSquared(tree.Object.Position, place) <= TreeRange * TreeRange, tree);
    }

    public void setActiveRenderTree(bool isActive, MeshRenderer? mr)
    {
        if (mr.Exists()) mr.IsEnabled = isActive;
    }
}
