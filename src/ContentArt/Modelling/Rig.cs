namespace Vantor.ContentArt.Modelling;

/// <summary>
/// The bones of a creature by name, each given by the place of its joint in the model. While at rest every bone's axes
/// are the model's own, so a turn means the same for all of them.
/// </summary>
public sealed class Rig
{
    readonly record struct Bone(string Name, int Parent, Vector3 Joint);

    readonly List<Bone> bones = [];
    readonly Dictionary<string, int> places = [];

    public int Count => bones.Count;

    /// <summary>The number of a bone in the rig, to which corners are bound.</summary>
    public int this[string name] =>
        places.TryGetValue(name, out var place) ? place : throw new ArgumentException($"The rig has no bone \"{name}\"");

    public string Name(int bone) => bones[bone].Name;

    /// <summary>The number of a bone's parent, -1 for a root.</summary>
    public int Parent(int bone) => bones[bone].Parent;

    public Vector3 Joint(int bone) => bones[bone].Joint;

    public Vector3 Joint(string name) => bones[this[name]].Joint;

    public Rig Add(string name, string? parent, Vector3 joint)
    {
        places.Add(name, bones.Count);
        bones.Add(new(name, parent is null ? -1 : this[parent], joint));
        return this;
    }

    /// <summary>
    /// Shares a point among some bones by how near it is to them. Each bone reaches from its joint to those of its children
    /// among the given ones. A greater sharpness narrows the zone where two of them mix.
    /// </summary>
    public BoneShares Near(Vector3 point, float sharpness, params ReadOnlySpan<string> among)
    {
        var chosen = new List<int>();
        foreach (var name in among) chosen.Add(this[name]);

        return BoneShares.Of(chosen.Select(bone =>
        {
            var distance = Vector3.Distance(point, bones[bone].Joint);
            foreach (var child in chosen.Where(child => bones[child].Parent == bone))
                distance = Math.Min(distance, ToSegment(point, bones[bone].Joint, bones[child].Joint));
            return (bone, MathF.Pow(Math.Max(distance, 1e-3f), -sharpness));
        }).ToArray());
    }

    static float ToSegment(Vector3 point, Vector3 from, Vector3 to)
    {
        var line = to - from;
        var share = Math.Clamp(Vector3.Dot(point - from, line) / Math.Max(line.LengthSquared(), 1e-9f), 0, 1);
        return Vector3.Distance(point, from + line * share);
    }

    /// <summary>New nodes for all bones, in the rig's order and hung under each other; the first one is the root.</summary>
    public ModelNode[] Build()
    {
        var nodes = bones.Select(bone => new ModelNode(bone.Name)).ToArray();
        for (var i = 0; i < nodes.Length; i++)
        {
            var (_, parent, joint) = bones[i];
            nodes[i].Position = parent < 0 ? joint : joint - bones[parent].Joint;
            if (parent >= 0) nodes[parent].Add([nodes[i]]);
        }
        return nodes;
    }

    /// <summary>
    /// New nodes for only those bones that some sketches need, and for the ones above them. The sketches' corners are bound
    /// anew, to places in this smaller rig.
    /// </summary>
    public ModelNode[] BuildFor(params ReadOnlySpan<MeshSketch> sketches)
    {
        var needed = new SortedSet<int> { 0 };
        foreach (var sketch in sketches)
            foreach (ref var corner in sketch.Corners)
                foreach (var (bone, _) in corner.Bones.All)
                    for (var above = bone; above >= 0 && needed.Add(above); above = bones[above].Parent) ;

        var kept = needed.ToList();
        foreach (var sketch in sketches)
            foreach (ref var corner in sketch.Corners)
                corner.Bones = BoneShares.Of(corner.Bones.All.Select(entry => (kept.IndexOf(entry.Bone), entry.Weight))
                    .ToArray());

        var all = Build();
        foreach (var node in all) node.Children.RemoveAll(child => !needed.Contains(this[child.Name]));
        return [.. kept.Select(bone => all[bone])];
    }
}
