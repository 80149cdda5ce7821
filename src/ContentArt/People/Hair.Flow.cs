using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Hair of many tresses that follow one flow, which makes it soft.</summary>
partial class Hair
{
    /// <summary>
    /// One way that hair takes: first over the scalp, as shares from chin to crown, degrees from the face over the left side, and
    /// metres above the skin; then free, as metres from the chin.
    /// </summary>
    /// <param name="Parting">Degrees by which the way begins farther to the left; the shift runs out where it leaves the scalp.</param>
    sealed record Way(Vector3[] Lying, Vector3[] Hanging, float Parting = 0);

    /// <summary>The measures of hair that is combed into one smooth surface, which parts into tresses only towards its ends.</summary>
    /// <param name="Thick">Metres by which the middle of a tress stands out of its edges.</param>
    /// <param name="Parting">The share of the way from which each tress goes its own way, and narrows to a tip; 1 where they are tied.</param>
    /// <param name="Uneven">The share of their length by which some are shorter than others.</param>
    /// <param name="Shorter">The share of their length by which all are shorter than their way.</param>
    /// <param name="Stray">How far tips wave aside, as a share of a tress' breadth.</param>
    /// <param name="Deep">The share by which it is darker where two tresses part.</param>
    /// <param name="Columns">The number of columns of triangles that round a tress.</param>
    /// <param name="Lift">Metres that the hair lies above its way.</param>
    /// <param name="IsGrowing">Whether the roots are seen, which stand apart.</param>
    /// <param name="IsInside">Whether the hair is seen from the neck.</param>
    /// <param name="IsCrisp">Whether slender tips taper to a point: single hairs would be finer than a pixel, and a row of dots.</param>
    /// <param name="Strands">The number of single strands over the hair.</param>
    sealed record Comb(float Thick, float Parting = 1, float Uneven = 0.2f, float Shorter = 0, float Stray = 0, int Columns = 4,
        float Lift = 0, float Deep = 1, bool IsGrowing = false, bool IsInside = false, bool IsCrisp = false,
        int Strands = 0);

    /// <summary>
    /// Tresses side by side, in the order of <see cref="Locks"/>. Where they touch there is no edge, so that light runs over all of them.
    /// </summary>
    MeshSketch Tresses(int count, Func<float, IReadOnlyList<Vector3>> way, Comb comb)
    {
        const int Fineness = 4;
        var (hair, chance) = (new MeshSketch(), new Random(count));
        var ways = Enumerable.Range(0, count * Fineness + 1).Select(i => way((float)i / (count * Fineness))).ToArray();
        var last = ways[0].Count - 1;
        // No tress is as broad as the next one, and not all of them are parted as deeply.
        (float Place, float Deep)[] partings = [.. Enumerable.Range(0, count + 1).Select(i =>
            (i + (i == 0 || i == count ? 0 : 0.7f * (chance.NextSingle() - 0.5f)), MathF.Pow(chance.NextSingle(), 1.6f)))];
        for (var i = 0; i < count; i++)
        {
            var ((left, deepLeft), (right, deepRight)) = (partings[i], partings[i + 1]);
            var (shorter, stray, phase, stout) =
                (comb.Shorter + comb.Uneven * chance.NextSingle(),
                comb.Stray * (2 * chance.NextSingle() - 1), 6 * chance.NextSingle(), 0.5f + chance.NextSingle());
            var rings = new List<Vector3[]>();
            for (var k = 0; k <= last; k++)
            {
                var share = (float)k / last;
                var own = comb.Parting < 1 ? Math.Clamp((share - comb.Parting) / (1 - comb.Parting), 0, 1) : 0;        // 1 at its tip
                var place = share - shorter * own;
                var (middle, pinch) = ((left + right) / 2 + stray * own * MathF.Sin(phase + 6 * own),
                    (comb.IsCrisp ? 0.97f : 0.92f) * MathF.Pow(own, 1.3f));
                var across = At(right, place) - At(left, place);
                var above = Vector3.Cross(across, At(i + 0.5f, place + 0.04f) - At(i + 0.5f, place - 0.04f)).Normalized();
                var full = MathF.Min(0.35f + share, 1) * (comb.IsGrowing ? MathF.Min(0.1f + 5 * share, 1) : 1);    // a tress begins as thin as a hair
                var thick = comb.Thick * stout * full * (1 - pinch);
                rings.Add([.. Enumerable.Range(0, comb.Columns + 1).Select(column =>
                {
                    var side = (float)column / comb.Columns;
                    var aside = left + (right - left) * side;
                    return At(aside + (middle - aside) * pinch, place)
                        + above * (comb.Lift * MathF.Min(4 * share, 1) + thick * MathF.Sin(MathF.PI * side));
                })]);
            }
            var first = i;
            hair.Add(MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false)
                .Paint(corner => Strand.Between(corner.TexCoord.X, comb.Deep * deepLeft, comb.Deep * deepRight))
                .Texture(corner => HairPicture.Place((first + corner.TexCoord.X) * 0.22f, corner.TexCoord.Y,
                    comb.IsGrowing, isOpen: comb.Parting < 1 && !comb.IsCrisp,
                    comb.IsCrisp ? 1 : first == 0 ? corner.TexCoord.X : first == count - 1 ? 1 - corner.TexCoord.X : 1)));
        }
        if (comb.IsInside) hair.Flip();
        hair.Smooth(100);
        if (comb.Strands > 0) hair.Add(Strands(At, count, comb, chance));
        return hair.Bind(bones.Head);

        Vector3 At(float aside, float share)
        {
            var (x, y) = (Math.Clamp(aside * Fineness, 0, ways.Length - 1), Math.Clamp(share, 0, 1) * last);
            var (column, row) = (Math.Min((int)x, ways.Length - 2), Math.Min((int)y, last - 1));
            return Vector3.Lerp(Vector3.Lerp(ways[column][row], ways[column][row + 1], y - row),
                Vector3.Lerp(ways[column + 1][row], ways[column + 1][row + 1], y - row), x - column);
        }
    }

    /// <summary>The measures of locks that are wound around something, each with an edge of its own.</summary>
    /// <param name="Thick">Metres by which the middle of a lock stands out of its edges.</param>
    /// <param name="Uneven">The share of their length by which some locks are shorter than others.</param>
    /// <param name="Root">The breadth at the beginning, as a share, and <paramref name="Tip"/> at the end: tied hair does not taper.</param>
    sealed record Cut(float Thick, float Uneven = 0, float Root = 0.9f, float Tip = 0.02f, float Overlap = 1.4f);

    /// <summary>
    /// Locks side by side, as broad as there is room for them; every second one lies over its neighbours. Seen along them from above they run from
    /// the left to the right.
    /// </summary>
    /// <param name="way">The points of the way at a share across them all; equally many for each share.</param>
    MeshSketch Locks(int count, Func<float, IReadOnlyList<Vector3>> way, Cut cut)
    {
        var (locks, chance) = (new MeshSketch(), new Random(count));
        for (var i = 0; i < count; i++)
        {
            var (left, middle, right) = (way((float)i / count), way((i + 0.5f) / count), way((i + 1f) / count));
            var isUpper = i % 2 == 1;
            var (length, stout, lift) =
                (1 - cut.Uneven * chance.NextSingle(), (isUpper ? 0.86f : 1.12f) + 0.2f * chance.NextSingle(), isUpper ? 0.45f * cut.Thick : 0);
            var last = middle.Count - 1;
            var reaches = new (Vector3 Side, Vector3 Above)[middle.Count];
            var path = new Vector3[middle.Count];
            for (var k = 0; k <= last; k++)
            {
                var along = Vector3.Normalize(middle[Math.Min(k + 1, last)] - middle[Math.Max(k - 1, 0)]);
                var across = (At(right, k) - At(left, k)) / 2;
                across -= along * Vector3.Dot(across, along);
                var above = Vector3.Cross(across, along).Normalized();
                var (size, room) = (Form((float)k / last, cut), across.Length());
                path[k] = At(middle, k) + above * MathF.Min(lift, 0.2f * room);
                reaches[k] = (across * (cut.Overlap * stout * size), above * MathF.Min(cut.Thick * MathF.Sqrt(size), 0.45f * room));
            }
            locks.Add(Strand.Make(path, k => reaches[k], isLoose: false));

            Vector3 At(IReadOnlyList<Vector3> points, int k)
            {
                var place = k * length;
                var from = Math.Min((int)place, last - 1);
                return Vector3.Lerp(points[from], points[from + 1], place - from);
            }
        }
        return locks.Bind(bones.Head)
            .Texture(corner => HairPicture.Place(corner.TexCoord.X, corner.TexCoord.Y, isGrowing: false, isOpen: cut.Tip < 0.1f));
    }

    static float Form(float share, Cut cut)
    {
        const float Grown = 0.22f, Thinning = 0.5f;
        if (share < Grown) return cut.Root + (1 - cut.Root) * MathF.Sin(share / Grown * MathF.PI / 2);
        return share < Thinning ? 1 : cut.Tip + (1 - cut.Tip) * MathF.Pow(1 - MathF.Pow((share - Thinning) / (1 - Thinning), 2), 0.8f);
    }

    /// <summary>The ways between the given ones of the left half of the head, from its middle on, and their mirror images.</summary>
    Func<float, IReadOnlyList<Vector3>> Across(IEnumerable<Way> left)
    {
        Way[] ways = [.. left];
        return Between([.. ways.Reverse()
            .Select(static way => new Way([.. way.Lying.Select(static place => place with { Y = 360 - place.Y })],
                [.. way.Hanging.Select(static place => place with { X = -place.X })], way.Parting)), .. ways]);
    }

    /// <summary>
    /// Long hair of three layers: an inner one towards the neck, a full one, and light tresses over it. From afar a few broad tresses take the place
    /// of all.
    /// </summary>
    MeshSketch Mane(int count, Func<float, IReadOnlyList<Vector3>> way, float parting, bool isGrowing = false) =>
        Tresses(count, way, new(0.0170f, 0.8f * parting, Uneven: 0.34f, Stray: 0.9f, Deep: 1.2f, IsGrowing: isGrowing))
            .Add(Tresses(count * 3 / 4, way,
                new(0.0100f, 0.7f * parting, Uneven: 0.50f, Stray: 1.6f, Lift: 0.0045f, Columns: 3, Deep: 0.6f, IsGrowing: isGrowing,
                    Strands: isGrowing ? 50 : 110)))
            .Add(Tresses(count * 3 / 4, way, new(0, parting + 0.05f, Uneven: 0.38f, Stray: 0.9f, Columns: 1, Lift: -0.004f,
                Deep: 0.8f, IsInside: true))
                .Paint(static corner => corner.Color * inShade)).Fine()
            .Add(Tresses(3, share => way(0.05f + 0.9f * share), new(0, 0.50f, Uneven: 0.15f, Shorter: 0.16f, Columns: 2, Lift: -0.003f)));

    /// <summary>How much lighter the side towards the neck is dyed: no sky reaches it, so it would be one black piece.</summary>
    static readonly Color inShade = new(1.3f, 1.3f, 1.3f);

    /// <summary>The ways between some given ones, without a bend at these.</summary>
    Func<float, IReadOnlyList<Vector3>> Between(params Way[] ways) => share =>
    {
        var place = share * (ways.Length - 1);
        var from = Math.Clamp((int)place, 0, ways.Length - 2);
        var (a, b, c, d) = (ways[Math.Max(from - 1, 0)], ways[from], ways[from + 1], ways[Math.Min(from + 2, ways.Length - 1)]);
        place -= from;
        return Tailor.Curve([.. b.Lying.Select((_, i) =>
            Over(SmoothCurve.Through(a.Lying[i], b.Lying[i], c.Lying[i], d.Lying[i], place), b.Parting * (1 - (float)i / (b.Lying.Length - 1)))),
            .. b.Hanging.Select((_, i) => head.Chin + SmoothCurve.Through(a.Hanging[i], b.Hanging[i], c.Hanging[i], d.Hanging[i], place))], steps: 4);
    };

    /// <summary>A point over the scalp, in the measures of <see cref="Way.Lying"/>.</summary>
    /// <param name="left">Degrees by which the point lies farther to the left.</param>
    Vector3 Over(Vector3 place, float left = 0) =>
        head.Dome(Vector3.Transform(Direction(head.Skull(place.X, 180 + place.Y)),
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -left * MathF.PI / 180)), place.Z);
}
