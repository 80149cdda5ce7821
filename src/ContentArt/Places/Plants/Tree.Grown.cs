using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Trees that people pass below. Each twig grows towards the nearest free light, so that boughs part anywhere, become thinner with each fork, and
/// leave gaps for the sky.
/// </summary>
sealed partial class Tree
{
    /// <param name="other">The second colour of the leaves, which some have turned to already.</param>
    /// <param name="isFine">Whether it stands where players arrive: its sprays are smaller then, and there are more of them.</param>
    public MeshSketch Spreading(float height, float width, Leaf leaf, Color tint, Color other, bool isFine = false)
    {
        var thick = 0.040f * height;
        var whole = new Cloud(new(0, 0.58f * height, 0), new(0.5f * width, 0.40f * height, 0.5f * width));
        var tree = Crown(height, thick, whole, FindLights(Parts(whole, masses, high: 0.44f), holes: -0.30f), leaf, tint, other, isFine: isFine);
        AddRoots(tree, thick);
        return tree;
    }

    /// <summary>A tree of a thousand years: roots like walls, and a crown of flat clouds, one over the other.</summary>
    /// <param name="other">The second colour of the leaves.</param>
    public MeshSketch Elder(float height, float width, Leaf leaf, Color tint, Color other)
    {
        const float Longer = 2;
        var whole = new Cloud(new Vector3(0, 0.63f * height, 0) / Longer, new Vector3(0.50f * width, 0.34f * height, 0.50f * width) / Longer);
        var crown = Crown(height / Longer, 0.052f * height / Longer, whole,
            FindLights(Parts(whole, tiers, high: 0.34f), count: 330, apart: 0.62f), leaf, tint, other, leans: 0).Scale(Longer);
        foreach (ref var corner in crown.Corners)
            if (corner.LightCoord != default) corner.LightCoord = Longer * corner.LightCoord - new Vector2((Longer - 1) / 2);
        Vector3[] trunk = [new(0, -2, 0), new(0, 0, 0), new(-0.4f, height * 0.16f, 0.2f), new(0.2f, height * 0.32f, -0.2f),
            new(-0.3f, height * 0.46f, 0.2f), new(0.2f, height * 0.60f, 0)];
        return OldTrunk(height, trunk, tip: 0.55f).Add(crown);
    }

    /// <summary>A round part of a crown or all of it, deeper in colour below and inside.</summary>
    /// <param name="Half">Metres from the heart to the edges.</param>
    sealed record Cloud(Vector3 Heart, Vector3 Half)
    {
        /// <summary>The way from the heart to a place, in lengths that are 1 at the cloud's edge.</summary>
        public Vector3 WayTo(Vector3 at) => (at - Heart) / Half;
    }

    /// <summary>The flat clouds of an elder's crown, as shares of its size: four below, three between them, and one on top.</summary>
    static readonly (float Turn, float Away, float Up, float Size)[] tiers =
    [
        (0, 0.56f, -0.20f, 0.50f), (1.65f, 0.54f, -0.30f, 0.48f), (3.20f, 0.56f, -0.14f, 0.50f), (4.75f, 0.54f, -0.26f, 0.48f),
        (0.80f, 0.48f, 0.28f, 0.46f), (2.85f, 0.46f, 0.38f, 0.48f), (4.90f, 0.48f, 0.24f, 0.46f), (1.90f, 0.08f, 0.72f, 0.56f),
    ];

    /// <summary>The round masses of a crown that stands alone, as shares of its size, with gaps between them.</summary>
    static readonly (float Turn, float Away, float Up, float Size)[] masses =
    [
        (0, 0.70f, -0.30f, 0.36f), (1.20f, 0.66f, -0.16f, 0.38f), (2.60f, 0.72f, -0.34f, 0.37f), (3.75f, 0.68f, -0.12f, 0.36f),
        (5.00f, 0.70f, -0.28f, 0.38f), (0.62f, 0.50f, 0.26f, 0.37f), (2.10f, 0.52f, 0.34f, 0.36f), (3.60f, 0.48f, 0.42f, 0.35f),
        (5.30f, 0.52f, 0.24f, 0.38f), (1.40f, 0.12f, 0.70f, 0.42f),
    ];

    /// <param name="high">Half the height of each part, as a share of the crown's.</param>
    List<Cloud> Parts(Cloud whole, (float Turn, float Away, float Up, float Size)[] parts, float high) => [.. parts.Select(part =>
    {
        var (sin, cos) = MathF.SinCos(part.Turn + seed);
        return new Cloud(whole.Heart + new Vector3(cos * part.Away, part.Up, sin * part.Away) * whole.Half,
            new Vector3(part.Size, high, part.Size) * whole.Half);
    })];

    /// <summary>The boughs of a crown, with leaves at its lights.</summary>
    MeshSketch Crown(float height, float thick, Cloud whole, List<(Vector3 At, Cloud Cloud)> lights, Leaf leaf, Color tint, Color other,
        float leans = 1, bool isFine = false)
    {
        const float Covered = 0.7f;                                              // metres around a light that its leaves hide
        var (sprays, size) = isFine ? (7, 0.66f) : (3, 1);
        var tree = new MeshSketch();
        var tips = AddWood(tree, Grow(height, lights.ConvertAll(static light => light.At), leans), thick,
            joint => whole.WayTo(joint) is var way && way.Y > -0.25f ? Ease.Step(0.74f, 0.50f, way.Length()) : 1);
        foreach (var tip in tips)                                                // leaves at all ends, so that no bare one is seen in a gap
            if (lights.MinBy(light => Vector3.Distance(light.At, tip)) is var nearest && Vector3.Distance(nearest.At, tip) > Covered)
                lights.Add((tip, nearest.Cloud));
        var (deep, noise) = (DeepOf(leaf), new Noise(seed));
        foreach (var (light, cloud) in lights)
            for (var i = 0; i < sprays; i++)
            {
                var at = light + new Vector3(Between(-0.60f, 0.60f), Between(-0.22f, 0.34f), Between(-0.60f, 0.60f));
                var outwards = Vector3.Normalize(cloud.WayTo(at) + new Vector3(0, 0.25f, 0));
                var rise = 0.5f + 0.5f * Math.Clamp((at.Y - light.Y) / 0.34f, -1, 1);                 // of a spray, the upper leaves shade the others
                var open = cloud.WayTo(at).Length() * (0.6f + 0.6f * outwards.Y);
                var bright = Math.Clamp(0.04f + 0.60f * open + 0.30f * rise + Between(-0.10f, 0.10f), 0, 1);
                var color = Color.Lerp(tint, other, Ease.Step(-0.25f, 0.25f, noise.Cloud(at.X / 3, at.Z / 3 + at.Y / 2, 2)));
                tree.Add(Clump(at, outwards with { Y = Math.Max(outwards.Y, -0.2f) }, new Vector2(1, 0.80f) * (size * Between(0.40f, 0.66f)), leaf,
                    color * Color.Lerp(deep * new Color(0.72f, 0.66f, 0.70f), Color.White, bright), 0.62f + 0.38f * bright));
            }
        return tree;
    }

    void AddRoots(MeshSketch tree, float thick)
    {
        const int Roots = 7;
        for (var root = 0; root < Roots; root++)
        {
            var (sin, cos) = MathF.SinCos(root * MathF.Tau / Roots + Between(-0.3f, 0.3f));
            var (way, reach) = (new Vector3(cos, 0, sin) * thick, Between(3.4f, 5.2f));
            tree.Add(MeshSketch.Tube(Bend(way * 0.45f + new Vector3(0, 2.2f * thick, 0), way * 1.6f + new Vector3(0, 0.3f * thick, 0),
                way * reach - new Vector3(0, 0.9f * thick, 0), 4),
                share => new(thick * (0.80f - 0.60f * share)), 6, hasEnds: false).Smooth(90).Wear(Leaf.Bark));
        }
    }

    /// <summary>The places that leaves grow towards: in flat tiers around the edge of each cloud, with holes between them.</summary>
    /// <param name="count">The greatest number of places.</param>
    /// <param name="apart">The least metres from one place to the next.</param>
    /// <param name="holes">The value of a cloudy pattern, from -1 to 1, up to which there is a hole.</param>
    List<(Vector3 At, Cloud Cloud)> FindLights(List<Cloud> clouds, int count = 190, float apart = 0.78f, float holes = -0.06f)
    {
        var (lights, noise) = (new List<(Vector3 At, Cloud Cloud)>(), new Noise(seed + 5));
        for (var attempt = 0; attempt < 20_000 && lights.Count < count; attempt++)
        {
            var way = new Vector3(Between(-1, 1), Between(-0.42f, 1), Between(-1, 1));
            var length = way.Length();
            var cloud = clouds[attempt % clouds.Count];
            var at = cloud.Heart + way * cloud.Half;
            var rim = 1 + 0.30f * noise.Cloud(way.X * 1.6f, way.Z * 1.6f + way.Y, 2);
            if (length > rim || length < 0.50f * rim || noise.Cloud(at.X / 2.6f + 30, at.Z / 2.6f + at.Y / 1.1f, 2) < holes) continue;
            if (clouds.Exists(other => other != cloud && other.WayTo(at).Length() < 0.6f)) continue;
            if (lights.TrueForAll(other => Vector3.Distance(other.At, at) > apart)) lights.Add((at, cloud));
        }
        return lights;
    }

    /// <summary>A joint of the wood: its place, and the number of the joint that it grew from.</summary>
    record struct Joint(Vector3 At, int From);

    /// <summary>Lets twigs grow step by step towards the lights that are nearest to them, until each is reached.</summary>
    List<Joint> Grow(float height, List<Vector3> lights, float leans)
    {
        const float Step = 0.42f, Reached = 0.62f;
        var (lean, aside) = (Between(-0.10f, 0.10f) * height * leans, Between(-0.08f, 0.08f) * height * leans);
        List<Joint> wood = [new(new(0, -1, 0), -1)];
        foreach (var at in Bend(default, new(-0.8f * lean, 0.16f * height, 0.8f * aside), new(lean, 0.27f * height, aside), 7))
            wood.Add(new(at, wood.Count - 1));
        var free = new List<Vector3>(lights);
        for (var year = 0; year < 90 && free.Count > 0; year++)
        {
            var pulls = new Dictionary<int, Vector3>();
            foreach (var light in free)
            {
                var nearest = wood.Count - 1;
                for (var i = 6; i < wood.Count; i++)                             // the trunk stays bare
                    if (Vector3.DistanceSquared(wood[i].At, light) < Vector3.DistanceSquared(wood[nearest].At, light)) nearest = i;
                pulls[nearest] = pulls.GetValueOrDefault(nearest) + Vector3.Normalize(light - wood[nearest].At);
            }
            foreach (var (from, pull) in pulls)
            {
                var before = wood[from].From < 0 ? Vector3.UnitY : Vector3.Normalize(wood[from].At - wood[wood[from].From].At);
                var crook = new Vector3(Between(-1, 1), Between(-0.6f, 0.8f), Between(-1, 1)) * 0.34f;
                wood.Add(new(wood[from].At + Vector3.Normalize(Vector3.Normalize(pull) + 0.55f * before + crook) * Step, from));
            }
            free.RemoveAll(light => wood.Exists(joint => Vector3.Distance(joint.At, light) < Reached));
        }
        return wood;
    }

    /// <summary>
    /// Covers the wood with bark. A bough is as thick as all that it carries; one thinner than an arm is left out, as leaves hide it.
    /// </summary>
    /// <param name="bare">The share of its thickness that a bough keeps at a place, so that none comes out of the crown.</param>
    /// <returns>The ends of the boughs.</returns>
    static List<Vector3> AddWood(MeshSketch tree, List<Joint> wood, float thick, Func<Vector3, float> bare)
    {
        const float Thinnest = 0.054f, Gathers = 2.3f;
        var tips = new List<Vector3>();
        var carried = new float[wood.Count];
        var next = new int[wood.Count];                                          // where the thickest bough goes on
        for (var i = wood.Count - 1; i > 0; i--)
        {
            carried[i] = Math.Max(carried[i], 1);
            var from = wood[i].From;
            carried[from] += carried[i];
            if (next[from] == 0 || carried[i] > carried[next[from]]) next[from] = i;
        }
        for (var start = 1; start < wood.Count; start++)
        {
            var from = wood[start].From;
            if (from > 0 && next[from] == start || Thick(start) < Thinnest) continue;
            List<(Vector3 At, float Thick)> way = [(wood[from].At, Math.Min(Thick(from), 1.15f * Thick(start)))];
            var skipped = 0f;
            for (var (i, last) = (start, from); i != 0 && Thick(i) >= Thinnest; (i, last) = (next[i], i))
            {
                skipped += Vector3.Distance(wood[i].At, wood[last].At);
                var isLast = next[i] == 0 || Thick(next[i]) < Thinnest;
                if (!isLast && skipped < 0.46f + 3.2f * Thick(i)) continue;
                way.Add((wood[i].At, isLast ? 0.25f * Thick(i) : Thick(i)));
                skipped = 0;
            }
            var path = way.ConvertAll(static spot => spot.At);
            tips.Add(path[^1]);
            for (var i = 1; i + 1 < path.Count; i++) path[i] = 0.5f * way[i].At + 0.25f * (way[i - 1].At + way[i + 1].At);
            tree.Add(MeshSketch.Tube(path, share => new(way[(int)MathF.Round(share * (way.Count - 1))].Thick),
                way[0].Thick switch { > 0.3f => 10, > 0.13f => 6, > 0.06f => 4, _ => 3 }, hasEnds: false)
                .Smooth(90).Wear(Leaf.Bark));
        }
        return tips;

        float Thick(int joint) =>
            thick * MathF.Pow(carried[joint] / carried[1], 1 / Gathers)
            * (1 + 0.9f * Ease.Step(1.2f, -0.2f, wood[joint].At.Y)) * bare(wood[joint].At);
    }
}
