/*
 * Sorts the curves of one path by what they change, once per clip, so that ClipPose reads slots in
 * each frame and compares no names.
 */
namespace Vantor.Engine;

/// <summary>All that a clip changes on one object.</summary>
sealed class ClipTrack
{
    public ClipTrack(string path, IEnumerable<ClipCurve> curves)
    {
        Path = path;
        var members = new List<ClipCurve>();
        foreach (var curve in curves)
            switch (curve.Value)
            {
                // Of two curves for the same slot the later one counts, whereas Members keeps
                // both.
                case "At": Position = curve; break;
                case "Turn": Angles = curve; break;
                case "Rotation": Rotation = curve; break;
                case "Scale": Scale = new() { Keys = curve.Keys.AsScales(), Ease = curve.Ease }; break;
                case "Active": Activity = curve; break;
                default: members.Add(curve); break;
            }
        Members = [.. members];
    }

    public string Path { get; }

    public ClipCurve? Position { get; }
    /// <summary>
    /// Passed over by ClipPose when there is a Rotation too.
    /// </summary>
    public ClipCurve? Angles { get; }
    public ClipCurve? Rotation { get; }
    public ClipCurve? Scale { get; }
    public ClipCurve? Activity { get; }

    /// <summary>The curves of components' fields and properties.</summary>
    public ClipCurve[] Members { get; }

    /// <summary>
    /// Activity does not count: a track with "Active" alone leaves position, rotation and scale
    /// untouched.
    /// </summary>
    public bool IsPlacing => Position is not null || Angles is not null || Rotation is not null || Scale is not null;
}
