using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The fox that walks with the people of the night, higher than a man. Its nine tails open behind it like a fan as soon as it has landed.
/// </summary>
static partial class GreatFox
{
    /// <summary>Degrees by which its body is turned away from the viewer; the fan of tails is not.</summary>
    const float Aside = 32;

    /// <summary>Degrees that its back rises when it sits, so that its tails stand upright.</summary>
    const float Sits = 26;

    /// <summary>Frames of its leap and of once looking round, and how often it looks round before it sits still.</summary>
    const int Leap = 16, Round = 230, Rounds = 8;

    /// <summary>Seconds until its tails begin to open.</summary>
    const float Opens = 0.42f;

    static readonly Surface light = new("Fox light") { Shader = "Unlit" };

    static readonly Breed breed = Breeds.Fox with
    {
        Name = "DuskFox", Height = 1.8f, IsWild = true, Head = 0.60f, Neck = 0.36f, NeckRise = 54, Tail = 0.2f, TailMiddle = 0.05f, Whiskers = 0,
        Face = Breeds.Fox.Face with
        {
            Skull = 0.205f, MuzzleRoot = 0.112f, MuzzleEnd = 0.046f, Stop = 0.46f, Cheeks = 0.14f, Bow = 6, Nose = 0.036f, Fangs = 0,
        },
        Ear = new(0.38f, 0.26f, 20, -2),
        Coat = new() { Nose = Dyes.Hex("1C0E3C") },
    };

    public static byte[] File()
    {
        var beast = new Beast(breed);
        var bones = beast.Rig.Build();
        var (clay, body) = (beast.Shape(), beast.Model(9000));
        var fox = beast.Stand("DuskFox", bones[0]).Add("Gaze", Eyes(beast, clay), bones).Add("Fur", Fur(beast, clay, body), bones)
            .Add("Body", body.Cover(light).Paint(corner => SkinAt(beast, corner)), bones);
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

    /// <summary>Leaps out of the dark, lands, sits down behind the character who is being made, and bows its head to the player.</summary>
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
                Trunk = new(0, -0.30f, 0.02f), Turn = new(-Sits, 0, 0), Neck = new(12, -15, 0), Head = new(10, -17, 3),
                LeftHind = haunch, RightHind = haunch,
            };
            var bowed = proud with { Neck = new(17, -16, 0), Head = new(8, -19, -3) };
            var aside = proud with { Neck = new(12, -12, 0), Head = new(6, -6, 4) };
            var tilted = proud with { Head = new(10, -22, 6) };
            (float, Stance)[] round = [(50, bowed), (84, tilted), (124, bowed), (170, aside), (196, aside), (Round, proud)];
            return BeastMotion.Hold([(0, flying), (Leap / 2, falling), (Leap, landed), (Leap + 14, proud),
                .. Enumerable.Range(0, Rounds).SelectMany(done => round.Select(key => (Leap + done * Round + key.Item1, key.Item2)))]);
        }
    }

    /// <summary>The eyes, lit from within and without a pupil: both seem to look the same way wherever it turns its head.</summary>
    static MeshSketch Eyes(Beast beast, Clay clay)
    {
        var (eye, height) = (new MeshSketch(), 0.3f);
        foreach (var (size, color) in new[] { (1.22f, "140828"), (1, "FF9A28"), (0.66f, "FFD878"), (0.34f, "FFFBE8") })
            eye.Add(MeshSketch.Loft([Almond(size * 1.03f, height - 0.3f), Almond(size, height += 0.03f)], startCap: false)
                .Smooth(20).Paint(Dyes.Hex(color)));
        var (at, outwards) = clay.Touch(Vector3.Transform(new(breed.Face.Skull * 0.62f, 0.055f, breed.Face.Stop), beast.HeadFrame));
        var ahead = Vector3.TransformNormal(new(0, -0.26f, 1), beast.HeadFrame).Normalized();
        return eye.Scale(0.076f * beast.HeadLength).Transform(Beast.Upright(at, outwards, ahead)).Double().Cover(light).Bind(beast.Rig["Head"]);
    }

    /// <summary>The outline of an eye: the upper lid is flatter than the lower one, and both end in a point at the nose.</summary>
    static Vector3[] Almond(float size, float height) => [.. Enumerable.Range(0, 20).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / -20);
        return new Vector3((sin > 0 ? -0.15f : 0.27f) * MathF.Pow(MathF.Abs(sin), 1.3f), 0, cos) * size + new Vector3(0, height, 0);
    })];
}
