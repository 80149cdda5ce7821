/*
 * Shows a notice and fades it out. SetMessage fills the widgets and enables the component; Enabled
 * makes the panel opaque, plays the clip and, after three seconds, has FadeOut run every tenth of
 * a second until the panel is clear. That disables the component, and Disabled clears IsExcuteMsg,
 * for which UIPopupQueueMsg waits before it hands over the next notice.
 */
namespace Vantor.Game;

/// <summary>A notice with a picture, such as of an item that was found.</summary>
public sealed class UIPopUpCommonIconMsg : Component
{
    public Label? m_LbMessage;
    public Label? m_LblName;
    public Sprite? m_SprIcon;
    public Panel? m_PanelMain;
    public ClipPlayer? m_animation;

    /// <summary>Opacity that is lost in a second.</summary>
    public float FadeoutValue = 2;

    /// <summary>Whether the notice shows a message.</summary>
    public bool IsExcuteMsg { get; private set; }

    public void SetMessage(SCommonIconMsgData msgData)
    {
        UtilitySetting.SET_LABEL_FIXCOLOR(m_LblName, msgData.sName);
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(msgData.sName != "", m_LblName);
        UtilitySetting.SET_LABEL_FIXCOLOR(m_LbMessage, msgData.sMessage);
        m_SprIcon?.Atlas = AssetLoad.GetAtlasPrefab(msgData.sIconAtlas);
        m_SprIcon?.SpriteName = msgData.sIconSprite;
        IsExcuteMsg = true;
        IsEnabled = true;
    }

    protected override void Enabled()
    {
        IsExcuteMsg = true;
        m_PanelMain?.Alpha = 1;
        m_animation?.Play();
        CallAfter(3, FadeOut, every: 0.1f);
    }

    void FadeOut()
    {
        // Without a panel the pattern fails, so the first call already ends the notice.
        if (m_PanelMain is { Alpha: > 0 }) m_PanelMain.Alpha -= Clock.FrameTime * FadeoutValue;
        else IsEnabled = false;
    }

    protected override void Disabled()
    {
        CancelCalls(FadeOut);
        IsExcuteMsg = false;
    }
}
