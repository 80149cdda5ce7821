using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>An embroidered cloak that flies in the wind. It turns on its way, so that it is broad from the side as well.</summary>
static class Cloak
{
    const float Length = 2.25f;

    public static MeshSketch Flying(Figure figure, Dyes dyes)
    {
        var rows = new WindblownCloth { Held = 0.62f, Hem = 2.4f, Length = Length, Way = At }.Fly();
        var cloth = MeshSketch.Loft(rows, startCap: false, endCap: false, isClosed: false).Smooth(100);
        cloth.Paint(corner =>
        {
            var light = Math.Clamp(1 - 7 * Depth(rows, corner.TexCoord), 0.5f, 1.15f);
            return new(light, light, light);
        }).Texture(static corner => new(corner.TexCoord.X, 1 - corner.TexCoord.Y));
        var lining = cloth.Copy().Flip();
        foreach (ref var corner in lining.Corners) corner.Normal = -corner.Normal;
        cloth.WearFolded(Pattern.Mantle, dyes.Tribe).Paint(static corner => corner.Color.WithAlpha(1));              // wool does not gleam
        return cloth.Add(lining.WearFolded(Pattern.Skirt, dyes.Deep)).Bind(point => Share(figure.Rig, point));
    }

    static BoneShares Share(Rig rig, Vector3 point)
    {
        var share = Math.Clamp((-0.12f - point.Z) / 1.5f, 0, 0.999f) * 2;
        return BoneShares.Between(rig[$"Cape {(int)share + 1}"], rig[$"Cape {(int)share + 2}"], share % 1);
    }

    /// <summary>Metres by which a place lies below the cloth beside it.</summary>
    static float Depth(Vector3[][] rows, Vector2 place)
    {
        const int Beside = 3;
        var (row, column) = ((int)MathF.Round(place.Y * (rows.Length - 1)), (int)MathF.Round(place.X * (rows[0].Length - 1)));
        if (column < Beside || column + Beside >= rows[0].Length || row == 0) return 0;
        var (left, right) = (rows[row][column - Beside], rows[row][column + Beside]);
        var out_ = Vector3.Cross(rows[row - 1][column] - rows[row][column], right - left).Normalized();
        return Vector3.Dot((left + right) / 2 - rows[row][column], out_);
    }

    /// <summary>A place on the cloak without folds: it leaves the shoulders in one bow and streams away in two waves.</summary>
    static Vector3 At(float across, float along)
    {
        const int Steps = 16;
        var middle = new Vector2(1.475f - 0.10f * across * across * (1 - along), -0.115f + 0.05f * across * across);
        for (var step = 0; step < Steps; step++)
        {
            var share = along * (step + 0.5f) / Steps;
            var ahead = 0.34f - 1.50f * MathF.Exp(-6.5f * share) + 0.62f * share * MathF.Sin(8.4f * share - 0.6f + 1.1f * across);
            middle += new Vector2(MathF.Sin(ahead), -MathF.Cos(ahead)) * (0.95f * Length * along / Steps);
        }
        var wide = across * (0.18f + 0.66f * MathF.Pow(along, 0.9f));
        var (sin, cos) = MathF.SinCos(1.12f * MathF.Sqrt(along));
        return new(wide * cos + 0.10f * along * MathF.Sin(6.5f * along + 1.6f * across), middle.X - wide * sin, middle.Y);
    }
}
