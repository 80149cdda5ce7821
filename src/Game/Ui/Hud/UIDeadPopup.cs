/*
 * Shows the state of a death and offers the revivals that are possible at the moment.
 * SetActiveDeadCommonPopup is called with a count of seconds and refreshes the delay, the loss and
 * the buttons; a count equal to NewDeath also takes over the killer and restarts the automatic
 * revival. The fields leftTimer, autoReviveTime and experiencePenalty carry this state to Step and
 * SetButtons, which decide from them when and how the character may return.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Covers the world while the player's character is dead: who killed him, what he lost, and the ways back to life.
/// </summary>
public sealed partial class UIDeadPopup : Component
{
    const int NewDeath = 5;                      // the first count that the server tells
    const float HighestLoss = 0.1f;              // of what the level needs
    static readonly Color lostColor = Color.FromBytes(254, 130, 22, 255), itemsColor = Color.FromBytes(255, 198, 2, 255);

    public Label? TitleLabel, DeadDelayTimerLabel, autoReviveTimerLabel, timerLabel;
    public Label? ContextExpLabel, ContextExpValueLabel, KillerLabel, ContextItemLabel;
    public Label? normalReviveBtnLabel, expertReviveBtnLabel, perfectReviveBtnLabel, expertReviveAmount, perfectReviveAmount;
    public SceneObject? Obj_Timer, Obj_Killer, ContextItemRoot;

    /// <summary>The pictures of the things that an outlaw lost.</summary>
    public Sprite?[] ItemIconSpr = [], ItemBgIconSpr = [];

    public BoxCollider? normalReviveBtnCollider, expertReviveBtnCollider, perfectReviveBtnCollider;

    /// <summary>
    /// Step does nothing while this is above 0. After an automatic request it is set back to
    /// NewDeath, which holds Step until another count arrives.
    /// </summary>
    int leftTimer = -1;                          // seconds until he may be revived
    float autoReviveTime = 20;                   // seconds after that, in a war of tribes
    /// <summary>
    /// Above 0 it opens the perfect revival, for the button as well as for the automatic choice.
    /// </summary>
    int experiencePenalty;

    public void Initialize() => initialize();

    public void initialize()
    {
        SET_LABEL(TitleLabel, VynStringTable.Get(100508), Color.Yellow);
        SET_LABEL(ContextExpLabel, VynStringTable.Get(100509), Color.White);
        SET_LABEL(ContextItemLabel, VynStringTable.Get(10942), itemsColor);
        SET_LABEL(normalReviveBtnLabel, VynStringTable.Get(100511), Color.White);
        SET_LABEL(expertReviveBtnLabel, Tables.GET_NAME_WITH_ITEM_DATA(1106), Color.White);
        SET_LABEL(perfectReviveBtnLabel, Tables.GET_NAME_WITH_ITEM_DATA(1107), Color.White);
        ShowDelay(0);
        // Has to come before SetButtons, which reads the penalty stored here; with 0 the perfect
        // revival stays disabled.
        ShowLoss(0);
        SetButtons(0);
        Object.Hide();
    }

    /// <param name="cnt">Seconds until the character may be revived.</param>
    public void SetActiveDeadCommonPopup(int mExperiencePenalty, int outlawPoint, IReadOnlyList<ITEM_FACTOR> loseItems, int cnt)
    {
        leftTimer = cnt;
        ShowDelay(cnt);
        ShowLoss(mExperiencePenalty);
        // Items count only for a character with outlaw points, and entries with index 0 are empty
        // places. If nothing remains, the whole row of pictures is hidden below.
        var lost = outlawPoint > 0 ? [.. loseItems.Where(static item => item.mIndex != 0)] : new List<ITEM_FACTOR>();
        if (lost.Count > 0) setLoseItem(lost);
        SET_ACTIVE_GAMEOBJECT(lost.Count > 0, ContextItemRoot);
        SetButtons(cnt);
        // Later counts of the same death skip this block, so the killer and the time of death stay
        // as they were first shown.
        if (cnt == NewDeath)
        {
            Set_Killer(S01_GLOBAL_OBJECT.Instance.Killer);
            // Taken only once, so that this killer is not shown again for the next death.
            S01_GLOBAL_OBJECT.Instance.Killer = null;
            SET_LABEL_FIXCOLOR(timerLabel, $"{Clock.Local:HH:mm:ss}");
            // Needed for each death, because Step counts this down and leaves 3 in it after a
            // request.
            autoReviveTime = 20;
            SET_ACTIVE_GAMEOBJECT(false, autoReviveTimerLabel);
        }
        Object.Show();
    }

    void ShowDelay(int seconds) => SET_LABEL(DeadDelayTimerLabel, seconds > 0 ? VynStringTable.Get(10941, seconds) : "", Color.White);

    void ShowLoss(int penalty)
    {
        experiencePenalty = penalty;
        var needed = Tables.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(CurrentAvatar.mLevel);
        // Only the percentage is capped, not the number before it: 1200 of 40000 gives 3%, while
        // 5000 of 40000 would be 12.5% and is shown as 10%. A level that needs nothing gives 0
        // instead of a division by zero.
        var share = needed > 0 ? Math.Min(HighestLoss, (float)penalty / needed) : 0;
        SET_LABEL(ContextExpValueLabel, $"{penalty:n0} ({share * 100:F0}%)", lostColor);
    }

    /// <summary>Shows the things that were lost; the first of them, when there are more than places.</summary>
    void setLoseItem(List<ITEM_FACTOR> items)
    {
        // Runs over the places rather than the items, so that places left from a longer list are
        // hidden: with two items and five places, the last three go.
        for (var i = 0; i < ItemIconSpr.Length; i++)
        {
            var isLost = i < items.Count;
            SET_ACTIVE_GAMEOBJECT(isLost, ItemIconSpr[i]);
            // There may be fewer backgrounds than icons; a missing one is null here instead of an
            // index out of range.
            SET_ACTIVE_GAMEOBJECT(isLost, ItemBgIconSpr.ElementAtOrDefault(i));
            if (!isLost || ItemIconSpr[i] is not { } icon) continue;
            (icon.Atlas, icon.SpriteName) = (items[i].Get_Atlas(), items[i].Get_ItemSpriteName());
            ItemBgIconSpr.ElementAtOrDefault(i)?.SpriteName = GET_ITEM_GRADE_BG(items[i].mIndex);
        }
    }

    void Set_Killer(KillerInfo? killer)
    {
        const int player = 1, monster = 3;
        Obj_Killer?.Show();
        if (killer is null) return;
        var grey = Color.FromBytes(182, 182, 182, 255);
        if (killer.HitSort == monster) SET_LABEL(KillerLabel, Label.Escape(killer.AvatarName), grey);
        else if (killer.HitSort != player) SET_LABEL(KillerLabel, VynStringTable.Get(10943), grey);          // who knows what
        else
        {
            var color = killer.Tribe switch
            {
                1 => Color.FromBytes(0, 107, 255, 255),
                2 => Color.FromBytes(101, 0, 255, 255),
                S15_GAME_DEF.Vagabond => Color.FromBytes(0, 200, 0, 255),
                _ => Color.FromBytes(186, 0, 0, 255),
            };
            // Only a vagabond gets to read the name of a vagabond who killed him; everybody else
            // sees a general text in the same green.
            var isUnknown = killer.Tribe == S15_GAME_DEF.Vagabond && CurrentAvatar.GetTribe_Look() != S15_GAME_DEF.Vagabond;
            // The guild goes in brackets before the name, and the whole is escaped together,
            // brackets included.
            var name = killer.GuildName == "" ? killer.AvatarName : $"[{killer.GuildName}]{killer.AvatarName}";
            SET_LABEL(KillerLabel, isUnknown ? VynStringTable.Get(12192) : Label.Escape(name), color);       // a vagabond
        }
    }

    public void OnClick_OPEN_CHAT() => BroadCastMessenger.Broadcast(BCMsgID.UI_AUCTION_CHAT_CLICK);

    public void Reset() => reset();

    void reset() => Object.Hide();
}
