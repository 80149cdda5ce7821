using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>Clothes on a stand: without the hands, necks and calves that belong to their model.</summary>
sealed partial class ThingPictures
{
    public void Robe(Sketch sketch, SpriteRow row) => Take(sketch, Worn(row, part: 3, Pattern.Plain), Turned(-24, 8));

    /// <summary>Boots, which are one model with the trousers.</summary>
    public void Boots(Sketch sketch, SpriteRow row) => Take(sketch, Worn(row, part: 4, Pattern.Plain, Pattern.Trousers), Turned(-38, 16));

    /// <summary>A cloak from behind, swinging aside on a stand: alone it could as well be a skirt.</summary>
    public void Cloak(Sketch sketch, SpriteRow row)
    {
        const float Neck = 1.5f;
        Take(sketch, [.. Worn(row, part: 10).Select(static face => face with { A = Swung(face.A), B = Swung(face.B), C = Swung(face.C) }),
            .. Wearer(row)], Turned(158, 10));

        static ModelVertex Swung(ModelVertex vertex)
        {
            var fall = Math.Max(Neck - vertex.Position.Y, 0);
            return vertex with { Position = new(vertex.Position.X * (0.95f + 0.85f * fall) + 0.20f * fall * fall,
                Neck - fall * 0.72f, vertex.Position.Z) };
        }
    }

    /// <summary>The grey shoulders of a stand; a head would only make the cloak smaller.</summary>
    IEnumerable<ModelFace> Wearer(SpriteRow row)
    {
        return Faces(row, "c_001_001_skin", "C_001_001_003_005.prefab")
            .Where(static face => face.A.Position.Y > 1.15f && MathF.Abs(face.A.Position.X) < 0.27f && !IsSkin(face))
            .Select(static face => face with { A = Grey(face.A), B = Grey(face.B), C = Grey(face.C) });

        static ModelVertex Grey(in ModelVertex vertex) => vertex with { Color = new(0.36f, 0.35f, 0.37f, 1) };
    }

    /// <summary>A hat; crowns are without the ribbon in the nape, which belongs to the hair.</summary>
    public void Hat(Sketch sketch, SpriteRow row) =>
        Take(sketch, row.Number % 100 is 6 or 9 or 10 ? Worn(row, part: 15, Pattern.Weave) : Worn(row, part: 15), Turned(-28, 14));

    /// <summary>A costume's robe, with its hat low above it. The part below the hem would only make both smaller.</summary>
    public void Costume(Sketch sketch, SpriteRow row)
    {
        const float Neck = 1.55f, Face = 0.13f;
        var faces = Worn(row, part: 16, Pattern.Plain, Pattern.Hair, Pattern.Trousers);
        var hem = faces.Where(static face => PatternOf(face) is Pattern.Skirt or Pattern.RichSkirt).Min(static face => face.A.Position.Y) - 0.08f;
        Take(sketch, [.. faces.Where(face => face.A.Position.Y > hem)
            .Select(static face => face.A.Position.Y > Neck ? Moved(face, Matrix4x4.CreateTranslation(0, -Face, 0)) : face)], Turned(-24, 8));
    }

    /// <summary>The faces of a piece that is worn. The hundreds of a sprite's number are the tribe, the rest is the number of the model.</summary>
    /// <param name="without">Patterns that are left out; skin is <see cref="Pattern.Plain"/>.</param>
    List<ModelFace> Worn(SpriteRow row, int part, params Pattern[] without)
    {
        var tribe = row.Number / 100 % 10;
        return [.. Faces(row, $"c_{tribe:D3}_001_skin", [$"C_{tribe:D3}_001_{part:D3}_{row.Number % 100:D3}.prefab"], part == 15 ? "Hat" : "Mesh")
            .Where(face => !without.Any(pattern => pattern == PatternOf(face))).Select(Polished)];
    }

    static Pattern? PatternOf(in ModelFace face) => PatternExtensions.At(face.A.TexCoord);

    static bool IsSkin(in ModelFace face) => PatternOf(face) == Pattern.Plain;

    /// <summary>A face with its metal's shine: less light from all sides, more from the sun.</summary>
    static ModelFace Polished(ModelFace face) => PatternOf(face) switch
    {
        Pattern.Metal or Pattern.Blade or Pattern.Plates or Pattern.Lames =>
            face with { Shine = 0.75f, Tint = face.Tint * new Vector4(0.8f, 0.8f, 0.8f, 1) },
        Pattern.Jade => face with { Shine = 0.5f },
        Pattern.Leather or Pattern.Wood or Pattern.Bracer => face with { Shine = 0.25f },
        _ => face,
    };
}
