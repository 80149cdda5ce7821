/*
 * Builds a willow as a single mesh, measured in shares of its height apart from the trunk's bend
 * in metres. Make starts with Trunk, which joins stem, boughs and roots, and then hangs rings of
 * twig curtains around the crown. Bark and twigs lie in different fields of the same picture, so
 * each part gets its texture places before it is joined to the other. Lit is a separate last step
 * that multiplies light into the corner colours.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>An old willow with a gnarled trunk, and boughs from which twigs fall in cascades. People pass below it.</summary>
static class OldWillow
{
    const int Cascades = 19, Curtains = 5;

    static readonly Surface lit = LeafFields.Surface with { Name = "Lit plants", Shader = "UnlitFoliage" };

    /// <param name="bend">Metres by which the trunk strays aside.</param>
    public static MeshSketch Make(float height, float bend)
    {
        var tree = Trunk(height, bend);
        for (var cascade = 0; cascade < Cascades; cascade++)
        {
            // The square root spreads the cascades evenly over the crown's disc instead of
            // crowding them in the middle: away runs from 0.16 for the first to 0.99 for the last.
            var away = MathF.Sqrt((cascade + 0.5f) / Cascades);
            var (sin, cos) = MathF.SinCos(cascade * MeshSketch.GoldenAngle);
            var out_ = new Vector3(cos, 0, sin);
            var top = out_ * (height * 0.40f * away * (1 + 0.16f * MeshSketch.Stray(cascade)))
                + new Vector3(0, height * (1 - 0.27f * away * away + 0.045f * MeshSketch.Stray(cascade + 40)), 0);
            for (var i = 0; i < Curtains; i++)
            {
                var (aside, along) = MathF.SinCos(cascade + i * MathF.Tau / Curtains);
                var falls = height * (0.34f + 0.15f * MeshSketch.Stray(cascade * 7 + i) + 0.06f * away);
                var outwards = Vector3.Normalize(new Vector3(along, 0, aside) + 0.5f * out_);
                // The limit keeps the way below free. Curtain lowers its shoulder by 0.035 of the
                // height before the fall, so no hem hangs below 0.255 of it: with a height of 10
                // and a top at 7, the fall is at most 4.1 and ends at 2.55.
                tree.Add(Curtain(top, outwards, Math.Min(falls, top.Y - 0.29f * height), height, cascade + i));
            }
        }
        return tree;
    }

    /// <summary>Paints the light of lanterns on leaves and bark, by their place and direction: no light map has it.</summary>
    public static MeshSketch Lit(this MeshSketch willow, Func<Vector3, Vector3, Color> light)
    {
        // This changes the corners of the given sketch, so a second call would apply the light
        // twice.
        foreach (ref var corner in willow.Corners) corner.Color *= light(corner.Position, Vector3.Normalize(corner.Normal));
        return willow.Cover(lit);
    }

    /// <summary>Twigs that rise a little from a bough, bend over and fall.</summary>
    static MeshSketch Curtain(Vector3 top, Vector3 outwards, float falls, float height, int number)
    {
        var side = new Vector3(-outwards.Z, 0, outwards.X) * (height * 0.078f);
        var shoulder = top + outwards * (height * 0.075f) - new Vector3(0, height * 0.035f, 0);
        var hem = shoulder + outwards * (height * 0.022f) - new Vector3(0, falls, 0);
        (Vector3 Middle, float Wide, float Down)[] rows =
        [
            (top + new Vector3(0, height * 0.030f, 0), 0.06f, 0),
            (Vector3.Lerp(top, shoulder, 0.6f) + new Vector3(0, height * 0.020f, 0), 0.62f, 0.06f),
            (shoulder - new Vector3(0, height * 0.03f, 0), 1, 0.18f), (Vector3.Lerp(shoulder, hem, 0.5f), 1.08f, 0.58f), (hem, 0.8f, 1),
        ];
        var (curtain, left) = (new MeshSketch(), 0.5f * (number % 2));                     // each shows half of the picture
        for (var row = 0; row + 1 < rows.Length; row++)
            curtain.Quad(Spot(rows[row + 1], -1), Spot(rows[row + 1], 1), Spot(rows[row], 1), Spot(rows[row], -1));
        return curtain.Wear(Leaf.Willow);

        // An edge is -1 or 1, so the texture runs across from left to left + 0.5. Normals lean up
        // near the bough and outwards at the hem, and spread to both sides, which shades the flat
        // strip as if it were round.
        Corner Spot((Vector3 Middle, float Wide, float Down) row, int edge) => new(row.Middle + side * (edge * row.Wide))
        {
            Normal = Vector3.Normalize(outwards + Vector3.UnitY * (1.1f - row.Down) + Vector3.Normalize(side) * edge * 0.4f),
            TexCoord = new(left + 0.25f * (edge + 1), row.Down),
        };
    }

    static MeshSketch Trunk(float height, float bend)
    {
        const int Pieces = 24, Boughs = 9, Roots = 7, Around = 18;
        Vector3[] way = [.. Enumerable.Range(0, Pieces + 1).Select(piece =>
        {
            var up = piece / (float)Pieces;
            return new Vector3(0.55f * bend * MathF.Sin(up * 3.3f) + 0.012f * height * MathF.Sin(up * 17), height * (0.66f * up - 0.04f),
                0.03f * height * MathF.Sin(up * 5 + 1));
        })];
        var trunk = MeshSketch.Tube(way,
            share => height * (0.050f - 0.026f * share + 0.035f * MathF.Exp(-9 * share))
            * new Vector2(1 + 0.10f * MathF.Sin(share * 29), 1 + 0.12f * MathF.Sin(share * 23 + 2)), Around, hasEnds: false).Bend(Twist);
        for (var bough = 0; bough < Boughs; bough++)
        {
            var (sin, cos) = MathF.SinCos(bough * 2.4f);
            // Boughs start in turn at points 14, 16, 18, 20 and 22 of the way, which is 0.345 to
            // 0.565 of the height.
            var from = way[Pieces - 10 + 2 * (bough % 5)];
            var to = new Vector3(cos * 0.27f, 0.84f, sin * 0.27f) * height;
            Vector3[] curve = [from, Vector3.Lerp(from, to, 0.3f) + new Vector3(0, -0.01f, 0) * height,
                Vector3.Lerp(from, to, 0.65f) + new Vector3(0, 0.06f, 0) * height, to];
            trunk.Add(MeshSketch.Tube(curve, share => new(height * (0.021f - 0.016f * share)), 7, hasEnds: false));
        }
        for (var root = 0; root < Roots; root++)
        {
            var (sin, cos) = MathF.SinCos(root * MathF.Tau / Roots + 0.4f * (root % 2));
            Vector3[] run = [.. Enumerable.Range(0, 7).Select(step =>
            {
                var (share, bent) = (step / 6f, 0.5f * MathF.Sin(step * 0.9f + root));
                // A root leaves the trunk at 0.125 of the height and ends 0.010 below the ground,
                // which hides its tip.
                var up = height * (0.135f * MathF.Pow(1 - share, 2.2f) - 0.010f);
                return MiddleAt(up) + new Vector3(cos - 0.2f * bent * sin, 0, sin + 0.2f * bent * cos) * (height * (0.010f + 0.175f * share * share));
            })];
            trunk.Add(MeshSketch.Tube(run, share => height * (0.026f - 0.020f * share) * new Vector2(1, 1.25f - 0.25f * share), 7, hasEnds: false)
                .Texture(static corner => corner.TexCoord * new Vector2(0.45f, 0.5f)));
        }
        return trunk.Smooth(80).Wear(Leaf.Bark);

        // Turns the height formula of the way around to find its nearest point: 0.29 of the height
        // gives point 12. Heights beyond the ends take the first or last point.
        Vector3 MiddleAt(float high) => way[Math.Clamp((int)MathF.Round((high / height + 0.04f) / 0.66f * Pieces), 0, Pieces)] with { Y = high };

        // Each root goes on in a rib that winds up the trunk.
        Vector3 Twist(Vector3 at)
        {
            var (up, middle) = (at.Y / (0.66f * height), MiddleAt(at.Y));
            // As Roots is a whole number, the jump of a full turn in Atan2 leaves no seam in the
            // ribs.
            var rib = MathF.Cos(Roots * MathF.Atan2(at.Z - middle.Z, at.X - middle.X) - 9 * up);
            return middle + (at - middle) * (1 + 0.20f * rib * (1 - 0.5f * Math.Clamp(up, 0, 1)));
        }
    }
}
