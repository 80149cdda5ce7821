namespace Vantor.PracticeServer;

/// <summary>
/// The options of costumes, each a digit: eight in the experience, three in the date of safe improvements. The kinds of options are strength
/// and life, blows and elements, and protection.
/// </summary>
static class CostumeOptions
{
    // Digits of the options, from the left: attack, defence, life, mana | hit, block, element attack and defence | critical, protection, stun.
    const int Strength = 100_000, Blows = 10, Protection = 1_000_000;

    /// <summary>Gives a new costume one option or two.</summary>
    public static void Roll(ref ITEM_FACTOR costume, Random chance)
    {
        costume.mExperience = costume.mImproveSafeDate = 0;
        for (var count = chance.Next(1, 3); count > 0; count--)
        {
            var option = chance.Next(11);
            var grade = chance.Next(1, 3);
            if (option < 8) costume.mExperience = Set(costume.mExperience, option + 1, grade);
            else costume.mImproveSafeDate = Set(costume.mImproveSafeDate, option - 2, grade);
        }
    }

    static int Set(int packed, int place, int grade)
    {
        var unit = (int)Math.Pow(10, place);
        return packed - packed / unit % 10 * unit + grade * unit;
    }

    /// <summary>Gives the main costume the material's options. Each kind of which that has any comes from it alone.</summary>
    public static void Combine(ref ITEM_FACTOR main, in ITEM_FACTOR material)
    {
        var (strength, blows) = (main.mExperience / Strength, main.mExperience % Strength);
        if (material.mExperience / Strength > 0) strength = material.mExperience / Strength;
        if (material.mExperience % Strength / Blows > 0) blows = material.mExperience % Strength;
        main.mExperience = strength * Strength + blows;
        if (material.mImproveSafeDate / Protection > 0) main.mImproveSafeDate = material.mImproveSafeDate;
    }
}
