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
        return weapon.Move(-grip).Scale(Weight).Move(grip);
    }

    float Weight => arms is Arms.Cleaver or Arms.Maul ? 1.1f : 1.32f;

    /// <summary>The air burns where the weapon has cut it, from its heel to its tip.</summary>
    ModelNode Wake()
    {
        var (heel, tip) = arms switch
        {
            Arms.Cleaver => (new Vector3(0, 0.40f, 0.10f), new Vector3(0, 1.16f, 0.10f)),
            Arms.Scythe => (new(0, 1.04f, 0.20f), new(0, 0.74f, 0.80f)),
            Arms.Maul => (new(0, 0.70f, 0), new(0, 1.30f, 0)),
            Arms.Trident => (new(0, 0.80f, 0), new(0, 1.50f, 0)),
            _ => (new(0, 0.64f, -0.05f), new(0, 1.19f, -0.05f)),
        };
        var (inHand, grip) = (new People.Weapon(character.Figure, tribe: 3, kind: 1).InHand("R"), character.Figure.Rig.Joint("R Weapon"));
        var (from, to) = (OfFist(heel), OfFist(tip));
        var wake = new ModelNode("Wake") { Position = from, Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, to - from).Normalized(), MathF.Acos((to - from).Normalized().Y)) };
        foreach (var (field, value) in new[] { ("Material", "Effects/Blaze.mat"), ("Blade", FormattableString.Invariant($"{Vector3.Distance(from, to):0.000}")), ("Slowest", "9"), ("Duration", "0.34"), ("StartColor", Hex(ember, "FF")), ("EndColor", Hex(ember, "00")) })
            wake.Attributes[$"TrailRenderer.{field}"] = value;
        wake.Attributes["With"] = "TrailRenderer";
        return wake;

        Vector3 OfFist(Vector3 point) => (Vector3.Transform(point, inHand) - grip) * Weight * look.Bulk.Trunk;
    }

    static string Hex(Color color, string opacity) => $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}{opacity}";

    /// <summary>Lacquered wood with leather where the hands lie, and a spike for whoever comes from behind.</summary>
    MeshSketch Shaft()
    {
        var shaft = MeshSketch.Cylinder(0.023f, 1.30f, 9).Move(0, -0.42f, 0).Wear(Pattern.Wood, dyes.Tribe * new Color(0.55f, 0.5f, 0.5f))
            .Add(MeshSketch.Cone(0.030f, 0.17f, 5).Turn(Vector3.UnitX, 180).Move(0, -0.42f, 0).Wear(Pattern.Metal, dyes[Steel]));
        foreach (var (from, length) in new[] { (-0.13f, 0.28f), (0.32f, 0.16f) }) shaft.Add(MeshSketch.Cylinder(0.027f, length, 9).Move(0, from, 0).Wear(Pattern.Grip, dyes[Leather]));
        foreach (var height in new[] { -0.45f, -0.16f, 0.14f, 0.29f, 0.47f, 0.70f })
            shaft.Add(MeshSketch.Lathe([new(0.024f, 0), new(0.038f, 0.010f), new(0.030f, 0.020f), new(0.038f, 0.032f), new(0.024f, 0.044f)], 9).Move(0, height, 0).Wear(Pattern.Metal, look.Trim));

        // Below the head hangs hair of those whom it has felled.
        for (var strand = 0; strand < 10; strand++)
        {
            var (sin, cos) = MathF.SinCos(strand * MathF.Tau / 10);
            shaft.Add(MeshSketch.Tube([new(sin * 0.03f, 0.74f, cos * 0.03f), new(sin * 0.062f, 0.69f, cos * 0.062f), new(sin * 0.060f, 0.60f, cos * 0.060f), new(sin * 0.045f, 0.50f, cos * 0.045f)], static share => new(0.017f * (1.05f - share)), 4).Wear(Pattern.Hair, dyes.Tribe));
        }
        return shaft.Add(MeshSketch.Lathe([new(0.026f, 0.72f), new(0.060f, 0.76f), new(0.044f, 0.82f), new(0.064f, 0.90f), new(0.030f, 0.94f)], 10).Wear(Pattern.Metal, look.Trim));
    }

    /// <summary>A long blade with barbs, and one like a horn on each side of it.</summary>
    MeshSketch Trident()
    {
        var head = MeshSketch.Loft([Edge(0.88f, 0.030f), Edge(0.98f, 0.060f), Edge(1.06f, 0.036f), Edge(1.12f, 0.070f), Edge(1.28f, 0.042f), Edge(1.50f, 0.001f)]).Flat();
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Tube(Tailor.Curve([new(0, 0.86f, 0), new(0, 0.85f, side * 0.12f), new(0, 0.95f, side * 0.21f), new(0, 1.10f, side * 0.20f), new(0, 1.30f, side * 0.155f)], 2),
                static share => new Vector2(0.014f, 0.040f) * (1.04f - share * share), 4))
                .Add(MeshSketch.Tube([new(0, 0.90f, side * 0.16f), new(0, 0.84f, side * 0.24f), new(0, 0.74f, side * 0.25f)], static share => new Vector2(0.012f, 0.026f) * (1.04f - share), 4));
        return head.Flat().Wear(Pattern.Metal, dyes[Steel]);

        static Vector3[] Edge(float y, float wide) => [new(0, y, wide), new(0.018f, y, 0), new(0, y, -wide), new(-0.018f, y, 0)];
    }

    /// <summary>A blade like a wing, with a spine of thorns.</summary>
    MeshSketch Scythe()
    {
        var way = Tailor.Curve([new(0, 0.84f, -0.10f), new(0, 1.00f, 0.10f), new(0, 1.06f, 0.34f), new(0, 0.97f, 0.60f), new(0, 0.74f, 0.80f)], 3);
        var scythe = MeshSketch.Tube(way, static share => new Vector2(0.011f, 0.098f * (1.02f - share * share)), 4, up: Vector3.UnitY);
        for (var thorn = 1; thorn < 8; thorn++)
            scythe.Add(MeshSketch.Cone(0.016f, 0.13f - 0.009f * thorn, 4).Turn(Vector3.UnitX, -30 + 14 * thorn).Move(way[thorn] + new Vector3(0, 0.06f * (1 - thorn / 11f), 0)));
        return scythe.Flat().Wear(Pattern.Metal, dyes[Steel]);
    }

    /// <summary>A block that others would build a gate with, in bands of gold with a thorn on each.</summary>
    MeshSketch Maul()
    {
        var head = MeshSketch.Lathe([new(0.09f, -0.27f), new(0.165f, -0.24f), new(0.175f, -0.14f), new(0.135f, -0.09f), new(0.135f, 0.09f), new(0.175f, 0.14f), new(0.165f, 0.24f), new(0.09f, 0.27f)], 8).Flat().Wear(Pattern.Metal, dyes[Dye.Iron]);
        foreach (var ring in new[] { -0.115f, 0.115f })
            head.Add(MeshSketch.Lathe([new(0.150f, ring - 0.018f), new(0.172f, ring - 0.010f), new(0.172f, ring + 0.010f), new(0.150f, ring + 0.018f)], 8).Wear(Pattern.Metal, look.Trim));
        foreach (var end in new[] { -1, 1 })
            for (var thorn = 0; thorn < 8; thorn++)
                head.Add(MeshSketch.Cone(0.026f, 0.10f, 5).Turn(Vector3.UnitX, 90).Move(0, end * 0.19f, 0.15f).Turn(Vector3.UnitY, thorn * 45 + 22).Wear(Pattern.Metal, dyes[Steel]));
        return head.Turn(Vector3.UnitX, 90).Move(0, 1.02f, 0).Add(MeshSketch.Cone(0.045f, 0.22f, 5).Move(0, 1.15f, 0).Wear(Pattern.Metal, look.Trim));
    }

    /// <summary>Signs of a forgotten script, each in strokes of a brush: points from -1 to 1, to the right and up.</summary>
    static readonly Vector2[][][] script =
    [
        [[new(-0.9f, 0.5f), new(0, 0.95f), new(0.9f, 0.5f)], [new(0, 0.9f), new(0.05f, 0), new(-0.3f, -0.7f), new(-0.9f, -1)], [new(0.15f, -0.1f), new(0.8f, -0.35f), new(0.7f, -0.9f)]],
        [[new(0, 1), new(-0.75f, 0.6f), new(-0.7f, 0), new(0, -0.2f), new(0.7f, 0.1f), new(0.65f, 0.6f), new(0.1f, 0.8f)], [new(0, 0.35f), new(0, -1)], [new(-0.8f, -0.65f), new(0.8f, -0.65f)]],
        [[new(-0.8f, 1), new(-0.6f, 0), new(-0.9f, -1)], [new(-0.6f, 0.1f), new(0.3f, 0.45f), new(0.8f, 0), new(0.4f, -0.8f), new(-0.1f, -0.9f)], [new(0.2f, 1), new(0.7f, 0.75f)]],
        [[new(0.8f, 0.9f), new(-0.5f, 0.75f), new(-0.6f, 0.2f), new(0.5f, -0.1f), new(0.6f, -0.75f), new(-0.8f, -0.95f)], [new(-0.9f, -0.3f), new(-0.5f, -0.5f)]],
        [[new(0, 1), new(0, -1)], [new(-0.9f, 0.1f), new(-0.7f, 0.6f), new(0, 0.35f), new(0.7f, 0.6f), new(0.9f, 0.1f)], [new(-0.6f, -0.8f), new(-0.3f, -0.4f)], [new(0.6f, -0.8f), new(0.3f, -0.4f)]],
    ];

    /// <summary>What burns in its owner burns in the weapon: in a stone below the head, or in signs along a blade that is broad enough for them, and on its edge.</summary>
    MeshSketch Runes()
    {
        if (arms == Arms.Glaive) return new();
        if (arms != Arms.Cleaver) return InFist(MeshSketch.Sphere(0.040f, 8, 6).Scale(0.7f, 1, 1).Move(0.034f, 0.845f, 0).Double()).Paint(ember);
        var runes = new MeshSketch();
        for (var sign = 0; sign < 7; sign++)
            foreach (var stroke in script[sign * 3 % script.Length])
                runes.Add(MeshSketch.Tube(Tailor.Curve([.. stroke.Select(point => new Vector3(0.020f, 0.365f + 0.074f * sign + point.X * 0.026f, 0.030f - point.Y * 0.046f))], 2), static share => new(0.0044f * (1.05f - 0.75f * share * share)), 4));
        var edge = MeshSketch.Tube([.. cuts.Skip(1).Select(static cut => new Vector3(0, cut.Y - 0.44f, cut.Edge))], static _ => new(0.006f, 0.010f), 4, up: Vector3.UnitZ);
        return InFist(runes.Double().Paint(ember).Add(edge.Paint(Hot)));
    }

    /// <summary>The cleaver's outline from its heel to its tip.</summary>
    static readonly (float Y, float Back, float Edge)[] cuts = [(0.66f, -0.03f, 0.05f), (0.72f, -0.05f, 0.13f), (0.78f, -0.045f, 0.20f), (0.88f, -0.06f, 0.215f), (0.99f, -0.06f, 0.24f), (1.00f, -0.06f, 0.205f), (1.03f, -0.06f, 0.245f), (1.16f, -0.075f, 0.27f),
        (1.28f, -0.10f, 0.265f), (1.37f, -0.15f, 0.22f), (1.45f, -0.10f, 0.14f), (1.53f, -0.02f, 0.04f), (1.56f, 0.005f, 0.010f)];

    /// <summary>A blade as long as a man and as wide as his breast, notched by other blades, in a dragon's mouth.</summary>
    MeshSketch Cleaver()
    {
        var blade = MeshSketch.Loft([.. cuts.Select(cut => new Vector3[] { new(0, cut.Y, cut.Edge), new(0.017f, cut.Y, float.Lerp(cut.Back, cut.Edge, 0.62f)), new(0.022f, cut.Y, cut.Back), new(-0.022f, cut.Y, cut.Back), new(-0.017f, cut.Y, float.Lerp(cut.Back, cut.Edge, 0.62f)) })])
            .Smooth(20).Wear(Pattern.Metal, dyes[Steel]);

        // It is black as it came out of the fire; only where it cuts has it been ground.
        for (var i = 0; i < blade.Corners.Length; i += 3)
        {
            var triangle = blade.Corners.Slice(i, 3);
            var isGround = triangle[0].Position.X == 0 || triangle[1].Position.X == 0 || triangle[2].Position.X == 0;
            foreach (ref var corner in triangle) corner.Color = (isGround ? dyes[White] : look.Metal * new Color(0.55f, 0.55f, 0.55f)).WithAlpha(0.15f);
        }
        foreach (var (y, z) in new[] { (0.80f, -0.045f), (0.93f, -0.06f), (1.06f, -0.065f) })
            blade.Add(MeshSketch.Tube(MeshSketch.Ring(default, 0.026f, 0.026f, 9).Append(new(0, 0, -0.026f)).Select(point => new Vector3(0, y + point.X, z - 0.016f + point.Z)).ToArray(), _ => new(0.006f), 4).Wear(Pattern.Metal, look.Trim));
        return blade.Add(MeshSketch.Lathe([new(0.020f, 0.56f), new(0.050f, 0.60f), new(0.042f, 0.66f), new(0.062f, 0.73f), new(0.030f, 0.76f)], 8).Scale(0.8f, 1, 1.3f).Wear(Pattern.Metal, look.Trim))
            .Move(0, -0.44f, 0).Add(Grip());

        // Two fists long, and a skull-sized knob against the weight of the blade.
        MeshSketch Grip() => MeshSketch.Cylinder(0.019f, 0.42f, 8).Move(0, -0.26f, 0).Wear(Pattern.Grip, dyes[Black])
            .Add(MeshSketch.Lathe([new(0.012f, -0.36f), new(0.040f, -0.34f), new(0.046f, -0.29f), new(0.022f, -0.25f)], 8).Wear(Pattern.Metal, look.Trim));
    }
}
