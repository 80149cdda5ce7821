using System.Runtime.InteropServices;
using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Triangles in the making. Every operation changes the sketch itself and returns it, so that they chain:
/// <c>MeshSketch.Tube(path, 0.1f).Paint(bark).Add(crown).Occlude()</c>. Models stand in a right-handed space, in metres, y up,
/// and face +z: their left hand points along +x. Triangles are counter-clockwise seen from outside.
/// </summary>
public sealed partial class MeshSketch
{
    readonly List<Corner> corners = [];
    readonly List<Surface> surfaces = [];

    /// <summary>The corners of all triangles, three for each.</summary>
    public Span<Corner> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>The surfaces of all triangles, one for each.</summary>
    public IReadOnlyList<Surface> Surfaces => surfaces;

    public int TriangleCount => surfaces.Count;

    public Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (ref var corner in Corners) bounds = bounds.With(corner.Position);
            return bounds;
        }
    }

    public MeshSketch Triangle(in Corner a, in Corner b, in Corner c, Surface? surface = null)
    {
        if (a.Position == b.Position || b.Position == c.Position || c.Position == a.Position) return this;
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        surfaces.Add(surface ?? Surface.Plain);
        return this;
    }

    public MeshSketch Quad(in Corner a, in Corner b, in Corner c, in Corner d) => Triangle(a, b, c).Triangle(a, c, d);

    public MeshSketch Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Quad(
        new Corner(a) { TexCoord = new(0, 1) }, new Corner(b) { TexCoord = new(1, 1) },
        new Corner(c) { TexCoord = new(1, 0) }, new Corner(d) { TexCoord = new(0, 0) });

    /// <summary>Takes over a copy of another sketch's triangles.</summary>
    public MeshSketch Add(MeshSketch other)
    {
        corners.AddRange(other.corners);
        surfaces.AddRange(other.surfaces);
        return this;
    }

    public MeshSketch Copy() => new MeshSketch().Add(this);

    public static MeshSketch Of(IEnumerable<MeshSketch> parts)
    {
        var whole = new MeshSketch();
        foreach (var part in parts) whole.Add(part);
        return whole;
    }

    /// <summary>The mesh with fewer triangles, for those who see it from afar.</summary>
    /// <param name="tolerance">Metres by which the surface may stray.</param>
    /// <param name="give">How far the mesh strays where bones part.</param>
    public MeshSketch Coarse(float tolerance, float give = Coarsening.Cloth) => new Coarsening(this, give).Within(tolerance);

    /// <summary>Metres by which this mesh may stray from the sketch that it is a simpler look of.</summary>
    public float Tolerance { get; internal init; }

    /// <summary>
    /// The mesh that the game draws in place of this one wherever that makes no difference of a pixel; null for a sketch of details alone.
    /// </summary>
    public MeshSketch? Simpler { get; private set; }

    /// <summary>Makes the simpler looks for distances of about 11, 18 and 25 metres. The sketch must be finished, and have one surface.</summary>
    public MeshSketch Simplify()
    {
        if (surfaces.Exists(surface => surface != surfaces[0])) throw new InvalidOperationException("Which material is which would be lost");
        var (coarsening, last) = (new Coarsening(WithoutDetails()), this);
        foreach (var tolerance in new[] { 0.0205f, 0.029f, 0.04f })
            // A look with nearly as many triangles is not worth its bytes.
            if (coarsening.Within(tolerance) is var simpler && simpler.TriangleCount <= 0.75f * last.TriangleCount)
                last = last.Simpler = simpler;
        return this;
    }

    /// <summary>A copy in other colours, with all its simpler looks.</summary>
    public MeshSketch Dyed(Func<Corner, Color> color) =>
        new MeshSketch { Tolerance = Tolerance, Simpler = Simpler?.Dyed(color) }.Add(this).Paint(color);

    /// <summary>A copy of the triangles with some surfaces only.</summary>
    public MeshSketch Where(Func<Surface, bool> isWanted)
    {
        var part = new MeshSketch();
        for (var i = 0; i < corners.Count; i += 3)
            if (isWanted(surfaces[i / 3])) part.Triangle(corners[i], corners[i + 1], corners[i + 2], surfaces[i / 3]);
        return part;
    }

    MeshSketch WithoutDetails()
    {
        var rest = new MeshSketch();
        for (var i = 0; i < corners.Count; i += 3)
            if (!corners[i].IsFine) rest.Triangle(corners[i], corners[i + 1], corners[i + 2], surfaces[i / 3]);
        return rest;
    }

    /// <summary>Marks all triangles as a detail that simpler looks leave out.</summary>
    public MeshSketch Fine()
    {
        foreach (ref var corner in Corners) corner.IsFine = true;
        return this;
    }

    /// <summary>Paints all triangles with a surface.</summary>
    public MeshSketch Cover(Surface surface)
    {
        CollectionsMarshal.AsSpan(surfaces).Fill(surface);
        return this;
    }

    /// <summary>Exchanges each surface for another one.</summary>
    public MeshSketch Cover(Func<Surface, Surface> exchange)
    {
        foreach (ref var surface in CollectionsMarshal.AsSpan(surfaces)) surface = exchange(surface);
        return this;
    }

    public MeshSketch Paint(Color color)
    {
        foreach (ref var corner in Corners) corner.Color = color;
        return this;
    }

    public MeshSketch Paint(Func<Corner, Color> color)
    {
        foreach (ref var corner in Corners) corner.Color = color(corner);
        return this;
    }

    public MeshSketch Texture(Func<Corner, Vector2> place)
    {
        foreach (ref var corner in Corners) corner.TexCoord = place(corner);
        return this;
    }

    public MeshSketch Bind(int bone)
    {
        foreach (ref var corner in Corners) corner.Bones = BoneShares.Of(bone);
        return this;
    }

    public MeshSketch Bind(Func<Vector3, BoneShares> bones)
    {
        foreach (ref var corner in Corners) corner.Bones = bones(corner.Position);
        return this;
    }

    public MeshSketch Move(float x, float y, float z) => Transform(Matrix4x4.CreateTranslation(x, y, z));

    public MeshSketch Move(Vector3 by) => Transform(Matrix4x4.CreateTranslation(by));

    /// <summary>Turns about an axis through the origin, counter-clockwise seen from the axis' tip.</summary>
    public MeshSketch Turn(Vector3 axis, float degrees) =>
        Transform(Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * MathF.PI / 180));

    public MeshSketch Scale(float by) => Transform(Matrix4x4.CreateScale(by));

    public MeshSketch Scale(float x, float y, float z) => Transform(Matrix4x4.CreateScale(x, y, z));

    public MeshSketch Transform(Matrix4x4 matrix)
    {
        if (!Matrix4x4.Invert(matrix, out var inverse)) throw new ArgumentException("The sketch would become flat");
        var normals = Matrix4x4.Transpose(inverse);
        foreach (ref var corner in Corners)
        {
            corner.Position = Vector3.Transform(corner.Position, matrix);
            corner.Normal = Vector3.TransformNormal(corner.Normal, normals).Normalized();
        }
        return matrix.GetDeterminant() < 0 ? Flip() : this;
    }

    /// <summary>Moves every corner freely. Normals stay as they are: shade the sketch again afterwards.</summary>
    public MeshSketch Bend(Func<Vector3, Vector3> position)
    {
        foreach (ref var corner in Corners) corner.Position = position(corner.Position);
        return this;
    }

    /// <summary>Swaps left and right.</summary>
    public MeshSketch Mirror() => Scale(-1, 1, 1);

    /// <summary>Adds the mirror image of a sketch that shows only the left or the right half.</summary>
    public MeshSketch Double() => Add(Copy().Mirror());

    /// <summary>Turns the inside out, without touching the normals.</summary>
    public MeshSketch Flip()
    {
        var all = Corners;
        for (var i = 0; i < all.Length; i += 3) (all[i + 1], all[i + 2]) = (all[i + 2], all[i + 1]);
        return this;
    }

    /// <summary>Adds the back of every triangle, for cloth that is seen from both sides.</summary>
    public MeshSketch Line()
    {
        var back = Copy().Flip();
        foreach (ref var corner in back.Corners) corner.Normal = -corner.Normal;
        return Add(back);
    }
}
