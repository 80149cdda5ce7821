using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What shaders must know of each drawn copy of a mesh, in one float texture: its place on the light map and then, for
/// each bone that it follows, three rows of a matrix. Places are as seen from the camera's own.
/// </summary>
sealed unsafe class WorldRecords : IDisposable
{
    const int Width = 1024;

    Vector4[] data = new Vector4[Width * 16];
    int uploadedRows, count;

    public uint Texture { get; private set; }

    public int Count => count;

    public void Clear() => count = 0;

    /// <summary>The length of one copy's record.</summary>
    public static int LengthFor(WorldMesh mesh) => 1 + 3 * Math.Max(mesh.Bones.Length, 1);

    public void Add(WorldMesh mesh, Renderer renderer, SceneObject camera)
    {
        var length = LengthFor(mesh);
        if (count + length > data.Length) Array.Resize(ref data, data.Length * 2);
        var record = data.AsSpan(count, length);
        count += length;

        record[0] = renderer.LightMapPlace;
        if (renderer is not SkinnedRenderer skinned)
        {
            Write(record[1..], renderer.Object.MatrixAround(camera));
            return;
        }
        for (var i = 0; i < mesh.Bones.Length; i++)
        {
            var bone = mesh.Bones[i] < skinned.Bones.Count ? skinned.Bones[mesh.Bones[i]] : null;
            if (bone.Exists()) Write(record[(1 + i * 3)..], mesh.BindPoses[i] * bone.MatrixAround(camera));
            else record.Slice(1 + i * 3, 3).Clear();             // what followed it shrinks to nothing
        }
    }

    static void Write(Span<Vector4> rows, in Matrix4x4 matrix)
    {
        rows[0] = new(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
        rows[1] = new(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
        rows[2] = new(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
    }

    /// <summary>Hands all records over to the graphics card.</summary>
    public void Upload()
    {
        var rows = (count + Width - 1) / Width;
        if (rows > uploadedRows)
        {
            if (Texture != 0) Rlgl.UnloadTexture(Texture);
            uploadedRows = data.Length / Width;
            fixed (Vector4* all = data) Texture = Rlgl.LoadTexture(all, Width, uploadedRows, PixelFormat.UncompressedR32G32B32A32, 1);
        }
        else if (rows > 0)
        {
            fixed (Vector4* all = data) Rlgl.UpdateTexture(Texture, 0, 0, Width, rows, PixelFormat.UncompressedR32G32B32A32, all);
        }
    }

    public void Dispose()
    {
        if (Texture != 0) Rlgl.UnloadTexture(Texture);
    }
}
