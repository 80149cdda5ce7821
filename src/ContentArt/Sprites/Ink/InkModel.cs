namespace Vantor.ContentArt;

/// <summary>Somebody of the game's world on a painting.</summary>
/// <param name="Turn">Degrees; at 0 he looks at the painter.</param>
/// <param name="At">Where he stands, in shares of the painting's height.</param>
/// <param name="Size">How much of that height a metre takes.</param>
abstract record InkModel(float Turn, Vector2 At, float Size)
{
    /// <summary>How much of him the mist covers, up to 1.</summary>
    public float Mist { get; init; }

    /// <summary>His triangles as the painter sees them, in metres.</summary>
    public IEnumerable<ModelFace> Faces(ModelStore store)
    {
        var turned = Matrix4x4.CreateRotationY(Turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(0.03f);
        return Own(store).Select(face => face with { A = Placed(face.A), B = Placed(face.B), C = Placed(face.C) });

        ModelVertex Placed(in ModelVertex vertex) => vertex with
        {
            Position = Blown(Vector3.Transform(vertex.Position, turned), vertex.Position.Z),
            Normal = Vector3.TransformNormal(vertex.Normal, turned),
        };
    }

    protected abstract IEnumerable<ModelFace> Own(ModelStore store);

    /// <param name="ahead">How far the point is before his middle, as he looks.</param>
    protected virtual Vector3 Blown(Vector3 point, float ahead) => point;
}
