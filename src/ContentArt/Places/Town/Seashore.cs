/*
 * Builds a whale's ribs, a wrecked ship and a lighthouse from tubes, boxes and turned profiles.
 * The measures are fixed and there is no chance in them, so each method gives the same shape on
 * every call. Their feet start below y = 0, to stand in uneven ground. Fire has to agree with the
 * sphere that Lighthouse puts on its tower.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Things on a shore: bones, wrecks and a lighthouse. Ways lead through them along z.</summary>
static class Seashore
{
    static readonly Color bone = new(0.93f, 0.89f, 0.78f), tarred = new(0.62f, 0.56f, 0.52f), white = new(0.97f, 0.96f, 0.92f),
        red = new(0.74f, 0.27f, 0.20f);

    /// <summary>A whale's ribs, in pairs that nearly meet above the way.</summary>
    public static MeshSketch Ribs()
    {
        const int Pairs = 5;
        var ribs = new MeshSketch();
        for (var pair = 0; pair < Pairs; pair++)
        {
            // Size is greatest for the second pair, 0.95, and falls to 0.74 for the last, so the
            // row tapers like a chest.
            var (z, size) = ((pair - 2) * 2.3f, 1 - 0.07f * MathF.Abs(pair - 1.4f) - 0.02f * pair);
            foreach (var side in new[] { -1, 1 })
            {
                Vector3[] bend = [new(4.4f, -1.2f, 0), new(5.3f, 1.6f, 0.1f), new(5, 4.4f, 0.15f), new(3.5f, 6.6f, 0.1f),
                    new(1.1f, 7.7f - 0.2f * pair, 0)];
                // Side mirrors the bend and also shifts it along z, so the two ribs of a pair
                // stand 0.24 apart rather than exactly opposite.
                ribs.Add(MeshSketch.Tube([.. bend.Select(point => new Vector3(side * point.X * size, point.Y * size, z + side * 0.12f + point.Z))],
                    static share => new(0.34f - 0.21f * share), 6));
            }
        }
        return ribs.Smooth(70).Of(Stuff.Plaster, bone);
    }

    /// <summary>Half of a great ship, its ribs bare and its mast leaning.</summary>
    public static MeshSketch Wreck()
    {
        const float Half = 3.6f;
        var wreck = new MeshSketch();
        for (var rib = 0; rib < 9; rib++)
        {
            // The hull narrows from 3.6 at the first rib to 1.94 at the last. The index must stay
            // below 10, since 100 / 90 would put a negative number under the root.
            var (z, wide) = (rib * 1.7f - 6, Half * MathF.Sqrt(1 - rib * rib / 90f));
            var high = rib < 5 ? 4.2f : 5.4f - 0.5f * (rib % 3);
            foreach (var side in new[] { -1, 1 })
                wreck.Add(MeshSketch.Tube([new(0, -0.6f, z), new(side * wide * 0.7f, 0.2f, z), new(side * wide, 1.9f, z),
                    new(side * wide * 1.04f, high, z)], 0.17f, 4));
        }
        for (var plank = 0; plank < 8; plank++)
            foreach (var side in new[] { -1, 1 })
            {
                var (y, away) = (0.35f + 0.5f * plank, plank < 3 ? 0.72f + 0.1f * plank : 1);
                // The number of ribs a plank passes, from 4 to 8, so planks break off unevenly and
                // the last rib stays bare. The lowest plank passes 8 on the left and 6 on the
                // right.
                var last = 8 - (plank * 3 + side + 1) % 5;
                Vector3[] way = [.. Enumerable.Range(0, last)
                    .Select(rib => new Vector3(side * (Half * away * MathF.Sqrt(1 - rib * rib / 90f) + 0.14f),
                        y + 0.012f * rib * rib, rib * 1.7f - 6))];
                wreck.Add(MeshSketch.Tube(way, static _ => new(0.07f, 0.25f), 4));
            }
        var mast = MeshSketch.Lathe([new(0.3f, 0), new(0.2f, 9.5f), new(0.12f, 11)], 7).Add(MeshSketch.Box(5.4f, 0.18f, 0.18f).Move(0, 7.6f, 0.2f));
        // Of gives wood to all that was added before it, so the sail comes afterwards to keep its
        // cloth. It repeats the mast's two turns and must change along with them.
        return wreck.Add(mast.Turn(Vector3.UnitX, -14).Turn(Vector3.UnitZ, 9).Move(0, 0, -1)).Of(Stuff.Wood, tarred)
            .Add(MeshSketch.Plate(4.8f, 3.2f, 4, 3, static (x, z) => 0.35f * MathF.Sin(x * 2.1f + z)).Turn(Vector3.UnitX, 90)
                .Turn(Vector3.UnitX, -14).Turn(Vector3.UnitZ, 9)
                .Move(-1.1f, 5.9f, -2.1f).Of(Stuff.Cloth, new(0.86f, 0.80f, 0.68f)).Line());
    }

    /// <summary>A white tower with a fire on top, whose place is <see cref="Fire"/>.</summary>
    public static MeshSketch Lighthouse()
    {
        // Each painted part starts with the radius at which the one below ends, such as 2.45 at a
        // height of 5, so that no gap opens between the colours.
        var tower = MeshSketch.Lathe([new(3.6f, -1), new(3.5f, 0.9f), new(2.9f, 1)], 12).Of(Stuff.Masonry)
            .Add(MeshSketch.Lathe([new(2.7f, 1), new(2.45f, 5)], 12).Of(Stuff.Plaster, white))
            .Add(MeshSketch.Lathe([new(2.45f, 5), new(2.28f, 8)], 12).Of(Stuff.Plaster, red))
            .Add(MeshSketch.Lathe([new(2.28f, 8), new(2, 12.6f), new(2.9f, 13.1f), new(2.9f, 13.4f), new(0, 13.4f)], 12).Of(Stuff.Plaster, white));
        // Moved first and turned afterwards, the posts form a ring. They reach from the platform
        // at 13.4 to 16.4, a little into the roof.
        for (var post = 0; post < 8; post++)
            tower.Add(MeshSketch.Box(0.16f, 3, 0.16f).Move(2.1f, 14.9f, 0).Turn(Vector3.UnitY, post * 45).Of(Stuff.Lacquer));
        return tower.Add(MeshSketch.Sphere(0.8f, 8, 5).Move(0, 14.4f, 0).Of(Stuff.Plain, new(1.4f, 0.95f, 0.5f)))
            .Add(MeshSketch.Lathe([new(2.9f, 16.2f), new(1.6f, 17.1f), new(0.3f, 18.6f), new(0, 19.6f)], 12).Of(Stuff.Tiles))
            .Add(MeshSketch.Box(1.3f, 2.3f, 0.3f).Move(0, 2.1f, 2.62f).Of(Stuff.Lacquer));
    }

    /// <summary>
    /// Measured from the tower's foot; it repeats the place of the glowing sphere in Lighthouse.
    /// </summary>
    public static readonly Vector3 Fire = new(0, 14.4f, 0);
}
