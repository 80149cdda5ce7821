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

    /// <summary>Whose colours those wear who have none of their own.</summary>
    const int Tribe = 1;

    /// <summary>Metres per second, as porters walk.</summary>
    const float Speed = 1.4f;

    static readonly string[] people =
        ["Musician", "Listener", "Small listener", "Talker", "Onlooker", "Haggler", "Hawker", "Guide", "Gazer", "Standard bearer", "Porter",
            "Gardener"];

    static readonly Color[] loads = [Hex("B8402C"), Hex("2F7C84"), Hex("D8A040"), Hex("E8D8B4")];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        output.Add(Canyon, PeopleModels.Picture, FolkFaces.Paint(Tribe));
        Parallel.ForEach(Villager.All.Where(static who => people.Contains(who.Name)), who =>
        {
            output.Add(Canyon, who.Name + ".prefab.glb", who.Model(Tribe));
            output.Add(Canyon, who.Name + ".anim.glb", new MotionDrawer(who.Build).Draw(who.Name, who.Act));
        });
        var camel = new Beast(Breeds.Camel);
        output.Add(Canyon, "Camel.prefab.glb", camel.File(camel.Model(2600)));
        output.Add(Canyon, "Load.prefab.glb", camel.File(Load(camel)));
        output.Add(Canyon, "Camel.anim.glb", new BeastDrawer(camel).Draw("Walk", BeastGait.At(camel, Speed)));
        output.Add(Canyon, "Resting camel.anim.glb", new BeastDrawer(camel).Draw("Watch", new BeastActs(camel).Watch));
        HidePainter.Add(output, Canyon, Breeds.Camel);
    }

    /// <summary>How a rope lies around a bale: out from its middle, and up.</summary>
    static readonly Vector2[] rope = [new(0.06f, 0.29f), new(0.20f, 0.10f), new(0.19f, -0.16f), new(-0.02f, -0.29f)];

    /// <summary>A carpet between the humps, bales on both sides, and what was left over on top.</summary>
    static MeshSketch Load(Beast camel)
    {
        var (clay, high) = (camel.Shape(), camel.Height);
        var (inside, up) = camel.FromTrunk(-0.02f, 0);
        var back = clay.Above(inside, up, 0.02f);
        var load = clay.Band([.. Enumerable.Range(0, 13).Select(i => camel.FromTrunk(-0.02f, (i - 6) * 17f))], static _ => 0.50f, 0.03f, -1, 0, 1)
            .Wear(Pattern.Brocade, loads[0]);
        foreach (var side in new[] { 1f, -1f })
        {
            var middle = back + new Vector3(side * 0.25f * high, -0.20f * high, 0);
            load.Add(MeshSketch.Sphere(1, 12, 8).Bend(Packed).Scale(0.19f, 0.28f, 0.50f).Smooth(70).Turn(Vector3.UnitZ, side * 9).Move(middle)
                .Wear(Pattern.Weave, side > 0 ? loads[1] : loads[2]));
            foreach (var z in new[] { -0.24f, 0.24f })
                load.Add(MeshSketch.Tube([back + new Vector3(0, 0.04f, z), .. rope.Select(at => middle + new Vector3(side * at.X, at.Y, z))], 0.02f, 5)
                    .Wear(Pattern.Grip, loads[3]));
        }
        foreach (var (half, above, ahead, cloth) in new[] { (0.48f, 0.15f, 0.03f, loads[1]), (0.42f, 0.12f, -0.22f, loads[3]) })
            load.Add(MeshSketch.Tube([back + new Vector3(-half, above, ahead), back + new Vector3(half, above, ahead)], 0.92f * above, 10)
                .Wear(Pattern.Weave, cloth));
        return load.Bind(camel.Rig["Spine"]).Cover(PeopleModels.surface);
    }

    /// <summary>From a ball to a bale.</summary>
    static Vector3 Packed(Vector3 point)
    {
        return new(Square(point.X), Square(point.Y), Square(point.Z));

        static float Square(float share) => MathF.Sign(share) * MathF.Pow(MathF.Abs(share), 0.6f);
    }
}
