using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    /// <summary>Gives each triangle its own flat look.</summary>
    public MeshSketch Flat()
    {
        var all = Corners;
        for (var i = 0; i < all.Length; i += 3)
            all[i].Normal = all[i + 1].Normal = all[i + 2].Normal = FaceNormal(i).Normalized();
        return this;
    }

    /// <summary>Rounds the shading over every edge that bends less than an angle; sharper ones stay edges.</summary>
    public MeshSketch Smooth(float edgeAngle)
    {
        var faces = new Vector3[TriangleCount];
        for (var face = 0; face < faces.Length; face++) faces[face] = FaceNormal(face * 3);

        var meetings = new Dictionary<(int, int, int), List<int>>();
        for (var i = 0; i < corners.Count; i++)
        {
            var place = Place(corners[i].Position);
            if (!meetings.TryGetValue(place, out var meeting)) meetings[place] = meeting = [];
            meeting.Add(i);
        }

        var all = Corners;
        var limit = MathF.Cos(edgeAngle * MathF.PI / 180);
        foreach (var meeting in meetings.Values)
            foreach (var corner in meeting)
            {
                var own = faces[corner / 3].Normalized();
                var sum = Vector3.Zero;
                foreach (var other in meeting)
                {
                    var normal = faces[other / 3].Normalized();
                    if (Vector3.Dot(own, normal) >= limit) sum += normal * Angle(other);
                }
                all[corner].Normal = sum == Vector3.Zero ? own : sum.Normalized();
            }
        return this;
    }

    /// <summary>Corners closer than a tenth of a millimetre are one place.</summary>
    internal static (int, int, int) Place(Vector3 position) => (
        (int)MathF.Round(position.X * 1e4f), (int)MathF.Round(position.Y * 1e4f), (int)MathF.Round(position.Z * 1e4f));

    Vector3 FaceNormal(int first) => Vector3.Cross(
        corners[first + 1].Position - corners[first].Position, corners[first + 2].Position - corners[first].Position) * 1e4f;

    /// <summary>The angle of a triangle at a corner: its say in the normal there, however the surface is cut up.</summary>
    float Angle(int corner)
    {
        var first = corner / 3 * 3;
        var here = corners[corner].Position;
        var a = (corners[first + (corner + 1) % 3].Position - here).Normalized();
        var b = (corners[first + (corner + 2) % 3].Position - here).Normalized();
        return MathF.Acos(Math.Clamp(Vector3.Dot(a, b), -1, 1));
    }

    /// <summary>
    /// Darkens corners that see little of the sky around them: folds, undersides, the ground under a wall. Rays reach
    /// <paramref name="reach"/> metres; <paramref name="others"/> throw shade without getting any.
    /// </summary>
    public MeshSketch Occlude(float reach, float strength = 0.6f, int rays = 48, MeshSketch? others = null)
    {
        var obstacles = new RayTree(others is null ? this : Copy().Add(others));
        var open = new Dictionary<(Vector3, Vector3), float>();
        foreach (ref var corner in Corners) open[(corner.Position, corner.Normal)] = 1;

        var spots = open.Keys.ToArray();
        var shares = new float[spots.Length];
        Parallel.For(0, spots.Length, i =>
            shares[i] = obstacles.OpenShare(spots[i].Item1 + spots[i].Item2 * (reach * 0.01f), spots[i].Item2, reach, rays));
        for (var i = 0; i < spots.Length; i++) open[spots[i]] = shares[i];

        foreach (ref var corner in Corners)
        {
            var light = 1 - strength * (1 - open[(corner.Position, corner.Normal)]);
            corner.Color = new(corner.Color.R * light, corner.Color.G * light, corner.Color.B * light, corner.Color.A);
        }
        return this;
    }
}
