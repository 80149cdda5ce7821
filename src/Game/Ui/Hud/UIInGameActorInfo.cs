/*
 * Draws the target box: name, level, life, tribe or guild mark, and the menu for requests. A pick
 * arrives at activePICKActorInfo, which chooses by type what appears and leaves each element to a
 * small set method; later life updates go straight to setHpLabel. Created has to run first, since
 * it loads the formats for the level. Of the three stored target numbers, index and unique number
 * identify the actor, while the number of the kind helps decide whether life may be shown in
 * figures.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Whom or what the player means: name, level and life.</summary>
public sealed partial class UIInGameActorInfo : Component
{
    /// <summary>
    /// activePICKActorInfo tests for the range from Person to UnknownVagabond, so a new type must
    /// keep the numbers contiguous and move the upper end.
    /// </summary>
    const int Person = 0, Monster = 1, Player = 2, UnknownVagabond = 3;       // what is shown
    /// <summary>
    /// Must stay above 800, where setLvLabel stops treating the number as a level.
    /// </summary>
    const int ShowsTribeOfZone = 999;                                         // a level that nobody has
    const int FirstStone = 670, LastStone = 685, FirstGuard = 804, LastGuard = 807;

    /// <summary>The box, without the menu.</summary>
    public SceneObject? Obj_Hp;

    public SceneObject? PickingTopMenu;
    public Sprite? CurrTargetIcon, CurrActorTriveIcon;
    public Label? LBName, LBLv, LBHP, GuildName;
    public ProgressBar? ProgressHP;

    // The target that is shown. The number is that of a monster's kind.
    int currTargetObjectIndex = -1, currTargetObjectUniqId = -1, currTargetMonsterObjectIndex = -1;
    string gabFmt = "", sungFmt = "", kyungFmt = "", taeKyungFmt = "";

    static InGameManager? World => InGameManager.Instance;
    /// <summary>
    /// Slot 0 holds the player's own character. Until it is there, picks and blows do not fill the
    /// box.
    /// </summary>
    static bool IsLive => World?.Players[0] is { ClientIndex: 0 };

    protected override void Created() => (gabFmt, sungFmt, kyungFmt, taeKyungFmt) =
        (VynStringTable.Get(10179), VynStringTable.Get(10180), VynStringTable.Get(12121), VynStringTable.Get(12122));

    public void Initialize() => reset();

    public void Reset() => reset();

    void reset()
    {
        (currTargetObjectIndex, currTargetObjectUniqId) = (-1, -1);
        Clear();
        SET_ACTIVE_GAMEOBJECT(false, Obj_Hp);
    }

    void Clear()
    {
        setNameLabel("", Color.Black);
        setLvLabel(false, 0, Color.White);
        SET_ACTIVE_GAMEOBJECT(false, ProgressHP);
        SET_ACTIVE_GAMEOBJECT(false, CurrActorTriveIcon);
        setCurrTargetIcon(false);
        setActivePickingMenu(false);
    }

    void activePICKActorInfo(int type, int lv, string name, int tribe, int outLawPoint, string guildName, int marksort, int guildColor)
    {
        if (!IsLive) return;
        // A type outside the range hides the whole component, not just the box.
        Object.IsActive = type is >= Person and <= UnknownVagabond;
        if (!Object.IsActive)
        {
            Clear();
            SET_ACTIVE_GAMEOBJECT(false, GuildName);
            return;
        }
        setCurrTargetIcon(type == Monster);
        if (type is Person or Monster)
        {
            setNameLabel(name, Color.White);
            setLvLabel(true, lv, Color.White);
            // A full bar of 1/1 stands in for townspeople, who bring no life of their own. For a
            // monster, the caller writes the real life afterwards.
            setHpLabel(true, 1, 1, Color.White, isBossRiadZone: false, isEnemy: false, showHPValue: true);
            if (type == Person) setTribeSpr(tribe);
            SET_ACTIVE_GAMEOBJECT(type == Person, CurrActorTriveIcon);
            setActivePickingMenu(false);
            SET_ACTIVE_GAMEOBJECT(false, GuildName);
        }
        else
        {
            // Players are shown without level or life, so these two calls hide both.
            setLvLabel(false, lv, outLawPoint > 0 ? Color.Red : Color.White);
            setHpLabel(false, 1, 1, Color.White, isBossRiadZone: false, isEnemy: false, showHPValue: false);
            // For type Player no name is written here; the caller has done so already.
            if (type == UnknownVagabond) setNameLabel(VynStringTable.Get(12192), NameColor_Vagabond);
            // An unknown vagabond gets the mark of his tribe even if he has a guild, and the
            // guild's name stays hidden too.
            if (type == UnknownVagabond || guildName == "") setSpriteTribeIcon(tribe);
            else setSpriteGuildIcon(marksort, guildColor);
            SET_ACTIVE_GAMEOBJECT(true, CurrActorTriveIcon);
            SetSkillOptionData_FixColor(GuildName, Label.Escape($"[ {guildName} ]"), type == Player && guildName != "");
        }
        SET_ACTIVE_GAMEOBJECT(true, Obj_Hp);
    }

    void setNameLabel(string name, Color color)
    {
        SET_LABEL(LBName, Label.Escape(name), color);
        LBName?.EffectColor = color == NameColor_Sa ? NameEdge_Sa : NameEdge;
    }

    /// <summary>Shows the level, for which the name makes room.</summary>
    void setLvLabel(bool isActive, int lv, Color col)
    {
        // Levels run in bands that each count from 1: 112 stays 112, 113 becomes 1 and 145 becomes
        // 33 of the next, 146 to 157 become 1 to 12, and 158 starts again at 1. Anything above 800
        // gives the name of the zone's tribe.
        SetSkillOptionData(LBLv, lv switch
        {
            > 800 => GetTribeName(TribeByZoneNumber(Global.mZONE_NUMBER)),
            <= 112 => Format.Text(sungFmt, lv),
            <= 145 => Format.Text(gabFmt, lv - 112),
            <= 157 => Format.Text(kyungFmt, lv - 145),
            _ => Format.Text(taeKyungFmt, lv - 157),
        }, isActive, col);
        if (LBName is null) return;
        // Beside a level the name starts at a fixed left edge; alone it is centred. Position,
        // pivot and alignment have to change together.
        LBName.Object.LocalPosition = new(isActive ? 17.3f : 0, 17.1f, 0);
        LBName.Pivot = new(isActive ? 0 : 0.5f, 0.5f);
        LBName.Alignment = isActive ? TextAlignment.Left : TextAlignment.Center;
    }

    void setHpLabel(bool isActive, int currHP, int maxHP, Color col, bool isBossRiadZone, bool isEnemy, bool showHPValue)
    {
        if (ProgressHP is not null)
        {
            SET_ACTIVE_GAMEOBJECT(isActive && maxHP > 0, ProgressHP);
            // Avoids dividing by zero. With a bar present, the figures also keep their earlier
            // text in this case.
            if (maxHP < 1) return;
            // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
            ProgressHP.Value = (float)currHP / maxHP;
        }
        // Figures are withheld for enemies in a raid zone, for the kinds named by
        // IsTribeStoneAndGuard, and in a siege zone; the bar is still drawn.
        var isCounted = isActive && showHPValue && !(isBossRiadZone && isEnemy) && !IsTribeStoneAndGuard() && !Check_SiegeZone();
        SetSkillOptionData(LBHP, $"{currHP}/{maxHP}", isCounted, col);
    }

    public bool IsTribeStoneAndGuard() =>
        currTargetMonsterObjectIndex is >= FirstStone and <= LastStone or >= FirstGuard and <= LastGuard;

    /// <param name="tribe">As townspeople count them: 1 belongs to all.</param>
    void setTribeSpr(int tribe) => SetMark(tribe switch
    {
        0 or 1 => "SIMBOL_32_W100X100",
        3 => "UI_MARK_SAPA_W108X108",
        4 => "UI_MARK_MAGYO_W108X108",
        5 => "UI_MARK_NANGIN_W128X128",
        _ => "UI_MARK_JUNGPA_W108X108",
    }, Color.White);

    /// <summary>
    /// Takes the tribe as characters count it, where ColorOf has Sa as 2. Townspeople have the SAPA
    /// mark at 3, so their numbers belong in setTribeSpr.
    /// </summary>
    void setSpriteTribeIcon(int tribe) => SetMark(Get_TribeSpriteName(tribe), Color.White);

    void setSpriteGuildIcon(int marksort, int color) => SetMark(Get_GuildIconSpriteName(marksort), Get_GuildColor(color));

    void SetMark(string name, Color color)
    {
        if (CurrActorTriveIcon is { } mark) (mark.SpriteName, mark.Color) = (name, color);
    }

    void setCurrTargetIcon(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, CurrTargetIcon);

    void setActivePickingMenu(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, PickingTopMenu);

    /// <summary>
    /// Draws nothing by itself; the number takes effect when setHpLabel next runs.
    /// </summary>
    public void SetMonsterTargetIndex(int index) => currTargetMonsterObjectIndex = index;

    /// <summary>
    /// The type is not counted as in activePICKActorInfo: here 0 gives the target icon without a
    /// tribe mark, and any other number the reverse.
    /// </summary>
    public void activeTargetInfo(int type, int lv, string name, int tribe, int outLawState, string guild)
    {
        if (type != 0) setTribeSpr(tribe);
        SET_ACTIVE_GAMEOBJECT(type != 0, CurrActorTriveIcon);
        setCurrTargetIcon(type == 0);
    }
}
