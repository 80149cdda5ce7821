namespace Vantor.Game;

/// <summary>The one question that a scene can ask at a time.</summary>
public sealed partial class UIController
{
    const float InFrontOfAll = 1000;

    UIPopUpCommon? popup;

    /// <summary>The kind of the question on the screen; -1 for none.</summary>
    public int CurrActiveCommunityResponsePopupType { get; private set; } = -1;

    public void SetActiveQAPopup(QA_POPUP_TYPE type, string targetName, Action? onConfirm, Action? onCancel)
    {
        if (loadPopupObj() is not { } question) return;
        CurrActiveCommunityResponsePopupType = (int)type;
        question.SetActiveQAPopup(type, targetName, onConfirm, onCancel);
    }

    UIPopUpCommon? loadPopupObj()
    {
        return popup ??= Attach(AssetLoad.CreateUIPrefabLoad("UIPopUpCommon"), Object, InFrontOfAll)?.Get<UIPopUpCommon>();
    }

    void ForgetCommunityPopups() => CurrActiveCommunityResponsePopupType = -1;

    public void ClearPopup()
    {
        if (popup is null) return;
        CurrActiveCommunityResponsePopupType = -1;
        popup.Object.Destroy();
        popup = null;
    }
}
