using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Warlord
{
    /// <summary>How often the coils go round, and how far from the middle the last of them lies.</summary>
    const float Rounds = 2.3f, Wide = 0.46f;

    /// <summary>The body of a serpent from the hips down, in coils that rest on the ground; a man's feet would stand in the middle of them.</summary>
    MeshSketch Coils()
    {
        const int Steps = 64;
        Vector3[] way = [.. Enumerable.Range(0, Steps + 1).Select(step => Way((float)step / Steps))];
        var body = MeshSketch.Tube(way, share => new(Thick(share)), 12, up: Vector3.UnitZ, texturePerMetre: 1);
        var coat = look.Hide!;
        body.Smooth(80).Texture(corner => new(corner.TexCoord.X * 3, corner.TexCoord.Y * 2.2f));
        body.Paint(corner =>
        {
            // The belly is before him while the body stands upright, and below it where it lies on the ground.
            var upright = Math.Clamp((corner.Position.Y - 0.55f) / 0.2f, 0, 1);
            var belly = Math.Clamp(upright * (corner.Normal.Z * 2.5f - 1.2f) + (1 - upright) * (-corner.Normal.Y * 2.2f - 0.1f), 0, 1);
            return Color.Lerp(Color.Lerp(coat.Side, coat.Back, Math.Clamp(corner.Normal.Y * 1.3f - 0.2f, 0, 1)), coat.Belly, belly);
        });
        for (var step = 5; step < Steps - 1; step++)
        {
            var (at, along, share) = (way[step], (way[step + 1] - way[step - 1]).Normalized(), (float)step / Steps);
            var up = share < 0.16f ? -Vector3.UnitZ : Vector3.UnitY;
            var high = 0.03f + 0.55f * Thick(share);
            body.Add(new Tress(high * 1.5f, high * 0.50f, 0.10f, 0, coat.Back, Color.Lerp(coat.Back, coat.Hair, 0.35f), coat.Hair)
                .Grow(at + up * (Thick(share) * 0.88f), (along * 1.5f + up).Normalized(), up).Texture(static _ => HidePainter.Bare));
        }
        var rig = character.Figure.Rig;
        return body.Bind(point =>
        {
            var hips = Math.Clamp((point.Y - 0.45f) / 0.40f, 0, 1);
            return BoneShares.Of([(rig["Pelvis"], hips), (rig["L Toe"], (1 - hips) / 2), (rig["R Toe"], (1 - hips) / 2)]);
        });
    }

    /// <summary>
    /// The axis of the coils at a share of their length: down from the hips, round and round, and up again with the tip of the tail.
    /// </summary>
    static Vector3 Way(float share)
    {
        const float Hips = 1.10f, Descent = 0.66f;
        var (sin, cos) = MathF.SinCos((0.55f + share * Rounds) * MathF.Tau);
        var (outwards, down) = (Math.Min(share / 0.46f, 1), Math.Min(share / Descent, 1));
        var tip = Math.Max(share - 0.88f, 0) / 0.12f;
        var away = Wide * (outwards * outwards * (3 - 2 * outwards)) * (0.82f + 0.34f * share);
        return new(sin * away, float.Lerp(Hips, Thick(share) * 0.9f, down * (2 - down)) + 0.30f * tip * tip, cos * away);
    }

    /// <summary>The radius of the coils at a share of their length: widest where they first lie on the ground.</summary>
    static float Thick(float share) =>
        share < 0.05f ? float.Lerp(0.09f, 0.165f, share / 0.05f) : share < 0.22f ? float.Lerp(0.165f, 0.205f, (share - 0.05f) / 0.17f)
        : 0.205f * MathF.Pow(1.012f - (share - 0.22f) / 0.78f, 0.75f);
}
