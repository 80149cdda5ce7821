using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The triangles of one material of a mesh on the graphics card. It knows only the bones that these triangles follow:
/// a hat needs one of fifty.
/// </summary>
sealed unsafe class WorldMesh
{
    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector3 Position;
        public uint Normal;
        public Vector2 TexCoord;
        public uint LightCoord, Color, Bones, Weights;
    }

    public const int MostInfluences = 4;

    /// <summary>The height of a normal of length 1 below which ground begins to be rock.</summary>
    const float SteepestMeadow = 0.9f;

    /// <summary>How freely cloth and hair move with the bones that swing them, from 0 to 1 at the hem.</summary>
    static readonly Dictionary<string, float> looseBones = new()
    {
        ["Cape 1"] = 0.10f, ["Cape 2"] = 0.55f, ["Cape 3"] = 1, ["Hair 2"] = 0.45f, ["Sash Back 1"] = 0.25f, ["Sash Back 2"] = 0.60f,
    };

    const int Byte = 0x1400, UnsignedShort = 0x1403;
    const int MostVertices = ushort.MaxValue;

    static int count;

    readonly uint vertexArray, vertices, triangles;
    readonly ConcurrentQueue<WorldMesh> orphans;

    WorldMesh(Mesh mesh, int part, List<Vertex> corners, List<ushort> indexes, List<int> bones, int influences, ConcurrentQueue<WorldMesh> orphans)
    {
        this.orphans = orphans;
        (Source, Part, Influences, Length) = (mesh, part, influences, indexes.Count);
        Bones = [.. bones];
        BindPoses = [.. bones.Select(bone => mesh.BindPoses[bone])];
        IsSteep = corners.Exists(static corner => (sbyte)(corner.Normal >> 8) < SteepestMeadow * sbyte.MaxValue);

        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        fixed (Vertex* data = CollectionsMarshal.AsSpan(corners)) vertices = Rlgl.LoadVertexBuffer(data, corners.Count * sizeof(Vertex), false);
        Describe(0, 3, Rlgl.FLOAT, false, nameof(Vertex.Position));
        Describe(1, 3, Byte, true, nameof(Vertex.Normal));
        Describe(2, 2, Rlgl.FLOAT, false, nameof(Vertex.TexCoord));
        Describe(3, 2, UnsignedShort, true, nameof(Vertex.LightCoord));
        Describe(4, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Vertex.Color));
        Describe(5, 4, Rlgl.UNSIGNED_BYTE, false, nameof(Vertex.Bones));
        Describe(6, 4, Rlgl.UNSIGNED_BYTE, true, nameof(Vertex.Weights));
        fixed (ushort* data = CollectionsMarshal.AsSpan(indexes)) triangles =
            Rlgl.LoadVertexBufferElement(data, indexes.Count * sizeof(ushort), false);
        Rlgl.DisableVertexArray();

        static void Describe(uint place, int size, int type, bool isShare, string field)
        {
            Rlgl.SetVertexAttribute(place, size, type, isShare, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
            Rlgl.EnableVertexAttribute(place);
        }
    }

    ~WorldMesh() => orphans.Enqueue(this);

    /// <summary>Tells meshes apart when they are sorted.</summary>
    public int Number { get; } = ++count;

    /// <summary>The sum of several tells apart which meshes they are.</summary>
    public long Mark { get; } = Random.Shared.NextInt64();

    public Mesh Source { get; }

    /// <summary>Which of the renderer's materials it is painted with.</summary>
    public int Part { get; }

    /// <summary>The mesh's bones that it follows, and the mesh's space seen from each; empty for a stiff mesh.</summary>
    public int[] Bones { get; }

    public Matrix4x4[] BindPoses { get; }

    /// <summary>How many bones a corner follows at most; 0 for a stiff mesh.</summary>
    public int Influences { get; }

    /// <summary>Whether some of it is too steep for anything but rock.</summary>
    public bool IsSteep { get; }

    int Length { get; }

    public void Draw(int copies)
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArrayElementsInstanced(0, Length, null, copies);
    }

    public void Unload()
    {
        GC.SuppressFinalize(this);
        Rlgl.UnloadVertexArray(vertexArray);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(triangles);
    }

    /// <summary>Uploads a mesh: a piece for each material, or several where one has too many corners for short indexes.</summary>
    public static WorldMesh[] Upload(Mesh mesh, ConcurrentQueue<WorldMesh> orphans)
    {
        var pieces = new List<WorldMesh>();
        var looseness = Array.ConvertAll(mesh.BoneNames, LoosenessOf);
        for (var part = 0; part < Math.Max(mesh.Parts.Length, 1); part++)
        {
            var triangles = mesh.TrianglesOf(part);
            var (corners, indexes, bones) = (new List<Vertex>(mesh.Positions.Length), new List<ushort>(triangles.Length), new List<int>());
            var places = new Dictionary<int, ushort>(mesh.Positions.Length);
            var influences = 0;
            for (var i = 0; i < triangles.Length; i += 3)
            {
                if (triangles[i] == triangles[i + 1]) continue;              // no surface
                if (corners.Count > MostVertices - 3) Finish();
                foreach (var corner in triangles.Slice(i, 3))
                {
                    if (!places.TryGetValue(corner, out var place))
                    {
                        places[corner] = place = (ushort)corners.Count;
                        corners.Add(Pack(mesh, corner, looseness, bones, ref influences));
                    }
                    indexes.Add(place);
                }
            }
            Finish();

            void Finish()
            {
                if (indexes.Count > 0) pieces.Add(new(mesh, part, corners, indexes, bones, influences, orphans));
                corners.Clear();
                indexes.Clear();
                bones.Clear();
                places.Clear();
            }
        }
        return [.. pieces];
    }

    static Vertex Pack(Mesh mesh, int corner, float[] looseness, List<int> bones, ref int influences)
    {
        var vertex = new Vertex
        {
            Position = mesh.Positions[corner],
            Normal = PackNormal(corner < mesh.Normals.Length ? mesh.Normals[corner] : Vector3.UnitY),
            TexCoord = corner < mesh.TexCoords.Length ? mesh.TexCoords[corner] : default,
            LightCoord = corner < mesh.LightCoords.Length ? PackShares(mesh.LightCoords[corner]) : 0,
            Color = corner < mesh.Colors.Length ? mesh.Colors[corner] : uint.MaxValue,
            Weights = 255,
        };
        if (corner < mesh.BoneIndexes.Length)
        {
            PackBones(mesh, corner, bones, ref vertex, ref influences);
            vertex.LightCoord = PackShares(new(LoosenessAt(mesh, corner, looseness), 0));   // bodies have no light map
        }
        return vertex;
    }

    static float LoosenessAt(Mesh mesh, int corner, float[] looseness)
    {
        var ((a, b, c, d), shares) = (mesh.BoneIndexes[corner], mesh.BoneWeights[corner]);
        return Of(a) * shares.X + Of(b) * shares.Y + Of(c) * shares.Z + Of(d) * shares.W;

        float Of(int bone) => bone < looseness.Length ? looseness[bone] : 0;
    }

    static float LoosenessOf(string bone) => bone.StartsWith("Skirt ", StringComparison.Ordinal)
        ? bone[^1] switch { '1' => 0.05f, '2' => 0.45f, _ => 1 }
        : looseBones.GetValueOrDefault(bone);

    /// <summary>The strongest bones first, with shares that are bytes and add up to a whole.</summary>
    static void PackBones(Mesh mesh, int corner, List<int> bones, ref Vertex vertex, ref int influences)
    {
        var (a, b, c, d) = mesh.BoneIndexes[corner];
        var shares = mesh.BoneWeights[corner];
        Span<(float Share, int Bone)> all = [(shares.X, a), (shares.Y, b), (shares.Z, c), (shares.W, d)];
        all.Sort(static (one, other) => other.Share.CompareTo(one.Share));

        var left = 255;
        vertex.Weights = 0;
        for (var i = MostInfluences - 1; i >= 0; i--)
        {
            var share = i == 0 ? left : Math.Min(left, (int)(all[i].Share * 255 + 0.5f));
            if (share == 0) continue;
            left -= share;
            var place = bones.IndexOf(all[i].Bone);
            if (place < 0)
            {
                place = bones.Count;
                bones.Add(all[i].Bone);
            }
            vertex.Bones |= (uint)place << i * 8;
            vertex.Weights |= (uint)share << i * 8;
            influences = Math.Max(influences, i + 1);
        }
    }

    static uint PackNormal(Vector3 normal)
    {
        var bytes = normal.Normalized() * 127;
        return (byte)(sbyte)MathF.Round(bytes.X) | (uint)(byte)(sbyte)MathF.Round(bytes.Y) << 8 | (uint)(byte)(sbyte)MathF.Round(bytes.Z) << 16;
    }

    static uint PackShares(Vector2 place)
    {
        var shares = Vector2.Clamp(place, Vector2.Zero, Vector2.One) * ushort.MaxValue;
        return (uint)shares.X | (uint)shares.Y << 16;
    }
}
