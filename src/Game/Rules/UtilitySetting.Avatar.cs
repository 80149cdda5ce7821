namespace Vantor.Game;

/// <summary>The character in play, one of the account's.</summary>
public static partial class UtilitySetting
{
    public static int CURR_AVATAR_INDEX { get; set; }

    /// <summary>The character's record itself. Whoever wants to keep one takes <see cref="GET_CURRENT_AVATAR"/>.</summary>
    public static ref G_AVATAR_INFO CurrentAvatar => ref S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO[CURR_AVATAR_INDEX];

    public static G_AVATAR_INFO GET_CURRENT_AVATAR() => CurrentAvatar;

    /// <summary>Chooses a character by its slot, counted from 1, and remembers it for the next start.</summary>
    public static void SetCurrAvatarSlot(int slotNumber)
    {
        Preferences.Set(StoredSlot, slotNumber);
        CURR_AVATAR_INDEX = Math.Clamp(slotNumber - 1, 0, S01_GLOBAL_OBJECT.Instance.MAX_SHOW_CHARACTER_SLOT_SIZE - 1);
    }

    public static int GetSavedAvatarSlot() => Preferences.GetInt(StoredSlot, 1);

    /// <summary>
    /// The name under which the chosen slot is kept. Each account that signed in by name has one of its own, until one does so in the same run.
    /// </summary>
    static string StoredSlot => Preferences.GetText(id + "mI_ID", "") + "mAVATAR_SLOT";

    /// <summary>Whether the main menu shows a mark: this version's shop was not opened yet, or a mail waits.</summary>
    public static bool IS_ON_MENU_NEWMARK
    {
        get
        {
            if (!Preferences.Has(UPDATE_FIRST_CONNENT_NEWMARK)) Preferences.Set(UPDATE_FIRST_CONNENT_NEWMARK, 0);
            return Preferences.GetInt(UPDATE_FIRST_CONNENT_NEWMARK, 0) < S00_APP_DEF.mVERSION_VALUE || HasMyMail();
        }
    }

    /// <summary>Whether a mail for the character waits that has not run out.</summary>
    public static bool HasMyMail()
    {
        foreach (ref readonly var mail in (InGameManager.Instance?.MailBox).AsSpan())
            if (mail.mSender != "" && mail.mReceiver != "" && mail.mReceiver == CurrentAvatar.mAvatarName
                && SetRemainTime(mail.mSendTime + mail.mLimitTime).TotalSeconds >= 1) return true;
        return false;
    }

    /// <summary>Whether the character lives. To be asked only while the world runs.</summary>
    public static bool IsCharacterAlive => InGameManager.Instance!.Players[0]!.AvatarInfo.mLifeInfo[1] > 0;

    /// <summary>Whether the tribe's story is told, and the character is above a level.</summary>
    public static bool IsLastQuestComplete(int reQuestLevel) =>
        CurrentAvatar.mQuestInfo is [19, 0, ..] && CurrentAvatar.mLevel > reQuestLevel;

    /// <summary>Whether the character leads the event of its level.</summary>
    public static bool CHECK_CURRENT_IS_LEADER_AVATAR() => CurrentAvatar.mLevelEventState == 1;

    public static int GetMyTribe() => CurrentAvatar.mTribe[0];

    public static int GetWarDamagePoint() => CurrentAvatar.mWarDamagePoint;

    public static bool HasParty() => !string.IsNullOrEmpty(CurrentAvatar.mPartyName);
}
