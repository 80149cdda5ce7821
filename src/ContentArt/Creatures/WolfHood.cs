/*
 * Models a wolf's head as a hood on the man's rig, bound to the Head bone. Make first shapes a
 * clay body from lumps, then skins it and sets fur, ears and face on its surface, which they find
 * through Clay.Touch, so the lumps must all be in place before these are made. The result is built
 * once, on first use, and Worn hands out copies of it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>The head of a wolf, worn over one's own.</summary>
static class WolfHood
{
    static readonly Color root = Dyes.Hex("6E6258"), pelt = Dyes.Hex("BCAE9C"), tip = Dyes.Hex("FFF4E0"), dark = Dyes.Hex("2A2422");

    static readonly Lazy<MeshSketch> made = new(Make);

    /// <summary>
    /// Sketches are changed in place by calls such as Add, so callers get a copy and the shared
    /// hood stays as it was built.
    /// </summary>
    public static MeshSketch Worn => made.Value.Copy();

    static MeshSketch Make()
    {
        var clay = new Clay(Figure.Man.Rig) { Flow = 0.03f };
        Lump(new(0, 1.735f, -0.022f), 0.124f, new(0, 1.740f, 0.010f), 0.118f, squash: new(0.98f, 0.92f, 1));
        Lump(new(0.030f, 1.800f, 0.075f), 0.044f, new(0.012f, 1.782f, 0.175f), 0.030f, flow: 0.02f);
        Lump(new(0, 1.778f, 0.150f), 0.034f, new(0, 1.772f, 0.238f), 0.024f, flow: 0.02f);
        Lump(new(0.112f, 1.730f, 0.012f), 0.028f, new(0.104f, 1.600f, 0.006f), 0.022f);
        Lump(new(0, 1.690f, -0.088f), 0.082f, new(0, 1.520f, -0.112f), 0.078f, squash: new(1.35f, 1, 0.8f));
        // Places further forward than 0.16, which is the muzzle's front, are mixed 70% towards the
        // root colour, the rest 35%.
        var hood = clay.Skin(1500).Paint(corner => Color.Lerp(pelt, root, corner.Position.Z > 0.16f ? 0.7f : 0.35f));
        // Order matters: hood, fur and ears are joined first and wear the fur pattern together.
        // The face comes after, because its parts already wear patterns of their own, and Bind
        // comes last to take in everything.
        return hood.Add(Fur(clay)).Add(Ears(clay)).Texture(static _ => new(0.5f, 0.10f)).WearFolded(Pattern.Fur, Color.White)
            .Add(Face(clay)).Bind(Figure.Man.Rig["Head"]);

        void Lump(Vector3 from, float radius, Vector3 to, float end, float flow = 0.03f, Vector3? squash = null) =>
            clay.Add("Head", Color.White, from, radius, to, end, squash, flow);
    }

    /// <summary>The fur of the hood: short on the muzzle, longest where it falls on the shoulders.</summary>
    static MeshSketch Fur(Clay clay)
    {
        var fur = new MeshSketch();
        for (var row = 0; row < 15; row++)
            for (var column = 0; column < 9; column++)
            {
                // Runs from 0 at the muzzle to 1 at the nape. The centre line falls with its
                // square, from height 1.78 to 1.54.
                var back = row / 14f;
                // Odd rows are shifted by half a column so that locks cover the gaps of the row
                // before. The turn ends at 2 radians on one side only; Double supplies the other.
                var turn = (column + 0.5f * (row % 2)) / 8.5f;
                var from = new Vector3(0, 1.78f - 0.24f * back * back, 0.20f - 0.36f * back);
                var (sin, cos) = MathF.SinCos(turn * 2.0f);
                var (at, outwards) = clay.Touch(from + new Vector3(sin, cos, 0) * 0.10f);
                if (at.Z > 0.06f && at.Y < 1.755f) continue;                                   // the hood's opening
                // Locks on the muzzle point mostly backwards, those at the nape mostly down.
                var way = new Vector3(0.25f * sin, -0.35f - 0.5f * back, -0.8f + 0.5f * back);
                // Taking out the part along the surface's normal lays the lock against the skin.
                way = (way - outwards * Vector3.Dot(way, outwards)).Normalized();
                // Grows from 0.030 to 0.105, which is reached from row 10 on.
                var length = 0.030f + 0.075f * MathF.Min(1, 1.5f * back);
                var bleached = Color.Lerp(pelt, tip, 0.4f + 0.5f * MathF.Abs(MathF.Sin(row * 3.7f + column)));
                fur.Add(new Tress(length, 0.010f + 0.010f * back, 0.28f, 0.12f, root, pelt, bleached).Grow(at - outwards * 0.004f, way, outwards));
            }
        for (var row = 0; row < 7; row++)
        {
            // These frame the face, and are seen from there.
            var (at, outwards) = clay.Touch(new(0.135f, 1.735f - 0.022f * row, 0.020f));
            // Tilting the normal forwards turns the locks' broad side to whoever looks at the
            // face.
            outwards = (outwards + Vector3.UnitZ).Normalized();
            fur.Add(new Tress(0.085f, 0.019f, 0.22f, 0.10f, root, pelt, tip).Grow(at - outwards * 0.004f,
                new Vector3(0.25f, -0.95f, 0.10f).Normalized(), outwards));
        }
        return fur.Double();
    }

    static MeshSketch Ears(Clay clay)
    {
        var (at, outwards) = clay.Touch(new(0.072f, 1.86f, -0.005f));
        // The ear is painted while it still stands at the origin, since the blend reads its own
        // height: 0.5 at the tip, 0.100 up. Turning and moving must follow.
        var ear = MeshSketch.Loft([MeshSketch.Ring(Vector3.Zero, 0.040f, 0.016f, 8),
            MeshSketch.Ring(new(0.004f, 0.045f, -0.004f), 0.030f, 0.011f, 8),
            MeshSketch.Ring(new(0.012f, 0.100f, -0.018f), 0.002f, 0.002f, 8)]).Smooth(60)
            .Paint(corner => Color.Lerp(pelt, dark, corner.Normal.Z > 0.3f ? 0.75f : corner.Position.Y * 5));
        return ear.Turn(Vector3.UnitZ, -18).Move(at - outwards * 0.012f).Double();
    }

    static MeshSketch Face(Clay clay)
    {
        var (eye, outwards) = clay.Touch(new(0.062f, 1.825f, 0.125f));
        // The pupil's centre lies 0.010 from the eyeball's, inside its radius of 0.0115, so only
        // its front shows.
        var eyes = MeshSketch.Sphere(0.0115f, 8, 5).Move(eye - outwards * 0.003f).Double().Wear(Pattern.Jade, Dyes.Hex("E8A52E"))
            .Add(MeshSketch.Sphere(0.0048f, 6, 4).Scale(0.6f, 1.4f, 1).Move(eye + outwards * 0.007f).Double().Wear(Pattern.Plain, dark));
        // The nose sits on the middle line and so is not doubled, unlike eyes and teeth.
        var nose = MeshSketch.Sphere(1, 8, 5).Scale(0.017f, 0.012f, 0.012f).Move(0, 1.786f, 0.262f).Wear(Pattern.Jade, dark);
        var teeth = new MeshSketch();
        foreach (var (x, z, length) in new[] { (0.016f, 0.245f, 0.030f), (0.024f, 0.222f, 0.014f),
            (0.029f, 0.200f, 0.016f), (0.034f, 0.178f, 0.014f) })
            teeth.Add(MeshSketch.Cone(0.0052f, length, 5).Turn(Vector3.UnitX, 176).Move(x, 1.760f, z));
        return eyes.Add(nose).Add(teeth.Double().Wear(Pattern.Plain, Dyes.Hex("EFE6D0")));
    }
}
