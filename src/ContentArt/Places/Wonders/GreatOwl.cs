using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>An owl as high as a tower that comes down on the bough of a dead tree. Its front is +z.</summary>
static class GreatOwl
{
    /// <summary>Metres in a unit of the owl's measures.</summary>
    public const float Size = 10.5f;

    static readonly Color
        dark = new(0.17f, 0.15f, 0.19f), brown = new(0.42f, 0.34f, 0.32f), buff = new(0.86f, 0.74f, 0.60f), pale = new(1, 0.95f, 0.88f),
            horn = new(0.98f, 0.76f, 0.46f);

    static readonly Vector3[] eyes = [new(-0.165f, 1.985f, 0.375f), new(0.165f, 1.985f, 0.375f)];

    /// <summary>The way from the place where its toes close to the middle of the bough.</summary>
    static readonly Vector3 onTree = DeadGiant.Seat / Size - new Vector3(0, 0.47f, 0.54f);

    public static IEnumerable<Vector3> Eyes => eyes.Select(static eye => Turned(eye) + onTree);

    /// <summary>The place of its breath, in metres.</summary>
    public static Vector3 Beak => (Turned(new(0, 1.72f, 0.60f)) + onTree) * Size;

    /// <summary>Degrees by which its head is turned back towards the players, from whom its body is turned away.</summary>
    public const float Glance = 14;

    /// <summary>The place of a point of the body once the owl has turned its head and leans it to one side.</summary>
    static Vector3 Turned(Vector3 at)
    {
        var (neck, share) = (new Vector3(0, 1.72f, 0), Ease.Step(1.50f, 1.80f, at.Y));
        return Leaning(neck + Geometry.Rotation(6 * share, -Glance * share, 15 * share).Rotate(at - neck));
    }

    /// <summary>The place of a point once the body leans: its weight is not yet on the foot that stands.</summary>
    static Vector3 Leaning(Vector3 at)
    {
        var foot = new Vector3(-0.20f, 0.60f, 0.30f);
        return foot + Geometry.Rotation(7, 0, -9).Rotate(at - foot);
    }

    /// <summary>The width of body and head at heights from the legs to the crown.</summary>
    static readonly (float Y, float Wide)[] outline =
        [(0.60f, 0.20f), (0.75f, 0.37f), (1, 0.46f), (1.25f, 0.47f), (1.5f, 0.43f), (1.68f, 0.39f), (1.82f, 0.41f), (1.98f, 0.42f),
            (2.12f, 0.37f), (2.23f, 0.24f), (2.28f, 0.02f)];

    public static MeshSketch Make()
    {
        var owl = MeshSketch.Loft([.. outline.Select(static ring => Enumerable.Range(0, 22).Select(i => Spot(i * MathF.Tau / 22, ring.Y))
            .ToArray())]).Smooth(60).Paint(brown);
        var plumage = new MeshSketch();
        for (var (row, y) = (0, 0.74f); y < 2.2f; row++, y += y < 1.7f ? 0.072f : 0.060f)
            for (var i = -11; i <= 11; i++)
            {
                var (own, other) = (MeshSketch.Stray(row * 31 + i), MeshSketch.Stray(row * 17 + i * 5 + 9));
                var turn = (i + 0.5f * (row % 2) + 0.35f * own) * 0.21f;
                var isHead = y > 1.72f;
                if (isHead && MathF.Abs(turn) < 0.95f - 0.6f * Ease.Step(2.08f, 2.2f, y)) continue;       // there is the face
                var (root, (sin, cos)) = (Spot(turn, y + 0.02f * other), MathF.SinCos(turn));
                var long_ = (isHead ? 0.15f : 0.25f + 0.08f * Ease.Step(1.6f, 0.9f, y)) * (1 + 0.22f * other);
                var aside = new Vector3(cos, 0, -sin);
                var down = (Vector3.Normalize(Spot(turn, y - 0.1f) - root) + aside * (0.22f * own)) * long_;
                var (breast, tone) = (Ease.Step(0.9f, 0.2f, MathF.Abs(turn)) * Ease.Step(1.72f, 1.45f, y), 0.12f * own);
                Feather(plumage, root, down, aside * (isHead ? 0.040f : 0.047f), new Vector3(sin, 0.2f, cos) * (0.024f + 0.012f * other), 3,
                    (share, isEdge) => Color.Lerp(Color.Lerp(brown, buff, 0.15f + tone + 0.55f * breast + 0.15f * share),
                        dark, isEdge ? 0.10f : (int)(share * 3 + 0.5f) % 2 == 0 ? 0.35f : 0.85f));
            }
        owl.Add(plumage.Flat());
        var (face, wing, leg) = (new MeshSketch(), new MeshSketch(), new MeshSketch());
        AddFace(face);
        AddWing(wing);
        AddLeg(leg);
        foreach (var part in new[] { wing, leg }) part.Flat().Cover(Rock.Surface);
        owl.Add(face.Flat()).Add(face.Copy().Mirror());
        Vector3[] beak = [new(0, 2.00f, 0.36f), new(0, 1.95f, 0.47f), new(0, 1.86f, 0.565f), new(0, 1.76f, 0.59f),
            new(0, 1.68f, 0.56f), new(0, 1.61f, 0.50f)];
        owl.Add(MeshSketch.Tube(beak, static share => new Vector2(0.074f, 0.09f) * (1 - 0.92f * share * share), 8).Smooth(50)
            .Paint(static corner => Color.Lerp(dark, horn, Ease.Step(1.61f, 1.82f, corner.Position.Y))));
        owl.Cover(Rock.Surface);
        foreach (var eye in eyes) owl.Add(Idol.Eye(22).Scale(0.80f).Move(eye + new Vector3(0, 0, 0.025f)));
        var (hip, shoulder) = (new Vector3(0.20f, 0.92f, 0.16f), new Vector3(0.30f, 1.46f, 0));
        owl.Bend(Turned).Add(wing.Copy().Mirror().Bend(Leaning)).Add(leg.Copy().Mirror())
            .Add(wing.Move(-shoulder).Turn(Vector3.UnitZ, 11).Move(shoulder).Bend(Leaning))
            .Add(leg.Move(-hip).Turn(Vector3.UnitX, -44).Turn(Vector3.UnitY, 16).Move(hip).Bend(Leaning));
        return owl.Move(onTree).Scale(Size).Add(DeadGiant.Make());
    }

    /// <summary>A point of the body, by its turn aside and its height.</summary>
    static Vector3 Spot(float turn, float y)
    {
        var next = Math.Clamp(Array.FindIndex(outline, ring => ring.Y >= y - 1e-4f), 1, outline.Length - 1);
        var (from, to) = (outline[next - 1], outline[next]);
        var (wide, (sin, cos)) = (Ease.Mix(from.Wide, to.Wide, Math.Clamp((y - from.Y) / (to.Y - from.Y), 0, 1)), MathF.SinCos(turn));
        return new(sin * wide, y, cos * wide * 0.86f);
    }

    /// <summary>Adds a feather in some pieces with a shaft, from its root on.</summary>
    /// <param name="aside">Half of its width, to the right of the viewer.</param>
    /// <param name="lift">The way by which its end stands off.</param>
    /// <param name="color">The colour at a share of its length, on the shaft or at the edge.</param>
    static void Feather(MeshSketch plumage, Vector3 root, Vector3 along, Vector3 aside, Vector3 lift, int pieces, Func<float, bool, Color> color)
    {
        for (var piece = 0; piece < pieces; piece++)
        {
            var (from, to) = ((float)piece / pieces, (piece + 1f) / pieces);
            plumage.Quad(At(from, 0), At(from, -1), At(to, -1), At(to, 0)).Quad(At(from, 1), At(from, 0), At(to, 0), At(to, 1));
        }

        Corner At(float share, int side)
        {
            var wide = (0.55f + 0.45f * Ease.Step(0, 0.4f, share)) * MathF.Sqrt(1 - MathF.Pow(share, 5) * 0.97f);
            return new(root + along * share + aside * (side * wide) + lift * (0.25f + share - (side == 0 ? 0 : 0.45f)))
                { Color = color(share, side != 0) };
        }
    }

    /// <summary>Adds the left half of the face: a disc of fine feathers around the eye, and a brow that runs out into a horn.</summary>
    static void AddFace(MeshSketch owl)
    {
        const int Around = 30;
        (float Away, float Ahead, Color Light, Color Shade)[] rings =
            [(0.085f, 0.010f, dark, dark), (0.125f, 0.012f, buff, brown), (0.200f, 0.030f, pale, buff), (0.232f, 0.050f, buff, brown),
                (0.262f, 0.030f, dark, dark), (0.285f, -0.05f, dark, dark)];
        for (var ring = 0; ring + 1 < rings.Length; ring++)
            for (var i = 0; i < Around; i++) owl.Quad(Spot(ring, i), Spot(ring + 1, i), Spot(ring + 1, i + 1), Spot(ring, i + 1));

        Vector3[] brow = [new(0.015f, 1.97f, 0.50f), new(0.12f, 2.09f, 0.475f), new(0.27f, 2.19f, 0.37f), new(0.40f, 2.30f, 0.20f)];
        owl.Add(MeshSketch.Tube(brow, static share => new(0.030f + 0.035f * MathF.Sin(share * 3), 0.05f), 6)
            .Paint(static corner => corner.Normal.Y > 0.2f ? dark : brown));
        for (var i = 0; i < 7; i++)
        {
            var (root, out_) = (Vector3.Lerp(brow[2], brow[3], i / 6f), 0.24f + 0.05f * i);
            Feather(owl, root - new Vector3(0, 0.05f, 0), new Vector3(0.50f * out_, 0.44f - 0.04f * MathF.Abs(i - 3), -0.12f),
                new Vector3(-0.058f, 0.03f, 0),
                new Vector3(0, 0, 0.012f * (i % 3)), 3,
                static (share, isEdge) => isEdge ? Color.Lerp(brown, buff, share) : dark);
        }

        for (var i = 0; i < 22; i++)                                             // a ruff around the disc
        {
            var (sin, cos) = MathF.SinCos(0.3f + i * 0.225f);
            var out_ = new Vector3(sin, cos, 0);
            Feather(owl, eyes[1] + out_ * 0.23f + new Vector3(0, 0, 0.02f - 0.05f * Math.Max(0, sin)), out_ * (0.10f + 0.015f * (i % 2)),
                new Vector3(-cos, sin, 0) * 0.058f, new Vector3(0, 0, -0.02f), 3,
                static (share, isEdge) => Color.Lerp(dark, isEdge ? buff : brown, share));
        }
        for (var i = 0; i < 5; i++)                                              // bristles beside the beak
            Feather(owl, new(0.045f, 1.90f - 0.035f * i, 0.44f + 0.01f * i), new Vector3(0.12f - 0.012f * i, -0.10f - 0.02f * i, 0),
                new Vector3(0.014f, 0.020f, 0), new Vector3(0, 0, 0.03f), 3, static (_, isEdge) => isEdge ? pale : buff);

        Corner Spot(int ring, int i)
        {
            var ((sin, cos), (away, ahead, light, shade)) = (MathF.SinCos(-i * MathF.Tau / Around), rings[ring]);
            var at = eyes[1] + new Vector3(sin * away, cos * away * 1.08f, ahead - 0.16f * Math.Max(0, sin) * away);
            return new(at with { X = Math.Max(at.X, 0.008f) }) { Color = i % 2 == 0 ? light : shade };
        }
    }

    /// <summary>Adds the left wing, raised and open, with quills and three tiers of shorter feathers.</summary>
    static void AddWing(MeshSketch owl)
    {
        var arm = new Way(1, new(0.30f, 1.44f), new(0.74f, 1.64f), new(1.14f, 2.06f), new(1.60f, 2.36f));
        (int Count, float Long, float Wide, float Ahead, int Pieces)[] tiers = [(24, 1.10f, 0.070f, -0.22f, 5),
            (22, 0.62f, 0.066f, -0.17f, 3), (22, 0.36f, 0.062f, -0.12f, 3), (20, 0.20f, 0.060f, -0.07f, 2)];
        foreach (var (tier, (count, long_, wide, ahead, pieces)) in tiers.Index())
            for (var i = 0; i < count; i++)
            {
                var out_ = (i + 0.5f * (tier % 2)) / (count - 0.5f);
                var spread = 0.10f + 2.05f * MathF.Pow(out_, 2.3f);
                var ((sin, cos), root) = (MathF.SinCos(spread), new Vector3(arm.At(arm.Length * out_), ahead - 0.10f * out_ + 0.42f * out_ * out_));
                var length = long_ * (tier == 0 ? 0.70f + 0.42f * MathF.Sin(MathF.Min(out_ * 2.1f, 1.9f)) : 1);
                var tone = tier * 0.16f;
                Feather(owl, root, new Vector3(sin, -cos, 0.10f) * length, new Vector3(cos, sin, 0) * wide,
                    new Vector3(0, 0, 0.035f + 0.012f * (i % 2)), pieces,
                    (share, isEdge) => isEdge ? Color.Lerp(brown, tier == 0 ? buff : pale, share) : (int)(share * pieces + 0.5f) % 2 == 0
                        ? Color.Lerp(dark, brown, tone) : Color.Lerp(brown, buff, 0.25f + tone));
            }
        Vector3[] bone = [.. Enumerable.Range(0, 9).Select(i => new Vector3(arm.At(arm.Length * i / 8), -0.09f - 0.012f * i + 0.42f * i * i / 64))];
        owl.Add(MeshSketch.Tube(bone, static share => new(0.085f - 0.05f * share), 6).Smooth(60)
            .Paint(static corner => corner.Normal.Y > 0.3f ? buff : brown));
    }

    /// <summary>Adds the left leg with its toes around the wood.</summary>
    static void AddLeg(MeshSketch owl)
    {
        owl.Add(MeshSketch.Tube([new(0.20f, 0.92f, 0.20f), new(0.21f, 0.74f, 0.30f), new(0.19f, 0.57f, 0.33f)],
            static share => new(0.17f - 0.08f * share), 9).Smooth(60)
            .Paint(brown));
        for (var i = 0; i < 54; i++)
        {
            var (row, (sin, cos)) = (i / 9, MathF.SinCos(i * MathF.Tau / 9 + i / 9 * 0.35f));
            var (thick, out_) = (0.180f - 0.014f * row, new Vector3(sin, 0, cos));
            Feather(owl, new Vector3(0.20f, 0.93f - 0.058f * row, 0.20f + 0.025f * row) + out_ * thick,
                new Vector3(0.03f * MeshSketch.Stray(i), -0.15f - 0.03f * MeshSketch.Stray(i + 60), 0.02f),
                new Vector3(cos, 0, -sin) * 0.050f, out_ * 0.03f, 3, static (share, isEdge) =>
                    Color.Lerp(brown, isEdge ? buff : dark, 0.25f + 0.35f * share));
        }
        foreach (var (toe, ahead) in new[] { (0.09f, 0), (0.205f, 0.05f), (0.33f, -0.01f) })
            owl.Add(MeshSketch.Tube([new(0.20f, 0.57f, 0.30f), new(toe, 0.66f, 0.46f + ahead), new(toe, 0.62f, 0.60f + ahead),
                new(toe, 0.52f, 0.69f + ahead), new(toe, 0.43f, 0.68f + ahead), new(toe, 0.34f, 0.62f + ahead)],
                static share => new(share < 0.55f ? 0.046f + 0.010f * MathF.Sin(share * 16) : 0.105f * (1.02f - share)), 7).Smooth(50)
                    .Paint(static corner => Color.Lerp(dark, buff, Ease.Step(0.48f, 0.60f, corner.Position.Y))));
    }
}
