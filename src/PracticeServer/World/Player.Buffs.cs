namespace Vantor.PracticeServer;

/// <summary>What makes the character stronger for a while: a row each, with what it is worth and the seconds that are left.</summary>
sealed partial class Player
{
    const int Charge = 0, Shield = 9, Buffs = 11;

    /// <summary>Seconds from which on the client shows that a buff runs out. It hunts with fresh ones only.</summary>
    const int RunsOut = 10;

    float sinceBuffs;

    public void Strengthen(int skill, int grade)
    {
        var seconds = Tables.GetBuffTime(skill, grade);
        for (var row = 0; row < Buffs; row++)
            if (Worth(row, skill, grade) is > 0 and var worth) SetBuff(row, worth, seconds);
    }

    static int Worth(int row, int skill, int grade) => row switch
    {
        Charge => Tables.GetDamageUp(skill, grade),
        1 => Tables.GetAttackPowerUp(skill, grade),
        2 => Tables.GetDefensePowerUp(skill, grade),
        3 => Tables.GetAttackSuccessUp(skill, grade),
        4 => Tables.GetAttackBlockUp(skill, grade),
        5 => Tables.GetElementAttackPowerUp(skill, grade),
        6 => Tables.GetElementDefensePowerUp(skill, grade),
        7 => Tables.GetCriticalUp(skill, grade),
        8 => Tables.GetMoveSpeedUp(skill, grade),
        Shield => Tables.GetShieldLifeUp(skill, grade),
        _ => Tables.GetDestroyShieldUp(skill, grade),
    };

    void SetBuff(int row, int worth, int seconds)
    {
        var buffs = Self.Look.mSkillBuffInfo;
        (buffs[row, 0], buffs[row, 1]) = worth > 0 && seconds > 0 ? (worth, seconds) : (0, 0);
        Zone.Tell(Self, new ObjectSkillBuffMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Buff = row, Value1 = buffs[row, 0], Value2 = buffs[row, 1],
        });
    }

    void Fade(float seconds)
    {
        if ((sinceBuffs += seconds) < 1) return;
        sinceBuffs -= 1;
        StrengthenByPills();
        var buffs = Self.Look.mSkillBuffInfo;
        for (var row = 0; row < Buffs; row++)
            if (buffs[row, 0] != 0 && --buffs[row, 1] is 0 or RunsOut) SetBuff(row, buffs[row, 0], buffs[row, 1]);
    }

    void LoseBuffs()
    {
        for (var row = 0; row < Buffs; row++)
            if (Self.Look.mSkillBuffInfo[row, 0] != 0) SetBuff(row, 0, 0);
    }

    /// <summary>How much stronger gathered strength makes the next blow.</summary>
    float TakeCharge()
    {
        var charge = Self.Look.mSkillBuffInfo[Charge, 0];
        if (charge != 0) SetBuff(Charge, 0, 0);
        return 1 + charge / 100f;
    }

    /// <returns>What gets through.</returns>
    public int WearShield(int damage)
    {
        var (left, seconds) = (Self.Look.mSkillBuffInfo[Shield, 0], Self.Look.mSkillBuffInfo[Shield, 1]);
        if (left == 0) return damage;
        SetBuff(Shield, left - damage, seconds);
        return Math.Max(0, damage - left);
    }
}
