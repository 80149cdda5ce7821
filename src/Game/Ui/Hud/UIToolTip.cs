/*
 * Writes one of three explanations, chosen by TooltipType, each time the tooltip is enabled.
 * Enabled first hides the tooltip remembered in the static field opened, then takes its place and
 * calls Set_Content2, which picks the method for the type. Premium time and the improvement event
 * use the four content labels, the ticks and a resized background, while the bonuses are gathered
 * into a list and spread over the rows of ToolTipSubList.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Explains an icon over the world: what runs, and how long. It reads everything anew when it opens.</summary>
public sealed class UIToolTip : Component
{
    public enum TOOLTIPTYPE { COMBAT_EFFECT, PREMIUM_DUNGEON, SUPER_IMPROVE_EVENT }

    const int Width = 200;

    static readonly Color cyan = new(0, 1, 1, 1);

    /// <summary>
    /// Shared by all tooltips and not cleared on closing, so it can still name one that is already
    /// hidden.
    /// </summary>
    static UIToolTip? opened;

    public TOOLTIPTYPE TooltipType;
    public Label? LB_TooltipTitle, Lb_TooltipContent, Lb_TooltipContent2, Lb_TooltipContent3, Lb_TooltipContent4;
    public Sprite? _bgSpr;

    /// <summary>The ticks beside what runs: the first one when it is one thing, the second one when it is two.</summary>
    public Sprite?[] _checkIconSpr = [];

    public List<UIToolTipSub?> ToolTipSubList = [];

    static ref readonly G_AVATAR_INFO Own => ref CurrentAvatar;

    public void Toggle() => Object.IsActive = !Object.IsActive;

    /// <summary>Opens the tooltip and closes the others: one explains itself at a time, as some share their place.</summary>
    protected override void Enabled()
    {
        // A tooltip that is opened twice in a row finds itself here and must not hide itself.
        if (opened.OrNull() is { } other && other != this) other.Object.Hide();
        opened = this;
        if (TooltipType == TOOLTIPTYPE.PREMIUM_DUNGEON) Listen(BCMsgID.SERVER_R_PREMIUMDUNGEONTIME, Set_Content2);
        Set_Content2();
    }

    public void Set_Content2()
    {
        switch (TooltipType)
        {
            case TOOLTIPTYPE.SUPER_IMPROVE_EVENT: SetSuperImproveEvent(); break;
            case TOOLTIPTYPE.PREMIUM_DUNGEON: setPrimiumRemainTooltip(); break;
            default: SetBuffUI(); break;
        }
    }

    /// <summary>Explains the way into premium dungeons, which can be bought by the hour and by the day.</summary>
    void setPrimiumRemainTooltip()
    {
        SET_LABEL_FIXCOLOR(LB_TooltipTitle, VynStringTable.Get(100585));
        // The hourly time is a count of minutes, the daily one a span up to a date; either can run
        // without the other.
        var (minutes, days) = (Own.mPremiumDungeonTime, SetRemainTime(Own.mPremiumDungeonDate));
        var (hasHours, hasDays) = (minutes > 0, days > TimeSpan.Zero);
        if (!hasHours && !hasDays) return;

        // 150 minutes give 150 / 60 = 2 hours and 150 % 60 = 30 minutes.
        var byHour = VynStringTable.Get(11187, minutes / 60, minutes % 60);
        var byDay = VynStringTable.Get(11188, days.Days, days.Hours, days.Minutes);
        if (hasHours && hasDays) SET_LABEL_FIXCOLOR(Lb_TooltipContent, VynStringTable.Get(100587));
        else if (hasHours) SET_LABEL(Lb_TooltipContent, VynStringTable.Get(100587), Color.White);
        else SET_LABEL(Lb_TooltipContent, VynStringTable.Get(100586), cyan);
        // The first two labels hold a heading and its time, for whichever kind runs. The last two
        // are used only when both run; hours then come first and days second.
        SetSkillOptionData_FixColor(Lb_TooltipContent2, hasHours ? byHour : byDay, true);
        SetSkillOptionData(Lb_TooltipContent3, hasHours && hasDays ? VynStringTable.Get(100586) : "", hasHours && hasDays, cyan);
        SetSkillOptionData_FixColor(Lb_TooltipContent4, hasHours && hasDays ? byDay : "", hasHours && hasDays);
        Resize(hasHours && hasDays ? 145 : 90);
        Check(hasHours && hasDays ? 1 : 0);
    }

    void SetSuperImproveEvent()
    {
        SET_LABEL_FIXCOLOR(LB_TooltipTitle, VynStringTable.Get(12240));
        var left = TimeSpan.FromMinutes(S01_GLOBAL_OBJECT.Instance.mSuperImproveEventTime - 1);
        if (left.TotalMinutes < 1) return;
        Resize(92);
        SET_LABEL_FIXCOLOR(Lb_TooltipContent, VynStringTable.Get(12239));
        var days = left.Days >= 1 ? VynStringTable.Get(10622, left.Days) + " " : "";
        // TotalHours decides whether hours are named, Hours what is written: a stored 1441 leaves
        // 1440 minutes, which reads as 1 day, 0 hours, 0 minutes.
        var hours = left.TotalHours >= 1 ? VynStringTable.Get(10623, left.Hours) + " " : "";
        SetSkillOptionData_FixColor(Lb_TooltipContent2, days + hours + VynStringTable.Get(10624, left.Minutes), true);
        Check(0);
    }

    void Resize(int height)
    {
        if (_bgSpr is { } paper) (paper.Width, paper.Height) = (Width, height);
    }

    void Check(int shown)
    {
        for (var i = 0; i < _checkIconSpr.Length; i++) SET_ACTIVE_GAMEOBJECT(i == shown, _checkIconSpr[i]);
    }

    void SetBuffUI()
    {
        const int risen = 145;                                                          // the last level of the lower ranks
        List<(string Title, string Text)> lines = [];
        ref readonly var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;

        // The reward is listed only while at least one whole second is left and the character's
        // tribe is the winner.
        var reward = (int)SetRemainTime(world.mTribeOccupationBattleRewardTime).TotalSeconds;
        var isRewarded = reward >= 1 && Own.GetTribe_Look() == world.mTribeOccupationBattleWinTribe;
        if (isRewarded) Add(11189, VynStringTable.Get(11190, GetStrHourMinutebyRemainTime(reward)));
        AddTimed(Own.mPetDoubleTime, 11191, 11192);
        AddTimed(Own.mPetDoubleTime_2, 11193, 11194);
        // At level 145 the first two bonuses work and the last two do not; from 146 on it is the
        // other way round. Those that do not work are still listed while their time runs.
        AddLearning(Own.mLowLevelDoubleTime, 11195, 11196, works: Own.mLevel <= risen);
        AddLearning(Own.mLowLevelDoubleTime_2, 12059, 12060, works: Own.mLevel <= risen);
        AddLearning(Own.mLowLevelDoubleTime_3, 12170, 12171, works: Own.mLevel > risen);
        AddLearning(Own.mLowLevelDoubleTime_4, 12172, 12173, works: Own.mLevel > risen);
        // Only one stone discount is listed, and the monster stone goes before the war stone.
        if (HasMonsterStoneBuff()) AddDiscount(11197, GetMonsterStoneBuffRemainTime());
        else if (HasWarStoneBuff()) AddDiscount(11199, GetWarStoneBuffRemainTime());
        AddAnimal(Own.mAnimalDoubleTime_1, 11200, 50);
        AddAnimal(Own.mAnimalDoubleTime_2, 11202, 150);
        AddAnimal(Own.mAnimalDoubleTime_3, 12018, 200);

        // Lines go to rows by position: spare rows are switched off, and lines beyond the last row
        // are not shown.
        for (var i = 0; i < ToolTipSubList.Count; i++)
        {
            SET_ACTIVE_GAMEOBJECT(i < lines.Count, ToolTipSubList[i]);
            if (i >= lines.Count) continue;
            // The reward is added before the other lines, so when it exists it is row 0, which
            // then needs the taller size. Adding anything ahead of it would give that size to the
            // wrong line. The other branch sets the lower size again, as the row is reused.
            if (i == 0 && isRewarded) ToolTipSubList[i]?.SetSize(Width, 144, 54);
            else if (i == 0) ToolTipSubList[i]?.SetSize(Width, 112, 19.7f);
            ToolTipSubList[i]?.SetToolTipSub(lines[i].Title, lines[i].Text);
        }

        void Add([TextId] int title, string text) => lines.Add((VynStringTable.Get(title), text));

        void AddTimed(int seconds, [TextId] int title, [TextId] int text)
        {
            if (seconds > 0) Add(title, VynStringTable.Get(text, GetStrHourMinutebyRemainTime(seconds)));
        }

        void AddLearning(int seconds, [TextId] int title, [TextId] int text, bool works)
        {
            var time = GetStrHourMinutebyRemainTime(seconds);
            // "not at your level"
            if (seconds > 0) Add(title, VynStringTable.Get(text, works ? $"\n{time}" : $"{time}\n{VynStringTable.Get(12182)}"));
        }

        // A share of 0.15 or -0.15 both read as 15. Rounding comes before the cast, which would
        // cut a product just below a whole number down to the next lower one.
        void AddDiscount([TextId] int title, int seconds) =>
            Add(title, VynStringTable.Get(11198, (int)MathF.Round(MathF.Abs(GetStoneBuffDisCountPer()) * 100),
                GetStrHourMinutebyRemainTime(seconds)));

        void AddAnimal(int seconds, [TextId] int title, int percent)
        {
            if (seconds > 0) Add(title, VynStringTable.Get(11201, percent, GetStrHourMinutebyRemainTime(seconds)));
        }
    }
}
