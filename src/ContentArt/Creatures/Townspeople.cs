using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Who lives in the towns: an elder, a smith, an innkeeper and a pedlar.</summary>
public sealed class Townspeople : Recipe
{
    /// <param name="Belongings">What they carry or wear besides their clothes.</param>
    /// <param name="Gesture">What they do when they are spoken to.</param>
    sealed record Person(Figure Figure, int Face, int Hair, int Hat, Dyes Dyes, Robe Robe, Legwear Legwear,
        Func<Character, Dyes, MeshSketch> Belongings, Motion Idle, Motion Gesture);

    static readonly Person[] all =
    [
        new(Figure.Man, 2, 7, 0, new(Dyes.Hex("8A8F7E"), Dyes.Hex("4B5348"), Dyes.Hex("DAD3BF"), Dyes.Hex("B98A3E")),
            new(0, Light, White, Tribe, Deep, Tribe, Sleeve.Wide, 0.20f, Shoulder: Shoulder.Plain),
            new(0, White, 1.2f, Footwear.Shoes, Black, White),
            Beard, Gestures.MasterIdle, Gestures.Greet),
        new(Figure.Man, 3, 0, 2, new(Dyes.Hex("9A5236"), Dyes.Hex("4A2E24"), Dyes.Hex("C9B79A"), Dyes.Hex("8C6A3E")),
            new(0, Deep, Light, Tribe, Leather, Leather, Sleeve.None, 0.66f, Chest: Chest.Vest),
            new(0, Black, 1.25f, Footwear.Boots, Leather, Black),
            Hammer, Gestures.ProudIdle, Gestures.Succeed),
        new(Figure.Woman, 1, 4, 0, new(Dyes.Hex("A9483A"), Dyes.Hex("5A2B2C"), Dyes.Hex("E6D3B8"), Dyes.Hex("C9A24E")),
            new(0, Light, White, Tribe, Tribe, Tribe, Sleeve.Straight, 0.24f),
            new(0, Tribe, 1.35f, Footwear.Shoes, Deep, White),
            Apron, Gestures.Idle, Gestures.Greet),
        new(Figure.Man, 1, 0, 1, new(Dyes.Hex("4F7378"), Dyes.Hex("2F4347"), Dyes.Hex("CFC6AE"), Dyes.Hex("B07A3E")),
            new(0, Tribe, White, Deep, Hemp, Deep, Sleeve.Wrapped, 0.70f),
            new(0, Hemp, 1.3f, Footwear.Wraps, Black, White),
            Pack, Gestures.Idle, Gestures.Drink),
    ];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.For(0, all.Length, i =>
    {
        var (person, number) = (all[i], i + 1);
        var character = new Character(output, $"n{number:D3}", person.Figure);
        character.Model($"N_{number:D3}_000_OBJECT.prefab.glb",
            ("Mesh", Dress(character, person), PeopleModels.surface));
        character.Move(person.Idle, 1);
        character.Move(person.Gesture, 2);
    });

    static MeshSketch Dress(Character character, Person person)
    {
        var (tailor, dyes) = (character.Tailor, person.Dyes);
        var body = character.Head.Build(person.Face, character.Skin).Add(person.Robe.Make(tailor, dyes, character.Skin))
            .Add(person.Legwear.Make(tailor, dyes, character.Skin)).Add(person.Belongings(character, dyes));
        if (person.Hat == 0) return body.Add(new Hair(person.Figure, character.Head).Make(person.Hair, dyes));
        var hat = new Hat(person.Figure, character.Head);
        return body.Add(hat.Hair(person.Hat, dyes)).Add(hat.Make(person.Hat, dyes));
    }

    /// <summary>A white beard that reaches the chest, with moustache and brows.</summary>
    static MeshSketch Beard(Character character, Dyes dyes)
    {
        var chin = character.Head.Chin;
        var (head, chest) = (character.Figure.Rig["Head"], character.Figure.Rig["Chest"]);
        var beard = MeshSketch.Tube([chin + new Vector3(0, 0.030f, 0.070f), chin + new Vector3(0, -0.030f, 0.090f),
            chin + new Vector3(0, -0.13f, 0.094f), chin + new Vector3(0, -0.25f, 0.090f)],
            share => new Vector2(0.040f, 0.020f) * (share < 0.1f ? 0.7f : 1.2f - 1.15f * share), 6, up: Vector3.UnitZ)
            .Bind(point => BoneShares.Between(head, chest, (chin.Y - 0.10f - point.Y) * 3));
        beard.Add(MeshSketch.Tube([chin + new Vector3(0.004f, 0.062f, 0.096f),
            chin + new Vector3(0.032f, 0.048f, 0.088f), chin + new Vector3(0.046f, -0.010f, 0.080f),
            chin + new Vector3(0.044f, -0.075f, 0.082f)],
            share => new(0.007f * (1.1f - share)), 4).Double().Bind(head));
        return beard.Wear(Pattern.Hair, Dyes.Hex("DAD6CB"));
    }

    static MeshSketch Hammer(Character character, Dyes dyes)
    {
        // It hangs in the belt, upside down.
        var place = character.Figure.Front(-0.10f, 1.02f, 0.050f);
        return MeshSketch.Cylinder(0.013f, 0.34f, 6).Move(0, -0.30f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Box(0.13f, 0.065f, 0.065f, 0.010f).Move(0, 0.055f, 0).Wear(Pattern.Metal, dyes[Iron]))
            .Turn(Vector3.UnitY, 70).Turn(Vector3.UnitZ, 6).Move(place).Bind(character.Figure.Rig["Pelvis"]);
    }

    static MeshSketch Apron(Character character, Dyes dyes) => character.Tailor
        .Skirt(0.34f, 0.66f, 1.02f, 0.46f, 0.030f, 0.14f, 5, 4).Line().Wear(Pattern.Weave, dyes[White])
        .Add(character.Tailor.Skirt(0.34f, 0.66f, 0.46f, 0.42f, 0.030f, 0.14f, 5, 2).Line()
            .Wear(Pattern.Hem, dyes[Tribe]));

    /// <summary>A frame on the back with chests, a rolled mat and gourds.</summary>
    static MeshSketch Pack(Character character, Dyes dyes)
    {
        var back = character.Figure.Front(0, 1.25f, 0.03f, isBack: true);
        MeshSketch At(MeshSketch part, float x, float y, float z) => part.Move(back + new Vector3(x, y, -z));
        var pack = At(MeshSketch.Box(0.40f, 0.24f, 0.20f, 0.012f), 0, -0.12f, 0.13f).Wear(Pattern.Wood, dyes[Wood])
            .Add(At(MeshSketch.Box(0.34f, 0.20f, 0.18f, 0.012f), 0.01f, 0.11f, 0.12f).Wear(Pattern.Wood, dyes[Hemp]))
            .Add(At(MeshSketch.Box(0.42f, 0.025f, 0.21f), 0, 0.005f, 0.13f).Wear(Pattern.Leather, dyes[Leather]))
            .Add(At(MeshSketch.Cylinder(0.065f, 0.54f, 9).Move(0, -0.27f, 0).Turn(Vector3.UnitZ, 90), 0, 0.275f, 0.11f)
                .Wear(Pattern.Straw, dyes[Straw]));
        foreach (var x in new[] { -0.19f, 0.19f })
            pack.Add(At(MeshSketch.Cylinder(0.013f, 0.74f, 6), x, -0.30f, 0.025f).Wear(Pattern.Wood, dyes[Wood]));
        foreach (var (x, y, size) in new[] { (0.235f, -0.13f, 1f), (0.24f, -0.03f, 0.8f) })
            pack.Add(At(MeshSketch.Lathe([new(0, -0.075f), new(0.045f, -0.05f), new(0.048f, -0.015f),
                new(0.018f, 0.015f), new(0.028f, 0.045f), new(0.008f, 0.075f)], 8).Scale(size), x, y, 0.12f)
                .Wear(Pattern.Wood, dyes.Accent));
        foreach (var side in new[] { -1f, 1f })
            foreach (var isBack in new[] { false, true })
                pack.Add(character.Tailor.Band(0.035f, 0.008f, isBack, new(side * 0.13f, 1.10f, 0.030f),
                    new(side * 0.115f, 1.30f, 0.032f), new(side * 0.095f, 1.485f, 0.030f))
                    .Wear(Pattern.Leather, dyes[Leather]));
        var chest = character.Figure.Rig["Chest"];
        return pack.Bind(chest);
    }
}
