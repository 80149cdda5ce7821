namespace Vantor.Game;

/// <summary>Keeps those who fight within the picture, as a fight is to be seen and the camera never turns after it by itself.</summary>
static class Framing
{
    /// <summary>Where the middle of a body may be, as a share of half the picture's width: arms and blade are seen too.</summary>
    const float Widest = 0.82f;

    /// <summary>Metres outside of that range beyond which the player has turned the camera to something else.</summary>
    const float Farthest = 4.5f;

    /// <summary>The share of the way back into the picture that leads away from the eye: there it shows more of the world.</summary>
    const float Deeper = 0.5f;

    /// <summary>Metres by which somebody may be nearer to the eye than the player, before whom he would stand as a giant.</summary>
    const float Nearer = 0.2f, FarthestNearer = 3;

    /// <summary>The way over the ground from a place to where one sees who is there, and the player too; none if one does already.</summary>
    public static Vector3 Inwards(Vector3 place, Vector3 player)
    {
        if (InGameManager.Instance?.WorldCam is not { IsDestroyed: false } eye) return default;
        var ahead = (eye.Object.Forward with { Y = 0 }).Normalized();
        var covering = Vector3.Dot(player - place, ahead) - Nearer;
        var back = covering is > 0 and < FarthestNearer ? ahead * covering : default;
        var seen = eye.ToViewport(place + back);
        var shown = Math.Clamp(seen.X, 0.5f - Widest / 2, 0.5f + Widest / 2);
        if (seen.Z <= 1 || shown == seen.X) return back;
        var missing = (eye.FromViewport(seen with { X = shown }) - place - back) with { Y = 0 };
        return back + (missing.Length() > Farthest ? default : missing + ahead * (Deeper * missing.Length()));
    }
}
