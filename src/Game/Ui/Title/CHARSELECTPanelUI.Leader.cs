/*
 * Lets the player name one character as leader for the level event. A slot's button calls
 * OnClick_SelectLeaderCharacter, which selects the character, asks in a popup and sends the
 * request. The server's answer reaches R_SELECT_LEADER_AVATAR_OK, which lifts the block and marks
 * the buttons. The event label is refreshed along the way.
 */
namespace Vantor.Game;

/// <summary>One of the account's characters takes part in the level event.</summary>
public sealed partial class CHARSELECTPanelUI
{
    static readonly Vector3 overTwoColumns = new(0, 305, 0), besideOne = new(473, 99, 0);

    public Label? levelEventLabel;

    static CONTENTS_DATA LevelEvent => S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_10);

    public static bool IsLevelEventLive => LevelEvent.CheckIsLevelAchieve();

    public static bool CanChooseLeader =>
        IsLevelEventLive && S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_26);

    public void OnClick_SelectLeaderCharacter(int selectedSlotIndex)
    {
        // Selecting comes first because it sets charAvatarSlotIndex, which the popup's callback
        // reads later. The request counts from 1, so slot 2 is sent as 3.
        OnClickCharacterChange(selectedSlotIndex);
        UIController.Instance?.SetActiveLeaderSelectPopup(() =>
        {
            ClearPopup();
            // Input is blocked if the call returns true, until the answer hides the block again.
            if (S02_NETWORK_OBJECT.Instance.T_LEVEL_EVENT_STATE(charAvatarSlotIndex + 1)) Obj_Block?.Show();
        }, ClearPopup);
    }

    /// <param name="leaderIndex">The character's place, from 1.</param>
    void R_SELECT_LEADER_AVATAR_OK(int leaderIndex)
    {
        Obj_Block?.Hide();
        var place = 1;
        foreach (var button in ShownSlots)
        {
            button?.Set_IsLeader(leaderIndex == place++);
            button?.Refresh_SelectLeaderBtn();
        }
        refresh_LevelAchieveEventLabel();
    }

    void Refresh_LeaderInfo()
    {
        foreach (var button in ShownSlots) button?.Refresh_SelectLeaderBtn();
        refresh_LevelAchieveEventLabel();
    }

    void refresh_LevelAchieveEventLabel()
    {
        if (levelEventLabel?.Object.Parent?.Parent is { } group)
        {
            group.IsActive = CanChooseLeader;
            group.LocalPosition = HasTwoColumns ? overTwoColumns : besideOne;
        }
        // Once there is a leader, an inactive event or one with fewer than three options leaves
        // the label's text as it was.
        if (!Global.CHECK_HAVE_LEADER()) UtilitySetting.SET_LABEL_FIXCOLOR(levelEventLabel, VynStringTable.Get(11984));      // "choose who leads"
        else if (LevelEvent is { mActive: true, mOptions: [var first, var second, var third, ..] })
            UtilitySetting.SET_LABEL_FIXCOLOR(levelEventLabel, VynStringTable.Get(11983, first, second, third));
    }
}
