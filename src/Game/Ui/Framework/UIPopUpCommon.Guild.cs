/*
 * Puts the questions of guild management on the shared popup. A table leads from the type to the
 * texts, and most questions need only a name filled in. Raising the guild's grade and enlarging
 * its shop take their figures from the game's settings instead, and turn into a notice with only a
 * cancel button when there is no further step. The entry method stores the answers first and then
 * picks one of these ways.
 */
using static Vantor.Game.PopupKind;

namespace Vantor.Game;

/// <summary>What a guild's master and members are asked.</summary>
public sealed partial class UIPopUpCommon
{
    static readonly Dictionary<GUILD_POPUP_TYPE, PopupKind> guildQuestions = new()
    {
        [GUILD_POPUP_TYPE.GUILD_LEAVE] = Ask(10965, 10966, 10967),
        [GUILD_POPUP_TYPE.EXPANSION_GUILD] = Ask(10968, 10969, 10970),
        [GUILD_POPUP_TYPE.GUILD_MEMBER_BAN] = Ask(10972, 10973),
        [GUILD_POPUP_TYPE.WAR_SURRENDER] = Ask(10974, 10975),
        [GUILD_POPUP_TYPE.WAR_DECLARE] = Ask(10976, 10977, 10978),
        [GUILD_POPUP_TYPE.EXPANSION_GUILD_SHOP] = Ask(10979, 10980, 10981),
        [GUILD_POPUP_TYPE.DELEGATION_MASTER] = Ask(10983, 10984),
        [GUILD_POPUP_TYPE.DELEGATION_MASTER_CANCEL] = Ask(10985, 10986),
        [GUILD_POPUP_TYPE.SET_SUB_MASTER] = Ask(10987, 10988),
        [GUILD_POPUP_TYPE.SET_SUB_MASTER_CANCEL] = Ask(10989, 10990),
        [GUILD_POPUP_TYPE.DESTRUCTION_ALLIANCE] = Ask(10991, 10992),
        [GUILD_POPUP_TYPE.SIEGE_BIDDING_GIVE_UP] = Ask(10993, 10994),
    };

    static readonly PopupKind
        highestGrade = Ask(10968, 10971) with { Buttons = BTN_TYPE_CANCEL_ONLY },
        largestShop = Ask(10979, 10982) with { Buttons = BTN_TYPE_CANCEL_ONLY };

    public static bool Knows(GUILD_POPUP_TYPE type) => guildQuestions.ContainsKey(type);

    /// <summary>Asks a question about a guild. Of a type that does not exist, only the answers are kept.</summary>
    /// <param name="name">A member or a guild; the name of the guild's grade when it is to rise.</param>
    public void SetActiveGuildCommonPopup(GUILD_POPUP_TYPE type, string name, Action? onConfirm, Action? onCancel)
    {
        Guage?.Object.Hide();
        // Stored before the lookup, so that an unknown type still replaces the earlier answers;
        // the calls of Show below pass null for both.
        Keep(onConfirm, onCancel);
        if (!guildQuestions.TryGetValue(type, out var kind)) return;
        if (type == GUILD_POPUP_TYPE.EXPANSION_GUILD) ShowRise(kind, name);
        else if (type == GUILD_POPUP_TYPE.EXPANSION_GUILD_SHOP) ShowShopCost(kind);
        else Show(kind, null, null, name);
    }

    void ShowRise(PopupKind kind, string grade)
    {
        // The grade is recognised by its displayed name, looked for within the given text, so the
        // caller must pass it in the language of the string table. A name that matches neither
        // counts as the highest grade.
        if (grade.Contains(VynStringTable.Get(10088), StringComparison.Ordinal))             // the lowest grade
            Ask(UtilitySetting.GUILD_TO_HOE_SCORE, UtilitySetting.GUILD_TO_HOE_SILVER);
        else if (grade.Contains(VynStringTable.Get(10089), StringComparison.Ordinal))        // the second
            Ask(UtilitySetting.GUILD_TO_MOON_SCORE, UtilitySetting.GUILD_TO_MOON_SILVER);
        else Show(highestGrade, null, null);

        // Inside this method the local function hides the imported Ask, which builds a kind
        // instead of showing one.
        void Ask(int score, int silver) => Show(kind, null, null, Format.Text("{0:n0}", score), Format.Text("{0:n0}", silver));
    }

    void ShowShopCost(PopupKind kind)
    {
        var step = S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mShopStep;
        // The step indexes the price table, so the smaller of both limits counts: with a maximum
        // of 4 and 6 prices, steps 0 to 3 show a price and 4 shows the notice.
        if (step < 0 || step >= Math.Min(UtilitySetting.GetMaxGuildStep(), UtilitySetting.GuildShopStepPoints.Length)) Show(largestShop, null, null);
        else Show(kind, null, null, Format.Text("{0:n0}", UtilitySetting.GuildShopStepPoints[step]));
    }
}
