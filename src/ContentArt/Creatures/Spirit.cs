/*
 * Builds the model and motions of a woman-shaped spirit for one bundle. Make paints the
 * character's picture, builds one model for each entry of looks in parallel, and then adds the
 * motions, which the looks share. Each model has three parts with surfaces of their own: a solid
 * head, a see-through dress and additive flames. The one character, with its tailor, head and
 * figure, serves all of them, so building a look must not change it. The motions are variations of
 * a single pose, haunting, and most of them begin or end in it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>A restless soul that floats. One sees through it, and it ends in mist instead of feet.</summary>
sealed class Spirit(ContentOutput output, string bundle)
{
    /// <summary>How high above the ground it floats, in metres.</summary>
    const float Height = 0.16f;

    /// <summary>The game's numbers of spirits, with their cloth and the flames that follow them. Number 0 is any other one.</summary>
    static readonly (int Kind, Dyes Dyes, string Flame)[] looks =
    [
        (0, Of("A9C4CC", "6A8E9C", "E6F0EE"), "4FB8C8"), (4, Of("A8C88C", "5E7C4C", "E2EED2"), "7FE04A"),
        (8, Of("E0A060", "9C5A2E", "F8E8CC"), "FF8A2C"), (18, Of("5E5078", "2E2640", "A496BC"), "A04AF0"),
        (23, Of("C8D0DA", "8A94A4", "FFFFFF"), "D8E8FF"), (28, Of("D8C070", "6A6494", "F4F0DC"), "FFE070"),
    ];

    /// <summary>
    /// The cloth colour is given twice, as the first and the last of the dyes, so a look needs just
    /// three colours.
    /// </summary>
    static Dyes Of(string cloth, string deep, string light) => new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex(cloth));

    /// <summary>
    /// Mist copies the people's surface and changes only its name and how it is drawn, so whatever
    /// else that surface holds applies to the dress too.
    /// </summary>
    static readonly Surface mist = PeopleModels.surface with { Name = "Mist", Shader = "Alpha", IsSeeThrough = true },
        flame = new("Flame") { Shader = "Additive", IsSeeThrough = true, IsTwoSided = true };

    readonly Character character = new(output, bundle, Figure.Woman) { Skin = Dyes.Hex("DCE6E4") };

    public void Make()
    {
        character.Paint();
        // The loop returns only when the last look is done. All its calls read the same character
        // at once, so Model must keep what it makes in locals.
        Parallel.ForEach(looks, look => Model(look.Kind, look.Dyes, Dyes.Hex(look.Flame)));
        Move();
    }

    void Model(int kind, Dyes dyes, Engine.Color fire)
    {
        var (tailor, head, figure) = (character.Tailor, character.Head, character.Figure);
        var robe = new Robe(0, Light, White, Tribe, Deep, Tribe, Sleeve.Wide, 0.90f);
        // Head and hair are solid: see-through hair would be seen through the face.
        var face = head.Build(1, character.Skin).Add(new Hair(figure, head).Make(5, dyes));
        // Opacity rises with height: 0 up to 0.10, 0.40 at 0.525, and 0.80 from 0.95 upwards. It
        // is set after the occlusion, on the colour that the corner has by then, so the shading
        // stays.
        var dress = Gown(tailor, dyes).Add(robe.Make(tailor, dyes, character.Skin)).Occlude(0.22f, 0.5f)
            .Paint(corner => corner.Color.WithAlpha(0.80f * Math.Clamp((corner.Position.Y - 0.10f) / 0.85f, 0, 1)));
        character.Model(Monsters.ModelFile(bundle, kind), ("Head", face, PeopleModels.surface), ("Dress", dress, mist),
            ("Flames", Flames(figure, fire), flame));
    }

    /// <summary>The dress runs out into mist that trails behind.</summary>
    static MeshSketch Gown(Tailor tailor, Dyes dyes)
    {
        // Rings go from the hem upwards, and the lower they are, the further back they lie: 0.30
        // at the hem, 0 at the top. Every other point is pulled down below a height of 0.6, by
        // 0.16 * 0.54 = 0.086 at the hem and not at all from 0.78 on, which makes the edge ragged.
        // The number of points, 14, must stay even, or two neighbours would be alike where the
        // ring closes.
        var rings = new List<Vector3[]>();
        foreach (var (height, wide, deep, behind) in new[] { (0.06f, 0.05f, 0.02f, 0.30f),
            (0.28f, 0.17f, 0.08f, 0.18f), (0.52f, 0.23f, 0.14f, 0.08f), (0.78f, 0.20f, 0.15f, 0.02f),
            (1.00f, 0.155f, 0.125f, 0) })
            rings.Add([.. MeshSketch.Ring(new(0, tailor.Figure.Height(height), -behind), wide, deep, 14)
                .Select((point, i) => point - new Vector3(0, i % 2 * 0.16f * Math.Max(0.6f - height, 0), 0))]);
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(80).Bind(tailor.Figure.SkirtShares)
            .Wear(Pattern.Weave, dyes.Light);
    }

    /// <summary>
    /// Each flame is two turned shapes, one inside the other: the outer in the fire's colour at
    /// 0.35 opacity, the inner at 0.55 of its size, three quarters of the way to white and nearly
    /// opaque. Scaling comes before moving, since afterwards it would also shrink the distance from
    /// the origin. Each flame is bound to one bone and follows it.
    /// </summary>
    static MeshSketch Flames(Figure figure, Engine.Color fire)
    {
        var flames = new MeshSketch();
        foreach (var (bone, x, y, z, size) in new[] { ("L Clavicle", 0.46f, 1.52f, -0.12f, 1f),
            ("R Clavicle", -0.50f, 1.34f, -0.18f, 0.8f), ("Chest", 0.10f, 1.86f, -0.34f, 0.7f) })
            foreach (var (share, alpha) in new[] { (1f, 0.35f), (0.55f, 0.9f) })
                flames.Add(MeshSketch.Lathe([new(0, -0.07f), new(0.045f, -0.035f), new(0.052f, 0), new(0.030f, 0.06f),
                    new(0.012f, 0.12f), new(0, 0.17f)], 8).Scale(size * share)
                    .Move(x, y, z).Paint((share > 0.9f ? fire : Engine.Color.Lerp(fire, Engine.Color.White, 0.75f)).WithAlpha(alpha))
                    .Bind(figure.Rig[bone]));
        return flames;
    }

    static readonly Pose haunting = Gestures.Stand with
    {
        Hips = new(0, Height, 0), HipTurn = new(6, 0, 0), Waist = new(4, 0, 0), Look = new(10, 0, 0),
        Left = new(0.02f, -0.16f, 0.36f, 0.2f, 0.4f, -0.3f, 0.3f), Right = new(0.02f, -0.20f, 0.33f, 0.2f, 0.4f, -0.3f, 0.3f),
        LeftLeg = hanging, RightLeg = hanging,
    };

    /// <summary>
    /// A property and not a field, because haunting above uses it: static fields get their values
    /// in the order of the text, so a field here would still be unset at that point.
    /// </summary>
    static Leg hanging => new() { Foot = new(-0.03f, Height + 0.02f, -0.16f), Heel = 55 };


    void Move()
    {
        var draw = haunting with { Waist = new(-14, 0, 0), HipTurn = new(-8, 0, 0), Look = new(-16, 0, 0),
            Left = new(0.22f, 0.20f, 0.06f, 0, 0.8f, -0.4f, 0.3f), Right = new(0.22f, 0.20f, 0.06f, 0, 0.8f, -0.4f, 0.3f) };
        var throws = haunting with { Hips = new(0, Height - 0.05f, 0.16f), Waist = new(22, 0, 0),
            HipTurn = new(16, 0, 0), Look = new(-4, 0, 0), Left = new(-0.04f, -0.02f, 0.48f, 0, 0.9f, 0.2f, 0.3f),
            Right = new(-0.04f, -0.02f, 0.48f, 0, 0.9f, 0.2f, 0.3f) };
        var scream = draw with { Hips = new(0, Height + 0.20f, 0), Left = new(0.42f, 0.10f, 0.12f, 0, 0.9f, 0.2f, 0.3f),
            Right = new(0.42f, 0.10f, 0.12f, 0, 0.9f, 0.2f, 0.3f) };
        var struck = haunting with { Hips = new(0, Height + 0.04f, -0.18f), HipTurn = new(-18, 20, 0),
            Waist = new(-14, 12, 0), Look = new(-20, 0, 0), Left = new(0.30f, -0.10f, 0.26f, 0, 0.4f, 0.8f, 0.3f),
            Right = new(0.34f, -0.16f, 0.20f, 0, 0.4f, 0.8f, 0.3f) };
        // The feet have places of their own, so they are lowered together with the hips; otherwise
        // they would stay keyed at Height + 0.02 = 0.18.
        var below = haunting with { Hips = new(0, -2.1f, 0), LeftLeg = hanging with { Foot = new(0, -2.0f, -0.1f) },
            RightLeg = hanging with { Foot = new(0, -2.0f, -0.1f) } };

        // A pose given at two keys in a row is held between them, here the scream from 26 to 40.
        character.Move(Motion.Keys((0, below), (26, scream), (40, scream), (56, haunting)), 1);
        character.Move(Float(0, 4), 2);
        character.Move(Float(1.5f, 3), 3);
        character.Move(Float(4.5f, 2), 4);
        character.Move(Motion.Keys((0, haunting), (10, draw), (15, throws), (21, throws), (36, haunting)), 5);
        character.Move(Motion.Keys((0, haunting), (5, struck), (12, struck), (28, haunting)), 6);
        // Unlike the other keyed motions, this one does not return to haunting but ends below the
        // ground, where motion 1 begins.
        character.Move(Motion.Hold((0, haunting), (8, struck), (22, scream), (30, scream), (62, below)), 7);
        character.Move(Motion.Keys((0, haunting), (11, draw), (18, scream), (30, scream), (44, haunting)), 101, 102);
    }

    /// <summary>
    /// The hips rise and sink by 0.045 in one full sine wave over the given seconds, so the end
    /// meets the beginning. Speed tilts the body forward and the look back up by less: at 4.5 the
    /// hips turn by 22.5 more and the look by 13.5 less, while at 0 the pose only breathes and
    /// bobs.
    /// </summary>
    static Motion Float(float speed, float seconds) => Gestures.Breathe(haunting, seconds, 1.4f)
        .With((time, pose) => pose with
    {
        Hips = pose.Hips + new Vector3(0, 0.045f * MathF.Sin(time / seconds * 2 * MathF.PI), 0),
            HipTurn = pose.HipTurn + new Vector3(speed * 5, 0, 0), Look = pose.Look - new Vector3(speed * 3, 0, 0),
    }) with { Speed = speed };
}
