using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>An icon for each running buff, which blinks for its last ten seconds.</summary>
public sealed partial class UIInGameCharacterInfo
{
    const int Buffs = 13, CriticalBuff = 7, Locked = 11, LockFree = 12, BlinksFor = 10;

    // What each icon consists of, in the order in which they are shown.
    public Sprite?[] buffSkillIConSpr = [];
    public Label?[] buffOptionLabel = [];
    public SceneObject?[] Obj_Buff = [];

    /// <summary>The rows of the buffs that are shown, in the order of their icons.</summary>
    public List<int> buffSkillLists { get; private set; } = [];

    float blinking;                              // seconds, of two: all that blink fade and come back together

    static int Tribe => CurrentAvatar.mTribe[0];

    void HideBuffs()
    {
        foreach (var icon in buffSkillIConSpr) SET_ACTIVE_GAMEOBJECT(false, icon);
        foreach (var frame in Obj_Buff) SET_ACTIVE_GAMEOBJECT(false, frame);
        foreach (var text in buffOptionLabel) SET_ACTIVE_GAMEOBJECT(false, text);
    }

    public void UpdateCharacterBuffInfo()
    {
        if (Own is not { } own) return;
        buffSkillLists.Clear();
        var rows = own.AvatarInfo.mSkillBuffInfo;
        for (var row = 0; row < Buffs; row++)
            if (rows[row, 0] != 0 && rows[row, 1] >= 0) buffSkillLists.Add(row);
        LayOutBuffs();
    }

    void LayOutBuffs()
    {
        HideBuffs();
        for (var place = 0; place < buffSkillLists.Count && place < buffSkillIConSpr.Length; place++)
        {
            if (buffSkillIConSpr[place] is not { } icon) continue;
            icon.Color = Color.White;
            if (IconOf(buffSkillLists[place]) is { } name) icon.SpriteName = name;
            icon.Object.Show();
            SET_ACTIVE_GAMEOBJECT(true, Obj_Buff.ElementAtOrDefault(place));
        }
    }

    /// <summary>The icon of a buff, by its row.</summary>
    /// <returns>None for the two rows that have no icon of their own.</returns>
    static string? IconOf(int row) => row switch
    {
        3 or 6 => null,
        CriticalBuff => GET_BUFF_SKILL_2DSPR_NAME(Tables.GetSKillIconIndex(Tables.GET_2D_DATA_NUMBER_WITH_SKILL_DATA(SkillOf(row))), CriticalBuff),
        Locked or LockFree => GET_SKILL_2DSPR_NAME(Tables.GET_2D_DATA_NUMBER_WITH_SKILL_DATA(SkillOf(row))),
        _ => IconOfSkill(SkillOf(row)),
    };

    static int SkillOf(int row) => row switch
    {
        0 => Tables.GetDamageSkillIndex(Tribe),
        5 => Tables.GetTribeCommonBuffSkillIndex(Tribe),
        CriticalBuff => 83,
        9 => 82,
        10 => 105,
        Locked => Tables.GetLockSkillIndex(Tribe),
        LockFree => Tables.GetFreeSkillIndex(Tribe),
        _ => Tables.GetWeaponBuffSkillIndex(Tribe, CurrentAvatar.mWeapon),
    };

    /// <summary>Writes what a buff does, and how long it still does so.</summary>
    /// <param name="cnt">Place of the icon.</param>
    void setBuffLabelDesc(int cnt, int index, int deltaT, bool isActive)
    {
        if (buffOptionLabel.ElementAtOrDefault(cnt) is not { } label) return;
        var (skill, grade) = (SkillOf(index), GetCurrSkillLv(SkillOf(index)));
        SetSkillOptionData_FixColor(label, index switch
        {
            0 => VynStringTable.Get(10725, Tables.GetDamageUp(skill, grade), deltaT),
            1 => VynStringTable.Get(10726, Tables.GetAttackPowerUp(skill, grade), deltaT),
            2 => VynStringTable.Get(10727, Tables.GetDefensePowerUp(skill, grade), deltaT),
            4 => VynStringTable.Get(10728, Tables.GetAttackBlockUp(skill, grade), deltaT),
            5 => VynStringTable.Get(10729, Tables.GetElementAttackPowerUp(skill, grade), deltaT),
            CriticalBuff => VynStringTable.Get(10730, Tables.GetCriticalUp(skill, grade), deltaT),
            8 => VynStringTable.Get(10731, Tables.GetMoveSpeedUp(skill, grade), deltaT),
            9 => VynStringTable.Get(10732, Tables.GetShieldLifeUp(skill, grade), deltaT),
            10 => VynStringTable.Get(10733, Tables.GetDestroyShieldUp(skill, grade), deltaT),
            _ => "",
        }, isActive);
    }

    void BlinkBuffs()
    {
        if (buffSkillLists.Count == 0 || Own is not { } own) return;
        var (rows, isAnyEnding) = (own.AvatarInfo.mSkillBuffInfo, false);
        for (var place = 0; place < buffSkillLists.Count && place < buffSkillIConSpr.Length; place++)
        {
            var row = buffSkillLists[place];
            if (row is Locked or LockFree || rows[row, 1] > BlinksFor) continue;            // those last until the server ends them
            if (rows[row, 1] <= 0)
            {
                buffSkillLists.RemoveAt(place);
                LayOutBuffs();
                return;
            }
            isAnyEnding = true;
            buffSkillIConSpr[place]?.Alpha = MathF.Abs(1 - blinking);
        }
        blinking = isAnyEnding ? (blinking + Clock.FrameTime * GLOBAL_DELTA_T) % 2 : 0;
    }
}
