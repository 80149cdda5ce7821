using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A channel in a square between two kerbs, so shallow that it needs no bridge.</summary>
static class Rill
{
    const float WaterLevel = 0.045f;

    const float Wide = 1, Kerb = 0.2f, High = 0.05f;

    /// <summary>Metres of a single stone of the kerb.</summary>
    const float Stone = 0.8f;

    static readonly Color stone = new(0.74f, 0.71f, 0.65f), bed = new(0.13f, 0.40f, 0.44f), moss = new(0.50f, 0.54f, 0.46f);

    /// <summary>The colour of a stone by its number: each differs a little.</summary>
    static Color Worn(int number)
    {
        var shade = 0.80f + 0.05f * (number * 7 % 5);
        return Color.Lerp(stone, moss, number % 4 == 0 ? 0.4f : 0) * new Color(shade, shade, shade);
    }

    /// <summary>A straight channel along z.</summary>
    public static MeshSketch Straight(float length)
    {
        var rill = MeshSketch.Box(Wide, 0.02f, length).Move(0, 0.01f, 0).Of(Stuff.Plain, bed);
        foreach (var side in new[] { -1, 1 })
            for (var piece = 0; piece < length / Stone; piece++)
                rill.Add(MeshSketch.Box(Kerb, High, Stone * 0.96f)
                    .Move(side * (Wide - Kerb) / 2, High / 2, (piece + 0.5f) * Stone - length / 2).Of(Stuff.Plaster, Worn(piece * 3 + side)));
        return rill;
    }

    public static MeshSketch StraightWater(float length, Surface surface)
    {
        const float X = Wide / 2 - Kerb;
        var z = length / 2;
        return new MeshSketch().Quad(Wet(new(-X, WaterLevel, z)), Wet(new(X, WaterLevel, z)), Wet(new(X, WaterLevel, -z)),
            Wet(new(-X, WaterLevel, -z))).Cover(surface);
    }

    /// <summary>A corner of the water, whose colour is pale: dark water would mirror houses.</summary>
    static Corner Wet(Vector3 spot) => new(spot) { Normal = Vector3.UnitY, Color = new(0.62f, 1.08f, 1.10f, 0.24f) };
}
