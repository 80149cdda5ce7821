namespace Vantor.ContentArt.Modelling;

/// <summary>The turns and places of all bones of a rig within their parents, at one moment.</summary>
public sealed record BonePoses(Quaternion[] Turns, Vector3[] Places)
{
    /// <summary>
    /// The sizes of bones against those at rest, by their places in the rig; each of them stands in all frames of a clip or in none.
    /// </summary>
    public Dictionary<int, Vector3> Sizes { get; } = [];

    /// <summary>
    /// Makes a clip's frames follow each other without a jump: turns take the short way, and the end of a loop is bent to meet its beginning.
    /// </summary>
    public static void Join(BonePoses[] frames, bool isLoop)
    {
        var last = frames.Length - 1;
        for (var bone = 0; bone < frames[0].Turns.Length; bone++)
        {
            for (var frame = 1; frame <= last; frame++)
                if (Quaternion.Dot(frames[frame].Turns[bone], frames[frame - 1].Turns[bone]) < 0)
                    frames[frame].Turns[bone] = -frames[frame].Turns[bone];
            if (!isLoop) continue;

            var gap = frames[0].Turns[bone] * Quaternion.Inverse(frames[last].Turns[bone]);
            if (gap.W < 0) gap = -gap;
            for (var frame = 1; frame <= last; frame++)
                frames[frame].Turns[bone] = Quaternion.Normalize(
                    Quaternion.Slerp(Quaternion.Identity, gap, (float)frame / last) * frames[frame].Turns[bone]);
        }
    }
}
