namespace Vantor.ContentArt.Modelling;

public sealed partial class MeshSketch
{
    /// <summary>
    /// Makes the simpler looks of people: those of <see cref="Simplify"/>, and one more for people who are not right before the camera. Only people
    /// are seen from so near that single hairs count.
    /// </summary>
    /// <param name="give">How far the looks stray where bones part.</param>
    public MeshSketch SimplifyPerson(float give = Coarsening.Cloth)
    {
        const float Tolerance = 0.0075f, Thinnest = 0.0045f;
        var far = Simplify().Simpler;
        var near = new MeshSketch();
        for (var i = 0; i < corners.Count; i += 3)
            if (!corners[i].IsFine || Width(i) > Thinnest) near.Triangle(corners[i], corners[i + 1], corners[i + 2], surfaces[i / 3]);
        if (near.TriangleCount > 0) (Simpler = near.Coarse(Tolerance, give)).Simpler = far;
        return this;
    }

    /// <summary>Metres of a triangle's height over its longest side.</summary>
    float Width(int first)
    {
        var (a, b, c) = (corners[first].Position, corners[first + 1].Position, corners[first + 2].Position);
        var longest = Math.Max(Vector3.Distance(a, b), Math.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        return Vector3.Cross(b - a, c - a).Length() / longest;
    }
}
