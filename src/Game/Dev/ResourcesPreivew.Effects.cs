/*
 * Finds the effect for the motion played last and hangs it on the person. playAnimation and
 * LoadMotions call ShowEffect, and EndMotion destroys what it made, so the field holds one effect
 * at most.
 */
namespace Vantor.Game;

/// <summary>Which effect goes with a motion.</summary>
public sealed partial class ResourcesPreivew
{
    /// <summary>
    /// The keys are values from prevLoadAnimIndex, not places in it. Motions may share an effect,
    /// as 51 and 97 do.
    /// </summary>
    static readonly Dictionary<int, int> effectsOfMotions = new()
    {
        [16] = 4, [17] = 5, [18] = 6, [20] = 7, [21] = 8, [22] = 9, [24] = 10, [25] = 11, [26] = 12, [32] = 17,
        [34] = 101, [35] = 102, [36] = 103, [37] = 104, [38] = 105, [40] = 19, [49] = 15, [50] = 50, [51] = 51, [53] = 53,
        [56] = 16, [57] = 18, [58] = 60, [59] = 61, [60] = 62, [61] = 1, [62] = 21, [63] = 22, [64] = 23, [65] = 24, [66] = 25,
        [67] = 26, [68] = 27, [69] = 28, [70] = 29, [71] = 66, [72] = 67, [73] = 88, [74] = 91, [75] = 92, [76] = 30, [77] = 31,
        [78] = 32, [79] = 33, [80] = 34, [81] = 68, [82] = 69, [83] = 89, [84] = 93, [85] = 94, [86] = 35, [87] = 38, [88] = 41,
        [89] = 42, [90] = 45, [91] = 70, [92] = 73, [93] = 90, [94] = 95, [95] = 98, [97] = 51, [109] = 109, [110] = 110, [111] = 111,
    };

    /// <returns>0 for a motion without an effect, -1 for no motion.</returns>
    static int getMotionEffectIndex(int motion) => motion < 0 ? -1 : effectsOfMotions.GetValueOrDefault(motion);

    void ShowEffect()
    {
        effect.SafeDestroy();
        // Only a number above 0 is loaded: motion 61 gives effect 1, while motion 23 gives 0 and
        // no motion gives -1, and both leave the field null.
        effect = getMotionEffectIndex(_currPlayAniIndex) is > 0 and var number
            ? AssetLoad.CreateCharacterEffectLoad(MODEL_TRIBE, 1, number, false) : null;
        if (effect is not null) VynGlue.AttachChild(effect, _modelRoot);
    }
}
