/*
 * Writes models and clips with GltfFile, packs them into a zip archive in memory and opens it as a
 * bundle, to compare what the engine loads with numbers known from the sketch. The tests send
 * their files through Pack and then ask the bundle for them by name, without the ending of the
 * file. Static calls such as Physics.CastRay reach the engine that the field of the class has
 * started, so a runtime must live while a test runs. xunit makes a new instance for each test,
 * which gives each one its own runtime and disposes it afterwards.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;
using static Vantor.Engine.Runtime;

namespace Vantor.ContentBuilder.Tests.Modelling;

/// <summary>
/// Tests of this collection do not run beside those of others: the engine is reached through static
/// members, and a second runtime at the same time would share them.
/// </summary>
[CollectionDefinition(DisableParallelization = true)]
public sealed class OneRuntime;

/// <summary>What recipes write is what the game gets: the same shape and motion, seen in the game's own space.</summary>
[Collection(typeof(OneRuntime))]
public sealed class ModelLoadingTests : IDisposable
{
    readonly Runtime runtime = new(new() { DataFolder = Directory.CreateTempSubdirectory("vantor-test-").FullName });

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Builds a bundle from names and contents, in the order given.
    /// </summary>
    static Bundle Pack(params (string Name, byte[] Content)[] files)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory of entries when it is disposed, so this block must end
        // before the bytes are taken. An entry's stream must also be closed before the next entry
        // is created.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, content) in files)
                using (var stream = archive.CreateEntry(name).Open()) stream.Write(content);
        return Bundle.Open("test", bytes.ToArray());
    }

    [Fact]
    public void A_waving_arm_arrives_with_its_bones_surfaces_and_motion()
    {
        var rig = new Rig().Add("Shoulder", null, new(0, 1, 0)).Add("Hand", "Shoulder", new(1, 1, 0));
        var bones = rig.Build();
        // A second build gives the motion nodes of its own, so the clip can reach the model only
        // through what the two files say.
        var (moved, wave) = (rig.Build()[0], new Clip("A_001") { Wrap = "loop" });
        // A quarter turn within one second: at 0.5 s, where the test samples it, the shoulder
        // stands at 45 degrees.
        wave[moved].Rotations = new() { [0] = Quaternion.Identity, [1] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2) };
        var arm = MeshSketch.Sphere(0.1f, 8, 4).Move(2, 1, 0).Cover(new Surface("Skin") { Shader = "Unlit", IsTwoSided = true }).Bind(1);
        // The attributes stand on the root, yet the layer is checked on the shape below it, so it
        // must reach children too.
        var file = GltfFile.Write(new ModelNode("Any") { Attributes = { ["With"] = "ClipPlayer", ["Layer"] = "12" } }.Add([bones[0]])
            .Add("Shape", arm, bones));
        using var bundle = Pack(("C_001.prefab.glb", file), ("C_002.prefab.glb", file),
            ("A_001.anim.glb", GltfFile.Write(new ModelNode("Motion").Add([moved]), wave)));

        var person = bundle.Load<SceneObject>("C_001.prefab")!.Copy();
        var clip = bundle.Load<MotionClip>("A_001.anim")!;
        var player = person.Get<ClipPlayer>()!;
        player.Add(clip);
        // The time is set by hand and sampled at once, so the pose does not hang on any clock.
        player["A_001"]!.Time = 0.5f;
        player.Sample();

        var shape = person.GetBelow<SkinnedRenderer>()!;
        Assert.Equal(("C_001 copy", 12, "A_001", 1f, ClipWrap.Loop), (person.Name, shape.Object.Layer, clip.Name, clip.Length, clip.Wrap));
        Assert.Equal(["Shoulder", "Hand"], shape.Bones.Select(bone => bone!.Name));
        Assert.Equal(("Unlit", true), (shape.Material!.Shader, shape.Material.IsTwoSided));
        // Two prefabs with the same surface must share one material object, not two equal ones.
        Assert.Same(shape.Material, bundle.Load<SceneObject>("C_002.prefab")!.GetBelow<SkinnedRenderer>()!.Material);

        // The hand was 2 m to the side, which is -x here, and is lifted by 45 degrees.
        var middle = Vector3.Transform(Vector3.Transform(shape.Mesh!.Bounds.Center, shape.Mesh.BindPoses[1]), shape.Bones[1]!.WorldMatrix);
        // The ball's middle is 2 m from the shoulder at (0, 1, 0). Turned by 45 degrees that is
        // (1.414, 1.414), and with x mirrored the place is (-1.414, 2.414, 0).
        Assert.True(Vector3.Distance(new(-MathF.Sqrt(2), 1 + MathF.Sqrt(2), 0), middle) < 1e-3f, $"{middle}");
    }

    [Fact]
    public void What_is_small_on_the_screen_has_fewer_triangles()
    {
        var bones = new Rig().Add("Middle", null, Vector3.Zero).Build();
        var ball = new ModelNode("Any").Add([bones[0]]).Add("Ball", MeshSketch.Sphere(0.3f, 24, 16).Bind(0).Simplify(), bones)
            .Add("Hairs", MeshSketch.Sphere(0.3f, 8, 4).Bind(0).Fine().Simplify(), bones);
        using var bundle = Pack(("Ball.prefab.glb", GltfFile.Write(ball)));
        var renderers = bundle.Load<SceneObject>("Ball.prefab")!.Copy().GetAllBelow<SkinnedRenderer>();
        var (shape, hairs) = (renderers[0], renderers[1]);

        Assert.Same(shape.Mesh, shape.MeshWithin(0.01f));
        var (far, farther) = (shape.MeshWithin(0.025f)!, shape.MeshWithin(1)!);
        // The lengths count indexes, three to a triangle. The +1 demands that the last step is
        // truly smaller than the one before it, which has at most half of the full mesh.
        Assert.InRange(far.Shape.Triangles.Length, farther.Shape.Triangles.Length + 1, shape.Mesh!.Shape.Triangles.Length / 2);
        Assert.Equal(shape.Mesh.BoneNames, farther.BoneNames);
        // Fine hairs are not replaced by something simpler but vanish: no mesh at 0.025.
        Assert.Equal((hairs.Mesh, null), (hairs.MeshWithin(0.01f), hairs.MeshWithin(0.025f)));

        // Ten times the size moves the limits by ten: 0.25 now gives the mesh that 0.025 gave
        // before.
        shape.Bones[0]!.LocalScale = new(10);
        Assert.Same(far, shape.MeshWithin(0.25f));
    }

    [Fact]
    public void A_packed_model_has_the_same_corners()
    {
        // Places that end after some binary digits are packed in another way than others, and so are indexes above 65535.
        var round = MeshSketch.Sphere(1, 40, 20);
        var even = MeshSketch.Box(1, 2, 3).Add(MeshSketch.Box(0.5f, 0.25f, -8).Move(-1.5f, 100, 0));
        var huge = MeshSketch.Sphere(3, 400, 200);
        var file = GltfFile.Write(new ModelNode("Any").Add("Round", round).Add("Even", even).Add("Huge", huge));

        var made = Files.PathOf("made");
        new ContentOutput("", made, made).Add("m001", "Shapes.prefab.glb", file);
        var packed = File.ReadAllBytes(Path.Combine(made, "m001/Shapes.prefab.glb.br"));
        Assert.InRange(packed.Length, 1, file.Length / 3);
        // The damaged file lacks its last nine bytes and must load as null instead of throwing.
        using var bundle = Pack(("Plain.prefab.glb", file), ("Shapes.prefab.glb.br", packed), ("Damaged.prefab.glb.br", packed[..^9]));
        var (plain, read) = (bundle.Load<SceneObject>("Plain.prefab")!, bundle.Load<SceneObject>("Shapes.prefab")!);

        // Zip ends with the shorter list, so the count of 3 also shows that neither model lost a
        // shape.
        var shapes = ShapesOf(plain).Zip(ShapesOf(read)).ToList();
        Assert.Equal(3, shapes.Count);
        foreach (var (first, second) in shapes)
        {
            Assert.Equal(first.Corners, second.Corners);
            Assert.Equal(first.Triangles, second.Triangles);
        }
        Assert.Null(bundle.Load<SceneObject>("Damaged.prefab"));

        static IEnumerable<MeshShape> ShapesOf(SceneObject model) =>
            model.GetAllBelow<MeshRenderer>().Select(static renderer => renderer.Mesh!.Shape);
    }

    [Fact]
    public void A_ball_is_solid_from_outside()
    {
        var ball = new ModelNode("Ball") { Mesh = MeshSketch.Sphere(1, 12, 8), Position = new(5, 0, 0), Attributes = { ["With"] = "MeshCollider" } };
        using var bundle = Pack(("Ball.prefab.glb", GltfFile.Write(new ModelNode("Place").Add([ball]))));
        bundle.Load<SceneObject>("Ball.prefab")!.Copy();

        // The ball lies at x = 5 in the sketch and so at -5 here. From a height of 5 its top is
        // about 4 m away.
        Assert.True(Physics.CastRay(new(new(-5.1f, 5, 0.1f), -Vector3.UnitY), out var hit));
        Assert.InRange(hit.Distance, 3.9f, 4.1f);
        // This ray starts in the middle of the ball and meets its faces from behind, where they
        // must not stop it.
        Assert.False(Physics.CastRay(new(new(-5, 0, 0), -Vector3.UnitY), out _));
    }
}
