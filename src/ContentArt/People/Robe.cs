using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

enum Sleeve { None, Wrapped, Straight, Wide }

enum Shoulder { Plain, Caps, Plates, Horns, Wings, CloudCollar, FurCollar, Mantle }

enum Chest { Plain, Vest, Plates, Mirror }

/// <summary>The garments over the skirt of a robe.</summary>
[Flags]
enum Over
{
    None = 0,

    /// <summary>The tails of a long coat, open at the front.</summary>
    Coat = 1,

    /// <summary>A second skirt that ends above the knees.</summary>
    Apron = 2,

    /// <summary>Embroidered bands of cloth before and behind the legs.</summary>
    Bands = 4,

    /// <summary>Plates over the hips.</summary>
    Plates = 8,

    /// <summary>A coat without sleeves, whose upper part lies over the robe.</summary>
    Jerkin = 16,

    /// <summary>Below the coat only a short skirt, so that the coat opens over the legs.</summary>
    Slit = 32,
}

/// <summary>One upper garment, by its dyes and the cut of its parts. The table is the whole wardrobe.</summary>
/// <param name="Hem">The man's height in metres at which the tails end; 0.9 has none.</param>
/// <param name="Second">The dye of the cloth over it.</param>
sealed partial record Robe(int Number, Dye Main, Dye Under, Dye Collar, Dye Sash, Dye Trim, Sleeve Sleeve, float Hem,
    Pattern Cloth = Pattern.Weave, Shoulder Shoulder = Shoulder.Plain, Chest Chest = Chest.Plain, Over Over = Over.None, Dye Second = Deep)
{
    public static readonly Robe[] All =
    [
        new(0, White, White, White, Hemp, White, Sleeve.None, 0.90f),
        new(1, White, White, Deep, White, Accent, Sleeve.Wrapped, 0.30f, Pattern.Brocade, Over: Over.Apron | Over.Bands | Over.Jerkin, Second: Tribe),
        new(5, Light, White, White, Accent, Accent, Sleeve.Straight, 0.22f, Pattern.Brocade, Over: Over.Coat | Over.Bands | Over.Jerkin),
        new(14, Deep, Light, Tribe, Accent, Tribe, Sleeve.Wide, 0.14f, Over: Over.Apron, Second: Tribe),
        new(16, Tribe, White, Deep, Leather, Accent, Sleeve.Wrapped, 0.26f, Shoulder: Shoulder.Caps, Chest: Chest.Vest, Over: Over.Apron),
        new(17, Tribe, White, White, Black, Accent, Sleeve.Wrapped, 0.22f, Shoulder: Shoulder.Plates, Chest: Chest.Plates,
            Over: Over.Plates | Over.Bands),
        new(21, White, Light, Tribe, Tribe, Tribe, Sleeve.Wide, 0.09f, Pattern.Brocade, Over: Over.Coat | Over.Bands, Second: White),
        new(22, Tribe, Black, Gold, Black, Gold, Sleeve.Wrapped, 0.18f, Pattern.Brocade, Shoulder.Plates, Chest.Mirror, Over.Coat | Over.Bands),
        new(23, Deep, White, Gold, Black, Gold, Sleeve.Straight, 0.12f, Pattern.Brocade, Shoulder.Plates, Chest.Plates,
            Over.Coat | Over.Plates | Over.Bands, Second: Tribe),
        new(24, Black, Tribe, Gold, Black, Gold, Sleeve.Wrapped, 0.14f, Pattern.Brocade, Shoulder.Horns, Chest.Plates,
            Over.Coat | Over.Plates | Over.Bands, Second: Tribe),
        new(25, White, Tribe, Gold, Deep, Gold, Sleeve.Wide, 0.085f, Pattern.Brocade, Shoulder.Plain, Chest.Plain, Over.Coat | Over.Bands,
            Second: Tribe),
        new(26, Deep, Black, Gold, Black, Gold, Sleeve.Wrapped, 0.11f, Pattern.Brocade, Shoulder.FurCollar, Chest.Plates,
            Over.Coat | Over.Plates | Over.Bands, Second: Black),
        new(27, Tribe, White, Gold, Deep, Gold, Sleeve.Wide, 0.10f, Pattern.Brocade, Shoulder.Wings, Chest.Mirror,
            Over.Coat | Over.Plates | Over.Bands, Second: White),
        new(44, Deep, White, Gold, Tribe, Gold, Sleeve.Wide, 0.09f, Pattern.Brocade, Over: Over.Coat | Over.Bands, Second: Tribe),
    ];

    /// <summary>
    /// The robe as a people wears it: white with wide sleeves on the river; dark, close to the body and slit up to the hips on the moor; leather and
    /// fur over short skirts in the mountains.
    /// </summary>
    public Robe Of(int tribe) => tribe switch
    {
        2 when HasTails => this with
        {
            Sleeve = Sleeve.Wrapped, Hem = Hem + 0.01f, Main = Unbleached(Main, Black), Under = Under == Black ? Black : Light,
            Sash = Sash is Deep or Tribe ? Light : Sash,
            Second = Over.HasFlag(Over.Coat) && Main != Deep ? Deep : Unbleached(Second, Deep),
            Over = Over.HasFlag(Over.Coat) ? Over & ~Over.Bands | Over.Slit : Over,
            Shoulder = Shoulder == Shoulder.Plain && Over.HasFlag(Over.Coat) ? Shoulder.Mantle : Shoulder,
        },
        3 when HasTails && Over.HasFlag(Over.Coat) && Chest == Chest.Plain => Short with
        {
            Chest = Chest.Vest, Over = Over & ~Over.Jerkin, Shoulder = Shoulder == Shoulder.Plain ? Shoulder.FurCollar : Shoulder,
        },
        3 when HasTails => Short,
        _ => this,
    };

    /// <summary>The robe cut for climbing and fighting: it ends at the knees, and a leather belt holds it.</summary>
    Robe Short => this with
    {
        Sleeve = Sleeve.Wrapped, Hem = Math.Max(Hem, 0.47f), Main = Unbleached(Main, Deep), Second = Unbleached(Second, Leather),
        Under = Unbleached(Under, Black), Sash = Sash is Tribe or Deep or White ? Leather : Sash,
    };

    /// <summary>The robe without embroidery, as outcasts wear it.</summary>
    public Robe Plain => this with { Cloth = Pattern.Weave, Over = Over & ~Over.Bands };

    static Dye Unbleached(Dye dye, Dye instead) => dye == White ? instead : dye;

    public MeshSketch Make(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var robe = Shirt(tailor, dyes, skin).Add(Collars(tailor, dyes))
            .Add(Hand.Both(tailor.Figure, Pattern.Plain, skin)).Add(Belt(tailor, dyes))
            .Add(Shoulders(tailor, dyes)).Add(Breast(tailor, dyes));
        return HasTails ? robe.Add(Lined(Skirt(tailor, dyes))).Add(Layers(tailor, dyes)) : robe;
    }

    bool HasTails => Hem < 0.88f;

    /// <summary>Whether the robe is made to fight in, and so comes with bracers.</summary>
    bool IsArmed => HasCuirass || Shoulder is Shoulder.Plates or Shoulder.Wings or Shoulder.FurCollar or Shoulder.Mantle;

    Pattern Cut(Pattern piece) => Cloth == Pattern.Brocade ? piece + (Pattern.RichBodice - Pattern.Bodice) : piece;

    /// <summary>Trunk and arms in one piece of cloth, with the skin that shows below the sleeves.</summary>
    MeshSketch Shirt(Tailor tailor, Dyes dyes, Engine.Color skin)
    {
        var (elbow, wrist) = (tailor.Figure.UpperArm, tailor.Figure.UpperArm + tailor.Figure.Forearm);
        var (upper, middle) = ((0.070f, 0.051f, 0f), (0.135f, 0.047f, 0f));

        // Inside a loose sleeve the arm begins below the elbow, which would come through otherwise when it bends.
        var isInside = Sleeve is Sleeve.Straight or Sleeve.Wide;
        var forearm = tailor.Sleeves((elbow + (isInside ? 0.085f : 0.045f), isInside ? 0.024f : 0.040f, 0),
            (elbow + 0.10f, isInside ? 0.036f : 0.042f, 0),
            (wrist - 0.06f, 0.034f, 0), (wrist + 0.004f, 0.0285f, 0));
        return Sleeve switch
        {
            Sleeve.None => Sew(upper, (0.12f, 0.060f, 0), (0.125f, 0.050f, 0))
                .Add(tailor.Sleeves((0.09f, 0.050f, 0), (0.165f, 0.050f, 0), (elbow - 0.055f, 0.042f, 0), (elbow, 0.0385f, 0),
                    (elbow + 0.055f, 0.0435f, 0), (wrist - 0.075f, 0.034f, 0), (wrist - 0.026f, 0.0255f, 0), (wrist - 0.008f, 0.020f, 0))
                    .Wear(Pattern.Plain, skin)),
            Sleeve.Wrapped => Sew(upper, middle, (elbow - 0.055f, 0.048f, 0), (elbow, 0.048f, 0), (elbow + 0.050f, 0.051f, 0),
                    (elbow + 0.072f, 0.041f, 0))
                .Add(IsArmed ? forearm.Wear(Pattern.Bracer, dyes[Sash is Leather or Black ? Sash : Shoulder == Shoulder.Mantle ? Black : Leather])
                    : forearm.Wear(Pattern.Straw, dyes[Under])),
            Sleeve.Straight => Sew(upper, middle, (elbow - 0.055f, 0.047f, 0.004f), (elbow + 0.01f, 0.050f, 0.016f), (elbow + 0.09f, 0.054f, 0.045f),
                    (wrist - 0.05f, 0.060f, 0.082f))
                .Add(Lining((elbow + 0.03f, 0.054f, 0.014f), (elbow + 0.09f, 0.055f, 0.043f), (wrist - 0.05f, 0.056f, 0.078f),
                    (wrist - 0.012f, 0.057f, 0.066f)))
                .Add(Lined(tailor.Sleeves((wrist - 0.05f, 0.060f, 0.082f), (wrist - 0.020f, 0.062f, 0.080f),
                    (wrist - 0.002f, 0.063f, 0.058f))).Wear(Pattern.Hem, dyes[Trim]))
                .Add(forearm.Wear(Pattern.Weave, dyes[Under])),
            _ => Sew((0.070f, 0.053f, 0), (0.135f, 0.056f, 0.014f), (elbow - 0.10f, 0.058f, 0.036f), (elbow - 0.04f, 0.059f, 0.072f),
                    (elbow + 0.02f, 0.060f, 0.138f), (elbow + 0.08f, 0.062f, 0.222f), (wrist - 0.07f, 0.065f, 0.300f),
                    (wrist - 0.03f, 0.067f, 0.315f))
                .Add(Lining((elbow - 0.01f, 0.046f, 0.085f), (elbow + 0.03f, 0.050f, 0.145f), (elbow + 0.08f, 0.053f, 0.218f),
                    (wrist - 0.07f, 0.058f, 0.292f), (wrist - 0.016f, 0.059f, 0.288f)))
                .Add(Lined(tailor.Sleeves((wrist - 0.03f, 0.066f, 0.315f), (wrist - 0.004f, 0.068f, 0.306f), (wrist + 0.016f, 0.070f, 0.280f)))
                    .Wear(Pattern.Hem, dyes[Trim]))
                .Add(forearm.Wear(Pattern.Weave, dyes[Under])),
        };

        // The silk lining of a sleeve, as finely rounded as the cloth, or it would come through.
        MeshSketch Lining(params ReadOnlySpan<(float, float, float)> sleeve) =>
            tailor.Sleeves(sleeve).Smooth(180).Round().Bind(tailor.Figure.SleeveShares).Flip().Smooth(80)
            .Wear(Pattern.Weave, Engine.Color.Lerp(dyes[Under], dyes.Tribe, 0.35f)).Fine().LitFrom(0.5f);

        MeshSketch Sew(params ReadOnlySpan<(float, float, float)> sleeve)
        {
            var shirt = tailor.Shirt(AboveSkin, HasCuirass ? Tailor.CuirassRing : HasTails ? Tailor.BeltRing : 0, Cut(Pattern.Bodice),
                Cut(Pattern.Sleeve), dyes[Main], sleeve);
            if (Dipped(dyes, dyes[Main]) is { } dipped)
                foreach (ref var corner in shirt.Corners) corner.Color *= Faded(dyes[Main], dipped, RunOut(corner.Position));
            return Over.HasFlag(Over.Jerkin) ? Jerkin(tailor, dyes, shirt) : shirt;
        }

        // The share of silk's second colour at a place: towards the wrists, and at the sides above the belt, which makes a waist slim.
        float RunOut(Vector3 place)
        {
            var (figure, aside) = (tailor.Figure, MathF.Abs(place.X));
            var atWaist = 0.62f * Ease.Step(figure.Height(1.38f), figure.Height(1.16f), place.Y)
                * (0.35f + 0.65f * Ease.Step(0.04f, 0.11f, aside)) * Ease.Step(0.21f, 0.18f, aside);
            return Math.Max(atWaist, isInside ? Ease.Step(elbow - 0.10f, wrist + 0.01f, figure.AlongArm(place)) * Ease.Step(0.17f, 0.21f, aside) : 0);
        }

        // Metres from the skin to the shirt at a height: it ends within the neck, falls over the belt and stands off below it.
        static float AboveSkin(float height) => 0.009f - 0.25f * Math.Max(height - 1.45f, 0) - 0.6f * Math.Max(height - 1.494f, 0)
            + 0.24f * Math.Max(1 - height, 0) + Slack(height);
    }

    /// <summary>Metres by which a shirt lies farther from the body where it hangs over the belt.</summary>
    static float Slack(float height) => 0.009f * MathF.Exp(-MathF.Pow((height - 1.195f) / 0.026f, 2));

    /// <summary>Metres of the height of a hem's border.</summary>
    const float Border = 0.045f;
}
