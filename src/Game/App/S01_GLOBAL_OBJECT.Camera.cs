namespace Vantor.Game;

/// <summary>How the player likes to look at the world.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    const string StoredPitch = "QOR_INGAME_CAM_ROT_Y", StoredDistance = "QOR_INGAME_CAM_DIST";

    /// <summary>Yaw and pitch of the camera in degrees.</summary>
    public Vector2 InGameCameraAngle { get; set; }

    public float InGameCameraDist { get; set; }

    public void LoadInGameCameraInfo()
    {
        InGameCameraAngle = new(180, Preferences.GetFloat(StoredPitch, 30));
        InGameCameraDist = Preferences.GetFloat(StoredDistance, 4);
    }

    /// <summary>Keeps distance and pitch of the camera for the next start, but not the yaw.</summary>
    public void SaveInGameCameraInfo(float dist, Vector2 ang)
    {
        (InGameCameraAngle, InGameCameraDist) = (ang, dist);
        Preferences.Set(StoredPitch, ang.Y);
        Preferences.Set(StoredDistance, dist);
    }
}
