using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

enum Sleeve { None, Wrapped, Straight, Wide }

enum Shoulder { Plain, Caps, Plates, Wings, CloudCollar, FurCollar }

enum Chest { Plain, Vest, Plates, Mirror }

/// <summary>One upper garment: what it is dyed with and how its parts are cut. The table is the whole wardrobe.</summary>
/// <param name="Hem">The man's height at which the tails end; 0.9 has none.</param>
sealed record Robe(int Number, Dye Main, Dye Under, Dye Collar, Dye Sash, Dye Trim, Sleeve Sleeve, float Hem,
    Pattern Cloth = Pattern.Weave, Shoulder Shoulder = Shoulder.Plain, Chest Chest = Chest.Plain)
{
    public static readonly Robe[] All =
    [
        new(0, White, White, White, Hemp, White, Sleeve.None, 0.90f),
        new(1, Hemp, White, Tribe, Tribe, Hemp, Sleeve.Wrapped, 0.76f),
        new(5, Tribe, White, Deep, Deep, Deep, Sleeve.Straight, 0.60f),
        new(14, Deep, Light, Tribe, Accent, Tribe, Sleeve.Wide, 0.36f),
        new(16, Tribe, White, Deep, Leather, Deep, Sleeve.Wrapped, 0.66f, Shoulder: Shoulder.Caps, Chest: Chest.Vest),
        new(17, Tribe, White, Deep, Black, Deep, Sleeve.Wrapped, 0.56f, Shoulder: Shoulder.Caps, Chest: Chest.Plates),
        new(21, White, Light, Tribe, Tribe, Tribe, Sleeve.Wide, 0.22f),
        new(22, Tribe, Black, Gold, Black, Gold, Sleeve.Wrapped, 0.70f, Pattern.Brocade, Shoulder.Plates),
        new(23, Deep, White, Gold, Tribe, Gold, Sleeve.Straight, 0.46f, Pattern.Brocade, Shoulder.Plates, Chest.Mirror),
        new(24, Black, Tribe, Tribe, Leather, Iron, Sleeve.Wrapped, 0.54f, Shoulder: Shoulder.Plates, Chest: Chest.Plates),
        new(25, White, Tribe, Gold, Gold, Gold, Sleeve.Wide, 0.24f, Pattern.Brocade, Shoulder.CloudCollar),
        new(26, Deep, Black, Black, Leather, Iron, Sleeve.Wrapped, 0.48f, Shoulder: Shoulder.FurCollar, Chest: Chest.Plates),
        new(27, Tribe, White, Gold, Deep, Gold, Sleeve.Wide, 0.30f, Pattern.Brocade, Shoulder.Wings, Chest.Mirror),
        new(44, Deep, White, Gold, Tribe, Gold, Sleeve.Wide, 0.24f, Pattern.Brocade, Shoulder.CloudCollar),
    ];

    public MeshSketch Make(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var robe = tailor.Trunk(0.90f, 1.500f, height => 0.010f - 0.25f * Math.Max(height - 1.44f, 0), 9, 12).Wear(Cloth, dyes[Main])
            .Add(Collars(tailor, dyes, skin)).Add(Arms(tailor, dyes, skin))
            .Add(Hand.Both(tailor.Figure, Pattern.Plain, skin)).Add(Belt(tailor, dyes))
            .Add(Shoulders(tailor, dyes)).Add(Breast(tailor, dyes));
        return Hem < 0.88f ? robe.Add(Tails(tailor, dyes)) : robe;
    }

    /// <summary>An inner and an outer collar; the wearer's left lapel lies on top and runs on to the right hip.</summary>
    MeshSketch Collars(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var collars = tailor.Patch((1.395f, 0.010f, 0.016f), (1.445f, 0.038f, 0.016f), (1.480f, 0.056f, 0.009f), (1.515f, 0.054f, -0.014f)).Wear(Pattern.Plain, skin);
        foreach (var (dye, width, cross, above) in new[] { (Under, 0.034f, 1.400f, 0.0185f), (Collar, 0.042f, 1.345f, 0.0260f) })
            foreach (var side in new[] { -1f, 1f })
            {
                var over = above + (side > 0 ? 0.0025f : 0);
                var inner = dye == Collar ? 0.060f : 0.051f;
                Span<Vector3> path = [new(side * inner, 1.516f, over - 0.009f), new(side * (inner - 0.010f), 1.462f, over),
                    new(side * -0.004f, cross, over), new(side * -0.052f, cross - 0.12f, over),
                    new(side * -0.092f, cross - 0.27f, over)];
                var isOver = side > 0 && dye == Collar;
                collars.Add(tailor.Band(width, 0.016f, isBack: false, isOver ? path : path[..3])
                    .Wear(isOver || side < 0 ? Pattern.Weave : Pattern.Plain, dyes[dye]));
            }

        // Behind, both lie around the neck; their edges meet the lapels at its sides.
        foreach (var (dye, above, low, high) in new[] { (Under, 0.005f, 1.506f, 1.537f), (Collar, 0.0100f, 1.487f, 1.528f) })
            collars.Add(MeshSketch.Loft([Neck(low, -0.012f, 0.014f), Neck(low, above, 0.014f), Neck((low + high) / 2, above + 0.003f, 0),
                Neck(high, above, -0.012f), Neck(high - 0.004f, above - 0.005f, -0.012f)],
                startCap: false, endCap: false, isClosed: false).Smooth(60).Bind(tailor.Figure.TrunkShares).Wear(Pattern.Weave, dyes[dye]));
        return collars;

        // An edge that rises or sinks towards the throat.
        Vector3[] Neck(float height, float above, float rise) => [.. Enumerable.Range(0, 10).Select(point =>
            tailor.Figure.Trunk(0.63f + point * 0.74f / 9, height + rise * MathF.Pow(MathF.Abs(point / 4.5f - 1), 3), above))];
    }

    MeshSketch Arms(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var slim = tailor.Figure.IsWoman ? 0.87f : 1;
        var (elbow, wrist) = (tailor.Figure.UpperArm, tailor.Figure.UpperArm + tailor.Figure.Forearm);
        var shoulder = new[] { (-0.08f, 0.040f, 0f), (-0.01f, 0.053f * slim, 0), (0.05f, 0.059f * slim, 0) };
        // Inside a loose sleeve it begins below the elbow, which would else come through when it bends.
        var isInside = Sleeve is Sleeve.Straight or Sleeve.Wide;
        var forearm = tailor.Sleeves(7, (isInside ? elbow + 0.10f : elbow - 0.03f, 0.040f * slim, 0), (isInside ? elbow + 0.13f : elbow + 0.07f, 0.043f * slim, 0),
            (wrist - 0.01f, 0.030f * slim, 0));
        switch (Sleeve)
        {
            case Sleeve.None:
                return tailor.Sleeves(8, [.. shoulder, (0.13f, 0.060f * slim, 0)]).Wear(Cloth, dyes[Main])
                    .Add(tailor.Sleeves(7, (0.11f, 0.047f * slim, 0), (elbow - 0.02f, 0.041f * slim, 0)).Add(forearm)
                    .Wear(Pattern.Plain, skin));
            case Sleeve.Wrapped:
                return tailor.Sleeves(8,
                    [.. shoulder, (elbow - 0.05f, 0.058f * slim, 0), (elbow + 0.05f, 0.052f * slim, 0),
                    (elbow + 0.065f, 0.040f * slim, 0)]).Wear(Cloth, dyes[Main])
                    .Add(forearm.Wear(Pattern.Straw, dyes[Under]));
            case Sleeve.Straight:
                return tailor.Sleeves(8,
                    [.. shoulder, (elbow, 0.056f * slim, 0), (wrist - 0.05f, 0.052f * slim, 0.02f)])
                    .Wear(Cloth, dyes[Main])
                    .Add(tailor.Sleeves(8, (wrist - 0.055f, 0.054f * slim, 0.02f),
                    (wrist - 0.015f, 0.055f * slim, 0.025f)).Line().Wear(Pattern.Hem, dyes[Trim]))
                    .Add(forearm.Wear(Pattern.Weave, dyes[Under]));
            default:
                return tailor.Sleeves(9, [.. shoulder, (elbow * 0.7f, 0.060f * slim, 0.01f), (elbow + 0.04f, 0.060f, 0.05f)])
                    .Add(tailor.Sleeves(9, (elbow + 0.04f, 0.060f, 0.05f), (wrist - 0.05f, 0.064f, 0.145f)).Line())
                    .Wear(Cloth, dyes[Main])
                    .Add(tailor.Sleeves(9, (wrist - 0.052f, 0.0645f, 0.146f), (wrist, 0.067f, 0.18f)).Line()
                    .Wear(Pattern.Hem, dyes[Trim]))
                    .Add(forearm.Wear(Pattern.Weave, dyes[Under]));
        }
    }

    /// <summary>The sash with its knot over the left hip, whose ends swing.</summary>
    MeshSketch Belt(Tailor tailor, Dyes dyes)
    {
        var belt = tailor.Trunk(0.995f, 1.100f, height => 0.036f - MathF.Pow(MathF.Abs(height - 1.048f) * 15, 2) * 0.008f, 4, 12);
        var knot = tailor.Figure.Front(0.075f, 1.045f, 0.038f);
        var swing = tailor.Figure.Rig["Sash"];
        belt.Add(MeshSketch.Sphere(0.022f, 6, 4).Scale(1.2f, 1, 0.7f).Move(knot).Bind(swing));
        foreach (var (x, length) in new[] { (-0.012f, 0.34f), (0.016f, 0.27f) })
            belt.Add(tailor.Strip([new(knot.X + x * 0.5f, 1.04f, knot.Z),
                new(knot.X + x, 1.04f - length * 0.4f, knot.Z + 0.016f),
                new(knot.X + x * 1.6f, 1.04f - length, knot.Z + 0.020f)],
                0.034f, 0.005f).Bind(swing));
        return belt.Wear(Sash is Leather or Black ? Pattern.Leather : Pattern.Weave, dyes[Sash]);
    }

    /// <summary>Two flaps, slit at the sides so that the legs can stride.</summary>
    MeshSketch Tails(Tailor tailor, Dyes dyes)
    {
        const float Border = 0.045f;
        var tails = new MeshSketch();
        foreach (var (from, to, above) in new[] { (0.235f, 0.765f, 0.018f), (0.745f, 1.255f, 0.015f) })
            tails.Add(tailor.Skirt(from, to, 1.03f, Hem + Border, above, 0.13f, 10, Hem > 0.5f ? 3 : 4).Line()
                .Wear(Cloth, dyes[Main]))
                .Add(tailor.Skirt(from, to, Hem + Border, Hem, above, 0.13f, 10, 2).Line()
                .Wear(Pattern.Hem, dyes[Trim]));
        return tails;
    }

    MeshSketch Shoulders(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        switch (Shoulder)
        {
            case Shoulder.Caps:
                return tailor.Sleeves(8, (-0.055f, 0.058f, 0), (0.00f, 0.071f, 0), (0.06f, 0.076f, 0),
                    (0.10f, 0.074f, 0)).Line().Wear(Pattern.Leather, dyes[Leather]);
            case Shoulder.Plates or Shoulder.Wings:
                var metal = dyes[Trim == Gold ? Gold : Iron];
                var plates = new MeshSketch();
                for (var tier = 0; tier < 3; tier++)
                    plates.Add(tailor.Sleeves(8, (tier * 0.045f - 0.03f, 0.066f, 0),
                        (tier * 0.045f + 0.03f, 0.085f - tier * 0.004f, 0)).Line());
                if (Shoulder == Shoulder.Wings)
                    plates.Add(MeshSketch.Slab([new(0, 0), new(0.10f, 0.01f), new(0.16f, 0.09f), new(0.08f, 0.055f),
                        new(0.02f, 0.05f)], 0.014f)
                        .Move(figure.Rig.Joint("L UpperArm") + new Vector3(-0.045f, 0.068f, 0)).Double()
                        .Bind(figure.ArmShares));
                return plates.Wear(Pattern.Metal, metal);
            case Shoulder.CloudCollar or Shoulder.FurCollar:
                var isFur = Shoulder == Shoulder.FurCollar;
                Vector3[] Ring(float height, float above, float wide) =>
                    [.. figure.TrunkRing(height, above, 14).Select(point => point with { X = point.X * wide })];
                return MeshSketch.Loft(isFur
                        ? [Ring(1.405f, 0.020f, 1.06f), Ring(1.410f, 0.046f, 1.12f), Ring(1.450f, 0.056f, 1.10f),
                            Ring(1.500f, 0.056f, 1.04f), Ring(1.540f, 0.040f, 1), Ring(1.535f, 0.012f, 1)]
                        : [Ring(1.365f, 0.036f, 1.22f), Ring(1.425f, 0.040f, 1.22f), Ring(1.475f, 0.042f, 1.14f),
                            Ring(1.520f, 0.026f, 1)], startCap: false, endCap: false)
                    .Smooth(70).Bind(figure.TrunkShares)
                    .Wear(isFur ? Pattern.Fur : Pattern.Brocade, dyes[isFur ? Fur : Trim]);
            default:
                return new();
        }
    }

    MeshSketch Breast(Tailor tailor, Dyes dyes)
    {
        if (Chest == Chest.Plain) return new();
        if (Chest == Chest.Mirror)
        {
            var place = tailor.Figure.Front(0, 1.235f, 0.016f);
            return MeshSketch.Lathe([new(0.062f, 0), new(0.062f, 0.008f), new(0.045f, 0.013f), new(0, 0.022f)], 10)
                .Turn(Vector3.UnitX, 90).Move(place)
                .Bind(tailor.Figure.Rig["Chest"]).Wear(Pattern.Metal, dyes[Gold]);
        }
        var isPlated = Chest == Chest.Plates;
        var (pattern, dye) = isPlated ? (Pattern.Plates, dyes[Trim == Iron ? Iron : Steel]) : (Pattern.Leather, dyes[Leather]);
        var vest = tailor.Trunk(1.07f, 1.375f, height => 0.023f + (isPlated ? 0.003f : 0), 5, 12).Wear(pattern, dye);
        foreach (var x in new[] { -0.085f, 0.085f })
            foreach (var isBack in new[] { false, true })
                vest.Add(tailor.Band(0.040f, 0.012f, isBack, new(x, 1.36f, 0.027f), new(x * 0.97f, 1.43f, 0.024f),
                    new(x * 0.93f, 1.485f, 0.020f)).Wear(Pattern.Leather, dyes[Leather]));
        return vest;
    }
}
