/*
 * Sends the request to cut one jewel, then plays the work and its outcome when the server answers.
 * Init clears the last round and ActivateUI fills the screen from a bag slot, in that order.
 * OnClick_Melt checks the conditions and sends; the two Set_Result overloads record success or
 * breakage and start the matching routine, while OnAnswered frees the screen if neither came.
 * isMelting and meltResult carry the state: false with None is idle, true with None is waiting,
 * and a set result lasts until the player closes it and Restart begins again or ends.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Cuts a jewel finer, or breaks it. While the player has more of the kind that he began with, and a hammer, he can go on.
/// </summary>
public sealed class UIJewelMelt : Component
{
    public enum eMeltResult : byte { Success, Fail, None = 127 }

    /// <summary>
    /// Broken is the result number that reports a broken jewel. None (-1) marks an unset slot or
    /// item and is also the first argument of the request.
    /// </summary>
    const int None = -1, Broken = 4, Click = 3;
    const int SoundOfWork = 425, SoundOfSuccess = 426, SoundOfFailure = 427;
    const string Work = "UI_Jewelry", Success = "UI_Jewelry_success", Failure = "UI_Jewelry_fail";

    /// <summary>The clips of the three scenes: the work, and how it may end.</summary>
    public ClipPlayer? animMelt, animMeltSuccess, animMeltFail;

    public Sprite? sprJewel, sprJewelSlot;
    public Label? lbMeltCost, lbJewelAmount, lbStoneAmount;
    public Sprite? sprJewelSuccess, sprJewelSuccessSlot;
    public Label? LbjewelSuccessLvFrom, LbjewelSuccessLvTo, LbSpecialOption;
    public Sprite? sprJewelFail;

    /// <summary>Sprites of words, in the player's language.</summary>
    public Sprite?[] sprFont = [];

    /// <summary>
    /// Stays true from the request until Restart, not just until the clips end, so Close does
    /// nothing while an outcome is on screen.
    /// </summary>
    bool isMelting;
    int jewelItemIndex = None, jewelInvenSlotIndex = None, handWorkWaterIndex = None;
    eMeltResult meltResult = eMeltResult.None;

    protected override void Enabled()
    {
        // Both overloads listen to the same message; the casts choose which is registered. The one
        // with an ITEM_FACTOR handles a cut jewel, the one with a lone number a broken jewel.
        Listen(BCMsgID.SERVER_R_JEWEL_LEVELUP_RESULT, (Action<int, ITEM_FACTOR>)Set_Result);
        Listen(BCMsgID.SERVER_R_JEWEL_LEVELUP_RESULT, (Action<int>)Set_Result);
        Listen(BCMsgID.UI_UPDOWN_ITEM, OnAnswered);
        Listen(BCMsgID.UI_DEAD, DeActivateUI);
    }

    /// <summary>
    /// Leaves isMelting and jewelItemIndex alone; ActivateUI sets those. Without this reset an old
    /// meltResult would make OnClick_Melt return at once.
    /// </summary>
    public void Init()
    {
        Rewind(animMelt, Work);
        Rewind(animMeltSuccess, Success);
        Rewind(animMeltFail, Failure);
        ShowScene(animMelt);
        foreach (var word in sprFont)
            if (word.Exists()) word!.Atlas = Tables.GetTextAtlas();
        (jewelInvenSlotIndex, handWorkWaterIndex, meltResult) = (None, None, eMeltResult.None);
    }

    /// <summary>
    /// Stops the player and sets the clip's time to 0. A missing player or clip is passed over.
    /// </summary>
    static void Rewind(ClipPlayer? player, string clip)
    {
        player?.Stop();
        if (player?[clip] is { } state) state.Time = 0;
    }

    void ShowScene(ClipPlayer? shown)
    {
        foreach (var scene in (ReadOnlySpan<ClipPlayer?>)[animMelt, animMeltSuccess, animMeltFail]) SET_ACTIVE_GAMEOBJECT(scene == shown, scene);
    }

    /// <summary>
    /// Expects a valid index into the bag, since it reads the slot directly. The item found there
    /// is kept, so that OnClick_Melt can tell whether the slot has changed since.
    /// </summary>
    public void ActivateUI(int jewelSlotIndex)
    {
        isMelting = false;
        (jewelInvenSlotIndex, jewelItemIndex) = (jewelSlotIndex, CurrentAvatar.mInventoryInfo[jewelSlotIndex].mIndex);
        ShowJewel(sprJewel, sprJewelSlot, jewelItemIndex);
        SET_LABEL_FIXCOLOR(lbMeltCost, Format.Text("{0:n0}", JEWEL_MELT_COST));
        SET_LABEL_FIXCOLOR(lbJewelAmount, $"{Get_inventoryItemTotalAmount(jewelItemIndex)}");
        // Adds up the same two items that FindHammer looks for, so 3 of one and 2 of the other
        // show as 5.
        SET_LABEL_FIXCOLOR(lbStoneAmount, $"{Get_inventoryItemTotalAmount(1052) + Get_inventoryItemTotalAmount(1053)}");
        // Must follow the assignment of jewelItemIndex, because Get_DustColor picks the colour by
        // that jewel's kind.
        if (sprJewelFail.Exists()) sprJewelFail.Color = Get_DustColor();
        Object.Show();
    }

    static void ShowJewel(Sprite? icon, Sprite? frame, int jewel)
    {
        ShowIcon(icon, Tables.GetItemAtlas(jewel), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(jewel));
        if (frame.Exists()) frame.SpriteName = GetItemGradeBGName(jewel);
    }

    /// <summary>The colour of what is left of a broken jewel.</summary>
    public Color Get_DustColor() => (int)KindOf(jewelItemIndex) switch
    {
        32 => Color.FromBytes(255, 70, 55),
        33 => Color.FromBytes(61, 137, 216),
        34 => Color.FromBytes(196, 216, 73),
        35 => Color.FromBytes(255, 184, 68),
        36 => Color.FromBytes(169, 171, 191),
        37 => Color.FromBytes(255, 119, 60),
        38 => Color.FromBytes(85, 204, 191),
        39 => Color.FromBytes(158, 97, 200),
        _ => Color.White,
    };

    /// <summary>
    /// A negative result means that neither item is in the bag.
    /// </summary>
    static int FindHammer() => Get_InventoryInfoSlotIndex([1053, 1052]);

    /// <summary>
    /// The checks run in order and the first that fails shows its message. The hammer's slot is
    /// looked up last, as part of its own condition, so it is fresh when the request is sent.
    /// </summary>
    public void OnClick_Melt()
    {
        // Bars a second request while one is pending, and after an outcome until Init has cleared
        // meltResult.
        if (isMelting || meltResult != eMeltResult.None) return;
        if (CurrentAvatar.mInventorySilverMoney < JEWEL_MELT_COST) Global.Refuse(10782);                             // not enough silver
        else if (CurrentAvatar.mInventoryInfo[jewelInvenSlotIndex].mIndex != jewelItemIndex) Global.Refuse(603413);          // it is no longer there
        else if (!HasRoomForFinerJewel(jewelInvenSlotIndex)) Global.Refuse(10783);                                   // no room
        else if ((handWorkWaterIndex = FindHammer()) < 0) Global.Refuse(10784);                                      // no hammer
        else
        {
            Global.Click();
            // Takes over what the send call returns: if it is false, the player can press again.
            isMelting = Network.T_ITEM_LEVEL_UP(None, jewelInvenSlotIndex, handWorkWaterIndex, 0, 0, 0);
        }
    }

    // ---- answers ----

    void Set_Result(int result, ITEM_FACTOR item)
    {
        // The first outcome wins; a second one in the same round is dropped. Unlike the overload
        // for a broken jewel, this one does not ask for isMelting, because OnAnswered may already
        // have cleared it.
        if (result != ItemChange.JewelCut || meltResult != eMeltResult.None) return;
        (isMelting, meltResult) = (true, eMeltResult.Success);           // the answer may have come before
        // The step is that of the new jewel, and the former level is worked out from it: a step of
        // 5 shows "4 Lv" and "5 Lv".
        var step = Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex);
        ShowJewel(sprJewelSuccess, sprJewelSuccessSlot, item.mIndex);
        SET_LABEL_FIXCOLOR(LbjewelSuccessLvFrom, $"{step - 1} Lv");
        SET_LABEL_FIXCOLOR(LbjewelSuccessLvTo, $"{step} Lv");
        var isSpecial = Tables.GET_SOCKETSKILL_WITH_ITEM_DATA(item.mIndex) > 0;
        SET_LABEL_FIXCOLOR(LbSpecialOption, isSpecial ? VynStringTable.Get(10785, GetSpecialOptionText(item.mIndex)) : "");
        SET_ACTIVE_GAMEOBJECT(isSpecial, LbSpecialOption);
        StartRoutine(Process_Success(item.mIndex, step));
    }

    void Set_Result(int result)
    {
        // Needs a request still under way. OnAnswered leaves isMelting set for Broken, so this
        // works whichever of the two messages comes first.
        if (result != Broken || !isMelting || meltResult != eMeltResult.None) return;
        meltResult = eMeltResult.Fail;
        StartRoutine(Process_Fail());
    }

    /// <summary>Ends each answer. If there is no finer jewel and the old one has not broken, the server has refused.</summary>
    void OnAnswered(int result)
    {
        if (result != Broken && meltResult == eMeltResult.None) isMelting = false;
    }

    /// <summary>
    /// The news goes out after the work clip, so it does not run ahead of what the player sees.
    /// Step 6 sends none, step 7 does. The routine leaves isMelting and meltResult set; closing the
    /// result clears them.
    /// </summary>
    IEnumerator<Wait> Process_Success(int jewel, int step)
    {
        const int worthTelling = 7;
        yield return Wait.For(PlayWork());
        if (step >= worthTelling) Network.T_NEWS(1, jewel, 0, 0, 0);
        yield return Wait.For(PlayEnd(animMeltSuccess, Success, SoundOfSuccess));
    }

    IEnumerator<Wait> Process_Fail()
    {
        yield return Wait.For(PlayWork());
        yield return Wait.For(PlayEnd(animMeltFail, Failure, SoundOfFailure));
    }

    /// <summary>
    /// Waits as long as the clip lasts, then rewinds it for another round. Without a player the
    /// wait is 0 and the outcome follows directly.
    /// </summary>
    IEnumerator<Wait> PlayWork()
    {
        Global.PLAY_UI_EFFECT_SOUND2(SoundOfWork);
        animMelt?.Play(Work);
        yield return Wait.Seconds(animMelt?.LengthOf(Work) ?? 0);
        Rewind(animMelt, Work);
    }

    /// <summary>
    /// Shows the outcome's scene before playing its clip, which hides the work scene.
    /// </summary>
    IEnumerator<Wait> PlayEnd(ClipPlayer? scene, string clip, int sound)
    {
        Global.PLAY_UI_EFFECT_SOUND2(sound);
        ShowScene(scene);
        scene?.Play(clip);
        yield return Wait.Seconds(scene?.LengthOf(clip) ?? 0);
    }

    // ---- going on ----

    public void OnClick_CloseResultPop()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Restart();
    }

    /// <summary>Offers the next jewel of the kind that the player began with.</summary>
    void Restart()
    {
        isMelting = false;
        // jewelItemIndex is still the jewel that went in, as a success does not change it. So this
        // looks for another of that kind, not for the finer one just made.
        if (!IsMaxLevel(jewelItemIndex) && FindHammer() >= 0 && Get_InventoryInfoSlotIndex(jewelItemIndex) is >= 0 and var next)
        {
            // Init has to come first: it sets the jewel's slot to None, which would wipe the slot
            // that ActivateUI stores.
            Init();
            ActivateUI(next);
            return;
        }
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_USE_INVEN_ITEM, 0);
        Object.Destroy();
    }

    /// <summary>
    /// Goes by the last digit of the item number: 8 or 9 ends the series, so a number ending in 7
    /// can still be cut.
    /// </summary>
    static bool IsMaxLevel(int itemIndex) => itemIndex % 10 is 8 or 9;

    public void Close()
    {
        if (isMelting) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        OnClick_ForceClose();
    }

    /// <summary>
    /// Does not look at isMelting, so it closes even during the work. It tells the equipment view
    /// first, if there is one, and then destroys the screen.
    /// </summary>
    public void OnClick_ForceClose()
    {
        UIController.Screen<UICharacterPanel>()?.Equipment?.equipmentItemInfo?.OnInvenUseItem(0);
        Object.Destroy();
    }

    /// <summary>
    /// Runs on UI_DEAD and removes the screen without telling the equipment view.
    /// </summary>
    public void DeActivateUI() => Object.Destroy();
}
