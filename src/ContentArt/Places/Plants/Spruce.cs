using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A tall fir of old woods, dark inside, with curtains of twigs on its boughs.</summary>
sealed class Spruce(int seed)
{
    public const string Picture = "Spruce.png";

    static readonly Surface surface = new("Spruce") { Shader = "Foliage", Texture = Picture, HasHoles = true, IsTwoSided = true };

    readonly Random chance = new(seed);

    float Between(float low, float high) => low + (high - low) * chance.NextSingle();

    /// <summary>The fir as it stands beside a road: boughs around the dense tree that is seen from afar.</summary>
    /// <param name="isGiant">Whether people look up to it from near: it has more boughs then, and each has its curtain.</param>
    public MeshSketch Near(float height, bool isGiant)
    {
        var (whorls, boughs) = isGiant ? (19, 7) : (5, 4);
        var stem = height * (isGiant ? 0.97f : 0.24f);                           // higher up, sheets of boughs would not hide it
        var tree = MeshSketch.Tube([new(0, -1, 0), new(0, 0.3f, 0), new(0, 0.5f * stem, 0), new(0, stem, 0)], share =>
            new(height * (0.024f - 0.022f * share)), isGiant ? 7 : 3, hasEnds: false)
            .Smooth(90).Wear(Leaf.Bark).Paint(new Color(0.62f, 0.62f, 0.70f));
        for (var whorl = 0; whorl < whorls; whorl++)
        {
            var up = whorl / (whorls - 0.4f);
            var (at, reach) = (height * (0.15f + 0.82f * MathF.Pow(up, 0.90f)), height * (0.022f + 0.190f * MathF.Pow(1 - up, 0.84f)));
            for (var bough = 0; bough < boughs; bough++)
            {
                if (isGiant && whorl > 0 && chance.Next(6) == 0) continue;       // broken off by a storm
                AddBough(tree, at + Between(-0.030f, 0.030f) * height, (bough + 0.5f * (whorl % 2)) * MathF.Tau / boughs
                    + Between(-0.35f, 0.35f), reach * Between(0.55f, 1.34f), 0.74f + 0.26f * up, isGiant);
            }
        }
        return tree.Add(isGiant ? Far(0.95f * height, sheets: 4).Paint(static corner => corner.Color * within) : Far(height, sheets: 3));
    }

    /// <summary>The colour of the dark inside between the boughs.</summary>
    static readonly Color within = new(0.52f, 0.56f, 0.64f);

    void AddBough(MeshSketch tree, float high, float turn, float length, float light, bool isGiant)
    {
        var parts = isGiant ? 3 : 2;
        var (sin, cos) = MathF.SinCos(turn);
        var (outwards, side, droop) = (new Vector3(cos, 0, sin), new Vector3(-sin, 0, cos), Between(0.56f, 1.12f));
        var (wide, falls) = isGiant ? (0.20f, 0.26f) : (0.41f, 0.17f);
        var (bough, twigs) = (new MeshSketch(), new MeshSketch());
        for (var part = 0; part < parts; part++)
        {
            var (from, to) = (part / (float)parts, (part + 1f) / parts);
            if (isGiant)
                bough.Quad(At(from, -1), At(from, 0), At(to, 0), At(to, -1)).Quad(At(from, 0), At(from, 1), At(to, 1), At(to, 0));
            else bough.Quad(At(from, -1), At(from, 1), At(to, 1), At(to, -1));
            if (isGiant) twigs.Quad(Below(from, 1), Below(to, 1), Below(to, 0), Below(from, 0));
        }
        tree.Add(bough.Cover(surface)).Add(twigs.Cover(surface));

        // The bough rises a little, bends down under its weight, and its tip rises again.
        Vector3 Spine(float along) => outwards * (length * along * (1 - 0.12f * along))
            + new Vector3(0, high + length * (0.10f * along - droop * along * along + 0.34f * droop * MathF.Pow(along, 4)), 0);

        Corner At(float along, int edge) => new(Spine(along) + side * (edge * wide * length) - new Vector3(0, MathF.Abs(edge) * falls * length, 0))
        {
            TexCoord = new(0.75f + 0.24f * edge, 0.495f - 0.49f * along),
            Normal = Vector3.Normalize(outwards * (0.3f + 0.6f * along) + side * (0.4f * edge) + Vector3.UnitY),
            Color = Tint(light * (0.40f + 0.80f * along)),
        };

        Corner Below(float along, int down) => new(Spine(along) - new Vector3(0, down * length * 0.50f, 0))
        {
            TexCoord = new(0.505f + 0.49f * along, 0.505f + 0.48f * down),
            Normal = Vector3.Normalize(outwards + side * 0.3f + 0.2f * Vector3.UnitY),
            Color = Tint(light * (0.40f + 0.66f * along)),
        };
    }

    static Color Tint(float light) => new(Math.Min(light, 1), Math.Min(1.02f * light, 1), Math.Min(1.10f * light, 1));

    /// <summary>The fir as it is seen across a clearing: painted on sheets that cross each other in its stem.</summary>
    public static MeshSketch Far(float height, int sheets = 2)
    {
        var (tree, half) = (new MeshSketch(), height * 0.25f);
        for (var sheet = 0; sheet < sheets; sheet++)
        {
            var (sin, cos) = MathF.SinCos(sheet * MathF.PI / sheets + 0.4f);
            var side = new Vector3(cos, 0, sin);
            tree.Quad(At(-1, 0), At(1, 0), At(1, 1), At(-1, 1));

            Corner At(int edge, int up) => new(side * (edge * half) + new Vector3(0, up * height * 1.01f - 0.4f, 0))
            {
                TexCoord = new(0.25f + 0.245f * edge, 0.995f - 0.99f * up), Normal = Vector3.Normalize(side * edge + Vector3.UnitY),
                    Color = Tint(0.80f + 0.2f * up),
            };
        }
        return tree.Cover(surface);
    }
}
