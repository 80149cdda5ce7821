namespace Vantor.Game;

/// <summary>What shows short messages without asking anything.</summary>
public sealed partial class UIController
{
    public UIPopUpCommonMsg? PopUpCommonMsg;
    public UIPopUpCommonMsg2? PopUpCommonMsg2;
    public UIPopUpCommonMsg3? PopUpCommonMsg3;

    /// <summary>Pattern of the notice with a picture, which is made when the first one comes.</summary>
    public SceneObject? PopUpCommonIconMsgPrepab;

    public UICommonGauge? commonGauge;

    public UIPopUpCommonIconMsg? PopUpCommonIconMsg { get; private set; }

    public void LoadCommonIconMsgPopup()
    {
        if (PopUpCommonIconMsg is not null || PopUpCommonIconMsgPrepab is not { } pattern) return;
        var notice = pattern.Copy();
        VynGlue.AttachChild(notice, Object);
        PopUpCommonIconMsg = notice.Get<UIPopUpCommonIconMsg>();
        PopUpCommonIconMsg?.IsEnabled = false;                       // until there is something to say
        notice.Show();
    }
}
