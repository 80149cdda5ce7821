namespace Vantor.Game;

/// <summary>Where places of a zone lie on the picture of it, in units from the picture's middle.</summary>
public readonly record struct MapScale(Vector3 MapMagnificationPos, Vector2 CorrectionPos)
{
    public MapScale(Widget? picture, Vector3 terrain, Vector2 correction)
        : this(picture is null || terrain.X <= 0 || terrain.Z <= 0 ? default
        : new(picture.Width / terrain.X, 0, picture.Height / terrain.Z), correction) { }

    /// <summary>Whether the size of the land is known.</summary>
    public bool IsKnown => MapMagnificationPos != default;

    public Vector3 Of(Vector3 place) =>
        new((place.X + CorrectionPos.X) * MapMagnificationPos.X, (place.Z + CorrectionPos.Y) * MapMagnificationPos.Z, 0);
}
