using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The rock of cranes: a mountain with a pagoda on its shoulder, and a waterfall towards +z.</summary>
static class CraneRock
{
    /// <summary>Metres from its foot to the pool into which the water falls.</summary>
    public const float Pool = 1;

    const float Shoulder = 45;

    static MeshSketch Stone(int triangles) => new Massif(5)
        .Add(-8, -12, 96, 12, crown: 1.5f, lean: -4).Add(17, -15, 78, 11, crown: 1.2f, lean: 4)
        .Add(-27, -8, 68, 9.5f, crown: 1.4f, lean: -4)
        .Add(-38, -1, 45, 7.5f, crown: 1).Add(-48, 3, 25, 7, crown: 0.7f).Add(35, -8, 55, 8.5f, crown: 1.2f, lean: 2)
        .Add(46, -3, 34, 7.5f, crown: 0.9f).Add(55, 2, 15, 7, crown: 0.6f)
        .Add(5, -5, 60, 8.5f, crown: 0).Add(5, 6, 35, 9.5f, crown: 0).Add(3, 17, 14, 14, crown: 0)
        .Add(-14, 7, 48, 5.5f, crown: 1.1f, lean: -1).Add(-21, 15, 21, 6, crown: 0.8f)
        .Add(21, 4, Shoulder, 7.5f, crown: 0).Add(24, 15, 18, 6.5f, crown: 0.6f)
        .Hollow(new(-24, 7, 20), new(4.5f, 6, 9)).Hollow(new(-26, 42, 1), new(3, 4, 7))
        .Make(triangles, 0.8f);

    /// <param name="triangles">The number of its stone's triangles; less grows on it when there are few.</param>
    public static MeshSketch Make(Surface fall, int triangles)
    {
        var rock = Stone(triangles);
        var water = new Cascade(new(rock), Pool)
            .Fall(4.5f, 8, 60).Fall(4, 3, 60).Fall(-3, 3, 35).Fall(12, 3.4f, 35).Fall(-12, 2, 14);
        return Massif.Overgrow(rock, triangles / 9000f)
            .Add(Landmark.Pagoda(5).Scale(0.8f).Move(21, Shoulder - 0.4f, 4)).Occlude(9, 0.62f).Add(water.Make(fall));
    }
}
