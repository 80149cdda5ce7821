using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Which skills stand on a tab: those that everybody of the tribe can learn, known or not, and others as soon as they are known.</summary>
public sealed partial class UISkill
{
    const int Common = 1, Attack = 2, Buff = 3, Passive = 4, Any = 1;    // kinds of skills, and whom they are for

    /// <summary>The skills of the tab, in the order of its rows.</summary>
    readonly List<int> currActivateSkillIndexs = [];

    void setCurrActivateSkillSetIndexs(int type)
    {
        currActivateSkillIndexs.Clear();
        foreach (var skill in AlwaysListed(type)) Add(skill);
        var known = CurrentAvatar.mSkillInfo;
        for (var row = 0; row < known.GetLength(0); row++)
            if (known[row, 0] is > 0 and var skill && Belongs(skill, type)) Add(skill);
        var sorted = currActivateSkillIndexs.OrderByDescending(SortPoint).ToList();
        currActivateSkillIndexs.Clear();
        currActivateSkillIndexs.AddRange(sorted);

        void Add(int skill)
        {
            if (!currActivateSkillIndexs.Contains(skill)) currActivateSkillIndexs.Add(skill);
        }
    }

    static int[] AlwaysListed(int type)
    {
        const int master = 40;                                           // level
        var (tribe, weapon) = (GetMyTribe(), CurrentAvatar.mWeapon);
        return type switch
        {
            1 => [Tables.GetLockSkillIndex(tribe), Tables.GetFreeSkillIndex(tribe), Tables.GetAttack01SkillIndex(tribe, weapon),
                Tables.GetAttack02SkillIndex(tribe, weapon), Tables.GetAttack03SkillIndex(tribe, weapon),
                .. CurrentAvatar.mLevel < master ? []
                    : new[] { Tables.GetAttack04SkillIndex(tribe, weapon), Tables.GetAttack05SkillIndex(tribe, weapon) }],
            2 => [Tables.GetDamageSkillIndex(tribe), Tables.GetTribeCommonBuffSkillIndex(tribe), Tables.GetWeaponBuffSkillIndex(tribe, weapon)],
            _ => [],
        };
    }

    /// <summary>Whether a skill stands on a tab. An attack for any weapon counts, a buff must be for the weapon in hand.</summary>
    static bool Belongs(int skill, int type)
    {
        var (kind, ofTribe, ofWeapon) =
            (Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill), Tables.GET_TRIBE_INFO_1_WITH_SKILL_DATA(skill),
                Tables.GET_TRIBE_INFO_2_WITH_SKILL_DATA(skill));
        return type switch
        {
            1 => kind == Attack && (ofTribe == Any || ofTribe == FindCurrCharacterSkillTribeCondition(0, 0))
                && (ofWeapon == Any || ofWeapon == FindCurrCharacterSkillTribeCondition(1, 0)),
            2 => Tables.CheckCommonBuffSkillIndex(skill) || kind == Buff && ofWeapon == FindCurrCharacterSkillTribeCondition(GetMyTribe(), 0),
            3 => kind == Passive,
            _ => kind == Common || Tables.CheckPartySkillIndex(skill),
        };
    }

    /// <summary>The place of a skill in the order of the list: what lies at hand comes first, then what is known best.</summary>
    static int SortPoint(int skill) => GetCurrSkillLv(skill) + (IsContainHotkeySkillInfo(skill) ? 1000 : 0);
}
