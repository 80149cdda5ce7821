/*
 * Builds small meshes for dark places out of lofted, turned and tubed parts. Mushrooms and
 * Crystals share one plan: the first piece is the tallest and stands in the middle, and smaller
 * ones follow around it in steps of 2.4 radians. Most of what is made here wears the unlit Shining
 * surface, so shading has to be painted into the corners' colours. Random numbers come from the
 * seed, so the same arguments give the same shape.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Growth for places without sun, and small lights for the dark.</summary>
static class Grotto
{
    /// <summary>The surface of things that shine by themselves, in the colour that they are painted.</summary>
    public static readonly Surface Shining = StuffStrips.Surface with { Name = "Shining", Shader = "Unlit" };

    /// <summary>
    /// Shared by the paper lantern and the flame of the river light, so both glow alike.
    /// </summary>
    static readonly Color paper = new(1, 0.74f, 0.42f);

    /// <summary>Some mushrooms around the tallest one, which is a metre high. They shine from below.</summary>
    /// <param name="around">Corners of a cap: more for mushrooms that people pass closely.</param>
    public static MeshSketch Mushrooms(int seed, int count, int around = 14)
    {
        // Numbers are drawn mushroom by mushroom, so a higher count adds new ones at the end and
        // leaves the earlier ones as they were.
        var chance = new Random(seed);
        var group = new MeshSketch();
        for (var i = 0; i < count; i++)
        {
            var size = i == 0 ? 1 : 0.25f + 0.4f * chance.NextSingle();
            // 2.4 radians is close to the golden angle, so neighbours in the count land far apart
            // and do not line up. The seed turns the whole ring.
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var foot = i == 0 ? default : new Vector3(sin, 0, cos) * (0.32f + 0.35f * chance.NextSingle());
            // The share of foot makes the outer ones lean away from the middle; the random part is
            // at most 0.125 along each axis.
            var lean = new Vector3(chance.NextSingle() - 0.5f, 0, chance.NextSingle() - 0.5f) * 0.25f + foot * 0.3f;
            // Scaling comes before moving, or the distance from the middle would shrink as well.
            // Only the first can have more than 10 corners, so the costly details stay with it.
            group.Add(Mushroom(lean, i == 0 ? around : 10).Scale(size).Move(foot));
        }
        return group.Cover(Shining);
    }

    static readonly Color capShade = new(0.08f, 0.20f, 0.34f), capLight = new(0.12f, 0.52f, 0.60f), capRim = new(0.56f, 0.98f, 0.86f),
        spot = new(0.78f, 1, 0.90f), gillShade = new(0.22f, 0.72f, 0.66f), gillLight = new(0.84f, 1, 0.90f);

    static MeshSketch Mushroom(Vector3 lean, int around)
    {
        // The default of 14 still counts as far. From 15 on come finer gills, spots, a rounder
        // stem and a collar.
        var isNear = around > 14;
        // The stem starts 0.15 below the ground to hide its open end, and takes 0, 0.15, 0.5 and
        // then all of the lean, which bends it instead of tilting it.
        Vector3[] stem =
        [
            new(0, -0.15f, 0), lean * 0.15f + new Vector3(0, 0.3f, 0), lean * 0.5f + new Vector3(0, 0.62f, 0),
            lean + new Vector3(0, 0.84f, 0),
        ];
        // Radius and height from the underside of the rim up to the tip. The tip's radius of 0 is
        // raised to 1e-4 below, so its ring does not collapse into a point.
        Vector2[] cap = [new(0.40f, -0.085f), new(0.448f, -0.04f), new(0.40f, 0.09f), new(0.29f, 0.18f), new(0.15f, 0.235f), new(0, 0.25f)];
        var top = MeshSketch.Loft([.. cap.Select(point =>
            MeshSketch.Ring(new(0, point.Y, 0), Math.Max(point.X, 1e-4f), Math.Max(point.X, 1e-4f), around))], startCap: false,
            endCap: false).Smooth(80).Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(capRim, Color.Lerp(capLight, capShade, Ease.Step(0.04f, 0.22f, corner.Position.Y)),
                Ease.Step(-0.08f, 0.04f, corner.Position.Y)));
        // The number of folds must be even: high and low edges alternate, and the last fold has to
        // meet the first in step.
        var (gills, folds) = (new MeshSketch(), isNear ? 2 * around : 10);
        for (var i = 0; i < folds; i++) gills.Quad(Fold(i, 0.41f), Fold(i + 1, 0.41f), Fold(i + 1, 0.05f), Fold(i, 0.05f));
        // Edges are told from valleys by height alone. Even at the inner radius of 0.05 an edge
        // hangs 0.004 below Under, more than the 0.002 allowed, while valleys lie on it.
        top.Add(gills.Of(Stuff.Plain)
            .Paint(static corner => corner.Position.Y < Under(new Vector2(corner.Position.X, corner.Position.Z).Length()) - 0.002f
                ? gillLight : gillShade));
        for (var i = 0; i < (isNear ? 9 : 0); i++)
        {
            // The square root spreads the spots evenly over the cap's area instead of crowding
            // them in the middle; they run from 0.06 to about 0.37 outwards.
            var (away, size) = (0.06f + 0.33f * MathF.Sqrt(i / 9f), 0.038f + 0.026f * (i * 0.618f % 1));
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle);
            // This follows the cap's profile by formula, a little above it: 0.242 against 0.235 at
            // radius 0.15. A change to cap needs a change here.
            var high = 0.262f - 0.9f * away * away - 0.12f * Ease.Step(0.3f, 0.42f, away);
            // Each spot reaches 0.03 below its own middle into the cap, which hides the open
            // bottom. The turn tips it outwards as the cap grows steeper, about 35 degrees for the
            // last.
            top.Add(MeshSketch.Loft([MeshSketch.Ring(new(0, -0.03f, 0), size, size, 6),
                MeshSketch.Ring(new(0, 0.009f, 0), size * 0.7f, size * 0.7f, 6)], startCap: false).Of(Stuff.Plain, spot)
                .Turn(new(cos, 0, -sin), 95 * away).Move(sin * away, high, cos * away));
        }
        var foot = MeshSketch.Tube(stem, static share => new(0.085f - 0.035f * share), isNear ? 9 : 6, hasEnds: false);
        if (isNear) foot.Add(MeshSketch.Lathe([new(0.10f, 0), new(0.045f, 0.075f)], around).Move(Vector3.Lerp(stem[2], stem[3], 0.35f)));
        // The stem is painted before the cap is added, so the cap keeps its own colours. The cap
        // tips across the lean, with 57 turning radians roughly into degrees: a lean of 0.2 gives
        // about 11. The 1e-4 keeps the axis from being zero for an upright stem, and turning comes
        // before moving so that the cap pivots on its own middle.
        return foot.Smooth(80).Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(new(0.14f, 0.30f, 0.38f), new(0.66f, 0.98f, 0.86f), corner.Position.Y * corner.Position.Y * 1.3f))
            .Add(top.Turn(new(lean.Z + 1e-4f, 0, -lean.X), lean.Length() * 57).Move(stem[^1]));

        // Gills are folds, bright along their edges and dark between them.
        Vector3 Fold(int i, float away) =>
            MathF.SinCos(i * MathF.Tau / folds) is var way
            ? new(way.Sin * away, Under(away) - (i % 2 == 0 ? 0.08f * away : 0), way.Cos * away) : default;

        // Height of the valleys between gills: 0.044 near the stem and -0.071 at the outer edge.
        static float Under(float away) => 0.06f - 0.32f * away;
    }

    /// <summary>Crystals that spread from one foot, the longest about a metre high.</summary>
    public static MeshSketch Crystals(int seed, int count)
    {
        var chance = new Random(seed);
        var group = new MeshSketch();
        for (var i = 0; i < count; i++)
        {
            // The first is 1 high and leans only 5 degrees; the others reach 0.35 to 0.8 and lean
            // 18 to 46 degrees outwards.
            var height = i == 0 ? 1 : 0.35f + 0.45f * chance.NextSingle();
            var wide = i == 0 ? 0.15f : 0.07f + 0.05f * chance.NextSingle();
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            // The foot lies 0.2 below the ground so that leaning leaves no gap. A six-sided shape
            // repeats every 60 degrees, so the first turn covers all its positions; it must come
            // before the lean to stay around the crystal's own axis.
            group.Add(MeshSketch.Lathe([new(wide * 0.75f, -0.2f), new(wide, height * 0.76f), new(0, height)], 6).Flat()
                .Turn(Vector3.UnitY, chance.Next(60))
                .Turn(new(cos, 0, -sin), i == 0 ? 5 : 18 + 28 * chance.NextSingle())
                .Move(sin * 0.1f, 0, cos * 0.1f));
        }
        // The surface takes no light, so a fixed direction is painted in instead. Painting follows
        // the turns, so the normals are final; a face gets 0.30 to 1.14 of its colour.
        var light = Vector3.Normalize(new(0.5f, 0.7f, 0.4f));
        return group.Of(Stuff.Plain).Cover(Shining).Paint(corner =>
        {
            var color = Color.Lerp(new(0.22f, 0.30f, 0.40f), new(0.78f, 0.88f, 0.94f), corner.Position.Y * 1.15f);
            var facet = 0.72f + 0.42f * Vector3.Dot(corner.Normal, light);
            return new(color.R * facet, color.G * facet, color.B * facet);
        });
    }

    /// <summary>Roots that hang from a vault, with their upper end at 0.</summary>
    public static MeshSketch Roots(int seed, float length)
    {
        const int Steps = 6;
        var chance = new Random(seed);
        var noise = new Noise(seed);
        var roots = new MeshSketch();
        for (var i = 0; i < 7; i++)
        {
            // The first root has the full length and hangs in the middle; the others have 0.4 to
            // 0.9 of it. Their directions do not depend on the seed.
            var reach = length * (i == 0 ? 1 : 0.4f + 0.5f * chance.NextSingle());
            var thick = 0.05f + 0.20f * (i == 0 ? 1 : chance.NextSingle());
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var from = new Vector3(sin, 0, cos) * (i == 0 ? 0 : 1.6f);
            Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(step =>
            {
                var down = (float)step / Steps;
                // Each root reads its own stretch of noise: 4 long, set 9 apart, so no two share a
                // bend.
                var (x, z) = (noise.At(down * 4 + i * 9, 1), noise.At(down * 4 + i * 9, 7));
                // Roots start 0.1 above 0, inside the vault, and draw in from 1.6 to about 1.12
                // from the middle, besides the noise.
                return from * (1 - 0.3f * down) + new Vector3(x, 0.1f - down * reach, z);
            })];
            // The added 0.02 keeps the tip from shrinking to nothing; the thickest root begins at
            // 0.27.
            roots.Add(MeshSketch.Tube(path, share => new(thick * (1 - share) + 0.02f), 4));
        }
        return roots.Smooth(70).Of(Stuff.Wood, new(1, 0.95f, 0.85f));
    }

    /// <summary>A lantern of paper with the string on which it hangs.</summary>
    public static MeshSketch PaperLantern()
    {
        Vector2[] side = [new(0.10f, 0), new(0.24f, 0.12f), new(0.27f, 0.28f), new(0.24f, 0.44f), new(0.10f, 0.56f)];
        // Shining covers the paper before the string is added, so the string keeps the ordinary
        // surface.
        return MeshSketch.Lathe(side, 8).Of(Stuff.Cloth, paper).Cover(Shining)
            .Add(MeshSketch.Box(0.02f, 0.6f, 0.02f).Move(0, 0.85f, 0).Of(Stuff.Wood));
    }

    /// <summary>A lotus with a flame in its flower.</summary>
    public static MeshSketch RiverLight() => Meadow.Lotus()
        .Add(MeshSketch.Lathe([new(0.17f, 0), new(0.2f, 0.1f), new(0.13f, 0.32f)], 6).Move(0.6f, 0.04f, -0.3f)
            .Of(Stuff.Cloth, paper).Cover(Shining));
}
