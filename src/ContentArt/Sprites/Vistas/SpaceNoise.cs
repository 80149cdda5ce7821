/*
 * Makes gradient noise: At finds the unit cube around a place, Slope gives its corners directions
 * hashed from their whole coordinates and the seed, and Layer and Mix blend the eight values.
 * Nothing but the seed is stored, so equal places give equal values.
 */
namespace Vantor.ContentArt;

/// <summary>Smooth chance in space, the same for the same seed.</summary>
readonly struct SpaceNoise(int seed)
{
    /// <summary>About -1 to 1, with one wave for each unit.</summary>
    public float At(Vector3 place)
    {
        // Floor and not a cast, so that -0.3 falls into cell -1 at 0.7 and the pattern has no seam
        // at zero.
        var (left, top, front) = (MathF.Floor(place.X), MathF.Floor(place.Y), MathF.Floor(place.Z));
        var (i, j, k) = ((int)left, (int)top, (int)front);
        var (u, v, w) = (place.X - left, place.Y - top, place.Z - front);
        var (across, down) = (Ease(u), Ease(v));
        return Mix(Layer(i, j, k, u, v, w, across, down), Layer(i, j, k + 1, u, v, w - 1, across, down), Ease(w)) * 1.1f;
    }

    float Layer(int i, int j, int k, float u, float v, float w, float across, float down) => Mix(
        Mix(Slope(i, j, k, u, v, w), Slope(i + 1, j, k, u - 1, v, w), across),
        Mix(Slope(i, j + 1, k, u, v - 1, w), Slope(i + 1, j + 1, k, u - 1, v - 1, w), across), down);

    /// <summary>Rises towards one of the twelve edges of a cube.</summary>
    float Slope(int i, int j, int k, float u, float v, float w)
    {
        var hash = (uint)(i * 374761393 + j * 668265263 + k * 1440662683 + seed * 1274126177);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        hash = (hash ^ (hash >> 16)) & 15;
        var a = hash < 8 ? u : v;
        // Sixteen hashes share twelve directions: 12 to 15 repeat four of them, as 12 gives v + u
        // like 0.
        var b = hash < 4 ? v : hash is 12 or 14 ? u : w;
        return ((hash & 1) == 0 ? a : -a) + ((hash & 2) == 0 ? b : -b);
    }

    /// <summary>
    /// Flat at 0 and 1, so that neighbouring cubes join without a crease.
    /// </summary>
    static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Mix(float a, float b, float t) => a + (b - a) * t;
}
