namespace Vantor.Game;

/// <summary>
/// Sets a model's level of detail by its distance to the play camera. Each model looks only once in a few frames, and
/// they take turns.
/// </summary>
public sealed class VynAutomaticLOD : DetailLevels<VynAutomaticLOD>
{
    const int MAX_LOD_CHECKS_PER_FRAME = 4, MAX_FRAME_CHECK_LOOP = 15;

    /// <summary>The next free turn to look: its frame, and how many models have that one already.</summary>
    static int sCurrentFrameCheckIndex, sCurrentCheckIndex;

    /// <summary>The distances at which the levels from 1 on begin, in ascending order.</summary>
    public float[] LODDist = [];

    int _FrameToCheck;

    protected override void Created()
    {
        if (!ParentLOD.Exists()) TakeTurn();
        base.Created();
    }

    void TakeTurn()
    {
        _FrameToCheck = sCurrentFrameCheckIndex;
        if (++sCurrentCheckIndex < MAX_LOD_CHECKS_PER_FRAME) return;
        sCurrentCheckIndex = 0;
        sCurrentFrameCheckIndex = (sCurrentFrameCheckIndex + 1) % MAX_FRAME_CHECK_LOOP;
    }

    public void SetEnabled(bool isEnabled) => IsEnabled = isEnabled;

    protected override void Step()
    {
        if (LODDist.Length == 0 || Clock.Frame % MAX_FRAME_CHECK_LOOP != _FrameToCheck || ParentLOD.Exists()) return;
        if (InGameManager.Instance?.MainCamObj is { } camera)
            SetLOD(LevelAt(Vector3.DistanceSquared(Object.Position, camera.CachedTransform.Position)));
    }

    int LevelAt(float distanceSquared)
    {
        for (var i = LODDist.Length - 1; i >= 0; i--)
        {
            var begin = LODDist[i];
            if (distanceSquared <= begin * begin) continue;
            var isOnTheEdge = distanceSquared <= (begin + 1) * (begin + 1);       // then it stays as it is and does not flicker
            return isOnTheEdge ? Math.Clamp(PrevLODLevel, i, i + 1) : i + 1;
        }
        return 0;
    }
}
