using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.Folk.PoleDragon;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The lion of a feast, whom two dancers share: the first has the head on his shoulders, the second bends down behind him and has the back
/// on his own.
/// </summary>
static class DanceLion
{
    /// <summary>It is seen from afar.</summary>
    public const float Size = 1.2f;

    /// <summary>Metres from the second dancer to the first one.</summary>
    public const float Length = 0.95f * Size;

    static readonly Color white = Dyes.Hex("FFF4DC"), gold = Dyes.Hex("F6C04A"), dark = Dyes.Hex("241A1C"), mouth = Dyes.Hex("8E1420");

    /// <summary>Round eyes below shaggy brows, a wide mouth with a beard, a horn, and a mane all around.</summary>
    public static MeshSketch Front(Villager who, Dyes dyes)
    {
        var (silk, fur) = (Bright(dyes.Tribe), Bright(dyes.Accent));
        var head = MeshSketch.Sphere(0.36f, 14, 9).Scale(1.08f, 0.92f, 1).Move(0, 0.06f, 0).Wear(Pattern.Brocade, silk)
            .Add(Muzzle(0.00f, 0.27f, 0.10f, white)).Add(Muzzle(-0.23f, 0.25f, 0.055f, silk)).Add(Muzzle(-0.13f, 0.22f, 0.05f, mouth))
            .Add(MeshSketch.Sphere(0.085f, 8, 5).Scale(1.5f, 0.9f, 1).Move(0, 0.10f, 0.52f).Wear(Pattern.Jade, gold))
            .Add(MeshSketch.Sphere(0.075f, 10, 4).Scale(1, 1, 0.4f).Move(0, 0.33f, 0.30f).Wear(Pattern.Metal, gold))
            .Add(MeshSketch.Tube([new(0, 0.36f, 0.14f), new(0, 0.52f, 0.10f), new(0, 0.62f, -0.02f)],
                static share => new(0.065f * (1.15f - share)), 6)
                .Wear(Pattern.Brocade, gold));
        foreach (var side in new[] { -1, 1 })
        {
            head.Add(MeshSketch.Sphere(0.125f, 10, 7).Move(side * 0.19f, 0.17f, 0.31f).Wear(Pattern.Jade, white))
                .Add(MeshSketch.Sphere(0.070f, 8, 5).Move(side * 0.205f, 0.165f, 0.395f).Wear(Pattern.Jade, dark))
                .Add(MeshSketch.Tube([new(side * 0.30f, 0.28f, 0), new(side * 0.46f, 0.42f, 0.02f), new(side * 0.50f, 0.36f, 0.08f)],
                    static share => new(0.10f * (1.1f - share), 0.05f), 6).Wear(Pattern.Fur, fur));
            for (var curl = 0; curl < 5; curl++)
                head.Add(Tongue(new(side * (0.07f + 0.06f * curl), 0.27f + 0.02f * MathF.Sin(curl), 0.35f - 0.02f * curl),
                    new(side * (0.08f + 0.08f * curl), 0.41f - 0.03f * curl, 0.48f - 0.03f * curl), 0.055f, white));
            head.Add(Tongue(new(side * 0.26f, -0.02f, 0.36f), new(side * 0.42f, -0.16f, 0.46f), 0.08f, fur));
        }
        for (var tuft = -3; tuft <= 3; tuft++)
            head.Add(Tongue(new(0.065f * tuft, -0.26f, 0.40f - 0.012f * tuft * tuft), new(0.075f * tuft, -0.66f + 0.04f * Math.Abs(tuft),
                0.40f - 0.01f * tuft * tuft), 0.105f, white));
        return head.Add(Mane(0.34f, 0.62f, -0.08f, fur, white, 17)).Add(Mane(0.32f, 0.52f, 0.06f, silk, gold, 15))
            .Move(who.Figure.Rig.Joint("Head") + new Vector3(0, 0.10f, 0.10f)).Bind(who.Figure.Rig["Head"]).Add(Legs(who, silk, fur));

        static MeshSketch Muzzle(float y, float wide, float high, Color color) => MeshSketch.Tube(
            [new(0, y, 0.18f), new(0, y - 0.01f, 0.40f), new(0, y - 0.02f, 0.53f)],
                share => new Vector2(wide, high) * (1 - 0.3f * share * share), 12).Smooth(70).Wear(Pattern.Plain, color);
    }

    /// <summary>Locks all around the head, two colours in turn.</summary>
    static MeshSketch Mane(float from, float to, float z, Color first, Color second, int locks)
    {
        return MeshSketch.Of(Enumerable.Range(0, locks).Select(Lock));

        MeshSketch Lock(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / locks);
            return Tongue(new(sin * from, 0.04f + cos * from * 0.9f, z), new(sin * to, 0.02f + cos * to * 0.9f, z - 0.20f), 0.165f,
                i % 2 == 0 ? first : second);
        }
    }

    /// <summary>Rows of long wool over silk, which hang from his back down to the knees, and a tail that stands up.</summary>
    public static MeshSketch Back(Villager who, Dyes dyes)
    {
        const int rows = 8, around = 13;
        const float tail = 0.86f, neck = 2.12f;
        var (silk, fur, back) = (Bright(dyes.Tribe), Bright(dyes.Accent), new MeshSketch());
        for (var row = 0; row < rows; row++)
        {
            var front = tail + (neck - tail) * (row + 1) / rows;
            var behind = front - (neck - tail) / rows * 1.5f;
            back.Add(MeshSketch.Loft([Arch(behind, 0.055f, row), Arch((front + behind) / 2, 0.035f, -1), Arch(front, 0, -1)],
                startCap: false, endCap: false, isClosed: false)
                .Smooth(60).Line().Wear(Pattern.Fur, row % 3 == 0 ? white : row % 3 == 1 ? silk : fur));
        }
        for (var tuft = 0; tuft < 7; tuft++)
        {
            var (sin, cos) = MathF.SinCos(tuft * 2.4f);
            back.Add(Tongue(new(0, tail + 0.04f, -0.22f), new(0.13f * sin, tail - 0.16f + 0.10f * cos, -0.66f - 0.04f * (tuft % 3)),
                0.085f, tuft % 2 == 0 ? white : fur));
        }
        return back.Bind(who.Figure.Rig["Chest"]).Add(Legs(who, silk, fur));

        // Upright the cloth hangs behind him like a cloak; once he has bent down it lies over his back.
        Vector3[] Arch(float height, float off, int seam) => [.. Enumerable.Range(0, around).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i / (around - 1f) - 0.5f) * 3.5f);
            var (wide, hem) = (0.35f + off, Math.Max(0, MathF.Abs(sin) - 0.8f));
            return new Vector3(-sin * wide, height - (seam >= 0 && i % 2 == seam % 2 ? 0.09f : 0),
                -cos * (0.26f + off) + 0.04f + 1.6f * hem);
        })];
    }

    /// <summary>Shaggy trousers, with a frill over the shoes.</summary>
    static MeshSketch Legs(Villager who, Color silk, Color fur)
    {
        var (rig, legs) = (who.Figure.Rig, new MeshSketch());
        foreach (var side in new[] { "L", "R" })
            foreach (var (from, to) in new[] { ("Thigh", "Calf"), ("Calf", "Foot") })
            {
                var (top, end) = (rig.Joint($"{side} {from}"), rig.Joint($"{side} {to}"));
                var leg = MeshSketch.Tube([top + new Vector3(0, 0.03f, 0), (top + end) / 2, end],
                    static share => new(0.125f - 0.02f * share), 8).Smooth(70).Wear(Pattern.Fur, silk);
                foreach (var height in new[] { 0.15f, 0.55f, 0.9f })
                {
                    var ring = Vector3.Lerp(end, top, height);
                    leg.Add(MeshSketch.Lathe([new(0.165f, -0.13f), new(0.11f, 0.03f)], 9).Line().Move(ring)
                        .Wear(Pattern.Fur, height == 0.55f ? white : fur));
                }
                legs.Add(leg.Bind(rig[$"{side} {from}"]));
            }
        return legs;
    }

    /// <summary>Dyed for a feast, and so warm that gold stays gold in the shade.</summary>
    static Color Bright(Color dye) => Color.Lerp(dye, white, 0.06f) * new Color(1.5f, 1.14f, 0.9f);
}
