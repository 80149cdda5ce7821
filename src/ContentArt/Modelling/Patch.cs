namespace Vantor.ContentArt.Modelling;

/// <summary>A triangle against which many corners are measured, so what is the same for all of them is reckoned once.</summary>
readonly struct Patch
{
    /// <summary>About how many metres of surface the whole picture covers.</summary>
    const float PictureSize = 0.6f;

    /// <summary>The difference of colours that is seen at any distance, as a share of the way from black to a pure one.</summary>
    const float ColorTolerance = 0.225f;

    // The first corner, and the ways from there to the two others: in the world, in colour and in the picture.
    readonly Vector3 at, toB, toC, color, colorToB, colorToC;
    readonly Vector2 picture, pictureToB, pictureToC;

    /// <summary>Vectors whose dot product with a way from the first corner is the share of each edge at the nearest point.</summary>
    readonly Vector3 onB, onC;

    public Patch(in Corner a, in Corner b, in Corner c)
    {
        (at, toB, toC) = (a.Position, b.Position - a.Position, c.Position - a.Position);
        (color, colorToB, colorToC) = (Rgb(a), Rgb(b) - Rgb(a), Rgb(c) - Rgb(a));
        (picture, pictureToB, pictureToC) = (a.TexCoord, b.TexCoord - a.TexCoord, c.TexCoord - a.TexCoord);
        var normal = Vector3.Cross(toB, toC);
        var size = Math.Max(normal.LengthSquared(), 1e-20f);
        (onB, onC) = (Vector3.Cross(toC, normal) / size, Vector3.Cross(normal, toB) / size);
    }

    static Vector3 Rgb(in Corner corner) => new(corner.Color.R, corner.Color.G, corner.Color.B);

    /// <summary>
    /// Metres from a corner to the triangle, or from its place in the picture and its colour to those of the nearest point, if that is more.
    /// </summary>
    /// <param name="least">Metres from which on the distance alone is enough.</param>
    /// <param name="tolerance">Metres that are as bad as a difference of <see cref="ColorTolerance"/>.</param>
    public float Stray(in Corner corner, float least, float tolerance)
    {
        var way = corner.Position - at;
        var (b, c) = (Vector3.Dot(way, onB), Vector3.Dot(way, onC));
        if (b < 0 || c < 0 || b + c > 1) (b, c) = NearestOnEdges(way);
        var distance = (way - toB * b - toC * c).Length();
        if (distance >= least) return distance;
        return Math.Max(distance, Math.Max(
            (picture + pictureToB * b + pictureToC * c - corner.TexCoord).Length() * PictureSize,
            (color + colorToB * b + colorToC * c - Rgb(corner)).Length() / ColorTolerance * tolerance));
    }

    (float B, float C) NearestOnEdges(Vector3 way)
    {
        var across = toC - toB;
        var (ab, ac, bc) = (ShareOf(toB, way), ShareOf(toC, way), ShareOf(across, way - toB));
        var (farAb, farAc, farBc) =
            ((way - toB * ab).LengthSquared(), (way - toC * ac).LengthSquared(), (way - toB - across * bc).LengthSquared());
        return farAb <= farBc && farAb <= farAc ? (ab, 0) : farBc <= farAc ? (1 - bc, bc) : (0, ac);
    }

    static float ShareOf(Vector3 edge, Vector3 way) => Math.Clamp(Vector3.Dot(way, edge) / Math.Max(edge.LengthSquared(), 1e-12f), 0, 1);
}
