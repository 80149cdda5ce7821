namespace Vantor.ContentArt;

/// <summary>One of the game's people, dressed and armed as there. The wind plays with his cloak.</summary>
/// <param name="Clothes">The number of what he wears and of his weapon, then those of his cloak and his hair.</param>
/// <param name="Motion">What he does; he is painted when a share of it has passed.</param>
/// <param name="Wind">From the left; below 0 from the right.</param>
sealed record InkPerson(
    int Tribe, int Gender, int Clothes, int Cloak, int Hair, string Motion, float Moment, float Turn, Vector2 At, float Size,
    float Wind = 1)
    : InkModel(Turn, At, Size)
{
    protected override IEnumerable<ModelFace> Own(ModelStore store)
    {
        var people = $"{Tribe:D3}_{Gender:D3}";
        (int Part, int Number)[] parts = [(0, 0), (1, 1), (2, Hair), (3, Clothes), (4, Clothes), (5, Clothes), (10, Cloak)];
        var files = parts.Select(part => store.File($"c_{people}_skin/C_{people}_{part.Part:D3}_{part.Number:D3}.prefab.glb"));
        var scene = new ModelScene(store.Textures, files, store.File($"c_{people}_motion/{Motion}.anim.glb"));
        return scene.Faces(scene.Duration * Moment);
    }

    /// <summary>What hangs down his back flies the farther, the lower it is.</summary>
    protected override Vector3 Blown(Vector3 point, float ahead)
    {
        const float Neck = 1.5f;
        var (fall, behind) = (Math.Max(Neck - point.Y, 0), Math.Clamp((-ahead - 0.12f) * 6, 0, 1));
        var ripple = 0.06f * MathF.Sin(fall * 7 + point.X * 5) * fall;
        var aside = Wind * (0.55f * fall * fall + 0.12f * fall);
        return point + behind * new Vector3(aside + ripple, 0.28f * MathF.Abs(Wind) * fall * fall, -0.1f * fall);
    }
}
