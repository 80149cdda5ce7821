using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>A sword of light that great arts let fall. It is one long and stands in the ground on its point; transparent colours are hot.</summary>
/// <param name="shine">How hot its edges and its ridge are: at 1 they are white, below that they keep their colour.</param>
sealed class GreatSword(Color blade, Color edge, Color metal, float shine)
{
    public static readonly GreatSword
        Water = new(Dyes.Hex("1448B0"), Dyes.Hex("8AD4FF"), Dyes.Hex("C8A868"), 0.75f),
        Night = new(Dyes.Hex("34306C"), Dyes.Hex("B08CFF"), Dyes.Hex("8078B0"), 0.5f);

    /// <summary>Three shapes of swords, so that a host of them looks mixed: how wide each is, and how far it bends aside.</summary>
    public static readonly (float Wide, float Bent)[] Cuts = [(1.1f, 0), (1.9f, 0.17f), (0.8f, -0.05f)];

    /// <summary>How deep the point is in the ground, and how high the guard begins, in lengths of the sword.</summary>
    const float Depth = 0.10f, Guard = 0.68f;

    public MeshSketch Make(int cut)
    {
        var (wide, bent) = Cuts[cut];
        return Straight().Scale(wide, 1, 1).Bend(at => at with { X = at.X + bent * at.Y * at.Y });
    }

    Color Hot(float heat) => edge.WithAlpha(1 - heat * shine);

    MeshSketch Straight()
    {
        var sword = Blade();
        foreach (var side in new[] { -1, 1 })
            for (var feather = 0; feather < 4; feather++) sword.Add(Feather(feather).Scale(side, 1, 1));
        sword.Add(Part([(Guard - 0.045f, 0.004f, 0.012f), (Guard - 0.01f, 0.026f, 0.020f), (Guard + 0.025f, 0.015f, 0.015f)]).Paint(metal))
            .Add(MeshSketch.Sphere(1, 8, 6).Scale(0.009f, 0.014f, 0.024f).Move(0, Guard - 0.006f, 0).Paint(Hot(1)));

        // Its grip is wound with cord; a ring closes it.
        sword.Add(Part([.. Enumerable.Range(0, 17).Select(static turn =>
            (Guard + 0.02f + turn * 0.0095f, 0.0095f + 0.0022f * (turn % 2), 0.0095f + 0.0022f * (turn % 2)))])
            .Paint(blade * new Color(0.5f, 0.5f, 0.6f)));
        return sword.Add(MeshSketch.Tube([.. Enumerable.Range(0, 13).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            return new Vector3(0.021f * sin, Guard + 0.196f - 0.021f * cos, 0);
        })], static _ => new(0.0050f), 6).Smooth(80).Paint(metal)).Texture(static corner => new(-0.1f - corner.Position.Y * 0.24f, 0));
    }

    /// <summary>
    /// The blade: bright edges, dark flats and a line of light along its ridge. The flats are hollow and twisted, or all of one would flash white at
    /// once.
    /// </summary>
    MeshSketch Blade()
    {
        (float Aside, float Thick, Color Color)[] half =
        [
            (1, 0, Hot(1)), (0.80f, 0.22f, Hot(0.75f)), (0.76f, 0.26f, blade), (0.42f, 0.36f, blade), (0.20f, 0.85f, blade),
            (0, 1.05f, Hot(1)), (-0.20f, 0.85f, blade), (-0.42f, 0.36f, blade), (-0.76f, 0.26f, blade),
            (-0.80f, 0.22f, Hot(0.75f)), (-1, 0, Hot(1)),
        ];
        (float Aside, float Thick, Color Color)[] around =
            [.. half, .. half[1..^1].Reverse().Select(static point => point with { Thick = -point.Thick })];
        (float Height, float Wide)[] rings = [(-Depth, 0.002f), (0.02f, 0.028f), (0.12f, 0.036f), (0.34f, 0.032f), (0.55f, 0.034f), (Guard, 0.039f)];
        return MeshSketch.Loft([.. rings.Select((ring, i) =>
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.2f * (i % 2 * 2 - 1));
            return around.Select(point => new Vector3(point.Aside * ring.Wide, ring.Height, -point.Thick * 0.30f * ring.Wide))
                .Select(point => Vector3.Transform(point, turn)).ToArray();
        })])
            .Smooth(70).Paint(corner =>
                Color.Lerp(around[(int)MathF.Round(corner.TexCoord.X * around.Length) % around.Length].Color, Hot(0.65f),
                    0.8f * Ease.Step(0.30f, 0, corner.Position.Y)));
    }

    /// <summary>A feather of the guard, which is a pair of wings.</summary>
    MeshSketch Feather(int number)
    {
        var (length, drop) = (0.115f - 0.019f * number, 0.016f - 0.017f * number);
        Vector3[] path = [new(0.006f, Guard - 0.004f, 0), new(0.45f * length, Guard + 0.012f - 0.3f * drop, 0),
            new(0.85f * length, Guard + 0.004f - 1.2f * drop, 0), new(length, Guard + 0.028f - 2.2f * drop, 0)];
        var size = new Vector2(0.0080f + 0.0016f * number, 0.0115f);
        return MeshSketch.Tube(Tailor.Curve(path, 3), share => size * MathF.Pow(1.02f - share, 0.6f), 6, up: Vector3.UnitZ)
            .Smooth(80).Paint(corner => Color.Lerp(metal, Hot(0.8f), Ease.Step(0.55f, 1, corner.Position.X / length)));
    }

    /// <summary>A part that is wound around the sword's axis, with a width and a thickness at each height.</summary>
    static MeshSketch Part((float Height, float Wide, float Thick)[] rings) =>
        MeshSketch.Loft([.. rings.Select(ring => Enumerable.Range(0, 8).Select(corner =>
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 8);
            return new Vector3(cos * ring.Wide, ring.Height, -sin * ring.Thick);
        }).ToArray())]).Smooth(80);
}
