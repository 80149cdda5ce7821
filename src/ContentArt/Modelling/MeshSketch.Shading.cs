using System.Runtime.InteropServices;
using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    /// <summary>Gives each triangle a flat shading of its own.</summary>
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
        for (var face = 0; face < faces.Length; face++) faces[face] = FaceNormal(face * 3).Normalized();

        // The corners at one place are linked from the first one to the last.
        var (meetings, next) = (new Dictionary<(int, int, int), (int First, int Last)>(), new int[corners.Count]);
        for (var i = 0; i < next.Length; i++)
        {
            next[i] = -1;
            ref var meeting = ref CollectionsMarshal.GetValueRefOrAddDefault(meetings, Place(corners[i].Position), out var isKnown);
            if (isKnown) next[meeting.Last] = i;
            meeting = (isKnown ? meeting.First : i, i);
        }

        var (angles, limit) = (new float[next.Length], MathF.Cos(edgeAngle * MathF.PI / 180));
        for (var i = 0; i < angles.Length; i++) angles[i] = Angle(i);
        var all = Corners;
        foreach (var (first, _) in meetings.Values)
            for (var corner = first; corner >= 0; corner = next[corner])
            {
                var (own, sum) = (faces[corner / 3], Vector3.Zero);
                for (var other = first; other >= 0; other = next[other])
                    if (Vector3.Dot(own, faces[other / 3]) >= limit) sum += faces[other / 3] * angles[other];
                all[corner].Normal = sum == Vector3.Zero ? own : sum.Normalized();
            }
        return this;
    }

    /// <summary>Corners closer than a tenth of a millimetre are one place.</summary>
    internal static (int, int, int) Place(Vector3 position) => (
        (int)MathF.Round(position.X * 1e4f), (int)MathF.Round(position.Y * 1e4f), (int)MathF.Round(position.Z * 1e4f));

    Vector3 FaceNormal(int first) => Vector3.Cross(
        corners[first + 1].Position - corners[first].Position, corners[first + 2].Position - corners[first].Position) * 1e4f;

    /// <summary>The angle of a triangle at a corner, which is its weight in the normal there, however the surface is cut up.</summary>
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
    /// <paramref name="reach"/> metres.
    /// </summary>
    /// <param name="obstacles">The triangles that throw shade, if not those of the sketch alone.</param>
    public MeshSketch Occlude(float reach, float strength = 0.6f, int rays = 48, RayTree? obstacles = null)
    {
        obstacles ??= new RayTree(this);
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
