/*
 * Shows one applicant in a row and sends the player's yes or no to the server. Both buttons check
 * the right to answer first and then go through Answer. That looks the name up in the guild's
 * record again, because the record can change after SetItem has filled the row.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>An applicant, whom the guild takes in or not.</summary>
public sealed class UIGuildPermitPlayerItem : Component
{
    const int Yes = 1, No = 2;

    public Sprite? Sp_TribeIcon;
    public Label? Lb_CharName, Lb_Lv;

    string nickname = "";

    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    public void SetItem(string name, int lv)
    {
        nickname = name;
        Object.IsActive = name != "";
        // The icon comes from the player's own tribe; of the applicant only name and level are
        // given.
        Sp_TribeIcon?.SpriteName = Get_TribeSpriteName(CurrentAvatar.mTribe[0]);
        Lb_CharName?.Text = Label.Escape(name);
        Lb_Lv?.Text = GET_LEVEL_STRING(lv);
    }

    public void OnClick_OK()
    {
        // The right is checked before the room, so a member without it gets 10226 even when the
        // guild is full.
        if (!MayForGuild(GuildPower.AnswerApplicants)) Refuse(10226);
        else if (IsGuildFull(Guild)) Refuse(10626);
        else Answer(Yes, 10627);
    }

    public void OnClick_Refuse()
    {
        if (!MayForGuild(GuildPower.AnswerApplicants)) Refuse(10226);
        else Answer(No, 10628);
    }

    /// <param name="isGone">Says that he does not want to join any more. Then the list is made anew, as after an answer.</param>
    void Answer(int answer, [TextId] int isGone)
    {
        if (Guild.mPermitNameInfo.Contains(nickname))
        {
            var isSent = S02_NETWORK_OBJECT.Instance.T_GUILD_PERMIT_ANSWER(nickname, answer);
            Log.Detail($"{nickname} wants to join the guild: answer {answer} was {(isSent ? "sent" : "not sent")}");
        }
        else
        {
            Refuse(isGone);
            BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_GUILD_PERMIT_ANSWER);
        }
    }

    static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);
}
