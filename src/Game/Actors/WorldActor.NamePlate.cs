namespace Vantor.Game;

/// <summary>Plates hang over heads, but lie in the interface, the nearer ones on top.</summary>
public abstract partial class WorldActor
{
    /// <summary>How much farther back a plate lies for each metre between camera and head. Steps of half a metre keep the order calm.</summary>
    internal const float Behind = 0.001f;

    /// <param name="drop">How far below the head the plate begins, in units of the interface.</param>
    /// <returns>Whether the head is in front of the camera. If not, the plate stays where it was.</returns>
    protected static bool HoldOver(Vector3 head, MonsterUIInfo plate, float drop = 0.3f)
    {
        if (InGameManager.Instance is not { WorldCam: { } world, UICam: { } flat }) return false;
        var seen = world.ToViewport(head);
        if (seen.Z <= 0) return false;
        var point = flat.FromViewport(seen);
        plate.Object.Position = new(point.X - 0.15f, point.Y - drop, MathF.Round(seen.Z * 2) / 2 * Behind);
        return true;
    }

    bool isBehindWall;
    float untilNextLook;                                                 // seconds

    /// <summary>Whether a house, a rampart or a shut gate hides a head. Each actor finds out now and then, and not all in one frame.</summary>
    protected bool IsBehindWall(Vector3 head)
    {
        const int walls = 1 << 16;
        if (InGameManager.Instance?.WorldCam is not { } camera) return false;
        if ((untilNextLook -= Clock.FrameTime) > 0) return isBehindWall;
        untilNextLook = 0.25f + 0.03f * (ClientIndex % 8);
        return isBehindWall = Physics.CastLine(camera.Object.Position, head, out _, walls);
    }
}
