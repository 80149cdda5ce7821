using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    /// <summary>
    /// A pointed lock of hair that grows from the skin near a point and lies along a direction. Lengths are the
    /// breed's.
    /// </summary>
    MeshSketch Lock(Clay clay, Vector3 near, Vector3 way, float length, float width, Color color, float lift = 0.3f,
        bool stands = false, Color? root = null)
    {
        var (at, outwards) = clay.Touch(near * H);
        way = (way.Normalized() - outwards * Math.Min(Vector3.Dot(way.Normalized(), outwards), 0)).Normalized();
        var (bones, fur) = (clay.BonesAt(at), root ?? Fur(clay.ColorAt(at), at, outwards));
        var isLong = breed.IsWild && lift > 0.18f;                       // close hair has the body's colour
        var (dark, isFiery) = (isLong ? new Color(0.60f, 0.56f, 0.60f) : new(0.84f, 0.80f, 0.82f), breed.IsWild && breed.Coat.Hide == Hide.Scales);
        var tip = isFiery ? Color.Lerp(color, breed.Coat.Eye, 0.75f) : Color.Lerp(color, Color.White, isLong ? 0.32f : 0.08f);
        var tress = new Tress(length * H, width * H, stands ? lift : lift * 0.5f, stands ? -0.42f : 0.14f,
            isFiery ? breed.Coat.Tip : fur * dark, Color.Lerp(fur, color, 0.7f), tip);
        var foot = at - outwards * (width * H * 0.3f);
        return (stands ? tress.Grow(foot, way, outwards) : tress.Lie(clay, foot, way, outwards)).Texture(Combed).Bind(_ => bones);
    }

    /// <summary>
    /// How fine the locks of hair are, against those of a small tame animal: larger and wilder animals have more locks, not thicker ones.
    /// </summary>
    float Fineness => breed.IsWild ? Math.Max(1.9f, MathF.Sqrt(H) * 1.5f) : 1.4f;

    MeshSketch Hair(Clay clay)
    {
        var hair = new MeshSketch();
        if (breed.Whiskers > 0) hair.Add(Whiskers(clay));
        if (breed.Mane > 0) hair.Add(Mane(clay));
        if (breed.Shag > 0) hair.Add(IsCamel ? Wool(clay) : Shag(clay));
        if (breed.Crest > 0)
            hair.Add(breed.Manes switch { Manes.Bristles => Bristles(clay), Manes.Locks => Crest(clay), _ => LongMane(clay) });
        if (breed.Tassel > 0) hair.Add(IsHorse ? LongTail(clay) : Tassel());
        return hair;
    }

    /// <summary>Tufts of hair on the cheeks.</summary>
    MeshSketch Whiskers(Clay clay)
    {
        var (hair, length) = (new MeshSketch(), breed.Whiskers);
        foreach (var (up, ahead, size) in new[] { (0.04f, 0.14f, 0.75f), (-0.06f, 0.17f, 1f), (-0.15f, 0.22f, 1.05f), (-0.24f, 0.28f, 0.8f) })
            hair.Add(Lock(clay, InHead(0.3f, up, ahead), new(0.50f, up * 2.4f - 0.1f, -1), length * size,
                length * 0.34f / Fineness, breed.Coat.Hair, 0.22f));
        return hair.Double(Rig);
    }

    /// <summary>
    /// Whether a place lies on the muzzle, where no hair of the mane may grow: an animal that carries its head high has the throat close to the jaw.
    /// </summary>
    bool IsOnMuzzle(Clay clay, Vector3 near) => Vector3.Transform(clay.Touch(near * H).At, toHead).Z > 0.40f;

    /// <summary>A collar of long locks from the face to the shoulders.</summary>
    MeshSketch Mane(Clay clay)
    {
        var (hair, coat, length) = (new MeshSketch(), breed.Coat, breed.Mane);
        var (neck, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (head - neck).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        var (rows, around) = ((int)(6 * Fineness), (int)(8 * Fineness));
        for (var row = 0; row < rows; row++)
        {
            var (back, middle) = ((float)row / (rows - 1), Vector3.Lerp(neck, head, 1.12f - row * 1.18f / (rows - 1)));
            for (var i = 0; i < around; i++)
            {
                // From under the throat up to the nape; each row fills the gaps of the one before.
                var (sin, cos) = MathF.SinCos((i + (row % 2 == 0 ? 0.5f : 0.05f)) * MathF.PI / around);
                var side = new Vector3(sin, 0, 0) - above * cos;
                if (IsOnMuzzle(clay, middle + side * 0.3f)) continue;
                var way = -along * 1.1f + side * 0.45f - Vector3.UnitY * 0.5f;
                hair.Add(Lock(clay, middle + side * 0.3f, way, length * (1.12f - 0.25f * i / around), length * 0.24f / Fineness,
                    Color.Lerp(coat.Hair, back < 0.2f ? coat.Side : coat.Nose, back < 0.2f ? 0.25f : back * 0.35f), 0.34f,
                    root: Color.Lerp(coat.Hair, coat.Nose, 0.25f + 0.25f * back)));
            }
        }
        return hair.Double(Rig);
    }

    /// <summary>A mane that falls from the neck's crest to both sides.</summary>
    MeshSketch Crest(Clay clay)
    {
        var (hair, coat, length) = (new MeshSketch(), breed.Coat, breed.Crest);
        var (from, to) = (Joint("Neck 1") + new Vector3(0, 0.25f, -0.10f), InHead(0, 0.3f, 0.12f));
        const int Count = 17;
        for (var i = 0; i < Count; i++)
        {
            var share = (float)i / (Count - 1);
            var at = Vector3.Lerp(from, to, share) + new Vector3(0.018f, 0, 0);
            hair.Add(Lock(clay, at, new(0.8f, -1, -0.30f), length * (0.80f + 0.5f * MathF.Sin(share * MathF.PI) + 0.14f * (i % 3 - 1)),
                0.044f, Color.Lerp(coat.Hair, coat.Side, 0.14f * (i % 3)), 0.20f));
        }
        hair.Add(Lock(clay, InHead(0.03f, 0.3f, 0.20f), new(0.20f, -0.45f, 1), length * 0.85f, 0.036f,
            coat.Hair, 0.10f));
        return hair.Double(Rig);
    }

    /// <summary>Where a corner of a tuft lies in the hide's picture, of which it shows a few locks. Hair between scales is plain.</summary>
    Vector2 Combed(Corner corner) => breed.Coat.Hide == Hide.Scales ? HidePainter.Bare
        : new(0.1f + corner.TexCoord.X * 0.45f, 0.1f + corner.TexCoord.Y * 0.7f);

    /// <summary>Hackles, bristles or flames along the back, highest over the shoulders; none where a rider sits.</summary>
    MeshSketch Bristles(Clay clay)
    {
        var (hair, coat, length) = (new MeshSketch(), breed.Coat, breed.Crest);
        Vector3[] way = [new(0, 1.4f, hips * (breed.Growth == Growth.Tusks ? 0.7f : 1.1f)), new(0, 1.4f, shoulders * 0.7f),
            Joint("Neck 2") + new Vector3(0, 0.25f, -0.22f), InHead(0, 0.34f, 0.10f)];
        var whole = way.Zip(way.Skip(1), Vector3.Distance).Sum();
        var count = (int)(whole / (length * 0.14f + 0.010f) * Fineness);
        for (var i = 0; i < count; i++)
        {
            var share = (i + 0.5f) / count;
            var (part, along) = (0, share * whole);
            for (; along > Vector3.Distance(way[part], way[part + 1]); part++) along -= Vector3.Distance(way[part], way[part + 1]);
            var at = Vector3.Lerp(way[part], way[part + 1], along / Vector3.Distance(way[part], way[part + 1]));
            if (!breed.IsWild && part == 0 && MathF.Abs(at.Z) < 0.21f) continue;
            var (side, high) = (i % 3 - 1, 0.45f + 0.75f * MathF.Sin(MathF.PI * MathF.Pow(share, 1.3f)) + 0.12f * (i * 7 % 5 - 2) / 2);
            hair.Add(Lock(clay, at + new Vector3(side * 0.026f, 0, 0), new(side * 0.45f, breed.Feet == Feet.Paws ? -0.25f : 0.1f, -1),
                length * high * (breed.IsWild && share > 0.8f ? 0.62f : 1), (0.014f + length * 0.20f) / Fineness,
                i % 2 == 0 ? coat.Hair : Color.Lerp(coat.Hair, coat.Back, 0.35f), breed.Stands, stands: true));
        }
        return hair;
    }

    /// <summary>Longer fur around the neck, on the breast, behind the thighs and under the belly, where it hangs loose.</summary>
    MeshSketch Shag(Clay clay)
    {
        var (hair, coat, length) = (new MeshSketch(), breed.Coat, breed.Shag);
        var rough = 1 - breed.Sleek;
        // Near the body's colour on a boar, so that only its comb stands out.
        var loose = Color.Lerp(coat.Side, coat.Hair, coat.Hide == Hide.Bristles ? 0.35f : 0.5f + 0.5f * rough);
        var (neck, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (neck - head).Normalized();
        var above = Vector3.Cross(Vector3.UnitX, along);
        if (above.Y < 0) above = -above;
        var (rows, around) = ((int)(5 * Fineness), (int)(8 * Fineness));
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < around; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f + row % 2 * 0.4f) * MathF.PI / (around + 0.6f));
                var side = new Vector3(sin, 0, 0) - above * cos;
                Tuft(Vector3.Lerp(head, neck, 0.26f + row * 0.90f / (rows - 1)) + side * 0.3f,
                    along + side * 0.25f - Vector3.UnitY * 0.55f, 1.15f - 0.56f * i / around, 0.10f + 0.20f * rough);
            }
        var (ruff, thigh, shank) = (hair, Joint("L Thigh"), Joint("L Shank"));
        hair = new();                                                    // the rest is a detail that nobody sees from afar
        foreach (var up in new[] { 1.20f, 1.08f }) Tuft(new(0.035f, up - breed.Chest, shoulders + 0.14f), new(0.1f, -1, -0.35f), 0.8f, 0.12f);
        foreach (var share in new[] { 0.35f, 0.65f, 0.95f })
            Tuft(Vector3.Lerp(thigh, shank, share) + new Vector3(0.02f, 0, -0.22f), new(0.05f, -1, -0.55f), 0.95f - share * 0.3f, 0.32f);
        foreach (var share in new[] { 0.30f, 0.48f, 0.66f, 0.84f })
            Tuft(new(0.04f, 0.99f - breed.Chest, Geometry.Lerp(shoulders, hips, share)), new(0.05f, -0.2f, -1), 0.75f, 0.10f);
        if (breed.IsWild) Pelt();
        return ruff.Add(hair.Fine()).Double(Rig);

        // Short tufts all over the ribs, the thighs and a bushy tail; each row covers the roots of the one behind.
        void Pelt()
        {
            const int Rows = 13, Around = 8;
            for (var row = 0; row < Rows; row++)
                for (var i = 0; i < Around; i++)
                {
                    var (inside, outwards) =
                        FromTrunk(Geometry.Lerp(hips * 1.15f, shoulders * 0.75f, row / (Rows - 1f)), 6 + (i + row % 2 * 0.5f) * 148 / Around);
                    var near = inside / H + outwards * (breed.Chest * 0.45f);
                    hair.Add(Lock(clay, near, new(0, -0.5f * rough, -1), length * (1 - 0.34f * rough), length * (0.12f + 0.04f * rough),
                        Color.Lerp(coat.Side, coat.Hair, 0.25f * rough), 0.14f * rough));
                }
            Leggings();
            if (breed.TailMiddle < 0.08f) return;
            var (root, end) = (Joint("Tail 1"), Joint("Tail 4"));
            var tail = (end - root).Normalized();
            for (var row = 7; row >= 0; row--)
                for (var i = 0; i < 4; i++)
                {
                    var (sin, cos) = MathF.SinCos((i + 0.25f + row % 2 * 0.5f) * MathF.PI / 4);
                    var outwards = new Vector3(sin, 0, 0) + Vector3.Cross(Vector3.UnitX, tail) * cos;
                    hair.Add(Lock(clay, Vector3.Lerp(root, end, row * 0.16f) + outwards * 0.1f, tail + outwards * 0.25f, length * 0.85f,
                        length * 0.17f, loose, 0.14f + 0.10f * rough));
                }
        }

        // Fur down to the wrists and hocks, longest behind them, and only there if the pelt lies: no leg is a smooth post.
        void Leggings()
        {
            const int Around = 6;
            foreach (var (from, to, rows, thick) in new[] { (Joint("L Forearm"), Joint("L Fore Foot"), 6, 0.9f),
                (Joint("L Shank"), Joint("L Hind Foot"), 5, 1f) })
                for (var row = 0; row < rows; row++)
                    for (var i = 0; i < Around; i++)
                    {
                        var (sin, cos) = MathF.SinCos((i + row % 2 * 0.5f) * MathF.Tau / Around);
                        var (way, isBehind) = ((to - from).Normalized(), cos < -0.4f);
                        if (breed.Sleek > 0 && !isBehind) continue;
                        hair.Add(Lock(clay, Vector3.Lerp(from, to, -0.08f + 0.80f * row / (rows - 1)) + new Vector3(sin, 0, cos) * 0.09f,
                            way + new Vector3(0, 0, isBehind ? -0.5f : 0),
                            length * thick * (isBehind ? 0.62f : 0.42f), length * 0.13f,
                            Color.Lerp(coat.Side, coat.Hair, isBehind ? 0.6f : 0.2f), isBehind ? 0.26f : 0.10f));
                    }
        }

        void Tuft(Vector3 at, Vector3 way, float size, float lift)
        {
            if (!IsOnMuzzle(clay, at))
                hair.Add(Lock(clay, at, way, length * size, length * 0.25f / Fineness * (0.6f + 0.4f * size), loose, lift));
        }
    }

    /// <summary>A tuft at the tail's end that swings with it.</summary>
    MeshSketch Tassel()
    {
        var (hair, coat, length) = (new MeshSketch(), breed.Coat, breed.Tassel);
        var root = Joint("Tail 4");
        var way = (root - Joint("Tail 3")).Normalized();
        var down = (way - Vector3.UnitY * 0.3f).Normalized();
        foreach (var (side, back, share) in new[] { (0f, 0f, 1f), (0.5f, 0.2f, 0.86f), (-0.5f, 0.2f, 0.88f),
            (0.28f, -0.5f, 0.74f), (-0.28f, -0.5f, 0.76f) })
        {
            var reach = length * share;
            var spread = new Vector3(side, 0, back) * length * 0.16f;
            hair.Add(MeshSketch.Tube([root * H, (root + way * reach * 0.16f + spread * 0.7f + down * reach * 0.12f)
                * H, (root + way * reach * 0.20f + spread + down * reach * 0.55f) * H,
                (root + way * reach * 0.12f + spread * 0.4f + down * reach) * H],
                at => new Vector2(0.165f, 0.121f) * length * H * (at < 0.1f ? 0.35f : at > 0.95f
                    ? 0.03f : 1.1f - at * 0.5f), 5, up: Vector3.UnitZ).Texture(Combed)
                .Paint(share > 0.8f ? coat.Hair : Color.Lerp(coat.Hair, coat.Back, 0.3f)));
        }
        return hair.Smooth(60).Bind(_ => BoneShares.Of(Rig["Tail 4"]));
    }
}
