namespace Vantor.Engine;

/// <summary>A picture that stands in the world, upright in its object's plane.</summary>
public sealed class SpriteRenderer : QuadRenderer
{
    public Texture? Picture;

    public Color Color = Color.White;

    /// <summary>Pixels of the picture for one metre.</summary>
    public float PixelsPerMetre = 100;

    public override Texture? Texture => Picture;

    public override Bounds WorldBounds =>
        Picture is null ? Bounds.Empty : new Bounds(new(-HalfSize, 0), new(HalfSize, 0)).Transformed(Object.WorldMatrix);

    Vector2 HalfSize => Picture is null ? Vector2.Zero : new Vector2(Picture.Width, Picture.Height) / (2 * PixelsPerMetre);

    public override void Fill(QuadGeometry geometry, Camera camera)
    {
        var place = Object.MatrixAround(camera.Object);
        geometry.Add(place.Translation,
            Vector3.TransformNormal(new(HalfSize.X, 0, 0), place), Vector3.TransformNormal(new(0, HalfSize.Y, 0), place), Color.Packed);
    }
}
