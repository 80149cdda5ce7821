using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A button of a potion. A tap drinks it; who holds it may choose another one.</summary>
public sealed class UIItemHotBtn : Component
{
    const int LifePotion = 2, ManaPotion = 4, Feast = 5, LifeKey = 1;

    public Sprite? ItemSpr, ItemAmountBgSpr;
    public Label? ItemCntLabel;

    /// <summary>The sprite that covers the button while potions have no effect yet.</summary>
    public Sprite? bgSpr;

    public UIIngamePotionOption? PotionOption;

    /// <summary>Seconds for which a finger holds the button to choose.</summary>
    public float PotionPressTime = 0.5f;

    int currHotKeyItemIndex, amount;
    double pressStartTime;
    bool isPressButton, isCovered;
    int slotIndex = -1;                          // the key whose potion was asked for; -1 again once it is drunk

    public int CurrHotKeyItemIndex => currHotKeyItemIndex;

    static PlayerActor? Own => InGameManager.Instance?.Players[0];

    int Kind => currHotKeyItemIndex > 0 ? S03_DATA_OBJECT.Instance.GET_POTION_TYPE_1_WITH_ITEM_DATA(currHotKeyItemIndex) : 0;

    /// <summary>Whether the button is for life, whose potions need a moment between two of them.</summary>
    bool IsForLife => PotionOption?.PotionType == LifeKey && Kind != Feast;

    public void Init() => PotionOption?.Init();

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_USEITEMHOTKEY, ServerRecv_UseHotKey);

    public void SetHotKeyItem(bool isActivate, int itemIndex, int itemAmount)
    {
        Show(itemAmount, itemIndex);
        SET_ACTIVE_GAMEOBJECT(isActivate, ItemSpr);
    }

    public void Reset(int itemAmount, int itemIdx)
    {
        Show(itemAmount, itemIdx);
        ItemSpr?.Color = Color.White;
    }

    void Show(int itemAmount, int itemIndex)
    {
        (currHotKeyItemIndex, slotIndex) = (itemIndex, -1);
        Count(itemAmount);
        Cover(IsForLife && Own is { isCoolTime: true, mPostTimeForLifeCoolTime: > 0 });      // it may be filled anew meanwhile
        SET_ACTIVE_GAMEOBJECT(false, ItemAmountBgSpr);
        if (itemIndex > 0) ItemSpr?.SpriteName = IconOfItem(itemIndex);
    }

    void Count(int itemAmount)
    {
        amount = itemAmount;
        SET_LABEL(ItemCntLabel, amount < 1 ? "" : $"{amount:n0}", Color.White);
    }

    void Cover(bool isOn)
    {
        isCovered = isOn;
        bgSpr?.FillAmount = isOn ? 1 : 0;
        SET_ACTIVE_GAMEOBJECT(isOn, bgSpr);
    }

    public void SetEnable(bool isEnable)
    {
        Cover(!isEnable);
        ItemSpr?.Color = isEnable ? Color.White : Color.Grey;
    }

    public void UseItem(int itemAmount)
    {
        SetEnable(false);
        Count(itemAmount);
    }

    /// <summary>Drinks the potion, after the other one if that is on its way. Taps until the server has answered ask for the same one.</summary>
    public void OnClickUseHotKeyItem()
    {
        if (slotIndex >= 0 && !Network.CanSend<UseItemHotkeyRequest>()) return;
        if (CanDrink() && !Own!.IsLJumping()) Network.SendSoon(Drink);
    }

    /// <summary>The button changes when the server says that the potion was drunk.</summary>
    /// <returns>Whether the tap is settled.</returns>
    bool Drink()
    {
        if (!CanDrink()) return true;
        var slot = CurrentAvatar.mItemHotkeyInfo.IndexOf(currHotKeyItemIndex);
        if (!Network.T_USE_ITEM_HOTKEY(slot + 1)) return false;
        slotIndex = slot;
        return true;
    }

    /// <summary>Whether the potion does anything now. Where the player cannot see why not, he is told.</summary>
    bool CanDrink()
    {
        if (Own is not { IsAlive: true } own) return false;
        if (own.IsHeld) return Refuse(100564);                                       // locked
        if (own.mPostTimeForLifeCoolTime >= 0 && Kind == LifePotion) return Refuse(10741);        // a moment
        return currHotKeyItemIndex > 0 && !IsFull(own.AvatarInfo);

        static bool Refuse([TextId] int reason)
        {
            Global.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);
            return false;
        }
    }

    bool IsFull(in G_OBJECT_FOR_AVATAR own) => Kind switch
    {
        LifePotion => own.mLifeInfo[1] == own.mLifeInfo[0],
        ManaPotion => own.mManaInfo[1] == own.mManaInfo[0],
        _ => false,
    };

    public void ServerRecv_UseHotKey(int hotkeyIndex)
    {
        if (hotkeyIndex == LifeKey && IsForLife) Cover(true);
    }

    public void OnPressedButton() => (isPressButton, pressStartTime) = (true, Clock.Time);

    public void OnReleaseButton() => (isPressButton, pressStartTime) = (false, 0);

    public void OnClickCloseChangePotion() => SET_ACTIVE_GAMEOBJECT(false, PotionOption);

    protected override void Step()
    {
        if (Own is not { } own) return;
        if (isCovered) CoolDown(own);
        if (isPressButton && Clock.Time - pressStartTime > PotionPressTime && UIInGame.Instance is { } hud) OpenChoice(hud);
    }

    void CoolDown(PlayerActor own)
    {
        bgSpr?.FillAmount = own.isCoolTime ? own.mPostTimeForLifeCoolTime * 0.333f : 0;
        if (own.isCoolTime && own.mPostTimeForLifeCoolTime > 0) return;
        Cover(false);
        (own.mPostTimeForLifeCoolTime, own.isCoolTime) = (-1, false);
    }

    /// <summary>Opens the choice of a potion. One is open at a time.</summary>
    void OpenChoice(UIInGame hud)
    {
        if (hud.UIUseItem?.ItemHotkeyBtns.Any(other => other != this && other?.PotionOption is { Object.IsActive: true }) == true) return;
        OnReleaseButton();
        Pointer.AnswerHolds();
        hud.CloseAllMinimapMenu();
        if (PotionOption is null) return;
        PotionOption.Object.Show();
        PotionOption.ActivateUI();
    }
}
