/*
 * Shapes a warlord's bare body out of clay and grows what sits upon it. Muscles heaps up masses
 * around the rig's joints; Flesh turns them into skin with glowing cracks, Brawn into a hide with
 * tufts or fins and claws. Both hand the same clay on after skinning it, because Cracks and Tufts
 * look for their places on its surface. Limbs are given for the left side alone, and what grows on
 * them goes through Double with the rig for the other side.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The bodies of warlords, where no clothes cover them.</summary>
sealed partial class Warlord
{
    /// <summary>The bare skin between armour, and the glowing cracks in it.</summary>
    (MeshSketch Skin, MeshSketch Cracks) Flesh(Color skin)
    {
        // Only the back is darkened, while side and belly keep the plain skin: a red of 0.80
        // becomes about 0.50 there.
        var clay = Muscles(skin * new Color(0.62f, 0.58f, 0.60f), skin, skin);
        // The alpha is set before the hands are added, so it changes the body and leaves the hands
        // as they are.
        var body = Chase(clay, clay.Skin(6000)).Paint(static corner => corner.Color.WithAlpha(0.80f));
        return (body.Add(Hand.Both(character.Figure, Pattern.Plain, skin)), Cracks(clay));
    }

    /// <summary>Glowing cracks down the upper arms, each with a branch.</summary>
    MeshSketch Cracks(Clay clay)
    {
        (float Along, float Degrees)[][] ways =
        [
            [(0.13f, -52), (0.165f, -64), (0.185f, -44), (0.215f, -58), (0.235f, -38), (0.27f, -46)],
            [(0.215f, -58), (0.235f, -78), (0.26f, -84)],
            [(0.13f, 8), (0.16f, -4), (0.19f, 14), (0.215f, 2), (0.26f, 16)], [(0.14f, 70), (0.18f, 58), (0.20f, 76), (0.25f, 62)],
        ];
        var rim = ember * new Color(0.75f, 0.30f, 0.25f);
        // Each way is laid twice: a wide rim 0.0006 above the skin and a narrow hot core 0.0016
        // above it, so that the rim does not hide the core. The branch joins its trunk because
        // both hold the point (0.215, -58).
        return MeshSketch.Of(ways.Select(way => Crack(way, 0.017f, 0.0006f, rim).Add(Crack(way, 0.008f, 0.0016f, Hot)))).Line()
            .Double(character.Figure.Rig);

        // Each point gives a place on the arm's axis and a direction out of it, so the band finds
        // the skin however thick the muscle is. The width swells from 0.15 of the given one at the
        // ends to 1.15 in the middle.
        MeshSketch Crack((float Along, float Degrees)[] way, float wide, float above, Color color) =>
            clay.Band([.. way.Select(point => (Arm(point.Along, 0, 0), Arm(point.Along, point.Degrees, 1) - Arm(point.Along, 0, 0)))],
                share => wide * (0.15f + MathF.Sin(share * MathF.PI)), above).Paint(color);

        Vector3 Arm(float along, float degrees, float radius) => character.Tailor.OverShoulder(along, degrees, radius, isLeft: true);
    }

    MeshSketch Brawn(Coat coat)
    {
        // A serpent gets its side colour on the belly here, since its belly is painted by the
        // skin's direction further down.
        var clay = Muscles(coat.Back, coat.Side, look.IsSerpent ? coat.Side : coat.Belly);
        var body = HidePainter.Lay(clay.Skin(9000).Add(Hand.Both(character.Figure, Pattern.Plain, coat.Back)), 2.6f);
        // Below a height of 1.34, skin that faces ahead turns to the belly's colour: nothing at a
        // normal Z of 0.5, about half at 0.7, all of it from 0.89.
        if (look.IsSerpent)
            body.Paint(corner => corner.Position.Y > 1.34f ? corner.Color
                : Color.Lerp(corner.Color, coat.Belly, Math.Clamp(corner.Normal.Z * 2.6f - 1.3f, 0, 1)));
        return body.Add(Tufts(clay, coat));
    }

    /// <summary>
    /// Goes from the trunk to the toes and returns early where the rest is not wanted, so the place
    /// of an addition decides who gets it: before the serpent's return for everyone, after the test
    /// for greaves only for bare shins.
    /// </summary>
    Clay Muscles(Color back, Color side, Color belly)
    {
        var (clay, rig) = (new Clay(character.Figure.Rig) { Flow = 0.030f }, character.Figure.Rig);
        var (shoulder, elbow, wrist) = (rig.Joint("L UpperArm"), rig.Joint("L Forearm"), rig.Joint("L Hand"));
        var (ahead, outside) = (new Vector3(0, 0, 0.030f), -Figure.PalmDirection * 0.014f);
        clay.Add("Spine", side, new(0, 1.04f, 0), 0.122f, new(0, 1.15f, 0.005f), 0.118f, new(1.10f, 1, 0.86f))
            .Add("Chest", side, new(0.050f, 1.26f, -0.015f), 0.128f, new(0.075f, 1.37f, -0.020f), 0.120f, new(1.05f, 1, 0.95f))
            .Add("Chest", belly, new(0.050f, 1.350f, 0.074f), 0.062f, new(0.140f, 1.385f, 0.050f), 0.056f, flow: 0.030f)
            .Add("Chest", back, new(0.020f, 1.50f, -0.060f), 0.082f, new(0.150f, 1.465f, -0.045f), 0.070f)
            .Add("Chest", back, new(0.125f, 1.34f, -0.070f), 0.072f, new(0.080f, 1.12f, -0.050f), 0.052f)
            .Add("Neck", back, new(0, 1.46f, -0.03f), 0.090f, new(0, 1.60f, 0.005f), 0.078f)

            // The shoulder's muscle ends in a point between the two of the upper arm.
            .Add("L UpperArm", back, shoulder + new Vector3(0.008f, 0.004f, 0), 0.092f, Upper(0.46f) + outside, 0.050f, flow: 0.012f)
            .Add("L UpperArm", side, Upper(0.36f) + ahead, 0.050f, Upper(0.70f) + ahead, 0.056f, flow: 0.012f)
            .Add("L UpperArm", side, Upper(0.30f) - ahead, 0.056f, Upper(0.66f) - ahead, 0.058f, flow: 0.012f)
            .Add("L UpperArm", side, Upper(0.6f), 0.048f, elbow, 0.050f)
            .Add("L Forearm", side, elbow, 0.054f, Vector3.Lerp(elbow, wrist, 0.36f) + ahead * 0.4f, 0.066f, flow: 0.014f)
            .Add("L Forearm", side, elbow - ahead * 0.5f, 0.050f, Vector3.Lerp(elbow, wrist, 0.40f) - ahead * 0.5f, 0.056f, flow: 0.014f)
            .Add("L Forearm", back, Vector3.Lerp(elbow, wrist, 0.36f), 0.062f, wrist, 0.042f);
        // Three pairs of belly muscles, each lower one set slightly further back: Z falls from
        // 0.090 to 0.0835.
        foreach (var height in new[] { 1.215f, 1.150f, 1.085f })
            clay.Add("Spine", belly, new(0.040f, height, 0.090f - (1.215f - height) * 0.05f), 0.036f, flow: 0.012f);
        // A serpent has no pelvis or legs here; a thicker lower trunk takes their place.
        if (look.IsSerpent) return clay.Add("Spine", side, new(0, 1.00f, 0), 0.150f, new(0, 1.12f, 0.005f), 0.138f, new(1.05f, 1, 0.95f));

        if (!look.Iron.HasFlag(Piece.Cuirass))
            clay.Add("Spine", belly, new(0, 1.075f, 0.055f), 0.120f, new(0, 1.16f, 0.050f), 0.115f, new(1.15f, 1, 0.9f));
        var (hip, knee, ankle, toe) = (rig.Joint("L Thigh"), rig.Joint("L Calf"), rig.Joint("L Foot"), rig.Joint("L Toe"));
        clay.Add("Pelvis", back, new(0.060f, 0.96f, -0.040f), 0.110f)
            .Add("L Thigh", side, hip + new Vector3(0.008f, 0, 0), 0.116f, knee, 0.080f);
        if (look.Iron.HasFlag(Piece.Greaves)) return clay;

        // Both lower masses share the point at 0.4 of the shin, so the calf runs on without a
        // step. The foot takes X and Z from its joints but a fixed height close to its thickness,
        // which brings the sole down near zero.
        clay.Add("L Calf", side, knee, 0.078f, Vector3.Lerp(knee, ankle, 0.4f) - new Vector3(0, 0, 0.018f), 0.082f)
            .Add("L Calf", back, Vector3.Lerp(knee, ankle, 0.4f) - new Vector3(0, 0, 0.018f), 0.080f, ankle, 0.060f)
            .Add("L Foot", back, ankle with { Y = 0.055f }, 0.055f, toe with { Y = 0.045f }, 0.052f, new(1.2f, 0.9f, 1), 0.02f);
        foreach (var x in new[] { -0.040f, 0, 0.040f })
            clay.Add("L Toe", back, toe + new Vector3(x, 0.010f, 0.015f), 0.028f, toe + new Vector3(x * 1.2f, 0.004f, 0.055f), 0.022f, flow: 0.010f);
        return clay;

        Vector3 Upper(float share) => Vector3.Lerp(shoulder, elbow, share);
    }

    /// <summary>
    /// Claws, and hair that breaks the outline: from elbows and forearms, over the shoulders and down the belly. Hides of scales have fins there.
    /// </summary>
    MeshSketch Tufts(Clay clay, Coat coat)
    {
        var (tufts, rig) = (new MeshSketch(), character.Figure.Rig);
        var (elbow, wrist, shoulder) = (rig.Joint("L Forearm"), rig.Joint("L Hand"), rig.Joint("L UpperArm"));
        var (length, wide) = look.IsSerpent ? (0.10f, 0.018f) : (0.120f, 0.019f);
        for (var row = 0; row < 9; row++)
            for (var turn = 0; turn < (look.IsSerpent ? 1 : 10); turn++)
            {
                // Rows 0 to 4 run down the forearm from just before the elbow to 0.70 of it, rows
                // 5 to 8 down the upper arm from 0.25 to 0.82. The bone bound below is chosen by
                // the same test of the row and must change with it.
                var along = row < 5 ? Vector3.Lerp(elbow, wrist, -0.06f + row * 0.19f) : Vector3.Lerp(shoulder, elbow, 0.25f + (row - 5) * 0.19f);
                // Odd rows are turned by half a step, 18 degrees, so that tresses fill the gaps of
                // the row before. A serpent has one fin in each row, all at the same angle, which
                // makes a crest.
                var (sin, cos) = MathF.SinCos(look.IsSerpent ? 0.9f : (turn + row % 2 * 0.5f) * MathF.Tau / 10);
                var (at, outwards) = clay.Touch(along - Figure.PalmDirection * (0.09f * cos) - Vector3.UnitZ * (0.09f * sin));
                // The root is sunk 0.006 into the skin so that no gap shows when the arm moves.
                // Fins lean outwards three times as much as hair.
                tufts.Add(new Tress(length, wide, 0.22f, 0.10f, coat.Back * new Color(0.6f, 0.6f, 0.6f),
                    Color.Lerp(coat.Back, coat.Side, 0.5f), coat.Hair)
                    .Grow(at - outwards * 0.006f, (Figure.ArmDirection + outwards * (look.IsSerpent ? 0.9f : 0.30f)).Normalized(), outwards)
                    .Bind(rig[row < 5 ? "L Forearm" : "L UpperArm"]));
            }
        if (!look.IsSerpent)
            for (var row = 0; row < 9; row++)
                for (var turn = 0; turn < 10; turn++)
                {
                    // Over breast, ribs and back.
                    var (sin, cos) = MathF.SinCos((turn + row % 2 * 0.5f) * MathF.PI / 10);
                    // Goes from the breast at angle 0 round one side to the back, in rows from
                    // 1.06 up to 1.476; Double gives the other side.
                    var (at, outwards) = clay.Touch(new(0.20f * sin, 1.06f + 0.052f * row, 0.20f * cos));
                    var color = clay.ColorAt(at);
                    tufts.Add(new Tress(0.115f, 0.017f, 0.10f, 0.10f, color * new Color(0.72f, 0.72f, 0.74f), color,
                        Color.Lerp(color, coat.Hair, 0.6f)).Lie(clay, at - outwards * 0.004f, -Vector3.UnitY, outwards).Bind(clay.BonesAt));
                }
        foreach (var finger in new[] { "Fingers", "Index", "Thumb" })
        {
            var (first, second) = (rig.Joint($"L {finger} 1"), rig.Joint($"L {finger} 2"));
            var way = (second - first).Normalized();
            // The bone of the fingers carries two claws side by side, the index and thumb one
            // each.
            foreach (var aside in finger == "Fingers" ? new[] { -0.016f, 0.008f } : [0])
                tufts.Add(MeshSketch.Tube([second + way * 0.034f + Vector3.UnitZ * aside,
                    second + way * 0.060f + Vector3.UnitZ * aside + Figure.PalmDirection * 0.006f,
                    second + way * 0.078f + Vector3.UnitZ * aside + Figure.PalmDirection * 0.020f],
                    share => new(0.011f * (1.03f - share)), 5).Paint(coat.Claw).Bind(rig[$"L {finger} 2"]));
        }
        return tufts.Double(rig).Texture(static _ => HidePainter.Bare);
    }
}
