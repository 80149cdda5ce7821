namespace Vantor.Desktop;

/// <summary>
/// What shaders must know of each drawn copy of a mesh: its place on the light map, or the light that people stand in, and then, for each
/// bone that it follows, three rows of a matrix. Places are as seen from the camera's own. Shaders get them as plain values: a float
/// texture would hold more at once, but reading it costs many times as much where no graphics card helps.
/// </summary>
sealed class WorldRecords
{
    /// <summary>How many rows a shader takes at once. Every graphics card of the last ten years has room for 1024.</summary>
    public const int MostRows = 960;

    Vector4[] rows = new Vector4[1 << 14];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>The length of one copy's record.</summary>
    public static int LengthFor(WorldMesh mesh) => 1 + 3 * Math.Max(mesh.Bones.Length, 1);

    public ReadOnlySpan<Vector4> Rows(int first, int count) => rows.AsSpan(first, count);

    /// <param name="light">What people stand in; none where all is lit alike.</param>
    public void Add(in WorldItem item, SceneObject camera, GroundLight? light)
    {
        var (mesh, renderer) = (item.Mesh!, item.Renderer);
        var length = LengthFor(mesh);
        if (Count + length > rows.Length) Array.Resize(ref rows, rows.Length * 2);
        var record = rows.AsSpan(Count, length);
        Count += length;

        if (renderer is not SkinnedRenderer skinned)
        {
            record[0] = renderer.LightMapPlace;
            Write(record[1..], renderer.Object.MatrixAround(camera));
            return;
        }
        record[0] = light?.At((skinned.RootBone.Exists() ? skinned.RootBone : skinned.Object).Position) ?? Vector4.One;
        var bones = item.Bones ?? skinned.Bones;
        for (var i = 0; i < mesh.Bones.Length; i++)
        {
            var bone = mesh.Bones[i] < bones.Count ? bones[mesh.Bones[i]] : null;
            if (bone.Exists()) Write(record[(1 + i * 3)..], mesh.BindPoses[i] * bone.MatrixAround(camera));
            else record.Slice(1 + i * 3, 3).Clear();             // what followed it shrinks to nothing
        }
    }

    static void Write(Span<Vector4> rows, in Matrix4x4 matrix)
    {
        var columns = Matrix4x4.Transpose(matrix);
        (rows[0], rows[1], rows[2]) = (columns.X, columns.Y, columns.Z);
    }
}
