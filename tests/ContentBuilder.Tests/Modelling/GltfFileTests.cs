/*
 * Checks the meshes of MeshSketch and what GltfFile makes of them. The first test writes a reed
 * with bones, a leaf and a motion, reads it back with SharpGLTF and compares the parts. The second
 * measures the volume of basic shapes through Holds, which also shows whether their faces look
 * outwards.
 */
using SharpGLTF.Schema2;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentBuilder.Tests.Modelling;

public class GltfFileTests
{
    [Fact]
    public void A_bending_reed_keeps_its_bones_motion_and_surfaces()
    {
        var rig = new Rig().Add("Root", null, Vector3.Zero).Add("Tip", "Root", new(0, 1, 0));
        var leaf = new Surface("Leaf") { Texture = "leaf.png", HasHoles = true };
        // The height decides over the bones: a point at 0 follows Root, one at 1 is shared half
        // and half, and one at 2, where the leaf is, follows Tip.
        var reed = MeshSketch.Cylinder(0.1f, 2, 6).Paint(new Color(0.2f, 0.4f, 0.1f))
            .Add(MeshSketch.Plate(0.5f, 0.5f).Cover(leaf).Move(0, 2, 0))
            .Bind(p => BoneShares.Between(0, 1, p.Y / 2));
        var bones = rig.Build();
        var root = new ModelNode("Reed") { Attributes = { ["With"] = "Sway" } }.Add(bones[0]).Add("Shape", reed, bones);
        var sway = new Clip("Sway") { Wrap = "loop" };
        // Only the key at 2 is turned, by one radian. No inner key lies on the line between its
        // neighbours, so leaving one out would change the motion and all five must come back.
        for (var time = 0; time <= 4; time++)
            sway[bones[1]].Rotations[time] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, time is 2 ? 1 : 0);

        var file = GltfFile.Write(root, sway);
        var read = ReadContext.Create(_ => Array.Empty<byte>())
            .WithSettingsFrom(new() { Validation = SharpGLTF.Validation.ValidationMode.Skip })
            .ReadSchema2(new MemoryStream(file));

        // The same model has to give the same bytes each time it is written.
        Assert.Equal(file, GltfFile.Write(root, sway));
        Assert.Equal("Sway", (string?)read.DefaultScene.VisualChildren.Single().Extras["With"]);
        var shape = read.LogicalNodes.Single(node => node.Mesh is not null);
        Assert.Equal(["Root", "Tip"], shape.Skin.Joints.Select(joint => joint.Name));
        // Each surface becomes a primitive of its own, so the triangles are summed. The leaf,
        // added second, is the primitive with index 1.
        Assert.Equal(reed.TriangleCount, shape.Mesh.Primitives.Sum(part => part.GetTriangleIndices().Count()));
        Assert.Equal("leaf.png", shape.Mesh.Primitives[1].Material.FindChannel("BaseColor")!.Value.Texture.PrimaryImage.Name);
        Assert.Equal([0f, 1, 2, 3, 4], read.LogicalAnimations[0].Channels[0].GetRotationSampler().GetLinearKeys()
            .Select(key => key.Key));
    }

    [Fact]
    public void Shapes_are_closed_and_look_outwards()
    {
        // The expected numbers are the exact volumes: 1 * 2 * 3 for the box, pi * 0.25 * 2 for the
        // first tube. The bevel takes away so little that the limits still hold.
        Holds(6, MeshSketch.Box(1, 2, 3));
        Holds(6, MeshSketch.Box(1, 2, 3, bevel: 0.1f));
        Holds(MathF.PI, MeshSketch.Cylinder(1, 1, 32));
        Holds(MathF.PI * 4 / 3, MeshSketch.Sphere(1, 24, 16));
        Holds(MathF.PI / 2, MeshSketch.Tube([Vector3.Zero, Vector3.UnitY, new(0, 2, 0)], 0.5f, 32));
        Holds(MathF.PI / 4, MeshSketch.Tube([Vector3.Zero, -Vector3.UnitX], 0.5f, 32));
        Holds(2, MeshSketch.Slab([new(0, 0), new(1, 0), new(1, 1), new(0, 1)], 2));
        // A mirrored box is inside out unless its corners change their order too; its volume would
        // then be -1.
        Holds(1, MeshSketch.Box(1, 1, 1).Mirror());
    }

    /// <summary>
    /// Adds up the signed volumes of the tetrahedra between the origin and each triangle. Faces
    /// that look inwards count as negative, and a missing one usually spoils the sum.
    /// </summary>
    static void Holds(float volume, MeshSketch shape)
    {
        var sum = 0f;
        for (var i = 0; i < shape.Corners.Length; i += 3)
            sum += Vector3.Dot(shape.Corners[i].Position,
                Vector3.Cross(shape.Corners[i + 1].Position, shape.Corners[i + 2].Position)) / 6;
        // Leaves more room below than above, since flat sides cut into round shapes: 32 of them
        // hold about 99.4 percent of a cylinder.
        Assert.InRange(sum, volume * 0.95f, volume * 1.01f);
    }
}
