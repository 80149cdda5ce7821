/*
 * Builds a snowy mountain with pagodas on its ledges, falling water, icicles and strings of
 * lanterns, all as one mesh. Make raises the rock first, lets the water run over it, and then adds
 * to the overgrown rock in a fixed order, as shading must come before whatever glows or flows. The
 * tables of halls and ropes hold finished positions that repeat the heights of the rock, so a
 * ledge, its hall and its ropes have to be changed together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A temple in a mountain of snow and ice, with lit windows and ropes with lanterns, and a waterfall towards +z.</summary>
static class SkyTemple
{
    const float Court = 50;

    static readonly Color deepIce = new(0.26f, 0.52f, 0.74f), ice = new(0.56f, 0.76f, 0.94f), rime = new(0.86f, 0.94f, 1);

    static readonly Color stone = new(0.90f, 0.94f, 1), rope = new(0.24f, 0.18f, 0.18f), lantern = new(1, 0.62f, 0.24f),
        window = new(1, 0.72f, 0.34f);

    /// <summary>The place of each hall, its storeys, its size, and the degrees by which it is turned.</summary>
    static readonly (Vector3 At, int Storeys, float Size, float Turn)[] halls =
    [
        (new(-3, Court, 1), 7, 1.55f, 0), (new(-25, 33, 9), 4, 1.05f, 12), (new(27, 38, 6), 4, 1.1f, -14),
        (new(-40, 16, 17), 3, 0.95f, 20), (new(36, 17, 18), 3, 1, -16),
    ];

    /// <summary>Ropes with lanterns, from hall to hall and down to the ice.</summary>
    static readonly (Vector3 From, Vector3 To)[] ropes =
    [
        (new(-10, Court + 8, 9), new(-22, 33 + 11, 13)), (new(4, Court + 8, 9), new(24, 38 + 11, 10)),
            (new(-28, 33 + 4, 14), new(-39, 16 + 9, 21)),
        (new(29, 38 + 4, 11), new(36, 17 + 10, 22)), (new(-37, 16 + 4, 22), new(-30, 4, 42)), (new(34, 17 + 4, 23), new(30, 4, 42)),
    ];

    /// <summary>The places of its light, before each storey.</summary>
    public static IEnumerable<Vector3> Lamps => halls.SelectMany(static hall => Enumerable.Range(0, hall.Storeys)
        .Select(storey => hall.At + new Vector3(0, 2.4f + 3.4f * storey, 4.6f - 0.37f * storey) * hall.Size));

    public static MeshSketch Make(Surface fall, int triangles)
    {
        // The columns with crown 0 carry the halls and have their heights: Court, 33, 38, 16 and
        // 17.
        var rock = new Massif(12)
            .Add(-13, -17, 108, 12, crown: 1.7f, lean: -5).Add(17, -19, 90, 11, crown: 1.5f, lean: 5)
                .Add(-33, -11, 74, 10, crown: 1.5f, lean: -5)
            .Add(39, -12, 64, 9.5f, crown: 1.4f, lean: 4).Add(-51, -3, 44, 8.5f, crown: 1.2f, lean: -2)
                .Add(54, -4, 38, 8, crown: 1.1f, lean: 2)
            .Add(-62, 4, 19, 8, crown: 0.7f).Add(64, 3, 17, 8, crown: 0.7f)
            .Add(-3, -1, Court, 14.5f, crown: 0).Add(-25, 8, 33, 9.5f, crown: 0).Add(27, 5, 38, 9.5f, crown: 0)
            .Add(-40, 16, 16, 9, crown: 0).Add(36, 17, 17, 9.5f, crown: 0).Add(11, 11, 27, 6, crown: 0.2f).Add(-8, 18, 13, 9, crown: 0.3f)
            .Make(triangles, 0.8f);
        var water = new Cascade(new(rock), 0.2f).Fall(10.5f, 5, Court - 2).Fall(-12, 2.6f, Court - 6).Fall(17, 2.4f, 26);
        var temple = Massif.Overgrow(rock, triangles / 9000f, isSnowy: true);
        // Hall and base overlap on purpose: the hall is sunk by 0.5 while the base rises to 0.5 in
        // its middle and reaches 3 down into the rock, so no gap shows on uneven ground.
        foreach (var (at, storeys, size, turn) in halls)
            temple.Add(Hall(storeys).Scale(size).Turn(Vector3.UnitY, turn).Move(at - new Vector3(0, 0.5f, 0)))
                .Add(MeshSketch.Lathe([new(7.4f * size, -3), new(7.2f * size, 0), new(6.4f * size, 0.4f), new(0, 0.5f)], 12).Smooth(40)
                    .Of(Stuff.Plaster, stone).Move(at));
        var spring = water.Make(fall).Paint(static corner => corner.Color with { R = 0.45f * corner.Color.R });
        // Occlude runs before the ice and the water are added, so it darkens rock and halls only.
        // Icicles reads the corners of the finished spring.
        temple.Occlude(9, 0.55f).Add(Icicles(spring)).Add(spring);
        foreach (var (from, to) in ropes) Hang(temple, from, to);
        return temple;
    }

    /// <summary>The ice beside the spring, which hangs from every ledge.</summary>
    static MeshSketch Icicles(MeshSketch spring)
    {
        var (icicles, chance) = (new MeshSketch(), new Random(8));
        foreach (var corner in spring.Corners.ToArray())
        {
            // About one corner in twelve gets an icicle, and none below 7 m. Low corners draw no
            // random number, so moving this limit changes all icicles that follow.
            if (corner.Position.Y < 7 || chance.Next(12) > 0) continue;
            // The product of two random numbers favours short ones: lengths go from 2.5 to 10.5
            // but average 4.5.
            var (long_, thick) = (2.5f + 8 * chance.NextSingle() * chance.NextSingle(), 0.18f + 0.26f * chance.NextSingle());
            // The icicle hangs from the origin while it is painted, because its colours go by
            // height below its root; only then is it moved to its corner.
            icicles.Add(MeshSketch.Lathe([new(0.05f, -long_), new(0.5f * thick, -0.55f * long_), new(thick, -0.1f * long_),
                new(0.3f * thick, 0.4f)], 4).Smooth(60)
                .Paint(part => Color.Lerp(Color.Lerp(deepIce, ice, 0.5f + 0.5f * part.Normal.X), rime,
                    Ease.Step(-0.25f * long_, 0.3f, part.Position.Y)))
                .Move(corner.Position + new Vector3(3.4f * (chance.NextSingle() - 0.5f), 0, 0.3f)));
        }
        return icicles.Texture(static _ => StuffStrips.Plain).Cover(Grotto.Shining);
    }

    /// <summary>A hall without lattices in its windows, as it is seen from far away.</summary>
    static MeshSketch Hall(int storeys)
    {
        var hall = Landmark.Pagoda(storeys, hasLight: true);
        // Three corners in a row make a triangle, so i / 3 finds its surface. Shining triangles
        // are the windows; they lose their texture and take one plain colour.
        for (var i = 0; i < hall.Corners.Length; i++)
            if (hall.Surfaces[i / 3] == Grotto.Shining)
                (hall.Corners[i].TexCoord, hall.Corners[i].Color) = (StuffStrips.Plain, window);
        return hall;
    }

    static void Hang(MeshSketch temple, Vector3 from, Vector3 to)
    {
        var (count, sag) = ((int)(Vector3.Distance(from, to) / 2.4f), 0.14f * Vector3.Distance(from, to));
        // 4 * share * (1 - share) is 0 at both ends and 1 in the middle, so the rope keeps its
        // ends and hangs lowest by the whole sag.
        Vector3 At(float share) => Vector3.Lerp(from, to, share) - new Vector3(0, 4 * sag * share * (1 - share), 0);
        temple.Add(MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(i => At(i / 8f))], 0.09f, 3).Of(Stuff.Plain, rope));
        // Both ends stay bare, and a rope shorter than 4.8 gets no lantern. The first rope is 18.9
        // long, which gives a count of 7 and so 6 lanterns.
        for (var i = 1; i < count; i++)
            temple.Add(MeshSketch.Sphere(0.62f, 7, 4).Scale(1, 1.15f, 1).Move(At((float)i / count) - new Vector3(0, 0.8f, 0))
                .Of(Stuff.Plain, lantern).Cover(Grotto.Shining));
    }
}
