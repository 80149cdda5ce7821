namespace Vantor.ContentArt.Places;

/// <summary>An ellipse on the map whose axes run along x and z.</summary>
readonly record struct Oval(Vector2 Middle, Vector2 Radius)
{
    /// <summary>About the metres from the ellipse's edge, below 0 inside.</summary>
    public float Distance(Vector2 point) =>
        (((point - Middle) / Radius).Length() - 1) * Math.Min(Radius.X, Radius.Y);
}
