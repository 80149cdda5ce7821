using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

partial class Rock
{
    /// <summary>A plane along which a stone split: the direction that it faces, and its distance to the stone's middle.</summary>
    readonly record struct Break(Vector3 Out, float Away);

    static readonly Color dark = new(0.34f, 0.36f, 0.38f), light = new(0.90f, 0.90f, 0.86f), moss = new(0.46f, 0.60f, 0.28f),
        pale = new(1, 1, 0.97f);

    /// <summary>A boulder about two metres wide, sunk into the ground, with two smaller stones beside it.</summary>
    /// <param name="isNear">Whether people see its edges, as for <see cref="Block"/>.</param>
    public static MeshSketch Boulder(int seed, bool isNear = false)
    {
        var ((sin, cos), (across, along)) = (MathF.SinCos(seed * 2.3f), MathF.SinCos(seed * 2.3f + 2));
        return Block(seed, chips: 3, isNear: isNear).Scale(0.94f, 1.08f, 0.94f)
            .Add(Block(seed + 40, foot: 0.9f, isNear: isNear).Scale(0.60f, 0.52f, 0.60f).Move(1.05f * sin, 0, cos))
            .Add(Block(seed + 80, chips: 0, foot: 1.6f, isNear: isNear).Scale(0.27f).Move(1.45f * across, -0.04f, 1.35f * along));
    }

    /// <summary>One stone: split along a few planes, with worn edges, moss, and a foot that is dark with damp.</summary>
    /// <param name="chips">The number of corners that have come off.</param>
    /// <param name="foot">The distance from its middle down to its foot.</param>
    /// <param name="isWhole">Whether one sees it from below.</param>
    /// <param name="isNear">Whether people pass so near that they see its edges, which are broad and pale then.</param>
    public static MeshSketch Block(int seed, int chips = 1, float foot = 0.5f, bool isWhole = false, bool isNear = false)
    {
        const int Sides = 5;
        var worn = isNear ? 0.17f : 0;                                          // how far from its edges a face ends
        var chance = new Random(seed);
        var breaks = new List<Break> { Split(360 * chance.NextSingle(), Between(64, 80), Between(0.62f, 0.86f)) };
        var turn = 360 * chance.NextSingle();
        for (var side = 0; side < Sides; side++)
            breaks.Add(Split(turn + 360f / Sides * (side + Between(-0.22f, 0.22f)), Between(-8, 30), Between(0.70f, 1.10f)));
        for (var chip = 0; chip < chips; chip++)
            breaks.Add(Split(turn + 137.5f * chip + Between(-20, 20), Between(28, 56), Between(0.76f, 0.98f)));
        var bottom = new Break(-Vector3.UnitY, foot);

        var stone = new MeshSketch();
        var corners = new List<(Vector3 At, List<Corner> Ends)>();               // of the stone, and where the faces end that meet there
        var edges = new Dictionary<(int, int), (Corner From, Corner To)>();
        foreach (var face in isWhole ? breaks.Append(bottom) : breaks)
        {
            var outline = breaks.Append(bottom).Where(other => other != face).Aggregate(Sheet(face), Keep);
            var (across, tone) = (Across(face.Out), Between(0.90f, 1.08f));
            var middle = outline.Aggregate(default(Vector3), static (sum, at) => sum + at) / Math.Max(outline.Count, 1);
            Corner[] inside = [.. outline.Select(At)];
            for (var i = 2; i < inside.Length; i++) stone.Triangle(inside[0], inside[i - 1], inside[i]);
            for (var i = 0; i < inside.Length && isNear; i++)
            {
                var after = (i + 1) % inside.Length;
                var (from, to, next) = (CornerAt(outline[i]), CornerAt(outline[after]), inside[after]);
                if (edges.Remove((to, from), out var other)) stone.Quad(Worn(next), Worn(inside[i]), Worn(other.To), Worn(other.From));
                else edges[(from, to)] = (inside[i], next);
                corners[from].Ends.Add(inside[i]);
            }

            // Worn edges are pale.
            Corner Worn(Corner corner) => corner with { Color = Color.Lerp(corner.Color, pale, 0.34f), TexCoord = On(corner.Position) };

            Vector2 On(Vector3 place) => new(Vector3.Dot(place, across) / 5 + seed * 0.37f, -Vector3.Dot(place, Vector3.Cross(face.Out, across)) / 5);

            Corner At(Vector3 place)
            {
                var inwards = middle - place;
                place += inwards * Math.Min(worn / Math.Max(inwards.Length(), 0.01f), 0.34f);
                var high = Ease.Step(-0.15f, 0.75f, place.Y);
                var grey = Color.Lerp(dark, light, high) * new Color(tone, tone, tone);
                return new(place)
                {
                    Normal = Vector3.Normalize(Vector3.Lerp(face.Out, place.Normalized(), 0.16f)),
                    TexCoord = On(place), Color = Color.Lerp(grey, moss, Ease.Step(0.52f, 0.86f, face.Out.Y) * high),
                };
            }
        }
        foreach (var (_, ends) in corners)
            if (ends.Count == 3) AddCorner(ends);
        return stone.Scale(1.2f, Between(0.9f, 1.2f), 1.05f).Cover(Surface);

        int CornerAt(Vector3 place)
        {
            var known = corners.FindIndex(corner => Vector3.Distance(corner.At, place) < 0.002f);
            if (known < 0) corners.Add((place, []));
            return known < 0 ? corners.Count - 1 : known;
        }

        void AddCorner(List<Corner> ends)
        {
            var (a, b, c) = (Pale(0), Pale(1), Pale(2));
            var looksOut = Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Position) > 0;
            stone.Triangle(a, looksOut ? b : c, looksOut ? c : b);

            Corner Pale(int i) => ends[i] with
            {
                Color = Color.Lerp(ends[i].Color, pale, 0.34f), TexCoord = new Vector2(ends[i].Position.X, ends[i].Position.Z) / 5,
            };
        }

        float Between(float least, float most) => least + (most - least) * chance.NextSingle();

        static Break Split(float yaw, float up, float away)
        {
            var ((sin, cos), (rise, level)) = (MathF.SinCos(yaw * MathF.PI / 180), MathF.SinCos(up * MathF.PI / 180));
            return new(new(sin * level, rise, cos * level), away);
        }
    }

    static Vector3 Across(Vector3 way) => Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY, way));

    /// <summary>A square of a split's plane, so large that no stone reaches beyond it.</summary>
    static List<Vector3> Sheet(Break face)
    {
        const float Reach = 9;
        var (middle, across) = (face.Out * face.Away, Across(face.Out) * Reach);
        var up = Vector3.Cross(face.Out, across);
        return [middle - across - up, middle + across - up, middle + across + up, middle - across + up];
    }

    /// <summary>The part of a face that is left after a split.</summary>
    static List<Vector3> Keep(List<Vector3> outline, Break off)
    {
        var left = new List<Vector3>();
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            var (over, next) = (Vector3.Dot(from, off.Out) - off.Away, Vector3.Dot(to, off.Out) - off.Away);
            if (over <= 0) left.Add(from);
            if (over * next < 0) left.Add(Vector3.Lerp(from, to, over / (over - next)));
        }
        return left;
    }
}
