namespace Vantor.Desktop;

/// <summary>
/// The triangles of one material of a mesh, ready for the graphics card; several where one has too many corners for short indexes. It
/// knows only the bones that these triangles follow: a hat needs one of fifty.
/// </summary>
/// <param name="part">Which of the renderer's materials it is painted with.</param>
/// <param name="corners">How many it will have at most.</param>
sealed class MeshPiece(int part, int corners)
{
    const int MostCorners = ushort.MaxValue;

    /// <summary>The height of a normal of length 1 below which ground begins to be rock.</summary>
    const float SteepestMeadow = 0.9f;

    /// <summary>How freely cloth and hair move with the bones that swing them, from 0 to 1 at the hem.</summary>
    static readonly Dictionary<string, float> looseBones = new()
    {
        ["Cape 1"] = 0.10f, ["Cape 2"] = 0.55f, ["Cape 3"] = 1, ["Hair 2"] = 0.45f, ["Sash Back 1"] = 0.25f, ["Sash Back 2"] = 0.60f,
    };

    public int Part => part;

    public List<MeshCorner> Corners { get; } = new(Math.Min(corners, MostCorners));

    public List<ushort> Triangles { get; } = [];

    /// <summary>The mesh's bones that the piece follows; empty for a stiff mesh.</summary>
    public List<int> Bones { get; } = [];

    /// <summary>How many bones a corner follows at most; 0 for a stiff mesh.</summary>
    public int Influences { get; private set; }

    /// <summary>Whether some of the piece is too steep for anything but rock.</summary>
    public bool IsSteep { get; private set; }

    /// <summary>
    /// The share of the picture's side that lies on a metre of the piece, as a mean; infinite for a plain one, which shows a single point.
    /// </summary>
    public float PictureInMetre => painted > 0 ? MathF.Sqrt(painted / surface) : float.PositiveInfinity;

    float surface, painted;

    /// <summary>Cuts a mesh into its pieces, on any thread.</summary>
    public static List<MeshPiece> Cut(Mesh mesh)
    {
        var (shape, pieces) = (mesh.Shape, new List<MeshPiece>());
        var looseness = Array.ConvertAll(mesh.BoneNames, LoosenessOf);
        var places = new (int Piece, ushort Place)[shape.Corners.Length];                // where corners are in the piece that took them last
        for (var part = 0; part < Math.Max(shape.Parts.Length, 1); part++)
        {
            MeshPiece? piece = null;
            var triangles = shape.TrianglesOf(part);
            for (var i = 0; i < triangles.Length; i += 3)
            {
                if (triangles[i] == triangles[i + 1]) continue;              // no surface
                if (piece is null || piece.Corners.Count > MostCorners - 3)
                    pieces.Add(piece = new(part, Math.Min(triangles.Length - i, shape.Corners.Length)));
                piece.Measure(shape.Corners[triangles[i]], shape.Corners[triangles[i + 1]], shape.Corners[triangles[i + 2]]);
                foreach (var corner in triangles.Slice(i, 3))
                {
                    ref var known = ref places[corner];
                    if (known.Piece != pieces.Count) known = (pieces.Count, piece.Add(shape.Corners[corner], looseness));
                    piece.Triangles.Add(known.Place);
                }
            }
        }
        return pieces;
    }

    void Measure(in MeshCorner a, in MeshCorner b, in MeshCorner c)
    {
        surface += Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length();
        var (across, upright) = (b.TexCoord - a.TexCoord, c.TexCoord - a.TexCoord);
        painted += MathF.Abs(across.X * upright.Y - across.Y * upright.X);
    }

    ushort Add(MeshCorner corner, float[] looseness)
    {
        if (looseness.Length == 0 || corner.Weights == 0) corner.Weights = byte.MaxValue;
        else Follow(ref corner, looseness);
        IsSteep |= (sbyte)(corner.Normal >> 8) < SteepestMeadow * sbyte.MaxValue;
        Corners.Add(corner);
        return (ushort)(Corners.Count - 1);
    }

    void Follow(ref MeshCorner corner, float[] looseness)
    {
        var (bones, loose) = (0u, 0f);
        for (var i = 0; i < MeshCorner.MostBones && corner.WeightAt(i) is > 0 and var weight; i++)
        {
            var bone = corner.BoneAt(i);
            var place = Bones.IndexOf(bone);
            if (place < 0)
            {
                place = Bones.Count;
                Bones.Add(bone);
            }
            bones |= (uint)place << i * 8;
            loose += weight * (bone < looseness.Length ? looseness[bone] : 0);
            Influences = Math.Max(Influences, i + 1);
        }
        corner.Bones = bones;
        corner.LightCoord = MeshCorner.PackShares(new(loose / byte.MaxValue, 0));        // bodies have no light map
    }

    static float LoosenessOf(string bone) => bone.StartsWith("Skirt ", StringComparison.Ordinal)
        ? bone[^1] switch { '1' => 0.05f, '2' => 0.45f, _ => 1 }
        : looseBones.GetValueOrDefault(bone);
}
