using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// The folds that a shirt lies in while the arms hang: pleats that rise from the belt, cloth that falls from the shoulders
/// over chest and back, and rings that an arm pushes together. Ridges are broad, valleys narrow.
/// </summary>
sealed class Drapes(Figure figure)
{
    /// <summary>From a valley to a ridge, in metres.</summary>
    const float OnTrunk = 0.014f, OnArm = 0.017f, Hanging = 0.018f;

    /// <summary>The share of it by which cloth sinks in its valleys: collars and armour lie just over it. A lined sleeve only stands out.</summary>
    const float Sunk = 0.6f;

    /// <summary>Metres by which a cuirass presses the cloth below it: it would else come through when an arm is lifted.</summary>
    const float Pressed = 0.014f;

    readonly Vector3 shoulder = figure.Rig.Joint("L UpperArm");
    readonly float belt = figure.Height(1.135f), elbow = figure.UpperArm;

    /// <summary>Lets cloth stand out in folds, and darkens it between them.</summary>
    /// <param name="isSleeve">Whether the triangle from this corner on belongs to an arm.</param>
    /// <param name="wrist">Metres along the arm at which the sleeve meets its cuff, which has no folds.</param>
    /// <param name="isWide">Whether the sleeves hang, and are lined.</param>
    /// <param name="isArmoured">Whether a cuirass presses the trunk's cloth flat.</param>
    public MeshSketch Lay(MeshSketch shirt, Func<int, bool> isSleeve, float wrist, bool isWide, bool isArmoured)
    {
        for (var i = 0; i < shirt.Corners.Length; i++)
        {
            ref var corner = ref shirt.Corners[i];
            if (isArmoured && !isSleeve(i))
            {
                corner.Position -= corner.Normal * (Pressed * Ease.Step(0.002f, 0.030f, shoulder.X - MathF.Abs(corner.Position.X))
                    * (1 - Ease.Step(figure.Height(1.40f), figure.Height(1.44f), corner.Position.Y)));
                continue;
            }
            var (ridge, strength, high) = isSleeve(i) ? OnSleeve(corner.Position, wrist) : OnBody(corner.Position);
            corner.Position += corner.Normal * (high * strength * (ridge - (isWide && isSleeve(i) ? 0 : Sunk)));
            corner.Color *= SkinLight.InFold(0.12f + 1.15f * strength * (0.80f - ridge));
        }
        return shirt.Smooth(180);
    }

    (float Ridge, float Strength, float High) OnBody(Vector3 point)
    {
        var (side, round) = (point.X < 0 ? 1.7f : 0, MathF.Atan2(point.X, point.Z + 0.01f) / MathF.PI);
        var (aside, down) = (shoulder.X - MathF.Abs(point.X), shoulder.Y + 0.015f - point.Y);
        var (way, far) = (MathF.Atan2(down, aside), MathF.Sqrt(aside * aside + down * down));
        var up = (point.Y - belt) / (shoulder.Y - belt);
        var gathered = Ridge(round * 8 + 0.5f * MathF.Sin(round * 9 + 1) + 0.9f * up * MathF.Sin(round * 5 + 0.6f));
        var ends = 0.45f + 0.22f * MathF.Sin(round * 23);
        var free = Ease.Step(0.10f, 0.24f, up) * Ease.Step(0.13f, 0.18f, far);                       // neither below the belt nor where the sleeve is sewn in
        var pleats = free * (1 - Ease.Step(ends - 0.28f, ends + 0.12f, up));

        // From the shoulder down over the breast, as the weight of the sleeve pulls.
        var falling = Ridge(way * 2.6f + far * 3.5f + side);
        var pulled = free * (1 - Ease.Step(0.26f, 0.42f, far)) * Ease.Step(0.25f, 0.55f, way) * Ease.Step(0.01f, 0.06f, MathF.Abs(point.X));
        var both = Math.Max(pleats + pulled, 0.001f);
        return ((gathered * pleats + falling * pulled) / both, Math.Min(both, 1), OnTrunk);
    }

    (float Ridge, float Strength, float High) OnSleeve(Vector3 point, float wrist)
    {
        var (along, below, side) = (figure.AlongArm(point), figure.BelowArm(point), point.X < 0 ? 0.4f : 0);
        var round = MathF.Atan2(-(point.Z - shoulder.Z), below);
        var begins = Ease.Step(0.05f, 0.12f, along - 1.1f * Math.Clamp(below, 0, 0.08f)) * (1 - Ease.Step(wrist - 0.05f, wrist - 0.005f, along));

        // An arm that hangs is a little bent: there its cloth is pushed together, most of all on the inner side.
        var bent = MathF.Exp(-MathF.Pow((along - elbow) / 0.09f, 2));
        var rings = Fold(along * 8 + 0.55f * MathF.Sin(round + 0.8f + 3 * along) + 0.12f * MathF.Sin(2 * round + 5 * side) + side);
        var uneven = MathF.Sin(along * 14 + 0.9f * round + 9 * side);
        var close = begins * (0.60f + 0.30f * MathF.Cos(round) + 0.30f * bent) * (0.70f + 0.30f * uneven * uneven);

        // What hangs below falls in long folds from the arm to the hem.
        var loose = Ease.Step(0.07f, 0.16f, below);
        var falls = Fold((along + 0.30f * below) * 8 + 0.2f * MathF.Sin(along * 17 + side) + side);
        return (float.Lerp(rings, falls, loose), begins * loose + close * (1 - loose), float.Lerp(OnArm, Hanging, loose));
    }

    /// <summary>A fold as thick cloth lies in it: its valleys are as round as its ridges.</summary>
    static float Fold(float place)
    {
        var sin = MathF.Sin(place * MathF.PI);
        return sin * sin;
    }

    static float Ridge(float place)
    {
        var sin = MathF.Sin(place * MathF.PI);
        return MathF.Sqrt(sin * sin + 0.02f) / 1.01f;
    }
}
