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
        var glaive = new People.Weapon(character.Figure, tribe: 3, kind: 1);
        return arms switch
        {
            Arms.Glaive => Heavy(glaive.Make(6, dyes)),
            Arms.Cleaver => InFist(Cleaver()),
            _ => InFist(Shaft().Add(arms switch { Arms.Trident => Trident(), Arms.Scythe => Scythe(), _ => Maul() })),
        };
    }

    MeshSketch InFist(MeshSketch weapon) => Heavy(weapon.Transform(new People.Weapon(character.Figure, tribe: 3, kind: 1).InHand("R")).Bind(character.Figure.Rig["R Weapon"]));

    /// <summary>Grows a weapon around the fist that holds it.</summary>
    MeshSketch Heavy(MeshSketch weapon)
    {
        var grip = character.Figure.Rig.Joint("R Weapon");
        return weapon.Move(-grip).Scale(arms == Arms.Cleaver ? 1.1f : 1.32f).Move(grip);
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
            .Turn(Vector3.UnitX, 90).Move(0, 0.95f, 0).Wear(Pattern.Metal, dyes[Dye.Iron]);
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Cone(0.035f, 0.12f, 5).Turn(Vector3.UnitX, side * 90).Move(0, 0.95f, side * 0.16f).Wear(Pattern.Metal, dyes[Gold]));
        return head.Add(MeshSketch.Cone(0.03f, 0.16f, 5).Move(0, 1.03f, 0).Wear(Pattern.Metal, dyes[Gold]));
    }

    /// <summary>Signs along a blade that is broad enough for them, and as hot as what burns in its owner.</summary>
    MeshSketch Runes()
    {
        if (arms != Arms.Cleaver) return new();
        var runes = new MeshSketch();
        Vector2[][] signs = [[new(-0.020f, 0), new(0.012f, 0.016f), new(0.036f, 0.006f)], [new(-0.016f, 0.020f), new(0.006f, -0.004f), new(0.034f, 0.022f)], [new(-0.022f, 0.008f), new(0.038f, 0.008f)], [new(-0.010f, -0.004f), new(0.014f, 0.022f), new(0.030f, -0.002f)]];
        for (var i = 0; i < 9; i++)
            runes.Add(MeshSketch.Tube([.. signs[i * 3 % signs.Length].Select(point => new Vector3(0.020f, 0.36f + 0.060f * i + point.Y, 0.020f + point.X))], _ => new(0.0048f), 4));
        return InFist(runes.Double()).Paint(ember);
    }

    /// <summary>A blade as long as a man and as wide as his breast, notched by other blades, in a dragon's mouth.</summary>
    MeshSketch Cleaver()
    {
        (float Y, float Back, float Edge)[] cuts = [(0.66f, -0.03f, 0.05f), (0.72f, -0.05f, 0.13f), (0.78f, -0.045f, 0.20f), (0.88f, -0.06f, 0.215f), (0.99f, -0.06f, 0.24f), (1.00f, -0.06f, 0.205f), (1.03f, -0.06f, 0.245f), (1.16f, -0.075f, 0.27f),
            (1.28f, -0.10f, 0.265f), (1.37f, -0.15f, 0.22f), (1.45f, -0.10f, 0.14f), (1.53f, -0.02f, 0.04f), (1.56f, 0.005f, 0.010f)];
        var blade = MeshSketch.Loft([.. cuts.Select(cut => new Vector3[] { new(0, cut.Y, cut.Edge), new(0.017f, cut.Y, float.Lerp(cut.Back, cut.Edge, 0.62f)), new(0.022f, cut.Y, cut.Back), new(-0.022f, cut.Y, cut.Back), new(-0.017f, cut.Y, float.Lerp(cut.Back, cut.Edge, 0.62f)) })])
            .Smooth(20).Wear(Pattern.Metal, dyes[Steel]);
        foreach (ref var corner in blade.Corners) corner.Color = corner.Position.Z > 0.12f || corner.Position.X == 0 ? dyes[Steel] * new Color(1.1f, 1.1f, 1.1f) : dyes[Steel] * new Color(0.42f, 0.40f, 0.42f);
        foreach (var (y, z) in new[] { (0.80f, -0.045f), (0.93f, -0.06f), (1.06f, -0.065f) })
            blade.Add(MeshSketch.Tube(MeshSketch.Ring(default, 0.026f, 0.026f, 9).Append(new(0, 0, -0.026f)).Select(point => new Vector3(0, y + point.X, z - 0.016f + point.Z)).ToArray(), _ => new(0.006f), 4).Wear(Pattern.Metal, dyes[Gold]));
        return blade.Add(MeshSketch.Lathe([new(0.020f, 0.56f), new(0.050f, 0.60f), new(0.042f, 0.66f), new(0.062f, 0.73f), new(0.030f, 0.76f)], 8).Scale(0.8f, 1, 1.3f).Wear(Pattern.Metal, dyes[Gold]))
            .Move(0, -0.44f, 0).Add(Grip());

        // Two fists long, and a skull-sized knob against the weight of the blade.
        MeshSketch Grip() => MeshSketch.Cylinder(0.019f, 0.42f, 8).Move(0, -0.26f, 0).Wear(Pattern.Grip, dyes[Black])
            .Add(MeshSketch.Lathe([new(0.012f, -0.36f), new(0.040f, -0.34f), new(0.046f, -0.29f), new(0.022f, -0.25f)], 8).Wear(Pattern.Metal, dyes[Gold]));
    }
}
