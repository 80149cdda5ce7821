/*
 * Lays round floors of small stones whose pattern is a function from a place to a colour. Lotus,
 * Fire, Moon and Star only supply that function; Lay builds the rings, asks it for a colour per
 * stone, fades the result and puts a disc of mortar below. Patterns work in a field from -1 to 1,
 * so they scale with the radius while the stones keep their size. The seed in Lay is fixed, so the
 * same radius gives the same layout.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The signs of the peoples, laid with small stones around a middle, flat on the ground.</summary>
static class Mosaic
{
    /// <summary>
    /// Width of a ring, joint included. It sets the number of rings, and so how finely a pattern is
    /// drawn.
    /// </summary>
    const float Stone = 0.3f;

    static readonly Color mortar = new(0.36f, 0.34f, 0.32f), stones = new(0.60f, 0.56f, 0.52f);

    public static MeshSketch Lotus(float radius, Color border, Color pond) => Lay(radius, border, (at, away) =>
    {
        // Four times the angle gives eight petals, as the absolute sine and cosine peak twice a
        // period. Along the x axis the white petals reach 0.78; at 22.5 degrees the pink ones
        // reach 0.46. Pink is tested first and so lies on top.
        var turn = 4 * MathF.Atan2(at.Y, at.X);
        if (away < 0.13f) return new(0.92f, 0.72f, 0.34f);
        if (away < 0.14f + 0.32f * MathF.Abs(MathF.Sin(turn))) return new(0.93f, 0.68f, 0.70f);
        return away < 0.22f + 0.56f * MathF.Abs(MathF.Cos(turn)) ? new(0.97f, 0.94f, 0.90f) : pond;
    });

    public static MeshSketch Fire(float radius, Color flame, Color field) => Lay(radius, flame, (at, away) =>
    {
        // Gives nine tongues, bent by the term with away. The factor has to be a multiple of one
        // half: a full turn then adds whole multiples of pi, which the absolute value hides, and
        // no seam shows where the angle jumps.
        var tongue = MathF.Abs(MathF.Sin(4.5f * MathF.Atan2(at.Y, at.X) + 3.4f * away));
        if (away < 0.24f) return new(0.94f, 0.74f, 0.40f);
        if (away < 0.30f + 0.30f * tongue * tongue) return Color.Lerp(new(0.92f, 0.60f, 0.28f), flame, away);
        return away < 0.38f + 0.46f * tongue * tongue ? flame : field;
    });

    public static MeshSketch Moon(float radius, Color border, Color field) => Lay(radius, border, (at, _) =>
    {
        // Inside the moon but outside the shadow. A star shows where a stone's middle falls within
        // 0.045 of its place.
        var isMoon = Vector2.Distance(at, moon.Middle) < moon.Radius && Vector2.Distance(at, shadow.Middle) > shadow.Radius;
        return isMoon ? gold : Array.Exists(stars, star => Vector2.Distance(star, at) < 0.045f) ? new(0.95f, 0.85f, 0.70f) : field;
    });

    /// <summary>The moon, and the circle that makes a crescent of it, in a field from -1 to 1.</summary>
    static readonly (Vector2 Middle, float Radius) moon = (new(-0.06f, 0), 0.58f), shadow = (new(0.20f, 0.06f), 0.46f);

    /// <summary>
    /// Their distances from the middle stay below 0.87, where Lay goes over to the border.
    /// </summary>
    static readonly Vector2[] stars =
        [new(0.22f, 0.10f), new(0.44f, -0.32f), new(-0.62f, 0.42f), new(0.30f, 0.62f), new(-0.5f, -0.55f), new(0.66f, 0.22f)];

    static readonly Color gold = new(0.98f, 0.88f, 0.62f);

    /// <summary>A star of as many rays as there are colours, for places that belong to several peoples.</summary>
    public static MeshSketch Star(float radius, Color field, params Color[] peoples) => Lay(radius, field, (at, away) =>
    {
        // Measures the angle in rays; the added length keeps it positive. With four colours, the
        // place (1, 0) gives 5, hence ray 1 with aside 0. Halfway between two rays aside is 1. At
        // least one colour is needed, as a remainder by zero throws.
        var turn = MathF.Atan2(at.X, at.Y) / MathF.Tau * peoples.Length + peoples.Length;
        var (ray, aside) = ((int)MathF.Round(turn) % peoples.Length, MathF.Abs(turn - MathF.Round(turn)) * 2);
        if (away < 0.16f) return new(0.92f, 0.74f, 0.38f);
        if (away < 0.22f) return field;
        // A ray tapers to a point at the rim: it fills 0.85 of its sector at away = 0.2 and half
        // of that at 0.6.
        return aside < 0.85f * (1 - away) / 0.8f ? peoples[ray] : away is > 0.68f and < 0.74f ? new(0.80f, 0.66f, 0.40f)
            : Color.Lerp(field, stones, 0.5f);
    });

    /// <param name="color">The colour of a stone, by its place from -1 to 1 and its distance from the middle.</param>
    static MeshSketch Lay(float radius, Color border, Func<Vector2, float, Color> color)
    {
        const float Low = 0.012f, High = 0.022f, Joint = 0.035f;
        var (floor, chance) = (new MeshSketch(), new Random(3));
        var rings = (int)MathF.Round(radius / Stone);
        for (var ring = 0; ring < rings - 1; ring++)                         // the last one is the rim
        {
            var (inner, outer) = (ring * Stone, (ring + 1) * Stone - Joint);
            // Stones are about 1.25 times as long as a ring is wide: ring 4 gets 23. The innermost
            // would get 3, and is raised to 5.
            var count = Math.Max(5, (int)MathF.Round((inner + Stone / 2) * MathF.Tau / (Stone * 1.25f)));
            // Both are in stones: start turns the ring at random, and gap is the part of a stone
            // that the joint takes at the outer edge.
            var (start, gap) = (chance.NextSingle(), Joint / (outer * MathF.Tau) * count);
            for (var stone = 0; stone < count; stone++)
            {
                var middle = Spot((stone + 0.5f) / count, (inner + outer) / 2) / radius;
                var away = (ring + 0.5f) / rings;
                var (shade, faded) = (0.80f + 0.18f * chance.NextSingle(), 0.50f + 0.28f * chance.NextSingle());
                // away goes by ring, so a whole ring turns into border at once. The outermost ring
                // laid passes 0.87 from twelve rings on: 10.5 / 12 = 0.875.
                var paint = away > 0.87f ? border : color(middle, away);
                var tone = Color.Lerp(paint, stones, faded) * new Color(shade, shade, shade);
                var (from, to) = (stone / (float)count, (stone + 1 - gap) / count);
                floor.Add(new MeshSketch().Quad(At(from, outer), At(to, outer), At(to, inner), At(from, inner))
                    .Of(Stuff.Plain, tone));
            }

            Vector2 Spot(float share, float length)
            {
                var (sin, cos) = MathF.SinCos((share + start / count) * MathF.Tau);
                return new Vector2(sin, cos) * length;
            }

            // The pattern only names the result, so that Spot runs once; it always matches.
            Vector3 At(float share, float length) => Spot(share, length) is var spot ? new(spot.X, High, spot.Y) : default;
        }
        foreach (ref var corner in floor.Corners) corner.Normal = Vector3.UnitY;
        // The mortar lies 0.01 below the stones and shows in the joints and as the rim.
        return floor.Add(MeshSketch.Cap(MeshSketch.Ring(new(0, Low, 0), radius * 1.004f, radius * 1.004f, 64))
            .Of(Stuff.Plain, mortar));
    }
}
