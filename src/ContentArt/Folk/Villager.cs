using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Folk;

/// <summary>Somebody who works in a town: clothes for the trade, a tool, and the motion that goes with it.</summary>
/// <param name="Hat">Of <see cref="People.Hat"/>; 0 shows the hair.</param>
sealed record Villager(string Name, Figure Figure, int Face, int Hair, int Hat, Robe Robe, Legwear Legwear,
    Func<Villager, Dyes, MeshSketch>? Tool, Motion Act)
{
    /// <summary>In which the game shows the model, against somebody grown up. Children have the larger heads.</summary>
    public float Size { get; init; } = 1;

    /// <summary>What the clothes are dyed with, if not with the colours of the people.</summary>
    public Dyes? Colors { get; init; }

    /// <summary>Of crowds, in which each people's own colour would be lost.</summary>
    static readonly Dyes
        rose = new(Dyes.Hex("C4607A"), Dyes.Hex("84334E"), Dyes.Hex("F2CBC6"), Dyes.Hex("E6BC62")),
        amber = new(Dyes.Hex("CF8A38"), Dyes.Hex("8A4A26"), Dyes.Hex("F0D9AC"), Dyes.Hex("5F8C84")),
        leaf = new(Dyes.Hex("5F8A5A"), Dyes.Hex("36543C"), Dyes.Hex("D3DFBE"), Dyes.Hex("D99A4A")),
        plum = new(Dyes.Hex("7C5A96"), Dyes.Hex("4C3560"), Dyes.Hex("DDD0E4"), Dyes.Hex("E0A85A"));

    static readonly Robe
        plain = new(0, Hemp, White, Tribe, Deep, Hemp, Sleeve.Wrapped, 0.74f),
        coloured = new(0, Light, White, Tribe, Deep, Tribe, Sleeve.Straight, 0.34f),
        bare = new(0, Hemp, Hemp, Deep, Leather, Hemp, Sleeve.None, 0.90f),
        dark = new(0, Tribe, White, Deep, Hemp, Deep, Sleeve.Wrapped, 0.66f),
        wide = new(0, White, Light, Accent, Tribe, Tribe, Sleeve.Wide, 0.26f),
        festive = new(0, Tribe, Light, White, Deep, Accent, Sleeve.Wide, 0.26f),
        apron = new(0, Tribe, White, Deep, Deep, Tribe, Sleeve.Wrapped, 0.40f, Over: Over.Apron, Second: White);

    static readonly Legwear
        sandals = new(0, Hemp, 1.2f, Footwear.Sandals, Straw, Straw), wraps = new(0, Deep, 1.3f, Footwear.Wraps, Black, White),
        shoes = new(0, Light, 1.35f, Footwear.Shoes, Deep, White);

    public const float ChildSize = 0.64f;

    public static readonly Villager[] All =
    [
        new("Sweeper", Figure.Woman, 2, 3, 0, plain, shoes, Broom, Trades.Sweep),
        new("Hammerer", Figure.Man, 2, 5, 2, bare, wraps, Hammer, Trades.Hammer),
        new("Tea drinker", Figure.Man, 3, 7, 0, coloured, shoes, Cup, Trades.DrinkTea),
        new("Teller", Figure.Woman, 3, 4, 0, festive, shoes, null, Trades.Tell) { Colors = leaf },
        new("Talker", Figure.Man, 1, 2, 1, dark, sandals, null, Trades.Talk),
        new("Hawker", Figure.Woman, 1, 6, 0, apron, shoes, null, Trades.Hawk) { Colors = amber },
        new("Pupil", Figure.Man, 1, 4, 0, plain, wraps, WoodenSword, Trades.Practise(1)),
        new("Elder pupil", Figure.Woman, 2, 5, 0, dark, wraps, WoodenSword, Trades.Practise(3)),
        new("Porter", Figure.Man, 2, 1, 1, bare, sandals, Yoke, Trades.Carry(new Puppet(Figure.Man).Stride)),
        new("Cook", Figure.Man, 3, 5, 2, apron, wraps, null, Trades.Cook) { Colors = rose },
        new("Guest", Figure.Woman, 1, 5, 0, coloured, shoes, Cup, Trades.Dine),
        new("Lady", Figure.Woman, 2, 4, 0, wide, shoes, Parasol, Trades.Promenade(new Puppet(Figure.Woman).Stride)) { Colors = rose },
        new("Gardener", Figure.Woman, 3, 3, 1, plain, sandals, Pannier, Trades.Haul(new Puppet(Figure.Woman).Stride)),
        new("Boy", Figure.Man, 1, 2, 0, dark, sandals, null, Trades.Romp(new Puppet(Figure.Man).Stride)) { Size = ChildSize },
        new("Girl", Figure.Woman, 1, 6, 0, festive, shoes, null, Trades.Romp(new Puppet(Figure.Woman).Stride)) { Size = ChildSize * 1.04f, Colors = rose },
        new("Musician", Figure.Woman, 2, 5, 0, festive, shoes, Zither, Trades.PlayZither) { Colors = plum },
        new("Listener", Figure.Man, 1, 2, 0, dark, sandals, null, Trades.Listen) { Size = ChildSize, Colors = leaf },
        new("Small listener", Figure.Woman, 1, 6, 0, festive, shoes, null, Trades.Listen) { Size = ChildSize * 0.9f, Colors = amber },
        new("Player", Figure.Man, 3, 7, 3, festive, shoes, null, Trades.PlayGame(0)) { Colors = leaf },
        new("Other player", Figure.Man, 2, 5, 1, dark, wraps, null, Trades.PlayGame(110)) { Colors = amber },
        new("Onlooker", Figure.Man, 1, 4, 2, apron, wraps, null, Trades.Laugh) { Colors = plum },
    ];

    public byte[] Model(int tribe)
    {
        var (tailor, head, dyes, skin) = (new Tailor(Figure), new Head(Figure), Colors ?? Dyes.Of(tribe), PeopleModels.Skin(Figure));
        var body = head.Build(Face, skin, People.Hair.Colors[Hair - 1]).Add(Robe.Make(tailor, dyes, skin)).Add(Legwear.Make(tailor, dyes, skin));
        if (Hat == 0) body.Add(new Hair(Figure, head).Make(Hair, dyes));
        else body.Add(new Hat(Figure, head).Hair(Hat, dyes)).Add(new Hat(Figure, head).Make(Hat, dyes));
        if (Tool is not null) body.Add(Tool(this, dyes));
        if (Size < 1) GrowHead(body, 1.5f);
        var bones = Figure.Rig.Build();
        var root = new ModelNode(Name).Add([bones[0]]);
        root.Attributes["With"] = "ClipPlayer Attention";
        root.Attributes["ClipPlayer.PlaysWhenShown"] = root.Attributes["ClipPlayer.PosesOnlyWhenSeen"] = "True";
        root.Add("Mesh", body.Occlude(0.22f).Cover(PeopleModels.surface).Simplify(), bones);
        return GltfFile.Write(root);
    }

    void GrowHead(MeshSketch body, float size)
    {
        var (rig, head) = (Figure.Rig, Figure.Rig["Head"]);
        var middle = rig.Joint(head);
        foreach (ref var corner in body.Corners)
        {
            var share = corner.Bones.All.Sum(entry => IsOfHead(entry.Bone) ? entry.Weight : 0);
            corner.Position = middle + (corner.Position - middle) * (1 + (size - 1) * share);
        }

        bool IsOfHead(int bone) => bone == head || bone > 0 && IsOfHead(rig.Parent(bone));
    }

    /// <summary>From a tool that stands upright around the fist to the right hand at rest.</summary>
    public MeshSketch InHand(MeshSketch tool) =>
        tool.Transform(new Weapon(Figure, tribe: 1, kind: 1).InHand("R")).Bind(Figure.Rig["R Weapon"]);

    /// <summary>It lies across the knees of who sits on the ground.</summary>
    static MeshSketch Zither(Villager who, Dyes dyes)
    {
        const float Half = 0.62f;
        var zither = MeshSketch.Loft([Cut(-Half, 0.8f), Cut(-Half * 0.8f, 1), Cut(Half * 0.8f, 1), Cut(Half, 0.8f)]).Smooth(30).Wear(Pattern.Wood, dyes[Wood]);
        for (var thread = 0; thread < 5; thread++)
            zither.Add(MeshSketch.Box(2 * Half - 0.14f, 0.004f, 0.005f).Move(0, 0.052f, (thread - 2) * 0.032f).Wear(Pattern.Plain, dyes[White]));
        foreach (var x in new[] { -0.9f, 0.9f }) zither.Add(MeshSketch.Box(0.03f, 0.025f, 0.2f).Move(x * Half, 0.045f, 0).Wear(Pattern.Plain, dyes.Accent));
        return zither.Move(who.Figure.Rig.Joint("Pelvis") + new Vector3(0, 0.17f, 0.36f)).Bind(who.Figure.Rig["Pelvis"]);

        static Vector3[] Cut(float x, float wide) => [new(x, -0.03f, -0.11f * wide), new(x, 0.035f, -0.11f * wide), new(x, 0.046f, 0), new(x, 0.035f, 0.11f * wide), new(x, -0.03f, 0.11f * wide)];
    }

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

    /// <summary>Of oiled paper on ribs, with a painted border.</summary>
    static MeshSketch Parasol(Villager who, Dyes dyes)
    {
        const int ribs = 14;
        const float foot = 0.98f, rim = 0.84f, reach = 0.74f;
        var parasol = MeshSketch.Cylinder(0.012f, 1.5f, 5).Move(0, -0.36f, 0).Wear(Pattern.Wood, dyes[Wood]);
        var paper = new MeshSketch();
        for (var rib = 0; rib < ribs; rib++)
        {
            var (a, b) = (MathF.SinCos(rib * MathF.Tau / ribs), MathF.SinCos((rib + 1) * MathF.Tau / ribs));
            Vector3 At((float Sin, float Cos) way, float share) => new(way.Sin * reach * share, foot + 0.12f - (foot + 0.12f - rim) * share * share, way.Cos * reach * share);
            parasol.Add(new MeshSketch().Quad(At(a, 1), At(b, 1), At(b, 0.74f), At(a, 0.74f)).Flat().Line().Wear(Pattern.Plain, dyes.Accent));
            paper.Quad(At(a, 0.74f), At(b, 0.74f), At(b, 0.3f), At(a, 0.3f)).Triangle(new(At(a, 0.3f)), new(At(b, 0.3f)), new(At(a, 0)));
        }
        return who.InHand(parasol.Add(paper.Flat().Line().Wear(Pattern.Plain, dyes[Light])));
    }

    /// <summary>A tall basket on the back, full of blossoming twigs.</summary>
    static MeshSketch Pannier(Villager who, Dyes dyes)
    {
        var basket = MeshSketch.Lathe([new(0.13f, -0.34f), new(0.21f, 0.18f), new(0.23f, 0.20f), new(0.19f, 0.17f)], 9).Wear(Pattern.Straw, dyes[Straw]);
        for (var twig = 0; twig < 9; twig++)
        {
            var (sin, cos) = MathF.SinCos(twig * 2.4f);
            var tip = new Vector3(sin * 0.24f, 0.44f + 0.09f * (twig % 3), cos * 0.2f);
            basket.Add(MeshSketch.Tube([new(sin * 0.08f, 0.1f, cos * 0.08f), tip], 0.008f, 3).Wear(Pattern.Wood, dyes[Wood]))
                .Add(MeshSketch.Sphere(0.085f, 5, 3).Move(tip).Wear(Pattern.Fur, twig % 3 == 0 ? dyes[Jade] : dyes.Accent))
                .Add(MeshSketch.Sphere(0.07f, 5, 3).Move(tip * 0.8f + new Vector3(0.05f, 0.02f, 0.04f)).Wear(Pattern.Fur, dyes[White]));
        }
        return basket.Move(who.Figure.Rig.Joint("Chest") + new Vector3(0, 0.06f, -0.33f)).Bind(who.Figure.Rig["Chest"]);
    }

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
