/*
 * Writes the models and motions of castle buildings that can be battered and destroyed, and of the
 * lord's seat. Make first puts the shared town picture into each bundle, then lets MakeTower,
 * MakeGate and MakeSeat add the models and clips. Each of these has a local Build that makes the
 * bare nodes anew for every file, so that model and clips agree on node names and resting places.
 * Towers sink while their rubble rises; gates turn on hinges at the outer edges of the opening.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The monsters that a castle is made of, under the model numbers 7 to 10: keeps, gates, walls and the gate of the
/// prison. They have a whole and a battered look, and boxes that stop people until they fall. The lord's seat is made here as well.
/// </summary>
public sealed class CastleWorks : Recipe
{
    const float WingThickness = 0.4f;

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Places",
        "src/ContentArt/Sprites/Painting",
    ];

    public override void Make(ContentOutput output)
    {
        var paint = new TownPainter(TownColors.Valley).Paint();
        // The numbers become bundle names, 7 giving m007, and must cover the bundles named in the
        // calls below.
        foreach (var model in (int[])[7, 9, 10, 18]) output.Add($"m{model:D3}", "Town.tile.png", paint);
        output.Add("m007", Crafts.Picture, Crafts.Paint());                  // for the coals on a keep
        output.Add(Seat, "Town.tile.png", paint);
        MakeSeat(output);

        // The box is 0.4 m narrower than the keep and 14 m high, while the body sinks 11 m, so not
        // all of that height goes below the ground.
        MakeTower(output, "m007", Works.KeepSize, Works.Keep,
            new(Works.KeepSize - 0.4f, 14, Works.KeepSize - 0.4f), depth: 11);
        MakeTower(output, "m009", Works.BreachLength, Works.Breach,
            new(Works.BreachLength, Fortress.Walk, Fortress.Thickness - 0.9f), depth: 14);
        // Each wing is 3 cm narrower than half the opening, which leaves 6 cm for the two
        // together.
        MakeGate(output, "m018", Fortress.GateOpening, Fortress.GateHeight,
            isBroken => Works.Wing(Fortress.GateOpening / 2 - 0.03f, Fortress.GateHeight, isBroken));
        MakeGate(output, "m010", Works.BarsOpening, Works.BarsHeight, Works.BarredWing);
    }

    /// <summary>The lord's seat counts as one of the castle's people, so that it can be spoken to.</summary>
    const string Seat = "n005";

    static void MakeSeat(ContentOutput output)
    {
        var (seat, body) = Build();
        seat.Attributes["With"] = "ClipPlayer";
        body.Mesh = Throne.Make().Occlude(0.5f, 0.4f);
        output.Add(Seat, "N_005_000_OBJECT.prefab.glb", GltfFile.Write(seat));
        for (var motion = 1; motion <= 2; motion++)                          // the seat does not move, but the game asks for its motions
        {
            var (bare, still) = Build();
            var clip = new Clip($"A_{motion:D3}") { Wrap = "hold" };
            // Two equal keys a second apart give the clip a length, though nothing moves.
            clip.Tracks[still] = new() { Positions = { [0] = Vector3.Zero, [1] = Vector3.Zero } };
            output.Add(Seat, $"A_{motion:D3}.anim.glb", GltfFile.Write(bare, clip));
        }

        static (ModelNode Seat, ModelNode Body) Build()
        {
            var body = new ModelNode("Body");
            return (new ModelNode(Seat).Add(body), body);
        }
    }

    /// <summary>Two wings that swing inwards, and fall inwards once they are broken.</summary>
    static void MakeGate(ContentOutput output, string bundle, float opening, float height, Func<bool, MeshSketch> wing)
    {
        var whole = wing(false).Occlude(0.6f, 0.4f);
        var broken = wing(true).Occlude(0.6f, 0.4f);
        var (gate, wings) = Build();
        gate.Attributes["With"] = "ClipPlayer";
        // These lists name the nodes that Look makes below, letter for letter; a node renamed in
        // one place only would no longer be found.
        gate.Attributes["EnemyMeshObject.fullHP"] = "Left whole, Right whole";
        gate.Attributes["EnemyMeshObject.halfHP"] = "Left broken, Right broken";
        // The side is the direction from a wing's hinge to the middle of the gate: 1 for the left
        // wing, whose hinge is at negative X, and -1 for the right.
        foreach (var (name, side, node) in new[] { ("Left", 1, wings[0]), ("Right", -1, wings[1]) })
        {
            node.Add(Look($"{name} whole", whole, true), Look($"{name} broken", broken, false));
            // The box is placed from the hinge. With an opening of 4 m the left hinge is at -2 and
            // the box's centre 1 m further in, so it reaches from -2 to 0, and the right one from
            // 0 to 2.
            node.WithBox(Solid.Building, new(side * opening / 4, height / 2, 0),
                new(opening / 2, height, WingThickness));

            // Both sides share one mesh as their pattern, so each takes a copy, and the right one
            // mirrors its own.
            ModelNode Look(string look, MeshSketch mesh, bool isShown) => new(look)
            {
                Mesh = side > 0 ? mesh.Copy() : mesh.Copy().Mirror(),
                Attributes = { ["Active"] = isShown ? "True" : "False" },
            };
        }
        output.Add(bundle, Monsters.ModelFile(bundle), GltfFile.Write(gate));

        // Motion 1 shuts the gate from 88 degrees and lets it bounce by 1.5, motion 2 opens it,
        // and motion 6 is a short shudder that ends where it began.
        Swing(1, (0, 88), (0.35f, 86), (2.6f, 3), (2.8f, 0), (2.95f, 1.5f), (3.1f, 0));
        Swing(2, (0, 0), (0.4f, 2), (2.7f, 86), (3.1f, 88));
        Swing(6, (0, 0), (0.06f, 1.6f), (0.14f, -0.6f), (0.22f, 0.8f), (0.34f, 0));
        // Motion 7 throws the wings down: they hit the ground at 1.05 s, spring back to 82 degrees
        // and settle at 88.5, having slid 0.3 m inwards.
        Move(7, (node, side) => new()
        {
            Rotations =
            {
                [0] = Quaternion.Identity, [0.25f] = Lean(side * 4, 8), [1.05f] = Lean(side * 7, 87),
                [1.2f] = Lean(side * 7, 82), [1.35f] = Lean(side * 7, 88.5f),
            },
            Positions = { [0] = node.Position, [1.05f] = node.Position + new Vector3(0, 0.12f, 0.3f) },
        });

        (ModelNode Gate, ModelNode[] Wings) Build()
        {
            ModelNode[] both =
            [
                new("Left wing") { Position = new(-opening / 2, 0, 0) },
                new("Right wing") { Position = new(opening / 2, 0, 0) },
            ];
            return (new ModelNode(bundle).Add(both), both);
        }

        void Swing(int motion, params (float Time, float Angle)[] angles) => Move(motion, (_, side) =>
        {
            var track = new Clip.Track();
            // The side turns the angle's sign around, so that both wings swing towards positive Z,
            // the way they also fall.
            foreach (var (time, angle) in angles) track.Rotations[time] = Turn(Vector3.UnitY, -side * angle);
            return track;
        });

        void Move(int motion, Func<ModelNode, int, Clip.Track> track)
        {
            var (bare, both) = Build();
            var clip = new Clip($"A_{motion:D3}") { Wrap = "hold" };
            for (var i = 0; i < 2; i++)
            {
                // The index gives the same sides as in the model: 0 becomes 1 for the left wing, 1
                // becomes -1 for the right.
                clip.Tracks[both[i]] = track(both[i], 1 - 2 * i);
                // Swings bring rotations only, so the hinge's place is added here; the fall has
                // positions of its own, which stay.
                if (clip.Tracks[both[i]].Positions.Count == 0) clip.Tracks[both[i]].Positions[0] = both[i].Position;
            }
            output.Add(bundle, $"A_{motion:D3}.anim.glb", GltfFile.Write(bare, clip));
        }

        // The right-hand turn works first: the wing tips over, and is then twisted about the
        // upright axis.
        static Quaternion Lean(float aside, float down) => Turn(Vector3.UnitY, -aside) * Turn(Vector3.UnitX, down);
    }

    /// <summary>A building that sinks into its own rubble.</summary>
    /// <param name="solid">The box that stops people; they may walk on top of it.</param>
    /// <param name="depth">Metres that it sinks.</param>
    static void MakeTower(
        ContentOutput output, string bundle, float width, Func<bool, MeshSketch> look, Vector3 solid, float depth)
    {
        var (tower, body, rubble) = Build();
        tower.Attributes["With"] = "ClipPlayer";
        tower.Attributes["EnemyMeshObject.fullHP"] = "Whole";
        tower.Attributes["EnemyMeshObject.halfHP"] = "Battered";
        body.Add(new ModelNode("Whole") { Mesh = look(false).Occlude(2.5f, 0.5f) },
            new ModelNode("Battered") { Mesh = look(true).Occlude(2.5f, 0.5f), Attributes = { ["Active"] = "False" } });
        // Centred at half its height, the box stands on the ground; it belongs to the body node,
        // not to either look, and so serves both.
        body.WithBox(Solid.Building, new(0, solid.Y / 2, 0), solid);
        rubble.Mesh = Works.Rubble(width * 0.95f, solid.Z * 0.9f, 0.5f, 8).Occlude(1, 0.4f);
        output.Add(bundle, Monsters.ModelFile(bundle), GltfFile.Write(tower));

        Move(1, [(0, 0)], [(0, 0)]);
        Move(2, [(0, 0)], [(0, 0)]);
        // Motion 6 shakes the tower for 0.3 s and ends upright; motion 7 rocks it ever harder
        // while it goes down.
        Move(6, [(0, 0), (0.05f, 0.4f), (0.12f, -0.3f), (0.2f, 0.15f), (0.3f, 0)], [(0, 0)]);
        Move(7, [(0, 0), (0.3f, 1), (0.6f, -1), (1.2f, 2.5f), (2.4f, 5)],
            [(0, 0), (0.5f, 0.05f), (1.2f, 0.35f), (2.4f, 1)]);

        (ModelNode Tower, ModelNode Body, ModelNode Rubble) Build()
        {
            // Rubble lies almost flat at first, at a hundredth of its height, until a fall scales
            // it up.
            var (moving, still) = (new ModelNode("Body"), new ModelNode("Rubble") { Scale = new(0.9f, 0.01f, 0.9f) });
            return (new ModelNode(bundle).Add([moving, still]), moving, still);
        }

        void Move(int motion, (float Time, float Lean)[] leans, (float Time, float Share)[] falls)
        {
            var (bare, moving, still) = Build();
            var clip = new Clip($"A_{motion:D3}") { Wrap = "hold" };
            foreach (var (time, lean) in leans) clip[moving].Rotations[time] = Turn(Vector3.UnitX, lean);
            foreach (var (time, share) in falls)
            {
                // Squaring the share makes the fall start slowly and gather speed: at a share of
                // 0.35 a depth of 11 m gives only 1.35 m.
                clip[moving].Positions[time] = new(0, -depth * share * share, 0);
                // Rubble grows ahead of the fall and would be complete at a share of 0.625. Lerp
                // does not stop at 1 by itself, so without the limit a share of 1 would stretch
                // the heap to about 1.6 times its height.
                clip[still].Scales[time] = Vector3.Lerp(still.Scale, Vector3.One, Math.Min(share * 1.6f, 1));
            }
            output.Add(bundle, $"A_{motion:D3}.anim.glb", GltfFile.Write(bare, clip));
        }
    }

    /// <summary>
    /// The axis must have a length of 1, or the result is no pure rotation.
    /// </summary>
    static Quaternion Turn(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}
