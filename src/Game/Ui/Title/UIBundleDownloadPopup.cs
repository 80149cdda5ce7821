namespace Vantor.Game;

/// <summary>Says how much there is to download, and waits until the player is ready.</summary>
public sealed class UIBundleDownloadPopup : Component
{
    const float BytesInMegabyte = 1024 * 1024;

    public Label? MsgLbl;

    Action? _OnClose;

    public void Open(long bundleSize, Action onClose)
    {
        MsgLbl?.Text = VynStringTable.Get(10387, bundleSize / BytesInMegabyte);      // "{0} MB must be downloaded"
        Object.Show();
        _OnClose = onClose;
    }

    public void OnStartBtnClick() => Close();

    public void Close()
    {
        var onClose = _OnClose;
        _OnClose = null;
        onClose?.Invoke();
        Object.Destroy();
    }
}
