namespace Vantor.Game;

/// <summary>What players ask each other, and the master of a guild its members.</summary>
public sealed partial class UIController
{
    public void SetActiveCommunityRequestPopup(int type, string targetAvatarName, Action? onConfirm, Action? onCancel)
    {
        if (UIPopUpCommon.KnowsRequest(type))
            Question(request: type, isOwn: false)?.SetActiveCommunityRequestPopup(type, targetAvatarName, onConfirm, onCancel);
    }

    /// <summary>Turns the open request into one that waits for its answer.</summary>
    public void SetChangeRequestPopupState(int type)
    {
        if (popup is not null && UIPopUpCommon.KnowsRequest(type)) Question(request: type, isOwn: false)?.SetChagneRequestPopupState(type);
    }

    public void SetActiveCommunityResponsePopup(int type, string requestAvatarName, Action? onConfirm, Action? onCancel)
    {
        if (UIPopUpCommon.KnowsResponse(type))
            Question(response: type, isOwn: false)?.SetActiveCommunityResponsePopup(type, requestAvatarName, onConfirm, onCancel);
    }
}
