/*
 * Shows one letter in a row of the mail list and lets the player take it. UIMail hands the letter
 * to SetItemInfo, which keeps it for the button and fills the row; the button passes it to
 * UIMail.Receive, which looks for room in the bag and asks the server.
 */
using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A letter in the list, with the thing that it brings.</summary>
public sealed class UIMailItem : Component
{
    public Label? TitleLabel, ItemNameLabel, RemainTimeLabel, ItemCountLabel;
    public Sprite? ItemSprite, GradeSprite;
    public SceneObject? LockIconObj, ReceiveButton;

    UIMailItemInfo? _ItemInfo;

    public void SetItemInfo(UIMailItemInfo info)
    {
        _ItemInfo = info;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (_ItemInfo is not { } mail) return;
        TitleLabel?.Text = mail.Title;
        ItemNameLabel?.Text = mail.ItemName;
        // The remaining time was worked out when the letter was listed, so it stands still until
        // UIMail builds its list again.
        RemainTimeLabel?.Text = mail.RemainText;
        ItemCountLabel?.Text = mail.ItemCount.ToString(CultureInfo.InvariantCulture);
        ItemSprite?.Atlas = S03_DATA_OBJECT.Instance.GetItemAtlas(mail.ItemIndex);
        ItemSprite?.SpriteName = IconOfItem(mail.ItemIndex);
        GradeSprite?.SpriteName = GetSmallItemGradeColor_New(mail.ItemIndex);
        LockIconObj?.IsActive = S03_DATA_OBJECT.Instance.GET_ITEM_CHECK_LOCK(mail.ItemIndex) != 0;
    }

    public void OnClickReceiveButton()
    {
        if (_ItemInfo is { } mail) UIMail.Receive(mail);
    }
}
