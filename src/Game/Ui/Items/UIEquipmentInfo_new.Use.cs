using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Using and wearing. Whether something is possible is decided here before anything is sent, by a row of refusals whose first one
/// ends it; the server has the last word.
/// </summary>
public sealed partial class UIEquipmentInfo_new
{
    const int NewLooks = 1116, NewName = 1117;

    /// <summary>Whether the market is searched for the character's offers, which would stay behind under its old name.</summary>
    bool isAskingForName;

    public void OnClickBtn_Use()
    {
        if (currSelectBtnActionType is UsedPart or OtherUsedPart) possibleToUseItemAction();
        else if (currSelectBtnActionType == PetPart) BroadCastMessenger.Broadcast(BCMsgID.UI_CLICK_UPDOWN_BUTTON);
        else possibleToEquipItemAction();
    }

    public void possibleToUseItemAction()
    {
        var previous = PREV_USE_ITEM_INDEX;
        PREV_USE_ITEM_INDEX = -1;
        if (!IsReady(currItemIndex) || IsDoneElsewhere(currItemIndex, previous) || !CanUseHere(currItemIndex)) return;
        if (currItemInvenSlotIndex >= 0 && S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(currItemInvenSlotIndex, -1, -1)) Await(currItemIndex);
        else PREV_USE_ITEM_INDEX = previous;
    }

    /// <summary>Remembers what was used for the screens to which the answer will come.</summary>
    void Await(int item)
    {
        PREV_USE_ITEM_INDEX = item;
        if (Window is { } window)
        {
            window.InvenIndex_Gacha = currItemInvenSlotIndex;
            if (BoxNumber.ShowsAllAtOnce(item) || BoxNumber.IsCabinet(item)) window.ResetGachaItemList();
        }
        if (item != ItemNumber.GuildCall) return;
        const int secondsOfCall = 10;
        UIController.Screen<UITopMenu>()?.OnClickExitBtn();
        S01_GLOBAL_OBJECT.Instance.SHOW_GAUGE(secondsOfCall, VynStringTable.Get(10494));
    }

    /// <summary>Whether the character is one who can use an item; if not, the player is told why.</summary>
    static bool IsReady(int item)
    {
        ref readonly var avatar = ref CurrentAvatar;
        if (avatar.mLevel < LevelOf(item))                                                           // too low a level
            return Refuse(item is Reliquary or ItemNumber.VagabondsWrit ? 12183 : 100389, Color.Red);

        if (IsCurrSelectItemSkillBook(item))
        {
            if (!IsSkillBookTribeMatch(item)) return Refuse(100418, Color.Red);                      // for another tribe
            if (!IsPossibleToUseSkillBook(item)) return Refuse(100335, Color.Red);                   // not enough skill points
            if (IsContainNetSkillInfo(Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(item))) return Refuse(10469);    // known already
        }

        if (item is >= ItemNumber.FirstElixir and < ItemNumber.FirstGreatElixir && !IsPossibleToUseStatPotion(item))
            return Refuse(100417, Color.Red);                                                        // no more of these
        if (item is >= ItemNumber.FirstGreatElixir and <= ItemNumber.LastElixir)
        {
            if (GetStatPotion(item) < 100) return Refuse(10470, Color.Red);                          // first the weaker ones
            if (GetStatPotion(item) > 199) return Refuse(100417, Color.Red);
        }

        if (item is 1029 or 1044 || ItemNumber.IsCastleBanner(item))
        {
            const int firstCastle = 65;
            if (avatar.mOutlawReadyState == 1) return Refuse(100420, Color.Red);                     // it cannot be used
            if (Check_InPrison()) return Refuse(12000, Color.White);
            if (ItemNumber.IsCastleBanner(item) && !Check_SiegeDefenseRelatedGuild(firstCastle + item - ItemNumber.CastleBanner))
                return Refuse(10471, Color.Red);
        }
        return true;
    }

    /// <summary>
    /// Whether an item is not used by itself: it was refused, another screen goes on with it, or another thing is used in its place.
    /// </summary>
    /// <param name="previous">What was used last: it still is when nothing can be sent.</param>
    bool IsDoneElsewhere(int item, int previous)
    {
        if (Tables.mRECIPE_INFO.Has(item))
        {
            if (!IsForTribe(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item))) return !Refuse(10472);    // for another tribe
            BroadCastMessenger<int>.Broadcast(RecipeEvent(item), item);
            return true;
        }
        if (item == NewLooks)
        {
            BroadCastMessenger.Broadcast(BCMsgID.UI_USE_LOOKCHANGE_ITEM);
            return true;
        }
        if (item == NewName)
        {
            const int ownOffers = 2;
            isAskingForName = S02_NETWORK_OBJECT.Instance.T_MARKET_SEARCH(ownOffers, 0, 0, 0, 0, 0, 0, 0);
            if (!isAskingForName) PREV_USE_ITEM_INDEX = previous;
            return true;
        }
        if (Check_Jewel(item))
        {
            if (Get_InventoryInfoSlotIndex([1052, 1053]) < 0) return !Refuse(10473, Color.White);    // no hammer
            if (Tables.GET_STEP_WITH_ITEM_DATA(item) == MELT_JEWEL_STEP_7) return !Refuse(10474, Color.White);       // it cannot be cut finer
            if (!HasRoomForFinerJewel(currItemInvenSlotIndex)) return !Refuse(10301, Color.White);       // no room
            BroadCastMessenger<int>.Broadcast(BCMsgID.UI_USE_JEWEL_LEVELUP, currItemInvenSlotIndex);
            return true;
        }
        if (Tables.mPACKAGE_DATA.Has(item) && !PossibleToUsePackageItem(item, Tables.mPACKAGE_DATA[item])) return !Refuse(10301);
        if (!GET_CURRENT_ITEMFACTOR().Check_ITEM_IS_SOUL_ANIMAL()) return false;
        var food = Get_InventoryInfoSlotIndex([1145, 1146]);
        if (food < 0) return !Refuse(10475, Color.White);                                            // no hay
        if (!S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(food, -1, -1)) PREV_USE_ITEM_INDEX = previous;
        return true;
    }

    static int RecipeEvent(int recipe) => GetRecipeResourceCount(recipe) switch
    {
        4 => BCMsgID.UI_USE_LETTER_MIX_RECIPE_ITEM,
        3 => BCMsgID.UI_USE_SIEGE_RECIPE_ITEM,
        _ => BCMsgID.UI_USE_RECIPE_ITEM,
    };

    /// <summary>Whether using a thing does anything: what another screen must end needs that screen.</summary>
    static bool HasUse(int item)
    {
        if (Tables.mRECIPE_INFO.Has(item)) return Events.HasListeners(RecipeEvent(item));
        if (Check_Jewel(item)) return Events.HasListeners(BCMsgID.UI_USE_JEWEL_LEVELUP);
        return item switch
        {
            NewLooks => Events.HasListeners(BCMsgID.UI_USE_LOOKCHANGE_ITEM),
            NewName => Events.HasListeners(BCMsgID.UI_USE_RENAME_ITEM),
            _ => true,
        };
    }

    /// <summary>Whether an item can be used here and now, and there is room for what comes of it.</summary>
    bool CanUseHere(int item)
    {
        ref readonly var avatar = ref CurrentAvatar;
        var (tribe, free) = (avatar.mTribe[0], OpenSlots.Length - GetCurrInventoryCount());
        if (item == ItemNumber.GuildCall)
        {
            ref readonly var guild = ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;
            if (guild.mGuildName != "" && guild.mMaster != avatar.mAvatarName) return Refuse(10486);         // only for the master
            if (!IsUseGuildMemberSummonItem()) return Refuse(10476);                                         // not here
        }

        var isRack = BoxNumber.IsWeaponRack(item);
        if (free < (item == BoxNumber.ArmourChest ? 4 : isRack || item == BoxNumber.Fangs ? 1 : 0)) return Refuse(10477, Color.White);
        if (isRack && item != BoxNumber.WeaponRack && item != BoxNumber.WeaponRack + tribe) return Refuse(10478, Color.White);   // for another tribe

        if (ItemNumber.IsForSiege(item) && !CheckCanUseInventoryItem(item)) return false;
        if (item is 1526 or 1527)
        {
            const int preparing = 4;
            if (!Check_SiegeZone()) return Refuse(10479, Color.White);                                       // not at a castle
            if (Get_SiegeWarState() != preparing) return Refuse(10488, Color.White);                         // not now
            if (!Check_SiegeDefenseMaster()) return Refuse(10489, Color.White);                              // only for the castle's master
        }
        var isAdmitted = false;
        if (Is_SiegeCostumeItemIndex(item))
        {
            if (Check_EquipedSiegeCostume()) return Refuse(10490, Color.White);                              // one is worn
            if (!Check_EquipingSiegeCostume(showMessage: true)) return false;
            isAdmitted = tribe is >= 1 and <= 3;
            if (isAdmitted && item != Get_SiegeCostumeItemIndex()) return Refuse(10491, Color.White);
        }
        if (!isAdmitted && BoxNumber.IsStars(item) && item != BoxNumber.Stars + tribe - 1) return Refuse(12001, Color.White);

        if (KindOf(item) == E_ITEM_TYPE.E_GACHA && free < RoomForBox(item)) return Refuse(10477, Color.White);
        if (item == ItemNumber.VagabondsWrit && !CanReturnToPeople()) return false;
        return !ItemNumber.IsDemonSeal(item) || SummonMonsterAvailable(item) || Refuse(12238, Color.White);     // only in the square at home
    }

    /// <summary>How many free slots a box asks for. One with several finds keeps a slot to spare.</summary>
    static int RoomForBox(int item) => item switch
    {
        BoxNumber.Bamboo or BoxNumber.Lacquered or >= BoxNumber.GuildRaid and <= BoxNumber.GuildMaster or BoxNumber.Scales => 4,
        _ => BoxNumber.IsCabinet(item) ? 7 : 1,
    };

    /// <summary>Whether the character is a vagabond who may return to his people: without any ties, and only some days after his oath.</summary>
    static bool CanReturnToPeople()
    {
        const int days = 8;
        ref readonly var avatar = ref CurrentAvatar;
        if (avatar.mTribe[1] != 1) return Refuse(10472, Color.Red);
        if (Get_PastTime(avatar.mDeclareQuestInfo[3]).TotalDays < days) return Refuse(12198, Color.Red);
        var isAlone = (avatar.mPartyName, avatar.mGuildName, avatar.mGuildNameForPermit) == ("", "", "");
        return isAlone && !avatar.mFriendInfo.AsSpan().ContainsAnyExcept("") || Refuse(12199, Color.Red);
    }

    /// <returns>False, so that a refusal is one line.</returns>
    static bool Refuse([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(reason);
        return false;
    }

    static bool Refuse([TextId] int reason, Color color)
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(reason), color);
        return false;
    }

    public void possibleToEquipItemAction()
    {
        if (CanWear(currItemIndex)) S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(currItemInvenSlotIndex, currEquipInfoSlotIndex);
    }

    /// <summary>Whether the character can put a thing on now; if not, the player is told why.</summary>
    internal static bool CanWear(int item)
    {
        if (!isCheckAnimationIdle()) return Refuse(100391, Color.Red);                                       // not while acting
        if (Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item) is >= ForEverybody and var tribe && !IsForTribe(tribe)) return Refuse(100390, Color.Red);
        return CurrentAvatar.mLevel >= LevelOf(item) || Refuse(100389, Color.Red);
    }

    /// <summary>Whether a piece cannot be taken off, only changed: clothes and the weapon.</summary>
    internal static bool StaysOn(int slot) => slot is EquipSlot.Clothes or EquipSlot.Gloves or EquipSlot.Weapon or EquipSlot.Boots;

    public void OnClickUnEquip()
    {
        if (currType != Worn || StaysOn(currEquipInfoSlotIndex) || GET_CURRENT_ITEMFACTOR() is not { mIndex: > 0 } item) return;
        S02_NETWORK_OBJECT.Instance.T_EQUIP_TO_INVENTORY(currEquipInfoSlotIndex, GetEmptyInventoryIndex(item.mIndex));
    }

    /// <summary>Called when something was used up, or refused.</summary>
    public void OnInvenUseItem(int result)
    {
        if (result == 0 && !check_SkipExit()) OnClickExit();
    }

    /// <summary>Whether the panel stays open after something was used.</summary>
    public bool check_SkipExit()
    {
        if (improveReset is { Object.IsActiveInTree: true } || currItemIndex == Reliquary || currSelectBtnActionType == SoulAnimalPart) return true;
        if (currSelectBtnActionType != UsedPart) return false;
        var left = GET_CURRENT_ITEMFACTOR();                                 // what was in a box may lie where the box was
        return left.mIndex == currItemIndex && left.mDuplication > 0 || Window?.Check_ActiveSubPanel() == true;
    }

    /// <summary>Called when the market was searched: only who offers nothing there can take another name.</summary>
    public void Server_SearchResult()
    {
        if (!isAskingForName) return;
        isAskingForName = false;
        if (S02_NETWORK_OBJECT.Instance.ListMarketItemInfo.Count > 0) Refuse(100595, Color.Red);
        else if (CheckCanRename()) BroadCastMessenger.Broadcast(BCMsgID.UI_USE_RENAME_ITEM);
    }

    /// <summary>Whether the bag has room for all that a package holds.</summary>
    public static bool PossibleToUsePackageItem(int currItemIndex, in PACKAGE_DATA packageData)
    {
        var needed = 0;
        for (var i = 0; i < packageData.itemIndexArr.Length; i++)
        {
            if (packageData.itemIndexArr[i] < 1) continue;
            var slot = Get_InventoryEmptySlotIndex(packageData.itemIndexArr[i], packageData.itemAmountArr[i]);
            if (slot == -1 || CurrentAvatar.mInventoryInfo[slot].mIndex == 0) needed++;
        }
        return OpenSlots.Length - GetCurrInventoryCount() >= needed;
    }

    public static bool IsUseGuildMemberSummonItem() =>
        CanGuildBeCalledTo(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO);

    /// <summary>Whether a demon can be called here: only in the square of one's home town.</summary>
    public static bool SummonMonsterAvailable(int itemIndex)
    {
        const int vagabondTown = 100;
        if (!ItemNumber.IsDemonSeal(itemIndex) || InGameManager.Instance?.Players[0] is not { } player) return false;
        var place = player.GetCoord1();
        Log.Detail($"플레이어의 좌표 : {place}");
        var home = CurrentAvatar.mTribe[1] == 1 ? vagabondTown : CurrentAvatar.mTribe[0];
        if (home < 1) Log.Detail("잘못 된 값");
        if (home < 1 || S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER != home) return false;
        var (left, right, near, far) = home == 2 ? (-39.04f, 0.2f, 107.9f, 147.23f) : (-9.87f, 9.9f, -9.84f, 9.82f);
        return place.X > left && place.X < right && place.Z > near && place.Z < far;
    }

    /// <summary>Whether a thing has any ability worth a section.</summary>
    public static bool check_HaveState(ref ITEM_FACTOR item)
    {
        foreach (var stat in (ReadOnlySpan<E_STAT_TYPE>)
            [
                E_STAT_TYPE.E1_Stat_Helth, E_STAT_TYPE.E21_C_Stamina, E_STAT_TYPE.E2_Stat_Ki, E_STAT_TYPE.E22_C_Mana, E_STAT_TYPE.E3_Stat_Power,
                E_STAT_TYPE.E4_Stat_Agility, E_STAT_TYPE.E5_AttackPower, E_STAT_TYPE.E6_Defense, E_STAT_TYPE.E7_AttackSuccess,
                E_STAT_TYPE.E8_Evasion,
                E_STAT_TYPE.E9_ElementalPower, E_STAT_TYPE.E10_ElementalDefense, E_STAT_TYPE.E11_Critical,
            ])
            if (Tables.mITEM_INFO[item.mIndex].Get(stat) > 0) return true;
        return IsChangedCapItem(ref item) || Check_CanPetJewelEquipableItem(item.mIndex);
    }
}
