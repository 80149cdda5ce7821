using System.Runtime.InteropServices;
using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Lumps that flow into each other: muscles, skulls, bellies. What is added stands on the left half or in the middle;
/// the right half is its mirror image. Each lump brings the bone that it follows and its colour.
/// </summary>
public sealed partial class Clay(Rig rig)
{
    /// <param name="Squash">How much thicker than its radius the lump is, along each axis.</param>
    /// <param name="Flow">Metres over which it blends into its neighbours.</param>
    readonly record struct Lump(
        Vector3 From, Vector3 Way, float Radius, float EndRadius, Vector3 Squash, float Flow, int Bone, Color Color)
    {
        readonly Vector3 middle = From + Way / 2, slimness = Vector3.One / Squash, way = Way / Squash;
        readonly float perLength = Way == Vector3.Zero ? 0 : 1 / (Way / Squash).LengthSquared();
        readonly float reach = Way.Length() / 2 + Math.Max(Radius, EndRadius) * Math.Max(Squash.X,
            Math.Max(Squash.Y, Squash.Z));

        /// <summary>A lower bound of <see cref="Distance"/> that is quickly found.</summary>
        public float Farness(Vector3 point) => Vector3.Distance(point, middle) - reach;

        /// <summary>Metres from a point to the lump's surface, below 0 inside.</summary>
        public float Distance(Vector3 point)
        {
            var from = (point - From) * slimness;
            var share = Math.Clamp(Vector3.Dot(from, way) * perLength, 0, 1);
            var outwards = from - way * share;
            var length = outwards.Length();
            if (length < 1e-6f) return -Math.Min(Radius, EndRadius);
            var steepness = (outwards * slimness).Length() / length;
            return (length - Radius - (EndRadius - Radius) * share) / steepness;
        }
    }

    readonly List<Lump> lumps = [], hollows = [];

    /// <summary>Metres over which lumps blend when they do not say otherwise.</summary>
    public float Flow { get; init; } = 0.04f;

    /// <summary>Adds a lump from one point to another, with a radius at each.</summary>
    public Clay Add(string bone, Color color, Vector3 from, float radius, Vector3 to, float endRadius,
        Vector3? squash = null, float? flow = null)
    {
        var shape = squash ?? Vector3.One;
        lumps.Add(new(from, to - from, radius, endRadius, shape, flow ?? Flow, rig[bone], color));
        if (from.X == 0 && to.X == 0) return this;

        var mirror = new Vector3(-1, 1, 1);
        var other = bone.StartsWith("L ", StringComparison.Ordinal) ? rig["R" + bone[1..]] : rig[bone];
        lumps.Add(new(from * mirror, (to - from) * mirror, radius, endRadius, shape, flow ?? Flow, other, color));
        return this;
    }

    /// <summary>Adds a ball, or an egg where it is squashed.</summary>
    public Clay Add(string bone, Color color, Vector3 at, float radius, Vector3? squash = null, float? flow = null) =>
        Add(bone, color, at, radius, at, radius, squash, flow);

    /// <summary>Takes away what lies between two points, as a thumb does: furrows between muscles, nostrils, the corners of a mouth.</summary>
    /// <param name="flow">Metres over which its edge is rounded.</param>
    public Clay Press(Vector3 from, float radius, Vector3 to, float endRadius, float flow)
    {
        var mirror = new Vector3(-1, 1, 1);
        hollows.Add(new(from, to - from, radius, endRadius, Vector3.One, flow, -1, default));
        if (from.X != 0 || to.X != 0) hollows.Add(new(from * mirror, (to - from) * mirror, radius, endRadius, Vector3.One, flow, -1,
            default));
        return this;
    }

    /// <summary>Metres from a point to the clay's surface, below 0 inside.</summary>
    public float Distance(Vector3 point)
    {
        var nearest = float.PositiveInfinity;
        foreach (ref readonly var lump in CollectionsMarshal.AsSpan(lumps))
        {
            if (lump.Farness(point) > nearest + lump.Flow) continue;
            var distance = lump.Distance(point);
            var apart = MathF.Abs(distance - nearest);
            nearest = Math.Min(distance, nearest);
            if (apart < lump.Flow) nearest -= (lump.Flow - apart) * (lump.Flow - apart) / (4 * lump.Flow);
        }
        foreach (ref readonly var hollow in CollectionsMarshal.AsSpan(hollows))
        {
            if (hollow.Farness(point) > hollow.Flow - nearest) continue;
            var within = -hollow.Distance(point);
            var apart = MathF.Abs(within - nearest);
            nearest = Math.Max(within, nearest);
            if (apart < hollow.Flow) nearest += (hollow.Flow - apart) * (hollow.Flow - apart) / (4 * hollow.Flow);
        }
        return nearest;
    }

    /// <summary>
    /// The clay with only those lumps that matter to distances within a ball. It is much quicker to ask, with the same answers there.
    /// </summary>
    Clay Near(Vector3 middle, float radius)
    {
        var (near, distance) = (new Clay(rig) { Flow = Flow }, Distance(middle));
        var steps = 1.5f * radius + 0.005f;                      // where lumps are squashed, distances grow a little faster than the way
        foreach (ref readonly var lump in CollectionsMarshal.AsSpan(lumps))
            if (lump.Farness(middle) - radius < distance + steps + 2 * lump.Flow) near.lumps.Add(lump);
        foreach (ref readonly var hollow in CollectionsMarshal.AsSpan(hollows))
            if (hollow.Farness(middle) - radius < hollow.Flow - distance + steps) near.hollows.Add(hollow);
        return near;
    }

    /// <summary>The direction out of the clay at a point.</summary>
    Vector3 Outwards(Vector3 point)
    {
        const float Step = 0.002f;
        return new Vector3(
            Distance(point + new Vector3(Step, 0, 0)) - Distance(point - new Vector3(Step, 0, 0)),
            Distance(point + new Vector3(0, Step, 0)) - Distance(point - new Vector3(0, Step, 0)),
            Distance(point + new Vector3(0, 0, Step)) - Distance(point - new Vector3(0, 0, Step))).Normalized();
    }

    /// <summary>The nearest point of the surface, and the way out from there.</summary>
    public (Vector3 At, Vector3 Outwards) Touch(Vector3 point)
    {
        point = OnSurface(point);
        return (point, Outwards(point));
    }

    Vector3 OnSurface(Vector3 point)
    {
        for (var step = 0; step < 4; step++)
        {
            var distance = Distance(point);
            if (MathF.Abs(distance) < 1e-5f) break;
            point -= Outwards(point) * distance;
        }
        return point;
    }

    /// <summary>
    /// The point on a way out of the clay that is so many metres above it: for things that are worn, which must neither sink in nor stand off.
    /// </summary>
    public Vector3 Above(Vector3 inside, Vector3 direction, float height)
    {
        var way = 0f;
        for (var step = 0; step < 40; step++)
        {
            // Steps are never longer than the surface is near, so that the first one on the way is found.
            var missing = height - Distance(inside + direction * way);
            way += missing;
            if (MathF.Abs(missing) < 1e-5f) break;
        }
        return inside + direction * way;
    }

    /// <summary>
    /// A band that lies on the clay: a strap, a stripe, a blanket. It runs through rays that leave the inside and is as
    /// wide as asked at shares 0 to 1 of the way.
    /// </summary>
    /// <param name="lines">The places across the band where its triangles meet, from one edge at -1 to the other at 1.</param>
    public MeshSketch Band(IReadOnlyList<(Vector3 Inside, Vector3 Way)> rays, Func<float, float> width, float above,
        params IReadOnlyList<float> lines)
    {
        if (lines.Count == 0) lines = [-1, 1];
        var rings = new Vector3[rays.Count][];
        var middles = rays.Select(ray => Above(ray.Inside, ray.Way.Normalized(), above)).ToArray();
        for (var i = 0; i < rings.Length; i++)
        {
            var way = rays[i].Way.Normalized();
            var along = middles[Math.Min(i + 1, rings.Length - 1)] - middles[Math.Max(i - 1, 0)];
            var aside = Vector3.Cross(along, way).Normalized() * (width((float)i / (rings.Length - 1)) / 2);
            rings[i] = [.. lines.Select(line => Above(rays[i].Inside + aside * line, way, above))];
        }
        var band = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Bind(BonesAt);
        foreach (ref var corner in band.Corners) corner.Normal = Outwards(corner.Position);
        return band;
    }

    /// <summary>How much a lump counts at a point, falling off over some metres.</summary>
    static float Weight(in Lump lump, Vector3 point, float reach) =>
        lump.Farness(point) > 16 * reach ? 0 : MathF.Exp(-Math.Max(lump.Distance(point), 0) / reach);

    public BoneShares BonesAt(Vector3 point)
    {
        Span<(int Bone, float Weight)> near = stackalloc (int, float)[lumps.Count];
        var count = 0;
        foreach (ref readonly var lump in CollectionsMarshal.AsSpan(lumps))
            if (Weight(lump, point, Flow * 0.5f) is > 0 and var weight) near[count++] = (lump.Bone, weight);
        return BoneShares.Of(near[..count]);
    }

    public Color ColorAt(Vector3 point)
    {
        var (sum, weights) = (Vector3.Zero, 0f);
        foreach (ref readonly var lump in CollectionsMarshal.AsSpan(lumps))
        {
            var weight = Weight(lump, point, Flow * 0.35f);
            sum += new Vector3(lump.Color.R, lump.Color.G, lump.Color.B) * weight;
            weights += weight;
        }
        sum /= weights;
        return new(sum.X, sum.Y, sum.Z);
    }
}
