namespace Vantor.ContentArt;

/// <summary>The mountains of a landscape as one surface, with ribs, clefts, ledges and woods.</summary>
sealed class Massif(Crag[] crags, float woods)
{
    /// <summary>How far relief stands out, as a share of a mountain's width.</summary>
    const float Roughest = 0.62f;

    /// <summary>Four ways that are as far apart as can be: the slope follows from what lies there.</summary>
    static readonly Vector3[] corners = [new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)];

    readonly SpaceNoise noise = new(7);

    /// <summary>What a point on the surface is like.</summary>
    /// <param name="Leaf">How much of it is covered by trees.</param>
    /// <param name="Depth">How deep it lies in a cleft, up to 1.</param>
    public readonly record struct Spot(Vector3 Normal, float Leaf, float Depth, float Size);

    /// <summary>Those that can be seen in a direction from the origin, given as it lies on a map.</summary>
    public Crag[] Before(Vector2 way)
    {
        way = Vector2.Normalize(way);
        return Array.FindAll(crags, crag => MathF.Abs(crag.X * way.Y - crag.Z * way.X) < crag.Wide * (1.3f + Roughest));
    }

    /// <summary>How far it is at least to the surface.</summary>
    /// <param name="grain">Metres below which nothing is seen.</param>
    public float Distance(ReadOnlySpan<Crag> near, Vector3 point, float grain)
    {
        var distance = 1e5f;
        foreach (ref readonly var crag in near)
        {
            var rough = crag.Distance(point);
            var margin = crag.Wide * Roughest;
            distance = Math.Min(distance, rough > margin ? rough - margin * 0.8f : rough - Relief(crag, point, grain, rough).Out);
        }
        return distance;
    }

    /// <summary>Where a ray meets the surface, or nothing.</summary>
    public float? Meet(ReadOnlySpan<Crag> near, Vector3 from, Vector3 way, float until, float pixel)
    {
        if (near.IsEmpty) return null;
        for (float far = 2, step = 0; step < 260 && far < until; step++)
        {
            var grain = far * pixel;
            var distance = Distance(near, from + way * far, grain);
            if (distance < grain * 0.6f) return far;
            far += Math.Max(distance * 0.55f, grain * 0.5f);
        }
        return null;
    }

    /// <summary>How high the land is at a place.</summary>
    public float Height(float x, float z)
    {
        const float Sky = 3000;
        var from = new Vector3(x, Sky, z);
        return Meet(crags, from, -Vector3.UnitY, Sky, 1e-5f) is { } fall ? Sky - fall : 0;
    }

    public Spot Describe(ReadOnlySpan<Crag> near, Vector3 point, float grain)
    {
        var (nearest, distance) = (0, float.MaxValue);
        for (var i = 0; i < near.Length; i++)
        {
            var rough = near[i].Distance(point);
            var here = rough > near[i].Wide * Roughest ? rough : rough - Relief(near[i], point, grain, rough).Out;
            if (here < distance) (nearest, distance) = (i, here);
        }
        var (_, leaf, depth) = Relief(near[nearest], point, grain, 0);
        var reach = Math.Max(grain, 0.25f);
        var one = near.Slice(nearest, 1);
        var slope = Vector3.Zero;
        foreach (var side in corners) slope += side * Distance(one, point + side * reach, grain);
        return new(Vector3.Normalize(slope + new Vector3(0, 1e-6f, 0)), leaf, depth, near[nearest].Wide);
    }

    /// <summary>How far the surface stands out from the mountain's plain form.</summary>
    /// <param name="away">How far the point is from that: far off, small clefts do not matter.</param>
    (float Out, float Leaf, float Depth) Relief(in Crag crag, Vector3 point, float grain, float away)
    {
        var (outline, size) = (crag.Outline, crag.Wide);
        var place = (point + new Vector3(crag.X * 3.7f, 0, crag.Z * 1.3f)) / size;
        var form = noise.At(place * new Vector3(0.9f, 0.45f, 0.9f));
        var bend = 0.35f * noise.At(place * new Vector3(1.3f, 1.9f, 1.3f) + new Vector3(31));
        var rib = 1 - MathF.Abs(noise.At(place * new Vector3(2.1f, 0.42f, 2.1f) + new Vector3(bend, 0, bend))) * 2.2f;
        var ledge = noise.At(place * new Vector3(1.1f, 4.3f, 1.1f) + new Vector3(0, 2 * bend, 9));
        var result = size * (outline.Form * form + outline.Ribs * rib * rib * Math.Max(rib, 0) + outline.Ledges * ledge);
        if (away - result > 0.12f * size + 8) return (result + 0.05f * size, 0, 0);

        var crack = 0f;
        for (float wave = size * 0.16f, high = outline == Outline.Ledge ? 0.36f : 0.24f; wave > grain * 2.5f && wave > 0.1f; wave *= 0.46f)
        {
            crack = 1 - MathF.Abs(noise.At(point * new Vector3(1, 0.5f, 1) / wave + new Vector3(wave))) * 2;
            result += (outline.Ribs > 0 ? wave : -wave) * high * crack * Math.Max(crack, 0);
        }

        var (leaf, up) = (0f, (point.Y - crag.Foot + size * 0.12f * form) / crag.High);
        if (outline == Outline.Peak) result *= Math.Min(1, 0.16f + 2.4f * outline.At(up));       // a summit is no wider than its ridges
        if (woods > 0)
        {
            var room = 2.1f * outline.Flatness(up, crag.High / size) + 0.75f * ledge + 0.45f * form;
            leaf = Math.Clamp((room - (outline == Outline.Ledge ? 1.75f : 1.05f) + woods) * 2.6f, 0, 1);
            if (leaf > 0 && grain < 5 && size > 30) result += leaf * Crowns(point, grain);
        }
        return (result, leaf, Math.Clamp((outline.Ribs > 0 ? 0.4f - rib : rib) * 0.75f + 0.2f * crack - 0.25f * ledge, 0, 1));
    }

    /// <summary>Tops of trees, side by side.</summary>
    float Crowns(Vector3 point, float grain)
    {
        var dome = 1 - MathF.Abs(noise.At(point / 7.5f + new Vector3(3))) * 1.7f;
        var twigs = grain < 0.8f ? 0.9f * noise.At(point / 1.9f) : 0;
        return 5.5f * dome + twigs;
    }
}
