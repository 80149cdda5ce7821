/*
 * Shows a battle for points: a score for each team, the time left, the winner and the rows of the
 * best. ResetScore and ResetRank bring all this to its starting state, after which the OnServer
 * methods change it as messages come in. Set_LevelCombat_Rank draws whatever LevelCombatRankInfo
 * holds at that moment, so the list has to be filled before the call. The number of a team or row
 * is its index in the arrays of widgets.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The tribes fight among those of one span of levels: for points, and for a place among the best three.</summary>
public sealed partial class UICombat
{
    public SceneObject? Grp_Result, Grp_Socre, Grp_RankInfo;

    /// <summary>Texts of the three tribes, and of the vagabonds where they have a column.</summary>
    public Label?[] LB_Level_Tribe = [], LB_Level_Score = [];

    public SceneObject? OBJ_VagabondScore;
    public Label? LB_Level_RemainTime;

    public Sprite? Img_TribeWinText, Img_TribeFlag, Img_TribeIcon;
    public Label? LB_Result_Desc;

    // The rows of the best three.
    public SceneObject?[] RankInfoObj = [];
    public Label?[] LB_Rank_NickName = [], LB_Rank_Info = [];
    public Sprite?[] IMG_Mark_Bg = [], IMG_Mark = [];
    public Label? Lb_myRank;

    /// <summary>The best three; null while the screen is about another battle.</summary>
    public List<LevelCombatRankInfo>? LevelCombatRankInfo { get; private set; }

    void ResetScore()
    {
        for (var team = 0; team < LB_Level_Tribe.Length; team++) SET_LABEL_FIXCOLOR(LB_Level_Tribe[team], NameOf(team));
        foreach (var score in LB_Level_Score) SET_LABEL_FIXCOLOR(score, "0");
        Grp_Socre?.Show();
    }

    /// <summary>
    /// Teams count from 0 here, while the people of a character count from 1 elsewhere in this
    /// class. Any other number gets 12192, the text for vagabonds.
    /// </summary>
    static string NameOf(int team) => VynStringTable.Get(team switch { 0 => 10518, 1 => 10519, 2 => 10520, _ => 12192 });

    void ResetRank()
    {
        for (var row = 0; row < RankInfoObj.Length; row++)
        {
            RankInfoObj[row]?.Hide();
            // The parts are switched off one by one, not just the row. ShowRank therefore has to
            // switch on each part again.
            foreach (var part in PartsOf(row)) SET_ACTIVE_GAMEOBJECT(false, part);
        }
        SET_LABEL_FIXCOLOR(Lb_myRank, Points(0));
        Grp_RankInfo?.Show();
    }

    /// <summary>
    /// An array too short for the row gives null for that part instead of throwing.
    /// </summary>
    Widget?[] PartsOf(int row) =>
        [LB_Rank_NickName.ElementAtOrDefault(row), IMG_Mark_Bg.ElementAtOrDefault(row), IMG_Mark.ElementAtOrDefault(row),
            LB_Rank_Info.ElementAtOrDefault(row)];

    static string Points(int points) => VynStringTable.Get(10521, points);

    /// <summary>
    /// Minutes are not split into hours: 125 seconds read 02:05, and 6000 read 100:00.
    /// </summary>
    void OnServer_LevelCombat_RemainTime(int seconds) => ShowTime(LB_Level_RemainTime, seconds);

    void OnServer_LevelCombat_Refresh_Score(int battle)
    {
        var points = Global.mG_WORLD_INFO.mTribeLevelBattlePoint;
        // Stops at the shorter of labels and teams, so a screen with three labels leaves out a
        // fourth team's points.
        for (var team = 0; team < Math.Min(LB_Level_Score.Length, points.GetLength(1)); team++)
            SET_LABEL_FIXCOLOR(LB_Level_Score[team], Format.Text("{0:n0}", points[battle, team]));
    }

    void OnServer_LevelCombat_End(int battle, int team)
    {
        Grp_Result?.Show();
        Img_TribeWinText?.Atlas = S03_DATA_OBJECT.Instance.GetTextAtlas();
        Img_TribeIcon?.SpriteName = Get_TribeSpriteName(team);
        Img_TribeFlag?.SpriteName = Get_TribeFlagSpriteName(team);
        SET_LABEL_FIXCOLOR(LB_Result_Desc, VynStringTable.Get(10522));
    }

    /// <summary>Shows <see cref="LevelCombatRankInfo"/>, and what the player himself has.</summary>
    public void Set_LevelCombat_Rank(int myPoint)
    {
        // A missing list counts as zero rows, so the loop body runs only when there is a list.
        // More entries than rows are left out.
        for (var row = 0; row < Math.Min(LevelCombatRankInfo?.Count ?? 0, RankInfoObj.Length); row++) ShowRank(row, LevelCombatRankInfo![row]);
        SET_LABEL_FIXCOLOR(Lb_myRank, Points(myPoint));
    }

    void ShowRank(int row, LevelCombatRankInfo one)
    {
        if (LB_Rank_NickName.ElementAtOrDefault(row) is { } name)
        {
            // A place needs both a name and points; a named entry with 0 points has its row
            // hidden.
            var isTaken = one.NickName != "" && one.Point != 0;
            SET_ACTIVE_GAMEOBJECT(isTaken, RankInfoObj[row]);
            if (!isTaken) return;
            SetSkillOptionData_FixColor(name, NameOf(one), true);
        }
        var tribe = one.GetTribe_Look();
        ShowSprite(IMG_Mark_Bg.ElementAtOrDefault(row), Get_TribeAmblemSpriteName(tribe));
        ShowSprite(IMG_Mark.ElementAtOrDefault(row), Get_TribeSpriteName(tribe));
        SetSkillOptionData_FixColor(LB_Rank_Info.ElementAtOrDefault(row), Points(one.Point), true);
    }

    /// <summary>The name of one of the best. Only vagabonds know each other's.</summary>
    static string NameOf(LevelCombatRankInfo one)
    {
        // Returns before the guild is added, so that it does not give the vagabond away. A player
        // whose own mTribe[1] is 1 gets past this and sees the name.
        if (one.Tribe_2 == 1 && CurrentAvatar.mTribe[1] != 1) return VynStringTable.Get(12192);
        // Name and guild are escaped separately and the brackets added afterwards: Ann of the
        // guild Oak reads Ann[Oak].
        return one.GuildName == "" ? Label.Escape(one.NickName) : $"{Label.Escape(one.NickName)}[{Label.Escape(one.GuildName)}]";
    }

    /// <summary>
    /// Switches the sprite on as well, because ResetRank has switched it off.
    /// </summary>
    static void ShowSprite(Sprite? sprite, string picture)
    {
        sprite?.SpriteName = picture;
        SET_ACTIVE_GAMEOBJECT(true, sprite);
    }
}
