namespace Vantor.Game;

/// <summary>A panel of the smith's that uses several stones of a kind at once. Those that are chosen are missing from the list.</summary>
public abstract class StonePanel : AnvilPanel
{
    public Label? NeedMaterialCount;

    protected int needMaterialCount;

    readonly List<int> packet_InvenIndex_Material_List = [];
    int prevMaterialIndex = None, prevMaterialCount = None;      // what is missing from the list

    /// <summary>How many stones a request can name.</summary>
    protected abstract int packetMaterialCount { get; }

    /// <summary>The stacks of stones, one for each slot. Those beside the anvil are still in them.</summary>
    protected abstract List<TempInvenItemFactor_Material> Stones { get; }

    IEnumerable<TempInvenItemFactor_Material> StacksOf(int stone) => Stones.Where(row => row.InvenItemSlotItemIndex_Material == stone);

    int AmountOf(int stone) => StacksOf(stone).Sum(static stack => stack.Amount);

    /// <summary>Changes how many stones of a kind the list shows.</summary>
    protected abstract void ChangeAmount(int stone, int by);

    /// <summary>How many stones the next blow takes; -1 when this kind is of no use.</summary>
    protected abstract int StonesFor(int stone);

    /// <summary>How many stones stay chosen after a blow, for the next one.</summary>
    protected virtual int StonesToKeep(int stone) => StonesFor(stone);

    /// <summary>Whether there are enough stones; if not, the player is told.</summary>
    protected abstract bool IsEnough(int amount, int need);

    /// <summary>Lays stones beside the anvil.</summary>
    public override void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas)
    {
        var need = StonesFor(itemIndex);
        if (!IsEnough(AmountOf(itemIndex), need)) return;
        needMaterialCount = need;
        ScrollView_Material?.OnCurrSelectItem(cellIndex);
        ShowMaterial(itemIndex, inventorySlot, atlas);
        GiveBack();
        Reserve(itemIndex, need);
        SetPacketMaterialList(itemIndex, need);
        (currMaterialIndex, materialIconAtlas) = (itemIndex, atlas);
        if (inventorySlot != None) AvatarInfo_Inven_Material_Index = inventorySlot;
        CheckActiveEnhanceBtn();
    }

    void GiveBack()
    {
        if (prevMaterialIndex != None) ChangeAmount(prevMaterialIndex, prevMaterialCount);
        prevMaterialIndex = None;
    }

    void Reserve(int stone, int count)
    {
        ChangeAmount(stone, -count);
        (prevMaterialIndex, prevMaterialCount) = (stone, count);
        ScrollView_Material?.ReFreshScrollView();
    }

    /// <summary>Makes a new list, which shows all stones again.</summary>
    protected override void List(int type, int except = None)
    {
        prevMaterialIndex = None;
        base.List(type, except);
    }

    /// <summary>
    /// Fills the request's slots: each is named once for every stone that is taken from it, the smallest stack first. 0 stands for none.
    /// </summary>
    void SetPacketMaterialList(int stone, int need)
    {
        packet_InvenIndex_Material_List.Clear();
        foreach (var stack in StacksOf(stone).OrderBy(static stack => stack.Amount))
            for (var i = 0; i < stack.Amount && packet_InvenIndex_Material_List.Count < need; i++)
                packet_InvenIndex_Material_List.Add(stack.invenItemSlotIndex_Material);
        if (packet_InvenIndex_Material_List.Count < need) packet_InvenIndex_Material_List.Clear();
        else while (packet_InvenIndex_Material_List.Count < packetMaterialCount) packet_InvenIndex_Material_List.Add(0);
    }

    protected ReadOnlySpan<int> Named => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(packet_InvenIndex_Material_List);

    protected override bool HasMaterial()
    {
        if (packet_InvenIndex_Material_List.Count < packetMaterialCount) return false;
        foreach (var (slot, count) in packet_InvenIndex_Material_List.Take(needMaterialCount).CountBy(static slot => slot))
            if (UtilitySetting.GET_SELECT_ITEM_FACTOR(slot, isEquip: false) is var stack
                && (stack.mIndex != currMaterialIndex || stack.mDuplication < count))
                return false;
        return true;
    }

    protected override void ReleaseMaterial()
    {
        base.ReleaseMaterial();
        packet_InvenIndex_Material_List.Clear();
    }

    protected override void KeepMaterial()
    {
        if (currMaterialIndex == None) return;
        var need = StonesToKeep(currMaterialIndex);
        if (need < 0 || AmountOf(currMaterialIndex) < need)
        {
            ReleaseMaterial();
            return;
        }
        needMaterialCount = need;
        Reserve(currMaterialIndex, need);
        SetPacketMaterialList(currMaterialIndex, need);
        AvatarInfo_Inven_Material_Index = packet_InvenIndex_Material_List[0];
        ScrollView_Material?.OnCurrSelectItem(ScrollView_Material.RowOf(currMaterialIndex));
    }

    protected override void ShowPrice() => UtilitySetting.SET_LABEL_FIXCOLOR(NeedMaterialCount, $"x{needMaterialCount}");
}
