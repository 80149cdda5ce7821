/*
 * Makes a model file for each pet breed at each stage of growth, with the mesh, its bones and
 * three motion clips in it. Make first paints the hides and tresses that the models share, then
 * builds the breeds and stages in parallel. The fox gets its own colours and number of tails from
 * Fox; the other breeds go through Grow, which brightens the coat they have. Both express the
 * stage as a share from 0 to 1. The motions all start from the stance floating and are drawn anew
 * for every beast.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The little beings that float beside their owners' heads. They grow in six stages, and with each the fox has more tails. Their
/// motions are part of the model: first how they float, then what they do now and then.
/// </summary>
public sealed class SpiritualBeings : Recipe
{
    const string Bundle = "spiritualbeing";

    /// <summary>
    /// The fox's tails at each stage. The length of this array is also the number of stages for all
    /// breeds, and it must be at least two, because the shares of growth divide by the length less
    /// one.
    /// </summary>
    static readonly int[] tails = [1, 2, 3, 5, 7, 9];

    /// <summary>
    /// Must stand above floating, which copies it: static fields are set in the order of the text.
    /// </summary>
    static readonly Paw hanging = new() { At = new(0, 0.10f, 0.02f), Fold = 34, Carried = 1 };

    static readonly Stance floating = new()
    {
        Turn = new(-8, 0, 0), Neck = new(6, 0, 0), Head = new(6, 0, 0), TailRise = 30,
        LeftFore = hanging, RightFore = hanging with { At = new(0, 0.14f, 0.05f) },
        LeftHind = hanging with { At = new(0, 0.04f, -0.10f) }, RightHind = hanging with { At = new(0, 0.06f, -0.07f) },
    };

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        // Breeds may have the same hide, which is then painted and added only once.
        foreach (var hide in PetBreeds.All.Select(static breed => breed.Coat.Hide).Distinct()) HidePainter.Add(output, Bundle, hide);
        TressPainter.Add(output, Bundle);
        // One index counts through all pairs of breed and stage: with six stages, 15 is breed 2 at
        // stage 3, which becomes P_003_G_004.
        Parallel.For(0, PetBreeds.All.Length * tails.Length, i => Make(output, i / tails.Length, i % tails.Length));
    }

    static void Make(ContentOutput output, int kind, int stage)
    {
        var breed = PetBreeds.All[kind];
        var beast = new Beast(breed == Breeds.Fox ? Fox(stage) : Grow(breed, stage));
        var bones = beast.Rig.Build();
        // The same bones go to the mesh and to the clips below, so that the clips move this very
        // model. Occlusion reaches as far as a fixed share of the height, which keeps the shading
        // alike at all stages.
        var root = beast.Stand(breed.Name, bones[0]).Add("Mesh", beast.Model(2300).Add(beast.Cloud()).Occlude(0.3f * beast.Height), bones);
        root.Attributes["With"] = "ClipPlayer PetActor";
        var drawer = new BeastDrawer(beast);
        output.Add(Bundle, $"P_{kind + 1:D3}_G_{stage + 1:D3}.prefab.glb",
            GltfFile.Write(root, drawer.Clip("Float", Float, bones), drawer.Clip("Tumble", Tumble, bones),
                drawer.Clip("Wonder", Wonder, bones)));
    }

    /// <summary>
    /// From 0.17 at the first stage to 0.28 at the sixth.
    /// </summary>
    static float Height(int stage) => 0.17f + 0.022f * stage;

    /// <summary>
    /// The fox at a stage of its growth: the older it is, the more of a spirit shines through its coat. Long and stout breeds are no larger than the
    /// fox.
    /// </summary>
    static Breed Grow(Breed breed, int stage)
    {
        // Proportions and tail are read from the grown breed, the rest from its young form. The
        // height is only ever reduced: a breed with Long 1.0 and Chest 0.4 gets 0.8 of the stage's
        // height, and one within 0.8 and 0.4 keeps it all.
        var (young, coat, share) = (breed.Young, breed.Coat, stage / (tails.Length - 1f));
        // The first stage keeps the coat's colour and the last goes the full way given by most. At
        // stage 3 the share is 0.6, so the tip is 0.54 of the way to its light.
        Engine.Color Shining(Engine.Color color, string light, float most) => Engine.Color.Lerp(color, Hex(light), most * share);
        return young with
        {
            Height = Height(stage) * MathF.Min(1, MathF.Min(0.8f / breed.Long, 0.4f / breed.Chest)),
            Head = young.Head * (1.08f - 0.12f * share), Tail = breed.Tail,
            Coat = coat with
            {
                Back = Shining(coat.Back, "FFE9B0", 0.18f), Side = Shining(coat.Side, "FFF3D0", 0.22f), Feet = Shining(coat.Feet, "E8B94A", 0.8f),
                Hair = Shining(coat.Hair, "FFE08A", 0.6f), Tip = Shining(coat.Tip, "7FD0C0", 0.9f), Claw = Shining(coat.Claw, "E8B94A", 1),
            },
        };
    }

    /// <summary>The colours of the fox at a stage: from russet to white.</summary>
    static Breed Fox(int stage)
    {
        var (young, share) = (Breeds.Fox.Young, stage / (tails.Length - 1f));
        // Two blends with different middle colours: stages 0 to 2 go 0, 0.24 and 0.48 of the way
        // from the first colour to E2B25C, stages 3 to 5 go 0.2, 0.6 and 1 of the way from E9CF98
        // to the last. The colour jumps at a share of 0.5, but none of the six stages falls there.
        Engine.Color Pale(string from, string to) =>
            share < 0.5f ? Engine.Color.Lerp(Hex(from), Hex("E2B25C"), share * 1.2f) : Engine.Color.Lerp(Hex("E9CF98"),
                Hex(to), share * 2 - 1);
        // The tails start closer to the middle as their number grows from 1 to 9: TailMiddle falls
        // from 0.13 to 0.08. Mark darkens while the back and sides pale, so the blaze still stands
        // out.
        return young with
        {
            Height = Height(stage), Tails = tails[stage], Tail = 0.85f, TailMiddle = 0.13f - 0.010f * stage,
                TailRise = 22, Head = young.Head * (1.08f - 0.12f * share),
            Coat = new()
            {
                Back = Pale("B85F2E", "EFE9E2"), Side = Pale("D2733A", "FAF6F0"), Belly = Hex("FFF8EC"),
                    Feet = Pale("4A2F26", "C9A24E"), Hair = Hex("F6E9D6"), Tip = Pale("FFF3E0", "7FD0C0"),
                Eye = Pale("5A3A1E", "3FA08E"), Marks = Marks.Blaze, Mark = Pale("F6E9D6", "C8502A"),
            },
        };
    }

    /// <summary>
    /// Everything that moves follows one sine wave and its cosine over 2.4 seconds, so the loop
    /// closes without a jump. At 0.6 seconds the trunk is at its highest, 0.16, and the tail
    /// furthest to the side, 22.
    /// </summary>
    static BeastMotion Float => new(2.4f, time =>
    {
        var (sin, cos) = MathF.SinCos(time / 2.4f * 2 * MathF.PI);
        return floating with { Trunk = new(0, 0.16f * sin, 0), Turn = floating.Turn + new Vector3(3 * cos, 0, 3 * sin),
            Neck = floating.Neck - new Vector3(4 * cos, 0, 0), TailSide = 22 * sin, TailRise = 30 + 12 * cos };
    }) { Wrap = "loop" };

    /// <summary>
    /// A curled somersault backwards that dips before it rises. The last turn is -368, which is
    /// floating's own -8 after a full round of -360, so it ends looking as it began; with -8 there,
    /// the last keys would turn it all the way back.
    /// </summary>
    static BeastMotion Tumble
    {
        get
        {
            var curled = floating with { Bend = new(24, 0, 0), Neck = new(34, 0, 0), TailRise = 70 };
            return BeastMotion.Keys((0, floating),
                (10, curled with { Trunk = new(0, -0.12f, 0), Turn = new(14, 0, 0) }),
                (24, curled with { Trunk = new(0, 0.9f, 0.1f), Turn = new(-180, 0, 0) }),
                (38, curled with { Turn = new(-350, 0, 0) }), (52, floating with { Turn = new(-368, 0, 0) }));
        }
    }

    /// <summary>
    /// Tilts its head, draws breath and sneezes. Poses given twice are held, and just 4 lie between
    /// the breath and the sneeze, against 12 or more between the other poses, which makes it
    /// sudden. It starts and ends in floating.
    /// </summary>
    static BeastMotion Wonder
    {
        get
        {
            var tilted = floating with { Neck = new(-4, 22, 0), Head = new(0, 8, 26), TailSide = 24 };
            var draw = floating with { Neck = new(-22, 0, 0), Head = new(-18, 0, 0), Jaw = 16 };
            var sneeze = floating with { Trunk = new(0, 0, -0.14f), Neck = new(34, 0, 0), Head = new(16, 0, 0),
                TailRise = 66 };
            return BeastMotion.Keys((0, floating), (14, tilted), (38, tilted), (50, draw), (58, draw), (62, sneeze),
                (68, sneeze), (86, floating));
        }
    }
}
