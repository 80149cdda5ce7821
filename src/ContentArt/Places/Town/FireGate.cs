using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Two towers and a bridge between them, on which a whole people keeps its fire: a bowl as large as a house, from which molten iron runs
/// down on both sides of the road. The way leads through along z.
/// </summary>
static class FireGate
{
    /// <summary>From the middle of the road to that of a tower, and how wide a tower is.</summary>
    public const float Aside = 11.4f, TowerSize = Fortress.WatchSize * Larger;

    /// <summary>Where the fire burns.</summary>
    public static readonly Vector3 Hearth = new(0, Bridge + 6.6f, 0);

    /// <summary>Where the iron runs, on each face of each tower's inner side.</summary>
    public const float FallAside = 6.3f, FallAhead = 3.1f;

    const float Larger = 1.3f, Bridge = 15.4f, Deep = 5;

    static readonly Color bronze = new(0.36f, 0.40f, 0.36f), brass = new(0.92f, 0.62f, 0.30f), stone = new(0.74f, 0.62f, 0.60f);

    public static MeshSketch Make(Color cloth)
    {
        var gate = new MeshSketch();
        foreach (var side in new[] { -1, 1 })
        {
            gate.Add(Fortress.Watchtower(11.4f, 2).Scale(Larger).Move(side * Aside, 0, 0))
                .Add(Fortress.Stone(TowerSize + 2, TowerSize + 2, 2.2f, foot: 7, leansAside: true, stone).Move(side * Aside, 0, 0));
            foreach (var face in new[] { 0, 180 })
                gate.Add(Fortress.Hanging(cloth).Scale(1.5f).Move(side * Aside, 13, TowerSize / 2 - 0.3f).Turn(Vector3.UnitY, face));
        }
        return gate.Add(Span()).Add(Bowl().Move(0, Bridge + 1.1f, 0));
    }

    /// <summary>A vault of hewn stone from tower to tower, with a painted beam and a balustrade along its edges.</summary>
    static MeshSketch Span()
    {
        const int Stones = 14;
        const float Half = Aside - TowerSize / 2 + 1.2f;
        var (vault, faces) = (new MeshSketch(), new MeshSketch());
        for (var i = 0; i < Stones; i++)
        {
            var (from, to) = (Under(i), Under(i + 1));
            vault.Quad(At(from, Deep / 2), At(from, -Deep / 2), At(to, -Deep / 2), At(to, Deep / 2));
            foreach (var face in new[] { -1, 1 })
            {
                var (a, b) = face > 0 ? (from, to) : (to, from);
                faces.Quad(At(a, face * Deep / 2), At(b, face * Deep / 2), At(b with { Y = Bridge }, face * Deep / 2), At(a with { Y = Bridge }, face * Deep / 2));
            }
        }
        var span = vault.Flat().Add(faces.Flat()).Of(Stuff.Masonry, stone)
            .Add(MeshSketch.Box(2 * Half, 0.5f, Deep + 1).Move(0, Bridge + 0.2f, 0).Of(Stuff.Plaster, stone));
        foreach (var face in new[] { -1, 1 })
            span.Add(MeshSketch.Box(2 * Half, 0.8f, 0.3f).Move(0, Bridge - 0.5f, face * (Deep / 2 + 0.2f)).Of(Stuff.Frieze))
                .Add(Fortress.Battlements(2 * Half - 1).Move(0, Bridge + 0.4f, face * (Deep / 2 + 0.1f)));
        return span;

        static Vector3 At(Vector2 point, float z) => new(point.X, point.Y, z);

        static Vector2 Under(int i)
        {
            var share = 2f * i / Stones - 1;
            return new(share * Half, Bridge - 1.3f - 4.4f * (1 - MathF.Sqrt(1 - share * share * 0.96f)));
        }
    }

    /// <summary>The bowl on its three steps, full of coals. Its lower side is bright from what it holds.</summary>
    static MeshSketch Bowl()
    {
        var bowl = MeshSketch.Lathe([new(2.6f, -0.8f), new(2.4f, 0.3f), new(1.5f, 0.6f), new(1.1f, 1.3f), new(1.5f, 1.9f), new(3.1f, 2.6f), new(4.2f, 3.9f), new(4.5f, 5), new(4.1f, 5)], 26)
            .Smooth(40).Of(Stuff.Plain, bronze);
        foreach (var (radius, height) in new[] { (4.42f, 4.5f), (3.3f, 2.6f), (1.22f, 1.3f) })
            bowl.Add(MeshSketch.Lathe([new(radius, height), new(radius + 0.2f, height + 0.12f), new(radius + 0.2f, height + 0.4f), new(radius, height + 0.5f)], 26).Of(Stuff.Plain, brass));
        for (var horn = 0; horn < 8; horn++)                                     // tongues of bronze around the rim
            bowl.Add(MeshSketch.Tube([new(4.3f, 4.7f, 0), new(5.1f, 5.4f, 0), new(5.2f, 6.4f, 0), new(4.8f, 7.3f, 0)], static along => new(0.34f * (1 - along) + 0.03f), 6)
                .Turn(Vector3.UnitY, horn * 45 + 22.5f).Of(Stuff.Plain, brass));
        for (var coal = 0; coal < 60; coal++)
        {
            var (sin, cos) = MathF.SinCos(coal * 2.4f);
            var away = 0.51f * MathF.Sqrt(coal);
            bowl.Add(MeshSketch.Sphere(0.75f, 6, 4).Move(sin * away, 5.3f - 0.05f * away * away, cos * away).Of(Stuff.Plain).Cover(Grotto.Shining)
                .Paint(coal % 3 == 0 ? new Color(0.86f, 0.28f, 0.08f) : new(1, 0.66f, 0.26f)));
        }
        return bowl;
    }

    /// <summary>Molten iron that falls from the bridge to the ground at the towers' corners, whitest in its middle.</summary>
    public static MeshSketch Falls()
    {
        const int Rows = 44, Columns = 6;
        const float Top = Bridge + 0.5f;
        var (falls, heat) = (new MeshSketch(), new Noise(8));
        foreach (var side in new[] { -1, 1 })
            foreach (var face in new[] { -1, 1 })
            {
                var fall = new MeshSketch();
                for (var row = 0; row < Rows; row++)
                    for (var column = 0; column < Columns; column++)
                        fall.Quad(Drop(row, column), Drop(row, column + 1), Drop(row + 1, column + 1), Drop(row + 1, column));
                falls.Add(fall.Turn(Vector3.UnitY, face < 0 ? 180 : 0).Move(side * FallAside, 0, face * FallAhead));
            }
        return falls.Of(Stuff.Plain).Cover(Grotto.Shining).Paint(Glow);

        static Vector3 Drop(int row, int column)
        {
            var (down, across) = (1 - (float)row / Rows, 2f * column / Columns - 1);
            var ragged = 1 + 0.34f * MathF.Sin(row * 1.9f + column) * MathF.Sin(row * 0.73f + 2 * column);
            return new(across * ragged * (0.36f + 0.6f * down * down), Ease.Mix(Top, -1.5f, down), 0.3f * (1 - across * across) * ragged);
        }

        Color Glow(Corner corner)
        {
            var middle = 1 - MathF.Abs(MathF.Abs(corner.Position.X) - FallAside) / 0.8f;
            var (x, y) = (corner.Position.X + 0.4f * corner.Position.Z, corner.Position.Y);
            var hot = 0.10f + 0.55f * middle + 0.9f * heat.At(x * 3.1f, y * 0.55f) + 0.5f * heat.At(x * 7, y * 1.7f);
            return hot < 0.3f ? Color.Lerp(new(0.42f, 0.09f, 0.04f), new(0.95f, 0.30f, 0.05f), Math.Clamp(hot / 0.3f, 0, 1))
                : Color.Lerp(new(0.95f, 0.30f, 0.05f), new(1, 0.88f, 0.50f), Math.Clamp((hot - 0.3f) / 0.7f, 0, 1));
        }
    }
}
