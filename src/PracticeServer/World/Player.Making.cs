using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>
/// New things out of others: by recipes and exchanges, of two costumes, and with dragon balls. What goes and what comes change in one step,
/// so that nothing is ever there twice or not at all.
/// </summary>
sealed partial class Player
{
    const int Reliquary = 1702, DragonBall = 1515;

    static readonly int[] orbs = [2080, 2082, 2083, 2084, 2085, 2086, 2087, 2088];

    /// <summary>Makes something of two things. The one in the first slot decides what.</summary>
    /// <returns>What the answer adds; null when nothing is made of it.</returns>
    int? Make(int slot, int other)
    {
        ref var item = ref Info.mInventoryInfo[slot];
        if (ItemNumber.IsEgg(item.mIndex)) return Lay(slot, other) ? 0 : null;
        if (Tables.mRECIPE_INFO.Has(item.mIndex)) return Cook(slot, other) ? 0 : null;
        if (item.Check_IsCostume() && IsInBag(other)) return Combine(slot, other) ? 0 : null;
        if (other < 0) return UtilitySetting.CanBeUpgraded(ref item) ? Raise(slot) : null;
        return Exchange(item.mIndex, other) ? 0 : null;
    }

    // ---- recipes ----

    /// <summary>Makes a thing by a recipe. The materials are gone in any case. The recipe itself stays for another attempt when it fails.</summary>
    bool Cook(int slot, int equipment)
    {
        const int certain = 1_000_000, failed = 1, done = 2;
        var recipe = Tables.GET_RECIPE_INFO(Info.mInventoryInfo[slot].mIndex);
        var works = recipe.mRate == certain || Succeeds((float)recipe.mRate / certain);
        var result = slot;
        if (ChangeBag(Take) is null) return false;
        Tell(new AllInventoryMessage { Work = works ? done : failed, Items = Info.mInventoryInfo, ResultSlot = result });
        return true;

        bool Take()
        {
            for (var place = 0; place < recipe.mRecipeRes.Length; place++)
                if (recipe.mRecipeRes[place] is not 0 and var material && !TakeMaterial(recipe, place, material, equipment)) return false;
            if (UtilitySetting.GetRecipeResourceCount(recipe.mIndex) == 4 && !TakeOut([Reliquary], 1)) return false;
            if (!works) return true;
            if (!TakeOut([recipe.mIndex], 1)) return false;
            result = Items.Put(ref Info, Items.New(recipe.mItemIndex));
            return result >= 0;
        }
    }

    /// <summary>Takes a material. A piece of equipment is the one that the player named. It must be a good one, and without jewels.</summary>
    bool TakeMaterial(in RECIPE_INFO recipe, int place, int material, int equipment)
    {
        if (!UtilitySetting.Check_IsEquipmentItem(material))
            return TakeOut(UtilitySetting.GetRecipeSubstitutes(material), recipe.mRecipeResCount[place]);
        if (!IsInBag(equipment)) return false;
        ref var piece = ref Info.mInventoryInfo[equipment];
        if (!UtilitySetting.GetRecipePieces(recipe, place).Contains(piece.mIndex) || piece.mImprove < UtilitySetting.RECIPE_EQUIP_IMPROVE)
            return false;
        if (Array.Exists(piece.mSocketInfo, static jewel => jewel != 0)) return false;
        piece = Items.None();
        return true;
    }

    // ---- exchange ----

    bool Exchange(int first, int number)
    {
        const int forVagabonds = 4;
        EXCHANGE_DATA? found = null;
        foreach (ref readonly var row in Tables.mEXCHANGE_DATA.Rows)
            if (row.mExchangeIndex == number && row.mMaterialInfo[0].mMaterial_Duplicate_Index.Contains(first)) found = row;
        if (found is not { } exchange
            || exchange.mTribe != 0 && exchange.mTribe != Info.mTribe[0] && !(exchange.mTribe == forVagabonds && Info.mTribe[1] == 1))
            return false;
        var result = -1;
        if (ChangeBag(Take) is not { } changed) return false;
        foreach (var slot in changed) TellSlot(slot == result ? ItemChange.Gained : ItemChange.Moved, slot);
        return true;

        bool Take()
        {
            foreach (ref readonly var material in exchange.mMaterialInfo.AsSpan(0, exchange.mReadMaterialCount))
                if (!TakeOut([.. material.mMaterial_Duplicate_Index], material.mMaterialNeedAmount)) return false;
            result = Items.Put(ref Info, Items.New(exchange.mResultItemIndex, exchange.mResultAmount));
            return result >= 0;
        }
    }

    // ---- costumes ----

    /// <summary>Combines two costumes. The material is gone; the main one takes over each kind of options that it had.</summary>
    bool Combine(int main, int material)
    {
        var (costume, other) = (Info.mInventoryInfo[main].Kept(), Info.mInventoryInfo[material].Kept());
        if (main == material || !other.Check_IsCostume() || Info.mGoldMoney < UtilitySetting.COSTUME_COMBINE_COST) return false;
        if (UtilitySetting.IsRegisteredCostumeCombineSameTime(costume.mIndex, costume.mExperience, other.mIndex, other.mExperience,
            costume.mImproveSafeDate, other.mImproveSafeDate))
            return false;
        var changed = ChangeBag(() =>
        {
            Info.mInventoryInfo[material] = Items.None();
            CostumeOptions.Combine(ref Info.mInventoryInfo[main], other);
            return true;
        });
        if (changed is null) return false;
        PayGold(UtilitySetting.COSTUME_COMBINE_COST);
        TellSlot(ItemChange.Moved, material);
        TellSlot(ItemChange.Moved, main);
        return true;
    }

    // ---- dragon balls ----

    /// <returns>0 when it worked, 2 when only the balls are gone; null when nothing can be made of it any more.</returns>
    int? Raise(int slot)
    {
        const int failed = 2, raised = 102;
        var better = Better(Info.mInventoryInfo[slot].Kept());
        if (better is not { } piece) return null;
        var balls = UtilitySetting.Get_RequireDragonBall(Info.mInventoryInfo[slot]);
        var works = Succeeds(0.5f);
        var changed = ChangeBag(() =>
        {
            if (!TakeOut(UtilitySetting.GetRecipeSubstitutes(DragonBall), balls)) return false;
            if (works) Info.mInventoryInfo[slot] = piece;
            return true;
        });
        if (changed is null) return null;
        foreach (var other in changed)
            if (other != slot) TellSlot(ItemChange.Moved, other);
        if (works) TellSlot(raised, slot);
        return works ? 0 : failed;
    }

    /// <summary>
    /// What a thing becomes. A piece becomes the next of its line, the last one gains an improvement; hats and orbs turn into something else.
    /// </summary>
    ITEM_FACTOR? Better(ITEM_FACTOR item)
    {
        const int last = 4, options = 10;
        if (Array.Exists(item.mSocketInfo, static jewel => jewel != 0) && UtilitySetting.Check_CanSinUpgradeItem(ref item)) return null;
        if (UtilitySetting.Check_CanCapUpgradeItem(ref item))
        {
            var first = Chance.Next(1, options);
            (item.mSocketInfo[0], item.mSocketInfo[1]) = (first, 1 + (first + Chance.Next(options - 2)) % (options - 1));
            return item;
        }
        if (UtilitySetting.Check_CanPetJewelUpgradeItem(ref item))
        {
            var now = item.mIndex;
            return item.mDuplication > 1 ? null : item with { mIndex = Chance.GetItems(Array.FindAll(orbs, orb => orb != now), 1)[0] };
        }
        if (Tables.GET_STEP_WITH_ITEM_DATA(item.mIndex) == last)
            return UtilitySetting.IsFinest(item) ? null : item with { mImprove = item.mImprove + 1 };
        var next = Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(item.mIndex);
        return next <= 0 ? null : item with { mIndex = next, mImprove = Math.Min(item.mImprove, UtilitySetting.MAX_LIMIT_IMPROVE_3SIN_SET) };
    }

    // ---- the bag ----

    /// <summary>Changes the bag as a whole, or not at all.</summary>
    /// <returns>The slots that are different; null when the change was not possible.</returns>
    List<int>? ChangeBag(Func<bool> change)
    {
        var former = Info.mInventoryInfo;
        Info.mInventoryInfo = Array.ConvertAll(former, static item => item.Kept());
        if (!change())
        {
            Info.mInventoryInfo = former;
            return null;
        }
        var changed = new List<int>();
        for (var slot = 0; slot < former.Length; slot++)
        {
            ref readonly var now = ref Info.mInventoryInfo[slot];
            if ((now.mIndex, now.mDuplication) != (former[slot].mIndex, former[slot].mDuplication)) changed.Add(slot);
        }
        return changed;
    }

    /// <summary>Takes so many of several things that count alike, wherever they lie.</summary>
    bool TakeOut(int[] kinds, int count)
    {
        foreach (ref var item in Items.Bag(ref Info))
        {
            if (count <= 0) break;
            if (!kinds.Contains(item.mIndex)) continue;
            var taken = Math.Min(count, Items.CountOf(item));
            if (Items.CountOf(item) > taken) item.mDuplication -= taken;
            else item = Items.None();
            count -= taken;
        }
        return count <= 0;
    }
}
