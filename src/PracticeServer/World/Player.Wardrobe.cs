/*
 * Moves items between the bag and the equipment, and switches what is shown of them. Requests and
 * commands change the slot in Info first and then call the instance method Wear, which reads it
 * back and brings stance, strength and onlookers up to date. What is shown of cape and castle
 * costume is kept twice, in the record and in the hero's look, and the zone is told before the
 * player gets his answer.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>What the character wears, and what of it others see.</summary>
sealed partial class Player
{
    public void Handle(in InventoryToEquipRequest request)
    {
        var (from, to) = (request.InventorySlot, request.EquipSlot);
        // The bag slot is checked first, as the item is read from it. IsWearable then compares the
        // target with the item's own slot before Worn uses it as an index.
        if (!IsInBag(from) || !IsWearable(Info.mInventoryInfo[from].mIndex, to)) return;
        ref var worn = ref Worn(to);
        (worn, Info.mInventoryInfo[from]) = (Info.mInventoryInfo[from], worn);
        TellSlot(ItemChange.Moved, from);
        Wear(to, EquipChange.PutOn);
        Tell(new InventoryToEquipAnswer { InventorySlot = from, EquipSlot = to });
    }

    public void Handle(in EquipToInventoryRequest request)
    {
        var (from, to) = (request.EquipSlot, request.InventorySlot);
        if (from < 0 || from > EquipSlot.Ornament || Worn(from).mIndex == 0) return;
        // WeaponSwap asks for the two weapons to change places, which needs one in the second
        // slot.
        if (to == EquipSlot.WeaponSwap && from == EquipSlot.Weapon && Info.mWeaponInfo.mIndex != 0)
        {
            (Info.mEquipInfo[EquipSlot.Weapon], Info.mWeaponInfo) = (Info.mWeaponInfo, Info.mEquipInfo[EquipSlot.Weapon]);
            Wear(EquipSlot.SecondWeapon, EquipChange.PutOn);
            Wear(EquipSlot.Weapon, EquipChange.PutOn);
        }
        else
        {
            // Unlike putting on, taking off does not swap: the place in the bag must be empty.
            if (!IsInBag(to) || Info.mInventoryInfo[to].mIndex != 0) return;
            (Info.mInventoryInfo[to], Worn(from)) = (Worn(from), Items.None());
            TellSlot(ItemChange.Moved, to);
            Wear(from, EquipChange.TakenOff);
        }
        Tell(new EquipToInventoryAnswer { EquipSlot = from, InventorySlot = to });
    }

    bool IsInBag(int slot) => slot >= 0 && slot < Items.Bag(ref Info).Length;

    /// <summary>
    /// The second weapon has a field of its own outside mEquipInfo. Callers assign and swap through
    /// the reference; the range is not checked here.
    /// </summary>
    ref ITEM_FACTOR Worn(int slot) => ref slot == EquipSlot.SecondWeapon ? ref Info.mWeaponInfo : ref Info.mEquipInfo[slot];

    /// <summary>
    /// Item 0 is an empty slot and never fits. A tribe value of 1 suits everybody, 5 also those
    /// with mTribe[1] at 1, and otherwise it must be mTribe[0] + 1: with mTribe[0] at 2, pieces
    /// marked 3 fit.
    /// </summary>
    bool IsWearable(int item, int slot)
    {
        const int forAll = 1, forVagabonds = 5;
        var tribe = Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item);
        // A weapon also fits the second slot, which is therefore compared as if it were the first.
        return item != 0 && slot >= 0 && UtilitySetting.GetItemEquipmentSlotIndex(item) == (slot == EquipSlot.SecondWeapon ? EquipSlot.Weapon : slot)
            && Info.mLevel >= Tables.GET_LEVEL_WITH_ITEM_DATA(item)
            && (tribe == forAll || tribe == Info.mTribe[0] + 1 || tribe == forVagabonds && Info.mTribe[1] == 1);
    }

    /// <summary>Takes what a slot of the equipment holds now. Others see it, and the character is as strong as it makes him.</summary>
    void Wear(int slot, int change)
    {
        // Callers change the slot first, so this is the new content. After taking off, its number
        // is 0, which clears the state of mask or ornament.
        ref var item = ref Worn(slot);
        if (slot == EquipSlot.Weapon) Hold(item.mIndex);
        if (slot == EquipSlot.Mask) Info.mMaskDecoState = item.mIndex;
        if (slot == EquipSlot.Ornament) Info.mOtherDecoState = item.mIndex;
        // Another animal in the slot, or none, sends the summoned one away: the assignment stores
        // 0 and hands it to CallAnimal. Improving the animal leaves it out.
        if (slot == EquipSlot.Animal && change != EquipChange.Improved && Info.mAnimalSummonState != 0) Self.CallAnimal(Info.mAnimalSummonState = 0);
        Self.Resemble(ref Info);
        Tell(new EquipMessage { Change = change, EquipSlot = slot, Item = item });
        if (slot != EquipSlot.SecondWeapon) Self.TellWorn(slot, item);
        TellHealth();
    }

    /// <summary>
    /// Stands as the weapon wants it, if the character stands ready. Those who see it know that by themselves, those who come later do not.
    /// </summary>
    void Hold(int weapon)
    {
        Info.mWeapon = UtilitySetting.GetWeaponKind(weapon);
        // Only a stance from StandsArmed to just before Runs is exchanged, so a change of weapon
        // does not cut a run short. The new one is counted from Stands: weapon kind 2 gives Stands
        // + 2.
        if (Self.Action.mIndex is >= StandsArmed and < Runs) Self.Action.mIndex = Stands + Info.mWeapon;
    }

    [Command("dresses you from head to foot, as your people does at this level, or at your own. Weaklings grow")]
    public static void Dress(Player player, int level = 0)
    {
        ref var info = ref player.Info;
        // Must come before the clothes are chosen, since info is a reference and mLevel is read
        // again below. A level under his own leaves the character's level alone.
        if (level > info.mLevel) Commands.Level(player, level);
        foreach (var piece in NewCharacter.Finery(info.mTribe[0], info.mGender, Math.Max(info.mWeapon, 1), level > 0 ? level : info.mLevel))
        {
            var slot = UtilitySetting.GetItemEquipmentSlotIndex(piece);
            if (player.Worn(slot).mIndex != 0) player.Give(player.Worn(slot));
            player.Worn(slot) = Items.New(piece);
            player.Wear(slot, EquipChange.PutOn);
        }
        if (player.Self.Life > 0) player.Heal();
    }

    [Command("puts on you what is named by its number, improved so many times and with jewels of that cut, from 1 to 9. What you wore "
        + "there is in your bag")]
    public static void Wear(Player player, int piece, int improved = 0, int cut = 0)
    {
        const int jewels = 40_000, finestCut = 9;
        var slot = UtilitySetting.GetItemEquipmentSlotIndex(piece);
        // The piece is judged before the old one goes to the bag. If Give refuses that, nothing
        // changes.
        if (!player.IsWearable(piece, slot) || player.Worn(slot).mIndex != 0 && !player.Give(player.Worn(slot))) return;
        var item = Items.New(piece);
        if (improved > 0) item.mImprove = improved;
        var colors = UtilitySetting.GET_REQUIRE_JEWEL_COLOR(piece);
        // Sockets take the two colors in turn, and one whose color is not above 0 stays empty.
        // Color 3 with cut 12, which is capped at 9, gives jewel 40309.
        for (var socket = 0; cut > 0 && socket < UtilitySetting.GET_JEWEL_INSTALL_LIMIT(piece); socket++)
            if (colors[socket % 2] is > 0 and var color) item.mSocketInfo[socket] = jewels + 100 * color + Math.Min(cut, finestCut);
        player.Worn(slot) = item;
        player.Wear(slot, EquipChange.PutOn);
    }

    [Command("puts what you wear into your bag, by its place: 0 is your pet, 1 your cloak, 10 your hat")]
    public static void Undress(Player player, int slot)
    {
        // Give comes before the slot is emptied, so a piece that it refuses stays on.
        if (slot is < EquipSlot.Pet or > EquipSlot.Ornament || player.Worn(slot).mIndex == 0 || !player.Give(player.Worn(slot))) return;
        player.Worn(slot) = Items.None();
        player.Wear(slot, EquipChange.TakenOff);
    }

    public void Handle(in CostumeViewStateRequest request)
    {
        Self.ShowCostume(Info.mCostumeViewState = request.State);
        Tell(new CostumeViewStateAnswer());
    }

    public void Handle(in CapeViewStateRequest request)
    {
        Info.mCapeViewState = Self.Look.mCapeViewState = request.State;
        Zone.Tell(Self, new ObjectCapeViewStateMessage
            { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, State = request.State });
        Tell(new CapeViewStateAnswer());
    }

    /// <summary>Takes off a castle's costume, which is all that a player can do here. Who holds a castle puts it on by using it.</summary>
    public void Handle(in CastleCostumeStateRequest request)
    {
        if (request.State == 0) WearCastleCostume(0);
    }

    void WearCastleCostume(int state)
    {
        Info.mCastleCostumeState = Self.Look.mCastleCostumeState = state;
        Zone.Tell(Self, new ObjectCastleCostumeStateMessage
            { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, State = state });
        Tell(new CastleCostumeStateAnswer { State = state });
    }

    public void Handle(in CastleCostumeViewStateRequest request)
    {
        Info.mCastleCostumeViewState = Self.Look.mCastleCostumeViewState = request.State;
        Zone.Tell(Self, new ObjectCastleCostumeViewStateMessage
            { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, State = request.State });
        Tell(new CastleCostumeViewStateAnswer());
    }

    /// <summary>Calls the soul animal, or sends it away.</summary>
    public void Handle(in AnimalSummonStateRequest request)
    {
        if (Info.mEquipInfo[EquipSlot.Animal].mIndex == 0 || Self.Life <= 0) return;
        Self.CallAnimal(Info.mAnimalSummonState = request.State);
        Tell(new AnimalSummonStateAnswer());
        if (request.State == 0) Mature();
    }
}
