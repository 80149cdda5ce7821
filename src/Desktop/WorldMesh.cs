using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A piece of a mesh on the graphics card.</summary>
sealed unsafe class WorldMesh
{
    const int Byte = 0x1400, UnsignedShort = 0x1403;

    static int count;

    readonly uint vertexArray, vertices, triangles;
    readonly ConcurrentQueue<WorldMesh> orphans;
    readonly float pictureInMetre;

    public WorldMesh(Mesh mesh, MeshPiece piece, ConcurrentQueue<WorldMesh> orphans)
    {
        this.orphans = orphans;
        (Source, Part, Influences, IsSteep, Length) = (mesh, piece.Part, piece.Influences, piece.IsSteep, piece.Triangles.Count);
        pictureInMetre = piece.PictureInMetre;
        Bones = [.. piece.Bones];
        BindPoses = [.. piece.Bones.Select(bone => mesh.BindPoses[bone])];

        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        fixed (MeshCorner* data = CollectionsMarshal.AsSpan(piece.Corners))
            vertices = Rlgl.LoadVertexBuffer(data, piece.Corners.Count * sizeof(MeshCorner), false);
        Describe(0, 3, Rlgl.FLOAT, false, nameof(MeshCorner.Position));
        Describe(1, 3, Byte, true, nameof(MeshCorner.Normal));
        Describe(2, 2, Rlgl.FLOAT, false, nameof(MeshCorner.TexCoord));
        Describe(3, 2, UnsignedShort, true, nameof(MeshCorner.LightCoord));
        Describe(4, 4, Rlgl.UNSIGNED_BYTE, true, nameof(MeshCorner.Color));
        Describe(5, 4, Rlgl.UNSIGNED_BYTE, false, nameof(MeshCorner.Bones));
        Describe(6, 4, Rlgl.UNSIGNED_BYTE, true, nameof(MeshCorner.Weights));
        fixed (ushort* data = CollectionsMarshal.AsSpan(piece.Triangles))
            triangles = Rlgl.LoadVertexBufferElement(data, Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();

        static void Describe(uint place, int size, int type, bool isShare, string field)
        {
            Rlgl.SetVertexAttribute(place, size, type, isShare, sizeof(MeshCorner), (int)Marshal.OffsetOf<MeshCorner>(field));
            Rlgl.EnableVertexAttribute(place);
        }
    }

    ~WorldMesh() => orphans.Enqueue(this);

    /// <summary>Tells meshes apart when they are sorted.</summary>
    public int Number { get; } = ++count;

    /// <summary>A random number for the mesh: the sum of several tells apart which meshes they are.</summary>
    public long Mark { get; } = Random.Shared.NextInt64();

    public Mesh Source { get; }

    /// <summary>Which of the renderer's materials it is painted with.</summary>
    public int Part { get; }

    /// <summary>The mesh's bones that the piece follows, and the mesh's space seen from each; empty for a stiff mesh.</summary>
    public int[] Bones { get; }

    public Matrix4x4[] BindPoses { get; }

    /// <summary>How many bones a corner follows at most; 0 for a stiff mesh.</summary>
    public int Influences { get; }

    /// <summary>Whether some of the piece is too steep for anything but rock.</summary>
    public bool IsSteep { get; }

    int Length { get; }

    public int TriangleCount => Length / 3;

    /// <summary>How many pixels of a picture lie side by side on a metre of it, as a mean.</summary>
    public float PixelsInMetre(Texture picture) => pictureInMetre * MathF.Sqrt(picture.Width * picture.Height);

    public void Draw(int copies)
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArrayElementsInstanced(0, Length, null, copies);
    }

    /// <summary>Draws a single triangle, for the sake of its shader.</summary>
    public void Touch()
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArrayElementsInstanced(0, Math.Min(Length, 3), null, 1);
    }

    public void Unload()
    {
        GC.SuppressFinalize(this);
        Rlgl.UnloadVertexArray(vertexArray);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(triangles);
    }
}
