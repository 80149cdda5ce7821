/*
 * Builds a fountain as two separate meshes, stonework and water, with y 0 as the ground. Pool
 * turns an outline into the wall, heaps stones in the middle and adds the crane, which Crane joins
 * from spheres, tubes and two calls of Wing. Water stands apart because its caller chooses the
 * surface that covers it. Both methods work out the inside of the wall as radius - 0.42, so they
 * need the same radius, and that number must change in both together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A round pool of stone, with a crane of bronze from whose beak water leaps.</summary>
static class Fountain
{
    /// <summary>Metres from the ground to the rim, on which people sit, and to the water.</summary>
    public const float Rim = 0.48f, WaterLevel = 0.33f;

    /// <summary>The tip of the beak.</summary>
    public static readonly Vector3 Beak = new(0, 2.72f, 0.42f);

    static readonly Color bronze = new(0.74f, 0.58f, 0.34f), patina = new(0.42f, 0.56f, 0.48f), rock = new(0.60f, 0.60f, 0.56f);

    public static MeshSketch Pool(float radius)
    {
        // The rim takes 0.42 of the radius, so a radius of 3 leaves a basin of 2.58; at 0.42 or
        // less no basin is left.
        var inner = radius - 0.42f;
        Vector2[] side =
        [
            new(radius + 0.16f, -0.3f), new(radius + 0.16f, 0.10f), new(radius - 0.04f, 0.14f), new(radius - 0.04f, Rim - 0.13f),
            new(radius + 0.08f, Rim - 0.1f), new(radius + 0.08f, Rim), new(inner, Rim), new(inner, 0.02f),
        ];
        // The bed lies 0.01 above the wall's lower end and reaches 0.05 into the wall, so no slit
        // opens between them.
        var bed = MeshSketch.Cap(MeshSketch.Ring(new(0, 0.03f, 0), inner + 0.05f, inner + 0.05f, 20)).Of(Stuff.Plain, new(0.30f, 0.40f, 0.38f));
        var pool = MeshSketch.Lathe(side, 20).Flat().Of(Stuff.Masonry, new(1.12f, 1.1f, 1.06f)).Add(bed);
        // Steps of 1.5 radians put the five stones at 0, 1.5, 3, 4.5 and 6, nearly a full circle,
        // while they shrink from 0.5 to 0.3 and their heights repeat 0.12, 0.24, 0.36.
        for (var stone = 0; stone < 5; stone++)
            pool.Add(MeshSketch.Sphere(0.5f - 0.05f * stone, 6, 4).Scale(1, 0.8f, 1).Turn(Vector3.UnitY, stone * 50)
                .Move(0.42f * MathF.Sin(stone * 1.5f), 0.12f + 0.12f * (stone % 3), 0.42f * MathF.Cos(stone * 1.5f)).Flat().Of(Stuff.Plaster, rock));
        return pool.Add(Crane());
    }

    /// <summary>The water's surface, whose colour is deep in the middle and shallow at the rim.</summary>
    public static MeshSketch Water(float radius, Surface surface)
    {
        const int Pieces = 20;
        var (water, inner) = (new MeshSketch(), radius - 0.42f);
        for (var piece = 0; piece < Pieces; piece++)
        {
            // The third number becomes the corner's alpha, not a height: 0.62 in the middle, 0.5
            // at 0.55 of the way out, 0.24 at the wall.
            water.Triangle(Spot(piece, 0, 0.62f), Spot(piece, 0.55f, 0.5f), Spot(piece + 1, 0.55f, 0.5f));
            water.Quad(Spot(piece, 0.55f, 0.5f), Spot(piece, 1, 0.24f), Spot(piece + 1, 1, 0.24f), Spot(piece + 1, 0.55f, 0.5f));
        }
        return water.Cover(surface);

        Corner Spot(int piece, float share, float depth)
        {
            var (sin, cos) = MathF.SinCos(piece * MathF.Tau / Pieces);
            return new(new(sin * share * inner, WaterLevel, cos * share * inner)) { Normal = Vector3.UnitY, Color = Color.White.WithAlpha(depth) };
        }
    }

    static MeshSketch Crane()
    {
        // The last tube ends at Beak itself, so moving that field moves the drawn tip too.
        var crane = MeshSketch.Sphere(0.2f, 9, 6).Scale(0.9f, 0.95f, 1.9f).Turn(Vector3.UnitX, -24).Move(0, 1.5f, 0)
            .Add(MeshSketch.Sphere(0.17f, 7, 4).Scale(0.8f, 0.7f, 1.5f).Turn(Vector3.UnitX, 32).Move(0, 1.3f, -0.42f))
            .Add(MeshSketch.Tube([new(0, 1.58f, 0.28f), new(0, 1.82f, 0.44f), new(0, 2.08f, 0.36f), new(0, 2.3f, 0.28f), new(0, 2.44f, 0.32f)],
                static share => new(0.085f - 0.045f * share), 7))
            .Add(MeshSketch.Sphere(0.062f, 7, 5).Scale(1, 1.2f, 1.1f).Move(0, 2.46f, 0.33f))
            .Add(MeshSketch.Tube([new(0, 2.48f, 0.35f), Beak], static share => new(0.03f - 0.02f * share), 5));
        foreach (var (x, foot) in new[] { (-0.07f, 0.02f), (0.07f, -0.12f) })
            crane.Add(MeshSketch.Tube([new(x, 1.36f, -0.08f), new(x, 0.92f, -0.02f), new(x, 0.42f, foot)], 0.024f, 5));
        foreach (var side in new[] { -1, 1 }) crane.Add(Wing(side));
        // Painting comes after the parts are joined and placed, because the blend reads their
        // final height: patina at 0.5 and below, bronze from 1.5 up.
        return crane.Of(Stuff.Plain).Paint(static corner => Color.Lerp(patina, bronze, Ease.Step(0.5f, 1.5f, corner.Position.Y)));
    }

    static MeshSketch Wing(int side)
    {
        const int Feathers = 8;
        var (wing, root) = (new MeshSketch(), new Vector3(side * 0.14f, 1.62f, 0.1f));
        for (var feather = 0; feather < Feathers; feather++)
        {
            var share = feather / (Feathers - 1f);
            // The feathers fan out from 76 degrees, nearly upright, to -24, which points back and
            // slightly down.
            var turn = Ease.Mix(76, -24, share) * MathF.PI / 180;
            var length = 0.72f + 0.42f * MathF.Sin(share * 2.4f + 0.5f);
            var tip = root + new Vector3(side * (0.34f + 0.3f * (1 - share)), MathF.Sin(turn), -MathF.Cos(turn)) * length;
            // The vector wide is at right angles to the feather's direction in the y-z plane, so a
            // feather keeps its breadth whatever its turn.
            var (from, wide) = (root + new Vector3(side * 0.05f, 0.02f, 0.1f - 0.24f * share),
                new Vector3(0, MathF.Cos(turn), MathF.Sin(turn)) * 0.085f);
            var middle = Vector3.Lerp(from, tip, 0.6f);
            wing.Quad(from - wide * 0.5f, middle - wide, middle + wide, from + wide * 0.5f)
                .Triangle(new(middle - wide), new(tip), new(middle + wide));
        }
        return wing.Flat().Line();
    }
}
