namespace Vantor.Game;

/// <summary>
/// The question over everything else. Its buttons call what the asker gave them; he also takes the popup away, with
/// <see cref="UIController.ClearPopup"/>.
/// </summary>
public sealed partial class UIPopUpCommon : UIPopUpBase
{
    public const int BTN_TYPE_TWO_BTN = 2, BTN_TYPE_CANCEL_ONLY = 3, BTN_TYPE_CONFIRM_ONLY = 4;

    const float ButtonPlace = -225, ButtonOffset = 100;

    public Label? LBCenterMsg, LBBottomMsg;

    /// <summary>The parent of the two buttons.</summary>
    public SceneObject? BtnRoot;

    public SceneObject? CancelBtn, OKBtn;

    /// <summary>The gauge of the time to answer. When it is over, that is a no.</summary>
    public UICommonGauge? Guage;

    Action? confirmCallback, cancelCallback;

    public void OnClickOK() => confirmCallback?.Invoke();

    public void OnClickCancel() => cancelCallback?.Invoke();

    public void OnFinishGauge() => cancelCallback?.Invoke();

    /// <param name="values">What the texts are about. Names are escaped here, since players chose them.</param>
    void Show(PopupKind kind, Action? onConfirm, Action? onCancel, params ReadOnlySpan<object?> values)
    {
        var safe = values.ToArray();
        foreach (ref var value in safe.AsSpan())
            if (value is string name) value = Label.Escape(name);
        var text = Format.Text(kind.Lead, safe) + Format.Text(Words(kind.Text), safe);
        Show(Words(kind.Title), text, Format.Text(Words(kind.Bottom), safe), onConfirm, onCancel, kind.Buttons, kind.Color);
    }

    static string Words(int text) => text == 0 ? "" : VynStringTable.Get(text);

    void Show(string title, string text, string bottom, Action? onConfirm, Action? onCancel,
        int buttons = BTN_TYPE_TWO_BTN, Color? color = null)
    {
        Guage?.Object.Hide();
        IsBetweenPlayers = false;
        Keep(onConfirm, onCancel);
        setActiveBtnRoot(true);
        setTitleMsg(title);
        setCenterMsg(text, color ?? Color.White);
        setBottomMsg(bottom);
        setBtnEnable(true, buttons);
        setActive(true);
    }

    /// <summary>Keeps the answers to a question. Without one of its own, it has that of the one before.</summary>
    void Keep(Action? onConfirm, Action? onCancel)
    {
        Pointer.ChangeMeaning();
        confirmCallback = onConfirm ?? confirmCallback;
        cancelCallback = onCancel ?? cancelCallback;
    }

    public void setTitleMsg(string title) => UtilitySetting.SET_LABEL(LBTitle, title, Color.White);

    public void setCenterMsg(string text, Color color) => UtilitySetting.SET_LABEL(LBCenterMsg, text, color);

    public void setBottomMsg(string text) => UtilitySetting.SET_LABEL(LBBottomMsg, text, Color.White);

    public void setActiveBtnRoot(bool isActive) => BtnRoot?.IsActive = isActive;

    /// <summary>Shows one button in the middle, or both beside each other.</summary>
    public void setBtnEnable(bool isActive, int type)
    {
        var offset = type == BTN_TYPE_TWO_BTN ? ButtonOffset : 0;
        Place(CancelBtn, isActive && type is BTN_TYPE_TWO_BTN or BTN_TYPE_CANCEL_ONLY, -offset);
        Place(OKBtn, isActive && type != BTN_TYPE_CANCEL_ONLY, offset);

        static void Place(SceneObject? button, bool isShown, float x)
        {
            button?.IsActive = isShown;
            button?.LocalPosition = new(x, ButtonPlace, 0);
        }
    }

    public void setActive(bool isActive) => Object.IsActive = isActive;
}
