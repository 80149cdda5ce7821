using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Folk;

/// <summary>Somebody who works in a town: clothes for the trade, a tool, and the motion that goes with it.</summary>
/// <param name="Hat">Of <see cref="People.Hat"/>; 0 shows the hair.</param>
sealed record Villager(string Name, Figure Figure, int Face, int Hair, int Hat, Robe Robe, Legwear Legwear,
    Func<Villager, Dyes, MeshSketch>? Tool, Motion Act)
{
    static readonly Robe
        plain = new(0, Hemp, White, Tribe, Deep, Hemp, Sleeve.Wrapped, 0.74f),
        coloured = new(0, Light, White, Tribe, Deep, Tribe, Sleeve.Straight, 0.34f),
        bare = new(0, Hemp, Hemp, Deep, Leather, Hemp, Sleeve.None, 0.90f),
        dark = new(0, Tribe, White, Deep, Hemp, Deep, Sleeve.Wrapped, 0.66f),
        wide = new(0, White, Light, Accent, Tribe, Tribe, Sleeve.Wide, 0.26f);

    static readonly Legwear
        sandals = new(0, Hemp, 1.2f, Footwear.Sandals, Straw, Straw), wraps = new(0, Deep, 1.3f, Footwear.Wraps, Black, White),
        shoes = new(0, Light, 1.35f, Footwear.Shoes, Deep, White);

    public static readonly Villager[] All =
    [
        new("Sweeper", Figure.Woman, 2, 3, 0, plain, shoes, Broom, Trades.Sweep),
        new("Hammerer", Figure.Man, 2, 5, 2, bare, wraps, Hammer, Trades.Hammer),
        new("Tea drinker", Figure.Man, 3, 7, 0, coloured, shoes, Cup, Trades.DrinkTea),
        new("Teller", Figure.Woman, 3, 4, 0, wide, shoes, null, Trades.Tell),
        new("Talker", Figure.Man, 1, 2, 1, dark, sandals, null, Trades.Talk),
        new("Hawker", Figure.Woman, 1, 6, 0, coloured, shoes, null, Trades.Hawk),
        new("Pupil", Figure.Man, 1, 4, 0, plain, wraps, WoodenSword, Trades.Practise(1)),
        new("Elder pupil", Figure.Woman, 2, 5, 0, dark, wraps, WoodenSword, Trades.Practise(3)),
        new("Porter", Figure.Man, 2, 1, 1, bare, sandals, Yoke, Trades.Carry(new Puppet(Figure.Man).Stride)),
    ];

    public byte[] Model(int tribe)
    {
        var (tailor, head, dyes, skin) = (new Tailor(Figure), new Head(Figure), Dyes.Of(tribe), PeopleModels.Skin(Figure));
        var body = head.Build(Face, skin).Add(Robe.Make(tailor, dyes, skin)).Add(Legwear.Make(tailor, dyes, skin));
        if (Hat == 0) body.Add(new Hair(Figure, head).Make(Hair, dyes));
        else body.Add(new Hat(Figure, head).Hair(Hat, dyes)).Add(new Hat(Figure, head).Make(Hat, dyes));
        if (Tool is not null) body.Add(Tool(this, dyes));
        var bones = Figure.Rig.Build();
        var root = new ModelNode(Name).Add([bones[0]]);
        root.Attributes["With"] = "ClipPlayer";
        root.Attributes["ClipPlayer.PlaysWhenShown"] = root.Attributes["ClipPlayer.PosesOnlyWhenSeen"] = "True";
        root.Add("Mesh", body.Occlude(0.22f).Cover(PeopleModels.surface).Simplify(), bones);
        return GltfFile.Write(root);
    }

    /// <summary>From a tool that stands upright around the fist to the right hand at rest.</summary>
    public MeshSketch InHand(MeshSketch tool) =>
        tool.Transform(new Weapon(Figure, tribe: 1, kind: 1).InHand("R")).Bind(Figure.Rig["R Weapon"]);

    static MeshSketch Broom(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Cylinder(0.014f, 1.2f, 6).Move(0, -0.80f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Lathe([new(0.13f, -1.16f), new(0.09f, -0.95f), new(0.03f, -0.74f), new(0.014f, -0.70f)], 8)
                .Wear(Pattern.Straw, dyes[Straw])));

    static MeshSketch Hammer(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Cylinder(0.015f, 0.48f, 6).Move(0, -0.10f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Box(0.08f, 0.075f, 0.17f, 0.012f).Move(0, 0.36f, 0.01f).Wear(Pattern.Metal, dyes[Iron])));

    static MeshSketch Cup(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Lathe([new(0.022f, -0.01f), new(0.036f, 0.04f), new(0.030f, 0.038f)], 8).Move(0, 0.03f, 0)
            .Wear(Pattern.Plain, dyes[White]));

    static MeshSketch WoodenSword(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Tube([new(0, -0.14f, 0), new(0, 0.4f, 0), new(0, 0.82f, -0.03f)],
            static share => new(0.011f, 0.020f - 0.006f * share), 6)
            .Wear(Pattern.Wood, dyes[Wood]));

    /// <summary>A pole over the shoulder, and a laden basket on ropes at both ends.</summary>
    static MeshSketch Yoke(Villager who, Dyes dyes)
    {
        const float Half = 0.95f, Drop = 0.85f;
        var shoulder = who.Figure.Rig.Joint("R UpperArm") + new Vector3(0.03f, 0.075f, 0.02f);
        var yoke = MeshSketch.Tube([new(0, -0.09f, -Half), new(0, 0.02f, -Half * 0.4f), new(0, 0.02f, Half * 0.4f),
            new(0, -0.09f, Half)],
            static _ => new(0.022f, 0.014f), 6).Wear(Pattern.Wood, dyes[Wood]);
        foreach (var end in new[] { -Half, Half })
        {
            foreach (var (x, z) in new[] { (0.2f, 0f), (-0.1f, 0.17f), (-0.1f, -0.17f) })
                yoke.Add(MeshSketch.Tube([new(0, -0.09f, end), new(x, -Drop + 0.14f, end + z)], 0.006f, 3)
                    .Wear(Pattern.Straw, dyes[Hemp]));
            yoke.Add(MeshSketch.Lathe([new(0.16f, -Drop - 0.08f), new(0.23f, -Drop + 0.14f), new(0.20f, -Drop + 0.13f)], 9)
                .Move(0, 0, end).Wear(Pattern.Straw, dyes[Straw]))
                .Add(MeshSketch.Sphere(0.2f, 8, 4).Scale(1, 0.5f, 1).Move(0, -Drop + 0.13f, end)
                    .Wear(Pattern.Fur, end > 0 ? dyes[Jade] : dyes.Accent));
        }
        return yoke.Move(shoulder).Bind(who.Figure.Rig["Chest"]);
    }
}
