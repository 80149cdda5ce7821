namespace Vantor.Game;

/// <summary>
/// The root of a scene's screens, by which the rest of the program finds them. It also owns what any screen may need:
/// popups, notices, and the overlay that waits for the server.
/// </summary>
public sealed partial class UIController : Component
{
    static UIController? latest;

    /// <summary>The controller of the running scene, if it has one.</summary>
    public static UIController? Instance => latest.OrNull();

    /// <summary>Parent of the plates over everybody's heads.</summary>
    public SceneObject? MonsterUIInfo;

    /// <summary>Parent of the numbers that fly up in a fight.</summary>
    public SceneObject? ActorHudRoot;

    /// <summary>The timer that sends away who does nothing for too long.</summary>
    public UIInputTimer InputTimer => field ??= Object.GetOrAdd<UIInputTimer>();

    protected override void Created()
    {
        latest = this;
        LoadServerLoading();
    }

    protected override void FirstRun() => S01_GLOBAL_OBJECT.Instance.ResumeMessage();

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_OnCloseQuipPopup, OnCloseQuitPopup);
        Listen(BCMsgID.SERVER_R_GUILD_GUILD_SUMMON_ASK, GuildSummonAnswer);
    }

    /// <summary>
    /// Looks for the key that closes a screen. The popup looks for it, too, but it is younger: it has its first step in the frame after the one that
    /// opened it, and its turn after this one in the frame that closes it. So one press never does both.
    /// </summary>
    protected override void Step()
    {
        if (!Input.WasKeyPressed(Key.Escape)) return;
        if (Object.GetBelow<WebViewBG>() is { } page) page.ViewDestroy();
        else OpenQuitPopup();
    }

    /// <summary>Shows or hides all screens.</summary>
    public void SetActiveLocalUIRoot(bool isActive) => Object.IsActive = isActive;

    /// <summary>A new copy of a layout, beside the controller.</summary>
    public SceneObject? reLoadUIObj(string name) => Attach(AssetLoad.CreateUIPrefabLoad(name), Object.Parent);

    static SceneObject? Attach(SceneObject? loaded, SceneObject? parent, float nearness = 0)
    {
        if (loaded is not null) VynGlue.AttachChild(loaded, parent, new(0, 0, -nearness), Quaternion.Identity, Vector3.One);
        return loaded;
    }
}
