/*
 * Checks what the client wants to set, writes it to Info and tells the result. A handler tests the
 * range of what it is sent first, and returns with nothing changed when that does not fit. Hotkey
 * slots are requested from 1 on but stored from 0 on, so the hotkey messages carry the stored slot
 * and the answers the requested one. A newly learned attack takes the same path as a request,
 * through LayAtHand.
 */
namespace Vantor.PracticeServer;

/// <summary>What the player lays on keys and chooses among options.</summary>
sealed partial class Player
{
    const int KeysOfWeapon = 4, Attack = 2;

    public void Handle(in SetItemHotkeyRequest request)
    {
        var slot = request.Slot - 1;
        // Item 0 skips the potion test and is stored as it is.
        if (slot < 0 || slot >= Info.mItemHotkeyInfo.Length
            || request.Item != 0 && Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(request.Item) == 0)
            return;
        Info.mItemHotkeyInfo[slot] = request.Item;
        Tell(new ItemHotkeyMessage { Slot = slot, Item = request.Item });
        Tell(new SetItemHotkeyAnswer { Slot = request.Slot, Item = request.Item });
    }

    public void Handle(in SetSkillHotkeyRequest request)
    {
        if (request.Slot is < 1 or > KeysOfWeapon || Info.mWeapon is < 1 or > 3 || request.Skill != 0 && GradeOf(request.Skill) == 0) return;
        // Each of the three weapons has four places of its own: weapon 2 with slot 3 gives 4 * 1 +
        // 3 - 1 = 6.
        var slot = KeysOfWeapon * (Info.mWeapon - 1) + request.Slot - 1;
        Info.mSkillHotkeyInfo[slot] = request.Skill;
        Tell(new SkillHotkeyMessage { Slot = slot, Skill = request.Skill });
        Tell(new SetSkillHotkeyAnswer { Slot = request.Slot, Skill = request.Skill });
    }

    /// <summary>Lays a new art of the weapon in hand on a key at once, while one is free: a button without a skill cannot be touched.</summary>
    void LayAtHand(int skill)
    {
        if (Info.mWeapon is < 1 or > 3 || Tables.mSKILL_INFO[skill].mTribeInfo[1] != WeaponCode) return;
        var keys = Info.mSkillHotkeyInfo.AsSpan(KeysOfWeapon * (Info.mWeapon - 1), KeysOfWeapon);
        // The place found counts from 0 within this weapon's keys, hence the + 1: with keys 7, 0,
        // 0, 0 it is 1, and slot 2 is requested.
        if (Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == Attack && !keys.Contains(skill) && keys.IndexOf(0) is >= 0 and var free)
            Handle(new SetSkillHotkeyRequest { Slot = free + 1, Skill = skill });
    }

    public void Handle(in SetCommunityOptionRequest request)
    {
        if (request.Option < 0 || request.Option >= Info.mCommunityOptionInfo.Length) return;
        Info.mCommunityOptionInfo[request.Option] = request.Value;
        Tell(new SetCommunityOptionAnswer { Option = request.Option, Value = request.Value });
    }

    public void Handle(in SetAutoHuntRequest request)
    {
        if (request.Option < 0 || request.Option >= Info.mAutoHuntInfo.Length) return;
        Info.mAutoHuntInfo[request.Option] = request.Value;
        Tell(new SetAutoHuntAnswer { Option = request.Option, Value = request.Value });
    }

    public void Handle(in AutoRecoveryRatioRequest request)
    {
        if (request is not { Life: >= 0 and <= 100, Mana: >= 0 and <= 100 }) return;
        (Info.mAutoRecoveryLifeRatio, Info.mAutoRecoveryManaRatio) = (request.Life, request.Mana);
        Tell(new AutoRecoveryRatioAnswer { Life = request.Life, Mana = request.Mana });
    }
}
