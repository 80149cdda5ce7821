using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Beats plates for giants: vaulted and thick, and around each runs a rolled edge of another metal.</summary>
/// <param name="Edge">The colour of that edge, and <paramref name="Wide"/> its width in metres.</param>
sealed record Armourer(Color Edge, Ornament Ornament, float Wide = 0.013f)
{
    static readonly Noise wear = new(57);

    /// <summary>How far from the edge its bevels lie, and how high, as shares of its width.</summary>
    static readonly (float At, float High)[] roll = [(0, 0), (0.22f, 0.42f), (0.80f, 0.42f), (1, 0)];

    /// <summary>How dull beaten plates are, from 0 for a mirror of the world to 1.</summary>
    const float Dull = 0.13f;

    /// <summary>Iron is bright where it is touched and struck, and dark where nobody polishes.</summary>
    public static Color Worn(Color iron, Vector3 at, float edge)
    {
        var light = 0.62f + 0.46f * edge + 0.55f * wear.Cloud(at.X * 11 + at.Z * 7, at.Y * 13 + at.Z * 5, 2);
        return iron * new Color(light, light * 0.99f, light * 0.97f);
    }

    /// <param name="face">A point of its outside, at shares of the way across and from the lower edge up.</param>
    /// <param name="core">The place of the wearer's bones: the outside faces away from there.</param>
    /// <param name="isRing">Whether it goes all around and so has an edge only below and above.</param>
    public MeshSketch Forge(Color iron, Vector3 core, int columns, int rows, Func<float, float, Vector3> face, bool isRing = false)
    {
        var (across, up) = (Length(share => face(share, 0.5f)), Length(share => face(0.5f, share)));
        var (lines, levels) = (Lines(columns, isRing ? 0 : Wide / across), Lines(rows, Wide / up));
        var plate = new MeshSketch();
        for (var row = 0; row + 1 < levels.Count; row++)
            for (var column = 0; column + 1 < lines.Count; column++)
            {
                var isEdge = row < roll.Length - 1 || row >= levels.Count - roll.Length
                    || !isRing && (column < roll.Length - 1 || column >= lines.Count - roll.Length);
                plate.Quad(Spot(row, column), Spot(row, column + 1), Spot(row + 1, column + 1), Spot(row + 1, column));

                Corner Spot(int row, int column)
                {
                    var ((u, aside), (v, above)) = (lines[column], levels[row]);
                    var at = face(u, v);
                    var light = isEdge ? 0.9f : 0.86f - 0.36f * v;                  // darker where the next plate covers it and nobody polishes
                    return new(at + Outwards(u, v) * (roll[Math.Min(aside, above)].High * Wide))
                    {
                        Color = Worn(isEdge ? Edge : iron, at, light).WithAlpha(Dull),
                        TexCoord = isEdge ? Chasing.PlaceOnEdge(u * across + v * up, Math.Min(aside, above) / (roll.Length - 1f))
                            : Chasing.Place(Ornament, u * across, v * up),
                    };
                }
            }

        // The hollow side, which is seen from below.
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                plate.Quad(Back(row, column), Back(row + 1, column), Back(row + 1, column + 1), Back(row, column + 1));
        if (IsInsideOut()) plate.Flip();
        return plate.Smooth(42).Cover(Chasing.Surface);

        Corner Back(int row, int column)
        {
            var (u, v) = ((float)column / columns, (float)row / rows);
            var isBorder = row == 0 || row == rows || !isRing && (column == 0 || column == columns);
            return new(face(u, v) - (isBorder ? default : Outwards(u, v) * Wide))
            {
                Color = (iron * new Color(0.35f, 0.33f, 0.35f)).WithAlpha(Dull), TexCoord = Chasing.Place(Ornament, u * across, v * up),
            };
        }

        Vector3 Outwards(float u, float v)
        {
            const float Step = 0.01f;
            var (left, right) = isRing ? (u - Step, u + Step) : (Math.Max(u - Step, 0), Math.Min(u + Step, 1));
            var (low, high) = (Math.Max(v - Step, 0), Math.Min(v + Step, 1));
            var way = Vector3.Cross(face(right, v) - face(left, v), face(u, high) - face(u, low)).Normalized();
            return IsInsideOut() ? -way : way;
        }

        bool IsInsideOut()
        {
            var middle = face(0.5f, 0.5f);
            return Vector3.Dot(Vector3.Cross(face(0.55f, 0.5f) - middle, face(0.5f, 0.6f) - middle), middle - core) < 0;
        }
    }

    /// <summary>
    /// Shares of the way at which faces meet, and the step of the rolled edge that each of them is. Without a width there is no edge.
    /// </summary>
    static List<(float At, int Step)> Lines(int parts, float edge)
    {
        var flat = roll.Length - 1;
        List<(float, int)> lines = edge == 0 ? [(0, flat)] : [.. roll.Select((point, step) => (point.At * edge, step))];
        for (var part = 1; part < parts; part++) lines.Add((edge + (1 - 2 * edge) * part / parts, flat));
        return [.. lines, .. edge == 0 ? [(1, flat)] : roll.Select((point, step) => (1 - point.At * edge, step)).Reverse()];
    }

    static float Length(Func<float, Vector3> way)
    {
        const int Steps = 8;
        return Enumerable.Range(0, Steps).Sum(step => Vector3.Distance(way((float)step / Steps), way((step + 1f) / Steps)));
    }
}
