using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Who stands between a camera and whom it follows fades away as a whole. He comes back only once he is clearly out of the
/// way: a robber who rocks to and fro with his blows would flicker otherwise.
/// </summary>
sealed class Bystanders
{
    /// <summary>How near somebody must stand to be in the way, and from where on he no longer is, as shares of the camera's clearance.</summary>
    const float Enters = 1.08f, Leaves = 1.22f;

    /// <summary>
    /// Metres beside the line to whom the camera follows: who is farther aside hides nothing of him, unless he fills the picture,
    /// being so few metres before the camera.
    /// </summary>
    const float Beside = 0.7f, NoLongerBeside = 0.85f, FillsPicture = 2.6f;

    /// <summary>
    /// How much is left of a giant who is fought and steps right before whom the camera follows; metres beside the line between them within which he
    /// does, and as long as which he still does.
    /// </summary>
    const float LeftOfFoe = 0.5f, Before = 1.5f, StillBefore = 2;

    /// <summary>How much of a body fades in a second.</summary>
    const float Fading = 10;

    /// <summary>Who is in the way, by the top of their skeletons: in the frame before, and in this one.</summary>
    Dictionary<SceneObject, (bool IsInTheWay, float Presence)> before = [], now = [];

    /// <summary>When the last frame was drawn.</summary>
    double drawn;

    /// <summary>Seconds since then: whoever films draws only what he keeps, and nobody is half there in it.</summary>
    float passed;

    /// <summary>Begins a frame.</summary>
    public void Refresh()
    {
        (drawn, passed) = (Clock.Time, (float)(Clock.Time - drawn));
        (before, now) = (now, before);
        now.Clear();
    }

    /// <summary>How much of somebody is there to be seen, from 0 to 1.</summary>
    /// <param name="breadth">Metres by which he reaches farther to all sides than a man does.</param>
    public float PresenceOf(SceneObject body, Camera camera, float breadth)
    {
        if (camera.Clearance <= 0) return 1;
        var way = body.Position - camera.Object.Position;
        var metres = way.Length() - breadth;
        var away = metres / camera.Clearance;
        var aside = metres < FillsPicture ? 0 : MathF.Abs(Vector3.Dot(way, camera.Object.Rotation.Rotate(Vector3.UnitX))) - breadth;
        if (!before.TryGetValue(body, out var last))
        {
            if (away >= Enters || aside >= Beside) return 1;
            last.Presence = 1;
        }

        ref var one = ref CollectionsMarshal.GetValueRefOrAddDefault(now, body, out var isDone);
        if (isDone) return one.Presence;
        var isFoe = IsPartOf(body, camera.Foe);
        var isInTheWay = isFoe ? IsBefore(camera.Subject, way, camera, last.IsInTheWay ? StillBefore : Before)
            : !IsPartOf(body, camera.Company) && (metres < FillsPicture || !IsPartOf(body, camera.Subject))
            && (last.IsInTheWay ? away < Leaves && aside < NoLongerBeside : away < Enters && aside < Beside);
        var (step, least) = (Fading * passed, isFoe ? LeftOfFoe : 0);
        one = (isInTheWay, Math.Clamp(isInTheWay ? least : 1, last.Presence - step, last.Presence + step));
        return one.Presence;
    }

    /// <param name="way">From the camera to who may stand before the other one.</param>
    static bool IsBefore(SceneObject? subject, Vector3 way, Camera camera, float beside)
    {
        if (!subject.Exists()) return false;
        var toSubject = (subject.Position - camera.Object.Position) with { Y = 0 };
        var (ahead, along) = (toSubject.Normalized(), Vector3.Dot(way, toSubject.Normalized()));
        return along < toSubject.Length() && ((way with { Y = 0 }) - ahead * along).Length() < beside;
    }

    static bool IsPartOf(SceneObject body, SceneObject? whole)
    {
        for (var above = whole is null ? null : body; above is not null; above = above.Parent)
            if (above == whole) return true;
        return false;
    }
}
