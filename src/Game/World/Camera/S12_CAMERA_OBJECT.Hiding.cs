namespace Vantor.Game;

/// <summary>
/// How the camera deals with trees, awnings and eaves before the target. As long as something is seen of it, they may stand there; else the camera
/// comes in front of them. Where it would come too near for that, it looks through them until they are out of the way. A house stays: the camera
/// comes as near to the target as the player could bring it, even into the wall, through which one sees from within.
/// </summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>Metres to each side within which something of the target must be seen.</summary>
    const float Aside = 0.15f;

    /// <summary>The objects that the camera looks through: one for each side, mostly the same.</summary>
    (SceneObject? Left, SceneObject? Right) lookedThrough;

    readonly List<Renderer> leftOut = [];

    /// <summary>
    /// How far from the target the camera can stand before what would hide it. It goes there calmly: who runs past a post is hidden for a moment only.
    /// </summary>
    float VisibleLength(Vector3 focus)
    {
        if (hidingLayers == 0) return float.PositiveInfinity;
        var eye = focus - _oldRotation.Rotate(Vector3.UnitZ) * WantedDistance;
        var aside = _oldRotation.Rotate(Vector3.UnitX) * Aside;
        if (!Physics.CastLine(focus - aside, eye, out var left, hidingLayers) || !Physics.CastLine(focus + aside, eye, out var right, hidingLayers))
        {
            LookThrough(default);
            return float.PositiveInfinity;
        }
        var (room, solids) = (Math.Min(left.Distance, right.Distance) - collisionBuffer, (left.Object, right.Object));
        var isHouse = left.Object.Layer == SceneLayer.World || right.Object.Layer == SceneLayer.World;
        var isTooNear = !isHouse && (solids == lookedThrough || room < Ahead + Math.Max(Math.Min(distance, Near), minDistance));
        LookThrough(isTooNear ? solids : default);
        return isTooNear ? float.PositiveInfinity : Math.Max(room, Nearest);
    }

    void LookThrough((SceneObject?, SceneObject?) solids)
    {
        if (solids == lookedThrough) return;
        lookedThrough = solids;
        foreach (var renderer in leftOut) renderer.IsLeftOut = false;
        leftOut.Clear();
        ModelOf(lookedThrough.Left)?.GetAllBelow(leftOut);
        ModelOf(lookedThrough.Right)?.GetAllBelow(leftOut);
        foreach (var renderer in leftOut) renderer.IsLeftOut = true;

        static SceneObject? ModelOf(SceneObject? solid) => solid?.GetAbove<Renderer>()?.Object;
    }
}
