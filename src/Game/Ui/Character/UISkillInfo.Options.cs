using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a skill does, in three lines for its grade and the same three for the next. Which lines these are depends on its kind.</summary>
public sealed partial class UISkillInfo
{
    const int RowsOfGrade = 3;

    /// <param name="Worth">Of a skill at a grade.</param>
    readonly record struct Strength([TextId] int Caption, Func<int, int, int> Worth);

    /// <summary>
    /// The strengths of skills. Each shows the first of these that it has. They are made when one is shown: where layouts are only read, there are no
    /// tables.
    /// </summary>
    Strength[] Strengths => field ??=
    [
        new(100325, Tables.GetDamageUp),
        new(100326, Tables.GetAttackPowerUp),
        new(100327, Tables.GetDefensePowerUp),
        new(100328, Tables.GetAttackSuccessUp),
        new(Evasion, Tables.GetAttackBlockUp),
        new(100330, Tables.GetElementAttackPowerUp),
        new(100331, Tables.GetElementDefensePowerUp),
        new(CriticalHits, Tables.GetCriticalUp),
        new(100345, Tables.GetMoveSpeedUp),
        new(100333, Tables.GetShieldLifeUp),
        new(100334, Tables.GetDestroyShieldUp),
        new(HoldsFast, Tables.GetStunAttack),
    ];

    const int HoldsFast = 100322, SetsFree = 100323, Power = 100412, Lasts = 100171, Reach = 100343, Evasion = 100329, CriticalHits = 100332;

    /// <summary>The captions of the lines, and the values below them.</summary>
    public Label?[] SelectedSkillOptionLabels = [], SelectedSkillOptionValueLabels = [];

    void setSelectedSkillOption(int skillIndex)
    {
        var (skill, level, tribe) = (skillIndex, GetCurrSkillLv(skillIndex), GetMyTribe());
        for (var next = 0; next <= 1; next++)
        {
            var raw = next == 0 ? level : NextOf(level);
            var grade = next == 0 ? Math.Max(level, 0) : NextOf(Math.Max(level, 0));
            if (Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == 2)
            {
                if (skill == Tables.GetLockSkillIndex(tribe)) setLockSkillOptionData(next, raw);
                else if (skill == Tables.GetFreeSkillIndex(tribe)) setFreeSkillOptionData(next, raw);
                else setWeaponSkillOptionData(next, grade);
            }
            else if (skill == Tables.GetRecoverySkillIndex(tribe)) setRecoverySkillOptionData(next, raw);
            else if (skill == Tables.GetRunSkillIndex(tribe)) setRunSkillOptionData(next, raw);
            else if (skill == Tables.GetJumpSkillIndex(tribe)) setJumpSkillOptionData(next, raw);
            else setBuffSkillOptionData(next, grade);
        }

        foreach (var block in (ReadOnlySpan<SceneObject?>)[UpperSkillOptionRoot, LowerSkillOptionRoot]) block?.GetBelow<Grid>()?.ArrangeSoon();

        int NextOf(int grade) => Math.Min(grade + 1, Tables.GetMaxUpgradePoint(skill));
    }

    void setLockSkillOptionData(int next, int grade)
    {
        Show(next, 0, HoldsFast, $"{Tables.GetStunAttack(currSelectSkillIndex, grade):n0}(%)");
        Show(next, 1, Lasts, Seconds(Tables.GetBuffTime(currSelectSkillIndex, grade)));
        Show(next, 2, Reach, WriteReach(currSelectSkillIndex));
    }

    void setFreeSkillOptionData(int next, int grade)
    {
        Show(next, 0, SetsFree, $"{Tables.GetStunDefense(currSelectSkillIndex, grade):n0}(%)");
        Hide(next, 1);
        Show(next, 2, Reach, WriteReach(currSelectSkillIndex));
    }

    /// <summary>Writes what jewels add, in a line of its own, for both grades as of the present one.</summary>
    void setWeaponSkillOptionData(int next, int grade)
    {
        var power = Tables.GetApplyAttackPower(currSelectSkillIndex, grade);
        var ofJewels = GetSpecialOptionAttackStr(Math.Max(GetCurrSkillLv(currSelectSkillIndex), 0));
        if (power > 0) Show(next, 0, Power, $"{power:0.0}(%)", ofJewels == "" ? "" : "\n" + ofJewels);
        else Hide(next, 0);
        Write(next, 1, "", "", isShown: ofJewels != "");
        Show(next, 2, Reach, WriteReach(currSelectSkillIndex));
    }

    void setRecoverySkillOptionData(int next, int grade)
    {
        Show(next, 0, 100315, Seconds(Tables.GetLifeRecoveryTime(currSelectSkillIndex, grade)));
        Show(next, 1, 100316, Seconds(Tables.GetManaRecoveryTime(currSelectSkillIndex, grade)));
        ShowOnSelf(next);
    }

    void setRunSkillOptionData(int next, int grade) =>
        ShowSpeed(next, 100321, $"{Tables.GetRunSpeed(currSelectSkillIndex, grade)} {VynStringTable.Get(601003)}");

    void setJumpSkillOptionData(int next, int grade) => ShowSpeed(next, 100411, $"{Tables.GetRunSpeed(currSelectSkillIndex, grade)}(M)");

    void ShowSpeed(int next, [TextId] int caption, string speed)
    {
        Show(next, 0, caption, speed);
        Hide(next, 1);
        ShowOnSelf(next);
    }

    void setBuffSkillOptionData(int next, int grade)
    {
        var strength = Array.Find(Strengths, one => one.Worth(currSelectSkillIndex, grade) >= 1);
        if (strength.Worth is null) Hide(next, 0);
        else Show(next, 0, strength.Caption, WriteStrength(strength, strength.Worth(currSelectSkillIndex, grade), isNext: next == 1));
        Show(next, 1, Lasts, Seconds(Tables.GetBuffTime(currSelectSkillIndex, grade)));
        ShowOnSelf(next);
    }

    /// <summary>The text of a strength. Evasion is no percentage at the present grade, but one at the next.</summary>
    string WriteStrength(in Strength strength, int worth, bool isNext) => strength.Caption switch
    {
        Evasion when !isNext => $"{worth:n0}",
        CriticalHits => $"{worth:n0}{GetSpecialOptionCriticalStr()}(%)",
        _ => $"{worth:n0}(%)",
    };

    void ShowOnSelf(int next) => Show(next, 2, Reach, VynStringTable.Get(100344));

    static string Seconds(int seconds) => $"{seconds:n0}({VynStringTable.Get(100320)})";

    /// <summary>The text of a skill's reach. The table has tenths of a metre.</summary>
    public static string WriteReach(int skill) => $"{Tables.GET_RADIUS_WITH_SKILL_DATA(skill) * 0.1f:0.#}(M)";

    /// <param name="next">0 for the present grade, 1 for the next one, which stands in its colour.</param>
    void Show(int next, int row, [TextId] int caption, string value, string more = "") =>
        Write(next, row, VynStringTable.Get(caption), (next == 0 ? value : $"[84D8FE]{value}[-]") + more, isShown: true);

    /// <summary>Empties a line: it may have been the former skill's.</summary>
    void Hide(int next, int row) => Write(next, row, "", "", isShown: false);

    void Write(int next, int row, string caption, string value, bool isShown)
    {
        var place = RowsOfGrade * next + row;
        SetSkillOptionData_FixColor(SelectedSkillOptionLabels.ElementAtOrDefault(place), caption, isShown);
        SetSkillOptionData_FixColor(SelectedSkillOptionValueLabels.ElementAtOrDefault(place), value, isShown);
    }
}
