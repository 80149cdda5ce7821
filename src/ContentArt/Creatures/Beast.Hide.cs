using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    /// <summary>A limb that the hide's picture is wound around, so that its hair runs along <paramref name="Way"/>.</summary>
    /// <param name="Middle">Points of its axis, in the order of the way.</param>
    /// <param name="Turns">How many pictures lie around it.</param>
    readonly record struct Limb(Vector3 Way, Vector3[] Middle, int Turns)
    {
        readonly Vector3 above = Vector3.Cross(Way, Vector3.UnitX);

        /// <param name="size">Metres that a picture covers along the way.</param>
        public Vector2 Place(Vector3 point, float size)
        {
            var way = Way;
            var along = Vector3.Dot(point - Middle[0], way);
            var part = 0;
            while (part < Middle.Length - 2 && Along(part + 1) < along) part++;
            var (start, length) = (Along(part), Along(part + 1) - Along(part));
            var middle = Vector3.Lerp(Middle[part], Middle[part + 1], Math.Clamp((along - start) / length, -0.5f, 1.5f));
            return new(MathF.Atan2(point.X - middle.X, Vector3.Dot(point - middle, above)) / MathF.Tau * Turns, along / size);
        }

        float Along(int point) => Vector3.Dot(Middle[point] - Middle[0], Way);
    }

    /// <summary>Lays the hide's picture around trunk, neck, head, tail and legs, so that its hair runs from nose to tail and down.</summary>
    MeshSketch Clad(MeshSketch skin)
    {
        var limbs = Limbs();
        var bones = new int[Rig.Count];
        for (var bone = 0; bone < bones.Length; bone++) bones[bone] = LimbOf(Rig.Name(bone));
        Span<float> shares = stackalloc float[limbs.Length];
        var corners = skin.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            shares.Clear();
            foreach (ref readonly var corner in corners.Slice(i, 3))
                foreach (var (bone, weight) in corner.Bones.All) shares[bones[bone]] += weight;
            var most = 0;
            for (var part = 1; part < shares.Length; part++)
                if (shares[part] > shares[most]) most = part;
            ref readonly var limb = ref limbs[most];
            for (var corner = i; corner < i + 3; corner++)
            {
                var place = limb.Place(corners[corner].Position, HideSize * H);
                // All around, the picture meets itself.
                if (corner > i) place.X -= MathF.Round((place.X - corners[i].TexCoord.X) / limb.Turns) * limb.Turns;
                corners[corner].TexCoord = place;
            }
        }
        return skin;
    }

    /// <summary>How much of the animal's height a picture of its hide covers.</summary>
    float HideSize => breed.Coat.Hide switch { Hide.Scales => 0.34f, Hide.Fur => 0.42f, _ => 0.50f };

    Limb[] Limbs()
    {
        var (neck, head) = (Rig.Joint("Neck 1"), Rig.Joint("Head"));
        var face = Vector3.TransformNormal(-Vector3.UnitZ, HeadFrame).Normalized();
        var tail = Rig.Joint("Tail 4") - Rig.Joint("Tail 1");
        return
        [
            new(-Vector3.UnitZ, [FromTrunk(shoulders, 0).Inside, FromTrunk(hips, 0).Inside], breed.Coat.Hide == Hide.Scales ? 4 : 3),
            new((neck - head).Normalized(), [head, neck], 2),
            new(face, [InHead(0, 0, 0.8f) * H, InHead(0, 0, 0.1f) * H], 2),
            new(tail.Normalized(), [Rig.Joint("Tail 1"), Rig.Joint("Tail 4")], 1),
            Leg("L", "Arm", "Forearm", "Fore Foot", "Fore Toes"), Leg("R", "Arm", "Forearm", "Fore Foot", "Fore Toes"),
            Leg("L", "Thigh", "Shank", "Hind Foot", "Hind Toes"), Leg("R", "Thigh", "Shank", "Hind Foot", "Hind Toes"),
        ];

        Limb Leg(string side, params string[] bones) => new(-Vector3.UnitY, [.. bones.Select(bone => Rig.Joint($"{side} {bone}"))], 1);
    }

    static int LimbOf(string bone) => bone switch
    {
        "Neck 1" or "Neck 2" => 1,
        "Head" or "Jaw" => 2,
        _ when bone.StartsWith("Tail", StringComparison.Ordinal) => 3,
        "L Arm" or "L Forearm" or "L Fore Foot" or "L Fore Toes" => 4,
        "R Arm" or "R Forearm" or "R Fore Foot" or "R Fore Toes" => 5,
        "L Shank" or "L Hind Foot" or "L Hind Toes" => 6,
        "R Shank" or "R Hind Foot" or "R Hind Toes" => 7,
        _ => 0,
    };

    /// <summary>Leaves a part without hair: eyes, teeth, horn.</summary>
    static MeshSketch Bare(MeshSketch sketch) => sketch.Texture(static _ => HidePainter.Bare);
}
