/*
 * Turns one mesh of a glTF file into a MeshShape in the game's mirrored space, anew on each call
 * of Read. The constructor fetches the mesh's bytes, checks corner and bone indexes against them
 * and keeps offsets, with ready triangle lists only where the indexes do not spell them out, so
 * GltfNumbers may forget the bytes. Read fetches the same stretch again and, part by part, lets
 * Connect write triangles and Fill write corners into two arrays that the parts share. Connect
 * relies on the constructor's checks.
 */
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Vantor.Engine;

/// <summary>
/// Where a model file holds the parts of a mesh, one for each material. With that its shape is read without looking at anything
/// else in the file.
/// </summary>
sealed class GltfMesh
{
    const string Position = "POSITION", Normal = "NORMAL", TexCoord = "TEXCOORD_0", LightCoord = "TEXCOORD_1", Color = "COLOR_0",
        Bones = "JOINTS_0", Weights = "WEIGHTS_0";

    /// <param name="Triangles">Those that do not simply follow from the indexes.</param>
    readonly record struct Part(Dictionary<string, MemoryAccessInfo> Values, MemoryAccessInfo? Indexes, int[]? Triangles)
    {
        /// <summary>
        /// The positions decide how many corners a part has; a part without them throws here.
        /// </summary>
        public int Corners => Values[Position].ItemsCount;
        public int TriangleCount => (Triangles?.Length ?? Indexes!.Value.ItemsCount) / 3;
    }

    /// <summary>
    /// The corner goes by reference because it is a struct: a setter given a copy would change
    /// nothing in the array.
    /// </summary>
    delegate void Setter<T>(ref MeshCorner corner, T value);

    readonly GltfNumbers numbers;
    readonly List<Part> parts = [];
    /// <summary>
    /// The stretch of the buffer that spans every view the mesh uses, with whatever lies between
    /// them. Offsets in the parts count from its start.
    /// </summary>
    readonly int start, length;

    /// <exception cref="InvalidDataException">It refers to corners or bones that do not exist.</exception>
    public GltfMesh(SharpGLTF.Schema2.Mesh source, Skin? skin, GltfNumbers numbers)
    {
        this.numbers = numbers;
        // OfType drops the null that a piece without indexes appends.
        var views = source.Primitives.SelectMany(static piece => piece.VertexAccessors.Values.Append(piece.IndexAccessor)).OfType<Accessor>()
            .Select(static accessor => accessor.SourceBufferView.Content).ToList();
        start = views.Min(static view => view.Offset);
        length = views.Max(static view => view.Offset + view.Count) - start;
        var content = numbers.Fetch(start, length);
        foreach (var piece in source.Primitives)
        {
            // Without a skin, bones and weights are left out, so the check below never meets a
            // null skin and the corners follow no bone.
            var values = piece.VertexAccessors.Where(value => skin is not null || value.Key is not (Bones or Weights))
                .ToDictionary(static value => value.Key, value => PlaceOf(value.Value, start));
            // Strips, fans and pieces without indexes get their triangles listed here and held in
            // memory; plain indexed triangles are read from the bytes each time.
            var part = new Part(values, piece.IndexAccessor is { } indexes ? PlaceOf(indexes, start) : null,
                piece is { IndexAccessor: not null, DrawPrimitiveType: PrimitiveType.TRIANGLES } ? null
                : [.. piece.GetTriangleIndices().SelectMany(static corners => new[] { corners.A, corners.B, corners.C })]);
            // With 24 corners the greatest index allowed is 23.
            if (part.Indexes is { } places && Greatest(new MemoryAccessor(content, places).AsIntegerArray()) >= part.Corners)
                throw new InvalidDataException($"The mesh {source.Name} has corners that do not exist");
            if (values.TryGetValue(Bones, out var bones)
                && new MemoryAccessor(content, bones).AsVector4Array().Any(four => Math.Max(Math.Max(four.X, four.Y),
                    Math.Max(four.Z, four.W)) >= skin!.JointsCount))
                throw new InvalidDataException($"The mesh {source.Name} has bones that do not exist");
            parts.Add(part);
        }
    }

    static MemoryAccessInfo PlaceOf(Accessor accessor, int start)
    {
        if (accessor.IsSparse || !accessor.TryGetBufferView(out var view))
            throw new InvalidDataException("It has numbers that stand nowhere as a whole");
        // With the stretch starting at 1000, a view at 1600 and an accessor 24 bytes into it, the
        // place is 624.
        return new("", view.Content.Offset + accessor.ByteOffset - start, accessor.Count, view.ByteStride, accessor.Format);
    }

    static long Greatest(IntegerArray numbers)
    {
        var greatest = 0u;
        for (var i = 0; i < numbers.Count; i++) greatest = Math.Max(greatest, numbers[i]);
        return greatest;
    }

    public int TriangleCount => parts.Sum(static part => part.TriangleCount);

    /// <summary>
    /// Changes no field and fills new arrays, so it can run repeatedly and on any thread.
    /// </summary>
    public MeshShape Read()
    {
        var (content, first) = (numbers.Fetch(start, length), 0);
        var corners = new MeshCorner[parts.Sum(static part => part.Corners)];
        var triangles = new int[TriangleCount * 3];
        var (ranges, end) = (new (int Start, int Count)[parts.Count], 0);
        for (var i = 0; i < ranges.Length; i++)
        {
            // Parts of 24 corners with 36 numbers and 10 corners with 12 numbers give the ranges
            // (0, 36) and (36, 12); the second part's corner 0 becomes 24.
            var start = end;
            end += Connect(parts[i], content, triangles.AsSpan(start), first);
            ranges[i] = (start, end - start);
            Fill(parts[i].Values, content, corners.AsSpan(first, parts[i].Corners));
            first += parts[i].Corners;
        }
        return new() { Corners = corners, Triangles = triangles, Parts = ranges };
    }

    /// <returns>How many numbers the triangles take.</returns>
    static int Connect(Part part, ArraySegment<byte> content, Span<int> triangles, int first)
    {
        var indexes = part.Triangles is null ? new MemoryAccessor(content, part.Indexes!.Value).AsIntegerArray() : default;
        // An incomplete last triangle is dropped, as in TriangleCount: 10 indexes give 9 numbers.
        var count = part.Triangles?.Length ?? indexes.Count / 3 * 3;
        for (var i = 0; i < count; i += 3)
            // mirrored, it turns the other way
            (triangles[i], triangles[i + 1], triangles[i + 2]) = (CornerAt(i), CornerAt(i + 2), CornerAt(i + 1));
        return count;

        int CornerAt(int place) => first + (part.Triangles?[place] ?? (int)indexes[place]);
    }

    static void Fill(Dictionary<string, MemoryAccessInfo> values, ArraySegment<byte> content, Span<MeshCorner> corners)
    {
        // A new array holds zeroed corners, whose colour would be clear black. This runs the
        // struct's initializer for white, and normals point up where the file has none.
        corners.Fill(new() { Normal = MeshCorner.PackNormal(Vector3.UnitY) });
        Take(corners, Of(Position)?.AsVector3Array(), static (ref MeshCorner corner, Vector3 place) => corner.Position = GltfSource.Mirror(place));
        Take(corners, Of(Normal)?.AsVector3Array(),
            static (ref MeshCorner corner, Vector3 normal) => corner.Normal = MeshCorner.PackNormal(GltfSource.Mirror(normal)));
        Take(corners, Of(TexCoord)?.AsVector2Array(), static (ref MeshCorner corner, Vector2 place) => corner.TexCoord = place);
        Take(corners, Of(LightCoord)?.AsVector2Array(),
            static (ref MeshCorner corner, Vector2 place) => corner.LightCoord = MeshCorner.PackShares(place));
        Take(corners, Of(Color)?.AsColorArray(1),
            static (ref MeshCorner corner, Vector4 color) => corner.Color = new Color(color.X, color.Y, color.Z, color.W).Packed);
        // Both are needed; otherwise the weights stay 0.
        if (Of(Bones)?.AsVector4Array() is not { } bones || Of(Weights)?.AsVector4Array() is not { } shares) return;
        for (var i = 0; i < corners.Length; i++) corners[i].Follow(bones[i], shares[i]);

        MemoryAccessor? Of(string attribute) => values.TryGetValue(attribute, out var place) ? new(content, place) : null;
    }

    /// <summary>
    /// Values must reach as far as the corners do; null leaves the defaults from Fill.
    /// </summary>
    static void Take<T>(Span<MeshCorner> corners, IReadOnlyList<T>? values, Setter<T> set)
    {
        if (values is null) return;
        for (var i = 0; i < corners.Length; i++) set(ref corners[i], values[i]);
    }

    /// <summary>The box around all corners, as the file tells it.</summary>
    public static Bounds BoundsOf(SharpGLTF.Schema2.Mesh source)
    {
        var all = Bounds.Empty;
        foreach (var part in source.Primitives)
        {
            var (min, max) = part.GetVertexAccessor(Position).Bounds;
            // Mirroring swaps the ends in x: -1 and 3 become 1 and -3. So both points are added
            // one by one, not taken as least and greatest.
            all = all.With(GltfSource.Mirror(PointOf(min))).With(GltfSource.Mirror(PointOf(max)));
        }
        return all;

        static Vector3 PointOf(IReadOnlyList<double> numbers) => new((float)numbers[0], (float)numbers[1], (float)numbers[2]);
    }
}
