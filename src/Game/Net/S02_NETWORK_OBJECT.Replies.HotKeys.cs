/*
 * Writes hotkeys and options into the current avatar and passes the server's answers on to the
 * screens. The two INFO handlers store one slot and notify nobody. The OK handlers do nothing
 * unless the result is 0. Of these, the two option handlers also store a value, while the hotkey
 * handlers write no slot and rely on the INFO messages for that.
 */
namespace Vantor.Game;

/// <summary>
/// What lies under the player's thumbs and what he has chosen. One message writes each slot, another answers who asked for it;
/// the former count slots from 0, the latter from 1.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_ITEM_HOTKEY_INFO(in ItemHotkeyMessage message)
    {
        var keys = UtilitySetting.CurrentAvatar.mItemHotkeyInfo;
        keys[Within(keys, message.Slot)] = message.Item;
    }

    partial void R_SKILL_HOTKEY_INFO(in SkillHotkeyMessage message)
    {
        var keys = UtilitySetting.CurrentAvatar.mSkillHotkeyInfo;
        keys[Within(keys, message.Slot)] = message.Skill;
    }

    partial void R_USE_ITEM_HOTKEY_OK(in UseItemHotkeyAnswer message)
    {
        const float breath = 3;                                          // seconds between two potions for life
        if (message.Result != 0) return;
        var (slot, keys) = (message.Slot, UtilitySetting.CurrentAvatar.mItemHotkeyInfo);
        // The answer counts from 1, so slot 1 reads keys[0]. The potion type comes from the item
        // that lies there when the answer is handled.
        var potion = S03_DATA_OBJECT.Instance.GET_POTION_TYPE_1_WITH_ITEM_DATA(keys[Within(keys, slot - 1)]);
        if (potion is 1 or 2 && Own is { } own) (own.mPostTimeForLifeCoolTime, own.isCoolTime) = (breath, true);
        // Types without a case, such as 3, refresh nothing here but still reach the Announce
        // below.
        switch (potion)
        {
            case 0: Tell(() => UI_InGame?.UIUseItem?.InitializeSetData()); break;
            case 1 or 2 or 5: Tell(() => UI_InGame?.UIUseItem?.Reset(1)); break;
            case 4: Tell(() => UI_InGame?.UIUseItem?.Reset(2)); break;
        }
        Announce(BCMsgID.SERVER_R_USEITEMHOTKEY, slot);
    }

    partial void R_SET_ITEM_HOTKEY_OK(in SetItemHotkeyAnswer message)
    {
        if (message.Result != 0) return;
        Announce(BCMsgID.SERVER_R_SETITEMHOTKEY, message.Slot, message.Item);
    }

    partial void R_SET_SKILL_HOTKEY_OK(in SetSkillHotkeyAnswer message)
    {
        if (message.Result != 0) return;
        Tell(() => UI_InGame?.UISkillBtns?.Reset());
        Announce(BCMsgID.UI_UPDATE_SKILL_LIST);
    }

    partial void R_SET_COMMUNITY_OPTION_INFO_OK(in SetCommunityOptionAnswer message)
    {
        if (message.Result != 0) return;
        // A lambda cannot capture an in parameter, so the values are copied into locals first.
        var (option, value, options) = (message.Option, message.Value, UtilitySetting.CurrentAvatar.mCommunityOptionInfo);
        options[Within(options, option)] = value;
        // When the screen is missing or shows other contents, the cast gives null and the stored
        // value alone changes.
        Tell(() => (UIController.Screen<UIOption>()?.FindCurrentActiveUIContents(1) as GameOptionSetting)?.UpdataOptionData(option, value));
    }

    partial void R_SET_AUTO_HUNT_INFO_OK(in SetAutoHuntAnswer message)
    {
        if (message.Result != 0) return;
        var (option, value, options) = (message.Option, message.Value, UtilitySetting.CurrentAvatar.mAutoHuntInfo);
        options[Within(options, option)] = value;
        Tell(() => (UIController.Screen<UIOption>()?.FindCurrentActiveUIContents(2) as AutoHuntingOptionSetting)?.UpdataOptionData(option, value));
    }
}
