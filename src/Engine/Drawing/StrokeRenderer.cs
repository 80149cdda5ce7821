namespace Vantor.Engine;

/// <summary>
/// One stroke that a blade leaves in the air each time the object is shown. Its way is known ahead, so it is smooth
/// however few frames are drawn of it.
/// </summary>
public sealed class StrokeRenderer : QuadRenderer
{
    /// <summary>Where the tip of the blade is at each moment after the beginning. The keys lie evenly along the way.</summary>
    public ClipKeys Tip = ClipKeys.None;

    /// <summary>How far the stroke reaches down the blade at the same moments.</summary>
    public ClipKeys Heel = ClipKeys.None;

    /// <summary>Seconds after which a place of the stroke has faded.</summary>
    public float Duration = 0.3f;

    public Color StartColor = Color.White;

    public Color EndColor = Color.White.WithAlpha(0);

    /// <summary>
    /// Metres of the stroke that the tip draws. It shows its broad side to everybody, also when the blade moves along itself.
    /// </summary>
    public float LineWidth = 0.05f;

    /// <summary>The share of its breadth that a place loses while it fades: narrower ones are left, farther out than the blade was.</summary>
    const float Thinning = 0.6f, Drift = 0.05f;

    /// <summary>The share of its duration for which the beginning of a stroke is seen: the tail tears off while the head still shines.</summary>
    const float Tail = 0.45f;

    /// <summary>How far a stroke bends aside at least, as a share of its length: who sees it on edge would see a bare beam.</summary>
    const float Bend = 0.36f;

    /// <summary>Metres by which a stroke bends at most: farther out it would no longer be where the blade was.</summary>
    const float MostBend = 0.6f;

    /// <summary>The share of the stroke over which it narrows towards the blade, while that still draws it.</summary>
    const float Point = 0.3f;

    /// <summary>
    /// Where the line ends and the sweep begins on the texture, as shares of its height: the line stands in the upper half, its outer side on top,
    /// and what the blade sweeps over below it.
    /// </summary>
    const float LineEnd = 0.5f, SweepStart = 0.54f;

    /// <summary>The share of the line that lies outside of the tip's way.</summary>
    const float Outside = 0.14f;

    /// <summary>
    /// Where the line is cut inwards: between two cuts a picture goes up and down with every piece whose ends are not equally broad. So
    /// they lie where a bright edge runs, on the tip's way and at its twin.
    /// </summary>
    static readonly float[] cuts = [0, Outside, 0.31f, 0.48f, 0.65f, 0.82f, 1];

    /// <summary>How many bands the sweep is cut into, inwards and evenly.</summary>
    const int Bands = 3;

    /// <summary>The share of the way over which the sweep comes out of nothing.</summary>
    const float SoftTail = 0.4f;

    /// <summary>Seconds in which a fresh place gets its full strength, so that the stroke has no edge where the blade is.</summary>
    const float Rise = 0.03f;

    /// <summary>The sections of this frame, kept for the line: it lies over the whole sweep, so it is drawn after that.</summary>
    readonly List<Section> sections = [];

    double begin;
    Bounds bounds = Bounds.Empty;

    float Now => (float)(Clock.Time - begin);

    public override Bounds WorldBounds =>
        Tip.Times.Length < 2 || Now < Tip.Times[0] || Now > Tip.End + Duration ? Bounds.Empty : bounds.Transformed(Object.WorldMatrix);

    protected override void Enabled()
    {
        begin = Clock.Time - (Runtime.Current.Steps.HaveClipsMoved ? 0 : Clock.FrameTime);          // as a clip that begins now
        foreach (var point in Tip.Values) bounds = bounds.With(point.AsVector3());
        foreach (var point in Heel.Values) bounds = bounds.With(point.AsVector3());
        base.Enabled();
    }

    /// <summary>The stroke across its way at one place.</summary>
    readonly record struct Section(Vector3 Tip, Vector3 Heel, Vector3 Line, float Place, Color Color);

    public override void Fill(QuadGeometry geometry, Camera camera)
    {
        var (now, until, presence) = (Now, (float)(LastMoment - begin), Presence);
        var world = Object.WorldMatrix * Matrix4x4.CreateTranslation(-camera.Object.Position);
        var last = Tip.Times.Length - 1;
        var bow = Bow();
        var outwards = Outwards();
        var drawn = Drawn();
        sections.Clear();
        for (var i = 0; i < last && Tip.Times[i] < until; i++)
        {
            if (Tip.Times[i + 1] < now - Duration) continue;
            if (sections.Count == 0) sections.Add(SectionAt(i, 0));
            sections.Add(SectionAt(i, Math.Min((until - Tip.Times[i]) / (Tip.Times[i + 1] - Tip.Times[i]), 1)));
        }
        for (var i = 1; i < sections.Count; i++) AddSweep(geometry, sections[i - 1], sections[i]);
        for (var i = 1; i < sections.Count; i++) AddLine(geometry, sections[i - 1], sections[i]);

        Section SectionAt(int key, float share)
        {
            var (tip, heel) = (At(Tip, key, share), At(Heel, key, share));
            var age = now - (Tip.Times[key] + (Tip.Times[key + 1] - Tip.Times[key]) * share);
            var place = (key + share) / last;
            var faded = Math.Clamp(age / (Duration * Strength * (Tail + (1 - Tail) * place)), 0, 1);
            (tip, heel) = (tip + (tip - heel) * (Drift * faded), Vector3.Lerp(heel, tip, 1 - Strength * (1 - Thinning * faded)));
            var line = Vector3.Lerp(Across(key), Across(key + 1), share) * (outwards * LineWidth * Strength
                * MathF.Pow(Math.Max(MathF.Sin(MathF.Pow(place, 1.3f) * MathF.PI), 0), 1.4f)
                * (1 - Thinning * faded) * MathF.Sqrt(Math.Clamp((drawn - place) / Point, 0, 1)));
            var color = Color.Lerp(StartColor, EndColor, faded * faded);
            return new(tip, heel, line, place, color.WithAlpha(color.A * presence * Math.Clamp(age / Rise, 0, 1)));
        }

        // The share of its way that the blade has gone. Beyond its end, the point fills out.
        float Drawn()
        {
            var key = 0;
            while (key < last && Tip.Times[key + 1] < until) key++;
            if (key == last) return 1 + 4 * (until - Tip.End);
            return (key + Math.Max(until - Tip.Times[key], 0) / (Tip.Times[key + 1] - Tip.Times[key])) / last;
        }

        // To the side of the tip's way, as the camera sees it; where that leads towards the eye, as narrow as a brush on its edge.
        Vector3 Across(int key)
        {
            var way = At(Tip, Math.Min(key + 1, last), 0) - At(Tip, Math.Max(key - 1, 0), 0);
            var side = Vector3.Cross(way.Normalized(), camera.DirectionTo(At(Tip, key, 0)));
            return side.Normalized() * MathF.Sqrt(side.Length());
        }

        // The side of the stroke that lies outside, as 1 or -1: most of the blade lies within.
        float Outwards()
        {
            var middle = Tip.Times.Length / 2;
            return Vector3.Dot(Across(middle), At(Tip, middle, 0) - At(Heel, middle, 0)) < 0 ? -1 : 1;
        }

        // What the stroke's middle lacks to a clear curve, as the camera sees it.
        Vector3 Bow()
        {
            var (begin, middle, end) = (Given(Tip, 0, 0), Given(Tip, last / 2, 0), Given(Tip, last, 0));
            var aside = Vector3.Cross(end - begin, camera.DirectionTo(middle).Normalized());
            var (length, bent) = (aside.Length(), Vector3.Dot(middle - (begin + end) / 2, aside.Normalized()));
            return aside.Normalized() * ((bent < 0 ? -1 : 1) * Math.Clamp(Bend * length - MathF.Abs(bent), 0, MostBend));
        }

        Vector3 At(ClipKeys keys, int key, float share)
        {
            var place = (key + share) / last;
            return Given(keys, key, share) + bow * (4 * place * (1 - place));
        }

        Vector3 Given(ClipKeys keys, int key, float share) =>
            Vector3.Transform(Vector3.Lerp(keys.Values[key].AsVector3(), keys.Values[Math.Min(key + 1, last)].AsVector3(), share), world);
    }

    static void AddSweep(QuadGeometry geometry, in Section from, in Section to)
    {
        for (var band = 0; band < Bands; band++)
            geometry.Add(Inwards(from, band), Inwards(from, band + 1), Inwards(to, band + 1), Inwards(to, band));
    }

    static void AddLine(QuadGeometry geometry, in Section from, in Section to)
    {
        for (var i = 1; i < cuts.Length; i++)
            geometry.Add(Behind(from, cuts[i - 1]), Behind(from, cuts[i]), Behind(to, cuts[i]), Behind(to, cuts[i - 1]));
    }

    /// <param name="share">Of the line, from its outer side inwards.</param>
    static QuadVertex Behind(in Section section, float share) =>
        new(section.Tip + section.Line * (Outside - share), new(section.Place, LineEnd * share), section.Color.Packed);

    /// <summary>
    /// Where a band of the sweep begins. It is lost towards the hand and towards where the blow began, or it would hang in the air as a pane.
    /// </summary>
    static QuadVertex Inwards(in Section section, int band)
    {
        var share = (float)band / Bands;
        var color = section.Color.WithAlpha(section.Color.A * (1 - share) * Math.Clamp(section.Place / SoftTail, 0, 1));
        return new(Vector3.Lerp(section.Tip, section.Heel, share), new(section.Place, SweepStart + (1 - SweepStart) * share), color.Packed);
    }
}
