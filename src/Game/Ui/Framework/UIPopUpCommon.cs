namespace Vantor.Game;

/// <summary>
/// The question over everything else. Its buttons call what the asker gave them; he also takes the popup away, with
/// <see cref="UIController.ClearPopup"/>.
/// </summary>
public sealed class UIPopUpCommon : UIPopUpBase
{
    public Label? LBCenterMsg;
    public Label? LBBottomMsg;
    Action? confirmCallback, cancelCallback;

    /// <param name="targetName">Whom it is about.</param>
    /// <param name="onConfirm">Without one, that of the question before stays.</param>
    public void SetActiveQAPopup(QA_POPUP_TYPE type, string targetName, Action? onConfirm, Action? onCancel)
    {
        confirmCallback = onConfirm ?? confirmCallback;
        cancelCallback = onCancel ?? cancelCallback;
        if (type == QA_POPUP_TYPE.CHANGE_LANGUAGE) SetTexts(VynStringTable.Get(12029), VynStringTable.Get(12019));      // "the game begins again in it"
        Object.Show();
    }

    void SetTexts(string title, string center, string bottom = "")
    {
        UtilitySetting.SET_LABEL_FIXCOLOR(LBTitle, title);
        UtilitySetting.SET_LABEL_FIXCOLOR(LBCenterMsg, center);
        UtilitySetting.SET_LABEL_FIXCOLOR(LBBottomMsg, bottom);
    }

    public void OnClickOK() => confirmCallback?.Invoke();

    public void OnClickCancel() => cancelCallback?.Invoke();
}
