using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Many locks that follow one flow: what makes hair soft is that none of them goes a way of its own.</summary>
partial class Hair
{
    /// <summary>
    /// One way that hair takes: first over the scalp, as shares from chin to crown, degrees from the face over the left side, and
    /// metres above the skin; then free, as metres from the chin.
    /// </summary>
    sealed record Way(Vector3[] Lying, Vector3[] Hanging);

    /// <param name="Thick">Metres by which the middle of a lock stands out of its edges.</param>
    /// <param name="Uneven">The share of their length by which some locks are shorter than others.</param>
    /// <param name="Stray">How far locks wave aside on their way, as a share of their breadth.</param>
    /// <param name="IsBelow">Whether other locks hide it.</param>
    /// <param name="IsGrowing">Whether one sees it come out of the skin.</param>
    /// <param name="Root">How broad they begin, as a share, and how broad they end: tied hair does not taper.</param>
    sealed record Cut(float Thick, float Uneven = 0.12f, float Root = 0.3f, float Tip = 0.02f, float Overlap = 1.25f, float Stray = 0, bool IsLoose = true, bool IsGrowing = false, bool IsBelow = false);

    /// <summary>Locks over a few broad ones, which are all that is seen from afar.</summary>
    MeshSketch Flow(int count, Func<float, IReadOnlyList<Vector3>> way, Cut cut)
    {
        var broad = (count + 3) / 6;
        return Locks(count, way, cut).Fine()
            .Add(Locks(broad, way, cut with { Thick = 0.001f, Uneven = 0.15f, Stray = 0, Overlap = broad == 1 ? 0.4f : 0.7f, IsBelow = true }));
    }

    /// <summary>
    /// Locks side by side, as broad as there is room for them; every second one lies over its neighbours. For whoever looks along
    /// them from above they run from the left to the right.
    /// </summary>
    /// <param name="way">The points of the way at a share across them all; equally many for each share.</param>
    MeshSketch Locks(int count, Func<float, IReadOnlyList<Vector3>> way, Cut cut)
    {
        var (locks, chance) = (new MeshSketch(), new Random(count));
        for (var i = 0; i < count; i++)
        {
            var (left, middle, right) = (way((float)i / count), way((i + 0.5f) / count), way((i + 1f) / count));
            var isUpper = i % 2 == 1;
            var (length, stout, lift) = ((cut.IsBelow ? 0.8f : 1) - cut.Uneven * chance.NextSingle(), (isUpper ? 0.86f : 1.12f) + 0.2f * chance.NextSingle(), isUpper ? 0.45f * cut.Thick : 0);
            var (last, wave, phase) = (middle.Count - 1, 3 + 3 * chance.NextSingle(), 6 * chance.NextSingle());
            var reaches = new (Vector3 Side, Vector3 Above)[middle.Count];
            var path = new Vector3[middle.Count];
            for (var k = 0; k <= last; k++)
            {
                var along = Vector3.Normalize(middle[Math.Min(k + 1, last)] - middle[Math.Max(k - 1, 0)]);
                var across = (At(right, k) - At(left, k)) / 2;
                across -= along * Vector3.Dot(across, along);
                var above = Vector3.Cross(across, along).Normalized();
                var share = (float)k / last;
                var size = Form(share, cut);
                var room = across.Length();
                var high = cut.IsBelow ? -0.004f - 7 * room * room : MathF.Min(lift, 0.2f * room);             // a broad one is flat, the head is not
                path[k] = At(middle, k) + above * high + across * (2 * cut.Stray * share * MathF.Sin(phase + wave * share));
                reaches[k] = (across * (cut.Overlap * stout * size), above * MathF.Min(cut.Thick * MathF.Sqrt(size), 0.45f * room));
            }
            locks.Add(Strand.Make(path, k => reaches[k], cut.IsLoose));

            Vector3 At(IReadOnlyList<Vector3> points, int k)
            {
                var place = k * length;
                var from = Math.Min((int)place, last - 1);
                return Vector3.Lerp(points[from], points[from + 1], place - from);
            }
        }
        return (cut.IsGrowing ? locks : locks.Texture(static corner => corner.TexCoord with { Y = 0.1f + 0.9f * corner.TexCoord.Y })).Bind(bones.Head);
    }

    static float Form(float share, Cut cut)
    {
        const float Grown = 0.22f, Thinning = 0.5f;
        if (share < Grown) return cut.Root + (1 - cut.Root) * MathF.Sin(share / Grown * MathF.PI / 2);
        return share < Thinning ? 1 : cut.Tip + (1 - cut.Tip) * MathF.Pow(1 - MathF.Pow((share - Thinning) / (1 - Thinning), 2), 0.8f);
    }

    /// <summary>The ways between those of the left half of the head, from its middle on, and their mirror images.</summary>
    Func<float, IReadOnlyList<Vector3>> Across(IEnumerable<Way> left)
    {
        Way[] ways = [.. left];
        return Between([.. ways.Reverse().Select(static way => new Way([.. way.Lying.Select(static place => place with { Y = 360 - place.Y })],
            [.. way.Hanging.Select(static place => place with { X = -place.X })])), .. ways]);
    }

    /// <summary>The ways between some that are given.</summary>
    Func<float, IReadOnlyList<Vector3>> Between(params Way[] ways) => share =>
    {
        var place = share * (ways.Length - 1);
        var from = Math.Clamp((int)place, 0, ways.Length - 2);
        var (a, b) = (ways[from], ways[from + 1]);
        place -= from;
        return Tailor.Curve([.. a.Lying.Zip(b.Lying, (one, other) => Over(Vector3.Lerp(one, other, place))),
            .. a.Hanging.Zip(b.Hanging, (one, other) => head.Chin + Vector3.Lerp(one, other, place))], steps: 2);
    };

    /// <summary>A point over the scalp, given as a <see cref="Way"/> does.</summary>
    Vector3 Over(Vector3 place) => head.Dome(Direction(head.Skull(place.X, 180 + place.Y)), place.Z);
}
