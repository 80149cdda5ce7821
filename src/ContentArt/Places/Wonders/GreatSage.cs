using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A sage carved out of a cliff, who sits in a niche as high as a mountain and greets those who come. His front is +z.</summary>
static partial class GreatSage
{
    /// <summary>Metres in a unit of his measures, of the height of his seat, and of its distance back into the niche.</summary>
    const float Size = 42, Seat = 7.6f, Back = 3;

    /// <summary>Metres of the niche: half its width, the height from which it is round, and its depth.</summary>
    const float Wide = 25.5f, Spring = 42, Deep = 17;

    static readonly Color
        gold = new(1, 0.72f, 0.36f), leaf = new(1, 0.74f, 0.34f, Gilded), lapis = new(0.26f, 0.29f, 0.36f),
        chalk = new(0.78f, 0.66f, 0.62f), clay = new(0.52f, 0.40f, 0.40f),
        silk = new(0.56f, 0.09f, 0.09f), hem = new(1, 0.76f, 0.34f), hewn = new(0.90f, 0.86f, 0.80f), rose = new(0.82f, 0.42f, 0.36f);

    static readonly Noise noise = new(31);

    /// <summary>The places of fires on his terrace.</summary>
    public static IEnumerable<Vector3> Fires => new[] { 9f, 17, 25 }.SelectMany(static x =>
        new Vector3[] { new(x, 5.2f, 27), new(-x, 5.2f, 27) });

    /// <summary>The places of people on his stairs and his terrace, who look up to him.</summary>
    public static readonly Vector3[] Guests =
        [new(-2.4f, 1.1f, 36.6f), new(2.8f, 2.2f, 33.6f), new(-3.4f, 3.3f, 30.6f), new(0.6f, 4.6f, 24), new(1.8f, 4.6f, 23.6f),
            new(-12.5f, 3.2f, 28.4f), new(13.5f, 3.2f, 28), new(14.8f, 3.2f, 28.6f)];

    public static MeshSketch Make() => Pictured(Statue(isFine: false)).Add(Halo()).Add(Cliff()).Add(Terrace());

    /// <param name="isFine">Whether it has all details, for his picture.</param>
    static MeshSketch Statue(bool isFine) =>
        Body(isFine).Add(Hands(isFine)).Add(Head(isFine).Move(0, -0.79f, 0).Scale(1.20f).Turn(Vector3.UnitX, 9).Move(0, 0.79f, 0.01f))
            .Scale(Size).Move(0, Seat, -Back).Add(Lotus(isFine));

    /// <summary>The petals of his seat.</summary>
    static MeshSketch Lotus(bool isFine)
    {
        var petal = MeshSketch.Sphere(1, isFine ? 96 : 9, isFine ? 36 : 6).Bend(static point =>
        {
            var up = (point.Y + 1) / 2;                                          // round like a shield, with a tip that curls outwards
            return new(point.X * (1.12f - 0.30f * up * up), 1.15f * (point.Y + 1) + 0.34f * MathF.Pow(up, 8), 0.34f * point.Z + 0.42f * up * up * up);
        }).Smooth(80).Paint(static corner =>
        {
            var (aside, up) = (corner.Position.X, corner.Position.Y / 2.6f);
            var rib = MathF.Abs(MathF.Cos(7.85f * aside / MathF.Sqrt(Math.Max(1 - (2 * up - 1) * (2 * up - 1), 0.02f))));
            var rim = Ease.Step(0.80f, 0.92f, aside * aside + 1.25f * (up - 0.42f) * (up - 0.42f) * 2.2f);
            var petal = Color.Lerp(stone, rose, 0.65f * Ease.Step(0.25f, 0.95f, up));
            return Color.Lerp(Color.Lerp(petal * new Color(0.62f, 0.56f, 0.52f), petal, Ease.Step(0.05f, 0.35f, rib)), gold, 0.75f * rim);
        });
        var lotus = MeshSketch.Lathe([new(23, -3), new(24, 5), new(22, 7.8f), new(0, 8)], 26).Scale(1, 1, 0.82f).Paint(stone);
        foreach (var (count, size, away, low, lean) in new[] { (24, 3.4f, 23f, 0.9f, 4f), (24, 2.9f, 24.6f, -0.3f, 20) })
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f * (lean > 10 ? 1 : 0)) * MathF.Tau / count);
                if (cos < -0.3f) continue;                                       // the cliff hides the others
                lotus.Add(petal.Copy().Scale(size).Turn(Vector3.UnitX, lean).Turn(Vector3.UnitY, MathF.Atan2(sin, cos) * 180 / MathF.PI)
                    .Move(sin * away, low, cos * away * 0.82f));
            }
        return lotus.Move(0, 0, 3 - Back);
    }

    /// <summary>The halo on the wall behind his head.</summary>
    static MeshSketch Halo()
    {
        const int Rays = 36;
        var halo = new MeshSketch();
        foreach (var (radius, thick) in new[] { (14.5f, 0.75f), (12.4f, 0.40f) })
            halo.Add(MeshSketch.Tube([.. MeshSketch.Ring(default, radius, radius, 40), MeshSketch.Ring(default, radius, radius, 40)[0]],
                thick, 6).Smooth(60));
        for (var ray = 0; ray < Rays; ray++)
            halo.Add(MeshSketch.Tube([new(0, 0, 15.1f), new(0, 0, 16), new(0, 0, ray % 2 == 0 ? 18.8f : 17.4f)],
                static share => new(0.62f * (1.04f - share), 0.3f), 4)
                .Turn(Vector3.UnitY, ray * 360f / Rays));
        return halo.Turn(Vector3.UnitX, 90).Move(0, 47, -Deep).Of(Stuff.Plain, new(0.76f, 0.50f, 0.25f));
    }

    static MeshSketch Cliff() => new Outcrop(23, 84, 5.4f)
        .Add(new(0, -25), 80, 22, Outcrop.Table, longer: 1.75f).Add(new(-36, -10), 57, 12, Outcrop.Pillar)
            .Add(new(37, -11), 64, 12, Outcrop.Pillar)
        .Add(new(-51, -7), 36, 9.5f, Outcrop.Table).Add(new(53, -6), 41, 9, Outcrop.Spire).Add(new(-63, 0), 18, 8, Outcrop.Table)
            .Add(new(65, 0), 22, 8, Outcrop.Table)
        .Hollow(Niche).Make(4600, 0.9f, chalk, clay)
        .Paint(static corner => Niche(corner.Position) > 0.6f ? corner.Color
            : Color.Lerp(corner.Color, clay * new Color(0.52f, 0.46f, 0.50f), Ease.Step(-3, -Deep + 3, corner.Position.Z)));

    /// <summary>Metres from a point to the niche, below 0 in it: its walls are upright and end in a round arch.</summary>
    static float Niche(Vector3 point) =>
        Math.Max(new Vector2(point.X, Math.Max(point.Y - Spring, 0)).Length() - Wide, -Deep - point.Z);

    /// <summary>The terrace before him: steps between two walls, bowls of fire, and halls on both sides.</summary>
    static MeshSketch Terrace()
    {
        var terrace = new MeshSketch();
        foreach (var (wide, high, ahead) in new[] { (64f, 3.2f, 30f), (52, 4.6f, 25) })
        {
            for (var course = 0; course < 4; course++)
                terrace.Add(MeshSketch.Box(wide, 2.4f, 22).Move(0, high - 1.2f - 2.4f * course, ahead - 11).Of(Stuff.Masonry, hewn));
            foreach (var (up, out_, thick) in new[] { (0f, 0.9f, 0.5f), (-0.42f, 0.5f, 0.34f), (-2.3f, 0.6f, 0.4f), (-2.8f, 1, 0.7f) })
                terrace.Add(MeshSketch.Box(wide + out_, thick, 22 + out_).Move(0, high + up, ahead - 11).Of(Stuff.Plaster, hewn));
            for (var x = 7.5f; x < wide / 2; x += 2.6f)                          // a carved frieze: suns between short pillars
                foreach (var side in new[] { -1, 1 })
                    terrace.Add(MeshSketch.Box(0.42f, 1.6f, 0.3f).Move(side * x, high - 1.35f, ahead + 0.1f).Of(Stuff.Plaster, hewn))
                        .Add(MeshSketch.Lathe([new(0.62f, 0), new(0.54f, 0.16f), new(0.36f, 0.10f), new(0.24f, 0.26f), new(0, 0.30f)], 10)
                            .Turn(Vector3.UnitX, 90)
                            .Move(side * (x + 1.3f), high - 1.35f, ahead).Of(Stuff.Plaster, hewn * new Color(1, 0.88f, 0.70f)));
        }
        for (var step = 0; step < 14; step++)
            terrace.Add(MeshSketch.Box(11, 0.36f * step + 7, 0.9f).Move(0, (0.36f * step - 7) / 2, 40 - step).Of(Stuff.Plaster, hewn));
        foreach (var at in Fires)
            terrace.Add(MeshSketch.Lathe([new(0.9f, -0.6f), new(0.6f, 0.3f), new(0.5f, 1), new(1.5f, 2), new(1.6f, 2.3f), new(1.2f, 2.2f)],
                10).Of(Stuff.Plain, new(0.42f, 0.30f, 0.24f)).Move(at));
        foreach (var side in new[] { -1, 1 })
        {
            terrace.Add(Landmark.Pagoda(3, hasLight: true).Scale(1.25f).Move(side * 38, 1, 18));
            terrace.Add(Banner(4.4f, 30).Move(side * 31, 50, 3.5f)).Add(Banner(3, 18).Move(side * 49, 31, 4.5f));
        }
        return terrace;
    }

    /// <summary>A strip of silk that hangs from its upper edge in folds, with two tails.</summary>
    static MeshSketch Banner(float wide, float high)
    {
        const int Rows = 10;
        var banner = new MeshSketch();
        foreach (var (from, to, color) in new[]
            { (-0.5f, -0.40f, hem), (-0.40f, -0.14f, silk), (-0.14f, 0.14f, silk), (0.14f, 0.40f, silk), (0.40f, 0.5f, hem) })
        {
            var strip = new MeshSketch();
            for (var row = 0; row < Rows; row++) strip.Quad(Spot(from, row + 1), Spot(to, row + 1), Spot(to, row), Spot(from, row));
            banner.Add(strip.Smooth(80).Of(Stuff.Cloth, color).Paint(corner => corner.Color * Fold(corner.Position)));
        }
        banner.Add(Sun(0.30f * wide).Move(0, -0.17f * high, 2.9f));
        for (var i = 0; i < 3; i++)
            banner.Add(Rhomb(new(0, -high * (0.40f + 0.15f * i), 2.8f), (0.20f - 0.03f * i) * wide));
        return banner.Line();

        Vector3 Spot(float aside, int row) => new(aside * wide, -high * (row + (row == Rows ? 2.2f * MathF.Abs(aside) : 0)) / Rows,
            (0.8f * MathF.Sin(row * 1.1f + aside) + 0.5f * MathF.Sin(9 * aside + 0.3f * row)) * row / Rows + 1.5f);

        Color Fold(Vector3 at)
        {
            var light = 0.92f + 0.30f * MathF.Sin(9 * at.X / wide - 3 * at.Y / high + 0.8f) * Math.Min(-3 * at.Y / high, 1);
            return new(light, light, light);
        }

        // The embroidered sun with eight rays.
        static MeshSketch Sun(float size)
        {
            var sun = new MeshSketch();
            for (var ray = 0; ray < 8; ray++)
            {
                var (sin, cos) = MathF.SinCos(ray * MathF.Tau / 8);
                var (out_, across) = (new Vector3(cos, sin, 0) * size, new Vector3(-sin, cos, 0) * size);
                sun.Triangle(new(default), new(0.62f * out_ - 0.257f * across), new(0.62f * out_ + 0.257f * across))
                    .Triangle(new(0.74f * out_ - 0.20f * across), new(1.25f * out_), new(0.74f * out_ + 0.20f * across));
            }
            return sun.Flat().Of(Stuff.Plain, hem);
        }

        static MeshSketch Rhomb(Vector3 middle, float half) => new MeshSketch()
            .Quad(middle - new Vector3(0, 1.5f * half, 0), middle + new Vector3(half, 0, 0), middle + new Vector3(0, 1.5f * half, 0),
                middle - new Vector3(half, 0, 0))
            .Flat().Of(Stuff.Plain, hem);
    }
}
