namespace Vantor.Engine;

/// <summary>Where objects of the interface stand on the screen.</summary>
static class ScreenPlace
{
    /// <summary>From an object's units to logical pixels from the middle of the screen.</summary>
    public static Matrix3x2 PlaceOnScreen(this SceneObject seen, Camera camera)
    {
        var place = seen.MatrixAround(camera.Object) * camera.ViewRotation;
        var scale = Application.LogicalHeight / 2f / camera.Size;
        return new(
            place.M11 * scale, place.M12 * scale,
            place.M21 * scale, place.M22 * scale,
            place.M41 * scale, place.M42 * scale);
    }
}
