namespace Vantor.PracticeServer;

/// <summary>What a blow does, as messages tell it.</summary>
enum HitResult { Missed, Hit, Critical }

/// <summary>What somebody can do and bear in a fight, whoever he is.</summary>
readonly record struct Might(int Attack, int Defence, int Success, int Block, int ElementAttack, int ElementDefence, float Critical)
{
    const float Spread = 0.1f, CriticalFactor = 1.5f;

    public static Might Of(int monster)
    {
        ref readonly var kind = ref S03_DATA_OBJECT.Instance.mMONSTER_INFO[monster];
        return new(kind.mAttackPower, kind.mDefensePower, kind.mAttackSuccess, kind.mAttackBlock, kind.mElementAttackPower,
            kind.mElementDefensePower, kind.mCritical);
    }

    public static Might Of(ref G_AVATAR_INFO info, ref G_OBJECT_FOR_AVATAR look)
    {
        var tables = S03_DATA_OBJECT.Instance;
        return new(
            tables.GET_ATTACK_POWER_WITH_MY_CHARACTER(ref info, ref look), tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER(ref info, ref look),
            tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER(ref info, ref look), tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER(ref info, ref look),
            tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER(ref info, ref look),
            tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER(ref info, ref look),
            tables.GET_CRITICAL_WITH_MY_CHARACTER(ref info, ref look) / 10f);
    }

    /// <summary>Strikes one blow against somebody.</summary>
    /// <param name="art">What a skill makes of the strength: 1 for a plain blow.</param>
    /// <param name="element">What the skill adds of its own.</param>
    public (HitResult Result, int Damage) Strike(in Might other, Random chance, float art = 1, int element = 0)
    {
        if (chance.NextSingle() > ChanceAgainst(other)) return (HitResult.Missed, 0);
        var power = Attack * art;
        var damage = power * power / Math.Max(1, power + other.Defence) + Math.Max(0, ElementAttack + element - other.ElementDefence);
        damage *= 1 + Spread * (2 * chance.NextSingle() - 1);
        var isCritical = chance.NextSingle() * 100 < Critical;
        return (isCritical ? HitResult.Critical : HitResult.Hit, Math.Max(1, (int)(isCritical ? damage * CriticalFactor : damage)));
    }

    /// <summary>The chance that a blow hits. Equals meet four times in five.</summary>
    float ChanceAgainst(in Might other) => Math.Clamp(0.8f + 0.6f * (Success - other.Block) / Math.Max(1, Success + other.Block), 0.25f, 0.97f);
}
