/*
 * Makes six machines of war as sets of rigid parts and writes a model file and several motion
 * files for each. Make names the parts of every machine; the methods for catapult, ram and
 * standard then build a mesh for each name, hand it to Machine.Add, and only after that call Write
 * and Move. Parts all hang directly from the root, so none follows another: a motion that tilts
 * the frame has to carry arm, stone or cloth along with keys of their own. A part turns around its
 * own origin, which is why meshes are built around their axle, pivot or upper edge.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What castles are attacked with, under the model numbers 11 to 16: a catapult, a battering ram, and the war standards
/// of the three tribes and the vagabonds. All of them face +z.
/// </summary>
public sealed class SiegeEngines : Recipe
{
    /// <summary>Seconds until a stone leaves the sling and the ram hits the gate.</summary>
    const float Strike = 15 / 30f;

    static readonly Color wood = Hex("7A5A3E"), dark = Hex("4A3426"), iron = Hex("4C4F55"), rope = Hex("B49A68"),
        hide = Hex("6E4E38"), stone = Hex("77746C"), gold = Hex("C9A24E");

    /// <summary>The colours of war standards in the order of model numbers, from the first tribe to the vagabonds.</summary>
    static readonly (string Cloth, string Edge)[] standards =
        [("2F5FA8", "DCE6F2"), ("5B3A96", "E4D8F0"), ("9A2A22", "F0D9B8"), ("7A6A58", "E6DCC8")];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        // The names given here must be the very ones used in Add and in the keys of motions,
        // because parts are looked up by them and an unknown name throws.
        MakeCatapult(new(output, "m011", "Frame", "Arm", "Stone", "Front wheels", "Back wheels"));
        MakeRam(new(output, "m012", "Frame", "Ram", "Front wheels", "Back wheels"));
        // The order of the table decides the model number, from m013 for the first entry to m016
        // for the last.
        foreach (var (i, (cloth, edge)) in standards.Index())
            MakeStandard(new(output, $"m{13 + i:D3}", "Stones", "Pole", "Cloth"), Hex(cloth), Hex(edge));
    }

    /// <summary>A model of some rigid parts, and motions that say where each of them is when.</summary>
    sealed class Machine(ContentOutput output, string bundle, params string[] parts)
    {
        readonly Dictionary<string, (Vector3 Place, MeshSketch Mesh)> built = [];

        /// <summary>
        /// The shade is worked out for each part by itself, so it does not depend on where the
        /// other parts stand.
        /// </summary>
        public void Add(string part, Vector3 place, MeshSketch mesh) =>
            built[part] = (place, mesh.Occlude(0.5f, 0.45f));

        /// <summary>
        /// Makes new nodes for every file. Each listed part must have been added before, or the
        /// lookup throws. Motion files get the same tree by name and place but without meshes.
        /// </summary>
        ModelNode Build(bool isShown, out Dictionary<string, ModelNode> nodes)
        {
            nodes = parts.ToDictionary(part => part, part => new ModelNode(part)
            {
                Position = built[part].Place, Mesh = isShown ? built[part].Mesh : null,
            });
            return new ModelNode(bundle).Add(nodes.Values);
        }

        public void Write()
        {
            var root = Build(isShown: true, out _);
            root.Attributes["With"] = "ClipPlayer";
            output.Add(bundle, Monsters.ModelFile(bundle), GltfFile.Write(root));
        }

        /// <summary>Writes a motion. Every part has a place at its start, so that none stays as another motion left it.</summary>
        public void Move(int motion, string wrap, params (string Part, float Time, Vector3 Turn, Vector3 Shift)[] keys)
        {
            var root = Build(isShown: false, out var nodes);
            var clip = new Clip($"A_{motion:D3}") { Wrap = wrap };
            // These resting keys at time 0 come first, so that a key of the motion for the same
            // part and time is set after them.
            var start = nodes.Keys.Select(static part => (part, 0f, Vector3.Zero, Vector3.Zero));
            foreach (var (part, time, turn, shift) in start.Concat(keys))
            {
                // Turns are in degrees around x, y and z, and the call wants y first. Each key
                // sets turn and place together, so a key that names only a turn also brings the
                // part back to its resting place.
                clip[nodes[part]].Rotations[time] = Quaternion.CreateFromYawPitchRoll(
                    turn.Y * MathF.PI / 180, turn.X * MathF.PI / 180, turn.Z * MathF.PI / 180);
                clip[nodes[part]].Positions[time] = nodes[part].Position + shift;
            }
            output.Add(bundle, $"A_{motion:D3}.anim.glb", GltfFile.Write(root, clip));
        }
    }

    /// <summary>
    /// Four sides make a squared timber. The colour is optional through null because a static field
    /// cannot be a default value.
    /// </summary>
    static MeshSketch Beam(Vector3 from, Vector3 to, float size, Color? color = null) =>
        MeshSketch.Tube([from, to], _ => new(size), 4).Paint(color ?? wood);

    static MeshSketch Wheels(float radius, float apart)
    {
        // The pair is built around the middle of its axle, so that a turn around x rolls it on the
        // spot.
        var wheels = Beam(new(-apart, 0, 0), new(apart, 0, 0), 0.07f, iron);
        foreach (var side in new[] { -1, 1 })
        {
            var wheel = MeshSketch.Lathe([new(radius, -0.07f), new(radius, 0.07f)], 12).Paint(dark)
                .Add(MeshSketch.Lathe([new(0.14f, -0.12f), new(0.14f, 0.12f)], 8).Paint(iron));
            // Each board crosses the whole wheel, so four of them at 45 degrees show as eight
            // spokes.
            for (var spoke = 0; spoke < 4; spoke++)
                wheel.Add(MeshSketch.Box(radius * 1.8f, 0.17f, 0.09f).Turn(Vector3.UnitY, spoke * 45).Paint(wood));
            // Lathes stand along y; the quarter turn lays the wheel's axis along x, onto the axle.
            wheels.Add(wheel.Turn(Vector3.UnitZ, 90).Move(side * apart, 0, 0));
        }
        return wheels;
    }

    static void MakeCatapult(Machine catapult)
    {
        // The posts of the frame meet here and the arm turns around it. Sling and head below are
        // measured from this point, since the arm's mesh has its origin here.
        var pivot = new Vector3(0, 3.5f, 0.3f);
        var frame = new MeshSketch();
        foreach (var side in new[] { -1f, 1 })
        {
            frame.Add(Beam(new(side, 0.75f, -2), new(side, 0.75f, 2.4f), 0.15f))
                .Add(Beam(new(side, 0.75f, -1.3f), pivot with { X = side * 0.75f }, 0.13f))
                .Add(Beam(new(side, 0.75f, 1.9f), pivot with { X = side * 0.75f }, 0.13f))
                .Add(Beam(new(side, 1.7f, -0.75f), new(side, 1.7f, 1.35f), 0.09f, dark));
        }
        foreach (var z in new[] { -1.9f, 0.2f, 2.3f })
            frame.Add(Beam(new(-1.15f, 0.75f, z), new(1.15f, 0.75f, z), 0.13f, dark));
        frame.Add(Beam(pivot - new Vector3(0.95f, 0, 0), pivot + new Vector3(0.95f, 0, 0), 0.11f, iron));

        // At rest the sling hangs where stones begin their flight: 3.9 metres behind the middle and 2 metres up.
        var (sling, head) = (new Vector3(0, 2, -3.9f) - pivot, new Vector3(0, 0.72f, 2));
        // The default in the middle is the pivot itself. The beam grows from 0.09 at the sling to
        // 0.16 at the short, heavy end.
        var arm = MeshSketch.Tube([sling, default, head], share => new(0.09f + 0.07f * share), 6).Paint(wood);
        foreach (var share in new[] { 0.25f, 0.5f, 0.75f })
            arm.Add(MeshSketch.Sphere(0.16f, 7, 4).Move(Vector3.Lerp(default, sling, share)).Paint(rope));
        arm.Add(MeshSketch.Lathe([new(0.12f, -0.12f), new(0.42f, 0.02f), new(0.46f, 0.16f), new(0.38f, 0.1f)], 9)
            .Move(sling).Paint(hide));
        for (var i = -2; i <= 2; i++) arm.Add(Beam(head, head + new Vector3(i * 0.3f, -2.2f, 0.5f), 0.025f, rope));
        catapult.Add("Frame", default, frame);
        catapult.Add("Arm", pivot, arm);
        // The stone is a part of its own and not of the arm, so that it can leave the sling. At
        // rest it lies 0.3 above the sling's point, at height 2.3.
        catapult.Add("Stone", pivot + sling + new Vector3(0, 0.3f, 0),
            MeshSketch.Sphere(0.36f, 7, 5).Smooth(20).Paint(stone));
        catapult.Add("Front wheels", new(0, 0.62f, 1.7f), Wheels(0.62f, 1.3f));
        catapult.Add("Back wheels", new(0, 0.62f, -1.4f), Wheels(0.62f, 1.3f));
        catapult.Write();

        var gone = new Vector3(0, -2, 2.6f);                             // the next stone waits between the wheels
        // Nothing moves here: the key repeats the resting pose and only gives the clip its length
        // of one second.
        catapult.Move(1, "once", ("Frame", 1, default, default));
        // The last key equals the first pose, so that the loop closes without a jump.
        catapult.Move(2, "loop", ("Arm", 1.5f, new(1.2f, 0, 0), default), ("Arm", 3, default, default));
        Roll(catapult, 3, 2.4f);
        Roll(catapult, 4, 1.2f);
        // The arm dips by 5 degrees and then swings up to 74 at Strike, overshoots to 98 and sinks
        // back. The stone follows by its own keys until 0.36 and is at the waiting place by 0.4.
        // The second key there, at 1.85, holds it until then; otherwise it would drift back all
        // the time. It is in the sling again at 2, after the arm has come to rest at 1.9.
        catapult.Move(5, "once", ("Arm", 0.27f, new(-5, 0, 0), default), ("Stone", 0.27f, default, new(0, -0.3f, 0)),
            ("Arm", Strike, new(74, 0, 0), default), ("Stone", 0.36f, default, new(0, 1.6f, 0.3f)),
            ("Stone", 0.4f, default, gone), ("Arm", 0.66f, new(98, 0, 0), default),
            ("Arm", 0.86f, new(88, 0, 0), default), ("Frame", Strike, new(2, 0, 0), default),
            ("Frame", 0.8f, default, default), ("Arm", 1.9f, default, default), ("Stone", 1.85f, default, gone),
            ("Stone", 2, default, default));
        catapult.Move(6, "once", ("Frame", 0.1f, new(0, 0, 2), default), ("Arm", 0.1f, new(4, 0, 2), default),
            ("Frame", 0.3f, default, default), ("Arm", 0.4f, default, default));
        // Every part falls by itself. The stone comes down by 1.95 to a height of 0.35, about its
        // radius, so it ends up lying on the ground.
        catapult.Move(7, "hold", ("Frame", 0.9f, new(0, 0, 18), new(0, -0.35f, 0)),
            ("Arm", 0.5f, new(10, 0, 12), new(0.2f, -0.4f, 0)),
            ("Arm", 1.1f, new(4, 30, 8), new(0.7f, -2.6f, 0)), ("Stone", 0.8f, default, new(0.4f, -1.95f, -0.5f)),
            ("Front wheels", 1, new(0, 24, 9), new(0.4f, 0.15f, 0.5f)),
            ("Back wheels", 1, new(0, 0, 8), new(0, 0.1f, 0)));
    }

    /// <summary>
    /// Splits the turn into quarters, for 2.4 seconds at 0.6, 1.2, 1.8 and 2.4. A single key at 360
    /// degrees would be the same pose as the start and the wheels would stand still; quarters also
    /// leave no doubt about the direction, which is forwards.
    /// </summary>
    static void Roll(Machine machine, int motion, float seconds) => machine.Move(motion, "loop",
        [.. from part in new[] { "Front wheels", "Back wheels" }
            from step in Enumerable.Range(1, 4)
            select (part, seconds * step / 4, new Vector3(step * 90, 0, 0), Vector3.Zero)]);

    static void MakeRam(Machine ram)
    {
        var frame = new MeshSketch();
        foreach (var side in new[] { -1f, 1 })
        {
            frame.Add(Beam(new(side * 1.1f, 0.7f, -2.6f), new(side * 1.1f, 0.7f, 2.6f), 0.15f));
            foreach (var z in new[] { -2.4f, 0, 2.4f })
                frame.Add(Beam(new(side * 1.1f, 0.7f, z), new(side * 0.95f, 2.7f, z), 0.11f));
        }
        foreach (var z in new[] { -2.4f, 0, 2.4f })
            frame.Add(Beam(new(-1.15f, 2.7f, z), new(1.15f, 2.7f, z), 0.11f, dark));

        // A roof of hides on which arrows and fire die.
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 4; i++)
                frame.Add(MeshSketch.Box(1.95f, 0.1f, 1.52f, 0.03f).Turn(Vector3.UnitZ, side * -38)
                    .Move(side * 0.74f, 3.25f + i % 2 * 0.04f, (i - 1.5f) * 1.46f)
                    .Paint(Color.Lerp(hide, dark, i * 0.16f)));
        frame.Add(Beam(new(0, 3.86f, -3), new(0, 3.86f, 3), 0.12f, dark));

        // Lies along z around its own origin, so that a shift of the part is the swing of the ram.
        var log = MeshSketch.Tube([new(0, 0, -2.7f), new(0, 0, 2.5f)], 0.34f, 9).Paint(wood);
        // The ropes belong to the log and move with it. They end 1.3 above it, at height 2.75,
        // beside the crossbeams of the frame at 2.7.
        foreach (var z in new[] { -1.9f, -0.2f, 1.6f })
            log.Add(MeshSketch.Tube([new(0, 0, z - 0.09f), new(0, 0, z + 0.09f)], 0.37f, 9).Paint(iron))
                .Add(Beam(new(-0.3f, 0.1f, z), new(-0.62f, 1.3f, z), 0.035f, rope))
                .Add(Beam(new(0.3f, 0.1f, z), new(0.62f, 1.3f, z), 0.035f, rope));
        Vector2[] head = [new(0.40f, 0), new(0.44f, 0.3f), new(0.33f, 0.62f), new(0.12f, 0.9f), new(0, 0.94f)];
        // The quarter turn makes the profile's y point forwards. The head begins at 2.4, inside
        // the log that ends at 2.5, so that no gap shows, and its tip reaches 3.34.
        log.Add(MeshSketch.Lathe(head, 9)
            .Turn(Vector3.UnitX, 90).Move(0, 0, 2.4f).Paint(iron));
        foreach (var side in new[] { -1, 1 })                                    // a ram's horns
            log.Add(MeshSketch.Tube([new(side * 0.3f, 0.2f, 2.75f), new(side * 0.62f, 0.3f, 2.6f),
                new(side * 0.7f, 0, 2.75f),
                new(side * 0.56f, -0.08f, 3)], share => new(0.12f * (1.1f - share)), 6).Paint(gold));
        ram.Add("Frame", default, frame);
        ram.Add("Ram", new(0, 1.45f, 0), log);
        ram.Add("Front wheels", new(0, 0.6f, 1.8f), Wheels(0.6f, 1.4f));
        ram.Add("Back wheels", new(0, 0.6f, -1.8f), Wheels(0.6f, 1.4f));
        ram.Write();

        ram.Move(1, "once", ("Frame", 1, default, default));
        ram.Move(2, "loop", ("Ram", 1.4f, default, new(0, 0.01f, 0.1f)), ("Ram", 2.8f, default, default));
        Roll(ram, 3, 2.4f);
        Roll(ram, 4, 1.2f);
        // The log is drawn back by 0.9, shoots 2 metres forwards in a fifth of a second and hits
        // at Strike, higher at both ends as a hanging thing is. The frame has a resting key at
        // Strike so that it jolts only after the blow; without that key it would begin to tilt
        // from the start.
        ram.Move(5, "once", ("Ram", 0.3f, default, new(0, 0.16f, -0.9f)), ("Ram", Strike, default, new(0, 0.12f, 1.1f)),
            ("Frame", Strike, default, default), ("Frame", 0.57f, new(-1.5f, 0, 0), default),
            ("Frame", 0.8f, default, default),
            ("Ram", 0.95f, default, new(0, 0.05f, -0.4f)), ("Ram", 1.4f, default, default));
        ram.Move(6, "once", ("Frame", 0.1f, new(0, 0, 2), default), ("Frame", 0.3f, default, default));
        // The log drops by 1.1 to a height of 0.35, just over its radius of 0.34, and so comes to
        // lie on the ground.
        ram.Move(7, "hold", ("Frame", 0.8f, new(0, 0, 24), new(0.3f, -0.5f, 0)),
            ("Ram", 0.7f, new(5, 8, 0), new(0.2f, -1.1f, 0.4f)),
            ("Front wheels", 0.9f, new(0, 24, 9), new(0.4f, 0.15f, 0.4f)),
            ("Back wheels", 0.9f, new(0, 0, 8), new(0, 0.1f, 0)));
    }

    static void MakeStandard(Machine standard, Color cloth, Color edge)
    {
        const float High = 6.6f;
        Vector2[] spike = [new(0.07f, 0), new(0.16f, 0.16f), new(0.05f, 0.3f), new(0.11f, 0.42f), new(0, 0.95f)];
        // The crossbar reaches out to one side only, from -0.1 to 2.1, and the cloth hangs under
        // it beside the pole.
        var pole = MeshSketch.Cylinder(0.075f, High, 6).Paint(dark)
            .Add(Beam(new(-0.1f, High - 0.7f, 0), new(2.1f, High - 0.7f, 0), 0.05f, dark))
            .Add(MeshSketch.Lathe(spike, 6)
                .Move(0, High, 0).Paint(gold));
        // The fixed seed makes the heap come out the same each time the content is made.
        var (stones, chance) = (new MeshSketch(), new Random(3));
        for (var i = 0; i < 11; i++)
        {
            // Steps of 2.4 radians, about 137 degrees, keep neighbours in the list apart. The
            // stones spiral from 0.06 out to 0.66 while their height sinks from 0.42 to 0.07,
            // which makes a heap.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            stones.Add(MeshSketch.Sphere(0.3f, 6, 4).Scale(1.2f, 0.8f, 1).Turn(Vector3.UnitY, chance.Next(180))
                .Move(sin * 0.1f * (i + 1) * 0.6f, 0.42f - i * 0.035f, cos * 0.1f * (i + 1) * 0.6f).Smooth(20)
                .Paint(stone));
        }
        // Each sheet is made around its own middle, and those of border and cloth lie only 0.015
        // apart. So both wave almost alike, and the cloth stays in front of the border with a gap
        // of 0.018.
        MeshSketch Sheet(float from, float to, float top, float bottom, float ahead, Color color) => MeshSketch.Plate(
            to - from, top - bottom, 5, 6, (x, z) => 0.10f * MathF.Sin(x * 2.4f + z * 1.9f)).Turn(Vector3.UnitX, 90)
            .Move((from + to) / 2, (top + bottom) / 2, ahead).Paint(color);
        var banner = new MeshSketch();
        // The second face is the first one turned by half a circle, so that the banner shows its
        // colours on both sides. The gold ring stands 0.16 ahead, clear of waves that are 0.10
        // high.
        foreach (var face in new[] { 0, 180f })
            banner.Add(Sheet(-0.95f, 0.95f, 0, -3.9f, 0.004f, edge)
                .Add(Sheet(-0.80f, 0.80f, -0.12f, -3.75f, 0.022f, cloth))
                .Add(MeshSketch.Loft([MeshSketch.Ring(default, 0.52f, 0.52f, 18),
                    MeshSketch.Ring(default, 0.4f, 0.4f, 18)],
                    startCap: false, endCap: false).Turn(Vector3.UnitX, 90).Move(0, -1.5f, 0.16f).Paint(gold))
                .Turn(Vector3.UnitY, face));
        for (var i = 0; i < 5; i++)
            banner.Add(MeshSketch.Cone(0.07f, 0.42f, 5).Move((i - 2) * 0.44f, -4.3f, 0).Paint(gold));
        standard.Add("Stones", default, stones);
        standard.Add("Pole", default, pole);
        // The sheets hang down from y 0, so this place, just under the crossbar, is the edge
        // around which the cloth swings.
        standard.Add("Cloth", new(1.1f, High - 0.72f, 0), banner);
        standard.Write();

        // Move sets the resting pose at time 0, so the lifted one follows a hundredth of a second
        // later. Pole and cloth drop by 2.4 together until 0.35, then the cloth swings out and
        // settles.
        standard.Move(1, "once", ("Pole", 0.01f, default, new(0, 2.4f, 0)), ("Cloth", 0.01f, default, new(0, 2.4f, 0)),
            ("Pole", 0.35f, default, default), ("Cloth", 0.35f, default, default),
            ("Cloth", 0.6f, new(12, 0, 0), default),
            ("Cloth", 1, default, default));
        standard.Move(2, "loop", ("Cloth", 0.9f, new(7, 5, 0), default), ("Cloth", 1.9f, new(-3, -4, 0), default),
            ("Cloth", 2.8f, default, default));
        standard.Move(6, "once", ("Pole", 0.1f, new(0, 0, 3), default), ("Pole", 0.35f, default, default));
        // Brings the cloth from height 5.88 down to 0.18 and 6.1 forwards, near to where the top
        // of the fallen pole lies.
        var fall = new Vector3(0, -High + 0.9f, High - 0.5f);
        // The pole tips forwards and bounces between 81 and 85 degrees. At 0.5 the cloth has gone
        // half the way ahead but only a fifth of the way down, which follows the arc of the pole's
        // top instead of a straight line.
        standard.Move(7, "hold", ("Pole", 1, new(84, 0, 0), default), ("Pole", 1.15f, new(81, 0, 0), default),
            ("Pole", 1.3f, new(85, 0, 0), default), ("Cloth", 0.5f, new(-10, 0, 0), fall * new Vector3(1, 0.2f, 0.5f)),
            ("Cloth", 1, new(80, 0, 0), fall), ("Cloth", 1.3f, new(86, 0, 0), fall));
    }
}
