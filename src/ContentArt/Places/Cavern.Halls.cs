/*
 * Furnishes the halls and ways with pillars, statues, gates, lanterns and fires. AddHalls first
 * registers the models that several areas share, then fills entry, pillar hall, temple and the
 * place of the fallen statue, and finally lines the ways with lanterns. Mesh sketches change in
 * place, so the order of operations on them matters. AddFire and AddPair bundle a light's model
 * with the glow it spills on the ground.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Pillars, statues, gates and lanterns.</summary>
sealed partial class Cavern
{
    static readonly Color flame = new(1, 0.66f, 0.36f), ember = new(1, 0.58f, 0.28f);

    void AddHalls()
    {
        AddLanterns();
        AddFurniture("Lion");
        AddPost("Stump", Ruin.Stump(), 3.4f, 5);
        // Each fallen drum adds a box to the stump that AddPost has just registered. The box's
        // centre moves half a length along the turned axis, so that x and z mark the drum's end
        // and not its middle.
        foreach (var (x, z, turn, length) in Ruin.Drums)
        {
            var yaw = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180);
            place.Models["Stump"].WithBox(Solid.Obstacle, new Vector3(x, 0.9f, z) + yaw.Rotate(new(0, 0, length / 2)),
                new(2.5f, 2.4f, length), yaw);
        }
        place.Model("Gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        place.Model("Pillar", Ruin.Pillar(28)).WithBox(Solid.Building, new(0, 5, 0), new(3.4f, 12, 3.4f));
        place.Model("Dragon", Ruin.Dragon());

        AddEntry();
        AddPillars();
        var (body, head) = (Ruin.SageBody(), Ruin.SageHead());
        // The copy keeps the whole statue apart from the broken one. Without it the head would
        // join the fallen body too, and that body would be scaled by 9 here and by 8 again in
        // AddFallen.
        AddTemple(body.Copy().Add(head));
        AddFallen(body, head);
        foreach (var way in Ways) AddLights(way);
    }

    /// <summary>Adds stone lanterns in turn on both sides of a way, but not in halls and water.</summary>
    void AddLights(Way way)
    {
        var side = 1;
        // A way of 30 m is tried at 5, 13 and 21 m; 29 is too near its end.
        for (var along = 5f; along < way.Length - 3; along += 8)
        {
            var ahead = Vector2.Normalize(way.At(along + 1) - way.At(along - 1));
            // Turns the direction by a right angle and stops 0.9 m short of the way's edge, so the
            // lantern stands on the way's border.
            var point = way.At(along) + new Vector2(ahead.Y, -ahead.X) * side * (way.Width / 2 - 0.9f);
            if (ToRiver(point) < 4 || Pillars.Distance(point) < 2) continue;
            if (Array.Exists(Halls, hall => hall.Distance(point) < 1)) continue;
            Shine("Stone lantern", point);
            SpillLight(point, 6.5f, flame.WithAlpha(0.40f));
            // The side changes only after a lantern was placed; a skipped spot leaves the next one
            // on the same side.
            side = -side;
        }
    }

    void AddLanterns()
    {
        var paper = Grotto.PaperLantern().Scale(1.06f).Move(0, 2.48f, 0.65f);
        AddPost("Lantern", Furniture.Lantern().Add(paper), 0.4f, 3);
        // The light sits inside the paper: its own height of 0.28 times the scale of 1.06, plus
        // the shift of 2.48, gives about 2.78. Change these together.
        Light("Lantern", new(flame, 1.6f, 13, 1.5f), new Vector3(0, 2.78f, 0.65f));
        AddFurniture("Stone lantern");
        Light("Stone lantern", new(flame, 1.4f, 10, 1.1f), new Vector3(0, 1.33f, 0));
        place.Model("Paper lantern", Grotto.PaperLantern());
        Light("Paper lantern", new(flame, 1.4f, 12, 1.2f), new Vector3(0, 0.28f, 0));
        AddPost("Brazier", Furniture.Censer().Scale(1.3f), 2.2f, 2.6f);
        Light("Brazier", new(ember, 1.6f, 19, 2.6f), new Vector3(0, 2.9f, 0));
        AddFlames(radius: 0.42f, "Fire");
    }

    void AddFire(Vector2 point)
    {
        Shine("Brazier", point);
        SpillLight(point, 8, ember.WithAlpha(0.26f));
        place.Put("Fire", land.On(point) + new Vector3(0, 2.2f, 0));
    }

    /// <summary>Adds two lanterns that face each other across a way to the north.</summary>
    void AddPair(float aside, float z)
    {
        Shine("Lantern", new(-aside, z), East);
        Shine("Lantern", new(aside, z), West);
        // The glow lies 0.7 m inwards from the posts, about under the paper that hangs 0.65 m in
        // front of them.
        foreach (var side in new[] { -1, 1 }) SpillLight(new(side * (aside - 0.7f), z), 7, flame.WithAlpha(0.45f));
    }

    void AddEntry()
    {
        Stand("Gate", new(0, -117), North);
        place.Model("Sign", Mosaic.Lotus(6, new(0.66f, 0.54f, 0.34f), new(0.18f, 0.34f, 0.40f))).WithoutShadow();
        place.Put("Sign", land.On(entry.Middle) + new Vector3(0, 0.07f, 0));
        foreach (var side in new[] { -1, 1 }) Stand("Lion", new(side * 6.5f, -109), North, 1.3f);
        AddPair(9, -104);
        AddPair(4.7f, -71);
    }

    void AddPillars()
    {
        foreach (var x in new[] { -28, -14, 14, 28 })
            foreach (var z in new[] { -59f, -47, -33, -21 })
                if ((x, z) is (28, -59) or (-28, -21)) Stand("Stump", new(x, z), x > 0 ? 200 : 20);
                else
                {
                    // Of the 16 spots two get stumps, both in the outer rows, so each dragon on
                    // the inner rows at 14 has a whole pillar and faces the middle.
                    Stand("Pillar", new(x, z));
                    if (Math.Abs(x) == 14) Stand("Dragon", new(x, z), x > 0 ? West : East);
                }
        foreach (var z in new[] { -64.5f, -53, -27, -15.5f })                    // half in the walls
            foreach (var side in new[] { -1, 1 }) Stand("Pillar", new(side * 36, z));

        foreach (var z in new[] { -62, -18 })
            foreach (var side in new[] { -1, 1 }) AddFire(new(side * 8, z));
        AddPair(33, -46);
        AddPair(33, -34);
        AddPair(4.7f, -7);
        // Thirteen points give shares from -1 to 1. The rope hangs at 8.4 m in the middle and 10 m
        // at x = ±12.7, which is just inside the boxes of the pillars at ±14.
        place.Model("Rope", MeshSketch.Tube([.. Enumerable.Range(0, 13).Select(static i => Rope(i / 6f - 1))], 0.04f, 4)
            .Of(Stuff.Wood));
        foreach (var z in new[] { -59, -21 })
        {
            place.Put("Rope", new(0, 0, z));
            // The same curve places the lanterns, so they follow the rope: share 0.72 gives x of
            // 9.1 and a height of 9.2, less 1.1 for the lantern.
            for (var i = -2; i <= 2; i++) Hang("Paper lantern", Rope(i * 0.36f) + new Vector3(0, -1.1f, z));
        }

        static Vector3 Rope(float share) => new(share * 12.7f, 8.4f + 1.6f * share * share, 0);
    }

    void AddTemple(MeshSketch sage)
    {
        // The lotus is added after scaling and moving, so it keeps its own size and stays at the
        // ground.
        sage.Scale(9).Move(0, 1.9f, 0).Add(Ruin.Lotus(5)).Occlude(2, 0.7f);
        place.Model("Sage", sage).WithBox(Solid.Building, new(0, 4, 0), new(10.6f, 10, 10.6f));
        Stand("Sage", new(0, 95), South);
        foreach (var side in new[] { -1, 1 })                                    // two of his pupils see who comes in
        {
            Stand("Sage", new(side * 10.4f, -88.5f), South + side * 32, 0.52f);
            AddFire(new(side * 7, -92.5f));
        }
        AddRaidDoor();
        // Both lanterns repeat the raid door's yaw and stand about 8.4 m from its centre; if
        // raidDoor moves, they must follow by hand.
        Shine("Lantern", new(18.8f, 95), 235);
        Shine("Lantern", new(25.5f, 85), 235);
        foreach (var side in new[] { -1, 1 })
        {
            AddFire(new(side * 8.5f, 86));
            AddFire(new(side * 20, 62));
            foreach (var (x, z, yaw) in new[] { (15, 94, South), (23, 76, side > 0 ? West : East) })
            {
                Stand("Pillar", new(side * x, z));
                Stand("Dragon", new(side * x, z), yaw);
            }
        }
        AddPair(4.7f, 46);
        AddPair(4.7f, 36);
    }

    /// <summary>Adds a broken statue of the school's founders.</summary>
    void AddFallen(MeshSketch body, MeshSketch head)
    {
        place.Model("Fallen body", body.Scale(8).Occlude(2, 0.7f))
            .WithBox(Solid.Building, new(0, 2.5f, 0.6f), new(7.4f, 7, 6));
        // The shift comes before the scale and so counts thirteenfold, about 12 m. It brings the
        // head down to its origin, where the box is centred.
        place.Model("Fallen head", head.Move(0, -0.92f, 0).Scale(13).Occlude(2, 0.7f))
            .WithBox(Solid.Building, new(0, 0, 0), new(3.4f, 5, 4));
        place.Put("Fallen body", land.On(new(-100, -58)) - new Vector3(0, 0.6f, 0), new Vector3(-6, 60, 9));
        place.Put("Fallen head", land.On(new(-97, -40)) + new Vector3(0, 0.9f, 0), new Vector3(-12, 95, 9));
        Stand("Stump", new(-78, -64), 80);
        Stand("Stump", new(-74, -28), 250);
        foreach (var (x, z) in new[] { (-86f, -62f), (-96, -33), (-70, -52), (-70, -40), (-106, -46) })
            Shine("Stone lantern", new(x, z));
    }
}
