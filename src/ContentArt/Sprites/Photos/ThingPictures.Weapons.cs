using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>Weapons, taken out of the fists that hold them and laid across the square.</summary>
sealed partial class ThingPictures
{
    const float Degree = MathF.PI / 180;

    public void Weapon(Sketch sketch, SpriteRow row) => Take(sketch, Weapon(row, row.Number), Matrix4x4.Identity);

    /// <param name="number">The thousands are the kind of weapon, from 13; the rest is the number of its model.</param>
    List<ModelFace> Weapon(SpriteRow row, int number)
    {
        var kind = number / 1000 - 13;
        var (tribe, place) = (kind / 3 + 1, kind % 3 + 1);
        var weapon = new Weapon(Figure.Man, tribe, place);
        var faces = Faces(row, $"c_{tribe:D3}_001_skin", [$"C_{tribe:D3}_001_{4 + place:D3}_{number % 1000:D3}.prefab"], mesh: "Mesh");
        if (weapon.Kind == WeaponKind.Gauntlets) faces.AddRange(Gloves(row));
        Matrix4x4.Invert(weapon.InHand("L"), out var left);
        Matrix4x4.Invert(weapon.InHand("R"), out var right);
        return [.. faces.Select(face => face.A.Position.X > 0 ? Laid(face, left, weapon.Kind, -1) : Laid(face, right, weapon.Kind, 1))];
    }

    /// <summary>The gloves below gauntlets, which would be rings and plates in the air without them.</summary>
    IEnumerable<ModelFace> Gloves(SpriteRow row) =>
        Faces(row, "c_001_001_skin", "C_001_001_003_001.prefab").Where(static face => IsSkin(face) && MathF.Abs(face.A.Position.X) > 0.4f)
        .Select(static face => face with { Tint = new(0.42f, 0.30f, 0.24f, 1) });

    /// <summary>A weapon's face as it lies in the picture. One of a pair leans to its own side.</summary>
    static ModelFace Laid(in ModelFace face, Matrix4x4 fromHand, WeaponKind kind, int side)
    {
        var lie = kind switch
        {
            WeaponKind.Gauntlets => Matrix4x4.CreateRotationX(-67 * Degree) * Matrix4x4.CreateRotationY(side * 60 * Degree)
                * Matrix4x4.CreateRotationZ(side * 14 * Degree) * Matrix4x4.CreateTranslation(side * 0.09f, 0, 0),
            WeaponKind.TwinBlades =>
                Matrix4x4.CreateRotationY(side * 75 * Degree) * Matrix4x4.CreateRotationZ(-side * 42 * Degree)
                * Matrix4x4.CreateTranslation(-side * 0.12f, 0, side * 0.05f),
            _ => Matrix4x4.CreateRotationY(70 * Degree) * Matrix4x4.CreateRotationZ(-45 * Degree),
        };
        return Polished(face with { A = Lay(face.A), B = Lay(face.B), C = Lay(face.C) });

        ModelVertex Lay(in ModelVertex vertex) => vertex with
        {
            Position = Vector3.Transform(Stout(Vector3.Transform(vertex.Position, fromHand), kind), lie),
            Normal = Vector3.TransformNormal(Vector3.TransformNormal(vertex.Normal, fromHand), lie),
        };
    }

    /// <summary>A point of a weapon that is made stouter, with a shorter shaft: long ones would be lines in a small square.</summary>
    static Vector3 Stout(Vector3 point, WeaponKind kind)
    {
        var (width, shaft, share) = kind switch
        {
            WeaponKind.Sword or WeaponKind.Sabre => (1.9f, -1, 1f),
            WeaponKind.TwinBlades => (1.35f, -1, 1),
            WeaponKind.GreatSabre => (2.3f, 0.1f, 0.8f),
            WeaponKind.Glaive => (1.9f, 0.56f, 0.5f),
            WeaponKind.Spear => (2.4f, 0.86f, 0.3f),
            _ => (1, -1, 1),
        };
        return new(point.X * width, point.Y < shaft ? shaft + (point.Y - shaft) * share : point.Y, point.Z * width);
    }
}
