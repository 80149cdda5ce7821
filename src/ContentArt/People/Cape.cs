/*
 * Holds the wardrobe of capes and turns one entry into a mesh fitted to a figure. Make sews each
 * length of the people's cut, binds the joined cloth by height, and only then adds a neckpiece,
 * which Neck picks by the collar. The cloth's front corner, the chain's ends and the brooches
 * share Pin, so they meet at one place.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.CapeCut;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

enum CapeCollar { Clasp, Scarf, Fur, Feathers }

/// <summary>The cuts of capes.</summary>
enum CapeCut { Full, Tails, Slung, Short, Ribbons }

/// <summary>A cape that hangs from the shoulders. The table is the whole wardrobe.</summary>
/// <param name="Cuts">The cut for each people.</param>
/// <param name="Hem">The man's height in metres at which the cape ends, if it is not a short one.</param>
/// <param name="Wide">Half the width at the hem, in metres.</param>
sealed partial record Cape(int Number, CapeCut[] Cuts, Dye Main, Dye Lining, Dye Trim, float Hem, float Wide, Pattern Cloth = Pattern.Weave,
    CapeCollar Collar = CapeCollar.Clasp)
{
    /// <summary>
    /// Mantles get no hem band, so there the trim colours only a chain or feathers.
    /// </summary>
    public static readonly Cape[] All =
    [
        new(1, [Short, Ribbons, Short], Hemp, Hemp, Leather, 0.78f, 0.20f),
        new(2, [Short, Ribbons, Slung], Tribe, Deep, Deep, 0.66f, 0.21f),
        new(3, [Slung, Short, Slung], Deep, Black, Accent, 0.57f, 0.24f, Collar: CapeCollar.Scarf),
        new(4, [Full, Ribbons, Short], Tribe, White, Accent, 0.54f, 0.22f, Pattern.Brocade),
        new(5, [Tails, Slung, Full], Black, Red, Accent, 0.50f, 0.225f, Pattern.Brocade, CapeCollar.Scarf),
        new(6, [Full, Tails, Slung], Tribe, Deep, Gold, 0.40f, 0.23f, Pattern.Mantle),
        new(7, [Slung, Full, Tails], White, Tribe, Gold, 0.40f, 0.23f, Pattern.Mantle, CapeCollar.Scarf),
        new(8, [Tails, Slung, Full], Deep, Light, Gold, 0.38f, 0.23f, Pattern.Mantle, CapeCollar.Fur),
        new(9, [Full, Tails, Slung], Black, Tribe, Gold, 0.38f, 0.23f, Pattern.Mantle, CapeCollar.Fur),
        new(10, [Tails, Full, Tails], Tribe, Black, Gold, 0.36f, 0.235f, Pattern.Mantle, CapeCollar.Feathers),
        new(11, [Slung, Tails, Full], White, Deep, Gold, 0.36f, 0.235f, Pattern.Mantle, CapeCollar.Fur),
        new(12, [Full, Full, Slung], Deep, Red, Gold, 0.35f, 0.24f, Pattern.Mantle),
        new(13, [Tails, Tails, Full], White, Red, Gold, 0.35f, 0.24f, Pattern.Mantle),
        new(14, [Full, Slung, Tails], Gold, Deep, Deep, 0.35f, 0.24f, Pattern.Mantle, CapeCollar.Fur),
    ];

    /// <summary>The man's height in metres at which a cape begins.</summary>
    const float Top = 1.486f;

    /// <summary>
    /// Peoples count from 1 and cuts from 0; each row has three cuts, so a tribe of 0 or 4 throws.
    /// </summary>
    public MeshSketch Make(Tailor tailor, Dyes dyes, int tribe)
    {
        var cape = new MeshSketch();
        foreach (var length in Lengths(Cuts[tribe - 1])) cape.Add(length.Sew(tailor.Figure, this, dyes));
        var figure = tailor.Figure;
        // Cloth above 1.445 lies on the shoulders and moves with the trunk. The neckpiece is added
        // after Bind, which would otherwise replace the trunk shares it got in Neck.
        return cape.Bind(point => point.Y > figure.Height(1.445f) ? figure.TrunkShares(point) : figure.CapeShares(point)).Add(Neck(tailor, dyes));
    }

    MeshSketch Neck(Tailor tailor, Dyes dyes)
    {
        if (Collar == CapeCollar.Fur) return tailor.FurCollar(above: 0.012f, dyes[Fur]);
        var figure = tailor.Figure;
        // The trim decides a chain's material as well as its colour: gold makes metal, anything
        // else leather, so cape 2 has leather dyed Deep.
        var (collar, pattern, dye) = Collar switch
        {
            CapeCollar.Scarf => (Scarf(figure), Pattern.Weave, Main),
            CapeCollar.Feathers => (Feathers(figure), Pattern.Hair, Trim),
            _ => (Chain(figure), Trim == Gold ? Pattern.Metal : Pattern.Leather, Trim),
        };
        collar.Smooth(70).Bind(figure.TrunkShares).WearFolded(pattern, dyes[dye]);
        // The brooch joins last, as it has patterns of its own that WearFolded would replace.
        return Collar == CapeCollar.Clasp ? collar.Add(Brooch(figure, dyes)) : collar;
    }

    static MeshSketch Scarf(Figure figure)
    {
        const int Rings = 16, Points = 28, Turns = 3;
        // Gives 0 in the groove between two rolls and 1 on a ridge: at round 0, an up of 0 gives
        // 0, 1/6 gives 1 and 1/3 gives 0 again. One trip around adds a whole period, so the rolls
        // climb in a spiral and still meet at the seam.
        float Roll(float up, float round) =>
            MathF.Sqrt(MathF.Abs(MathF.Sin((Turns * up + round + 0.10f * MathF.Sin(4 * MathF.PI * round)) * MathF.PI)));
        var scarf = MeshSketch.Loft([.. Enumerable.Range(0, Rings + 1).Select(ring => Enumerable.Range(0, Points).Select(point => {
            var (up, round) = ((float)ring / Rings, (float)point / Points);
            var before = 0.5f - 0.5f * MathF.Cos(round * 2 * MathF.PI);
            // The bulge starts near 0.012 at the lower edge and is back at 0.004 from an up of
            // 0.92; the rolls fade out at both edges.
            var above = 0.004f + 0.034f * MathF.Sin(MathF.PI * MathF.Min(0.08f + up, 1)) + 0.026f * Roll(up, round) * MathF.Sin(MathF.PI * up);
            return figure.Trunk(round, 1.470f + 0.078f * up - 0.044f * before * (1 - 0.3f * up), above);
        }).ToArray())], startCap: false, endCap: false);
        return scarf.Paint(corner => SkinLight.InFold(1.5f * (1 - Roll(corner.TexCoord.Y, corner.TexCoord.X))));
    }

    /// <summary>Two strings of beads across the breast, from one pin of the cape to the other.</summary>
    static MeshSketch Chain(Figure figure)
    {
        var chain = new MeshSketch();
        foreach (var low in new[] { 0, 0.026f })
        {
            Vector3[] half = [figure.Front(0, 1.392f - low, 0.030f), figure.Front(0.045f, 1.402f - low, 0.030f),
                figure.Front(0.085f, 1.424f - 0.6f * low, 0.028f), figure.Front(Pin, 1.452f, 0.024f)];
            // The second half leaves out its first point, or the middle would be there twice. Odd
            // steps of the 42 are beads and even ones thread, so both ends are thin.
            chain.Add(MeshSketch.Tube(Tailor.Curve([.. half.Reverse().Select(static point => point with { X = -point.X }), .. half[1..]],
                steps: 7), share => new(MathF.Round(share * 42) % 2 == 0 ? 0.0013f : 0.0034f), 4));
        }
        return chain;
    }

    /// <summary>Metres from the middle line to the brooches that hold a cape.</summary>
    const float Pin = 0.112f;

    static MeshSketch Brooch(Figure figure, Dyes dyes)
    {
        var brooch = MeshSketch.Lathe([new(0.015f, 0), new(0.015f, 0.004f), new(0.011f, 0.005f), new(0.0095f, 0.0035f)], 12)
            .Wear(Pattern.Metal, dyes[Gold])
            .Add(MeshSketch.Sphere(0.0095f, 9, 5).Scale(1, 0.6f, 1).Move(0, 0.003f, 0).Wear(Pattern.Jade, dyes[Jade]));
        // Turns go about the origin and so precede the move; Bind comes last because shares depend
        // on where a point ends up.
        return brooch.Turn(Vector3.UnitX, 68).Turn(Vector3.UnitY, 18).Move(figure.Front(Pin, 1.452f, 0.022f)).Double().Bind(figure.TrunkShares);
    }

    static MeshSketch Feathers(Figure figure)
    {
        var fan = new MeshSketch();
        for (var i = -3; i <= 3; i++)
        {
            var root = figure.Front(i * 0.045f, 1.43f, 0.045f, isBack: true);
            // Feathers shorten from 0.20 in the middle to 0.164 at the outermost, which lean 45
            // degrees aside.
            fan.Add(MeshSketch.Slab([new(-0.014f, 0), new(0.014f, 0), new(0.026f, 0.11f),
                new(0, 0.20f - MathF.Abs(i) * 0.012f), new(-0.026f, 0.11f)], 0.006f)
                .Turn(Vector3.UnitX, -24).Turn(Vector3.UnitZ, -i * 15).Move(root));
        }
        return fan;
    }
}
