/*
 * Lists the food in the bag, lets the player choose and sends the choice to the server. Init fills
 * ConsumeList and makes a cell for each entry. Each choice arrives as a message, changes
 * SelectedConsumeList and renews the sums in AdditionExp and ResultCost. The place in the bag ties
 * cell, candidate and choice together, and is what the server gets. Its answer ends in
 * OnServerConsumeSuccess, which closes the popup after a short effect, or in OnRefused, which
 * allows another try.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Feeds up to ten pets, or soul animals, to the one that the character has with it. The player sees how far it will grow and what it costs;
/// what was eaten is gone.
/// </summary>
public sealed class UIConsumePetAndAnimalPopup : UISubPopupBase
{
    public enum ConsumeItemType { NONE, PET, ANIMAL }

    /// <summary>
    /// Most is also the length of the list that is sent to the server, so the two change together.
    /// </summary>
    const int Most = 10, MostListed = 76, Candidate = 13, SeenAtOnce = 16;

    public SceneObject? InvenObj;
    public SceneObject?[] EffectObjs = [];
    public Label? ExpLabel, CostLabel;
    public Grid? grid;
    public ScrollView? scrollView;

    ConsumeItemType Type;
    readonly List<UIInvenItem> ItemList = [];
    readonly List<ConsumeItemInfo> ConsumeList = [], SelectedConsumeList = [];

    /// <summary>Whether the server is asked.</summary>
    bool ConsumeProcessingStart;

    int AdditionExp, ResultCost;

    /// <summary>
    /// Anything but PET counts as an animal here, and likewise in Growth.
    /// </summary>
    int EquipPlace => Type == ConsumeItemType.PET ? EquipSlot.Pet : EquipSlot.Animal;

    static UICharacterPanel? Window => UIController.ShownScreen<UICharacterPanel>();

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_DEAD, OnClose);
        Listen(BCMsgID.UI_SELECT_CONSUME_PET_OR_ANIMAL, OnSelectPetOrAnimal);
        Listen(BCMsgID.UI_CONSUME_PET_OR_ANIMAL_OK, OnServerConsumeSuccess);
    }

    /// <summary>
    /// The type must be set before the lists are made, because the filter and the sorting by growth
    /// depend on it. The lists are added to and not emptied first, so this is meant for a popup
    /// that has not been filled yet.
    /// </summary>
    public void Init(ConsumeItemType type)
    {
        Type = type;
        UpdateDatas();
        ShowSums();
        SET_ACTIVE_GAMEOBJECT(true, InvenObj);
        foreach (var effect in EffectObjs) SET_ACTIVE_GAMEOBJECT(false, effect);
        Window?.Equipment?.ItemScrollView?.Object.Hide();
        grid?.Arrange();
        scrollView?.Rewind();
    }

    void UpdateDatas()
    {
        // The limit counts candidates in the order of the bag, before they are sorted: what lies
        // behind the 76th is left out, however good it is.
        var slots = CurrentAvatar.mInventoryInfo;
        for (var i = 0; i < slots.Length && ConsumeList.Count < MostListed; i++)
            if (Feeding.IsFoodFor(EquipPlace, slots[i].mIndex)) ConsumeList.Add(new(slots[i].mIndex, i, slots[i].Kept()));
        // Sorted by kind, then item number, then present growth, the highest first. The result is
        // copied into an array because the query reads ConsumeList, which is emptied next.
        ConsumeItemInfo[] sorted = [.. ConsumeList.OrderByDescending(static one => Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(one.ItemIndex))
            .ThenByDescending(static one => one.ItemIndex).ThenByDescending(one => Growth(one.Item, 0))];
        ConsumeList.Clear();
        ConsumeList.AddRange(sorted);
        CreateConsumeItemListUI();
    }

    void CreateConsumeItemListUI()
    {
        foreach (var one in ConsumeList) MakeCell(one);
    }

    void MakeCell(ConsumeItemInfo one)
    {
        // Without a grid or a usable prefab the candidate gets no cell, but stays in ConsumeList.
        if (grid is null || AssetLoad.CreateUIPrefabLoad("InvenItem_new") is not { } made || made.Get<UIInvenItem>() is not { } cell) return;
        VynGlue.AttachChild(made, grid.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
        made.Show();
        cell.SetItemData_New(one.ItemIndex, one.InventoryIndex, Candidate, one.Item, Tables.GetItemAtlas(one.ItemIndex), false, false,
            false, -1, null);
        // Dragging is needed once the cells no longer fit: 16 candidates stay fixed, 17 can be
        // dragged.
        made.Get<DragHandle>()?.IsEnabled = ConsumeList.Count > SeenAtOnce;
        ItemList.Add(cell);
    }

    // ---- choosing ----

    void OnSelectPetOrAnimal(int ItemIndex, int ItemInvenInfoIndex, bool toggle)
    {
        // The growth tested here comes from the choices made before this one. So a piece that
        // carries the animal past the limit is still accepted, and the next one is refused. Taking
        // a piece back is never refused.
        if (!toggle) SelectedConsumeList.RemoveAll(one => one.InventoryIndex == ItemInvenInfoIndex);
        else if (SelectedConsumeList.Count >= Most) Refuse(11997, ItemInvenInfoIndex);       // ten are enough
        else if (GetTotalExp() > Feeding.MostGrowth) Refuse(11998, ItemInvenInfoIndex);      // it can take no more
        else if (ConsumeList.Find(one => one.InventoryIndex == ItemInvenInfoIndex) is { } chosen) SelectedConsumeList.Add(chosen);
        foreach (var (place, one) in SelectedConsumeList.Index())
        {
            var (experience, digested, bonus) = Feeding.ValueOf(one.Item);
            Log.Detail($"Food {place + 1}: experience {experience}, of which {digested} are digested, and {bonus} for its grade");
        }
        // Both sums are worked out anew from the whole choice, so adding and taking back need no
        // separate arithmetic.
        AdditionExp = Feeding.ExperienceOf(SelectedConsumeList.Select(static one => one.Item));
        ResultCost = SelectedConsumeList.Count * Feeding.Price;
        ShowSums();
    }

    /// <summary>
    /// The refused piece was not added to the choice, so its cell must lose its mark as well.
    /// </summary>
    void Refuse([TextId] int reason, int slot)
    {
        Global.SHOW_MESSAGE_1(reason);
        CancelSelectedItem(slot);
    }

    void CancelSelectedItem(int InvenSlotIndex) =>
        ItemList.Find(cell => cell.GetCurrInvenInventoryInfoIndex == InvenSlotIndex)?.SetActiveCheckerSpr(false);

    void ShowSums()
    {
        // With nothing chosen the present growth is shown as it is. With food chosen the display
        // stops at the limit, while GetTotalExp itself stays uncapped for the test in
        // OnSelectPetOrAnimal.
        var most = SelectedConsumeList.Count == 0 ? float.MaxValue : Feeding.MostGrowth;
        SET_LABEL_FIXCOLOR(ExpLabel, Format.Text("{0:0.00}%", Math.Min(GetTotalExp(), most)));
        SET_LABEL_FIXCOLOR(CostLabel, Format.Text("{0:n0}", ResultCost));
    }

    /// <summary>How far the animal that eats will have grown, in percent.</summary>
    float GetTotalExp() => Growth(CurrentAvatar.mEquipInfo[EquipPlace], AdditionExp);

    float Growth(in ITEM_FACTOR animal, int addition) => Type == ConsumeItemType.PET
        ? Tables.GetPetGrowth(animal.mIndex, animal.mExperience + addition)
        : Tables.GetAnimalTotalGrowth(animal.mIndex, animal.mExperience + addition, animal.mImprove);

    // ---- feeding ----

    public void OnClickConsumeAll()
    {
        if (ConsumeProcessingStart) return;
        if (SelectedConsumeList.Count == 0) Global.SHOW_MESSAGE_1(11996);                    // choose some
        else if (!Check_HaveSilverCoin(ResultCost)) Global.SHOW_MESSAGE_1(10528);            // too little silver
        else RequestConsumeAll();
    }

    void RequestConsumeAll()
    {
        // The list has ten entries, filled up with -1: three chosen pieces give three places and
        // seven times -1. The limit on choosing keeps the number of fillers from going below zero,
        // which Repeat would not accept.
        int[] food = [.. SelectedConsumeList.Select(static one => one.InventoryIndex), .. Enumerable.Repeat(-1, Most - SelectedConsumeList.Count)];
        // Holds whether the request went out, so after a failed sending the button works again at
        // once.
        ConsumeProcessingStart = S02_NETWORK_OBJECT.Instance.T_PET_ANIMAL_EXTRA_ADD_EXP(EquipPlace, 0, food);
        if (!ConsumeProcessingStart) Log.Detail("흡수 패킷 보내기 실패");
    }

    /// <summary>Lets the player try again, as nothing was eaten.</summary>
    public void OnRefused()
    {
        ConsumeProcessingStart = false;
        Global.SHOW_MESSAGE_1(605448);                                       // it could not be done
    }

    /// <summary>
    /// ConsumeProcessingStart stays set here, so no second request can be made while the effect
    /// plays.
    /// </summary>
    void OnServerConsumeSuccess()
    {
        const int animals = 8;                                               // what the list then shows
        SET_ACTIVE_GAMEOBJECT(false, InvenObj);
        foreach (var effect in EffectObjs) SET_ACTIVE_GAMEOBJECT(true, effect);
        UIController.Screen<UITopMenu>()?.UpdateTopMenu();
        if (Window is { } window)
        {
            window.Equipment?.ItemScrollView?.Object.Show();
            window.SetSelectEquipSlot(EquipPlace);
            window.Equipment?.ItemScrollView?.SetCurrSelectItemTypeSort(animals);
            window.Equipment?.UpdateEquipmentItem();
        }
        StartRoutine(EffectCoroutine());
    }

    IEnumerator<Wait> EffectCoroutine()
    {
        yield return Wait.Seconds(2);
        OnClose();
    }

    public void OnCloseButtonClicked() => OnClose();

    /// <summary>
    /// Also runs when the character dies. It shows the item list again that Init has hidden; after
    /// a success that has already happened, and doing it twice changes nothing.
    /// </summary>
    void OnClose()
    {
        Window?.Equipment?.ItemScrollView?.Object.Show();
        Window?.CharModel?.SetActiveCharacterCamera1(true);
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_INVEN_ITEM_EXIT, 0);
        Close();
    }
}
