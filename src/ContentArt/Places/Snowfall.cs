using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Lays deep snow on houses and stones: on each face that looks up into the open sky, with a round edge. From below one sees how thick it is.
/// </summary>
static class Snowfall
{
    /// <summary>The least share by which a face must look up to keep its snow.</summary>
    const float Flattest = 0.50f;

    static readonly Color lit = new(1.02f, 1.04f, 1.08f), below = new(0.66f, 0.78f, 0.98f);

    /// <param name="deep">Metres of snow.</param>
    /// <param name="on">The surface that snow stays on; other parts of the model have none.</param>
    public static MeshSketch Cover(MeshSketch model, float deep, Surface on)
    {
        var (sky, corners, noise) = (new RayTree(model), model.Corners.ToArray(), new Noise(5));
        var faces = new List<int>();
        var edges = new HashSet<((int, int, int) From, (int, int, int) To)>();
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i].Position, corners[i + 1].Position, corners[i + 2].Position);
            var across = Vector3.Cross(b - a, c - a);
            if (model.Surfaces[i / 3] != on || across.Length() < deep * deep || Vector3.Normalize(across).Y < Flattest) continue;
            if (sky.IsBlocked((a + b + c) / 3 + new Vector3(0.001f, 0.05f, 0.001f), Vector3.Normalize(new(0.01f, 1, 0.01f)), 60)) continue;
            faces.Add(i);
            for (var side = 0; side < 3; side++) edges.Add((Key(i + side), Key(i + (side + 1) % 3)));
        }
        var rims = new HashSet<(int, int, int)>();                               // where the snow ends, it is round
        foreach (var (from, to) in edges)
            if (!edges.Contains((to, from))) rims.UnionWith([from, to]);

        var snow = new MeshSketch();
        foreach (var i in faces)
        {
            snow.Triangle(new(Top(i)), new(Top(i + 1)), new(Top(i + 2)));
            for (var side = 0; side < 3; side++)
            {
                var (from, to) = (i + side, i + (side + 1) % 3);
                if (!edges.Contains((Key(to), Key(from))))
                    snow.Quad(new Corner(corners[from].Position), new(corners[to].Position), new(Top(to)), new(Top(from)));
            }
        }
        if (snow.TriangleCount == 0) return model;
        snow.Smooth(75).Of(Stuff.Plain).Paint(static corner => Color.Lerp(below, lit, Ease.Step(-0.1f, 0.7f, corner.Normal.Y)));
        return model.Add(snow);

        (int, int, int) Key(int corner) => MeshSketch.Place(corners[corner].Position);

        Vector3 Top(int corner)
        {
            var at = corners[corner].Position;
            return at + new Vector3(0, deep * (rims.Contains(Key(corner)) ? 0.62f : 1) * (1 + 0.5f * noise.At(at.X / 0.9f + at.Y, at.Z / 0.9f)), 0);
        }
    }
}
