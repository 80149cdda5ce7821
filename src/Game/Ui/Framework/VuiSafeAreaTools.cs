namespace Vantor.Game;

/// <summary>The part of the screen that no device keeps for itself: here, all of it.</summary>
public static class VuiSafeAreaTools
{
    public static bool UseSafeArea => false;

    public static bool SafeAreaEnabled => UseSafeArea;

    /// <summary>Pixels of the display itself.</summary>
    public static int DeviceWidth => (int)Platform.DisplaySize.X;

    public static int DeviceHeight => (int)Platform.DisplaySize.Y;

    /// <summary>The part of the screen that no device keeps for itself: left, bottom, width and height.</summary>
    public static Vector4 ScreenSafeArea => new(0, 0, ScreenSafeAreaSize.X, ScreenSafeAreaSize.Y);

    public static Vector2 ScreenSafeAreaSize => App.ScreenSize;

    /// <summary>How far a side lies inside the screen.</summary>
    public static Vector2 GetSafeAreaOffset(AnchorSide side) => Vector2.Zero;

    public static Vector2 GetSafeAreaOffset(AnchorSide side, int width, int height) => Vector2.Zero;

    public static Vector2 GetSafeAreaOffsetSize() => Vector2.Zero;

    public static float GetSafeAreaScale(float size, int manualWidth, int activeHeight) => size;

    /// <summary>The corners in the middle of what a flat camera sees: lower right, upper right, upper left, lower left.</summary>
    public static Vector3[] SafeAreaConers(Camera? camera)
    {
        if (camera is not { IsOrthographic: true }) return new Vector3[4];
        var (up, ahead) = (camera.Size, (camera.Near + camera.Far) / 2);
        var right = up * DeviceWidth / DeviceHeight * camera.Viewport.Z / camera.Viewport.W;
        return Array.ConvertAll<Vector3, Vector3>([new(right, -up, ahead), new(right, up, ahead), new(-right, up, ahead), new(-right, -up, ahead)],
            corner => camera.Object.Position + camera.Object.Rotation.Rotate(corner));
    }
}
