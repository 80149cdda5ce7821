using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the smith's panels have in common: a thing on the anvil, material beside it, the price, the blow of the hammer and what came of it.
/// From the request until the player has seen the result, nothing else can be pressed.
/// </summary>
public abstract class AnvilPanel : UIObjContents
{
    protected const int None = -1;
    const float Patience = 5;                    // seconds
    const int Press = 3, Hammer = 402;           // sounds

    public UICharacterEnhanceScrollView? ScrollView_Material;
    public UIEquipmentInfo_new? CurrSelectItemInfo;
    public Sprite? BodyIcon, BodyGeadeEdge, MaterialIcon, MaterialGeadeEdge, ShopIcon;
    public Label? EquipmentLabel, ImproveLabel, NeedLevel, EnhanceCostLabel;
    public SceneObject? EnhanceButton, ExitButton;

    /// <summary>The object that covers everything while the smith works.</summary>
    public SceneObject? BlockObj;

    /// <summary>The text that says that the character has nothing to use here, and where there is some.</summary>
    public Label? NoMaterial;

    public UIInven_EffectEnhance? EnhanceResult;

    /// <summary>Sprites that the clip of the blow moves.</summary>
    public Sprite? ResultItemIcon, WhiteBg;

    protected int currMaterialIndex = None;
    protected int AvatarInfo_Inven_Equip_Index = None;           // where the thing is worn, or where it lies
    protected int AvatarInfo_Inven_Material_Index = None;
    protected bool currIsEquip, isSubWeapon;
    protected int currCost;
    protected ITEM_FACTOR tempEquipInfo;                         // the thing as it was when it was chosen, or after the last blow
    protected Atlas? equipIconAtlas, materialIconAtlas;

    bool isAsked, isBusy;
    double askedAt;

    /// <summary>
    /// Whether the smith works, from the request until the player sees what he has paid for. He need not wait for a server that keeps silent.
    /// </summary>
    public bool IsWorking => isBusy && EnhanceResult is not { Object.IsActive: true } && !(isAsked && Clock.Time > askedAt + Patience);

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CLOSE_EHANCE_RESULT, CloseReseut);
        CloseReseut();
        if (Object.IsActive) EnhanceResult?.CloseResult();
    }

    /// <summary>Ends the work, as whatever the smith still does, nobody watches.</summary>
    protected override void Disabled()
    {
        StopRoutines();
        isAsked = isBusy = false;
    }

    // ---- the thing ----

    /// <summary>Lays something on the anvil that the character wears or carries.</summary>
    /// <param name="slot">Where it is worn, or where it lies.</param>
    public void OnSelectInvenItem(int currSelectItemIndex, int slot, Atlas? atlas, bool isEquip) => Lay(slot, atlas, isEquip, isSecondWeapon: false);

    public void OnSelectInvenItem_Sub(Atlas? atlas) => Lay(EquipSlot.SecondWeapon, atlas, isEquip: true, isSecondWeapon: true);

    void Lay(int slot, Atlas? atlas, bool isEquip, bool isSecondWeapon)
    {
        (AvatarInfo_Inven_Equip_Index, equipIconAtlas, currIsEquip, isSubWeapon) = (slot, atlas, isEquip, isSecondWeapon);
        tempEquipInfo = Present.Kept();
        ListMaterial(isFirst: true);
        OnClickEquipIcon();
        SetBodyIcon();
        CheckActiveEnhanceBtn();
    }

    /// <summary>The thing as the server last described it.</summary>
    protected ITEM_FACTOR Present => GET_SELECT_ITEM_FACTOR(AvatarInfo_Inven_Equip_Index, currIsEquip);

    /// <summary>Lists anew what can be used for the thing.</summary>
    /// <param name="isFirst">The thing was just laid down.</param>
    protected abstract void ListMaterial(bool isFirst);

    /// <param name="type">What is listed.</param>
    /// <param name="except">A slot that is left out.</param>
    protected virtual void List(int type, int except = None)
    {
        ScrollView_Material?.OnCurrSelectItem(None);
        ScrollView_Material?.Reset(type, except);
        SET_ACTIVE_GAMEOBJECT(ScrollView_Material?.OnGetItemCount() == 0, NoMaterial);
    }

    protected virtual void SetBodyIcon()
    {
        var item = Present;
        ShowIcon(BodyIcon, equipIconAtlas, item);
        ShowIcon(ResultItemIcon, equipIconAtlas, item);
        BodyIcon?.Object.Show();
        ShowGrade(BodyGeadeEdge, item);
        SET_LABEL_FIXCOLOR(EquipmentLabel, VynStringTable.Get(100175));              // worn
        SET_ACTIVE_GAMEOBJECT(currIsEquip, EquipmentLabel);
        ShowImprovement(ImproveLabel, item.mImprove * EHANCE_MULTIPLE_VALUE);
        SET_LABEL_FIXCOLOR(NeedLevel, LevelText(LevelOf(item.mIndex)));
        SET_ACTIVE_GAMEOBJECT(getShopIcon(item.mIndex), ShopIcon);
    }

    /// <summary>The text of the level that wearing a thing takes.</summary>
    protected virtual string LevelText(int level) =>
        level > 112 ? GET_LEVEL_STRING(level) : Format.Text(VynStringTable.Get(10422), level);

    public static bool getShopIcon(int itemIndex) => IsSoldInShops(itemIndex);

    public void OnClickEquipIcon()
    {
        if (AvatarInfo_Inven_Equip_Index == None) return;
        var (worn, carried) = currIsEquip ? (AvatarInfo_Inven_Equip_Index, None) : (None, AvatarInfo_Inven_Equip_Index);
        CurrSelectItemInfo?.SetActivate(true, currIsEquip ? 0 : 1, worn, carried, equipIconAtlas, isSubWeapon);
    }

    // ---- the material ----

    public abstract void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas);

    public virtual void OnClickMaterialIcon()
    {
        if (currMaterialIndex != None) ShowMaterial(currMaterialIndex, AvatarInfo_Inven_Material_Index, materialIconAtlas);
    }

    protected void ShowMaterial(int item, int slot, Atlas? atlas)
    {
        CurrSelectItemInfo?.SetActivate(true, 1, None, slot, atlas, false);
        SetMaterialIcon(item, atlas);
    }

    protected virtual void SetMaterialIcon(int item, Atlas? atlas)
    {
        ShowIcon(MaterialIcon, atlas, Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(item));
        MaterialIcon?.Object.Show();
        if (MaterialGeadeEdge.Exists()) MaterialGeadeEdge.SpriteName = GET_ITEM_GRADE_BG(item);
        MaterialGeadeEdge?.Object.Show();
    }

    /// <summary>Takes all material away from beside the anvil.</summary>
    protected virtual void ReleaseMaterial()
    {
        currMaterialIndex = AvatarInfo_Inven_Material_Index = None;
        MaterialIcon?.Object.Hide();
        MaterialGeadeEdge?.Object.Hide();
    }

    protected void Clear()
    {
        CurrSelectItemInfo?.Reset();
        BodyIcon?.Object.Hide();
        SET_ACTIVE_GAMEOBJECT(false, EquipmentLabel);
        SET_ACTIVE_GAMEOBJECT(false, ImproveLabel);
        EnhanceResult?.Object.Hide();
        currIsEquip = isSubWeapon = false;
        AvatarInfo_Inven_Equip_Index = None;
        ReleaseMaterial();
        CheckActiveEnhanceBtn();
    }

    // ---- the work ----

    /// <summary>Shows what the next blow costs, once there is something to use for it.</summary>
    public void CheckActiveEnhanceBtn()
    {
        EnhanceButton?.IsActive = currMaterialIndex >= 0;
        if (currMaterialIndex < 0) return;
        currCost = Cost();
        SET_LABEL_FIXCOLOR(EnhanceCostLabel, Format.Text("{0:n0}", currCost));
        ShowPrice();
    }

    protected abstract int Cost();

    protected virtual void ShowPrice() { }

    protected static bool Refuse([TextId] int reason)
    {
        Global.Refuse(reason);
        return false;
    }

    /// <summary>Asks the server, if everything still lies where it was chosen. Otherwise the player chooses again.</summary>
    protected void Ask()
    {
        if (isBusy) return;
        Global.PLAY_UI_EFFECT_SOUND(Press);
        if (AvatarInfo_Inven_Equip_Index == None || Present.mIndex != tempEquipInfo.mIndex) Refuse(10420);           // nothing is chosen
        else if (currMaterialIndex == None || !HasMaterial())
        {
            ReleaseMaterial();
            ListMaterial(isFirst: false);
            CheckActiveEnhanceBtn();
            Refuse(10421);                                                                                           // no material
        }
        else if (currIsEquip ? Send(AvatarInfo_Inven_Equip_Index, None) : Send(None, AvatarInfo_Inven_Equip_Index)) SetBusy(true);
    }

    protected abstract bool HasMaterial();

    protected abstract bool Send(int equipSlot, int inventorySlot);

    protected void SetBusy(bool isBusy)
    {
        this.isBusy = isAsked = isBusy;
        askedAt = Clock.Time;
        ExitButton?.IsActive = !isBusy;
        BlockObj?.IsActive = isBusy;
    }

    /// <summary>
    /// Whether the server's answer is to what the player has asked here. If not, he may have asked, left and come back: then the thing is not
    /// what it was when he laid it down, nor is the price.
    /// </summary>
    protected bool TakeAnswer()
    {
        var isMeant = isAsked;
        isAsked = false;
        if (isMeant || isBusy || AvatarInfo_Inven_Equip_Index == None) return isMeant;
        tempEquipInfo = Present.Kept();
        ShowAnew();
        CheckActiveEnhanceBtn();
        return false;
    }

    /// <summary>Takes the server's answer: below 2 the work has succeeded.</summary>
    protected void OnAnswer(int result)
    {
        if (TakeAnswer()) Strike(isSuccess: result < 2);
    }

    protected void Strike(bool isSuccess)
    {
        StopRoutines();
        StartRoutine(Direction_Result(isSuccess));
    }

    IEnumerator<Wait> Direction_Result(bool isSuccess)
    {
        Play("UIEnhanceAnim");
        Global.PLAY_UI_EFFECT_SOUND(Hammer);
        yield return Wait.Seconds(Object.Get<ClipPlayer>()?.LengthOf("UIEnhanceAnim") ?? 0);
        if (EnhanceResult is { } result) tempEquipInfo = Tell(result, isSuccess);
        yield return Wait.Frame;
        WhiteBg?.Color = Color.FromBytes(248, 249, 231, 1);
        ResultItemIcon?.Color = Color.White;
        EnhanceResult?.Object.Show();
        ShowAnew();
    }

    /// <summary>Shows the thing as it is by now, with the same material beside it.</summary>
    void ShowAnew()
    {
        ListMaterial(isFirst: false);
        SetBodyIcon();
        KeepMaterial();
        OnClickEquipIcon();
    }

    /// <summary>Fills the result.</summary>
    /// <returns>The thing as it is now.</returns>
    protected abstract ITEM_FACTOR Tell(UIInven_EffectEnhance result, bool isSuccess);

    /// <summary>Chooses the same material again after the blow, as long as it lasts.</summary>
    protected abstract void KeepMaterial();

    /// <summary>Closes the result, as the player has seen it or begins anew.</summary>
    public virtual void CloseReseut()
    {
        Play("UIEnhanceResetAnim");
        CheckActiveEnhanceBtn();
        SetBusy(false);
    }

    void Play(string clip)
    {
        if (Object.Get<ClipPlayer>() is not { } player) return;
        player.Stop();
        player.Play(clip);
    }

    public void OnClickExit()
    {
        Global.Click();
        Clear();
        ListMaterial(isFirst: false);
        BroadCastMessenger.Broadcast(BCMsgID.UI_INVEN_EQUIP_SLOT_INFO_REFRESH);
        Object.Hide();
    }
}
