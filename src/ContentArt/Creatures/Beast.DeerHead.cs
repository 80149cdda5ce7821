/*
 * Shapes a deer's head in the head's own space and colours it. DeerHead works on clay that it is
 * given, while DeerJaw skins clay of its own, so that the jaw is a separate mesh. DeerFace takes
 * points of the model back through toHead and blends its colours there.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The heads of deer.</summary>
sealed partial class Beast
{
    void DeerHead(Clay clay)
    {
        var mask = breed.Coat.Mask ?? breed.Coat.Side;
        Bow(clay, mask, 0.86f, 0.006f, Part(0.010f, 0.08f, 0.130f), Part(0.030f, 0.28f, 0.165f), Part(0.005f, 0.46f, 0.130f),
            Part(-0.033f, 0.66f, 0.096f), Part(-0.058f, 0.84f, 0.080f), Part(-0.066f, 0.93f, 0.062f));
        Bone(clay, "Head", mask, new(0.072f, -0.110f, 0.22f), 0.110f, new(0.060f, -0.105f, 0.36f), 0.090f, 0.5f, 0.07f);         // cheek
        Bone(clay, "Head", mask, new(0.092f, 0.090f, 0.30f), 0.062f, new(0.104f, 0.055f, 0.42f), 0.046f);                        // brow
        Bone(clay, "Head", breed.Coat.Nose, new(0.032f, -0.030f, 0.955f), 0.038f, new(0, -0.038f, 0.965f), 0.040f, 1.2f, 0.03f);
        Hollow(clay, new(0.150f, 0.038f, 0.37f), 0.036f, new(0.150f, 0.034f, 0.385f), 0.036f, 0.03f);                            // eye
    }

    MeshSketch DeerJaw()
    {
        var clay = new Clay(Rig) { Flow = 0.03f * H };
        Bone(clay, "Jaw", breed.Coat.Belly, new(0.044f, -0.120f, 0.40f), 0.058f, new(0.022f, -0.116f, 0.80f), 0.046f, 0.9f, 0.07f);
        Bone(clay, "Jaw", breed.Coat.Belly, new(0, -0.128f, 0.84f), 0.042f, new(0, -0.116f, 0.90f), 0.036f, 1.2f, 0.03f);
        return clay.Skin(90);
    }

    /// <summary>The colour of a place on the face: dark from the eyes down to the nose, pale on lips and throat.</summary>
    Color DeerFace(Color color, Vector3 point)
    {
        // Abs folds one side of the face onto the other, so a single eye position serves both.
        var at = Vector3.Abs(Vector3.Transform(point, toHead));
        if (at.Z > 1.1f || at.Y > 0.4f) return color;
        var eye = Vector3.Distance(at, new(0.14f, 0.040f, 0.376f));
        // Pale goes on first and dark over it: 0.06 from the eye the pale share is about 0.64 and
        // the dark one 0.4, while beyond 0.08 only pale is left, which ends at 0.11.
        color = Color.Lerp(color, breed.Coat.Belly, 0.7f * Math.Clamp(2 - eye / 0.055f, 0, 1));
        return Color.Lerp(color, breed.Coat.Nose,
            Math.Max(Math.Clamp(1.6f - eye / 0.050f, 0, 0.9f), Math.Clamp((at.Z - 0.90f) / 0.04f, 0, 1)));
    }
}
