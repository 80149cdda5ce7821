using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

sealed partial class Warlord
{
    /// <summary>Too heavy for a man.</summary>
    MeshSketch Weapon()
    {
        var (figure, grip) = (character.Figure, character.Figure.Rig.Joint("R Weapon"));
        var glaive = new People.Weapon(figure, tribe: 3, kind: 1);
        var weapon = arms == Arms.Glaive ? glaive.Make(6, dyes) : Shaft().Add(arms switch { Arms.Trident => Trident(), Arms.Scythe => Scythe(), _ => Maul() })
            .Transform(glaive.InHand("R")).Bind(figure.Rig["R Weapon"]);
        return weapon.Move(-grip).Scale(1.32f).Move(grip);
    }

    MeshSketch Shaft()
    {
        var shaft = MeshSketch.Cylinder(0.017f, 1.30f, 8).Move(0, -0.42f, 0).Wear(Pattern.Wood, dyes[Black]);
        foreach (var height in new[] { -0.44f, -0.12f, 0.14f, 0.70f, 0.84f })
            shaft.Add(MeshSketch.Lathe([new(0.018f, 0), new(0.028f, 0.012f), new(0.028f, 0.034f), new(0.018f, 0.046f)], 8).Move(0, height, 0).Wear(Pattern.Metal, dyes[Gold]));
        return shaft;
    }

    MeshSketch Trident()
    {
        var head = MeshSketch.Loft([Edge(0.86f, 0.018f), Edge(0.96f, 0.040f), Edge(1.10f, 0.026f), Edge(1.34f, 0.001f)]).Flat();
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Tube([new(0, 0.86f, 0), new(0, 0.88f, side * 0.09f), new(0, 0.97f, side * 0.135f), new(0, 1.09f, side * 0.120f), new(0, 1.20f, side * 0.130f)],
                share => new(0.020f * (1.04f - share * share)), 5));
        return head.Wear(Pattern.Metal, dyes[Steel]);

        static Vector3[] Edge(float y, float wide) => [new(0, y, wide), new(0.012f, y, 0), new(0, y, -wide), new(-0.012f, y, 0)];
    }

    MeshSketch Scythe() => MeshSketch.Tube(Tailor.Curve([new(0, 0.84f, -0.06f), new(0, 0.98f, 0.10f), new(0, 1.02f, 0.32f), new(0, 0.93f, 0.55f), new(0, 0.74f, 0.72f)], 3),
        share => new Vector2(0.008f, 0.062f * (1.02f - share * share)), 4, up: Vector3.UnitY).Wear(Pattern.Metal, dyes[Steel]);

    MeshSketch Maul()
    {
        var head = MeshSketch.Lathe([new(0.05f, -0.17f), new(0.105f, -0.15f), new(0.115f, -0.09f), new(0.085f, -0.05f), new(0.085f, 0.05f), new(0.115f, 0.09f), new(0.105f, 0.15f), new(0.05f, 0.17f)], 8).Flat()
            .Turn(Vector3.UnitX, 90).Move(0, 0.95f, 0).Wear(Pattern.Metal, dyes[Iron]);
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Cone(0.035f, 0.12f, 5).Turn(Vector3.UnitX, side * 90).Move(0, 0.95f, side * 0.16f).Wear(Pattern.Metal, dyes[Gold]));
        return head.Add(MeshSketch.Cone(0.03f, 0.16f, 5).Move(0, 1.03f, 0).Wear(Pattern.Metal, dyes[Gold]));
    }
}
