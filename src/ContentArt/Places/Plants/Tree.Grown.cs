using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Trees below which people pass, and which they look up to. Such a tree grows as real ones do: each twig reaches for the free light that is
/// nearest to it, so that boughs part anywhere, become thinner with each fork, and leave gaps for the sky.
/// </summary>
sealed partial class Tree
{
    /// <param name="other">The second colour of its leaves, which some have turned to already.</param>
    /// <param name="isFine">It stands beside whoever arrives: its sprays are smaller, and there are more of them.</param>
    public MeshSketch Spreading(float height, float width, Leaf leaf, Color tint, Color other, bool isFine = false)
    {
        var (half, heart, thick) = (new Vector3(0.5f * width, 0.40f * height, 0.5f * width), new Vector3(0, 0.58f * height, 0), 0.040f * height);
        var tree = Crown(height, thick, heart, half, count: 190, apart: 0.62f, leaf, tint, other, isFine: isFine);
        AddRoots(tree, thick);
        return tree;
    }

    /// <summary>A tree of a thousand years: roots like walls, and a crown that has grown like any other, only for longer.</summary>
    /// <param name="other">The second colour of its leaves.</param>
    public MeshSketch Elder(float height, float width, Leaf leaf, Color tint, Color other)
    {
        const float Longer = 2;
        var (half, heart) = (new Vector3(0.50f * width, 0.34f * height, 0.50f * width) / Longer, new Vector3(0, 0.63f * height, 0) / Longer);
        var crown = Crown(height / Longer, 0.052f * height / Longer, heart, half, count: 330, apart: 0.52f, leaf, tint, other,
            leans: 0).Scale(Longer);
        foreach (ref var corner in crown.Corners)
            if (corner.LightCoord != default) corner.LightCoord = Longer * corner.LightCoord - new Vector2((Longer - 1) / 2);
        Vector3[] trunk = [new(0, -2, 0), new(0, 0, 0), new(-0.4f, height * 0.16f, 0.2f), new(0.2f, height * 0.32f, -0.2f),
            new(-0.3f, height * 0.46f, 0.2f), new(0.2f, height * 0.60f, 0)];
        return OldTrunk(height, trunk, tip: 0.55f).Add(crown);
    }

    /// <summary>Boughs, and leaves wherever they reached light.</summary>
    /// <param name="count">How many such places there are at most.</param>
    /// <param name="apart">Metres from one to the next, at least.</param>
    MeshSketch Crown(float height, float thick, Vector3 heart, Vector3 half, int count, float apart, Leaf leaf, Color tint, Color other,
        float leans = 1, bool isFine = false)
    {
        var (sprays, size) = isFine ? (7, 0.66f) : (3, 1);
        var (tree, clouds) = (new MeshSketch(), Clouds(heart, half));
        var lights = FindLights(clouds, count, apart);
        AddWood(tree, Grow(height, lights.ConvertAll(static light => light.At), leans), thick,
            joint => ((joint - heart) / half) is var way && way.Y > -0.25f ? Ease.Step(1.10f, 0.82f, way.Length()) : 1);
        var (deep, noise) = (DeepOf(leaf), new Noise(seed));
        foreach (var (light, cloud) in lights)
            for (var i = 0; i < sprays; i++)
            {
                var isLoose = i % 3 == 2;                                        // single twigs at the edge
                var way = (light - cloud.Middle) / cloud.Half;
                var at = light + (isLoose ? 0.22f * cloud.Half * way : default)
                    + new Vector3(Between(-0.42f, 0.42f), Between(-0.20f, 0.26f), Between(-0.42f, 0.42f));
                way = (at - cloud.Middle) / cloud.Half;
                var outwards = Vector3.Normalize(way + 0.25f * (at - heart) / half);
                var bright = Math.Clamp(0.50f + 0.50f * way.Y + Between(-0.08f, 0.08f), 0, 1);
                var color = Color.Lerp(tint, other, Ease.Step(-0.30f, 0.30f, noise.Cloud(at.X / 4, at.Z / 4 + at.Y / 3, 2)));
                tree.Add(Clump(at, outwards with { Y = Math.Max(outwards.Y, -0.35f) },
                    new Vector2(1, 0.80f) * (size * (isLoose ? Between(0.24f, 0.40f) : Between(0.44f, 0.74f))), leaf,
                    color * Color.Lerp(deep, Color.White, bright), 0.84f + 0.16f * bright));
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

    /// <summary>Where leaves want to be: on the outside of each cloud, but neither within another one nor much below it.</summary>
    List<(Vector3 At, Cloud Cloud)> FindLights(List<Cloud> clouds, int count, float apart)
    {
        var lights = new List<(Vector3 At, Cloud Cloud)>();
        for (var attempt = 0; attempt < 20_000 && lights.Count < count; attempt++)
        {
            var cloud = clouds[chance.Next(clouds.Count)];
            var way = Vector3.Normalize(new(Between(-1, 1), Between(-0.62f, 1), Between(-1, 1)));
            var at = cloud.Middle + way * cloud.Half * Between(0.70f, 0.92f);
            if (clouds.Exists(other => other != cloud && ((at - other.Middle) / other.Half).Length() < 0.75f)) continue;
            if (lights.TrueForAll(other => Vector3.Distance(other.At, at) > apart)) lights.Add((at, cloud));
        }
        return lights;
    }

    /// <summary>A joint of the wood: where it is, and the one that it grew from.</summary>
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

    /// <summary>Covers the wood with bark. A bough is as thick as all that it carries; what is thinner than an arm hides among the leaves.</summary>
    /// <param name="bare">How thick a bough still is where it runs, from 0 to 1: none may come out of the crown.</param>
    static void AddWood(MeshSketch tree, List<Joint> wood, float thick, Func<Vector3, float> bare)
    {
        const float Thinnest = 0.054f, Gathers = 2.3f;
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
            for (var i = 1; i + 1 < path.Count; i++) path[i] = 0.5f * way[i].At + 0.25f * (way[i - 1].At + way[i + 1].At);
            tree.Add(MeshSketch.Tube(path, share => new(way[(int)MathF.Round(share * (way.Count - 1))].Thick),
                way[0].Thick switch { > 0.3f => 10, > 0.13f => 6, > 0.06f => 4, _ => 3 }, hasEnds: false)
                .Smooth(90).Wear(Leaf.Bark));
        }

        float Thick(int joint) =>
            thick * MathF.Pow(carried[joint] / carried[1], 1 / Gathers)
            * (1 + 0.9f * Ease.Step(1.2f, -0.2f, wood[joint].At.Y)) * bare(wood[joint].At);
    }
}
