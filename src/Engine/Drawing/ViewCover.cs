namespace Vantor.Engine;

/// <summary>
/// Keeps the picture on its object behind everything that the main camera looks at, and as large as the view. What stands
/// below the object, such as drifting mist, goes with it.
/// </summary>
public sealed class ViewCover : Component
{
    /// <summary>Metres from the camera to the picture.</summary>
    public float Distance = 24;

    protected override void Enabled() => Cover();

    protected override void LateStep() => Cover();

    void Cover()
    {
        if (Camera.Main is not { } camera || Object.Get<SpriteRenderer>() is not { Picture: { } picture } sprite) return;
        var view = camera.HeightAt(Distance) * App.ScreenSize / App.ScreenSize.Y;
        var size = new Vector2(picture.Width, picture.Height) / sprite.PixelsPerMetre;
        Object.Position = camera.Object.Position + camera.Direction.Rotate(Vector3.UnitZ) * Distance;
        Object.Rotation = camera.Direction;
        Object.LocalScale = new(Math.Max(view.X / size.X, view.Y / size.Y));
    }
}
