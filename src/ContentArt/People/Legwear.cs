/*
 * Builds the mesh of trousers and footwear for one figure from a row of a fixed table. A row is
 * first fitted to a tribe with Of, which gives a changed copy; Make knows nothing of tribes, so Of
 * has to come before it. Make shapes the legs, bends the rolls of tucked cloth with Slope, colours
 * them, and then adds the footwear to the same sketch, with Worn shading the leather of boots and
 * greaves. Heights are shares of the figure's height, so one set of rings fits tall and short
 * people.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>
/// Make splits these in two: trousers hang over sandals and shoes, and are tucked into the rest. A
/// new kind counts as tucked and, unless it gets its own branch, ends up with greaves.
/// </summary>
enum Footwear { Sandals, Shoes, Wraps, Boots, Greaves }

/// <summary>Trousers and footwear. The table is the whole wardrobe.</summary>
/// <param name="Fullness">How wide the trousers are: 1 follows the leg, 1.4 is baggy.</param>
sealed record Legwear(int Number, Dye Trousers, float Fullness, Footwear Footwear, Dye Shoes, Dye Detail)
{
    /// <summary>
    /// Numbers have gaps and are not positions in the array: number 5 stands at index 2. Search by
    /// Number.
    /// </summary>
    public static readonly Legwear[] All =
    [
        new(0, White, 1.10f, Footwear.Sandals, Straw, Straw),
        new(1, Hemp, 1.25f, Footwear.Wraps, Black, White),
        new(5, White, 1.30f, Footwear.Wraps, Black, Deep),
        new(14, Deep, 1.25f, Footwear.Boots, Black, Tribe),
        new(16, Black, 1.20f, Footwear.Boots, Leather, Leather),
        new(17, Deep, 1.20f, Footwear.Boots, Black, Steel),
        new(21, White, 1.20f, Footwear.Boots, Black, Gold),
        new(22, Black, 1.25f, Footwear.Boots, Black, Gold),
        new(23, Deep, 1.20f, Footwear.Boots, Black, Gold),
        new(24, Deep, 1.15f, Footwear.Greaves, Black, Iron),
        new(25, White, 1.20f, Footwear.Boots, Black, Gold),
        new(26, Black, 1.20f, Footwear.Greaves, Leather, Iron),
        new(27, Deep, 1.25f, Footwear.Greaves, Deep, Gold),
        new(44, Deep, 1.20f, Footwear.Boots, Black, Gold),                   // dark, since white knees would look like skin that comes through
    ];

    /// <summary>The trousers and shoes as a people wears them: white trousers are for the lakes only.</summary>
    public Legwear Of(int tribe) => (tribe, Trousers) switch
    {
        (2, White or Deep) => this with { Trousers = Black, Shoes = Leather, Fullness = Fullness + 0.12f },
        (3, White or Deep) => this with { Trousers = Black, Fullness = Fullness + 0.15f },
        _ => this,
    };

    /// <summary>Metres of half the width of tucked trousers, at heights from the knee down: the cloth lies in rolls.</summary>
    static readonly (float Height, float Wide)[] gathered =
        [(0.510f, 0.051f), (0.484f, 0.055f), (0.466f, 0.046f), (0.440f, 0.057f), (0.420f, 0.047f), (0.396f, 0.057f)];

    public MeshSketch Make(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var slim = tailor.Figure.IsWoman ? 0.92f : 1;
        // A woman in trousers of fullness 1.10 gets 1.10 * 0.92 = 1.012. The top ring takes
        // neither factor, so the waist stays the same for everybody.
        var wide = Fullness * slim;
        var isTucked = Footwear is not (Footwear.Shoes or Footwear.Sandals);
        var legs = isTucked
            ? tailor.Legs(8, [(0.97f, 0.070f, 0.100f, 0), (0.84f, 0.083f * slim, 0.092f, -0.004f),
                (0.68f, 0.068f * wide, 0.076f * wide, 0.004f), (0.555f, 0.054f * wide, 0.062f * wide, 0.004f),
                .. gathered.Select(fold => (fold.Height, fold.Wide * wide, 1.14f * fold.Wide * wide, 0.002f)), (0.345f, 0.036f, 0.042f, -0.002f)])
            : tailor.Legs(8, [(0.97f, 0.070f, 0.100f, 0), (0.84f, 0.083f * slim, 0.092f, -0.004f),
                (0.68f, 0.068f * wide, 0.076f * wide, 0.004f), (0.555f, 0.055f * wide, 0.063f * wide, 0.004f),
                (0.495f, 0.053f * wide, 0.061f * wide, 0.005f), (0.435f, 0.053f * wide, 0.060f * wide, -0.002f),
                .. Footwear == Footwear.Sandals ? [(0.34f, 0.053f * wide, 0.058f * wide, -0.004f)]
                    : new[] { (0.175f, 0.051f * wide, 0.056f * wide, -0.004f), (0.130f, 0.042f, 0.049f, -0.006f),
                        (0.105f, 0.032f, 0.038f, -0.006f) }]);
        // Bending comes before texturing, because the texture is laid by the height at which a
        // corner ends up. The results of these calls are dropped: the code counts on legs being
        // changed in place.
        if (isTucked) legs.Bend(point => point with { Y = point.Y + Slope(tailor, point) }).Smooth(80);
        legs.Texture(corner => corner.TexCoord with { Y = corner.Position.Y / tailor.Figure.Height(1) })
            .Wear(Pattern.Trousers, dyes[Trousers]);

        // The calf begins at 0.37, above the lower end of the trousers at 0.34 or 0.345, so that
        // no gap shows. Sandals leave it as bare skin, and wraps cover it in straw.
        var calf = tailor.Legs(8, (0.37f, 0.052f * slim, 0.058f * slim, -0.008f),
            (0.29f, 0.050f * slim, 0.056f * slim, -0.014f), (0.18f, 0.040f * slim, 0.045f * slim, -0.008f), (0.075f, 0.032f, 0.040f, -0.004f));
        if (Footwear == Footwear.Sandals) return legs.Add(calf.Wear(Pattern.Plain, skin))
            .Add(tailor.Shoes(Footwear, Pattern.Straw, dyes[Shoes], dyes[Detail]));
        if (Footwear == Footwear.Shoes) return legs.Add(tailor.Shoes(Footwear, Pattern.Weave, dyes[Shoes], dyes[White]));
        if (Footwear == Footwear.Wraps) return legs.Add(calf.Wear(Pattern.Straw, dyes[Detail]))
            .Add(tailor.Shoes(Footwear, Pattern.Weave, dyes[Shoes], dyes[Leather]));

        // Only boots and greaves get this far, and both stand on the same leather shoes.
        legs.Add(Worn(tailor.Shoes(Footwear, Pattern.Leather, dyes[Shoes], dyes[Black]), tailor));
        if (Footwear == Footwear.Boots)
            return legs.Add(tailor.BootBand(0.390f, 0.348f, 0.012f).Wear(Pattern.Hem, dyes[Detail]))
                .Add(tailor.BootBand(0.300f, 0.278f).Add(tailor.BootBand(0.205f, 0.183f)).Fine().Wear(Pattern.Leather, dyes[Black]));
        return legs.Add(tailor.Greaves().Wear(Pattern.Lames, dyes[Detail]));
    }

    /// <summary>Metres by which the rolls of tucked cloth lie higher on one side of a leg than on the other.</summary>
    static float Slope(Tailor tailor, Vector3 point)
    {
        var (up, middle) = (point.Y / tailor.Figure.Height(1), tailor.LegAt(point.Y));
        // LegAt gives one middle for both legs, so it takes the sign of the point: with a middle
        // of 0.10, a point at -0.12 is measured from -0.10, its own leg.
        var round = MathF.Atan2(point.Z - middle.Z, point.X - MathF.CopySign(middle.X, point.X));
        // Adding 40 * up turns the slant from roll to roll, so the folds don't lie parallel. The
        // two steps let it fade out below the knee and above the calf, where the cloth must meet
        // the plain rings.
        return 0.011f * MathF.Sin(round + 40 * up) * Ease.Step(0.37f, 0.41f, up) * Ease.Step(0.54f, 0.49f, up);
    }

    /// <summary>Colours leather that has been worn: dark where it creases over the ankle, pale over the shin and at the toes.</summary>
    static MeshSketch Worn(MeshSketch shoes, Tailor tailor)
    {
        // The corners are taken by reference, so the new colour lands in the sketch itself.
        foreach (ref var corner in shoes.Corners)
        {
            var up = corner.Position.Y / tailor.Figure.Height(1);
            // At 0.135 the crease leaves 1 - 0.30 = 0.70 of the colour. High on the shin, a corner
            // that faces straight ahead gets about 1.28; Math.Max keeps the back of the leg from
            // being darkened.
            var light = 1 - 0.30f * MathF.Exp(-MathF.Pow((up - 0.135f) / 0.030f, 2))
                + 0.28f * Math.Max(corner.Normal.Z, 0) * Ease.Step(0.16f, 0.26f, up)
                + 0.25f * Ease.Step(0.05f, 0.02f, up);
            corner.Color *= new Engine.Color(light, light, light);
        }
        return shoes;
    }
}
