using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>The shares in which the skin of a face follows its bones: lids, brows, lips and jaw. Places are millimetres from the chin.</summary>
sealed class Muscles(Rig rig, FaceLook look)
{
    /// <summary>Millimetres of the opening of an eye that the bone of the lids closes; smaller eyes follow it less.</summary>
    const float WidestEye = 21;

    /// <summary>The share of the jaw's motion that a corner of the mouth takes; the rest comes from the lips.</summary>
    const float Corner = 0.6f;

    readonly (int Head, int Lids, int Brows, int Lips, int Jaw) bones = (rig["Head"], rig["Lids"], rig["Brows"], rig["Lips"], rig["Jaw"]);

    public BoneShares At(Vector3 place)
    {
        var (lids, (jaw, lips)) = (Lids(place), Mouth(place));
        var brows = Brows(place) * (1 - lids);
        return BoneShares.Of([(bones.Head, Math.Max(1 - lids - brows - jaw - lips, 0)), (bones.Lids, lids), (bones.Brows, brows), (bones.Lips, lips),
            (bones.Jaw, jaw)]);
    }

    /// <summary>
    /// The share of a place in the upper lid, which is drawn down over the eye. Plain skin unfolds above its edge, out of the crease.
    /// </summary>
    float Lids(Vector3 place)
    {
        const float Edge = 0.5f, Crease = 7;
        var (first, last) = (look.Eye(0).Upper.X, look.Eye(1).Upper.X);
        if (place.Z < 40 || MathF.Abs(place.X) <= first || MathF.Abs(place.X) >= last) return 0;
        var (upper, lower) = look.Eye((MathF.Abs(place.X) - first) / (last - first));
        var above = place.Y - (upper.Y + lower.Y) / 2;
        return above < 0 ? 0 : (upper.Y - lower.Y) / WidestEye * Math.Clamp((Crease - place.Y + upper.Y) / (Crease - Edge), 0, 1);
    }

    /// <summary>The share of a place in the brows, which move most beside the nose.</summary>
    static float Brows(Vector3 place)
    {
        var aside = MathF.Abs(place.X);
        var (lowest, full) = (Ease.Mix(92, 98, Ease.Step(10, 18, aside)), Ease.Mix(1, 0.05f, Ease.Step(12, 44, aside)));
        return full * Ease.Step(lowest, 106, place.Y) * Ease.Step(136, 114, place.Y) * Ease.Step(60, 48, aside) * Ease.Step(30, 55, place.Z);
    }

    /// <summary>
    /// The shares of a place in jaw and lips: the lower lip goes with the jaw, the upper one with the lips, their corners with both. Cheeks rise with
    /// a smile, up to the lower lid.
    /// </summary>
    (float Jaw, float Lips) Mouth(Vector3 place)
    {
        var aside = MathF.Abs(place.X);
        var (beyond, share) = (Math.Max(aside - look.MouthHalf, 0), Math.Min(aside / look.MouthHalf, 1));
        var above = place.Y - look.MouthLine(Math.Clamp(place.X, -look.MouthHalf, look.MouthHalf));
        var corner = share * share * share;

        // The jaw's edge runs up from the corner of the mouth to the ear.
        var (overJaw, soft) = (above - 0.45f * beyond, 13 + 0.5f * beyond);
        var jaw = overJaw > 0 ? Corner * corner * Ease.Step(soft, 0, overJaw) : 1 - (1 - Corner) * corner * Ease.Step(-soft, 0, overJaw);
        var under = Ease.Step(20, 6, place.Y);
        jaw *= Ease.Step(-5 + 25 * under, 30 + 28 * under, place.Z);

        var lips = above > 0 ? Ease.Mix(0.25f, 1 - Corner, share * share) * Ease.Step(Ease.Mix(17, 46, Ease.Step(8, 28, aside)), 0, above)
            : (1 - Corner) * corner * Ease.Step(-14, 0, above);
        return (jaw, lips * Ease.Step(30, 0, beyond) * Ease.Step(30, 50, place.Z));
    }
}
