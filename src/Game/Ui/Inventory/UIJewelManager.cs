/*
 * Lets the player work on the sockets of one thing, worn or carried. SelectItem remembers its
 * place and table index and draws it; selectSlot then marks a socket and lists the jewels of its
 * kind, and OnClick_Jewel shows the touched one with a preview. JewelInstall and Extract check the
 * wish and ask the server, but do not change the thing themselves. The new state is drawn when the
 * answer comes as a message, in refresh_Info for jewels and in refresh_PetJewelInfo for a pet's
 * orb. Methods read the thing afresh through Get_SelectedItem, because its slot may change in
 * between.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Sets jewels into a thing and takes them out again, and gives the pet its orb. The player chooses a socket, then a jewel that fits, and
/// reads what the thing would be with it.
/// </summary>
public sealed partial class UIJewelManager : UIObj
{
    /// <summary>
    /// None and NoJewels have the same value but different uses: one is a slot or socket that is
    /// not chosen, the other a kind of jewel for the list.
    /// </summary>
    const int None = -1, NoJewels = -1, SleepingOrb = 2078, WeaponPart = 9;

    public Label? equipItemNameLb;
    public Sprite? equipItemSpr, equipItemGradeSpr;
    public SceneObject? isEquipObj;
    public UIJewelInfo? jewelInfo;
    public Label? lb_NeedSelectSlot, scrollViewTitle;
    public UIJewelScrollView? jewelScrollView;

    /// <summary>The sockets of things, and the one of a pet.</summary>
    public UIJewelSlotInfo?[] jewelSlotInfo = [], petJewelSlotInfo = [];

    /// <summary>The text about a weapon whose jewels make an art stronger.</summary>
    public SceneObject? specialOptionObj;

    public Label? specialOptionLabel;
    public Label?[] Lb_OptionName = [], Lb_OptionValue = [];
    public UIJewelAfterInfo? nextInfo;
    public SceneObject? petJewelEquipEffect;

    /// <summary>
    /// The first is the socket that the next jewel is meant for. The second is the one that a
    /// request is emptying, kept until the answer comes.
    /// </summary>
    int selectedItemJewelSlot = None, extractJewelSlot = None;
    /// <summary>
    /// isSpriteChage tells whether the last ShowItem changed the icon; ShowPetJewelEffect depends
    /// on it.
    /// </summary>
    bool isEquipItem, isSpriteChage;
    int selectSlotIndex, selectItemIndex;
    /// <summary>
    /// The jewel touched last. JewelInstall compares both values with the bag, to notice that the
    /// slot holds something else by now.
    /// </summary>
    int selectJewelInvenIndex = None, selectJewelTableIndex;
    Routine? petJewelEffectCoroutine;

    /// <summary>The thing that is worked on; an empty one if its slot holds something else by now.</summary>
    public ITEM_FACTOR Get_SelectedItem() =>
        GET_SELECT_ITEM_FACTOR(selectSlotIndex, isEquipItem) is var item && item.mIndex == selectItemIndex ? item
            : GET_SELECT_ITEM_FACTOR(None, false);

    public int Get_SelectedJewelSlot() => selectedItemJewelSlot;

    bool IsPet => CHECK_CAN_PET_JEWEL_INSTALL(selectItemIndex);

    UIJewelSlotInfo?[] targetJewelSlotInfo => IsPet ? petJewelSlotInfo : jewelSlotInfo;

    int jewelLimit => GET_JEWEL_INSTALL_LIMIT(selectItemIndex);

    /// <summary>
    /// A thing takes two kinds in turn: sockets 0, 2 and 4 the first, 1 and 3 the second.
    /// SelectItem colours the rows by the same rule, so both must change together.
    /// </summary>
    int KindFor(int socket) => GET_REQUIRE_JEWEL_TYPE(selectItemIndex)[socket % 2];

    /// <summary>The place of the thing, as requests say it: worn or carried, and -1 for the other one.</summary>
    (int Worn, int Carried) Place => isEquipItem ? (selectSlotIndex, None) : (None, selectSlotIndex);

    public void Initialize()
    {
        jewelScrollView?.Initialize();
        jewelInfo?.Initialize();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MELT_ITEM, refresh_Info);
        Listen(BCMsgID.UI_PET_JEWEL, refresh_PetJewelInfo);
    }

    public override void ActivateUI() => Object.Show();

    public override void DeActivateUI() => OnClose();

    public void OnClose()
    {
        StopPetJewelEffect();
        Object.Hide();
    }

    public void OnClickClose()
    {
        Global.Click();
        OnClose();
    }

    // ---- the thing ----

    public void SelectItem(bool isEquip, int slotIndex)
    {
        (isEquipItem, selectSlotIndex, selectItemIndex) = (isEquip, slotIndex, GET_SELECT_ITEM_FACTOR(slotIndex, isEquip).mIndex);
        jewelInfo?.OnClick_Close();
        // An answer to an earlier extraction that comes after this lists no jewels, instead of
        // those for a socket of the former thing.
        extractJewelSlot = None;
        MarkSocket(None);
        ShowItem();
        ListJewels(NoJewels);
        // Both sets are hidden, since the former thing may have used the other one and ShowSockets
        // touches only the set of the present thing.
        foreach (var row in jewelSlotInfo.Concat(petJewelSlotInfo)) SET_ACTIVE_GAMEOBJECT(false, row);
        var colors = GET_REQUIRE_JEWEL_COLOR(selectItemIndex);
        for (var i = 0; i < targetJewelSlotInfo.Length; i++) targetJewelSlotInfo[i]?.RequireJewel(colors[i % 2]);
        ShowSockets(isNew: true);
        // A pet's socket needs no choice by the player. This comes last, because it replaces the
        // empty list made above with the orbs.
        if (IsPet) selectSlot(0);
    }

    void ShowItem()
    {
        var item = Get_SelectedItem();
        SET_LABEL_FIXCOLOR(equipItemNameLb, Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        // Must be read before ShowIcon overwrites it, or no change of the icon would be noticed.
        var before = equipItemSpr?.SpriteName;
        ShowIcon(equipItemSpr, Tables.GetItemAtlas(item.mIndex), item);
        isSpriteChage = equipItemSpr?.SpriteName != before;
        if (equipItemGradeSpr.Exists()) equipItemGradeSpr.SpriteName = GetItemGradeBGName(item.mIndex);
        SET_ACTIVE_GAMEOBJECT(isEquipItem, isEquipObj);
        JewelStats.Show(Lb_OptionName, Lb_OptionValue, item);
        SetSpecialOptionUI();
    }

    public void SetSpecialOptionUI()
    {
        const int highestGrade = 4;
        var item = Get_SelectedItem();
        // Only the sockets that the thing may use are searched; what stands beyond jewelLimit does
        // not count.
        var isSpecial = PartOf(item.mIndex) == WeaponPart
            && Array.Exists(item.mSocketInfo[..jewelLimit], static jewel => Tables.GET_SOCKETSKILL_WITH_ITEM_DATA(jewel) > 0);
        SET_ACTIVE_GAMEOBJECT(isSpecial, specialOptionObj);
        if (isSpecial) SET_LABEL_FIXCOLOR(specialOptionLabel, VynStringTable.Get(GetItemGrade(item.mIndex) == highestGrade ? 100639 : 100638));
    }

    /// <param name="isNew">Another thing: its clasps are closed already.</param>
    void ShowSockets(bool isNew)
    {
        var item = Get_SelectedItem();
        for (var i = 0; i < targetJewelSlotInfo.Length; i++)
        {
            // With a limit of 3 and five rows, rows 0 to 2 are shown and 3 and 4 hidden.
            SET_ACTIVE_GAMEOBJECT(i < jewelLimit, targetJewelSlotInfo[i]);
            if (i >= jewelLimit || targetJewelSlotInfo[i] is not { } row) continue;
            var jewel = item.mSocketInfo[i];
            var ability = IsPet ? JewelStats.OfOrb(item.mIndex, jewel) : JewelStats.OfJewel(jewel);
            if (isNew) row.setBasicInfo(i, jewel, ability);
            else row.JewelInfo(jewel, ability);
        }
    }

    // ---- choosing ----

    /// <summary>Chooses a socket, whose number is in the row's name.</summary>
    public void OnClick_JewelSlot(SceneObject row)
    {
        // The lowest digit found wins, so a row's name may hold only one of 0 to 4: a name with
        // both 1 and 3 would choose socket 1.
        for (var socket = 0; socket < 5; socket++)
            if (row.Name.Contains((char)('0' + socket)))
            {
                if (CanChoose(socket)) Global.Click();
                selectSlot(socket);
                return;
            }
    }

    /// <summary>Chooses a socket. What fills it has to be taken out first, but for a pet's orb.</summary>
    void selectSlot(int socket)
    {
        if (!CanChoose(socket)) return;
        MarkSocket(socket);
        ListJewels(KindFor(socket));
        // Only a pet comes here with a full socket, and then the jewel's panel stays as it is.
        if (Get_SelectedItem().mSocketInfo[socket] == 0) jewelInfo?.OnClick_Close();
    }

    bool CanChoose(int socket) => IsPet || Get_SelectedItem().mSocketInfo[socket] == 0;

    void MarkSocket(int socket)
    {
        // The field is set only here, together with the rows' marks, so that both agree. None
        // matches no row and so clears them all.
        selectedItemJewelSlot = socket;
        for (var i = 0; i < targetJewelSlotInfo.Length; i++) targetJewelSlotInfo[i]?.SelectObj(i == socket);
    }

    void ListJewels(int kind)
    {
        SET_LABEL_FIXCOLOR(scrollViewTitle, VynStringTable.Get(10771));
        jewelScrollView?.SetSelectJewelType(kind);
        // The list must have its kind before it is counted. A missing list counts as empty, too.
        var isEmpty = jewelScrollView?.GetListCount() is not > 0;
        var hasFree = Get_SelectedItem().mSocketInfo.AsSpan(0, jewelLimit).Contains(0);
        // With a limit of 3, sockets 5, 0, 7, 0, 0 ask the player to choose one; 5, 6, 7, 0, 0 say
        // that none is free, since the last two do not count.
        SET_LABEL_FIXCOLOR(lb_NeedSelectSlot, VynStringTable.Get(
            IsPet ? 12181                                                // no orb
            : kind != NoJewels ? 603412                                  // no jewel fits
            : hasFree ? 10773                                            // choose a socket
            : 10772));                                                   // none is free
        SET_ACTIVE_GAMEOBJECT(isEmpty, lb_NeedSelectSlot);
    }

    public void OnClick_Jewel(int invenSlotIndex, int tableIndex, int scrollIndex)
    {
        (selectJewelInvenIndex, selectJewelTableIndex) = (invenSlotIndex, tableIndex);
        jewelInfo?.OnSelect_Jewel(tableIndex, invenSlotIndex);
        // No preview for the sleeping orb, for a rough jewel or while no socket is chosen; one
        // left from the jewel before is hidden.
        if (tableIndex == SleepingOrb || selectedItemJewelSlot == None || UIJewelInfo.IsRough(tableIndex)) Set_CloseJewelInfo();
        else nextInfo?.Set_AfterJewelEquipInfo(Get_SelectedItem(), tableIndex);
    }

    public void Set_CloseJewelInfo() => SET_ACTIVE_GAMEOBJECT(false, nextInfo);

    // ---- setting in and taking out ----

    /// <returns>Whether the server was asked.</returns>
    public bool JewelInstall(int installSlotIndex, int jewelInvenSlotIndex)
    {
        // The socket number must not be negative, as it is used as an index below. Each check that
        // fails tells the player why and sends nothing.
        var (item, jewel) = (Get_SelectedItem(), GET_SELECT_ITEM_FACTOR(jewelInvenSlotIndex, isEquip: false).mIndex);
        if (item.mIndex == 0 || jewelInvenSlotIndex == selectJewelInvenIndex && jewel != selectJewelTableIndex)
            return Refuse(603413);      // it is no longer there
        if (!IsPet && item.mSocketInfo[installSlotIndex] != 0) return Refuse(10776);                 // the socket is taken
        if (Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(jewel) != KindFor(installSlotIndex)) return Refuse(10777);          // it does not fit
        // An orb goes only into a pet that is worn; for a carried one this gives false without a
        // request. The socket stays marked, unlike after a jewel.
        if (Check_CanPetJewelEquipableItem(jewel)) return isEquipItem && Network.T_PET_ITEM_EQUIP(None, jewelInvenSlotIndex, 0, true);
        if (!Network.T_ITEM_MELT(Place.Worn, Place.Carried, jewelInvenSlotIndex)) return false;
        // The next jewel needs a new choice of socket: until then OnSelect_Jewel finds -1 and
        // closes its panel.
        MarkSocket(None);
        return true;
    }

    static bool Refuse([TextId] int reason)
    {
        Global.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.White);
        return false;
    }

    public void OnClick_JewelExtract(int extractSlot)
    {
        Global.Click();
        // An orb is taken out without a question, while a jewel costs something and has to be
        // confirmed. An empty socket does nothing.
        if (IsPet) Extract(extractSlot);
        else if (Get_SelectedItem().mSocketInfo[extractSlot] is not 0 and var jewel)
            UIController.Instance?.SetActive_ConfirmPopup(VynStringTable.Get(10774), VynStringTable.Get(10775, JEWEL_EXTRACT_COST), "", () =>
            {
                // The thing may have changed while the question was open, so the jewel must still
                // be the one that the player was asked about.
                if (Get_SelectedItem().mSocketInfo[extractSlot] == jewel) Extract(extractSlot);
                else UIController.Instance?.ClearPopup();
            }, static () => UIController.Instance?.ClearPopup());
    }

    void Extract(int socket)
    {
        var jewel = Get_SelectedItem().mSocketInfo[socket];
        var isOrb = Check_CanPetJewelEquipableItem(jewel);
        // Only a jewel has a price; an orb skips this check.
        if (!isOrb && !Check_HaveCash(JEWEL_EXTRACT_COST))
        {
            Refuse(10633);                                               // not enough gold
            return;
        }
        UIController.Instance?.ClearPopup();
        // What is taken out goes to the bag, so there must be room for one before the server is
        // asked.
        if (Get_InventoryEmptySlotIndex(jewel, 1) < 0) Refuse(10301);    // the bag is full
        else if (isOrb ? Network.T_PET_ITEM_EQUIP(None, 0, 0, false) : Network.T_SOCKET_EXTRACT(Place.Worn, Place.Carried, socket))
        {
            // Remembered only if the request went out, so that refresh_Info can list what fits the
            // emptied socket.
            extractJewelSlot = socket;
            MarkSocket(socket);
        }
    }

    // ---- answers ----

    /// <summary>Called when a jewel went in or out, or could not. Where one was taken out, the player may choose another.</summary>
    void refresh_Info(int result)
    {
        // The result is not looked at: everything is drawn from the present data, so after a
        // failure the same sockets appear again.
        ShowItem();
        ShowSockets(isNew: false);
        // The socket is read here before it is cleared below. After an extraction from socket 1
        // the list shows the second kind, and the socket is still marked by Extract.
        ListJewels(extractJewelSlot == None ? NoJewels : KindFor(extractJewelSlot));
        extractJewelSlot = None;
        TellEquipment();
    }

    void refresh_PetJewelInfo(int change)
    {
        // Read before SelectItem, which fills the row with the new orb; Turn needs the one from
        // before. Without a row it is 0.
        var former = petJewelSlotInfo.ElementAtOrDefault(0)?.CurrentJewel ?? 0;
        SelectItem(isEquipItem, selectSlotIndex);
        petJewelSlotInfo.ElementAtOrDefault(0)?.Turn(former);
        ShowPetJewelEffect();
        TellEquipment();
    }

    void TellEquipment()
    {
        if (isEquipItem) BroadCastMessenger.Broadcast(BCMsgID.UI_EQUIPMENT_UPDATE);
    }

    /// <summary>Shows that a grown pet takes on its final form with an orb.</summary>
    void ShowPetJewelEffect()
    {
        var pet = Get_SelectedItem();
        // SelectItem must have run just before, as it sets isSpriteChage. The pet's experience has
        // to be exactly the maximum, and the icon must exist, because the effect is attached to
        // it.
        if (!isSpriteChage || !IsPet || pet.mExperience != Tables.GetMaxPetExperience(pet.mIndex) || equipItemSpr is null) return;
        // A routine still waiting from the last time would otherwise hide the new effect too
        // early.
        StopPetJewelEffect();
        // Made at the first need and then reused. If loading fails, the field stays null and the
        // next time tries again.
        if (petJewelEquipEffect is null && AssetLoad.CreateCommonNameEffect("FX_UI_Pet_equipment_OnOff") is { } made)
            VynGlue.AttachChild(petJewelEquipEffect = made, equipItemSpr.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
        petJewelEffectCoroutine = StartRoutine(Shine());
    }

    IEnumerator<Wait> Shine()
    {
        // The motions are rewound before the effect is shown, since it is reused and would
        // otherwise start where it ended.
        foreach (var motion in petJewelEquipEffect?.GetAllBelow<Tween>() ?? [])
        {
            motion.ResetToBeginning();
            motion.PlayForward();
        }
        petJewelEquipEffect?.Show();
        yield return Wait.Seconds(1);
        petJewelEquipEffect?.Hide();
        petJewelEffectCoroutine = null;
    }

    void StopPetJewelEffect()
    {
        // Stopping the routine alone would skip its last steps, so the field is cleared and the
        // effect hidden here as well.
        StopRoutine(petJewelEffectCoroutine);
        petJewelEffectCoroutine = null;
        petJewelEquipEffect?.Hide();
    }
}
