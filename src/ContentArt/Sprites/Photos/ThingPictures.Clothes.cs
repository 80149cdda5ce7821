using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>What people wear, as on a stand: without the hands, necks and calves that belong to its model.</summary>
sealed partial class ThingPictures
{
    public void Robe(Sketch sketch, SpriteRow row) => Take(sketch, Worn(row, part: 3), Turned(-24, 8));

    /// <summary>They are one model with the trousers.</summary>
    public void Boots(Sketch sketch, SpriteRow row) =>
        Take(sketch, [.. Worn(row, part: 4).Where(static face => PatternOf(face) != Pattern.Trousers)], Turned(-38, 16));

    /// <summary>From behind, swinging aside: hanging still it could as well be a skirt.</summary>
    public void Cloak(Sketch sketch, SpriteRow row)
    {
        const float Neck = 1.5f;
        Take(sketch, [.. Worn(row, part: 10).Select(static face => face with { A = Swung(face.A), B = Swung(face.B), C = Swung(face.C) })], Turned(165, 10));

        static ModelVertex Swung(ModelVertex vertex)
        {
            var fall = Math.Max(Neck - vertex.Position.Y, 0);
            return vertex with { Position = new(vertex.Position.X * (0.85f + 0.5f * fall) + 0.16f * fall * fall, Neck - fall * 0.82f, vertex.Position.Z) };
        }
    }

    /// <summary>The little lantern on one of them hangs on a bone of its own, and not where its model stands.</summary>
    public void Hat(Sketch sketch, SpriteRow row) =>
        Take(sketch, [.. Worn(row, part: 15, isMask: true).Where(static face => face.A.Position.Y > 1)], Turned(-28, 14));

    /// <summary>The robe, and a hat low above it. What is below the hem would only make both smaller.</summary>
    public void Costume(Sketch sketch, SpriteRow row)
    {
        const float Neck = 1.55f, Face = 0.13f;
        var faces = Worn(row, part: 16);
        var hem = faces.Where(static face => PatternOf(face) is Pattern.Skirt or Pattern.RichSkirt).Min(static face => face.A.Position.Y) - 0.08f;
        Take(sketch, [.. faces.Where(face => PatternOf(face) != Pattern.Trousers && face.A.Position.Y > hem)
            .Select(static face => face.A.Position.Y > Neck ? Moved(face, Matrix4x4.CreateTranslation(0, -Face, 0)) : face)], Turned(-24, 8));
    }

    /// <summary>The hundreds of a sprite's number are the tribe, if it matters, what is below them the number of the model.</summary>
    List<ModelFace> Worn(SpriteRow row, int part, bool isMask = false)
    {
        var tribe = Math.Max(row.Number / 100 % 10, 1);
        return [.. Faces(row, $"c_{tribe:D3}_001_skin", $"C_{tribe:D3}_001_{part:D3}_{row.Number % 100:D3}.prefab")
            .Where(face => (isMask || !IsSkin(face)) && PatternOf(face) != Pattern.Hair).Select(static face => face with { Shine = ShineOf(face) })];
    }

    static Pattern? PatternOf(in ModelFace face) => PatternExtensions.At(face.A.TexCoord);

    static bool IsSkin(in ModelFace face) => PatternOf(face) == Pattern.Plain;

    static float ShineOf(in ModelFace face) => PatternOf(face) switch
    {
        Pattern.Metal or Pattern.Blade or Pattern.Plates or Pattern.Lames => 0.45f,
        Pattern.Jade => 0.5f,
        Pattern.Leather or Pattern.Wood or Pattern.Bracer => 0.25f,
        _ => 0,
    };
}
