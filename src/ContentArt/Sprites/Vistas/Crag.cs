namespace Vantor.ContentArt;

/// <summary>How a mountain narrows from its foot to its top, and how rough it is.</summary>
sealed class Outline
{
    const int Steps = 128;

    /// <summary>Rock that rises like a wall and ends in a round cap.</summary>
    public static readonly Outline Tower = new(0.34f, -0.15f, 0.075f,
        static up => (1.06f - 0.34f * up) * MathF.Pow(1 - MathF.Pow(up, 6), 0.6f));

    /// <summary>Ridges that meet at a summit.</summary>
    public static readonly Outline Peak = new(0.16f, 0.24f, 0, static up => MathF.Pow(1 - up, 1.1f));

    /// <summary>A rock on whose top somebody can stand.</summary>
    public static readonly Outline Ledge = new(0.04f, -0.13f, 0.07f, static up => (1.1f - 0.1f * up) * MathF.Sqrt(1 - MathF.Pow(up, 40)));

    public static readonly Outline Hill = new(0.22f, 0, 0.05f, static up => MathF.Sqrt(1 - up));

    /// <summary>A table with steps in its sides.</summary>
    public static readonly Outline Mesa = new(0.26f, -0.15f, 0.04f, static up =>
        (1.25f - 0.30f * up - 0.10f * MathF.Floor(up * 3.6f)) * MathF.Sqrt(1 - MathF.Pow(up, 30)));

    readonly float[] reach = new float[Steps + 2];

    Outline(float form, float ribs, float ledges, Func<float, float> reachAt)
    {
        (Form, Ribs, Ledges) = (form, ribs, ledges);
        for (var step = 0; step <= Steps; step++) reach[step] = reachAt((float)step / Steps);
    }

    /// <summary>How far the whole mountain strays from a round one, as a share of its width.</summary>
    public float Form { get; }

    /// <summary>How far ridges stand out that run down from the top; below 0 they are clefts.</summary>
    public float Ribs { get; }

    /// <summary>How far layers of harder stone stand out.</summary>
    public float Ledges { get; }

    /// <summary>Half the width at a share of the height, as a share of that at the foot.</summary>
    public float At(float up)
    {
        var place = Math.Clamp(up, 0, 1) * Steps;
        var step = (int)place;
        return reach[step] + (reach[step + 1] - reach[step]) * (place - step);
    }

    /// <summary>How much the ground at this height looks up: 0 is a wall, 1 a floor.</summary>
    public float Flatness(float up, float steepness)
    {
        var fall = (At(up - 0.03f) - At(up + 0.03f)) / 0.06f / steepness;
        return fall / MathF.Sqrt(1 + fall * fall);
    }
}

/// <summary>One mountain or rock. Lengths are metres; the painter looks along z from above the origin.</summary>
/// <param name="Wide">From its axis to its side, at the foot.</param>
/// <param name="Lean">By how much of that its top stands aside.</param>
/// <param name="Foot">How high it begins.</param>
readonly record struct Crag(Outline Outline, float X, float Z, float High, float Wide, float Lean = 0, float Foot = 0)
{
    /// <summary>How far a point is from it, without its ribs and clefts.</summary>
    public float Distance(Vector3 point)
    {
        var up = (point.Y - Foot) / High;
        var (x, z) = (point.X - X - Lean * Wide * up * up, point.Z - Z);
        var aside = MathF.Sqrt(x * x + z * z) - Wide * Outline.At(up);
        if (up <= 1) return aside;
        var (over, away) = ((up - 1) * High, Math.Max(aside, 0));
        return MathF.Sqrt(away * away + over * over);
    }
}
