using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A tiled roof over a rectangle: its slopes hang through like cloth and its corners sweep up. It stands on the height
/// of the eaves.
/// </summary>
/// <param name="Width">Metres from eaves to eaves along the ridge; the depth runs across it.</param>
/// <param name="Ridge">Metres of the ridge. Equal to the width it makes gables, 0 a tent.</param>
/// <param name="Lift">Metres by which the corners rise above the eaves.</param>
sealed record Roof(float Width, float Depth, float Height, float Ridge, float Lift = 0.5f)
{
    const int Steps = 4, Pieces = 4;
    const float Thickness = 0.16f;

    static readonly Color beam = new(0.42f, 0.46f, 0.47f), underside = new(0.46f, 0.34f, 0.27f);

    bool HasGables => Ridge >= Width;

    public MeshSketch Make()
    {
        var roof = new MeshSketch();
        for (var side = 0; side < 4; side++)
        {
            var isLong = side % 2 == 0;
            if (!isLong && HasGables) continue;
            for (var step = 0; step < Steps; step++)
                for (var piece = 0; piece < Pieces; piece++)
                    roof.Quad(Tile(side, step, piece), Tile(side, step, piece + 1), Tile(side, step + 1, piece + 1),
                        Tile(side, step + 1, piece));
        }
        roof.Smooth(40).Cover(StuffStrips.Surface);
        return roof.Add(Underside()).Add(Beams());
    }

    Corner Tile(int side, int step, int piece)
    {
        var up = (float)step / Steps;
        var point = Point(side, up, (float)piece / Pieces);
        var along = side % 2 == 0 ? point.X : point.Z;
        return new(point) { TexCoord = StuffStrips.Spot(Stuff.Tiles, along, up) };
    }

    /// <summary>
    /// A point of a slope: front, right, back, left; from the eaves to the ridge and from its left to its right end.
    /// </summary>
    Vector3 Point(int side, float up, float across)
    {
        var half = new Vector2(Ease.Mix(Width, Ridge, up), Ease.Mix(Depth, 0, up)) / 2;
        var place = across * 2 - 1;
        var corner = MathF.Abs(place * place * place) * (1 - up) * (1 - up);
        var height = Height * (0.62f * up + 0.38f * up * up) + Lift * corner;
        var reach = 1 + 0.03f * corner;
        return side switch
        {
            0 => new(place * half.X * reach, height, half.Y * reach),
            1 => new(half.X * reach, height, -place * half.Y * reach),
            2 => new(-place * half.X * reach, height, -half.Y * reach),
            _ => new(-half.X * reach, height, place * half.Y * reach),
        };
    }

    /// <summary>The edge of the eaves, and the rafters seen from below.</summary>
    MeshSketch Underside()
    {
        var (edge, rafters) = (new MeshSketch(), new MeshSketch());
        var down = new Vector3(0, -Thickness, 0);
        for (var side = 0; side < 4; side += HasGables ? 2 : 1)
            for (var piece = 0; piece < Pieces; piece++)
            {
                var (a, b) = (Point(side, 0, (float)piece / Pieces), Point(side, 0, (float)(piece + 1) / Pieces));
                edge.Quad(a + down, b + down, b, a);
                if (HasGables) continue;
                var (c, d) = (a * new Vector3(0.45f, 0, 0.45f), b * new Vector3(0.45f, 0, 0.45f));
                rafters.Quad(c + new Vector3(0, 0.10f, 0), d + new Vector3(0, 0.10f, 0), b + down, a + down);
            }
        for (var side = 0; HasGables && side < 4; side += 2)
            for (var step = 0; step < Steps; step++)
            {
                var (low, high) = ((float)step / Steps, (step + 1f) / Steps);
                var (a, b) = (Point(side, low, 0), Point(side, low, 1));
                var (c, d) = (Point(side, high, 1), Point(side, high, 0));
                edge.Quad(b + down, c + down, c, b).Quad(d + down, a + down, a, d);
                rafters.Quad(d + down, c + down, b + down, a + down);
            }
        return edge.Flat().Of(Stuff.Wood).Add(rafters.Flat().Of(Stuff.Wood, underside));
    }

    /// <summary>The ridge with its upturned ends, and the beams that run down to the corners.</summary>
    MeshSketch Beams()
    {
        var size = 0.10f + Width * 0.006f;
        var beams = new MeshSketch();
        if (Ridge > 0.5f)
        {
            var half = Ridge / 2;
            Vector3[] ridge =
            [
                new(-half - 0.1f, size * 3, 0), new(-half + 0.5f, size, 0), new(half - 0.5f, size, 0),
                new(half + 0.1f, size * 3, 0),
            ];
            beams.Add(MeshSketch.Tube(ridge, _ => new(size, size * 1.6f), 4).Move(0, Height, 0));
        }
        else
        {
            Vector2[] finial = [new(2.4f, -0.7f), new(2, 2), new(0.8f, 3), new(1.5f, 5), new(0, 9)];
            beams.Add(MeshSketch.Lathe(finial, 6).Scale(size).Move(0, Height, 0));
        }

        foreach (var side in new[] { 0, 2 })
            foreach (var end in new[] { 0, 1 })
            {
                var hip = Enumerable.Range(0, 4).Select(step => Point(side, step / 3f, end)).ToArray();
                beams.Add(MeshSketch.Tube(hip, size * 0.8f, 4).Move(0, size * 0.5f, 0));
            }
        return beams.Of(Stuff.Plain, beam);
    }
}
