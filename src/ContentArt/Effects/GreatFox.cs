using System.Globalization;
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The fox that walks with the people of the night: as high as a man, of moonlight, with nine tails that open behind it like a fan of flames
/// as soon as it has landed. Transparent colours are hot.
/// </summary>
static class GreatFox
{
    const int Tails = 9, Steps = 18;

    /// <summary>Metres from the root of a tail to its tip, and from its middle to its edge where it is fullest.</summary>
    const float Long = 2.35f, Wide = 0.22f;

    /// <summary>From the middle tail to the last one on each side.</summary>
    const float Spread = 1.5f;

    /// <summary>Degrees that its body stands aside from who looks at it; the fan does not.</summary>
    const float Aside = 32;

    /// <summary>Degrees that its back rises when it sits. Its tails stand upright then.</summary>
    const float Sits = 26;

    /// <summary>Frames of its leap, and of once looking round; how often it does so before it sits still.</summary>
    const int Leap = 16, Round = 230, Rounds = 8;

    /// <summary>Seconds until its tails begin to open.</summary>
    const float Opens = 0.42f;

    static readonly Color
        night = Dyes.Hex("1A0C40"), fur = Dyes.Hex("A894EC"), light = Dyes.Hex("E6DAFF").WithAlpha(0.9f),
        root = Dyes.Hex("43209A"), flame = Dyes.Hex("8E50F4"), tip = Dyes.Hex("DDBEFF").WithAlpha(0.62f);

    static readonly Surface surface = new("Dusk fox") { Shader = "Elemental", IsTwoSided = true };

    static readonly Breed breed = Breeds.Fox with
    {
        Name = "DuskFox", Height = 1.8f, IsWild = true, Head = 0.62f, Neck = 0.34f, NeckRise = 52, Tail = 0.2f, TailMiddle = 0.05f, Whiskers = 0,
        Face = Breeds.Fox.Face with { Skull = 0.235f, Reach = 1, MuzzleRoot = 0.130f, MuzzleEnd = 0.060f, Cheeks = 0.17f, Eye = 0.068f, Bow = 4 },
        Ear = new(0.42f, 0.27f, 22, -4),
        Coat = new()
        {
            Back = Dyes.Hex("C0B4F4"), Side = Dyes.Hex("E8E2FF"), Belly = Dyes.Hex("FCFAFF"),
            Feet = Dyes.Hex("3C2080"), Hair = Dyes.Hex("E2D6FF"), Tip = Dyes.Hex("FFFFFF"),
            Nose = Dyes.Hex("2A1450"), Mouth = Dyes.Hex("8A3AD8"), Eye = Dyes.Hex("FFC840"), Marks = Marks.Blaze, Mark = Dyes.Hex("7A28D8"),
        },
    };

    public static byte[] File()
    {
        var beast = new Beast(breed);
        var bones = beast.Rig.Build();
        var body = beast.Model(9000).Cover(static hide => hide with { Texture = null })
            .Paint(static corner => Color.Lerp(night, corner.Color, Ease.Step(1.3f, 1.85f, corner.Position.Y)).WithAlpha(corner.Color.A))
            .Add(Ruff(beast).Cover(surface));
        var fox = beast.Stand("DuskFox", bones[0]).Add("Gaze", beast.Gaze(), bones).Add("Body", body, bones);
        var (hips, from) = (beast.Rig["Pelvis"], beast.Rig.Joint("Tail 1"));
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -Aside * MathF.PI / 180);
        var fan = new ModelNode("Fan") { Position = from - beast.Rig.Joint(hips), Rotation = turn };
        var frame = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(from);
        for (var tail = 0; tail < Tails; tail++) AddTail(fox, fan, frame, tail - Tails / 2);
        bones[hips].Add(fan);
        fox.Attributes["With"] = "ClipPlayer";
        fox.Attributes["ClipPlayer.PlaysWhenShown"] = "True";
        return GltfFile.Write(fox, new BeastDrawer(beast).Clip("Loom", Loom, bones));
    }

    /// <summary>It leaps out of the dark, lands, sits down behind whoever is made, and bows its head to those who look.</summary>
    static BeastMotion Loom
    {
        get
        {
            var ahead = new Paw { At = new(0, 0.10f, 0.34f), Fold = 20, Carried = 1 };
            var behind = new Paw { At = new(0, 0.16f, -0.36f), Fold = 40, Carried = 1 };
            var flying = new Stance
            {
                Trunk = new(-3, 0.9f, -2.4f), Turn = new(-16, 50, 0), Neck = new(24, 0, 0), Head = new(-14, 0, 0), Jaw = 16,
                LeftFore = ahead, RightFore = ahead, LeftHind = behind, RightHind = behind,
            };
            var falling = flying with { Trunk = new(-1.2f, 0.6f, -1), Turn = new(14, 30, 0) };
            var landed = new Stance { Trunk = new(0, -0.17f, 0.05f), Turn = new(6, 0, 0), Neck = new(22, -10, 0), Head = new(-8, -10, 0), Jaw = 8 };
            var haunch = new Paw { At = new(0.06f, 0, 0.24f) };
            var proud = new Stance
            {
                Trunk = new(0, -0.30f, 0.02f), Turn = new(-Sits, 0, 0), Neck = new(14, -18, 0), Head = new(18, -22, 4),
                LeftHind = haunch, RightHind = haunch,
            };
            var bowed = proud with { Neck = new(24, -20, 0), Head = new(14, -24, -5) };
            var aside = proud with { Neck = new(14, -26, 0), Head = new(10, -36, 6) };
            var tilted = proud with { Head = new(16, -20, 8) };
            (float, Stance)[] round = [(50, bowed), (84, tilted), (124, bowed), (170, aside), (196, aside), (Round, proud)];
            return BeastMotion.Hold([(0, flying), (Leap / 2, falling), (Leap, landed), (Leap + 14, proud),
                .. Enumerable.Range(0, Rounds).SelectMany(done => round.Select(key => (Leap + done * Round + key.Item1, key.Item2)))]);
        }
    }

    /// <summary>Locks like flames around its neck, each row over the one behind, and on its cheeks.</summary>
    static MeshSketch Ruff(Beast beast)
    {
        const int Rows = 8, Around = 19;
        var (ruff, rig) = (new MeshSketch(), beast.Rig);
        var (neck, head) = (rig.Joint("Neck 1"), rig.Joint("Head"));
        var along = (head - neck).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        for (var row = 0; row < Rows; row++)
            for (var i = 0; i < Around; i++)
            {
                var (share, (sin, cos)) = (row / (Rows - 1f), MathF.SinCos((i + row % 2 * 0.5f) * MathF.Tau / Around));
                var outwards = Vector3.UnitX * sin + above * cos;
                var length = 0.38f + 0.06f * ((i * 5 + row * 3) % 4) - 0.12f * share;
                var from = Vector3.Lerp(neck, head, 1.35f * share - 0.45f) + outwards * (0.34f - 0.15f * share);
                ruff.Add(Lock(from, outwards * 0.9f - along * 0.5f, -along - Vector3.UnitY * 0.45f + outwards * 0.25f, length)
                    .Bind(_ => BoneShares.Between(rig["Neck 1"], rig["Neck 2"], share)));
            }
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 5; i++)
            {
                var (inside, outwards) = beast.FromHead(side, 0.35f - 0.28f * i, 0.05f, 0.16f);
                outwards = outwards.Normalized();
                var end = new Vector3(side * 0.55f, -0.25f - 0.1f * i, -0.7f);
                ruff.Add(Lock(inside + outwards * 0.17f, outwards, end, 0.40f + 0.06f * (i % 3)).Bind(rig["Head"]));
            }
        return ruff;
    }

    /// <summary>A lock that leaves its root one way, bends into another and ends in light.</summary>
    static MeshSketch Lock(Vector3 root, Vector3 way, Vector3 end, float length)
    {
        var (bend, tip) = (root + way.Normalized() * (length * 0.35f), root + (way.Normalized() * 0.30f + end.Normalized() * 0.8f) * length);
        Vector3[] path = [.. Enumerable.Range(0, 7).Select(static step => step / 6f)
            .Select(at => Vector3.Lerp(Vector3.Lerp(root, bend, at), Vector3.Lerp(bend, tip, at), at))];
        return MeshSketch.Tube(path, static at => new Vector2(0.062f, 0.030f) * (0.6f + 1.3f * at) * MathF.Pow(1.01f - at, 0.75f), 5,
            up: way.Normalized(), hasEnds: false).Smooth(100).Texture(static _ => new(-0.1f, 0.5f))
            .Paint(corner => Color.Lerp(fur, light, Math.Min(Vector3.Distance(corner.Position, root) / length, 1)));
    }

    /// <summary>One of the tails, which part like the ribs of a fan. Three bones lead it: one opens the fan, the others never rest.</summary>
    /// <param name="fan">Stands where all tails begin, and faces whoever looks.</param>
    /// <param name="place">0 in the middle, below it on the right.</param>
    static void AddTail(ModelNode fox, ModelNode fan, in Matrix4x4 frame, int place)
    {
        var share = place / (Tails / 2f);
        var (sin, cos) = MathF.SinCos(share * Spread);
        Vector3 way = new(sin, cos, 0.34f * cos - 0.08f * (place & 1)), aside = new(cos, -sin, 0);
        var length = Long * (1 - 0.10f * MathF.Abs(share) - 0.10f * (place & 1));
        Vector3[] path = [.. Enumerable.Range(0, Steps + 1).Select(static step => step / (float)Steps).Select(at =>
            way * (length * at) + aside * (length * 0.11f * (share < 0 ? -1 : 1) * MathF.Sin(at * 5.6f - 0.3f)))];
        var tail = new MeshSketch();
        for (var strand = -2; strand <= 2; strand++) tail.Add(Strand(path, strand));
        for (var tongue = 0; tongue < 9; tongue++) tail.Add(Tongue(path, 5 + tongue, tongue % 2 * 2 - 1, length * (0.05f + 0.03f * (tongue % 3))));
        tail.Texture(corner => new(-0.1f - Along(corner.Position), 0.5f + 0.1f * place))
            .Paint(corner => Along(corner.Position) is var at && at < 0.6f ? Color.Lerp(root, flame, at / 0.6f)
                : Color.Lerp(flame, tip, (at - 0.6f) / 0.4f))
            .Bind(point => Along(point) is var at && at < 0.5f ? BoneShares.Between(0, 1, at * 2) : BoneShares.Between(1, 2, at * 2 - 1));

        // The fan is closed at first: all tails lie over the middle one.
        var (first, second) = (path[Steps / 3], path[Steps * 2 / 3]);
        ModelNode[] bones = [Joint(0, default, share * Spread * -180 / MathF.PI, 0, "Overshoot", 0.7f, Opens + 0.03f * Math.Abs(place)),
            Joint(1, first, -4, 4, "InOut", 1.5f + 0.13f * (place & 3)), Joint(2, second - first, 9, -9, "InOut", 1.2f + 0.17f * (place & 3))];
        fan.Add(bones[0].Add(bones[1].Add(bones[2])));
        fox.Add($"Tail {place}", tail.Transform(frame).Cover(surface), bones);

        float Along(Vector3 point) => Math.Min(point.Length() / length, 1);

        ModelNode Joint(int part, Vector3 at, float begin, float end, string curve, float seconds, float delay = 0)
        {
            var joint = new ModelNode($"Fan {place} {part}") { Position = at };
            joint.Attributes["With"] = "RotationTween";
            joint.Attributes["RotationTween.From"] = string.Create(CultureInfo.InvariantCulture, $"0 0 {begin:F2}");
            joint.Attributes["RotationTween.To"] = string.Create(CultureInfo.InvariantCulture, $"0 0 {end:F2}");
            joint.Attributes["RotationTween.Curve"] = curve;
            joint.Attributes["RotationTween.Duration"] = seconds.ToString(CultureInfo.InvariantCulture);
            if (delay > 0) joint.Attributes["RotationTween.Delay"] = delay.ToString(CultureInfo.InvariantCulture);
            else joint.Attributes["RotationTween.Repeat"] = "PingPong";
            return joint;
        }
    }

    /// <summary>A tail is fullest behind its middle.</summary>
    static float ThickAt(float share) =>
        (0.045f + Wide * MathF.Pow(Math.Max(MathF.Sin(MathF.PI * MathF.Pow(share, 1.25f)), 0), 0.85f)) * (1.02f - share * share * share);

    /// <summary>One of the locks that lie side by side in a tail.</summary>
    /// <param name="place">0 in the middle, which stands out.</param>
    static MeshSketch Strand(Vector3[] path, int place) => MeshSketch.Tube([.. path.Select((point, i) =>
        {
            var aside = Vector3.Cross((path[Math.Min(i + 1, Steps)] - path[Math.Max(i - 1, 0)]).Normalized(), Vector3.UnitZ);
            var outwards = 0.36f * place * aside + 0.10f * (2 - Math.Abs(place)) * Vector3.UnitZ;
            return point * (1 - 0.03f * Math.Abs(place)) + ThickAt((float)i / Steps) * outwards;
        })], static share => new Vector2(0.30f, 0.36f) * ThickAt(share), 8, up: Vector3.UnitZ, hasEnds: false).Smooth(100);

    /// <summary>A tongue of fire that leaves a tail at its edge and follows it.</summary>
    static MeshSketch Tongue(Vector3[] path, int at, int side, float length)
    {
        var along = (path[at] - path[at - 1]).Normalized();
        var aside = Vector3.Cross(along, Vector3.UnitZ).Normalized() * side;
        var (next, last) = (path[Math.Min(at + 3, Steps)], path[Math.Min(at + 6, Steps)]);
        Vector3[] way = [path[at - 1], path[at] + aside * (Wide * 0.6f),
            next + aside * (Wide * 0.95f), last + aside * (Wide * 0.75f) + along * length];
        return MeshSketch.Tube(Tailor.Curve(way, 3), static share => new Vector2(0.10f, 0.04f) * (0.6f + share) * MathF.Pow(1.02f - share, 0.8f),
            4, up: Vector3.UnitZ, hasEnds: false).Smooth(100);
    }
}
