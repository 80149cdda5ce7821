/*
 * Switches between the two buttons, the page to join and the page to found, of which Show leaves
 * at most one visible. Founding is guarded here by the player's level and guild ties, before its
 * page opens; silver and name are checked there on sending.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Two ways to a guild: join one, or found one.</summary>
public sealed class UIGuildJoinCreate : GuildPage
{
    const int PERMIT_LIMIT_DAY = 1;

    /// <summary>The buttons that lead to either.</summary>
    public SceneObject? Obj_GuildTitle;

    public UIGuildJoin? GuildJoin;
    public UIGuildCreate? GuildCreate;

    public override void Init(UIGuild_New owner) => Object.Show();

    public override void ActivateUI()
    {
        Object.Show();
        Show(Obj_GuildTitle);
    }

    public void DeActivateUI() => Object.Hide();

    public void OnClick_BackButton() => Show(Obj_GuildTitle);

    void Show(SceneObject? page)
    {
        // A page that is not set equals none of the objects that are, so all of them are hidden.
        foreach (var one in (ReadOnlySpan<SceneObject?>)[Obj_GuildTitle, GuildJoin?.Object, GuildCreate?.Object]) one?.IsActive = one == page;
    }

    public void OnClick_GuildJoin()
    {
        Show(GuildJoin?.Object);
        GuildJoin?.ActivateUI();
    }

    public void OnClick_GuildCreate()
    {
        if (!MayFound()) return;
        Show(GuildCreate?.Object);
        GuildCreate?.OnActivateUI();
    }

    static bool MayFound()
    {
        ref readonly var own = ref CurrentAvatar;
        if (own.mLevel < GUILD_CREATE_LV) return Refuse(10618, GUILD_CREATE_LV);
        if (own.mGuildNameForPermit != "") return Refuse(10619);                         // he wants to join one
        // A leave time of 0 means no wait. Days count in fractions: 23 hours are about 0.96 and
        // refuse, 24 hours are 1 and pass.
        if (own.mGuildLeaveTime > 0 && Get_PastTime(own.mGuildLeaveTime).TotalDays < PERMIT_LIMIT_DAY) return Refuse(10620);
        return own.mGuildName == "" || Refuse(10621);                                    // he has one
    }

    static bool Refuse([TextId] int reason, params ReadOnlySpan<object?> values)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason, values);
        return false;
    }
}
