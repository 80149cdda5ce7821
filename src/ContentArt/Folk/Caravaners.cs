using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Folk;

/// <summary>Traders who rest in the red canyon, and the camels that carry their goods. The canyon itself says where everybody is.</summary>
public sealed class Caravaners : Recipe
{
    const string Canyon = "z022";

    /// <summary>Metres per second, as porters walk.</summary>
    const float Speed = 1.4f;

    static readonly string[] people =
        ["Musician", "Listener", "Small listener", "Talker", "Onlooker", "Haggler", "Hawker", "Guide", "Gazer", "Standard bearer", "Porter",
            "Gardener"];

    /// <summary>The cloths of each kind of goods: bales, jars and rolled carpets.</summary>
    static readonly Color[][] loads =
    [
        [Hex("B8402C"), Hex("2F7C84"), Hex("D8A040"), Hex("E8D8B4")], [Hex("2C5A78"), Hex("C87840"), Hex("B86830"), Hex("D8C08C")],
        [Hex("5C7A3C"), Hex("A8343C"), Hex("6C4484"), Hex("E0B060")],
    ];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        Villager.Settle(output, Canyon, tribe: 1, Villager.All.Where(static who => people.Contains(who.Name)));
        var camel = new Beast(Breeds.Camel);
        output.Add(Canyon, "Camel.prefab.glb", camel.File(camel.Model(2600)));
        for (var kind = 0; kind < loads.Length; kind++) output.Add(Canyon, $"Load {kind + 1}.prefab.glb", camel.File(Load(camel, kind)));
        output.Add(Canyon, "Camel.anim.glb", new BeastDrawer(camel).Draw("Walk", BeastGait.At(camel, Speed)));
        output.Add(Canyon, "Resting camel.anim.glb", new BeastDrawer(camel).Draw("Watch", new BeastActs(camel).Watch));
        HidePainter.Add(output, Canyon, Breeds.Camel);
    }

    /// <summary>How a rope lies around a bale: out from its middle, and up.</summary>
    static readonly Vector2[] rope = [new(0.06f, 0.29f), new(0.20f, 0.10f), new(0.19f, -0.16f), new(-0.02f, -0.29f)];

    /// <summary>A carpet between the humps, goods on both sides, and what was left over on top.</summary>
    static MeshSketch Load(Beast camel, int kind)
    {
        var (clay, high, cloths) = (camel.Shape(), camel.Height, loads[kind]);
        var (inside, up) = camel.FromTrunk(-0.02f, 0);
        var back = clay.Above(inside, up, 0.02f);
        var load = clay.Band([.. Enumerable.Range(0, 13).Select(i => camel.FromTrunk(-0.02f, (i - 6) * 17f))], static _ => 0.50f, 0.03f, -1, 0, 1)
            .Wear(Pattern.Brocade, cloths[0]);
        foreach (var side in new[] { 1f, -1f })
        {
            var middle = back + new Vector3(side * 0.25f * high, -0.20f * high, 0);
            var goods = kind switch
            {
                0 => MeshSketch.Sphere(1, 12, 8).Bend(Packed).Scale(0.19f, 0.28f, 0.50f).Smooth(70),
                1 => Jar().Move(0, 0, -0.27f).Add(Jar().Move(0.02f, -0.03f, 0.27f)),
                _ => Roll(0.15f).Move(0, 0.12f, 0).Add(Roll(0.13f).Move(0.05f, -0.15f, 0.06f)),
            };
            load.Add(goods.Turn(Vector3.UnitZ, side * 9).Move(middle)
                .Wear(kind == 1 ? Pattern.Grip : Pattern.Weave, side > 0 ? cloths[1] : cloths[2]));
            foreach (var z in new[] { -0.24f, 0.24f })
                load.Add(MeshSketch.Tube([back + new Vector3(0, 0.04f, z),
                    .. rope.Select(at => middle + new Vector3(side * at.X, at.Y, z))], 0.02f, 5)
                    .Wear(Pattern.Grip, cloths[3]));
        }
        foreach (var (half, above, ahead, cloth) in new[] { (0.48f, 0.15f, 0.03f, cloths[1]),
            (0.42f, 0.12f, -0.22f, cloths[3]) }.Skip(kind == 1 ? 1 : 0))
            load.Add(MeshSketch.Tube([back + new Vector3(-half, above, ahead), back + new Vector3(half, above, ahead)], 0.92f * above, 10)
                .Wear(Pattern.Weave, cloth));
        if (kind == 1) load.Add(MeshSketch.Sphere(1, 12, 8).Bend(Packed).Scale(0.34f, 0.20f, 0.24f).Smooth(70)
            .Move(back + new Vector3(0, 0.20f, 0.10f)).Wear(Pattern.Brocade, cloths[3]));
        return load.Bind(camel.Rig["Spine"]).Cover(PeopleModels.surface);

        static MeshSketch Jar() =>
            MeshSketch.Lathe([new(0.10f, -0.32f), new(0.21f, -0.10f), new(0.22f, 0.06f), new(0.12f, 0.24f), new(0.14f, 0.32f),
                new(0, 0.33f)], 12).Smooth(60);

        static MeshSketch Roll(float thick) => MeshSketch.Tube([new(0, 0, -0.66f), new(0, 0, 0.66f)], thick, 10);
    }

    /// <summary>From a ball to a bale.</summary>
    static Vector3 Packed(Vector3 point)
    {
        return new(Square(point.X), Square(point.Y), Square(point.Z));

        static float Square(float share) => MathF.Sign(share) * MathF.Pow(MathF.Abs(share), 0.6f);
    }
}
