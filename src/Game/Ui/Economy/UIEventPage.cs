/*
 * Shows how many whole sets of seals the character can exchange and sends the requests for the
 * rewards. ResetInfo runs when the page opens and after a successful use: the seals are refreshed
 * first, then the number of sets is worked out from them and kept in fields. The reward buttons
 * read those fields and do not count again. The answer comes through two listeners, the first
 * remembering the item that the second names.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The festival: whole sets of seals, which monsters carry, are exchanged for boxes, and everybody gets a hat.</summary>
public sealed class UIEventPage : UIObj
{
    const int Click = 3, Given = 408;
    const int Hat = 4001, HatSlot = 10, FirstSeal = 3001, LastSeal = 3008;

    /// <summary>The seal of which the second set takes two.</summary>
    const int DoubleSeal = 3003;

    public Label? LB_Title, LB_Desc;

    /// <summary>Texts that say how many sets there are; nothing for the hat.</summary>
    public Label?[] LB_RemainCount = [];

    /// <summary>The covers of the buttons for what cannot be had now: the hat, and either set.</summary>
    public SceneObject?[] Img_Btn_Black = [];

    public UIEventItem?[] Grp_Text_veldor = [], Grp_Text_Christmas = [];

    int remainCount_veldor, remainCount_christmas, getItemIndex;

    public override void Initialize(int depth)
    {
        base.Initialize(depth);
        SET_LABEL_FIXCOLOR(LB_Title, VynStringTable.Get(10532));
        SET_LABEL_FIXCOLOR(LB_Desc, VynStringTable.Get(10533));
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GET_GACHA_ITEM, GetGachaItemInfo);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnServer_UseItemOk);
    }

    public override void ActivateUI()
    {
        base.ActivateUI();
        // The counts are brought up to date before Show, so the page does not appear with those of
        // its last visit.
        ResetInfo();
        Object.Show();
    }

    public override void DeActivateUI()
    {
        Object.Hide();
        base.DeActivateUI();
    }

    void ResetInfo()
    {
        // The seals must go first, because the set counts below read the ItemCount that SetInfo
        // stores.
        foreach (var seal in Grp_Text_veldor) seal?.SetInfo();
        foreach (var seal in Grp_Text_Christmas) seal?.SetInfo();
        SetActiveButton_BasicReward();
        SetActiveButton_veldor();
        SetActiveButton_Christmas();
    }

    void SetActiveButton_BasicReward()
    {
        Img_Btn_Black.ElementAtOrDefault(0)?.IsActive = Check_HaveItem(Hat) || CurrentAvatar.mEquipInfo[HatSlot].mIndex == Hat;
        SET_LABEL_FIXCOLOR(LB_RemainCount.ElementAtOrDefault(0), "");
    }

    void SetActiveButton_veldor() => ShowSets(1, remainCount_veldor = CheckRemainCount_veldor());

    void SetActiveButton_Christmas() => ShowSets(2, remainCount_christmas = CheckRemainCount_Christmas());

    void ShowSets(int group, int count)
    {
        Img_Btn_Black.ElementAtOrDefault(group)?.IsActive = count < 1;
        SET_LABEL_FIXCOLOR(LB_RemainCount.ElementAtOrDefault(group), VynStringTable.Get(10534, count));
    }

    /// <summary>
    /// The scarcest seal sets the number: counts of 4, 2 and 3 make 2 sets. Min passes over missing
    /// seals and gives null when there are none, which becomes 0.
    /// </summary>
    public int CheckRemainCount_veldor() => Grp_Text_veldor.Min(static seal => (int?)seal?.ItemCount) ?? 0;

    /// <summary>
    /// The double seal counts by halves, rounded down: 5 of it beside 3 of each other seal make 2
    /// sets.
    /// </summary>
    public int CheckRemainCount_Christmas() =>
        Grp_Text_Christmas.Min(static seal => seal?.ItemIndex == DoubleSeal ? seal.ItemCount / 2 : seal?.ItemCount) ?? 0;

    public void OnClickReward_01()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Network.T_USE_INVENTORY_ITEM(-1, -1, -1);
    }

    public void OnClickReward_02() => Exchange(remainCount_veldor, FirstSeal);

    public void OnClickReward_03() => Exchange(remainCount_christmas, LastSeal);

    /// <param name="seal">The one that stands for its set.</param>
    static void Exchange(int sets, int seal)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        // Both sets send the same kind of request, and the slot of the given seal is what tells
        // them apart. With a negative slot nothing is sent.
        if (sets > 0 && Get_InventoryInfoSlotIndex(seal) is >= 0 and var slot) Network.T_USE_INVENTORY_ITEM(slot, -1, -1);
    }

    public void GetGachaItemInfo(ITEM_FACTOR itemInfo) => getItemIndex = itemInfo.mIndex;

    public void OnServer_UseItemOk(int result)
    {
        const int failed = 2;
        if (result == failed) Global.SHOW_MESSAGE_2(VynStringTable.Get(10441), Color.White);         // it could not be handed out
        // Only 0 is success; a code other than 0 and 2 ends here without a message.
        if (result != 0) return;
        ResetInfo();
        Global.PLAY_UI_EFFECT_SOUND2(Given);
        Global.SHOW_MESSAGE_2(VynStringTable.Get(10440, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(getItemIndex)), Color.White);
    }
}
