using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The inside of the mouth, for somebody who shouts: lips with an inner side, two rows of teeth, and the dark behind them.</summary>
sealed partial class Head
{
    /// <summary>Half of the gap between closed lips, in millimetres: they are two edges, which simpler looks must not sew together.</summary>
    const float Parting = 0.12f;

    static readonly Color ivory = Dyes.Hex("FFF6EA"), gums = Dyes.Hex("8A3434"), throat = Dyes.Hex("2A080A");

    /// <summary>Leaves the lips open between the corners of the mouth, on both sides of the line on which they meet.</summary>
    void Part(Vector3[] lower, Vector3[] upper, FaceLook look)
    {
        foreach (var column in LipColumns(lower, look))
        {
            var apart = new Vector3(0, 0.001f * Parting * Scale, 0);
            (lower[column], upper[column]) = (lower[column] - apart, upper[column] + apart);
        }
    }

    /// <summary>The columns of the head's grid that lie between the corners of the mouth.</summary>
    IEnumerable<int> LipColumns(Vector3[] ring, FaceLook look) => Enumerable.Range(0, ring.Length)
        .Where(column => ring[column].Z > Chin.Z && MathF.Abs(ring[column].X) < 0.001f * Scale * (look.MouthHalf - 0.5f));

    MeshSketch InsideMouth(Vector3[] lower, Vector3[] upper, FaceLook look, Muscles muscles)
    {
        int[] columns = [.. LipColumns(lower, look)];
        columns = [columns[0] - 1, .. columns, columns[^1] + 1];
        const int Parts = 4;                                                 // deeper parts are so plain that simpler looks keep them for some metres
        int[] deeper = [.. Enumerable.Range(0, Parts + 1).Select(part => columns[part * (columns.Length - 1) / Parts])];
        var (head, jaw) = (BoneShares.Of(figure.Rig["Head"]), BoneShares.Of(figure.Rig["Jaw"]));
        return Lining(upper, 1).Add(Lining(lower, -1)).Add(Teeth(upper, head, -4.4f, -1.0f, 9)).Add(Teeth(lower, jaw, -6.6f, 1.2f, -9))
            .Add(Behind()).LitFrom(0.03f).Fine();                                                    // light enters when it opens

        // A lip's inner side runs from its edge backwards, and moves with the edge.
        MeshSketch Lining(Vector3[] edge, int up) => Grid(2, columns.Length, (row, step) =>
        {
            var place = edge[columns[step]];
            return (place + row * Millimetres(up * 2.5f, -7), row == 0 ? gums : throat, Follow(place));
        }, isTurned: up > 0);

        // Teeth are one arch that runs back into the dark, since nobody sees single ones in the game.
        MeshSketch Teeth(Vector3[] edge, BoneShares bone, float back, float end, float root) => Grid(2, deeper.Length, (row, step) =>
        {
            var place = edge[deeper[step]];
            var aside = MathF.Abs(place.X - Chin.X) / (0.001f * Scale * look.MouthHalf);
            var color = Color.Lerp(ivory, throat, Ease.Step(0.45f, 1, aside));
            return (place + Millimetres(row == 0 ? end : root, back - 3 * aside * aside), color, bone);
        }, isTurned: end > root);

        // The dark reaches from one corner round to the other, and opens with the jaw.
        MeshSketch Behind() => Grid(2, deeper.Length, (row, step) =>
        {
            var place = (row == 0 ? lower : upper)[deeper[step]];
            var inside = 1 - MathF.Pow((float)step / Parts * 2 - 1, 2);
            return (place + Millimetres((row == 0 ? -13 : 14) * inside, -18 * MathF.Sqrt(inside)), throat,
                inside == 0 ? Follow(place) : row == 0 ? jaw : head);
        });

        BoneShares Follow(Vector3 place) => muscles.At((place - Chin) * (1000 / Scale));

        Vector3 Millimetres(float up, float ahead) => new Vector3(0, up, ahead) * (0.001f * Scale);
    }

    /// <summary>A sheet of skin, seen from the front when its rows run upwards.</summary>
    static MeshSketch Grid(int rows, int columns, Func<int, int, (Vector3 Place, Color Color, BoneShares Bones)> at,
        bool isTurned = false)
    {
        var sketch = new MeshSketch();
        for (var row = 0; row + 1 < rows; row++)
            for (var step = 0; step + 1 < columns; step++)
                sketch.Quad(At(row, step), At(row, step + 1), At(row + 1, step + 1), At(row + 1, step));
        if (isTurned) sketch.Flip();
        return sketch;

        Corner At(int row, int step)
        {
            var (place, color, bones) = at(row, step);
            return new(place) { Normal = Vector3.UnitZ, Color = color, Bones = bones, TexCoord = Pattern.Plain.Place(0.5f, 0.5f) };
        }
    }
}
