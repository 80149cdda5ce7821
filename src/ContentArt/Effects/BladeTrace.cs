using System.Xml.Linq;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>The strokes that the blows of a motion leave in the air, exactly where the blade's edge goes.</summary>
static class BladeTrace
{
    /// <summary>How often a blade's place is taken in each frame: a blow is only a few frames long.</summary>
    const int Looks = 8;

    /// <summary>Metres between the places of a stroke at which its way is written down.</summary>
    const float Piece = 0.08f;

    /// <summary>How broad a stroke is against its length.</summary>
    const float Breadth = 0.29f;

    /// <summary>Metres of the longest stroke. Of a blade that is whirled round twice, only the part that lands is drawn.</summary>
    const float Longest = 4.2f;

    /// <summary>Metres per second of the tip below which a blade leaves nothing.</summary>
    const float Slow = 3;

    /// <summary>The ends of the part that cuts, in metres above the fist, on the plainest weapon of a kind; instruments have none.</summary>
    static (Vector3 Tip, Vector3 Heel) EdgeOf(WeaponKind kind) => kind switch
    {
        WeaponKind.Sword => (new(0, 0.77f, 0), new(0, 0.16f, 0)),
        WeaponKind.Sabre => (new(0, 0.76f, -0.06f), new(0, 0.16f, 0)),
        WeaponKind.TwinBlades => (new(0, 0.54f, -0.05f), new(0, 0.12f, 0)),
        WeaponKind.GreatSabre => (new(0, 1.06f, -0.10f), new(0, 0.30f, 0)),
        WeaponKind.Glaive => (new(0, 1.19f, -0.05f), new(0, 0.64f, 0)),
        WeaponKind.Spear => (new(0, 1.31f, 0), new(0, 1.00f, 0)),
        WeaponKind.Gauntlets => (new(0, 0.10f, 0.04f), new(0, -0.10f, 0.04f)),
        _ => default,
    };

    /// <summary>How far a plain cut is seen, against the weapon's length: short weapons need it more.</summary>
    static float ReachOf(WeaponKind kind) => kind is WeaponKind.GreatSabre or WeaponKind.Glaive or WeaponKind.Spear ? 1.05f : 1.15f;

    /// <summary>The inner end of the sweep on the edge, from its heel at 0 to its tip at 1.</summary>
    const float Innermost = 0.1f;

    public static bool IsLeftBy(WeaponKind kind) => EdgeOf(kind) != default;

    /// <summary>
    /// For each blow the keys of its stroke's tip and heel, how wide the stroke is that the tip draws, and what it flings off.
    /// </summary>
    /// <param name="grade">Above 1 for those of skills and the last blows of a chain.</param>
    public static IEnumerable<(string Tip, string Heel, float Line, Fling[] Flings)> Of(
        Motion motion, WeaponKind kind, IEnumerable<Cut> cuts, float grade)
    {
        Puppet[] people = [new(Figure.Man), new(Figure.Woman)];
        foreach (var cut in cuts)
        {
            var force = cut.Blow.Stops ? 0.8f : cut.Blow.IsHeavy || cut.Turns ? 1.1f : 1;
            var way = Swing(motion, people, kind, cut, ReachOf(kind) * MathF.Pow(grade, 0.25f) * force);
            yield return (Text(way, static place => place.Tip), Text(way, static place => place.Heel),
                Breadth * Piece * way.Length * force * MathF.Sqrt(grade),
                [.. flingsAt.Select(share => FlingAt(way, share))]);
        }
    }

    /// <summary>The stroke of somebody who shows his art alone, seen from near.</summary>
    public static (string Tip, string Heel) Alone(Motion motion, WeaponKind kind, float from, float to)
    {
        const float reach = 1.15f;
        var way = Swing(motion, [new(Figure.Man), new(Figure.Woman)], kind, new Cut { Draw = from, End = to }, reach);
        return (Text(way, static place => place.Tip), Text(way, static place => place.Heel));
    }

    readonly record struct Place(float Time, Vector3 Tip, Vector3 Heel);

    /// <summary>A place on the tip's way from which drops fly.</summary>
    /// <param name="Turn">Degrees, as effects are turned.</param>
    public readonly record struct Fling(float Time, Vector3 Place, Vector3 Turn);

    /// <summary>The shares of a stroke after which something flies off it.</summary>
    static readonly float[] flingsAt = [0.45f, 0.7f, 0.95f];

    static Fling FlingAt(Place[] way, float share)
    {
        var key = (int)(share * (way.Length - 1));
        var (from, to) = (GltfSource.Mirror(way[key - 1].Tip), GltfSource.Mirror(way[key].Tip));
        var ahead = (to - from).Normalized();
        return new(way[key].Time, to, new Vector3(-MathF.Asin(ahead.Y), MathF.Atan2(ahead.X, ahead.Z), 0) * (180 / MathF.PI));
    }

    /// <summary>
    /// The fast part of a blow, in places that lie evenly along the tip's way. Men and women share their effects, so it
    /// lies between the ways of both.
    /// </summary>
    static Place[] Swing(Motion motion, Puppet[] people, WeaponKind kind, Cut cut, float reach)
    {
        var side = cut.IsMirrored ? "L" : "R";
        Matrix4x4.Decompose(new Weapon(Figure.Man, tribe: 1, kind: 1).InHand(side), out _, out var rest, out _);
        var (tip, heel) = EdgeOf(kind);
        (tip, heel) = (Vector3.Lerp(heel, tip, reach), Vector3.Lerp(heel, tip, Innermost));
        var places = new List<Place>();
        for (var look = 0; look <= (cut.End - cut.Draw) * Looks; look++)
        {
            var place = new Place((cut.Draw + (float)look / Looks) / Motion.FramesPerSecond, default, default);
            foreach (var puppet in people)
            {
                puppet.Take(motion.At(place.Time));
                var bone = puppet.Rig[side + " Weapon"];
                var (hand, turn) = (puppet.Joints[bone], puppet.Turns[bone] * rest);
                place = place with
                {
                    Tip = place.Tip + (hand + turn.Rotate(tip)) / people.Length, Heel = place.Heel + (hand + turn.Rotate(heel)) / people.Length,
                };
            }
            places.Add(place);
        }

        var ways = places.Zip(places.Skip(1), static (from, to) => to.Tip - from.Tip).ToList();
        var fastest = ways.IndexOf(ways.MaxBy(static way => way.LengthSquared()));
        var (first, last) = (fastest, fastest);
        while (first > 0 && GoesOn(first, first - 1)) first--;
        while (last < ways.Count - 1 && GoesOn(last, last + 1)) last++;
        for (var length = ways[first..(last + 1)].Sum(static way => way.Length()); length > Longest; first++) length -= ways[first].Length();
        return Evenly(places[first..(last + 2)]);

        // Until the blade stands, or turns back for the next blow.
        bool GoesOn(int from, int to) => ways[to].Length() * Looks * Motion.FramesPerSecond > Slow
            && Vector3.Dot(ways[from].Normalized(), ways[to].Normalized()) > 0.96f;
    }

    static Place[] Evenly(List<Place> places)
    {
        var ways = new float[places.Count];
        for (var i = 1; i < ways.Length; i++) ways[i] = ways[i - 1] + Vector3.Distance(places[i - 1].Tip, places[i].Tip);
        var (even, next) = (new Place[Math.Max((int)(ways[^1] / Piece), 12)], 1);
        for (var key = 0; key < even.Length; key++)
        {
            var along = (float)key / (even.Length - 1);
            var way = ways[^1] * along;
            while (next < ways.Length - 1 && ways[next] < way) next++;
            var share = (way - ways[next - 1]) / Math.Max(ways[next] - ways[next - 1], 1e-6f);
            var (from, to) = (places[next - 1], places[next]);
            var tip = Vector3.Lerp(from.Tip, to.Tip, share);
            even[key] = new(from.Time + (to.Time - from.Time) * share, Bent(tip),
                Bent(Vector3.Lerp(tip, Vector3.Lerp(from.Heel, to.Heel, share), Width(along))));
        }
        return even;
    }

    /// <summary>Moves a place to the side on its way ahead: whoever stands behind would see a cut straight ahead as a bare line.</summary>
    static Vector3 Bent(Vector3 place)
    {
        const float aside = 0.75f, farthest = 1.8f;                      // share of the first step ahead; metres ahead
        var ahead = Math.Clamp(place.Z, 0, 2 * farthest);
        return place with { X = place.X + aside * ahead * (1 - ahead / (2 * farthest)) };
    }

    /// <summary>The stroke's width at a share of its length, as a brush leaves it: widest where the blow lands.</summary>
    static float Width(float along) => MathF.Pow(Math.Max(MathF.Sin(MathF.PI * MathF.Pow(along, 1.2f)), 0), 1.1f);

    static string Text(Place[] way, Func<Place, Vector3> pick) => string.Join(", ", way.Select(place =>
    {
        var point = GltfSource.Mirror(pick(place));
        return $"{FighterEffects.Text(place.Time)}: {FighterEffects.Text(point.X)} {FighterEffects.Text(point.Y)} {FighterEffects.Text(point.Z)}";
    }));
}
