using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>What skills cost and do. Blows among them are in the file of the fights.</summary>
sealed partial class Player
{

    bool hasWorked;                                  // what strengthens does so once, in the middle of its motion

    /// <summary>Attacks and leaps cost mana when they begin. Running up to the target is free.</summary>
    /// <returns>Whether the character knows the skill and has the mana.</returns>
    bool IsAffordable(in G_ACTION_INFO action, out int mana)
    {
        mana = 0;
        if (!IsAttackSkill(action.mIndex) && action.mIndex is not (LongJumpStarts or HoldsFast or SetsFree
            or FirstSkillMounted or FirstShotMounted or SecondSkillMounted or SecondShotMounted)) return true;
        var grade = GradeOf(action.mSkillIndex);
        mana = Tables.GetManaSize(action.mSkillIndex, grade);
        return grade > 0 && mana <= Self.Mana;
    }

    /// <summary>
    /// Blows that each skill has left of those that were paid for. Bolts may still fly when the next skill begins, so each counts its own.
    /// </summary>
    readonly Dictionary<int, int> paidBlows = [];

    /// <summary>The grade at which the character strikes with a skill; 0 if it never learned it, or did not begin it.</summary>
    int GradeOfBlow(int skill)
    {
        if (paidBlows.GetValueOrDefault(skill) is not (> 0 and var left)) return 0;
        paidBlows[skill] = left - 1;
        return GradeOf(skill);
    }

    void Spend(int mana)
    {
        if (mana == 0) return;
        Self.Mana -= mana;
        TellMana();
    }

    /// <summary>Lets a skill work, as its motion has come to that point.</summary>
    void Work()
    {
        if (hasWorked) return;
        hasWorked = true;
        var skills = SkillsOf(Self.Action).Where(skill => GradeOf(skill) > 0).ToList();
        var mana = skills.Sum(skill => Tables.GetManaSize(skill, GradeOf(skill)));
        if (mana > Self.Mana) return;
        Spend(mana);
        foreach (var skill in skills)
        {
            var friends = Tables.CheckPartySkillIndex(skill) ? Zone.Players.Where(IsFriend).ToList() : [this];
            foreach (var friend in friends) friend.Strengthen(skill, GradeOf(skill));
        }
    }

    /// <summary>The skills of an action: one motion may stand for two.</summary>
    int[] SkillsOf(in G_ACTION_INFO action)
    {
        const int protection = 82, highBuff = 83, hammer = 105;
        var (tribe, weapon) = (Info.mTribe[0], Info.mWeapon);
        return action.mIndex switch
        {
            PartySkill when IsInFormation => [action.mSkillIndex],
            RaisesDamage or RaisesDamageMounted => [Tables.GetDamageSkillIndex(tribe)],
            Protects or ProtectsMounted => action.mSkillIndex == protection ? [protection] : [highBuff, hammer],
            >= StrengthensWeapon and < FirstAttackSkill or >= StrengthensWeaponMounted and < TeleportsMounted =>
                [Tables.GetTribeCommonBuffSkillIndex(tribe), Tables.GetWeaponBuffSkillIndex(tribe, weapon)],
            _ => [],
        };
    }

    const float Formation = 17;                      // metres; the marks are 15 m away, and who stands on one may be a step off

    /// <summary>Whether the friends stand around him whom a skill of the party needs.</summary>
    bool IsInFormation => Party?.Members.Count(member => member != Self && member.Zone == Zone && member.Action.mIndex is PartyStance or PartySkill
        && Vector3.Distance(member.Place, Self.Place) < Formation) >= UtilitySetting.ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER;

    bool IsFriend(Player other) => other == this || Info.mPartyName != "" && other.Info.mPartyName == Info.mPartyName
        && other.Self.Life > 0 && Vector3.Distance(other.Self.Place, Self.Place) < Formation;

    /// <summary>
    /// Restores life and mana to who sits and breathes: he has all of it back after so many seconds as his skill says. Nobody does so while he
    /// strikes.
    /// </summary>
    void Breathe(float seconds)
    {
        if (Self.Action.mIndex != Meditates || Zone.Clock - lastBlow < 1 || (sinceBreath += seconds) < 1) return;
        sinceBreath = 0;
        var skill = Tables.GetRecoverySkillIndex(Info.mTribe[0]);
        var breaths = Math.Max(1, Tables.GetLifeRecoveryTime(skill, GradeOf(skill)));
        var (mostLife, mostMana) = (Self.Look.mLifeInfo[0], Self.Look.mManaInfo[0]);
        if (Self.Life == mostLife && Self.Mana == mostMana) return;
        (Self.Life, Self.Mana) = (Math.Min(mostLife, Self.Life + mostLife / breaths + 1), Math.Min(mostMana, Self.Mana + mostMana / breaths + 1));
        TellHealth();
    }

    float sinceBreath;
}
