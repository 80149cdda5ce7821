namespace Vantor.Game;

/// <summary>The player's guild, or the way to one: it has one of two pages, and makes the other when the player joins or leaves.</summary>
public sealed class UIGuild_New : GuildScreen
{
    /// <summary>The way to a guild, while the player has none.</summary>
    public UIGuildJoinCreate? JoinCreate;

    /// <summary>The page of the player's guild.</summary>
    public UIGuildTotalInfo? GuildInfo;

    public SceneObject? Obj_Block;

    protected override SceneObject? Blocker => Obj_Block;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_CREATE_SUCCESS, LoadPage);             // also when he has joined or left one
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Expel_Guild);
    }

    public override void ActivateUI()
    {
        Object.Show();
        LoadPage();
    }

    public override void DeActivateUI() => Object.Hide();

    public void Expel_Guild() => LoadPage();

    public static bool IsGuildJoin() => UtilitySetting.CurrentAvatar.mGuildName != "";

    /// <summary>Shows the page that fits.</summary>
    public void LoadPage()
    {
        if (IsGuildJoin()) Turn(ref GuildInfo, "UIGuild_Info", ref JoinCreate);
        else Turn(ref JoinCreate, "UIGuild_CreateJoin", ref GuildInfo);
    }

    /// <summary>Turns to a page. The old one goes when the new one is there: without its layout, everything stays as it was.</summary>
    void Turn<TPage, TOther>(ref TPage? page, string layout, ref TOther? other) where TPage : GuildPage where TOther : GuildPage
    {
        if (page is null)
        {
            page = loadObj(layout)?.Get<TPage>();
            if (page is null) return;
            page.Init(this);
            other?.Object.Hide();
            other?.Object.Destroy();
            other = null;
        }
        page.ActivateUI();
    }

    /// <summary>A new copy of a layout in the window.</summary>
    public SceneObject? loadObj(string objName)
    {
        var loaded = AssetLoad.CreateUIPrefabLoad(objName);
        if (loaded is not null) UtilitySetting.AttachObj(loaded, Object);
        return loaded;
    }
}

/// <summary>One of the two pages of the guild's window.</summary>
public abstract class GuildPage : Component
{
    /// <summary>Prepares the page, once.</summary>
    public abstract void Init(UIGuild_New owner);

    /// <summary>Shows the page as if the player came for the first time.</summary>
    public abstract void ActivateUI();
}
