using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The few long folds of a shirt while the arms hang. The shader draws them finer where somebody is near (folds() in lit.frag).</summary>
sealed class Drapes(Figure figure)
{
    /// <summary>Metres from a fold's valley to its ridge: on the trunk, on the arm, and in a hanging sleeve.</summary>
    const float OnTrunk = 0.013f, OnArm = 0.010f, Hanging = 0.034f;

    /// <summary>
    /// The share of a fold's height by which its valleys sink: collars and armour lie just over them. A lined sleeve only stands out.
    /// </summary>
    const float Sunk = 0.5f;

    /// <summary>Metres by which a cuirass presses the cloth below it, which would come through otherwise when an arm is lifted.</summary>
    const float Pressed = 0.014f;

    readonly Vector3 shoulder = figure.Rig.Joint("L UpperArm");
    readonly float belt = figure.Height(1.135f);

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
            if (isArmoured)
            {
                // Cloth is pressed where a sleeve begins, too: embroidery there would show between the plates.
                corner.Position -= corner.Normal * (Pressed * Ease.Step(-0.030f, 0, shoulder.X - MathF.Abs(corner.Position.X))
                    * (1 - Ease.Step(figure.Height(1.44f), figure.Height(1.475f), corner.Position.Y)));
                if (!isSleeve(i)) continue;
            }
            var (ridge, high, free) = isSleeve(i) ? OnSleeve(corner.Position, wrist) : OnBody(corner.Position);
            if (isArmoured) free *= Ease.Step(0.10f, 0.17f, figure.AlongArm(corner.Position));
            var below = isSleeve(i) ? 0 : Overlap(corner.Position);
            corner.Position += corner.Normal * (high * free * (ridge - (isWide && isSleeve(i) ? 0 : Sunk)) - 0.004f * below);
            var dark = isSleeve(i) ? 1.3f * Math.Max(free, OverShoulder(corner.Position)) * (0.75f - 1.25f * ridge) + 0.55f * Seam(corner.Position)
                : 1.45f * free * (0.75f - 1.25f * ridge);
            corner.Color *= SkinLight.InFold(0.10f + dark + 0.28f * below);
        }
        return shirt.Smooth(180);
    }

    /// <summary>How much a place lies over the shoulder, from 0 to 1. Folds there are shaded but hardly raised.</summary>
    float OverShoulder(Vector3 point) => Ease.Step(0, 0.05f, MathF.Abs(point.X) - shoulder.X) * Ease.Step(0.05f, 0, figure.BelowArm(point));

    /// <summary>How near a place is to the line along which a sleeve is sewn in, from 0 to 1.</summary>
    float Seam(Vector3 point) => MathF.Exp(-MathF.Pow((MathF.Abs(point.X) - shoulder.X) / 0.009f, 2)) * Ease.Step(0.05f, 0, figure.BelowArm(point));

    (float Ridge, float High, float Free) OnBody(Vector3 point)
    {
        var round = MathF.Atan2(point.X, point.Z + 0.01f) / MathF.PI;
        var up = point.Y - belt;
        var gathered = Pleats(5 * round - 2.4f * up + 0.3f, 1.7f - up / 0.22f);
        var (aside, down) = (shoulder.X + 0.01f - MathF.Abs(point.X), shoulder.Y - 0.03f - point.Y);
        var far = MathF.Sqrt(aside * aside + down * down);
        var pulled = 0.45f * Pleats(2.6f * MathF.Atan2(down, aside) + (point.X > 0 ? 4.5f : 4), 1.5f - far / 0.17f);

        // Cloth lies still below belt and collar, and where the sleeve is sewn in.
        var fromSeam = new Vector2(Math.Max(aside - 0.01f, 0), Math.Max(MathF.Abs(down - 0.02f) - 0.07f, 0)).Length();
        var toCollar = up + 0.5f * Math.Max(0.10f - MathF.Abs(point.X), 0);
        var free = Ease.Step(0.02f, 0.07f, up) * Ease.Step(0.025f, 0.075f, fromSeam) * (1 - Ease.Step(0.15f, 0.24f, toCollar));
        return (Math.Max(gathered, pulled), OnTrunk, free);
    }

    /// <summary>How much the left panel, which runs over the breast to the right hip, covers and shades a place on the right one.</summary>
    float Overlap(Vector3 point)
    {
        if (point.Z < 0) return 0;
        var up = (point.Y - figure.Height(1.12f)) / (figure.Height(1.40f) - figure.Height(1.12f));
        var edge = -0.102f + 0.105f * up;
        var beside = Ease.Step(edge - 0.045f, edge, point.X) * (1 - Ease.Step(edge + 0.014f, edge + 0.036f, point.X));
        return beside * (1 - Ease.Step(0.95f, 1.1f, up));
    }

    (float Ridge, float High, float Free) OnSleeve(Vector3 point, float wrist)
    {
        var (along, below, side) = (figure.AlongArm(point), figure.BelowArm(point), point.X > 0 ? 0.37f : 0);
        var loose = Ease.Step(0.05f, 0.11f, below);
        var cuff = Ease.Step(wrist - 0.05f, wrist - 0.005f, along) * (1 - loose);
        var free = Ease.Step(0.07f, 0.16f, along - 1.1f * Math.Clamp(below, 0, 0.08f)) * (1 - cuff);

        // Long folds run down from the shoulder's seam and wind a little around the arm; what hangs below falls from there to the hem.
        var round = MathF.Atan2((point.Z - shoulder.Z) * MathF.Sign(point.X), below) / MathF.Tau;
        var runs = Pleats(4 * round + 1.2f * along + side, 1);
        var falls = Pleats(7.5f * along - 3 * below * (along - figure.UpperArm) + side, 1);
        var high = Hanging * Math.Clamp(below / 0.16f, 0.4f, 1) * Ease.Step(0.12f, 0.32f, along);
        return (float.Lerp(runs, falls, loose), float.Lerp(OnArm, high, loose), free);
    }

    /// <summary>The height of cloth at a place across its folds, up to 1. No fold is as strong as the next.</summary>
    /// <param name="strength">How strong the folds are: below 1 the weaker ones end first, and below -0.5 all have.</param>
    static float Pleats(float place, float strength)
    {
        var fold = MathF.Floor(place);
        var which = MathF.Abs(MathF.Sin(fold * 12.99f) * 437.58f) % 1;
        var shape = Ease.Step(0, 0.62f, place - fold) - Ease.Step(0.62f, 1, place - fold);
        return (0.35f + 0.65f * which) * Ease.Step(0, 1, strength + 0.5f * which) * shape;
    }
}
