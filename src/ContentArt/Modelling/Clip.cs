namespace Vantor.ContentArt.Modelling;

/// <summary>A motion of a model's nodes. Keys that a straight line between their neighbours replaces are not written.</summary>
public sealed class Clip(string name)
{
    /// <summary>The keys of a node's places, turns and sizes; each may be empty. Times are seconds.</summary>
    public sealed class Track
    {
        public SortedDictionary<float, Vector3> Positions = [];
        public SortedDictionary<float, Quaternion> Rotations = [];
        public SortedDictionary<float, Vector3> Scales = [];
    }

    public string Name => name;

    /// <summary>
    /// What follows the last key: "once" stays in the last pose, "loop" starts anew, "pingpong" turns round, "hold" runs on in the last pose.
    /// </summary>
    public string Wrap = "once";

    public Dictionary<ModelNode, Track> Tracks = [];

    public Track this[ModelNode node] => Tracks.TryGetValue(node, out var track) ? track : Tracks[node] = new();
}
