using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt;

/// <summary>Something of the game's world that stands in a painted landscape.</summary>
/// <param name="At">In metres, as the painter sees the land. Without a height it stands on the ground.</param>
/// <param name="Turn">Degrees; at 0 it shows its back.</param>
abstract record Prop(Vector3 At, float Turn)
{
    /// <summary>Its triangles where they stand. What shines by itself has no normals.</summary>
    public abstract IEnumerable<ModelFace> Faces(PropStore store, Vista vista);
}

/// <summary>A house, a boat or a tree.</summary>
/// <param name="Size">1 is as large as in the game.</param>
sealed record Building(Func<MeshSketch> Model, Vector3 At, float Turn = 0, float Size = 1) : Prop(At, Turn)
{
    /// <summary>Leaves spread towards whoever looks, by so many metres at most.</summary>
    const float LeafSpread = 4;

    public override IEnumerable<ModelFace> Faces(PropStore store, Vista vista)
    {
        var sketch = Model().Scale(Size).Turn(Vector3.UnitY, Turn).Move(At);
        for (var i = 0; i < sketch.TriangleCount; i++)
        {
            var surface = sketch.Surfaces[i];
            var picture = surface.Texture is { } name ? store.Picture(name, vista) : null;
            yield return new(Vertex(i * 3), Vertex(i * 3 + 1), Vertex(i * 3 + 2), picture, Vector4.One,
                surface.IsTwoSided, surface.HasHoles);

            ModelVertex Vertex(int place)
            {
                var corner = sketch.Corners[place];
                var spread = corner.LightCoord == default ? default : (corner.LightCoord - new Vector2(0.5f)) * (2 * LeafSpread * Size);
                return new(corner.Position + new Vector3(spread, 0), surface.Shader == "Unlit" ? default : corner.Normal, corner.TexCoord,
                    new(corner.Color.R, corner.Color.G, corner.Color.B, corner.Color.A));
            }
        }
    }
}

/// <summary>One of the game's people, dressed as there. The wind plays with his cloak.</summary>
/// <param name="Clothes">The number of what he wears and of his weapon, then that of his cloak.</param>
/// <param name="Motion">What he does; he is painted when a share of it has passed.</param>
/// <param name="Wind">From the left; below 0 from the right.</param>
sealed record Person(
    int Tribe, int Gender, int Clothes, int Cloak, string Motion, float Moment, Vector3 At, float Turn = 0, float Wind = 1) : Prop(At, Turn)
{
    public override IEnumerable<ModelFace> Faces(PropStore store, Vista vista)
    {
        var people = $"{Tribe:D3}_{Gender:D3}";
        (int Part, int Number)[] parts = [(0, 0), (1, 1), (2, 1), (3, Clothes), (4, Clothes), (5, Clothes), (10, Cloak)];
        var files = parts.Select(part => store.File($"c_{people}_skin/C_{people}_{part.Part:D3}_{part.Number:D3}.prefab.glb"));
        var scene = new ModelScene(store.Textures, files, store.File($"c_{people}_motion/{Motion}.anim.glb"));
        var place = Matrix4x4.CreateRotationY(Turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(At);
        return scene.Faces(scene.Duration * Moment)
            .Select(face => face with { A = Placed(face.A), B = Placed(face.B), C = Placed(face.C) });

        ModelVertex Placed(in ModelVertex vertex) => vertex with
        {
            Position = Vector3.Transform(Blown(vertex.Position), place), Normal = Vector3.TransformNormal(vertex.Normal, place),
        };
    }

    /// <summary>What hangs down his back flies the farther, the lower it is.</summary>
    Vector3 Blown(Vector3 point)
    {
        const float Neck = 1.5f;
        var (fall, behind) = (Math.Max(Neck - point.Y, 0), Math.Clamp((-point.Z - 0.10f) * 7, 0, 1));
        var ripple = 0.07f * MathF.Sin(fall * 7 + point.X * 5) * fall;
        var (aside, up) = (Wind * (0.42f * fall * fall + 0.1f * fall), 0.24f * MathF.Abs(Wind) * fall * fall);
        return point + behind * new Vector3(aside + ripple, up, ripple - 0.2f * fall);
    }
}
