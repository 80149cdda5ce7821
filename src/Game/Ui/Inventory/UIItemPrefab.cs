namespace Vantor.Game;

/// <summary>A thing in a layout, which may be there only to be seen.</summary>
public sealed class UIItemPrefab : Component
{
    public bool IsSelectItem = true;
    public Sprite? UPSelect, UPIcon;

    protected override void Created()
    {
        if (IsSelectItem) return;
        UtilitySetting.SET_ENABLE_BOXCOLLIDER(false, Object.Get<BoxCollider>());
        UPSelect?.IsEnabled = false;
    }
}
