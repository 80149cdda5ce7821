/*
 * Checks the people that the recipes make: parts against skeleton and triangle budget, loops,
 * eyelids, jaws, blows and steps. The first test writes packed models into a temporary folder and
 * reads them back with SharpGLTF through Read; the others draw or pose their figures in memory.
 * Motions are either drawn to a glb and read again, or put on a Puppet frame by frame, whose
 * joints and turns are then measured. No engine has to run for this.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Vantor.ContentArt.People;
using Motion = Vantor.ContentArt.Modelling.Motion<Vantor.ContentArt.People.Pose>;

namespace Vantor.ContentBuilder.Tests.People;

public sealed class PeopleTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-people-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void All_parts_of_a_woman_fit_her_skeleton_and_a_crowd_can_afford_them()
    {
        // AddPeople only fills the list; the files appear when the actions run. They run side by
        // side, so none may count on another having finished.
        var work = new List<Action>();
        PeopleModels.AddPeople(work, new(folder, folder, folder), tribe: 2, gender: 2);
        Parallel.ForEach(work, make => make());

        var skeleton = Read("C_002_002_000_000").LogicalNodes.Select(node => node.Name).ToHashSet();
        // For each number of a part, the most triangles that one of its meshes has, at three steps
        // of detail.
        var (closest, near, far) = (new Dictionary<int, int>(), new Dictionary<int, int>(), new Dictionary<int, int>());
        // The first 17 characters of a file's name are the model's name, as in C_002_002_000_000.
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "c_002_002_skin"), "*.glb.br").Select(PackedFile.NameOf))
            foreach (var node in Read(Path.GetFileName(file)[..17]).LogicalNodes.Where(node => node.Skin is not null))
            {
                Assert.All(node.Skin.Joints, bone => Assert.Contains(bone.Name, skeleton));
                // The product with (1, 1, 1, 1) is the sum of a corner's four weights. With a sum
                // other than 1, the corner would leave its place as soon as the bones move.
                Assert.All(node.Mesh.Primitives[0].GetVertexAccessor("WEIGHTS_0")
                    .AsVector4Array(), shares => Assert.Equal(1, Vector4.Dot(shares, Vector4.One), 0.001f));
                // The last number but one in the name: C_002_002_001_000.prefab.glb gives "001"
                // and so part 1.
                var part = int.Parse(file[^18..^15]);
                Count(closest, part, node.Mesh);
                Count(near, part, Simpler(node.Mesh));
                Count(far, part, Simpler(Simpler(node.Mesh)));
            }
        Assert.InRange(Dressed(closest), 7000, 30000);                // where a face fills the picture: within 3 metres
        Assert.InRange(Dressed(near), 1500, 7000);                    // only within 11 metres
        Assert.InRange(Dressed(far), 500, 2100);

        // A mesh names its simpler one by index in its extras. A missing entry throws, so every
        // skinned mesh here must have two simpler steps after it.
        static SharpGLTF.Schema2.Mesh Simpler(SharpGLTF.Schema2.Mesh mesh) => mesh.LogicalParent.LogicalMeshes[(int)mesh.Extras["simpler"]!];

        // Keeps the largest count, as a part comes in several looks and the budget must hold for
        // the heaviest.
        static void Count(Dictionary<int, int> counts, int part, SharpGLTF.Schema2.Mesh mesh) =>
            counts[part] = Math.Max(counts.GetValueOrDefault(part), mesh.Primitives.Sum(primitive => primitive.GetTriangleIndices().Count()));

        // Adds up parts 1 to 5, one of each. A part of which no file was written throws here.
        static int Dressed(Dictionary<int, int> triangles) => Enumerable.Range(1, 5).Sum(part => triangles[part]);
    }

    /// <summary>
    /// Unpacks a model of the folder and reads it without validation. Outer files that it refers to
    /// are answered with no bytes, so only what lies in the model itself can be looked at.
    /// </summary>
    ModelRoot Read(string name) => ReadContext.Create(_ => Array.Empty<byte>())
        .WithSettingsFrom(new() { Validation = ValidationMode.Skip })
        .ReadSchema2(new MemoryStream(PackedFile.Read(Path.Combine(folder, "c_002_002_skin", name + ".prefab.glb.br"))));

    [Fact]
    public void Loops_close_without_a_jump()
    {
        var drawer = new MotionDrawer(Figure.Man);
        foreach (var (names, motion) in PeopleMotions.Of(tribe: 3, Figure.Man).Where(entry => entry.Motion.Wrap == "loop"))
        {
            var clip = ModelRoot.ReadGLB(new MemoryStream(drawer.Draw(names[0], motion))).LogicalAnimations[0];
            foreach (var node in clip.Channels.Select(channel => channel.TargetNode).Distinct())
            {
                var (first, last) = (node.GetLocalTransform(clip, 0), node.GetLocalTransform(clip, clip.Duration));
                // A quaternion and its negative are the same turn, hence Abs. The product is the
                // cosine of half the angle between both, so 0.9999 allows about 1.6 degrees.
                Assert.True(MathF.Abs(Quaternion.Dot(first.Rotation, last.Rotation)) > 0.9999f, $"{names[0]}: {node.Name} jumps");
            }
        }
    }

    [Fact]
    public void Lids_that_are_turned_close_the_eyes_of_every_face()
    {
        foreach (var figure in new[] { Figure.Man, Figure.Woman })
            for (var choice = 0; choice < 9; choice++)
            {
                // Nine choices are three faces for each of three tribes: choice 5 is tribe 2, face
                // 3.
                var (tribe, face) = (choice / 3 + 1, choice % 3 + 1);
                var (head, look, lids) = (new Head(figure, tribe), FaceLook.Of(tribe, figure.IsWoman, face), figure.Rig["Lids"]);
                var turn = Matrix4x4.CreateRotationX(Head.Blink, figure.Rig.Joint("Lids"));
                // Stays infinite if no corner hangs on the lids near the eye, and then fails the
                // range below.
                var lashes = float.PositiveInfinity;
                foreach (var corner in head.Build(face, Vantor.Engine.Color.White).Corners)
                {
                    var share = corner.Bones.All.Where(entry => entry.Bone == lids).Sum(static entry => entry.Weight);
                    // Moves a corner as skinning would if the lids alone turned: by its share of
                    // their weight. The result is measured from the chin, with the head's scale
                    // taken out.
                    var place = (Vector3.Lerp(corner.Position, Vector3.Transform(corner.Position, turn), share) - head.Chin) * (1000 / head.Scale);
                    // Takes the lowest corner of the lid within 6 mm of the eye's middle.
                    if (share > 0 && MathF.Abs(place.X - FaceLook.EyePlace.X) < 6) lashes = Math.Min(lashes, place.Y);
                }
                Assert.InRange(lashes - look.Eye(0.5f).Lower.Y, -2.5f, 1.5f);         // millimetres
            }
    }

    [Fact]
    public void A_jaw_that_drops_opens_the_mouth_and_leaves_its_corners_whole()
    {
        foreach (var figure in new[] { Figure.Man, Figure.Woman })
            for (var face = 1; face <= 3; face++)
            {
                var look = FaceLook.Of(tribe: 1, figure.IsWoman, face);
                var (muscles, jaw) = (new Muscles(figure.Rig, look), figure.Rig["Jaw"]);
                // Across the line of the mouth, from just above to just below, at least 0.9 of the
                // weight must pass to the jaw, or the lips would stretch instead of parting.
                Assert.InRange(Follows(0, -0.1f) - Follows(0, 0.1f), 0.9f, 1);
                // At both ends of the mouth the two sides must follow the jaw alike, so that the
                // skin does not tear there.
                foreach (var corner in new[] { -look.MouthHalf, look.MouthHalf }) Assert.Equal(Follows(corner, -0.1f), Follows(corner, 0.1f), 0.02f);

                float Follows(float x, float above) => muscles.At(new(x, look.MouthLine(x) + above, 75)).All.Where(entry => entry.Bone == jaw)
                    .Sum(static entry => entry.Weight);
            }
    }

    /// <summary>Where an arm or a weapon passes the line of another bone, the solver may turn a hand or an elbow over at once.</summary>
    [Fact]
    public void No_joint_of_an_arm_turns_over_within_a_frame_of_a_blow()
    {
        string[] bones = [.. new[] { "L", "R" }.SelectMany(side => new[] { $"{side} UpperArm", $"{side} Forearm", $"{side} Hand" })];
        var (puppet, rig) = (new Puppet(Figure.Man), Figure.Man.Rig);
        for (var tribe = 1; tribe <= 3; tribe++)
            foreach (var (names, motion) in PeopleMotions.Of(tribe, Figure.Man).Where(entry => IsAttack(tribe, entry.Names[0])))
            {
                var last = new Dictionary<string, Quaternion>();
                for (var frame = 0; frame <= motion.Length * Motion.FramesPerSecond; frame++)
                {
                    // The time comes from the number of the frame and not from a running sum, so
                    // no rounding error grows.
                    puppet.Take(motion.At((float)frame / Motion.FramesPerSecond));
                    foreach (var bone in bones)
                    {
                        // The turn against the parent bone: when the whole arm swings, an elbow
                        // that keeps its angle has not turned.
                        var turn = Quaternion.Inverse(puppet.Turns[rig.Parent(rig[bone])]) * puppet.Turns[rig[bone]];
                        // The first frame has nothing to compare with. 0.38 is the cosine of about
                        // 67.5 degrees, half of the angle allowed.
                        if (last.TryGetValue(bone, out var before))
                            Assert.True(MathF.Abs(Quaternion.Dot(before, turn)) > 0.38f /* 135 degrees */,
                                $"Tribe {tribe}, {names[0]}: {bone} turns over in frame {frame}");
                        last[bone] = turn;
                    }
                }
            }

        // Reads the number behind "A_". A motion is a blow if it has cuts with at least one of
        // three weapons; names without a number are left out.
        static bool IsAttack(int tribe, string name) => int.TryParse(name.AsSpan(2), out var number)
            && Enumerable.Range(1, 3).Any(weapon => PeopleMotions.CutsOf(tribe, weapon, number).Length > 0);
    }

    /// <summary>While a runner's foot is on the ground, it must stay where it is in the world.</summary>
    [Fact]
    public void Feet_do_not_slide_at_the_speed_of_the_game()
    {
        foreach (var figure in new[] { Figure.Man, Figure.Woman })
            foreach (var (names, motion) in PeopleMotions.Of(tribe: 1, figure)
                .Where(entry => entry.Motion.Wrap == "loop" && entry.Names[0] is "A_006" or "A_008" or "A_050"))
            {
                Assert.Equal(names[0] == "A_050" ? 7 : 5, motion.Speed);
                var (puppet, toe, planted) = (new Puppet(figure), figure.Rig["L Toe"], new List<float>());
                for (var time = 0f; time < motion.Length; time += 1 / 120f)
                {
                    puppet.Take(motion.At(time));
                    // The figure runs on the spot, so the way it would have gone is added. At 5
                    // m/s it is 0.5 m ahead after 0.1 s, and a standing toe must have gone back by
                    // as much. Below 3 cm it counts as standing.
                    if (puppet.Joints[toe].Y < 0.03f) planted.Add(puppet.Joints[toe].Z + motion.Speed * time);
                }
                // Without this check, a foot that is never low would leave an empty list, for
                // which Max throws.
                Assert.True(planted.Count > 10, $"{names[0]} never stands");
                // The spread is taken over the whole loop, so the left foot must stand in one
                // stretch: a second stand would lie a stride further on.
                Assert.True(planted.Max() - planted.Min() < 0.06f, $"{names[0]} slides {planted.Max() - planted.Min():0.00} m");
            }
    }
}
