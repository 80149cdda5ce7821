namespace Vantor.Game;

/// <summary>A small popup that a screen opens over itself. It does not outlive the player's character.</summary>
public abstract class UISubPopupBase : Component
{
    public enum CloseType { DESTROY, DEACTIVE }

    public CloseType eCloseType;

    public void Init(CloseType closeType) => eCloseType = closeType;

    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, OnDeadPopup);

    public void OnDeadPopup() => Close();

    public void Close()
    {
        if (eCloseType == CloseType.DEACTIVE) Object.Hide();
        else Object.SafeDestroy();
    }
}
