namespace Vantor.Game;

/// <summary>A fight is to be seen. The camera never turns after it by itself, so those who fight stay within the picture that it shows.</summary>
static class Framing
{
    /// <summary>Of half the picture's width: where the middle of a body may be, so that arms and blade are seen too.</summary>
    const float Widest = 0.82f;

    /// <summary>Metres outside that; beyond them the player has turned the camera to something else.</summary>
    const float Farthest = 4.5f;

    /// <summary>Which part of the way back into the picture leads away from the eye: there it shows more of the world.</summary>
    const float Deeper = 0.5f;

    /// <summary>The way over the ground from a place to where one sees who is there; none if he is seen already.</summary>
    public static Vector3 Inwards(Vector3 place)
    {
        if (InGameManager.Instance?.WorldCam is not { IsDestroyed: false } eye) return default;
        var seen = eye.ToViewport(place);
        var shown = Math.Clamp(seen.X, 0.5f - Widest / 2, 0.5f + Widest / 2);
        if (seen.Z <= 1 || shown == seen.X) return default;
        var missing = (eye.FromViewport(seen with { X = shown }) - place) with { Y = 0 };
        var ahead = (eye.Object.Forward with { Y = 0 }).Normalized();
        return missing.Length() > Farthest ? default : missing + ahead * (Deeper * missing.Length());
    }
}
